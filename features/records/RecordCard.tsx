import { StyleSheet, View } from "react-native";
import type { HealthRecord } from "@/domain/healthRecord";
import { getDocTypeInfo, getRelationIcon } from "@/domain/records";
import { color, radius, space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Press } from "@/widgets/kit/Press";
import { Arrow, Row } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";
import { dateOf } from "./report";

interface Props {
  record: HealthRecord;
  onPress: () => void;
  onAssign: () => void;
}

/** A record in the list; below it, whose it is. */
export function RecordCard({ record, onPress, onAssign }: Props) {
  const { documentName, documentType, patientName, patientType, patientRelation, aiAnalysis } = record;
  const { icon, tint, name } = getDocTypeInfo(documentType);
  const flagged = aiAnalysis?.flaggedValues?.length;
  return (
    <Card style={styles.card}>
      <Row
        icon={icon}
        tint={tint}
        title={documentName}
        subtitle={`${name}\n${dateOf(record)}`}
        onPress={onPress}
        right={
          <>
            {flagged ? <Text kind="label">{`⚠️ ${flagged}`}</Text> : null}
            <Arrow />
          </>
        }
      >
        {aiAnalysis?.summary ? (
          <Text kind="small" numberOfLines={2} style={styles.summary}>
            {aiAnalysis.summary}
          </Text>
        ) : null}
      </Row>
      <Press
        label={patientName ? `${patientName}, change the patient of ${documentName}` : "Assign Patient"}
        onPress={onAssign}
        style={styles.touch}
      >
        <View style={[styles.patient, !patientName && styles.nobody]}>
          <Text kind="tiny" tone={patientName ? "ink" : "care"} numberOfLines={1}>
            {patientName
              ? `${getRelationIcon(patientRelation, patientType)} ${patientName} ✏️`
              : "❓ Assign Patient"}
          </Text>
        </View>
      </Press>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 0, paddingBottom: space.xs },
  summary: { fontStyle: "italic" },
  touch: { alignSelf: "flex-start", maxWidth: "100%" },
  patient: {
    paddingHorizontal: space.m - 2,
    paddingVertical: 4,
    borderRadius: radius.round,
    backgroundColor: color.page,
  },
  nobody: { backgroundColor: color.careTint },
});
