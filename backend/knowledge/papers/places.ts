import { begins, goesOn, ROW } from "../medicines/entries";
import { isOfMedicine, prescribedIn } from "../medicines/prescribed";

/**
 * Where a medicine is taken of which a part of a paper speaks. What is over is "stopped"; "listed" stands below "Rx" or "Medicines",
 * which some write above what the ward gives.
 */
type Place = "home" | "listed" | "hospital" | "stopped" | "unknown" | "other";

const drugs =
  "medicin\\w*|medicat\\w*|drugs?|tablets?|treatment|prescri\\w*|rx|℞|adv(?:i[cs]e[ds]?)?|instructions?|follow\\w*|continue\\w*|plan|take|new|insulin";

const ofDrugs = new RegExp(`(?<![a-z])(?:${drugs})(?![a-z])`, "i");

/** A heading that says nothing but this: "STOP", "Do not take any more", "Medicines you should no longer take". */
const ofStopped = new RegExp(
  `^\\W*(?:(?:${drugs}|old|your|the|these|following|which|that|what|you|to|be|are|have|been|should|must|do|please|from|today|now) )*(?:stop(?:ped)?|discontinued?|withheld|hold|not|never|no longer|avoid)(?: (?:${drugs}|needed|required|taken|taking|used?|using|these|the|those|following|old|any|more|longer|now|from|today|at|home|all|other|to|be|and|or|discontinue))*\\W*$`,
  "i",
);

const ofTheStay =
  /given|received|\bgave\b|treated|\bhere\b|administered|during|\bstay\b|operati|surg|emergency|casualty|triage|\ber\b|\bstat\b|\bicu\b|course|\bward\b|\b(?:in|inside)[- ](?:the )?hospital|hospital(?:i[sz]ation| treatment| medic\w+)|we did|admission|admitted|\bprior\b|\bbefore\b(?! (?:food|meal|breakfast|lunch|dinner))|previous|earlier|\bold\b|\bpast\b|history|\bdone\b|chart|\b(?:infusions?|injections?|drips?) (?:today|now)\b/i;

/** What a hospital calls its whole paper, or says of how and when somebody left. */
const ofLeaving =
  /\bdischarge (?:summary|card|sheet|slip|note|ticket|certificate|letter|report|date|time|type|status|diagnos\w+|condition|vitals)\b|\b(?:date|day|time|type|mode|diagnos\w+|condition|status|state|vitals|weight|examination|findings)\b.*\bdischarged?\b|^\W*discharged(?: on| at)?\W*$|^\W*admi\w+\W+(?:and )?discharged?\W*$/i;

const ofHome =
  /\bdischarge|\bhome\b|\badv|\bpresc|\brx\b|℞|\bcontinue|\bto take\b|\bnow\b|\bfrom (?:today|tomorrow)\b|\bnew (?:medic|drugs|tablets)|\bchanges\b|reconcil|\byour (?:medic|drugs|tablets)/i;

/** What else a summary heads: behind it no list goes on. */
const ofOthers =
  /diagnos|investigat|\b(?:tests?|labs?|reports?|results?|trend|values?)\b|complain|examination|findings?|vitals|procedure/i;

const tableHead =
  /\S {3,}\S|\b(?:dose|dosage|route|frequency|days)\b.*\b(?:dose|route|frequency|duration|days|timing)\b/i;

const byStaff = /\b(?:i\.?v|neb\w*|stat|infusion|amp)\b/i;

/** "He was given ...": told, and not asked for. */
const told =
  /^\W*(?:given|managed|treated|admitted)\b|\b(?:(?:was|were|been|got) (?!\d|advis|ask|told|discharged|prescribed)|received|underwent|\b(?:we|you) (?:gave|had|got)\b|(?:managed|treated|started|put|kept) (?:on|with)\b)/i;

const isTold = (line: string) => !line.startsWith(ROW) && told.test(line);

