import { useEffect, useState } from "react";
import { distanceKm, type GeoPoint } from "@/domain/geo";
import { findPosition } from "@/platform/position";

const EVERY = 10_000;
/** Further away, the phone is not with the patient: somebody called help for another person. */
const WITH_PATIENT_KM = 1;

/** Where the device is, read again and again; nothing while it is away from the emergency. */
export function useHere(emergency?: GeoPoint): GeoPoint | undefined {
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

  return here && emergency && distanceKm(here, emergency) > WITH_PATIENT_KM ? undefined : here;
}
