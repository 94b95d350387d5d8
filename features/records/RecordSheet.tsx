import { useState } from "react";
import type { ExtractedValue, HealthRecord } from "@/domain/healthRecord";
import { formatValue, getDocTypeInfo, isRecent, openQuestionsIn, recordSummaryOf } from "@/domain/records";
import { useAnswer } from "@/services/load";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Grid } from "@/widgets/kit/Grid";
import { Row } from "@/widgets/kit/Row";
import { Sheet } from "@/widgets/kit/Sheet";
import { Failed, Loading } from "@/widgets/kit/States";
import { Tile } from "@/widgets/kit/Tile";
import { PaperViewer } from "@/widgets/PaperViewer";
import { HospitalNow } from "@/widgets/sos/HospitalNow";
import { LookAtPaper } from "@/widgets/sos/LookAtPaper";
import { FlaggedValues, ListPart, TestResults, TextPart } from "./Analysis";
import { dateOf } from "./report";
import type { ReportActions } from "./useReport";

const Values = ({ title, values }: { title: string; values: [string, ExtractedValue | undefined][] }) =>
  values.length ? (
    <Card title={title}>
      {values.map(([name, value]) => (
        <Fact
          key={name}
          label={name.replace(/_/g, " ").replace(/^./, (first) => first.toUpperCase())}
          value={formatValue(value)}
        />
      ))}
    </Card>
  ) : null;

interface Props {
  userId: string;
  record: HealthRecord;
  report: ReportActions;
  onClose: () => void;
  onDelete: () => void;
}

/** All that was read from one paper, and what can be done with it. */
export function RecordSheet({ userId, record: listed, report, onClose, onDelete }: Props) {
  const [viewing, setViewing] = useState(false);
  const whole = useAnswer(
    "GET /api/health/records/:recordId/whole",
    { recordId: listed.isBrief ? listed._id : undefined, query: { user_id: userId } },
    { take: "record", doing: "loading a record" },
  );
  const record = whole.data ?? listed;
  const { icon, tint, name } = getDocTypeInfo(record.documentType);
  const { aiAnalysis: read = {} } = record;
  const questions = openQuestionsIn([record]);
  return (
    <Sheet title="Record Details" onClose={onClose}>
      <Row icon={icon} tint={tint} title={record.documentName} subtitle={`${name}\n${dateOf(record)}`} />
      <Grid columns={4} least={72}>
        <Tile
          icon="📄"
          title="PDF"
          busy={report.busy === "pdf"}
          onPress={() => report.handleDownloadPDF(record)}
        />
        <Tile
          icon="📤"
          title="Share"
          busy={report.busy === "share"}
          onPress={() => report.handleSharePDF(record)}
        />
        <Tile icon="🖼️" title="Original" onPress={() => setViewing(true)} />
        <Tile icon="🗑️" title="Delete" onPress={onDelete} />
      </Grid>
      {read.isUrgent && isRecent(record) ? <HospitalNow /> : null}
      <LookAtPaper questions={questions} />
      <TextPart title="📝 AI Summary" text={recordSummaryOf(record)} warns={read.warns} />
      <ListPart title="🔍 Key Findings" items={read.keyFindings} />
      <FlaggedValues title="⚠️ Flagged Values" record={record} />
      <TestResults title="🧪 All Test Results" results={read.testResults} />
      <ListPart
        numbered
        title="💡 Recommendations"
        items={read.recommendations?.filter((advice) => !questions.includes(advice))}
      />
      {record.isBrief && whole.loading ? <Loading /> : null}
      {record.isBrief ? <Failed load={whole} text="The rest of this record could not be loaded." /> : null}
      <Values title="📊 Extracted Data" values={Object.entries(read.extractedData ?? {})} />
      <Values
        title="👤 Patient Information"
        values={Object.entries(read.patientInfo ?? {}).filter(([, value]) => value)}
      />
      {viewing ? (
        <PaperViewer
          recordId={record._id}
          save={{
            busy: report.busy === "original",
            onPress: (page) => report.handleDownloadOriginal(record, page),
          }}
          onClose={() => setViewing(false)}
        />
      ) : null}
    </Sheet>
  );
}
