import { GAP } from "../../papers/layout";
import { cellsOf } from "../labReports/table";
import { findConditions } from "../medicines/find";
import { prescribedIn } from "../medicines/prescribed";
import { signList } from "../person/signs";
import { headingIn } from "./sections";

/** What the names of illnesses are made of, where no table has them. */
const formed =
  /\b\w*(?:itis|(?<!\b(?:dia|pro)gn)osis|a?emia|[a-z]{3}oma|pathy|algia|plegia|paresis|rrh?o?ea|rrhagia|penia|[a-z]{3}uria|megaly|ectasis|iasis|pno?ea|[a-z]{4}ism|trophy|malacia|spasm|[a-z]{3}cele|plasia|opia|lipid(?:a?emia)?)s?\b|\b(?:syndrome|disease|disorder|infection|infestation|fracture|fever|deficiency|insufficiency|failure|injury|injuries|ulcer|stone|calcul(?:us|i)|tumou?r|cyst|hernia|pain|\w*ache|allergy|allergies|migraine|insomnia|vertigo|dehydration|palsy|infarct\w*|block|regurgitation|prolapse|effusion|abscess|burn|wound|sprain|strain|tear|rupture|dislocation|cataract|acne|eczema|wart|piles|ha?emorrhoid|fissure|fistula|polyp|fibroid|obesity|overweight|jaundice|flu|cold|cough|vomiting|constipation|bite|poisoning|overdose|dependence|delirium|autism|syncope|seizure|tremor|sciatica|(?:frozen|stiff) (?:\w+ )?shoulder|elbow|spur|shock|sepsis|bleeding|varicose|defect|incontinence|retention|reflux|acidity|colic|caries|menopause|contracture|deformity|swelling|lump|mass|lesion|rash|itching|weakness|paralysis|ganglion|abortion|sinus(?! rhythm))s?\b/i;

const inCapitals =
  /\b(?:AKI|URTI|LRTI|URI|ARI|APD|OA|SLE|PE|IBS|IBD|DUB|AUB|PID|CLD|DCLD|ADHD|OCD|BPPV|DNS|CSOM|PUO|RHD|DCM|PIVD|ACL)\b/;

/** "Headache diary" and "Disease activity" are about an illness, and name none. */
const aboutOne =
  /\b(?:diary|activity|scores?|log|chart|trend|control|levels?|index|scale|severity|education|counts?|questionnaire|plan|goals?|signs?|details|management|clinic|cent(?:re|er)|hospital)\W*$/i;

/** Whether a text names an illness, by the tables or by how such names are made. */
const isIllness = (text: string) =>
  !aboutOne.test(text) &&
  (formed.test(text) ||
    inCapitals.test(text) ||
    signList.some(([, { words }]) => words?.test(text)) ||
    findConditions(text).length > 0);

/** Good news, or the illness of somebody else. */
const isNone =
  /^\W*(?:none|nil|not|never|healthy|non-?diabetic|fit)\b|\b(?:no|denies|ruled out|excluded|family history|f\/h|risk of(?! suicid| self)|screening|vaccin\w*|normal(?!.*deliver)|(?<!triple |rh.)negative)\b|(?:[-–:=(]|\s)\s*(?:no|nil|none|absent|neg|-ve|not (?:present|known|found|detected))\W*$/i;

/** Without what stands before it, it says nothing. */
const isRest = /^(?:on|with|under|since|due|for|and|status)\b/i;

/** "post PTCA", "alcohol related" */
const goesOn = /^(?:in|of|at|by|post|s\/p|secondary)\b|\b(?:type|related|induced|predominant|done|risk)$/i;

/** "1. Gout 2) Asthma" */
const numbering = /(?<!\b(?:stage|grade|class|type))(?:^|\s+)\d{1,2}[.)]\s+(?=[(?\p{L}])/gu;

/** Outside of brackets. */
const separator = /([,;\n]\s*|\s[/+]\s|\.\s+(?=[A-Z]))(?![^()]*\))/;

/**
 * The illnesses that a diagnosis names, each with all that the doctor says of it: "Hypertension, stage 2" is one, and so
 * is what no table has. What is denied is none.
 */
export function partsOf(diagnosis: string): string[] {
  const parts: string[] = [];
  let before = "";
  for (const [at, piece] of diagnosis.replace(numbering, "\n").split(separator).entries()) {
    if (at % 2) {
      before = piece;
      continue;
    }
    const text = piece.replace(aroundIllness, "").replace(isPresent, "");
    if (!/\p{L}{2}|\d/u.test(text) || isNone.test(text)) continue;
    const above = parts.at(-1);
    const isOwn = !above || (!goesOn.test(text) && isIllness(text) && isIllness(above));
    if (isOwn && !isRest.test(text)) parts.push(text);
    else if (above) parts[parts.length - 1] = `${above}${/^[,;]/.test(before) ? before.trim() : ","} ${text}`;
  }
  return parts.filter((part) => /\p{L}{2}/u.test(part));
}

