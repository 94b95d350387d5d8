import { Alert, AppState, type AppStateStatus } from "react-native";
import { showAlert } from "./alert";

const shown = jest.spyOn(Alert, "alert").mockImplementation();
const titles = () => shown.mock.calls.map(([title]) => title);
const settle = () => new Promise(setImmediate);

test("an alert waits until the one before is answered and the app is in front again", async () => {
  let appIs = (_: AppStateStatus) => {};
  jest.spyOn(AppState, "addEventListener").mockImplementation((_, listener) => {
    appIs = listener;
    return { remove() {} };
  });
  const view = jest.fn();
  showAlert("Emergency Request Sent", "", [
    { text: "OK", style: "cancel" },
    { text: "View Case", onPress: view },
  ]);
  showAlert("Contacts Notified");
  await settle();
  expect(titles()).toEqual(["Emergency Request Sent"]);

  AppState.currentState = "background";
  shown.mock.calls[0]![2]![1]!.onPress!();
  await settle();
  expect(view).toHaveBeenCalled();
  expect(titles()).toHaveLength(1);

  appIs("active");
  await settle();
  expect(titles()).toEqual(["Emergency Request Sent", "Contacts Notified"]);
});

test("of three, the one that is named first stands on top, and the way out below", async () => {
  AppState.currentState = "active";
  shown.mock.lastCall![2]![0]!.onPress!();
  showAlert("Help Is Already on Its Way", "", [
    { text: "View Case" },
    { text: "Call Another Ambulance" },
    { text: "Cancel", style: "cancel" },
  ]);
  await settle();
  const fromBelow = shown.mock.lastCall![2]!.map(({ text }) => text);
  expect(fromBelow).toEqual(["Cancel", "Call Another Ambulance", "View Case"]);
});
