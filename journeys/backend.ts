import { type ChildProcess, spawn } from "node:child_process";
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { createServer } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { webDir } from "../scripts/build";

const freePort = () =>
  new Promise<number>((resolve) => {
    const server = createServer().listen(0, () => {
      const { port } = server.address() as { port: number };
      server.close(() => resolve(port));
    });
  });

/** A backend of one's own, with the built app, on a free port and an empty folder of data. */
export class Backend {
  readonly dataDir = mkdtempSync(join(tmpdir(), "yorva-zidezu-"));
  private process?: ChildProcess;

  private constructor(
    readonly port: number,
    private readonly pace: number,
    private readonly app: string,
  ) {}

  static async start({ pace = 1, app = webDir } = {}) {
    const backend = new Backend(await freePort(), pace, app);
    await backend.start();
    return backend;
  }

  get url() {
    return `http://localhost:${this.port}`;
  }

  get pid() {
    return this.process?.pid;
  }

  /** Also starts it again after `kill`, with the data it had. */
  async start() {
    const { port, pace, dataDir, app } = this;
    const env = { ...process.env, PORT: `${port}`, PACE: `${pace}`, DATA_DIR: dataDir, WEB_DIR: app };
    let said = "";
    const child = spawn(process.execPath, ["scripts/run.mjs", "backend/main.ts"], { env });
    child.stdout.on("data", (text) => (said += text));
    child.stderr.on("data", (text) => (said += text));
    // A fault of the backend explains a journey that fails.
    child.stderr.pipe(process.stderr, { end: false });
    this.process = child;
    while (!(await fetch(this.url).catch(() => undefined))) {
      if (child.exitCode !== null) throw new Error(`The backend did not start.\n${said}`);
      await new Promise((resolve) => setTimeout(resolve, 50));
    }
  }

  /** Ends it at once, as a power cut would. */
  async kill() {
    const child = this.process;
    if (!child || child.exitCode !== null || child.signalCode) return;
    const ended = new Promise((resolve) => child.once("exit", resolve));
    child.kill("SIGKILL");
    await ended;
  }

  /** Ends it and forgets its data. */
  async stop() {
    await this.kill();
    rmSync(this.dataDir, { recursive: true, force: true });
  }

  /** What would have been sent to this phone, oldest first. */
  messagesTo(phone: string): string[] {
    const messages = readFileSync(join(this.dataDir, "outbox.jsonl"), "utf8").trim().split("\n");
    return messages
      .filter(Boolean)
      .map((line) => JSON.parse(line))
      .filter(({ to }) => to === phone)
      .map(({ text }) => text);
  }

  /** The one-time code last sent to this phone. */
  codeFor(phone: string): string {
    const code = this.messagesTo(phone)
      .at(-1)
      ?.match(/\b\d{6}\b/)?.[0];
    if (!code) throw new Error(`No code was sent to ${phone}`);
    return code;
  }
}
