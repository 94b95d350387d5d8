import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import { TextInput } from "react-native";
import type { AuthUser } from "@/domain/user";
import { useAuthStore } from "@/stores/auth";
import { SignedIn } from "./SignedIn";

jest.mock("expo-router", () => ({ router: {}, useIsFocused: () => true }));
jest.mock("@/services/navigation", () => ({}));

function Journal() {
  const [text, setText] = useState("");
  return <TextInput aria-label="Journal" value={text} onChangeText={setText} />;
}

test("what one person writes is gone when another tab signs somebody else in", () => {
  const signIn = (_id: string) =>
    useAuthStore.setState({ user: { _id } as AuthUser, isLoading: false, isAuthenticated: true });
  signIn("asha");
  render(
    <SignedIn>
      <Journal />
    </SignedIn>,
  );
  fireEvent.changeText(screen.getByLabelText("Journal"), "a secret");
  act(() => signIn("asha"));
  expect(screen.getByLabelText("Journal")).toHaveProp("value", "a secret");
  act(() => signIn("bala"));
  expect(screen.getByLabelText("Journal")).toHaveProp("value", "");
});
