import { useEffect, useState } from "react";
import type { EmergencyCase } from "@/domain/emergency";
import { distanceKm, type GeoPoint, isFallback } from "@/domain/geo";
import { findPosition } from "@/platform/position";

const EVERY = 10_000;
/** Further away, the phone is not with the patient: somebody called help for another person. */
const WITH_PATIENT_KM = 1;

/** Where help is needed, and where the device is, as long as that is with the patient. */
export function useWhere(emergency: EmergencyCase["location"]) {
  const [here, setHere] = useState<GeoPoint>();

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

  // Called without a place, a case stands at the fixed point until the phone has told it where it is.
  if (here && emergency && isFallback(emergency) && !emergency.address) return { here, location: here };
  const away = here && emergency && distanceKm(here, emergency) > WITH_PATIENT_KM;
  return { here: away ? undefined : here, location: emergency };
}
