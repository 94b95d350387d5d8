import { useEffect, useState } from "react";
import type { ServiceAvailability, ServiceKey } from "@/domain/services";
import type { AuthUser } from "@/domain/user";
import { config } from "@/platform/config";
import { addressOnDevice, findPosition } from "@/platform/position";
import { call } from "@/platform/request";
import { storage } from "@/platform/storage";
import { onUserChange, useAuthStore } from "@/stores/auth";
import type { Load } from "./load";
import { localityAt } from "./places";

/** The last pincode that was found or typed; the home screen writes it too. */
export const PINCODE_KEY = "user_pincode";

export interface ServiceCheckResult {
  available: boolean;
  pincode: string | null;
  /** It could not be found out: nobody may be told that the service is not offered. */
  failed: boolean;
}

/**
 * What a person has typed since the app was opened: it comes before their profile, or a place with care would lead
 * them back to the page that says there is none.
 */
let typed: string | undefined;
onUserChange(() => {
  typed = undefined;
});

/** Tells a screen whether its service is offered where the user lives. Nothing here fails or alerts. */
export function useServiceAvailability() {
  const user = useAuthStore((state) => state.user);
  const [isChecking, setChecking] = useState(false);
  const [userPincode, setUserPincode] = useState<string | null>(null);
  const [serviceAvailability, setAvailability] = useState<ServiceAvailability["services"] | null>(null);
  const isAdmin = config.adminPhones.includes(user?.phone ?? "");

  /** `null` where there is none; nothing where the search for one failed. */
  const getPincodeFromLocation = async (): Promise<string | null | undefined> => {
    const sources = [
      ["Using typed pincode:", () => typed],
      ["Using pincode from user profile:", () => pincodeOf(user)],
      ["Using cached pincode:", () => storage.get(PINCODE_KEY)],
      ["Detected pincode:", detectPincode],
    ] as const;
    try {
      for (const [note, find] of sources) {
        const pincode = await find();
        if (!pincode) continue;
        console.log(note, pincode);
        setUserPincode(pincode);
        return pincode;
      }
      return null;
    } catch (error) {
      console.error("Error getting pincode from location:", error);
    }
  };

  const isOffered = async (service: ServiceKey, pincode: string) => {
    console.log("Checking service availability for pincode:", pincode);
    try {
      const reply = await call("GET /api/service-availability/:pincode", { pincode });
      const services = reply?.available === true ? reply.services : undefined;
      if (services) setAvailability(services);
      const offered = services?.[service] === true;
      console.log("Service available:", offered);
      return offered;
    } catch (error) {
      console.error("Error checking service availability:", error);
    }
  };

  const checkServiceForType = async (service: ServiceKey): Promise<ServiceCheckResult> => {
    if (isAdmin) {
      console.log("Admin user detected - bypassing service availability check");
      return { available: true, pincode: userPincode, failed: false };
    }
    setChecking(true);
    const pincode = await getPincodeFromLocation();
    if (!pincode) console.log("Could not detect location - showing coming soon");
    const offered = pincode ? await isOffered(service, pincode) : pincode === null ? false : undefined;
    setChecking(false);
    return { available: !!offered, pincode: pincode ?? null, failed: offered === undefined };
  };

  /** False, and nothing changed, for anything but six digits. */
  const setManualPincode = async (pincode: string): Promise<boolean> => {
    if (!/^\d{6}$/.test(pincode)) return false;
    typed = pincode;
    setUserPincode(pincode);
    await remember(pincode);
    console.log("Manual pincode set:", pincode);
    return true;
  };

  return {
    isChecking,
    userPincode,
    serviceAvailability,
    isAdmin,
    checkServiceForType,
    getPincodeFromLocation,
    setManualPincode,
  };
}

/** Whether a service is offered where the user is, asked once as a screen opens, and again where that failed. */
export function useServiceCheck(service: ServiceKey): Load<ServiceCheckResult> & { isPlaceUnknown: boolean } {
  const { checkServiceForType, isChecking } = useServiceAvailability();
  const [result, setResult] = useState<ServiceCheckResult>();
  const reload = () => checkServiceForType(service).then(setResult);
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once, when the screen opens
  useEffect(() => void reload(), []);
  const failed = !!result?.failed;
  const isPlaceUnknown = !!result && !failed && !result.available && !result.pincode;
  const data = failed || isPlaceUnknown ? undefined : result;
  return { data, loading: !result, failed, refreshing: isChecking, reload, isPlaceUnknown };
}

/** A profile keeps the pincode in the address as written, or in a field of its own. */
const pincodeOf = (user: AuthUser | null) =>
  [user?.address, user?.basicInfo?.address, user?.basicInfo?.pincode].join(" ").match(/\b\d{6}\b/)?.[0];

async function detectPincode(): Promise<string | undefined> {
  const fix = await findPosition();
  if (!fix) {
    console.log("Location permission denied");
    return undefined;
  }
  console.log("Got location");
  // Browsers, and phones without an address service, leave the lookup to the backend.
  const onDevice = await addressOnDevice(fix).catch(() => undefined);
  const pincode = onDevice?.postalCode || (await localityAt(fix))?.pincode;
  if (pincode) await remember(pincode);
  else console.log("Could not extract pincode from location");
  return pincode;
}

/** A pincode that cannot be stored still serves the screen that asked for it. */
const remember = (pincode: string) =>
  storage.set(PINCODE_KEY, pincode).catch((error) => console.error("Error storing the pincode:", error));
