/*
 * Shows helplines grouped by category, with a chip strip that narrows the page to one category.
 * The list comes from the server's answer or, while there is none, from the bundled one, and
 * chips, headings and cards are all derived from that same list on each render. The chosen chip is
 * the one piece of state kept here. The emergency button in the header dials 112 at once, whereas
 * a card asks before it dials.
 */
import { useState } from "react";
import { HELPLINES } from "@/domain/helplines";
import { dial } from "@/platform/links";
import { useAnswer } from "@/services/load";
import { Button } from "@/widgets/kit/Button";
import { Chips } from "@/widgets/kit/Chips";
import { Notice } from "@/widgets/kit/Notice";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Empty } from "@/widgets/kit/States";
import { HelplineCard } from "./HelplineCard";

/**
 * The keys must equal the category text of a helpline letter for letter, since the lookup is
 * exact. A category without an entry still gets its chip and section, with the 📞 of iconOf.
 */
const HELPLINE_CATEGORY_ICONS: Record<string, string> = {
  "General Mental Zidezu": "🧠",
  "Suicide Prevention": "❤️",
  "Women Safety": "👩",
  "Child Helpline": "👶",
  "Senior Citizens": "👴",
  Addiction: "💊",
};
const iconOf = (category: string) => HELPLINE_CATEGORY_ICONS[category] ?? "📞";

/** Whom to call in a crisis. Nobody waits for a network here: the numbers that the app came with stand at once. */
export function CrisisHelplines() {
  const { data } = useAnswer(
    "GET /api/wellness/helplines",
    {},
    { take: "helplines", doing: "fetching helplines" },
  );
  // Only a missing answer falls back to the bundled list. An empty list from the server is kept as
  // it is, and the page then shows its empty state.
  const helplines = data ?? HELPLINES;
  const [chosen, setChosen] = useState("All");
  // A Set keeps the order of first appearance, so the order of the helplines decides the order of
  // chips and sections: categories A, B, A give A, B.
  const categories = [...new Set(helplines.map(({ category }) => category))];
  // "All" is a chip and not a category, so it lets every category through. Nothing remains when
  // the list is empty or when the chosen category does not occur in it, and the empty state covers
  // both.
  const shown = categories.filter((category) => chosen === "All" || chosen === category);

  return (
    <Screen
      title="🆘 Crisis Helplines"
      subtitle="24/7 Support Available"
      right={<Button small kind="emergency" title="📞 112" onPress={() => dial("112")} />}
    >
      <Notice
        tone="emergency"
        icon="⚠️"
        title="Need immediate help?"
        text="These helplines are confidential and free"
      />
      <Chips
        strip
        label="Kind of helpline"
        options={[
          "All",
          ...categories.map((category) => ({ id: category, label: category, icon: iconOf(category) })),
        ]}
        value={chosen}
        onChange={setChosen}
      />
      {shown.length ? null : (
        <Empty icon="📞" title="No Helplines Available" text="Please check back later" />
      )}
      {shown.map((category) => (
        <Section key={category} title={`${iconOf(category)} ${category}`}>
          {helplines
            .filter((helpline) => helpline.category === category)
            .map((helpline) => (
              <HelplineCard key={helpline.id} helpline={helpline} />
            ))}
        </Section>
      ))}
      <Notice
        tone="emergency"
        text="If you are in immediate danger, please call emergency services (112) or go to the nearest emergency room."
      />
    </Screen>
  );
}
