import { useEffect, useState } from "react";
import { knownPoint, type SentPoint, sentPoint } from "@/domain/geo";
import { getFastLocation } from "@/services/fastLocation";
import { logged, useLoad } from "@/services/load";
import type { Directory, Listing } from "./directory";

const WAIT_AT_MOST = 12_000;
/** A search stands for so long when a person comes back to it. */
const REUSE_FOR = 10 * 60_000;

/** What is around the person, asked for once; around the middle of New Delhi where their position is not known. */
export function useNearby<Entry extends Listing>({ title, context, find }: Directory<Entry>) {
  const [point, setPoint] = useState<SentPoint>();
  useEffect(() => {
    getFastLocation().then((found) => setPoint(sentPoint(found)));
    // Whoever leaves the question for their position open sees something all the same.
    const timer = setTimeout(() => setPoint((found) => found ?? sentPoint(null)), WAIT_AT_MOST);
    return () => clearTimeout(timer);
  }, []);

  // To a kilometre: what was found in the same place is shown at once, and without a network.
  const place = point && [point.latitude, point.longitude].map((degrees) => degrees.toFixed(2)).join();
  const { latitude, longitude } = point ?? {};
  const found = useLoad(
    [title, place],
    () => logged(`fetching ${context}s`, find({ latitude: latitude!, longitude: longitude! })),
    { reuse: REUSE_FOR },
  );
  return { found, isLost: !!point && !knownPoint(point) };
}
