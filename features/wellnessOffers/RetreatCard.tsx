import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { rupees } from "@/domain/money";
import { earlyPriceOf, type Retreat } from "@/domain/wellness";
import { space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Press } from "@/widgets/kit/Press";
import { Price } from "@/widgets/kit/Price";
import { Text } from "@/widgets/kit/Text";
import { RetreatPicture } from "./RetreatPicture";
import { datesOf } from "./retreats";

interface Props {
  retreat: Retreat;
  onOpen: (id: string) => void;
}

export const RetreatCard = memo(({ retreat, onOpen }: Props) => {
  const { id, title, center, price } = retreat;
  const open = () => onOpen(id);
  const early = earlyPriceOf(retreat);
  return (
    <Card>
      <Press onPress={open} style={styles.head}>
        <RetreatPicture retreat={retreat} />
        <Text kind="heading" numberOfLines={1}>
          {title}
        </Text>
        <Text kind="small">🏛️ {center.name || "Wellness Center"}</Text>
        {center.city ? <Text kind="small">📍 {center.city}</Text> : null}
        <Text kind="small">{datesOf(retreat)}</Text>
      </Press>
      <View style={styles.foot}>
        {early ? (
          <Text kind="label" tone="good">
            Early bird: {rupees(early)}
          </Text>
        ) : null}
        <Price line label="From" value={rupees(price)} />
      </View>
      <Button kind="soft" title="View Details" label={`View Details: ${title}`} onPress={open} />
    </Card>
  );
});

const styles = StyleSheet.create({
  head: { gap: space.xs },
  foot: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: space.m },
});
