import { dayAndTimeText } from "@/domain/date";
import { Text } from "@/widgets/kit/Text";

interface Props {
  id: string;
  /** ISO 8601. */
  moment: string;
}

export const ScreeningFoot = ({ id, moment }: Props) => (
  <Text kind="tiny" tone="dim" center>
    {`Screening ID\n${id}\n${dayAndTimeText(moment)}`}
  </Text>
);
