import type { ReactNode } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Button } from "./Button";
import { Text } from "./Text";

/** What stands in place of content that is not there yet, could not be had, or does not exist. */

export const Loading = ({ text = "Loading..." }: { text?: string }) => (
  <View role="status" aria-label={text} style={styles.view}>
    <ActivityIndicator size="large" color={color.action} />
    <Text tone="dim">{text}</Text>
  </View>
);

/** What `useLoad` says of a load. */
export interface Load {
  failed: boolean;
  refreshing: boolean;
  reload: () => void;
}

interface FailedProps {
  /** What was loaded, one or several. Nothing is drawn while none of them has failed. */
  load: Load | readonly Load[];
  text?: string;
}

export function Failed({ load, text = "This could not be loaded." }: FailedProps) {
  const failed = [load].flat().filter((one) => one.failed);
  if (!failed.length) return null;
  return (
    <View role="alert" style={styles.view}>
      <Text center>{text}</Text>
      <Button
        kind="outline"
        title="Try Again"
        onPress={() => failed.forEach((one) => void one.reload())}
        busy={failed.some((one) => one.refreshing)}
      />
    </View>
  );
}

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

interface LoadedProps<T> {
  load: Load & { loading: boolean; data?: T | null };
  /** What to say in place of an empty list. */
  empty?: EmptyProps;
  failed?: string;
  children: (data: T) => ReactNode;
}

/** What was loaded, or what stands in its place: every screen says the same while it waits, fails or has nothing. */
export function Loaded<T>({ load, empty, failed, children }: LoadedProps<T>) {
  const { data } = load;
  if (load.loading) return <Loading />;
  if (load.failed) return <Failed load={load} text={failed} />;
  if (empty && (data == null || (Array.isArray(data) && !data.length))) return <Empty {...empty} />;
  return children(data as T);
}

const styles = StyleSheet.create({
  view: { alignItems: "center", justifyContent: "center", gap: space.m, padding: space.xxl, minHeight: 200 },
  icon: { fontSize: 44, lineHeight: 56 },
});
