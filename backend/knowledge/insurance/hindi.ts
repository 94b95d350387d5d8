import { inLatin } from "@/domain/symptoms/latin";
import { fromScripts } from "./scripts";

/** Hindi words in which people ask for their insurance, and Marathi ones of policies. */
const HINDI = `
  (?:cover(?:ed)?|kavar|shaa?mil) (?:nahin?|nhi): not covered
  kay minar nahi: What is not covered
  kay miel: What is covered
  (?:minar|miat|samavisht) nahi: not covered
  samavisht: included
  vima: insurance
  rakkam: sum
  hapta(?= ?:|$): premium
  rugnvahika: ambulance
  rugnaly\\w*: hospital
  upchar: treatment
  shravanayantr: hearing aid
  baantapn\\w*|prsuti: delivery
  kalavdhi|mudat: period
  shastrakriya: surgery
  datanch\\w*: teeth
  aushdh\\w*: medicines
  apghat\\w*: accident
  kutunb: family
  divas: days
  madt\\w*: help
  varshe: years
  bimit ra+shi|bimara+shi: sum insured
  kul (?=primiyam): total 
  primiyam: premium
  dili?vri: delivery
  inn?shyorens: insurance
  eshyorens: assurance
  kanpni: company
  janaral: general
  klem (?:kaise|kese) \\w+: how to claim
  klem: claim
  aa?pk[aei]|tumh[ae]r[aei]: your
  kaishles: cashless
  p[ao]lisi(?!s)\\w*: policy
  pra?maa?n pa?tra?: certificate
  kra?ma?nk|(?:nan|kr)(?=\\.? ?:? ?[A-Z]*[/-]?\\d): number
  aidi: id
  piemjee?vai: pmjay
  viklangta|apangta: disability
  chot: injury
  sahayta: benefit
  anshdan|yogdan: contribution
  embulens: ambulance
  aisiyu: icu
  opreshan|sarjri: operation
  kavar: cover
  varshik: yearly
  masik: monthly
  sah-bhugtan: co-pay
  bhugtan: payment
  hissa: share
  netavark: network
  harniya: hernia
  daybitij: diabetes
  prtishat: percent
  navjat: newborn
  opidi: opd
  kosmetik: cosmetic
  vaidhta: validity
  dastavej: documents
  kitn[aei] (?:paid|pay|bhar\\w*) (?:kiya|diya)(?: maine)?: how much did i pay
  kitn[aei] (?:paisa |paise |rup\\w+ )?diy[ae](?: tha| the| hai)?(?=\\W*$): how much did i pay
  kab ?tak, kitne (?:din|time|samay) tak: until when
  (\\d+) saa?lo?n? se: since $1 years
  (\\d+) din (?:ke )?baa?d: after $1 days
  (\\d+) mahi?n[aeo]\\w* (?:ke )?baa?d: after $1 months
  (\\d+) saa?l\\w* (?:ke )?baa?d: after $1 years
  bil: bill
  bimit vyakti: insured person
  putra?(?=\\W): son
  kitn[aei] (?:\\w+ )?(?:din|der|time|samay|dinon?|ghante|mahine|saal)\\w*: how long
  kab se: from when
  kitn[ae] log(?:on|o)?: how many people are
  kitn[ae]e?|kitni: how much
  kab: when
  kaise|kese: how
  kahan?: where
  kaun ?s[aei]|konsa|konsi: which
  kis(?:ko|se) (?:mil|bol|bata|baat|phone|contact)\\w*: whom to call
  kaun|kon|kis(?:k[aeio]|e|ne)|kinka: who
  kat(?:a|ta|ti|te|ega|egi|enge)|kaat\\w*: deducted
  lag(?:ega|enge|ta hai|te hain): cost
  (?:bata|bol(?:na|u))\\w*: tell
  (?:de raha|de rahi|dene wal)\\w*: donor
  ba(?:chch|cch)[aei] hu[aei]\\b|bachch?[aei] (?:ho|paida)\\w*: baby delivery
  maine|mene: i
  tha|thi:
  du?sr[aie]|doosr[aie]: other
  ch?hod\\w*: leave
  naukri: job
  tankh\\w+|vetan|pagaa?r: salary
  khaa?t[ae]: account
  kho (?:ga|di|ja)\\w*: lost
  kaga[zj]\\w*: papers
  maa?ng(?= (?:rah|le |liy))\\w*: ask for a deposit
  bhej(?:na|ne|ni|u|o|e|en)?: send
  wapa?s|vapa?s: back
  shaa?di: married
  saas: mother in-law
  sasur: father in-law
  bhai: brother
  beha?n|baha?n: sister
  uma?r: age
  bima?r: ill
  bawas\\w+|bavas\\w+: piles
  daa?ru: alcohol
  saa?[mn]p: snake
  kutt[aei]\\w*: dog
  gir (?:ga\\w+|pad\\w+): fell
  (?:z|j)ya?da se (?:z|j)ya?da|sabse (?:z|j)ya?da: maximum
  pichh?l\\w+: last
  agl[aei]: next
  kyu\\w*: why
  nahi|nahin|nhi: not
  mil(?:ega|egi|enge|ta|te|ti|e|na|sakta)|mile?nge: do i get
  wal[aeio]n?: company
  roz(?:ana)?: every day
  ra+shi: sum
  ava?dhi: period
  sadasy\\w*: members
  parivar: family
  pra?ti: per
  mu(?:ph|f)a?t: free
  varsh: year
  mukhiya: head
  (?:dena|deni|bharn[aei]|chukana) (?:pad\\w+|hog\\w+|hai): must i pay
  khud|apn[aei] (?:jeb|pocket) se|jeb se: myself from my pocket
  bhar[aei]|diya tha: paid
  paisa|paise|rup[ae]\\w+: money
  kharcha?|kharche: cost
  ilaa?j|ilaaz: treatment
  bima|beema: insurance
  kamr[ae]|kamron: room
  kiraya|bhada: rent
  aspa?taa?l|haspatal: hospital
  bharti|bharthi: admitted
  chhutti|chutti: discharge
  khatam|khatm|samapt: ends
  shuru|chalu: start
  jama: submit
  pe?a?h[ei]?l[aei] (?=din|mahin|saa?l|haft|raat): first 
  pehle|pahle|pehel[ae]: before
  baad: after
  turant: immediately
  dawa\\w*|davai\\w*: medicines
  jaa?nch: tests
  bima?ari|beemari|bimariyan: illness
  purani|purana: existing
  mot(?:iya|i|ya) ?bind\\w*: cataract
  aankh\\w*|ankh\\w*: eye
  daa?nt\\w*: teeth
  cha?shm[ae]|chasma: spectacles
  pathri|pathari: stones
  ghutn\\w*: knee
  angutha: thumb
  un?gli\\w*: finger
  kamar: back
  haddi\\w*: bone
  toot(?!h)\\w*|tut[aei]?|tooti: broken
  haath|hath: arm
  pair(?! of)|paer|taang: leg
  dil: heart
  gurd[ae]: kidney
  durghatna|hadsa: accident
  maut|mar [jg]a\\w*|mrityu|guzar ja\\w*: death
  jal ja\\w*|jal gay\\w*|jalne: burn
  bachch?[aei]|bacch[aei]|bachch?on: child
  jach?cha|prasav|garbh\\w*: pregnancy
  papa|appa|baba|pitaji|pita|baap|abb[au]: father
  mummy|maa|mataji|mata|ammi|amma|dadi|nani: mother
  patni|biwi|bivi: wife
  pati|shohar: husband
  bet[ae](?![ -](?:thal|block|hcg)): son
  beti|bitiya: daughter
  k[aeio]|hain?|kya:
  t(?:ee|i)ka\\w*: vaccination
  shaa?mil: included
  vaidh: valid
  bukh?aa?r: fever
  helpl\\w+: helpline
  doctor ko dikh\\w*: doctor visit
  laa?bh: benefits
  apvaa?d|apa?varjan|bahishkaran: exclusions
  atmahatya: suicide
  nash[aei]: intoxicated
  sharab: alcohol
  kaa?n (?:ki )?mashin: hearing aid
  pha?ra?vri (?=\\d): feb 
  mi (?=\\d{4}): may 
  dey: payable
  agast (?=\\d): aug 
  sita[mn]bar (?=\\d): sep 
  aktubar (?=\\d): oct 
  nava[mn]bar (?=\\d): nov 
  disa[mn]bar (?=\\d): dec 
  pra?ti?ksha|int[ae]?z?ja?r: waiting
  kar[dt]: card
  sankhya|na[nm]ba?r: number
  madad: help
  ruk(?:na|ein): wait
  naam|nam: name
  jawab: answer
  mahin[ae]: months
  saal: years
  din: days
  ghant[ae]\\w*: hours
  har: every
  apko|aap(?:ko)?: you
  mujh(?:e|ko): i
  h[au]m(?:ei?n?|ko): we
  kuchh?: anything
  den(?:ge|a|i): pay`
  .trim()
  .split("\n")
  .flatMap((line) => {
    const [, words = "", english = ""] = /^ *(.+): ?(.*)$/.exec(line) ?? [];
    // "MAA/2026/4410" is a number, and no mother.
    return { words: new RegExp(`\\b(?:${words.replaceAll(", ", "|")})\\b(?![/-]\\d)`, "gi"), english };
  });

