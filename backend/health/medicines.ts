import { dayText } from "@/domain/date";
import { type Medication, NOT_READ, type ScannedMedication } from "@/domain/medication";
import { medicalOf } from "@/domain/profile";
import { isRecent } from "@/domain/records";
import { type Clock, day, dayInIndia, momentOf } from "../clock";
import { notFound, Refusal } from "../http/requests";
import { whyAllergic } from "../knowledge/medicines/allergy";
import { dangerOf, isPutOn } from "../knowledge/medicines/check";
import { dayAfter } from "../knowledge/medicines/course";
import { findMedicines, packetsIn } from "../knowledge/medicines/find";
import { isOne } from "../knowledge/medicines/groups";
import { bareName, daysIn, type PrescribedMedicine } from "../knowledge/medicines/prescribed";
import { blurred } from "../knowledge/medicines/words";
import type { ReadPaper } from "../knowledge/papers/read";
import type { Dependents } from "../people/dependents";
import { isSameName } from "../people/names";
import type { People } from "../people/people";
import type { Records, Row } from "../store/records";
import { type HealthRecords, papersOf } from "./healthRecords";

export interface Medicine extends Omit<Medication, "id"> {
  /** When the first day begins that a paper names, if that was to come. */
  begins?: number;
  /** When a course of some days is over. */
  ends?: number;
  /** For whom it was prescribed, if not for the account's holder: the id of a dependent, or a name that nobody knows. */
  person?: string;
  /** The day of the paper that it comes from: YYYY-MM-DD. */
  written?: string;
  /** Where it was read. What stood here `before` comes back if what this photo lacks is known later. */
  photo?: { names: string; at: number; isUndated?: boolean; isNameless?: boolean; before?: Medicine };
}

/** What stands on a prescription besides its medicines. */
interface Prescription extends Partial<Pick<Medication, "condition" | "prescribed_by">> {
  /** When it was written: YYYY-MM-DD. */
  day?: string;
  /** The person has told that day, after the paper was taken for one of today. */
  isDayTold?: boolean;
  /** What it says that its patient is allergic to. */
  allergies?: readonly string[];
  /** Whose name is on it, if not that of the account's holder. */
  patient?: { id: string; name: string };
  /** No name could be read: it is taken for the account holder's. */
  isNameless?: boolean;
}

/** Each of their times is an alarm on the phone, which takes 500 at most. */
const most = 100;
/** Days. What is taken for longer is no course that ends: more of it is bought. */
const longestCourse = 27;
const halfYear = 180;

/** A short course ends by itself. Anything else goes on, however long the prescription is for. */
const isCourse = (name: string, days: number) => {
  const holds = findMedicines(name);
  // A syrup for cough holds what others take for months, too.
  const isShort =
    holds.some((one) => isOne(one, ["coughMedicine"])) ||
    holds.every((one) => isOne(one, days > 14 ? ["shortCourse"] : ["shortCourse", "shortIfSaid"]));
  return days <= longestCourse && holds.length > 0 && isShort;
};

/** Whether it could be read when to take a medicine, be it "when needed". */
const saysWhen = ({ frequency, time_slots }: PrescribedMedicine) => !!frequency || !!time_slots?.length;

/** Those in the list that keep the times of before, as a prescription's own could not be read. */
export const withFormerTimes = (prescribed: readonly PrescribedMedicine[], listed: readonly Medication[]) =>
  listed.filter(({ time_slots }, at) => time_slots.length > 0 && !saysWhen(prescribed[at]!));

/** Whether a paper is so old that a doctor will have written a new one. */
const isOver = ({ duration }: PrescribedMedicine, paper: Prescription, now: number) =>
  !!paper.day && now - momentOf(paper.day) > Math.max(daysIn(duration) ?? 0, halfYear) * day;

