import { type AlertButton, alertQueue } from "./alertQueue";
import { browserFont, color, fontSize, radius, space, touchSize } from "./theme";

/** Grows with the browser's text. */
const rem = (size: number) => `${size / 16}rem`;

const element = <K extends keyof HTMLElementTagNameMap>(
  name: K,
  style: Partial<CSSStyleDeclaration>,
  text?: string,
) => {
  const made = document.createElement(name);
  Object.assign(made.style, style);
  if (text) made.textContent = text;
  return made;
};

/** A dialog in the browser's top layer: above open sheets, and untouched by a change of route. */
export const showAlert = alertQueue(({ title, message, buttons, wayOut }, gone) => {
  const dialog = element("dialog", {
    border: "none",
    borderRadius: `${radius.sheet}px`,
    padding: `${space.xxl}px ${space.xxl}px ${space.s}px`,
    width: "min(320px, calc(100vw - 96px))",
    color: color.ink,
    background: color.card,
    // As the toolkit writes all other texts.
    fontFamily: browserFont,
    boxShadow: "0 12px 40px rgba(22, 32, 42, 0.35)",
  });
  dialog.className = "alert";
  dialog.setAttribute("role", "alertdialog");
  dialog.setAttribute("aria-label", title);

  const close = (button?: AlertButton) => {
    dialog.close();
    dialog.remove();
    button?.onPress?.();
    gone();
  };

  dialog.append(element("h2", { margin: "0 0 8px", fontSize: rem(fontSize.lead) }, title));
  if (message) {
    const look = { margin: "0", fontSize: rem(fontSize.body), lineHeight: "1.5", whiteSpace: "pre-line" };
    const sentence = element("p", look, message);
    sentence.id = "alert-message";
    dialog.setAttribute("aria-describedby", sentence.id);
    dialog.append(sentence);
  }

  const stacked = buttons.length > 2 || buttons.some((button) => button.text.length > 14);
  const row = element("div", {
    display: "flex",
    flexDirection: stacked ? "column" : "row",
    alignItems: stacked ? "stretch" : "center",
    justifyContent: "flex-end",
    gap: `${space.s}px`,
    margin: `${space.m}px -${space.m}px 0 0`,
  });
  // One below the other, the way out comes last: whoever is in a hurry reads the first.
  const waysOut = buttons.filter(({ style }) => style === "cancel");
  const ordered = stacked ? [...buttons.filter((button) => !waysOut.includes(button)), ...waysOut] : buttons;
  for (const button of ordered) {
    const control = element(
      "button",
      {
        minHeight: `${touchSize}px`,
        minWidth: `${touchSize}px`,
        padding: `0 ${space.m}px`,
        border: "none",
        borderRadius: `${radius.small}px`,
        background: "transparent",
        font: "inherit",
        fontSize: rem(fontSize.body),
        fontWeight: button.style === "cancel" ? "500" : "700",
        color: button.style === "destructive" ? color.emergency : color.action,
        cursor: "pointer",
        textAlign: stacked ? "right" : "center",
      },
      button.text,
    );
    control.onclick = () => close(button);
    // A key that is still held down must not choose what lies first now.
    control.autofocus = button === buttons[0];
    row.append(control);
  }
  dialog.append(row);

  dialog.addEventListener("cancel", (event) => {
    event.preventDefault();
    if (wayOut) close(wayOut);
  });
  // An open sheet listens for Escape too and must not close along with the alert.
  dialog.addEventListener("keydown", (event) => event.stopPropagation());
  document.body.append(dialog);
  dialog.showModal();
});
