import type { GeoPoint } from "@/domain/geo";
import type { Lab, RateCardEntry } from "@/domain/lab";
import { reachable, shownKm } from "./places";
import { labs } from "./seeds/labs";
import { labTests, packages } from "./seeds/labTests";
import { listOf, pick, tens } from "./seeds/table";

const byId = new Map(labs.map((lab) => [lab.id, lab]));
export const labById = (id: string) => byId.get(id);

/** The laboratories around a position, nearest first; where none is within reach, the nearest few. */
export const labsNear = (point: GeoPoint, withinKm: number): (Lab & { distance: number })[] =>
  reachable(labs, point, withinKm).map(({ distanceKm, ...lab }) => ({
    ...lab,
    distance: shownKm(distanceKm),
  }));

/** Laboratories in whose name, address or city a word begins with each typed one. */
export function findLabs(query: string, near?: GeoPoint): Lab[] {
  const typed = query.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? [];
  const candidates = near ? labsNear(near, Number.POSITIVE_INFINITY) : labs;
  return candidates.filter(({ name, address }) =>
    typed.every((word) => ` ${name} ${address}`.toLowerCase().includes(` ${word}`)),
  );
}

/** What a laboratory offers and what it asks for it. */
export function rateCardOf(lab: Lab): RateCardEntry[] {
  const usualHours = lab.reportTatHours ?? 24;
  const level = (85 + pick(`${lab.id} prices`, 31)) / 100;
  const single = labTests.map(({ price, parameters, hours = 0, centerOnly, ...test }): RateCardEntry => {
    const asked = tens(price * level);
    return {
      ...test,
      id: `${lab.id}-${test.testId}`,
      price: asked,
      discountedPrice: pick(`${lab.id} ${test.testId}`, 4) ? undefined : tens(asked * 0.85),
      fastingRequired: !!test.fastingHours,
      reportTatHours: Math.max(usualHours, hours),
      parameters: listOf(parameters),
      homeCollectionAvailable: lab.homeCollectionAvailable && !centerOnly,
      centerVisitAvailable: true,
    };
  });
  const bundles = packages.map(([testId, testName, ids]): RateCardEntry => {
    const tests = single.filter((test) => listOf(ids).includes(test.testId));
    const price = tests.reduce((sum, test) => sum + test.price, 0);
    const fastingHours = Math.max(...tests.map((test) => test.fastingHours ?? 0));
    return {
      id: `${lab.id}-${testId}`,
      testId,
      testName,
      shortName: `${tests.length} tests`,
      category: "package",
      price,
      discountedPrice: tens(price * 0.75),
      fastingRequired: fastingHours > 0,
      fastingHours: fastingHours || undefined,
      reportTatHours: Math.max(...tests.map((test) => test.reportTatHours!)),
      parameters: tests.map((test) => test.testName),
      homeCollectionAvailable: lab.homeCollectionAvailable,
      centerVisitAvailable: true,
    };
  });
  return [...single, ...bundles];
}