/** "01-05" is the next one from a day on, unless that is nearly a year away: then it is over. */
function withYear(date: string, since: string) {
  if (date.startsWith("+")) return dayAfter(date, since);
  if (date.length > 5) return date;
  const year = Number(since.slice(0, 4));
  const next = date < since.slice(5) ? year + 1 : year;
  const isPast = momentOf(`${next}-${date}`) - momentOf(since) > 300 * day;
  return `${isPast ? next - 1 : next}-${date}`;
}

/** The first and the last day that a paper names for a medicine. */
function namedDays({ from, until }: PrescribedMedicine, since: string) {
  const last = until && withYear(until, since);
  if (!last || !from || from.startsWith("+")) return { last, first: from && withYear(from, since) };
  const year = Number(last.slice(0, 4));
  return { last, first: from.length > 5 ? from : `${from > last.slice(5) ? year - 1 : year}-${from}` };
}

/** The day of the last dose. */
function lastOf(days: number, begins: number, firstTime = "23:59") {
  const ends = begins + days * day;
  return [ends, ends - day].map(dayInIndia).find((date) => momentOf(date, firstTime) < ends);
}

/**
 * Whether what is left of it are pills, one for each time: nobody counts the spoons of a syrup. Where no form is told, drops
 * have no strength.
 */
const isCounted = ({ name, form, dosage = "", instructions = "" }: PrescribedMedicine) =>
  (form ? /tablet|capsule/.test(form) : /\d/.test(name + dosage)) &&
  !/[½¼¾]|\b(?:[2-9]|[1-9]\d) ?(?:tab|cap|each|in the|at|morning|night)|\d ?(?:ml|tsp|units?|drops?|puffs?|spoons?|sachets?)\b/i.test(
    `${dosage} ${instructions}`,
  );

function fromPaper(prescribed: PrescribedMedicine, paper: Prescription, now: number): Medicine {
  const { duration, from, until, instructions, ...medicine } = prescribed;
  const { patient, condition = "", prescribed_by = "" } = paper;
  const days = daysIn(duration);
  const written = paper.day ? momentOf(paper.day) : now;
  const today = dayInIndia(now);
  const named = namedDays(prescribed, paper.day ?? today);
  // Whoever photographs a paper later has begun on its day.
  const begins = named.first
    ? momentOf(named.first)
    : now - Math.max(0, Math.floor((now - written) / day)) * day;
  // Nothing is prescribed until yesterday: that may be when it was given last.
  const isUnclear = !!named.last && !!paper.day && named.last <= paper.day;
  const counted =
    // Of "Pan 40 mg", the name alone is a word as any other.
    days && isCourse(`${medicine.name} ${medicine.dosage ?? ""}`, days)
      ? lastOf(days, begins, medicine.time_slots?.[0])
      : undefined;
  // Until the app is opened again, the phone goes on reminding: what it says must tell when to stop.
  const last = isUnclear ? undefined : (named.last ?? counted);
  const isLater = !!named.first && named.first > today;
  const notNow =
    isUnclear && !isLater
      ? NOT_READ
      : !last && !isLater && isOver(prescribed, paper, now)
        ? `On a paper of ${dayText(paper.day)}`
        : undefined;
  const { time_slots = [] } = notNow ? {} : medicine;
  return {
    generic_name: "",
    dosage: "",
    // Insulin and ORS are no tablets.
    form: "",
    frequency: NOT_READ,
    ...Object.fromEntries(Object.entries(medicine).filter(([, value]) => value)),
    ...(notNow && { frequency: notNow }),
    name: medicine.name,
    time_slots,
    instructions: [
      patient && `For ${patient.name}`,
      instructions,
      duration && `For ${duration}`,
      last && `Last day: ${dayText(last)}`,
    ]
      .filter(Boolean)
      .join(". "),
    condition,
    prescribed_by,
    source: "prescription_scan",
    quantity_remaining:
      last || !days || !time_slots.length || !isCounted(prescribed) ? null : days * time_slots.length,
    begins: isLater ? begins : undefined,
    ends: last ? momentOf(last) + day : undefined,
    person: patient?.id,
    written: paper.day ?? dayInIndia(now),
  };
}

