/*
 * Shows what the assistant understood and lets the patient settle on a kind of doctor. A
 * recommendation, where there is one, can be followed with a single button; any other specialty is
 * picked from a list that folds away. The choice itself is held by the parent, and only the state
 * of the fold lives here. Without a summary the list alone remains, so the step also works after a
 * failed summing up.
 */
import { useState } from "react";
import type { TriageSummary } from "@/domain/teleconsultation";
import { useAnswer } from "@/services/load";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Fold } from "@/widgets/kit/Fold";
import { Radios } from "@/widgets/kit/Radios";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { CannotWait } from "@/widgets/sos/CannotWait";

interface Props {
  summary: TriageSummary | null;
  /** The one that is chosen; at first the one that is recommended. */
  specialty?: string;
  /**
   * Only marks a specialty as chosen; the patient stays on this step.
   */
  onChoose: (specialty: string) => void;
  /**
   * Chooses the specialty and also moves on to its doctors.
   */
  onFind: (specialty: string) => void;
  onBack: () => void;
}

/** What the assistant has understood, and which kind of doctor that needs. */
export function SpecialtyStep({ summary, specialty, onChoose, onFind, onBack }: Props) {
  // Undefined without a summary, without a list of specialties or with an empty one; the card of
  // the recommendation is then not shown.
  const recommended = summary?.recommendedSpecialties?.[0];
  const [isOpen, setOpen] = useState(false);
  const specialties = useAnswer(
    "GET /api/teleconsultation/specialties",
    {},
    { take: "specialties", doing: "fetching specialties" },
  );
  // The choice, if it differs from the recommendation. The recommended one has its own button
  // above, so a second one would only repeat it: with "Dermatologist" recommended and chosen, the
  // fold reads "Choose specialty..." and no button follows it. Choosing "Neurologist" instead
  // names it on the fold and brings "Find Neurologists Near Me →".
  const another = specialty === recommended ? undefined : specialty;
  return (
    <Screen title="Choose Specialist" onBack={onBack}>
      {summary?.chiefComplaint ? (
        <Card icon="📄" title="Zidezu Summary">
          <Text>{summary.chiefComplaint}</Text>
          <CannotWait text={summary.chiefComplaint} />
        </Card>
      ) : null}
      {recommended ? (
        <Card icon="✨" title="Recommended Specialist">
          <Text kind="large">{recommended}</Text>
          <Text tone="dim">Based on your symptoms, we recommend consulting a {recommended}</Text>
          <Button title={`Find ${recommended}s Near Me →`} onPress={() => onFind(recommended)} />
        </Card>
      ) : null}
      <Section title={recommended ? "Or choose a different specialty" : "Select a Specialty"}>
        <Fold
          title={another ?? "Choose specialty..."}
          tone={another ? undefined : "dim"}
          open={isOpen}
          onToggle={() => setOpen(!isOpen)}
        >
          <Loaded load={specialties} failed="The specialties could not be loaded.">
            {(names) => (
              <Radios
                hideLabel
                label="Specialty"
                options={names.map((name) => ({
                  id: name,
                  label: name,
                  note: name === recommended ? "AI Recommended" : undefined,
                }))}
                value={specialty}
                onChange={(name) => {
                  // The choice goes to the parent and comes back as `specialty`, which then gives
                  // the fold its title and may add the button below it.
                  onChoose(name);
                  // Folded up at once, so that the button to go on is not left beneath a long
                  // list.
                  setOpen(false);
                }}
              />
            )}
          </Loaded>
        </Fold>
        {another ? <Button title={`Find ${another}s Near Me →`} onPress={() => onFind(another)} /> : null}
      </Section>
    </Screen>
  );
}
