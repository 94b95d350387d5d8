/*
 * Tells the person which data is collected, which rights they have and how long data is kept, and
 * offers export and deletion. The lists come from dataTexts, so wording is changed there. Only the
 * export does work from here, through useWork, which supplies both the sender and the busy flag;
 * deletion is handed on to the account settings.
 */
import { router } from "expo-router";
import { StyleSheet, View } from "react-native";
import { showAlert } from "@/platform/alert";
import { config } from "@/platform/config";
import { space } from "@/platform/theme";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Hero } from "@/widgets/kit/Hero";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Spinner } from "@/widgets/kit/Spinner";
import { Text } from "@/widgets/kit/Text";
import { requestExport } from "./calls";
import { COLLECTED, RETENTION, RIGHTS } from "./dataTexts";

/** What is stored about the person, and what they can do about it. */
export function DataManagementScreen() {
  // Needed by the export request alone; the rest of the page renders without it.
  const userId = useUserId();
  // While busy is true, the export row shows a spinner at its right.
  const { busy, send } = useWork();

  // The request and its success message travel together as one task, along with the text for a
  // failure and a prefix for the error, so there is no try/catch here.
  const handleExportData = () =>
    send(
      async () => {
        // Awaited before the alert, so a rejected request skips the success message and rejects
        // the task handed to send.
        await requestExport(userId!);
        // Confirms only that the request was accepted: the export itself is not downloaded here
        // but announced as an email.
        showAlert(
          "Export Requested",
          "Your data export is being prepared. You will receive an email with a download link within 24-48 hours.",
        );
      },
      "Your data export could not be requested. Please try again.",
      "Export error:",
    );

  // Titles serve as keys in the lists of data and rights, and the retention lines are their own
  // keys, so none may occur twice within its list. The deletion row deletes nothing by itself: it
  // leads to the account settings, where a further press opens the deletion sheet. The contact
  // address is read from config and can be selected for copying.
  return (
    <Screen title="Manage My Data">
      <Hero
        icon="🔐"
        title="Your Data, Your Control"
        text="At Yorva Zidezu, we believe you should have full control over your personal information. Here you can see what data we collect and manage your data preferences."
      />
      <Section title="Data We Collect">
        <Card>
          <Rows>
            {COLLECTED.map((data) => (
              <Row key={data.title} {...data} right={<Badge tone="good" text="Active" />} />
            ))}
          </Rows>
        </Card>
      </Section>
      <Section title="Your Data Rights">
        <Card>
          <Rows>
            {RIGHTS.map((right) => (
              <Row key={right.title} {...right} />
            ))}
          </Rows>
        </Card>
      </Section>
      <Section title="Data Actions">
        <Card>
          <Rows>
            <Row
              icon="📤"
              title="Export My Data"
              subtitle="Download a copy of all your personal data in a machine-readable format."
              right={busy ? <Spinner /> : undefined}
              onPress={handleExportData}
            />
            <Row
              icon="🗑️"
              title="Delete My Account"
              subtitle="Permanently delete your account and all associated data."
              onPress={() => router.push("/main/account-settings")}
            />
          </Rows>
        </Card>
      </Section>
      <Card title="📅 Data Retention Policy" style={styles.retention}>
        {RETENTION.map((line) => (
          <Text key={line} kind="small">
            • {line}
          </Text>
        ))}
      </Card>
      <View>
        <Text kind="strong" center>
          Questions about your data?
        </Text>
        <Text kind="small" tone="dim" center>
          Contact our Data Protection Officer at
        </Text>
        <Text kind="label" tone="action" center selectable>
          {config.dataProtectionEmail}
        </Text>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  retention: { gap: space.xs },
});
