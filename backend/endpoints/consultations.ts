import { z } from "zod";
import type { ConsultationEHR, EHRShareRequest, PatientConsultation } from "@/domain/consultation";
import { dayText, readDay } from "@/domain/date";
import { capital } from "@/domain/text";
import { minute } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { Refusal, sendingKey, text } from "../http/requests";
import { upload } from "../http/uploads";
import { sortNotes, visitSummaryOf } from "../knowledge/visitNotes";
import { progressOf } from "../progress";
import { doctorVisits } from "./appointments";

/** What a patient keeps of a visit. */
interface Kept {
  doctor_name: string;
  consultation_date: string;
  notes: string;
  /** The recording's file. */
  audio?: string;
  transcription?: string;
}

interface Asked {
  consultation_date: string;
  doctor_name?: string;
  message?: string;
  /** What the doctor will have shared. Nobody can be asked about a visit that is not known here. */
  shared?: { doctor_name: string; summary: string };
}

/** A sentence of somebody's notes, where it names a visit in a list. */
const asTitle = (sentence: string) => capital(sentence.replace(/\.$/, ""));

const creation = z.object({
  consultation_date: text,
  doctor_name: text,
  audio_data: upload("recording").nullable(),
  notes: z.string().max(50_000, "Please keep your notes below 50,000 characters."),
});
const sharing = z.object({ consultation_date: text, doctor_name: text.optional(), message: text.optional() });

/** How long a doctor takes to answer. */
const answersAfter = minute;
/** An hour of a recording that is meant for speech, or half an hour of one that is meant for music. */
const megabytes = 40;

/** "Anita Rao" and "Dr. Rao" may be the same doctor; "Not specified" is any. */
const isSame = (typed: string, doctor: string) => {
  const name = typed.toLowerCase().replace(/^dr\.? ?/, "");
  return name === "not specified" || doctor.toLowerCase().includes(name);
};

type Visit = Pick<PatientConsultation, "_id" | "date" | "doctorName" | "facilityName" | "symptoms">;

const isAbout = (record: Pick<Kept, "consultation_date" | "doctor_name">, { date, doctorName }: Visit) =>
  readDay(record.consultation_date) === date && isSame(record.doctor_name, doctorName);

const wordsOf = ({ notes, transcription = "" }: Kept) =>
  [notes.trim(), transcription].filter(Boolean).join("\n");

/** What is not as one expects when a record is kept. */
const toldOf = ({ audio, transcription, notes }: Kept) =>
  audio && !transcription
    ? {
        message: notes.trim()
          ? "Your notes and your recording are saved. What was said could not be written down, so the summary has only your notes."
          : "Your recording is saved. What was said could not be written down, so there is no summary. You can type in what matters.",
      }
    : {};

