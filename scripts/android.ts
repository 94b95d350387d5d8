import { spawnSync } from "node:child_process";
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { settings } from "./build";

/** Builds the app and opens it on a connected phone or an emulator. */
if (!process.env.ANDROID_HOME && spawnSync("adb", ["version"]).error) {
  console.error(
    "This needs the Android kit: install Android Studio, set ANDROID_HOME, and connect a phone or start an emulator.",
  );
  process.exit(1);
}
const env = { ...process.env, EXPO_NO_TYPESCRIPT_SETUP: "1" };
const expo = (...args: string[]) =>
  spawnSync(process.execPath, ["node_modules/expo/bin/cli", ...args], { stdio: "inherit", env }).status ?? 1;

/** The Android kit sees when a file changes, but not when a setting does, such as the backend's address. */
const forgetOldSettings = () => {
  const built = "android/app/build";
  const builtWith = `${built}/settings.json`;
  if (existsSync(builtWith) && readFileSync(builtWith, "utf8") === settings()) return;
  rmSync(built, { recursive: true, force: true });
  mkdirSync(built, { recursive: true });
  writeFileSync(builtWith, settings());
};

// An `android/` folder from before keeps the settings that it was made with until it is told the new ones.
process.exitCode = expo("prebuild", "-p", "android", "--no-clean", "--no-install");
if (!process.exitCode) {
  forgetOldSettings();
  process.exitCode = expo("run:android", ...process.argv.slice(2));
}
