import { execFile } from "node:child_process";
import { mkdtemp, rm, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { promisify } from "node:util";
import { Refusal } from "../http/requests";

const run = promisify(execFile);

/** Gives the program one file by its name, and takes what it writes to its output. */
async function handTo(program: string, content: Buffer | string): Promise<Buffer> {
  const folder = await mkdtemp(join(tmpdir(), "yorva-voice-"));
  try {
    const file = join(folder, "voice");
    await writeFile(file, content);
    const { stdout } = await run(program, [file], {
      encoding: "buffer",
      timeout: 60_000,
      killSignal: "SIGKILL",
      maxBuffer: 20e6,
    });
    return stdout;
  } finally {
    await rm(folder, { recursive: true, force: true });
  }
}

/** The last program that runs for each person: whoever sends twenty recordings takes one processor at most. */
const running = new Map<string, Promise<unknown>>();
async function oneAtATime<Result>(person: string, work: () => Promise<Result>) {
  const result = (running.get(person) ?? Promise.resolve()).then(work);
  const done = result.catch(() => undefined);
  running.set(person, done);
  await done;
  if (running.get(person) === done) running.delete(person);
  return result;
}

/**
 * Speech and text, by programs that whoever runs the backend chooses: a poor one would put symptoms into a patient's
 * mouth that nobody has spoken.
 */
export const createVoices = ({ transcriber, speaker }: { transcriber?: string; speaker?: string }) => ({
  /** What a recording says. Refused, with a word to type instead, where nothing can write it down. */
  async transcribe(sound: Buffer, person: string): Promise<string> {
    if (!transcriber) throw new Refusal(501, "Voice notes cannot be written down here. Please type instead.");
    const heard = await oneAtATime(person, () => handTo(transcriber, sound)).catch((error) => {
      console.error("The transcriber failed:", error.message);
    });
    const text = heard?.toString().trim();
    if (!text) throw new Refusal(422, "We could not understand the recording. Please type instead.");
    return text;
  },
  /** A text as MP3; nothing where no program speaks, since the text can be read. */
  async speak(text: string, person: string): Promise<Buffer | undefined> {
    if (!speaker) return undefined;
    const sound = await oneAtATime(person, () => handTo(speaker, text)).catch((error) => {
      console.error("The speaker failed:", error.message);
    });
    return sound?.length ? sound : undefined;
  },
});
