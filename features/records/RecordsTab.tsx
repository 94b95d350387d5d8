import { router } from "expo-router";
import { useMemo, useState } from "react";
import type { HealthRecord, RecordListReply } from "@/domain/healthRecord";
import { normalizeDocType, RECORD_KINDS, type RecordKind } from "@/domain/records";
import { Card } from "@/widgets/kit/Card";
import { Chips } from "@/widgets/kit/Chips";
import { Figures } from "@/widgets/kit/Figures";
import { LongList } from "@/widgets/kit/LongList";
import { Empty } from "@/widgets/kit/States";
import { Tabs } from "@/widgets/kit/Tabs";
import { Text } from "@/widgets/kit/Text";
import { arrange, type ViewMode } from "./arrange";
import { RecordCard } from "./RecordCard";

interface Props {
  list: RecordListReply;
  /** Those of the chosen person. */
  records: readonly HealthRecord[];
  onUpload: () => void;
  onOpen: (record: HealthRecord) => void;
  onAssign: (record: HealthRecord) => void;
}

/** The papers themselves. */
export function RecordsTab({ list, records, onUpload, onOpen, onAssign }: Props) {
  const [viewMode, setViewMode] = useState<ViewMode>("date");
  const [kind, setKind] = useState<RecordKind | "all">("all");
  const entries = useMemo(() => arrange(records, viewMode, kind), [records, viewMode, kind]);

  const all = list.records.length;
  const countOf = (kind: RecordKind) =>
    Object.entries(list.groupedRecords).reduce(
      (sum, [type, group]) => sum + (normalizeDocType(type) === kind ? group.length : 0),
      0,
    );
  return (
    <>
      <Card
        icon="📤"
        title="Upload Report/Prescription"
        subtitle="AI reads, summarizes & stores securely"
        onPress={onUpload}
      />
      <Card
        icon="🩺"
        title="Record Consultation"
        subtitle="Add doctor visit notes & EHR records"
        onPress={() => router.push("/main/consultation-ehr")}
      />
      <Card>
        <Figures
          figures={[
            { label: "Total Records", value: all },
            { label: "Consultations", value: countOf("doctor_consultation") },
            { label: "Lab Reports", value: countOf("lab_report") },
          ]}
        />
      </Card>
      <Tabs
        label="How the records are sorted"
        options={[
          { id: "date", label: "📅 By Date" },
          { id: "type", label: "📁 By Type" },
        ]}
        value={viewMode}
        onChange={setViewMode}
      />
      <Chips
        strip
        label="Kind of record"
        options={[
          { id: "all", label: `All (${all})` },
          ...RECORD_KINDS.map(({ id, icon, name }) => ({ id, icon, label: `${name} (${countOf(id)})` })),
        ]}
        value={kind}
        onChange={setKind}
      />
      {entries.length ? (
        <LongList items={entries} keyOf={(entry) => ("heading" in entry ? entry.heading : entry._id)}>
          {(entry) =>
            "heading" in entry ? (
              <Text kind="heading">{entry.heading}</Text>
            ) : (
              <RecordCard record={entry} onPress={() => onOpen(entry)} onAssign={() => onAssign(entry)} />
            )
          }
        </LongList>
      ) : (
        <Empty
          icon="📁"
          title="No records yet"
          text="Upload your medical documents to get AI-powered summaries"
          action={{ title: "Upload Document", onPress: onUpload }}
        />
      )}
    </>
  );
}
