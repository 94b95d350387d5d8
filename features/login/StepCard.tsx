import { Link } from "expo-router";
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Text } from "@/widgets/kit/Text";
import { StepCard as AnyStepCard } from "@/widgets/signIn/StepCard";

interface Props extends ComponentProps<typeof AnyStepCard> {
  /** The one thing to do on this step, below the notice that doing it is agreement. */
  main?: { title: string; onPress: () => void; busy: boolean; kind?: "company" | "outline" };
}

/** One step of the patient's login. */
export const StepCard = ({ main, children, ...step }: Props) => (
  <AnyStepCard {...step}>
    {children}
    {main ? (
      <>
        <PrivacyNotice />
        <Button {...main} />
      </>
    ) : null}
    <View style={styles.badges}>
      <Badge text="HIPAA Compliant" tone="good" />
      <Badge text="DISHA Compliant" tone="good" />
    </View>
  </AnyStepCard>
);

const PrivacyNotice = () => (
  <View style={styles.notice}>
    <Text aria-hidden kind="small">
      🔒
    </Text>
    <Text kind="small" tone="dim" style={styles.words}>
      Your health data is protected with end-to-end encryption. By continuing, you agree to our{" "}
      <PageLink page="privacy-policy">Privacy Policy</PageLink> and{" "}
      <PageLink page="terms-of-service">Terms of Service</PageLink>.
    </Text>
  </View>
);

interface PageLinkProps {
  page: "privacy-policy" | "terms-of-service";
  children: string;
}

/** Opens a legal page above the login, which keeps what was typed. */
export const PageLink = ({ page, children }: PageLinkProps) => (
  <Link
    push
    href={`/main/${page}`}
    // In a line that can be ticked, reading is not agreeing.
    onPress={(event) => event.stopPropagation()}
    style={styles.link}
  >
    {children}
  </Link>
);

const styles = StyleSheet.create({
  notice: { flexDirection: "row", gap: space.s },
  words: { flex: 1 },
  link: { color: color.action, fontWeight: "600" },
  badges: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: space.s },
});
