import { Text } from "./Text";

interface Props {
  /** Names it to the field that it describes. */
  id?: string;
  error?: string;
  hint?: string;
}

/** What stands below a field or a choice: what is wrong with it, else a help. */
export const Hint = ({ id, error, hint }: Props) =>
  error || hint ? (
    <Text nativeID={id} kind="small" tone={error ? "emergency" : "dim"} role={error ? "alert" : undefined}>
      {error || hint}
    </Text>
  ) : null;
