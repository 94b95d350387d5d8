import { plainly } from "@/domain/symptoms/person";

/** Whom a message asks about. Without an id it is somebody of whom the account knows nothing. */
export interface Whom {
  /** "self", or that of a dependent. */
  id?: string;
  /** What others are called: "Ramesh", "your uncle". */
  name?: string;
  /** In years, of others. */
  age?: number;
  /** One of these, who is still to be asked for. */
  among?: readonly Whom[];
}

/** Somebody of the family, as its list has them, or the baby of a journey. */
export interface Relation {
  id?: string;
  fullName: string;
  relationship: string;
  gender?: string;
  age: number | null;
}

export const SELF: Whom = { id: "self" };

/** "At your age", "at Ramesh's age" */
export const whose = ({ name }: Whom) => (name ? `${name}'s` : "your");

interface Relative {
  called: string;
  said: string;
  /** As the list of the family has them. */
  are: readonly string[];
  gender?: string;
}

/** The first that stands in a text is meant. */
const RELATIVES = (
  [
    {
      called: "grandmother",
      said: "grand ?(?:mother|mom|ma)|granny|da+di|na+ni",
      are: ["grandmother", "grandparent"],
      gender: "Female",
    },
    {
      called: "grandfather",
      said: "grand ?(?:father|dad|pa)|da+da|na+na",
      are: ["grandfather", "grandparent"],
      gender: "Male",
    },
    {
      called: "mother",
      said: "mother|mom|mum|mom+y|mum+y|mam+y|mamm+i|ma+|am+[ai]|aai",
      are: ["mother", "parent"],
      gender: "Female",
    },
    {
      called: "father",
      said: "father|dad|dad+y|papa|pita|ab+u|ap+a|bapu",
      are: ["father", "parent"],
      gender: "Male",
    },
    { called: "wife", said: "wife|patni|bi[vw]i", are: ["wife", "spouse"], gender: "Female" },
    { called: "husband", said: "husband|hubby|pati", are: ["husband", "spouse"], gender: "Male" },
    { called: "son", said: "son|bet[ae]|ladk[ae]", are: ["son", "child", "baby"], gender: "Male" },
    { called: "daughter", said: "daughter|beti|ladki", are: ["daughter", "child", "baby"], gender: "Female" },
    {
      called: "child",
      said: "child|children|kid|toddler|bacch\\w+",
      are: ["son", "daughter", "child", "baby"],
    },
    { called: "brother", said: "brother|bhai|bhaiya", are: ["brother", "sibling"], gender: "Male" },
    { called: "sister", said: "sister|behe?n|bahan|didi", are: ["sister", "sibling"], gender: "Female" },
    { called: "uncle", said: "uncle|cha+cha|ma+ma|ta+u", are: [] },
    { called: "aunt", said: "aunt|aunty|auntie|cha+chi|ma+mi|mausi|bua", are: [] },
    { called: "friend", said: "friend|dost|neighbou?r|colleague|cousin", are: [] },
  ] satisfies Relative[]
).map(({ said, ...relative }: Relative) => ({
  ...relative,
  // "Mummy says" tells nothing of her.
  said: new RegExp(
    `\\b(?:${said})(?: ?ji)?s?\\b(?! in law| (?:ne )?(?:says?|said|told|thinks?|asks?|asked|bol\\w*|kah\\w*|keh\\w*|bata\\w*|puch\\w*))`,
  ),
}));

const BABY = /\b(?:baby|babys|newborn|teething|nappy|diapers?|formula)\b/;
/** "I cannot sleep when the baby sleeps" is about the mother. */
const MY_BABY = /\b(?:my|our|mer[aei]|hamar[aei]) (?:\w+ ){0,2}(?:baby|babys|newborn)\b/;
const VACCINE = /\b(?:vaccin\w*|tee?ka)\b/;
const IN_LAW = /\bin laws?\b|\b(?:saas|sasur|bahu|dama+d|bhabhi)\b/;
const OWN = /\b(?:i|im|ive|my|myself|mujh\w*|mer[aei]|maine)\b/;
/** Who takes something is meant, whoever is named beside: "can I take my father's tablets?" */
const TAKES =
  /\b(?:can|may|could|should|shall|do) i (?:\w+ )?(?:take|eat|drink|use)\b|\b(?:le|kha|pi|pee) (?:sakt[ai] hu|lun?|loon)\b/;
