import type { Clock } from "./clock";

/** A step of something that goes on by itself. The last one stays. */
export interface Step<Status extends string = string> {
  status: Status;
  /** How many milliseconds the step takes at pace 1. */
  lasts?: number;
  /** Or the moment that ends the step, such as the hour of an appointment. A past moment ends it at once. */
  until?: number;
}

/**
 * All that will happen since a stored moment if nobody interferes. Nothing runs for it: how far it has come is worked
 * out whenever somebody looks, so that a restart changes nothing.
 */
export function storyOf<const S extends Step>(clock: Clock, start: number, steps: readonly S[]) {
  let begins = 0;
  const timed = steps.map((step) => {
    const { lasts = 0, until } = step;
    const told = { ...step, begins, time: clock.after(start, begins) };
    begins = until === undefined ? begins + lasts : Math.max(begins, until - start);
    return told;
  });
  /** How far it has come: now, or when somebody ended it. */
  const progress = (ended?: number) => {
    const passed = clock.elapsed(start) - (ended === undefined ? 0 : clock.elapsed(ended));
    const reached = timed.filter((step) => step.begins <= passed);
    const now = reached.at(-1) ?? timed[0]!;
    return {
      now,
      status: now.status as S["status"],
      /** With the real moments at which they began. */
      reached,
      next: ended === undefined ? timed[reached.length] : undefined,
      /** Milliseconds since a step began: below zero before it, and for ever where there is no such step. */
      since: (status: S["status"]) =>
        passed - (timed.find((step) => step.status === status)?.begins ?? Number.POSITIVE_INFINITY),
    };
  };
  return { steps: timed, progress };
}

/**
 * How far something has come by itself:
 *
 *     const { status } = progressOf(clock, row.at, [{ status: "pending", lasts: minute }, { status: "confirmed" }]);
 */
export const progressOf = <const S extends Step>(
  clock: Clock,
  start: number,
  steps: readonly S[],
  ended?: number,
) => storyOf(clock, start, steps).progress(ended);
