import { showAlert } from "@/platform/alert";
import { call, detailOf } from "@/platform/request";
import type { useSteps } from "./steps";

const RESEND_AFTER = 60_000;

/** What every sign-in with a phone number has. */
interface SignIn extends Pick<ReturnType<typeof useSteps>, "busy" | "run"> {
  phone: string;
  set(changes: { resendAt: number }): void;
  show(step: "otp"): void;
}

export function sendCode({ phone, busy, run, set, show }: SignIn) {
  if (busy) return;
  if (phone.length < 10) return showAlert("Invalid Phone", "Please enter a valid 10-digit phone number");
  run(
    async (signal) => {
      await call("POST /api/auth/send-otp", { body: { phone }, signal });
      set({ resendAt: Date.now() + RESEND_AFTER });
      show("otp");
    },
    (error) => showAlert("Error", detailOf(error, "Failed to send OTP")),
  );
}
