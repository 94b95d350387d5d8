/*
 * Collects the details of a discharge and has a recovery plan generated from them. The typed text
 * belongs to the parent: fields read from `form` and hand back a whole new form at each change. On
 * submit the condition is checked, the form is turned into a request body and sent, and the plan
 * that comes back goes to `onCreated`.
 */
import { EXAMPLE_HOSPITAL } from "@/domain/procedures";
import type { RecoveryPlan, RecoveryRequest } from "@/domain/recovery";
import { ask } from "@/platform/request";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Field } from "@/widgets/kit/Field";
import { Sheet } from "@/widgets/kit/Sheet";
import { useCheck } from "@/widgets/kit/useCheck";

/**
 * The type of the form is taken from this object, so a new field starts here. It is sent only if
 * `requestOf` picks it up too.
 */
export const emptyForm = { condition: "", hospital: "", diagnosis: "", medications: "", instructions: "" };

type Form = typeof emptyForm;

interface Props {
  /** What was typed stays while the sheet is closed. */
  form: Form;
  onChange: (form: Form) => void;
  onClose: () => void;
  onCreated: (plan: RecoveryPlan) => void;
}

/**
 * Optional texts that are blank after trimming go out as null. Medications are split at commas and
 * empty parts dropped: "Aspirin, , Iron" gives two entries, whose other details are empty because
 * the form does not ask for them.
 */
const requestOf = (userId: string, form: Form): RecoveryRequest => ({
  user_id: userId,
  condition: form.condition.trim(),
  hospital_name: form.hospital.trim() || null,
  diagnosis: form.diagnosis.trim() || null,
  medications: form.medications
    .split(",")
    .map((name) => name.trim())
    .filter(Boolean)
    .map((name) => ({ name, dosage: "", frequency: "", duration: "" })),
  follow_up_instructions: form.instructions.trim() || null,
});

/** Asks what the hospital said at the discharge; the plan is written from it. */
export function CreatePlanSheet({ form, onChange, onClose, onCreated }: Props) {
  const userId = useUserId();
  const { busy, send, keyFor } = useWork();
  // Trims as `requestOf` does, so a condition of nothing but spaces counts as missing.
  const check = useCheck({ condition: !form.condition.trim() && "Please enter the condition/surgery name" });

  const createPlan = () => {
    // Without a user id nothing happens, and the check is not even run.
    if (!userId || !check.passes()) return;
    send(
      async () => {
        // Built once, so that the key is asked for with the very body that is sent.
        const body = requestOf(userId, form);
        const { plan } = await ask("POST /api/post-discharge/generate-plan", { body, key: keyFor(body) });
        // Reached only when the request has succeeded; after a failure the sheet and its text stay
        // as they are.
        onCreated(plan);
      },
      "Failed to generate recovery plan. Please try again.",
      "Error creating plan:",
    );
  };

  // Props shared by the fields. They are spread first, so a later prop wins: medications and
  // instructions raise the limit from 500 to 2000. While a request runs, the text cannot be
  // edited.
  const field = (name: keyof Form) => ({
    editable: !busy,
    maxLength: 500,
    value: form[name],
    onChange: (text: string) => onChange({ ...form, [name]: text }),
  });
  return (
    <Sheet
      firm
      title="Create Recovery Plan"
      onClose={onClose}
      footer={
        <Button
          title="🤖 Generate AI Recovery Plan"
          working="AI is generating your plan..."
          busy={busy}
          onPress={createPlan}
        />
      }
    >
      <Field
        {...field("condition")}
        {...check.at("condition")}
        required
        label="Condition / Surgery"
        placeholder="e.g., Knee Replacement Surgery"
      />
      <Field {...field("hospital")} label="Hospital Name" placeholder={`e.g., ${EXAMPLE_HOSPITAL}`} />
      <Field {...field("diagnosis")} label="Diagnosis" placeholder="e.g., Osteoarthritis Grade 3" />
      <Field
        {...field("medications")}
        multiline
        maxLength={2000}
        label="Discharge Medications (comma separated)"
        placeholder="e.g., Paracetamol, Antibiotics, Blood Thinner"
      />
      <Field
        {...field("instructions")}
        multiline
        maxLength={2000}
        label="Doctor's Instructions"
        placeholder="Any specific instructions from your doctor..."
      />
    </Sheet>
  );
}
