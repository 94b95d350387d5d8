/*
 * Renders a scan result with a single risk flag and counts the buttons that call 112, so that a
 * conditional warning is not shown as an emergency.
 */
import { render, screen } from "@testing-library/react-native";
import { ScanResult } from "./ScanResult";

jest.mock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default,
);
jest.mock("@/services/navigation", () => ({}));

// Both flags speak of going to a hospital now, but the second ties it to bleeding, so those words
// alone must not decide.
test.each([
  ["Blood pressure: very high: Go to a hospital now. Lie on your left side.", true],
  ["Haemoglobin: low: Take your iron tablets. Any bleeding: go to a hospital now.", false],
])("only what is dangerous today sends to a hospital: %s", (flag, isUrgent) => {
  const result = {
    record_id: "r1",
    analysis_summary: "",
    medications_created: [],
    medications_count: 0,
    follow_up_tasks_created: [],
    risk_flags: [flag],
    recommendations: [],
  };
  render(<ScanResult result={result} picture="data:," onClose={jest.fn()} />);
  // The `queryAll` form gives an empty list where a `getBy` query would throw, so the absence can
  // be checked too.
  expect(screen.queryAllByRole("button", { name: "📞 Call 112" })).toHaveLength(isUrgent ? 1 : 0);
});
