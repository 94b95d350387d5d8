import { Alert, AppState } from "react-native";
import { type AlertButton, alertQueue } from "./alertQueue";

export type { AlertButton };

/**
 * The system's alert: a title, one sentence, and up to three buttons. By itself Android takes an alert away for the
 * next one, and loses what is raised while another app is in front.
 */
export const showAlert = alertQueue(async ({ title, message, buttons, wayOut }, gone) => {
  await inFront();
  const choose = (button?: AlertButton) => () => {
    button?.onPress?.();
    gone();
  };
  // Three stand below each other, the last one on top. As in a browser, the first comes first, and the way out last.
  const others = buttons.filter((button) => button !== wayOut);
  const ordered = buttons.length < 3 || !wayOut ? buttons : [wayOut, ...others.reverse()];
  const answering = ordered.map((button) => ({ ...button, onPress: choose(button) }));
  Alert.alert(title, message, answering, { cancelable: !!wayOut, onDismiss: choose(wayOut) });
});

const inFront = () =>
  new Promise<void>((resolve) => {
    if (AppState.currentState !== "background") return resolve();
    const coming = AppState.addEventListener("change", (state) => {
      if (state !== "active") return;
      coming.remove();
      resolve();
    });
  });
