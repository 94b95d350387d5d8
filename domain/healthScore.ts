export interface HealthTier {
  name: string;
  /** "#" and six hexadecimal digits. */
  color: string;
  emoji: string;
  message: string;
}

export interface UnlockedCapability {
  icon: string;
  capability: string;
  description: string;
}

export interface NextUnlock extends UnlockedCapability {
  /** The score that opens it. */
  score: number;
}

/** What the score is made of; each part has its own screen. */
export type ScoreKey =
  | "basicProfile"
  | "bodyMetrics"
  | "medicalConditions"
  | "medications"
  | "familyHistory"
  | "lifestyle"
  | "labReports"
  | "checkInStreak"
  | "consultations"
  | "emergencyProfile";

export interface ScoreBreakdownItem {
  key: ScoreKey;
  icon: string;
  label: string;
  description: string;
  score: number;
  max: number;
  complete: boolean;
}

/** How well the app knows a person, from 0 to 100. */
export interface HealthScore {
  score: number;
  tier: HealthTier;
  /** Days in a row with a check-in. */
  streak: number;
  nextUnlock?: NextUnlock;
  breakdown: ScoreBreakdownItem[];
  unlockedCapabilities: UnlockedCapability[];
}

/** A suggested action that raises the score. */
export interface Nudge {
  id: string;
  icon: string;
  title: string;
  message: string;
  subtitle?: string;
  /** None where today's share is done. */
  points: number;
  priority?: "critical" | "high" | "medium" | "low";
  /** A path of the app; "checkin" opens nothing. */
  action?: string;
}

export interface BannerNudges {
  bannerNudges: Nudge[];
  totalPointsAvailable: number;
}

export interface EarnedAchievement {
  id: string;
  icon: string;
  name: string;
  description: string;
}

export interface LockedAchievement {
  id: string;
  name: string;
  /** Steps done, and steps needed. */
  progress: number;
  target: number;
}

export interface Achievements {
  earned: EarnedAchievement[];
  locked: LockedAchievement[];
}

/** What opens at which score, lowest first. */
export const CAPABILITIES: NextUnlock[] = [
  {
    score: 20,
    icon: "💊",
    capability: "Drug Interaction Check",
    description: "Check your medications for dangerous interactions",
  },
  {
    score: 40,
    icon: "🔍",
    capability: "Symptom Analysis",
    description: "Meaningful AI symptom analysis",
  },
  {
    score: 60,
    icon: "📈",
    capability: "Predictive Risk Scoring",
    description: "Predict risk for major diseases",
  },
  {
    score: 75,
    icon: "🧠",
    capability: "AI Second Opinion",
    description: "Doctor-grade AI second opinions",
  },
  {
    score: 85,
    icon: "🚑",
    capability: "Emergency Full Protection",
    description: "Paramedics get your COMPLETE history",
  },
  {
    score: 95,
    icon: "🔔",
    capability: "Proactive Zidezu Alerts",
    description: "AI alerts you before issues happen",
  },
];
