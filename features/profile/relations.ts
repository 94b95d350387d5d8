/*
 * Chooses the list of relatives that a patient can pick from, by the patient's own gender. A
 * listed gender gets its own kind of spouse ahead of the shared relatives; another value falls
 * back to words that tell no gender.
 */
import type { GENDERS } from "@/domain/profile";

export interface Relation {
  id: string;
  label: string;
  icon: string;
  /** What the choice tells of the dependent. */
  gender?: (typeof GENDERS)[number];
}

const wife: Relation = { id: "wife", label: "Wife", icon: "👩", gender: "Female" };
const husband: Relation = { id: "husband", label: "Husband", icon: "👨", gender: "Male" };
/**
 * One object stands in both kinds of list, so a change made to it shows in each.
 */
const other: Relation = { id: "other", label: "Other", icon: "👤" };

const family: Relation[] = [
  { id: "son", label: "Son", icon: "👦", gender: "Male" },
  { id: "daughter", label: "Daughter", icon: "👧", gender: "Female" },
  { id: "father", label: "Father", icon: "👴", gender: "Male" },
  { id: "mother", label: "Mother", icon: "👵", gender: "Female" },
  { id: "brother", label: "Brother", icon: "👨", gender: "Male" },
  { id: "sister", label: "Sister", icon: "👩", gender: "Female" },
  { id: "grandfather", label: "Grandfather", icon: "👴", gender: "Male" },
  { id: "grandmother", label: "Grandmother", icon: "👵", gender: "Female" },
  other,
];

/**
 * The match is exact: "Male" starts with the wife, while "male" or an empty text finds no key and
 * gets the neutral list.
 */
const RELATIONSHIPS_BY_GENDER: Readonly<Record<string, Relation[]>> = {
  Male: [wife, ...family],
  Female: [husband, ...family],
};

const neutral: Relation[] = [
  { id: "spouse", label: "Spouse", icon: "💑" },
  { id: "child", label: "Child", icon: "👶" },
  { id: "parent", label: "Parent", icon: "👤" },
  { id: "sibling", label: "Sibling", icon: "👥" },
  { id: "grandparent", label: "Grandparent", icon: "👴" },
  other,
];

/** Who a dependent can be to a patient of this gender. */
export const relationsOf = (gender: string) => RELATIONSHIPS_BY_GENDER[gender] ?? neutral;
