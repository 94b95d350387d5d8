import { useCallback, useEffect, useRef, useState } from "react";
import type { GeoPoint } from "@/domain/geo";
import { addressOnDevice } from "@/platform/position";
import { storage } from "@/platform/storage";
import { getFastLocation } from "@/services/fastLocation";
import { isOnline, subscribeToNetworkState } from "@/services/network/networkState";
import { localityAt } from "@/services/places";
import { PINCODE_KEY } from "@/services/serviceAvailability";

interface Locality {
  pincode?: string;
  region?: string;
  city?: string;
}

const fromBackend = async (point: GeoPoint): Promise<Locality | undefined> => {
  try {
    const found = await localityAt(point);
    if (!found || found.error) return undefined;
    return { pincode: found.pincode, region: found.area || found.locality, city: found.city };
  } catch (error) {
    console.log("Backend API error:", error);
    return undefined;
  }
};

const fromDevice = async (point: GeoPoint): Promise<Locality | undefined> => {
  const found = await addressOnDevice(point).catch(() => undefined);
  if (!found) return undefined;
  return {
    pincode: found.postalCode || undefined,
    region: found.subregion || found.district || found.name || undefined,
    city: found.city || found.region || undefined,
  };
};

/** Where the person is, in words; never fails. */
async function findLocality(): Promise<Locality> {
  const point = await getFastLocation();
  if (!point?.latitude || !point.longitude) {
    console.log("Could not get location coordinates");
    return {};
  }
  const found = (await fromBackend(point)) ?? (await fromDevice(point));
  if (found) return found;
  const { latitude, longitude } = point;
  return { region: `${latitude.toFixed(4)}, ${longitude.toFixed(4)}`, city: "Location detected" };
}

/** The header's location line: a switch, a lookup at a time, and what was found. */
export function useLocality() {
  const [on, setOn] = useState(true);
  const [locating, setLocating] = useState(false);
  const [locality, setLocality] = useState<Locality>({});
  const latest = useRef(0);

  const locate = useCallback(async () => {
    const lookup = ++latest.current;
    setLocating(true);
    const found = await findLocality();
    if (lookup !== latest.current) return;
    setLocality(found);
    setLocating(false);
    // The check whether a service is offered here reads it.
    if (found.pincode) storage.set(PINCODE_KEY, found.pincode).catch(() => {});
  }, []);

  useEffect(() => {
    if (on) locate();
    return () => {
      latest.current++;
    };
  }, [on, locate]);

  // Without a network only coordinates could be found; it knows their name.
  useEffect(() => {
    if (!on) return;
    let wasOnline = isOnline();
    return subscribeToNetworkState(() => {
      const returned = isOnline() && !wasOnline;
      wasOnline = isOnline();
      if (returned) locate();
    });
  }, [on, locate]);

  const toggle = (next: boolean) => {
    setOn(next);
    setLocality({});
    setLocating(false);
  };

  return { on, locating, locality, locate, toggle };
}

/** The two lines at the right of the switch. */
export function localityLines(on: boolean, locating: boolean, { pincode, region, city }: Locality): string[] {
  if (!on) return ["Location off"];
  // Whoever was found is not asked to allow it, even where no postal code is known.
  if (!pincode && !region) return [locating ? "Detecting..." : "Enable location"];
  return [region || "Detecting...", [city, pincode].filter(Boolean).join(" - ")];
}
