import type { WhoseQuestion } from "@/domain/medication";
import type { ReadPaper } from "../knowledge/papers/read";
import type { Dependents } from "../people/dependents";
import { isNewborn } from "../people/names";

/** Below it, a person is a child. */
const grownUp = 12;

/** Of whom a paper tells; 0 within the first year, and where it does not say it. */
export const yearsOn = ({ aiAnalysis }: ReadPaper) =>
  Number(/^(\d+) years/.exec(`${aiAnalysis.patientInfo?.age}`)?.[1] ?? 0);

export const isChilds = (paper: ReadPaper) => {
  const { name, age } = paper.aiAnalysis.patientInfo ?? {};
  return isNewborn(name) || (!!age && yearsOn(paper) < grownUp);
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
          .flatMap(({ fullName, age }) => (age !== null && age < grownUp ? fullName : [])),
      }
    : undefined;

/** The paper with the answer to it. Whoever says that it is their own has been taken for a child by a misread age. */
export const withPatient = (paper: ReadPaper, name: string, isOwn: boolean): ReadPaper => ({
  ...paper,
  aiAnalysis: {
    ...paper.aiAnalysis,
    patientInfo: { ...paper.aiAnalysis.patientInfo, name, ...(isOwn && { age: undefined }) },
  },
});
