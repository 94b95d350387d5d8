/*
 * Renders the page with three short sections and taps its buttons, then reads which contents are
 * on screen, so folding is checked through what a user sees and not through state.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { LegalPage } from "./LegalPage";
import type { LegalText } from "./legalText";

jest.mock("@/services/navigation", () => ({ goBack: jest.fn() }));

const text = (opens: LegalText["opens"]): LegalText => ({
  title: "Rules",
  hero: { icon: "📜", title: "Our rules", text: "" },
  opens,
  sections: ["One", "Two", "Three"].map((title) => ({ id: title, title, content: `About ${title}` })),
  footer: "",
});
const tap = (name: string) => fireEvent.press(screen.getByRole("button", { name }));
/**
 * Yields the contents in page order, so an expected list also checks the order of the sections.
 */
const open = () => screen.queryAllByText(/^About /).map(({ props }) => props.children);

test("several sections can be open at once, or all, or none", () => {
  render(<LegalPage text={text("several")} />);
  expect(open()).toEqual(["About One"]);
  tap("Expand All");
  tap("Two");
  // All three were open, and the tap on Two took only that one away.
  expect(open()).toEqual(["About One", "About Three"]);
  tap("Collapse All");
  tap("Three");
  expect(open()).toEqual(["About Three"]);
});

test("where one is open at a time, the next one closes it", () => {
  render(<LegalPage text={text("one")} />);
  tap("Three");
  expect(open()).toEqual(["About Three"]);
  tap("Three");
  // A second tap on the open section leaves none open.
  expect(open()).toEqual([]);
});
