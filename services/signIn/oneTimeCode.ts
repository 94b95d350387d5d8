import { showAlert } from "@/platform/alert";
import { call, detailOf, RequestError, reasonOf, withReason } from "@/platform/request";
import type { useSteps } from "./steps";

const RESEND_AFTER = 60_000;

/** What every sign-in with a phone number has. */
interface SignIn extends Pick<ReturnType<typeof useSteps>, "busy" | "run"> {
  phone: string;
  otp: string;
  set(changes: { resendAt: number }): void;
  show(step: "otp"): void;
}

export function sendCode({ phone, busy, run, set, show }: Omit<SignIn, "otp">) {
  if (busy) return;
  if (phone.length < 10) return showAlert("Invalid Phone", "Please enter a valid 10-digit phone number");
  run(
    async (signal) => {
      await call("POST /api/auth/send-otp", { body: { phone }, signal });
      set({ resendAt: Date.now() + RESEND_AFTER });
      show("otp");
    },
    (error) => showAlert("Error", detailOf(error, withReason("Failed to send OTP", error))),
  );
}

/** `signIn` sends the code, and leads on whoever it belongs to. */
export function checkCode(
  { busy, otp, run, set }: Pick<SignIn, "busy" | "otp" | "run" | "set">,
  signIn: (signal: AbortSignal) => Promise<void>,
) {
  if (busy) return;
  if (otp.length < 4) return showAlert("Invalid OTP", "Please enter a valid OTP");
  run(signIn, (error) => {
    console.error("Login error:", error);
    // The code can be spent although its answer was lost: a new one is to be had at once.
    if (error instanceof RequestError && !error.status) set({ resendAt: 0 });
    showAlert("Error", reasonOf(error, "Invalid OTP"));
  });
}
