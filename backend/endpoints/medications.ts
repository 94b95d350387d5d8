import { z } from "zod";
import { ALLERGIC } from "@/domain/medication";
import type { EndpointFamily } from "../endpoint";
import { genericNames } from "../health/facts";
import { medicineInWords } from "../health/medicines";
import { id, Refusal, sendingKey, text } from "../http/requests";

const time = z
  .string()
  .regex(/^([01]\d|2[0-3]):[0-5]\d$/)
  .max(5);
const some = z.string().trim().max(500);

const newMedication = z.object({
  name: text.max(200),
  generic_name: some.optional(),
  dosage: some,
  form: some,
  frequency: some,
  time_slots: z.array(time).max(12),
  instructions: some,
  condition: some,
  prescribed_by: some.optional(),
  medication_id: id.optional(),
  is_wanted: z.boolean().optional(),
});

/** Today where the phone is. */
const date = z.iso.date().max(10).optional();

const dose = z.object({
  medication_id: id,
  scheduled_time: time.or(z.literal("")),
  action: z.enum(["taken", "skipped"]),
  date,
});

/** The medicines that a person takes, and their doses. */
export const medications: EndpointFamily = (answer, { medicines, doses, facts, score }) => {
  score.raisedBy("medications", (userId) => medicines.count(userId) > 0);
  facts.toldBy((userId, person) => ({
    medicines: genericNames(person === "self" ? medicines.named(userId) : medicines.takenBy(userId, person)),
  }));

  answer("GET /api/medications/:userId", {}, async ({ user }) => ({ medications: medicines.of(user._id) }));

  answer("POST /api/medications/:userId", { body: newMedication }, async (request) => {
    const { user } = request;
    const { medication_id, is_wanted, ...body } = request.body;
    const { generic_name = "", prescribed_by = "", time_slots } = body;
    // It may be a relative's.
    const person = medication_id ? medicines.own(user._id, medication_id).data.person : undefined;
    const forbidden = is_wanted ? [] : medicines.forbidden(user._id, [body], person);
    if (forbidden.length) throw new Refusal(ALLERGIC, forbidden.join("\n\n"));
    const medicine = {
      ...body,
      person,
      generic_name,
      prescribed_by,
      time_slots: [...new Set(time_slots)].sort(),
      // Only what was read from a packet comes with its generic name, and without a doctor.
      source: body.generic_name !== undefined && !prescribed_by ? "medicine_scan" : "manual",
      quantity_remaining: null,
    } as const;
    const before = medicines.count(user._id);
    const listed = medicines.add(user._id, medicine, sendingKey(request), medication_id);
    const danger = medicines.danger(user._id, [listed], person);
    const added =
      medicines.count(user._id) === before
        ? `${medicineInWords(listed)} is in your list once, with these times.`
        : time_slots.length
          ? "Medication added with reminders"
          : "Medication added. It has no fixed times, so no reminder comes.";
    return { message: danger ? `${added}\n\n⚠️ ${danger}` : added, danger: !!danger };
  });

  answer("DELETE /api/medications/:medicationId", {}, async ({ user, params }) =>
    medicines.remove(user._id, params.medicationId),
  );

  answer("GET /api/medications/:userId/schedule", { query: z.object({ date }) }, async ({ user, query }) =>
    doses.schedule(user._id, query.date),
  );
  answer(
    "GET /api/medications/:userId/adherence",
    { query: z.object({ days: z.coerce.number().int().min(1).max(365).default(7), date }) },
    async ({ user, query }) => doses.adherence(user._id, query.days, query.date),
  );

  answer("POST /api/medications/log-dose", { body: dose }, async ({ user, body }) => {
    const { name, refill, isOver } = doses.log(user._id, body);
    const more = isOver
      ? " Its course is over: take no more unless your doctor says so."
      : refill === undefined
        ? ""
        : ` ${refill} left: buy more soon.`;
    return { message: `${name} ${body.action}.${more}` };
  });
};
