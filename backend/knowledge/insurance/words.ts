import { meaning } from "@/domain/symptoms/meaning";
import { almost } from "../medicines/find";
import { isGeneral } from "./headings";

/** Words that say nothing by themselves. "Days" stand in many lines, and tell of none of them what it is about. */
const FUNCTION = new Set(
  `is in on of to my am do at by or an as be it me we us if so up go the and for are was were what when
  which who whom whose how much many can could will would shall should does did have has had you your our
  this that these those with from they them she her his him get got there here any some all not but let may
  one its into about please tell know want need day days`.split(/\s+/),
);

export const wordsOf = (text: string) => text.toLowerCase().match(/[a-z]{2,}/g) ?? [];

const stem = (word: string) => word.replace(/(?<=...)(?:e?s|ing|ed)$/, "");

/** "No." is a number, and words in any ending are one. */
export const stemsOf = (text: string) => [
  ...new Set(
    wordsOf(
      text
        .replace(/\bno\b\.?(?=:|$)|\bno\./gi, "number")
        // "Toll free" costs something else.
        .replace(
          /(?<=: .*)\bnot covered\b|\btoll[- ]?free\b|\bnon[- ]emergency\b|\bco-?operat\w+|\bdate of birth\b/gi,
          " ",
        )
        .replace(/\bnew[- ]born/gi, "newborn")
        .replace(/\bref\b/gi, "reference")
        .replace(/\bpaid\b/gi, "pay"),
    )
      .filter((word) => !FUNCTION.has(word))
      .map(stem),
  ),
];

const isCancel = (word: string) => /^cancel/i.test(word);

/** "Ambulence" and "ambulance"; short words that are almost the same are others, and so are "cancel" and "cancer". */
export const isSlip = (one: string, other: string) =>
  Math.min(one.length, other.length) > 5 && almost(one, other) && isCancel(one) === isCancel(other);

/** "Drugs, alcohol" are no medicines. */
const ofAbuse = /\bdrugs?\b(?=.*\balcohol)|(?<=\balcohol\b.*)\bdrugs?\b/gi;

/** "Arman (son)" is no arm. */
const ofNames =
  /\b[A-Z][a-z]+(?= (?:\d\d?\b(?! ?[%a-z])|\((?:\d|self|spouse|wife|husband|son|daughter|mother|father)))/g;

/** The lines that have a word, or else another for the same: "school" and "schools", "tummy" and "stomach". */
export function linesWith(word: string, lines: readonly string[]): readonly string[] {
  const root = stem(word);
  const same = new RegExp(`\\b${root}${root.length < 5 ? "(?:e?s|ing|ed)?\\b" : ""}`, "i");
  const found = lines.filter((line) => same.test(line));
  if (found.length) return found;
  const meant = meaning(word);
  const isMeant = (other: string) =>
    (isSlip(word, other) && !isGeneral(other)) || (other.length > 3 && meaning(other) === meant);
  return lines.filter((line) => wordsOf(line.replace(ofAbuse, " ").replace(ofNames, " ")).some(isMeant));
}

export const isSame = (one: string, other: string) =>
  one === other || (one.length > 5 && other.length > 5 && one.slice(0, 6) === other.slice(0, 6));

/** Each line has words for much the same, some of them as people say it and others as policies do. */
const ALIKE = `
  cost price premium fee charge contribution subscription expensive debit deduct taken cut
  end stop cancel terminate quit close finish discontinue surrender
  cancel return refund
  start begin commence inception effective
  buy take join enrol purchase eligible apply add entry
  leave resign quit retire relieve
  job employment employer company service employee
  sick ill illness disease sickness ailment unwell
  baby newborn infant nicu incubator premature birth neonatal
  delivery confinement childbirth birth maternity pregnancy caesarean lscs labour baby
  tooth teeth dental dentist braces denture filling canal gum rct
  eye vision sight
  glasses spectacles specs lens frames
  wheelchair walker crutches appliance callipers
  artificial prosthetic false implant
  increase raise enhance grow higher upgrade enhancement
  reduce lower decrease
  forget late delay miss grace lapse overdue
  lost lose missing without duplicate
  amount cash sum rupees money
  bill invoice receipt expenses
  paper document form original
  send submit hand forward reach upload give enclose
  tell inform intimate notify notice intimation disclose
  ring call phone dial contact
  complain grievance ombudsman redressal complaint dispute escalation
  refuse reject repudiate decline deny
  wife spouse married marriage dependant
  husband spouse married
  family dependant spouse
  child kid children son daughter dependant
  mother father parent
  doctor physician consultant specialist surgeon diabetologist
  medicine tablet pharmacy chemist
  test scan xray mri investigation diagnostic lab blood mammogram
  operation surgery procedure surgical
  room ward bed accommodation cabin suite
  abroad overseas foreign outside
  accident injury hurt fall crash
  die death dead demise
  attendant companion escort relative
  taxi transport travel cab train
  reward discount benefit bonus lower cheaper
  reopen review reconsider appeal reopened
  often frequency times once twice every
  drunk alcohol liquor intoxicated drink
  helmet licence
  meet ask contact call questions help
  bring carry keep take show
  buy bought sold agent
  approve authorise authorize sanction
  helicopter plane aeroplane air
  meet liaison officer coordinator desk
  liposuction fat obesity cosmetic
  steal stolen theft baggage luggage suitcase bag belongings
  shop business income wages salary earning
  pregnant expecting natal pregnancy maternity
  marry married wife husband spouse marriage
  gym exercise fitness
  wound cut stitches plaster
  own yourself myself himself bear share pay
  everything whole full`
  .trim()
  .split("\n")
  .map((line) => new Set(line.trim().split(" ").flatMap(stemsOf)));

const alike = new Map<string, Set<string>>();
for (const words of ALIKE)
  for (const word of words) alike.set(word, new Set([...(alike.get(word) ?? []), ...words]));

export const areAlike = (one: string, other: string) => !!alike.get(one)?.has(other);
