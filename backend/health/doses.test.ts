/*
 * Tests medicines and doses together, on records in memory and a clock that only moves when a test
 * says so. Each test calls start for a set of its own, which begins at seven in the morning of 1
 * January 2027 in India. Prescribing puts a medicine with its times on the list, log answers one
 * dose, and schedule and adherence are then read back. What is due, missed or finished depends on
 * the moment of asking, so the order of prescribing, passing time and logging is part of each
 * case.
 */
import type { Medication } from "@/domain/medication";
import { createClock, day, hour } from "../clock";
import { createDependents } from "../people/dependents";
import { createPeople } from "../people/people";
import { openRecords } from "../store/records";
import { createDoses } from "./doses";
import { createMedicines } from "./medicines";

const user = "asha";

function start() {
  // The offset pins the same moment wherever the tests run. At seven, the doses of 09:00 and 21:00
  // used below are still ahead.
  let now = Date.parse("2027-01-01T07:00+05:30");
  const clock = createClock(1, () => now);
  const records = openRecords(":memory:", clock.now);
  const people = createPeople(records);
  const dependents = createDependents(records, clock);
  const medicines = createMedicines(records, people, dependents, { about: () => [] }, clock);
  const doses = createDoses(records, medicines, clock);
  const prescribe = (name: string, duration?: string, ...time_slots: string[]) =>
    medicines.prescribe(user, [{ name, duration, frequency: "daily", time_slots }])[0]!;
  return {
    people,
    medicines,
    doses,
    prescribe,
    // The clock reads this variable through a function, so changing it moves the time for all
    // services of the set at once.
    pass: (ms: number) => {
      now += ms;
    },
    log: (medication_id: string, scheduled_time: string, action: "taken" | "skipped", date?: string) =>
      doses.log(user, { medication_id, scheduled_time, action, date }),
  };
}

test("nobody counts drops as pills, also where their paper tells no form", () => {
  // Null means that no stock is kept. Counted as pills, 28 days with one dose each would have
  // given 28.
  expect(start().prescribe("Nevanac", "28 days", "09:00").quantity_remaining).toBeNull();
});

test("the last word on a dose counts, and the stock follows it", () => {
  const { medicines, doses, prescribe, log } = start();
  const { id, quantity_remaining } = prescribe("Metformin 500", "30 days", "09:00", "21:00");
  // 30 days with two doses each.
  expect(quantity_remaining).toBe(60);
  const left = () => medicines.of(user)[0]!.quantity_remaining;

  log(id, "09:00", "taken");
  log(id, "09:00", "taken");
  // The same answer given twice takes away one pill, not two. Changing it to skipped puts that
  // pill back.
  expect(left()).toBe(59);
  log(id, "09:00", "skipped");
  expect(left()).toBe(60);
  log(id, "09:00", "taken");
  // One of the two doses of the day is taken, which makes 50 per cent; the one of 21:00 is still
  // open.
  expect(doses.schedule(user)).toMatchObject({
    schedule: { morning: [{ status: "taken" }], afternoon: [], evening: [{ status: "pending" }] },
    stats: { total_doses: 2, taken_doses: 1, adherence_today: 50 },
  });
  // Only a time that the medicine has can be answered.
  expect(() => log(id, "10:00", "taken")).toThrow("This dose was not found");
});

test("only pills are counted, and only where one is taken each time", () => {
  const { medicines } = start();
  const course = { duration: "30 days", frequency: "once_daily", time_slots: ["21:00"] };
  // A syrup is measured in millilitres, half a tablet is less than one, and 16 at night is more
  // than one. Only the last medicine is a pill taken singly, and its 30 days give 30.
  const prescribed = [
    { ...course, name: "Cremaffin", dosage: "10 ml" },
    { ...course, name: "Clonotril 0.5", instructions: "½ tab at night" },
    { ...course, name: "Lantus", instructions: "16 at night" },
    { ...course, name: "Atorva 10" },
  ];
  const left = medicines.prescribe(user, prescribed).map(({ quantity_remaining }) => quantity_remaining);
  expect(left).toEqual([null, null, null, 30]);
});

