import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import { TextInput } from "react-native";
import { showAlert } from "@/platform/alert";
import { Button } from "./Button";
import { Chips } from "./Chips";
import { Field } from "./Field";
import { Scroller } from "./Scroller";
import { useCheck } from "./useCheck";

jest.mock("@/platform/alert", () => ({ showAlert: jest.fn() }));

const send = jest.fn();
function Form() {
  const [name, setName] = useState("");
  const [kind, setKind] = useState("");
  const check = useCheck({
    name: !name && "Please enter a name",
    kind: !kind && ["Not yet", "Please choose a kind"],
  });
  return (
    <Scroller>
      <Field {...check.at("name")} label="Name" value={name} onChange={setName} />
      <Chips {...check.at("kind")} label="Kind" options={["New", "Old"]} value={kind} onChange={setKind} />
      <Button title="Send" onPress={() => check.passes() && send()} />
    </Scroller>
  );
}

test("what is missing is said, then focused, and marked until it is there", async () => {
  jest.useFakeTimers();
  const alerts = jest.mocked(showAlert);
  const focus = jest.spyOn(TextInput.prototype, "focus");
  const answer = () =>
    act(async () => {
      alerts.mock.lastCall![2]![0]!.onPress!();
      await jest.advanceTimersByTimeAsync(1000);
    });
  render(<Form />);

  fireEvent.press(screen.getByText("Send"));
  expect(alerts).toHaveBeenLastCalledWith("Required", "Please enter a name", expect.anything());
  expect(screen.queryByText("Please enter a name")).toBeNull();
  await answer();
  expect(focus).toHaveBeenCalledTimes(1);
  expect(screen.getByText("Please choose a kind")).toBeTruthy();

  fireEvent.changeText(screen.getByLabelText("Name"), "Asha");
  expect(screen.queryByText("Please enter a name")).toBeNull();
  fireEvent.press(screen.getByText("Send"));
  expect(alerts).toHaveBeenLastCalledWith("Not yet", "Please choose a kind", expect.anything());
  await answer();

  fireEvent.press(screen.getByText("Old"));
  fireEvent.press(screen.getByText("Send"));
  expect([alerts.mock.calls.length, send.mock.calls.length]).toEqual([2, 1]);
  jest.useRealTimers();
});
