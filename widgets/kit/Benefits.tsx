import { StyleSheet } from "react-native";
import { space } from "@/platform/theme";
import { CARD_EDGE, Card } from "./Card";
import { Grid } from "./Grid";
import { Text } from "./Text";
import { wordWidth } from "./wordWidth";

interface Props {
  benefits: readonly { icon: string; title: string; text: string }[];
}

const widthOf = ({ title, text }: Props["benefits"][number]) =>
  Math.max(wordWidth("strong", title), wordWidth("small", text)) + 2 * CARD_EDGE;

/** What something is good for, two by two; nothing to tap. */
export const Benefits = ({ benefits }: Props) => (
  <Grid columns={2} word={Math.max(...benefits.map(widthOf))}>
    {benefits.map(({ icon, title, text }) => (
      <Card key={title} style={styles.benefit}>
        <Text aria-hidden kind="large">
          {icon}
        </Text>
        <Text kind="strong">{title}</Text>
        <Text kind="small" tone="dim">
          {text}
        </Text>
      </Card>
    ))}
  </Grid>
);

const styles = StyleSheet.create({ benefit: { flexGrow: 1, gap: space.xs } });
