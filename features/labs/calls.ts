import { FALLBACK_POINT, type GeoPoint, toGeoPoint, toLatLng } from "@/domain/geo";
import type { BrowsedLab, Lab, RateCardEntry } from "@/domain/lab";
import { ask } from "@/platform/request";
import { getFastLocation } from "@/services/fastLocation";
import { type Candidate, comparable, offersOf } from "./compare";

/** Kilometres: of the list of accredited labs, and of all that take bookings. */
const BROWSED = 50;
const NEARBY = 25;

export interface FoundLabs {
  labs: Lab[];
  /** Nobody knows where the person is. */
  isLost: boolean;
}

/** The labs that suit the person best. */
export async function loadRecommendedLabs(userId: string): Promise<FoundLabs> {
  const here = await getFastLocation();
  const query = here ? toLatLng(here) : {};
  return {
    labs: (await ask("GET /api/labs/ai-recommended/:userId", { userId, query })).labs,
    isLost: !here,
  };
}

/** The labs around the person; around the middle of New Delhi where their position is not known. */
export async function loadLabsNear(): Promise<FoundLabs> {
  const here = await getFastLocation();
  const point = toLatLng(here ?? FALLBACK_POINT);
  return { labs: labsSeenFrom(here, await accreditedOrAll(point)), isLost: !here };
}

/** How far they are from a place where the person may not be says nothing. */
const labsSeenFrom = (here: GeoPoint | null, labs: readonly Lab[]): Lab[] =>
  labs.map((lab) => (here ? lab : { ...lab, distance: undefined }));

/** Where people compare who do not say where they are, and the place whose tests are offered for it. */
const COMPARED = { lat: 28.47, lng: 77.02 };

/** What can be compared, as one lab offers it. */
export async function loadComparableTests(): Promise<RateCardEntry[]> {
  const { labs } = await ask("GET /api/labs/search/nearby", { query: { ...COMPARED, radius_km: BROWSED } });
  if (!labs[0]) return [];
  const { rateCard } = await ask("GET /api/labs/:labId", { labId: labs[0].id });
  return comparable(rateCard ?? []);
}

export interface Candidates {
  recommended: Candidate[];
  others: Candidate[];
  isLost: boolean;
}

/** Labs to compare: those that suit the person best, and ten others around them. */
export async function loadCandidates(userId: string): Promise<Candidates> {
  const here = await getFastLocation();
  const point = here ? toLatLng(here) : COMPARED;
  const best = await ask("GET /api/labs/ai-recommended/:userId", { userId, query: point });
  const near = await ask("GET /api/labs/search/nearby", { query: { ...point, radius_km: NEARBY } });
  const ids = best.labs.map(({ id }) => id);
  const others = near.labs.filter(({ id }) => !ids.includes(id)).slice(0, 10);
  return {
    recommended: labsSeenFrom(here, best.labs).map((lab) => ({ ...lab, isAiRecommended: true })),
    others: labsSeenFrom(here, others).map((lab) => ({ ...lab, isAiRecommended: false })),
    isLost: !here,
  };
}

/** The test's price at each lab; a lab whose details fail is left out. */
export async function loadOffers(labs: readonly Candidate[], test: RateCardEntry) {
  const priced = [];
  for (const lab of labs)
    try {
      const details = await ask("GET /api/labs/:labId", { labId: lab.id });
      priced.push({ lab: { ...lab, ...details.lab }, rateCard: details.rateCard ?? [] });
    } catch (error) {
      console.error(`Error loading lab ${lab.id}:`, error);
    }
  if (!priced.length) throw new Error("None of the labs answered");
  return offersOf(priced, test);
}

async function accreditedOrAll(point: { lat: number; lng: number }): Promise<Lab[]> {
  const all = () => ask("GET /api/labs/search/nearby", { query: { ...point, radius_km: NEARBY } });
  try {
    const { labs } = await ask("GET /api/patient/labs/browse", { query: { ...point, radius_km: BROWSED } });
    return labs.length ? labs.map(labOf) : (await all()).labs;
  } catch (error) {
    console.error("Error loading nearby labs:", error);
    return (await all()).labs;
  }
}

/** The list holds only accredited labs that take bookings, and does not repeat it for each. */
export function labOf({ id, name, address, city, location, ...row }: BrowsedLab): Lab {
  const at =
    "lat" in location && location.lat ? toGeoPoint(location) : { latitude: 0, longitude: 0, ...location };
  return {
    id,
    name,
    displayName: name,
    address,
    city,
    latitude: at.latitude,
    longitude: at.longitude,
    distance: row.distance_km,
    rating: row.rating || 4.5,
    totalReviews: row.total_bookings ?? 0,
    homeCollectionAvailable: row.offers_home_collection,
    homeCollectionFee: row.home_collection_fee ?? 0,
    reportTatHours: 24,
    nablAccredited: true,
    certifications: ["NABL"],
    isVerified: true,
  };
}
