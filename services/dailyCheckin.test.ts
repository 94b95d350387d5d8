import { storage } from "@/platform/storage";
import { markDailyCheckinShown, shouldShowDailyCheckin } from "./dailyCheckin";

const HOUR = 3600_000;

test.each([
  ["was never answered", null, true],
  ["was answered 23 hours ago", 23 * HOUR, false],
  ["was answered 24 hours ago", 24 * HOUR, true],
])("the daily question that %s (%p ms) is due: %p", async (_, ago, due) => {
  if (ago === null) await storage.remove("last_daily_checkin");
  else {
    jest.useFakeTimers({ now: Date.now() - ago, doNotFake: ["setImmediate", "nextTick"] });
    await markDailyCheckinShown();
    jest.setSystemTime(Date.now() + ago);
  }
  expect(await shouldShowDailyCheckin()).toBe(due);
});
