import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { router } from "expo-router";
import { showAlert } from "@/platform/alert";
import { useAuthStore } from "@/stores/auth";
import { PatientLoginScreen } from "./PatientLoginScreen";

jest.mock("expo-router", () => ({ router: { replace: jest.fn() }, Link: "Text", useIsFocused: () => true }));
jest.mock("@/services/navigation", () => ({ HOME: "/main/home" }));
jest.mock("@/platform/alert");

const phone = "9876543210";
const profile = { userId: "u1", fullName: "Asha Rao", basicInfo: { gender: "Female" } };

/** What the backend says at each address; a function answers when it is ready, or fails. */
type Answers = Record<string, object | (() => Promise<object>)>;
let answers: Answers;

beforeEach(() => {
  for (const level of ["log", "error"] as const) jest.spyOn(console, level).mockImplementation();
  jest.mocked(router.replace).mockReset();
  jest.mocked(showAlert).mockReset();
  useAuthStore.setState({ user: null });
  jest.spyOn(global, "fetch").mockImplementation(async (url, init) => {
    const name = Object.keys(answers).find((part) => String(url).includes(part));
    const answer = name ? answers[name] : {};
    const body = typeof answer === "function" ? await answer() : answer;
    if (init?.signal?.aborted) throw new Error("Aborted");
    return new Response(JSON.stringify(body));
  });
});

const enterCode = async () => {
  render(<PatientLoginScreen />);
  fireEvent.changeText(screen.getByLabelText("Phone Number"), phone);
  fireEvent.press(screen.getByRole("button", { name: "Send OTP" }));
  fireEvent.changeText(await screen.findByLabelText("Enter OTP"), "123456");
  fireEvent.press(screen.getByRole("button", { name: "Verify OTP" }));
};
const isAtHomeAs = async (user: object) => {
  await waitFor(() => expect(router.replace).toHaveBeenCalledWith("/main/home"));
  await waitFor(() => expect(useAuthStore.getState().user).toMatchObject({ phone, ...user }));
};

test("a profile without an account type needs only the choice, not the form", async () => {
  answers = {
    "verify-otp": { user: { id: "u1" }, customerProfile: profile },
    "profile-by-phone": { profile },
  };
  await enterCode();
  fireEvent.press(await screen.findByRole("button", { name: /Individual User/ }));
  await isAtHomeAs({ _id: "u1", fullName: "Asha Rao", user_type: "individual" });
});

test("an administrator whose company cannot be looked up is let in as a patient", async () => {
  answers = {
    "verify-otp": { _id: "u1", user_type: "corporate_admin", customerProfile: profile },
    "check-admin": () => Promise.reject(new TypeError("Network request failed")),
  };
  await enterCode();
  await isAtHomeAs({ _id: "u1", user_type: "corporate_admin" });
});

test("without a network the code is not called wrong, and both fields stay filled", async () => {
  answers = { "verify-otp": () => Promise.reject(new TypeError("Network request failed")) };
  await enterCode();
  await waitFor(() =>
    expect(showAlert).toHaveBeenCalledWith("Error", expect.stringContaining("Network error")),
  );
  expect(screen.getByLabelText("Enter OTP").props.value).toBe("123456");
  fireEvent.press(screen.getByRole("button", { name: "Change number" }));
  expect(screen.getByLabelText("Phone Number").props.value).toBe(phone);
});

test("an answer that comes after the number is being changed signs nobody in", async () => {
  let arrive = (_: object) => {};
  answers = { "verify-otp": () => new Promise((resolve) => (arrive = resolve)) };
  await enterCode();
  fireEvent.press(screen.getByRole("button", { name: "Change number" }));
  arrive({ user: { _id: "u1", user_type: "individual" }, customerProfile: profile });
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(router.replace).not.toHaveBeenCalled();
  expect(screen.getByLabelText("Phone Number")).toBeTruthy();
});
