import { EMERGENCIES, type EmergencyId } from "./emergencies";
import { AID, type Deed, type Line, type Told } from "./firstAid";
import { LASTS } from "./firstWords";
import { type Person, personOf, plainly, sayTo } from "./person";
import { SCENES, type Scene } from "./scenes";

/** Nobody reads more while minutes count. */
const MOST = 7;

type Heard = Set<Scene>;
const SCENE_IDS = Object.keys(SCENES) as Scene[];
const scenesIn = (said: readonly string[]): Heard => {
  const text = said.map(plainly).join(" . ");
  return new Set(SCENE_IDS.filter((scene) => SCENES[scene].test(text)));
};
const isHeard = (heard: Heard, scenes: Scene | readonly Scene[] = []) =>
  [scenes].flat().some((scene) => heard.has(scene as Scene));

interface Meant {
  heard: EmergencyId;
  /** In these people, beside this one, and where one of these scenes is told. */
  in?: Person["who"] | "self";
  beside?: EmergencyId;
  /** Only where something else was heard too. */
  isDoubted?: true;
  when?: readonly Scene[];
  unless?: readonly Scene[];
  is: EmergencyId;
}

/** Whoever gives birth, or has, tells of one of these. */
const MOTHERLY: readonly Scene[] = ["motherhood", "coming", "born", "newborn", "cord"];

/** What was heard is something else in some people and scenes. The first that fits counts. */
const MEANT: readonly Meant[] = [
  // Drugs and grips that are right for one emergency alone are not given on a guess.
  { heard: "allergy", when: ["testicle"], unless: ["sting"], is: "belly" },
  { heard: "allergy", when: ["mistake"], unless: ["allergic"], is: "poison" },
  { heard: "bleeding", beside: "afterSurgery", when: ["throat"], is: "afterSurgery" },
  { heard: "breathing", beside: "choking", when: ["gullet"], is: "choking" },
  { heard: "highSugar", when: ["steroid"], is: "shock" },
  { heard: "afterSurgery", when: ["steroid"], unless: ["surgery"], is: "shock" },
  { heard: "medicine", when: ["steroid"], is: "shock" },
  { heard: "afterSurgery", when: ["breathless"], is: "breathing" },
  { heard: "violence", when: ["notAwake"], unless: ["beaten"], is: "unresponsive" },
  { heard: "fits", when: ["weakSide"], unless: ["fit", "shaking"], is: "stroke" },
  { heard: "medicine", when: ["drowsy"], unless: ["missed"], is: "poison" },
  { heard: "pregnancyDanger", when: ["openWound"], unless: MOTHERLY, is: "bleeding" },
  { heard: "afterBirth", when: ["openWound"], unless: MOTHERLY, is: "bleeding" },
  { heard: "help", when: ["testicle"], is: "belly" },
  { heard: "baby", when: ["newborn"], unless: ["fever"], is: "birth" },
  { heard: "breathing", when: ["newborn"], is: "birth" },
  { heard: "unresponsive", when: ["newborn"], is: "birth" },
  { heard: "birth", isDoubted: true, unless: MOTHERLY, is: "help" },
  { heard: "pregnancyDanger", isDoubted: true, unless: MOTHERLY, is: "help" },
  { heard: "bite", when: ["venomous"], is: "venom" },
  { heard: "bleeding", beside: "birth", is: "afterBirth" },
  { heard: "afterBirth", beside: "birth", unless: ["blood"], is: "birth" },
  { heard: "injury", beside: "burn", unless: ["cut", "blood", "road"], is: "burn" },
  // Nobody presses on an eye.
  { heard: "bleeding", beside: "eye", is: "eye" },
  { heard: "poison", beside: "eye", unless: ["swallowed"], is: "eye" },
  { heard: "injury", beside: "eye", is: "eye" },
  // Nor on a womb.
  { heard: "bleeding", when: ["womb"], unless: ["wound"], is: "pregnancyDanger" },
  { heard: "bleeding", in: "mother", unless: ["wound"], is: "afterBirth" },
  { heard: "bleeding", in: "pregnant", unless: ["wound"], is: "pregnancyDanger" },
  {
    heard: "afterBirth",
    when: ["fit", "head", "chest", "breath", "sight"],
    unless: ["blood"],
    is: "pregnancyDanger",
  },
  { heard: "afterBirth", when: ["unwell"], unless: ["blood"], is: "maternity" },
  {
    heard: "pregnancyDanger",
    beside: "maternity",
    unless: ["blood", "fit", "head", "sight", "breath", "chest", "collapsed", "cold"],
    is: "maternity",
  },
  { heard: "fits", in: "pregnant", is: "pregnancyDanger" },
  { heard: "fits", in: "mother", is: "pregnancyDanger" },
  { heard: "brain", beside: "lowSugar", is: "lowSugar" },
  { heard: "baby", in: "pregnant", is: "maternity" },
  { heard: "baby", in: "adult", when: ["collapsed"], is: "unresponsive" },
  { heard: "baby", in: "adult", is: "infection" },
  { heard: "violence", when: ["shocked"], unless: ["beaten"], is: "electric" },
  { heard: "venom", when: ["sting"], unless: ["snake"], is: "allergy" },
  { heard: "rescue", in: "self", is: "suicide" },
  { heard: "rescue", when: ["threat"], unless: ["hanged", "swallowed", "cut", "tried"], is: "suicide" },
];

