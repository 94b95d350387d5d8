/*
 * Renders the medical disclaimer in one of three shapes: a short notice, a titled card, or a page
 * footer. The two long sentences are shared constants, so the card and the footer word the device
 * sentence alike. Links go through a small local component that pushes a legal route.
 */
import { router } from "expo-router";
import { StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Card } from "./kit/Card";
import { Notice } from "./kit/Notice";
import { Press } from "./kit/Press";
import { Text } from "./kit/Text";

interface Props {
  variant?: "compact" | "banner" | "footer";
  /** Shows the links to the legal pages. */
  showLearnMore?: boolean;
}

const NOT_A_DEVICE =
  "Yorva Zidezu is not a medical device and does not diagnose, treat, cure, or prevent any medical condition.";
const EDUCATION =
  "The information provided is for educational purposes only and should not replace professional medical advice. Always consult a qualified healthcare professional for medical guidance.";

const Link = ({
  title,
  route,
}: {
  title: string;
  /**
   * A closed pair of routes, so a mistyped path fails at type check and not at the press.
   */
  route: "/main/terms-of-service" | "/main/privacy-policy";
}) => (
  <Press role="link" onPress={() => router.push(route)}>
    <Text kind="small" tone="action">
      {title}
    </Text>
  </Press>
);

export function MedicalDisclaimer({ variant = "footer", showLearnMore = true }: Props) {
  // Leaves before `showLearnMore` is looked at, so this shape has no links whatever the host
  // passes.
  if (variant === "compact")
    return (
      <Notice icon="⚕️" text="Not a medical device. Consult a healthcare professional for medical advice." />
    );

  if (variant === "banner")
    return (
      <Card edge={color.care} title="⚕️ Medical Disclaimer">
        <Text kind="small">{NOT_A_DEVICE}</Text>
        {showLearnMore ? <Link title="Learn More" route="/main/terms-of-service" /> : null}
      </Card>
    );

  // Reached by `footer` alone, since the two returns above have taken the other variants.
  return (
    <View style={styles.footer}>
      <View style={styles.line} />
      <View style={styles.row}>
        <Text aria-hidden>⚕️</Text>
        <Text kind="label">Medical Disclaimer</Text>
      </View>
      <Text kind="small" tone="dim">{`${NOT_A_DEVICE} ${EDUCATION}`}</Text>
      {showLearnMore ? (
        <View style={[styles.row, styles.links]}>
          <Link title="Terms of Service" route="/main/terms-of-service" />
          <Text tone="dim">•</Text>
          <Link title="Privacy Policy" route="/main/privacy-policy" />
        </View>
      ) : null}
      <Text kind="tiny" tone="dim" center>
        © 2026 Yorva Zidezu. All rights reserved.
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.s },
  footer: { gap: space.s },
  line: { height: 1, backgroundColor: color.line, marginBottom: space.s },
  links: { flexWrap: "wrap", justifyContent: "center" },
});
