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
  forbidOnly: Boolean(process.env.CI),
  use: {
    ...phone,
    // A worker hides requests from the tests that watch them; the journeys about it allow it.
    serviceWorkers: "block",
    launchOptions: { executablePath: findBrowser() },
    screenshot: "only-on-failure",
    trace: "retain-on-failure",
  },
});
