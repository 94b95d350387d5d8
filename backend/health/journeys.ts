import { dayText } from "@/domain/date";
import { dayZero, journeyDates, monthsSince, weeksSince } from "@/domain/journey";
import type {
  JourneyCreateRequest,
  JourneySummary,
  JourneyTask,
  MomBabyJourney,
  TaskCategory,
  TaskPriority,
} from "@/domain/motherBaby";
import { type Clock, day, dayInIndia } from "../clock";
import { notFound } from "../http/requests";
import { TASKS, taskState } from "../knowledge/motherBaby/tasks";
import type { Links } from "../people/familyLinks";
import { isAnother } from "../people/names";
import type { People } from "../people/people";
import type { Records, Row } from "../store/records";
import type { Facts } from "./facts";

/** Something that a doctor asked for, on a day of its own. */
export interface FollowUp
  extends Pick<JourneyTask, "title" | "description" | "test_name" | "doctor_specialty"> {
  category: TaskCategory;
  priority: TaskPriority;
  /** YYYY-MM-DD */
  date: string;
  /** Whom a visit is to, where the paper names them. */
  doctor?: string;
}

interface Completion {
  on: string;
  document_uploaded: boolean;
  document_name?: string;
}

/** What was said when it began, and what has been done since. All else follows from the calendar. */
interface Journey extends JourneyCreateRequest {
  done: Record<string, Completion>;
  followUps: (FollowUp & { id: string })[];
}

/** Due in the week before its day. */
const followUpState = ({ date }: FollowUp, today: string) => {
  const left = (Date.parse(date) - Date.parse(today)) / day;
  return left < 0 ? "overdue" : left < 7 ? "due" : "upcoming";
};

/** Photographed again, a paper can name fewer tests, or its doctor only in part. */
function asksSame(known: FollowUp, added: FollowUp) {
  if (known.category !== added.category) return false;
  if (added.category !== "test")
    return !known.doctor || !added.doctor || !isAnother(known.doctor, added.doctor);
  const names = known.test_name?.split(", ") ?? [];
  return !!added.test_name?.split(", ").every((name) => names.includes(name));
}

/** The weeks of a pregnancy between which a child can be born that lives. */
const earliestBirth = 22;
const latestBirth = 45;

const PRIORITIES: readonly TaskPriority[] = ["critical", "high", "medium", "low"];
const later = PRIORITIES.length;

/** Whoever begins late has much to catch up on: the scan of this week comes before the papers of the first. */
const rankOf = ({ task, state }: { task: { priority: TaskPriority }; state?: string }) =>
  state === "upcoming" ? later : PRIORITIES.indexOf(task.priority);

