import type { AdherenceStats, DoseLogRequest, DoseSchedule, ScheduledDose } from "@/domain/medication";
import { type Clock, day, dayInIndia, momentOf } from "../clock";
import { notFound } from "../http/requests";
import type { Records, Row } from "../store/records";
import type { Medicine, Medicines } from "./medicines";

interface Dose extends Pick<DoseLogRequest, "medication_id" | "action"> {
  /** YYYY-MM-DD, and HH:MM. */
  day: string;
  time: string;
  /** It came off the stock. */
  counted: boolean;
}

/** The stock from which on more has to be bought. */
const low = 5;

const percent = (part: number, whole: number) => (whole ? Math.round((part / whole) * 100) : 0);

/** What became of the doses of somebody's medicines: taken, skipped, or missed. */
export function createDoses(records: Records, medicines: Medicines, clock: Clock) {
  const table = records.table<Dose>("doses", { most: 200_000 });
  /** A phone knows best which day it has, unless its clock is wrong: nowhere is it another day than yesterday's to tomorrow's. */
  const todayOf = (date?: string) => {
    const isPossible = date && Math.abs(momentOf(date, "12:00") - clock.now()) < 1.5 * day;
    return isPossible ? date : dayInIndia(clock.now());
  };
  const before = (date: string, days: number) => dayInIndia(momentOf(date, "12:00") - days * day);

  /** When a medicine is due on a day. A course has no more doses than were prescribed. */
  const timesOf = (
    { data: { time_slots, begins = 0, ends = Number.POSITIVE_INFINITY } }: Row<Medicine>,
    date: string,
  ) => time_slots.filter((time) => momentOf(date, time) >= begins && momentOf(date, time) < ends);

  /** The answered doses since a day, by day and dose. */
  const answeredSince = (userId: string, first: string) => {
    const byDay = new Map<string, Map<string, Dose>>();
    for (const { data } of table.of(userId, { since: momentOf(first) })) {
      if (!byDay.has(data.day)) byDay.set(data.day, new Map());
      byDay.get(data.day)!.set(`${data.medication_id} ${data.time}`, data);
    }
    return (date: string) => byDay.get(date) ?? new Map<string, Dose>();
  };

  /** How many doses were taken, skipped and missed on each of the last days, today's first. */
  const past = (userId: string, days: number, today: string) => {
    const rows = medicines.rows(userId);
    const answered = answeredSince(userId, before(today, days - 1));
    return Array.from({ length: days }, (_, ago) => {
      const date = before(today, ago);
      const doses = answered(date);
      const isMissed = ({ id, at }: Row<Medicine>, time: string) =>
        momentOf(date, time) > at && !doses.has(`${id} ${time}`);
      // Nothing is missed before the day is over.
      const missed = ago
        ? rows.flatMap((row) => timesOf(row, date).filter((time) => isMissed(row, time))).length
        : 0;
      const taken = [...doses.values()].filter(({ action }) => action === "taken").length;
      return { taken, skipped: doses.size - taken, missed };
    });
  };

  /** Days in a row on which every dose was taken. Looks further back only where it must. */
  const streakOf = (userId: string, today: string, lookBack = 32): number => {
    const days = past(userId, lookBack, today);
    if (!days[0]!.taken && !days[0]!.skipped) days.shift();
    const end = days.findIndex(({ taken, skipped, missed }) => !taken || skipped || missed);
    return end < 0 ? streakOf(userId, today, 2 * lookBack) : end;
  };

  const refills = (userId: string): AdherenceStats["refill_alerts"] =>
    medicines
      .rows(userId)
      .flatMap(({ id, data: { name, quantity_remaining: left } }) =>
        left !== null && left <= low ? { medication_id: id, name, remaining: left } : [],
      );

  return {
    /** Today's, which is `date` where the phone is. */
    schedule(userId: string, date?: string): DoseSchedule {
      const today = todayOf(date);
      const answered = answeredSince(userId, today)(today);
      const doses = medicines
        .rows(userId)
        .flatMap((row) =>
          timesOf(row, today).map((time): ScheduledDose => {
            const { name, dosage, form, instructions } = row.data;
            const status = answered.get(`${row.id} ${time}`)?.action ?? "pending";
            const taker = medicines.takerNamed(row);
            return { medication_id: row.id, time, name, dosage, form, instructions, taker, status };
          }),
        )
        .sort((a, b) => a.time.localeCompare(b.time) || a.name.localeCompare(b.name));
      const between = (from: string, to: string) => doses.filter(({ time }) => time >= from && time < to);
      const taken = doses.filter(({ status }) => status === "taken").length;
      return {
        date: today,
        schedule: {
          morning: between("00:00", "12:00"),
          afternoon: between("12:00", "17:00"),
          evening: between("17:00", "24:00"),
        },
        stats: {
          total_doses: doses.length,
          taken_doses: taken,
          adherence_today: percent(taken, doses.length),
        },
      };
    },

    /** The last word on a dose counts. Tells whose it was, what is left where somebody has to buy more, and whether the course was over. */
    log(userId: string, { medication_id, scheduled_time, action, date }: Omit<DoseLogRequest, "user_id">) {
      const row = medicines.own(userId, medication_id);
      const { name, time_slots, quantity_remaining: stock } = row.data;
      const today = todayOf(date);
      // Without a time it is the dose that was due last.
      const due = time_slots.findLast((time) => momentOf(today, time) <= clock.now());
      const time = scheduled_time || due || time_slots[0];
      if (!time || !time_slots.includes(time)) throw notFound("This dose");

      const dose = { medication_id, action, day: date && date < today ? date : today, time };
      const key = `${medication_id} ${dose.day} ${time}`;
      const there = stock === null ? 0 : stock + (table.byKey(key)?.data.counted ? 1 : 0);
      const counted = action === "taken" && there > 0;
      const left = stock === null ? null : there - (counted ? 1 : 0);
      records.together(() => {
        table.replace(userId, { ...dose, counted }, { key, at: momentOf(dose.day, time) });
        medicines.change(row, { quantity_remaining: left });
      });
      return {
        name,
        refill: left !== null && left <= low ? left : undefined,
        isOver: !!row.data.ends && momentOf(dose.day, time) >= row.data.ends,
      };
    },

    adherence(userId: string, days: number, date?: string): AdherenceStats {
      const today = todayOf(date);
      const all = past(userId, days, today);
      const sum = (what: "taken" | "skipped" | "missed") => all.reduce((sum, day) => sum + day[what], 0);
      const [taken, skipped] = [sum("taken"), sum("skipped")];
      const adherence = {
        percentage: percent(taken, taken + skipped + sum("missed")),
        taken,
        skipped,
        streak_days: streakOf(userId, today),
        period_days: days,
      };
      return { adherence: table.count(userId) ? adherence : null, refill_alerts: refills(userId) };
    },
  };
}

export type Doses = ReturnType<typeof createDoses>;
