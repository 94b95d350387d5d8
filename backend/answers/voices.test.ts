/*
 * Runs createVoices against small shell scripts in the temporary folder, so that real processes,
 * files and exit codes are tested.
 */
import { mkdtempSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { createVoices } from "./voices";

const program = (script: string) => {
  const file = join(mkdtempSync(join(tmpdir(), "yorva-test-")), "program");
  // execFile starts the file itself, so it needs the owner's right to execute and a first line
  // that names the shell.
  writeFileSync(file, `#!/bin/sh\n${script}\n`, { mode: 0o700 });
  return file;
};

test("programs are given the recording or the text in a file, and their output is the answer", async () => {
  const voices = createVoices({ transcriber: program('cat "$1"'), speaker: program('cat "$1"') });
  expect(await voices.transcribe(Buffer.from(" since Monday\n"), "asha")).toBe("since Monday");
  // The text comes back with its $(...) intact because the program gets a path as its argument,
  // and the text is just what that file holds.
  expect(String(await voices.speak("$(exit); take care", "asha"))).toBe("$(exit); take care");
});

test.each([
  ["no program", undefined, 501],
  ["a program that fails", program("exit 1"), 422],
  ["silence", program("true"), 422],
])("with %s the patient is asked to type", async (_, transcriber, statusCode) => {
  jest.spyOn(console, "error").mockImplementation();
  const refusal = { statusCode, detail: expect.stringContaining("type instead") };
  await expect(createVoices({ transcriber }).transcribe(Buffer.from("…"), "asha")).rejects.toMatchObject(
    refusal,
  );
  expect(await createVoices({}).speak("Take care", "asha")).toBeUndefined();
});
