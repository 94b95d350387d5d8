import { dateOf } from "@/domain/date";
import { MOOD_SCALE, type MoodEntry } from "@/domain/wellness";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";

const dayText = new Intl.DateTimeFormat("en-IN", { day: "numeric", month: "short" });

/** One entry of the journal, in short. */
export const MoodCard = ({ entry }: { entry: MoodEntry }) => (
  <Card
    icon={entry.mood_emoji || "😐"}
    title={entry.mood_label}
    subtitle={dayText.format(dateOf(entry.entry_date))}
    right={
      <Badge
        text={`${entry.mood_score}/5`}
        hue={MOOD_SCALE.find(({ score }) => score === entry.mood_score)?.color}
      />
    }
  >
    {entry.journal_text ? (
      <Text numberOfLines={2} style={{ fontStyle: "italic" }}>
        {entry.journal_text}
      </Text>
    ) : null}
    {entry.factors.length ? <Tags words={entry.factors.slice(0, 3)} /> : null}
  </Card>
);
