/*
 * Shows one mood entry as a card, with its score as a badge and its journal text cut to two lines
 * until it is tapped. Each card keeps for itself whether it is opened.
 */
import { useState } from "react";
import { dateOf } from "@/domain/date";
import { MOOD_SCALE, type MoodEntry } from "@/domain/wellness";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Press } from "@/widgets/kit/Press";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";

/**
 * Built once for all cards, as creating a formatter is costly compared with using it. It gives day
 * and month without the year, such as "5 Mar".
 */
const dayText = new Intl.DateTimeFormat("en-IN", { day: "numeric", month: "short" });

/** One entry of the journal, in short; a tap on its text shows all of it. */
export function MoodCard({ entry }: { entry: MoodEntry }) {
  const [isWhole, setWhole] = useState(false);
  // An empty emoji falls back to 😐 just as a missing one does. A score that is not on the scale
  // leaves the badge without a hue, and of five factors the first three are shown.
  return (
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
        <Press aria-expanded={isWhole} onPress={() => setWhole(!isWhole)}>
          <Text numberOfLines={isWhole ? undefined : 2} style={{ fontStyle: "italic" }}>
            {entry.journal_text}
          </Text>
        </Press>
      ) : null}
      {entry.factors.length ? <Tags words={entry.factors.slice(0, 3)} /> : null}
    </Card>
  );
}
