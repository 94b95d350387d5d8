/*
 * Holds the health score's content as plain data: the parts it is made of, the tiers its total
 * falls into and the badges given along the way. The score code walks these lists and does the
 * arithmetic, so an entry changed here changes points, suggestions or badges without any change
 * there. A part's share is 100 divided by the number of parts, and the first tier whose `from` the
 * total reaches is taken, which is why tiers must run from high to low and end at 0.
 */
import type { HealthTier, Nudge, ScoreKey } from "@/domain/healthScore";

/**
 * One slice of the score. Points are rounded down to whole numbers, and a part is complete only
 * when they equal its full share, so the number of parts must divide 100: ten give 10 each, while
 * eleven would give 9.09, which no rounded value can equal. The texts in `begun` are laid over
 * those in `nudge`, with points set to 0; the priority stays that of `nudge`.
 */
interface Part {
  /**
   * Must be unique: facts are gathered under it and a nudge finds its part by it, so a second part
   * with the same key would share the facts and show the first one's texts.
   */
  key: ScoreKey;
  icon: string;
  label: string;
  /**
   * Shown in the breakdown whether or not the part is complete, unlike the nudge.
   */
  description: string;
  /** What is suggested while the part is not complete. It leads to a screen that no score locks. */
  nudge: Required<Pick<Nudge, "title" | "message" | "action" | "priority">>;
  /** Said instead while only time is missing. */
  begun?: Pick<Nudge, "title" | "message" | "action">;
}

/**
 * Shared by the four parts that this one screen can fill, so a moved screen is changed in one
 * place.
 */
const questionnaire = "/main/health-questionnaire";

/** Ten parts of equal weight. */
export const parts: Part[] = [
  {
    key: "basicProfile",
    icon: "👤",
    label: "Basic Profile",
    description: "Your name, age and gender",
    nudge: {
      title: "Tell us who you are",
      message: "Good advice depends on your age and gender.",
      action: questionnaire,
      priority: "high",
    },
  },
  {
    key: "bodyMetrics",
    icon: "📏",
    label: "Height & Weight",
    description: "Your height and your weight",
    nudge: {
      title: "Add your height and weight",
      message: "Doses and risks depend on them.",
      action: questionnaire,
      priority: "medium",
    },
  },
  {
    key: "medicalConditions",
    icon: "🩺",
    label: "Medical Conditions",
    description: "What you live with, or that it is nothing",
    nudge: {
      title: "Any medical conditions?",
      message: "Helpers need to know, also when there are none.",
      action: questionnaire,
      priority: "high",
    },
  },
  {
    key: "medications",
    icon: "💊",
    label: "Medications",
    description: "Your medicines, or none in your saved profile",
    nudge: {
      title: "List your medicines",
      message: "We remind you of every dose.",
      action: "/main/medications",
      priority: "high",
    },
  },
  {
    key: "familyHistory",
    icon: "👨‍👩‍👧",
    label: "Family History",
    description: "Illnesses of your close relatives",
    nudge: {
      title: "Add your family history",
      message: "Some risks run in families.",
      action: "/main/health-command-center/family-history",
      priority: "medium",
    },
  },
  {
    key: "lifestyle",
    icon: "🏃",
    label: "Lifestyle",
    description: "Your sleep, food, exercise and habits",
    nudge: {
      title: "Answer the questionnaire",
      message: "Five short steps about your daily life.",
      action: questionnaire,
      priority: "medium",
    },
  },
  {
    key: "labReports",
    icon: "🧪",
    label: "Lab Reports",
    description: "A lab report in your records",
    nudge: {
      title: "Upload a lab report",
      message: "We explain its values in plain words.",
      action: "/main/health-records",
      priority: "medium",
    },
  },
  {
    key: "checkInStreak",
    icon: "🔥",
    label: "Daily Check-ins",
    description: "How you feel, on five days",
    nudge: {
      title: "Check in today",
      message: "A minute a day shows how you are doing.",
      action: "/main/daily-tracker",
      priority: "low",
    },
    begun: {
      title: "You checked in today",
      message: "Come back tomorrow. Five days complete this part.",
      action: "/main/daily-tracker",
    },
  },
  {
    key: "consultations",
    icon: "👨‍⚕️",
    label: "Consultations",
    description: "A first talk with a doctor",
    nudge: {
      title: "Talk to a doctor",
      message: "A first consultation completes the picture.",
      action: "/main/book-doctor",
      priority: "low",
    },
    begun: {
      title: "Your visit to a doctor is booked",
      message: "It completes the picture.",
      action: "/main/my-bookings",
    },
  },
  {
    key: "emergencyProfile",
    icon: "🆘",
    label: "Emergency Contacts",
    description: "Someone we tell when you need help",
    nudge: {
      title: "Add an emergency contact",
      message: "We tell them at once when you press SOS.",
      action: "/main/emergency-contacts",
      priority: "critical",
    },
  },
];

