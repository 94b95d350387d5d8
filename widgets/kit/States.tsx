import { ActivityIndicator, StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Button } from "./Button";
import { Text } from "./Text";

/** What stands in place of content that is not there yet, not there at all, or could not be had. */

export const Loading = ({ text = "Loading..." }: { text?: string }) => (
  <View role="status" aria-label={text} style={styles.view}>
    <ActivityIndicator size="large" color={color.action} />
    <Text tone="dim">{text}</Text>
  </View>
);

interface FailedProps {
  text?: string;
  onRetry: () => void;
  busy?: boolean;
}

export const Failed = ({ text = "This could not be loaded.", onRetry, busy }: FailedProps) => (
  <View role="alert" style={styles.view}>
    <Text center>{text}</Text>
    <Button kind="outline" title="Try Again" onPress={onRetry} busy={busy} />
  </View>
);

interface EmptyProps {
  icon?: string;
  title: string;
  text?: string;
  action?: { title: string; onPress: () => void };
}

export const Empty = ({ icon, title, text, action }: EmptyProps) => (
  <View style={styles.view}>
    {icon ? (
      <Text aria-hidden style={styles.icon}>
        {icon}
      </Text>
    ) : null}
    <Text kind="heading" center>
      {title}
    </Text>
    {text ? (
      <Text tone="dim" center>
        {text}
      </Text>
    ) : null}
    {action ? <Button {...action} /> : null}
  </View>
);

const styles = StyleSheet.create({
  view: { alignItems: "center", justifyContent: "center", gap: space.m, padding: space.xxl, minHeight: 200 },
  icon: { fontSize: 44, lineHeight: 56 },
});