const whyNot = ({ name = "", generic_name = "" }: ScannedMedication, allergies: readonly string[]) =>
  findMedicines(`${name}\n${generic_name}`).flatMap((holds) => whyAllergic(holds, allergies) ?? [])[0];

/** Nobody is reminded to take what they cannot stand. */
const askFirst = { frequency: "Ask your doctor first", time_slots: [], quantity_remaining: null };

/** What a prescription says besides. */
export const prescriptionOf = ({ day, aiAnalysis }: ReadPaper): Prescription => ({
  day,
  allergies: aiAnalysis.allergies,
  condition: aiAnalysis.diagnosis?.join("; "),
  prescribed_by: aiAnalysis.doctorInfo?.name?.replace(/^Dr\. /, ""),
});

/** As one says it: "Metformin 500 mg", and "Brufen 400 mg" for a Brufen 400 that holds as much. */
export function medicineInWords({ name, dosage }: Pick<Medication, "name" | "dosage">) {
  if (name.includes(dosage)) return name;
  const [amount] = /^[\d.]+/.exec(dosage) ?? [];
  return `${amount && name.endsWith(` ${amount}`) ? name.slice(0, -amount.length - 1) : name} ${dosage}`;
}

/** "Telma 40", "Telma-40" and "TELMA 40 mg" are one, and so is "Telrna 4O" of a photo: reminded of two, somebody takes both. */
export const plainName = (medicine: Pick<Medication, "name" | "dosage">) =>
  blurred(medicineInWords(medicine).replace(/(?<=\d ?)mc?g\b|[\s-]/gi, ""));

const namesOn = (prescribed: readonly PrescribedMedicine[]) =>
  prescribed.map(({ name, dosage = "" }) => plainName({ name, dosage })).join();

/** Whether two names stand for the same medicine, or share one. */
export const holdsSame = (one: string, other: string) => {
  const known = findMedicines(other);
  return (
    one.toLowerCase() === other.toLowerCase() ||
    findMedicines(one).some((medicine) => known.includes(medicine))
  );
};

/** Whether a line that stops something means this medicine. "Avoid Combiflam" says nothing of its paracetamol alone. */
const isStoppedBy = (line: string, name: string) => {
  const holds = findMedicines(name);
  return (
    line.toLowerCase() === name.toLowerCase() ||
    packetsIn(line).some((packet) => packet.every((one) => holds.includes(one)))
  );
};

/** "Moxicip drops": what is only put somewhere does less to others than what is swallowed. */
const withForm = ({ name = "", dosage = "", form }: ScannedMedication) =>
  [medicineInWords({ name, dosage }), form && isPutOn(form) && !isPutOn(name) && form]
    .filter(Boolean)
    .join(" ");

