import { z } from "zod";
import type { HospitalSupportCase } from "@/domain/emergency";
import type { AdmissionStatus } from "@/domain/hospital";
import { arrivalOf, type CaseLife, type StoredCase } from "../care/caseSteps";
import type { Clock } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { notFound, phone, Refusal, text } from "../http/requests";
import { hospitalStays, type StayStep } from "../knowledge/hospitalStays";
import { progressOf } from "../progress";
import { newCode } from "../store/records";

/** What the support case calls the stages of a stay. */
const phases: Partial<Record<AdmissionStatus, string>> = {
  registered: "admission",
  discharge_pending: "discharge",
  discharged: "post_discharge",
};

/** The support case of an emergency; none before the patient is at the hospital. */
const supportOf = (stored: StoredCase, life: CaseLife, clock: Clock): HospitalSupportCase | undefined => {
  const arrival = arrivalOf(life);
  if (!arrival) return undefined;
  const { status, reached } = progressOf<StayStep>(clock, arrival.time, hospitalStays.emergency);
  return {
    _id: stored.supportId,
    hospital_name: life.base.name,
    phase: phases[status] ?? "treatment",
    status,
    timeline: reached.map(({ title, time }) => ({ title, timestamp: new Date(time).toISOString() })),
    shared_with: stored.sharedWith ?? [],
  };
};

const share = z.object({
  shared_with_phone: phone,
  shared_with_name: text,
  relationship: z.string().trim().max(200).default("Family"),
});

const mostRelatives = 20;

/** The care after an emergency, and the relatives who may follow it. */
export const hospitalCase: EndpointFamily = (answer, { admissions, cases, clock }) => {
  admissions.beginWith((userId) =>
    cases.arrivals(userId).map(({ row, at }) => ({
      id: row.id,
      at,
      kind: "emergency",
      hospital: cases.life(row).base.name,
      reason: row.data.reason.replace(/^\[DELAYED\] /, ""),
    })),
  );

  answer("GET /api/hospital-case/by-emergency/:caseId", { plain: true }, async ({ user, params }) => {
    const row = cases.own(user._id, params.caseId);
    const support = supportOf(row.data, cases.life(row), clock);
    return { success: !!support, case: support };
  });

  answer("POST /api/hospital-case/:supportId/share", { body: share }, async ({ user, params, body }) => {
    const row = cases.ofSupport(user._id, params.supportId);
    if (!supportOf(row.data, cases.life(row), clock)) throw notFound("This case");
    const { shared_with_phone: phone, shared_with_name: name, relationship } = body;
    const others = (row.data.sharedWith ?? []).filter((relative) => relative.phone !== phone);
    if (others.length >= mostRelatives)
      throw new Refusal(409, `You can share this with up to ${mostRelatives} people.`);
    const known = row.data.sharedWith?.find((relative) => relative.phone === phone);
    const share_code = known?.share_code ?? newCode(6);
    cases.change(row, { sharedWith: [...others, { name, relationship, phone, share_code }] });
    return { shareCode: share_code };
  });
};