test("a dose that was answered without a network counts for its own day", () => {
  const { doses, prescribe, pass, log } = start();
  const { id } = prescribe("Telma 40", undefined, "21:00");
  pass(day);
  log(id, "21:00", "taken", "2027-01-01");
  // It is the morning of the 2nd, whose own dose is still open. That one counts neither as taken
  // nor as missed, so the single dose of the 1st makes 100 per cent.
  expect(doses.schedule(user).stats.taken_doses).toBe(0);
  expect(doses.adherence(user, 7).adherence).toMatchObject({ taken: 1, percentage: 100 });
});

test.each([
  // 21:30 on New Year's Day in Los Angeles, and half past midnight on the third in Auckland.
  ["2027-01-02T11:00+05:30", "2027-01-01"],
  ["2027-01-02T17:00+05:30", "2027-01-03"],
])("at %s, a phone where it is %s ticks off that day's dose", (moment, date) => {
  const { doses, prescribe, pass, log } = start();
  const { id } = prescribe("Telma 40", undefined, "21:00");
  // This passes 28 hours in the first case and 34 in the second. In India it is 2 January both
  // times, which is why the schedule without a date shows nothing taken.
  pass(Date.parse(moment) - Date.parse("2027-01-01T07:00+05:30"));
  log(id, "21:00", "taken", date);
  expect(doses.schedule(user, date)).toMatchObject({ date, stats: { taken_doses: 1 } });
  expect(doses.adherence(user, 1, date).adherence).toMatchObject({ taken: 1 });
  expect(doses.schedule(user).stats.taken_doses).toBe(0);
});

test("what nobody answered is missed once the day is over, and ends the streak", () => {
  const { doses, prescribe, pass, log } = start();
  const { id } = prescribe("Telma 40", undefined, "09:00");
  // Before any dose is answered or missed there is no percentage at all, rather than one of zero.
  expect(doses.adherence(user, 7).adherence).toBeNull();
  for (let days = 0; days < 40; days++) {
    log(id, "09:00", "taken");
    pass(day);
  }
  // The seven days are today and the six before it. Today's dose is not due yet, so 6 of 6 are
  // taken, and the streak of 40 days still stands.
  expect(doses.adherence(user, 7).adherence).toMatchObject({ taken: 6, percentage: 100, streak_days: 40 });
  pass(day);
  // Now yesterday went by without an answer: 5 of the 6 past days are taken, which is 83 per cent,
  // and the streak starts again from nothing.
  expect(doses.adherence(user, 7).adherence).toMatchObject({ taken: 5, percentage: 83, streak_days: 0 });
});

test("a short course ends by itself; what is taken for good is bought again", () => {
  const { medicines, doses, prescribe, pass, log } = start();
  prescribe("Azithromycin 500", "3 days", "09:00");
  const { id } = prescribe("Telma 40", "6 days", "09:00");
  const due = () => doses.schedule(user).schedule.morning.map(({ name }) => name);
  pass(2 * day);
  expect(due()).toEqual(["Azithromycin 500", "Telma 40"]);
  log(id, "09:00", "taken");
  // Six pills less the one just taken leave 5, few enough for an alert. The antibiotic has only 3
  // left and raises none, because its course simply ends.
  expect(doses.adherence(user, 7).refill_alerts).toEqual([
    { medication_id: id, name: "Telma 40", remaining: 5 },
  ]);

  pass(day + hour);
  expect(due()).toEqual(["Telma 40"]);
  expect(medicines.takenBy(user)).toEqual(["Telma 40"]);
  expect(medicines.of(user)[1]).toMatchObject({ frequency: "Finished on 3 Jan 2027", time_slots: [] });

  // It counts from the day of its paper.
  const course = { name: "Amoxicillin 500", duration: "5 days", time_slots: ["09:00"] };
  medicines.prescribe(user, [course], { day: "2027-01-02" });
  expect(due()).toEqual(["Amoxicillin 500", "Telma 40"]);
  // This is the morning of the 7th. Five days counted from the reading on the 4th would still
  // include it, so the course must have been counted from its paper. The six days of Telma are
  // over as well, yet it stays due.
  pass(3 * day);
  expect(due()).toEqual(["Telma 40"]);
});

