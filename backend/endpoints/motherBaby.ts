import { z } from "zod";
import { isDay } from "@/domain/date";
import {
  calculateDueDate,
  dayZero,
  isPossibleWeek,
  monthsSince,
  phaseBegins,
  weeksSince,
} from "@/domain/journey";
import type { JourneyCreateRequest, JourneyType } from "@/domain/motherBaby";
import { dayInIndia } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { brief, id, Refusal, sendingKey } from "../http/requests";
import { milestoneFor } from "../knowledge/motherBaby/milestones";

const journeyType = z.enum(["pregnancy", "baby_tracking", "pre_pregnancy", "postpartum"]);
const date = brief.refine(isDay, "Please check the date and try again.");
const name = z.string().trim().max(200, "This name is too long.");

const journey = z.object({
  journey_type: journeyType,
  lmp_date: date.optional(),
  due_date: date.optional(),
  hospital_name: name.optional(),
  obgyn_name: name.optional(),
  baby_dob: date.optional(),
  baby_name: name.optional(),
  baby_gender: z.enum(["male", "female"]).optional(),
  pediatrician_name: name.optional(),
});

const at = z.coerce.number().int().min(0).max(1000).optional();
const period = z.object({ week: at, month: at, phase: z.string().max(100).optional() });

const completion = z.object({
  user_id: id,
  journey_id: id,
  document_uploaded: z.boolean(),
  document_name: z.string().max(300).optional(),
  notes: z.literal(""),
});

const oldestChild = 10;

/** A wrong date is likely, and the other possibility cannot wait. */
const TOO_LATE = " Are you sure of it, and still pregnant? Then go to a hospital today.";

/** Why no journey can have these dates. */
function faultIn({ journey_type, ...dates }: JourneyCreateRequest, today: string) {
  const { lmp_date, due_date, baby_dob } = dates;
  if (journey_type === "pregnancy") {
    if (!lmp_date && !due_date) return "Please enter your Last Menstrual Period date or Due Date";
    if (lmp_date && lmp_date > today) return "The last period cannot lie in the future.";
    if (!isPossibleWeek(weeksSince(dayZero(dates, today), today)))
      // The form works the due date out from the period.
      return due_date && due_date !== (lmp_date && calculateDueDate(lmp_date))
        ? `This due date does not fit a pregnancy of today. Please check it.${due_date < today ? TOO_LATE : ""}`
        : `This period was more than 42 weeks ago. Please check it, or enter your due date.${TOO_LATE}`;
  }
  if (journey_type === "baby_tracking" && !baby_dob) return "Please enter your baby's date of birth";
  if (baby_dob && baby_dob > today) return "The date of birth cannot lie in the future.";
  if (baby_dob && monthsSince(baby_dob, today) >= (oldestChild + 1) * 12)
    return `This journey is for children up to ${oldestChild} years. Please check the date of birth.`;
  return undefined;
}

/** A pregnancy and the years after it. What links two accounts stands in links.ts. */
export const motherBaby: EndpointFamily = (answer, { clock, journeys }) => {
  answer("GET /api/mom-baby/dashboard/:userId", {}, async ({ user }) => ({
    journeys: journeys.summaries(user._id),
  }));

  answer(
    "POST /api/mom-baby/journey/create",
    { query: z.object({ user_id: id }), body: journey },
    async (request) => {
      const fault = faultIn(request.body, dayInIndia(clock.now()));
      if (fault) throw new Refusal(400, fault);
      const { current_week } = journeys.begin(request.user._id, request.body, sendingKey(request));
      return { current_week };
    },
  );

  answer("GET /api/mom-baby/journey/:userId", {}, async ({ user }) => ({ journeys: journeys.of(user._id) }));

  answer("DELETE /api/mom-baby/journey/:journeyId", {}, async ({ user, params }) => {
    journeys.end(user._id, params.journeyId);
  });

  answer(
    "GET /api/mom-baby/milestones/:journeyType",
    { params: z.object({ journeyType }), query: period },
    async ({ params, query: { week, month, phase } }) => {
      const type = params.journeyType as JourneyType;
      return { milestones: [milestoneFor(type, week ?? month ?? phaseBegins(type, phase))] };
    },
  );

  answer(
    "GET /api/mom-baby/tasks/:journeyId",
    { query: z.object({ user_id: id }) },
    async ({ user, params }) => ({ tasks: journeys.tasks(user._id, params.journeyId) }),
  );

  answer(
    "POST /api/mom-baby/tasks/:taskId/complete",
    { plain: true, body: completion },
    async ({ user, params, body: { journey_id, document_uploaded, document_name } }) => {
      journeys.complete(user._id, journey_id, params.taskId, { document_uploaded, document_name });
    },
  );
};
