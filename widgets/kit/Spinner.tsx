import { ActivityIndicator, type StyleProp, type ViewStyle } from "react-native";
import { color } from "@/platform/theme";
import type { Props as TextProps } from "./Text";

interface Props {
  tone?: NonNullable<TextProps["tone"]>;
  large?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Something is under way; what that is, or `aria-busy`, says it to who does not see it. */
export const Spinner = ({ tone = "action", large, style }: Props) => (
  <ActivityIndicator aria-hidden size={large ? "large" : "small"} color={color[tone]} style={style} />
);
