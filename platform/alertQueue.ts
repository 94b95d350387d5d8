export interface AlertButton {
  text: string;
  style?: "default" | "cancel" | "destructive";
  onPress?: () => void;
}

interface Question {
  title: string;
  message?: string;
  buttons: AlertButton[];
  /** What the back button or the Escape key chooses; nothing where the person has to decide. */
  wayOut?: AlertButton;
}

/**
 * What phones and browsers have in common: an alert without buttons has one that only closes it, and alerts wait for
 * one another. `show` calls `gone` when its question is answered.
 */
export const alertQueue = (show: (question: Question, gone: () => void) => void) => {
  const waiting: Question[] = [];
  let open = false;
  const next = () => {
    const question = waiting.shift();
    open = !!question;
    if (question) show(question, next);
  };
  return (title: string, message?: string, buttons: AlertButton[] = []) => {
    const choices = buttons.length ? buttons : [{ text: "OK" }];
    const wayOut =
      choices.find(({ style }) => style === "cancel") ?? (choices.length === 1 ? choices[0] : undefined);
    waiting.push({ title, message, buttons: choices, wayOut });
    if (!open) next();
  };
};
