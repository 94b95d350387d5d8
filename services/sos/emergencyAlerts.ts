import { showAlert } from "@/platform/alert";
import { dial } from "@/platform/links";
import { openCase } from "../navigation";

/** Opens the dialler; a device that cannot dial shows the number. */
export const triggerLocalEmergencyCall = (number = "112") => {
  dial(number, { title: "Emergency", message: `Please call ${number} for emergency services` });
};

/** The way that works without the app, as a button of an alert. */
export const call112 = {
  text: "Call 112",
  style: "destructive",
  onPress: () => triggerLocalEmergencyCall(),
} as const;

/** What went wrong, with the way that works without the app. */
export const tellToCall = (title: string, message: string, ok = "OK") =>
  showAlert(title, message, [{ text: ok, style: "cancel" }, call112]);

export const tellToSignIn = () =>
  tellToCall(
    "Please Sign In",
    "Your emergency request goes out as soon as you have signed in. If you need help now, call 112.",
    "Sign In",
  );

/** For a person who is not waiting at the sheet any more. */
export const tellSent = (caseId: string) =>
  showAlert("Emergency Request Sent", "Your emergency request has been sent. Help is on the way!", [
    { text: "OK", style: "cancel" },
    { text: "View Case", onPress: () => openCase(caseId) },
  ]);

export const tellNotSent = (timestamp: number) => {
  const time = new Date(timestamp).toLocaleTimeString("en-IN", { hour: "numeric", minute: "2-digit" });
  tellToCall(
    "Emergency Request Not Sent",
    `Your emergency request from ${time} could not be sent. If you still need help, please call 112.`,
  );
};
