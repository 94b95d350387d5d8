// Runs a file of this project, TypeScript too, after installing the packages that are missing.
// Plain JavaScript without any package, because it must work on a fresh clone.
import { spawnSync } from "node:child_process";
import { existsSync, readFileSync, rmSync } from "node:fs";
import { createRequire } from "node:module";
import { dirname, resolve } from "node:path";
import { fileURLToPath } from "node:url";

const root = dirname(dirname(fileURLToPath(import.meta.url)));
process.chdir(root);

const packagesIn = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, "utf8")).packages : {});

const installedList = "node_modules/.package-lock.json";
const installed = packagesIn(installedList);
const complete = Object.entries(packagesIn("package-lock.json")).every(
  ([name, { version, optional }]) =>
    !name || optional || (installed[name]?.version === version && existsSync(name)),
);
if (!complete) {
  console.log("Installing packages ...");
  // npm believes this list, even where a folder that it names is gone.
  rmSync(installedList, { force: true });
  const install = spawnSync("npm install --no-save --no-audit --no-fund --loglevel=error", {
    shell: true,
    stdio: ["ignore", "inherit", "inherit"],
  });
  if (install.status !== 0) process.exit(install.status ?? 1);
}

const [file, ...rest] = process.argv.slice(2);
process.argv = [process.argv[0], resolve(file), ...rest];
await import("tsx");
createRequire(import.meta.url)(resolve(file));
