import { listen } from "@/domain/symptoms/danger";
import { answerJobs } from "../papers/worker";
import { looksLikePolicy, missingPages, readPolicy } from "./insurance/policy";
import { findTests } from "./labTests/find";
import { medicationsOn, readPacket } from "./medicines/printed";
import { testsByDay } from "./motherBaby/askedTests";
import { doctorIn } from "./papers/head";
import { nextVisitOn } from "./papers/notes";
import { patientOn, prescribedOn, readMedicalPaper, valuesOn } from "./papers/read";

const jobs = {
  patientOn,
  /** What a doctor's words sound like is learnt, and has to be there first. */
  readMedicalPaper: async (...paper: Parameters<typeof readMedicalPaper>) => {
    await listen();
    return readMedicalPaper(...paper);
  },
  prescribedOn,
  nextVisitOn,
  testsByDay,
  valuesOn,
  findTests,
  doctorIn,
  medicationsOn,
  readPacket,
  looksLikePolicy,
  missingPages,
  readPolicy,
};
export type Jobs = typeof jobs;

answerJobs(jobs);
