/*
 * Turns a photographed or PDF prescription into a health record, listed medicines and follow-up
 * tasks of one journey, and answers with a summary, warnings and advice. The route looks up the
 * journey, then `take` reads the paper, decides with `patientOn` whose it is, and either returns a
 * question or stores the file and runs `keep`. That last step is synchronous and does the
 * remaining writes together, while all slow reading happens before it. The journey's stage steers
 * the rest: without one, the paper is still kept, but no tasks or danger warnings come of it.
 * Finished answers are held by sending key for repeats.
 */
import type { FastifyRequest } from "fastify";
import { z } from "zod";
import { dayText } from "@/domain/date";
import type { HealthRecord } from "@/domain/healthRecord";
import { dayZero, monthsSince } from "@/domain/journey";
import type { WhoseQuestion } from "@/domain/medication";
import type { JourneyCreateRequest, PrescriptionParseResult } from "@/domain/motherBaby";
import { isRecent } from "@/domain/records";
import { day, dayInIndia } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { fromRecords } from "../health/facts";
import type { FollowUp } from "../health/journeys";
import { medicineInWords, prescriptionOf, withFormerTimes } from "../health/medicines";
import { isChilds, whoseIs, withPatient, yearsOn } from "../health/whose";
import { onceUnderWay } from "../http/onceUnderWay";
import { id, sendingKey, text } from "../http/requests";
import { upload } from "../http/uploads";
import type { AskedTests } from "../knowledge/motherBaby/askedTests";
import { cautionsOn, type STAGES } from "../knowledge/motherBaby/cautions";
import { nextVisitOn } from "../knowledge/papers/notes";
import type { ReadPaper } from "../knowledge/papers/read";
import { know } from "../knowledge/person/know";
import { understand, understandPaper } from "../knowledge/understand";
import { readPapers } from "../papers/readPages";
import { isAnother, isNewborn } from "../people/names";

/**
 * `patient` is optional because the first sending may be answered with the question whose paper it
 * is. `take` hands it to `withPatient` before the patient is worked out.
 */
const scan = z.object({
  user_id: id,
  journey_id: id,
  document_base64: upload("picture", "PDF"),
  document_type: z.enum(["pdf", "image"]),
  document_name: text,
  patient: text.optional(),
});

/**
 * The body after validation, so `document_base64` is what `upload` makes of the sent text and can
 * go straight to `readPapers` and `files.add`.
 */
type Scan = FastifyRequest<{ Body: z.output<typeof scan> }>;

/**
 * Put before all other risk flags when the analysis marks the paper as urgent.
 */
const URGENT = "One of these findings can be dangerous within hours. Go to a hospital now.";

/** What a doctor found that cannot wait for the next visit, such as a high blood pressure in pregnancy. */
function dangersOn(
  record: HealthRecord,
  stage: keyof typeof STAGES,
  { baby_dob }: JourneyCreateRequest,
  now: number,
) {
  // These say so themselves.
  if (["lab_report", "imaging_report"].includes(record.documentType)) return [];
  // Only the entry for the given stage is used. Postpartum carries the birth date, so that
  // findings can be weighed by the time since birth. A baby has no such stage and is judged by age
  // instead.
  const stages = {
    pregnancy: [{ name: "Pregnancy" }],
    breastfeeding: [{ name: "Postpartum", on: baby_dob }],
    baby: [],
  }[stage];
  // In years, since `monthsSince` is divided by 12: a baby of 6 months gives 0.5. For a mother it
  // stays undefined, so the baby's birth date is never taken for her age.
  const age = stage === "baby" && baby_dob ? monthsSince(baby_dob, dayInIndia(now)) / 12 : undefined;
  // Only this one record is looked at, not the earlier ones. An issue that is not fresh, or that
  // has no action to take, becomes an empty list and so vanishes from the result.
  return know({ ...fromRecords([record], now), age, stages }, new Date(now)).issues.flatMap(
    ({ issue, action, fresh }) => (fresh && action ? `${issue}: ${action}` : []),
  );
}

