import { z } from "zod";
import type { ScannedMedication } from "@/domain/medication";
import type { EndpointFamily } from "../endpoint";
import { medicineInWords, prescriptionOf, withFormerTimes } from "../health/medicines";
import { pressingOn, whyNoPacket } from "../health/noPacket";
import { isChilds, whoseIs, withPatient } from "../health/whose";
import { text } from "../http/requests";
import { upload } from "../http/uploads";
import { NOT_KNOWN } from "../knowledge/medicines/printed";
import { toldToStop } from "../knowledge/papers/besides";
import { understand, understandPaper } from "../knowledge/understand";
import { NotRead, readPaper } from "../papers";
import { PHOTO } from "../papers/layout";
import { isAnother } from "../people/names";

const scan = z.object({
  image_base64: upload("picture"),
  scan_type: z.enum(["medicine", "prescription"]),
  patient: text.optional(),
  written: z.iso.date().max(10).optional(),
});

const NO_MEDICINE = "No medicine could be read in this picture.";

const nothingFound = { success: false, error: NOT_KNOWN } as const;

/** How much of what matters could be read. */
const confidenceOf = (found: readonly ScannedMedication[], ...details: (keyof ScannedMedication)[]) => {
  const read = found.flatMap((medicine) => details.filter((detail) => medicine[detail]));
  return read.length / (found.length * details.length);
};

/** Medicines read from a photo: those of a prescription are in the person's list at once. */
export const medicationScan: EndpointFamily = (
  answer,
  { medicines, healthRecords, dependents, facts, clock },
) => {
  const onPacket = async (userId: string, text: string) => {
    const error = await whyNoPacket(userId, text, clock.now());
    if (error) return { success: false, error } as const;
    const medications = await understand(userId, "medicationsOn", text);
    if (!medications.length) return nothingFound;
    const packet = await understand(userId, "readPacket", text, clock.now());
    const expired =
      packet?.is_expired &&
      `This packet has expired (${packet.expiry_date}). Take none of it: buy a new one.`;
    return {
      scan_type: "medicine",
      medications,
      saved_count: 0,
      confidence: confidenceOf(medications, "generic_name", "dosage", "form"),
      danger: [medicines.danger(userId, medications), expired].filter(Boolean).join("\n\n") || undefined,
    } as const;
  };

  const onPrescription = async (userId: string, text: string, patient?: string, written?: string) => {
    const {
      medicines: found,
      unread,
      asides,
      stopped,
      warnings,
    } = await understand(userId, "prescribedOn", [text]);
    const said = await understandPaper(userId, [text], clock.now(), (named) => facts.onPaper(userId, named));
    const paper = { ...said, day: said.day ?? written };
    if (!found.length) {
      // A lab report, mostly: "take a clearer one" alone would send its reader to bed.
      const pressing = pressingOn(paper, clock.now());
      return pressing.length
        ? { success: false as const, error: [...pressing, NO_MEDICINE].join("\n\n") }
        : nothingFound;
    }
    const { patientName: ownName = "" } = healthRecords.holder(userId);
    const read = withPatient(paper, patient, ownName);
    const question = whoseIs(read, userId, dependents);
    if (question) return question;
    const prescription = prescriptionOf(read);
    const named = read.aiAnalysis.patientInfo?.name;
    const same = named ? undefined : medicines.patientOf(userId, found);
    const {
      dependentId = same?.id,
      patientType,
      patientName: name = same?.name ?? "",
    } = healthRecords.patientNamed(userId, named);
    // What a father takes must not be told to those who help his daughter, also where nobody has added him yet.
    const id =
      dependentId ?? (!patientType && (isChilds(read) || isAnother(name, ownName)) ? name : undefined);
    const ownBefore = medicines.current(userId).length;
    const medications = medicines.prescribe(userId, found, {
      ...prescription,
      isDayTold: !said.day && !!written,
      patient: id ? { id, name } : undefined,
      isNameless: !named && !same,
    });
    const timesNotRead = withFormerTimes(found, medications).map(
      (medicine) => `when to take ${medicineInWords(medicine)} (its reminders stay as they were)`,
    );
    // Its medicines count from today then: those of an old paper would begin again.
    const isUndated = text.includes(PHOTO) && !said.day && found.some((one) => one.time_slots?.length);
    const notRead = [
      same && `whose it is (it names the same medicines as the paper of ${name})`,
      isUndated && !written && "its date (if it is old, ask your doctor before you take any of it)",
    ].filter((part) => typeof part === "string");
    return {
      scan_type: "prescription",
      medications,
      saved_count: medications.length,
      is_moved: medicines.current(userId).length < ownBefore,
      unread: unread.concat(timesNotRead, notRead),
      asides,
      is_undated: isUndated,
      doctor_name: prescription.prescribed_by,
      diagnosis: prescription.condition,
      confidence: confidenceOf(found, "generic_name", "dosage", "frequency"),
      danger: [
        ...pressingOn(read, clock.now()),
        // Also of what is in no list here.
        toldToStop(warnings, paper.day, clock.now()),
        medicines.toStop(userId, { stopped, day: paper.day }, medications, id),
        medicines.danger(userId, medications, id, prescription.allergies),
      ]
        .filter(Boolean)
        .join("\n\n"),
    } as const;
  };

  answer("POST /api/medications/scan", { body: scan, megabytes: 15 }, async ({ user, body }) => {
    try {
      const text = (await readPaper(body.image_base64.bytes, user._id)).join("\n");
      return body.scan_type === "medicine"
        ? await onPacket(user._id, text.replace(/ +/g, " "))
        : await onPrescription(user._id, text, body.patient, body.written);
    } catch (error) {
      if (error instanceof NotRead) return { success: false, error: error.detail };
      throw error;
    }
  });
};
