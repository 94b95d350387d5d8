import { z } from "zod";
import type { HospitalSupportCase } from "@/domain/emergency";
import type { CaseLife, StoredCase } from "../caseLife";
import { type Clock, minute } from "../clock";
import type { Family } from "../family";
import { newCode } from "../records";
import { missing, phone, text } from "../wire";

/** What happens to a patient after arriving at the hospital. */
const phases = [
  { after: 0, phase: "admission", status: "admission_in_progress", title: "Admission has begun" },
  { after: 2 * minute, phase: "treatment", status: "under_treatment", title: "Treatment has begun" },
  {
    after: 6 * minute,
    phase: "discharge",
    status: "preparing_discharge",
    title: "Discharge is being prepared",
  },
  {
    after: 8 * minute,
    phase: "post_discharge",
    status: "recovering_at_home",
    title: "Discharged from hospital",
  },
];

/** The support case of an emergency; none before the patient is at the hospital. */
const supportOf = (stored: StoredCase, life: CaseLife, clock: Clock): HospitalSupportCase | undefined => {
  const arrival = life.reached.find(({ status }) => status === "HOSPITAL_ARRIVED");
  if (!arrival) return undefined;
  const reached = phases.filter(({ after }) => after <= life.since("HOSPITAL_ARRIVED"));
  const { phase, status } = reached.at(-1) ?? phases[0]!;
  return {
    _id: stored.supportId,
    hospital_name: life.base.name,
    phase,
    status,
    timeline: reached.map(({ title, after }) => ({
      title,
      timestamp: new Date(clock.after(arrival.time, after)).toISOString(),
    })),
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
