/*
 * Shows everything about to be booked, collects the consents and sends the booking. The consents
 * and the WhatsApp number are written to the shared draft, so they outlive this step, while the
 * points discount is held here. The check turns the draft into messages beside the fields and
 * stops the sending while one stands. After that the request body is built from the draft, the
 * lab, the tests and the discount, and the server's answer is handed on to confirm.
 */
import { useState } from "react";
import { chargedPrice, labPrice } from "@/domain/lab";
import { isPhone, WRONG_PHONE } from "@/domain/phone";
import { ask } from "@/platform/request";
import { BookingSummary } from "@/widgets/booking/BookingSummary";
import { PointsRedemption } from "@/widgets/booking/PointsRedemption";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Notice } from "@/widgets/kit/Notice";
import { PhoneField } from "@/widgets/kit/PhoneField";
import { PriceSummary } from "@/widgets/kit/PriceSummary";
import { Screen } from "@/widgets/kit/Screen";
import { Tick } from "@/widgets/kit/Tick";
import { useCheck } from "@/widgets/kit/useCheck";
import { bookingOf } from "./booking";
import type { StepProps } from "./useLabBooking";

/**
 * Serves as the starting state and as the reset, so the discount and the points are always cleared
 * together.
 */
const none = { discount: 0, points: 0 };

/** All that will be booked, what points take off it, and what the person agrees to. */
export function ConsentStep({ booking }: StepProps) {
  // A booking with no recorded way of finding the lab is sent as lab_search.
  const { user, lab, method = "lab_search", tests, draft, change, here, go, work, confirm } = booking;
  const { whatsappConsent, whatsappNumber, digitalReportConsent, termsAccepted } = draft;
  const { collectionType, day, slot } = draft;
  // Held here, so that it goes with the step: whoever comes back may have chosen other tests.
  const [applied, setApplied] = useState(none);
  // The busy flag goes to the confirm button, send runs the request with its error texts, and
  // keyFor supplies the key that goes with the body.
  const { busy, send, keyFor } = work;
  // Worked out anew on each render from the tests, the lab and the collection type, so no stored
  // total can fall out of step with them.
  const { subtotal, fee, total } = labPrice(tests, lab, collectionType);
  // An entry is either a message or a falsy value that means all is well. The WhatsApp number
  // counts only with its consent: a blank or a few spaces asks for a number, a malformed one gives
  // WRONG_PHONE, and with the consent unticked even a bad number left in the draft does not block
  // the booking.
  const check = useCheck({
    terms: !termsAccepted && "Please accept the terms and conditions",
    digital: !digitalReportConsent && "Please consent to receive digital reports",
    whatsapp:
      whatsappConsent &&
      (whatsappNumber.trim() ? !isPhone(whatsappNumber) && WRONG_PHONE : "Please enter WhatsApp number"),
  });

  const submit = () => {
    // Without a lab this ends silently, before the check runs. The test also narrows lab for the
    // body built below.
    if (!lab || !check.passes()) return;
    // Spreading applied adds discount and points under those very names, both zero when no points
    // are used. Renaming a field of the state would therefore change what bookingOf receives.
    const body = bookingOf(draft, { userId: user?._id, lab, method, tests, here, ...applied });
    return send(
      async () => {
        // The key is drawn from the same body that is sent, so the two belong together. Confirm
        // runs only after the answer has arrived; a failed request skips it and the person stays
        // on this step with the draft intact.
        confirm((await ask("POST /api/labs/booking/create", { body, key: keyFor(body) })).booking);
      },
      "Failed to create booking",
      "Error creating booking:",
    );
  };

  // A fee of zero adds no line, so the summary does not show a charge of ₹0.
  const lines = [
    { label: "Subtotal", value: `₹${subtotal}` },
    ...(fee ? [{ label: "Home Collection Fee", value: `₹${fee}` }] : []),
  ];
  // Used only when there is a discount. The total then moves up among the lines, because the foot
  // of the summary shows the final amount: a total of ₹550 with ₹50 off ends in ₹500. The const
  // assertion keeps the tone as the literal "good", which would otherwise widen to string.
  const reduced = [
    ...lines,
    { label: "Total", value: `₹${total}` },
    { label: "Points Discount", value: `-₹${applied.discount}`, tone: "good" as const },
  ];
  return (
    <Screen
      title="Review & Consent"
      onBack={() => go("patient_info")}
      footer={<Button title={`Confirm Booking ₹${total}`} onPress={submit} busy={busy} />}
    >
      <BookingSummary
        rows={[
          ["Lab", lab?.displayName || lab?.name],
          ["Patient", draft.name],
          ["Collection", collectionType === "home_collection" ? "Home Collection" : "Lab Visit"],
          ["Date & Time", `${day} | ${slot}`],
        ]}
      />
      <Card title="Tests Selected">
        {tests.map((test) => (
          <Fact key={test.testId} label={test.testName} value={`₹${chargedPrice(test)}`} />
        ))}
        <PriceSummary
          lines={applied.discount ? reduced : lines}
          total={
            applied.discount
              ? { label: "Final Amount", value: `₹${total - applied.discount}` }
              : { label: "Total", value: `₹${total}` }
          }
        />
      </Card>
      {user ? (
        <PointsRedemption
          userId={user._id}
          bookingAmount={total}
          onDiscountApplied={(discount, points) => setApplied({ discount, points })}
          onDiscountRemoved={() => setApplied(none)}
        />
      ) : null}
      <Card title="Consent & Authorization">
        <Tick
          {...check.at("digital")}
          label="I consent to receive my lab reports digitally through this app *"
          value={digitalReportConsent}
          onChange={(digitalReportConsent) => change({ digitalReportConsent })}
        />
        <Tick
          label="💬 Send my reports via WhatsApp"
          value={whatsappConsent}
          onChange={(whatsappConsent) => change({ whatsappConsent })}
        />
        {whatsappConsent ? (
          <PhoneField
            {...check.at("whatsapp")}
            required
            label="WhatsApp Number"
            placeholder="WhatsApp Number"
            value={whatsappNumber}
            onChange={(whatsappNumber) => change({ whatsappNumber })}
          />
        ) : null}
        <Tick
          {...check.at("terms")}
          label="I accept the Terms & Conditions and Privacy Policy *"
          value={termsAccepted}
          onChange={(termsAccepted) => change({ termsAccepted })}
        />
      </Card>
      <Notice icon="ℹ️" text="Payment will be collected at the time of sample collection" />
    </Screen>
  );
}
