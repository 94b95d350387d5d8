import type { GeoPoint } from "@/domain/geo";
import type { EmptyProps } from "../kit/States";

/** What every doctor, clinic or hospital that is found has. */
export interface Listing {
  id: string;
  name: string;
  address?: string;
  specialty?: string;
  /** Registered with the service. */
  is_zivanta_verified: boolean;
}

/** A switch that leaves only some of the listings. */
export interface Narrowing<Entry> {
  id: string;
  icon?: string;
  label: string;
  /** Said with their number: "(5 online)". */
  counted: string;
  keeps: (entry: Entry) => boolean;
  /** Added to the heading of the list while it is on. */
  note?: string;
}

/** What sets one search around a position apart. */
export interface Directory<Entry extends Listing> {
  title: string;
  placeholder: string;
  loading: string;
  /** Above the list, before the number of those in it. */
  heading: string;
  /** Added to it while keywords narrow the list. */
  smartNote?: string;
  /** Whom a search in plain words is for. */
  context: "doctor" | "hospital";
  find: (around: GeoPoint) => Promise<Entry[]>;
  /** A word of these must begin with what was typed. */
  named: (entry: Entry) => (string | undefined)[];
  /** A word of these must begin with one of the keywords. */
  described: (entry: Entry) => (string | undefined)[];
  /** Fields of medicine to choose one from. */
  fields?: readonly string[];
  narrowings: readonly Narrowing<Entry>[];
  /** Stands in place of an empty list; `smart` while keywords narrow it. */
  empty: (smart: boolean) => EmptyProps;
}

const NEAR_KM = 15;

/** Leaves those that are not far; nobody knows that of a place without a distance. */
export const nearMe = <Entry>(distanceOf: (entry: Entry) => number | null | undefined): Narrowing<Entry> => ({
  id: "near",
  icon: "📍",
  label: `Near Me (within ${NEAR_KM} km)`,
  counted: "nearby",
  keeps: (entry) => (distanceOf(entry) ?? Number.POSITIVE_INFINITY) <= NEAR_KM,
});

export const registeredOnly: Narrowing<Listing> = {
  id: "registered",
  icon: "✓",
  label: "Yorva Zidezu Registered Only",
  counted: "verified",
  keeps: (entry) => entry.is_zivanta_verified,
  note: " — Verified Only",
};

export const ALL_FIELDS = "All";

/** What a person looks for. */
export interface Wanted {
  text: string;
  /** What the text was found to mean. While there are any, they count in its place. */
  keywords: readonly string[];
  field: string;
  /** The ids of the narrowings that are on. */
  on: readonly string[];
}

/** Its words between single blanks, so that what is looked for is found where a word begins. */
const spaced = (text: string) =>
  ` ${text
    .toLowerCase()
    .replace(/[^\p{L}\p{M}\p{N}]+/gu, " ")
    .trimStart()}`;

/** Those that fit all that is wanted, in their order. */
export function fitting<Entry extends Listing>(
  entries: readonly Entry[],
  { named, described, narrowings }: Directory<Entry>,
  { text, keywords, field, on }: Wanted,
) {
  const words = (keywords.length ? keywords : [text]).map(spaced);
  const says = (entry: Entry) => {
    const all = (keywords.length ? described : named)(entry).map((one = "") => `${spaced(one)} `);
    return words.some((word) => all.some((one) => one.includes(word)));
  };
  const kept = narrowings.filter(({ id }) => on.includes(id));
  return entries.filter(
    (entry) =>
      says(entry) &&
      (field === ALL_FIELDS || entry.specialty === field) &&
      kept.every(({ keeps }) => keeps(entry)),
  );
}
