import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { DELETION_REASONS, type DeletionReason } from "@/domain/account";
import { showAlert } from "@/platform/alert";
import { color, radius, space } from "@/platform/theme";
import { useAnswer } from "@/services/load";
import { signOut } from "@/services/signOut";
import { useWork } from "@/services/work";
import { useAuthStore, useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Field } from "@/widgets/kit/Field";
import { Radios } from "@/widgets/kit/Radios";
import { StepSheet } from "@/widgets/kit/StepSheet";
import { Text } from "@/widgets/kit/Text";
import { deleteAccount } from "./calls";
import { forgetDevice } from "./forgetDevice";

const DELETED = [
  "Your profile and personal information",
  "All health records and medical documents",
  "Emergency contact information",
  "Appointment and booking history",
  "AI health assessments and insights",
  "Family member profiles and dependents",
  "All consultation records",
];

/** Why, what it means, and a word to type: nobody deletes an account by accident. */
export function DeleteAccountSheet({ onClose }: { onClose: () => void }) {
  const userId = useUserId();
  const [step, setStep] = useState(0);
  const [reason, setReason] = useState<DeletionReason>();
  const [confirmation, setConfirmation] = useState("");
  const { busy, send } = useWork();
  const phone = useAuthStore(({ user }) => user?.phone);
  // A company's administrator is a patient too, and may think of themselves only.
  const company = useAnswer(
    "GET /api/corporate/check-admin/:phone",
    { phone },
    { take: "company_name" },
  ).data;
  const deleted = company
    ? [...DELETED, `${company}, with its employees, first-aid stock and camps`]
    : DELETED;

  const handleDeleteAccount = () =>
    send(
      async () => {
        await deleteAccount({ userId: userId!, reason: reason!, confirmation });
        await forgetDevice(userId!);
        onClose();
        showAlert(
          "Account Deleted",
          "Your account and all associated data have been permanently deleted. Thank you for using Yorva Zidezu.",
          // Screens that were still open may have stored something again.
          [{ text: "OK", onPress: () => signOut().then(() => forgetDevice(userId!)) }],
        );
      },
      "Failed to delete account. Please try again.",
      "Delete account error:",
    );

  const cancel = <Button kind="plain" title="Cancel" onPress={onClose} />;
  return (
    <StepSheet
      step={step}
      onClose={onClose}
      steps={[
        {
          title: "We're sorry to see you go",
          content: (
            <>
              <Text tone="dim">Before you delete your account, please let us know why:</Text>
              <Radios
                hideLabel
                label="Reason"
                options={DELETION_REASONS}
                value={reason}
                onChange={setReason}
              />
            </>
          ),
          footer: (
            <>
              <Button title="Continue" disabled={!reason} onPress={() => setStep(1)} />
              {cancel}
            </>
          ),
        },
        {
          title: "What will be deleted",
          content: (
            <View style={styles.box}>
              <Text kind="strong">The following data will be permanently deleted:</Text>
              {deleted.map((what) => (
                <Text key={what}>• {what}</Text>
              ))}
              <Text kind="label" tone="emergency">
                ⚠️ This action cannot be undone. Your data will be permanently deleted within 30 days as per
                our data retention policy.
              </Text>
            </View>
          ),
          footer: (
            <>
              <Button kind="danger" title="I understand, continue" onPress={() => setStep(2)} />
              {cancel}
            </>
          ),
        },
        {
          title: "Confirm Account Deletion",
          content: (
            <>
              <Text>
                Type{" "}
                <Text kind="strong" tone="emergency">
                  DELETE
                </Text>{" "}
                below to confirm:
              </Text>
              <Field
                label="Confirmation"
                hideLabel
                placeholder="Type DELETE to confirm"
                value={confirmation}
                onChange={setConfirmation}
                autoCapitalize="characters"
                autoCorrect={false}
                autoComplete="off"
                editable={!busy}
                style={styles.word}
              />
            </>
          ),
          footer: (
            <>
              <Button
                kind="emergency"
                title="Permanently Delete Account"
                disabled={confirmation !== "DELETE"}
                busy={busy}
                onPress={handleDeleteAccount}
              />
              {cancel}
            </>
          ),
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  box: {
    gap: space.s,
    padding: space.l,
    borderRadius: radius.card,
    backgroundColor: color.emergencyTint,
  },
  word: { textAlign: "center" },
});
