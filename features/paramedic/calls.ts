import type { GeoPoint } from "@/domain/geo";
import type { ParamedicSubscriptionRequest } from "@/domain/paramedic";
import { ask, call } from "@/platform/request";
import { logged } from "@/services/load";

export const loadSubscriptions = async (userId: string) => {
  const answer = call("GET /api/paramedic-subscription/patient/:userId", { userId });
  return (await logged("fetching subscriptions", answer)).subscriptions;
};

/** Those in reach of the patient's home, or of the given point where no home is known. */
export async function loadHospitals(point: GeoPoint | null) {
  const query = { lat: point?.latitude, lng: point?.longitude };
  const answer = call("GET /api/paramedic-subscription/hospitals", { query });
  return (await logged("fetching hospitals", answer)).hospitals;
}

/** Those within ten kilometres; those around the patient's home where no position is known or the search fails. */
export async function loadHospitalsNear(point: GeoPoint | null) {
  if (point) {
    const query = { lat: point.latitude, lng: point.longitude, radius_km: 10 };
    try {
      const found = await call("GET /api/paramedic-subscription/hospitals/nearby", { query });
      return { hospitals: found.hospitals, message: found.message || "No hospitals found within 10km" };
    } catch (error) {
      console.error("Error fetching nearby hospitals:", error);
    }
  }
  return { hospitals: await loadHospitals(point) };
}

/** The same key never books the same visits twice. */
export const bookVisits = (body: ParamedicSubscriptionRequest, key: string) =>
  ask("POST /api/paramedic-subscription/create", { body, key });
