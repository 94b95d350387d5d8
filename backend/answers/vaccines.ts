import { listed } from "@/domain/symptoms/topics";
import { live, VACCINE_CATALOGUE } from "@/domain/vaccines";
import { vaccineNeedsOf } from "../knowledge/person/checks";
import { vaccinesDue } from "../knowledge/vaccinesDue";
import type { Answer, Listener } from "./answer";
import { whose } from "./whom";

const VACCINATION = { icon: "💉", label: "Vaccination", route: "/main/vaccination" };

/** How people name those that grown-ups ask about, with their ids in the catalogue. */
const NAMES: readonly [said: RegExp, id: string][] = [
  [/\b(mmr|measles|mumps|rubella|khasra)\b/i, "mmr"],
  [/\b(chicken ?pox|varicella)\b/i, "varicella_teen"],
  [/\b(hpv|cervical)\b/i, "hpv"],
  [/\b(flu|influenza)\b/i, "influenza_adult"],
  [/\b(covid|corona)\b/i, "covid"],
  [/\b(tetanus|tdap|td|tt)\b/i, "tdap_adult"],
  [/\bhep(atitis)? ?b\b/i, "hep_b_adult"],
  [/\bhep(atitis)? ?a\b/i, "hep_a"],
  [/\btyphoid\b/i, "typhoid_teen"],
  [/\bpneumo\w+/i, "pneumococcal"],
  [/\b(shingles|zoster)\b/i, "shingles"],
];
/** They hold a weakened germ. */
const LIVE = ["mmr", "varicella_teen"];

const IN_PREGNANCY =
  "In pregnancy doctors advise tetanus (Td or Tdap) and flu. Measles, mumps, rubella, chickenpox and HPV wait until after the birth: say that you are pregnant before any vaccine.";
const WEAK =
  "With weak immunity, from steroid tablets, cancer treatment, HIV or a transplant, some vaccines are dangerous, such as measles or chickenpox. Ask your doctor before any.";

function aboutOne(text: string) {
  const id = NAMES.find(([said]) => said.test(text))?.[1];
  const vaccine = Object.values(VACCINE_CATALOGUE)
    .flatMap(({ vaccines }) => vaccines)
    .find((one) => one.id === id);
  return (
    vaccine &&
    `${vaccine.name}\n${listed([vaccine.schedule, vaccine.afterwards, `Ask a doctor first: ${LIVE.includes(vaccine.id) ? live : vaccine.askFirst}`])}`
  );
}

const BITE = /\b(rabies|bit|bites?|bitten|scratch\w*)\b/i;
const CHILD =
  /\b(child|children|kids?|toddler|sons?|daughters?|bab(y|ies)|newborn|infant|ba(ch+)+[aeo]|munn[aei]|bet[aei]|polio|bcg|penta\w*|dp?tp?|opv|ipv|pcv|rota\w*|mr|\d+(st|nd|rd|th)? (days?|weeks?|hafte|months?|mahin\w*|mont))\b/i;
const ASKS_WHICH = /\b(what|which|kaun\w*|kya|due|next|need|kab)\b/i;

/** "Is the vaccine safe?", "which vaccines do I need?": those of children, and after a bite, are topics of their own. */
export function aboutVaccines(text: string, { known, whom }: Listener): Answer | undefined {
  if (
    !/\b(vaccin\w*|teeka|tika|immuni[sz]ation|booster|(flu|covid|tetanus|hpv|hepatitis) (shot|jab|injection))\b/i.test(
      text,
    ) ||
    BITE.test(text)
  )
    return undefined;
  const person = whom.id || whom.age !== undefined ? known() : undefined;
  // Which are due is known of the family's own children.
  if (CHILD.test(text) && !(person && whom.name && ASKS_WHICH.test(text))) return undefined;
  const age = Number(/\b(\d{2})\b ?(years?|yrs?|saal)\b/i.exec(text)?.[1]) || undefined;
  const needs = person && vaccineNeedsOf(person);
  const pregnant = needs?.pregnant || /\bpregnan|\bgarbh/i.test(text);
  const weakImmunity = needs?.weakImmunity || /\b(steroids?|chemo\w*|transplant|hiv|immunity)\b/i.test(text);
  const years = age ?? person?.age;
  const due =
    years === undefined
      ? []
      : vaccinesDue({ gender: person?.gender, ...needs, pregnant, age: Math.floor(years) }, []);
  const one = aboutOne(text);
  return {
    text: [
      "Swollen face or hard breathing soon after a vaccine? Call 112.",
      pregnant && IN_PREGNANCY,
      weakImmunity && WEAK,
      one ??
        "Vaccines are tested on many thousands of people before everybody gets them. A sore arm or a mild fever for a day or two is normal.",
      !one &&
        due.length &&
        `At ${person ? whose(whom) : "this"} age doctors advise these, if they were not given yet:\n${listed(due.map(({ vaccine, reason }) => (years! < 2 ? `${vaccine}. ${reason}` : vaccine)))}`,
    ]
      .filter(Boolean)
      .join("\n\n"),
    urgency: "normal",
    topic: "medicines",
    ways: [VACCINATION],
  };
}
