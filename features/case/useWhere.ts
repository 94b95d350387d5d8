import { useEffect, useState } from "react";
import { isActiveCase } from "@/domain/caseStatus";
import { type EmergencyCase, isNotFound, lacksPlace, mustSayWhere } from "@/domain/emergency";
import { distanceKm, type Fix, isBetterFix, knownPoint } from "@/domain/geo";
import { findPosition } from "@/platform/position";
import { tellCase } from "@/services/sos/sosFollowUp";

const EVERY = 10_000;
/** Further away, the phone is not with the patient: somebody called help for another person. */
const WITH_PATIENT_KM = 1;

/** Where help is needed, and where the device is, as long as that is with the patient. */
export function useWhere(record: EmergencyCase) {
  const { _id, status, location: emergency } = record;
  const [here, setHere] = useState<Fix>();

  useEffect(() => {
    let open = true;
    let timer: ReturnType<typeof setTimeout>;
    const read = async (ask: boolean) => {
      try {
        const fix = await findPosition({ accuracy: "high", timeout: EVERY, ask });
        if (!open) return;
        if (fix) setHere(fix);
        else console.log("Location permission denied");
      } catch (error) {
        console.log("Error getting location:", error);
      }
      if (open) timer = setTimeout(() => read(false), EVERY);
    };
    read(true);
    return () => {
      open = false;
      clearTimeout(timer);
    };
  }, []);

  // Help was called before the phone knew well where it is.
  const isBetter =
    !!here && !!emergency && mustSayWhere(record) && !isNotFound(record) && isBetterFix(here, emergency);
  useEffect(() => {
    if (isBetter) tellCase(_id, { enhancedLocation: here });
  }, [isBetter, here, _id]);

  if (isActiveCase(status) && lacksPlace(record)) return { here, location: here };
  const point = knownPoint(emergency);
  const away = here && emergency && !(point && distanceKm(here, point) <= WITH_PATIENT_KM);
  return { here: away ? undefined : here, location: emergency };
}
