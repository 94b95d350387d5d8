/*
 * Tests the recipient selector from the host's side: it renders it with a mock callback, acts as a
 * person would, and checks the last recipient heard. One long test runs through the steps in
 * order, and later ones rest on what earlier ones typed and chose. The place search runs on a
 * mocked `fetch` and fake timers.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { BookingRecipientSelector } from "./BookingRecipientSelector";

const replies: Record<string, object> = {
  autocomplete: {
    success: true,
    predictions: [
      { place_id: "p1", description: "MG Road, Bengaluru", main_text: "MG Road", secondary_text: "" },
    ],
  },
  details: { success: true, place: { latitude: 12.97, longitude: 77.6 } },
};
// Picks the reply by the last part of the address, so a URL ending in `/autocomplete` gets the
// predictions and one ending in `/details` the coordinates.
jest.spyOn(globalThis, "fetch").mockImplementation(async (url) => {
  const reply = replies[String(url).split("/").at(-1)!];
  return { ok: true, status: 200, text: async () => JSON.stringify(reply) } as Response;
});

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test("the host hears at once who it is for, and again whenever that changes", async () => {
  const heard = jest.fn();
  const selector = (lat?: number) => (
    <BookingRecipientSelector
      onRecipientChange={heard}
      userName="Asha"
      userPhone="9876543210"
      userLocation={lat ? { lat, lng: 77.2 } : null}
    />
  );
  const last = () => heard.mock.lastCall[0];
  render(selector());
  expect(last()).toMatchObject({ bookingFor: "self", recipientName: "Asha", address: "", latitude: null });
  screen.rerender(selector(28.6));
  expect(last()).toMatchObject({ bookingFor: "self", latitude: 28.6, longitude: 77.2 });
  // The same place in a new object is no news: a host may feed back what it heard.
  screen.rerender(selector(28.6));
  // One call for the first render and one for the new latitude; the third render adds none.
  expect(heard).toHaveBeenCalledTimes(2);

  fireEvent.press(screen.getByRole("radio", { name: "For Someone Else" }));
  fireEvent.changeText(screen.getByLabelText("Recipient's Name"), "Mira");
  const place = screen.getByLabelText("Service Location");
  fireEvent.changeText(place, "MG R");
  // Typed text alone is no place: until a suggestion is pressed, address and coordinates stay
  // empty.
  expect(last()).toMatchObject({ recipientName: "Mira", address: "", latitude: null });
  // Gives the search time to run and the mocked reply to arrive, without which there is no "MG
  // Road" to press.
  await act(() => jest.advanceTimersByTimeAsync(300));
  fireEvent.press(screen.getByText("MG Road"));
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(last()).toMatchObject({ bookingFor: "other", address: "MG Road, Bengaluru", latitude: 12.97 });

  fireEvent.press(screen.getByRole("radio", { name: "For Myself" }));
  expect(last()).toMatchObject({ recipientName: "Asha", latitude: 28.6 });
  fireEvent.press(screen.getByRole("radio", { name: "For Someone Else" }));
  expect(last()).toMatchObject({ recipientName: "Mira", address: "MG Road, Bengaluru", latitude: 12.97 });
  fireEvent.changeText(place, "MG Road, Bengaluru 5");
  // Editing the text after a choice drops the address and the point together, so an old point
  // cannot go with new words.
  expect(last()).toMatchObject({ address: "", formattedAddress: "", latitude: null, longitude: null });
});
