import { answerJobs } from "../papers/worker";
import { looksLikePolicy, missingPages, readPolicy } from "./insurance/policy";
import { aboutReport } from "./labReports/about";
import { findTests } from "./labTests/find";
import { medicationsOn, readPacket } from "./medicines/printed";
import { doctorIn } from "./papers/head";
import { nextVisitOn } from "./papers/notes";
import { patientOn, prescribedOn, readMedicalPaper } from "./papers/read";

const jobs = {
  patientOn,
  readMedicalPaper,
  prescribedOn,
  nextVisitOn,
  aboutReport,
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
