/*
 * Runs the pure rules behind lab booking and comparison on small made-up data: amounts and nulls
 * in a booking, details of another recipient, offers and their scores, rate cards, rows of the
 * browse list and text search. Two builders, `entry` and `lab`, fill in only the fields that the
 * rules read, so each case spells out just what it is about. Nothing is rendered or requested.
 */
import type { Lab, RateCardEntry } from "@/domain/lab";
import { bookingOf, newDraft, told } from "./booking";
import { labOf } from "./calls";
import { bestValue, comparable, offersOf } from "./compare";
import { fitting } from "./diagnosticCentres";

/**
 * The name is the id in capitals, so `cbc` is called `CBC`. The cast hides the fields that are
 * left out: a rule that starts to read another one gets undefined here, without a type error.
 */
const entry = (testId: string, price: number, more: Partial<RateCardEntry> = {}) =>
  ({ testId, testName: testId.toUpperCase(), category: "Blood", price, ...more }) as RateCardEntry;
/**
 * The id doubles as the name, which lets the search test match on names and still compare ids.
 */
const lab = (id: string, more: Partial<Lab> = {}) =>
  ({ id, name: id, isAiRecommended: true, ...more }) as Lab & { isAiRecommended: boolean };

const user = { _id: "u1", phone: "9876543210", fullName: "Asha Rao" };
/**
 * `discountedPrice: 0` stands for no discount, so `esr` is charged at its full 350, while `cbc` is
 * charged at 400 instead of 450.
 */
const order = {
  userId: user._id,
  lab: lab("l1", { homeCollectionFee: 100 }),
  method: "lab_search",
  tests: [entry("cbc", 450, { discountedPrice: 400 }), entry("esr", 350, { discountedPrice: 0 })],
  discount: 50,
  points: 500,
} as const;

test("a booking at home has its fee, its address and the charged prices; one at the lab has no address", () => {
  const draft = {
    ...newDraft(user, "cbc"),
    address: "12 Connaught Place",
    age: "34 years",
    day: "2027-01-05",
  };
  // 400 + 350 + 100 for the collection at home makes 850, and the discount of 50 leaves 800. The
  // 500 points take nothing off the final amount. The age is typed as text and booked as the
  // number 34.
  const home = bookingOf({ ...draft, whatsappConsent: true }, order);
  expect(home).toMatchObject({
    patientName: "Asha Rao",
    patientAge: 34,
    collectionAddress: "12 Connaught Place",
    tests: [{ price: 400 }, { price: 350 }],
    whatsappNumber: "9876543210",
    originalAmount: 850,
    finalAmount: 800,
  });
  // Without the collection fee the same tests come to 750. An empty age has to become null, not 0,
  // and the address typed earlier in the draft must not come along.
  const visit = bookingOf({ ...draft, collectionType: "lab_visit", age: "" }, order);
  expect(visit).toMatchObject({
    patientAge: null,
    collectionAddress: null,
    whatsappNumber: null,
    originalAmount: 750,
  });
  // `JSON.stringify` drops keys that are undefined but writes those that are null, so this tells a
  // field that is left out from one that is sent empty.
  expect(JSON.stringify(visit)).not.toMatch(/dependentId|collectionLatitude/);
});

test("what is not known yet of somebody else leaves the form as it is", () => {
  const nothing = { recipientName: "", recipientPhone: "", address: "", formattedAddress: "" };
  const recipient = { bookingFor: "other", ...nothing, latitude: null, longitude: null } as const;
  expect(told(recipient)).toEqual({ recipient });
  // But a sample never goes under the name of whoever books for them.
  expect(told(recipient, { ...recipient, bookingFor: "self" })).toMatchObject({ name: "", phone: "" });
});

test("the best value is no plain lowest price, and labs without the test are left out", () => {
  const labs = [
    { lab: lab("C", { rating: 4.2, nablAccredited: true, reportTatHours: 24 }), price: 800 },
    { lab: lab("A", { rating: 3.5, nablAccredited: false, reportTatHours: 48 }), price: 500 },
    { lab: lab("B", { rating: 4.8, nablAccredited: true, reportTatHours: 12 }), price: 520 },
  ].map(({ lab, price }) => ({ lab, rateCard: [entry("cbc", price)] }));
  // Lab D lists only `esr` and therefore yields no offer. The price of 600 in the wanted test
  // plays no part: only its id and name are used to find it.
  const offers = offersOf([...labs, { lab: lab("D"), rateCard: [entry("esr", 1)] }], entry("cbc", 600));
  expect(offers.map(({ id, totalPrice }) => `${id} ${totalPrice}`)).toEqual(["A 500", "B 520", "C 800"]);
  // Prices run from 500 to 800. A scores 40 + 21 + 10 + 3.3 = 74.3, B scores 37.3 + 28.8 + 20 +
  // 8.3 = 94.5 and C scores 0 + 25.2 + 20 + 6.7 = 51.9. B's better rating, accreditation and
  // quicker report outweigh the 20 that it costs more.
  expect(bestValue(offers)!.id).toBe("B");
  // Of equal ones, the one that was selected first.
  const { lab: a, rateCard } = labs[1]!;
  // E is a copy of A, so prices and scores tie. The sort keeps the given order of equal prices,
  // and the earlier offer stays the best unless a later one scores higher. With low equal to high,
  // the score divides by 1 instead of 0.
  const equal = offersOf(
    [a, { ...a, id: "E" }].map((lab) => ({ lab, rateCard })),
    entry("cbc", 600),
  );
  expect(bestValue(equal)!.id).toBe("A");
  expect(bestValue([])).toBeUndefined();
});

test("packages and common tests are compared, else the first ten", () => {
  const card = [entry("esr", 1), entry("HbA1c", 1), entry("x", 1, { category: "package" })];
  // `HbA1c` counts as common because ids are lowercased first, and `x` gets in by its category
  // alone.
  expect(comparable(card).map(({ testId }) => testId)).toEqual(["HbA1c", "x"]);
  expect(comparable(Array.from({ length: 12 }, (_, i) => entry(`t${i}`, 1)))).toHaveLength(10);
});

test("a row of the browse list becomes a lab, whichever way its position is written", () => {
  const row = { id: "l", name: "L", address: "", city: "", rating: 0, offers_home_collection: true };
  // The position comes under either pair of names. A rating of 0 means unrated and turns into 4.5.
  for (const location of [
    { lat: 1, lng: 2 },
    { latitude: 1, longitude: 2 },
  ])
    expect(labOf({ ...row, location })).toMatchObject({
      latitude: 1,
      longitude: 2,
      rating: 4.5,
      totalReviews: 0,
    });
});

test("labs are found by a part of name, address or city, in any case", () => {
  const labs = [
    lab("Nidan Diagnostics", { isVerified: true }),
    lab("Kesar", { address: "9 Main Road, Diagonal", isVerified: false }),
    lab("Morvela", { city: "Pune", isVerified: true }),
  ];
  const found = (text: string, registeredOnly = false) =>
    fitting(labs, text, registeredOnly).map(({ id }) => id);
  // The second lab is found through "Diagonal" in its address, not through its name.
  expect(found("DIAG")).toEqual(["Nidan Diagnostics", "Kesar"]);
  expect(found("DIAG", true)).toEqual(["Nidan Diagnostics"]);
  // Blanks alone count as no search text, so every lab fits.
  expect(found("  ")).toHaveLength(3);
});
