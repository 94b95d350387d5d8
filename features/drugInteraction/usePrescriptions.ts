/*
 * Loads the user's health records, keeps those that can be offered, and hands the new medicine
 * names of a chosen one to the caller. The caller owns the medicine list; this hook only reads it
 * to work out what is new and how much room is left.
 */
import { useState } from "react";
import type { HealthRecord } from "@/domain/healthRecord";
import { showAlert } from "@/platform/alert";
import { ask, isUnsuccessful } from "@/platform/request";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { isOffered, newNames } from "./list";

/** The papers of the family whose medicines can be taken into the list. */
export function usePrescriptions(list: readonly string[], onImport: (names: readonly string[]) => void) {
  const userId = useUserId();
  // Undefined means nothing is fetched or the choice was closed; an empty array means the fetch
  // worked but no record is offered.
  const [prescriptions, setPrescriptions] = useState<HealthRecord[]>();
  const { busy, run, isShown } = useWork();

  const fetchPrescriptions = () => {
    if (!userId) return showAlert("Error", "Please log in to access your prescriptions.");
    return run(async () => {
      try {
        const { records } = await ask("GET /api/health/records/:userId", { userId });
        setPrescriptions(records.filter(isOffered));
      } catch (error) {
        console.error("Error fetching prescriptions:", error);
        if (!isShown()) return;
        if (isUnsuccessful(error))
          showAlert(
            "No Prescriptions",
            "No prescription documents found. Upload a prescription in Zidezu Records first.",
          );
        else showAlert("Error", "Failed to fetch prescriptions. Please try again.");
      }
    });
  };

  const close = () => setPrescriptions(undefined);

  const importFromPrescription = (record: HealthRecord) => {
    // With 13 names listed and 3 new ones in the record, found is 3, room is 2 and taken holds 2,
    // so the alert reports 1 not added.
    const { found, taken, room } = newNames(list, record);
    if (!found)
      return showAlert(
        "No Medications Found",
        "This prescription document does not have any extracted medications. Try uploading a clearer image.",
      );
    if (found > room)
      showAlert(
        "Limit Reached",
        `Only ${room} medications can be added (max 15). ${found - room} medications were not added.`,
      );
    // Closes before the check on taken, so a full list also ends the choice; a record without new
    // names has returned earlier and leaves it open.
    close();
    if (!taken.length) return;
    onImport(taken);
    showAlert(
      "Medications Imported",
      `${taken.length} medication(s) imported from "${record.documentName || "Prescription"}"`,
    );
  };

  return { busy, prescriptions, fetchPrescriptions, importFromPrescription, close };
}