interface Heading {
  text: string;
  /** What stands behind it in its line. */
  content: string;
}

const isClear = (heading: string) => [ofStopped, ofTheStay, ofHome].some((words) => words.test(heading));

/** "Treatment given: ...", "COURSE IN WARD", "Medicines for home". The head of a table is none. */
function headingIn(line: string): Heading | undefined {
  const dash = line.search(/\s[-–]\s/);
  const at = line.includes(":") || !isClear(line.slice(0, Math.max(0, dash))) ? line.indexOf(":") : dash + 1;
  const [text, content] = at < 0 ? [line, ""] : [line.slice(0, at), line.slice(at + 1).trim()];
  const words = text.replace(/\([^)]*\)/g, "").trim();
  const isShort = words.length > 1 && words.length < 60 && !/[.,;]\s/.test(words);
  if (
    !isShort ||
    tableHead.test(text) ||
    (at < 0 && (/\d|\.$/.test(words) || (told.test(words) && words.includes(" "))))
  )
    return undefined;
  // "Continue" heads a list, and "continue" may go on about a medicine.
  return isOfMedicine(words) && !(content || /^\W*[A-Z]/.test(words) ? isClear(words) : ofStopped.test(words))
    ? undefined
    : { text: words, content };
}

/** "Given: Inj. A. To take: Tab. B" are two, and so are sentences. */
const another =
  /(?<=;|\w{4}\.)\s+(?=[A-Z][A-Za-z ]{2,40}:)|(?<=[a-z\d]{2}(?<!\b(?:tab|cap|inj|syp|syr|dr|mrs?|no))\.) (?=[A-Z][a-z]+ [a-z])/i;

/** What a sentence asks for at home. */
const asksFor =
  /^\W*(?:at|for) home\W+(?:tab|cap|sy[pr]|inj)\b|\b(?:(?:at|for|goes|going|went) home\b.*\b(?:take|on|with|continue)|discharged (?:on|with)|(?:should|must|advised to|asked to|has to) (?:take|continue|use))\b/i;

/** Sentences that go on in the next line, as one. */
function unbroken(lines: readonly string[]) {
  const whole: string[] = [];
  for (const line of lines) {
    const above = whole.at(-1) ?? "";
    const isProse =
      above.length > 70 && !/[.:;]$| {3,}|^•/.test(above.replace(/\b(?:tab|cap|inj|syp)\.$/i, ""));
    if (
      isProse &&
      (/^[a-z]/.test(line) || /(?:[,&]|\b(?:and|with|or|the|(?:tab|cap|inj|syp)\.?))$/i.test(above))
    )
      whole.push(`${whole.pop()} ${line}`);
    else whole.push(line);
  }
  return whole;
}

/** What a heading says of the lines below it. `isNew` is whoever was only just admitted. */
function placeIn(
  heading: string,
  { hasLeft, isNew }: { hasLeft: boolean; isNew: boolean },
): Place | undefined {
  if (ofStopped.test(heading)) return "stopped";
  if (ofLeaving.test(heading)) return "other";
  if (ofTheStay.test(heading) && !/discharge/i.test(heading)) return "hospital";
  // Their "home medicines" can be those of before.
  if (isNew && /^\W*home\b.*\S/i.test(heading)) return "unknown";
  if (/^\W*(?:rx|℞|prescription|medicines?|medications?|tablets)\W*$/i.test(heading))
    return hasLeft ? "home" : "listed";
  if (ofHome.test(heading)) return "home";
  if (ofDrugs.test(heading)) return hasLeft ? "home" : "unknown";
  return ofOthers.test(heading) ? "other" : undefined;
}

