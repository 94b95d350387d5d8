import { createHash } from "node:crypto";
import type { GeoPoint } from "@/domain/geo";
import { readTable } from "./table";

export interface Hospital extends GeoPoint {
  id: string;
  name: string;
  phone: string;
  address: string;
  city: string;
  state: string;
  pincode: string;
}

/** Invented hospitals. Other cities have none on purpose: an emergency there finds no hospital nearby. */
const table = readTable(`
New Delhi, Delhi
  Amaltara Hospital: 6 Tolstoy Lane, Connaught Place 110001 28.6272 77.2205
  Sarovika Heart Hospital: 14 Nyaya Marg, Chanakyapuri 110021 28.5981 77.1872
  Nimbara General Hospital: 22 Arya Samaj Road, Karol Bagh 110005 28.6489 77.1931
  Yamunika Hospital: 9 Ansari Road, Daryaganj 110002 28.6458 77.2446
  Kesarvan Hospital: 31 Ring Road, Lajpat Nagar 110024 28.5702 77.2391
  Meghavan Hospital: 4 Aurobindo Marg, Green Park 110016 28.5569 77.2052
  Palashvan Hospital: Sector 10, Dwarka 110075 28.5816 77.0571
  Tarangika Hospital: Sector 8, Rohini 110085 28.7049 77.1180

Gurugram, Haryana
  Aravalika Hospital: Sector 47, Sohna Road 122018 28.4210 77.0441

Noida, Uttar Pradesh
  Kadambika Hospital: Block C, Sector 62 201309 28.6221 77.3649

Mumbai, Maharashtra
  Konkanika Hospital: 18 Bazaargate Street, Fort 400001 18.9379 72.8382
  Samudravan Hospital: 40 Gokhale Road, Dadar West 400028 19.0221 72.8389
  Madhumalika Hospital: 7 Sahar Road, Andheri East 400069 19.1142 72.8581
  Jalapriya Hospital: 12 Lake Road, Powai 400076 19.1215 72.9078
  Suvarnatara Hospital: 3 Chandavarkar Road, Borivali West 400092 19.2314 72.8512

Pune, Maharashtra
  Sahyavan Hospital: 25 Jangali Maharaj Road, Shivajinagar 411005 18.5259 73.8472
  Mulashrika Hospital: 8 DP Road, Aundh 411007 18.5607 73.8098
  Indrayanika Hospital: 16 Solapur Road, Hadapsar 411028 18.5044 73.9259

Ahmedabad, Gujarat
  Sabarika Hospital: 11 University Road, Navrangpura 380009 23.0361 72.5560
  Rangolika Hospital: 29 Jodhpur Cross Road, Satellite 380015 23.0262 72.5218
  Neelavan Hospital: 5 Station Road, Maninagar 380008 22.9988 72.6050

Bengaluru, Karnataka
  Sampigevan Hospital: 15th Cross, Malleshwaram 560003 13.0049 77.5689
  Kaveritara Hospital: 4th Block, Jayanagar 560041 12.9281 77.5862
  Honnevan Hospital: 80 Feet Road, Indiranagar 560038 12.9752 77.6432
  Mallikavan Hospital: Hope Farm Junction, Whitefield 560066 12.9839 77.7520
  Belakutara Hospital: Phase 1, Electronic City 560100 12.8489 77.6631

Hyderabad, Telangana
  Musivan Hospital: Road No. 10, Banjara Hills 500034 17.4139 78.4391
  Deccantara Hospital: 20 Sarojini Devi Road, Secunderabad 500003 17.4418 78.4951
  Golkavan Hospital: 6 Old Mumbai Highway, Gachibowli 500032 17.4372 78.3562
  Tangedika Hospital: 13 Inner Ring Road, LB Nagar 500074 17.3489 78.5490

Chennai, Tamil Nadu
  Marinavan Hospital: 33 Kutchery Road, Mylapore 600004 13.0358 80.2711
  Thamaraitara Hospital: 17 Bazullah Road, T Nagar 600017 13.0451 80.2339
  Kurinjivan Hospital: 2 Taramani Link Road, Velachery 600042 12.9789 80.2249
  Mullaivan Hospital: 2nd Avenue, Anna Nagar 600040 13.0862 80.2132

Kolkata, West Bengal
  Hooghlika Hospital: 24 Free School Street, Park Street 700016 22.5561 88.3528
  Palashika Hospital: 10 Mandeville Gardens, Ballygunge 700019 22.5241 88.3672
  Kadamvan Hospital: Block CC, Salt Lake Sector I 700064 22.5902 88.4069
  Sundarika Hospital: 19 Raja SC Mullick Road, Jadavpur 700032 22.4989 88.3702

Jaipur, Rajasthan
  Gulabivan Hospital: 8 Bhagwan Das Road, C Scheme 302001 26.9082 75.8049
  Marutara Hospital: Sector 5, Malviya Nagar 302017 26.8569 75.8181
  Khejrivan Hospital: 21 Queens Road, Vaishali Nagar 302021 26.9072 75.7469

Lucknow, Uttar Pradesh
  Gomtika Hospital: 12 Shahnajaf Road, Hazratganj 226001 26.8529 80.9491
  Awadhika Hospital: Vipul Khand, Gomti Nagar 226010 26.8531 81.0012
  Nawabtara Hospital: Sector K, Aliganj 226024 26.8931 80.9462
`);

export const hospitals: Hospital[] = table.map(({ name: line, otherName: _, ...place }, index) => {
  const [name, address] = line.split(": ") as [string, string];
  return {
    ...place,
    // From the name, so that stored cases still find their hospital when the table grows.
    id: createHash("sha256").update(name).digest("hex").slice(0, 24),
    name,
    address,
    // Ten digits that no Indian line or mobile phone has.
    phone: `5550100${String(101 + index)}`,
  };
});