/** Said in place of the highest tier's own message, to a person whose profile tells helpers all they need. */
export const HELPERS_KNOW = "Whoever helps you knows all that matters.";

/** From which score on each name holds, highest first. */
export const tiers: (HealthTier & { from: number })[] = [
  {
    from: 85,
    name: "Fully Prepared",
    emoji: "🏆",
    color: "#1B5E20",
    message: "We know you very well. Little is missing.",
  },
  {
    from: 60,
    name: "Well Prepared",
    emoji: "💪",
    color: "#2E7D32",
    message: "We know you well. A few details complete the picture.",
  },
  {
    from: 40,
    name: "On Track",
    emoji: "🌳",
    color: "#1565C0",
    message: "Your assistant knows enough to be of real help.",
  },
  {
    from: 20,
    name: "Taking Shape",
    emoji: "🌿",
    color: "#B45309",
    message: "A good start. Every answer makes advice safer.",
  },
  {
    from: 0,
    name: "Getting Started",
    emoji: "🌱",
    color: "#B45309",
    message: "A few answers make a big difference.",
  },
];

/** What badges are given for. */
export interface Deeds {
  /**
   * Days in total, not the streak, so a missed day takes no badge away.
   */
  checkIns: number;
  /**
   * Counted from the profile as it is now. Badges are worked out at each request, so removing a
   * contact can lock one again.
   */
  contacts: number;
  /**
   * Half-done parts count for nothing here, though their points do count in `score`.
   */
  completeParts: number;
  /**
   * The total from 0 to 100.
   */
  score: number;
}

/**
 * A badge is earned once the number named by `counts` reaches `target`; until then it is listed as
 * locked, with that number as its progress.
 */
interface Badge {
  id: string;
  icon: string;
  name: string;
  /**
   * Given out only with an earned badge; a locked one shows its name, progress and target.
   */
  description: string;
  /**
   * A badge for something new needs a field in `Deeds` first, and `achievements` has to fill it.
   */
  counts: keyof Deeds;
  /**
   * Reaching it exactly is enough. It should be at least 1, since 0 would give the badge to a
   * person who has done nothing, and within reach: `completeParts` ends at the number of parts and
   * `score` at 100.
   */
  target: number;
}

/**
 * Earned and locked badges both keep the order of this list. Somebody with 20 check-in days, no
 * contacts and a score of 10 has the first check-in, the first part and the seven days; the other
 * seven are locked, with thirty days at 20 of 30.
 */
export const badges: Badge[] = [
  {
    id: "first-check-in",
    icon: "😊",
    name: "First Check-in",
    description: "Said how you feel",
    counts: "checkIns",
    target: 1,
  },
  {
    id: "first-contact",
    icon: "🆘",
    name: "Never Alone",
    description: "An emergency contact",
    counts: "contacts",
    target: 1,
  },
  {
    id: "first-part",
    icon: "🌱",
    name: "First Step",
    description: "Completed one part",
    counts: "completeParts",
    target: 1,
  },
  {
    id: "safety-net",
    icon: "🛡️",
    name: "Safety Net",
    description: "Three contacts",
    counts: "contacts",
    target: 3,
  },
  {
    id: "seven-days",
    icon: "📅",
    name: "Seven Days",
    description: "Checked in on 7 days",
    counts: "checkIns",
    target: 7,
  },
  {
    id: "half-way",
    icon: "⛰️",
    name: "Half Way",
    description: "Reached a score of 50",
    counts: "score",
    target: 50,
  },
  {
    id: "all-rounder",
    icon: "🌟",
    name: "All-Rounder",
    description: "Completed seven parts",
    counts: "completeParts",
    target: 7,
  },
  {
    id: "thirty-days",
    icon: "🔥",
    name: "Thirty Days",
    description: "Checked in on 30 days",
    counts: "checkIns",
    target: 30,
  },
  {
    id: "hundred-days",
    icon: "💯",
    name: "Hundred Days",
    description: "Checked in on 100 days",
    counts: "checkIns",
    target: 100,
  },
  {
    id: "whole-picture",
    icon: "🏆",
    name: "Whole Picture",
    description: "A score of 100",
    counts: "score",
    target: 100,
  },
];
