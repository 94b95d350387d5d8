import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { Chips } from "./Chips";
import { Label } from "./Label";
import { Text } from "./Text";

type Props<T extends string> = ComponentProps<typeof Chips<T>> & { required?: boolean; error?: string };

/** A choice from a few short texts as a part of a form, with its label above and its error below. */
export const ChipField = <T extends string>({ required, error, ...chips }: Props<T>) => (
  <View style={styles.choice}>
    <Label text={chips.label} required={required} />
    <Chips {...chips} />
    {error ? (
      <Text kind="small" tone="emergency" role="alert">
        {error}
      </Text>
    ) : null}
  </View>
);

const styles = StyleSheet.create({ choice: { gap: space.s } });
