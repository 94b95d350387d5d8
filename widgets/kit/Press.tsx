import type { ReactNode, Ref } from "react";
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type View,
  type ViewStyle,
} from "react-native";
import { radius, touchSize } from "@/platform/theme";

interface Props extends Omit<PressableProps, "style" | "children"> {
  /** What a screen reader says; without it, the texts inside. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<View>;
}

interface KeyEvent {
  key: string;
  currentTarget: { click(): void };
  preventDefault(): void;
}

/** In a browser the toolkit answers the space bar on buttons only; boxes, radios, tabs and switches go by it too. */
const pressOnSpace = {
  onKeyDown(event: KeyEvent) {
    if (event.key !== " ") return;
    event.preventDefault();
    event.currentTarget.click();
  },
};

/** Anything that can be tapped: large enough for a thumb, and answering the touch at once. */
export const Press = ({ label, role = "button", style, disabled, ...rest }: Props) => (
  <Pressable
    role={role}
    accessibilityLabel={label}
    aria-disabled={disabled ?? undefined}
    disabled={disabled}
    {...(role === "button" || role === "link" ? undefined : pressOnSpace)}
    {...rest}
    style={({ pressed }) => [styles.touch, disabled && styles.disabled, style, pressed && styles.pressed]}
  />
);

const styles = StyleSheet.create({
  // The curve is that of the frame which shows the keyboard's place.
  touch: {
    minHeight: touchSize,
    minWidth: touchSize,
    justifyContent: "center",
    borderRadius: radius.small,
  },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.5 },
});
