import type { Lab } from "@/domain/lab";
import { openOnMap } from "@/platform/links";

/** The hours that labs take samples in. */
export const HOURS = [
  "7:00 AM - 8:00 AM",
  "8:00 AM - 9:00 AM",
  "9:00 AM - 10:00 AM",
  "10:00 AM - 11:00 AM",
  "11:00 AM - 12:00 PM",
  "2:00 PM - 3:00 PM",
  "3:00 PM - 4:00 PM",
  "4:00 PM - 5:00 PM",
] as const;

/** Those in whose name, address or city the text stands, in their order. */
export function fitting(labs: readonly Lab[], text: string, registeredOnly: boolean) {
  const wanted = text.trim() ? text.toLowerCase() : "";
  return labs.filter(
    ({ name, address, city, isVerified }) =>
      (isVerified || !registeredOnly) &&
      [name, address, city].some((part) => (part ?? "").toLowerCase().includes(wanted)),
  );
}

export const centreAddressOf = ({ address, city }: Lab) => `📍 ${address || city || ""}`;

/** Shows a lab whose place is known. */
export const openInMaps = ({ latitude, longitude, name }: Lab) => {
  if (latitude && longitude) openOnMap({ latitude, longitude }, name);
};