/** What patients keep of their visits to doctors, what doctors share of them, and the history of all. */
export const consultations: EndpointFamily = (answer, context) => {
  const { records, bookings, clock, files, inbox, score, voices, healthRecords } = context;
  const kept = records.table<Kept>("visit_records");
  const asked = records.table<Asked>("visit_note_requests");
  score.raisedBy("consultations", (userId) => kept.count(userId) > 0);

  const visitsOf = (user: string) =>
    bookings.of(user, ...doctorVisits).filter(({ status }) => status === "completed");

  const requestStatusOf = (at: number, { shared }: Asked) =>
    progressOf(clock, at, [
      { status: "pending", lasts: answersAfter },
      { status: shared ? "approved" : "declined" },
    ]).status;

  const summaryFor = (record: Kept) =>
    visitSummaryOf(wordsOf(record)) ||
    "Your recording is kept. Nothing could write down here what was said, so there is nothing to summarise.";

  /** What doctors have shared so far. */
  const sharedWith = (user: string) =>
    asked.of(user).flatMap(({ id, at, data: { consultation_date, shared } }) => {
      const isOut = shared && requestStatusOf(at, { consultation_date, shared }) === "approved";
      return isOut ? [{ id, at, consultation_date, ...shared }] : [];
    });

  healthRecords.arriveFrom({
    name: "consultation",
    finished: (user) =>
      sharedWith(user).map(({ id, at, consultation_date, doctor_name, summary }) => ({
        id,
        at: clock.after(at, answersAfter),
        describe: () => ({
          documentName: `Notes of ${doctor_name}`,
          documentType: "consultation_notes",
          day: readDay(consultation_date),
          aiAnalysis: {
            documentCategory: "doctor's consultation",
            documentTypeName: "Doctor's Notes",
            summary,
            doctorInfo: { name: doctor_name },
          },
          ...healthRecords.holder(user),
        }),
      })),
  });

  answer("GET /api/patient/consultations/:userId", { plain: true }, async ({ user }) => {
    const own = kept.of(user._id).map(({ id, data }) => ({ id, ...data }));
    const shared = sharedWith(user._id);
    const booked: Visit[] = visitsOf(user._id).map(({ id, details }) => ({
      _id: id,
      date: details.date,
      doctorName: details.doctorName,
      facilityName: details.hospitalName ?? "",
      symptoms: [details.reason.trim()].filter(Boolean),
    }));
    // One that was booked elsewhere is known by what the patient keeps of it.
    const others: Visit[] = [];
    const noted = new Map<Visit, Kept[]>();
    for (const record of own) {
      const date = readDay(record.consultation_date);
      if (!date) continue;
      // Of two doctors on one day, nobody guesses whose diagnosis it is.
      const [known, another] = booked.filter((visit) => isAbout(record, visit));
      let visit = another ? undefined : known;
      visit ??= others.find((one) => one.date === date && one.doctorName === record.doctor_name);
      if (!visit) {
        visit = { _id: record.id, date, doctorName: record.doctor_name, facilityName: "", symptoms: [] };
        others.push(visit);
      }
      noted.set(visit, [...(noted.get(visit) ?? []), record]);
    }
    const consultations = [...booked, ...others].map((visit): PatientConsultation => {
      const words = (noted.get(visit) ?? []).map(wordsOf);
      const { Diagnosis = [], Medicines = [], Next = [] } = sortNotes(words.join("\n"));
      const [next = ""] = Next.join(" ").match(/\d{1,4}[-/]\d{1,2}[-/]\d{1,4}/) ?? [];
      return {
        ...visit,
        diagnosis: asTitle(Diagnosis.join(" ")),
        treatment: Next.join(" "),
        medications: Medicines,
        notes: shared.find((record) => isAbout(record, visit))?.summary ?? "",
        aiSummary: visitSummaryOf(words.join("\n")) || undefined,
        followUpDate: readDay(next),
      };
    });
    return { consultations: consultations.sort((a, b) => b.date.localeCompare(a.date)) };
  });

  answer("GET /api/ehr/patient/:patient_id", {}, async ({ user }) => {
    const own = kept.of(user._id).map(
      ({ id, data }): ConsultationEHR => ({
        ehr_id: id,
        ehr_type: "patient",
        shared_with_patient: true,
        consultation_date: data.consultation_date,
        doctor_name: data.doctor_name,
        ai_summary: { summary: summaryFor(data) },
        transcription: data.transcription,
        audio_stored: !!data.audio,
      }),
    );
    const shared = sharedWith(user._id).map(
      ({ id, at: _, summary, ...record }): ConsultationEHR => ({
        ehr_id: id,
        ehr_type: "doctor",
        shared_with_patient: true,
        ...record,
        ai_summary: { summary },
      }),
    );
    return { ehrs: [...own, ...shared] };
  });

  answer("POST /api/ehr/patient/create", { body: creation, megabytes }, async (request) => {
    const { user, body } = request;
    const { audio_data: recording, ...record } = body;
    const key = sendingKey(request);
    const known = key && kept.byKey(key);
    if (known) return toldOf(known.data);
    if (!recording && !body.notes.trim())
      throw new Refusal(400, "Please record audio or add notes before saving.");
    // Where nothing can write it down, the recording is kept all the same.
    const transcription =
      recording && (await voices.transcribe(recording.bytes, user._id).catch(() => undefined));
    const audio = recording && (await files.add(user._id, recording, { key }));
    const { data } = kept.once(user._id, key, () => ({
      ...record,
      audio: audio ?? undefined,
      transcription: transcription ?? undefined,
    }));
    return toldOf(data);
  });

  answer("GET /api/ehr/share-requests/patient/:patient_id", {}, async ({ user }) => ({
    requests: asked.of(user._id).map(
      ({ id, at, data }): EHRShareRequest => ({
        request_id: id,
        status: requestStatusOf(at, data),
        consultation_date: data.consultation_date,
        doctor_name: data.doctor_name,
        created_at: new Date(at).toISOString(),
      }),
    ),
  }));

  /** What a doctor of a visit that was booked here shares. Only the booking is known, so it says no more. */
  const sharedOf = (user: string, { consultation_date, doctor_name }: z.output<typeof sharing>) => {
    const date = readDay(consultation_date);
    const found = visitsOf(user).find(
      ({ details }) => details.date === date && isSame(doctor_name ?? "", details.doctorName),
    );
    if (!found) return undefined;
    const { doctorName, specialty, hospitalName, patientName, reason } = found.details;
    const lines = [
      `${patientName} was seen by ${doctorName}, ${specialty}${hospitalName ? `, at ${hospitalName}` : ""}.`,
      reason.trim() && `Reason for the visit: ${reason.trim()}`,
      "This is an example made from your booking: no doctor has written it, so it names no diagnosis and no medicine.",
    ];
    return { doctor_name: doctorName, summary: lines.filter(Boolean).join("\n") };
  };

  answer("POST /api/ehr/request-share", { body: sharing }, async (request) => {
    const { user, body } = request;
    const key = sendingKey(request);
    if (key && asked.byKey(key)) return {};
    const open = asked
      .of(user._id)
      .some(
        ({ at, data }) =>
          data.consultation_date === body.consultation_date && requestStatusOf(at, data) === "pending",
      );
    if (open)
      return { success: false, message: "You have already asked for the notes of this day. Please wait." };
    const shared = sharedOf(user._id, body);
    const day = dayText(readDay(body.consultation_date)) ?? body.consultation_date;
    records.together(() => {
      const { at } = asked.add(user._id, { ...body, shared }, { key });
      const notice = shared
        ? { title: "Doctor's notes shared", message: `${shared.doctor_name} shared the notes of ${day}.` }
        : {
            title: "Request declined",
            message: `No visit to ${body.doctor_name || "a doctor"} on ${day} is known here, so nobody could be asked for notes.`,
          };
      const data = { screen: "/main/consultation-ehr" };
      const told = { ...notice, notification_type: "info", data } as const;
      inbox.tell(user._id, told, { at: clock.after(at, answersAfter) });
    });
    return {};
  });
};
