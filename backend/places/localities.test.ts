import { distanceKm, FALLBACK_POINT } from "@/domain/geo";
import { hospitals } from "../seeds/hospitals";
import { places } from "../seeds/places";
import { placeAt, placeIn, searchPlaces } from "./localities";

const bengaluru = { latitude: 12.97, longitude: 77.6 };

test.each([
  ["conn", undefined, "Connaught Place, New Delhi"],
  ["bangalore", undefined, "MG Road, Bengaluru"],
  ["indira", bengaluru, "Indiranagar, Bengaluru"],
  ["12 MG Road", bengaluru, "MG Road, Bengaluru"],
  ["sector 62 noida", undefined, "Sector 62, Noida"],
  ["560034", undefined, "Koramangala, Bengaluru"],
  ["saket metro gate 2", { latitude: 28.6, longitude: 77.2 }, "Saket, New Delhi"],
  ["flat 7, karol bagh", undefined, "Karol Bagh, New Delhi"],
  ["qwxz", undefined, undefined],
  [" ", undefined, undefined],
])("typing %p suggests %p near %p first", (text, near, expected) => {
  const first = searchPlaces(text, near)[0];
  expect(first && `${first.name}, ${first.city}`).toBe(expected);
});

test.each([
  ["H 12, Karol Bagh, New Delhi", "110005-karol-bagh"],
  ["Civil Lines, Kanpur", "208001-civil-lines"],
  ["Mumbai Pune Road, Pune", "411001-camp"],
  ["Vashi, Navi Mumbai", "400703-vashi"],
  ["Lal Chowk, Srinagar, Jammu and Kashmir", "190001-lal-chowk"],
  ["Civil Lines", undefined],
  ["my house", undefined],
])("the address %p lies in %p", (address, expected) => {
  expect(placeIn(address)?.id).toBe(expected);
});

test("of an address that names a city only, the locality nearest to the writer counts", () => {
  const here = placeIn("Saket, New Delhi")!;
  expect(placeIn("Gali 4, New Delhi", here)?.id).toBe(here.id);
  expect(placeIn("Gali 4, Pune", here)?.city).toBe("Pune");
});

test.each([
  ["Civil Lines", "440001-civil-lines"],
  ["12, Gandhi Chowk", undefined],
  ["45, Pune Road, behind Bank of Baroda", undefined],
  ["Green Park, New Delhi", "110016-green-park"],
])("written in Nagpur, the address %p lies in %p", (address, expected) => {
  expect(placeIn(address, placeIn("Nagpur"))?.id).toBe(expected);
});

test("a position far from every known city has no locality", () => {
  expect(placeAt(FALLBACK_POINT)?.city).toBe("New Delhi");
  expect(placeAt({ latitude: 20, longitude: 65 })).toBeUndefined();
});

test("every entry of the seed tables lies where its city is", () => {
  const astray = [...places, ...hospitals].filter((entry) => {
    const centre = places.find(({ city }) => city === entry.city);
    return !centre || distanceKm(centre, entry) > 40;
  });
  expect(astray).toEqual([]);
});
