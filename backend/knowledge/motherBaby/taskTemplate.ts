import type { GuidelineSource, TaskCategory, TaskPriority } from "@/domain/motherBaby";

/** Due from the first to the second, then overdue as long as it still helps. */
type Span = readonly [from: number, to: number, helpsUntil?: number];

export interface TaskTemplate {
  id: string;
  category: TaskCategory;
  priority: TaskPriority;
  guideline_source: GuidelineSource;
  title: string;
  description: string;
  /** Weeks or completed months of the journey: one of the two. */
  weeks?: Span;
  months?: Span;
  test_name?: string;
  vaccine_name?: string;
  doctor_specialty?: string;
  medication_name?: string;
}
