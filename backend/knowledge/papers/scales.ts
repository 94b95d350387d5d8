/*
 * Below many a report stands what the classes of a scale mean: "BI-RADS 0 incomplete, 1 negative ... 5 highly suggestive of
 * malignancy". Only the class that a report names alone is the patient's.
 */

/** All that the meaning of a class is made of: "4 suspicious" is one, and "4 Suspicious mass of the liver" is none. */
const meaning =
  /^(?:(?:abnormal(?:ity)?|additional|and|appearance|assessment|atypia|atypical|aus|benign|biopsy|cancer|cells|clinically|definite(?:ly)?|diagnostic|doubtful|equivocal|evaluation|features?|findings?|flus|follicular|for|further|hguc|lgun|high(?:ly)?|imaging|incomplete|indeterminate|inadequate|intermediate|known|lesions?|likely|low|malignan(?:t|cy|cies)|marked|mild(?:ly)?|minimal|moderate(?:ly)?|needs?|negative|neoplasms?|no|non-?(?:diagnostic)?|none|normal|not|of|or|other|probabl[ey]|proven|risk|severe|significan(?:t|ce)|suggestive|suspected|suspicio(?:n|us)|technically|undetermined|unlikely|unsatisfactory|urothelial|very|with|a|the|is)\b[\s/-]*)+$/i;

/** "BI-RADS 4B", "TR3", "Category II", "3" */
const marker =
  /(?<![\w.,/-])(?:(?:acr |lung[- ]?|[a-z]{1,2}[- ]?)?rads|tr|bethesda|category|cat|class|grade|score|type)?\W{0,3}\b(?:tr|cat|category )?([0-6]|VII?|IV|V|I{1,3})[abcx]?(?:\/\d?[abcx])?(?![\w%/]|[.,]\d|-\d)/gi;

const classOf = (sign: string) =>
  /\d/.test(sign) ? Number(sign) : ["I", "II", "III", "IV", "V", "VI", "VII"].indexOf(sign.toUpperCase()) + 1;

/** "Right nodule TR4, moderately suspicious; left nodule TR5" are the patient's. */
const tellsWhere =
  /\b(?:right|left|[rl]t|upper|lower|mid\w*|lobe|isthmus|quadrant|o['’]?clock|first|second|(?:nodule|lesion|mass|specimen) \w)\b/i;

/** The classes that a line explains, each with where it begins. */
export function classesIn(line: string) {
  if (tellsWhere.test(line)) return [];
  const found = [...line.matchAll(marker)];
  return found.flatMap((one, at) => {
    const said = line
      .slice(one.index + one[0].length, found[at + 1]?.index)
      .replace(/^[\s:=–().-]+/, "")
      .split(/[,;.()]| {3}|\s[-–]\s/)[0]!
      .trim();
    return meaning.test(said) ? { value: classOf(one[1]!), from: one.index } : [];
  });
}

const isRising = (values: readonly number[]) =>
  values.every((value, at) => !at || value - values[at - 1]! === 1 || value === values[at - 1]);

const namesClass = new RegExp(marker, "i");

/** What heads such a list */
const heads = /^.{0,60}(?:\brads\b|bethesda|legend|key|categor|classif|scale|system|scor)[^.]{0,40}$/i;

/** A page with gaps for what the classes of a scale mean. */
export function withoutScales(page: string) {
  const lines = page.split("\n");
  const classes = lines.map(classesIn);
  const begins = (at: number) => !!classes[at]?.length && !lines[at]!.slice(0, classes[at]![0]!.from).trim();
  // In two columns, 3 stands beside 0.
  const goesOn = (at: number) =>
    !!classes[at]?.length &&
    !!classes[at - 1]?.length &&
    (isRising([classes[at - 1]!.at(-1)!.value, classes[at]![0]!.value]) || (begins(at - 1) && begins(at)));
  let at = 0;
  while (at < lines.length) {
    const begin = at++;
    // "BI-RADS 2 (1 negative, 2 benign ..." tells of the patient first.
    const own =
      begins(begin) && goesOn(at)
        ? 0
        : classes[begin]!.findIndex((_, i, all) => isRising(all.slice(i).map(({ value }) => value)));
    if (own < 0) continue;
    while (goesOn(at)) at++;
    const explained = new Set(
      [classes[begin]!.slice(own), ...classes.slice(begin + 1, at)].flat().map(({ value }) => value),
    );
    // One below the other can also be what was found.
    if (explained.size < (at - begin > 1 ? 3 : 2)) continue;
    // "5 highly suggestive of" above "malignancy"
    while (/^\s*\p{Ll}/u.test(lines[at] ?? "")) at++;
    const before = lines[begin]!.slice(0, classes[begin]![own]!.from);
    const isHeaded = begin > 0 && heads.test(lines[begin - 1]!.trim()) && !namesClass.test(lines[begin - 1]!);
    for (let i = isHeaded ? begin - 1 : begin; i < at; i++) {
      const line = lines[i]!;
      const [rest = ""] =
        at - begin > 1 ? [] : (/(?<=\.\s+)\p{Lu}.*/u.exec(line.slice(classes[i]!.at(-1)!.from)) ?? []);
      lines[i] =
        (i === begin && namesClass.test(before) ? before : "").padEnd(line.length - rest.length) + rest;
    }
  }
  return lines.join("\n");
}
