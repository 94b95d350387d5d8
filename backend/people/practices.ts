import type { ConsultationRates } from "@/domain/doctor";
import type { DoctorEntry } from "../seeds/doctors";
import type { Files } from "../store/files";
import type { Records } from "../store/records";
import type { People } from "./people";

interface Practice {
  rates?: ConsultationRates;
  /** A file. */
  photo?: string;
}

/** Which of the doctors who are found can sign in, by their number. In India none begins with 5: it is nobody's. */
const numbers = new Map([["dr-kabir-malhan-110005", "5550001001"]]);

/** What doctors who sign in say of themselves. */
export function createPractices(records: Records, people: People, files: Files) {
  const table = records.table<Practice>("practices");
  const of = (user: string): Practice => table.get(user)?.data ?? {};

  return {
    of,
    change: (user: string, changes: Practice) =>
      table.replace(user, { ...of(user), ...changes }, { id: user }),

    /** A doctor with the fees and the photo that they have set: for every list that patients see. */
    asSet<Doctor extends DoctorEntry>(doctor: Doctor): Doctor {
      const number = numbers.get(doctor.id);
      const account = number && people.byPhone(number);
      if (!account) return doctor;
      const { rates, photo } = of(account._id);
      const profileImage = photo && files.addressOf(photo);
      if (!rates) return { ...doctor, profileImage };
      const { acceptsInPersonConsultation: inPerson, acceptsVideoConsultation: video } = rates;
      return {
        ...doctor,
        profileImage,
        consultationFee: inPerson ? rates.inPersonConsultationFee : 0,
        videoFee: video ? rates.videoConsultationFee : undefined,
        isOnline: doctor.isOnline && (inPerson || video),
        takesVisits: inPerson,
      };
    },
  };
}
