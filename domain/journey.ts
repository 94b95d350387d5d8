import type { GuidelineSource, JourneyType } from "./motherBaby";

/** Whose advice a text follows, and how that is shown. */
export const GUIDELINE_INFO: Record<GuidelineSource, { name: string; color: string; icon: string }> = {
  IAP: { name: "Indian Academy of Pediatrics", color: "#1976D2", icon: "🇮🇳" },
  FOGSI: {
    name: "Federation of Obstetric & Gynaecological Societies of India",
    color: "#7B1FA2",
    icon: "🇮🇳",
  },
  WHO: { name: "World Health Organization", color: "#388E3C", icon: "🌍" },
  ACOG: { name: "American College of Obstetricians and Gynecologists", color: "#E64A19", icon: "🏥" },
  AAP: { name: "American Academy of Pediatrics", color: "#0097A7", icon: "👶" },
  General: { name: "General Best Practice", color: "#757575", icon: "📋" },
  "IAP/FOGSI": { name: "IAP & FOGSI Combined", color: "#5E35B1", icon: "🇮🇳" },
  "FOGSI/ACOG": { name: "FOGSI & ACOG Combined", color: "#C2185B", icon: "🏥" },
  "WHO/FOGSI": { name: "WHO & FOGSI Combined", color: "#00796B", icon: "🌍" },
  "IAP/ACOG": { name: "IAP & ACOG Combined", color: "#1565C0", icon: "🏥" },
  "WHO/ACOG": { name: "WHO & ACOG Combined", color: "#2E7D32", icon: "🌍" },
};

// Dates are calendar days, "YYYY-MM-DD". Counting them in UTC keeps every day 24 hours long.

const DAY = 24 * 60 * 60 * 1000;

const daysSince = (day: string, today: string) => (Date.parse(today) - Date.parse(day)) / DAY;

const addDays = (day: string, days: number) =>
  new Date(Date.parse(day) + days * DAY).toISOString().slice(0, 10);

export const weeksSince = (day: string, today: string) => Math.floor(daysSince(day, today) / 7);

/** Completed months: a baby born on the 20th is one month old on the 20th of the next. */
export function monthsSince(day: string, today: string) {
  const [from, to] = [new Date(day), new Date(today)];
  const months = (to.getUTCFullYear() - from.getUTCFullYear()) * 12 + to.getUTCMonth() - from.getUTCMonth();
  return to.getUTCDate() < from.getUTCDate() ? months - 1 : months;
}

export const calculateDueDate = (lmp: string) => addDays(lmp, 280);

/**
 * The day from which a journey counts: the last period, the birth or its own start. A due date that was given
 * counts before the last period, because it mostly comes from an early scan.
 */
export const dayZero = (
  dates: { due_date?: string; lmp_date?: string; baby_dob?: string },
  started: string,
) => (dates.due_date ? addDays(dates.due_date, -280) : (dates.lmp_date ?? dates.baby_dob ?? started));

/** The week of a pregnancy or the month of any other journey in which each phase begins. */
const PHASES: Record<JourneyType, Record<string, number>> = {
  pregnancy: { first_trimester: 0, second_trimester: 14, third_trimester: 28 },
  baby_tracking: { newborn: 0, infant_0_6: 1, infant_6_12: 6, toddler_1_2: 12, child: 24 },
  pre_pregnancy: {},
  postpartum: { immediate_postpartum: 0, recovery_phase: 1 },
};

export const phaseBegins = (type: JourneyType, phase = "") => PHASES[type][phase] ?? 0;

/** What the calendar says about a journey. */
export function journeyDates(type: JourneyType, zero: string, today: string) {
  const pregnant = type === "pregnancy";
  const at = pregnant ? weeksSince(zero, today) : monthsSince(zero, today);
  const phases = Object.entries(PHASES[type]).filter(([, from]) => from <= at);
  return {
    current_week: pregnant ? at : null,
    current_month: pregnant ? null : at,
    current_phase: phases.at(-1)?.[0] ?? null,
    due_date: pregnant ? calculateDueDate(zero) : null,
    days_to_due: pregnant ? Math.max(0, 280 - daysSince(zero, today)) : 0,
  };
}

/** Whether a pregnancy journey can begin in this week. */
export const isPossibleWeek = (week: number) => week >= 0 && week <= 42;

export const getWeekProgress = (week?: number | null) => ((week ?? 0) / 40) * 100;
