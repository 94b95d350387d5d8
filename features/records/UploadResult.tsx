/*
 * Draws the outcome of an upload as one column of cards, fed by the saved record and the pages
 * that were sent. The texts come from the record's `aiAnalysis`, while the pictures come from the
 * pages themselves. A part without content is left out, so a sparse paper gives a short column.
 * Nothing is kept in state here: `report.busy` decides which PDF button looks occupied, and
 * presses go straight to `report` or `onAssign`.
 */
import { StyleSheet, View } from "react-native";
import type { AnalysedMedication, DoctorInfo, HealthRecord } from "@/domain/healthRecord";
import { openQuestionsIn, recordSummaryOf } from "@/domain/records";
import { color, space } from "@/platform/theme";
import type { DocumentPage } from "@/services/documentPages";
import { CompareWithPaper } from "@/widgets/CompareWithPaper";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Grid } from "@/widgets/kit/Grid";
import { Notice } from "@/widgets/kit/Notice";
import { PaperPicture } from "@/widgets/kit/PaperPicture";
import { Rows } from "@/widgets/kit/Rows";
import { Text } from "@/widgets/kit/Text";
import { PdfPaper } from "@/widgets/PaperViewer";
import { HospitalNow } from "@/widgets/sos/HospitalNow";
import { LookAtPaper } from "@/widgets/sos/LookAtPaper";
import { FlaggedValues, ListPart, TestResults, TextPart } from "./Analysis";
import type { ReportActions } from "./useReport";

/**
 * Needs a name or a clinic; a specialization alone draws no card. The caller spreads
 * `read.doctorInfo`, and spreading undefined in JSX simply gives no props, so a paper without a
 * doctor ends in null here.
 */
const Doctor = ({ name, specialization, clinic }: DoctorInfo) =>
  name || clinic ? (
    <Card title="👨‍⚕️ Doctor Information">
      {name ? <Fact label="Doctor" value={name} /> : null}
      {specialization ? <Fact label="Specialization" value={specialization} /> : null}
      {clinic ? <Fact label="Clinic/Hospital" value={clinic} /> : null}
    </Card>
  ) : null;

/**
 * The default covers a missing list, but not null. The index serves as key because one medicine
 * may stand on a paper twice, with two dosages, and its name would then clash. The reminder to
 * compare with the paper appears only together with medicines.
 */
const Medications = ({ medications = [] }: { medications?: AnalysedMedication[] }) =>
  medications.length ? (
    <Card title="💊 Prescribed Medications">
      <Rows>
        {medications.map(({ name, dosage, frequency, duration, instructions }, i) => (
          <View key={i}>
            <Text kind="strong">{name}</Text>
            {dosage ? <Fact label="Dosage:" value={dosage} /> : null}
            {frequency ? <Fact label="When to take:" value={frequency} /> : null}
            {duration ? <Fact label="Duration:" value={duration} /> : null}
            {instructions ? (
              <Text kind="small" tone="dim">
                {instructions}
              </Text>
            ) : null}
          </View>
        ))}
      </Rows>
      <CompareWithPaper />
    </Card>
  ) : null;

interface Props {
  record: HealthRecord;
  /** What was uploaded. */
  pages: readonly DocumentPage[];
  /**
   * Its `busy` is matched against "share" and "pdf", so each button shows only its own work.
   */
  report: ReportActions;
  /**
   * Without a name, or with an empty one, the assign button is not drawn.
   */
  detectedName?: string;
  onAssign: () => void;
}

/** What was read from a paper that was uploaded just now. */
export function UploadResult({ record, pages, report, detectedName, onAssign }: Props) {
  // A record without an analysis gives an empty object, so each `read.…` below is undefined
  // instead of throwing.
  const { aiAnalysis: read = {} } = record;
  // Used twice: shown near the top, and then taken out of the recommendations so that no sentence
  // appears in both places. The filter compares whole strings, so the questions must stay worded
  // exactly as in the record.
  const questions = openQuestionsIn([record]);
  // Only photos have a uri that is drawn as a picture. If none remain, the PDF view is given the
  // record's id instead. Two photos make two columns and five make three; a single one is titled
  // "Your paper" rather than "Page 1".
  const photos = pages.filter(({ isPdf }) => !isPdf);
  return (
    <>
      <View style={styles.head}>
        <Text kind="large">Document Analyzed!</Text>
        {read.documentTypeName ? <Badge text={read.documentTypeName} tone="action" /> : null}
      </View>
      {read.isUrgent ? <HospitalNow /> : null}
      <LookAtPaper questions={questions} />
      {photos.length ? (
        <Grid columns={Math.min(photos.length, 3)} least={90}>
          {photos.map(({ id, uri }, at) => (
            <PaperPicture key={id} uri={uri} title={photos.length > 1 ? `Page ${at + 1}` : "Your paper"} />
          ))}
        </Grid>
      ) : (
        <PdfPaper recordId={record._id} title="Your paper" />
      )}
      {record.isAgain ? <Notice text="You had this paper here already. It is kept once." /> : null}
      <TextPart title="📝 What This Document Shows" text={recordSummaryOf(record)} warns={read.warns} />
      <Doctor {...read.doctorInfo} />
      <ListPart title="🏥 Diagnosis" items={read.diagnosis} />
      <Medications medications={read.medications} />
      <ListPart title="🔍 Key Findings" items={read.keyFindings} />
      <FlaggedValues title="⚠️ Values to Monitor" record={record} />
      <TestResults title="🧪 Test Results" results={read.testResults} />
      <ListPart
        numbered
        title="💡 Recommendations"
        items={read.recommendations?.filter((advice) => !questions.includes(advice))}
      />
      <Grid columns={2}>
        <Button
          kind="soft"
          title="📤 Share as PDF"
          busy={report.busy === "share"}
          onPress={() => report.handleSharePDF(record)}
        />
        <Button
          kind="soft"
          title="📄 Download PDF"
          busy={report.busy === "pdf"}
          onPress={() => report.handleDownloadPDF(record)}
        />
      </Grid>
      {detectedName ? (
        <Button fill={color.care} title={`👤 Assign: "${detectedName}"`} onPress={onAssign} />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.s },
});
