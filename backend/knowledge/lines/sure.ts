import { GAP } from "../../papers/layout";
import { type Chances, type Role, rolesOf } from "./roles";

/** What is surer than this is hardly ever anything else. */
const SURE = 0.9;

/** Of fewer lines, most stand near an edge, where letterheads and signatures are: there nothing is sure. */
export const ENOUGH = 8;

/** What each line of a whole paper is; nothing of an empty one. */
export function rolesOn(page: string): (Chances<Role> | undefined)[] {
  const lines = page.split("\n").map((line) => line.trim());
  const filled = lines.filter(Boolean);
  const chances = rolesOf(filled).map((chances) =>
    filled.length < ENOUGH
      ? (Object.fromEntries(
          Object.entries(chances).map(([role, chance]) => [role, chance * SURE]),
        ) as Chances<Role>)
      : chances,
  );
  let at = 0;
  return lines.map((line) => (line ? chances[at++] : undefined));
}

/** Whether a line surely has one of these roles. */
export const isSurely = (chances: Chances<Role> | undefined, ...roles: readonly Role[]) =>
  !!chances && roles.reduce((sum, role) => sum + chances[role], 0) > SURE;

/** The same paper with gaps for the lines that surely have one of these roles. */
export function withoutLines(paper: string, ...roles: readonly Role[]) {
  const chances = rolesOn(paper);
  return paper
    .split("\n")
    .map((line, at) => (isSurely(chances[at], ...roles) ? (line.endsWith(GAP) ? GAP : "") : line))
    .join("\n");
}

/** The lines of a paper that surely have one of these roles. */
export function linesWith(paper: string, ...roles: readonly Role[]) {
  const chances = rolesOn(paper);
  return paper.split("\n").filter((_, at) => isSurely(chances[at], ...roles));
}
