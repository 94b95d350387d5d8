import { execFile } from "node:child_process";
import { createHash } from "node:crypto";
import {
  cpSync,
  existsSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from "node:fs";
import { readFile, writeFile } from "node:fs/promises";
import { join } from "node:path";
import { promisify } from "node:util";
import { brotliCompress, gzip } from "node:zlib";
import { generateSW } from "workbox-build";
import { paintLogin } from "./firstPaint";
import { arrangeFirstView } from "./firstView";

/** The built browser app. */
export const webDir = join(process.cwd(), "dist/web");
const stamp = join(webDir, ".built-from");

/** Folders whose files are no part of the browser app; a new folder counts until it is named here. */
const notApp = new Set([
  "node_modules",
  "dist",
  "data",
  "pictures",
  "test-results",
  "backend",
  "journeys",
  "android",
  "ios",
]);

const filesIn = (dir: string): string[] =>
  readdirSync(dir, { withFileTypes: true }).flatMap((entry) => {
    const file = join(dir, entry.name);
    return entry.isDirectory() ? filesIn(file) : [file];
  });

/** What is built into the app, from the environment and from `.env` files. */
export const settings = () => {
  const named = Object.entries(process.env).filter(([name]) => name.startsWith("EXPO_PUBLIC_"));
  const files = readdirSync(".").filter((name) => name.startsWith(".env"));
  return JSON.stringify([named.sort(), files.sort().map((name) => readFileSync(name, "utf8"))]);
};

/** Changes whenever the app would be built differently. */
const fingerprint = () => {
  const hash = createHash("sha256");
  for (const name of readdirSync(".").sort()) {
    if (notApp.has(name) || name.startsWith(".")) continue;
    for (const file of statSync(name).isDirectory() ? filesIn(name).sort() : [name]) {
      if (!/\.(md|log|test\.tsx?)$/.test(file)) hash.update(`${file}\n`).update(readFileSync(file));
    }
  }
  return hash.update(settings()).digest("hex");
};

/** Builds the app for the browser into `webDir`, unless it stands there already. */
export async function buildWebApp() {
  const wanted = fingerprint();
  if (existsSync(stamp) && readFileSync(stamp, "utf8") === wanted) return;

  console.log("Building the app for the browser ...");
  const next = `${webDir}-${process.pid}`;
  try {
    await exportApp(next);
    const { login, home } = arrangeFirstView(next);
    await addWorker(next, home);
    // No part of what the worker keeps: who comes again has the app itself.
    await paintLogin(next, login);
    if (existsSync(webDir)) keepEarlierScreens(next);
    await compressFiles(next);
    checkSize(next, "The login", ["login.html", ...login], 300);
    checkSize(next, "Home, with an open case,", home, 100);
    writeFileSync(join(next, ".built-from"), wanted);
    rmSync(webDir, { recursive: true, force: true });
    renameSync(next, webDir);
  } finally {
    rmSync(next, { recursive: true, force: true });
  }
}

const exportApp = async (dir: string) => {
  const command = ["node_modules/expo/bin/cli", "export", "-p", "web", "--output-dir", dir];
  const env = { ...process.env, CI: "1", EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1" };
  await promisify(execFile)(process.execPath, command, { env, maxBuffer: 1e8 }).catch((error) => {
    throw new Error(`The app could not be built.\n${error.stdout}\n${error.stderr}`);
  });
};

/** The service worker keeps every file of the app, so that each screen opens without a network. */
const addWorker = async (dir: string, wantedSoon: string[]) => {
  const isSoon = ({ url }: { url: string }) => wantedSoon.includes(`/${url}`);
  const { warnings } = await generateSW({
    swDest: join(dir, "worker.js"),
    globDirectory: dir,
    globPatterns: ["**/*"],
    globIgnores: ["metadata.json"],
    // The worker fetches one file after the other.
    manifestTransforms: [
      async (files) => ({
        manifest: files.sort((a, b) => Number(isSoon(b)) - Number(isSoon(a))),
      }),
    ],
    maximumFileSizeToCacheInBytes: 10e6,
    // These names carry a hash of their content, so what the first view fetched is not fetched again.
    dontCacheBustURLsMatching: /[-.][0-9a-f]{32}[@.]/,
    navigateFallback: "/index.html",
    navigateFallbackDenylist: [/^\/api\//],
    inlineWorkboxRuntime: true,
    sourcemap: false,
  });
  if (warnings.length) throw new Error(warnings.join("\n"));
};

/** A page opened before this build still asks for its own screens; they stay for a week. */
const keepEarlierScreens = (dir: string) => {
  const weekAgo = Date.now() - 7 * 24 * 3600_000;
  cpSync(join(webDir, "_expo"), join(dir, "_expo"), {
    recursive: true,
    force: false,
    preserveTimestamps: true,
    filter: (file) => statSync(file).isDirectory() || statSync(file).mtimeMs > weekAgo,
  });
};

const compressFiles = async (dir: string) => {
  const compressible = filesIn(dir).filter(
    (file) => /\.(js|css|html|json|webmanifest|svg|ttf|txt)$/.test(file) && statSync(file).size > 500,
  );
  await Promise.all(
    compressible.map(async (file) => {
      if (existsSync(`${file}.br`)) return;
      const content = await readFile(file);
      await writeFile(`${file}.br`, await promisify(brotliCompress)(content));
      await writeFile(`${file}.gz`, await promisify(gzip)(content));
    }),
  );
};

/** Whoever opens the app for the first time, on a slow line, waits for all of these files. */
const checkSize = (dir: string, view: string, files: string[], most: number) => {
  const sizeOf = (file: string) => statSync(existsSync(`${file}.br`) ? `${file}.br` : file).size;
  const size = files.reduce((sum, file) => sum + sizeOf(join(dir, file)), 0) / 1000;
  if (size > most)
    throw new Error(
      `${view} would need ${Math.round(size)} KB before it can be used, and ${most} KB are the most.\n` +
        "Find what it has begun to import, and load that when it is wanted: await import(...).",
    );
};
