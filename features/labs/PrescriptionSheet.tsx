/*
 * Presents the state of one prescription reading: in progress, failed, read without tests, or read
 * with tests. It holds no state and does no booking itself; each button hands over to a callback
 * of the caller. The footer with booking, reminder and skip appears only when there are tests to
 * act on, and the two outcomes without tests offer manual selection instead.
 */
import type { PrescriptionTestAnalysis } from "@/domain/lab";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { PaperPicture } from "@/widgets/kit/PaperPicture";
import { Row } from "@/widgets/kit/Row";
import { Section } from "@/widgets/kit/Section";
import { Sheet } from "@/widgets/kit/Sheet";
import { Empty, Loading } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import type { Analysis } from "./usePrescription";

interface Props {
  busy: boolean;
  /**
   * Carries either an answer or a trouble, told apart by which key is present, and possibly the
   * picture that was read.
   */
  analysis?: Analysis;
  onClose: () => void;
  onBook: () => void;
  onRemind: () => void;
  /** Forgets the result, and what is in the cart. */
  onSkip: () => void;
}

/** What was read on a prescription, and what to do with it. */
export function PrescriptionSheet({ busy, analysis, onClose, onBook, onRemind, onSkip }: Props) {
  // Choosing manually just closes the sheet, since the catalogue lies behind it. Unlike skipping,
  // it leaves the cart as it is.
  const manually = { title: "Select Tests Manually", onPress: onClose };
  // An earlier analysis may still be there while a new picture is read. Checking busy first keeps
  // its result from showing under the spinner.
  const answer = !busy && analysis && "answer" in analysis ? analysis.answer : undefined;
  const trouble = !busy && analysis && "trouble" in analysis ? analysis.trouble : undefined;
  // Empty while busy, after a failure and when nothing was found, so the footer needs only this
  // one check.
  const tests = answer?.recommendedTests ?? [];
  return (
    <Sheet
      title="🤖 AI Prescription Analysis"
      onClose={onClose}
      footer={
        tests.length ? (
          <>
            <Button title="📅 Book Now" onPress={onBook} />
            <Button kind="outline" title="⏰ Set Reminder" onPress={onRemind} />
            <Button kind="plain" title="Skip" onPress={onSkip} />
          </>
        ) : null
      }
    >
      {busy ? (
        <>
          <Loading text="AI is reading your prescription..." />
          <Text tone="dim" center>
            Identifying recommended lab tests
          </Text>
        </>
      ) : null}
      {!busy && analysis?.picture ? <PaperPicture uri={analysis.picture} title="Your prescription" /> : null}
      {trouble ? <Empty icon="⚠️" {...trouble} action={manually} /> : null}
      {answer ? (
        <>
          {answer.prescriptionAnalysis?.doctor_name ? (
            <Fact label="Prescribed by" value={answer.prescriptionAnalysis.doctor_name} />
          ) : null}
          <Card icon="🔬" title={answer.message || "Analysis complete"} />
          {tests.length ? (
            <Section title="Recommended Lab Tests">
              {tests.map((test) => (
                <TestCard key={test.id ?? test.name} test={test} />
              ))}
            </Section>
          ) : (
            <Empty
              icon="🔍"
              title="No specific lab tests identified in this prescription"
              text="You can still select tests manually below"
              action={manually}
            />
          )}
          {answer.prescriptionAnalysis?.additional_notes ? (
            <Card title="Notes">
              <Text kind="small">{answer.prescriptionAnalysis.additional_notes}</Text>
            </Card>
          ) : null}
        </>
      ) : null}
    </Sheet>
  );
}

/**
 * Only the exact urgency "urgent" earns a badge; other values show nothing. The matched text lets
 * the person compare a suggestion with what the paper says.
 */
const TestCard = ({ test }: { test: PrescriptionTestAnalysis["recommendedTests"][number] }) => (
  <Card>
    <Row
      title={test.name}
      badge={test.urgency === "urgent" ? <Badge solid tone="care" text="URGENT" /> : null}
      subtitle={test.matched_from ? `Matched from: "${test.matched_from}"` : undefined}
    />
  </Card>
);
