import { StyleSheet } from "react-native";
import { radius, space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Grid } from "@/widgets/kit/Grid";
import { Press } from "@/widgets/kit/Press";
import { Section } from "@/widgets/kit/Section";
import { Text } from "@/widgets/kit/Text";

const TILES = [
  {
    icon: "🩺",
    title: "General Care",
    text: "Doctors • Labs • Records",
    tint: "#E8F1FB",
    path: "/main/general-care",
  },
  {
    icon: "👶",
    title: "Women & Child Zidezu",
    text: "Pregnancy • Women • Pediatric",
    tint: "#FCE9F0",
    path: "/main/women-child-health",
  },
  {
    icon: "👴",
    title: "Elder Care",
    text: "Chronic • Assisted • Priority",
    tint: "#FFF3E0",
    path: "/main/elder-care",
  },
  {
    icon: "🫀",
    title: "Chronic Care",
    text: "Diabetes • Heart • Cancer",
    tint: "#E8F5E9",
    path: "/main/chronic-care",
  },
] as const;

const ELECTIVE = "#FFF9DB";

export const BookServices = ({ onOpen }: { onOpen: (path: string) => void }) => (
  <Section title="Book Services">
    <Grid columns={2}>
      {TILES.map(({ icon, title, text, tint, path }) => (
        <Press key={path} onPress={() => onOpen(path)} style={[styles.tile, { backgroundColor: tint }]}>
          <Text aria-hidden allowFontScaling={false} style={styles.icon}>
            {icon}
          </Text>
          <Text kind="strong">{title}</Text>
          <Text kind="tiny" tone="dim">
            {text}
          </Text>
        </Press>
      ))}
    </Grid>
    <Card
      icon="🏥"
      tint={ELECTIVE}
      title="Elective Surgery"
      subtitle="Piles • Hernia • Cataract & more"
      onPress={() => onOpen("/main/elective-surgery")}
      style={styles.wide}
    />
  </Section>
);

const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    justifyContent: "flex-start",
    gap: 2,
    padding: space.l,
    borderRadius: radius.card,
  },
  wide: { borderWidth: 0, backgroundColor: ELECTIVE },
  icon: { fontSize: 28, lineHeight: 40 },
});
