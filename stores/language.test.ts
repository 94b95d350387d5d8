/** The app as it starts with this language stored. */
async function startWith(stored?: string) {
  jest.resetModules();
  const { storage } = require("@/platform/storage") as typeof import("@/platform/storage");
  if (stored) await storage.set("@app_language", stored);
  const { i18n } = require("@/translations") as typeof import("@/translations");
  const { useLanguageStore } = require("./language") as typeof import("./language");
  if (!i18n.isInitialized) await new Promise((resolve) => i18n.on("initialized", resolve));
  return { storage, i18n, store: useLanguageStore, title: () => i18n.t("profile.language") };
}

test.each([
  [undefined, "Language"],
  ["hi", "भाषा"],
  ["xx", "Language"],
])("with %p stored, texts read like %p", async (stored, title) => {
  expect((await startWith(stored)).title()).toBe(title);
});

test("a choice is applied at once and is there on the next start", async () => {
  const app = await startWith();
  await app.store.getState().setLanguage("hi");
  expect([app.title(), app.store.getState().language]).toEqual(["भाषा", "hi"]);
  expect(await app.storage.get("@app_language")).toBe("hi");
});

test("a choice that cannot be stored changes nothing and fails quietly", async () => {
  const app = await startWith();
  jest.spyOn(app.storage, "set").mockRejectedValue(new Error("full"));
  const logged = jest.spyOn(console, "error").mockImplementation();
  await app.store.getState().setLanguage("hi");
  expect([app.title(), app.store.getState().language]).toEqual(["Language", "en"]);
  expect(logged).toHaveBeenCalledWith("Error setting language:", expect.any(Error));
});
