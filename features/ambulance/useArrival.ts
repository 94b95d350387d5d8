import { call } from "@/platform/request";
import { keyOf, useLoad } from "@/services/load";
import type { CallerPosition } from "@/widgets/sos/useCallerPosition";
import { arrivalIn, type EmergencyService } from "./arrival";

/** How long help takes to the caller, worked out from the nearest hospital. */
export function useArrival({ find }: CallerPosition) {
  const nearest = useLoad(keyOf("GET /api/emergency/nearest-hospital"), async () => {
    const point = await find();
    if (!point) return undefined;
    const query = { lat: point.latitude, lng: point.longitude };
    const answer = call("GET /api/emergency/nearest-hospital", { query, timeout: 5000 });
    answer.catch((error) => console.log("Nearest hospital API error, calculating locally:", error));
    const { success, distanceKm, hospital } = await answer;
    return success && distanceKm !== undefined ? { distanceKm, name: hospital?.name } : undefined;
  });

  const estimating = nearest.loading || nearest.refreshing;
  return {
    estimating,
    hospital: nearest.data ?? undefined,
    estimate: nearest.reload,
    of: (service: EmergencyService) => {
      if (estimating) return "Calculating...";
      if (nearest.data) return arrivalIn(service, nearest.data.distanceKm);
      return nearest.error ? arrivalIn(service) : service.responseTime;
    },
  };
}

export type Arrival = ReturnType<typeof useArrival>;
