import { useEffect, useState } from "react";
import type { HealthGuardZone } from "@/domain/commandCenter";
import { type GeoPoint, sentPoint } from "@/domain/geo";
import { findPosition, type PositionFix } from "@/platform/position";
import { read } from "@/platform/request";
import { logged, useLoad } from "@/services/load";

const FIVE_MINUTES = 300_000;
/** For whoever leaves the question for their position open. */
const WAIT_AT_MOST = 12_000;

interface Area {
  zone: HealthGuardZone;
  /** Whether it is where the person is. */
  isLive: boolean;
  /** Why it is not. */
  notice?: string;
}

const zoneAt = (point: GeoPoint | null) =>
  logged(
    "fetching zone by location",
    read("POST /api/healthguard/zone-by-location", { body: sentPoint(point) }),
  );

const elsewhere = async (notice: string): Promise<Area> => ({
  zone: await zoneAt(null),
  isLive: false,
  notice,
});

const hasMoved = (from: GeoPoint, to: GeoPoint) =>
  Math.abs(from.latitude - to.latitude) + Math.abs(from.longitude - to.longitude) > 0.01;

const inTime = (position: Promise<PositionFix | null>) =>
  new Promise<PositionFix | null>((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error("Your position is not known yet.")), WAIT_AT_MOST);
    position.then(resolve, reject).finally(() => clearTimeout(timer));
  });

/** How healthy it is where the person is: at the last known position at first, then where they are now. */
async function findArea(show: (area: Area) => void): Promise<Area> {
  let fix: PositionFix | null;
  try {
    fix = await inTime(findPosition({ knownWithin: FIVE_MINUTES }));
    if (!fix) return elsewhere("Location permission denied. Using default zone.");
  } catch (error) {
    console.error("Location error:", error);
    return elsewhere((error as Error).message || "Failed to get location");
  }
  const area = { zone: await zoneAt(fix), isLive: true };
  show(area);
  const now = await inTime(findPosition()).catch(() => null);
  return now && hasMoved(fix, now) ? { zone: await zoneAt(now), isLive: true } : area;
}

/** Asked for again every five minutes while the person lets us know where they are. */
export function useArea(userId: string) {
  const [early, setEarly] = useState<Area>();
  const [isLive, setLive] = useState(false);
  const load = async () => {
    try {
      return await findArea(setEarly);
    } finally {
      setEarly(undefined);
    }
  };
  const area = useLoad(["zone by location", userId || undefined], load, {
    poll: isLive ? FIVE_MINUTES : undefined,
    reuse: FIVE_MINUTES,
  });
  const found = !!area.data?.isLive;
  useEffect(() => setLive(found), [found]);
  return { ...area, data: early ?? area.data, loading: area.loading && !early, answeredAt: area.answeredAt };
}
