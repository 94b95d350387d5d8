import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { Button } from "./Button";
import { Text } from "./Text";

interface Props {
  /** What the total is made of, in a few words each. */
  parts: readonly string[];
  total: string;
  action: { title: string; onPress: () => void; busy?: boolean; disabled?: boolean };
}

/** What was chosen, what it costs together, and the way on: the footer of a Screen. */
export const TotalBar = ({ parts, total, action }: Props) => (
  <>
    <View style={styles.parts}>
      {parts.map((part) => (
        <Text key={part} kind="tiny" tone="dim">
          {part}
        </Text>
      ))}
    </View>
    <View style={styles.bar}>
      <Text kind="lead" aria-live="polite" style={styles.total}>
        {total}
      </Text>
      <Button {...action} style={styles.action} />
    </View>
  </>
);

const styles = StyleSheet.create({
  parts: { flexDirection: "row", flexWrap: "wrap", columnGap: space.l },
  bar: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.m },
  total: { flexGrow: 1 },
  action: { flexGrow: 1, minWidth: 180 },
});
