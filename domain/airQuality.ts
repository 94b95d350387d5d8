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
  /** Nobody measured it: it is what the place, the month and the hour usually have. */
  estimated?: boolean;
}

/** As people read them. */
export const POLLUTANTS = { pm25: "PM2.5", pm10: "PM10", o3: "O₃", no2: "NO₂" } as const;

interface Band {
  /** The highest index of the band. */
  upTo: number;
  label: string;
  color: string;
  /** Whether writing on the colour must be dark to be read. */
  light?: boolean;
  /** Its line in the scale. */
  scale: string;
  advice: string;
}

export const AQI_BANDS: Band[] = [
  {
    upTo: 50,
    label: "Good",
    color: "#4CAF50",
    light: true,
    scale: "0-50 Good",
    advice: "Air quality is satisfactory. Enjoy outdoor activities!",
  },
  {
    upTo: 100,
    label: "Moderate",
    color: "#FFEB3B",
    light: true,
    scale: "51-100 Moderate",
    advice: "Air quality is acceptable. Unusually sensitive people should limit prolonged outdoor exposure.",
  },
  {
    upTo: 150,
    label: "Unhealthy for Sensitive",
    color: "#FF9800",
    light: true,
    scale: "101-150 Sensitive",
    advice: "Sensitive groups may experience health effects. General public less likely to be affected.",
  },
  {
    upTo: 200,
    label: "Unhealthy",
    color: "#F44336",
    scale: "151-200 Unhealthy",
    advice:
      "Everyone may begin to experience health effects. Sensitive groups may experience more serious effects.",
  },
  {
    upTo: 300,
    label: "Very Unhealthy",
    color: "#9C27B0",
    scale: "201-300 Very Unhealthy",
    advice: "Zidezu alert: everyone may experience more serious health effects. Avoid outdoor activities.",
  },
  {
    upTo: Number.POSITIVE_INFINITY,
    label: "Hazardous",
    color: "#7D0000",
    scale: "300+ Hazardous",
    advice: "Zidezu emergency! Everyone should avoid all outdoor activities.",
  },
];

export const getAQICategory = (aqi: number) => AQI_BANDS.find(({ upTo }) => aqi <= upTo)!;
