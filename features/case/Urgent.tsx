import { router } from "expo-router";
import { StyleSheet, View } from "react-native";
import { isActiveCase } from "@/domain/caseStatus";
import { type EmergencyCase, mustSayWhere } from "@/domain/emergency";
import { dial } from "@/platform/links";
import { useNarrow } from "@/platform/room";
import { color, space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Grid } from "@/widgets/kit/Grid";
import { Text } from "@/widgets/kit/Text";

/** Across the page, below its header. */
export const Critical = ({ record: { status, priority } }: { record: EmergencyCase }) =>
  isActiveCase(status) && priority === "CRITICAL" ? (
    <Text kind="strong" tone="onColor" center maxFontSizeMultiplier={1.4} style={styles.critical}>
      🚨 CRITICAL EMERGENCY
    </Text>
  ) : null;

/** What nobody should have to scroll for while help is on its way. */
export function Urgent({ record }: { record: EmergencyCase }) {
  // There, a header with all of it would leave no room to the page.
  const narrow = useNarrow();
  return (
    <>
      {narrow ? (
        <View style={styles.across}>
          <Critical record={record} />
        </View>
      ) : null}
      <Grid columns={2}>
        {narrow || !mustSayWhere(record) ? (
          <Button kind="danger" title="📞 Call 112" onPress={() => dial("112")} />
        ) : null}
        <Button
          kind="outline"
          title="🩹 First Aid"
          onPress={() => router.push("/main/medical-help?part=first-aid")}
        />
      </Grid>
    </>
  );
}

const styles = StyleSheet.create({
  across: { marginTop: -space.l, marginHorizontal: -space.l },
  critical: { padding: space.s, backgroundColor: color.emergencyDark },
});
