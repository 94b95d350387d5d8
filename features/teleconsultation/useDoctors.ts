import { useState } from "react";
import type { Doctor } from "@/domain/doctor";
import type { GeoPoint } from "@/domain/geo";
import { ask } from "@/platform/request";
import { keyOf, useLoad } from "@/services/load";

const SEARCH = "GET /api/teleconsultation/doctors/search";
const AVAILABLE = "GET /api/teleconsultation/doctors/available";

interface Found {
  doctors: Doctor[];
  /** The search did not answer: these are of all kinds. */
  isEverybody?: boolean;
}

/** Those around the patient who see people by video; first of all the doctor of a past visit. */
async function everybody(visited?: string): Promise<Found> {
  const { doctors } = await ask(AVAILABLE, { query: {} });
  // Who is followed up with may work far away.
  if (visited && !doctors.some(({ id }) => id === visited))
    doctors.push(...(await ask(AVAILABLE, { query: { doctorId: visited } })).doctors);
  const online = doctors.filter(({ onlineFee }) => onlineFee);
  return { doctors: online.sort((a, b) => Number(b.id === visited) - Number(a.id === visited)) };
}

interface Wanted {
  /** Nobody is looked for until then. */
  isWanted: boolean;
  specialty?: string;
  /** The doctor of a past visit. */
  visited?: string;
  near: GeoPoint | null;
}

/** The doctors to choose from: of a specialty, by a name, or those around the patient. */
export function useDoctors({ isWanted, specialty, visited, near }: Wanted) {
  const [text, setText] = useState("");
  /** What of it is looked for: one letter says nothing. */
  const [search, setSearch] = useState("");
  const query = {
    specialty,
    search: search.trim() ? search : undefined,
    limit: 10,
    radius_km: 5,
    lat: near?.latitude,
    lng: near?.longitude,
  };
  const isSearch = !!(query.specialty || query.search);
  const key = isSearch ? keyOf(SEARCH, { query }) : keyOf(AVAILABLE, { query: {} }, visited);

  const list = useLoad<Found>(isWanted ? key : [undefined], async () => {
    if (!isSearch) return everybody(visited);
    try {
      return await ask(SEARCH, { query });
    } catch (error) {
      if (query.search) throw error;
      console.error("Error fetching doctors:", error);
      return { ...(await everybody()), isEverybody: true };
    }
  });

  return {
    list,
    text,
    change(typed: string) {
      setText(typed);
      if (typed.length !== 1) setSearch(typed);
    },
  };
}

export type Doctors = ReturnType<typeof useDoctors>;
