import { storage } from "@/platform/storage";
import { best, loadRecentItems, trackVisit, withVisit } from "./recents";

const DAY = 24 * 3600_000;
const now = Date.parse("2027-01-10T10:00:00Z");
const entry = (path: string, count: number, lastVisited: number) => ({
  path,
  label: path,
  icon: "",
  count,
  lastVisited,
});

test.each([
  ["more visits win over a later one", entry("a", 3, now - DAY), entry("b", 1, now)],
  ["a screen left alone for 24 days loses one visit", entry("a", 1, now), entry("b", 2, now - 24 * DAY)],
])("%s", (_, first, second) => expect(best([second, first])).toEqual([first, second]));

test("a 21st screen takes the place of the one left alone longest, however often it was opened", () => {
  const full = Array.from({ length: 20 }, (_, i) => entry(`/${i}`, i ? 1 : 99, now - (20 - i) * DAY));
  const list = withVisit(full, "/main/medications", now);
  expect(list).toHaveLength(20);
  expect(list[0]).toMatchObject({ label: "Medications", count: 1, lastVisited: now });
  expect(list.map(({ path }) => path)).not.toContain("/0");
});

test("two quick taps are both counted, and a screen outside the list leaves no trace", async () => {
  await Promise.all([
    trackVisit("/main/medications"),
    trackVisit("/main/health-records"),
    trackVisit("/main/medications"),
    trackVisit("/main/elder-care"),
  ]);
  const found = await loadRecentItems();
  expect(found?.map(({ label, count }) => [label, count])).toEqual([
    ["Medications", 2],
    ["Medical Records", 1],
  ]);
});

test("a list that cannot be read stays as it is", async () => {
  jest.spyOn(console, "error").mockImplementation(() => {});
  await storage.set("recentlyVisited", "{broken");
  await trackVisit("/main/medications");
  expect(await loadRecentItems()).toBeUndefined();
  expect(await storage.get("recentlyVisited")).toBe("{broken");
});
