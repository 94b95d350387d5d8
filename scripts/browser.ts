import { spawnSync } from "node:child_process";
import { accessSync, constants, existsSync } from "node:fs";
import { delimiter, join } from "node:path";

const names = [
  "chromium",
  "chromium-browser",
  "google-chrome",
  "google-chrome-stable",
  "chrome",
  "microsoft-edge",
];

const places = () => {
  const { PATH = "", HOME = "", LOCALAPPDATA = "" } = process.env;
  const programs = [process.env.PROGRAMFILES, process.env["PROGRAMFILES(X86)"], LOCALAPPDATA].filter(Boolean);
  return [
    ...PATH.split(delimiter).flatMap((dir) => names.map((name) => join(dir, name))),
    ...["/Applications", join(HOME, "Applications")].flatMap((dir) => [
      join(dir, "Google Chrome.app/Contents/MacOS/Google Chrome"),
      join(dir, "Chromium.app/Contents/MacOS/Chromium"),
    ]),
    ...programs.map((dir) => join(dir as string, "Google/Chrome/Application/chrome.exe")),
    "/snap/bin/chromium",
  ];
};

const isProgram = (file: string) => {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

/** An installed Chrome or Chromium; installs one where this may be done without asking. */
export function findBrowser(): string {
  const chosen = process.env.CHROME_PATH;
  if (chosen) {
    if (isProgram(chosen)) return chosen;
    throw new Error(`CHROME_PATH names ${chosen}, which is no program.`);
  }
  const found = places().find(isProgram);
  if (found) return found;

  if (process.getuid?.() === 0 && existsSync("/etc/debian_version")) {
    console.log("Installing Chromium ...");
    const install =
      "apt-get update -q && apt-get install -qy chromium fonts-noto-color-emoji fonts-roboto fonts-noto-core";
    spawnSync("sh", ["-c", install], {
      stdio: ["ignore", "ignore", "inherit"],
      env: { ...process.env, DEBIAN_FRONTEND: "noninteractive" },
    });
    const installed = places().find(isProgram);
    if (installed) return installed;
  }
  throw new Error("This needs Chrome or Chromium. Install one, or name its program in CHROME_PATH.");
}
