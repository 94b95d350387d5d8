import { dayText } from "@/domain/date";
import { isRecent } from "@/domain/records";
import { listed } from "@/domain/symptoms/topics";

/** What is said of a paper besides what kind it is. */

/** "Page 3, 11 to 14 could not be read." Those pages are empty. */
export function unreadOn(texts: readonly string[]) {
  const pages = texts.flatMap((text, at) => {
    if (text || (at && !texts[at - 1])) return [];
    const next = texts.findIndex((other, i) => i > at && other);
    const last = next < 0 ? texts.length : next;
    return last > at + 1 ? `${at + 1} to ${last}` : `${last}`;
  });
  return pages.length ? `Page ${pages.join(", ")} could not be read.` : "";
}

/** What a paper tells to stop or avoid, in its own words. That of an old one may have been begun again since. */
export function toldToStop(warnings: readonly string[], day: string | undefined, now: number) {
  if (!warnings.length) return "";
  const isOld = day && !isRecent({ day, uploadDate: day }, now);
  const said = warnings.length > 1 ? `\n${listed(warnings)}` : ` ${warnings[0]}`;
  return `Your paper${isOld ? ` of ${dayText(day)}` : ""} says:${said}`;
}
