import { LinearGradient } from "expo-linear-gradient";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { column, space } from "@/platform/theme";
import { legible } from "@/widgets/kit/legible";

interface Props {
  gradient: readonly [string, string];
  children: ReactNode;
}

/** The head of every page of the portal, in the colours of who is there. */
export const Band = ({ gradient: [from, to], children }: Props) => (
  <LinearGradient colors={[legible(from), legible(to)]} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }}>
    <View style={styles.band}>{children}</View>
  </LinearGradient>
);

const styles = StyleSheet.create({
  band: { ...column, gap: space.m, padding: space.l },
});
