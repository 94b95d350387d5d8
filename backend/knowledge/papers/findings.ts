import { cannotWait, rank } from "../labReports/judge";
import type { Soon } from "../labReports/values";
import { isFormer, isHealed } from "./over";

/** What scans and X-rays find: in plain words, how soon a doctor has to see it, and what else to watch. */
export interface Finding {
  words: RegExp;
  name: string;
  soon: Soon;
  more?: string;
  /** The only scans that can find it. */
  on?: RegExp;
  /** What else the report has to speak of. */
  within?: RegExp;
  /** Whether nobody knows what exactly was found. */
  isVague?: boolean;
  /** Whether no doctor treats it at home. */
  isForHospital?: boolean;
  /** Whether a doctor can look first where it is only not ruled out. */
  isForDoctorIfOpen?: boolean;
}

/** What looks at cells can say what a scan only shows. */
const TISSUE = /^(?:Biopsy|Cell Test)/;

/** For what doctors send somebody on, and what a laboratory concludes. */
export const EMERGENCY: Finding = {
  words:
    /ketoacidosis|\bdka\b|ludwig|eclampsia|status (?:epilepticus|asthmaticus)|\bsepsis\b|septic(?! (?:arthritis|foot|toe|finger|wound|ulcer))|\bshock\b(?! (?:wave|absorb))|meningitis|encephalitis|(?:snake|scorpion)\W?bite|(?<!food )poisoning|overdose|acute coronary|unstable angina|(?:\?|suspect\w*|possible|probable|likely|evolving) ?(?:acute )?(?:heart attack|mi\b|acs\b|stroke|cva\b)|acute (?:lvf|heart failure|respiratory(?! (?:tract )?(?:infect|illness)))|respiratory failure|hypertensive (?:emergency|crisis)|heat ?stroke|obstructed labou?r|cord (?:prolapse|presentation|felt|seen)|f(?:o)?etal distress|hellp|(?:ante|post) ?-?partum ha?emorrhage|epiglottitis|anaphyla|envenom|\b(?:krait|cobra|viper)\b|organo-?phosph|paraquat|celphos|alumini?um phosphide|(?:consumed|swallowed|drank|ingest\w+) (?:\w+ ){0,2}(?:poison|pesticide|insecticide|acid|phenyl|kerosene)|retinal artery occlusion|angle[- ]closure|endophthalmitis|orbital cellulitis|cauda equina|(?:acute|critical) limb isch|compartment syndrome|peritonitis|acute abdomen|\bgi bleed|ha?ematemesis|vomit\w* (?:\w+ ){0,4}blood|cardiogenic|(?:adrenal|thyroid|myxo?edema) (?:crisis|storm|coma)|cerebral malaria|febrile neutropenia|neonatal sepsis|ruptured ectopic|delirium tremens|(?:anterior|inferior|lateral|posterior|septal)(?: wall)? mi\b/i,
  name: "An emergency",
  on: /^(?:Doctor's Letter|Biopsy)/,
  soon: "now",
  more: "Call 112 if you cannot get there at once.",
  isForHospital: true,
};

/** Whoever left a hospital against advice is still as ill as their papers say. */
export const LEFT = "Left against advice";

/** `hasLeftEarly` tells who did, and no word alone. */
export const LEFT_EARLY: Finding = {
  words: /(?!)/,
  name: "Left a hospital against advice",
  on: new RegExp(LEFT),
  soon: "today",
  more: "Worse than when you left? Go back to a hospital now.",
};

/** Whoever is sent to a hospital by letter may not have gone yet. */
export const REFERRED = "Referral";

/** What somebody told a doctor, whatever the diagnosis is. */
export const TOLD = "Told";

/** The same where that doctor gave nothing */
export const UNTREATED = `${TOLD}, untreated`;

/** Scans and tissue have findings of their own. A letter also names what its doctor fears. */
export const CANCER: Finding = {
  words:
    /(?<!\b(?:causes?|prevents?|against|screen\w*|afraid of) (?:\w+ ){0,2})\b(?:cancer(?! (?:doctor|specialist|hospital|institute|cent(?:re|er)|clinic|screening|marker|society|care|department|surgeon|foundation|camp|cover|insurance))|\w*carcinoma|malignan\w+|(?<!benign )tumou?r(?! marker)|melanoma|lymphoma|leuka?emia|\w*sarcoma|myeloma|blast cells|(?:hard|irregular|ulcerated) (?:\w+ )?(?:growth|mass)|growth (?:on|in|at|of|over) (?:the |his |her )?(?:\w+ ){0,2}(?:vocal cords?|tongue|cheek|larynx|lip|palate|tonsil|breast|cervix|rectum|penis|gums?|o?esophagus|stomach|colon)|non[- ]?healing ulcer (?:\w+ ){0,4}(?:mouth|tongue|cheek|buccal|lips?|palate|gums?|tonsil|cervix|vulva|penis)|her-?2(?:\/neu)?\W{1,3}3 ?\+)/i,
  name: "Cancer, or signs of it",
  on: new RegExp(`^(?:Doctor's Letter|${TOLD})`),
  soon: "this week",
  more: "Keep the date that your paper names: treatment that begins early works best.",
};

/** A letter that names another illness too tells of it all the same. */
export const PROBABLY_CANCER: Finding = {
  words:
    /\bbi-?rads\W*((category|right|left|rt|lt|breast|[0-4])\W+)*5\b(?! ?[cm]m)|highly suggestive of malignan/i,
  name: "A finding that is probably cancer",
  on: /^(?!Biopsy|Cell Test)/,
  soon: "this week",
  more: "A tissue test has to show it. Take it to a cancer doctor (oncologist): treatment that begins early works best.",
};

export const TUBERCULOSIS: Finding = {
  words:
    /tubercul(?!oid)|\bpott['’]?s (spine|disease)|\bkoch['’]?s?\b|miliary|cavit(?:at|ary)|\b(?:upper|middle|mid|lower) (?:lobe|zone)[^.]{0,50}\bcavit(?:y|ies)\b|(?<!\b(?:pleural|thoracic|chest) )\bcavit(?:y|ies) (?:\w+ ){0,4}(?:lobe|zone|apex|lung)|caseat|granulomat|\bafb\b[^\w+]*(?:positive|\d ?\+|\++)|\bmtb detected/i,
  name: "Signs that can mean tuberculosis",
  soon: "this week",
  more: "Cover your mouth when you cough. The test and the treatment are free at government centres.",
};

const GERMS =
  /(?<!\b(?:flora|commensals?) (?:(?:is|was|were) )?)\b(isolated|growth of(?! (?:\w+ )?(?:normal|commensal)|[^\n]*\bcontamina(?:tion|nt|ted))|grown|grew|organism\W+(?!no|nil)[a-z]|growth ?[:=] ?(?!no\b|nil|none|sterile|absent)[a-z]|flagged positive|gram[- ](?:positive|negative) (?:bacill|(?:diplo)?cocc|rod)(?!.*\b(?:lactobacill|normal (?:\w+ )?flora)))|\b(?:coli|klebsiella|pseudomonas|staph\w*|strep\w*|enterococc\w*|proteus|acinetobacter|citrobacter|enterobacter)\b.{0,40}(?:[>≥] ?=?|10 ?\^ ?[5-9]|1,?00,?000|lakh)|\bculture\b[^:\n]{0,25}: ?(?:e\.? ?coli|escherichia|klebsiella|pseudomonas|staph\w*|strep\w*|enterococc\w*|proteus|acinetobacter|salmonella)\b/i;

const RESISTANT: Finding = {
  words:
    /\besbl\W{0,3}(?:producer\b(?!\W*(?:neg|no\b|not))|pos|\+|producing (?:e\b|esch|kleb|org|strain (?:isol|grown|detect)))|\b(?:mrsa|vre|cre)\b(?!\W*(?:neg|no\b|not|screen|rate))|\bmulti-?drug[- ]resistant (?:organism|strain|e\b|kleb|pseud|acin)/i,
  name: "Germs that many antibiotics do not stop",
  on: /Culture/,
  soon: "this week",
  more: "Show this report before you take any antibiotic. Fever or strong pain: go today.",
};

/** "Amikacin   R", "Meropenem   >= 16   Resistant", also several beside each other */
export const triedOnGerms =
  /\b(?!(?:sensitive|susceptible|resistant|intermediate)\b)([a-z][a-z/+ -]{3,40}?)(?:\s+(?:[<>=≤≥]+ ?)?\d[\d./]*(?: ?mm)?)*[\s:=-]+(R|S|I|resistant|sensitive|susceptible|intermediate)(?=\s|[,;|]|$)/gi;

/** "Resistant: Amikacin, Meropenem" */
const listOfGerms = /^\W*(resistant|sensitive|susceptible|R|S)(?: to)? ?: ?(.+)$/gim;

/** Whether what was tried on a germ leaves little that stops it: a table says so without the word. */
function resistsMost(text: string) {
  const tried = [
    ...[...text.matchAll(listOfGerms)].flatMap(({ 1: how = "", 2: names = "" }) =>
      names.split(/[,;]/).map((name) => ({ name, how })),
    ),
    ...text
      .split("\n")
      .flatMap((line) =>
        [...line.matchAll(triedOnGerms)].map(({ 1: name = "", 2: how = "" }) => ({ name, how })),
      ),
  ];
  const resisted = tried.filter(({ how }) => /^r/i.test(how));
  const isStaph = /\bstaph/i.test(text);
  return (
    (resisted.length > 3 && resisted.length * 3 > tried.length * 2) ||
    resisted.some(
      ({ name }) => /penem\b/i.test(name) || (isStaph && /cefoxitin|oxacillin|methicillin/i.test(name)),
    )
  );
}

const torn = "(?:tears?|torn|ruptured?|avulsion|sprain)\\b";
const band =
  "\\b(?:menisc\\w+|ligaments?|labr(?:um|al)|tendons?|rotator cuff|[ap]cl|[ml]cl|tfcc|(?:supra|infra)spinatus|subscapularis|achilles)\\b";

/** How an illness answers to its treatment: "Major molecular response", "Complete metabolic response, no new lesion" */
export const isAnswered =
  /^(?!.*\b(?:(?:not?|without|no longer) (?:\w+ ){0,3}(?:complete|major|deep|response|remission)|lost|loss|if|incomplete|near(?:ly)?|almost|but|however|except|(?<!\bno (?:\w+ )?)(?:new|persist\w*|relapse\w*))\b).*\b(?:complete|major|deep) (?:\w+ ){0,2}(?:response|remission)\b(?!(?:\W+\w+){0,3}\W+(?:not (?:yet )?(?:achieved|attained|reached|met|seen|obtained|maintained)|absent)\b|(?: \(\w+\))?\W{1,3}(?:no|not|nil)\W*$)/i;

/** Pathologists write it short: "OSCC, moderately differentiated" */
export const cancerInShort =
  /\b(?:o?scc|bcc|idc|ilc|rcc|hcc|tcc|dlbcl|nhl|c[lm]l|nsclc|sclc|[dl]cis|gist|mpnst|gbm|ptc)\b/i;

const CELLS = "Cancer, or cells that can become it";
const UNUSUAL = "Unusual cells";
const LEPROSY = "Signs of leprosy";
const SCARRED = "A scarred liver";
const MAYBE_SCARRED = "A liver that may be scarred";

/** What most people want to know of a smear, where it had enough cells to tell. */
export const NO_CANCER: Finding = {
  words:
    /\bnilm\b|\bneg(?:ative)? for (?:[\w-]+ ){0,4}(?:intra-?epithelial|malignan\w+|dysplasia|carcinoma)|\bno (?:(?:evidence|features|signs?) of )?(?:\w+ )?(?:malignan\w+|atypical cells|dysplasia)|\b(?:malignan\w+|malignant cells|dysplasia)\W+(?:not seen|nil|absent|none|negative)/i,
  name: "No cancer cells",
  on: /^Cell Test/,
  within: /^(?![\s\S]*\b(?:unsatisfactory|inadequate|non-?diagnostic|insufficient|acellular)\b)/i,
  soon: "at your next visit",
};

const FINDINGS: readonly Finding[] = [
  {
    words:
      /\b(intracranial|subdural|extradural|epidural|subarachnoid|intra-?cerebral|intra-?parenchymal|intra-?ventricular|cerebral|cerebellar|brain|brain ?stem|pontine|thalamic|ganglio\w*|basal ganglia|(fronto|parieto|temporo|occipito)?(frontal|parietal|temporal|occipital)) ((?!no |not |without )\w+ ){0,8}(ha?emorrhage|bleed\w*|ha?ematoma|contusions?)|(ha?emorrhage|bleed\w*|ha?ematoma|contusions?) (\w+ ){0,8}(brain|cerebral|cerebellar|thalamus|pons|lobe|ventricles?|basal ganglia)|\b(subdural|extra-?dural|epidural|subarachnoid) (\w+ )?blood|\b(sdh|edh|sah|ich)\b|\bblood (\w+ ){0,4}(cisterns?|fissures?|ventricles?|sulci)\b|hyperdense (\w+ )?(crescentic|biconvex|lentiform|extra-?axial)|(crescentic|biconvex|lentiform|extra-?axial) (\w+ )?hyperdens\w+/i,
    name: "Bleeding in the head",
    soon: "now",
  },
  {
    words:
      /midline shift|shift (of|in) (the )?midline|(diffuse|severe|marked|massive) (cerebral|brain) o?edema|effac\w+ (of )?(the )?(basal )?cisterns?|cisterns? (are |is )?effaced|midline (structures? )?((is|are) )?(shifted|displaced|pushed)|mass effect|(uncal|tonsillar|subfalcine|transtentorial) herniation|tonsils? (\w+ ){0,2}herniated|(acute|obstructive) hydrocephalus/i,
    name: "Pressure in the head",
    soon: "now",
  },
  {
    words:
      /loss of gr[ae]y[- ]?white (matter )?(differentiation|interface)|(acute|recent|fresh) (?!(\w+ ){0,3}(myocard\w*|wall|heart|cardiac|[lr]v|lad|rca|lcx)\b)(\w+ ){0,3}infarct|acute (isch\w+ )?(stroke|cva\b)|hyperdense (mca|middle cerebral)|(cut-?off|occlusion) (\w+ ){0,4}(m[12]|mca|ica|basilar|middle cerebral|internal carotid)\b|(?<!\b(old|chronic|lacunar) (\w+ )?)\b(mca|aca|pca|middle cerebral|cerebellar) (\w+ ){0,2}infarct|(venous sinus|sagittal sinus|dural sinus) thromb/i,
    name: "Signs of a fresh stroke",
    on: /^(?!ECG|Heart)/,
    soon: "now",
  },
  {
    // A tumour of the prostate and a pocket of pus show it too.
    words: /diffusion restriction|restricted diffusion|restricts? (on )?diffusion/i,
    name: "Signs of a fresh stroke",
    on: /^(?!ECG|Heart)/,
    within:
      /\b(?:brain|mri head|crani\w*|intracranial|cerebr\w*|cerebell\w*|stroke|gangli\w*|thalam\w*|pons|pontine|mca|aca|pca|frontal|parietal|occipital|temporal lobe|white matter|corona radiata|internal capsule|centrum|insula\w*|brain ?stem|mid-?brain|medulla|peri-?ventricular|infarct\w*|hemispher\w*)\b/i,
    soon: "now",
  },
  {
    words:
      /cord (compression|oedema|edema|contusion|signal change)|compress\w* (\w+ ){0,3}(cord|cauda equina|conus)\b|cauda equina (syndrome|compression)|myelomalacia/i,
    name: "Pressure on the spinal cord",
    soon: "now",
  },
  {
    words:
      /\bst[- ](segments? )?(is |are )?(elevat\w+|raised)|raised st\b|\bn?stemi\b|acute (\w+ ){0,3}(myocardial|mi\b)|hyper-?acute t/i,
    name: "Signs of a heart attack",
    soon: "now",
    more: "Call 112, and do not go alone.",
    isForHospital: true,
  },
  {
    words: /acute (?!(\w+ ){0,3}myocardial)(\w+ ){0,3}infarct/i,
    name: "Signs of a heart attack",
    on: /^(?:ECG|Heart)/,
    soon: "now",
    more: "Call 112, and do not go alone.",
  },
  {
    words:
      /ventricular (tachy\w*|fibrill\w*)|complete (?:heart|av|a-v|atrioventricular) block|(third|3rd) degree (av|heart) block|mobitz (type )?(ii|2)|(wide (qrs|complex)|extreme) tachycardia|asystole|\bav dissociation|(broad|wide)(?: complex)? (regular )?(rhythm|tachy\w*)|p waves? (and|&) qrs (\w+ ){0,3}(unrelated|dissociated|independent)/i,
    name: "A dangerous heartbeat",
    soon: "now",
    more: "Call 112, and do not go alone.",
  },
  {
    words:
      /tamponade|collapse of (the )?(right (atri|ventric)\w*|ra|rv)\b|(large|massive) pericardial effusion/i,
    name: "Much fluid around the heart",
    soon: "now",
  },
  {
    words:
      /pneumothorax|ha?emothorax|visible (visceral )?pleural line|(absent|absence of|loss of) (broncho-?vascular|lung|vascular) markings/i,
    name: "Air or blood beside the lung",
    soon: "now",
  },
  { words: /pulmonary (o?edema|congestion)/i, name: "Water in the lungs", soon: "now" },
  {
    // Of somebody whose heart is "known" to be weak, a head says so too.
    words:
      /\b(?:s\/o|suggest\w*|features|signs|findings|consistent|in keeping)\b.*\b(?:(?:cardiac|heart) failure|ccf|chf)\b/i,
    name: "Signs of a weak heart",
    on: /X-Ray/,
    soon: "today",
    more: "Breathless at rest, or unable to lie flat: call 112.",
  },
  {
    words:
      /saddle (thromb|embol)|pulmonary (\w+ )?(thrombo-?)?embol|filling defects? (\w+ ){0,5}pulmonary arter/i,
    name: "A blood clot in the lung",
    soon: "now",
  },
  {
    words:
      /aortic dissection|\btype [ab] (\w+ )?dissection|(stanford|debakey)[^;]{0,12}dissection|(carotid|vertebral) (\w+ )?dissection|dissection (of|in) (the )?(\w+ )?aorta|intimal flap|(ruptured|leaking|rupture of) (\w+ ){0,3}aneurysm|\b(aaa|aneurysm)\b([^;]{0,40}\bwith (a |contained )?|((?!\b(no|not|non|nil|without|risk|if)\b)[^;]){0,40}\b)(leak\w*|rupture[ds]?)\b/i,
    name: "A tear in a large artery",
    soon: "now",
  },
  {
    words:
      /pneumoperitoneum|free (air|gas) (under|below)|\b(air|gas) (\w+ ){0,3}(under|below|beneath) (\w+ ){0,4}(diaphragm|dome)|perforat(ion|ed) (of )?(the )?(bowel|gut|viscus|peptic|duoden|gastr|append)|hollow viscus perforation/i,
    name: "A hole in stomach or bowel",
    soon: "now",
  },
  {
    words:
      /ha?emoperitoneum|active extravasation|(liver|hepatic|splenic|spleen|renal|kidney) ((?!no |not |without )\w+ ){0,4}(laceration|rupture|tear)|(laceration|rupture) of (the )?(liver|spleen|kidney)|ruptured (\w+ ){0,2}(spleen|liver|kidney|ectopic)/i,
    name: "Bleeding in the belly",
    soon: "now",
  },
  {
    words:
      /strangulat|gangren|(mesenteric|bowel) isch|necroti[sz]ing|emphysematous (py|chole|cyst)|fournier/i,
    name: "Tissue that is dying",
    soon: "now",
  },
  {
    words:
      /(bowel|intestinal) (\w+ )?obstruction|\bsaio\b|(?<!\b(sinus|antr|maxill).*)(multiple|many) air[- ]fluid levels(?!.*\b(sinus|antr|maxill))|obstruct\w* (\w+ )?(hernia|bowel)|volvulus|intussusception/i,
    name: "A blocked bowel",
    soon: "now",
  },
  {
    words: /mucor(?!in)|(?<!non[- ]?)invasive fungal|rhino-?orbit/i,
    name: "A dangerous fungus in the nose or lungs",
    soon: "now",
  },
  {
    words: /(incarcerated|irreducible|strangulated) (\w+ )?hernia/i,
    name: "A trapped hernia",
    soon: "now",
  },
  {
    words:
      /button battery|foreign body (\w+ |\([^)]*\) ){0,7}(o?esophag\w+|airway|bronch\w+|trachea|larynx)|\b(coins?(?! lesion)|magnets?|fish bone|denture)\b[^;]{0,40}\b(o?esophag\w*|cricopharyn\w*|airway|trachea|bronch\w*|larynx)/i,
    name: "Something swallowed that must come out",
    soon: "now",
    more: "Nothing to eat or drink until then.",
  },
  {
    words: /tented t|hyper-?kal/i,
    name: "Signs of too much potassium",
    on: /ECG/,
    soon: "now",
  },
  {
    words:
      /appendicitis|(thickened|dilated|inflamed|swollen|ruptured|perforated|burst|gangrenous|non-? ?compressible) ((?!no |not |normal )[\w-]+ ){0,3}appendix|peri-?appendi\w+ (fat )?(stranding|fluid|collection)|non-? ?compressible,? (?:blind[- ]ending )?tubular|blind[- ]ending,? (?:\w+ )?(?:non-? ?compressible|dilated|inflamed|thickened)|appendix ((?!no |not |without )[\w,]+ ){0,3}(does not compress|non-?compressible|dilated|inflamed|swollen|thickened)/i,
    name: "An inflamed appendix",
    soon: "now",
    isForDoctorIfOpen: true,
  },
  {
    words:
      /\b(cervical|c[1-7])\b((?!\b(no|not|nil|without|normal)\b)[^;]){0,25}\b(subluxation|dislocat\w+|(jumped|locked) facets?|facet lock\w*)/i,
    name: "A bone of the neck out of its place",
    soon: "now",
    more: "Keep the head still.",
  },
  {
    words:
      /(bilateral|both) (gross|severe|marked|grade (3|4|iii|iv)) hydro\w*nephrosis|(gross|severe|marked|grade (3|4|iii|iv)) bilateral hydro\w*nephrosis|hydro\w*nephrosis,? (grade (3|4|iii|iv) )?(of|in) both kidneys/i,
    name: "Urine that flows from neither kidney",
    soon: "today",
    more: "Very little urine, fever or vomiting: go to a hospital now.",
  },
  {
    words: /\bpolyps?\b/i,
    name: "A polyp",
    on: /^Endoscopy/,
    soon: "at your next visit",
    more: "Ask for the result of its tissue test.",
  },
  {
    words:
      /ectopic (pregnancy|gestation)|adnexal (mass|lesion|sac|ring|structure)\b((?!\b(no|not|nil|absent|none|uter\w+|womb)\b)[^;]){0,40}\b(yolk sac|f(o)?etal pole|cardiac activity)|gestational sac (\w+ ){0,3}(adnexa|fallopian|tube|outside)|(\? ?|\b(s\/o|ruptured|tubal|adnexal|cornual|ampullary|suspected|suspicious of|suggests?|suggestive of|likely|probable|possible) )ectopic\b(?! (beat|kidney|atrial|ventric|thyroid|ureter|test|pancrea))|tubal (pregnancy|gestation)/i,
    name: "A pregnancy outside the womb",
    soon: "now",
    isForDoctorIfOpen: true,
  },
  {
    words: /\bno (?:\w+ ){0,2}intra-?uterine (?:gestation\w*|pregnancy|(?:g\W?)?sac)\b/i,
    name: "No pregnancy seen in the womb",
    soon: "today",
    more: "After a positive pregnancy test it can lie outside the womb. Strong belly pain, fainting or bleeding: call 112.",
  },
  {
    words:
      /abruption|retro-?placental (clot|ha?e\w+|collection)|(absent|reversed) end[- ]diastolic|revers\w+ (\w+ )?flow in (the )?umbilical|(late|prolonged) decelerations?|sinusoidal|\b(fhr|f(o)?etal heart rate)\W{1,3}(is |was |of )?[4-8]\d\b(?! ?[-–%\d])/i,
    name: "The baby may get too little blood",
    soon: "now",
  },
  {
    words:
      /\bnon-? ?reactive|(absent|reduced|minimal|poor) ([\w-]+ )*variability|variability (is )?(absent|reduced|minimal|poor)|pathological|suspicious/i,
    name: "The baby's heartbeat has to be checked again",
    on: /^Baby/,
    soon: "today",
    more: "Fewer movements, bleeding or water: go to a hospital now.",
  },
  {
    words: /(?<!non-? ?)\breactive\b/i,
    name: "The baby's heartbeat looked well",
    on: /^Baby/,
    soon: "at your next visit",
    more: "Fewer movements, bleeding or water: go to a hospital now.",
  },
  {
    words:
      /\btorsion\b|(ovary|ovarian|testis|testicle|testicular) ([\w,]+ ){0,4}(absent|no|without) (\w+ )?(flow|vascularity)/i,
    name: "A twisted ovary or testicle",
    soon: "now",
  },
  {
    words: /acute (\w+ )?(chole\w+itis|pancreatitis)/i,
    name: "A fresh inflammation in the belly",
    soon: "now",
    isForDoctorIfOpen: true,
  },
  EMERGENCY,
  {
    words:
      /(risk|danger|threat) (to|of) (\w+ )?(life|death)|life[- ]?threatening|\b(can|may|could|might|will) die\b|\bdeath\b|critical(?! care)|\bdangerous(?:ly)?\b(?! (?:signs?|symptoms?))|moribund|ventilator|unstable|unconscious|drowsy|not responding|unresponsive|\bicu (?:care|admission|treatment)\b/i,
    name: "Left a hospital while in danger",
    on: new RegExp(LEFT),
    soon: "now",
    more: "Call 112 if you cannot get there at once.",
  },
  {
    words:
      /\b(drows\w+|unconscious\w*|unresponsive|(altered|loss of) (sensorium|consciousness)|gasping|convulsing|(having|repeated|ongoing) (convulsions?|seizures?|fits)|cyanos\w+|cold (and )?clammy|cold to touch|stridor|(not|stopped|unable to|cannot) (feed\w*|suck\w*|drink\w*)|(fits?|convulsions?|seizures?) (x ?\d|today|now)|tearing (\w+ )?pain|crushing (\w+ )?(chest )?pain|chest pain(?=.*\b(radiat\w+|sweat\w*|jaw)\b)|sudden\w* (\w+ ){0,3}(weakness|breathless\w*|(loss of|blurred) (vision|speech)|slurr\w+)|(weakness|slurr\w+|deviation) (?=.*\b(since (this )?(morning|today)|\d+ ?(hrs?|hours?))\b)|saddle (numbness|ana?esthesia)|gcs\W*(?:score )?(?:of |is )?([3-9]|1[0-2])\b|burns?\b(?= (of )?\d+ ?%)|heavy (vaginal )?bleeding(?! (during|in|with) (\w+ )?(periods?|menses))|(cough|vomit|spit)\w* (\w+ ){0,5}blood\b(?!-)|hanging attempt|attempted hanging|electr\w+ (shock|injury)|swallowed (\w+ ){0,3}(coin|button|battery|cell|magnet)|cannot lie flat|waters? (broke|leak\w*)|not recordable|lock-?jaw|tetanus(?! (toxoid|vaccin|inj|booster|shot|dose))|confused(?! (between|about))|not responding|heart block|(severe|respiratory) (breathless\w*|dyspn\w+|distress|bleeding|chest pain)|chest indrawing)\b/i,
    name: "Signs of danger",
    on: new RegExp(REFERRED),
    soon: "now",
    more: "Call 112 if you cannot get there at once.",
  },
  {
    words:
      /\bsuicidal\b|\bsuicide attempt|\b(high|severe|serious|imminent|increased) (\w+ )?(risk (of|for) (suicide|self-?harm)|(suicide|self-?harm) risk)|\b(suicide|self-?harm)( risk)?\W+(is )?high\b|\b(thoughts?|ideas?|thinks|thinking) (of|about) (dying|ending (\w+ )?life|taking (\w+ )?own life|death(?! of)|suicide|hanging|jumping|poison)\b|\blife (is |was )?not worth\b|\b(not|n['’]t) want to live\b|\bdeath wish|\b(wants?|wish(es)?|plans?|tried) to (die|kill (him|her)self|end (his|her|their) life)\b/i,
    name: "Thoughts of self-harm",
    on: new RegExp(`^${TOLD}`),
    soon: "today",
    more: "Nobody should be alone with this. Call 14416 (Tele-MANAS), free, day and night. Danger now: call 112.",
  },
  CANCER,
  {
    words:
      /(absent|no) (f(o)?etal )?(cardiac|heart) ?(activity|pulsations?|motion|movements?|beats?)|(cardiac|heart) ?(activity|pulsations?|beats?) (is |was |are |could )?(not (be )?(seen|detected|found|visuali[sz]ed|made out)|absent)|(f(o)?etal|embryonic) demise|missed (abortion|miscarriage)|intra-?uterine death|blighted ovum|an-?embryonic|non-? ?viable (\w+ )?(pregnancy|gestation|f(o)?etus)/i,
    name: "The baby's heartbeat was not seen",
    soon: "today",
    more: "Heavy bleeding, fever or strong pain: go to a hospital now. Nobody should be alone with this.",
  },
  {
    words: /incomplete (abortion|miscarriage)|retained products|\brpoc\b/i,
    name: "Remains of a pregnancy in the womb",
    soon: "today",
    more: "Heavy bleeding, fever or strong pain: go to a hospital now.",
  },
  {
    words:
      /\bst[- ](segment )?depression|isch(a)?emi(?!c (cardiomyopathy|heart disease))|(?:\bt[- ](?:waves? )?(?:is |are )?inver(?:sion|ted)|inverted t\b)(?! (?:waves? )?(?:(?:only|in|leads?) )*(?:v1|iii|avr)\b(?!\s*(?:[-–,&/]|to\b|and\b|through|v\d|av[lf]|ii?\b)))/i,
    name: "Signs that the heart gets too little blood",
    on: /ECG|Echo/,
    soon: "today",
    more: "Chest pain, sweating or breathlessness: call 112.",
  },
  {
    words:
      /atrial (fibrillation|flutter)|\b(paroxysmal|persistent|permanent|chronic) af\b|irregularly irregular|\bns?vt\b|non-? ?sustained (vt|ventric)|\bruns? of vt\b|\bpauses? (of |was |is )?([3-9]|\d\d)(\.\d+)? ?s|\b(no|absent) (\w+ )?p[- ]waves?/i,
    name: "An uneven heartbeat",
    soon: "today",
    more: "Fainting, chest pain or a weak arm: call 112.",
  },
  {
    words:
      /oligohydramnios|reduced (liquor|amniotic)|(liquor|amniotic fluid) ((?!no |not |without )\w+ ){0,3}(reduced|low|scanty|less)\b/i,
    name: "Little water around the baby",
    soon: "today",
    more: "If the baby moves less, go to a hospital now.",
  },
  {
    words:
      /(acute|complete|total) (\w+ ){0,3}occlu\w+ (\w+ ){0,4}(femoral|popliteal|iliac|tibial|brachial|axillary|subclavian|radial|ulnar) arter|(femoral|popliteal|iliac|tibial|brachial|axillary|subclavian|radial|ulnar) artery[:,]? ([\w,]+ ){0,5}(no|absent) (\w+ )?flow|\b(no|absent) (\w+ )?flow (\w+ ){0,4}(femoral|popliteal|iliac|tibial|brachial|axillary|subclavian|radial|ulnar) arter/i,
    name: "A blocked artery of a limb",
    soon: "now",
  },
  {
    words: /vegetations?\b|endocarditis/i,
    name: "Signs of an infected heart valve",
    on: /Echo/,
    soon: "today",
    more: "Fever with breathlessness, or a weak arm or face: call 112.",
  },
  {
    words:
      /\b(lv|la|apical|atrial|ventricular|intra-?cardiac) (\w+ )?(clot|thromb)|\b(clot|thrombus) (seen )?(at|in) (the )?(\w+ ){0,2}(apex|ventricle|atrium|appendage|lv|la)\b/i,
    name: "A blood clot in the heart",
    on: /Echo|CT|MRI/,
    soon: "today",
    more: "A weak arm or face, or trouble in speaking: call 112.",
  },
  {
    words: /\bnew(ly)? (\w+[- ]){0,3}(lbbb|left bundle)|(lbbb|left bundle branch block)\W+new\b/i,
    name: "A new change in the heart's current",
    on: /ECG/,
    soon: "today",
    more: "Chest pain, sweating or breathlessness: call 112.",
  },
  {
    // Of "QT/QTc 520/432", the second is the one that counts.
    words:
      /\bqtc\w?\b\D{0,12}(?:(?<=\bqt ?\/ ?qtc\D{0,14})\d{3} ?(?:ms ?)?\/ ?)?[56]\d\d\b(?! ?(?:ms ?)?\/)/i,
    name: "A heart that takes long to recharge",
    on: /ECG/,
    soon: "today",
    more: "Take your medicines along: some cause it. Fainting: call 112.",
  },
  {
    words: /f(o)?etal heart rate\W+(is |of )?(\d\d|10\d)\b|cervical length\W+(is |of )?(\d|1\d|2[0-4]) ?mm/i,
    name: "The baby needs a closer look",
    on: /Ultrasound/,
    soon: "today",
    more: "Bleeding, water or pain: go to a hospital now.",
  },
  {
    words:
      /deep (vein|venous) thromb|\bdvt\b|non-?compressible vein|vein\w* ([\w,]+ ){0,4}(not|non|in) ?-?(\w+ )?compressible|(loss|lack|absence) of compressibility|thromb\w+ (\w+ ){0,5}(iliac|femoral|popliteal|tibial|peroneal|subclavian|axillary|brachial) (\w+ )?vein/i,
    name: "A blood clot in a vein",
    soon: "today",
    more: "Chest pain or sudden breathlessness: call 112.",
  },
  {
    // "Hip fracture 4.6 %" is a chance.
    words: /(?<!\b(old|healed|healing|united|malunited) (\w+ )?)fractures?\b(?!\W*\d[\d.]* ?%)/i,
    name: "A broken bone",
    soon: "today",
    more: "Keep it still. A cold, blue or numb hand or foot: go to a hospital now.",
  },
  {
    words:
      /(?<!\b(old|healed|healing) (\w+ )?)fractures? (\w+ ){0,4}(parietal|frontal|temporal|occipital|skull|orbital floor)\b|(?<!\b(old|healed) )skull fracture/i,
    name: "A broken bone of the head",
    soon: "now",
    more: "Drowsiness, vomiting or fits: call 112.",
  },
  { words: /dislocation/i, name: "A joint out of its place", soon: "today" },
  {
    words: /retinal detachment|detach\w* (of the )?retina|detached retina/i,
    name: "A retina that has come loose",
    soon: "today",
    more: "Do not wait: sight can be lost within hours.",
  },
  {
    words: /pericholecystic/i,
    name: "An inflamed gallbladder",
    on: /Ultrasound|CT|MRI/,
    soon: "today",
    more: "Fever, strong pain or yellow eyes: go to a hospital now.",
  },
  {
    words:
      /pneumonia(?!e)|(?<!hypersensitivity |radiation )pneumonitis|consolidation|\b(?:hazi?ness|(?<!fatty )infiltrat(?:es?|ions?)) (?:(?!cavi)\w+ ){0,5}(?:zones?|lobes?|lungs?)\b(?!.*\bcavi)|\b(?:peri-?hilar|basal) (?:infiltrat|hazi?ness|opacit)|ground[- ]?glass(?! (?:nucle|hepatocyt|cytoplasm|matrix))|co-?rads\W*[456]|\b(?:patchy|hazy|(?:in|non-?)?homogen\w+) (?:\w+ ){0,2}opacit\w+ (?:(?!cavi)\w+ ){0,5}(?:zones?|lobes?|lungs?)\b(?!.*\bcavi)|\b(?:zones?|lobes?|lungs?) (?:\w+ ){0,3}(?:patchy|hazy|(?:in|non-?)?homogen\w+) (?:\w+ ){0,2}opacit(?!.*\bcavi)/i,
    name: "Signs of a lung infection",
    soon: "today",
    more: "Hard breathing, blue lips or confusion: call 112.",
  },
  {
    words: new RegExp(`${GERMS.source}|(?<!\\bno )\\b(?:yeasts?|cryptococc\\w*)\\b`, "i"),
    name: "Germs in the fluid around the brain",
    on: /Spinal Fluid Culture/,
    soon: "now",
  },
  {
    words: GERMS,
    name: "Germs in a fluid that should have none",
    on: /Body Fluid Culture/,
    soon: "today",
    more: "Fever, strong pain or confusion: go to a hospital now.",
  },
  {
    words: new RegExp(`${GERMS.source}|(?<!\\bno )\\b(?:yeasts?|candida)\\b`, "i"),
    name: "Germs in the blood",
    on: /Blood Culture/,
    soon: "today",
    more: "Fever with shivering, or confusion: call 112.",
  },
  {
    words: /(?<!periapical )\babscess|empyema|pyonephrosis|pyosalpinx/i,
    name: "A pocket of pus",
    soon: "today",
  },
  { words: /osteomyelitis|septic arthritis|discitis/i, name: "An infected bone or joint", soon: "today" },
  {
    words:
      /small[- ]for[- ](gestational|dates|age)|growth[- ]restrict|\b(iugr|fgr)\b|below (the )?(3rd|5th|10th) centile/i,
    name: "A baby that grows slowly",
    on: /Ultrasound|Doppler/,
    soon: "this week",
    more: "If the baby moves less, go to a hospital now.",
  },
  {
    words:
      /placenta pra?evia|placenta ((?!not? )\w+ ){0,3}cover\w* (the )?(internal )?os\b|low[- ]lying placenta|placenta ((?!no |not |without )\w+ ){0,4}low[- ]lying/i,
    name: "The placenta lies low",
    soon: "this week",
    more: "Any bleeding: go to a hospital now.",
  },
  {
    words: new RegExp(
      [
        /carcinoma|(?<!pre-?)malignan|metasta|lymphoma|sarcoma|melanoma|myeloma|leuka?emi|(?<!fibro|osteo|chondro|tropho|erythro|normo)blasts?\b|suspicious|signet[- ]ring|poorly cohesive|\bhsil\b|\bcin[- ]?(ii|2|3)|high[- ]grade|in situ|bethesda\W*(category |class )?(iv|vi?|[456])\b/,
        cancerInShort,
      ]
        .map(({ source }) => source)
        .join("|"),
      "i",
    ),
    name: CELLS,
    on: TISSUE,
    soon: "this week",
    more: "Take it to a cancer doctor (oncologist): treatment that begins early works best.",
  },
  {
    words:
      /atypi|dysplasia|\basc-?us\b|\blsil\b|\bcin\b(?!\W*(?:no\W*)?[lu]\d)|low[- ]grade|(?<!\bnon[- ]?)neoplas|bethesda\W*(category |class )?(iii|3)\b/i,
    name: UNUSUAL,
    on: TISSUE,
    soon: "within 2 weeks",
  },
  {
    words: /\bhpv\b(?:(?!\b(?:not|no|neg\w*|if)\b)[^.;\n]){0,40}\b(?:positive|detected)\b/i,
    name: "A virus that can lead to cancer (HPV)",
    on: /^Cell Test/,
    soon: "within 2 weeks",
    more: "Most bodies get rid of it. Ask which test comes next.",
  },
  NO_CANCER,
  {
    words:
      /trichomon\w+|candida|\bfungal (?:organisms|elements|hyphae)|bacterial vaginosis|clue cells|shift in (?:\w+ )?flora/i,
    name: "Germs that can be treated",
    on: /^Cell Test/,
    soon: "at your next visit",
    more: "Itching, discharge or pain: ask for a treatment.",
  },
  {
    words:
      /bethesda\W*(category |class )?(ii|2)\b|\bbenign (\w+ ){0,3}(nodule|goit(er|re)|cyst|lesion|tumou?r|na?evus|polyp|hyperplasia)|fibroadenoma|\blipoma\b|\b(?:epiderm\w+|inclusion|sebaceous|trichilemmal) cyst/i,
    name: "A lump without cancer",
    on: TISSUE,
    soon: "at your next visit",
  },
  PROBABLY_CANCER,
  {
    words:
      /suspicious|malignan|neoplas|metasta|carcinoma|glio(ma|blastoma)|astrocytoma|medulloblastoma|space[- ]occupying|\b(lobe|hilar|mediastinal|renal|hepatic|pancreatic|adrenal|gastric|colonic) mass\b|spiculated|\b([btpo]i?|li)-?rads\W*((category|right|left|rt|lt|breast|[0-3])\W+)*[45][abc]?\b(?! ?[cm]m)|ulcero-?proliferative|(polypoid|exophytic|fungating|infiltrat\w+|obstruct\w+) (\w+ )?(growth|mass|lesion)|\bgrowth (in|at|of) (the )?(\w+ )?(colon|rectum|stomach|o?esophagus|antrum|bladder|larynx|duodenum|c(a)?ecum)|\? ?ca\b|(circumferential|constricting|stenosing|annular) (\w+ )?(growth|mass|lesion|narrowing)|\bgrowth (seen )?(at|from) \d+ ?cm|\bmass lesion\b|\b(solid|complex|enhancing) (\w+ ){0,2}(mass|lesion|cyst|component)|bosniak\W*(iii|iv)\b|\b(?!fibro)\w*adenoma\b|demyelinat|meningioma|schwannoma|craniopharyngioma|\bcoin lesion|\blytic (?:\w+ )?(?:lesions?|areas?|destruction)|\bfocal (?:hypo|hyper|iso)-?(?:echoic|dens\w+) lesions?(?!.*ha?emangioma)|circumferential (?:\w+ )?thickening|(?<!\bnon[- ](?:\w+[- ])?)\b(?:(?:fdg|psma|gallium|tracer|metabolically)[- ](?:avid|active)|hyper-?metabolic) (?!physiolog|brown)|\b(?:increased|abnormal|intense|focal) (?:(?:fdg|tracer|radio-?tracer|psma) )?uptake\b(?!.*\bphysiolog)/i,
    name: "A finding that needs more tests",
    on: /^(?!Biopsy|Cell Test)/,
    soon: "this week",
    more: "A scan alone does not say what it is.",
  },
  TUBERCULOSIS,
  {
    words: /\bleprosy\b|\blepra\b|hansen['’]?s/i,
    name: LEPROSY,
    soon: "this week",
    more: "Tablets cure it. They are free at government centres, and protect the nerves if they begin early.",
  },
  RESISTANT,
  {
    words: GERMS,
    name: "Germs that may need an antibiotic",
    on: /^Culture/,
    soon: "this week",
    more: "The report says which ones work. Fever or strong pain: go today.",
  },
  {
    words: /\bulcers?\b|varices|erosions?\b/i,
    name: "A sore place that can bleed",
    on: /Endoscopy/,
    soon: "this week",
    more: "Vomiting blood, or black stool: call 112.",
  },
  {
    // "Opening severely reduced" is a valve's.
    words:
      /(?<!\b(?:opening|opens|mobility|excursion|motion|area|leaflets?|cusps?) (?:is |are )?)severe(ly)? (\w+ ){0,3}(dysfunction|reduced|impaired)|(lv)?ef\W*(of )?(is )?([12]\d|3[0-5]) ?%/i,
    name: "A weak heart",
    on: /Echo/,
    soon: "this week",
    more: "Breathless at rest, or unable to lie flat: call 112.",
  },
  {
    words:
      /(?:moderate(?:ly)?|reduced|impaired|poor|fair) (\w+ ){0,3}(?:lv |systolic |ventricular )(\w+ ){0,2}(?:dysfunction|function)|(lv)?ef\W*(of )?(is )?(3[6-9]|4[0-9]) ?%|hypokine|akine|dyskine|\brwma\b|regional wall motion abnormalit|\bmoderate (\w+ )?(aortic|mitral|tricuspid|pulmonary) (stenosis|regurgitation)|\bmoderate (as|ms|ar|mr|tr|pah|lvsd)\b|grade (iii|3) diastolic|restrictive (filling|pattern)/i,
    name: "A heart that pumps less than it should",
    on: /Echo/,
    soon: "within 2 weeks",
    more: "Breathless at rest, or unable to lie flat: call 112.",
  },
  {
    words: /\babnormal e[ck]g\b/i,
    name: "An ECG that its machine calls abnormal",
    on: /ECG/,
    soon: "this week",
    more: "Chest pain, breathlessness or fainting: call 112.",
  },
  {
    words:
      /severe (\w+ )?(aortic|mitral|tricuspid|pulmonary) (stenosis|regurgitation)|\bsevere (as|ms|ar|mr)\b|\b(?:opening|mobility|excursion|valve area) (?:is )?(?:severely|markedly|critically) (?:reduced|restricted|limited)/i,
    name: "A heart valve that works badly",
    on: /Echo/,
    soon: "this week",
    more: "Fainting, chest pain or breathlessness at rest: call 112.",
  },
  {
    words:
      /(single|double|triple|two|three|multi)[- ]vessel disease|\b([6-9]\d|100) ?% (\w+ )?(stenosis|occlusion|block\w*|lesion|narrowing)|\b(lm|lmca|left main|lad|lcx|rca|om\d?|diagonal)\b[^;]{0,25}?\b([7-9]\d|100) ?%/i,
    name: "Narrow arteries of the heart",
    on: /Angiography|CT/,
    soon: "this week",
    more: "Chest pain, sweating or breathlessness: call 112.",
  },
  {
    words: /(?<!micro-?)aneurysm|\baaa\b/i,
    name: "A widened artery",
    soon: "this week",
    more: "Sudden strong pain in the head, the chest, the back or the belly: call 112.",
  },
  {
    words:
      /pleural effusion|\b(?:blunt\w*|obliterat\w*|obscur\w*) (?:of )?(?:the )?(?:\w+ ){0,3}(?:costo-?phrenic|c\.?p\.?) (?:angle|recess)|(?:costo-?phrenic|\bc\.?p\.?) (?:angles?|recess\w*) (?:(?:is|are|appears?) )?(?:blunt|obliterat|obscur)/i,
    name: "Fluid beside the lung",
    soon: "this week",
    more: "If breathing becomes hard, go to a hospital now.",
  },
  { words: /\bascites\b/i, name: "Fluid in the belly", soon: "this week" },
  {
    words: isAnswered,
    name: "An illness that has answered to its treatment",
    soon: "at your next visit",
    more: "Your doctor decides how the treatment goes on.",
  },
  {
    words:
      /hydro(uretero)?nephrosis|hydro-?ureter|\bh(?:d|u)n\b|\b(?:v\.?u\.?j|p\.?u\.?j)\.? (?:calcul|stone|obstruct)|ureteric (calcul|stone)|(calcul\w+|stone) in (the )?(\w+ )?ureter/i,
    name: "Urine that cannot flow freely",
    soon: "this week",
    more: "Fever, or no urine: go to a hospital now.",
  },
  {
    words:
      /(bile duct|\bcbd) ((?!no |not |normal )\w+ ){0,4}(dilated|calcul\w+|stone)|dilated (common bile duct|cbd)|choledocholithiasis/i,
    name: "Bile that cannot flow freely",
    soon: "this week",
    more: "Fever or yellow eyes: go to a hospital now.",
  },
  {
    words:
      /severe (\w+ )?stenosis (\([^)]*\) )?(\w+ ){0,5}carotid|\b(?:ica|carotid)\b(?:(?!\b(?:no|not|without|less|below|under)\b)[^.\n<]){0,40}\b[5-9]\d ?%|avascular necrosis|\bavn\b/i,
    name: "Too little blood where it is needed",
    soon: "this week",
    more: "A weak arm or face, or trouble in speaking: call 112.",
  },
  { words: /\bcirrho/i, name: SCARRED, soon: "this week" },
  {
    words:
      /chronic liver disease|\bcld\b|portal hypertension|\bcoarse\w* (?:\w+ ){0,4}(?:liver|hepatic)|\b(?:liver|hepatic) (?:(?!no |not )\w+ ){0,4}coarse|(?:liver|hepatic|surface) nodularity/i,
    name: MAYBE_SCARRED,
    soon: "this week",
    more: "Drink no alcohol. Blood in vomit, black stool or confusion: call 112.",
  },
  {
    words: /pericardial effusion/i,
    name: "Fluid around the heart",
    soon: "this week",
    more: "Breathless at rest, or fainting: call 112.",
  },
  {
    words: /severe (?:pah|ph|pulmonary (?:arter\w+ )?hypertension)\b/i,
    name: "High pressure in the vessels of the lungs",
    soon: "this week",
    more: "Fainting, or breathless at rest: call 112.",
  },
  {
    words:
      /\b(?:wedge|vertebral|anterior) (?:compression|collapse|wedging)\b|\b(?:collapse|wedging|compression) of (?:the )?[dlt]\d/i,
    name: "A bone of the spine that has given way",
    soon: "this week",
    more: "Weak legs, or trouble with urine or stool: go to a hospital now.",
  },
  {
    words: /bi-?rads\W*(?:category\W*)?0\b/i,
    name: "A breast scan that needs another look",
    soon: "this week",
    more: "This is no diagnosis: more pictures are needed to tell.",
  },
  {
    words: /thrombo-?phlebitis/i,
    name: "An inflamed vein",
    soon: "this week",
    more: "A swollen leg: see a doctor today. Chest pain or sudden breathlessness: call 112.",
  },
  {
    words: new RegExp(`\\b${torn} (of )?(the )?([\\w-]+ ){0,8}${band}|${band} ([\\w-]+ ){0,4}${torn}`, "i"),
    name: "A torn ligament, tendon or cartilage",
    soon: "this week",
    more: "A cold, blue or numb hand or foot: go to a hospital now.",
  },
  {
    words:
      /\b(c?lvh|rvh)\b|(?:ventric\w+|\blv) hypertrophy|hypertensive heart disease|diastolic dysfunction|(?:impaired|abnormal|delayed) relaxation|relaxation abnormal|\b(?:dilated|enlarged) (?:la\b(?!,? (?:and|&) )|left atri)|\b(?:la|left atrium) (?:is )?(?:(?:mildly|moderately) )?(?:dilated|enlarged)|\bmild (\w+ )?(aortic|mitral|tricuspid|pulmonary) stenosis|\bmild (as|ms|pah)\b|scler\w+ (of (the )?)?(aortic|mitral)|(aortic|mitral) (valve )?scler/i,
    name: "A heart that works harder than usual",
    on: /Echo|ECG/,
    soon: "at your next visit",
    more: "Have your blood pressure measured.",
  },
  {
    words:
      /\b(mild|trivial|trace|physiological) (\w+ )?(aortic|mitral|tricuspid|pulmonary) regurgitation|\b(mild|trivial|trace|physiological) (ar|mr|tr|pr)\b/i,
    name: "A heart valve that leaks a little",
    on: /Echo/,
    soon: "at your next visit",
    more: "Many healthy people have this.",
  },
  {
    words:
      /cardiomegaly|enlarged heart|\bdilated (?:lv|rv|left ventric|right ventric|la,? (?:and|&) )|\b(?:lv|rv|(?:left|right) ventricle) (?:is )?(?:(?:mildly|moderately|severely) )?dilated/i,
    name: "A large heart",
    soon: "within 2 weeks",
  },
  {
    words: /\b(?:mitral valve prolapse|mvp|bicuspid aortic)\b|annular calcif|degenerative (?:aortic|mitral)/i,
    name: "A heart valve that is worn or built differently",
    on: /Echo/,
    soon: "at your next visit",
  },
  {
    words: /\bold (?:\w+ ){0,4}(?:mi\b|\w?wmi\b|infarct)/i,
    name: "An old heart attack",
    on: /^(?:ECG|Heart)/,
    soon: "within 2 weeks",
    more: "Chest pain, sweating or breathlessness: call 112.",
  },
  {
    words:
      /\b(?:compress\w*|imping\w*) (?:(?!no |not |without )[\w-]+ ){0,5}(?:nerve|roots?)\b|\b(?:nerve|roots?) (?:root )?(?:compression|impingement)/i,
    name: "A nerve of the spine that is pressed",
    on: /MRI|CT/,
    soon: "within 2 weeks",
    more: "A weak foot or hand, numbness between the legs, or trouble with urine or stool: go to a hospital now.",
  },
  {
    words: /(?:canal|spinal|lumbar|cervical) (?:canal )?stenosis/i,
    name: "A narrow spinal canal",
    on: /MRI|CT/,
    soon: "within 2 weeks",
    more: "Weak legs, numbness between the legs, or trouble with urine or stool: go to a hospital now.",
  },
  {
    words:
      /(disc|disk) (bulge|prolapse|protrusion|extrusion|herniation)|(prolapsed|herniated|bulging) dis[ck]|\b(?:diffuse|annular|broad[- ]based) (disc )?bulges?\b|\bbulges? (at )?[cdl]\d|pivd|annular (?:tear|fissure)/i,
    name: "A disc that presses out of the spine",
    soon: "at your next visit",
    more: "Numbness between the legs, or trouble with urine or stool: go to a hospital now.",
  },
  {
    words:
      /cholelithiasis|gall ?(bladder )?(stones?|calcul)|\bgb (?:stones?|calcul)|gall ?bladder with (?:\w+ )?(?:stones?|calcul)|(stones?|calcul\w+) (\w+ ){0,3}(?:gall ?bladder|gb\b)/i,
    name: "Gallstones",
    soon: "at your next visit",
    more: "Strong pain below the right ribs with fever or yellow eyes: go to a hospital now.",
  },
  {
    words:
      /(?:renal|kidney) (?:(?!no |not |without )\w+ ){0,3}(?:calcul|stone|concretion)|nephrolith|(?:calcul\w+|stones?|concretions?) (?:(?!(?:gall|bladder|gb|cbd|and|no|not|without|normal)\b)[\w.]+ ){0,9}(?:kidneys?|calyx|calyces|renal area)\b|\bkidneys? (?:(?!no |not |without |normal )[\w.]+ ){0,6}(?:calcul|stone|concretion)/i,
    name: "A kidney stone",
    soon: "at your next visit",
    more: "Strong pain with fever, or no urine: go to a hospital now.",
  },
  {
    words: /fatty (liver|infiltration|change)|steatosis/i,
    name: "Fat in the liver",
    soon: "at your next visit",
  },
  { words: /fibroid|leiomyoma/i, name: "A fibroid in the womb", soon: "at your next visit" },
  { words: /polycystic|\bpco[ds]\b/i, name: "Many small cysts in the ovaries", soon: "at your next visit" },
  {
    words:
      /ovarian (?:\w+ ){0,2}cyst|cyst in (the )?(\w+ )?ovary|endometrioma|chocolate cyst|ovarian dermoid|dermoid (?:\w+ ){0,3}ovary/i,
    name: "A cyst in the ovary",
    soon: "at your next visit",
    more: "Sudden strong pain in the lower belly: go to a hospital now.",
  },
  {
    words: /prostatomegaly|enlarged prostate|\bbph\b|prostatic hyperplasia/i,
    name: "A large prostate",
    soon: "at your next visit",
  },
  {
    words:
      /osteoarthr|\boa changes\b|\bgrade \w+ oa\b|spondylosis|(?<!\b(?:fibroids?|\w*myomas?|macular?|retina\w*|valv\w+|cystic|hyaline|red) (?:[\w-]+ ){0,4})degenerat(?!\w+ (?:fibroid|\w*myoma|aortic|mitral|valv|retin))|disc (desiccation|dehydration)|facet (?:joint )?arthr/i,
    name: "Wear in the joints or the spine",
    soon: "at your next visit",
  },
  {
    words: /\blive (single )?(intra-?uterine )?(f(o)?etus|gestation|pregnancy)|\bsliu[gpf]\b/i,
    name: "A living baby in the womb",
    soon: "at your next visit",
    more: "Bleeding, strong pain, or a baby that moves less: go to a hospital now.",
  },
  {
    words:
      /tendin(?:osis|itis|opathy)|tendonitis|bursitis|synovitis|sacro-?iliitis|marrow o?edema|(?:baker|popliteal)\S* cyst|knee effusion|joint effusion|chondromalacia/i,
    name: "A worn or inflamed joint or tendon",
    soon: "at your next visit",
    more: "Hot, red and swollen, or with fever: see a doctor today.",
  },
  {
    words:
      /bronchiectasis|emphysema(?!t)|emphysematous (?:lungs?|changes?|bulla)|hyper-?inflated lungs?|lungs? (?:\w+ ){0,3}hyper-?inflated|(?:lung|pulmonary|interstitial|apical|zone|lobe) fibrosis|interstitial lung/i,
    name: "Lasting damage in the lungs",
    soon: "within 2 weeks",
    more: "If breathing becomes hard, go to a hospital now.",
  },
  {
    words: /\b(?:umbilical|inguinal|ventral|incisional|epigastric|femoral) hernia\b/i,
    name: "A hernia",
    soon: "within 2 weeks",
    more: "A hard and painful lump, or vomiting: go to a hospital now.",
  },
  {
    words: /polyhydramnios/i,
    name: "Much water around the baby",
    soon: "within 2 weeks",
    more: "Strong pain, water or bleeding: go to a hospital now.",
  },
  {
    words: /\b(?:breech|transverse lie|oblique lie|unstable lie)\b/i,
    name: "A baby that does not lie head down",
    on: /Ultrasound|Doppler/,
    soon: "at your next visit",
    more: "Many still turn. Pains or water: go to a hospital now.",
  },
  {
    words: /(?<!in)significant (?:post[- ]?void|pvr|residual urine)/i,
    name: "A bladder that does not empty well",
    soon: "within 2 weeks",
    more: "No urine at all: go to a hospital now.",
  },
  {
    words:
      /varicose|(?:sfj|sapheno-?femoral|perforators?|gsv) (?:\w+ )?incompeten|incompetent (?:\w+ )?(?:perforator|sfj|sapheno|gsv)/i,
    name: "Varicose veins",
    soon: "at your next visit",
    more: "A vein that bleeds: lie down, raise the leg, press on it, and call 112.",
  },
  {
    words: /atherosclero|atheromat|(?<!(?:[<≤]|than|below|under) ?)\b[5-9]\d ?% (?:\w+ )?stenosis/i,
    name: "Hardened or narrow arteries",
    on: /Doppler/,
    soon: "within 2 weeks",
    more: "A cold and painful leg, a weak arm or face, or trouble in speaking: call 112.",
  },
  {
    words: /inconclusive|equivocal|borderline positive|(?:mildly|weakly) positive/i,
    name: "A test that says neither yes nor no",
    on: /^ECG/,
    soon: "within 2 weeks",
    more: "Chest pain, sweating or breathlessness: call 112.",
  },
  {
    words:
      /\bfrequent (?:\w+ ){0,2}(?:ectopics?|extrasystoles?|[va]pcs?|p[va]cs?|premature)|\bsvt\b(?! ?[:=]? ?0)|supra-?ventricular tachy/i,
    name: "A heart that beats too early or too fast at times",
    on: /ECG/,
    soon: "within 2 weeks",
    more: "Fainting, or chest pain: call 112.",
  },
  { words: /(?:hepato|spleno)megaly/i, name: "A large liver or spleen", soon: "within 2 weeks" },
  {
    words:
      /thyroiditis|thyromegaly|\b(?:enlarged|bulky|heterogeneous) thyroid|\bthyroid (?:\w+ ){0,3}enlarged/i,
    name: "A large or inflamed thyroid gland",
    on: /Ultrasound/,
    soon: "within 2 weeks",
    more: "Ask for a TSH test.",
  },
  {
    words: /\bha?emorrhoids?\b|\bpiles\b/i,
    name: "Swollen veins at the anus (piles)",
    on: /Endoscopy/,
    soon: "at your next visit",
    more: "Bleeding that does not stop, or black stool: go to a hospital now.",
  },
  {
    words:
      /\bearly (?:single )?intra-?uterine (?:gestation|pregnancy)(?!.*\b(?:no|non-?viable|empty|fail\w*|poor|miscarr\w*|abort\w*))\b/i,
    name: "An early pregnancy in the womb",
    on: /Ultrasound/,
    soon: "at your next visit",
    more: "Keep the date of the next scan. Bleeding or strong pain: go to a hospital now.",
  },
  {
    words:
      /\b(?:rare|occasional|isolated|infrequent|few) (?:\w+ ){0,2}(?:ectopics?|extrasystoles?|[va]pcs?|p[va]cs?|premature)\b|sinus arrhythmia|\b(?:short|brief) (?:\w+ ){0,2}runs?\b(?! of (?:vt|ventric))/i,
    name: "A few extra heartbeats",
    on: /ECG/,
    soon: "at your next visit",
    more: "Fainting, or chest pain: call 112.",
  },
  {
    words: /thyroid nodule|nodules? (?:in|of) (?:the )?(?:\w+ )?thyroid|goit(?:re|er)/i,
    name: "A lump in the thyroid",
    // Its cells tell more.
    on: /^(?!Biopsy|Cell Test)/,
    soon: "within 2 weeks",
  },
  {
    words: /\bcystitis|bladder wall (?:is )?thick\w+/i,
    name: "A bladder that may be infected",
    soon: "this week",
    more: "Fever, shivering or pain in the back: see a doctor today.",
  },
  {
    words: /gastritis|o?esophagitis|duodenitis|hiatus hernia|\blax (?:les|lower)|pharyngitis/i,
    name: "An irritated stomach or gullet",
    on: /Endoscopy/,
    soon: "at your next visit",
    more: "Vomiting blood, or black stool: call 112.",
  },
  {
    words: /simple (?:\w+ ){0,2}cyst|ha?emangioma/i,
    name: "A simple cyst",
    soon: "at your next visit",
  },
  {
    words: /sinusitis|hazi?ness (?:\w+ ){0,4}(?:sinus|antr)/i,
    name: "A swollen lining of the sinuses",
    soon: "at your next visit",
  },
  {
    words: /\b(?:old|chronic|lacunar) (?:\w+ ){0,3}infarcts?\b/i,
    name: "Small old strokes",
    on: /CT|MRI/,
    soon: "at your next visit",
    more: "Ask about your blood pressure, sugar and cholesterol. A weak arm or face, or trouble in speaking: call 112.",
  },
  {
    words: /\bbruise\b|scalp swelling/i,
    name: "A bruise outside the skull",
    on: /CT|MRI/,
    soon: "at your next visit",
    more: "Drowsiness, vomiting, a fit, or a headache that grows: call 112.",
  },
  {
    words: /(?<!\binfarct.*)\bgliosis\b(?!.*\binfarct)/i,
    name: "A scar in the brain",
    on: /CT|MRI/,
    soon: "at your next visit",
    more: "A fit, a weak arm or face, or trouble in speaking: call 112.",
  },
  {
    words:
      /small[- ]vessel (?:isch\w+ )?(?:disease|changes)|non[- ]?specific (?:\w+ ){0,3}white matter|(?:cerebral|cortical|brain) atrophy/i,
    name: "Wear in the brain and its small vessels",
    soon: "at your next visit",
    more: "A weak arm or face, or trouble in speaking: call 112.",
  },
  {
    words:
      /axis deviation|fascicular block|\bla[fh]b\b|poor r[- ]wave|non-? ?specific st|early repolari[sz]ation/i,
    name: "A small change in the heart's current",
    on: /ECG/,
    soon: "at your next visit",
    more: "Fainting, or chest pain: call 112.",
  },
  {
    words:
      /bundle branch block|\b[rl]bbb\b|sinus (?:brady|tachy)cardia|(?:first|1st)[- ]degree (?:av|a-v|heart)/i,
    name: "A change in the heart's current",
    on: /ECG/,
    soon: "within 2 weeks",
    more: "Fainting, chest pain or breathlessness: call 112.",
  },
  {
    words:
      /(?<!\b(?:chronic|sclerosing|biliary) )(?:pyelonephritis|epididym\w*[- ]?orchitis|diverticulitis|cholangitis)/i,
    name: "An infection that needs treatment",
    soon: "today",
    more: "Fever with shivering, or strong pain: go to a hospital now.",
  },
  {
    words:
      /\b(?:lung|pulmonary|(?:upper|middle|lower) lobe) (?:\w+ ){0,3}nodules?\b|\bnodules? (?:\w+ ){0,4}(?:(?:upper|middle|lower) lobe|lung)\b|\bhydatid|\bpi-?rads\W*(?:category\W*)?3\b|(?<!mesenteric |reactive )lymphadenopath|\b(?:gall ?bladder|gb) polyps?\b.{0,25}\b(?:[1-9]\d(?:\.\d+)? ?mm|\d(?:\.\d+)? ?cm)|pelvic inflammatory|hydrosalpinx|endometrial polyp|cholesteatoma|(?<!\b(?:a-?v|venous|cephalic) )fistula|polyposis|(?:enlarged|significant) (?:\w+ ){0,3}(?:lymph )?nodes|\bsecundum\b|\b(?:asd|vsd)\b|\b(?:small|tiny|moderate|large) pda\b|\bpda\b[^;]*\bshunt|septal defect|achalasia|endometri\w*(?=[^;]*(?:\b(?:[5-9]|\d\d)(?:\.\d+)? ?mm|\dcm| cm)\b)[^;]{0,40}post-? ?menopaus|thickened endometri|endometri\w* (?:\w+ ){0,3}thicken|(?:bowel|colonic|ileal|ileum|caecal) (?:\w+ ){0,3}wall thicken|\b(?:colitis|ileitis)\b/i,
    name: "A finding that a doctor should look into",
    on: /^(?!Biopsy|Cell Test)/,
    soon: "this week",
  },
  {
    words:
      /medical renal disease|chronic pyelonephritis|renal parenchymal (?:disease|changes)|(?:raised|increased) (?:renal )?(?:cortical )?echogenicity of (?:both |the )*kidneys|(?:small|shrunken|contracted) (?:(?:sized?|right|left|both|bilateral|echogenic|and) ){0,3}kidneys?\b(?! (?:stone|calcul|cyst))|poor cortico-?medullary/i,
    name: "Kidneys that may work less well",
    soon: "this week",
    more: "Ask for a creatinine test, and before you take any painkiller.",
  },
  {
    words: /epileptiform|spike[- ]?(?:and|&)?[- ]?(?:wave|slow)|sharp waves?|seizure activity|\bepilepsy\b/i,
    name: "Signs of epilepsy",
    on: /EEG/,
    soon: "this week",
    more: "No driving, swimming or heights until then. A fit of over 5 minutes: call 112.",
  },
  {
    words:
      /\b(?:mild|moderate|severe|very severe)\w* (?:\w+ ){0,2}(?:obstruct|restrict)|\b(?:obstructive|restrictive) (?:\w+ ){0,2}(?:defect|pattern|disease|abnormality)|\b(?:asthma|copd)\b|(?:significant|good|positive) (?:\w+ ){0,2}reversibility/i,
    name: "Airways or lungs that let less air through",
    on: /Lung Function/,
    soon: "within 2 weeks",
    more: "Too breathless to speak: call 112.",
  },
  {
    words:
      /\bblasts?\b|atypical (?:cells|lymph)|h?a?emoparasites? (?:are )?(?:seen|present)|trophozoit|schizont/i,
    name: "Cells that a doctor must see soon",
    on: /Blood Smear/,
    soon: "today",
  },
  {
    words: /microcyt|hypochrom|macrocyt|anisocyt|target cells|pencil cells/i,
    name: "Red cells that go with anaemia",
    on: /Blood Smear/,
    soon: "at your next visit",
  },
  {
    words:
      /^(?!.*\b(?:cut|(?:no|not|without) (?:\w+ ){0,3}(?:high|increased|raised|intermediate|borderline))\b).*\b(?:(?:high|increased|raised|intermediate|borderline)[- ](?:risk|probability|chance)(?!\W*(?:if|above|[<>≥]|1 ?(?:in|:)))|screen(?:ing)?[- ]positive|positive screen|aneuploidy detected)|^.*\(cut[^)]*\)\W*(?:screen(?:ing)?[- ]positive|(?:high|increased)[- ]risk)/i,
    name: "A raised chance of a chromosome problem",
    on: /Pregnancy Screening/,
    soon: "this week",
    more: "This is no diagnosis. Ask your doctor which test can tell for sure.",
  },
  {
    words:
      /^(?!.*\bcut\b).*\b(?:low[- ](?:risk|probability|chance)(?!\W*(?:if|below|[<>≤]|1 ?(?:in|:)))|screen(?:ing)?[- ]negative|negative screen)/i,
    name: "A low chance of a chromosome problem",
    on: /Pregnancy Screening/,
    soon: "at your next visit",
  },
  {
    words:
      /\bnt\b\W*(?:(?:is|of|measures|measuring) )?(?:[3-9]|\d\d)\.?\d* ?mm|nasal bone (?:is )?(?:absent|not seen|hypoplas)/i,
    name: "A raised chance of a chromosome problem",
    on: /Ultrasound/,
    soon: "this week",
    more: "This is no diagnosis. Ask your doctor which test can tell for sure.",
  },
  {
    words: /\bnt\b\W*(?:(?:is|of|measures|measuring) )?(?:[01]\.\d+|2\.[0-4]\d*) ?mm/i,
    name: "A normal fold at the baby's neck",
    on: /Ultrasound/,
    soon: "at your next visit",
  },
  {
    // PHYSICIAN: from 8 kPa, and below 7. "IQR 2.1 kPa", "F4: > 12.5 kPa" and "2 - 7 kPa" are none.
    words: /(?<![\d.]|[<>≤≥–-]=? ?|\b(?:iqr|above|below|to|than)\W{0,3})(?:[89]|[1-9]\d)(?:\.\d+)? ?kpa/i,
    name: "A stiff liver",
    on: /Liver Scan/,
    soon: "within 2 weeks",
    more: "Drink no alcohol. Blood in vomit, black stool or confusion: call 112.",
  },
  {
    words: /(?<![\d.]|[<>≤≥–-]=? ?|\b(?:iqr|above|below|to|than)\W{0,3})[2-6](?:\.\d+)? ?kpa/i,
    name: "A liver that is not stiff",
    on: /Liver Scan/,
    soon: "at your next visit",
  },
  {
    words: /peri-?apical (?:\w+ )?(?:abscess|radiolucen|lesion|patholog|rarefaction)/i,
    name: "An inflamed root of a tooth",
    soon: "within 2 weeks",
    more: "A swollen face, fever, or trouble in swallowing: go to a hospital now.",
  },
  {
    words: /\bimpacted (?:\w+ )?(?:tooth|teeth|molars?|[1-4]8)\b/i,
    name: "A tooth that cannot come through",
    soon: "at your next visit",
  },
  {
    words:
      /\b(?:iop|(?:intra-?ocular|eye) (?:pressure|tension)|tension|tonometry|nct|gat|applanation)\b[^\d\n]{0,25}(?:3[1-9]|[4-9]\d)\b/i,
    name: "Very high pressure in the eye",
    on: /^Eye Exam/,
    soon: "today",
    more: "It can cost the sight. A red and painful eye, or vomiting: go to an eye hospital now.",
  },
  {
    words:
      /\b(?:iop|(?:intra-?ocular|eye) (?:pressure|tension)|tension|tonometry|nct|gat|applanation)\b[^\d\n]{0,25}(?:2[2-9]|30)\b/i,
    name: "High pressure in the eye",
    on: /^Eye Exam/,
    soon: "within 2 weeks",
    more: "Without drops it can cost the sight.",
  },
  {
    words: /\b(?:crao|brao|retinal artery occlusion)\b/i,
    name: "A blocked artery of the eye",
    on: /^Eye/,
    soon: "now",
  },
  {
    words:
      /\b(?:(?:total|sub-?total|tractional|rhegmatogenous|inferior|superior) rd|[rt]rd)\b|\brd\W+macula/i,
    name: "A retina that has come loose",
    on: /^Eye/,
    soon: "today",
    more: "Do not wait: sight can be lost within hours.",
  },
  {
    words: /(?:vitreous|pre-?retinal|sub-?hyaloid|sub-?retinal|macular?) ha?em(?:orrhage)?\b|\bvit\.? ha?em/i,
    name: "Bleeding inside the eye",
    on: /^Eye/,
    soon: "today",
    more: "Sudden loss of sight, or a curtain before the eye: go to an eye hospital now.",
  },
  {
    words:
      /corneal (?:ulcer|abscess|perforation|melt)|hypopyon|hyph(?:a)?ema|keratitis|\binfiltrates?\b|uveitis|iritis|papill?o?edema|disc o?edema/i,
    name: "An inflamed eye",
    on: /^Eye/,
    soon: "today",
  },
  {
    words:
      /macular? (?:o?edema|degeneration|hole)|\b(?:cs?m[eo]|csm[eo]|dm[eo]|cnvm?|wet amd)\b|subretinal fluid|hypertensive retinopathy|neovascular|\bnv[dei]\b|rubeosis|\b(?:c|b)rvo\b|vein occlusion|(?<!\bnon[- ]{0,2})\bproliferative|\bpdr\b|severe (?:npdr|non[- ]{0,2}proliferative)/i,
    name: "An illness of the retina",
    on: /^Eye/,
    soon: "this week",
    more: "Sudden loss of sight, or a curtain before the eye: go to an eye hospital now.",
  },
  {
    words: /(?<!severe )\b(?:npdr|non[- ]{0,2}proliferative)|\b(?:background|diabetic) retinopathy|\bbdr\b/i,
    name: "Harm to the retina from diabetes",
    on: /^Eye/,
    soon: "within 2 weeks",
    more: "Ask an eye doctor when to look again, and your doctor about your sugar and blood pressure.",
  },
  {
    words: /glaucoma|\bpo?acg?\b|\bpoag\b|\bc[:/]?d ?r?\b\W{0,3}(?:ratio\W*)?0?\.[789]|\bnotch/i,
    name: "Signs of glaucoma",
    on: /^Eye/,
    soon: "within 2 weeks",
    more: "Without drops it can cost the sight.",
  },
  {
    words: /cataract|nuclear sclerosis|\bns ?[1-4+]|\b(?:s?im|ms|ps|hm)c\b/i,
    name: "A clouded lens (cataract)",
    on: /^Eye/,
    soon: "at your next visit",
  },
  {
    words:
      /\bsudden(?:ly)?\b(?:[\w\s-]{0,30}\bdeaf\w*|[\w\s-]{0,30}\bhearing\b[\w\s-]{0,15}\bloss\b|[\w\s-]{0,15}\b(?:loss|lost)\b[\w\s-]{0,15}\bhearing\b|[\w\s-]{0,20}\bsnhl\b)|\bhearing\b[\w\s-]{0,25}\bsuddenly\b|\bssn?hl\b/i,
    name: "A sudden loss of hearing",
    on: new RegExp(`Hearing|^Doctor's Letter|${UNTREATED}`),
    soon: "today",
    more: "An ear doctor can often bring it back if treatment begins in the first days.",
  },
  {
    words:
      /(?<!\bsudden\b[^.\n]*)(?:hearing|sensori-?neural|conductive|mixed|snhl) (?:\w+ ){0,2}(?:loss|impair\w*)|\b(?:snhl|deafness|high[- ]frequency loss|noise[- ]induced)\b/i,
    name: "A loss of hearing",
    on: /Hearing/,
    soon: "within 2 weeks",
    more: "Sudden deafness: see an ear doctor today.",
  },
  {
    words: /neuropathy|carpal tunnel|radiculopathy|sleep apn|\bosa\b/i,
    name: "A finding that can be treated",
    on: /Nerve|Sleep/,
    soon: "within 2 weeks",
  },
  {
    words:
      /(?<!(?<!positive )\bfor (?:h |helicobacter )?)pylori\b(?!.{0,25}\b(?:neg|not|absent|awaited|pending|sent))|\b(?:rut|rapid urease)\b\W*(?:test )?\W*(?:is )?(?:\+|pos)/i,
    name: "A stomach germ that tablets can cure",
    on: /Endoscopy|Biopsy/,
    soon: "within 2 weeks",
  },
  {
    words:
      /\b(?:b|t)i?-?rads\W*(?:(?:category|right|left|rt|lt|breast|[12])\W+)*3\b(?! ?[cm]m)|fibro-?adenoma|probably benign/i,
    name: "A lump that is probably harmless",
    on: /^(?!Biopsy|Cell Test)/,
    soon: "at your next visit",
    more: "Keep the date of the next scan.",
  },
  {
    words:
      /(?:fibrotic|fibro-?calcific|fibrous) (?:\w+ ){0,2}(?:strands?|changes?|bands?|opacit\w+|lesions?|scar\w*|sequelae)|(?<!(?:years?|yrs?|y)[ -])(?:old|healed|calcified) (?:\w+ ){0,3}(?:granuloma\w*|koch\S*|tubercul\w*|tb\b|lesions?)|post[- ]?infective/i,
    name: "Old scars in the lungs",
    on: /X-Ray|CT/,
    within:
      /\b(?:lungs?|(?:upper|middle|lower) lobes?|zones?|ap(?:ex|ices|ical)|chest|thora\w*|hil(?:ar|um)|pulmon\w*|pleura\w*|strands?)\b/i,
    soon: "at your next visit",
    more: "A cough of over 2 weeks, or blood in it: go this week.",
  },
  {
    words:
      /(?:prominent|increased|accentuated) (?:\w+ ){0,2}(?:broncho-?vascular|bv|lung|hilar) (?:markings?|shadows?)|\bbronchitis\b/i,
    name: "Signs of bronchitis",
    on: /X-Ray|CT/,
    soon: "at your next visit",
    more: "If breathing becomes hard, go to a hospital now.",
  },
  {
    words:
      /(?:muscle|muscular) spasm|straightening of (?:the )?(?:\w+ )?(?:spine|lordosis|curvature)|loss of (?:the )?(?:\w+ )?lordosis|osteophyt|(?:reduced|decreased|narrow\w*) (?:\w+ ){0,3}(?:disc|joint) spaces?|spondyl(?:otic|olisthesis)|calcaneal spur|plantar fasciitis/i,
    name: "Wear or stiff muscles",
    soon: "at your next visit",
  },
  {
    words:
      /deviat\w+ (?:of (?:the )?)?(?:nasal )?sept|\bdns\b|turbinate hypertrophy|mucosal (?:thickening|retention)|concha bullosa|adenoids? (?:hypertrophy|enlarge)|(?:enlarged|hypertrophied) adenoid/i,
    name: "A narrow nose or swollen sinuses",
    on: /X-Ray|CT|Endoscopy/,
    soon: "at your next visit",
  },
  {
    words:
      /\b(?:gall ?bladder|gb) (?:sludge|polyp(?!.*\b[1-9]\d(?:\.\d+)? ?mm|.*\bcm\b))|\bhiat(?:us|al) hernia|adenomyosis|bulky uterus|nabothian|varicocele|hydrocele|colloid (?:nodule|cyst)|\b(?:[tp]i|o|li|lung)[- ]?rads\W*(?:tr|category)?\W*[12]\b|frozen shoulder|adhesive capsulitis|(?:minimal|trace) free fluid|gaseous dist|reactive (?:\w+ )?(?:lymph )?(?:nodes?|lymphadenopath)|(?:loops?|turns?) of (?:the )?(?:umbilical )?cord|cord around (?:the )?neck|pyelectasis|echogenic (?:intra-?cardiac )?foc|unfold\w+ (?:of )?(?:the )?aort|aortic knuckle|scoliosis|soft tissue swelling|fibro-?cystic|\bpfo\b|(?<!\b(?:hydatid|infected|complex) )(?:cortical|renal|kidney|arachnoid|hepatic|liver) cysts?|mesenteric (?:lymph)?aden(?:itis|opathy)/i,
    name: "A finding that is mostly harmless",
    on: /^(?!Biopsy|Cell Test)/,
    soon: "at your next visit",
  },
  {
    // "0.98 - 1.30" is a range.
    words:
      /osteopor|osteopenia|(?<=[\s(:=])[-–−](?:1\.[1-9]|[2-5]\.\d)|\bt[- ]?scores?\b[^\d\n]*[-–−] ?(?:1\.[1-9]|[2-5]\.\d)/i,
    name: "Weak bones",
    on: /Bone Density/,
    soon: "at your next visit",
  },
  {
    words: /osteopor|osteopenia|\bt[- ]?scores?\b[^\d\n]*[-–−] ?(?:1\.[1-9]|[2-5])/i,
    name: "Weak bones",
    on: /^(?!Bone)/,
    soon: "at your next visit",
  },
];

/** Words of what cannot wait, whatever it is: a finding that stands in no table is not passed over. */
export const GRAVE: Finding = {
  words:
    /(?<!\b(?:chronic|old|previous) (?:\w+ ){0,3}|\b(?:dot|blot|flame|retinal|scattered|splinter) )\b(?:acute|(?:emergen\w+|urgent\w*|immediate\w*) (?!department|ward|room|unit|repeat|film|post|lscs|surgery|operation|c[a-z]*esar|procedure)|(?:needs?|requires?|for) (?:emergen\w+|urgent|immediate) (?:surgery|operation)|(?:emergen\w+|urgent|immediate) (?:surgery|operation) (?:is )?(?:advised|recommended|needed|required|indicated)|critical\w*|(?<!follic\w+ (?:is |has )?)ruptur\w+|perforat(?!ors?\b)\w+|massive|incarcerated|mediastinal shift|widened mediastinum|pneumo-?mediastinum|(?<!avascular )necro\w+|(?<!small[- ]vessel )isch?a?emi\w+(?!.*\bchronic| (?:cardiomyopathy|heart disease|time))|thrombos\w+|(?<!mural )thromb(?:us|i)|occlu\w+|ha?emorrhag\w+|ha?ematoma|bleed\w*|lacerat\w+)\b(?! (?:or chronic|cyst|tear of|of (?:the )?(?:\w+ ){0,3}(?:tendon|ligament|meniscus)))/i,
  name: "An urgent finding",
  soon: "today",
  more: "Strong pain, weakness, bleeding or hard breathing: call 112.",
  isVague: true,
};

/** "See Dr. Mehta today itself", "Show it to an eye surgeon urgently", "Surgeon opinion today" */
const seeToday = new RegExp(
  [
    /^(?!.*\b(?:if|in case|when|whenever|unless|any|till|until|should you|worse\w*|abnormal|critical|alarming|unexpected)\b)/,
    /(?:.*(?:[-–:;,(]|\b(?:please|kindly|must|should|to|adv\w*|and|then)\b))?\W*/,
    /(?:see|meet|consult|visit|get seen by|show(?: \w+){0,3} to|take (?:\w+ ){1,3}to|refer(?:red)? to|(?=\w+ opinion (?:today|tonight|urgent|immediate|at once)))\b/,
    /(?=.*\b(?:drs?|doctor|physician|surgeon|[a-z]+ologist|[a-z]+trician|specialist|consultant)\b)/,
    /[^.;]{0,60}\b(?:today(?! (?:and|or) (?:tomorrow|after))|tonight|same day|immediate\w*|(?<!\bnon[- ]|\bnot )urgent\w*(?! care)|at once|right away|without delay|aaj hi)\b/,
  ]
    .map(({ source }) => source)
    .join(""),
  "im",
);

/** Whether a paper itself wants somebody seen today, whatever it has found. */
export const wantsToday = (text: string) =>
  seeToday.test(text.replace(/\b(drs?)\.\s*/gi, "$1 ").replace(/\.\s+(?=\p{Lu})/gu, ".\n"));

/** The plain names of what a doctor has to see so soon. */
export const findingsFor = (soon: Soon) =>
  [GRAVE, OPEN, LEFT_EARLY, ...FINDINGS].flatMap((finding) => (finding.soon === soon ? finding.name : []));

const deniedBefore =
  /^.*\b(?:no|not|nor|nothing|without|denie[sd]|denying|reassured? (?:\w+ ){0,4}(?:about|of|that)|(?:risk|chances?)(?: (?:of|for)|:)|(?:\d+|five|ten)[- ]?(?:years?|yrs?) (?:\w+ )?(?:risk|probabilit\w+|chances?)|free of|absence of|negative for|rule out|r\/o|(?<!\b(?:can ?not|can['’]t|could not|unable to) )exclude|if|vaccin\w+ (?:against|for|of))\b([^;]*)$/i;

const deniedAfter =
  /^[^,;]{0,25}\b(?:not (?:seen|visible|noted|detected|present|visuali[sz]ed)|(?<!\bbe )(?:ruled out|excluded)|no longer|may be missed|absent|nil|unlikely|none)\b|^\s*[:=–-]+\s*no\b|^[^;]{0,40}\bif (?:there|any|you)\b|^\W*(?:risk|probabilit\w+|chances?|vaccin\w+|screen\w*|protocol|checklist|work-?up|scan|study)\b/i;

/** "Previously noted infarct now shows gliosis" is none any more, unless it stays or grows. */
const seenBefore = /\bpreviously (?:seen|noted|described|reported|known)\b[^.;]*$/i;
const isStill = /persist|unchang|increas|still|stable|larg|again|residual|remain|worse|no (?:\w+ )*change/i;

/** "Thyroid is not enlarged" */
const isNotSo = /\bnot (?:\w+ )?(?:enlarged|thick|dilated|widened|raised|increased)/i;

/** "No fracture, dislocation or effusion" denies all three, "No fracture, large haematoma on the left" only the first. */
function isDenied(before: string, after: string) {
  const denied = deniedBefore.exec(before);
  const isListed =
    /\bn?or\b[^,]*$/.test(before) ||
    /^(?:, [^,]{3,30})*,? n?or\b/.test(after) ||
    (/, *$/.test(before) && /^ *(?:$|,)/.test(after));
  if (seenBefore.test(before) && !isStill.test(after)) return true;
  return deniedAfter.test(after) || (!!denied && (!denied[1]?.includes(",") || isListed));
}

const leftOpenBefore =
  /\b(?:can ?not|can['’]t|could not|unable to|(?:difficult|hard) to) (?:\w+ )?(?:rule out|exclude)\b[^,;]*$/i;
const leftOpenAfter =
  /^[^,;]{0,40}\b(?:not|can['’]t|cannot|difficult to|hard to)\b(?: \w+){0,3} (?:ruled? out|excluded?)\b/i;

/** "Appendicitis cannot be ruled out" has found none. */
const OPEN: Finding = { ...GRAVE, name: "A danger that is not ruled out", isVague: undefined };
const leftOpen = (one: Finding, words: string): Finding =>
  one.isForDoctorIfOpen
    ? { ...OPEN, name: `${OPEN.name} (${words.toLowerCase()})` }
    : { ...one, name: `${one.name} (not ruled out)` };

/**
 * Names that look like a finding: "Name: Ramesh Sah", "Govt. ICH", "Fracture Hospital", "24x7 Emergency". Nobody is sent
 * to those.
 */
const names =
  /\b(?:(?:name|dr|mrs|smt|shri|[swd]\/o)\b|m[rs]\.)[^\w\n]*(?:m(?:rs?|s)\b\.? ?)?(?:[a-z]\.? ?|(?!has|had|with|for|ct|mri?|saw|not|show|report|found)[a-z]+ ){0,3}\bsah\b|\b(?:referred (?:from|to)|gov\w*)\W+(?:sdh|ich)\b|\b24 ?(?:x|\/|hrs?|hours?) ?7? ?emergency\b(?: (?:&|and) (?:critical care|trauma))?|\bemergency (?:no|number|helpline|contact)\b|(?<=^|\n)\W*emergency (?:(?:usg|ultrasound|sonography|x-?rays?|ct|mri|scans?|ecg|echo|lab(?:oratory)?|imaging|radiology|reports?|services?|opd|card|case|slip)\b\W*){1,4}(?=\n|$)|(?<!\bto (?:\w+ )?)\b(?:emergency|critical care|fracture|stone|fibroid)(?: (?:&|and) \w+)? (?:hospital|clinic|cent(?:re|er))\b(?! (?:of|admission|referral|visit))/gi;

/** What a report says is there, and not what it says is absent. */
export function findingsIn(text: string, scan = "") {
  const sentences = text
    .replace(names, " ")
    // A bruise below the skin of the head is no bleeding in it.
    .replace(/\b(?:scalp|sub-?galeal|subcutaneous|extra-?cranial) ha?ematomas?\b/gi, "bruise")
    // "No H. pylori"
    .replace(/\b([A-Z])\. ?(?=[a-z])/g, "$1 ")
    // "BIRADS IVa"
    .replace(
      /(?<=rads\W{0,3}(?:category\W{0,3})?)(?:iii|ii|iv|vi|v|i)(?=[abc]?\b)/gi,
      (sign) => `${["I", "II", "III", "IV", "V", "VI"].indexOf(sign.toUpperCase()) + 1}`,
    )
    .replace(/\n(?=[a-z])/g, " ")
    .split(/\.(?!\d)|\n|\bbut\b|\bhowever\b|\bexcept\b/i);
  /** What each sentence says of it, the surest first. */
  const saidOf = ({ words }: Finding) =>
    sentences
      .flatMap((sentence) =>
        [...sentence.matchAll(new RegExp(words, "gi"))].flatMap(({ 0: found, index }) => {
          const before = sentence.slice(0, index);
          const after = sentence.slice(index + found.length);
          const isOpen = leftOpenBefore.test(before) || leftOpenAfter.test(after);
          // "Old infarct" is a finding of its own.
          const isOver =
            !/\b(?:old|healed|calcified|fibro\w*)\b/i.test(found) &&
            (isHealed(before, after) || isFormer(before, after));
          return !isOpen && (isNotSo.test(found) || isOver || isDenied(before, after))
            ? []
            : { said: sentence.slice(index), found, isOpen };
        }),
      )
      .sort((a, b) => Number(a.isOpen) - Number(b.isOpen))[0];
  const found = FINDINGS.filter((one) => (one.on ?? /^/).test(scan) && (one.within ?? /^/).test(text))
    .flatMap((one) => {
      if (one === RESISTANT && resistsMost(text)) return one;
      const said = saidOf(one);
      if (!said) return [];
      return said.isOpen && !one.isForHospital ? leftOpen(one, said.found) : one;
    })
    .sort((a, b) => rank(a) - rank(b))
    // "Acute infarct with restricted diffusion" is one stroke.
    .filter(({ name }, at, all) => all.findIndex((one) => one.name === name) === at)
    // "Granulomatous inflammation, leprosy" is no tuberculosis.
    .filter(({ name }, _, all) => name !== TUBERCULOSIS.name || !all.some((one) => one.name === LEPROSY))
    // "HSIL. No malignancy seen"
    .filter((one, _, all) => one !== NO_CANCER || !all.some(({ name }) => [CELLS, UNUSUAL].includes(name)))
    // "Cirrhosis with portal hypertension" is one illness, too.
    .filter(({ name }, _, all) => name !== MAYBE_SCARRED || !all.some((one) => one.name === SCARRED));
  const isUrgent = found.some(cannotWait);
  const said = isUrgent ? undefined : saidOf(GRAVE)?.said;
  // In the report's own words: "An urgent finding (ruptured cyst)"
  const [own] =
    /^[\w'’/-]+(?: (?!(?:in|is|are|was|with|at|on|and|seen|noted)\b)[\w'’/-]+){0,5}(?![\w'’/-])(?<! (?:of|near|the|a))/.exec(
      said ?? "",
    ) ?? [];
  return own ? [{ ...GRAVE, name: `${GRAVE.name} (${own})` }, ...found] : found;
}
