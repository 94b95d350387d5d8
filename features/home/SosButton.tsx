import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, View } from "react-native";
import { useNarrow } from "@/platform/room";
import { color, radius, space } from "@/platform/theme";
import { Press } from "@/widgets/kit/Press";
import { Text } from "@/widgets/kit/Text";

interface Props {
  /** A case is open: the button leads to it instead of raising a new one. */
  active: boolean;
  onPress: () => void;
}

/** The largest thing on the page, and never disabled. */
export function SosButton({ active, onPress }: Props) {
  const narrow = useNarrow();
  const subtitle = active ? "Tap to view active case" : "Tap for immediate help";
  return (
    <Press onPress={onPress} style={styles.button}>
      <LinearGradient
        colors={[color.emergency, color.emergencyDark]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={[styles.face, narrow && styles.stacked]}
      >
        <View style={styles.badge}>
          <Text aria-hidden allowFontScaling={false} style={styles.icon}>
            🆘
          </Text>
        </View>
        <View style={!narrow && styles.words}>
          <Text kind={narrow ? "lead" : "large"} tone="onColor" style={styles.title}>
            Emergency SOS
          </Text>
          <Text tone="onColor">{subtitle}</Text>
        </View>
      </LinearGradient>
    </Press>
  );
}

const styles = StyleSheet.create({
  button: {
    borderRadius: radius.sheet - 4,
    backgroundColor: color.emergency,
    boxShadow: "0 8px 20px rgba(211, 47, 47, 0.3)",
  },
  face: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    minHeight: 104,
    padding: space.l,
    borderRadius: radius.sheet - 4,
  },
  stacked: { flexDirection: "column", alignItems: "flex-start" },
  badge: {
    width: 60,
    height: 60,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
    backgroundColor: "rgba(255, 255, 255, 0.18)",
  },
  icon: { fontSize: 32, lineHeight: 42 },
  words: { flex: 1, gap: 2 },
  // In capitals, some screen readers would spell it.
  title: { fontWeight: "800", letterSpacing: 0.3, textTransform: "uppercase" },
});
