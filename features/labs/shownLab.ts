import type { Lab } from "@/domain/lab";

export const labNameOf = ({ displayName, name }: Pick<Lab, "displayName" | "name">) => displayName || name;

export const starsOf = ({ rating }: Pick<Lab, "rating">) => `⭐ ${rating ? rating.toFixed(1) : ""}`;

export const kilometres = ({ distance }: Pick<Lab, "distance">) =>
  distance === undefined || distance === null ? "" : `📍 ${distance.toFixed(1)} km`;

/** Short facts on one line; those that are not known are left out. */
export const factsLine = (...facts: string[]) => facts.filter(Boolean).join("   ");
