/*
 * Draws a second opinion, either one just made or one loaded by its id from the history.
 * PastOpinion fetches the stored opinion and passes it to the same SecondOpinionResult that the
 * screen uses for a fresh one, so both look alike. From there the analysis is split into a verdict
 * card, foldable reviews of the medications, lists of points and advice. Parts of the analysis
 * that are missing or empty are mostly left out along with their headings.
 */
import { router } from "expo-router";
import { isSampleCase, type PrescriptionReview, type SecondOpinionAnalysis } from "@/domain/secondOpinion";
import { capitals } from "@/domain/text";
import { color } from "@/platform/theme";
import { useAnswer } from "@/services/load";
import { askZivanta } from "@/services/navigation";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Fold, useOnlyOne } from "@/widgets/kit/Fold";
import { Notice } from "@/widgets/kit/Notice";
import { Section } from "@/widgets/kit/Section";
import { Loaded } from "@/widgets/kit/States";
import { Steps } from "@/widgets/kit/Steps";
import { Text } from "@/widgets/kit/Text";
import { CannotWait } from "@/widgets/sos/CannotWait";
import { getVerdictStyle } from "./verdicts";

/**
 * The least that the result needs to know of a case. A stored opinion is passed in as it is, and
 * so is the request body of a fresh one with told added to it.
 */
export interface TreatedCase {
  diagnosis: string;
  medications: readonly string[];
  /** What the person wrote of just now. */
  told?: string;
}

interface PastProps {
  id: string;
  onAnother: () => void;
}

/** An opinion of before. */
export function PastOpinion({ id, onAnother }: PastProps) {
  // The answer's "opinion" carries both the case and, under analysis, what was thought of it,
  // which is why it is used twice below.
  const past = useAnswer(
    "GET /api/second-opinion/detail/:opinionId",
    { opinionId: id },
    { take: "opinion", doing: "loading an opinion" },
  );
  return (
    <Loaded load={past} failed="This opinion could not be loaded.">
      {(opinion) => <SecondOpinionResult about={opinion} analysis={opinion.analysis} onAnother={onAnother} />}
    </Loaded>
  );
}

interface Props {
  about: TreatedCase;
  /**
   * Must be a real analysis. The screen sorts out an answer that holds an error before it draws
   * this.
   */
  analysis: SecondOpinionAnalysis;
  onAnother: () => void;
}

/** What is thought of a treatment. */
export function SecondOpinionResult({ about, analysis, onAnother }: Props) {
  // The empty lists stand in for fields that are undefined, so that reading their length below
  // does not throw. A default of this kind does not replace null. The assessment has no default
  // and is checked before its card is drawn.
  const { diagnosis_review: diagnosis, prescription_review = [], overall_assessment } = analysis;
  const { questions_for_doctor = [], lifestyle_recommendations = [], follow_up_guidance } = analysis;
  // Called with a review's place in the list, it supplies the open and onToggle that Review needs.
  // The place serves as the key too, so two reviews of the same medication stay apart.
  const only = useOnlyOne<number>();
  // Puts the case into one question: for "Migraine" with medications "A" and "B" it says that the
  // doctor diagnosed "Migraine" and prescribed: A, B. The verdict and what the person wrote of
  // symptoms are not part of it.
  const discuss = () =>
    askZivanta(
      `My doctor diagnosed me with "${about.diagnosis}" and prescribed: ${about.medications.join(", ")}. Can you help me understand this treatment better and any precautions I should take?`,
    );
  // CannotWait comes first, above the verdict, and gets an empty text when the case carries
  // nothing told.
  return (
    <>
      <CannotWait text={about.told ?? ""} />
      {isSampleCase(about) ? (
        <Notice icon="🧪" text="This is an example, and nobody's own treatment." />
      ) : null}
      <Verdict {...analysis} />
      {diagnosis ? (
        <Card title="📋 Diagnosis Review">
          <Text kind="strong">{diagnosis.condition}</Text>
          {diagnosis.prevalence ? <Text>{diagnosis.prevalence}</Text> : null}
          {diagnosis.typical_approach ? (
            <Notice title="Standard Treatment Approach:" text={diagnosis.typical_approach} />
          ) : null}
        </Card>
      ) : null}
      {prescription_review.length ? (
        <Section title="💊 Prescription Review">
          {prescription_review.map((review, i) => (
            <Review key={i} review={review} {...only(i)} />
          ))}
        </Section>
      ) : null}
      {overall_assessment ? (
        <Card title="📊 Overall Assessment">
          <Badge text={overall_assessment.guideline_alignment} />
          <Points tone="good" title="✅ Strengths" lines={overall_assessment.strengths} />
          <Points tone="action" title="💬 Considerations" lines={overall_assessment.considerations} />
          <Points tone="emergency" title="🔴 Red Flags" lines={overall_assessment.red_flags} />
        </Card>
      ) : null}
      {questions_for_doctor.length ? (
        <Card title="❓ Questions to Ask Your Doctor">
          <Steps steps={questions_for_doctor.map((title) => ({ title }))} />
        </Card>
      ) : null}
      {lifestyle_recommendations.length ? (
        <Card title="🌿 Lifestyle Recommendations">
          {lifestyle_recommendations.map((line) => (
            <Text key={line}>{`• ${line}`}</Text>
          ))}
        </Card>
      ) : null}
      {follow_up_guidance ? <Notice icon="📅" text={follow_up_guidance} /> : null}
      <Button title="🩺 Discuss with Dr. Zivanta" onPress={discuss} />
      <Button
        kind="outline"
        title="💊 Check Drug Interactions"
        onPress={() => router.push("/main/drug-interaction")}
      />
      <Button kind="outline" title="Get Another Opinion" onPress={onAnother} />
      <Text kind="small" tone="dim">
        {analysis.medical_disclaimer ||
          "⚕️ This analysis is for informational purposes only. Your doctor has examined you personally and knows your complete medical history. Always follow your doctor's advice."}
      </Text>
    </>
  );
}

