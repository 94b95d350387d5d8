import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { color, radius, space, touchSize } from "@/platform/theme";
import { Button } from "./Button";
import { Card } from "./Card";
import { Glyph } from "./Glyph";
import { Grid } from "./Grid";
import { Price, type PriceProps } from "./Price";
import { Row, type RowProps } from "./Row";
import { Text } from "./Text";

interface Props extends Omit<RowProps, "right" | "lines"> {
  /** Whether someone is there now, shown as a dot; none where that is not known. */
  online?: boolean;
  /** A line each below the subtitle: degrees, an address. */
  details?: readonly string[];
  /** Short facts side by side: rating, distance, whether it is open. */
  facts?: readonly string[];
  price?: PriceProps;
  /** One or two; the first is what most people want. */
  actions: readonly { title: string; onPress: () => void; label?: string; busy?: boolean }[];
  /** Whether it was picked from the list, by a tap beside the buttons. */
  chosen?: boolean;
  /** More above the buttons. */
  children?: ReactNode;
}

/** A doctor, lab or hospital that was found. */
export const ResultCard = ({
  icon,
  tint,
  online,
  details,
  facts,
  price,
  actions,
  chosen,
  children,
  ...head
}: Props) => (
  <Card style={chosen && styles.chosen}>
    <Row
      {...head}
      right={null}
      icon={
        <View style={styles.top}>
          {typeof icon === "string" ? <Glyph icon={icon} tint={tint} /> : icon}
          {online === undefined ? null : <View style={[styles.dot, online && styles.online]} />}
        </View>
      }
    >
      {details?.map((line) => (
        <Text key={line} kind="small" tone="dim" numberOfLines={1}>
          {line}
        </Text>
      ))}
    </Row>
    <View style={styles.facts}>
      {facts?.map((fact) => (
        <Text key={fact} kind="small">
          {fact}
        </Text>
      ))}
      {price ? <Price line {...price} /> : null}
    </View>
    {children}
    <Grid columns={actions.length} least={actions.length > 2 ? 100 : 130}>
      {actions.map((action, i) => (
        <Button key={action.title} kind={i ? "plain" : "soft"} {...action} style={styles.action} />
      ))}
    </Grid>
  </Card>
);

const styles = StyleSheet.create({
  chosen: { borderColor: color.action, boxShadow: `0 0 0 1px ${color.action}` },
  top: { alignSelf: "flex-start" },
  dot: {
    position: "absolute",
    right: -3,
    bottom: -3,
    width: 14,
    height: 14,
    borderRadius: radius.round,
    borderWidth: 2,
    borderColor: color.card,
    backgroundColor: color.muted,
  },
  online: { backgroundColor: color.good },
  facts: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: space.m },
  action: { minHeight: touchSize + 4, paddingHorizontal: space.xs },
});
