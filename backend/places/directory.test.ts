import { distanceKm, FALLBACK_POINT } from "@/domain/geo";
import { PROCEDURES } from "@/domain/procedures";
import { type DoctorEntry, doctors } from "../seeds/doctors";
import { hospitals } from "../seeds/hospitals";
import { labs } from "../seeds/labs";
import { places } from "../seeds/places";
import { COMMON, specialties } from "../seeds/specialties";
import { interpretSearch, searchDoctors } from "./doctorSearch";
import { asDoctor, doctorsAround, doctorsNear, findDoctors, videoSpecialties } from "./doctors";
import { findHospitals, hospitalOptions, servicesOf, specialistsOf } from "./hospitals";
import { findLabs, labsNear, rateCardOf } from "./labs";

test("wherever a person stands, each common kind of doctor can be booked within 15 km, and labs compared within 25", () => {
  const common = specialties.slice(0, COMMON).map(({ department }) => department);
  const lacking = places.filter((place) => {
    const near = doctorsNear(place).filter((doctor) => doctor.id && doctor.distance_km! <= 15);
    const kinds = new Set(near.map((doctor) => doctor.specialty));
    const booked = labsNear(place, 25).filter((lab) => lab.isVerified && distanceKm(lab, place) <= 25);
    return common.some((kind) => !kinds.has(kind)) || booked.length < 2;
  });
  expect(lacking.map(({ name, city }) => `${name}, ${city}`)).toEqual([]);
});

test("a person far from every known city finds the nearest, not nothing", () => {
  const village = { latitude: 22.5, longitude: 79.5 };
  expect(doctorsNear(village).length).toBeGreaterThan(0);
  expect(labsNear(village, 25).length).toBeGreaterThan(0);
  expect(findHospitals(village)[0]!.distance_km).toBeGreaterThan(25);
});

test("whom the search shows can be booked: they are among the doctors around the person", () => {
  for (const place of places.filter((_, index) => index % 20 === 0)) {
    const around = new Set(doctorsAround(place).map(({ id }) => id));
    expect(doctorsNear(place).filter(({ id }) => id && !around.has(id))).toEqual([]);
  }
});

test("no two doctors or laboratories share an id, and no two doctors of a city their name", () => {
  const names = doctors.map(({ name, practice }) => `${name}, ${practice.city}`);
  expect(names.filter((name, index) => names.indexOf(name) !== index)).toEqual([]);
  for (const table of [doctors, labs]) expect(new Set(table.map(({ id }) => id)).size).toBe(table.length);
});

const delhi = doctorsNear(FALLBACK_POINT);
/** Whom the search shows for what was typed. */
function foundFor(query: string, around = delhi) {
  const { keywords, specialty } = interpretSearch(query);
  return around.filter((doctor) => {
    const words = [doctor.name, doctor.specialty, doctor.qualification, doctor.address]
      .join(" ")
      .toLowerCase();
    return (
      (!specialty || doctor.specialty === specialty) &&
      keywords.some((word) => ` ${words}`.includes(` ${word}`))
    );
  });
}

test.each([
  ["knee pain, kamar dard, moch aa gayi, slip disk, हड्डी का डॉक्टर", "Orthopedics"],
  ["my child has fever, bachon ka doctor, paeds, 3 year old with cough", "Pediatrics"],
  ["early morning chest pain, cardiolgist", "Cardiology"],
  ["urologist, kidney stone, gurde me pathri, prostrate problem", "Urology"],
  ["औरतों का डॉक्टर, white discharge, IVF, gynae, स्त्री रोग", "Gynecology"],
  ["सिर में दर्द, migrane, parkinsons", "Neurology"],
  ["sir mujhe skin doctor chahiye, bal jhadna, muhase", "Dermatology"],
  ["thyroid, asthma, dengue, loose motion, chakkar, khoon ki kami, full body checkup, doctor", "General"],
])("searches for %p find %s", (queries, specialty) => {
  for (const query of queries.split(", ")) {
    const fields = foundFor(query).map((doctor) => doctor.specialty);
    expect([query, ...new Set(fields)]).toEqual([query, specialty]);
    expect(searchDoctors({ search: query })[0]).toMatchObject({ department: specialty });
  }
});

test("whoever is looked for by name is found, and nobody in the place of a stranger", () => {
  const [{ name }] = findDoctors({ near: FALLBACK_POINT }) as [DoctorEntry];
  expect(foundFor(name).map((doctor) => doctor.name)).toContain(name);
  expect(foundFor("Balakvan").length).toBeGreaterThan(0);
  expect(foundFor("Dr. Nobody")).toEqual([]);
});

test("wherever a screen sends somebody to a kind of doctor, the search finds one", () => {
  const kinds = specialties.flatMap(({ department, title }) => [department, title]);
  for (const place of places.filter((_, index) => index % 20 === 0)) {
    const around = doctorsNear(place);
    expect(kinds.filter((kind) => !foundFor(kind, around).length)).toEqual([]);
  }
});

test("every specialty of the video visit and every kind of surgeon has doctors to choose from", () => {
  const surgeons = PROCEDURES.map(({ specialist }) => specialist);
  const few = [...videoSpecialties, ...surgeons].filter((specialty) => findDoctors({ specialty }).length < 3);
  expect(few).toEqual([]);
  const [nearest] = findDoctors({ specialty: "Dermatologist", near: FALLBACK_POINT });
  expect(asDoctor(nearest!, { video: true })).toMatchObject({
    specialty: "Dermatologist",
    consultationFee: 349,
  });
  expect(asDoctor(nearest!)).toMatchObject({ specialty: "Dermatology", id: nearest!.id });
});

test("every partner hospital has services, and specialists who are in the table of doctors", () => {
  const known = new Set(doctors.map(({ id }) => id));
  for (const hospital of hospitals) {
    const staff = Object.values(specialistsOf(hospital.id)).flat();
    expect(staff.length).toBeGreaterThan(0);
    expect(staff.every(({ id }) => known.has(id))).toBe(true);
    expect(Object.keys(servicesOf(hospital))).toEqual(expect.arrayContaining(["emergency", "specialties"]));
  }
  expect(hospitalOptions()).toHaveLength(hospitals.length);
});

test("a laboratory is found by its name and city, and its packages cost less than their tests", () => {
  const [lab] = findLabs("nidanvela patna");
  expect(lab!.city).toBe("Patna");
  const card = rateCardOf(lab!);
  const health = card.find(({ testId }) => testId === "package-full-body")!;
  expect(health).toMatchObject({ category: "package", fastingRequired: true, fastingHours: 10 });
  const alone = card.filter(({ testName }) => health.parameters.includes(testName));
  expect(health.price).toBeLessThan(alone.reduce((sum, { price }) => sum + price, 0));
  // An ECG needs a machine: nobody can bring it home.
  expect(card.find(({ testId }) => testId === "ecg")!.homeCollectionAvailable).toBe(false);
});
