import type { GeoPoint } from "@/domain/geo";
import type { ParamedicSubscriptionRequest, PartnerHospital } from "@/domain/paramedic";
import { ask, call } from "@/platform/request";
import { logged } from "@/services/load";

export const ALL_HOSPITALS = "GET /api/paramedic-subscription/hospitals";
export const HOSPITALS_NEAR = "GET /api/paramedic-subscription/hospitals/nearby";

/** Those in reach of the patient's home, or of the given point where no home is known. */
export async function loadHospitals(point: GeoPoint | null) {
  const query = { lat: point?.latitude, lng: point?.longitude };
  return (await logged("fetching hospitals", call(ALL_HOSPITALS, { query }))).hospitals;
}

/** Those within ten kilometres; those around the patient's home where no position is known or the search fails. */
export async function loadHospitalsNear(
  point: GeoPoint | null,
): Promise<{ hospitals: PartnerHospital[]; message?: string }> {
  if (point) {
    const query = { lat: point.latitude, lng: point.longitude, radius_km: 10 };
    try {
      const found = await call(HOSPITALS_NEAR, { query });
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
