import { defineConfig } from "@playwright/test";
import { findBrowser } from "../scripts/browser";
import { phone } from "./phone";

export default defineConfig({
  testDir: ".",
  testMatch: "*.journey.ts",
  outputDir: "../test-results",
  globalSetup: "./setup.ts",
  fullyParallel: true,
  workers: 4,
  // A busy machine may be slow; only what never comes has failed.
  timeout: 90_000,
  expect: { timeout: 15_000 },
  retries: process.env.CI ? 1 : 0,
  forbidOnly: Boolean(process.env.CI),
  use: {
    ...phone,
    // A worker hides requests from the tests that watch them; the journeys about it allow it.
    serviceWorkers: "block",
    // A microphone that hums, for the journeys that allow one.
    launchOptions: { executablePath: findBrowser(), args: ["--use-fake-device-for-media-stream"] },
    screenshot: "only-on-failure",
    trace: "retain-on-failure",
  },
});