test.each([
  ["Grilinctus", 3, true],
  ["Ascoril", 3, true],
  // Others take it for years.
  ["Wysolone 20", 5, true],
  ["Wysolone 5", 20, false],
])("%s for %i days ends with them: %j", (name, days, ends) => {
  const { medicines, prescribe, pass } = start();
  prescribe(name, `${days} days`, "09:00");
  // A course of 3 days covers the 1st to the 3rd, and this goes on to the 5th. The two rows of
  // Wysolone show that the same name can end or stay, by its strength and length.
  pass((days + 1) * day);
  expect(medicines.takenBy(user)).toEqual(ends ? [] : [name]);
});

// Each row gives the day of the paper, what it says of beginning and end, and then the frequency
// and instructions expected. Three days from 4 January include the first one and so end on the
// 6th.
test.each([
  // A day without its year is the next one from that of its paper on.
  ["2026-12-30", { until: "01-02" }, "once a day", "Last day: 2 Jan 2027"],
  ["2026-12-30", { from: "12-30", until: "01-01" }, "Finished on 1 Jan 2027", "Last day: 1 Jan 2027"],
  ["2026-12-30", { from: "01-04", until: "01-08" }, "From 4 Jan 2027", "Last day: 8 Jan 2027"],
  ["2026-12-30", { from: "01-04" }, "From 4 Jan 2027", ""],
  // "From Monday", and "from tomorrow" on the paper of another day
  ["2027-01-02", { from: "+mon" }, "From 4 Jan 2027", ""],
  ["2026-12-30", { from: "+1" }, "once a day", ""],
  [
    "2026-12-30",
    { from: "01-04", duration: "3 days" },
    "From 4 Jan 2027",
    "For 3 days. Last day: 6 Jan 2027",
  ],
  [undefined, { until: "12-28" }, "Finished on 28 Dec 2026", "Last day: 28 Dec 2026"],
  // It may have been given last then.
  ["2026-12-30", { until: "12-29" }, "See prescription", ""],
  // It is over at the end of its last day, at whatever hour its paper was read.
  ["2026-12-30", { duration: "3 days" }, "once a day", "For 3 days. Last day: 2 Jan 2027"],
])("on 2 January, what a paper of %p asks for with %p is %p", (day, named, frequency, instructions) => {
  const { medicines, pass } = start();
  // The paper is read at 08:42 on 2 January and looked at twelve hours later, at 20:42 on the same
  // day, so the results must not hang on the hour.
  pass(25.7 * hour);
  const medicine = { name: "Amoxicillin 500", frequency: "once a day", time_slots: ["08:00"], ...named };
  medicines.prescribe(user, [medicine], { day });
  pass(12 * hour);
  const [{ time_slots, ...found }] = medicines.of(user) as [Medication];
  expect(found).toMatchObject({ frequency, instructions });
  // Only what is being taken on that day keeps its times. What is finished, not yet begun or
  // unclear has none, and so nothing to remind of.
  expect(time_slots).toEqual(frequency === "once a day" ? ["08:00"] : []);
});

test("what begins later is due from its first day on, and no phone rings for it before", () => {
  const { medicines, doses, pass } = start();
  const medicine = { name: "Acitrom 2", frequency: "twice_daily", time_slots: ["06:00", "18:00"] };
  medicines.prescribe(user, [{ ...medicine, from: "+1" }], { day: "2027-01-01" });
  const due = () => doses.schedule(user).stats.total_doses;
  // It is 7 in the morning: an alarm at 6 next rings tomorrow.
  expect(medicines.of(user)).toMatchObject([{ frequency: "From 2 Jan 2027", time_slots: ["06:00"] }]);
  // The time of 18:00 is held back above because it would still come today, a day too early. From
  // the 2nd on both times stand, and both doses are due.
  expect(due()).toBe(0);
  pass(day);
  expect(medicines.of(user)).toMatchObject([medicine]);
  expect(due()).toBe(2);
});

