import type { Ref } from "react";
import type { Text as NativeText } from "react-native";
import { Text } from "./Text";

interface Props {
  text: string;
  /** A red mark: this must be filled in. */
  required?: boolean;
  ref?: Ref<NativeText>;
}

/** What stands above a field or a choice. */
export const Label = ({ text, required, ref }: Props) => (
  <Text ref={ref} kind="label">
    {text}
    {required ? (
      <Text kind="label" tone="emergency">
        {" *"}
      </Text>
    ) : null}
  </Text>
);
