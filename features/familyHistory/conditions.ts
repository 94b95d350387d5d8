/*
 * Searches the condition catalogue and builds entries for conditions that it lacks.
 */
import { ALL_CONDITIONS, type FamilyHistoryCondition } from "@/domain/familyHistory";

/** By name or category, as typed. */
export const getFilteredConditions = (search: string) => {
  // Only the case is evened out: a trailing blank counts, so "asthma " finds nothing.
  const wanted = search.toLowerCase();
  return ALL_CONDITIONS.filter(
    ({ name, category }) => name.toLowerCase().includes(wanted) || category.toLowerCase().includes(wanted),
  );
};

/**
 * The id comes from the clock in milliseconds.
 */
export const customCondition = (name: string): FamilyHistoryCondition => ({
  id: `other_${Date.now()}`,
  name: name.trim(),
  icon: "📋",
  isCustom: true,
  ageOfOnset: "",
});
