import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { ALLERGIC, type MedicationScanResult } from "@/domain/medication";
import { showAlert } from "@/platform/alert";
import { useAuthStore } from "@/stores/auth";
import { ScanSheet } from "./ScanSheet";

jest.mock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default,
);
jest.mock("@/platform/alert", () => ({ showAlert: jest.fn() }));
jest.mock("@/services/navigation", () => ({}));

test("medicines that were saved before one failed are reminded of, though the sheet is still open", async () => {
  jest.spyOn(console, "error").mockImplementation();
  useAuthStore.setState({ user: { _id: "u1" } as never });
  const replies = [new Response('{"success":true}'), new Response('{"detail":"Too long"}', { status: 400 })];
  jest.spyOn(global, "fetch").mockImplementation(async () => replies.shift()!);
  const [onClose, onSaved] = [jest.fn(), jest.fn()];
  const result = { scan_type: "medicine", medications: [{ name: "Telma" }, { name: "Ecosprin" }] };
  render(<ScanSheet result={result as MedicationScanResult} onClose={onClose} onSaved={onSaved} />);
  fireEvent.press(screen.getByRole("button", { name: "Add to My Medications" }));
  await waitFor(() => expect(onSaved).toHaveBeenCalled());
  expect(showAlert).toHaveBeenCalledWith("Error", "Failed to save some medications\nToo long");
  expect(onClose).not.toHaveBeenCalled();
});

test("nobody is promised reminders for a medicine that has no times", async () => {
  useAuthStore.setState({ user: { _id: "u1" } as never });
  jest.spyOn(global, "fetch").mockImplementation(async () => new Response('{"success":true}'));
  const weekly = { name: "Folitrax 10", frequency: "Once a week", time_slots: [] };
  const result = { scan_type: "medicine", medications: [{ name: "Telma" }, weekly] };
  render(<ScanSheet result={result as MedicationScanResult} onClose={() => {}} onSaved={() => {}} />);
  fireEvent.press(screen.getByRole("button", { name: "Add to My Medications" }));
  const added = "2 medication(s) added. No reminders for Folitrax 10.";
  await waitFor(() => expect(showAlert).toHaveBeenCalledWith("Saved! ✅", added));
});

test.each([
  ["Add Anyway", ["Mox 500", "Mox 500, wanted", "Telma"], "2 medication(s) added with reminders"],
  ["Do Not Add", ["Mox 500", "Telma"], "1 medication(s) added with reminders"],
])("whoever is allergic to a packet is asked before any reminder: %s", async (answer, wanted, told) => {
  jest.spyOn(console, "error").mockImplementation();
  useAuthStore.setState({ user: { _id: "u1" } as never });
  const danger = "Mox 500: An allergy to Penicillin is known. Take none of it.";
  const sent: string[] = [];
  jest.spyOn(global, "fetch").mockImplementation(async (_, options) => {
    const { name, is_wanted } = JSON.parse(options!.body as string);
    sent.push(is_wanted ? `${name}, wanted` : name);
    return sent.length === 1
      ? new Response(JSON.stringify({ detail: danger }), { status: ALLERGIC })
      : new Response('{"success":true}');
  });
  const result = { scan_type: "medicine", medications: [{ name: "Mox 500" }, { name: "Telma" }], danger };
  render(<ScanSheet result={result as MedicationScanResult} onClose={() => {}} onSaved={() => {}} />);
  fireEvent.press(screen.getByRole("button", { name: "Add to My Medications" }));
  await waitFor(() =>
    expect(showAlert).toHaveBeenLastCalledWith(expect.any(String), danger, expect.anything()),
  );
  const [, , buttons] = jest.mocked(showAlert).mock.lastCall!;
  await act(async () => buttons!.find(({ text }) => text === answer)!.onPress!());
  // Nothing glad
  await waitFor(() => expect(showAlert).toHaveBeenLastCalledWith("Saved", told));
  expect(sent).toEqual(wanted);
});
