import { StyleSheet, View } from "react-native";
import { showAlert } from "@/platform/alert";
import { copyText, shareText } from "@/platform/share";
import { space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Glyph } from "@/widgets/kit/Glyph";
import { IconButton } from "@/widgets/kit/IconButton";
import { Text } from "@/widgets/kit/Text";

/** What the person gives to relatives, so that those can ask for a link. */
export function PatientIdCard({ patientId }: { patientId?: string }) {
  const copyPatientId = async () => {
    try {
      await copyText(patientId!);
      showAlert("Copied!", "Your Patient ID has been copied to clipboard");
    } catch (error) {
      console.error("Error copying:", error);
      showAlert("Error", `This could not be copied. Your Patient ID is ${patientId}`);
    }
  };
  const sharePatientId = () =>
    shareText(
      `Connect with me on Yorva Zidezu!\n\nMy Patient ID: ${patientId}\n\nUse this ID to link our accounts and share health journeys.`,
      "Share Patient ID",
    ).catch((error) => console.error("Error sharing:", error));

  return (
    <Card style={styles.card}>
      <Glyph icon="🆔" />
      <View style={styles.words}>
        <Text kind="small" tone="dim">
          Your Unique ID
        </Text>
        <Text kind="lead" selectable>
          {patientId || "Not generated yet"}
        </Text>
      </View>
      {patientId ? (
        <>
          <IconButton icon="📋" label="Copy your Patient ID" onPress={copyPatientId} />
          <IconButton icon="📤" label="Share your Patient ID" onPress={sharePatientId} />
        </>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.s },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 170 },
});
