import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import { findPosition } from "@/platform/position";
import { LocationInput } from "./LocationInput";

jest.mock("@/platform/position", () => ({ findPosition: jest.fn() }));

const places = {
  predictions: [{ place_id: "p1", description: "MG Road, Bengaluru", main_text: "", secondary_text: "" }],
};
const replies: Record<string, object> = {
  autocomplete: { success: true, ...places },
  details: { success: true, place: { latitude: 12.97, longitude: 77.6 } },
  "reverse-geocode": { success: false },
};
jest.spyOn(globalThis, "fetch").mockImplementation(async (url) => {
  const reply = replies[String(url).split("/").at(-1)!];
  return { ok: true, status: 200, text: async () => JSON.stringify(reply) } as Response;
});

const onSelect = jest.fn();
function Host() {
  const [value, setValue] = useState("");
  return <LocationInput label="Pickup" value={value} onValueChange={setValue} onLocationSelect={onSelect} />;
}
const field = () => screen.getByLabelText("Pickup");

beforeEach(() => {
  jest.useFakeTimers();
  onSelect.mockClear();
  render(<Host />);
});
afterEach(() => jest.useRealTimers());

const search = async (text: string) => {
  fireEvent.changeText(field(), text);
  await act(() => jest.advanceTimersByTimeAsync(300));
};

test("a chosen place gives its position, and typing on takes it back", async () => {
  await search("MG R");
  fireEvent.press(screen.getByText("MG Road"));
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(screen.getByText("Location Selected")).toBeTruthy();
  expect(onSelect).toHaveBeenLastCalledWith({ lat: 12.97, lng: 77.6 });

  fireEvent.changeText(field(), "MG Road, Bengaluru 5");
  expect(onSelect).toHaveBeenLastCalledWith(null);
  expect(screen.queryByText("Location Selected")).toBeNull();
});

test("the phone's position stands there in figures when it has no address, unless something was typed meanwhile", async () => {
  jest
    .mocked(findPosition)
    .mockResolvedValue({ latitude: 28.6139, longitude: 77.209, accuracy: 5, altitude: null });
  fireEvent.press(screen.getByText("📍 Use Current Location"));
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(field().props.value).toBe("Current Location (28.6139, 77.2090)");
  expect(onSelect).toHaveBeenLastCalledWith({ lat: 28.6139, lng: 77.209 });

  fireEvent.press(screen.getByText("📍 Use Current Location"));
  fireEvent.changeText(field(), "Home");
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(field().props.value).toBe("Home");
  expect(onSelect).toHaveBeenLastCalledWith(null);
});

test("a position that cannot be had is said, until the person types", async () => {
  jest.mocked(findPosition).mockResolvedValue(null);
  fireEvent.press(screen.getByText("📍 Use Current Location"));
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(screen.getByRole("alert")).toHaveTextContent(/could not be found/);

  fireEvent.changeText(field(), "Home");
  expect(screen.queryByRole("alert")).toBeNull();
});
