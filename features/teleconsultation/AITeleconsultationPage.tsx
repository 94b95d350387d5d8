import { useState } from "react";
import { useUserId } from "@/stores/auth";
import { Consultation } from "./Consultation";
import { EMPTY_FORM } from "./form";
import { newSessionId } from "./rules";
import { type Opening, openingFor } from "./useIntake";

/** From a complaint, or a past visit, to a doctor who is booked for a video call. */
export const AITeleconsultationPage = () => <Visit key={useUserId()} />;

/** Each issue begins anew: no doctor may read the complaint of the one before. What was typed of the patient stays. */
function Visit() {
  const [sessionId] = useState(newSessionId);
  const [form, setForm] = useState(EMPTY_FORM);
  const [issue, setIssue] = useState<{ number: number; opening?: Opening }>({ number: 0 });
  return (
    <Consultation
      key={issue.number}
      sessionId={sessionId}
      opening={issue.opening}
      form={form}
      change={(changes) => setForm((now) => ({ ...now, ...changes }))}
      begin={(visit) => {
        setForm((now) => ({ ...now, chiefComplaint: "" }));
        setIssue(({ number }) => ({ number: number + 1, opening: openingFor(visit) }));
      }}
    />
  );
}
