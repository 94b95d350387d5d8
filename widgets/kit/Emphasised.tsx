import { Text as Inner } from "react-native";
import { Text, type Props as TextProps } from "./Text";

interface Props extends Omit<TextProps, "children"> {
  text: string;
}

/** Sentences in which the parts between asterisks, single or double, are bold. */
export const Emphasised = ({ text, ...rest }: Props) => (
  <Text kind="small" {...rest}>
    {text.split(/\*+/).map((part, i) => (
      <Inner key={i} style={i % 2 ? { fontWeight: "700" } : undefined}>
        {part}
      </Inner>
    ))}
  </Text>
);
