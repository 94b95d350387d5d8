/*
 * Shows a first-aid item and sends the changes of its quantity. A tap is added to a ref and told
 * to the parent at once, so the new number can be seen before the backend answers; `sendCounted`
 * then sends what has gathered. `onSent` ends the round, whether it went well or not.
 */
import { useRef } from "react";
import { StyleSheet } from "react-native";
import { FIRST_AID_CATEGORIES, type FirstAidItem, isLow } from "@/domain/corporate";
import { dayText } from "@/domain/date";
import { call } from "@/platform/request";
import { color } from "@/platform/theme";
import { useWork } from "@/services/work";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Counter } from "@/widgets/kit/Counter";
import { Row } from "@/widgets/kit/Row";

const getCategoryIcon = (category: string) =>
  FIRST_AID_CATEGORIES.find(({ id }) => id === category)?.icon ?? "📦";

interface Props {
  item: FirstAidItem;
  /** Hears at once by how much somebody has changed the quantity, and takes it back where that could not be sent. */
  onCounted: (change: number) => void;
  onSent: () => void;
}

export function FirstAidCard({ item, onCounted, onSent }: Props) {
  const { id, item_name, category, quantity, unit, location, expiry_date } = item;
  const { send } = useWork();
  /** What the backend has not heard of yet: taps that come while others are under way go after them, together. */
  const counted = useRef(0);

  const sendCounted = async () => {
    // The prop as it was when this function was made, so what has been sent since is added up
    // here: a tap from 10 to 11 sends 10 and 11, and two more taps during that call then go as 11
    // and 13.
    let previous_quantity = quantity;
    try {
      while (counted.current) {
        const change = counted.current;
        const body = { previous_quantity, quantity: previous_quantity + change };
        await call("PUT /api/corporate/first-aid/:itemId", { itemId: id, body });
        previous_quantity += change;
        // Subtracted rather than set to zero, or taps made during the call would be lost.
        counted.current -= change;
      }
    } finally {
      // Something is left here only after a failure; an unsent +2 is taken back as -2.
      if (counted.current) onCounted(-counted.current);
      counted.current = 0;
      onSent();
    }
  };
  const handleUpdateQuantity = (wanted: number) => {
    // `wanted` is a total, the ref holds differences: from 10 to 9 adds -1.
    counted.current += wanted - quantity;
    onCounted(wanted - quantity);
    send(sendCounted, () => "Failed to update quantity");
  };

  return (
    <Card style={isLow(item) && styles.low}>
      <Row
        icon={getCategoryIcon(category)}
        title={item_name}
        subtitle={[
          location && `📍 ${location}`,
          expiry_date && `⏰ Expires: ${dayText(expiry_date) ?? expiry_date}`,
        ]
          .filter(Boolean)
          .join("\n")}
        badge={isLow(item) ? <Badge text="Low Stock" tone="care" solid /> : null}
      />
      <Counter
        label="In stock"
        spoken={item_name}
        unit={unit}
        value={quantity}
        max={1e6}
        onChange={handleUpdateQuantity}
      />
    </Card>
  );
}

const styles = StyleSheet.create({ low: { backgroundColor: color.careTint, borderColor: color.care } });