const LINES: readonly Line[] = Object.values(AID);
/** What one emergency alone needs stands before what can wait. */
const OWN = LINES.indexOf(AID.onSide) - 0.5;
const allOf = (line: Line) => (typeof line === "string" ? [line] : Object.values(line));
const places = new Map(LINES.flatMap((line, at) => allOf(line).map((text) => [text, at] as const)));

/** Whatever has happened: who helps must be safe, and must get there. */
const ALWAYS: readonly Line[] = [AID.weapon, AID.getIn];

interface Step {
  text: string;
  /** In its own list. */
  at: number;
  does?: Deed;
}

/** Of a second emergency only what saves a life is said, and the first of its own. */
const saves = ({ text, at, does }: Step) => does !== "aspirin" && (at < 3 || (places.get(text) ?? OWN) < OWN);
/** Says no more than whom to call, or where to go. */
const isOnlyCall = (text: string) =>
  callsFirst(text) || allOf(AID.go).includes(text) || /\? Call 112( now)?,? or press SOS\.$/.test(text);
const callsFirst = (text: string) => text === AID.call || text === AID.callBoth;

/** What one emergency needs, of this person and in this scene. */
function stepsOf(id: EmergencyId, person: Person, heard: Heard, isSeen?: boolean): Step[] {
  const steps = [...ALWAYS, ...EMERGENCIES[id].steps];
  const told = steps.filter((line) => typeof line !== "string");
  const isOneKnown = told.some(({ when }) => isHeard(heard, when));
  return steps.flatMap((line, at) => {
    const { when, only, unless, does } = typeof line === "string" ? ({} as Told) : line;
    if (when && isOneKnown && !isHeard(heard, when)) return [];
    if ((only && !isHeard(heard, only)) || isHeard(heard, unless)) return [];
    // Who writes of wanting to die mostly means themself, whoever else is named.
    const isSelf =
      EMERGENCIES[id].isSeen === false ? person.isSelf !== false || person.speaks : person.isSelf;
    const text = sayTo(line, { ...person, isSelf }, isSeen);
    return text ? { text, at: Math.max(0, at - ALWAYS.length), does } : [];
  });
}

const EXPECTING: readonly EmergencyId[] = ["labour", "birth", "maternity"];

/** "8 months" is no age where labour begins. */
function meantBy([id, other]: readonly EmergencyId[], person: Person): Person {
  // "Uncle" may be who holds the baby.
  if (id === "baby" && !person.isSelf && person.who !== "child" && (!person.who || !other))
    return { ...person, who: "baby" };
  if (!id || person.who === "mother" || person.who === "pregnant") return person;
  if (id === "afterBirth") return { ...person, who: "mother" };
  const isExpecting = EXPECTING.includes(id) || (id === "pregnancyDanger" && person.who === "baby");
  return isExpecting ? { ...person, who: "pregnant" } : person;
}

/** What has happened, as far as it is really told, the surest first. */
function meantIn(ids: readonly EmergencyId[], person: Person, heard: Heard): EmergencyId[] {
  const isMeant = ({ in: who, beside, isDoubted, when, unless }: Meant) =>
    (!who || (who === "self" ? !!person.isSelf : person.who === who)) &&
    (!beside || ids.includes(beside)) &&
    (!isDoubted || ids.length > 1) &&
    (!when || isHeard(heard, when)) &&
    !isHeard(heard, unless);
  const meant = ids
    .filter((id, nth) => !nth || isHeard(heard, EMERGENCIES[id].sign))
    .map((id) => MEANT.find((one) => one.heard === id && isMeant(one))?.is ?? id);
  // What nothing speaks for was misheard, and the next one is likelier.
  if (meant[0] === "help" && ids[0] !== "help" && ids.length > 1) return meantIn(ids.slice(1), person, heard);
  // Who is not awake needs air before anything else, whatever the reason.
  if (heard.has("notAwake") && !heard.has("gullet") && !person.isSelf) meant.push("unresponsive");
  // Who shakes for want of sugar can swallow some, and who has a fit cannot.
  if (meant[0] === "lowSugar" && heard.has("fit") && !person.isSelf) meant.push("fits");
  // Who writes is awake.
  if (person.isSelf && meant.length > 1 && meant[0] === "unresponsive") meant.shift();
  const instead = meant.flatMap((id) => EMERGENCIES[id].insteadOf ?? []);
  return [...new Set(meant)].filter((id) => !instead.includes(id));
}

