/*
 * Loads the profile, the records and the family, and shows them in three tabs. The state that tabs
 * and sheets share lives here: booking and detail decide which sheet is open, and the records
 * decide the status shown for a vaccine. Presses in the tabs come back to schedule, which opens
 * the booking sheet, or to markVaccineTaken, which sends the request and then updates the records.
 * The sheets sit outside Loaded, so the booking sheet falls back to empty lists where an answer is
 * absent.
 */
import { useState } from "react";
import { ageOf } from "@/domain/profile";
import { type TakenVaccination, type VaccinationFamilyMember, vaccineStatus } from "@/domain/vaccination";
import type { VaccineCatalogueEntry } from "@/domain/vaccines";
import { showAlert } from "@/platform/alert";
import { ask } from "@/platform/request";
import { allOf, useAnswer } from "@/services/load";
import { useParams } from "@/services/navigation";
import { useProfile } from "@/services/profile";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { IconButton } from "@/widgets/kit/IconButton";
import { Screen } from "@/widgets/kit/Screen";
import { Loaded } from "@/widgets/kit/States";
import { Tabs } from "@/widgets/kit/Tabs";
import { Catalogue } from "./Catalogue";
import { FamilyTab } from "./FamilyTab";
import { MemberSheet } from "./MemberSheet";
import { Recommended } from "./Recommended";
import { type Chosen, ScheduleSheet } from "./ScheduleSheet";
import { VaccineSheet } from "./VaccineSheet";

const TABS = [
  { id: "recommended", label: "Recommended" },
  { id: "all", label: "All Vaccines" },
  { id: "family", label: "Family" },
] as const;

/** Which vaccines are due, booked and given, for the user and the family. */
export function VaccinationScreen() {
  const userId = useUserId();
  // Whoever comes from a pregnancy or a baby looks for those vaccines, not for the ones of their own age.
  const { group, child: name } = useParams("group", "child");
  const [tab, setTab] = useState<(typeof TABS)[number]["id"]>(group ? "all" : "recommended");
  // Set means that the sheet is open, undefined that it is closed. As the sheet is unmounted in
  // between, each booking starts with an empty form.
  const [booking, setBooking] = useState<Chosen>();
  const [detail, setDetail] = useState<{ vaccine: VaccineCatalogueEntry; category?: string }>();
  const [isAdding, setAdding] = useState(false);
  const { send } = useWork();

  const profile = useProfile(userId);
  const records = useAnswer("GET /api/vaccination/records/:userId", { userId }, { take: "records" });
  const family = useAnswer("GET /api/vaccination/family/:userId", { userId }, { take: "members" });
  const load = allOf({ profile, records, family });
  // Ignores case. Without a child parameter the right side is undefined and matches nobody.
  const isMeant = ({ memberName }: VaccinationFamilyMember) =>
    memberName.toLowerCase() === name?.toLowerCase();
  // Bound to the catalogue tab, so that a booking from the recommendations, which are for the
  // user's own age, does not go to the child by default. Of several members with the same name the
  // first is taken.
  const child = tab === "all" ? family.data?.find(isMeant) : undefined;

  // The default applies only where no member is passed: the family tab passes an id, the other
  // tabs leave it out. Detail is cleared because a booking can start from the details sheet, and
  // both sheets would otherwise be open at once.
  const schedule = (vaccine: VaccineCatalogueEntry, member = child?._id ?? "self") => {
    setDetail(undefined);
    setBooking({ vaccine, member });
  };
  const markVaccineTaken = (vaccine: VaccineCatalogueEntry, memberId = "self") =>
    send(async () => {
      const { id: vaccineId, name: vaccineName, doses } = vaccine;
      const taken = { vaccineId, vaccineName, memberId, takenDate: new Date().toISOString() };
      // Awaited before any state changes: if it throws, the new record, the closing and the
      // success alert below are all skipped, and an open booking sheet stays open.
      await ask("POST /api/vaccination/mark-taken", { body: { userId: userId!, ...taken } });
      const record: TakenVaccination = { ...taken, status: "taken" };
      // Shows the new status without waiting for the refresh, which then asks the server for its
      // own list. The fallback to an empty array covers the case that no records are held yet.
      records.set((held) => [...(held ?? []), record]);
      records.refresh();
      setBooking(undefined);
      // "3 doses" ends with the word and adds the reminder; "1 dose" does not.
      const others = doses.endsWith("doses")
        ? `\n\nThe full protection takes ${doses}. Do not miss those still to come.`
        : "";
      showAlert("Success", `${vaccineName} marked as taken${others}`);
    }, "Failed to update record");

  return (
    <>
      <Screen
        title="Vaccination Services"
        subtitle="Preventive Healthcare"
        right={
          <IconButton icon="👨‍👩‍👧" label="Add Family Member" flush="right" onPress={() => setAdding(true)} />
        }
        bar={<Tabs label="Vaccines" options={TABS} value={tab} onChange={setTab} />}
        part={tab}
        refresh={load}
      >
        <Loaded load={load} loading="Loading vaccination data...">
          {({ profile, records, family }) =>
            tab === "recommended" ? (
              <Recommended
                age={ageOf(profile.basicInfo)}
                records={records}
                family={family}
                onSchedule={schedule}
                onTaken={markVaccineTaken}
                onDetails={(vaccine) => setDetail({ vaccine })}
              />
            ) : tab === "all" ? (
              <Catalogue
                records={records}
                group={group}
                child={child}
                onSchedule={schedule}
                onDetails={(vaccine, category) => setDetail({ vaccine, category })}
              />
            ) : (
              <FamilyTab
                records={records}
                family={family}
                onAdd={() => setAdding(true)}
                onSchedule={schedule}
              />
            )
          }
        </Loaded>
      </Screen>
      {detail ? (
        <VaccineSheet
          {...detail}
          onClose={() => setDetail(undefined)}
          onSchedule={() => schedule(detail.vaccine)}
        />
      ) : null}
      {booking ? (
        <ScheduleSheet
          {...booking}
          family={family.data ?? []}
          isTaken={(member) => vaccineStatus(records.data ?? [], booking.vaccine, member) === "taken"}
          onClose={() => setBooking(undefined)}
          onBooked={() => {
            setBooking(undefined);
            // Unlike in markVaccineTaken, no local record is added for a booking, so it shows up
            // only once this refresh has brought it in.
            records.refresh();
          }}
          onTaken={(member) => markVaccineTaken(booking.vaccine, member)}
        />
      ) : null}
      <MemberSheet visible={isAdding} onClose={() => setAdding(false)} onAdded={family.refresh} />
    </>
  );
}
