import { LinearGradient } from "expo-linear-gradient";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { column, radius, space } from "@/platform/theme";
import { legible } from "@/widgets/kit/legible";

interface Props {
  gradient: readonly [string, string];
  /** Stands among other things, and not at the edge of the window. */
  card?: boolean;
  children: ReactNode;
}

/** The head of every page of the portal, in the colours of who is there. */
export const Band = ({ gradient: [from, to], card, children }: Props) => (
  <LinearGradient
    colors={[legible(from), legible(to)]}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 1 }}
    style={card && styles.card}
  >
    <View style={styles.band}>{children}</View>
  </LinearGradient>
);

const styles = StyleSheet.create({
  card: { borderRadius: radius.card },
  band: { ...column, gap: space.m, padding: space.l },
});
