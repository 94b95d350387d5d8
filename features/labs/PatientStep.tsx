/*
 * Collects the patient, the collection address, the day and the time slot into the booking's
 * shared draft, and lets the person go on to consent only when the checks pass. Nothing is kept
 * locally: each field writes a partial change to the draft. The chosen patient type decides
 * whether a family list or a recipient form stands above the common fields. Both fill those same
 * fields, which can still be edited afterwards, so switching the type has to clear whatever
 * belonged to the previous patient.
 */
import { digitsOf, isPhone, WRONG_PHONE } from "@/domain/phone";
import { GENDERS } from "@/domain/profile";
import { displayName } from "@/domain/user";
import { useDependents } from "@/services/dependents";
import { BookingRecipientSelector } from "@/widgets/booking/BookingRecipientSelector";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { DayStrip } from "@/widgets/kit/DayStrip";
import { Field } from "@/widgets/kit/Field";
import { Grid } from "@/widgets/kit/Grid";
import { PhoneField } from "@/widgets/kit/PhoneField";
import { Radios } from "@/widgets/kit/Radios";
import { Screen } from "@/widgets/kit/Screen";
import { Slots } from "@/widgets/kit/Slots";
import { Failed } from "@/widgets/kit/States";
import { Tiles } from "@/widgets/kit/Tiles";
import { useCheck } from "@/widgets/kit/useCheck";
import { AddressField } from "@/widgets/places/AddressField";
import { comingDays, type Draft, patientOf, told } from "./booking";
import type { StepProps } from "./useLabBooking";

/**
 * The ids are the draft's patientType values, so they can be compared with it and stored in it
 * directly.
 */
const PATIENTS = [
  { id: "self", icon: "👤", label: "Self" },
  { id: "dependent", icon: "👨‍👩‍👧", label: "Family" },
  { id: "someone_else", icon: "👥", label: "Others" },
] as const;

/**
 * Six slots of two hours without gaps, from 06:00 to 18:00. The literal types let a chosen one go
 * straight into the draft's slot.
 */
const SLOTS = [
  "06:00-08:00",
  "08:00-10:00",
  "10:00-12:00",
  "12:00-14:00",
  "14:00-16:00",
  "16:00-18:00",
] as const;

