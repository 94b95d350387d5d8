import { type ChildProcess, spawn } from "node:child_process";

/** The browser app with reloading, beside a backend that restarts when its files change. */
const { PORT = "8080", METRO_PORT = "8081" } = process.env;

const run = (command: string[], env: Record<string, string>, stdio: "inherit" | "ignore") =>
  spawn(process.execPath, command, {
    env: { ...process.env, ...env },
    stdio: [stdio, "inherit", "inherit"],
  });

const children: ChildProcess[] = [
  run(
    ["node_modules/tsx/dist/cli.mjs", "watch", "--clear-screen=false", "backend/main.ts"],
    { PORT, APP_ORIGIN: `http://localhost:${METRO_PORT}` },
    "ignore",
  ),
  run(
    ["node_modules/expo/bin/cli", "start", "--web", "--port", METRO_PORT],
    {
      EXPO_PUBLIC_BACKEND_URL: process.env.EXPO_PUBLIC_BACKEND_URL || `http://localhost:${PORT}`,
      // Else it would write tsconfig.json anew.
      EXPO_NO_TYPESCRIPT_SETUP: "1",
    },
    "inherit",
  ),
];

const stop = () => {
  for (const child of children) child.kill("SIGTERM");
};
for (const child of children) child.on("exit", stop);
process.on("SIGINT", stop);
process.on("SIGTERM", stop);