/** The medicines that people take. Every area adds them and reads them here. */
export function createMedicines(
  records: Records,
  people: People,
  dependents: Dependents,
  papers: Pick<HealthRecords, "about">,
  clock: Clock,
) {
  const table = records.table<Medicine>("medications", { secret: ["photo"] });

  /** The name of whoever takes a medicine, if that is not the user. */
  const takerNamed = ({ owner, data: { person } }: Row<Medicine>) =>
    person && (dependents.get(owner, person)?.fullName ?? person);
  const hasEnded = ({ data }: Row<Medicine>) => !!data.ends && data.ends <= clock.now();
  /** Of what begins later, the times at which a phone that rings every day does not ring too early. */
  const notTooEarly = (times: readonly string[], begins: number) =>
    times.filter((time) => {
      const next = momentOf(dayInIndia(clock.now()), time);
      return (next > clock.now() ? next : next + day) >= begins;
    });
  /** A course that is over stays in sight, and nobody is reminded of it any more. */
  const shown = (row: Row<Medicine>): Medication => {
    const { begins = 0, ends, person, written, photo, ...medicine } = row.data;
    const notNow = hasEnded(row)
      ? { frequency: `Finished on ${dayText(dayInIndia(ends! - 1))}`, time_slots: [] }
      : begins > clock.now() && {
          frequency: `From ${dayText(dayInIndia(begins))}`,
          time_slots: notTooEarly(medicine.time_slots, begins),
        };
    return { id: row.id, ...medicine, taker: takerNamed(row), ...notNow };
  };

  /** Whose a medicine is: whoever was only a name on its paper may belong to the family by now. */
  const takerOf = (userId: string, person = "self") => {
    if (person === "self" || dependents.get(userId, person)) return person;
    const [known, another] = dependents.of(userId).filter(({ fullName }) => isSameName(fullName, person));
    return known && !another ? known._id : blurred(person);
  };
  const isForSame = (userId: string, one: Medicine, other: Medicine) =>
    takerOf(userId, one.person) === takerOf(userId, other.person);
  const isSame = (userId: string, one: Medicine, other: Medicine) =>
    plainName(one) === plainName(other) && isForSame(userId, one, other);

  const taken = (userId: string, person?: string) => {
    const taker = takerOf(userId, person);
    return table.of(userId).filter((row) => !hasEnded(row) && takerOf(userId, row.data.person) === taker);
  };
  const sources: ((userId: string) => readonly string[])[] = [
    (userId) => medicalOf(people.profile(userId)).medications,
  ];
  /** Medicines that were told elsewhere, as in the profile, and are not in the list. */
  const onlyTold = (userId: string) => {
    const listed = taken(userId)
      .map(({ data }) => medicineInWords(data).toLowerCase())
      .join("\n");
    const held = findMedicines(listed);
    // The list is the newer one: "Thyronorm 50" of the profile is what now stands there as "Thyronorm 75".
    const isListed = (name: string) => {
      const holds = findMedicines(name);
      // All insulins go by one name, and many people take two.
      const same = holds.length > 0 && holds.every((one) => one.class !== "insulin" && held.includes(one));
      return same || listed.includes(name.trim().toLowerCase());
    };
    const told = sources.flatMap((source) => source(userId)).filter((name) => !isListed(name));
    return told.filter((name, at) => !told.slice(0, at).some((other) => holdsSame(other, name)));
  };

  /** Telma 40 of another paper, where this one names Telma 80 alone: to take both would be too much. */
  const otherDose = (userId: string, medicine: Medicine, onPaper: readonly Medicine[]) => {
    const isOfBrand = (one: Medicine) =>
      bareName(one.name) === bareName(medicine.name) && isForSame(userId, one, medicine);
    return onPaper.filter(isOfBrand).length > 1
      ? undefined
      : table
          .of(userId)
          .find((row) => row.data.source === "prescription_scan" && !hasEnded(row) && isOfBrand(row.data));
  };

  /** Where a medicine was read, if that photo shows the same paper as this one: the same medicines within a day. */
  const earlierPhoto = ({ photo }: Medicine, names: string) =>
    photo?.names === names && clock.now() - photo.at < day ? photo : undefined;

  const medicines = {
    /** Where else the user has said what they take. */
    toldBy: (source: (userId: string) => readonly string[]) => void sources.push(source),
    onlyTold,
    /** The newest first. */
    of: (userId: string) => table.of(userId).map(shown),
    takerNamed,
    count: (userId: string) => table.count(userId),
    /** As they are stored, for what counts their doses. */
    rows: (userId: string) => table.of(userId),
    own(userId: string, id: string) {
      const row = table.get(id);
      if (row?.owner !== userId) throw notFound("This medicine");
      return row;
    },
    change: ({ id, data }: Row<Medicine>, changes: Partial<Medicine>) =>
      table.put(id, { ...data, ...changes }),

    /** What somebody takes now. The user is "self", a dependent their id. */
    current: (userId: string, person?: string) => taken(userId, person).map(({ data }) => data),
    /** The same in words. */
    takenBy: (userId: string, person?: string) => medicines.current(userId, person).map(medicineInWords),
    /** The user's, with those that were only told elsewhere. */
    named: (userId: string) => [...medicines.takenBy(userId), ...onlyTold(userId)],
    /** What somebody cannot stand, by their profile and their papers. */
    allergies: (userId: string, person = "self") => [
      ...new Set([
        ...(person === "self"
          ? medicalOf(people.profile(userId)).allergies
          : (dependents.get(userId, person)?.allergies ?? [])),
        ...papersOf(person)
          .flatMap((id) => papers.about(userId, id))
          .flatMap(({ aiAnalysis }) => aiAnalysis?.allergies ?? []),
      ]),
    ],
    /** Those that somebody is allergic to, in words; `onPaper` are the allergies that their own paper names. */
    forbidden(
      userId: string,
      added: readonly ScannedMedication[],
      person?: string,
      onPaper: readonly string[] = [],
    ) {
      const allergies = [...medicines.allergies(userId, person), ...onPaper];
      return added.flatMap((medicine) => {
        const { name = "", dosage = "" } = medicine;
        const why = whyNot(medicine, allergies);
        return why ? `${medicineInWords({ name, dosage })}: ${why}` : [];
      });
    },
    /**
     * What a paper tells to stop, and the list still has. What it asks for itself is another dose of it, and what an old
     * one stops may have been begun again since.
     */
    toStop(
      userId: string,
      paper: { stopped: readonly string[]; day?: string },
      asked: readonly ScannedMedication[],
      person = "self",
    ) {
      const uploadDate = new Date(clock.now()).toISOString();
      if (!isRecent({ day: paper.day, uploadDate }, clock.now())) return undefined;
      const others = taken(userId, person).filter(
        ({ id, data }) =>
          !asked.some((one) =>
            // What is only kept as a record is in no list of its own.
            "id" in one
              ? one.id === id
              : medicineInWords({ name: one.name ?? "", dosage: one.dosage ?? "" }).toLowerCase() ===
                medicineInWords(data).toLowerCase(),
          ),
      );
      const left = others
        .map(({ data }) => medicineInWords(data))
        .filter((name) => paper.stopped.some((line) => isStoppedBy(line, name)));
      return left.length
        ? `Your paper says to stop or avoid ${left.join(", ")}, and your list still has it. Ask your doctor before you take it again.`
        : undefined;
    },

    /** New ones that somebody is allergic to, and the gravest of what they do to each other and to those taken already. */
    danger(
      userId: string,
      added: readonly ScannedMedication[],
      person = "self",
      onPaper?: readonly string[],
    ) {
      const names = added.map(withForm);
      const others = taken(userId, person).filter(
        ({ id }) => !added.some((one) => "id" in one && one.id === id),
      );
      // One that was only told may be the new one itself.
      const told = (person === "self" ? onlyTold(userId) : []).filter(
        (name) => !names.some((other) => holdsSame(name, other)),
      );
      const together = dangerOf(names, [...others.map(({ data }) => withForm(data)), ...told]);
      return (
        [...medicines.forbidden(userId, added, person, onPaper), together].filter(Boolean).join("\n\n") ||
        undefined
      );
    },

    /**
     * With the request's `sendingKey`, one that comes again after its answer was lost is added once. So is one that is taken
     * at the same times already: two reminders would ask for two doses. `id`: the one in the list that it gives times to; its
     * name may have been misread, too.
     */
    add(userId: string, medicine: Medicine, key?: string, id?: string) {
      const when = ({ time_slots, frequency }: Medicine) => time_slots.join() || frequency;
      const same = table.of(userId).filter((row) => !hasEnded(row) && isSame(userId, row.data, medicine));
      const twin = same.find(({ data }) => when(data) === when(medicine));
      if (twin) return shown(twin);
      // Its times could not be read on the paper: here they are.
      const own = table.of(userId).filter((row) => row.id === id);
      const open = [...own, ...same].find(({ data }) => data.frequency === NOT_READ);
      if (open) {
        const { name, dosage, frequency, time_slots } = medicine;
        const isRenamed = plainName(open.data) !== plainName(medicine);
        // What the doctor wrote may change the dose, or be for a relative.
        const instructions = [open.data.instructions, medicine.instructions].filter(Boolean).join(". ");
        const renamed = isRenamed && { name, dosage, generic_name: "" };
        const data = { ...open.data, ...renamed, frequency, time_slots, instructions };
        table.put(open.id, data);
        return shown({ ...open, data });
      }
      if (table.count(userId) >= most)
        throw new Refusal(409, `You can keep up to ${most} medicines here. Please remove one first.`);
      return shown(table.once(userId, key, () => medicine));
    },
    /** Whose paper an earlier photo showed with the same medicines. This one may lack the name. */
    patientOf(userId: string, prescribed: readonly PrescribedMedicine[]) {
      const names = namesOn(prescribed);
      const same = table.of(userId).filter(({ data }) => earlierPhoto(data, names));
      const [id, another] = new Set(same.map(({ data }) => data.person ?? ""));
      return id && another === undefined && prescribed.length > 1
        ? { id, name: takerNamed(same[0]!)! }
        : undefined;
    },
    /** Those of a prescription. Where one is in the list already, also in another strength, the newer paper counts. */
    prescribe: (userId: string, prescribed: readonly PrescribedMedicine[], paper: Prescription = {}) =>
      records.together(() => {
        const allergies = [...medicines.allergies(userId, paper.patient?.id), ...(paper.allergies ?? [])];
        const onPaper = prescribed.map((one) => {
          const medicine = fromPaper(one, paper, clock.now());
          return whyNot(medicine, allergies) ? { ...medicine, ...askFirst } : medicine;
        });
        const names = namesOn(prescribed);
        const { isNameless, isDayTold } = paper;
        // Two people of a family often take one and the same.
        const isNamedNow = !!paper.patient && prescribed.length > 1;
        // What came from another paper stays.
        for (const { id, data } of table.of(userId)) {
          const photo = earlierPhoto(data, names);
          if ((isDayTold && photo?.isUndated) || (isNamedNow && photo?.isNameless))
            photo.before ? table.put(id, photo.before) : table.remove(id);
        }
        return prescribed.map((one, at) => {
          const medicine = onPaper[at]!;
          const same = table.of(userId).find(({ data }) => isSame(userId, data, medicine));
          // Where neither times nor strength could be read, it is the one in the list.
          const isOther = saysWhen(one) || !/\d/.test(medicineInWords(medicine));
          const known = same ?? (isOther ? otherDose(userId, medicine, onPaper) : undefined);
          medicine.photo = {
            ...((known && earlierPhoto(known.data, names)) ?? {
              names,
              at: clock.now(),
              before: known && { ...known.data, photo: undefined },
            }),
            isUndated: !paper.day || isDayTold,
            isNameless,
          };
          if (!known) return medicines.add(userId, medicine);
          const former = shown(known);
          // A former prescription changes nothing that is taken today.
          const isFormer =
            medicine.written! < (known.data.written ?? "") ||
            (!!medicine.ends && medicine.ends <= clock.now()) ||
            isOver(one, paper, clock.now());
          if (isFormer) return former;
          if (!same)
            medicine.instructions = [`In place of ${medicineInWords(known.data)}`, medicine.instructions]
              .filter(Boolean)
              .join(". ");
          // A worse photo takes no reminders away.
          if (!saysWhen(one) && (!same || former.time_slots.length)) return former;
          table.put(known.id, medicine);
          return shown({ ...known, data: medicine });
        });
      }),
    remove: (userId: string, id: string) => table.remove(medicines.own(userId, id).id),
  };
  return medicines;
}

export type Medicines = ReturnType<typeof createMedicines>;
