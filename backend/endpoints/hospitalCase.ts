import { z } from "zod";
import type { HospitalSupportCase } from "@/domain/emergency";
import type { CaseLife, StoredCase } from "../caseLife";
import { type Clock, minute } from "../clock";
import type { Family } from "../family";
import { progressOf } from "../progress";
import { newCode } from "../records";
import { missing, phone, text } from "../wire";

/** What happens to a patient after arriving at the hospital. */
const phases = [
  { phase: "admission", status: "admission_in_progress", title: "Admission has begun", lasts: 2 * minute },
  { phase: "treatment", status: "under_treatment", title: "Treatment has begun", lasts: 4 * minute },
  {
    phase: "discharge",
    status: "preparing_discharge",
    title: "Discharge is being prepared",
    lasts: 2 * minute,
  },
  { phase: "post_discharge", status: "recovering_at_home", title: "Discharged from hospital" },
];

/** The support case of an emergency; none before the patient is at the hospital. */
const supportOf = (stored: StoredCase, life: CaseLife, clock: Clock): HospitalSupportCase | undefined => {
  const arrival = life.reached.find(({ status }) => status === "HOSPITAL_ARRIVED");
  if (!arrival) return undefined;
  const { now, reached } = progressOf(clock, arrival.time, phases, stored.cancelledAt);
  return {
    _id: stored.supportId,
    hospital_name: life.base.name,
    phase: now.phase,
    status: now.status,
    timeline: reached.map(({ title, time }) => ({ title, timestamp: new Date(time).toISOString() })),
    shared_with: stored.sharedWith ?? [],
  };
};

const share = z.object({
  shared_with_phone: phone,
  shared_with_name: text,
  relationship: z.string().trim().max(50).default("Family"),
});

/** The care after an emergency, and the relatives who may follow it. */
export const hospitalCase: Family = (answer, { cases, clock }) => {
  answer("GET /api/hospital-case/by-emergency/:caseId", { plain: true }, async ({ user, params }) => {
    const row = cases.own(user._id, params.caseId);
    const support = supportOf(row.data, cases.life(row), clock);
    return { success: !!support, case: support };
  });

  answer("POST /api/hospital-case/:supportId/share", { body: share }, async ({ user, params, body }) => {
    const row = cases.ofSupport(user._id, params.supportId);
    if (!supportOf(row.data, cases.life(row), clock)) throw missing("This case");
    const { shared_with_phone: phone, shared_with_name: name, relationship } = body;
    const others = (row.data.sharedWith ?? []).filter((relative) => relative.phone !== phone);
    const known = row.data.sharedWith?.find((relative) => relative.phone === phone);
    const share_code = known?.share_code ?? newCode(6);
    cases.change(row, { sharedWith: [...others, { name, relationship, phone, share_code }] });
    return { shareCode: share_code };
  });
};
