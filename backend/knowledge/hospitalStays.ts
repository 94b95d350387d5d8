/*
 * Describes a hospital stay as a row of timed steps, with the words that patient and family get to
 * read at each. Every step carries a status and, except for the last, how long it lasts; the
 * position in the row therefore follows from the time that has passed. An emergency takes 30
 * minutes, 4 hours, 16 hours and 4 hours, so discharge comes after 24.5 hours; a planned operation
 * gets there after 29.5. Waiting for the patient to arrive is a step of its own, outside both
 * rows. The medicines and vital signs at the end are fixed values, and whoever uses the vitals
 * adds the time of recording.
 */
import type { AdmissionMedication, AdmissionStatus, AdmissionVitals } from "@/domain/hospital";
import { hour, minute } from "../clock";
import type { Step } from "../progress";

/** Something that happens to a patient in a hospital, with what it means for them and their family. */
export interface StayStep extends Step<AdmissionStatus> {
  /**
   * Tells apart steps that share a status: each kind of stay has two in a row that are
   * "in_treatment".
   */
  title: string;
  description: string;
  /**
   * A desk, a team or a role, not a person's name.
   */
  by: string;
  /**
   * Set on one step in each kind of stay, and not tied to a status: in an emergency it is the
   * "admitted" step, with a planned operation the first "in_treatment" one. Missing means no.
   */
  isCritical?: boolean;
}

/** Before a patient who comes by themselves is there. */
export const onTheWay: StayStep = {
  status: "pending",
  lasts: 10 * minute,
  title: "The hospital expects you",
  description:
    "Go there now and show your token number at the emergency desk. Is there danger to life, or no way to get there? Call 112.",
  by: "Emergency desk",
};

/**
 * Both kinds of stay end with these same two objects, so a change here shows in both. The last has
 * no duration because nothing follows it: it must stay at the end.
 */
const goingHome: StayStep[] = [
  {
    status: "discharge_pending",
    lasts: 4 * hour,
    title: "The discharge is being prepared",
    description:
      "Ask for the discharge summary, a list of all medicines, the day of the next check-up, and which signs must bring you back at once.",
    by: "Ward desk",
  },
  { status: "discharged", title: "Discharged", description: "The patient has gone home.", by: "Ward desk" },
];

/**
 * How each kind of stay goes. A kind of booking that leads to one ends with these steps:
 *
 *     steps: () => [{ status: "booked", lasts: 5 * day }, ...hospitalStays.elective_surgery]
 */
export const hospitalStays = {
  emergency: [
    {
      status: "registered",
      lasts: 2 * minute,
      title: "Arrived at the hospital",
      description: "Keep a photo ID, the insurance card and a list of all medicines ready.",
      by: "Emergency desk",
    },
    {
      status: "admitted",
      lasts: 28 * minute,
      title: "Under close watch",
      description:
        "Heart, breathing and blood pressure are watched without a break. This is usual in the first hours.",
      by: "Emergency team",
      isCritical: true,
    },
    {
      status: "in_treatment",
      lasts: 4 * hour,
      title: "Moved to the ward",
      description:
        "Press the call bell at once for new pain, trouble breathing, bleeding or confusion. It may be for nothing: press it all the same.",
      by: "Ward nurse",
    },
    {
      status: "in_treatment",
      lasts: 16 * hour,
      title: "The doctor's round",
      description: "Ask what the tests have shown, what comes next, and how long the stay may be.",
      by: "Treating doctor",
    },
    ...goingHome,
  ],
  elective_surgery: [
    {
      status: "registered",
      lasts: 30 * minute,
      title: "Arrived at the hospital",
      description: "Keep a photo ID, the insurance card, all reports and a list of all medicines ready.",
      by: "Admission desk",
    },
    {
      status: "admitted",
      lasts: 4 * hour,
      title: "Getting ready for the operation",
      description:
        "Eat and drink only what the team allows. Tell them about every allergy, every medicine, and a cold or fever.",
      by: "Ward nurse",
    },
    {
      status: "in_treatment",
      lasts: 3 * hour,
      title: "In the operating theatre",
      description: "The family can wait outside. The surgeon comes out to them when the operation is over.",
      by: "Surgical team",
      isCritical: true,
    },
    {
      status: "in_treatment",
      lasts: 18 * hour,
      title: "Back on the ward",
      description:
        "Ask for pain relief before the pain gets strong. Press the call bell at once for bleeding, fever, trouble breathing or pain in a leg.",
      by: "Ward nurse",
    },
    ...goingHome,
  ],
} as const satisfies Record<string, readonly StayStep[]>;

/**
 * Follows the keys above, so a new kind of stay is allowed here as soon as it has its steps.
 */
export type StayKind = keyof typeof hospitalStays;

/** What every ward gives. What it is and how much only the chart at the bed can say. */
export const wardMedicines: AdmissionMedication[] = [
  {
    name: "Drip",
    dosage: "As on the chart",
    frequency: "Through the day",
    instructions: "Call the nurse if the arm hurts or swells.",
  },
  {
    name: "Pain relief",
    dosage: "As on the chart",
    frequency: "When it is needed",
    instructions: "Ask for it before the pain gets strong.",
  },
  {
    name: "Your own medicines",
    dosage: "As the doctor here decides",
    frequency: "Ask at each round",
    instructions: "Show the doctor all that you take at home, and take nothing by yourself.",
  },
];

/** What a healthy adult at rest may have. */
export const usualVitals: Omit<AdmissionVitals, "recorded_at"> = {
  bp: "118/76",
  bp_systolic: 118,
  bp_diastolic: 76,
  pulse: 76,
  temperature: 98.4,
  spo2: 98,
};
