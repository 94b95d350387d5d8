import { createCache } from "@/domain/cache";
import type { DrugInteraction, DrugInteractionResult, MedicationProfile } from "@/domain/drugCheck";
import { MEDICINE_CLASSES } from "./classes";
import { findMedicines, foodsIn, packetsIn, plain } from "./find";
import { isOne, type Thing } from "./groups";
import { GENERAL_ADVICE, HARMS, INTERACTIONS, ONE_IS_ENOUGH, SEVERITIES } from "./interactions";

type Effect = Omit<DrugInteraction, "drug_a" | "drug_b">;

const shortName = ({ name, class: kind }: Thing) => (kind ? name.replace(/ \(.*/, "") : name.toLowerCase());

/** What two things do to each other. */
export function effectOf(one: Thing, other: Thing): Effect | undefined {
  for (const severity of [...SEVERITIES].reverse()) {
    for (const { pair, harm, what, advice } of INTERACTIONS[severity] ?? []) {
      const straight = isOne(one, pair[0]) && isOne(other, pair[1]);
      if (!straight && !(isOne(other, pair[0]) && isOne(one, pair[1]))) continue;
      const [first, second] = straight ? [one, other] : [other, one];
      const named = (text: string) =>
        text.replaceAll("{a}", shortName(first)).replaceAll("{b}", shortName(second));
      return { ...HARMS[harm], severity, description: named(what), recommendation: named(advice) };
    }
  }
  if (one.class && one.class === other.class && ONE_IS_ENOUGH.includes(one.class)) {
    return {
      type: "two of a kind",
      severity: "moderate",
      description: `Both are of the same kind: ${MEDICINE_CLASSES[one.class].name}. One is usually enough.`,
      recommendation: "Ask your doctor which one you should take. Until then, do not stop both.",
    };
  }
}

/** The same medicine in two packets. Two insulins go together, and vitamins do no harm. */
function doubled({ name, class: kind }: Thing): Effect | undefined {
  if (!kind || ["insulin", "vitamin", "mineral"].includes(kind)) return;
  const grave = ["paracetamol", "painkiller", "opioid", "calmer"].includes(kind);
  return {
    type: "double dose",
    severity: grave ? "severe" : "moderate",
    description: `Both hold the same medicine: ${name}.`,
    recommendation: grave ? "Take only one of them." : "Ask your doctor or chemist before the next dose.",
  };
}

/** Each of the listed names with all that is in it. */
const packetsOf = (names: readonly string[]) =>
  names.flatMap((listed) => {
    const found: (readonly Thing[])[] = packetsIn(listed);
    return (found.length ? found : [foodsIn(listed)]).map((holds) => ({ listed, holds }));
  });

type Packet = ReturnType<typeof packetsOf>[number];

/** "Ecosprin AV (Aspirin)": the name on the list, and what in it is meant. */
const label = ({ listed }: Packet, thing: Thing) =>
  labels(`${listed}\n${thing.name}`, () =>
    plain(listed).includes(plain(shortName(thing))) ? listed : `${listed} (${shortName(thing)})`,
  );
const labels = createCache<string>(5000);

/** What two do to each other is the same on every list; a long one has many pairs. */
const effects = createCache<Effect | "none">(20_000);
const effectBetween = (a: Thing, b: Thing) => {
  const effect = effects(`${a.name}, ${b.name}`, () => effectOf(a, b) ?? "none");
  return effect === "none" ? undefined : effect;
};

/** Whether a name is that of drops or a cream */
export const isPutOn = (name: string) => /\b(?:drops|cream|ointment|gel|lotion)\b/i.test(name);

const between = (packet: Packet, other: Packet): DrugInteraction[] =>
  packet.holds.flatMap((a) =>
    other.holds.flatMap((b) => {
      // The usual drops after an operation on the eye harm no tendon.
      const areBoth = isPutOn(packet.listed) && isPutOn(other.listed);
      const effect = a.name === b.name ? doubled(a) : areBoth ? undefined : effectBetween(a, b);
      return effect ? [{ drug_a: label(packet, a), drug_b: label(other, b), ...effect }] : [];
    }),
  );

const gravestFirst = (found: DrugInteraction[]) =>
  found.sort((a, b) => SEVERITIES.indexOf(b.severity) - SEVERITIES.indexOf(a.severity));

/**
 * What the listed medicines, foods and herbs do to each other, gravest first. Names that `findMedicines` does not
 * know are left out: say so.
 */
export function interactionsOf(names: readonly string[]): DrugInteraction[] {
  const packets = packetsOf(names);
  return gravestFirst(
    packets.flatMap((packet, at) => packets.slice(at + 1).flatMap((other) => between(packet, other))),
  );
}

/** The interactions between `names` and `others`, without those within either list. */
export const interactionsWith = (names: readonly string[], others: readonly string[]): DrugInteraction[] => {
  const taken = packetsOf(others);
  return gravestFirst(packetsOf(names).flatMap((packet) => taken.flatMap((other) => between(packet, other))));
};

/** What new medicines do beside others: each severe danger, or the gravest of the lesser ones. */
export function dangerOf(added: readonly string[], others: readonly string[]): string | undefined {
  const isAtLeast = (least: (typeof SEVERITIES)[number]) => (one: DrugInteraction) =>
    SEVERITIES.indexOf(one.severity) >= SEVERITIES.indexOf(least);
  const found = interactionsOf([...added, ...others]).filter(
    (one) => isAtLeast("moderate")(one) && added.some((name) => one.drug_a.startsWith(name)),
  );
  const severe = found.filter(isAtLeast("severe"));
  // What is said of several pairs is said once.
  const pairs = new Map<string, string[]>();
  for (const { drug_a, drug_b, description, recommendation } of severe.length ? severe : found.slice(0, 1)) {
    const text = `${description} ${recommendation}`;
    pairs.set(text, [...(pairs.get(text) ?? []), `${drug_a} and ${drug_b}`]);
  }
  return [...pairs].map(([text, named]) => `${named.join("; ")}: ${text}`).join("\n\n") || undefined;
}

const RISKS = {
  safe: "safe",
  mild: "low",
  moderate: "moderate",
  severe: "high",
  critical: "critical",
} as const;

const SUMMARIES = {
  safe: "We know of nothing that these do to each other.",
  mild: "These go together, with a little care.",
  moderate: "Talk to your doctor or chemist about these before the next doses.",
  severe: "Some of these can harm you together. Call your doctor today.",
  critical: "Some of these are dangerous together. Call your doctor before you take another dose.",
} as const;

/** A line of the person's list, with what is known about it. */
function profileOf(listed: string): MedicationProfile {
  const holds = findMedicines(listed);
  if (!holds.length) return { name: listed };
  const kinds = holds.map((medicine) => MEDICINE_CLASSES[medicine.class]);
  return {
    name: listed,
    generic_name: holds.map(({ name }) => name).join(" + "),
    drug_class: [...new Set(kinds.map(({ name }) => name))].join(", "),
    common_uses: [...new Set(holds.map((medicine, at) => medicine.uses ?? kinds[at]!.uses))].join("; "),
  };
}

interface AgainstThem {
  /** What somebody lives with forbids some of them: a pregnancy, an allergy, weak kidneys. */
  flags?: readonly string[];
  /** To be asked about. */
  doubts?: readonly string[];
}

/** A whole list of medicines, judged. With a name that is not known it is never called safe. */
export function checkMedicines(
  names: readonly string[],
  { flags = [], doubts = [] }: AgainstThem = {},
): DrugInteractionResult {
  const interactions = interactionsOf(names);
  const [gravest] = interactions;
  const unknown = names.filter((name) => !findMedicines(name).length && !foodsIn(name).length);
  const notKnown = unknown.length
    ? `We do not know ${unknown.join(", ")}. Ask your doctor or chemist whether it goes with the others.`
    : "";
  // What goes together may still be wrong for whoever takes it.
  const worst = gravest?.severity ?? (doubts.length && !notKnown ? "mild" : "safe");
  const isGrave = SEVERITIES.indexOf(worst) >= SEVERITIES.indexOf("moderate");
  if (flags.length)
    return {
      ...checkMedicines(names),
      overall_risk: worst === "critical" ? "critical" : "high",
      overall_summary: "Do you take these yourself? Then call your doctor before the next dose.",
      consult_doctor: true,
      consult_reason: [...flags, ...doubts].join("\n"),
    };
  const reasons = [
    isGrave ? `${gravest!.drug_a} and ${gravest!.drug_b}: ${gravest!.recommendation}` : notKnown,
    ...doubts,
  ].filter(Boolean);
  return {
    overall_risk: worst === "safe" && notKnown ? undefined : RISKS[worst],
    medication_count: names.length,
    interaction_count: interactions.length,
    overall_summary: [worst === "safe" && notKnown ? "" : SUMMARIES[worst], notKnown]
      .filter(Boolean)
      .join(" "),
    consult_doctor: reasons.length > 0,
    consult_reason: reasons.join("\n") || undefined,
    medications: names.map(profileOf),
    interactions,
    general_advice: [...GENERAL_ADVICE],
  };
}
