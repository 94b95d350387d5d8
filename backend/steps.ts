import type { Step } from "./records";

/**
 * How stored data follows the code: when a record's shape changes, a step turns what is stored into the new shape.
 * A step that was released is never changed, only followed by the next one.
 */
export const steps: Step[] = [
  // The visits of paramedics were the first bookings; now they stand among all the others.
  (db) =>
    db.exec(`ALTER TABLE paramedic_visits RENAME TO bookings; DROP INDEX paramedic_visits_owner;
      UPDATE bookings SET data = json_object(
        'kind', 'paramedic', 'details', json(data), 'price', 0, 'amount', 0, 'booked', at);`),
];
