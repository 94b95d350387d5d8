import { router } from "expo-router";
import { StyleSheet, View } from "react-native";
import { dial } from "@/platform/links";
import { color, space, tintOf } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Glyph } from "@/widgets/kit/Glyph";
import { Grid } from "@/widgets/kit/Grid";
import { Section } from "@/widgets/kit/Section";
import { Text } from "@/widgets/kit/Text";

const CARDS = [
  {
    icon: "🚑",
    title: "Ambulance",
    text: "All transport services",
    badge: "24/7",
    tone: "emergency",
    path: "/main/ambulance-services",
  },
  {
    icon: "👨‍⚕️",
    title: "Paramedic",
    text: "Quick response",
    badge: "FAST",
    tone: "care",
    path: "/main/on-demand-paramedic",
  },
] as const;

export function EmergencyServices() {
  return (
    <Section title="Emergency Services" subtitle="For life-threatening situations" dot={color.emergency}>
      <Grid columns={2}>
        {CARDS.map(({ icon, title, text, badge, tone, path }) => (
          <Card key={path} onPress={() => router.push(path)} style={styles.card}>
            <View>
              <Text kind="strong">{title}</Text>
              <Text kind="tiny" tone="dim">
                {text}
              </Text>
            </View>
            <View style={styles.top}>
              <Glyph icon={icon} tint={tintOf(tone)} />
              <Badge solid text={badge} tone={tone} />
            </View>
          </Card>
        ))}
      </Grid>
      <Card
        icon="📞"
        tint={color.card}
        title="Quick Call 112"
        tone="emergency"
        subtitle="National Emergency Number"
        right={null}
        onPress={() => dial("112")}
        style={styles.call}
      />
    </Section>
  );
}

const styles = StyleSheet.create({
  // A screen reader begins with the name, which stands below.
  card: { flexGrow: 1, flexDirection: "column-reverse", justifyContent: "flex-end" },
  top: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  call: { paddingVertical: space.s, borderStyle: "dashed", borderColor: color.emergency },
});
