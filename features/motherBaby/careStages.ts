/*
 * Holds the wording and colours of the four care stages, and sums up in one line how a journey
 * stands. The order of the array is part of its meaning, so a new stage belongs at its place in
 * time and not at the end. `journeyStatusOf` does not look into the list: it works from the fields
 * of the summary alone.
 */
import type { JourneySummary, JourneyType } from "@/domain/motherBaby";

/** The stages from the wish for a child to a child, in their order. */
export const CARE_STAGES: readonly {
  /**
   * Occurs once per type, so a stage can be matched with its journey by it.
   */
  type: JourneyType;
  icon: string;
  title: string;
  subtitle: string;
  /**
   * The strong colour, for the badge and for words.
   */
  accent: string;
  /**
   * The pale partner of `accent`, laid behind the whole card.
   */
  tint: string;
  description: string;
  features: readonly string[];
}[] = [
  {
    type: "pre_pregnancy",
    icon: "🌸",
    title: "Pre-Pregnancy Planning",
    subtitle: "Conception & Fertility",
    accent: "#7B1FA2",
    tint: "#F3E5F5",
    description:
      "Optimize your health before conception with pre-pregnancy checkups, nutrition, and lifestyle guidance.",
    features: [
      "Preconception checkups",
      "Fertility tracking",
      "Folic acid guidance",
      "Lifestyle optimization",
    ],
  },
  {
    type: "pregnancy",
    icon: "🤰",
    title: "Pregnancy Journey",
    subtitle: "Week-by-Week Care",
    accent: "#C2185B",
    tint: "#FCE4EC",
    description:
      "Track your pregnancy week-by-week with personalized checkups, tests, and development milestones.",
    features: ["40-week tracking", "Prenatal tests schedule", "Baby development", "Warning signs alerts"],
  },
  {
    type: "postpartum",
    icon: "🤱",
    title: "Postpartum Recovery",
    subtitle: "New Mom Care",
    accent: "#388E3C",
    tint: "#E8F5E9",
    description: "Navigate the crucial 6-week recovery period with physical and emotional support guidance.",
    features: ["Recovery milestones", "Breastfeeding support", "Mental health check", "Doctor follow-ups"],
  },
  {
    type: "baby_tracking",
    icon: "👶",
    title: "Baby Development",
    subtitle: "Month-by-Month Growth",
    accent: "#1976D2",
    tint: "#E3F2FD",
    description:
      "Monitor your baby's growth from newborn to 10 years with vaccinations and developmental milestones.",
    features: ["IAP vaccination schedule", "Growth milestones", "Feeding guidelines", "Development tracking"],
  },
];

/** Where a journey stands, in a line. */
export function journeyStatusOf({
  journey_type,
  current_week,
  current_month,
  days_to_due,
  baby_name,
}: JourneySummary) {
  // Week 12 with 196 days left reads "Week 12 • 196 days to go". Without a week, or with week 0, a
  // pregnancy falls through to the general line. `days_to_due` is printed unchecked, so it has to
  // be there whenever the week is.
  if (journey_type === "pregnancy" && current_week) return `Week ${current_week} • ${days_to_due} days to go`;
  // Compared with null and not tested for truth, because month 0 is a real month: a newborn
  // without a name reads "Month 0 • Baby".
  if (journey_type === "baby_tracking" && current_month !== null)
    return `Month ${current_month} • ${baby_name || "Baby"}`;
  // Planning and postpartum end here in any case, the other two when their number is missing.
  return "Active Journey";
}
