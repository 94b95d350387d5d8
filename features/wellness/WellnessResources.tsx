/*
 * Offers reading matter by topic, featured pieces first, and opens the tapped one in a sheet above
 * the list. The topic chip goes into the request, so the server narrows the list, while the split
 * into featured and other pieces is made here from the answer. The piece being read is held in
 * state beside the list: a card sets it, and closing the sheet clears it.
 */
import { useState } from "react";
import type { ResourceCategory, WellnessResource } from "@/domain/wellness";
import { useAnswer } from "@/services/load";
import { Chips } from "@/widgets/kit/Chips";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Loaded } from "@/widgets/kit/States";
import { ArticleSheet } from "./ArticleSheet";
import { FeaturedCard, ResourceCard } from "./ResourceCards";

/**
 * Except for "all", the ids go to the server unchanged, and the type holds them to
 * ResourceCategory. The order here is the order of the chips.
 */
const RESOURCE_CATEGORIES: readonly { id: "all" | ResourceCategory; label: string; icon: string }[] = [
  { id: "all", label: "All", icon: "📚" },
  { id: "Anxiety", label: "Anxiety", icon: "😰" },
  { id: "Depression", label: "Depression", icon: "😔" },
  { id: "Stress", label: "Stress", icon: "😤" },
  { id: "Self-Care", label: "Self-Care", icon: "💆" },
];

/** What to read in hard weeks. */
export function WellnessResources() {
  const [category, setCategory] = useState<(typeof RESOURCE_CATEGORIES)[number]["id"]>("all");
  // "all" becomes an empty query and "Stress" becomes { category: "Stress" }. The same load is
  // handed to the screen for refreshing, so a refresh concerns the topic now chosen.
  const load = useAnswer(
    "GET /api/wellness/resources",
    { query: category === "all" ? {} : { category } },
    { take: "resources", doing: "fetching resources", steady: true },
  );
  // Holds the resource itself, so the open article does not depend on the list still containing it
  // after a refresh.
  const [read, setRead] = useState<WellnessResource>();

  return (
    <>
      <Screen title="📚 Resources" subtitle="Learn & grow" refresh={load}>
        <Chips strip label="Topic" options={RESOURCE_CATEGORIES} value={category} onChange={setCategory} />
        <Loaded
          load={load}
          failed="The articles could not be loaded."
          empty={{ icon: "📖", title: "No Resources Yet", text: "Check back soon for helpful content" }}
        >
          {(resources) => {
            // The two filters are exact opposites, so a resource appears in one section and not in
            // both. Of five with two featured, two stand on top and three below. Without a
            // featured one, the upper section is left out along with its heading.
            const featured = resources.filter(({ is_featured }) => is_featured);
            return (
              <>
                {featured.length ? (
                  <Section title="✨ Featured">
                    {featured.map((resource) => (
                      <FeaturedCard key={resource.id} resource={resource} onRead={() => setRead(resource)} />
                    ))}
                  </Section>
                ) : null}
                <Section title="📖 All Articles">
                  {resources
                    .filter(({ is_featured }) => !is_featured)
                    .map((resource) => (
                      <ResourceCard key={resource.id} resource={resource} onRead={() => setRead(resource)} />
                    ))}
                </Section>
              </>
            );
          }}
        </Loaded>
      </Screen>
      {read ? <ArticleSheet article={read} onClose={() => setRead(undefined)} /> : null}
    </>
  );
}
