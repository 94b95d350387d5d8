/*
 * Prints a screening's id and its local date and time on separate centred lines.
 */
import { Text } from "@/widgets/kit/Text";

interface Props {
  id: string;
  /** ISO 8601. */
  moment: string;
}

export const ScreeningFoot = ({ id, moment }: Props) => (
  <Text kind="tiny" tone="dim" center>
    {`Screening ID\n${id}\n${new Date(moment).toLocaleString()}`}
  </Text>
);
