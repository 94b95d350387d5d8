import { StyleSheet, View } from "react-native";
import { SOS_REASONS, type SOSReason } from "@/domain/emergency";
import { useNarrow } from "@/platform/room";
import { color, radius, space } from "@/platform/theme";
import { Press } from "@/widgets/kit/Press";
import { Text } from "@/widgets/kit/Text";

/** What happened: five large targets. */
export function ReasonGrid({ onChoose }: { onChoose: (reason: SOSReason) => void }) {
  // "Breathlessness" must fit into half the width.
  const wide = useNarrow();
  return (
    <View style={styles.grid}>
      {SOS_REASONS.map((reason) => (
        <Press
          key={reason.label}
          label={reason.label}
          onPress={() => onChoose(reason)}
          style={[styles.tile, wide && styles.wide, { borderColor: reason.colour }]}
        >
          <Text aria-hidden allowFontScaling={false} style={styles.icon}>
            {reason.icon}
          </Text>
          <Text kind="heading" role="none" center style={{ color: reason.colour }}>
            {reason.label}
          </Text>
        </Press>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", gap: space.m },
  tile: {
    flexGrow: 1,
    flexBasis: "45%",
    alignItems: "center",
    gap: space.xs,
    minHeight: 104,
    padding: space.m,
    borderRadius: radius.card,
    borderWidth: 2,
    backgroundColor: color.card,
  },
  wide: { flexBasis: "100%" },
  icon: { fontSize: 32, lineHeight: 42 },
});
