import type { Cell } from "../labReports/table";
import { valuesFor } from "./facts";
import { topicOf } from "./headings";
import type { Line } from "./lines";

/** "नर्मदा आरोग्य बीमा कंपनी लिमिटेड" */
const inHindi =
  /(?:^|\s{3,}|(?:कंपनी|कम्पनी) ?: )((?:[\u0900-\u097F]+ ){1,5}(?:(?:बीमा|विमा)(?= (?:कं|लि))|इंश्योरेंस|इन्श्योरेंस|[एअ]श्योरेंस)(?: (?:कंपनी|कं\.?|लिमिटेड|लि\.?))*)(?=[\s,|]|$)/m;

export const hindiProviderIn = (printed: string) => inHindi.exec(printed)?.[1];

/** Every insurer's legal name ends alike, so no list of insurers is needed. */
const company =
  /\b(?!(?:The|THE|Insurer|Name|Policy|Schedule|Certificate|By|For|From|Dear|Company)\b)[A-Z][\w&.'-]*(?:,? (?:and|&|of|[A-Z][\w&.'-]*)){0,6} (?:Insurance|INSURANCE|Insurer|Assurance|ASSURANCE|Bima|BIMA) ?(?:(?:Company|COMPANY|C[Oo]\b\.?|Corporation|CORPORATION)(?: of India| OF INDIA)?,? ?(?:\(?(?:India|INDIA)\)? )?(?:P[Vv][Tt]\.? )?(?:Limited|LIMITED|L[Tt][Dd]\b\.?)?|,? ?(?:Limited|LIMITED|L[Tt][Dd]\b\.?))/;

