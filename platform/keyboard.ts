import { Keyboard } from "react-native";

/** What was typed is sent: the keyboard leaves the screen to the answer. */
export const hideKeyboard = () => Keyboard.dismiss();
