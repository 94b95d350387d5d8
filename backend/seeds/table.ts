import type { GeoPoint } from "@/domain/geo";

/** One line of a seed table: something at a place. */
export interface Entry extends GeoPoint {
  name: string;
  city: string;
  /** What many people call the city. */
  otherName?: string;
  state: string;
  pincode: string;
}

/** Reads "City (Other name), State" lines, each followed by its indented entries. */
export function readTable(table: string): Entry[] {
  const entries: Entry[] = [];
  let city: Pick<Entry, "city" | "otherName" | "state"> | undefined;
  for (const line of table.split("\n").filter(Boolean)) {
    const entry = line.match(/^ {2}(.+) (\d{6}) ([\d.]+) ([\d.]+)$/);
    const heading = line.match(/^(\S[^(,]*?)(?: \((.+)\))?, (.+)$/);
    if (entry && city) {
      const [, name, pincode, latitude, longitude] = entry as string[];
      entries.push({
        ...city,
        name: name!,
        pincode: pincode!,
        latitude: Number(latitude),
        longitude: Number(longitude),
      });
    } else if (heading) {
      city = { city: heading[1]!, otherName: heading[2], state: heading[3]! };
    } else throw new Error(`This line of a seed table cannot be read: "${line}"`);
  }
  return entries;
}

/** "one, two, three" */
export const listOf = (text: string) => text.split(", ");

/** For ids made of names: "Dr. Asha Rao" is "dr-asha-rao". */
export const slug = (text: string) =>
  text
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, "-")
    .replace(/^-|-$/g, "");

/** A whole number below `limit` that a text always gets again, so that nobody's record changes when tables grow. */
export function pick(text: string, limit: number): number {
  let sum = 7;
  for (const letter of text) sum = (sum * 31 + letter.charCodeAt(0)) % 1_000_003;
  return sum % limit;
}

/** Rupees as prices are written. */
export const tens = (amount: number) => Math.round(amount / 10) * 10;

/** A house in a locality: a few streets from its centre, so that not everything stands on one spot. */
export const houseIn = ({ name: locality, city, pincode, latitude, longitude }: Entry, name: string) => ({
  address: `${1 + pick(`${name} ${locality}`, 95)} Main Road, ${locality}, ${city} ${pincode}`,
  latitude: Math.round(latitude * 10_000 + pick(`${name} ${locality} north`, 41) - 20) / 10_000,
  longitude: Math.round(longitude * 10_000 + pick(`${name} ${locality} east`, 41) - 20) / 10_000,
});
