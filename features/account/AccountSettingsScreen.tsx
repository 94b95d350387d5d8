/*
 * Shows the signed-in person's phone number and sign-up date, then link groups, the way to the
 * permission settings and account deletion. The link groups are drawn from LINKS, so another
 * destination is added there and not in this layout. The one piece of state held here decides
 * whether the deletion sheet is mounted; the sheet itself carries the deletion and reports back
 * through onClose.
 */
import { router } from "expo-router";
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { showAlert } from "@/platform/alert";
import { openSettings } from "@/platform/links";
import { color, space } from "@/platform/theme";
import { useAuthStore } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Notice } from "@/widgets/kit/Notice";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Screen } from "@/widgets/kit/Screen";
import { Text } from "@/widgets/kit/Text";
import { DeleteAccountSheet } from "./DeleteAccountSheet";
import { LINKS, PERMISSIONS_HINT } from "./settings";

/** Facts of the account, the ways to everything that governs it, and its end. */
export function AccountSettingsScreen() {
  // May be missing, so both facts below have a fallback. An empty phone number also reads "Not
  // set", because || treats "" like undefined.
  const user = useAuthStore((state) => state.user);
  // The sheet is mounted only while this is true, so whatever local state it holds starts afresh
  // at each opening.
  const [deleting, setDeleting] = useState(false);

  const managePermissions = async () => {
    // A falsy result means the settings did not open. The person then gets, as an alert, the same
    // hint that stands below the row.
    if (!(await openSettings())) showAlert("Manage Permissions", PERMISSIONS_HINT);
  };

  // In the link groups, path is split off from each row: it serves as the key and as the target of
  // the push, and the remaining fields go to Row as props. Paths must therefore be unique within a
  // group, and titles among the groups.
  return (
    <Screen title="Account Settings">
      <Group title="Account Information">
        <Card>
          <Fact label="Phone Number" value={user?.phone || "Not set"} />
          <Fact
            label="Account Created"
            value={user?.createdAt ? new Date(user.createdAt).toLocaleDateString() : "N/A"}
          />
        </Card>
      </Group>
      {LINKS.map(({ title, rows }) => (
        <Group key={title} title={title}>
          <Card>
            <Rows>
              {rows.map(({ path, ...row }) => (
                <Row key={path} {...row} onPress={() => router.push(path)} />
              ))}
            </Rows>
          </Card>
        </Group>
      ))}
      <Group title="App Permissions">
        <Card>
          <Row icon="⚙️" title="Manage Permissions" onPress={managePermissions} />
        </Card>
        <Text kind="small" tone="dim">
          {PERMISSIONS_HINT}
        </Text>
      </Group>
      <Group title="Danger Zone" danger>
        <Card title="Delete Account" style={styles.danger}>
          <Text kind="small">
            Permanently delete your account and all associated data. This action cannot be undone.
          </Text>
          <Button kind="emergency" title="Delete Account" onPress={() => setDeleting(true)} />
        </Card>
      </Group>
      <Notice
        icon="⚕️"
        text="Yorva Zidezu is not a medical device and does not diagnose, treat, cure, or prevent any medical condition. Always consult a qualified healthcare professional for medical advice."
      />
      {deleting ? <DeleteAccountSheet onClose={() => setDeleting(false)} /> : null}
    </Screen>
  );
}

/**
 * The title is announced as a second-level heading. The danger flag changes only the tone of that
 * heading; the border and tint of the deletion card come from its own style.
 */
const Group = ({ title, danger, children }: { title: string; danger?: boolean; children: ReactNode }) => (
  <View style={styles.group}>
    <Text kind="label" role="heading" aria-level={2} tone={danger ? "emergency" : "dim"} style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  group: { gap: space.s },
  title: { textTransform: "uppercase" },
  danger: { borderColor: color.emergency, backgroundColor: color.emergencyTint },
});
