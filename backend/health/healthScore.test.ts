/*
 * Plays whole stretches of a person's life with the app against the real score, people and daily
 * logs, on a clock that moves only when a test moves it. Each test calls `start` for its own
 * account and then alternates between acting, passing days and asking the score again. Order
 * matters throughout, because points, streaks and suggestions depend on what was saved before and
 * on which day it is.
 */
import type { CustomerProfile } from "@/domain/profile";
import { createClock, day } from "../clock";
import { createPeople } from "../people/people";
import { openRecords } from "../store/records";
import { createDailyLogs } from "./dailyLogs";
import { createScore } from "./healthScore";

function start() {
  let now = Date.parse("2027-03-01T06:00:00Z");
  // The clock reads `now` anew at each call, so `pass` moves the time for the records and the
  // score alike.
  const clock = createClock(1, () => now);
  const records = openRecords(":memory:", clock.now);
  const people = createPeople(records);
  const dailyLogs = createDailyLogs(records);
  const score = createScore(people, dailyLogs, clock);
  const user = people.enter("9876500001")._id;
  return {
    score,
    user,
    save: (profile: CustomerProfile) => people.saveProfile(user, profile),
    checkIn: () => dailyLogs.add(user, now, { mood: "good" }),
    pass: (days: number) => {
      now += days * day;
    },
  };
}

test("a new patient opens everything by using the app, and suggestions always add up to what is missing", () => {
  const { score, user, save, checkIn, pass } = start();
  const done = new Set<string>();
  // `createScore` registers no fact for these four parts, so the test stands in for the areas that
  // do. The facts look into `done` when the score is asked for, so adding a key later is enough to
  // raise it.
  for (const part of ["lifestyle", "labReports", "consultations", "familyHistory"] as const)
    score.raisedBy(part, (person) => person === user && done.has(part));

  const signUp = { fullName: "Asha Rao", dateOfBirth: "11/08/1992", gender: "Female" };
  // Step, action, expected total and the last capability open by then. Steps build on each other.
  // Half a part counts: a height without a weight gives 5 of 10, so 40 becomes 45.
  const road: [string, () => unknown, number, string | undefined][] = [
    ["enters the code", () => {}, 0, undefined],
    ["signs up", () => save({ basicInfo: signUp }), 10, undefined],
    [
      "names a contact",
      () => save({ emergencyContacts: [{ name: "Ravi", phone: "9811122233" }] }),
      20,
      "Drug Interaction Check",
    ],
    [
      "saves the profile with nothing to tell",
      () => save({ medicalInfo: { conditions: [], medications: [] } }),
      40,
      "Symptom Analysis",
    ],
    ["adds only a height", () => save({ basicInfo: { ...signUp, height: 162 } }), 45, "Symptom Analysis"],
    [
      "adds a weight",
      () => save({ basicInfo: { ...signUp, height: 162, weight: 58 } }),
      50,
      "Symptom Analysis",
    ],
    ["answers the questionnaire", () => done.add("lifestyle"), 60, "Predictive Risk Scoring"],
    ["uploads a report", () => done.add("labReports"), 70, "Predictive Risk Scoring"],
    ["sees a doctor", () => done.add("consultations"), 80, "AI Second Opinion"],
    ["adds the family's history", () => done.add("familyHistory"), 90, "Emergency Full Protection"],
    ["checks in", checkIn, 92, "Emergency Full Protection"],
    [
      "checks in for four more days",
      () => {
        for (let more = 0; more < 4; more++) {
          // The day passes first, so that each check-in falls on a new date: one day before and
          // four here make the five that fill the part.
          pass(1);
          checkIn();
        }
      },
      100,
      "Proactive Zidezu Alerts",
    ],
  ];
  for (const [step, take, expected, opened] of road) {
    take();
    const { score: total, breakdown, unlockedCapabilities } = score.of(user);
    expect([step, total, unlockedCapabilities.at(-1)?.capability]).toEqual([step, expected, opened]);

    const nudges = score.nudges(user);
    // Nudges come ordered by points and urgency, the breakdown by its list, so both are sorted
    // before they are compared.
    expect(nudges.map(({ id }) => id).sort()).toEqual(
      breakdown
        .filter((part) => !part.complete)
        .map(({ key }) => key)
        .sort(),
    );
    // What is done for today offers nothing more.
    const offered = nudges.reduce((sum, { points }) => sum + points, 0);
    // At 45 points, 5 for the weight and 10 for each of five untouched parts make 55. After the
    // first check-in 8 points are still missing, but none can be had today.
    expect(offered).toBe(step === "checks in" ? 0 : 100 - total);
  }

  const helpersKnow = "Whoever helps you knows all that matters.";
  // The score is 100 here, yet blood group and allergies are still unknown, so the top tier keeps
  // its own message.
  expect(score.of(user).tier.message).not.toBe(helpersKnow);
  save({ medicalInfo: { bloodGroup: "B+", allergies: [], conditions: [], medications: [] } });
  expect(score.of(user).tier.message).toBe(helpersKnow);
});

test("a missed day ends the streak, but takes no points and no badge", () => {
  const { score, user, checkIn, pass } = start();
  const days = Array.from({ length: 20 }, () => {
    checkIn();
    const { streak } = score.of(user);
    pass(1);
    return streak;
  });
  expect(days.at(-1)).toBe(20);
  // The clock stands on day 21 without a check-in: a streak that reached yesterday still holds.
  expect(score.of(user).streak).toBe(20);

  pass(1);
  // Now day 21 was missed. The 20 days still count, and 20 / 5 is capped at one whole part, hence
  // 10 points.
  expect(score.of(user)).toMatchObject({ streak: 0, score: 10 });
  expect(score.achievements(user).earned.map(({ id }) => id)).toContain("seven-days");
  expect(score.achievements(user).locked).toContainEqual({
    id: "thirty-days",
    name: "Thirty Days",
    progress: 20,
    target: 30,
  });
});

test("a streak of a year is counted whole", () => {
  const { score, user, checkIn, pass } = start();
  for (let day = 0; day < 366; day++) {
    pass(1);
    checkIn();
  }
  expect(score.of(user).streak).toBe(366);
});

test("who has checked in is asked again the next day only", () => {
  const { score, user, checkIn, pass } = start();
  const asked = () => score.nudges(user).find(({ id }) => id === "checkInStreak")?.title;
  const before = asked();
  checkIn();
  // One day of five leaves the part incomplete, so its nudge is still there, only with the other
  // title.
  expect(asked()).not.toBe(before);
  pass(1);
  expect(asked()).toBe(before);
});