/** What a state pays for is no policy, but covers as one. */
export const SCHEME =
  /\b(?:ayushman|pm-?jay|(?:arogya|swasthya|chikitsa|bima|health|medical|medicare) (?:\w+ )?(?:yojana|yojna|bima|sathi|sathy|scheme|card)|yoja?na|cghs|echs|rghs|umid|medisep|insurance for (?:[\w']+ ){1,3}pensioners|a{1,2}rogya ?sri|esic?)\b/i;

/** Words that every policy has, and no insurer alone. */
const common =
  /\b(?:hea[il]th|general|group|family|individual|medical|life|insurance|assurance|the|your|our|certificate|policy|of|plan|personal|accident|travel|senior|citizen|card|floater|top|up|super|mediclaim|customer|premium|schedule|details|cover|care|id|employee|e)\b/gi;

const named = (written: string, end: string) => {
  // "Sindhu Insurance, Kota"
  const text = written
    .replace(/^(?:Team|From|Regards,?|Insurer:?) /, "")
    .replace(/(?:,| [–|-](?! by\b)) .*$|\.$/, "")
    .replace(/ +/g, " ");
  return new RegExp(`^[A-Z][\\w&.'-]* (?:(?:&|and|[A-Z][\\w&.'-]*) ){0,4}(?:${end})$`).test(text) &&
    !/polic|certif|plan\b|card|tpa|broker|scheme|trust|bank|hospital|advis|agent/i.test(text) &&
    !/\b(?:students?|lic|comprehensive)\b/i.test(text) &&
    text.replace(common, "").trim().length > 2
    ? text
    : undefined;
};

const brand = (text: string) =>
  named(
    // "marudhar general insurance" in a letterhead
    /^[a-z ]+ (?:insurance|assurance)$/.test(text)
      ? text.replace(/\b[a-z]/g, (letter) => letter.toUpperCase())
      : text,
    "Insurance|INSURANCE|Assurance|ASSURANCE|Bima|BIMA|Microinsurance",
  );

/** On photos, the words of a name can stand apart: "GOMTI   GENERAL   INSURANCE". */
const withWholeNames = (cells: readonly Cell[]) =>
  cells
    .map(({ text, from }, at) => `${at && from - cells[at - 1]!.to > 3 ? "\n" : " "}${text}`)
    .join("")
    .split("\n")
    .map((text) => text.trim());

const brandsIn = (lines: readonly Line[]) =>
  lines
    .slice(0, 4)
    .flatMap(({ cells }) =>
      [...cells.map(({ text }) => text), ...withWholeNames(cells)].flatMap((text) => brand(text) ?? []),
    );

/** "LOTUS GENERAL", "Narmada Mutual" in a letterhead */
const shortBrand = (text: string) =>
  named(text, "General|GENERAL|Health|HEALTH|Care|CARE|Mutual|MUTUAL|Life|LIFE");

/** How people call the insurers that sell health cover in India, where a paper does not say "insurance". */
const known = new RegExp(
  `\\b(?:${`ICICI Lombard|ICICI Prudential|HDFC Ergo|HDFC Life|Tata AIG|Tata AIA|SBI General|SBI Life|Bajaj Allianz|
  Bajaj General|Star Health|Niva Bupa|Max Bupa|Care Health|Aditya Birla Health|Manipal ?Cigna|Reliance General|
  IndusInd General|Cholamandalam MS|Chola MS|IFFCO[- ]Tokio|National Insurance|New India Assurance|Oriental Insurance|
  United India Insurance|Royal Sundaram|Future Generali|Generali Central|Universal Sompo|Zurich Kotak|Kotak General|
  Liberty General|Magma (?:HDI|General)|Raheja QBE|Shriram General|Navi General|Acko General|Acko|Go Digit|Digit General|
  Zuno General|Zuno|Galaxy Health|Narayana Health Insurance|Kshema General|Axis Max Life|Max Life|PNB MetLife|LIC of India`.replace(
    /\s*\n\s*/g,
    "",
  )})\\b(?: (?:General|Health|Life))?(?: (?:Insurance|Assurance))?(?: (?:Company|Co\\.?))?(?: (?:Limited|Ltd\\b\\.?))?`,
  "i",
);

/** A bank can stand above "Insurer: Care Health Insurance", and "Nilgiri Star Health Insurance" is a company of its own. */
function knownIn(lines: readonly Line[], text: string) {
  const labelled = text.match(/^.*\b(?:insurer|insurance company|insured by|underwritten by)\b.*$/gim);
  const name = (known.exec(labelled?.join("\n") ?? "") ?? known.exec(text))?.[0].trim();
  return name && (brandsIn(lines).find((brand) => brand.endsWith(` ${name}`)) ?? name);
}

/** "... on behalf of Pragjyotish General Insurance" */
const anywhere =
  /(?:^|[\s(/"“])((?:[A-Z][\w&-]* (?:& )?){1,4}(?:Insurance|INSURANCE|Assurance|ASSURANCE))(?![ \w]*(?:B[Rr][Oo][Kk]|T\.?P\.?A\b|Third|THIRD|Advis|Agen|Point|Ombud|Polic|Plan|Scheme|Card|Cover|Certif|Act\b|Regul|Market))/g;

/** "Insured by Hooghly Accident & General" */
const insuredBy =
  /\b(?:[Ii]nsured|[Uu]nderwritten) (?:by|with) ((?!The\b|We\b)[A-Z][\w'-]+(?: (?:&|and|[A-Z][\w'-]+\b)){1,4})/;

export const providerIn = (lines: readonly Line[], whole: string) =>
  nameIn(
    lines,
    whole
      // "HIMGIRI GEN. INS. CO.", of which a camera reads "lNS."
      .replace(/\bGEN\b\.?(?= [Il]NS\b)/g, "GENERAL")
      .replace(/\bGen\b\.?(?= Ins\b)/g, "General")
      .replace(/(?<=\b(?:GENERAL|HEALTH|MUTUAL) )[Il]NS\b\.?/g, "INSURANCE")
      .replace(/(?<=\b(?:General|Health|Mutual) )Ins\b\.?/g, "Insurance")
      .replace(
        /\b(?:mov(?:ed|es|ing)|port(?:ed|s|ing)|switch(?:ed|es|ing)|chang(?:ed|es|ing))\b[^.\n]{0,60}\bfrom .{3,60}? to /gi,
        "to ",
      )
      // "Care Health Insurance Limited (formerly known as ...)"
      .replace(/\(? ?\b(?:formerly|earlier|previously|erstwhile)(?: known as)? [A-Z][^)\n]*\)?/gi, " ")
      .replace(
        /(?<=^| {2})(?:previous|prev\.?|old|former|expiring|existing|last) (?:insurer|insurance company)\b.*/gim,
        "",
      )
      .replace(/(?<=\b(?:Insurance|Assurance))\n(?=(?:Company|Co|Limited|Ltd)\b)/g, " ")
      // "with Himgiri Health" above "Insurance ends on ..."
      .replace(
        /\n(?<=\b[A-Z][A-Za-z'-]+\n)(?=(?:(?:General|Health) )?(?:Insurance|Assurance)\b(?! (?:Policy|Plan|Card|Certificate|Schedule)\b))/g,
        " ",
      ),
  );

const nameIn = (lines: readonly Line[], text: string) =>
  // On photos, the words of a name can stand far apart, or run together.
  [
    text,
    text.replace(/(?:…| )+/g, " "),
    text
      .replace(/(?<=[a-z])(?=[A-Z][a-z])|(?<=[A-Z]{3})(?=(?:IN|AS)SURANCE\b)/g, " ")
      .replace(/(?<=[A-Z]{4}) (?=[A-Z]\b(?!\.))/g, "")
      // "Trishu l General", "S ahara Health"
      .replace(
        /(?<=\b[A-Z][a-z]+) (?=[b-z] [A-Z])|(?<=\b[B-HJ-Z]) (?=[a-z]{3,} (?:General|Health|Life|Insurance)\b)/g,
        "",
      ),
  ]
    .flatMap((words) =>
      [...words.matchAll(new RegExp(company, "g"))].map(([name]) =>
        name
          .trim()
          .replace(/^\S*\d\S*(?: of)? /, "")
          // "Arogya Sanjeevani Policy, Mahanadi General Insurance Co. Ltd.", "Bhopal and Vidisha. Anandi General ..."
          .replace(
            /^.*(?:\b(?:policy|plan|cover|card|scheme|certificate),|[a-z]{4}\.) (?=[A-Z])(?!(?:Co|Ltd)\b)/i,
            "",
          )
          // "Arogya Suraksha, Chenab General Insurance Company"
          .replace(/^.*, (?=(?:[A-Z][\w'-]+ ){2,4}(?:Insurance|Assurance)\b)/i, "")
          .replace(/,$/, ""),
      ),
    )
    .find((name) =>
      name.replace(common, "").replace(/\b(?:company|co|limited|ltd|pvt|india|and|allied)\b|[^a-z]/gi, ""),
    ) ??
  knownIn(lines, text) ??
  valuesFor(
    lines,
    /\b(?:insurer(?! (?:pays?|does|will|shall|may|must|is|covers?|can)\b)|insurance company|ins\.? co\b\.?(?= ?:)|insured (?:by|with)|underwritten by|issued by|^ins\.?(?= ?: ?[A-Z]))(?: name)?(?= ?:|$| [A-Z])/,
    (name) =>
      /^(?!(?:Policy|Plan|TPA|Schedule|IRDAI?|Reg|Name|Address|Date|Seal|The|Your|This)\b)[A-Z][\w&'-]*\.?(?: (?:&|and|of|[A-Z][\w&'-]*\.?)){0,5}(?=$|[,;(]| [–-] |\. [A-Z])/
        .exec(name.trim())?.[0]
        .replace(/(?<!\b(?:Ltd|Co|Ins|Gen))\.$/i, ""),
  )[0] ??
  brandsIn(lines)[0] ??
  valuesFor(lines, /^(?:company(?: name)?|sender)/, (name) => shortBrand(name.trim()))[0] ??
  insuredBy.exec(text)?.[1] ??
  /\b(?:with|by|from|through) ((?:[A-Z][\w&.'-]* ){1,4}(?:Insurance|Assurance))\b(?! (?:Brok|Advis|Agen))/
    .exec(text)
    ?.slice(1)
    .flatMap((name) => brand(name) ?? [])[0] ??
  // "renewed with Luit General."
  /\b(?:by|with|through|choosing|[Pp]olicy:|[Ii]nsurer|[Ww]elcome to|WELCOME TO) ((?:[A-Z][\w'-]+ ){1,3}(?:General|Health|Mutual|Life))(?=[.,)!\n]|$)/
    .exec(text)
    ?.slice(1)
    .flatMap((name) => shortBrand(name) ?? [])[0] ??
  // "Himgiri" above "Health Insurance"
  /^\W*((?:[A-Z][\w'-]+ ){1,4}(?:Insurance|INSURANCE))(?=\n|$| {2})/
    .exec(text)
    ?.slice(1)
    .flatMap((name) => brand(name) ?? [])[0] ??
  (/\bRELHS\b|\bUMID\b/.test(text) ? "Indian Railways" : undefined) ??
  (/ayushman (?:bharat|card)|pm-?jay/i.test(text) ? "Ayushman Bharat PM-JAY" : undefined) ??
  lines.slice(0, 2).flatMap(({ cells, chances }) =>
    cells.flatMap((cell) => {
      const name = shortBrand(cell.text);
      // "Lotus Health | Policy Schedule"
      const isBeside = cells.some(({ text }) =>
        /^(?:\w+ )?(?:policy|insurance|health) (?:schedule|certificate|card)$/i.test(text),
      );
      // "claims@lotus.example" tells that Lotus Health wrote it.
      const isOwn = name && new RegExp(`(?:@|www\\.)${name.split(" ")[0]}`, "i").test(text);
      return name && ((chances?.office ?? 0) > 0.8 || isOwn || isBeside) ? name : [];
    }),
  )[0] ??
  /(?:^|\. )((?:[A-Z][\w&'-]* ){1,4}(?:Insurance|Assurance)) (?:thanks|wishes|welcomes|has|will)\b/m.exec(
    text,
  )?.[1] ??
  lines.flatMap(({ cells }) =>
    cells.flatMap(({ text }) => {
      const [name = ""] = text.split(/ - |[:,(.]/);
      const isName =
        SCHEME.test(name) &&
        /^[A-Z]/.test(name) &&
        !topicOf(name) &&
        name.length < 75 &&
        !/^(?:for|use|show|sub|your)\b|\b(?:no|number|id)$/i.test(name);
      return isName && name.replace(common, "").trim() ? name.trim() : [];
    }),
  )[0] ??
  (/\bcghs\b/i.test(text) ? "Central Government Health Scheme" : undefined) ??
  lines.flatMap(({ cells, chances }) =>
    (chances?.office ?? 0) > 0.5
      ? cells.flatMap(({ text }) =>
          [...text.matchAll(anywhere)].flatMap(([, name = ""]) => brand(name) ?? []),
        )
      : [],
  )[0];
