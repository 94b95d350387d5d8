import { StyleSheet } from "react-native";
import type { MedicineScanResult } from "@/domain/drugCheck";
import { space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Grid } from "@/widgets/kit/Grid";
import { Notice } from "@/widgets/kit/Notice";
import { Row } from "@/widgets/kit/Row";
import { Sheet } from "@/widgets/kit/Sheet";
import { Loading } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";

export const ReadingSheet = () => (
  <Sheet title="🔍 Analyzing Medicine..." closable={false} onClose={() => {}}>
    <Loading text={"Our AI is analyzing the medicine image...\nThis may take a few seconds"} />
  </Sheet>
);

/** One thing about the medicine; nothing where the picture does not tell it. */
const About = ({ title, text }: { title: string; text?: string }) =>
  text ? (
    <Card title={title} style={styles.fact}>
      <Text kind="small">{text}</Text>
    </Card>
  ) : null;

const listed = (lines?: readonly string[]) => lines?.map((line) => `• ${line}`).join("\n");

interface Props {
  medicine: MedicineScanResult;
  onAdd: (name: string) => void;
  onAsk: (name?: string) => void;
  onClose: () => void;
}

/** What a photographed packet holds, and what is known of it. */
export function MedicineSheet({ medicine, onAdd, onAsk, onClose }: Props) {
  const { medicine_name: name, dosage_form, strength, common_dosage, warnings, expiry_date } = medicine;
  const { is_expired, manufacturer, batch_number, prescription_required } = medicine;
  const dosage = [
    dosage_form && `Form: ${dosage_form}`,
    strength && `Strength: ${strength}`,
    common_dosage && `Typical dosage: ${common_dosage}`,
  ];
  return (
    <Sheet
      title="💊 Medicine Details"
      onClose={onClose}
      footer={
        <>
          {name ? <Button title="+ Add to Interaction Check" onPress={() => onAdd(name)} /> : null}
          <Button kind="outline" title="🩺 Ask Dr. Zivanta About This" onPress={() => onAsk(name)} />
        </>
      }
    >
      <Row
        kind="heading"
        icon="💊"
        title={name || "Unknown Medicine"}
        subtitle={medicine.generic_name === name ? undefined : medicine.generic_name}
      />
      {medicine.drug_class ? <Badge tone="action" text={medicine.drug_class} /> : null}
      <About title="🎯 Purpose" text={medicine.purpose} />
      {medicine.how_to_take ? (
        <Notice tone="good" icon="📋" title="How to Take" text={medicine.how_to_take} />
      ) : null}
      <About title="💉 Dosage Info" text={dosage.filter(Boolean).join("\n")} />
      <About title="🧪 Composition" text={medicine.composition} />
      <Grid columns={2}>
        {medicine.manufacturing_date ? (
          <Notice icon="🏭" title="Mfg Date" text={medicine.manufacturing_date} />
        ) : null}
        {expiry_date ? (
          <Notice
            tone={is_expired ? "emergency" : "good"}
            icon={is_expired ? "⚠️" : "📅"}
            title="Expiry Date"
            text={
              is_expired ? (
                <Text kind="label" tone="emergency">{`${expiry_date}\nEXPIRED`}</Text>
              ) : (
                expiry_date
              )
            }
          />
        ) : null}
      </Grid>
      <About
        title="🏢 Manufacturer"
        text={manufacturer && [manufacturer, ...(batch_number ? [`Batch: ${batch_number}`] : [])].join("\n")}
      />
      <About title="💰 Price (MRP)" text={medicine.price} />
      {warnings?.length ? <Notice tone="care" icon="⚠️" title="Warnings" lines={warnings} /> : null}
      <About title="🤒 Possible Side Effects" text={listed(medicine.side_effects)} />
      <About title="🍽️ Food Interactions" text={medicine.food_interactions} />
      <About title="🌡️ Storage" text={medicine.storage} />
      {prescription_required === undefined ? null : prescription_required ? (
        <Badge tone="emergency" text="⚕️ Prescription Required" />
      ) : (
        <Badge tone="good" text="🟢 Over-the-Counter (OTC)" />
      )}
      {medicine.additional_notes ? (
        <Notice tone="company" icon="📝" title="Additional Notes" text={medicine.additional_notes} />
      ) : null}
      <Text kind="small" tone="dim">
        ⚕️ AI analysis is for informational purposes only. Always consult your doctor or pharmacist for medical
        advice.
      </Text>
    </Sheet>
  );
}

const styles = StyleSheet.create({ fact: { gap: space.xs, padding: space.m } });
