import { type ChildProcess, fork } from "node:child_process";
import { once } from "node:events";
import { getPriority, setPriority } from "node:os";
import { join } from "node:path";
import { pathToFileURL } from "node:url";
import type { Paper } from "@/domain/paper";
import { Refusal } from "../http/requests";
import type { FaceTrouble } from "./face";
import type { Job, Jobs } from "./process";
import type { Trouble } from "./read";

const sentences: Record<Trouble | FaceTrouble, string> = {
  password: "This file is locked with a password. Please save it without one and send it again.",
  noPaper: "This is no picture or PDF that can be opened here. Please send a JPEG, a PNG or a PDF.",
  unreadable:
    "This could not be read. Please take a picture in good light from straight above, or type it in.",
  noFace: "No face could be found in this picture. Please take one of your whole face, in good light.",
  severalFaces: "There are several faces in this picture. Please take one of yours alone.",
  tooFar: "Your face is too small in this picture. Please come closer to the camera.",
  turned: "Please look straight into the camera, with open eyes and nothing in front of them.",
  badLight: "Your face is too dark or too bright. Please turn it to a window or a lamp.",
  blurred: "This picture is blurred. Please hold the phone still and take it again.",
};

/** A paper that was not read, or a face that could not be seen. Uncaught, it answers the request with its sentence. */
export class NotRead extends Refusal {
  constructor(readonly trouble: Trouble | FaceTrouble) {
    super(422, sentences[trouble]);
  }
}

/** Time for one job, after which the process is ended: a PDF can keep it busy for ever. No page takes so long. */
const longestMs = 25_000;
const idleMs = 5 * 60_000;

let worker: ChildProcess | undefined;
let idle: ReturnType<typeof setTimeout>;

/** The jobs of each person, whose turn is next first. */
const waiting = new Map<string, (() => Promise<unknown>)[]>();
let isBusy = false;

/** One job of each person after the other: whoever sends twenty papers keeps nobody else waiting for them. */
async function takeTurns() {
  if (isBusy) return;
  isBusy = true;
  // Whoever has more to do stands at the end then, and is met there.
  for (const [person, jobs] of waiting) {
    await jobs.shift()!();
    waiting.delete(person);
    if (jobs.length) waiting.set(person, jobs);
  }
  isBusy = false;
}

function startWorker() {
  const started = fork(join(__dirname, "process.ts"), {
    execArgv: ["--import", pathToFileURL(require.resolve("tsx")).href],
    serialization: "advanced",
  });
  // Whoever calls for help comes first, also where there is only one core.
  if (started.pid) setPriority(started.pid, Math.min(19, getPriority() + 5));
  // The job that ended it has no answer.
  started.once("exit", () => started.emit("message", undefined));
  return started;
}

type Results = { [Name in keyof Jobs]: Awaited<ReturnType<Jobs[Name]>> };

async function run<Name extends keyof Jobs>(name: Name, input: Parameters<Jobs[Name]>[0]) {
  clearTimeout(idle);
  const current = worker?.connected ? worker : startWorker();
  worker = current;
  const late = setTimeout(() => current.kill("SIGKILL"), longestMs);
  current.ref();
  current.send({ name, input } as Job);
  const [message] = await once(current, "message");
  clearTimeout(late);
  // It keeps no backend running, and does not stay in memory for ever.
  current.unref();
  current.channel?.unref();
  idle = setTimeout(() => current.kill(), idleMs);
  (idle as unknown as NodeJS.Timeout).unref();
  return (message as { output: Results[Name] } | undefined)?.output;
}

/** A job in a process of its own: reading takes seconds, and an SOS never waits for it. */
function work<Name extends keyof Jobs>(person: string, name: Name, input: Parameters<Jobs[Name]>[0]) {
  return new Promise<Results[Name] | undefined>((resolve, reject) => {
    const jobs = waiting.get(person) ?? [];
    jobs.push(() => run(name, input).then(resolve, reject));
    waiting.set(person, jobs);
    void takeTurns();
  });
}

/**
 * The printed English text of a photo, or of each page of a PDF, with each word where it stood on the page; a page that
 * could not be read is empty. Each `person` has their turn.
 * Numbers can come back wrong: have the person confirm them.
 */
export async function readPaper(bytes: Buffer, person: string): Promise<string[]> {
  const texts: string[] = [];
  for (let isWhole = false; !isWhole; ) {
    const read = await work(person, "read", { bytes, from: texts.length });
    if (!read || typeof read === "string") throw new NotRead(read || "unreadable");
    texts.push(...read.texts);
    isWhole = read.isWhole;
  }
  if (!texts.some(Boolean)) throw new NotRead("unreadable");
  return texts;
}

/** A PDF with a title, text and tables. */
export async function makePdf(paper: Paper, person: string): Promise<Buffer> {
  const bytes = await work(person, "write", paper);
  if (!bytes) throw new Error("The process that makes papers ended.");
  return Buffer.from(bytes);
}

/** What a photo shows of somebody's face. It measures, and finds no illness. */
export async function lookAtFace(bytes: Buffer, person: string) {
  const look = await work(person, "lookAtFace", bytes);
  if (!look || typeof look === "string") throw new NotRead(look || "noFace");
  return look;
}
