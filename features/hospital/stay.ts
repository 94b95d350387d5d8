import type { ActiveAdmission, Admission, HospitalAdmission } from "@/domain/hospital";
import type { ElectiveSurgeryStatus } from "@/domain/surgery";
import { capitals } from "@/domain/text";
import { ask, call } from "@/platform/request";

const day = { day: "numeric", month: "short" } as const;
const time = { hour: "2-digit", minute: "2-digit", hour12: true } as const;

/** "3 Jan 2027, 02:05 pm"; nothing for what is no time. */
export function stayTimeText(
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
  return stayTimeText(moment, {});
}

/** "in_treatment" is "In Treatment". */
export const wordsOf = (code = "") => capitals(code.replaceAll("_", " "));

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

/** The stay of a surgery of which the hospital itself tells nothing. */
const stayOf = ({
  id,
  status,
  surgery_name,
  surgery_type,
  hospital_name,
  doctor_name,
}: NonNullable<ElectiveSurgeryStatus["admitted_surgery"]>): ActiveAdmission => ({
  has_active_admission: true,
  admission: {
    admission_number: id,
    case_type: "elective_surgery",
    status,
    chief_complaint: surgery_name,
    bed_number: "Assigned",
    ward_type: "Surgery",
  },
  hospital: { name: hospital_name || "Partner Hospital" },
  doctors: [
    {
      name: doctor_name || "Specialist",
      role: "primary_doctor",
      specialization: surgery_type || "Surgery",
    },
  ],
  medications: [],
  recent_updates: [],
});

/** Where the person is: the hospital's own record, else a surgery that has come that far. Both must have answered. */
export async function loadAdmissionData(userId: string): Promise<HospitalAdmission> {
  const stay = await ask("GET /api/hospital-mgmt/patient/:userId/active-admission", { userId });
  if (stay.has_active_admission) return stay;
  const surgery = await call("GET /api/elective-surgery/care-hub-status/:userId", { userId });
  const { has_active_admission, admitted_surgery } = surgery ?? {};
  return has_active_admission && admitted_surgery
    ? stayOf(admitted_surgery)
    : { has_active_admission: false };
}
