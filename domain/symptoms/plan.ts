import { danger, factsIn, SURE } from "./danger";
import { EMERGENCIES, type EmergencyId } from "./emergencies";
import { FACT_IDS, FACTS, type Fact } from "./facts";
import { AID, type Deed, type Line, type Told } from "./firstAid";
import { LASTS } from "./firstWords";
import { type Person, personIn, plainly, sayTo } from "./person";
import { NAMES, type Name, type Scene } from "./scenes";

/** Nobody reads more while minutes count. */
const MOST = 7;

type Heard = ReadonlySet<Scene>;
const NAME_IDS = Object.keys(NAMES) as Name[];
const isHeard = (heard: Heard, scenes: Scene | readonly Scene[] = []) =>
  [scenes].flat().some((scene) => heard.has(scene as Scene));

/** Names that tell a fact by themselves, also where it was not learnt from so few sentences. */
const ALSO: Partial<Record<Scene, Fact>> = {
  noBreath: "airless",
  notAwake: "out",
  farAway: "away",
  locked: "away",
  garment: "clothes",
  clothes: "burns",
  wields: "armed",
  crooked: "weak",
  closing: "breathless",
  lodged: "stuck",
  chemical: "caustic",
  fieldPoison: "pesticide",
  badSmoke: "fumes",
  buried: "inside",
};

const HURT: readonly Scene[] = ["swallowed", "blood", "out", "airless", "inside", "burns", "limb", "cuts"];

/** What several facts mean together. */
function andMore(heard: Set<Scene>): Heard {
  for (const [name, fact] of Object.entries(ALSO)) if (heard.has(name as Scene)) heard.add(fact);
  if (heard.has("self") && heard.has("cuts")) heard.add("blood");
  // A knife in a belly is in nobody's hand, and one in a hand has not wounded anybody yet.
  if (heard.has("lodged")) heard.delete("armed");
  if (heard.has("armed") && !heard.has("beaten")) heard.delete("blade");
  if (heard.has("mistake")) heard.delete("self");
  if (heard.has("ablaze")) heard.delete("gas");
  // Who feels no legs, or gets little breath, is awake.
  if (isHeard(heard, ["legs", "littleBreath"]) && !heard.has("notAwake")) heard.delete("out");
  if (heard.has("littleBreath") && !isHeard(heard, ["out", "noBreath"])) heard.delete("airless");
  if (!isHeard(heard, ["armed", "beaten"])) heard.delete("hiding");
  if (heard.has("self") && heard.has("took")) heard.add("swallowed");
  // Who only speaks of it has not done it yet.
  if (heard.has("self") && heard.has("speaks") && !isHeard(heard, HURT)) heard.add("threat");
  // What burns a throat burns also who gives breaths, but a battery does not.
  if (heard.has("caustic") && heard.has("swallowed") && !heard.has("small")) heard.add("pesticide");
  if (heard.has("pesticide") && isHeard(heard, ["out", "noBreath"])) heard.add("poisoned");
  if (!isHeard(heard, ["fumes", "out", "airless", "dazed"])) heard.delete("badAir");
  // Nobody presses on a bone.
  if (heard.has("bone") && isHeard(heard, ["blood", "little"])) heard.add("openBone");
  if (heard.has("openBone")) heard.add("stuck");
  // Nobody rinses an eye that may be torn, or presses on it.
  if (heard.has("eye") && heard.has("burst")) {
    heard.delete("caustic");
    for (const fact of ["stuck", "lodged"] as const) heard.add(fact);
  }
  if (heard.has("diabetes") && isHeard(heard, ["dazed", "out"])) heard.add("drowsyDiabetic");
  // A wound is pressed, unless it is surely the womb that bleeds.
  if (isHeard(heard, ["limb", "trunk", "man"]) && !isHeard(heard, ["pregnant", "mother"]))
    heard.delete("womb");
  // Who lies in gas is brought out, but only the fire brigade breaks a door open there.
  if (heard.has("leak") && heard.has("out") && !heard.has("locked")) heard.add("badAir");
  if (["self", "throat", "inside"].every((fact) => heard.has(fact as Fact))) heard.add("hanged");
  if (isHeard(heard, ["swallowed", "blood", "hanged"]) || (heard.has("self") && !heard.has("threat")))
    heard.add("done");
  // Who has jumped is not talked down.
  if (!heard.has("threat") || !heard.has("self")) heard.delete("ledge");
  if (isHeard(heard, ["out", "baby"])) heard.delete("gullet");
  if (heard.has("gullet")) heard.delete("breathless");
  // An arm can be tied, whatever else is hurt.
  if (heard.has("limb")) heard.delete("trunk");
  return heard;
}