/** What a doctor's paper asks to be done later, on its day. */
function followUpsOn(
  paper: ReadPaper,
  tests: readonly AskedTests[],
  next: string | undefined,
  isBaby: boolean,
  now: number,
): FollowUp[] {
  const today = dayInIndia(now);
  const { doctorInfo = {} } = paper.aiAnalysis;
  // If the paper names no specialty, the task gets the doctor who fits the stage, so the visit
  // task is never without one.
  const { name, specialization = isBaby ? "Pediatrician" : "Gynecologist" } = doctorInfo;
  // Today stands in as the upload date, because the paper is being handed in now.
  const isOld = !isRecent({ day: paper.day, uploadDate: today }, now);
  // A test without a day counts as today's. With today as 10 March, a test for 20 March keeps that
  // date, even from an old paper. One for 2 March, or without a day, is set to 10 March if the
  // paper is recent and left out if it is old. A next visit before today is left out too, as
  // nobody can still go to it.
  return [
    ...tests
      .filter(({ day = today }) => day > today || !isOld)
      .map(({ names, day }) => ({
        title: "Tests that your doctor asked for",
        description: `${names.join(", ")}. Look on your prescription ${day ? "when it asks for them" : "whether one is for a later week"}.`,
        category: "test" as const,
        priority: "high" as const,
        test_name: names.join(", "),
        date: day && day > today ? day : today,
      })),
    ...(next && next >= today
      ? [
          {
            title: `Next visit to ${name ?? "your doctor"}`,
            doctor: name,
            description: "Take your prescription and all reports with you.",
            category: "consultation" as const,
            priority: "high" as const,
            doctor_specialty: specialization,
            date: next,
          },
        ]
      : []),
  ];
}

