/*
 * Draws up to five catalogue bookings as cards in one section, with the load and the wording for
 * an empty list handed to Loaded.
 */
import type { LabTestBooking } from "@/domain/lab";
import type { Load } from "@/services/load";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Section } from "@/widgets/kit/Section";
import { Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { namesOf } from "./catalogue";

/**
 * Looked up by the raw status, so SAMPLE_COLLECTED finds its orange here although the badge reads
 * "SAMPLE COLLECTED". A status that is absent or not listed gets the grey fallback.
 */
const HUES: Partial<Record<string, string>> = {
  BOOKED: "#2196f3",
  SAMPLE_COLLECTED: "#ff9800",
  PROCESSING: "#9c27b0",
  COMPLETED: "#4caf50",
  CANCELLED: "#f44336",
};

/**
 * The slice keeps the first five in the order they arrive. Nothing is sorted here, so which five
 * appear depends on the order of the loaded list.
 */
const MOST = 5;

/** The last bookings from the catalogue, which stand in no other list. */
export const CatalogueBookings = ({ bookings }: { bookings: Load<readonly LabTestBooking[]> }) => (
  <Section title="My Bookings">
    <Loaded load={bookings} empty={{ icon: "🧪", title: "No bookings yet" }}>
      {(list) =>
        list.slice(0, MOST).map(({ _id, bookingNumber, status = "", selectedTests, ...booking }) => (
          <Card
            key={_id}
            title={bookingNumber}
            badge={<Badge text={status.replaceAll("_", " ")} hue={HUES[status] ?? "#9e9e9e"} />}
            subtitle={namesOf(selectedTests)}
            right={`₹${booking.totalPrice}`}
          >
            <Text kind="small" tone="dim">
              📅 {booking.scheduledDate}
            </Text>
          </Card>
        ))
      }
    </Loaded>
  </Section>
);
