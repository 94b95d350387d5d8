import { findConditions } from "../medicines/find";
import { signList } from "../person/signs";

/** How the names of illnesses are made, and not a doctor's diploma or Mr. Jaipuria. */
export const formed =
  /\b(?!diploma|ho?moe?opathy|naturopathy|\w+puria\b)\w{0,25}(?:itis|(?<!\b(?:dia|pro)gn)osis|a?emia|spermia|[a-z]{3}oma|pathy|algia|plegia|paresis|rrh?o?ea|rrhagia|penia|[a-z]{3}uria|megaly|ectasis|iasis|pno?ea|[a-z]{4}ism|trophy|malacia|spasm|[a-z]{3}cele|cephalus|plasia|opia|cardia|asphyxia|derma|[a-z]{2}tonia|pox)s?\b/i;

/** Those that no rule and no other table knows, and what is wrong with somebody in plain words. */
const SYMPTOMS =
  "pain, \\w{0,9}ache, fever, cough, cold, flu, vomiting, constipation, acidity, reflux, colic, itching, rash, swelling, bleeding, giddiness, vertigo, syncope, seizure, convulsion, tremor, insomnia, delirium, jaundice, dehydration, shock, sepsis";

const NAMES = [
  "sickle cell, (?:haemophilia|thalass\\w+|cell) (?:trait|carrier|minor), syndrome, disease, disorder, infection, infestation, deficiency, insufficiency, failure, dysfunction, injury, injuries, defect, delay, deformity, weakness, loss of, intolerance, dependence, reaction, retention, incontinence, (?:in|sub)fertility, crisis, obesity, overweight, short stature, low birth weight, preterm, prematurity, contracture, obstruction, stricture, impacted",
  SYMPTOMS,
  "fracture, polytrauma, concussion, drowning, electrocution, scald, torsion, dislocat(?:ion|ed), sprain(?:ed)?, strain, tear, rupture, detachment, wound, burn, bite, poisoning, overdose, prolapse, spur, (?:tennis|pulled|golfers?|\\w+['’]s) elbow, (?:frozen|stiff) (?:\\w+ )?shoulder, trigger finger, sciatica, club foot, flat feet, knock knees, valgus, cleft, rickets",
  "ulcer, abscess, cyst, stone, calcul(?:us|i), tumou?r, ca(?! \\d), polyp, nodule, fibroid, ganglion, lump, mass, lesion, hernia, piles, ha?emorrhoid, fissure, fistula, sinus(?! rhythm), varicose, varices, (?:heart|branch|av) block, lacerat\\w*, crush, regurgitation, effusion, \\w*thorax(?<!\\bthorax), empyema, aneurysm, dissection, cardiac arrest, abruption, gangrene, carbuncle, dermoid, \\w+edema, infarct\\w*, fallot, cor pulmonale, palsy, paralysis, gravis",
  "allergy, allergies, migraine, autism, eczema, acne, wart, scabies, impetigo, vitiligo, alopecia, melasma, lichen, pemphigus, keloid, corn, toenail, molluscum, stye, chalazion, pterygium, squint, cataract, refractive error, dry eye, macular degeneration, epistaxis, tinnitus, hearing loss, deviated, wax, caries, croup, goitre, enuresis, pica, menopause, abortion, miscarriage, heat ?stroke, placenta, oligohydramnios, undescended, ascites, disability, nervosa",
  "typhus, cholera, dysentery, diphtheria, tetanus, shingles, hookworm, filaria\\w*, crohn['’]?s, meni[eè]re['’]?s, cushing['’]?s, addison['’]?s, spina bifida, hypospadias, adenoids, leukoplakia, hypotension, pseudogout, malaria, dengue, chikungunya, measles, varicella, mumps, herpes, leprosy, kala azar, syphilis",
].join(", ");

export const named = new RegExp(`\\b(?:${NAMES.replaceAll(", ", "|")})s?\\b`, "i");

/** "Khansi zukam 4 din" is what somebody came with, too. */
const IN_HINDI =
  "khaa?nsi, [zj]h?uk[ah]+m, sardi, bukh?aa?r, dard, ulti, dast, chakk?ar, khujli, jalan, kam[jz]ori, soo?jan";

export const isSymptom = new RegExp(`\\b(?:${`${SYMPTOMS}, ${IN_HINDI}`.replaceAll(", ", "|")})\\b`, "i");

const inCapitals =
  /\b(?:AKI|URTI|LRTI|URI|ARI|APD|OA|SLE|PE|IBS|IBD|DUB|AUB|PID|CLD|DCLD|ADHD|OCD|BPPV|DNS|CSOM|PUO|RTA|SDH|EDH|SAH|GBS|PTSD|ACS|HOCM|PDA|TOF|SVT|CHB|PVD|ILD|OSA|DKA|MODS|CTEV|DDH|HIE|AVN|PROM|FTND|OSMF|RHD|DCM|PIVD|ACL|ITP|VSD|ASD|IUGR|CABG|LBA|LBP|VKC|DPN|NPDR)\b/;

/** "Headache diary" and "Pain score 6/10" are about an illness, and name none. */
const aboutOne =
  /\b(?:diary|activity|scores?|log|chart|record|trend|control|levels?|index|scale|severity|triggers|education|counts?|questionnaire|plan|goals?|signs?|details|dose|care|management|clinic|cent(?:re|er)|hospital|card|monitor|panel|profile|package|screen(?:ing)?|markers?|(?<!(?:high|suicid\w*|self-?harm) )risk)\b(?: complete)?[\s\d/.:-]*$|\b(?:gad|phq)-\d|^\W*(?:\w+ )?(?:bp|hb\w*|sugar|[fr]bs|ppbs|tsh|pulse)\b[^,;]{0,12}\d|^\W*allerg(?:y|ies)(?: status)?\W*$|^\W*(?:date|day|week|month|visit|time|pain days)\b/i;

/** Whether a text names an illness, by the tables or by how such names are made. */
export const isIllness = (text: string) =>
  !aboutOne.test(text) &&
  (/(?:^|\s)# ?(?=[a-z])/i.test(text) ||
    formed.test(text) ||
    named.test(text) ||
    inCapitals.test(text) ||
    signList.some(([, { words }]) => words?.test(text)) ||
    findConditions(text).length > 0);
