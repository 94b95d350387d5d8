import type { ActiveAdmission, Admission } from "@/domain/hospital";

const day = { day: "numeric", month: "short" } as const;
const time = { hour: "2-digit", minute: "2-digit", hour12: true } as const;

/** "3 Jan 2027, 02:05 pm"; nothing for what is no time. */
export function momentOf(
  moment: string | undefined,
  parts: Intl.DateTimeFormatOptions = { year: "numeric" },
) {
  const date = new Date(moment ?? "");
  return Number.isNaN(date.getTime()) ? "" : date.toLocaleString("en-IN", { ...day, ...time, ...parts });
}

/** "5m ago", "3h ago", then the day. */
export function formatTime(moment: string | undefined, now = Date.now()) {
  const minutes = Math.max(0, Math.floor((now - Date.parse(moment ?? "")) / 60_000));
  if (minutes < 60) return `${minutes}m ago`;
  if (minutes < 24 * 60) return `${Math.floor(minutes / 60)}h ago`;
  return momentOf(moment, {});
}

/** "in_treatment" is "In Treatment". */
export const wordsOf = (code = "") =>
  code.replaceAll("_", " ").replace(/(^|\s)\S/g, (first) => first.toUpperCase());

export const wardOf = ({ ward_type, bed_number }: Admission) => ({
  ward: ward_type || "General",
  bed: bed_number || "Assigned",
});

/** What relatives are sent of a stay. */
export function familyText({ admission, hospital }: Pick<ActiveAdmission, "admission" | "hospital">) {
  const { ward, bed } = wardOf(admission);
  return [
    "🏥 Hospital Update",
    "",
    `Patient is admitted at ${hospital.name}`,
    `Ward: ${ward} | Bed: ${bed}`,
    `Admission #: ${admission.admission_number}`,
    `Status: ${admission.status}`,
    hospital.phone ? `Hospital Contact: ${hospital.phone}` : "",
    "",
    "— Sent via Yorva Zidezu",
  ].join("\n");
}
