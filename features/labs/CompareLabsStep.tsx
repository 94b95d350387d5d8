/*
 * Lets the person tick labs from two groups, the recommended and the others, and holds the compare
 * button back until the choice meets both rules. The step keeps no state of its own: the ticked
 * labs come in as a prop, and a tick hands a new list to the parent, whose next render shows it.
 * The same two flags drive the checklist and the button. While prices are being asked for, the
 * cards give way to a loading text, so the choice cannot change under a running comparison.
 */
import { StyleSheet, View } from "react-native";
import type { RateCardEntry } from "@/domain/lab";
import { space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Notice } from "@/widgets/kit/Notice";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Loading } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { TickCard } from "@/widgets/kit/TickCard";
import type { Candidates } from "./calls";
import type { Candidate } from "./compare";
import { LabBadges } from "./LabBadges";
import { factsLine, kilometres, labNameOf, starsOf } from "./shownLab";

/**
 * At this number the unticked cards are disabled, while the ticked ones stay enabled so that one
 * can be given up for another. The rule text "Select 2-3 labs" spells the number out and has to
 * change with it.
 */
const MOST = 3;

interface Props {
  test: RateCardEntry;
  /**
   * Undefined until a search has succeeded; both sections then show no cards.
   */
  found?: Candidates;
  selected: readonly Candidate[];
  /**
   * Receives the whole new selection, not just the lab that was ticked. A new array is passed each
   * time, and a newly ticked lab goes to the end.
   */
  onSelect: (labs: readonly Candidate[]) => void;
  onBack: () => void;
  onCompare: () => void;
  /** The prices are being asked for. */
  busy: boolean;
}

/** Which labs are compared: two or three, one of them recommended. */
export function CompareLabsStep({ test, found, selected, onSelect, onBack, onCompare, busy }: Props) {
  // Only the lower bound is tested, because the disabled cards already keep the selection from
  // growing past three.
  const enough = selected.length > 1;
  // Read from the selected labs themselves, so it does not matter which section a lab was ticked
  // in.
  const hasPick = selected.some(({ isAiRecommended }) => isAiRecommended);

  // Builds the cards for either section. Both count against the same selection, so two ticks above
  // and one below fill it.
  const cards = (labs: readonly Candidate[] = []) =>
    labs.map((lab) => {
      // Compared by id and not by object: a repeated search brings new objects, and a lab chosen
      // earlier must still show as ticked.
      const value = selected.some(({ id }) => id === lab.id);
      return (
        <TickCard
          key={lab.id}
          testID={lab.isAiRecommended ? `lab-card-${lab.id}` : undefined}
          title={labNameOf(lab)}
          badge={<LabBadges lab={lab} recommended={lab.isAiRecommended} />}
          subtitle={factsLine(starsOf(lab), kilometres(lab))}
          parts={lab.address}
          value={value}
          disabled={!value && selected.length === MOST}
          onChange={(ticked) =>
            onSelect(ticked ? [...selected, lab] : selected.filter(({ id }) => id !== lab.id))
          }
        />
      );
    });

  return (
    <Screen
      title={`Select Labs (${selected.length}/${MOST})`}
      onBack={onBack}
      footer={
        <>
          <View style={styles.bar}>
            <Text kind="small" aria-live="polite">
              {selected.length} lab(s) selected
            </Text>
            {selected.length && !hasPick ? (
              <Text kind="small" tone="care" role="status">
                ⚠ Select at least 1 AI recommended
              </Text>
            ) : null}
          </View>
          <Button
            testID="compare-btn"
            title="Compare Prices"
            onPress={onCompare}
            disabled={!enough || !hasPick}
            busy={busy}
          />
        </>
      }
    >
      <Badge tone="action" text={`🧪 ${test.testName}`} />
      <Card title="Selection Rules:">
        <Rule met={enough} text="Select 2-3 labs" />
        <Rule met={hasPick} text="At least 1 AI Recommended lab" />
      </Card>
      {found?.isLost ? (
        <Notice icon="📍" text="Your position is not known. These are around Gurugram." />
      ) : null}
      {busy ? (
        <Loading text="Comparing prices..." />
      ) : (
        <>
          <Section title="✨ AI Recommended">{cards(found?.recommended)}</Section>
          <Section title="📍 Other Labs Near You">{cards(found?.others)}</Section>
        </>
      )}
    </Screen>
  );
}

/**
 * The sign changes along with the tone, so a met rule can be told from an open one without seeing
 * colour.
 */
const Rule = ({ met, text }: { met: boolean; text: string }) => (
  <Text kind="small" tone={met ? "good" : "dim"}>
    {met ? "✓" : "○"} {text}
  </Text>
);

const styles = StyleSheet.create({
  bar: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", columnGap: space.m },
});
