import type { Lab } from "@/domain/lab";
import { places } from "./places";
import { houseIn, listOf, pick, slug } from "./table";

/**
 * Invented laboratories by city and locality. All but the last of a city are registered, and the first ones are
 * accredited.
 */
const labRows: Record<string, string> = {
  "New Delhi":
    "Connaught Place: Nidanvela Diagnostics, Karol Bagh: Parakhdeep Labs, Lajpat Nagar: Raktasakha Pathology, Saket: Jaanchvan Labs, Dwarka: Sehatdhara Diagnostics, Rohini: Amrapath Pathology, Janakpuri: Kesardeep Labs, Laxmi Nagar: Yamunadeep Diagnostics",
  Gurugram:
    "Sushant Lok: Aravalideep Diagnostics, Sector 14: Kikarvan Labs, Sohna Road: Sarsondhara Pathology, Palam Vihar: Morvela Diagnostics",
  Noida: "Sector 18: Doabdeep Diagnostics, Sector 62: Hindonvela Labs, Sector 137: Navdhara Pathology",
  Mumbai:
    "Dadar West: Sagarvela Diagnostics, Andheri West: Lahardeep Labs, Borivali West: Kanheridhara Pathology, Powai: Mogravan Labs, Fort: Bandarvela Diagnostics",
  Pune: "Shivajinagar: Muthadhara Diagnostics, Kothrud: Sahyadeep Labs, Hadapsar: Bakulvan Pathology, Aundh: Tikonavela Diagnostics",
  Ahmedabad:
    "Navrangpura: Kesudavan Diagnostics, Satellite: Torandeep Labs, Maninagar: Sabarvela Pathology, Bopal: Champadhara Diagnostics",
  Bengaluru:
    "Jayanagar: Sampigedhara Diagnostics, Indiranagar: Honnavela Labs, Malleshwaram: Beladingal Pathology, Koramangala: Kempudeep Labs, HSR Layout: Hasiruvan Diagnostics",
  Hyderabad:
    "Banjara Hills: Musidhara Diagnostics, Secunderabad: Vepavan Labs, Gachibowli: Muthyadeep Pathology, LB Nagar: Tangeduvela Diagnostics",
  Chennai:
    "Mylapore: Thendralvan Diagnostics, T Nagar: Neithalvela Labs, Velachery: Vaigaraideep Pathology, Anna Nagar: Marudhamvan Diagnostics",
  Kolkata:
    "Park Street: Shiulivan Diagnostics, Ballygunge: Bhordeep Labs, Salt Lake Sector I: Jonakivela Pathology, Behala: Kashphulvan Diagnostics",
  Jaipur:
    "C Scheme: Rohidavan Diagnostics, Malviya Nagar: Dhoradeep Labs, Vaishali Nagar: Khejdivela Pathology",
  Lucknow: "Hazratganj: Gomtidhara Diagnostics, Gomti Nagar: Chikandeep Labs, Aliganj: Shamvela Pathology",
  Kochi: "Ernakulam South: Kayaldeep Diagnostics, Kaloor: Konnavan Labs, Kakkanad: Periyarvela Pathology",
  Chandigarh:
    "Sector 17: Shivalikdhara Diagnostics, Sector 22: Sukhnadeep Labs, Manimajra: Kikkarvela Pathology",
  Indore: "Palasia: Malwadhara Diagnostics, Vijay Nagar: Narmadeep Labs, Rajwada: Palashvela Pathology",
};

/** They have a branch in every other city. */
const chain = ["Nidanvela Diagnostics", "Parakhdeep Labs", "Raktasakha Pathology"];

/** The names of a city's laboratories with the localities that they stand in. */
const sitesIn = (city: string) => {
  const here = places.filter((place) => place.city === city);
  const row = labRows[city];
  if (!row) return chain.map((name, index) => ({ name, place: here[index % here.length]!, branch: city }));
  return listOf(row).map((line) => {
    const [locality, name] = line.split(": ") as [string, string];
    return { name, place: here.find((place) => place.name === locality)!, branch: "" };
  });
};

/** Every known laboratory. */
export const labs: readonly Lab[] = [...new Set(places.map(({ city }) => city))].flatMap((city) =>
  sitesIn(city).map(({ name, place, branch }, index, all): Lab => {
    const key = branch ? `${name} ${branch}` : name;
    const isVerified = index < all.length - 1;
    const nablAccredited = isVerified && index !== 2;
    // In turn: free, for a fee, not at all, for a higher fee.
    const homeFee = [0, 100, undefined, 150][index % 4];
    return {
      id: `lab-${slug(key)}`,
      name,
      city,
      ...houseIn(place, name),
      rating: (39 + pick(`${key} rating`, 11)) / 10,
      totalReviews: 25 + pick(`${key} reviews`, 900),
      nablAccredited,
      certifications: nablAccredited && pick(`${key} iso`, 2) ? ["ISO 15189"] : [],
      homeCollectionAvailable: homeFee !== undefined,
      homeCollectionFee: homeFee ?? 0,
      reportTatHours: [12, 24, 24, 36][pick(`${key} reports`, 4)]!,
      isVerified,
    };
  }),
);
