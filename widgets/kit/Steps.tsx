import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Grid } from "./Grid";
import { Text } from "./Text";

export interface Step {
  title: string;
  text?: string;
}

interface Props {
  steps: readonly Step[];
  /** Side by side, for a few short ones. */
  row?: boolean;
}

const NumberMark = ({ of }: { of: number }) => (
  <View style={styles.number}>
    <Text kind="label" tone="onColor" allowFontScaling={false}>
      {of}
    </Text>
  </View>
);

/** How something is done, one thing after the other. */
export const Steps = ({ steps, row }: Props) =>
  row ? (
    <Grid columns={steps.length}>
      {steps.map(({ title, text }, i) => (
        <View key={title} style={styles.column}>
          <NumberMark of={i + 1} />
          <Text kind="tiny" center style={styles.bold}>
            {title}
          </Text>
          <Text kind="tiny" tone="dim" center>
            {text}
          </Text>
        </View>
      ))}
    </Grid>
  ) : (
    <View role="list" style={styles.list}>
      {steps.map(({ title, text }, i) => (
        <View key={title} role="listitem" style={styles.step}>
          {i ? <View style={styles.line} /> : null}
          <NumberMark of={i + 1} />
          <View style={styles.words}>
            <Text kind={text ? "strong" : "body"}>{title}</Text>
            {text ? (
              <Text kind="small" tone="dim">
                {text}
              </Text>
            ) : null}
          </View>
        </View>
      ))}
    </View>
  );

const number = 32;

const styles = StyleSheet.create({
  list: { gap: space.l },
  step: { flexDirection: "row", alignItems: "center", gap: space.m },
  column: { alignItems: "center", gap: space.xs },
  number: {
    width: number,
    height: number,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
    backgroundColor: color.good,
  },
  // In the room between two steps.
  line: {
    position: "absolute",
    left: number / 2 - 1,
    bottom: "100%",
    width: 2,
    height: space.l,
    backgroundColor: color.line,
  },
  words: { flex: 1, gap: 2 },
  bold: { fontWeight: "700" },
});
