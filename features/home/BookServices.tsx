import { StyleSheet, View } from "react-native";
import { radius, space } from "@/platform/theme";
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

export const BookServices = ({ onOpen }: { onOpen: (path: string) => void }) => (
  <Section title="Book Services">
    <View style={styles.tiles}>
      {TILES.map(({ icon, title, text, tint, path }) => (
        <Press
          key={path}
          label={`${title}, ${text}`}
          onPress={() => onOpen(path)}
          style={[styles.tile, { backgroundColor: tint }]}
        >
          <Text allowFontScaling={false} style={styles.icon}>
            {icon}
          </Text>
          <Text kind="strong">{title}</Text>
          <Text kind="tiny" tone="dim">
            {text}
          </Text>
        </Press>
      ))}
      <Press
        label="Elective Surgery, Piles • Hernia • Cataract & more"
        onPress={() => onOpen("/main/elective-surgery")}
        style={[styles.tile, styles.wide]}
      >
        <Text allowFontScaling={false} style={styles.icon}>
          🏥
        </Text>
        <View style={styles.words}>
          <Text kind="strong">Elective Surgery</Text>
          <Text kind="tiny" tone="dim">
            Piles • Hernia • Cataract & more
          </Text>
        </View>
        <Text kind="heading" role="none">
          →
        </Text>
      </Press>
    </View>
  </Section>
);

const styles = StyleSheet.create({
  tiles: { flexDirection: "row", flexWrap: "wrap", gap: space.m },
  tile: {
    flexGrow: 1,
    flexBasis: "45%",
    // Below each other where the page is magnified: words must not break.
    minWidth: 125,
    justifyContent: "flex-start",
    gap: 2,
    padding: space.l,
    borderRadius: radius.card,
  },
  wide: {
    flexBasis: "100%",
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: space.m,
    backgroundColor: "#FFF9DB",
  },
  icon: { fontSize: 28, lineHeight: 40 },
  words: { flex: 1, minWidth: 88 },
});
