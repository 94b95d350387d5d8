/*
 * Offers the comparable tests as a group of radio cards and, once one is chosen, a footer button
 * that leads on to the labs. The list is loaded here, but the choice belongs to the parent, so it
 * is still marked when the person comes back to this step. While labs are being looked for, a
 * loading text replaces the cards, which keeps the test from changing in the middle of the search.
 */
import { StyleSheet } from "react-native";
import type { RateCardEntry } from "@/domain/lab";
import { space } from "@/platform/theme";
import { useLoad } from "@/services/load";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Choice } from "@/widgets/kit/Choice";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Loaded, Loading } from "@/widgets/kit/States";
import { TickCard } from "@/widgets/kit/TickCard";
import { loadComparableTests } from "./calls";

interface Props {
  /**
   * Undefined until the first choice. The footer is absent until then, so the person cannot go on
   * without a test.
   */
  test?: RateCardEntry;
  /**
   * Gets the whole entry and not just its id, because the later steps show its name and pass it on
   * to the price lookup.
   */
  onChoose: (test: RateCardEntry) => void;
  /**
   * Starts the parent's search for labs. The parent changes the step only when that search
   * succeeds, so after a failure this step stays with the test still chosen.
   */
  onContinue: () => void;
  /** The labs are being looked for. */
  busy: boolean;
}

/** Which test is compared. */
export function CompareTestStep({ test, onChoose, onContinue, busy }: Props) {
  // The loader takes no arguments, so a fixed key is enough; if it came to depend on the person or
  // the place, that would have to join the key. The chosen card is found by testId, so it stays
  // marked even when the list is loaded again as new objects.
  const tests = useLoad(["tests to compare"], loadComparableTests);
  return (
    <Screen
      title="Compare Lab Prices"
      footer={
        test ? (
          <Button
            testID="continue-to-labs-btn"
            title="Select Labs to Compare →"
            onPress={onContinue}
            busy={busy}
          />
        ) : null
      }
    >
      <Card
        icon="📊"
        title="Find the Best Value"
        subtitle="Compare prices across up to 3 labs for the same test. We'll help you find the best combination of price, quality, and convenience."
      />
      <Section title="Select a Test to Compare">
        {busy ? (
          <Loading text="Finding labs..." />
        ) : (
          <Loaded load={tests} loading="Loading available tests...">
            {(list) => (
              <Choice hideLabel label="Test" style={styles.tests}>
                {list.map((entry) => (
                  <TickCard
                    key={entry.testId}
                    role="radio"
                    testID={`compare-test-${entry.testId}`}
                    title={entry.testName}
                    badge={entry.category === "package" ? <Badge tone="action" text="Package" /> : null}
                    subtitle={entry.shortName}
                    parts={entry.fastingRequired ? "Fasting required" : ""}
                    price={{ value: `~₹${entry.price}` }}
                    value={entry.testId === test?.testId}
                    onChange={() => onChoose(entry)}
                  />
                ))}
              </Choice>
            )}
          </Loaded>
        )}
      </Section>
    </Screen>
  );
}

const styles = StyleSheet.create({ tests: { gap: space.m } });
