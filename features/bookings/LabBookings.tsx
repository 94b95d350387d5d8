/*
 * Lists the lab bookings under a filter and opens one of them in a sheet. The bookings and the
 * filter belong to the caller; only the id of the opened booking is kept here. A change made in
 * the sheet goes up through onChange, and the new list then feeds both the cards and the sheet.
 */
import { router } from "expo-router";
import { useState } from "react";
import type { LabBooking } from "@/domain/lab";
import type { Load } from "@/services/load";
import { Button } from "@/widgets/kit/Button";
import { Chips } from "@/widgets/kit/Chips";
import { Empty, Loaded } from "@/widgets/kit/States";
import { BookingCard } from "./BookingCard";
import { LabBookingSheet } from "./LabBookingSheet";
import { FILTERS, type Filter, openReport, passes, reportOf, whenText } from "./texts";

interface Props {
  bookings: Load<LabBooking[]>;
  filter: Filter;
  onFilter: (filter: Filter) => void;
  onChange: (booking: LabBooking) => void;
}

export function LabBookings({ bookings, filter, onFilter, onChange }: Props) {
  const [openedId, setOpenedId] = useState<string>();
  // Looked up by id at each render, so the sheet shows the booking as it is now and not as it was
  // when tapped. The search goes through all bookings, not just the filtered ones, so a change of
  // status does not close the sheet. If the booking is gone from the list, the sheet goes too.
  const opened = bookings.data?.find(({ id }) => id === openedId);
  return (
    <>
      <Chips label="Show" hideLabel options={FILTERS} value={filter} onChange={onFilter} />
      <Loaded
        load={bookings}
        loading="Loading bookings..."
        failed="Your lab test bookings could not be loaded."
      >
        {(list) => {
          const shown = list.filter((booking) => passes(booking, filter));
          if (shown.length)
            return shown.map((booking) => (
              <LabVisit key={booking.id} booking={booking} onOpen={() => setOpenedId(booking.id)} />
            ));
          // Also reached when there are bookings but none passes the filter. The chips stand
          // outside Loaded, so another filter can still be chosen.
          return (
            <Empty
              icon="🧪"
              title="No bookings yet"
              text="Your lab test bookings will appear here"
              action={{ title: "Book Lab Test", onPress: () => router.push("/main/find-labs") }}
            />
          );
        }}
      </Loaded>
      {opened ? (
        <LabBookingSheet booking={opened} onChange={onChange} onClose={() => setOpenedId(undefined)} />
      ) : null}
    </>
  );
}

/**
 * The card opens the sheet, while the report button below it goes straight to the report. Its
 * label names the lab, which tells several such buttons apart.
 */
const LabVisit = ({ booking, onOpen }: { booking: LabBooking; onOpen: () => void }) => {
  const { bookingNumber, status, totalAmount, labName, patientName, scheduledDate, scheduledTimeSlot } =
    booking;
  const report = reportOf(booking);
  return (
    <BookingCard
      title={`#${bookingNumber}`}
      status={status}
      price={`₹${totalAmount}`}
      lines={[
        `🏢 ${labName}`,
        `👤 ${patientName}`,
        whenText(scheduledDate, scheduledTimeSlot),
        `🧪 ${booking.tests.length} test(s)`,
      ]}
      onPress={onOpen}
    >
      {report ? (
        <Button
          kind="soft"
          title="📄 View Report"
          label={`📄 View Report of ${labName}`}
          onPress={() => openReport(report)}
        />
      ) : null}
    </BookingCard>
  );
};
