import { VISIT_FREQUENCIES, type VisitFrequency } from "@/domain/paramedic";
import { frequencyText, planStatusOf } from "./plan";

const frequency = (id: VisitFrequency["id"]) => VISIT_FREQUENCIES.find((entry) => entry.id === id)!;

test("only a short plan says for how many days", () => {
  expect(frequencyText(frequency("short_term"), "12")).toBe("Short Term (12 days)");
  expect(frequencyText(frequency("weekly"), "12")).toBe("Weekly");
});

test("a status that the app does not know is shown as it is", () => {
  expect(planStatusOf({ status: "in_progress" }).label).toBe("In Progress");
  expect(planStatusOf({ status: "on_hold" as never })).toMatchObject({ label: "on_hold", color: "#90A4AE" });
});
