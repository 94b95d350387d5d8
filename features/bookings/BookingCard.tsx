/*
 * The common card for a booking, used by the doctor, lab and wellness lists. The head, with
 * status, price and lines, is one row that can be tapped; children stand below it, so their own
 * buttons are apart from that tap.
 */
import type { ReactNode } from "react";
import { BookingStatus } from "@/widgets/booking/BookingStatus";
import { Card } from "@/widgets/kit/Card";
import { Arrow, Row } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";

interface Props {
  title: string;
  status: string;
  price: string;
  /**
   * Each line is its own React key, so the lines of one card must differ.
   */
  lines: readonly string[];
  /**
   * Without it the row shows no arrow.
   */
  onPress?: () => void;
  /** Below what a tap on the card opens. */
  children?: ReactNode;
}

/** A booking in its list. */
export const BookingCard = ({ title, status, price, lines, onPress, children }: Props) => (
  <Card>
    <Row
      title={title}
      badge={<BookingStatus sign status={status} />}
      right={
        <>
          <Text kind="strong">{price}</Text>
          {onPress ? <Arrow /> : null}
        </>
      }
      onPress={onPress}
    >
      {lines.map((line) => (
        <Text key={line} kind="small" tone="dim">
          {line}
        </Text>
      ))}
    </Row>
    {children}
  </Card>
);
