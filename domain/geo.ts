/** A position as most requests carry it. */
export interface GeoPoint {
  latitude: number;
  longitude: number;
}

/** The same position as the place search and its widgets write it. */
export interface LatLng {
  lat: number;
  lng: number;
}

/** Stands in where a position is needed and none can be had. People can be there too. */
export const FALLBACK_POINT: GeoPoint = { latitude: 28.6139, longitude: 77.209 };

/** A position, and how far it can be trusted. */
export interface Fix extends GeoPoint {
  /** Metres that it may be off. */
  accuracy?: number | null;
  /** When the device was there, where nobody knows whether it still is. */
  seenAt?: string;
}

/** Where help is needed. A request for help waits for no position, and always carries one. */
export interface SentPoint extends Fix {
  /** False: nobody knows the position, and `FALLBACK_POINT` stands in for it. */
  known?: boolean;
}

/** Metres by which a position may be off, and still leads to the person. */
const FINDABLE = 500;

/** Why helpers may not find a person at a position; nothing where they do. */
export function doubtOf(point: SentPoint | null | undefined) {
  if (!point || point.known === false) return "unknown";
  if (point.seenAt) return "old";
  return (point.accuracy ?? 0) > FINDABLE ? "rough" : undefined;
}

export const sentPoint = (point: Fix | null | undefined): SentPoint => {
  if (!point) return { ...FALLBACK_POINT, known: false };
  const { latitude, longitude, accuracy, seenAt } = point;
  return { latitude, longitude, accuracy, seenAt };
};

/** The only way to read such a position: what stands in for one leads nowhere. */
export const knownPoint = (point: SentPoint | null | undefined): Fix | undefined =>
  point && point.known !== false ? point : undefined;

export const toLatLng = ({ latitude, longitude }: GeoPoint): LatLng => ({ lat: latitude, lng: longitude });
export const toGeoPoint = ({ lat, lng }: LatLng): GeoPoint => ({ latitude: lat, longitude: lng });

export const mapLink = ({ latitude, longitude }: GeoPoint) =>
  `https://maps.google.com/maps?q=${latitude},${longitude}`;

const EARTH_RADIUS_KM = 6371;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Kilometres as the crow flies. */
export function distanceKm(from: GeoPoint, to: GeoPoint): number {
  const north = Math.sin(radians(to.latitude - from.latitude) / 2) ** 2;
  const east = Math.sin(radians(to.longitude - from.longitude) / 2) ** 2;
  const shrink = Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude));
  return 2 * EARTH_RADIUS_KM * Math.asin(Math.sqrt(north + shrink * east));
}

/** Metres by which a position may be off, to replace one that was good enough. */
const GOOD = 200;

/** Whether helpers find a person sooner at a later position than at the one that they have. */
export function isBetterFix(fix: Fix, known: SentPoint) {
  const doubt = doubtOf(known);
  const metres = fix.accuracy ?? 0;
  if (doubt === "unknown") return true;
  if (!doubt) return metres <= GOOD;
  // A rough one still tells who has gone elsewhere.
  return !doubtOf(fix) || distanceKm(fix, known) * 1000 > metres;
}

/** One suggestion of the place search. */
export interface PlacePrediction {
  place_id: string;
  /** The whole suggestion on one line. */
  description: string;
  main_text: string;
  secondary_text: string;
}

export interface AddressComponent {
  types: string[];
  longText?: string;
  longName?: string;
}

export interface PlaceDetails {
  address_components: AddressComponent[];
  formatted_address: string;
  latitude: number;
  longitude: number;
}

/** An address picked by place search; a part that the place lacks is empty. */
export interface AddressSelection {
  address: string;
  city: string;
  state: string;
  pincode: string;
}

/** The address of a position, on one line. */
export interface AddressLookup {
  success: boolean;
  address?: string;
}

/** The neighbourhood of a position. With `error`, the other fields mean nothing. */
export interface LocalityLookup {
  pincode?: string;
  area?: string;
  locality?: string;
  city?: string;
  display_name?: string;
  error?: string;
}