/**
 * Takes the whole analysis spread into props and picks three fields. The confidence falls back to
 * an empty string because capitals is called on it without a check.
 */
function Verdict({ verdict, verdict_explanation, confidence = "" }: SecondOpinionAnalysis) {
  const { icon, label, tone } = getVerdictStyle(verdict);
  const sureness = capitals(confidence);
  // A verdict without a tone gets the plain edge colour, since there is no tone to look up in the
  // theme.
  return (
    <Card
      style={{ borderColor: tone ? color[tone] : color.edge }}
      icon={icon}
      title={label}
      tone={tone}
      right={<Badge text={`${sureness} confidence`} />}
    >
      <Text>{verdict_explanation}</Text>
    </Card>
  );
}

/**
 * One titled notice for a list of points, or nothing at all: with red_flags as [] the "Red Flags"
 * heading does not appear. The optional chaining covers a list that is absent from the answer,
 * although the type requires it.
 */
const Points = ({
  lines,
  ...notice
}: {
  tone: "good" | "action" | "emergency";
  title: string;
  lines: string[];
}) => (lines?.length ? <Notice {...notice} lines={lines} /> : null);

/**
 * The last two come from useOnlyOne in the parent and go on to Fold untouched, so a review does
 * not hold its own open state.
 */
interface ReviewProps {
  review: PrescriptionReview;
  open: boolean;
  onToggle: () => void;
}

function Review({ review, ...fold }: ReviewProps) {
  // Anything but a true is_standard counts as in need of care, a missing one included. The badge's
  // wording rests on the same field, so colour and words agree.
  const tone = review.is_standard ? "good" : "care";
  // Pairs of title and text, of which those without text are skipped when drawn. Alternatives
  // ["A", "B"] become "A, B", while an empty list joins to an empty string and drops out just like
  // a missing one.
  const details = [
    ["Notes", review.notes],
    ["Considerations", review.considerations],
    ["Common Alternatives", review.common_alternatives?.join(", ")],
  ];
  return (
    <Fold
      {...fold}
      edge={color[tone]}
      title={review.medication}
      subtitle={`For: ${review.prescribed_for}`}
      right={<Badge tone={tone} text={review.is_standard ? "✅ Standard" : "⚠️ Review"} />}
      brief={
        review.guideline_alignment ? (
          <Text kind="small" style={{ fontStyle: "italic" }}>
            {review.guideline_alignment}
          </Text>
        ) : null
      }
      hint={["Tap for details", ""]}
    >
      {details.map(([title, text]) => (text ? <Notice key={title} title={title} text={text} /> : null))}
    </Fold>
  );
}