const aroundIllness = /^[^\p{L}\d(?]+|[.,;\s]+$/gu;

const isPresent = /\s*[-–:=]\s*(?:yes|present|\+(?:ve)?)$/i;

type Row = ReturnType<typeof rowsOf>[number];
type Cell = Row["cells"][number];

const rowsOf = (page: string) =>
  page.split("\n").map((line) => ({ cells: cellsOf(line.replace(GAP, "")), endsHere: line.endsWith(GAP) }));

/** "He was brought with chest pain" */
const isSentence =
  /^(?:he|she|the|this|patient|mrs?|ms)\b|\b(?:was|were|had|showed|underwent|presented|came)\b/i;

/** Another heading, a label with its value, a sentence or a medicine. */
const isNextThing = (text: string) =>
  !!headingIn(text) ||
  isSentence.test(text) ||
  (/^[^:]{2,40}:(?:\s|$)/.test(text) && !isIllness(text.split(":")[0]!)) ||
  prescribedIn([text]).length > 0;

/** A line that goes on in the next one. */
const isUnfinished = (text: string) =>
  /[,&/+(-]$|\b(?:and|with|of|in|to|due|left|right|acute|chronic)$/i.test(text) || /\([^)]*$/.test(text);

const bulletOf = (text: string) => /^(?:[^\p{L}\d\s(?]|(?=\d+[.)]))/u.exec(text)?.[0];

/** Whether a cell stands below another, where lists stand somewhat further in. */
const isBelow = (cell: Cell, from: number) => cell.from > from - 4 && cell.from < from + 9;

/** In a form the label can stand in the middle of what it names: that begins where the row does. */
function aboveBeside(rows: readonly Row[], at: number, from: number) {
  let first = at;
  while (first > 0 && !rows[first - 1]!.endsHere) first--;
  const above = rows.slice(first, at);
  const isOfRow = above.every(({ cells }) => cells.length === 1 && Math.abs(cells[0]!.from - from) < 2);
  return isOfRow ? above.flatMap(({ cells }) => cells) : [];
}

/**
 * What stands under a heading: behind it, beside it or below it, in its own column. It ends where the next thing begins:
 * below the first line, only what names an illness still belongs to it.
 */
function saidUnder(rows: readonly Row[], at: number, label: Cell, content: string) {
  const next = rows[at]!.cells.find(({ from }) => from > label.from);
  const below = rows[at + 1]?.cells.find((cell) => isBelow(cell, label.from));
  const isBeside = !content && !!next && (isIllness(next.text) || !below || !isIllness(below.text));
  const { from } = isBeside ? next : label;
  const cells: Pick<Cell, "text">[] = isBeside
    ? [...aboveBeside(rows, at, from), next]
    : content
      ? [{ text: content }]
      : [];
  for (const row of rows.slice(at + 1)) {
    if (isBeside && row.cells.some((cell) => isBelow(cell, label.from) && cell.from < from - 4)) break;
    cells.push(...row.cells.filter((cell) => isBelow(cell, from)).slice(0, 1));
  }
  const lines: string[] = [];
  for (const { text } of cells) {
    const above = lines.at(-1);
    if (isNextThing(text)) break;
    const [first = ""] = partsOf(text);
    const isListed = !!bulletOf(text) && bulletOf(text) === bulletOf(above ?? "");
    if (above && (isUnfinished(above) || /^[a-z(]/.test(text))) lines.push(`${lines.pop()} ${text}`);
    else if (!above || isListed || isIllness(first)) lines.push(text);
    else if (first) break;
  }
  return lines;
}

/** "Provisional Diagnosis Acute sinusitis" */
const unmarked = /^\W*(?:(?:\w+ )?diagnosis|diag|imp(?:ression)?)\b\.?\s+(?=\S)/i;

/** "He was under my treatment for acute viral fever from 9 to 13 December" */
const told =
  /\b(?:suffer\w* from|diagnosed (?:with|as(?: having)?|to have)|(?:under|on) (?:my )?(?:treatment|care) for|treated for)\s+([^.;:]{3,80}?)(?=\s+(?:from|since|with effect|between|during|on|for|till|until|and (?:was|is|has|had|advised|needs?))\b|[.;:]|,\s*(?:and|he|she|who)\b)/gi;

/** The diagnoses on a page of which each word stands where it stood. On `notes`, an impression is one too. */
export function diagnosesOn(page: string, isNote: boolean): string[] {
  const rows = rowsOf(page);
  const contentOf = (text: string) => {
    const { part, content } = headingIn(text) ?? {};
    if (part === "diagnosis" || (isNote && part === "impression")) return content;
    const rest = text.replace(unmarked, "");
    return !part && rest !== text && isIllness(partsOf(rest)[0] ?? "") ? rest : undefined;
  };
  const lines = rows.flatMap(({ cells }, at) =>
    cells.flatMap((cell) => {
      const content = contentOf(cell.text);
      return content === undefined ? [] : saidUnder(rows, at, cell, content);
    }),
  );
  const inSentences = lines.length
    ? []
    : [...page.replace(/\s+/g, " ").matchAll(told)].flatMap(([, said = ""]) => (isIllness(said) ? said : []));
  return [...new Set([...lines, ...inSentences].flatMap(partsOf))].slice(0, 10);
}
