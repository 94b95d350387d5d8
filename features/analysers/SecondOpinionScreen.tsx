/*
 * Takes a diagnosis with its medications, has it analysed and shows the opinion, behind a gate
 * that asks for a score of 75. The typed case lives in Opinions, and useAnalyser holds the part in
 * view and the value to draw. A request is built from the trimmed fields, and its answer is shown
 * together with the case it was about. The value shown is either such an answer or just the id of
 * a former opinion, which is then loaded by PastOpinion.
 */
import { useState } from "react";
import type { SecondOpinionAnalysis } from "@/domain/secondOpinion";
import { ask, detailOf, isUnsuccessful } from "@/platform/request";
import { useUserId } from "@/stores/auth";
import { CapabilityGate } from "@/widgets/score/CapabilityGate";
import { AnalyserScreen, NotAnalysed } from "./AnalyserScreen";
import { PastOpinions } from "./PastOpinions";
import { SecondOpinionInput, type TypedCase } from "./SecondOpinionInput";
import { PastOpinion, SecondOpinionResult, type TreatedCase } from "./SecondOpinionResult";
import { useAnalyser } from "./useAnalyser";

const NOTHING_TYPED: TypedCase = {
  diagnosis: "",
  medications: [],
  medication: "",
  symptoms: "",
  instructions: "",
  notes: "",
};

/**
 * Gives a single text, where the lab report screen gives a title and a text. The wording passed as
 * second argument depends on whether the request was answered as unsuccessful.
 */
const troubleOf = (error: unknown) =>
  detailOf(
    error,
    isUnsuccessful(error) ? "Could not analyze. Please try again." : "Analysis failed. Please try again.",
  );

/** A diagnosis and what was prescribed for it, compared with what is usual. */
export const SecondOpinion = () => (
  <CapabilityGate requiredScore={75} featureName="AI Second Opinion">
    <Opinions />
  </CapabilityGate>
);

/**
 * Kept apart from the gate so that its state and hooks exist only once the gate renders its
 * children.
 */
function Opinions() {
  const userId = useUserId();
  const [typed, setTyped] = useState(NOTHING_TYPED);
  /** The opinion of just now, or the id of a former one. */
  const analyser = useAnalyser<
    { about: TreatedCase; analysis: SecondOpinionAnalysis | { error: string } } | { id: string }
  >();

  // A name that stands in its field still, and was never added, is meant too.
  const medications = [...new Set([...typed.medications, typed.medication.trim()])].filter(Boolean);

  const analyzeOpinion = async () => {
    // Without a user id nothing is sent and the form stays in view.
    if (!userId) return;
    const { diagnosis, symptoms, instructions, notes } = typed;
    // With "A" in the list and " A " still in the field, medications is just ["A"]; an empty field
    // adds nothing, as the filter drops the empty name. Optional fields of mere spaces become
    // undefined.
    const body = {
      user_id: userId,
      diagnosis: diagnosis.trim(),
      medications,
      symptoms: symptoms.trim() || undefined,
      doctor_instructions: instructions.trim() || undefined,
      additional_notes: notes.trim() || undefined,
    };
    await analyser.analyse(
      async () => {
        const key = analyser.keyFor(body);
        const { analysis } = await ask("POST /api/second-opinion/analyze", { body, key, timeout: 60_000 });
        // An error inside the answer keeps the typed case for another try. Emptying the form does
        // not touch body, from which the case shown is taken.
        if (!("error" in analysis)) setTyped(NOTHING_TYPED);
        // The result needs the diagnosis and medications as they were sent. Symptoms and notes are
        // joined by a line break into told, which the result passes to CannotWait.
        return { about: { ...body, told: `${symptoms}\n${notes}` }, analysis };
      },
      troubleOf,
      "Second opinion error:",
    );
  };

  return (
    <AnalyserScreen
      title="AI Second Opinion"
      subtitle="Verify Your Treatment"
      analyser={analyser}
      analysing={{
        title: "Analyzing Your Case...",
        text: `Checking ${medications.length} medication(s) against medical guidelines for "${typed.diagnosis}".`,
        steps: [
          "📋 Reviewing diagnosis",
          "💊 Checking each medication",
          "📖 Referencing medical guidelines",
          "✍️ Generating opinion",
        ],
      }}
      input={
        <SecondOpinionInput
          typed={typed}
          onChange={(changes) => setTyped({ ...typed, ...changes })}
          onAnalyze={analyzeOpinion}
        />
      }
      result={(shown) =>
        "id" in shown ? (
          <PastOpinion id={shown.id} onAnother={analyser.toInput} />
        ) : "error" in shown.analysis ? (
          <NotAnalysed text={shown.analysis.error} onRetry={analyser.toInput} />
        ) : (
          <SecondOpinionResult about={shown.about} analysis={shown.analysis} onAnother={analyser.toInput} />
        )
      }
      history={<PastOpinions onOpen={(id) => analyser.show({ id })} onFirst={analyser.toInput} />}
    />
  );
}