const hindi = new RegExp(HINDI.map(({ words }) => words.source).join("|"), "gi");

const translated = (text: string) =>
  text.search(hindi) < 0
    ? text
    : HINDI.reduce((read, { words, english }) => read.replace(words, english), text).replace(/ +/g, " ");

/** "Sum Insured / बीमा राशि:" names one thing twice. */
const twin =
  /(?<=[a-z.)]) ?\/ ?[\u0900-\u097F][\u0900-\u097F .]*(?=:|$)|[\u0900-\u097F][\u0900-\u097F .]*\/ ?(?=[a-z][a-z .]*(?::|$))/gi;

/** A text with its Hindi words in English. */
export const inEnglish = (text: string) => translated(inLatin(fromScripts(text.replace(twin, ""))));

/** A paper with its Hindi letters in English, and its columns in place. */
export const paperInEnglish = (text: string) =>
  text.replace(/\S+(?: \S+)*/g, (part) =>
    /[\u0900-\u0D7F]/.test(part) ? inEnglish(part).trim().padEnd(part.length) : part,
  );

/** The lines of a paper; one in English only has names that look like Hindi words. */
export function linesInEnglish(written: readonly string[]): readonly string[] {
  const lines = written.map((line) => inLatin(fromScripts(line)));
  return (lines.join("\n").match(hindi) ?? []).length > 2 ? lines.map(translated) : lines;
}