type Chances = Record<Fact, number>;

const PEOPLE = ["baby", "child", "pregnant", "mother"] as const;
/** So much surer it is the writer than somebody else, or the other way round; and so much of it is in the grammar. */
const IS_SELF = 0.5;
const IS_OTHER = -0.7;
const GRAMMAR = { self: 1.1, other: -0.5 };
/** From which lead on it is somebody else, where others see it as well. */
const SEEMS_OTHER = 0.1;

function personBy(facts: Chances, { who: named, isSelf, isVague }: Person, isSeen: boolean): Person {
  // "An old man" is no child, unless much speaks for it, and "he" hardly is.
  const least = named === "adult" ? 0.85 : named ? 0 : 0.7;
  const [likely] = PEOPLE.filter((one) => facts[one] >= Math.max(FACTS[one], least)).sort(
    (a, b) => facts[b] - facts[a],
  );
  // Who is called pregnant is, and "my baby" is nearly always who is meant.
  const isMother = (named === "pregnant" || named === "mother") && facts[named] >= facts.baby;
  // "She is 7 months, the water broke": nobody so young is pregnant.
  const isNamed = isMother || (named === "baby" && facts.baby > 0.1 && facts.baby >= facts.pregnant);
  const who = isNamed ? named : likely;
  const self =
    facts.me - facts.other + (isSelf === undefined || isVague ? 0 : isSelf ? GRAMMAR.self : GRAMMAR.other);
  const seemsOther = isSeen && isSelf === false && !isVague && facts.other - facts.me > SEEMS_OTHER;
  const isOther = self < IS_OTHER || seemsOther;
  return { who, isSelf: self > IS_SELF || (isOther ? false : undefined) };
}

/** Whom messages are about, oldest first. What the newest one does not tell, an older one does. */
function whoIn(oldestFirst: readonly Person[]): Person {
  const people = [...oldestFirst].reverse();
  const isSelf = people.find((one) => one.isSelf !== undefined)?.isSelf;
  // Who spoke of a child before, and now of themself, is none.
  return { who: people.find((one) => one.who && (one.isSelf ?? isSelf) === isSelf)?.who, isSelf };
}

interface Meant {
  /** Whatever was heard, where this is missing. */
  heard?: EmergencyId;
  /** In these people, and where one of these scenes is told. */
  in?: Person["who"] | "self" | "other";
  when?: readonly Scene[];
  unless?: readonly Scene[];
  is: EmergencyId;
}

