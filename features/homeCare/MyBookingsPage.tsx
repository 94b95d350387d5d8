/*
 * Lists a person's at-home bookings under three tabs and lets them be moved or cancelled. One
 * request brings the bookings of all statuses, and the chosen tab merely filters them, so
 * switching tabs changes no request parameter. A card puts its booking into moved or cancelled,
 * which opens the matching sheet; the sheet's onDone then refreshes the list.
 */
import { router } from "expo-router";
import { useState } from "react";
import type { AtHomeBooking, AtHomeBookingStatus } from "@/domain/atHome";
import { showAlert } from "@/platform/alert";
import { useAnswer } from "@/services/load";
import { useUserId } from "@/stores/auth";
import { Screen } from "@/widgets/kit/Screen";
import { Empty, type EmptyProps, Loaded } from "@/widgets/kit/States";
import { Tabs } from "@/widgets/kit/Tabs";
import { BookingCard } from "./BookingCard";
import { CancelSheet } from "./CancelSheet";
import { RescheduleSheet } from "./RescheduleSheet";

const TABS = [
  { id: "upcoming", label: "Upcoming" },
  { id: "completed", label: "Completed" },
  { id: "cancelled", label: "Cancelled" },
] as const;
type Tab = (typeof TABS)[number]["id"];

/**
 * Decides which statuses each tab shows. The Record type demands an entry for every tab, but not
 * for every status: a status named in no list would appear under no tab, so a new one has to be
 * added here too.
 */
const STATUSES: Record<Tab, readonly AtHomeBookingStatus[]> = {
  upcoming: ["PENDING", "CONFIRMED", "IN_PROGRESS"],
  completed: ["COMPLETED"],
  cancelled: ["CANCELLED"],
};

/** The care at home that a person has booked. */
export function MyBookingsPage() {
  const userId = useUserId();
  const bookings = useAnswer(
    "GET /api/at-home-care/bookings/:userId",
    { userId },
    { take: "bookings", doing: "fetching bookings" },
  );
  const [tab, setTab] = useState<Tab>("upcoming");
  // The booking itself serves as the open flag: undefined means that the sheet is closed.
  const [moved, setMoved] = useState<AtHomeBooking>();
  const [cancelled, setCancelled] = useState<AtHomeBooking>();
  /** Kept for the next time, until something was cancelled. */
  const [reason, setReason] = useState("");

  // Asks first and sends nothing itself; "Yes, Cancel" just opens the CancelSheet. A serviceType
  // such as "advanced-care" is read out as "advanced care"; replace with a string changes the
  // first hyphen only.
  const askToCancel = (booking: AtHomeBooking) =>
    showAlert(
      "Cancel Booking",
      `Are you sure you want to cancel this ${booking.serviceType.replace("-", " ")} booking?`,
      [
        { text: "No", style: "cancel" },
        { text: "Yes, Cancel", style: "destructive", onPress: () => setCancelled(booking) },
      ],
    );

  // Both sheets are mounted only while they have a booking, so their own state starts afresh at
  // each opening. The reason lives in this page because it has to outlast the CancelSheet.
  return (
    <>
      <Screen
        title="My Bookings"
        bar={<Tabs label="Which bookings" options={TABS} value={tab} onChange={setTab} />}
        part={tab}
        refresh={bookings}
      >
        <Loaded
          load={bookings}
          loading="Loading your bookings..."
          failed="Your bookings could not be loaded."
        >
          {(all) => {
            const shown = all.filter(({ status }) => STATUSES[tab].includes(status));
            // Empty here means empty for this tab; other tabs may still have bookings.
            if (!shown.length) return <Empty {...noneIn(tab)} />;
            return shown.map((booking) => (
              <BookingCard
                key={booking._id}
                booking={booking}
                onMove={() => setMoved(booking)}
                onCancel={() => askToCancel(booking)}
              />
            ));
          }}
        </Loaded>
      </Screen>
      {moved ? (
        <RescheduleSheet booking={moved} onClose={() => setMoved(undefined)} onDone={bookings.refresh} />
      ) : null}
      {cancelled ? (
        <CancelSheet
          booking={cancelled}
          reason={reason}
          onReason={setReason}
          onClose={() => setCancelled(undefined)}
          onDone={bookings.refresh}
        />
      ) : null}
    </>
  );
}

/**
 * The tab id is put straight into the sentence, giving "No completed bookings" for example, so the
 * ids must stay readable words. Only the upcoming tab offers a way to the services.
 */
const noneIn = (tab: Tab): EmptyProps =>
  tab === "upcoming"
    ? {
        icon: "📋",
        title: "No upcoming bookings",
        text: "Book an at-home care service to get started",
        action: { title: "Browse Services", onPress: () => router.push("/main/at-home-care") },
      }
    : { icon: "📋", title: `No ${tab} bookings`, text: `You don't have any ${tab} bookings yet` };
