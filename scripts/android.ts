import { spawnSync } from "node:child_process";

/** Builds the app and opens it on a connected phone or an emulator. */
if (!process.env.ANDROID_HOME && spawnSync("adb", ["version"]).error) {
  console.error(
    "This needs the Android kit: install Android Studio, set ANDROID_HOME, and connect a phone or start an emulator.",
  );
  process.exit(1);
}
const args = ["node_modules/expo/bin/cli", "run:android", ...process.argv.slice(2)];
const env = { ...process.env, EXPO_NO_TYPESCRIPT_SETUP: "1" };
process.exitCode = spawnSync(process.execPath, args, { stdio: "inherit", env }).status ?? 1;
