import { StyleSheet, View } from "react-native";
import { type CustomerProfile, fullNameOf } from "@/domain/profile";
import { displayName } from "@/domain/user";
import { color, radius, space } from "@/platform/theme";
import { signOut } from "@/services/signOut";
import { useAuthStore } from "@/stores/auth";
import { Avatar } from "@/widgets/kit/Avatar";
import { Press } from "@/widgets/kit/Press";
import { Row } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";

interface Props {
  profile?: CustomerProfile;
  onOpen: (path: string) => void;
  onClose: () => void;
}

/** Who is signed in, the way out, and the small print. */
export function MenuFooter({ profile, onOpen, onClose }: Props) {
  const user = useAuthStore((state) => state.user);
  const name = fullNameOf(profile) || displayName(user);

  return (
    <View style={styles.footer}>
      <Row
        icon={<Avatar name={name || "U"} />}
        title={name || "User"}
        subtitle={user?.phone || profile?.phone}
      />
      <Press onPress={() => onOpen("/main/profile")} style={styles.row}>
        <Text>⚙️</Text>
        <Text style={styles.fill}>Account Settings</Text>
        <Text kind="tiny" tone="dim">
          ▶
        </Text>
      </Press>
      <Press
        onPress={() => {
          onClose();
          signOut();
        }}
        style={[styles.row, styles.signOut]}
      >
        <Text>↪️</Text>
        <Text kind="strong" tone="emergency">
          Sign Out
        </Text>
      </Press>
      <View style={styles.small}>
        <Press role="link" onPress={() => onOpen("/main/privacy-policy")}>
          <Text kind="tiny" tone="action">
            🔒 Privacy Policy
          </Text>
        </Press>
        <Text tone="dim">•</Text>
        <Press role="link" onPress={() => onOpen("/main/terms-of-service")}>
          <Text kind="tiny" tone="action">
            📜 Terms of Service
          </Text>
        </Press>
      </View>
      <View style={styles.small}>
        {["HIPAA", "DISHA", "ISO 27001"].map((rule) => (
          <Text key={rule} kind="tiny" tone="dim" style={styles.rule}>
            {rule}
          </Text>
        ))}
      </View>
      <Text kind="tiny" tone="dim" center numberOfLines={1}>
        © 2026 Yorva Zidezu. All rights reserved.
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { padding: space.m, gap: space.xs, borderTopWidth: 1, borderColor: color.line },
  row: { flexDirection: "row", alignItems: "center", justifyContent: "flex-start", gap: space.m },
  fill: { flex: 1 },
  signOut: { justifyContent: "center", borderRadius: radius.small, backgroundColor: color.emergencyTint },
  small: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "center",
    gap: space.s,
  },
  rule: {
    paddingHorizontal: space.s,
    borderRadius: radius.small,
    borderWidth: 1,
    borderColor: color.line,
  },
});