/** The way through a pregnancy and the years after it. */
export function createJourneys(records: Records, links: Links, people: People, facts: Facts, clock: Clock) {
  const table = records.table<Journey>("journeys");

  const own = (userId: string, id: string) => {
    const row = table.get(id);
    if (row?.owner !== userId) throw notFound("This journey");
    return row;
  };

  const datesOf = ({ data, at }: Row<Journey>) => {
    const [started, today] = [dayInIndia(at), dayInIndia(clock.now())];
    const zero = dayZero(data, started);
    return { started, today, zero, ...journeyDates(data.journey_type, zero, today) };
  };

  /**
   * Without what is over: nobody with a child in the arms should read what to do before the birth, and nobody who is
   * pregnant which vaccines to catch up on.
   */
  const runningOf = (userId: string) => {
    const all = table.of(userId);
    const births = all.flatMap(({ data }) => (data.journey_type !== "pregnancy" && data.baby_dob) || []);
    return all.filter((row, place) => {
      if (row.data.journey_type === "pre_pregnancy")
        return !all.slice(0, place).some(({ data }) => data.journey_type === "pregnancy");
      if (row.data.journey_type !== "pregnancy") return true;
      const { zero, today } = datesOf(row);
      const bore = births.some((birth) => {
        const week = weeksSince(zero, birth);
        return week >= earliestBirth && week <= latestBirth;
      });
      return !bore && weeksSince(zero, today) <= latestBirth;
    });
  };

  /** A person's own, the newest first, then those of whoever lets them follow along. */
  const seenBy = (userId: string) => [userId, ...links.followedBy(userId)].flatMap(runningOf);

  /** A pregnancy, or the day of a birth, of the person whose account it is. */
  const stageOf = (userId: string) => {
    // Many men follow their wife's pregnancy in an account of their own.
    if (people.profile(userId)?.basicInfo?.gender === "Male") return {};
    const running = runningOf(userId);
    const pregnancy = running.find(({ data }) => data.journey_type === "pregnancy");
    // A recovery may have been opened out of curiosity: while there is a pregnancy, that counts.
    const recovery = pregnancy ? undefined : running.find(({ data }) => data.journey_type === "postpartum");
    return { pregnancy, birth: recovery && (recovery.data.baby_dob ?? dayInIndia(recovery.at)) };
  };

  facts.toldBy((userId, person) => {
    const { pregnancy, birth } = person === "self" ? stageOf(userId) : {};
    return {
      stages: [
        ...(pregnancy ? [{ name: "Pregnancy", on: dayInIndia(pregnancy.at) }] : []),
        ...(birth ? ["Postpartum", "Breastfeeding"].map((name) => ({ name, on: birth })) : []),
      ],
    };
  });

  const stateOf = (row: Row<Journey>, userId: string) => {
    const { current_week, current_month, days_to_due } = datesOf(row);
    const { journey_type, baby_name } = row.data;
    const shared_by = row.owner === userId ? undefined : people.user(row.owner)?.name || "Your family";
    return { journey_type, current_week, current_month, days_to_due, baby_name, shared_by };
  };

  /**
   * What cannot wait before all else, the others in the order of their time, then what was done, the latest first. What
   * a doctor asked for, and whether there is a report, stays with whoever it is about.
   */
  const tasksOf = (row: Row<Journey>, userId: string): JourneyTask[] => {
    const { journey_type, done, followUps } = row.data;
    const isOwn = row.owner === userId;
    const { started, today, zero } = datesOf(row);
    const isPregnancy = journey_type === "pregnancy";

    const usual = TASKS[journey_type].map(({ weeks, months, ...task }) => ({
      task,
      state: taskState({ weeks, months }, zero, started, today),
      week: weeks?.[0] ?? null,
      month: months?.[0] ?? null,
      after: weeks ? weeks[0] * 7 : (months?.[0] ?? 0) * 30.4,
    }));
    const asked = (isOwn ? followUps : []).map(({ date, doctor, ...task }) => ({
      task,
      state: followUpState({ date, ...task }, today),
      week: isPregnancy ? weeksSince(zero, date) : null,
      month: isPregnancy ? null : monthsSince(zero, date),
      after: (Date.parse(date) - Date.parse(zero)) / day,
    }));

    return [...usual, ...asked]
      .filter(({ task, state }) => state || done[task.id])
      .sort((a, b) => rankOf(a) - rankOf(b) || (rankOf(a) < later ? b.after - a.after : a.after - b.after))
      .map(({ task, state, week, month }) => {
        const completion = done[task.id];
        return {
          ...task,
          recommended_week: week,
          recommended_month: month,
          is_completed: !!completion,
          is_due: !completion && state === "due",
          is_overdue: !completion && state === "overdue",
          completion_date: completion?.on,
          document_uploaded: isOwn && !!completion?.document_uploaded,
        };
      })
      .sort((a, b) => (b.completion_date ?? "9").localeCompare(a.completion_date ?? "9"));
  };

  return {
    begin: (userId: string, journey: JourneyCreateRequest, key?: string) =>
      datesOf(table.once(userId, key, () => ({ ...journey, done: {}, followUps: [] }))),

    of: (userId: string): MomBabyJourney[] =>
      seenBy(userId).map((row) => {
        const { current_phase, due_date } = datesOf(row);
        return { id: row.id, ...stateOf(row, userId), current_phase, due_date };
      }),

    summaries: (userId: string): JourneySummary[] =>
      seenBy(userId).map((row) => {
        const tasks = tasksOf(row, userId);
        return {
          journey_id: row.id,
          ...stateOf(row, userId),
          overdue_count: tasks.filter(({ is_overdue }) => is_overdue).length,
          upcoming_count: tasks.filter(({ is_due }) => is_due).length,
        };
      }),

    tasks(userId: string, id: string): JourneyTask[] {
      const row = seenBy(userId).find((one) => one.id === id);
      if (!row) throw notFound("This journey");
      return tasksOf(row, userId);
    },

    /** What whoever comes to help must know: "Pregnant, week 34". */
    forHelpers(userId: string): string[] {
      const { pregnancy, birth } = stageOf(userId);
      if (pregnancy) return [`Pregnant, week ${datesOf(pregnancy).current_week}`];
      return birth && weeksSince(birth, dayInIndia(clock.now())) < 6
        ? [`Gave birth on ${dayText(birth)}`]
        : [];
    },

    /** Only in one's own journey; a second time changes nothing. */
    complete(userId: string, id: string, taskId: string, completion: Omit<Completion, "on">) {
      const row = own(userId, id);
      if (row.data.done[taskId]) return;
      if (!tasksOf(row, userId).some((task) => task.id === taskId)) throw notFound("This task");
      const done = { ...row.data.done, [taskId]: { ...completion, on: dayInIndia(clock.now()) } };
      table.put(id, { ...row.data, done });
    },

    /** What was answered when the journey began. Refused to everybody but its owner. */
    own: (userId: string, id: string): JourneyCreateRequest => own(userId, id).data,
    end: (userId: string, id: string) => table.remove(own(userId, id).id),

    /** Puts what a doctor asked for among the tasks, and gives those that were not there yet. */
    addFollowUps(userId: string, id: string, followUps: readonly FollowUp[]) {
      const { data } = own(userId, id);
      const today = dayInIndia(clock.now());
      // Tests without a day are for that of the photo: those of a former one can still be open.
      const isOpen = ({ id, date, category }: Journey["followUps"][number]) =>
        category === "test" && !data.done[id] && date < today;
      const added = followUps.filter(
        (task) =>
          !data.followUps.some(
            (known) =>
              asksSame(known, task) && (known.date === task.date || (task.date === today && isOpen(known))),
          ),
      );
      const first = data.followUps.length + 1;
      const numbered = added.map((task, at) => ({ ...task, id: `follow-up-${first + at}` }));
      table.put(id, { ...data, followUps: [...data.followUps, ...numbered] });
      return added;
    },
  };
}

export type Journeys = ReturnType<typeof createJourneys>;
