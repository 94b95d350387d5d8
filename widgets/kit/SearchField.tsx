import { type ComponentProps, useRef } from "react";
import { StyleSheet, type TextInput, View } from "react-native";
import { space, touchSize } from "@/platform/theme";
import { Field } from "./Field";
import { IconButton } from "./IconButton";
import { Text } from "./Text";

interface Props extends ComponentProps<typeof Field> {
  value: string;
}

/** Where one types what to look for: "✕" empties it, and `busy` shows that it is being looked up. */
export function SearchField({ value, busy, onChange, ...rest }: Props) {
  const field = useRef<TextInput>(null);
  return (
    <View>
      <Field
        ref={field}
        hideLabel
        inputMode="search"
        returnKeyType="search"
        autoCorrect={false}
        {...rest}
        value={value}
        busy={busy}
        onChange={onChange}
        style={[styles.input, value ? styles.clearable : null]}
      />
      <View aria-hidden style={styles.icon}>
        <Text allowFontScaling={false}>🔍</Text>
      </View>
      {value && !busy ? (
        <IconButton
          quiet
          icon="✕"
          label="Clear search"
          onPress={() => {
            onChange("");
            field.current?.focus();
          }}
          style={styles.clear}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  input: { paddingLeft: touchSize },
  clearable: { paddingRight: touchSize },
  icon: {
    position: "absolute",
    left: space.l,
    height: touchSize + 4,
    justifyContent: "center",
    pointerEvents: "none",
  },
  clear: { position: "absolute", right: 2, top: 2 },
});
