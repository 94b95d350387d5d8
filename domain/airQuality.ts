/** The air at a place, as the backend reports it. */
export interface AirQuality {
  /** The index: the highest of its pollutants. */
  aqi: number;
  station?: string;
  city?: string;
  dominantPollutant?: string;
  /** Each on the scale of the index. */
  pollutants?: { pm25?: number; pm10?: number; o3?: number; no2?: number };
  lastUpdated?: string;
}

/** As people read them. */
export const POLLUTANTS = { pm25: "PM2.5", pm10: "PM10", o3: "O₃", no2: "NO₂" } as const;