/** What was heard is something else in some people and scenes. The first that fits counts. */
const MEANT: readonly Meant[] = [
  { when: ["rabid"], is: "help" },
  { heard: "heart", when: ["drained"], is: "shock" },
  { heard: "infection", when: ["drained"], is: "shock" },
  { heard: "help", when: ["drained"], is: "shock" },
  { heard: "pressure", when: ["out", "faints"], unless: ["highPressure"], is: "shock" },
  // Who was abused has not hurt themselves.
  {
    heard: "rescue",
    when: ["rape"],
    unless: ["blood", "swallowed", "throat", "out", "airless"],
    is: "violence",
  },
  { heard: "rescue", in: "self", when: ["blood"], is: "bleeding" },
  { heard: "rescue", in: "self", is: "suicide" },
  { heard: "fits", in: "pregnant", is: "pregnancyDanger" },
  { heard: "fits", in: "mother", is: "pregnancyDanger" },
  // Who shakes for want of sugar needs some.
  { heard: "fits", when: ["diabetes"], unless: ["seizure", "out"], is: "lowSugar" },
  { heard: "afterBirth", when: ["man"], unless: ["mother", "pregnant", "womb"], is: "bleeding" },
  { heard: "pregnancyDanger", when: ["man"], unless: ["mother", "pregnant", "womb"], is: "bleeding" },
  { heard: "afterBirth", when: ["fever", "foul"], unless: ["blood", "bloody"], is: "maternity" },
  { heard: "bleeding", in: "mother", unless: ["limb", "trunk"], is: "afterBirth" },
  { heard: "bleeding", in: "pregnant", unless: ["limb", "trunk"], is: "pregnancyDanger" },
  { heard: "belly", in: "pregnant", is: "pregnancyDanger" },
  { heard: "infection", in: "pregnant", is: "maternity" },
  { heard: "infection", in: "mother", is: "maternity" },
  { heard: "labour", when: ["coming"], is: "birth" },
  { heard: "pregnancyDanger", when: ["cord"], is: "birth" },
  { heard: "lowSugar", when: ["drugs"], unless: ["diabetes"], is: "poison" },
  { heard: "violence", when: ["vomits"], unless: ["beaten", "armed", "rape"], is: "innerBleeding" },
  {
    heard: "afterBirth",
    when: ["breathless", "chest", "fit", "badHead"],
    unless: ["blood", "womb"],
    is: "pregnancyDanger",
  },
  { heard: "afterBirth", unless: ["blood", "womb", "bloody", "out"], is: "maternity" },
  { when: ["pit"], is: "poison" },
  { heard: "drowning", when: ["sport"], unless: ["water", "outOfWater"], is: "unresponsive" },
  { heard: "rescue", when: ["out", "airless"], unless: ["self", "threat"], is: "unresponsive" },
  { heard: "injury", when: ["hangsThere"], unless: ["limb"], is: "rescue" },
  { heard: "rescue", when: ["mistake"], unless: ["blood", "limb", "trunk", "throat"], is: "poison" },
  { heard: "burn", when: ["inside"], unless: ["burns", "clothes", "caustic", "hot"], is: "injury" },
  { heard: "fire", when: ["hot"], unless: ["inside", "fumes", "burns", "clothes"], is: "heat" },
  { heard: "heat", when: ["spine"], unless: ["sun"], is: "injury" },
  { heard: "maternity", in: "baby", is: "baby" },
  { heard: "maternity", when: ["toBaby"], is: "baby" },
  { heard: "baby", when: ["newborn"], is: "birth" },
  { heard: "bleeding", when: ["tonsils"], is: "afterSurgery" },
  { heard: "bite", when: ["venomous"], is: "venom" },
  { heard: "venom", when: ["bee"], unless: ["venomous"], is: "allergy" },
  { when: ["jaw"], is: "breathing" },
  { when: ["lockjaw"], is: "help" },
  { heard: "choking", when: ["drool"], is: "choking" },
  { when: ["drool"], is: "breathing" },
  { when: ["steroid"], is: "shock" },
];

const LINES: readonly Line[] = Object.values(AID);
const allOf = (line: Line) => (typeof line === "string" ? [line] : Object.values(line));
const places = new Map(LINES.flatMap((line, at) => allOf(line).map((text) => [text, at] as const)));
/** What one emergency alone needs stands before what can wait. */
const OWN = LINES.indexOf(AID.spine) - 0.5;
const CALL = LINES.indexOf(AID.call);

