import { type ChildProcess, fork } from "node:child_process";
import { once } from "node:events";
import { getPriority, setPriority } from "node:os";
import { pathToFileURL } from "node:url";

// biome-ignore lint/suspicious/noExplicitAny: each job takes what it needs
type Jobs = Record<string, (...input: any[]) => unknown>;

/** Time for one job, after which the process is ended: a PDF can keep it busy for ever. No page takes so long. */
const longestMs = 90_000;
const idleMs = 5 * 60_000;

/**
 * Does the jobs of a file that ends with `answerJobs`, in a process of their own: they can take seconds, and an SOS
 * never waits for them. A job that ended the process has no answer.
 */
export function createWorker<All extends Jobs>(file: string) {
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

  function start() {
    const started = fork(file, {
      execArgv: ["--import", pathToFileURL(require.resolve("tsx")).href],
      serialization: "advanced",
    });
    // Whoever calls for help comes first, also where there is only one core.
    if (started.pid) setPriority(started.pid, Math.min(19, getPriority() + 5));
    started.once("exit", () => started.emit("message", undefined));
    return started;
  }

  async function run(name: keyof All, input: unknown[]) {
    clearTimeout(idle);
    const current = worker?.connected ? worker : start();
    worker = current;
    const late = setTimeout(() => current.kill("SIGKILL"), longestMs);
    current.ref();
    current.send({ name, input });
    const [message] = await once(current, "message");
    clearTimeout(late);
    // It keeps no backend running, and does not stay in memory for ever.
    current.unref();
    current.channel?.unref();
    idle = setTimeout(() => current.kill(), idleMs);
    (idle as unknown as NodeJS.Timeout).unref();
    return message;
  }

  return <Name extends keyof All>(person: string, name: Name, ...input: Parameters<All[Name]>) =>
    new Promise<{ output: Awaited<ReturnType<All[Name]>> } | undefined>((resolve, reject) => {
      const jobs = waiting.get(person) ?? [];
      jobs.push(() => run(name, input).then(resolve, reject));
      waiting.set(person, jobs);
      void takeTurns();
    });
}

/** Makes the file that calls it a process that has one job at a time, and ends with the backend. */
export function answerJobs(jobs: Jobs) {
  process.on("message", async ({ name, input }: { name: string; input: unknown[] }) => {
    // Nobody hears it where the backend was killed meanwhile.
    process.send!({ output: await jobs[name]!(...input) }, () => {});
  });
  process.on("disconnect", () => process.exit());
}