/** Who the tests are for, where they are taken and when. */
export function PatientStep({ booking }: StepProps) {
  const { user, draft, change, go } = booking;
  const { patientType, collectionType, name, age, gender, phone, address, day, slot } = draft;
  const atHome = collectionType === "home_collection";
  // Each rule gives either false or the message to show. A phone may be left empty but not be
  // wrong, and an address is asked for only when samples are taken at home. The day is compared
  // with the days on offer now, so one chosen before midnight fails once it is no longer ahead.
  // Age and gender are not checked.
  const check = useCheck({
    name: !name.trim() && "Please enter patient name",
    phone: !!phone && !isPhone(phone) && WRONG_PHONE,
    day: !comingDays().includes(day) && "Please select a date",
    slot: !slot && "Please select a time slot",
    address: atHome && !address.trim() && "Please enter collection address",
  });

  const choose = (next: Draft["patientType"]) => {
    // A second tap on the same one takes away nothing that was filled in.
    if (next === patientType) return;
    // Going back to self restores the name and phone of the account; any other type starts with
    // both empty.
    const patient = next === "self" ? patientOf(user) : { name: "", phone: "" };
    // Leaving the family type drops the member's id. Age and gender then go too, but only if a
    // member had been chosen: what was typed by hand under self survives a switch to somebody
    // else.
    const dependentId = next === "dependent" ? draft.dependentId : undefined;
    // What a member of the family filled in goes with them: the normal ranges depend on it.
    const person = draft.dependentId && !dependentId ? { age: "", gender: "" } : {};
    // So does somebody else's address: nobody should look for the next patient there.
    const home = address && address === draft.recipient?.address ? { address: "" } : {};
    // The position belonged to the recipient's address. Without it, bookingOf falls back to the
    // phone's own position.
    const place = undefined;
    // Place, dependentId and recipient are passed even when undefined, because a key left out
    // would keep its old value. A cleared recipient also lets the next one start afresh.
    change({ ...patient, ...person, ...home, place, patientType: next, dependentId, recipient: undefined });
  };

  return (
    <Screen
      title="Patient Details"
      onBack={() => go("tests")}
      footer={<Button title="Continue to Consent" onPress={() => check.passes() && go("consent")} />}
    >
      <Tiles label="Booking For" columns={3} options={PATIENTS} value={patientType} onChange={choose} />
      {patientType === "someone_else" ? <Others booking={booking} /> : null}
      {patientType === "dependent" ? <Family booking={booking} /> : null}
      <Card title="Patient Information">
        <Field
          {...check.at("name")}
          required
          label="Full Name"
          placeholder="Enter patient name"
          autoCapitalize="words"
          autoComplete="off"
          value={name}
          onChange={(name) => change({ name })}
        />
        <Grid columns={2}>
          <Field
            label="Age"
            placeholder="Age"
            inputMode="numeric"
            value={age}
            onChange={(text) => change({ age: digitsOf(text).slice(0, 3) })}
          />
          <Slots
            label="Gender"
            columns={3}
            options={GENDERS.map((id) => ({ id, label: id.charAt(0), spoken: id }))}
            value={gender}
            onChange={(gender) => change({ gender })}
          />
        </Grid>
        <PhoneField
          {...check.at("phone")}
          label="Phone Number"
          placeholder="Enter phone number"
          value={phone}
          onChange={(phone) => change({ phone })}
        />
        {atHome ? (
          <AddressField
            {...check.at("address")}
            required
            label="Collection Address"
            placeholder="Enter full address for sample collection"
            value={address}
            onChange={(address) => change({ address })}
          />
        ) : null}
      </Card>
      <Card title="Schedule Collection">
        <DayStrip
          {...check.at("day")}
          required
          label="Select Date"
          options={comingDays()}
          value={day}
          onChange={(day) => change({ day })}
        />
        <Slots
          {...check.at("slot")}
          required
          label="Select Time Slot"
          columns={3}
          options={SLOTS}
          value={slot}
          onChange={(slot) => change({ slot })}
        />
      </Card>
    </Screen>
  );
}

/** A member of the family, whose details fill the form. */
function Family({ booking: { user, draft, change } }: StepProps) {
  // While loading or after a failure there are no members, so the radio list stays away; a failure
  // is told above it.
  const family = useDependents(user?._id);
  const members = family.data ?? [];
  const select = (id: string) => {
    // The ids offered below come from this same array, so the search finds its member.
    const { fullName, age, gender } = members.find(({ _id }) => _id === id)!;
    // The draft keeps age as text: 7 becomes "7" and a missing age becomes "", not "undefined".
    // Phone is left alone, so the one typed for the patient stays.
    change({ dependentId: id, name: fullName, age: `${age ?? ""}`, gender: gender ?? "" });
  };
  return (
    <>
      <Failed load={family} text="Your family members could not be loaded." />
      {members.length ? (
        <Radios
          label="Select Family Member"
          options={members.map(({ _id, fullName, relationship }) => ({
            id: _id,
            label: fullName,
            note: relationship,
          }))}
          value={draft.dependentId}
          onChange={select}
        />
      ) : null}
    </>
  );
}

/** Somebody else, whom the form then names. */
const Others = ({ booking: { user, here, draft, change } }: StepProps) => (
  <Card>
    <BookingRecipientSelector
      title="Booking for Someone Else"
      subtitle="Enter recipient details and location for home collection"
      userLocation={here}
      userName={displayName(user)}
      userPhone={user?.phone}
      before={draft.recipient}
      onRecipientChange={(recipient) => {
        // It is said again whenever the step is shown.
        if (JSON.stringify(recipient) !== JSON.stringify(draft.recipient))
          change(told(recipient, draft.recipient));
      }}
    />
  </Card>
);
