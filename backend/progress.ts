import type { Clock } from "./clock";

/** A step of something that goes on by itself. The last one stays. */
export interface Step<Status extends string = string> {
  status: Status;
  /** Milliseconds of the story's own time that it takes. */
  lasts?: number;
  /** Or the moment that ends it, such as the hour of an appointment; one that has passed ends it at once. */
  until?: number;
}

/**
 * How far something has come by itself since a stored moment. Nothing runs for it: this is worked out whenever
 * somebody looks, so that a restart changes nothing.
 *
 *     const { status } = progressOf(clock, row.at, [{ status: "pending", lasts: minute }, { status: "confirmed" }]);
 */
export function progressOf<const S extends Step>(
  clock: Clock,
  start: number,
  steps: readonly S[],
  /** When somebody ended it: it has come as far as it had then. */
  stopped?: number,
) {
  let begins = 0;
  const timed = steps.map((step) => {
    const { lasts = 0, until } = step;
    const told = { ...step, begins, time: clock.after(start, begins) };
    begins = until === undefined ? begins + lasts : Math.max(begins, until - start);
    return told;
  });
  const passed = clock.elapsed(start) - (stopped === undefined ? 0 : clock.elapsed(stopped));
  const reached = timed.filter((step) => step.begins <= passed);
  const now = reached.at(-1) ?? timed[0]!;
  return {
    now,
    status: now.status as S["status"],
    /** With the real moments at which they began. */
    reached,
    next: stopped === undefined ? timed[reached.length] : undefined,
    /** Milliseconds since a step began: below zero before it, and for ever where there is no such step. */
    since: (status: S["status"]) =>
      passed - (timed.find((step) => step.status === status)?.begins ?? Number.POSITIVE_INFINITY),
  };
}
