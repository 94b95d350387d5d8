import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { isSignedOut } from "@/platform/request";
import { space } from "@/platform/theme";
import type { Load } from "@/services/load";
import { leadToLogin } from "@/services/signOut";
import { Button } from "./Button";
import { Spinner } from "./Spinner";
import { Text } from "./Text";

/** What stands in place of content that is not there yet, could not be had, or does not exist. */

export const Loading = ({ text = "Loading..." }: { text?: string }) => (
  <View role="status" aria-label={text} style={styles.view}>
    <Spinner large />
    <Text tone="dim" center>
      {text}
    </Text>
  </View>
);

interface FailedProps {
  /** Nothing is drawn while it has not failed. */
  load: Pick<Load, "failed" | "error" | "refreshing" | "reload">;
  text?: string;
}

export function Failed({ load, text = "This could not be loaded." }: FailedProps) {
  if (!load.failed) return null;
  const signedOut = isSignedOut(load.error);
  return (
    <View role="alert" style={styles.view}>
      <Text center>{signedOut ? "Please sign in to continue." : text}</Text>
      {signedOut ? (
        <Button title="Sign In" onPress={() => leadToLogin()} />
      ) : (
        <Button kind="outline" title="Try Again" onPress={load.reload} busy={load.refreshing} />
      )}
    </View>
  );
}

export interface EmptyProps {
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
  /** What `useAnswer` gives, or `allOf` several of them. */
  load: Load<T>;
  /** Says what is awaited. */
  loading?: string;
  /** Says what could not be loaded. */
  failed?: string;
  /** Stands in place of an empty list, or of nothing. */
  empty?: EmptyProps;
  children: (data: NonNullable<T>) => ReactNode;
}

/** What was loaded, or what stands in its place while it is awaited, could not be had, or does not exist. */
export function Loaded<T>({ load, loading, failed, empty, children }: LoadedProps<T>) {
  const { data } = load;
  if (load.loading) return <Loading text={loading} />;
  if (load.failed) return <Failed load={load} text={failed} />;
  if (data === undefined || data === null || (empty && Array.isArray(data) && !data.length))
    return empty ? <Empty {...empty} /> : null;
  return children(data);
}

const styles = StyleSheet.create({
  view: { alignItems: "center", justifyContent: "center", gap: space.m, padding: space.xxl, minHeight: 200 },
  icon: { fontSize: 44, lineHeight: 56 },
});
