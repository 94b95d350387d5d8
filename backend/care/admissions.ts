import type { AdmissionDoctor, HospitalAdmission } from "@/domain/hospital";
import type { Clock } from "../clock";
import {
  hospitalStays,
  onTheWay,
  type StayKind,
  type StayStep,
  usualVitals,
  wardMedicines,
} from "../knowledge/hospitalStays";
import { fieldIn } from "../places/doctorSearch";
import { findDoctors } from "../places/doctors";
import { progressOf } from "../progress";
import type { DoctorEntry } from "../seeds/doctors";
import { type Hospital, hospitals } from "../seeds/hospitals";
import { pick } from "../seeds/table";

/** Somebody's time in a hospital. All that happens in it follows from the moment when they came in. */
export interface Stay {
  /** The id of the emergency or booking that led to the stay. */
  id: string;
  at: number;
  kind: StayKind;
  /** The patient is on the way, by themselves. */
  isExpected?: boolean;
  /** The name of the hospital. */
  hospital: string;
  /** Why the patient came. */
  reason: string;
  /** Who treats the patient, where that was settled before. */
  doctor?: DoctorEntry;
}

const example =
  "This stay is an example: no real hospital is connected. Nothing was measured, and no doctor has written this.";

/** The doctor for what the patient came with, and one more. Who is not on the staff comes from nearby. */
function teamOf({ reason, doctor }: Stay, hospital?: Hospital): AdmissionDoctor[] {
  const fields = new Set([fieldIn(reason)?.department ?? "General", "General", "Cardiology"]);
  const called = [...fields].flatMap((specialty) => findDoctors({ specialty, near: hospital })[0] ?? []);
  const team = doctor ? [doctor, ...called.filter(({ id }) => id !== doctor.id)] : called;
  return team.slice(0, 2).map(({ name, title, practice }, i) => {
    const role = practice.hospitalId === hospital?.id ? "Consulting Doctor" : "Visiting Consultant";
    return {
      name: name.replace(/^Dr\. /, ""),
      role: i ? role : "Primary Doctor",
      specialization: title,
      phone: hospital?.phone,
    };
  });
}

/** Who is in a hospital now. */
export function createAdmissions(clock: Clock) {
  const sources: ((userId: string) => readonly Stay[])[] = [];

  return {
    /** Each area says itself what brings people into a hospital: all stays, those that are over too. */
    beginWith: (source: (userId: string) => readonly Stay[]) => void sources.push(source),

    /** Where somebody is now, and all that has happened there. */
    of(userId: string): HospitalAdmission {
      const begun = sources.flatMap((source) => source(userId)).filter(({ at }) => at <= clock.now());
      const current = begun
        .sort((a, b) => b.at - a.at)
        .map((stay) => ({
          stay,
          ...progressOf<StayStep>(clock, stay.at, [
            ...(stay.isExpected ? [onTheWay] : []),
            ...hospitalStays[stay.kind],
          ]),
        }))
        .find(({ status }) => status !== "discharged");
      if (!current) return { has_active_admission: false };
      const { stay, status, reached } = current;
      const { id, at, kind, reason } = stay;

      const partner = hospitals.find(({ name }) => name === stay.hospital);
      const iso = (time: number) => new Date(time).toISOString();
      const isInBed = status !== "pending" && status !== "registered";
      return {
        has_active_admission: true,
        note: example,
        admission: {
          admission_number: `ADM-${id.replace(/^.*-/, "").slice(-8).toUpperCase()}`,
          case_type: kind,
          status,
          chief_complaint: reason,
          bed_number: isInBed ? `${"ABCD"[pick(id, 4)]}-${1 + pick(`${id} bed`, 40)}` : undefined,
          ward_type: kind === "emergency" && !isInBed ? "Emergency" : "General Ward",
          admitted_at: iso(at),
        },
        hospital: {
          name: stay.hospital,
          address: partner && `${partner.address}, ${partner.city}`,
          phone: partner?.phone,
        },
        doctors: teamOf(stay, partner),
        medications: isInBed ? wardMedicines : [],
        recent_updates: reached
          .map(({ title, description, by, isCritical = false, time }) => ({
            title,
            description,
            time: iso(time),
            performed_at: iso(time),
            performed_by: by,
            is_critical: isCritical,
          }))
          .reverse(),
        latest_vitals: isInBed ? { ...usualVitals, recorded_at: iso(reached.at(-1)!.time) } : null,
      };
    },
  };
}
