import { StyleSheet, View } from "react-native";
import { useNarrow } from "@/platform/room";
import { space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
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
  const narrow = useNarrow();
  return (
    <Card title={recents.length ? "Recently Visited" : "Quick Access"} style={styles.card}>
      <View style={styles.row}>
        {(recents.length ? recents : QUICK_ACCESS).map(({ icon, label, path }) => (
          <Press
            key={path}
            label={label}
            onPress={() => onOpen(path)}
            style={[styles.entry, narrow && styles.half]}
          >
            <Text allowFontScaling={false} style={styles.icon}>
              {icon}
            </Text>
            <Text kind="tiny" center numberOfLines={1}>
              {label}
            </Text>
          </Press>
        ))}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: space.s },
  // "Medications" needs more than a quarter of what the card leaves on a small phone.
  row: { flexDirection: "row", flexWrap: "wrap", marginHorizontal: -space.s },
  entry: { width: "25%", alignItems: "center", gap: 2, paddingHorizontal: 2 },
  half: { width: "50%" },
  icon: { fontSize: 26, lineHeight: 36 },
});
