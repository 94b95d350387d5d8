import type { GeoPoint } from "@/domain/geo";
import type { Lab, LabBooking, NewLabBooking, RateCardEntry, RecommendedLab } from "@/domain/lab";
import { LAB_VALUES, type LabValue } from "../knowledge/labReports/values";
import { needsCenter, packagePrice, pricedPackages, singles } from "../knowledge/labTests/catalogue";
import { offered } from "../knowledge/labTests/offered";
import { labs } from "../seeds/labs";
import { listOf, pick, tens } from "../seeds/table";
import { reachable, shownKm } from "./localities";

/** What a laboratory is told of a booking, whichever way it was made. */
export interface LabVisit
  extends Pick<
    LabBooking,
    "labName" | "patientName" | "collectionType" | "scheduledDate" | "scheduledTimeSlot"
  > {
  labId: string;
  tests: NewLabBooking["tests"];
  /** Hours until the report. */
  reportHours: number;
  /** Hours without food before the sample is taken. */
  fastingHours: number;
  patientAge?: number | null;
  patientGender?: string;
  patientPhone?: string;
  /** Where the sample is taken, and its position. */
  address?: string | null;
  latitude?: number;
  longitude?: number;
  whatsappNumber?: string | null;
}

const byId = new Map(labs.map((lab) => [lab.id, lab]));
export const labById = (id: string) => byId.get(id);

/** As far as a laboratory sends somebody to take a sample, in kilometres. */
const farthestHome = 50;

/** The laboratories around a position, nearest first; where none is within reach, the nearest few. */
export const labsNear = (point: GeoPoint, withinKm: number): (Lab & { distance: number })[] =>
  reachable(labs, point, withinKm).map(({ distanceKm, ...lab }) => ({
    ...lab,
    homeCollectionAvailable: lab.homeCollectionAvailable && distanceKm <= farthestHome,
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

/** As far as a laboratory is still called near, in kilometres. */
const farthest = 25;

/** Why one would choose a laboratory, and how much of 100 each reason counts. */
const merits = (
  { rating, totalReviews, nablAccredited, ...lab }: Lab & { distance: number },
  isHere: boolean,
) => [
  { most: 40, share: rating / 5, reason: `Rated ${rating.toFixed(1)} by ${totalReviews} patients` },
  {
    most: 25,
    share: Math.max(0, 1 - lab.distance / farthest),
    reason: isHere && `${lab.distance} km away`,
  },
  { most: 20, share: +nablAccredited, reason: "NABL accredited" },
  {
    most: 15,
    share: +lab.homeCollectionAvailable,
    reason: lab.homeCollectionFee ? `Comes home for ₹${lab.homeCollectionFee}` : "Comes home free of charge",
  },
];

/**
 * The better half of the laboratories around a place, five at most, best first. How far they are is only said to
 * people who are there.
 */
export function recommendedLabs(near: GeoPoint, isHere: boolean): RecommendedLab[] {
  const labs = labsNear(near, farthest).filter(({ isVerified }) => isVerified);
  return labs
    .map((lab) => {
      const good = merits(lab, isHere).filter(({ share }) => share > 0);
      return {
        ...lab,
        distance: isHere ? lab.distance : undefined,
        aiScore: Math.round(good.reduce((sum, { most, share }) => sum + most * share, 0)),
        reasons: good
          .sort((a, b) => b.share - a.share)
          .flatMap(({ reason }) => reason || [])
          .slice(0, 3),
      };
    })
    .sort((a, b) => b.aiScore - a.aiScore)
    .slice(0, Math.min(5, Math.ceil(labs.length / 2)));
}

/** Those of the catalogue whose tests every laboratory has. */
const packages = pricedPackages.filter(({ tests }) => tests!.every((id) => id in offered));

const valueById = new Map(LAB_VALUES.map((value) => [value.id, value]));

/** What a test tells: the values that it measures, then what it says in words. */
export const resultsOf = (testId: string): (Pick<LabValue, "name"> | LabValue)[] => {
  const { values, tells } = offered[testId]!;
  return [
    ...(values ? listOf(values).map((id) => valueById.get(id)!) : []),
    ...(tells ? listOf(tells).map((name) => ({ name })) : []),
  ];
};

/** What a laboratory offers and what it asks for it. */
export function rateCardOf(lab: Lab): RateCardEntry[] {
  const usualHours = lab.reportTatHours ?? 24;
  const level = (85 + pick(`${lab.id} prices`, 31)) / 100;
  const single = Object.entries(offered).map(
    ([testId, { category, shortName, hours = 0 }]): RateCardEntry => {
      const { name, price, fastingHours } = singles.find(({ id }) => id === testId)!;
      const asked = tens(price * level);
      return {
        id: `${lab.id}-${testId}`,
        testId,
        testName: name,
        shortName,
        category,
        price: asked,
        discountedPrice: pick(`${lab.id} ${testId}`, 4) ? undefined : tens(asked * 0.85),
        fastingRequired: !!fastingHours,
        fastingHours,
        reportTatHours: Math.max(usualHours, hours),
        parameters: resultsOf(testId).map((result) => result.name),
        homeCollectionAvailable: lab.homeCollectionAvailable && !needsCenter(testId),
        centerVisitAvailable: true,
      };
    },
  );
  const bundles = packages.map(({ id, name, fastingHours, tests: parts }): RateCardEntry => {
    const tests = single.filter(({ testId }) => parts!.includes(testId));
    return {
      id: `${lab.id}-${id}`,
      testId: id,
      testName: name,
      shortName: `${tests.length} tests`,
      category: "package",
      price: packagePrice(tests.reduce((sum, test) => sum + test.price, 0)),
      fastingRequired: !!fastingHours,
      fastingHours,
      reportTatHours: Math.max(...tests.map((test) => test.reportTatHours!)),
      parameters: tests.map((test) => test.testName),
      homeCollectionAvailable: lab.homeCollectionAvailable,
      centerVisitAvailable: true,
    };
  });
  return [...single, ...bundles];
}
