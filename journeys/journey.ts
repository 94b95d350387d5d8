import { test as base } from "@playwright/test";
import { Backend } from "./backend";
import { signIn } from "./people";

export { expect } from "@playwright/test";

type Patient = Awaited<ReturnType<typeof signIn>>;

/** Playwright's `test` with a backend of its own; whoever asks for `patient` is signed in with a filled profile. */
export const test = base.extend<{ patient: Patient }, { backend: Backend }>({
  backend: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the names of what is needed from here.
    async ({}, use) => {
      const backend = await Backend.start({ pace: 20 });
      await use(backend);
      await backend.stop();
    },
    { scope: "worker" },
  ],
  baseURL: async ({ backend }, use) => use(backend.url),
  patient: async ({ page, backend }, use) => use(await signIn(page, backend)),
});
