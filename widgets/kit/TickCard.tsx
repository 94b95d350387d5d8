import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { chosen, color, radius, space } from "@/platform/theme";
import { Price, type PriceProps } from "./Price";
import { Row } from "./Row";
import { Text } from "./Text";
import { Tick, type TickProps } from "./Tick";

interface Props extends Pick<TickProps, "value" | "onChange" | "disabled" | "role" | "testID"> {
  title: string;
  subtitle?: string;
  badge?: ReactNode;
  /** What it consists of, on one line. */
  parts?: string;
  price?: PriceProps;
}

/** Something with a price that is put into a basket by a tap; a TotalBar adds up what was chosen. */
export const TickCard = ({ title, subtitle, badge, parts, price, ...tick }: Props) => (
  <Tick {...tick} style={[styles.card, tick.value && styles.ticked]}>
    <Row title={title} badge={badge} subtitle={subtitle} right={price && <Price {...price} />}>
      {parts ? (
        <Text kind="tiny" tone="dim" numberOfLines={1}>
          {parts}
        </Text>
      ) : null}
    </Row>
  </Tick>
);

const styles = StyleSheet.create({
  card: {
    padding: space.m,
    borderRadius: radius.card,
    borderWidth: 1,
    borderColor: color.line,
    backgroundColor: color.card,
  },
  ticked: chosen,
});
