/*
 * Collects a person, a place, a day, an hour and, for a home visit, an address, and books the
 * vaccination. The form lives in local state that starts fresh whenever VaccinationScreen mounts
 * the sheet. submitSchedule runs the check first and then sends the request through useWork, whose
 * busy flag also blocks closing and the second button meanwhile. The parent hears of it through
 * onBooked or onTaken.
 */
import { useState } from "react";
import { dayOf, timeText } from "@/domain/date";
import type { VaccinationFamilyMember, VaccinationScheduleRequest } from "@/domain/vaccination";
import type { VaccineCatalogueEntry } from "@/domain/vaccines";
import { showAlert } from "@/platform/alert";
import { ask } from "@/platform/request";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Chips } from "@/widgets/kit/Chips";
import { DateField } from "@/widgets/kit/DateField";
import { Notice } from "@/widgets/kit/Notice";
import { Row } from "@/widgets/kit/Row";
import { Sheet } from "@/widgets/kit/Sheet";
import { Slots } from "@/widgets/kit/Slots";
import { Tiles } from "@/widgets/kit/Tiles";
import { useCheck } from "@/widgets/kit/useCheck";
import { AddressField } from "@/widgets/places/AddressField";
import { HowOften } from "./VaccineFacts";

/**
 * The ids are the values of scheduleType that the request carries, and as const keeps them literal
 * so that they fit its type.
 */
const PLACES = [
  { id: "home", icon: "🏠", label: "At Home" },
  { id: "center", icon: "🏥", label: "Nearest Center" },
] as const;

/**
 * Padded to two digits: 9 gives "09:00" and 14 gives "14:00"; there is no slot at 13. The text is
 * both the slot's id and the scheduleTime that is sent.
 */
const HOURS = [9, 10, 11, 12, 14, 15, 16, 17, 18].map((hour) => `${`${hour}`.padStart(2, "0")}:00`);

export interface Chosen {
  vaccine: VaccineCatalogueEntry;
  /** For whom: "self" or the id of somebody of the family. */
  member: string;
}

interface Props extends Chosen {
  family: readonly VaccinationFamilyMember[];
  /**
   * Asked about whoever is picked in the sheet at the moment, so the Already Taken button can come
   * and go as the choice changes.
   */
  isTaken: (member: string) => boolean;
  onClose: () => void;
  onBooked: () => void;
  onTaken: (member: string) => void;
}

/** Books a vaccination for the user or somebody of the family. */
export function ScheduleSheet({ vaccine, member, family, isTaken, onClose, onBooked, onTaken }: Props) {
  const userId = useUserId();
  const [scheduleFor, setScheduleFor] = useState(member);
  const [scheduleType, setScheduleType] = useState<VaccinationScheduleRequest["scheduleType"]>("home");
  const [day, setDay] = useState("");
  const [time, setTime] = useState("");
  const [address, setAddress] = useState("");
  const { busy, send, keyFor, isShown } = useWork();

  const now = new Date();
  // Only today has hours that are over. parseInt stops at the colon, so "10:00" gives 10; at 10:30
  // the slots of 9 and 10 are over and 11 is open. The running hour counts as over even at 10:00
  // sharp.
  const isOver = (hour: string) => day === dayOf(now) && Number.parseInt(hour, 10) <= now.getHours();
  // Each entry is false or the sentence to show. The time is tested with isOver again because an
  // hour picked for tomorrow stays in state when the day is changed to today. A visit to a center
  // needs no address.
  const check = useCheck({
    day: !day && "Please choose a day",
    time: (!time || isOver(time)) && "Please choose a time",
    address: scheduleType === "home" && !address.trim() && "Please enter the address",
  });

  const submitSchedule = () => {
    if (!check.passes("Error", "Please fill all required fields")) return;
    // This request wants null for the user, so "self" is translated here; mark-taken in
    // VaccinationScreen sends "self" as it is.
    const body: VaccinationScheduleRequest = {
      userId: userId!,
      vaccineId: vaccine.id,
      vaccineName: vaccine.name,
      scheduleType,
      scheduleDate: day,
      scheduleTime: time,
      address,
      forMemberId: scheduleFor === "self" ? null : scheduleFor,
    };
    return send(
      async () => {
        const { booking } = await ask("POST /api/vaccination/schedule", { body, key: keyFor(body) });
        showAlert("Success", `Vaccination scheduled!\n\nBooking #: ${booking.bookingNumber}`);
        // The alert comes in any case; onBooked, which closes the sheet and refreshes the records
        // in VaccinationScreen, depends on isShown.
        if (isShown()) onBooked();
      },
      "Failed to schedule vaccination",
      "Error scheduling vaccination:",
    );
  };

  return (
    <Sheet
      firm
      title="Schedule Vaccination"
      onClose={onClose}
      closable={!busy}
      footer={
        <>
          <Button title="Confirm Booking" onPress={submitSchedule} busy={busy} />
          {isTaken(scheduleFor) ? null : (
            <Button kind="plain" title="Already Taken" disabled={busy} onPress={() => onTaken(scheduleFor)} />
          )}
        </>
      }
    >
      <Row kind="heading" title={vaccine.name} subtitle={vaccine.protects}>
        <HowOften {...vaccine} />
      </Row>
      {vaccine.criticality === "emergency" ? (
        <Notice
          tone="emergency"
          icon="🚨"
          title="After a bite, do not wait for an appointment"
          text="Wash the wound with soap under running water for 15 minutes and go to a hospital today."
        />
      ) : null}
      <Chips
        label="Schedule For"
        options={[
          { id: "self", label: "Myself" },
          ...family.map(({ _id, memberName }) => ({ id: _id, label: memberName })),
        ]}
        value={scheduleFor}
        onChange={setScheduleFor}
      />
      <Tiles label="Location Type" options={PLACES} value={scheduleType} onChange={setScheduleType} />
      <DateField {...check.at("day")} required label="Date" min={dayOf(now)} value={day} onChange={setDay} />
      <Slots
        {...check.at("time")}
        required
        label="Time"
        columns={3}
        options={HOURS.map((hour) => ({ id: hour, label: timeText(hour), taken: isOver(hour) }))}
        value={time}
        onChange={setTime}
      />
      {scheduleType === "home" ? (
        <AddressField
          {...check.at("address")}
          required
          label="Address"
          placeholder="Enter complete address"
          value={address}
          onChange={setAddress}
        />
      ) : null}
    </Sheet>
  );
}
