import { lookAtFace } from "./face";
import { read } from "./read";
import { answerJobs } from "./worker";
import { write } from "./write";

const jobs = { read, write, lookAtFace };
export type Jobs = typeof jobs;

answerJobs(jobs);