/** Whatever has happened: who helps must be safe and get there, and who is not awake needs air. */
const ALWAYS: readonly Line[] = [
  AID.roll,
  AID.weapon,
  AID.getIn,
  AID.away,
  AID.pit,
  AID.wired,
  AID.airOut,
  AID.callQuietly,
  { them: AID.call, only: "out", unless: "well" },
  AID.noSugar,
  { ...AID.push, only: ["out", "noBreath"], unless: ["pesticide", "cord", "newborn"] },
  { ...AID.pushOnly, only: "poisoned" },
  { ...AID.onSide, only: "out" },
  { ...AID.fit, only: "fit", unless: "diabetes" },
  { ...AID.press, only: "severed" },
  { ...AID.tourniquet, only: "severed" },
  { ...AID.cool, only: ["burns", "clothes"] },
  AID.leaveIn,
  AID.bowel,
  AID.ear,
  AID.cutOff,
  { ...AID.spine, only: "legs" },
];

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
  callsFirst(text) || allOf(AID.go).includes(text) || /^[^.]*\? Call 112( now)?,? or press SOS\b/.test(text);
/** The first of them that fits is said alone. */
export const CALLS: readonly string[] = [AID.callBoth, AID.callQuietly.say, AID.call];
const callsFirst = (text: string) => CALLS.includes(text);

/** What one emergency needs, of this person and in this scene. */
function stepsOf(id: EmergencyId, person: Person, heard: Heard, isSeen?: boolean): Step[] {
  const { steps } = EMERGENCIES[id];
  const told = steps.filter((line) => typeof line !== "string");
  const isOneKnown = told.some(({ when }) => isHeard(heard, when));
  const said = (line: Line, at: number): Step[] => {
    const { when, only, unless, does } = typeof line === "string" ? ({} as Told) : line;
    if (when && isOneKnown && !isHeard(heard, when)) return [];
    if ((only && !isHeard(heard, only)) || isHeard(heard, unless)) return [];
    const text = sayTo(line, person, isSeen);
    return text ? [{ text, at, does }] : [];
  };
  const own = steps.flatMap(said);
  const call = Math.max(0, own.find(({ text }) => callsFirst(text))?.at ?? 0);
  const always = ALWAYS.flatMap((line) => said(line, 0)).map((step) => {
    const place = places.get(step.text)! - CALL;
    return { ...step, at: place < 0 ? place / 100 : call + place / 100 };
  });
  return [...always, ...own];
}

const EXPECTING: readonly EmergencyId[] = ["labour", "birth", "maternity"];

/** Some things happen only to some people. */
function meantBy([id]: readonly EmergencyId[], person: Person): Person {
  if (id === "baby" && !person.isSelf && !person.who) return { ...person, who: "baby" };
  if (!id || person.who === "mother" || person.who === "pregnant") return person;
  if (id === "maternity" && person.who === "baby") return person;
  if (id === "afterBirth") return { ...person, who: "mother" };
  return EXPECTING.includes(id) ? { ...person, who: "pregnant" } : person;
}

const MOTHERLY: readonly Scene[] = ["pregnant", "mother"];
const ON_PURPOSE: readonly Scene[] = ["self", "threat"];
const MEASURED: readonly Scene[] = ["highPressure", "lowPressure", "pulse"];
/** Beside a surer one, an emergency counts only where one of these is told: who shakes may only want sugar. */
const BESIDE: Record<EmergencyId, readonly Scene[]> = {
  fire: ["fumes", "clothes", "gas", "ablaze"],
  electric: ["shocked"],
  rescue: ON_PURPOSE,
  burn: ["burns", "clothes"],
  eye: ["eye"],
  choking: ["throat", "swallowed"],
  allergy: ["allergic"],
  venom: ["venomous"],
  poison: ["swallowed", "fumes", "skin", "pesticide"],
  fits: ["seizure"],
  heat: ["sun", "hot"],
  drowning: ["water", "outOfWater"],
  injury: ["limb", "trunk", "spine", "bone", "stuck", "severed"],
  afterBirth: ["mother"],
  birth: ["coming", "cord", "newborn"],
  pregnancyDanger: MOTHERLY,
  labour: ["pregnant"],
  maternity: MOTHERLY,
  heart: ["chest"],
  breathing: ["breathless", "airless"],
  stroke: ["weak"],
  unresponsive: ["out", "airless"],
  innerBleeding: ["vomits", "piles"],
  bleeding: ["blood", "severed"],
  suicide: ON_PURPOSE,
  harmBaby: ["baby"],
  voices: ["armed", "threat"],
  violence: ["beaten", "armed"],
  baby: ["baby", "child"],
  fever: ["fever"],
  bite: ["limb", "trunk"],
  medicine: ["medicine"],
  infection: ["fever", "loose"],
  lowSugar: ["diabetes"],
  highSugar: ["diabetes"],
  shock: MEASURED,
  brain: ["dazed"],
  belly: ["testicle", "bowel"],
  labValue: [],
  pressure: MEASURED,
  afterSurgery: ["surgery"],
  help: [],
};

