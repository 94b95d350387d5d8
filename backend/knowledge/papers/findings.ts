import type { Soon } from "../labReports/values";

/** What scans and X-rays find: in plain words, how soon a doctor has to see it, and what else to watch. */
interface Finding {
  words: RegExp;
  name: string;
  soon: Soon;
  more?: string;
  /** The only scans that can find it. */
  on?: RegExp;
}

/** Most urgent first. */
const FINDINGS: readonly Finding[] = [
  {
    words:
      /(intracranial|subdural|extradural|epidural|subarachnoid|intracerebral|cerebral|brain) (ha?emorrhage|bleed|ha?ematoma)/i,
    name: "Bleeding in the head",
    soon: "now",
  },
  {
    words: /acute (\w+ ){0,3}infarct|acute (isch\w+ )?stroke/i,
    name: "Signs of a fresh stroke",
    soon: "now",
  },
  {
    words: /\bst[- ](segment )?elevation|\bn?stemi\b|acute (myocardial|mi\b)/i,
    name: "Signs of a heart attack",
    soon: "now",
    more: "Call 112, and do not go alone.",
  },
  { words: /pneumothorax/i, name: "Air beside the lung", soon: "now" },
  { words: /pulmonary (thrombo)?embol/i, name: "A blood clot in the lung", soon: "now" },
  {
    words: /aortic dissection|ruptured aneurysm|leaking aneurysm/i,
    name: "A tear in the main artery",
    soon: "now",
  },
  {
    words:
      /pneumoperitoneum|free (air|gas) (under|below)|perforat(ion|ed) (of )?(the )?(bowel|gut|viscus|peptic|duoden|gastr)|hollow viscus perforation/i,
    name: "A hole in stomach or bowel",
    soon: "now",
  },
  {
    words: /(bowel|intestinal) obstruction|volvulus|intussusception/i,
    name: "A blocked bowel",
    soon: "now",
  },
  { words: /appendicitis/i, name: "An inflamed appendix", soon: "now" },
  { words: /ectopic (pregnancy|gestation)/i, name: "A pregnancy outside the womb", soon: "now" },
  { words: /\btorsion\b/i, name: "A twisted ovary or testicle", soon: "now" },
  { words: /acute (chole\w+itis|pancreatitis)/i, name: "A fresh inflammation in the belly", soon: "now" },
  {
    words: /(absent|no) (f(o)?etal )?(cardiac activity|heart ?beat)|f(o)?etal demise|missed abortion/i,
    name: "The baby's heartbeat was not seen",
    soon: "today",
    more: "Heavy bleeding, fever or strong pain: go to a hospital now. Nobody should be alone with this.",
  },
  {
    words: /\bst[- ](segment )?depression|isch(a)?emi|t[- ]wave inversion/i,
    name: "Signs that the heart gets too little blood",
    on: /ECG|Echo/,
    soon: "today",
    more: "Chest pain, sweating or breathlessness: call 112.",
  },
  {
    words: /atrial (fibrillation|flutter)|complete heart block|ventricular tachy/i,
    name: "An uneven heartbeat",
    soon: "today",
    more: "Fainting, chest pain or a weak arm: call 112.",
  },
  {
    words: /oligohydramnios|reduced liquor|reduced amniotic/i,
    name: "Little water around the baby",
    soon: "today",
    more: "If the baby moves less, go to a hospital now.",
  },
  {
    words: /deep vein thromb|\bdvt\b|non-?compressible vein/i,
    name: "A blood clot in a vein",
    soon: "today",
    more: "Chest pain or sudden breathlessness: call 112.",
  },
  {
    words: /(?<!\b(old|healed|healing|united|malunited) )fractures?\b/i,
    name: "A broken bone",
    soon: "today",
    more: "Keep it still. A cold, blue or numb hand or foot: go to a hospital now.",
  },
  { words: /dislocation/i, name: "A joint out of its place", soon: "today" },
  {
    words: /pneumonia|consolidation/i,
    name: "Signs of a lung infection",
    soon: "today",
    more: "Hard breathing, blue lips or confusion: call 112.",
  },
  { words: /\babscess/i, name: "A pocket of pus", soon: "today" },
  {
    words: /placenta pra?evia|low[- ]lying placenta/i,
    name: "The placenta lies low",
    soon: "this week",
    more: "Any bleeding: go to a hospital now.",
  },
  {
    words:
      /suspicious|malignan|neoplas|metasta|carcinoma|spiculated|\b(bi-?rads|ti-?rads)\W*(category )?[45]/i,
    name: "Something that needs more tests",
    soon: "this week",
    more: "A scan alone does not say what it is.",
  },
  {
    words: /tubercul|\bkoch|miliary|cavitat/i,
    name: "Signs that can mean tuberculosis",
    soon: "this week",
    more: "Cover your mouth when you cough. The test and the treatment are free at government centres.",
  },
  { words: /aneurysm/i, name: "A widened artery", soon: "this week" },
  {
    words: /pleural effusion/i,
    name: "Fluid beside the lung",
    soon: "this week",
    more: "If breathing becomes hard, go to a hospital now.",
  },
  { words: /\bascites\b/i, name: "Fluid in the belly", soon: "this week" },
  {
    words: /hydronephrosis|ureteric (calcul|stone)|(calcul\w+|stone) in (the )?(\w+ )?ureter/i,
    name: "Urine that cannot flow freely",
    soon: "this week",
    more: "Fever, or no urine: go to a hospital now.",
  },
  { words: /\bcirrho/i, name: "A scarred liver", soon: "this week" },
  { words: /cardiomegaly|enlarged heart/i, name: "A large heart", soon: "within 2 weeks" },
  {
    words: /(disc|disk) (bulge|prolapse|protrusion|extrusion|herniation)|(prolapsed|herniated) dis[ck]|pivd/i,
    name: "A disc that presses out of the spine",
    soon: "at your next visit",
    more: "Numbness between the legs, or trouble with urine or stool: go to a hospital now.",
  },
  {
    words: /cholelithiasis|gall ?(bladder )?(stones?|calcul)/i,
    name: "Gallstones",
    soon: "at your next visit",
    more: "Strong pain below the right ribs with fever or yellow eyes: go to a hospital now.",
  },
  {
    words: /(renal|kidney) (calcul|stone)|nephrolithiasis/i,
    name: "A kidney stone",
    soon: "at your next visit",
    more: "Strong pain with fever, or no urine: go to a hospital now.",
  },
  {
    words: /fatty (liver|infiltration)|hepatic steatosis/i,
    name: "Fat in the liver",
    soon: "at your next visit",
  },
  { words: /fibroid|leiomyoma/i, name: "A fibroid in the womb", soon: "at your next visit" },
  { words: /polycystic|\bpcod?s?\b/i, name: "Many small cysts in the ovaries", soon: "at your next visit" },
  {
    words: /ovarian cyst|cyst in (the )?(\w+ )?ovary/i,
    name: "A cyst in the ovary",
    soon: "at your next visit",
    more: "Sudden strong pain in the lower belly: go to a hospital now.",
  },
  { words: /prostatomegaly|enlarged prostate/i, name: "A large prostate", soon: "at your next visit" },
  {
    words: /osteoarthr|spondylosis|degenerative/i,
    name: "Wear in the joints or the spine",
    soon: "at your next visit",
  },
  { words: /osteopor|osteopenia/i, name: "Weak bones", soon: "at your next visit" },
];

