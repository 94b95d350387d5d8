import { daysFrom } from "@/domain/date";
import { amountIn, wholeNumberIn } from "@/domain/number";
import { showAlert } from "@/platform/alert";
import { ask } from "@/platform/request";
import { useWork } from "@/services/work";
import { Button } from "@/widgets/kit/Button";
import { DateField } from "@/widgets/kit/DateField";
import { Field } from "@/widgets/kit/Field";
import { Grid } from "@/widgets/kit/Grid";
import { Sheet } from "@/widgets/kit/Sheet";
import { useCheck } from "@/widgets/kit/useCheck";
import { takenFor } from "./texts";
import type { Portal } from "./usePortal";

const USUAL_CAPACITY = 20;

export const emptySession = {
  title: "",
  description: "",
  program_type: "",
  start_date: "",
  end_date: "",
  capacity: String(USUAL_CAPACITY),
  price: "",
};

interface Props {
  /** It stays when the sheet is closed. */
  draft: typeof emptySession;
  onChange: (draft: typeof emptySession) => void;
  portal: Portal;
  onClose: () => void;
}

/** The form of a new retreat. */
export function SessionSheet({ draft, onChange, portal, onClose }: Props) {
  const { providerUserId, refresh } = portal;
  const { busy, send, keyFor, isShown } = useWork();
  const check = useCheck({
    title: !draft.title && "Please enter a title",
    start_date: !draft.start_date && "Please enter the first day",
    end_date: !draft.end_date && "Please enter the last day",
    price: !draft.price && "Please enter a price",
  });
  const entry = (name: keyof typeof emptySession) => ({
    value: draft[name],
    onChange: (text: string) => onChange({ ...draft, [name]: text }),
  });

  const tomorrow = daysFrom(new Date(), 2)[1];
  const price = amountIn(draft.price);

  const create = () => {
    if (!check.passes("Required", "Please fill in all required fields")) return;
    const body = {
      ...draft,
      capacity: wholeNumberIn(draft.capacity) || USUAL_CAPACITY,
      price,
    };
    send(
      async () => {
        const path = "POST /api/wellness/portal/retreat-center/:providerUserId/sessions";
        await ask(path, { providerUserId, body, key: keyFor(body) });
        showAlert("Success", "Retreat session created successfully!");
        onChange(emptySession);
        refresh();
        if (isShown()) onClose();
      },
      "Failed to create session",
      "Error creating session:",
    );
  };

  return (
    <Sheet
      title="Create Retreat Session"
      onClose={onClose}
      footer={<Button title="Create Session" onPress={create} busy={busy} />}
    >
      <Field
        {...check.at("title")}
        required
        label="Session Title"
        placeholder="e.g., 7-Day Yoga Retreat"
        {...entry("title")}
      />
      <Field label="Program Type" placeholder="e.g., Yoga, Meditation, Ayurveda" {...entry("program_type")} />
      <Field
        multiline
        label="Description"
        placeholder="Describe the retreat program..."
        {...entry("description")}
      />
      <Grid columns={2}>
        <DateField
          {...check.at("start_date")}
          required
          label="Start Date"
          min={tomorrow}
          {...entry("start_date")}
        />
        <DateField
          {...check.at("end_date")}
          required
          label="End Date"
          min={draft.start_date || tomorrow}
          {...entry("end_date")}
        />
      </Grid>
      <Grid columns={2}>
        <Field label="Capacity" placeholder="20" {...entry("capacity")} inputMode="numeric" />
        <Field
          {...check.at("price")}
          required
          label="Price (₹)"
          placeholder="25000"
          {...entry("price")}
          hint={takenFor(draft.price, price)}
          inputMode="numeric"
        />
      </Grid>
    </Sheet>
  );
}
