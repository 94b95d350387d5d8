import { StyleSheet, View } from "react-native";
import { CALL_112_FIRST } from "@/domain/emergency";
import { color, radius, space } from "@/platform/theme";
import { Grid } from "@/widgets/kit/Grid";
import { Section } from "@/widgets/kit/Section";
import { Text } from "@/widgets/kit/Text";

const NUMBERS = [
  { icon: "🚨", label: "Emergency", number: "108" },
  { icon: "🚑", label: "Ambulance", number: "102" },
  { icon: "👮", label: "Police", number: "100" },
  { icon: "🔥", label: "Fire", number: "101" },
] as const;

/** To be read; nothing here is tapped. */
export const EmergencyNumbers = () => (
  <Section title="Emergency Numbers" subtitle={CALL_112_FIRST}>
    <Grid columns={2}>
      {NUMBERS.map(({ icon, label, number }) => (
        <View key={number} style={styles.tile}>
          <Text aria-hidden>{icon}</Text>
          <Text kind="small" tone="dim">
            {label}
          </Text>
          <Text kind="large">{number}</Text>
        </View>
      ))}
    </Grid>
  </Section>
);

const styles = StyleSheet.create({
  tile: {
    alignItems: "center",
    padding: space.m,
    borderRadius: radius.card,
    backgroundColor: color.line,
  },
});
