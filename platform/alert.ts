import { Alert } from "react-native";

export interface AlertButton {
  text: string;
  style?: "default" | "cancel" | "destructive";
  onPress?: () => void;
}

/**
 * The system's alert: a title, one sentence, and buttons; without any, one that only closes it.
 * A touch beside it, or the back button, chooses "cancel" where there is one.
 */
export const showAlert = (title: string, message?: string, buttons?: AlertButton[]) => {
  const cancel = buttons?.find((button) => button.style === "cancel");
  Alert.alert(title, message, buttons, cancel && { cancelable: true, onDismiss: cancel.onPress });
};
