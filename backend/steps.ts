import type { Step } from "./records";

/**
 * How stored data follows the code: when a record's shape changes, a step turns what is stored into the new shape.
 * A step that was released is never changed, only followed by the next one.
 */
export const steps: Step[] = [];
