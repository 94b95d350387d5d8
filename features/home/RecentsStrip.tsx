import { StyleSheet } from "react-native";
import { space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Grid } from "@/widgets/kit/Grid";
import { Press } from "@/widgets/kit/Press";
import { Text } from "@/widgets/kit/Text";
import type { RecentlyVisitedEntry } from "./recents";

const QUICK_ACCESS = [
  { icon: "📁", label: "Records", path: "/main/health-records" },
  { icon: "💊", label: "Medications", path: "/main/medications" },
  { icon: "🤖", label: "Dr. Zivanta", path: "/main/dr-zivanta" },
  { icon: "🩺", label: "Book Doctor", path: "/main/book-doctor" },
];

interface Props {
  recents: readonly RecentlyVisitedEntry[];
  onOpen: (path: string) => void;
}

export function RecentsStrip({ recents, onOpen }: Props) {
  return (
    <Card title={recents.length ? "Recently Visited" : "Quick Access"} style={styles.card}>
      <Grid columns={4}>
        {(recents.length ? recents : QUICK_ACCESS).map(({ icon, label, path }) => (
          <Press key={path} onPress={() => onOpen(path)} style={styles.entry}>
            <Text aria-hidden allowFontScaling={false} style={styles.icon}>
              {icon}
            </Text>
            <Text kind="tiny" center numberOfLines={2}>
              {label}
            </Text>
          </Press>
        ))}
      </Grid>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: space.s },
  // "Medications" needs more than a quarter of what the card leaves on a small phone.
  entry: { alignItems: "center", gap: 2, marginHorizontal: -space.s },
  icon: { fontSize: 26, lineHeight: 36 },
});
