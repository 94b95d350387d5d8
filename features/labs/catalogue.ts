import type { LabTestCatalogue, LabTestCatalogueItem, NewLabTestBooking } from "@/domain/lab";

type HomeList = keyof LabTestCatalogue["home_tests"];
type CenterList = keyof LabTestCatalogue["center_tests"];
export type List = HomeList | CenterList;
export type Place = "home" | "center";

/** The lists of the catalogue by the place where their tests are done. */
export const LISTS = {
  home: [
    { id: "blood_tests", label: "🩸 Blood Tests" },
    { id: "health_packages", label: "📦 Zidezu Packages" },
  ],
  center: [
    { id: "xray", label: "🦴 X-Ray" },
    { id: "ultrasound", label: "📡 Ultrasound" },
    { id: "ct_scan", label: "🔬 CT Scan" },
    { id: "mri", label: "🧲 MRI" },
    { id: "other_scans", label: "📊 Other Scans" },
  ],
} as const satisfies Record<Place, readonly { id: List; label: string }[]>;

export const itemsIn = (
  catalogue: LabTestCatalogue | undefined,
  list: List,
): readonly LabTestCatalogueItem[] => ({ ...catalogue?.home_tests, ...catalogue?.center_tests })[list] ?? [];

const allItems = (catalogue: LabTestCatalogue | undefined) =>
  [...LISTS.home, ...LISTS.center].flatMap(({ id }) => itemsIn(catalogue, id));

/** Those of the cart that the catalogue has. */
export function chosenItems(catalogue: LabTestCatalogue | undefined, testIds: readonly string[]) {
  const all = allItems(catalogue);
  return testIds.flatMap((id) => all.find((item) => item.id === id) ?? []);
}

const listed = (names: string) => `,${names.replaceAll(", ", ",")},`;

/** Those that a list of names with commas between them has. Some names have commas themselves. */
export const idsNamed = (catalogue: LabTestCatalogue | undefined, names = "") =>
  allItems(catalogue).flatMap(({ id, name }) => (listed(names).includes(listed(name)) ? id : []));

export const totalOf = (items: readonly LabTestCatalogueItem[]) =>
  items.reduce((sum, { price }) => sum + price, 0);

/** What is booked goes by the list that is open. */
export const testTypeOf = (place: Place, list: List): NewLabTestBooking["testType"] =>
  place === "home" ? "home_blood" : `center_${list as CenterList}`;

/** "CBC, HbA1c +2 more" */
export function namesOf(tests: readonly { name: string }[] = []) {
  const names = tests.slice(0, 2).map(({ name }) => name);
  return names.join(", ") + (tests.length > 2 ? ` +${tests.length - 2} more` : "");
}
