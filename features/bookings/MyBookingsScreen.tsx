/*
 * Brings the doctor, lab and wellness bookings together under three tabs. All three lists are
 * loaded here whichever tab is open, because the tabs show their counts and a refresh covers them
 * together. The open tab gets its load as a prop and draws it.
 */
import { useState } from "react";
import { allOf, type Load, useAnswer } from "@/services/load";
import { useParams } from "@/services/navigation";
import { useUserId } from "@/stores/auth";
import { Screen } from "@/widgets/kit/Screen";
import { Tabs } from "@/widgets/kit/Tabs";
import { DoctorBookings } from "./DoctorBookings";
import { LabBookings } from "./LabBookings";
import type { Filter } from "./texts";
import { WellnessBookings } from "./WellnessBookings";

/** How many there are, once that is known. */
const counted = (label: string, { data }: Load<readonly unknown[]>) =>
  data ? `${label} (${data.length})` : label;

/** The visits to doctors, the lab tests, and the experts and retreats that a person has booked. */
export function MyBookingsScreen() {
  const userId = useUserId();
  const asked = useParams("tab").tab;
  // The parameter only picks the first tab; after that the person's own choice counts. A missing
  // or unknown value opens "doctor".
  const [tab, setTab] = useState<"doctor" | "lab" | "wellness">(
    asked === "lab" || asked === "wellness" ? asked : "doctor",
  );
  // Kept here and not in LabBookings, which is unmounted when another tab opens; so the filter is
  // still set on return.
  const [filter, setFilter] = useState<Filter>("all");
  const doctor = useAnswer(
    "GET /api/patient/:userId/all-bookings",
    { userId },
    { take: "doctorBookings", doing: "loading doctor bookings" },
  );
  // A booking changed in the sheet is swapped into this list by its id, without asking the backend
  // again. The others keep their place, and a list that is not there stays undefined.
  const lab = useAnswer(
    "GET /api/labs/booking/user/:userId",
    { userId },
    { take: "bookings", doing: "loading bookings" },
  );
  const wellness = useAnswer(
    "GET /api/wellness/bookings/:userId",
    { userId },
    { take: "bookings", doing: "loading wellness bookings" },
  );
  return (
    <Screen
      title="My Bookings"
      bar={
        <Tabs
          label="Kind of booking"
          options={[
            { id: "doctor", label: counted("🩺 Doctor", doctor) },
            { id: "lab", label: counted("🔬 Lab", lab) },
            { id: "wellness", label: counted("🧘 Wellness", wellness) },
          ]}
          value={tab}
          onChange={setTab}
        />
      }
      part={tab}
      refresh={allOf({ doctor, lab, wellness })}
    >
      {tab === "doctor" ? (
        <DoctorBookings bookings={doctor} />
      ) : tab === "wellness" ? (
        <WellnessBookings bookings={wellness} />
      ) : (
        <LabBookings
          bookings={lab}
          filter={filter}
          onFilter={setFilter}
          onChange={(booking) =>
            lab.set((held) => held?.map((one) => (one.id === booking.id ? booking : one)))
          }
        />
      )}
    </Screen>
  );
}
