import { Link, useIsFocused } from "expo-router";
import { type ReactNode, useEffect, useRef } from "react";
import { type Text as NativeText, StyleSheet, View } from "react-native";
import { useBackButton } from "@/platform/backButton";
import { useNarrow } from "@/platform/room";
import { say } from "@/platform/speech";
import { color, fontSize, radius, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Text } from "@/widgets/kit/Text";

interface Props {
  title: string;
  subtitle: string;
  onBack?: () => void;
  /** The one thing to do on this step, below the notice that doing it is agreement. */
  main?: { title: string; onPress: () => void; busy: boolean; kind?: "company" | "outline" };
  children: ReactNode;
}

/** One step of the login. A screen reader is told of each. */
export function StepCard({ title, subtitle, onBack, main, children }: Props) {
  const heading = useRef<NativeText>(null);
  const narrow = useNarrow();
  useEffect(() => say(heading.current), []);
  // A legal page that lies over the login has a way back of its own.
  useBackButton(useIsFocused() ? onBack : undefined);
  return (
    <View style={styles.card}>
      {onBack ? (
        <Button kind="plain" title="← Back" label="Back" onPress={onBack} style={styles.back} />
      ) : null}
      <View style={styles.titles}>
        <Text ref={heading} kind={narrow ? "title" : "display"} aria-level={1} center>
          {title}
        </Text>
        <Text tone="dim" center>
          {subtitle}
        </Text>
      </View>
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
    </View>
  );
}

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

/** Numbers that are read from a message and checked digit by digit. */
export const largeDigits = { fontSize: fontSize.title, letterSpacing: 1 };

const styles = StyleSheet.create({
  card: {
    gap: space.l,
    padding: space.xl,
    backgroundColor: color.card,
    borderRadius: radius.sheet,
    borderWidth: 1,
    borderColor: color.line,
  },
  back: { alignSelf: "flex-start", marginVertical: -space.m },
  titles: { gap: space.xs },
  notice: { flexDirection: "row", gap: space.s },
  words: { flex: 1 },
  link: { color: color.action, fontWeight: "600" },
  badges: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: space.s },
});