/** What has happened, the surest first. */
function meantIn(all: readonly EmergencyId[], person: Person, heard: Heard): EmergencyId[] {
  // "Help" beside something named says nothing.
  const named = all.filter((id) => id !== "help");
  const ids = named.length ? named : all;
  const isIn = (who: Meant["in"]) =>
    !who || (who === "self" ? !!person.isSelf : who === "other" ? !person.isSelf : person.who === who);
  const isLikely = (id: EmergencyId, nth: number) => !nth || isHeard(heard, BESIDE[id]);
  const meant = ids
    .filter(isLikely)
    .map(
      (id) =>
        MEANT.find(
          (one) =>
            (!one.heard || one.heard === id) &&
            isIn(one.in) &&
            (!one.when || isHeard(heard, one.when)) &&
            !isHeard(heard, one.unless),
        )?.is ?? id,
    );
  // Who shakes for want of sugar can swallow some, and who has a fit cannot.
  if (meant[0] === "lowSugar" && heard.has("seizure") && !person.isSelf) meant.push("fits");
  // Who writes is awake.
  if (person.isSelf && meant.length > 1 && meant[0] === "unresponsive") meant.shift();
  const instead = meant.flatMap((id) => EMERGENCIES[id].insteadOf ?? []);
  return [...new Set(meant)].filter((id) => !instead.includes(id));
}

/**
 * What must not be done. By mouth, what one forbids is not given for another. How somebody lies or sits is for the surest
 * to say, but who has no breath does not lie.
 */
