/*
 * Shows a helpline as a card with its number at the right, and dials that number when the card is
 * pressed.
 */
import { StyleSheet, View } from "react-native";
import { dial } from "@/platform/links";
import { color, radius, space } from "@/platform/theme";
import { Card } from "../kit/Card";
import { Text } from "../kit/Text";

interface Props {
  name: string;
  /**
   * Shown and dialled just as it is given, so it must be fit for both.
   */
  number: string;
  description: string;
  icon: string;
}

/** A helpline; a tap anywhere on it opens the dialler. */
export const EmergencyNumberCard = ({ name, number, description, icon }: Props) => (
  <Card
    icon={icon}
    tint={color.emergencyTint}
    title={name}
    subtitle={description}
    right={
      <View style={styles.call}>
        <Text kind="large" tone="emergency">
          {number}
        </Text>
        <Text kind="tiny" tone="emergency">
          TAP TO CALL
        </Text>
      </View>
    }
    onPress={() => dial(number)}
  />
);

/**
 * `call` only looks like a button: it has no press handler of its own, and the card around it
 * takes the tap.
 */
const styles = StyleSheet.create({
  call: {
    alignItems: "center",
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.small,
    backgroundColor: color.emergencyTint,
  },
});
