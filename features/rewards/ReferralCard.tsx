import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { showAlert } from "@/platform/alert";
import { config } from "@/platform/config";
import { copyText, shareText } from "@/platform/share";
import { color, radius, space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Press } from "@/widgets/kit/Press";
import { Text } from "@/widgets/kit/Text";

/** The person's own code, to copy or to send to friends. */
export function ReferralCard({ code }: { code?: string }) {
  const [copied, setCopied] = useState(0);
  useEffect(() => {
    if (!copied) return;
    const timer = setTimeout(() => setCopied(0), 2000);
    return () => clearTimeout(timer);
  }, [copied]);

  const copyReferralCode = () =>
    copyText(code!).then(
      () => setCopied(Date.now()),
      (error) => {
        console.error("Error copying:", error);
        showAlert("Error", `This could not be copied. Your code is ${code}`);
      },
    );
  const shareReferralCode = () =>
    shareText(
      `Join Yorva Zidezu and get 100 bonus points on your first booking! Use my referral code: ${code}\n\nDownload now: ${config.downloadUrl}`,
    ).catch((error) => console.error("Error sharing:", error));

  return (
    <Card title="Refer & Earn 🎉">
      <Text kind="small" tone="dim">
        Share your code and earn 100 points when your friend completes their first booking!
      </Text>
      <Press
        label={copied ? "Copied" : `Copy your code ${code ?? ""}`}
        aria-live="polite"
        disabled={!code}
        onPress={copyReferralCode}
        style={styles.code}
      >
        <Text kind="large">{code || "---"}</Text>
        <Text kind="lead" tone="good">
          {copied ? "✓" : "📋"}
        </Text>
      </Press>
      <Button title="Share with Friends" disabled={!code} onPress={shareReferralCode} />
    </Card>
  );
}

const styles = StyleSheet.create({
  code: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: space.m,
    padding: space.m,
    borderRadius: radius.small,
    borderWidth: 1.5,
    borderStyle: "dashed",
    borderColor: color.muted,
  },
});
