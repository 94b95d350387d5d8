/*
 * Lets a person type a pincode and tells them whether at-home services reach it. A check first
 * hands the pincode to the shared availability service, then reads the answer for it; the alert
 * that follows calls the host back when its button is pressed.
 */
import { useState } from "react";
import { showAlert } from "@/platform/alert";
import { read } from "@/platform/request";
import { useServiceAvailability } from "@/services/serviceAvailability";
import { useWork } from "@/services/work";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Field } from "@/widgets/kit/Field";

interface Props {
  /**
   * Runs on "Continue" in the alert, not as soon as the answer is in.
   */
  onOffered: () => unknown;
  /** What becomes of a page that only waited for the pincode. */
  onMissing?: () => unknown;
}

/** Tries another pincode than the one that was found. It counts from then on. */
export function PincodeCheck({ onOffered, onMissing }: Props) {
  const { setManualPincode } = useServiceAvailability();
  const [pincode, setPincode] = useState("");
  const { busy, run, isShown } = useWork();

  const check = () =>
    run(async () => {
      try {
        // Length is all the button checks, so six characters that are no pincode can get this far;
        // a falsy result ends the check before availability is read.
        if (!(await setManualPincode(pincode)))
          return showAlert("Invalid Pincode", "Please enter a valid 6-digit pincode");
        const { available, services, city } = await read("GET /api/service-availability/:pincode", {
          pincode,
        });
        // The person may have left during the wait; then neither an alert nor a callback follows.
        if (!isShown()) return;
        // `available` alone is not enough: `available: true` without `pathology: true` ends in
        // "Not Yet Available".
        if (available && services?.pathology === true)
          showAlert("Services Available!", `At-home services are available in ${city || "your area"}!`, [
            { text: "Continue", onPress: () => void onOffered() },
          ]);
        else
          showAlert(
            "Not Yet Available",
            `Sorry, at-home services are not yet available in pincode ${pincode}. We'll notify you when we launch!`,
            [{ text: "OK", onPress: () => void onMissing?.() }],
          );
      } catch (error) {
        console.error("Error checking pincode:", error);
        if (isShown()) showAlert("Error", "Failed to check service availability. Please try again.");
      }
    });

  return (
    <Card title="Check service availability">
      <Field
        label="Enter your pincode to check if services are available"
        placeholder="Enter 6-digit pincode"
        inputMode="numeric"
        maxLength={6}
        value={pincode}
        onChange={setPincode}
      />
      <Button kind="soft" title="Check" onPress={check} busy={busy} disabled={pincode.length < 6} />
    </Card>
  );
}
