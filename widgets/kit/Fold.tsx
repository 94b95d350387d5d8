import { type ReactNode, useState } from "react";
import { StyleSheet } from "react-native";
import { space } from "@/platform/theme";
import { Card } from "./Card";
import { Press } from "./Press";
import { Arrow, Row, type RowProps } from "./Row";
import { Text } from "./Text";

interface Props extends Omit<RowProps, "onPress"> {
  /** The colour of a thick left edge. */
  edge?: string;
  /** Below the title, in sight while it is closed too; no controls, as it belongs to the head. */
  brief?: ReactNode;
  /** What the head says of a tap while it is closed and while it is open; a plain sign without it. */
  hint?: readonly [string, string];
  /** Where something else decides which one is open; without them, each opens and closes by itself. */
  open?: boolean;
  onToggle?: () => void;
  children: ReactNode;
}

/** A card whose head shows and hides the rest. */
export function Fold({ edge, brief, hint, open, onToggle, right, children, ...head }: Props) {
  const [own, setOwn] = useState(false);
  const shown = open ?? own;
  return (
    <Card edge={edge}>
      <Press aria-expanded={shown} onPress={onToggle ?? (() => setOwn(!own))} style={styles.head}>
        <Row {...head} right={right ?? (hint ? null : <Arrow expanded={shown} />)} />
        {brief}
        {hint?.[shown ? 1 : 0] ? (
          <Text kind="label" tone="action">
            {hint[shown ? 1 : 0]}
          </Text>
        ) : null}
      </Press>
      {shown ? children : null}
    </Card>
  );
}

/** For several, of which one is open at most: `const only = useOnlyOne(); <Fold {...only(id)}>`. */
export function useOnlyOne<Id>() {
  const [opened, setOpened] = useState<Id>();
  return (id: Id) => ({
    open: opened === id,
    onToggle: () => setOpened(opened === id ? undefined : id),
  });
}

const styles = StyleSheet.create({ head: { gap: space.m } });
