import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { homeAddress } from "@/domain/user";
import { space } from "@/platform/theme";
import { useAuthStore } from "@/stores/auth";
import { Button } from "./kit/Button";
import { Field } from "./kit/Field";
import { Label } from "./kit/Label";
import { UseCurrentLocationButton } from "./UseCurrentLocationButton";

/**
 * Where somebody should come to: typed, taken from the profile or from the phone's position. The position itself is
 * not kept.
 */
export function AddressField({ label, required, onChange, ...field }: ComponentProps<typeof Field>) {
  const home = useAuthStore(({ user }) => homeAddress(user));
  return (
    <View style={styles.field}>
      <Label text={label} required={required} />
      <View style={styles.ways}>
        {home ? <Button small kind="soft" title="🏠 My Home" onPress={() => onChange(home)} /> : null}
        <UseCurrentLocationButton compact onLocationFetched={onChange} />
      </View>
      <Field multiline hideLabel label={label} required={required} onChange={onChange} {...field} />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: space.s },
  ways: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: space.s },
});
