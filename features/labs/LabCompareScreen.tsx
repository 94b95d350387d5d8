/*
 * Leads from a test to the labs and on to their prices. The test, the labs found, the selection
 * and the offers are all held here, so going back a step loses none of them. Moving forward waits
 * for a successful load.
 */
import { useState } from "react";
import type { RateCardEntry } from "@/domain/lab";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { CompareLabsStep } from "./CompareLabsStep";
import { CompareResultStep } from "./CompareResultStep";
import { CompareTestStep } from "./CompareTestStep";
import { type Candidates, loadCandidates, loadOffers } from "./calls";
import type { Candidate, Offer } from "./compare";

/** What one test costs at two or three labs, and which of them is the best choice. */
export function LabCompareScreen() {
  // Someone who is not signed in still gets candidates, asked for under this fixed name.
  const userId = useUserId() ?? "anonymous";
  const [step, setStep] = useState<"select_test" | "select_labs" | "compare">("select_test");
  const [test, setTest] = useState<RateCardEntry>();
  const [found, setFound] = useState<Candidates>();
  const [selected, setSelected] = useState<readonly Candidate[]>([]);
  const [offers, setOffers] = useState<readonly Offer[]>([]);
  const { busy, send } = useWork();

  const findLabs = () =>
    send(
      async () => {
        // The step changes only after the await, so a failed load leaves the person where they
        // were.
        setFound(await loadCandidates(userId));
        setStep("select_labs");
      },
      "Failed to load labs",
      "Error loading labs:",
    );

  const compare = () =>
    send(
      async () => {
        // The assertion holds because this is called only from the labs step, which is not drawn
        // without a test.
        setOffers(await loadOffers(selected, test!));
        setStep("compare");
      },
      "Failed to compare prices",
      "Error loading comparison:",
    );

  // The second condition also narrows test for the two returns below.
  if (step === "select_test" || !test)
    return <CompareTestStep test={test} onChoose={setTest} onContinue={findLabs} busy={busy} />;
  if (step === "select_labs")
    return (
      <CompareLabsStep
        test={test}
        found={found}
        selected={selected}
        onSelect={setSelected}
        onBack={() => setStep("select_test")}
        onCompare={compare}
        busy={busy}
      />
    );
  // With A, B and C selected and offers from A and C only, B is passed on as missing.
  return (
    <CompareResultStep
      test={test}
      offers={offers}
      missing={selected.filter(({ id }) => !offers.some((offer) => offer.id === id))}
      onBack={() => setStep("select_labs")}
    />
  );
}
