import { act, renderHook } from "@testing-library/react-native";
import type { AddressComponent, PlaceDetails, PlacePrediction } from "@/domain/geo";
import { ask } from "@/platform/request";
import { selectionOf, usePlaceSearch } from "./places";

jest.mock("@/platform/request", () => ({ ask: jest.fn(), call: jest.fn() }));

const prediction = (name: string): PlacePrediction => ({
  place_id: name,
  description: `${name}, Bengaluru, Karnataka, India`,
  main_text: name,
  secondary_text: "Bengaluru, Karnataka, India",
});

describe("searching", () => {
  /** The requests sent so far, each answered when the test says so. */
  let sent: { body: Record<string, unknown>; answer: (reply: unknown) => Promise<void> }[];

  beforeEach(() => {
    jest.useFakeTimers();
    sent = [];
    jest.mocked(ask).mockImplementation(
      (_name, given) =>
        new Promise((resolve) => {
          sent.push({
            body: (given as { body: Record<string, unknown> }).body,
            answer: (reply) => act(async () => resolve(reply as never)),
          });
        }),
    );
  });
  afterEach(() => jest.useRealTimers());

  const start = (settings = {}) => renderHook(() => usePlaceSearch(settings));
  const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

  test("only the last text is asked for, once it is long enough and typing pauses", async () => {
    const { result } = start({ from: 3, wait: 400 });
    for (const text of ["mg", "mg ", "mg r"]) act(() => result.current.search(text));
    await wait(399);
    expect(sent).toHaveLength(0);
    await wait(1);
    expect(sent.map(({ body }) => body.input_text)).toEqual(["mg r"]);
    act(() => result.current.search("mg"));
    await wait(1000);
    expect(sent).toHaveLength(1);
    expect(result.current.busy).toBe(false);
  });

  test("an answer to an earlier text never replaces the list of a later one", async () => {
    const { result } = start();
    act(() => result.current.search("old"));
    await wait(300);
    act(() => result.current.search("new"));
    await wait(300);
    await sent[1]!.answer({ success: true, predictions: [prediction("New Road")] });
    await sent[0]!.answer({ success: true, predictions: [prediction("Old Road")] });
    expect(result.current.suggestions.map((found) => found.main_text)).toEqual(["New Road"]);
  });

  test("details count only for the place chosen last, and not after typing on", async () => {
    const { result } = start();
    const first = jest.fn();
    const second = jest.fn();
    const place = { latitude: 12.9, longitude: 77.6 };
    act(() => void result.current.choose(prediction("First"), first));
    act(() => void result.current.choose(prediction("Second"), second));
    await sent[1]!.answer({ success: true, place });
    await sent[0]!.answer({ success: true, place });
    expect(first).not.toHaveBeenCalled();
    expect(second).toHaveBeenCalledWith(place);

    const third = jest.fn();
    act(() => void result.current.choose(prediction("Third"), third));
    act(() => result.current.search("typing on"));
    await sent[2]!.answer({ success: true, place });
    expect(third).not.toHaveBeenCalled();
  });

  test("one token holds a search together and ends with the chosen place", async () => {
    const { result } = start({ token: "own" });
    act(() => result.current.search("park"));
    await wait(300);
    await sent[0]!.answer({ success: true, predictions: [] });
    act(() => void result.current.choose(prediction("Park Street"), jest.fn()));
    await sent[1]!.answer({ success: true, place: {} });
    act(() => result.current.search("lake"));
    await wait(300);
    const tokens = sent.map(({ body }) => body.session_token);
    expect(tokens[0]).toMatch(/^patient-addr-\d+-[a-z0-9]{9}$/);
    expect(tokens[1]).toBe(tokens[0]);
    expect(tokens[2]).not.toBe(tokens[0]);
  });
});

describe("splitting a chosen place", () => {
  const place = (formatted_address: string, ...components: [string, string][]): PlaceDetails => ({
    formatted_address,
    latitude: 1,
    longitude: 1,
    address_components: components.map(([type, longText]): AddressComponent => ({ types: [type], longText })),
  });

  test.each([
    [
      "parts in their order, each once; the first city and the last state count",
      place(
        "",
        ["premise", "12"],
        ["route", "MG Road"],
        ["sublocality", "MG Road"],
        ["locality", "Bengaluru"],
        ["locality", "Mysuru"],
        ["administrative_area_level_1", "Kerala"],
        ["administrative_area_level_1", "Karnataka"],
        ["postal_code", "560001"],
      ),
      { address: "12, MG Road", city: "Bengaluru", state: "Karnataka", pincode: "560001" },
    ],
    [
      "the whole address less its last three pieces, where there are no parts",
      place("12, MG Road, Bengaluru, Karnataka, India"),
      { address: "12, MG Road", city: "", state: "", pincode: "" },
    ],
    [
      "the suggestion's name, where the address is short",
      place("Karnataka, India"),
      { address: "MG Road", city: "", state: "", pincode: "" },
    ],
    [
      "the suggestion alone, where the details failed",
      undefined,
      { address: "MG Road", city: "Bengaluru", state: "Karnataka", pincode: "" },
    ],
  ])("takes %s", (_rule, details, expected) => {
    expect(selectionOf(prediction("MG Road"), details)).toEqual(expected);
  });
});
