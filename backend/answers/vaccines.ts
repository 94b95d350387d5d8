import { listed } from "@/domain/symptoms/topics";
import { vaccineNeedsOf } from "../knowledge/person/checks";
import { vaccinesDue } from "../knowledge/vaccinesDue";
import { type Answer, isAboutOthers, type Listener } from "./answer";

const VACCINATION = { icon: "💉", label: "Vaccination", route: "/main/vaccination" };

/** "Is the vaccine safe?", "which vaccines do I need?": those of children are a topic of their own. */
export function aboutVaccines(text: string, { known }: Listener): Answer | undefined {
  if (!/\b(vaccin\w*|teeka|tika|immuni[sz]ation)\b/i.test(text)) return undefined;
  if (isAboutOthers(text) || /\b(child|children|kids?|bab(y|ies)|newborn|bacch?[ae])\b/i.test(text))
    return undefined;
  const person = known();
  const due = vaccinesDue({ age: person.age, gender: person.gender, ...vaccineNeedsOf(person) }, []);
  return {
    text: [
      "Vaccines are tested on many thousands of people before everybody gets them. A sore arm or a mild fever for a day or two is normal.",
      due.length &&
        `At your age doctors advise these, if you have not had them:\n${listed(due.map(({ vaccine }) => vaccine))}`,
      "Swollen face or hard breathing soon after one: call 112.",
    ]
      .filter(Boolean)
      .join("\n\n"),
    urgency: "normal",
    topic: "medicines",
    ways: [VACCINATION],
  };
}
