import { z } from "zod";
import { timeText } from "@/domain/date";
import type { RecoveryMedication, RecoveryPlan, RecoveryRequest } from "@/domain/recovery";
import { day, dayInIndia } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { holdsSame, medicineInWords } from "../health/medicines";
import { id, notFound, sendingKey, text } from "../http/requests";
import { daysIn } from "../knowledge/medicines/prescribed";
import { assessCheckIn } from "../knowledge/recovery/checkIn";
import { writeRecoveryPlan } from "../knowledge/recovery/plan";
import type { Row } from "../store/records";
import { surgeries, surgeryView } from "./surgery";

/** What the patient told of the discharge: the plan is written from it whenever it is read. */
type Plan = Omit<RecoveryRequest, "user_id">;

const note = z.string().trim().max(2000, "Please keep each text below 2,000 characters.");
const request = z.object({
  condition: text,
  hospital_name: note.nullable(),
  diagnosis: note.nullable(),
  medications: z.array(z.object({ name: note, dosage: note, frequency: note, duration: note })).max(100),
  follow_up_instructions: note.nullable(),
});

const level = z.int().min(0).max(10);
/** What nobody is asked for is not kept. */
const answers = z.object({
  pain_level: level,
  sleep_quality: level,
  energy_level: level,
  mobility_level: level,
  appetite_level: level,
  mood_rating: level,
  medication_adherence: z.literal([100, 75, 50, 25, 0]),
  exercise_done: z.boolean(),
  water_glasses: z.literal([2, 4, 6, 8, 10, 12]),
  notes: note,
  warning_signs_present: z.array(z.string().max(500)).max(100).readonly(),
});

interface CheckIn extends z.output<typeof answers> {
  plan: string;
  /** Of the recovery. */
  day: number;
}

/** Days for which a plan stays after its end: many people need a little longer. */
const grace = 14;

/** The way back to health after a hospital. */
export const recovery: EndpointFamily = (answer, { bookings, clock, facts, medicines, records }) => {
  const plans = records.table<Plan>("recovery_plans");
  const checkIns = records.table<CheckIn>("recovery_check_ins").foundBy("plan");

  /** The calendar day that a recovery has reached since a moment, from 1. */
  const dayOf = (since: number) => {
    const dayNumber = (moment: number) => Date.parse(dayInIndia(moment)) / day;
    return dayNumber(since + clock.elapsed(since)) - dayNumber(since) + 1;
  };

  /** With the times at which the person is reminded of it, or how to be. */
  const withTimes = (userId: string, medicine: RecoveryMedication): RecoveryMedication => {
    const listed = medicines.current(userId).find((one) => holdsSame(one.name, medicine.name));
    return listed
      ? { ...medicine, time_slots: listed.time_slots.map(timeText) }
      : {
          ...medicine,
          instructions: `${medicine.instructions} To be reminded of it, add it in the Medication Manager.`,
        };
  };

  const viewOf = ({ id, at, owner, data }: Row<Plan>): RecoveryPlan => {
    const written = writeRecoveryPlan(data);
    const reached = dayOf(at);
    const current_day = Math.min(reached, written.expected_recovery_days);
    const made = checkIns.find("plan", id);
    return {
      id,
      ...written,
      medications: written.medications.map((medicine) => withTimes(owner, medicine)),
      hospital_name: data.hospital_name,
      current_day,
      overall_progress: (100 * current_day) / written.expected_recovery_days,
      checkin_count: made.length,
      checked_in_today: made.some((checkIn) => checkIn.data.day === reached),
    };
  };

  /** Older plans stay stored; the newest one counts. */
  const activeOf = (userId: string) => {
    const [plan] = plans.of(userId, { limit: 1 });
    return plan && dayOf(plan.at) <= writeRecoveryPlan(plan.data).expected_recovery_days + grace
      ? plan
      : undefined;
  };

  /** A surgery after which the patient is at home and has no plan yet. */
  const awaiting = (userId: string) => {
    const surgery = bookings.of(userId, surgeries).find(({ status }) => status === "discharged");
    if (!surgery) return undefined;
    const { time } = surgery.reached.at(-1)!;
    const [plan] = plans.of(userId, { limit: 1, since: time });
    const { surgery_name: condition } = surgery.details;
    const { expected_recovery_days } = writeRecoveryPlan({
      condition,
      diagnosis: null,
      medications: [],
      follow_up_instructions: null,
    });
    return plan || dayOf(time) > expected_recovery_days ? undefined : surgeryView(surgery);
  };

  facts.toldBy((userId, person) => {
    if (person !== "self") return {};
    const written = plans.of(userId).map(({ at, data }) => ({ name: data.condition, on: dayInIndia(at) }));
    // A plan that was written anew on the same day was a mistake, and no illness.
    return { diagnoses: written.filter(({ on }, i) => on !== written[i - 1]?.on) };
  });
  medicines.toldBy((userId) => {
    const plan = activeOf(userId);
    const isOver = (duration: string) => (daysIn(duration) ?? Infinity) < dayOf(plan!.at);
    return plan?.data.medications.flatMap((one) => (isOver(one.duration) ? [] : medicineInWords(one))) ?? [];
  });

  answer("GET /api/elective-surgery/care-hub-status/:userId", { plain: true }, async ({ user }) => {
    const admitted = bookings
      .of(user._id, surgeries)
      .flatMap((surgery) =>
        surgery.status === "booked" || surgery.status === "tests" || surgery.status === "discharged"
          ? []
          : { ...surgeryView(surgery), status: surgery.status },
      )[0];
    const pending = awaiting(user._id);
    return {
      has_active_admission: !!admitted,
      admitted_surgery: admitted,
      needs_recovery_plan: !!pending,
      pending_recovery: pending && {
        surgery_name: pending.surgery_name,
        hospital_name: pending.hospital_name,
      },
    };
  });

  answer("GET /api/post-discharge/plan/:userId", {}, async ({ user }) => {
    const plan = activeOf(user._id);
    return plan ? { has_active_plan: true, plan: viewOf(plan) } : { has_active_plan: false };
  });

  answer("POST /api/post-discharge/generate-plan", { body: request }, async (request) => {
    const { user, body } = request;
    return { plan: viewOf(plans.once(user._id, sendingKey(request), () => body)) };
  });

  answer(
    "POST /api/post-discharge/check-in",
    { body: answers.extend({ plan_id: id }) },
    async ({ user, body: { plan_id, ...today } }) => {
      const plan = plans.get(plan_id);
      if (plan?.owner !== user._id) throw notFound("This plan");
      const reached = dayOf(plan.at);
      const before = checkIns.find("plan", plan.id).find(({ data }) => data.day < reached);
      // A second one replaces the first one of the day.
      checkIns.replace(user._id, { ...today, plan: plan.id, day: reached }, { key: `${plan.id} ${reached}` });
      return { check_in: assessCheckIn(today, before?.data.pain_level) };
    },
  );
};
