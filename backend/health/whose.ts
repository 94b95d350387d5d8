import type { Dependent } from "@/domain/dependent";
import type { WhoseQuestion } from "@/domain/medication";
import type { ReadPaper } from "../knowledge/papers/read";
import type { Dependents } from "../people/dependents";
import { isNewborn } from "../people/names";

/** Below it, a person is a child. */
const grownUp = 12;

const isCalledGrownUp =
  /\b(?:wife|husband|spouse|partner|(?:grand)?(?:father|mother|parent)s?|uncle|aunt)\b/i;

/** Whoever was added from a paper may have no age: a brother or "Other" can be a child. */
const mayBeChild = ({ age, relationship }: Dependent) =>
  age === null ? !isCalledGrownUp.test(relationship) : age < grownUp;

/** How old a paper says that somebody is; 0 within the first year, and where it does not say it. */
export const yearsOn = ({ aiAnalysis }: ReadPaper) =>
  Number(/^(\d+) years/.exec(`${aiAnalysis.patientInfo?.age}`)?.[1] ?? 0);

/** A child's by its age, and where that is not told, by how it is called. */
export const isChilds = (paper: ReadPaper) => {
  const { name, age } = paper.aiAnalysis.patientInfo ?? {};
  return isNewborn(name) || (age ? yearsOn(paper) < grownUp : !!paper.isCalledChild);
};

/** What is asked back where a child's paper names nobody: its medicines are never taken for the account holder's. */
export const whoseIs = (
  paper: ReadPaper,
  userId: string,
  dependents: Dependents,
): WhoseQuestion | undefined =>
  isChilds(paper) && !paper.aiAnalysis.patientInfo?.name
    ? {
        children: dependents
          .of(userId)
          .filter(mayBeChild)
          .map(({ fullName }) => fullName),
      }
    : undefined;

/** The paper with the answer to it, if there is one. Whoever says "self" has been taken for a child by a misread age. */
export function withPatient(paper: ReadPaper, patient?: string, ownName = ""): ReadPaper {
  if (!patient) return paper;
  const { aiAnalysis } = paper;
  const told = patient === "self" ? { name: ownName, age: undefined } : { name: patient };
  return {
    ...paper,
    isCalledChild: paper.isCalledChild && patient !== "self",
    aiAnalysis: { ...aiAnalysis, patientInfo: { ...aiAnalysis.patientInfo, ...told } },
  };
}