const namesOf = (soon: Soon) => FINDINGS.flatMap((finding) => (finding.soon === soon ? finding.name : []));

/** What a scan found that a doctor has to see at once, by its plain name. */
export const URGENT_FINDINGS = { now: namesOf("now"), today: namesOf("today") };

const deniedBefore =
  /\b(?:no|not|nor|without|free of|absence of|negative for|rule out|r\/o|previous|history of|h\/o)\b([^;]*)$|\b(?:old|healed|post)[\s-]*$|\?\s*\w*\s*$/i;

const deniedAfter =
  /^[^,;]{0,25}\b(not (?:seen|noted|detected|present|visuali[sz]ed)|ruled out|absent|nil|unlikely|none)\b/i;

/** "No fracture, dislocation or effusion" denies all three, "No fracture, large haematoma on the left" only the first. */
function isDenied(before: string, after: string) {
  const denied = deniedBefore.exec(before);
  const isListed =
    /\bn?or\b[^,]*$/.test(before) ||
    /^(?:, [^,]{3,30})*,? n?or\b/.test(after) ||
    (/, *$/.test(before) && /^ *(?:$|,)/.test(after));
  return deniedAfter.test(after) || (!!denied && (!denied[1]?.includes(",") || isListed));
}

/** What a report says is there, and not what it says is absent or only looked for. */
export function findingsIn(text: string, scan = "") {
  const sentences = text.replace(/\n(?=[a-z])/g, " ").split(/\.(?!\d)|\n|\bbut\b|\bhowever\b|\bexcept\b/i);
  const isThere = (words: RegExp) =>
    sentences.some((sentence) => {
      const { 0: found = "", index = 0 } = words.exec(sentence) ?? {};
      return found && !isDenied(sentence.slice(0, index), sentence.slice(index + found.length));
    });
  return FINDINGS.filter(({ words, on = /^/ }) => on.test(scan) && isThere(words));
}
