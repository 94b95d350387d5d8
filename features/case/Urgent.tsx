import { StyleSheet, View } from "react-native";
import type { EmergencyCase } from "@/domain/emergency";
import { dial } from "@/platform/links";
import { color, radius, space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Text } from "@/widgets/kit/Text";
import { Pulse } from "./Pulse";

/** What nobody should have to scroll for while help is on its way. */
export const Urgent = ({ record }: { record: EmergencyCase }) => {
  const critical = record.priority === "CRITICAL";
  return (
    <View style={styles.line}>
      {critical ? (
        <View style={styles.critical}>
          <Pulse>
            <Text kind="strong" tone="onColor" center>
              🚨 CRITICAL EMERGENCY
            </Text>
          </Pulse>
        </View>
      ) : null}
      <Button
        kind="danger"
        title={critical ? "📞 112" : "📞 Call 112"}
        label="Call 112"
        onPress={() => dial("112")}
        style={critical ? null : styles.wide}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", gap: space.s },
  critical: {
    flex: 1,
    minWidth: 200,
    justifyContent: "center",
    overflow: "hidden",
    padding: space.s,
    borderRadius: radius.card,
    backgroundColor: color.emergencyDark,
  },
  wide: { flex: 1 },
});
