import { useState } from "react";
import type { DrugInteractionResult } from "@/domain/drugCheck";
import { showAlert } from "@/platform/alert";
import { ask, detailOf, isUnsuccessful, RequestError } from "@/platform/request";
import { askZivanta, goBack } from "@/services/navigation";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Screen } from "@/widgets/kit/Screen";
import { Loading } from "@/widgets/kit/States";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";
import { CapabilityGate } from "@/widgets/score/CapabilityGate";
import { ListView } from "./ListView";
import { MOST } from "./list";
import { MedicineSheet, ReadingSheet } from "./MedicineSheet";
import { PrescriptionSheet } from "./PrescriptionSheet";
import { ResultView } from "./ResultView";
import { useNameSearch } from "./useNameSearch";
import { usePacketScan } from "./usePacketScan";
import { usePrescriptions } from "./usePrescriptions";

/** Tells which of some medicines do not go together. */
export const DrugInteractionChecker = () => (
  <CapabilityGate requiredScore={20} featureName="Drug Interaction Check">
    <Checker />
  </CapabilityGate>
);

function Checker() {
  const userId = useUserId();
  const [list, setList] = useState<readonly string[]>([]);
  const [result, setResult] = useState<DrugInteractionResult | { error: string }>();
  const { busy, run, isShown } = useWork();
  const search = useNameSearch(list);
  const prescriptions = usePrescriptions(list, (names) => setList([...list, ...names]));
  const scan = usePacketScan();
  const resetToInput = () => setResult(undefined);

  const addMedication = (name: string) => {
    if (list.includes(name)) return;
    if (list.length >= MOST) return showAlert("Limit Reached", "You can check up to 15 medications at once.");
    setList([...list, name]);
    search.clear();
  };

  const addCustomMedication = () => {
    const name = search.text.trim();
    if (!name) return;
    if (list.includes(name)) showAlert("Already Added", "This medication is already in your list.");
    else addMedication(name);
  };

  const checkInteractions = () => {
    if (!userId) return showAlert("Error", "Please log in to check your medications.");
    return run(async () => {
      try {
        const body = { user_id: userId, medications: [...list] };
        const answer = await ask("POST /api/drug-interaction/check", { body, timeout: 60_000 });
        if (!answer.result) throw new RequestError("unsuccessful", "The answer has no result");
        setResult(answer.result);
      } catch (error) {
        console.error("Interaction check error:", error);
        if (!isShown()) return;
        const trouble = isUnsuccessful(error)
          ? "Could not check interactions. Please try again."
          : detailOf(error, "Please try again.");
        showAlert("Error", trouble);
      }
    });
  };

  return (
    <>
      <Screen
        title="Drug Interaction Checker"
        subtitle="Medication Safety AI"
        onBack={result ? resetToInput : goBack}
        part={busy ? "checking" : result ? "result" : "input"}
        step={busy ? "Checking" : result && "Result"}
        footer={
          busy || result || !list.length ? null : list.length > 1 ? (
            <Button title={`🔍 Check Interactions (${list.length} drugs)`} onPress={checkInteractions} />
          ) : (
            <Text tone="dim" center>
              Add at least one more medication to check interactions
            </Text>
          )
        }
      >
        {busy ? (
          <>
            <Loading
              text={`Checking Interactions...\nAnalyzing ${list.length} medications for potential interactions using our pharmaceutical AI.`}
            />
            <Tags tone="action" words={list.map((name) => `💊 ${name}`)} />
          </>
        ) : result ? (
          <ResultView
            result={result}
            onAgain={resetToInput}
            onDiscuss={() =>
              askZivanta(
                `I'm taking these medications: ${list.join(", ")}. Can you help me understand the interactions and any precautions I should take?`,
              )
            }
          />
        ) : (
          <ListView
            list={list}
            onList={setList}
            search={search}
            onAdd={addMedication}
            onAddTyped={addCustomMedication}
            fetching={prescriptions.busy}
            onPrescriptions={prescriptions.fetchPrescriptions}
            onScan={scan.pickMedicineImage}
          />
        )}
      </Screen>
      {prescriptions.prescriptions ? (
        <PrescriptionSheet
          prescriptions={prescriptions.prescriptions}
          onChoose={prescriptions.importFromPrescription}
          onClose={prescriptions.close}
        />
      ) : null}
      {scan.busy ? <ReadingSheet /> : null}
      {scan.result ? (
        <MedicineSheet
          medicine={scan.result}
          onClose={scan.close}
          onAdd={(name) => {
            scan.close();
            addMedication(name);
          }}
          onAsk={(name = "this medicine") => {
            scan.close();
            askZivanta(
              `I want to know more about ${name}. Is it safe for me? What precautions should I take?`,
            );
          }}
        />
      ) : null}
    </>
  );
}
