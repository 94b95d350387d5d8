import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { Field } from "../kit/Field";
import { Label } from "../kit/Label";
import { UseCurrentLocationButton } from "./UseCurrentLocationButton";

/** Where somebody should come to: typed, or taken from the phone's position. The position itself is not kept. */
export const AddressField = ({ label, required, onChange, ...field }: ComponentProps<typeof Field>) => (
  <View style={styles.field}>
    <Label text={label} required={required} />
    <UseCurrentLocationButton compact onLocationFetched={onChange} />
    <Field
      maxLength={500}
      multiline
      hideLabel
      label={label}
      required={required}
      onChange={onChange}
      {...field}
    />
  </View>
);

const styles = StyleSheet.create({ field: { gap: space.s } });
