import { useState } from "react";
import { RELATIONSHIPS, type RelationshipId } from "@/domain/family";
import { showAlert } from "@/platform/alert";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Chips } from "@/widgets/kit/Chips";
import { Field } from "@/widgets/kit/Field";
import { Sheet } from "@/widgets/kit/Sheet";
import { useCheck } from "@/widgets/kit/useCheck";
import { sendRequest } from "./calls";

interface Props {
  visible: boolean;
  /** The person's own Patient ID. */
  patientId?: string;
  onClose: () => void;
  onSent: () => void;
}

/** Asks another person for a link. What was typed stays when the sheet is closed. */
export function LinkSheet({ visible, patientId, onClose, onSent }: Props) {
  const userId = useUserId();
  const [typed, setTyped] = useState("");
  const [relationship, setRelationship] = useState<RelationshipId>("spouse");
  const { busy, send } = useWork();

  const target_patient_id = typed.trim();
  const check = useCheck({
    patientId: !target_patient_id
      ? "Please enter a Patient ID"
      : target_patient_id === patientId && ["Invalid", "You cannot link to your own account"],
  });

  const handleLinkAccount = () => {
    if (!check.passes()) return;
    send(
      async () => {
        const request = { target_patient_id, relationship, link_as_dependent: true } as const;
        await sendRequest(userId!, request);
        const finish = () => {
          onClose();
          setTyped("");
          onSent();
        };
        showAlert(
          "Request Sent! 🎉",
          "Your link request has been sent. You will be notified when it's approved.",
          [{ text: "OK", onPress: finish }],
        );
      },
      "Failed to send link request",
      "Error linking:",
    );
  };

  return (
    <Sheet
      visible={visible}
      title="Link Family Member"
      onClose={onClose}
      footer={<Button title="Send Link Request" busy={busy} onPress={handleLinkAccount} />}
    >
      <Field
        {...check.at("patientId")}
        label="Enter Patient ID"
        placeholder="e.g., YRV-P-123456"
        value={typed}
        onChange={setTyped}
        autoCapitalize="characters"
        autoCorrect={false}
        autoComplete="off"
        editable={!busy}
      />
      <Chips
        label="Relationship"
        options={RELATIONSHIPS}
        value={relationship}
        onChange={setRelationship}
        disabled={busy}
      />
    </Sheet>
  );
}
