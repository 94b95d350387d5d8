import { distanceKm, type GeoPoint } from "@/domain/geo";
import type { CustomerProfile } from "@/domain/profile";
import { hospitals } from "../seeds/hospitals";
import { places as table } from "../seeds/places";
import type { Entry } from "../seeds/table";

export interface Place extends Entry {
  id: string;
}

export const wordsOf = (text: string): string[] => text.toLowerCase().match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];

const places: Place[] = table.map((entry) => ({
  ...entry,
  id: [entry.pincode, ...wordsOf(entry.name)].join("-"),
}));
const byId = new Map(places.map((place) => [place.id, place]));
const searchable = places.map((place) => {
  const { name, city, otherName = "", state } = place;
  return { place, name: wordsOf(name), all: wordsOf([name, city, otherName, state].join(" ")) };
});

export const placeById = (id: string) => byId.get(id);

/** Places that share most words with what is being typed; names before cities, whole names first, then the nearest. */
export function searchPlaces(text: string, near?: GeoPoint, limit = 8): Place[] {
  const typed = wordsOf(text);
  const begins = (words: string[], part: string) => words.some((word) => word.startsWith(part));
  // One or two digits are a house or sector number, not the beginning of a pincode.
  const fits = (pincode: string, part: string) => part.length > 2 && pincode.startsWith(part);
  const rated = searchable
    .map(({ place, name, all }) => ({
      place,
      hits: typed.filter((part) => begins(all, part) || fits(place.pincode, part)).length,
      inName: typed.filter((part) => begins(name, part)).length,
      inFull: name.every((word) => typed.includes(word)),
      away: near ? distanceKm(near, place) : 0,
    }))
    .filter(({ hits }) => hits > 0)
    .sort((a, b) => b.hits - a.hits || b.inName - a.inName || +b.inFull - +a.inFull || a.away - b.away);
  return rated
    .filter(({ hits }) => hits === rated[0]!.hits)
    .slice(0, limit)
    .map(({ place }) => place);
}

/** Things near a position with their distance, nearest first. */
export const nearest = <T extends GeoPoint>(things: readonly T[], point: GeoPoint, withinKm: number) =>
  things
    .map((thing) => ({ thing, distanceKm: distanceKm(point, thing) }))
    .filter((entry) => entry.distanceKm <= withinKm)
    .sort((a, b) => a.distanceKm - b.distanceKm)
    .map(({ thing, distanceKm }) => ({ ...thing, distanceKm }));

/** The same for people who would rather go far than find nothing: where none is within reach, the nearest ten. */
export function reachable<T extends GeoPoint>(things: readonly T[], point: GeoPoint, withinKm: number) {
  const near = nearest(things, point, withinKm);
  return near.length ? near : nearest(things, point, Number.POSITIVE_INFINITY).slice(0, 10);
}

/** As distances are shown: 0 would mean that none is known. */
export const shownKm = (km: number) => Math.max(0.1, Math.round(km * 10) / 10);

/** The locality that a position belongs to; none far from every city that we know. */
export const placeAt = (point: GeoPoint, withinKm = 15): Place | undefined =>
  nearest(places, point, withinKm)[0];

const spacedWords = (text: string) => ` ${wordsOf(text).join(" ")} `;

/** An address without a city is looked for within so many kilometres of the person. */
const around = 50;

/**
 * The locality that a written address names. Where it fits several, the one nearest to whoever wrote it counts; nothing
 * when only the city could tell them apart: a wrong place is worse than none.
 */
export function placeIn(address: string, near?: GeoPoint): Place | undefined {
  const written = spacedWords(address);
  const says = (text: string) => written.includes(spacedWords(text));
  const city = places.find(({ pincode }) => says(pincode))?.city ?? lastCityIn(address);
  const known = near ? nearest(places, near, city ? Number.POSITIVE_INFINITY : around) : places;
  const candidates = city ? known.filter((place) => place.city === city) : known;
  const named = candidates.filter(({ name }) => says(name));
  if (!city && !near && new Set(named.map((place) => place.city)).size > 1) return undefined;
  return named[0] ?? candidates.find(({ pincode }) => says(pincode)) ?? (city ? candidates[0] : undefined);
}

/**
 * The same for an address that somebody is sent to. "Gandhi Nagar, Tezpur" is not the Gandhi Nagar around the corner:
 * without a known city a locality counts only where the address ends with it.
 */
export function placeToVisit(address: string, near?: GeoPoint): Place | undefined {
  const place = placeIn(address, near);
  if (!place || lastCityIn(address)) return place;
  const end = spacedWords(address).replace(/ india $/, " ");
  return [place.name, `${place.name} ${place.state}`].some((name) => end.endsWith(spacedWords(name)))
    ? place
    : undefined;
}

/** Where a person lives, as far as their profile tells it. */
export const homeOf = ({ basicInfo: { address, city, pincode } = {} }: CustomerProfile = {}) =>
  placeIn([address, city, pincode].filter(Boolean).join(", "));

const cityNames = new Set(places.flatMap(({ city, otherName = city }) => [city, otherName]));
/** "Jammu and Kashmir" is not Jammu. */
const states = [...new Set(places.map(({ state }) => state))]
  .filter((state) => !cityNames.has(state))
  .map(spacedWords);
/** "Pune Road" is in every city around Pune, and a Bank of Baroda in all of them. */
const calledAfterCities = /[^,\n]*\b(?:road|rd|highway|gate|school|college|hospital)\b|\bbank of \w+/gi;

/** "Navi Mumbai" is not Mumbai: the last name counts, then the longest. */
function lastCityIn(address: string): string | undefined {
  const words = spacedWords(address.replace(calledAfterCities, " "));
  const written = states.reduce((text, state) => text.replace(state, " "), words);
  let last = { city: undefined as string | undefined, end: 0, length: 0 };
  for (const { city, otherName } of places)
    for (const name of [city, otherName ?? city]) {
      const said = spacedWords(name);
      const start = written.lastIndexOf(said);
      const { length } = said;
      const end = start + length;
      if (start >= 0 && (end > last.end || (end === last.end && length > last.length)))
        last = { city, end, length };
    }
  return last.city;
}

/** The locality of a pincode, else one of its neighbours with the same first three digits. */
export const placeOf = (pincode: string) =>
  places.find((place) => place.pincode === pincode) ??
  places.find((place) => place.pincode.startsWith(pincode.slice(0, 3)));

export const hospitalsNear = (point: GeoPoint, withinKm = Number.POSITIVE_INFINITY) =>
  nearest(hospitals, point, withinKm);
