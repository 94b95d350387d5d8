import { StyleSheet } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Press } from "@/widgets/kit/Press";
import { Spinner } from "@/widgets/kit/Spinner";
import { Text } from "@/widgets/kit/Text";

interface Props {
  busy: boolean;
  analyzedAt?: string;
  onPress: () => void;
}

/** Has all that is known judged anew. */
export function AnalysisButton({ busy, analyzedAt, onPress }: Props) {
  const rest = analyzedAt
    ? `Last analyzed: ${new Date(analyzedAt).toLocaleDateString()} • Tap to refresh`
    : "6-12 month risk prediction with symptom correlation";
  return (
    <Press onPress={onPress} disabled={busy} aria-busy={busy} style={[styles.button, busy && styles.busy]}>
      {busy ? <Spinner tone="onColor" /> : null}
      <Text kind="strong" tone="onColor" center>
        {busy ? "Running Predictive Analysis..." : "🧬 Run AI Predictive Analysis →"}
      </Text>
      <Text kind="small" tone="onColor" center>
        {busy ? "Analyzing symptoms, labs, mood & vitals" : rest}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: "center",
    gap: space.xs,
    padding: space.l,
    borderRadius: radius.card,
    backgroundColor: color.action,
  },
  busy: { opacity: 0.8 },
});
