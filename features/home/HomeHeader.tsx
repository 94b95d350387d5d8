import { StyleSheet, View } from "react-native";
import { displayName } from "@/domain/user";
import { color, columnWidth, space } from "@/platform/theme";
import { useAuthStore } from "@/stores/auth";
import { Badge } from "@/widgets/kit/Badge";
import { Text } from "@/widgets/kit/Text";

export function HomeHeader() {
  const user = useAuthStore((state) => state.user);
  return (
    <View style={styles.header}>
      <View style={styles.column}>
        <Text kind="heading" role="none" center>
          Yorva{" "}
          <Text kind="heading" role="none" tone="emergency">
            Zidezu
          </Text>
        </Text>
        <View style={styles.name}>
          <Badge tone="action" text="PATIENT" />
          <Text kind="title" numberOfLines={1} style={styles.fill}>
            {displayName(user) || "Welcome"}
          </Text>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: color.card, borderBottomWidth: 1, borderColor: color.line },
  column: { width: "100%", maxWidth: columnWidth, alignSelf: "center", padding: space.l, gap: space.m },
  name: { flexDirection: "row", alignItems: "center", gap: space.m },
  fill: { flex: 1 },
});
