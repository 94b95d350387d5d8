import { lookAtFace } from "./face";
import { read } from "./read";
import { write } from "./write";

const jobs = { read, write, lookAtFace };
export type Jobs = typeof jobs;
export type Job = { [Name in keyof Jobs]: { name: Name; input: Parameters<Jobs[Name]>[0] } }[keyof Jobs];

// Run by "papers.ts" as a process of its own, which has one job at a time and ends with the backend.
process.on("message", async ({ name, input }: Job) => {
  process.send!({ output: await jobs[name](input as never) });
});
process.on("disconnect", () => process.exit());
