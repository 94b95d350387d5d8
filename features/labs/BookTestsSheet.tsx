/*
 * Collects the patient's details and a time for a set of chosen tests, then books them in one
 * request. All fields live in one form object, from which the checks and the request body are
 * built. The test type decides whether an address is required and sent or a visit to the center is
 * announced. A successful booking is confirmed with the server's number and total, then the form
 * is emptied and the caller told; after a failure the entries stay.
 */
import { useState } from "react";
import { daysFrom } from "@/domain/date";
import type { LabTestCatalogueItem, NewLabTestBooking } from "@/domain/lab";
import { wholeNumberIn } from "@/domain/number";
import { showAlert } from "@/platform/alert";
import { ask, withReason } from "@/platform/request";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Chips } from "@/widgets/kit/Chips";
import { Field } from "@/widgets/kit/Field";
import { Notice } from "@/widgets/kit/Notice";
import { PriceSummary } from "@/widgets/kit/PriceSummary";
import { Section } from "@/widgets/kit/Section";
import { Sheet } from "@/widgets/kit/Sheet";
import { useCheck } from "@/widgets/kit/useCheck";
import { AddressField } from "@/widgets/places/AddressField";
import { totalOf } from "./catalogue";

/**
 * The const assertion keeps the ids as the literals M, F and O instead of plain strings.
 */
const GENDERS = [
  { id: "M", label: "Male" },
  { id: "F", label: "Female" },
  { id: "O", label: "Other" },
] as const;

/**
 * Both the starting state and the source of the form's type. Age is text because it comes from a
 * field; it becomes a number only in the request.
 */
const EMPTY = {
  patientName: "",
  age: "",
  patientGender: undefined as NewLabTestBooking["patientGender"] | undefined,
  address: "",
  scheduledDate: "",
  scheduledTime: "",
};

interface Props {
  visible: boolean;
  testType: NewLabTestBooking["testType"];
  /**
   * These are what is sent and counted in the heading. Names, prices and the total on the sheet
   * come from items, which may be fewer: three ids with two known items give "Selected Tests (3)"
   * above two lines.
   */
  testIds: readonly string[];
  /** Those of them that the catalogue has. */
  items: readonly LabTestCatalogueItem[];
  onClose: () => void;
  onBooked: () => void;
}

/** Who the chosen tests are for, and when. What was typed stays until they are booked. */
export function BookTestsSheet({ visible, testType, testIds, items, onClose, onBooked }: Props) {
  const userId = useUserId();
  // Survives hiding through visible, as long as the parent keeps this component mounted.
  const [form, setForm] = useState(EMPTY);
  // Merges into the latest state, so two changes in quick succession don't undo each other.
  const change = (changes: Partial<typeof EMPTY>) => setForm((now) => ({ ...now, ...changes }));
  const { busy, send, keyFor } = useWork();
  const atHome = testType === "home_blood";
  const { patientName, age, patientGender, address, scheduledDate, scheduledTime } = form;
  // Each entry is a message while its field is empty and false once it is filled.
  const needed = {
    name: !patientName && "Please enter the name",
    age: !age && "Please enter the age",
    gender: !patientGender && "Please choose one",
    date: !scheduledDate && "Please enter a date",
    time: !scheduledTime && "Please enter a time",
  };
  // Leaves the address out on purpose of the general message: if only that is missing, passes gets
  // no text about filling all fields, and the address has its own message.
  const lacking = Object.values(needed).some(Boolean);
  // The address is demanded only for home collection, since its field isn't drawn otherwise.
  const check = useCheck({
    ...needed,
    address: atHome && !address && "Address is required for home collection",
  });

  const submit = () => {
    // Comes before the field checks, so an empty selection is reported first, whatever the form
    // holds.
    if (!testIds.length) return showAlert("Error", "Please select at least one test");
    if (!check.passes("Error", lacking ? "Please fill all required fields" : undefined)) return;
    // The assertion on patientGender holds because passes has already turned away a form without
    // one. An address typed earlier is left out when the tests are done at the center.
    const body: NewLabTestBooking = {
      userId: userId!,
      testType,
      testIds: [...testIds],
      patientName,
      patientAge: wholeNumberIn(age)!,
      patientGender: patientGender!,
      address: atHome ? address : undefined,
      scheduledDate,
      scheduledTime,
    };
    return send(
      async () => {
        // Everything after this line depends on the answer; if the request throws, neither the
        // alert nor the reset happens.
        const { booking } = await ask("POST /api/lab-tests/book", { body, key: keyFor(body) });
        const next = atHome
          ? "Our phlebotomist will visit your address."
          : "Please visit the diagnostic center on scheduled date.";
        // Number and total are taken from the booking that came back, not from the sum shown on
        // the sheet.
        showAlert(
          "Booking Confirmed!",
          `Booking #: ${booking.bookingNumber}\nTotal: ₹${booking.totalPrice}\n\n${next}`,
        );
        // Cleared only now, so the next booking starts blank.
        setForm(EMPTY);
        onBooked();
      },
      (error) => withReason("Failed to book tests", error),
      "Error booking tests:",
    );
  };

  // Closing is blocked while the request runs. The field errors come from check.at, whose names
  // must match the keys given to useCheck.
  return (
    <Sheet
      visible={visible}
      title="Book Lab Tests"
      onClose={onClose}
      closable={!busy}
      firm
      footer={<Button title="Confirm Booking" onPress={submit} busy={busy} />}
    >
      <Section title="Patient Details">
        <Field
          {...check.at("name")}
          required
          label="Patient Full Name"
          autoCapitalize="words"
          autoComplete="off"
          value={patientName}
          onChange={(patientName) => change({ patientName })}
        />
        <Field
          {...check.at("age")}
          required
          label="Age"
          inputMode="numeric"
          value={age}
          onChange={(age) => change({ age })}
        />
        <Chips
          {...check.at("gender")}
          required
          label="Gender"
          options={GENDERS}
          value={patientGender}
          onChange={(patientGender) => change({ patientGender })}
        />
        {atHome ? (
          <AddressField
            {...check.at("address")}
            required
            label="Complete Address for Home Collection"
            value={address}
            onChange={(address) => change({ address })}
          />
        ) : (
          <Notice icon="🏥" text="All of these tests are done at the diagnostic center." />
        )}
        <Field
          {...check.at("date")}
          required
          label="Date (YYYY-MM-DD)"
          placeholder={`e.g., ${daysFrom(new Date(), 2)[1]}`}
          value={scheduledDate}
          onChange={(scheduledDate) => change({ scheduledDate })}
        />
        <Field
          {...check.at("time")}
          required
          label="Time (HH:MM)"
          placeholder="e.g., 08:30"
          value={scheduledTime}
          onChange={(scheduledTime) => change({ scheduledTime })}
        />
      </Section>
      <Section title={`Selected Tests (${testIds.length})`}>
        <PriceSummary
          lines={items.map(({ name, price }) => ({ label: name, value: `₹${price}` }))}
          total={{ label: "Total", value: `₹${totalOf(items)}` }}
        />
      </Section>
    </Sheet>
  );
}