/** The lines of a paper with the place that the headings above them speak of. */
function placesOf(lines: readonly string[], first: Place) {
  let place = first;
  // Whoever has told how the patient left goes on with what they take along.
  let hasLeft = false;
  let hasStayed = false;
  return unbroken(lines)
    .flatMap((line) => (line.startsWith(ROW) ? line : line.split(another)))
    .map((line) => {
      const heading = headingIn(line);
      if (!heading) {
        hasStayed ||= isTold(line);
        const isAsked = asksFor.test(line) && !/\b(?:not|never|avoid)\b/i.test(line);
        return { place: isAsked ? "home" : isTold(line) ? "hospital" : place, line, content: line };
      }
      const { text, content } = heading;
      const found = placeIn(text, { hasLeft, isNew: first === "other" && !hasStayed && !content });
      hasLeft ||= /\b(?:condition|status|state)\b.*\bdischarge/i.test(text);
      hasStayed ||= found === "hospital";
      // "Note: ..." within a list does not end it.
      if (found) place = found;
      return { place: found ?? (content ? "other" : place), line, content };
    });
}

/** The lines of a prescription without what it tells to stop, or of former days. */
export const withoutStopped = (lines: readonly string[]) =>
  placesOf(lines, "home").flatMap(({ place, line }) =>
    place === "stopped" || (place === "hospital" && (isTold(line) || ofToday.test(line))) ? [] : line,
  );

/**
 * What a hospital's summary asks for at home. All else in it was taken before, or given there: where the paper does not
 * say, `isSure` is false. What may be either is "unread".
 */
export function afterDischarge(lines: readonly string[]) {
  const parts = placesOf(lines, "other");
  const at = (wanted: Place) =>
    parts.flatMap(({ place, content }) => (place === wanted && content ? content : []));
  const isByStaff = (line: string) => byStaff.test(line);
  const listed = at("listed");
  const home = [at("home"), listed.some(isByStaff) ? [] : listed].find((part) => part.some(isOfMedicine));
  if (home) return { lines: home, isSure: true, unread: [] };
  // A list may stand below anything, with no heading of its own.
  const others = at("other").filter((line) => begins(line) || prescribedIn([line]).length);
  const unknown = [...listed, ...at("unknown"), ...others];
  const isOfStay = unknown.some(isByStaff);
  return {
    lines: isOfStay ? [] : unknown,
    // Where nothing was given there, all is for home.
    isSure:
      !parts.some(({ place, line }) => place === "hospital" || isByStaff(line)) ||
      lines.some((line) => /\babove\b.*\b(?:home|continued?|discharge)\b/i.test(line)),
    unread: isOfStay ? unknown.filter((line) => isOfMedicine(line) && !goesOn(line)) : [],
  };
}

/** "Infusions today: ..." */
const ofToday = /^\W*(?:infusions?|injections?|drips?) (?:given|today|now|here|done)\b/i;

const onTheSpot = new RegExp(
  [
    "\\b(?:given|administered)\\b.{0,20}\\b(?:emergency|casualty|triage|er)\\b",
    "\\b(?:treatment|medic\\w*|drugs|course) (?:in|at) (?:the )?(?:emergency|casualty|triage|er)\\b",
    "^\\W*(?:emergency|casualty|triage|er) (?:room )?(?:treatment|medicines|medications|drugs|course)\\b",
    "^\\W*(?:(?:stat|medic\\w*|drugs|injections?) )+(?:given|administered|medic\\w*|drugs)\\b.{0,20}$",
    `${ofToday.source}\\W*$`,
    "^\\W*(?:hospital|ward|day ?care) (?:treatment|medicines|medications|drugs|infusions?|injections?)\\W*$",
    "^\\W*(?:given|administered)(?: (?:here|today|now|in|at|the|our|clinic|opd|hospital))+\\W*$",
  ].join("|"),
  "i",
);

/** Whether a paper tells what was given on the spot. Below "Treatment given" many a clinic writes what to take. */
export const tellsOfGiven = (lines: readonly string[]) =>
  lines.some((line) => onTheSpot.test(line)) ||
  (lines.some((line) => /^\W*treatment given\W*$/i.test(line)) &&
    afterDischarge(lines).lines.some((line) => isOfMedicine(line)));