/**
 * What must not be done. By mouth, what one forbids is not given for another. How somebody lies or sits is for the surest
 * to say, but who has no breath does not lie.
 */
function forbiddenBy(ids: readonly EmergencyId[], heard: Heard) {
  const never = new Set(
    ids.flatMap((id, nth) =>
      (EMERGENCIES[id].never ?? []).filter(
        (deed) =>
          !nth ||
          deed === "feed" ||
          deed === "aspirin" ||
          (deed === "sit" && id === "unresponsive" && heard.has("notAwake")) ||
          (deed === "lay" && (id === "breathing" || id === "heart")),
      ),
    ),
  );
  // Who is confused may choke on a drink.
  if (never.has("feed") || heard.has("confused")) never.add("sip");
  // Where it may be something else than the heart, aspirin may harm.
  if ((ids.length > 1 || heard.has("bone")) && !heard.has("chest")) never.add("aspirin");
  return never;
}

const isPosture = ({ does }: Step) => does === "sit" || does === "lay";

/** One list out of several: most of the first, and where each line stands at best. */
function together(lists: readonly (readonly Step[])[]) {
  const isPlaced = lists[0]?.some(isPosture);
  const first = new Map<string, number>();
  for (const [nth, list] of lists.entries())
    for (const step of nth ? list.filter((one) => saves(one) && !(isPlaced && isPosture(one))) : list)
      first.set(step.text, Math.min(step.at + (nth ? 1.5 : 0), first.get(step.text) ?? MOST * 9));

  // Who had no air needs breaths, as early as others are pushed.
  const pushed = first.get(AID.push.them);
  const breaths = first.get(AID.breaths.them);
  if (pushed !== undefined && breaths !== undefined) {
    first.set(AID.breaths.them, Math.min(breaths, pushed));
    first.delete(AID.push.them);
  }
  return [...first.keys()].sort((a, b) => first.get(a)! - first.get(b)!);
}

/**
 * What to do: one plan for all that has happened, and for whoever it has happened to. Their own words tell who that
 * is, oldest first.
 */
export function planFor(ids: readonly EmergencyId[], said: readonly string[], { called = false } = {}) {
  const lately = said.slice(-LASTS);
  const heard = scenesIn(lately);
  const told = personOf(lately);
  if (told.who === "pregnant" || told.who === "mother") heard.add("motherhood");
  const person = ids.length < 2 || isHeard(heard, MOTHERLY) ? meantBy(ids, told) : told;
  if (person.who === "baby" || person.who === "child") heard.add("child");

  // Who did it to themselves needs an ambulance, in whatever words.
  if (ids[0] === "rescue" && person.isSelf) heard.add("tried");
  const all = meantIn(ids, person, heard);
  if (ids.includes("fits") && all.some((id) => id === "fits" || id === "pregnancyDanger")) heard.add("fit");
  const never = forbiddenBy(all, heard);
  // Who sees one of them tells of them all.
  const isSeen = all.some((id) => EMERGENCIES[id].isSeen);
  const lists = all
    .map((id) => stepsOf(id, person, heard, isSeen).filter(({ does }) => !does || !never.has(does)))
    // Beside another one, only what needs an ambulance counts.
    .filter((list, nth) => !nth || list.some(({ text }) => callsFirst(text)));
  const texts = together(lists);
  const call = [AID.callBoth, AID.call].find((text) => texts.includes(text));
  const plan = texts
    .filter((text) => !call || text === call || !isOnlyCall(text))
    .filter((text) => !(called && callsFirst(text)))
    .slice(0, MOST);
  if (lists.length < 2) return plan;
  const needsAir = all.includes("unresponsive") || heard.has("notBreathing");
  const place = (text: string) => (text === AID.push.them && !needsAir ? OWN : (places.get(text) ?? OWN));
  return plan.sort((a, b) => place(a) - place(b));
}

/** The same as a chat says it. */
export const firstAidFor = (...about: Parameters<typeof planFor>) => planFor(...about).join("\n\n");
