import type { CustomerProfile } from "@/domain/profile";
import type { ServiceAvailability, ServiceKey } from "@/domain/services";
import { Refusal } from "../http/requests";
import { cityOf, homeOf, placeIn } from "./localities";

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

/** The pincode that an address names, else that of its locality, which is looked for around the home first. */
const pincodeOf = (address: string, profile?: CustomerProfile) => {
  const home = homeOf(profile);
  const written = address.match(/\b[1-9]\d{2} ?\d{3}\b/g)?.at(-1);
  return written?.replace(" ", "") ?? (placeIn(address, home) ?? home)?.pincode;
};

/** Refuses a visit to an address at which the service is not offered, whatever is offered where the person lives. */
export function checkServed(service: ServiceKey, address: string, profile?: CustomerProfile) {
  const pincode = pincodeOf(address, profile);
  if (!pincode) throw new Refusal(400, "Please add the pincode to the address.");
  if (!servicesAt(pincode)?.[service])
    throw new Refusal(409, `This is not offered in ${cityOf(pincode) ?? `pincode ${pincode}`} yet.`);
}
