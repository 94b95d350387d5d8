import type { GeoPoint } from "@/domain/geo";
import type {
  ParamedicSubscription,
  ParamedicSubscriptionRequest,
  PartnerHospital,
} from "@/domain/paramedic";
import { get, path, post, type Reply } from "@/platform/request";
import { logged } from "@/services/load";

const FAMILY = "/api/paramedic-subscription";

interface Found {
  hospitals?: PartnerHospital[];
  /** Why there are none. */
  message?: string;
}

export const loadSubscriptions = async (userId: string) => {
  const answer = get<Reply<{ subscriptions: ParamedicSubscription[] }>>(
    path`/api/paramedic-subscription/patient/${userId}`,
  );
  return (await logged("fetching subscriptions", answer))?.subscriptions ?? [];
};

export const loadHospitals = async () =>
  (await logged("fetching hospitals", get<Found>(`${FAMILY}/hospitals`)))?.hospitals ?? [];

/** Those within ten kilometres; all of them where no position is known or the search does not answer. */
export async function loadHospitalsNear(point: GeoPoint | null) {
  if (point) {
    const query = { lat: point.latitude, lng: point.longitude, radius_km: 10 };
    try {
      const { hospitals, message } = await get<Found>(`${FAMILY}/hospitals/nearby`, { query });
      if (!hospitals) return { hospitals: [] };
      return { hospitals, message: message || "No hospitals found within 10km" };
    } catch (error) {
      console.error("Error fetching nearby hospitals:", error);
    }
  }
  return { hospitals: await loadHospitals() };
}

/** The same key never books the same visits twice. */
export const bookVisits = async (request: ParamedicSubscriptionRequest, key: string) => {
  const reply = await post<Reply>(`${FAMILY}/create`, request, { key });
  if (!reply?.success) throw new Error("The booking was not accepted");
};
