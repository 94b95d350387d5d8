import { Text } from "./Text";

interface Props {
  text: string;
  /** A red mark: this must be filled in. */
  required?: boolean;
}

/** What stands above a field or a choice. */
export const Label = ({ text, required }: Props) => (
  <Text kind="label">
    {text}
    {required ? (
      <Text kind="label" tone="emergency">
        {" *"}
      </Text>
    ) : null}
  </Text>
);
