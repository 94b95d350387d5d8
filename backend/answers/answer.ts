import type { SuggestedAction } from "@/domain/assistant";
import type { TopicId } from "@/domain/symptoms/topics";
import type { Stage } from "@/domain/symptoms/understand";
import type { Medicine } from "../knowledge/medicines/classes";
import type { Condition } from "../knowledge/medicines/conditions";
import type { Known } from "../knowledge/person/know";
import type { TestValue } from "../knowledge/person/signs";

/** What a chat says to a message. Each chat shows as much of it as it can. */
export interface Answer {
  text: string;
  /** In an emergency help comes first; "urgent" needs a doctor today, "attention" one in the next days. */
  urgency: "normal" | "attention" | "urgent" | "emergency";
  /** What it is about; conversations are named after it. */
  topic?: TopicId | "emergency";
  /** What people may say next, as they would say it. */
  replies?: readonly string[];
  /** Screens that help further. */
  ways?: readonly SuggestedAction[];
  /** Something that may be better or worse tomorrow. */
  isComplaint?: boolean;
}

/** Whom an answer is for. It is asked for what it needs only. */
export interface Listener {
  /** What they have said before, oldest first. */
  before: readonly string[];
  known: () => Known;
  /** In words, as "Metformin 500 mg". */
  medicines: () => readonly string[];
  allergies: () => readonly string[];
  conditions: () => readonly Condition[];
  /** Their newest result of each test. */
  tests: () => readonly TestValue[];
}

/** What somebody asks about a relative has nothing to do with what is known of them. */
export const isAboutOthers = (text: string) =>
  /\b(?:my|our|mer[aei]|hamar[aei]) (?:\w+ )?(?:son|daughter|child|kid|baby|mother|mom|mummy|father|dad|papa|wife|husband|brother|sister|parents?|friend|uncle|aunt|grand\w+|bet[aei]|bach\w+|maa|pita|pati|patni|bhai|behen|dad[ai]|nan[ai])\b/i.test(
    text,
  );

/** A pregnancy or a birth that is known, where somebody writes of themselves. */
export const stageIn =
  ({ known }: Pick<Listener, "known">) =>
  (text: string): Stage | undefined => {
    if (isAboutOthers(text)) return undefined;
    const { has } = known();
    return has("pregnant") ? "pregnant" : has("newMother") ? "postpartum" : undefined;
  };

const grades = ["normal", "attention", "urgent", "emergency"] as const;

export const worseOf = (...urgencies: Answer["urgency"][]): Answer["urgency"] =>
  grades[Math.max(...urgencies.map((urgency) => grades.indexOf(urgency)))]!;

export const medicineNames = (medicines: readonly Medicine[]) =>
  medicines.map(({ name }) => name).join(" + ");
