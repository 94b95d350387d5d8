/*
 * Runs the whole entry screen against a faked fetch, router and alert, with the provider store
 * doing its own work. The first test walks from the choice of kind to the sign-up, through a
 * failed lookup and then an answered one; the second starts from stored text and checks where the
 * screen leads. The store outlives a single test, so it is reset together with the storage.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { router } from "expo-router";
import { showAlert } from "@/platform/alert";
import { useProviderStore } from "@/stores/provider";
import { ProviderAuth } from "./ProviderAuth";

jest.mock("expo-router", () => ({ router: { replace: jest.fn() }, useIsFocused: () => true }));
jest.mock("@/services/navigation", () => ({}));
jest.mock("@/platform/alert");

const phone = "9820012345";
const stored = { type: "mental_health_consultant", phone, user_id: "u1" };
/**
 * Waits for the button to appear, so a press may directly follow one that brings up the next step.
 */
const press = async (name: RegExp | string) => fireEvent.press(await screen.findByRole("button", { name }));

beforeEach(async () => {
  await AsyncStorage.clear();
  // Undefined is the state in which ProviderAuth still shows its loading sign.
  useProviderStore.setState({ provider: undefined });
  jest.mocked(router.replace).mockReset();
  jest.spyOn(console, "error").mockImplementation();
});

test("only a definite answer leads to the sign-up, and a code is asked for once", async () => {
  const asked: string[] = [];
  // Fails at first as a lost connection does. The fetch mock reads this variable at each request,
  // so assigning another function later takes effect.
  let lookUp = () => Promise.reject<Response>(new TypeError("Network request failed"));
  jest.spyOn(global, "fetch").mockImplementation(async (url) => {
    asked.push(String(url));
    // Built anew for each request, because the body of a Response can be read only once.
    return String(url).includes("by-phone") ? lookUp() : new Response('{"success":true}');
  });
  render(<ProviderAuth />);
  await press(/Mental Zidezu Consultant/);
  fireEvent.changeText(screen.getByLabelText("Phone Number"), phone);
  await press("Send OTP");
  fireEvent.changeText(await screen.findByLabelText("Enter OTP"), "123456");
  await press("Verify & Continue");
  await waitFor(() => expect(showAlert).toHaveBeenCalledWith("Error", expect.stringContaining("Network")));

  // A success that names no provider: the definite answer which opens the sign-up.
  lookUp = async () => new Response('{"success":true}');
  await press("Verify & Continue");
  expect(await screen.findByText("Register as Consultant")).toBeTruthy();
  // The code was accepted on the first press, so the second may repeat the lookup but not the
  // verification: one such URL for two presses.
  expect(asked.filter((url) => url.includes("verify-otp"))).toEqual([
    expect.stringContaining("session=provider"),
  ]);
});

// An undefined dashboard means that no redirect is awaited and the choice of kind must appear.
test.each([
  ["a consultant", JSON.stringify(stored), "/provider/wellness-portal/consultant-dashboard"],
  ["another kind", JSON.stringify({ ...stored, type: "clinic" }), undefined],
  ["what cannot be read", "{", undefined],
])("with %s stored, the entry leads to the right place", async (_, text, dashboard) => {
  await AsyncStorage.setItem("wellness_provider", text);
  render(<ProviderAuth />);
  if (dashboard) await waitFor(() => expect(router.replace).toHaveBeenCalledWith(dashboard));
  else expect(await screen.findByText("Join as a Provider")).toBeTruthy();
});
