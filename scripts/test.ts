import { spawnSync } from "node:child_process";
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";

const reports = mkdtempSync(join(tmpdir(), "yorva-zidezu-tests-"));
const failed: string[] = [];

/** Runs a tool of this project and shows what it prints. */
const run = (what: string, command: string, env: Record<string, string> = {}) => {
  console.log(`\n${what}`);
  const [tool, ...rest] = command.split(" ");
  const { status } = spawnSync(process.execPath, [join("node_modules", tool!), ...rest], {
    stdio: ["ignore", "inherit", "inherit"],
    env: { ...process.env, ...env },
  });
  if (status !== 0) failed.push(what);
};

/** A runner that broke down before its first test leaves no report, and has failed all the same. */
const read = (report: string) => {
  try {
    return JSON.parse(readFileSync(join(reports, report), "utf8"));
  } catch {
    return {};
  }
};

run("Types", "typescript/bin/tsc --noEmit");
run("Linter", "@biomejs/biome/bin/biome check .");
run("Unit tests", `jest/bin/jest.js --json --outputFile=${join(reports, "unit.json")}`);
run("Journeys", "@playwright/test/cli.js test -c journeys --reporter=list,json", {
  PLAYWRIGHT_JSON_OUTPUT_NAME: join(reports, "journeys.json"),
});

const { numPassedTests = 0, numFailedTests = 0, numRuntimeErrorTestSuites = 0 } = read("unit.json");
const { expected = 0, unexpected = 0, flaky = 0 } = read("journeys.json").stats ?? {};
rmSync(reports, { recursive: true, force: true });

if (failed.length) console.log(`\nFailed: ${failed.join(", ")}`);
const good = numPassedTests + expected + flaky;
const bad = numFailedTests + numRuntimeErrorTestSuites + unexpected;
console.log(`\nTests: ${good} passed, ${bad} failed`);
process.exitCode = failed.length ? 1 : 0;
