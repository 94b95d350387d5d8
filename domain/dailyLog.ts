/** One day as a person observed it; any measure may be missing. */
export interface DailyLog {
  /** YYYY-MM-DD */
  date: string;
  /** How the person answered home's question that day. */
  mood?: string;
  emoji?: string;
  sleepHours?: number;
  waterGlasses?: number;
  exerciseMinutes?: number;
  /** Ratings from 1 to 10. */
  moodRating?: number;
  energyLevel?: number;
  stressLevel?: number;
  symptoms?: string[];
  notes?: string;
}