function forbiddenBy(ids: readonly EmergencyId[], heard: Heard, { isSelf }: Person) {
  const never = new Set(
    ids.flatMap((id, nth) =>
      (EMERGENCIES[id].never ?? []).filter(
        (deed) =>
          !nth ||
          deed === "feed" ||
          deed === "aspirin" ||
          deed === "enter" ||
          (deed === "lay" && isHeard(heard, ["breathless", "chest", "throat", "gullet"])),
      ),
    ),
  );
  // Who is not awake swallows nothing, and does not sit.
  if (heard.has("out")) for (const deed of ["feed", "sit", "aspirin"] as const) never.add(deed);
  // Who is confused may choke, unless they still write.
  if (heard.has("dazed") && !isSelf) for (const deed of ["feed", "aspirin"] as const) never.add(deed);
  // Bad air without fire kills whoever is not brought out.
  if (heard.has("badAir")) never.delete("enter");
  if (never.has("feed")) never.add("sip");
  // Where it may be something else than the heart, aspirin may harm.
  if (ids.length > 1 && !heard.has("chest")) never.add("aspirin");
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

/** One plan for all that has happened to somebody. */
function planOf(ids: readonly EmergencyId[], told: Person, heard: Heard, called: boolean) {
  const person = meantBy(ids, told);
  // What nobody sees is told by who it has happened to: "he has a knife" speaks of somebody else.
  if (ids[0] === "violence" && !heard.has("other")) person.isSelf = true;
  if (ids[0] && EMERGENCIES[ids[0]].isSeen === false) person.isSelf ??= true;
  const all = meantIn(ids, person, heard);
  const never = forbiddenBy(all, heard, person);
  // Who sees one of them tells of them all.
  const isSeen = all.some((id) => EMERGENCIES[id].isSeen);
  const lists = all
    .map((id) => stepsOf(id, person, heard, isSeen).filter(({ does }) => !does || !never.has(does)))
    // Beside another one, only what needs an ambulance counts.
    .filter((list, nth) => !nth || list.some(({ text }) => callsFirst(text)));
  const texts = together(lists);
  const call = CALLS.find((text) => texts.includes(text));
  const plan = texts
    .filter((text) => !call || text === call || !isOnlyCall(text))
    .filter((text) => !(called && callsFirst(text)))
    .slice(0, MOST);
  if (lists.length < 2) return plan;
  // Who is awake needs no pushes, and nobody to lay them on their side.
  const needsAir = all.includes("unresponsive") || isHeard(heard, ["out", "airless"]);
  const waits = needsAir ? [] : [...allOf(AID.push), ...allOf(AID.onSide)];
  const place = (text: string) => (waits.includes(text) ? OWN : (places.get(text) ?? OWN));
  return plan.sort((a, b) => place(a) - place(b));
}

/**
 * What to do, for whoever it has happened to: their own words tell who that is and what has happened, oldest first.
 */
export function planFor(ids: readonly EmergencyId[], said: readonly string[], { called = false } = {}) {
  const lately = said.slice(-LASTS);
  const each = lately.map((text) => ({
    facts: factsIn(text),
    person: personIn(text),
    isDanger: danger(text).chance >= SURE,
  }));
  // What is spoken of after an emergency does not change whom that has happened to, nor what.
  const last = each.map(({ isDanger }) => isDanger).lastIndexOf(true);
  const tellers = last < 0 ? each : each.filter(({ isDanger }) => isDanger);
  const inOrder = last < 0 ? each : [...each.filter((_, at) => at !== last), each[last]!];
  const plain = lately.map(plainly).join(" . ");
  // "Saaree" and "sari"
  const words = `${plain} . ${plain.replace(/a+/g, "a")}`;
  const heard = new Set<Scene>([
    ...FACT_IDS.filter((fact) => tellers.some(({ facts }) => facts && facts[fact] >= FACTS[fact])),
    ...NAME_IDS.filter((name) => NAMES[name].test(words)),
  ]);
  const isSeen = !ids[0] || EMERGENCIES[ids[0]].isSeen !== false;
  const people = inOrder.map(({ facts, person }) => (facts ? personBy(facts, person, isSeen) : person));
  // "He cut his hand with a knife" threatens nobody.
  if (!tellers.some(({ facts }) => !facts || facts.armed > 0.2)) heard.delete("wields");
  if (ids[0] === "fits") heard.add("fit");
  if (ids[0] === "suicide") heard.add("self");
  if (tellers.some(({ facts }) => facts && facts.stuck > 0.8)) heard.add("lodged");
  const person = whoIn(people);
  // "Choking, nobody here" is written by who chokes.
  if (heard.has("alone") && !isHeard(heard, ["other", "out"])) person.isSelf ??= true;
  if (heard.has("me") && !heard.has("other")) person.isSelf = true;
  if (heard.has("toBaby")) person.who = "baby";
  // A thought of harming a baby has not hurt it yet.
  if (ids[0] === "harmBaby" && heard.has("threat") && !isHeard(heard, ["out", "airless", "dropped"]))
    for (const fact of ["beaten", "spine", "vomits"] as const) heard.delete(fact);
  // Who does not wake writes nothing.
  if (ids[0] === "unresponsive" && heard.has("out")) person.isSelf = false;
  return planOf(ids, person, andMore(heard), called);
}

/** The same as a chat says it. */
export const firstAidFor = (...about: Parameters<typeof planFor>) => planFor(...about).join("\n\n");
