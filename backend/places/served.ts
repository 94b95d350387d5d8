import { distanceKm, type GeoPoint } from "@/domain/geo";
import { latinDigits } from "@/domain/number";
import type { CustomerProfile } from "@/domain/profile";
import type { ServiceAvailability, ServiceKey } from "@/domain/services";
import { Refusal } from "../http/requests";
import { homeOf, placeAt, placeOf, placeToVisit, wordsOf } from "./localities";

/** Where services are offered, by the first three digits of a pincode: the large cities with their suburbs. */
const served = {
  fully: [
    "110",
    "121",
    "122",
    "160",
    "201",
    "226",
    "302",
    "380",
    "400",
    "411",
    "500",
    "560",
    "600",
    "682",
    "700",
  ],
  withoutNursing: ["390", "395", "440", "452", "462", "530", "641", "695", "751", "800"],
};

export const servicesAt = (pincode: string): ServiceAvailability["services"] | undefined => {
  const area = pincode.slice(0, 3);
  if (served.fully.includes(area)) return { pathology: true, nursing: true, telemedicine: true };
  if (served.withoutNursing.includes(area)) return { pathology: true, nursing: false, telemedicine: true };
};

/** The pincode that is written in an address, in the digits of any keyboard. The last one counts. */
export const pincodeIn = (address: string) =>
  latinDigits(address)
    .match(/(?<!\.)\b[1-9]\d{2}[ -]?\d{3}\b/g)
    ?.at(-1)
    ?.replace(/\D/, "");

/**
 * The pincode of an address that somebody is sent to: what it names counts, and the person's home only where it is the
 * address of that. Nobody finds a mother in another town by the pincode of her daughter.
 */
function pincodeToVisit(address: string, profile?: CustomerProfile): string {
  const written = pincodeIn(address);
  if (written) return written;
  const home = homeOf(profile);
  const isHome = `${wordsOf(address)}` === `${wordsOf(profile?.basicInfo?.address ?? "")}`;
  // Where nobody knew the address, the phone has written its position.
  const [, latitude, longitude] = /(\d+\.\d{4,}), (\d+\.\d{4,})/.exec(address) ?? [];
  const there = latitude && placeAt({ latitude: Number(latitude), longitude: Number(longitude) });
  const pincode = (there || (isHome ? home : placeToVisit(address, home)))?.pincode;
  if (!pincode) throw new Refusal(400, "Please add the pincode to the address.");
  return pincode;
}

/** How people know the place of a pincode. */
const nameOf = (pincode: string) => placeOf(pincode)?.city ?? `pincode ${pincode}`;

/** Refuses a visit to an address at which the service is not offered, whatever is offered where the person lives. */
export function checkServed(service: ServiceKey, address: string, profile?: CustomerProfile) {
  const pincode = pincodeToVisit(address, profile);
  if (!servicesAt(pincode)?.[service])
    throw new Refusal(409, `Nobody comes to ${nameOf(pincode)} for this yet.`);
}

/** As far as a hospital or laboratory sends somebody: through one city and its surroundings. */
export const kmOfVisits = 50;

/** Refuses a visit to an address that is too far from those who send somebody. */
export function checkReach(sender: GeoPoint & { name: string }, address: string, profile?: CustomerProfile) {
  const pincode = pincodeToVisit(address, profile);
  const place = placeOf(pincode);
  if (!place || distanceKm(place, sender) > kmOfVisits)
    throw new Refusal(
      409,
      `${sender.name} sends nobody to ${nameOf(pincode)}. Please choose one near the patient.`,
    );
}
