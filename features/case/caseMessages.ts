import type { CaseSocketMessage, ProviderPositions } from "@/domain/emergency";

/** Backends name a case by either of its two ids. */
export const isAbout = (message: CaseSocketMessage, id: string) => {
  if ("case" in message) return message.case?._id === id || message.case?.id === id;
  return message.case_id === id;
};

export type Responders = Pick<ProviderPositions, "paramedic" | "ambulance">;

type Move = Extract<CaseSocketMessage, { type: "case_location_update" }>["data"];

/** A message says where somebody is, and leaves name and vehicle as they were known. */
export const moved = (held: Responders = {}, { provider_type, provider_id, ...rest }: Move): Responders => {
  const { location, eta_minutes, distance_km } = rest;
  const who = provider_type;
  if (who !== "paramedic" && who !== "ambulance") return held;
  return { ...held, [who]: { ...held[who], id: provider_id, location, eta_minutes, distance_km } };
};
