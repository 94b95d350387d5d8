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
