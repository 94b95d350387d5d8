import { lookAtFace } from "./face";
import { draw, read } from "./read";
import { answerJobs } from "./worker";
import { write } from "./write";

const jobs = { read, draw, write, lookAtFace };
export type Jobs = typeof jobs;

answerJobs(jobs);
