import { useEffect, useState } from "react";
import type { Triage } from "@/domain/api/triage";
import { isActiveCase } from "@/domain/caseStatus";
import type { EmergencyCase, TriageAnswer } from "@/domain/emergency";
import { loadQuestions, saveAnswers } from "./calls";

/** The questions for this emergency. They are asked for once: new ones would cost the answers already chosen. */
export function useTriage(record?: EmergencyCase) {
  const { id, reason, status = "" } = record ?? {};
  const [triage, setTriage] = useState<Triage>();
  const [loading, setLoading] = useState(false);
  const [sent, setSent] = useState(false);

  const answered = sent || triage?.already_answered || !!record?.patient_profile?.triage_answers?.length;
  const wanted = !!id && !!reason && isActiveCase(status) && !answered && !triage?.questions?.length;

  // biome-ignore lint/correctness/useExhaustiveDependencies: each new status asks again while there are none
  useEffect(() => {
    if (!wanted) return;
    let replaced = false;
    setLoading(true);
    loadQuestions(id, reason)
      .then((reply) => !replaced && setTriage(reply))
      .catch((error) => console.error("Failed to load triage questions:", error))
      .finally(() => !replaced && setLoading(false));
    return () => {
      replaced = true;
    };
  }, [wanted, id, reason, status]);

  return {
    /** Whether there is anything to ask or to wait for. */
    open: !!record && isActiveCase(status) && !answered && (loading || !!triage?.questions?.length),
    questions: triage?.questions,
    send: async (answers: TriageAnswer[]) => {
      await saveAnswers(id!, answers);
      setSent(true);
    },
  };
}
