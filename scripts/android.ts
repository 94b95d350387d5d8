import { spawnSync } from "node:child_process";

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

// An `android/` folder from before keeps the settings that it was made with until it is told the new ones.
process.exitCode =
  expo("prebuild", "-p", "android", "--no-clean", "--no-install") ||
  expo("run:android", ...process.argv.slice(2));