/** Whoever was spoken of before. */
const THEY = /\b(?:he|hes|she|shes|him|her|hers|his|unk[aeio]|unhe|usko|inko)\b/;

const firstNameOf = ({ fullName }: Relation) => plainly(fullName).trim().split(" ")[0] ?? "";
const asWhom = ({ id, fullName, age }: Relation): Whom => ({
  id,
  name: fullName.split(" ")[0] || "your baby",
  age: age ?? undefined,
});

/** The people whom somebody can ask about. */
export interface Circle {
  family: readonly Relation[];
  /** An unborn child is the mother's own matter. */
  isPregnant: boolean;
}

/** Whom a text names; nothing where it names nobody. */
export function namedIn(text: string, { family, isPregnant }: Circle): Whom | undefined {
  const plain = plainly(text);
  if (TAKES.test(plain)) return SELF;
  const words = new Set(plain.split(" ").flatMap((word) => [word, word.replace(/s$/, "")]));
  const named = family.find((one) => firstNameOf(one).length > 2 && words.has(firstNameOf(one)));
  if (named) return asWhom(named);
  if (IN_LAW.test(plain)) return { name: "your relative" };
  const [relative] = RELATIVES.map((one) => ({ ...one, at: plain.search(one.said) }))
    .filter(({ at }) => at >= 0)
    .sort((a, b) => a.at - b.at);
  if (relative) {
    const { called, are, gender } = relative;
    const all = family.filter(
      (dependent) =>
        are.includes(dependent.relationship.toLowerCase()) &&
        (!gender || !dependent.gender || dependent.gender === gender),
    );
    const [one, another] = all;
    if (one && !another) return asWhom(one);
    if (isPregnant && called === "child") return SELF;
    return { name: `your ${called}`, among: one && all.map(asWhom) };
  }
  if (isPregnant && BABY.test(plain)) return SELF;
  const isOwn = !THEY.test(plain) && OWN.test(plain);
  const isBaby = MY_BABY.test(plain) || (!isOwn && BABY.test(plain));
  // "When is the next vaccine?" is asked by who has a baby.
  if (isBaby || (!isOwn && VACCINE.test(plain))) {
    const baby = family.find(({ age }) => age !== null && age < 2);
    if (baby || isBaby) return baby ? asWhom(baby) : { name: "your baby" };
  }
  return isOwn ? SELF : undefined;
}

/** So many messages later nobody means by "she" whoever was spoken of. */
const forgotten = 4;

/** Whom a message is about: somebody that it names, or with "he" and "she" whoever was spoken of before. */
export function whomOf(text: string, before: readonly string[], circle: Circle): Whom {
  const named = namedIn(text, circle);
  if (named) return named;
  if (!THEY.test(plainly(text))) return SELF;
  for (const said of before.slice(-forgotten).reverse()) {
    const whom = namedIn(said, circle);
    if (whom?.name) return whom;
  }
  const [only, another] = circle.family;
  return only && !another ? asWhom(only) : { name: "them" };
}

/** What need not be said again of a child: it is helped in other ways than a grown-up. */
export const saysOf = ({ name, age }: Whom) => {
  if (!name || age === undefined || age >= 16) return "";
  return age < 1 ? `My ${Math.floor(age * 12)} month old baby.` : `My ${Math.floor(age)} year old child.`;
};

/** The words of a text besides those for whoever is meant. */
export const withoutWhom = (text: string, { name = "" }: Whom) =>
  RELATIVES.reduce((rest, { said }) => rest.replace(said, " "), plainly(text))
    .replace(THEY, " ")
    .replace(name && new RegExp(`\\b${plainly(name).trim()}s?\\b`), " ")
    .split(/[ .]+/)
    .filter(Boolean);

const FILLING = new Set(
  "and aur or what how about also too same for to is it its this that safe ok okay fine good allowed bhi ko ka ki ke kya liye hai h can take give le de sakte sakta sakti my mera meri mere our if then".split(
    " ",
  ),
);

/** "And for my father?", "is it safe for her?": nothing but for whom the last question is asked as well. */
export const isOnlyWhom = (text: string, whom: Whom) =>
  !!whom.name && withoutWhom(text, whom).every((word) => FILLING.has(word));
