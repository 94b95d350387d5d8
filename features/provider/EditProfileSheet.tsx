/*
 * Lets a consultant edit the bio, the session fees and the session length in a sheet. The typed
 * text lives in the offer passed in: each field reads from form and writes through change.
 */
import { rupees } from "@/domain/money";
import { counted } from "@/domain/number";
import { CONSULTATION_MODES } from "@/domain/provider";
import { Button } from "@/widgets/kit/Button";
import { Field } from "@/widgets/kit/Field";
import { Grid } from "@/widgets/kit/Grid";
import { Section } from "@/widgets/kit/Section";
import { Sheet } from "@/widgets/kit/Sheet";
import { takenFor } from "./texts";
import { type Offer, USUAL } from "./useOffer";

/**
 * Each name serves as the key into form, read and USUAL alike, so a new entry needs all three. "as
 * const" keeps session_duration a literal type, as such a key requires.
 */
const NUMBERS = [
  ...CONSULTATION_MODES.map(({ fee, icon, label }) => ({
    name: fee,
    label: `${icon} ${label}`,
    inWords: rupees,
  })),
  {
    name: "session_duration" as const,
    label: "⏱ Duration (min)",
    inWords: (minutes: number) => counted(minutes, "minute"),
  },
];

export function EditProfileSheet({ offer, onClose }: { offer: Offer; onClose: () => void }) {
  const { form, read, change, busy, saveProfile } = offer;
  // Closes only after saveProfile gives a truthy result; otherwise the sheet stays open with what
  // was typed.
  const save = async () => {
    if (await saveProfile()) onClose();
  };
  return (
    <Sheet
      title="Edit Profile"
      onClose={onClose}
      footer={<Button title="Save Changes" onPress={save} busy={busy} />}
    >
      <Field
        label="Bio"
        placeholder="Tell clients about yourself..."
        multiline
        value={form.bio}
        onChange={(bio) => change({ bio })}
      />
      <Section title="Session Fees (₹)">
        <Grid columns={2}>
          {NUMBERS.map(({ name, label, inWords }) => (
            <Field
              key={name}
              label={label}
              placeholder={String(USUAL[name])}
              value={form[name]}
              onChange={(text) => change({ [name]: text })}
              hint={takenFor(form[name], read[name], inWords)}
              inputMode="numeric"
            />
          ))}
        </Grid>
      </Section>
    </Sheet>
  );
}
