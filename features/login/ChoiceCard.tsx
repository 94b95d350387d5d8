import { color, tintOf } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Spinner } from "@/widgets/kit/Spinner";

interface Props {
  icon: string;
  title: string;
  subtitle: string;
  onPress: () => void;
  /** Drawn in the colour of the company area. */
  company?: boolean;
  /** It was chosen, and the next step is on its way. */
  busy?: boolean;
}

/** One of two ways into the app. */
export function ChoiceCard({ company, busy, ...card }: Props) {
  const tone = company ? "company" : "action";
  return (
    <Card
      {...card}
      tint={tintOf(tone)}
      tone={tone}
      right={busy ? <Spinner tone={tone} /> : undefined}
      style={{ borderColor: color[tone], borderWidth: 1.5 }}
    />
  );
}