test("nobody is reminded of what an old prescription asked for, and it changes nothing that is taken today", () => {
  const { medicines, doses, prescribe } = start();
  prescribe("Telma 40", "30 days", "09:00");
  const old = ["Telma 40", "Atorva 20"].map((name) => ({ name, time_slots: ["21:00"] }));
  medicines.prescribe(user, old, { day: "2022-06-14" });
  const due = Object.values(doses.schedule(user).schedule).flat();
  // Had the old paper replaced the times of Telma 40, it would be due at 21:00, and Atorva 20
  // would stand beside it. The latter is still kept on the list, with the day of its paper in
  // place of a rhythm.
  expect(due.map(({ name }) => name)).toEqual(["Telma 40"]);
  expect(medicines.of(user)[0]).toMatchObject({ name: "Atorva 20", frequency: "On a paper of 14 Jun 2022" });
});

test("the same prescription read twice reminds of each medicine once", () => {
  const { medicines, doses, prescribe, log } = start();
  log(prescribe("Metformin 500", "30 days", "09:00").id, "09:00", "taken");
  prescribe("METFORMIN 500", "30 days", "09:00", "21:00");
  expect(medicines.count(user)).toBe(1);
  // The second reading differs in capitals and adds an evening dose. It changes the medicine
  // already there, so the dose taken before still counts: one of two.
  expect(doses.schedule(user).stats).toMatchObject({ total_doses: 2, taken_doses: 1 });
});

test("a worse photo of the same prescription takes no reminders away, a new rhythm does", () => {
  const { medicines, prescribe } = start();
  prescribe("Amoxicillin 500", "5 days", "08:00", "14:00", "20:00");
  const scanned = (frequency?: string) =>
    medicines.prescribe(user, [{ name: "Amoxicillin 500", frequency, instructions: "l-?-1" }])[0];
  const before = medicines.of(user);
  // A reading without a frequency and with garbled instructions gives back the medicine as it was,
  // and the whole list is unchanged. A frequency that can be read replaces the times, under the
  // same id.
  expect([scanned(), medicines.of(user)]).toEqual([before[0], before]);
  expect(scanned("as_needed")).toMatchObject({ id: before[0]!.id, time_slots: [] });
});

test("what was prescribed for somebody of the family is taken by them alone", () => {
  const { medicines, doses } = start();
  const medicine = { name: "Warfarin", dosage: "5 mg", time_slots: ["21:00"] };
  medicines.prescribe(user, [medicine], { patient: { id: "mother", name: "Mira Rao" } });
  // The medicine is kept by the user but belongs to the mother, so it is missing from the user's
  // own names. The user's schedule still shows the dose, with the name of the person it is for.
  expect([medicines.named(user), medicines.takenBy(user, "mother")]).toEqual([[], ["Warfarin 5 mg"]]);
  expect(doses.schedule(user).schedule.evening[0]?.instructions).toBe("For Mira Rao");
});

test("the profile adds only what the list of medicines does not hold in another strength or name", () => {
  const { people, medicines } = start();
  const { _id } = people.enter("9811122233");
  const medications = ["Thyronorm 50 mcg", "Telma AM", "Lantus", "Neem juice"];
  people.saveProfile(_id, { medicalInfo: { medications } });
  medicines.prescribe(_id, [
    { name: "Eltroxin", dosage: "75 mcg", time_slots: [] },
    { name: "Amlodipine", dosage: "5 mg", time_slots: [] },
    { name: "Novorapid", time_slots: [] },
  ]);
  // Eltroxin holds the same substance as Thyronorm, so the latter is left out in spite of its
  // other strength. Amlodipine is only one part of Telma AM, Novorapid is another insulin than
  // Lantus, and nothing on the list matches the juice, so these three remain.
  expect(medicines.onlyTold(_id)).toEqual(["Telma AM", "Lantus", "Neem juice"]);
});