/** A prescription that is photographed within a journey: its medicines, its next steps, and the paper itself are kept. */
export const journeyPrescriptions: EndpointFamily = (answer, context) => {
  const { records, files, journeys, healthRecords, medicines, answers, people, dependents, facts, clock } =
    context;
  /** Only for a phone that has lost the answer and asks again. */
  const results = records.table<PrescriptionParseResult>("journey_prescriptions");
  // The table knows an answer only after `keep` has run. A repeat that arrives while the paper is
  // still being read is joined to the first one here, so the medicines are not prescribed twice.
  const once = onceUnderWay<PrescriptionParseResult | WhoseQuestion>();

  /** Whom the paper is about: it says so itself, else the journey does. Without a stage, it is no matter of hers. */
  const patientOn = (userId: string, paper: ReadPaper, journey: JourneyCreateRequest) => {
    const { name = "", age } = paper.aiAnalysis.patientInfo ?? {};
    const { journey_type, baby_name = "", baby_dob } = journey;
    const holder = healthRecords.holder(userId);
    // Compared with the name on the account holder's own records, not with the journey.
    const isHolder = !isAnother(name, holder.patientName ?? "");
    const years = yearsOn(paper);
    const isChild = isChilds(paper);
    // Whether the name allows for the baby of this journey. No name does. If the journey knows the
    // baby's name, the two must agree. If it does not, a child's paper or a name other than the
    // holder's is enough.
    const isNamedSo = !name || (baby_name ? !isAnother(name, baby_name) : isChild || !isHolder);
    // "Baby of Asha Rao" can be the younger one.
    const then = baby_dob ? monthsSince(baby_dob, paper.day ?? dayInIndia(clock.now())) / 12 : years;
    // Keeps an older sibling's paper apart. If the baby was 6 months old on the paper's day,
    // `then` is 0.5: an age of 1 year differs by 0.5 and fits, an age of 4 differs by 3.5 and does
    // not. Without a birth date `then` is the paper's own age, so nothing can contradict it.
    const isOfAge = !age || Math.abs(then - years) < 2;
    // A newborn's name is enough if the age fits. Otherwise the paper must be a child's, or give
    // no age, and the name must fit as well. An adult's paper that happens to bear the baby's name
    // is therefore not the baby's.
    const isBaby = isOfAge && (isNewborn(name) || ((isChild || !age) && isNamedSo));

    if (journey_type === "baby_tracking" && isBaby) {
      const known = baby_name ? healthRecords.patientNamed(userId, baby_name) : {};
      // A baby who is not among the family members is still recorded under a name, "Baby" if the
      // journey has none.
      const baby = known.dependentId ? known : { patientName: baby_name || "Baby" };
      // The id under which the baby's medicines are kept: the family member's, or the name where
      // there is none. A later paper finds the same list only if it leads to the same id.
      const taker = { id: known.dependentId ?? baby.patientName!, name: baby_name || "your baby" };
      return { record: baby, taker, stage: "baby" } as const;
    }

    const isPregnancy = ["pregnancy", "pre_pregnancy"].includes(journey_type);
    // Every journey that is not a pregnancy counts as breastfeeding here, also a baby's journey
    // whose paper turned out to be the mother's.
    const hers = isPregnancy ? ("pregnancy" as const) : ("breastfeeding" as const);
    // Many men follow their wife's pregnancy in an account of their own.
    const isFathers = people.profile(userId)?.basicInfo?.gender === "Male";
    // The holder's own paper has no `taker`, which later means the holder's own medicines. A paper
    // without a name counts as the holder's, except in a man's account, where it falls through to
    // "Mother". A man's own paper gets no stage, so it adds nothing to the pregnancy.
    if (isHolder && !isChild && (name || !isFathers))
      return { record: holder, stage: isFathers ? undefined : hers };
    const known = name ? healthRecords.patientNamed(userId, name) : { patientName: "Mother" };
    const taker = { id: known.dependentId ?? known.patientName!, name: name || "the mother" };
    // Someone else's paper belongs to the journey only in a man's account, where an adult other
    // than himself is taken for the mother. In her own account, another person's paper is kept
    // without a stage.
    return { record: known, taker, stage: isFathers && !isChild ? hers : undefined };
  };

  const take = async ({ user, body }: Scan, journey: JourneyCreateRequest, key?: string) => {
    const { journey_id, document_base64: file, document_name: documentName, patient } = body;
    const texts = await readPapers([file], user._id);
    const now = clock.now();
    const paper = await understandPaper(user._id, texts, now, (name) => facts.onPaper(user._id, name));
    const { medicines: prescribed, stopped } = await understand(user._id, "prescribedOn", texts);
    // The day from which the next visit and the tests are reckoned: the paper's own, or today if
    // it shows none.
    const written = paper.day ?? dayInIndia(now);
    const next = await understand(user._id, "nextVisitOn", texts.join("\n"), written);
    const { summary, isUrgent, recommendations = [], recommendedLabTests = [] } = paper.aiAnalysis;
    // A recommended test is either a plain string or an object. An object without a `testName`
    // drops out.
    const asked = recommendedLabTests.flatMap((test) =>
      typeof test === "string" ? test : (test.testName ?? []),
    );
    const tests = await understand(user._id, "testsByDay", asked, texts, written, dayZero(journey, written));
    // The chosen patient is used to decide whose paper it is. What gets stored is `paper` itself,
    // with the fields of `record` laid over it.
    const named = withPatient(paper, patient, healthRecords.holder(user._id).patientName);
    const { record, taker, stage } = patientOn(user._id, named, journey);
    // A paper taken for the journey's baby is not asked about. The question must come before
    // `files.add` and `keep`: returned here, it leaves no file, record or medicine behind, and the
    // paper can be sent again with the answer.
    const question = stage === "baby" ? undefined : whoseIs(named, user._id, dependents);
    if (question) return question;
    // Awaited before `keep`, which is synchronous and needs the file's id for the record.
    const pages = [await files.add(user._id, file, { key })];

    const keep = (): PrescriptionParseResult => {
      // `record` is spread after `paper`, so the patient settled above wins over whatever the
      // paper's own fields say.
      const kept = healthRecords.add(user._id, { documentName, ...paper, ...record, pages }, key);
      // Must be read before `prescribe`, since afterwards new medicines could not be told from
      // those already listed.
      const before = medicines.of(user._id).map((medicine) => medicine.id);
      const listed = medicines.prescribe(user._id, prescribed, {
        ...prescriptionOf(paper),
        patient: taker,
      });
      const created = listed.filter((medicine) => !before.includes(medicine.id));
      const asBefore = withFormerTimes(prescribed, listed);
      // Three groups for the answer. With a and b in the list before, and a, b and c after, c is
      // created. If the times of b could not be read, b is in `asBefore`, and only a is reported
      // as renewed.
      const renewed = listed.filter(
        (medicine) => before.includes(medicine.id) && !asBefore.includes(medicine),
      );
      // Without a stage the paper is not about this journey, so its tests and visits do not become
      // tasks.
      const followUps = stage
        ? journeys.addFollowUps(user._id, journey_id, followUpsOn(paper, tests, next, stage === "baby", now))
        : [];
      // Cautions are checked against the person who takes the medicines. With a `taker`, that
      // one's allergies and medicines count, and the holder's answers are left aside.
      const { notes, advice } = cautionsOn(
        listed.map(medicineInWords),
        stage,
        taker
          ? {
              allergies: medicines.allergies(user._id, taker.id),
              medicines: medicines.takenBy(user._id, taker.id),
            }
          : { ...answers.patient(user._id), medicines: medicines.named(user._id) },
      );
      const dangers = stage ? dangersOn(kept, stage, journey, now) : [];
      const toStop = medicines.toStop(user._id, { stopped, day: paper.day }, listed, taker?.id);
      // Warns only when medicines were newly added from a paper with a known, no longer recent
      // day. If no day could be read, a separate flag below says so.
      const isOld = created.length > 0 && !!kept.day && !isRecent(kept, now);
      return {
        record_id: kept._id,
        analysis_summary: [
          summary,
          renewed.length &&
            `In your list already, and now as on this paper: ${renewed.map(({ name }) => name).join(", ")}.`,
          asBefore.length &&
            `We could not read when to take ${asBefore.map(({ name }) => name).join(", ")}: the reminders stay as they were.`,
          !stage && `It is about ${record.patientName}, so nothing was added to this journey.`,
        ]
          .filter(Boolean)
          .join("\n\n"),
        medications_created: created.map(({ name, dosage, frequency, time_slots }) => ({
          name,
          dosage,
          frequency,
          time_slots,
        })),
        medications_count: created.length,
        follow_up_tasks_created: followUps.map(({ title, date }) => ({
          title,
          scheduled_date: dayText(date)!,
        })),
        risk_flags: [
          ...(isUrgent ? [URGENT] : []),
          ...dangers,
          ...(toStop ? [toStop] : []),
          ...(isOld
            ? [`This paper is of ${dayText(kept.day)}. Do not begin its medicines again on your own.`]
            : []),
          ...(created.length && !kept.day
            ? [
                "We could not read the date of this paper. If it is old, do not begin its medicines again on your own.",
              ]
            : []),
          ...notes,
        ],
        recommendations: [
          ...advice,
          // The next visit is a task by now.
          ...recommendations.filter(
            (line) => !dangers.includes(line) && (!followUps.length || !nextVisitOn(line, dayInIndia(now))),
          ),
        ],
      };
    };
    // Drops answers more than a day old before the new one is added, so the table does not grow
    // without end.
    results.removeBefore(now - day);
    // `results.once` ties the answer to the key within the same group of writes, so that a repeat
    // finds both the answer and what it speaks of.
    return records.together(() => results.once(user._id, key, keep).data);
  };

  answer("POST /api/mom-baby/parse-prescription", { body: scan, megabytes: 30 }, async (request: Scan) => {
    const journey = journeys.own(request.user._id, request.body.journey_id);
    const key = sendingKey(request);
    // Only results of `keep` get into the table, never a question, so a paper that was met with a
    // question is read anew when it comes again.
    const known = key && results.byKey(key)?.data;
    return known || once(key, () => take(request, journey, key));
  });
};
