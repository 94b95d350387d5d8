import { StyleSheet, View } from "react-native";
import type { DocumentType, HealthRecord, ProblemGroup } from "@/domain/healthRecord";
import { counted } from "@/domain/number";
import { getDocTypeInfo } from "@/domain/records";
import { ask, isUnsuccessful } from "@/platform/request";
import { space } from "@/platform/theme";
import { keyOf, useLoad } from "@/services/load";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Grid } from "@/widgets/kit/Grid";
import { LongList } from "@/widgets/kit/LongList";
import { Sheet } from "@/widgets/kit/Sheet";
import { Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { generateLocalSummary } from "./insights";
import { formatDate } from "./report";
import { renderStatusBadge } from "./values";

type Entry = ProblemGroup["records"][number] & { id: string };

const Timeline = ({ date, summary, keyFindings, patientName }: Entry) => (
  <View style={styles.entry}>
    <Text kind="tiny" tone="dim">
      {[formatDate(date), patientName].filter(Boolean).join(" · ")}
    </Text>
    <Text>{summary}</Text>
    {keyFindings.slice(0, 2).map((finding, i) => (
      <Text key={i} kind="small" tone="dim">{`• ${finding}`}</Text>
    ))}
  </View>
);

function Group({ id, group }: { id: string; group: ProblemGroup }) {
  const info = getDocTypeInfo(id as DocumentType);
  const { name = info.name, icon = info.icon, records = [], flaggedValues = [] } = group;
  return (
    <Card icon={icon} tint={info.tint} title={name} subtitle={counted(records.length, "record")}>
      <LongList items={records.map((record, i) => ({ ...record, id: `${i}` }))} keyOf={({ id }) => id}>
        {Timeline}
      </LongList>
      {flaggedValues.length ? (
        <>
          <Text kind="strong">⚠️ Values to Monitor</Text>
          {flaggedValues.slice(0, 3).map(({ name = "", value, status, about }, i) => (
            <Fact key={i} label={[`${name} ${value ?? ""}`, about].filter(Boolean).join(" · ")}>
              {renderStatusBadge(status)}
            </Fact>
          ))}
        </>
      ) : null}
    </Card>
  );
}

interface Props {
  userId: string;
  records: readonly HealthRecord[];
  onClose: () => void;
}

/** All records by their kind. */
export function OverallSheet({ userId, records, onClose }: Props) {
  const load = useLoad(keyOf("GET /api/health/overall-summary/:userId", { userId }), async () => {
    try {
      const given = { userId, timeout: 60_000 };
      return (await ask("GET /api/health/overall-summary/:userId", given)).summary;
    } catch (error) {
      return isUnsuccessful(error) ? undefined : generateLocalSummary(records);
    }
  });
  return (
    <Sheet title="📊 Overall Zidezu Summary" onClose={onClose}>
      <Loaded
        load={load}
        loading="Generating your health summary..."
        empty={{ icon: "📭", title: "No summary available" }}
      >
        {({ totalRecords, problemGroups, generatedAt, isLocal }) => (
          <>
            <Card title="Your Zidezu Records">
              <Grid columns={2} least={120}>
                <Fact below label="Total Records" value={totalRecords || records.length} />
                <Fact below label="Categories" value={Object.keys(problemGroups).length} />
              </Grid>
            </Card>
            {Object.entries(problemGroups).map(([id, group]) => (
              <Group key={id} id={id} group={group} />
            ))}
            <Text kind="tiny" tone="dim" center>
              {`Generated: ${formatDate(generatedAt || new Date().toISOString())}${isLocal ? " (Local)" : ""}`}
            </Text>
          </>
        )}
      </Loaded>
    </Sheet>
  );
}

const styles = StyleSheet.create({ entry: { gap: space.xs } });
