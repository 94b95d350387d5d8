import { StyleSheet, View } from "react-native";
import type { BookingRecipient } from "@/domain/booking";
import { color, radius, space } from "@/platform/theme";
import { Card } from "../kit/Card";
import { Fact } from "../kit/Fact";
import { Text } from "../kit/Text";

interface Props {
  /** Name and value; a row without a value is left out. */
  rows: readonly (readonly [name: string, value: string | undefined])[];
  /** Said first when the booking is for somebody else. */
  recipient?: BookingRecipient;
  /** What the rows of the recipient's name and phone are called. */
  recipientNames?: readonly [name: string, phone: string];
  /** The row that matters most, at the end. */
  total?: readonly [name: string, value: string];
}

/** All that will be booked, to be read before it is confirmed. */
export const BookingSummary = ({
  rows,
  recipient,
  recipientNames = ["Recipient", "Contact"],
  total,
}: Props) => (
  <Card title="Booking Summary">
    {recipient?.bookingFor === "other" ? (
      <>
        <View style={styles.other}>
          <Text kind="label" tone="care">
            👥 Booking For
          </Text>
          <Text kind="strong" tone="care">
            Someone Else
          </Text>
        </View>
        <Fact label={recipientNames[0]} value={recipient.recipientName.trim()} />
        <Fact label={recipientNames[1]} value={recipient.recipientPhone.trim()} />
      </>
    ) : null}
    {rows.map(([name, value]) => (value ? <Fact key={name} label={name} value={value} /> : null))}
    {total ? (
      <View style={styles.total}>
        <Fact strong label={total[0]} value={total[1]} />
      </View>
    ) : null}
  </Card>
);

const styles = StyleSheet.create({
  other: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    columnGap: space.m,
    padding: space.m,
    borderRadius: radius.small,
    backgroundColor: color.careTint,
  },
  total: { paddingTop: space.m, borderTopWidth: 1, borderColor: color.line },
});
