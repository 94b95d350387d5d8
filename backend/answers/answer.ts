import type { ActionData, SuggestedAction } from "@/domain/assistant";
import type { TopicId } from "@/domain/symptoms/topics";
import type { Stage } from "@/domain/symptoms/understand";
import type { PersonsHealth } from "../health/health";
import type { Medicine } from "../knowledge/medicines/classes";
import type { Condition } from "../knowledge/medicines/conditions";
import type { Known } from "../knowledge/person/know";
import type { TestValue } from "../knowledge/person/signs";
import type { Whom } from "./whom";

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
  /** What was found or done for the person. */
  cards?: readonly ActionData[];
  /** Something that may be better or worse tomorrow. */
  isComplaint?: boolean;
}

/** Who asks, and what is known of whoever they ask about. It is asked for what it needs only. */
export interface Listener {
  /** What they have said before, oldest first. */
  before: readonly string[];
  /** The pregnancy or birth that counts for a text of theirs. */
  stageOf: (text: string) => Stage | undefined;
  /** The same for whoever another text is about. */
  of: (text: string) => Listener;
  whom: Whom;
  known: () => Known;
  /** In words, as "Metformin 500 mg". */
  medicines: () => readonly string[];
  allergies: () => readonly string[];
  conditions: () => readonly Condition[];
  bloodGroup: () => string | undefined;
  /** Of whoever writes. */
  pregnancy: () => { week: number; due: string } | undefined;
  /** Their newest result of each test. */
  tests: () => readonly TestValue[];
  /** Nothing of somebody who is not of the family. */
  health: () => PersonsHealth | undefined;
}

const grades = ["normal", "attention", "urgent", "emergency"] as const;

export const worseOf = (...urgencies: Answer["urgency"][]): Answer["urgency"] =>
  grades[Math.max(...urgencies.map((urgency) => grades.indexOf(urgency)))]!;

export const medicineNames = (medicines: readonly Medicine[]) =>
  medicines.map(({ name }) => name).join(" + ");

/** Where one thing that is said ends, and another begins. */
export const CLAUSES = /[?.!;,]\s+|\b(?:and|aur|but|lekin)\b(?: also\b| bhi\b)?/i;

/** A medicine whose name nobody says. */
export const isMedicine =
  /\b(?:goli\w*|tablets?|medicines?|medications?|pills?|da[vw]a\w*|syrup|capsules?|insulin|injections?|antibiotics?|dose)\b/i;
