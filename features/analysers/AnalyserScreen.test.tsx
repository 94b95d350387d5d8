import { render, screen } from "@testing-library/react-native";
import { NotAnalysed } from "./AnalyserScreen";

jest.mock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default,
);
jest.mock("@/services/navigation", () => ({}));

test.each([
  ["Go to a hospital now: the baby's bilirubin is very high.", true],
  ["Show this report today. If the baby does not feed, go to a hospital now.", true],
  ["No lab values could be read.", false],
])("help stands beside what could not be analysed only where it may not wait: %s", (text, isUrgent) => {
  render(<NotAnalysed text={text} onRetry={jest.fn()} />);
  expect(screen.queryAllByRole("button", { name: "📞 Call 112" })).toHaveLength(isUrgent ? 1 : 0);
});
