import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Dialog } from "../kit/Dialog";
import { Text } from "../kit/Text";

interface Props {
  title: string;
  text: string;
  /** The person's place in the queue. */
  token?: { label: string; number: number };
  /** Escape and the back button end here; a tap beside the card does not. */
  onClose: () => void;
  /** The facts, the `PointsEarned`, and the buttons that lead on. */
  children: ReactNode;
}

/** Says that a booking is made, and stays until that was read. */
export const Booked = ({ title, text, token, onClose, children }: Props) => (
  <Dialog visible firm icon="✅" title={title} onClose={onClose}>
    <Text tone="dim" center>
      {text}
    </Text>
    {token ? (
      <View style={styles.token}>
        <Text kind="small" tone="dim">
          {token.label}
        </Text>
        <Text kind="huge" tone="action">
          #{token.number}
        </Text>
      </View>
    ) : null}
    {children}
  </Dialog>
);

const styles = StyleSheet.create({
  token: {
    alignItems: "center",
    padding: space.m,
    borderRadius: radius.small,
    backgroundColor: color.actionTint,
  },
});
