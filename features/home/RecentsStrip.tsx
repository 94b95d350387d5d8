import { StyleSheet, View } from "react-native";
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

export const RecentsStrip = ({ recents, onOpen }: Props) => (
  <Card title={recents.length ? "Recently Visited" : "Quick Access"} style={styles.card}>
    <View style={styles.row}>
      {(recents.length ? recents : QUICK_ACCESS).map(({ icon, label, path }) => (
        <Press key={path} label={label} onPress={() => onOpen(path)} style={styles.entry}>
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

const styles = StyleSheet.create({
  card: { marginTop: space.s },
  row: { flexDirection: "row" },
  entry: { width: "25%", alignItems: "center", gap: 2, paddingHorizontal: 2 },
  icon: { fontSize: 26, lineHeight: 36 },
});
