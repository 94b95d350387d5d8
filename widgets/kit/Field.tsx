import { type Ref, useId, useState } from "react";
import { StyleSheet, TextInput, type TextInputProps, View } from "react-native";
import { grown } from "@/platform/textScale";
import { color, fontSize, radius, space, touchSize } from "@/platform/theme";
import { Hint } from "./Hint";
import { Label } from "./Label";
import { Spinner } from "./Spinner";
import { Text } from "./Text";

interface Props extends Omit<TextInputProps, "onChange" | "onChangeText"> {
  /** Stands above the field and names it to a screen reader. */
  label: string;
  /** A label that only a screen reader needs, where the page says it otherwise. */
  hideLabel?: boolean;
  required?: boolean;
  onChange: (text: string) => void;
  /** A fixed text before what is typed, such as "+91". */
  prefix?: string;
  error?: string;
  hint?: string;
  /** Shows a spinner at the end of the field: what was typed is being looked up. */
  busy?: boolean;
  ref?: Ref<TextInput>;
}

export function Field({
  label,
  hideLabel,
  required,
  prefix,
  error,
  hint,
  busy,
  style,
  onChange,
  onFocus,
  onBlur,
  ...input
}: Props) {
  const [focused, setFocused] = useState(false);
  const id = useId();
  return (
    <View style={styles.field}>
      {hideLabel ? null : <Label text={label} required={required} />}
      <View style={styles.line}>
        {prefix ? (
          <View style={[styles.box, styles.prefix]}>
            <Text>{prefix}</Text>
          </View>
        ) : null}
        <TextInput
          accessibilityLabel={label}
          aria-describedby={error || hint ? id : undefined}
          placeholderTextColor={color.dim}
          maxLength={input.multiline ? 2000 : 200}
          {...input}
          onChangeText={onChange}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          style={grown([
            styles.box,
            styles.input,
            prefix ? styles.afterPrefix : null,
            input.multiline && [styles.tall, { minHeight: heightOf(input.numberOfLines) }],
            busy && styles.besideSpinner,
            focused && styles.focused,
            error ? styles.wrong : null,
            style,
          ])}
        />
        {busy ? <Spinner style={styles.spinner} /> : null}
      </View>
      <Hint id={id} error={error} hint={hint} />
    </View>
  );
}

/** Room for so many lines of text. */
const heightOf = (lines = 3) => lines * 23 + 2 * space.m + 3;

const styles = StyleSheet.create({
  field: { gap: space.s - 2 },
  line: { flexDirection: "row", flexWrap: "wrap", gap: space.s },
  box: {
    minHeight: touchSize + 4,
    justifyContent: "center",
    paddingHorizontal: space.l,
    borderWidth: 1,
    borderColor: color.edge,
    borderRadius: radius.small,
    backgroundColor: color.card,
  },
  prefix: { backgroundColor: color.page },
  input: {
    flex: 1,
    minWidth: 0,
    fontSize: fontSize.body,
    color: color.ink,
    // The border shows the focus, in place of a browser's own outline.
    outlineStyle: "solid",
    outlineWidth: 0,
  },
  // Below the prefix where the page is magnified: a number must be seen whole.
  afterPrefix: { minWidth: 130 },
  tall: { paddingVertical: space.m, textAlignVertical: "top" },
  besideSpinner: { paddingRight: space.xxl * 2 },
  spinner: { position: "absolute", right: space.l, top: 0, height: touchSize + 4 },
  focused: { borderColor: color.action, boxShadow: `0 0 0 1px ${color.action}` },
  wrong: { borderColor: color.emergency, boxShadow: `0 0 0 1px ${color.emergency}` },
});
