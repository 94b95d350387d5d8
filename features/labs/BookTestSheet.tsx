/*
 * Takes a booking for one test at one lab and sends it. The collection type steers the rest: it
 * sets the total, decides whether an address is asked for, and picks which address is sent. Day
 * and hour must be chosen before the confirm button works, and the address is checked on submit.
 * After a successful request the caller hears of it through onBooked.
 */
import { useState } from "react";
import { chargedPrice, type Lab, type LabBookTestRequest, labPrice, type RateCardEntry } from "@/domain/lab";
import { displayName } from "@/domain/user";
import { ask } from "@/platform/request";
import { useWork } from "@/services/work";
import { useAuthStore } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { DayStrip } from "@/widgets/kit/DayStrip";
import { Fact } from "@/widgets/kit/Fact";
import { Sheet } from "@/widgets/kit/Sheet";
import { Slots } from "@/widgets/kit/Slots";
import { Tiles } from "@/widgets/kit/Tiles";
import { useCheck } from "@/widgets/kit/useCheck";
import { AddressField } from "@/widgets/places/AddressField";
import { comingDays } from "./booking";
import { HOURS } from "./diagnosticCentres";

interface Props {
  lab: Lab;
  test: RateCardEntry;
  onClose: () => void;
  onBooked: () => void;
}

/** Books one test at a lab: where, on which day, at what time. */
export function BookTestSheet({ lab, test, onClose, onBooked }: Props) {
  const user = useAuthStore((state) => state.user);
  const { homeCollectionAvailable, centerVisitAvailable } = test;
  // Home collection is preselected where the test offers it, otherwise the visit to the center.
  const [collectionType, setCollectionType] = useState<LabBookTestRequest["collectionType"]>(
    homeCollectionAvailable ? "home_collection" : "center_visit",
  );
  // The user's own address is just a first suggestion; later edits stay in this sheet.
  const [address, setAddress] = useState(user?.address ?? "");
  // Worked out again on each render, so the check below compares the choice with the current list.
  const days = comingDays();
  const [chosenDay, setDay] = useState("");
  // A form that lay open overnight may hold a day that is over.
  const day = days.includes(chosenDay) ? chosenDay : "";
  const [hour, setHour] = useState<(typeof HOURS)[number]>();
  const { busy, send, keyFor, isShown } = useWork();
  const atHome = collectionType === "home_collection";
  // Depends on the collection type, so switching the tile changes the amount on the button and in
  // the request. The price in the card is that of the test alone.
  const { total } = labPrice([test], lab, collectionType);
  // A missing or zero fee adds nothing to the tile; a fee of 50 adds a second line, "+₹50".
  const fee = lab.homeCollectionFee ? `\n+₹${lab.homeCollectionFee}` : "";
  // The check yields false for a center visit, so a blank address can't block one. Spaces alone
  // count as blank.
  const check = useCheck({ address: atHome && !address.trim() && "Please enter collection address" });

  const submit = () => {
    // Day and hour are tested here as well as on the button, which also narrows hour from
    // undefined for the body below.
    if (!day || !hour || !check.passes()) return;
    // For a center visit the lab's address is sent, not whatever was typed before switching.
    const body: LabBookTestRequest = {
      userId: user?._id,
      patientName: displayName(user) || "Patient",
      patientPhone: user?.phone,
      labId: lab.id,
      labName: lab.name,
      tests: [{ testId: test.testId, testName: test.testName, price: chargedPrice(test) }],
      collectionType,
      scheduledDate: day,
      scheduledTimeSlot: hour,
      totalAmount: total,
      address: atHome ? address : lab.address,
    };
    return send(
      async () => {
        // A failed request throws here, so onBooked is not reached and the form keeps its entries.
        await ask("POST /api/labs/book-test", { body, key: keyFor(body) });
        // Asked after the wait, because the sheet may have gone in the meantime.
        if (isShown()) onBooked();
      },
      "Failed to book the test. Please try again.",
      "Booking error:",
    );
  };

  // While the request runs, neither the sheet nor Cancel can be used to close it.
  return (
    <Sheet
      title="Book Lab Test"
      onClose={onClose}
      closable={!busy}
      footer={
        <>
          <Button
            title={`Confirm Booking — ₹${total}`}
            onPress={submit}
            disabled={!day || !hour}
            busy={busy}
          />
          <Button kind="plain" title="Cancel" onPress={onClose} disabled={busy} />
        </>
      }
    >
      <Card>
        <Fact label="Test:" value={test.testName} />
        <Fact label="Lab:" value={lab.name} />
        <Fact strong label="Price:" value={`₹${chargedPrice(test)}`} />
      </Card>
      {homeCollectionAvailable || centerVisitAvailable ? (
        <Tiles
          label="Collection Type"
          options={[
            ...(centerVisitAvailable
              ? [{ id: "center_visit" as const, icon: "🏥", label: "Center Visit" }]
              : []),
            ...(homeCollectionAvailable
              ? [{ id: "home_collection" as const, icon: "🏠", label: `Home Collection${fee}` }]
              : []),
          ]}
          value={collectionType}
          onChange={setCollectionType}
        />
      ) : null}
      {atHome ? (
        <AddressField
          {...check.at("address")}
          required
          label="Collection Address"
          placeholder="Enter full address for sample collection"
          value={address}
          onChange={setAddress}
        />
      ) : null}
      <DayStrip label="Select Date" options={days} value={day} onChange={setDay} />
      <Slots label="Select Time Slot" columns={2} options={HOURS} value={hour} onChange={setHour} />
    </Sheet>
  );
}
