import { StyleSheet } from "react-native";
import { space } from "@/platform/theme";
import { Card } from "./Card";
import { Grid } from "./Grid";
import { Text } from "./Text";

interface Props {
  benefits: readonly { icon: string; title: string; text: string }[];
}

/** What something is good for, two by two; nothing to tap. */
export const Benefits = ({ benefits }: Props) => (
  <Grid columns={2}>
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
