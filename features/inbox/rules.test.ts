import type { ServerNotification } from "@/domain/notification";
import { formatTime, targetOf } from "./rules";

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;

test.each([
  [-minute, "Just now"],
  [minute - 1, "Just now"],
  [minute, "1m ago"],
  [hour - 1, "59m ago"],
  [hour, "1h ago"],
  [day - 1, "23h ago"],
  [day, "1d ago"],
  [7 * day - 1, "6d ago"],
  [7 * day, new Date("2027-01-01T12:00:00Z").toLocaleDateString()],
])("%i ms later: %s", (age, text) => {
  const created = "2027-01-01T12:00:00Z";
  expect(formatTime(created, Date.parse(created) + age)).toBe(text);
});

test.each<[Partial<ServerNotification>, string | undefined]>([
  [{ notification_type: "ehr_shared", data: { screen: "/main/profile" } }, "/main/profile"],
  [{ notification_type: "ehr_shared", data: { screen: "" } }, "/main/health-records"],
  [{ data: { action: "view_ehr" } }, "/main/health-records"],
  [{ data: { type: "zone_risk_alert", riskLevel: "HIGH" } }, "/main/health-center"],
  [{ notification_type: "info" }, undefined],
])("a tap on %j opens %s", (item, path) => {
  expect(targetOf(item as ServerNotification)).toBe(path);
});
