import { chargedPrice, type Lab, type RateCardEntry } from "@/domain/lab";

/** The tests that most people compare. */
const COMMON = new Set(["cbc", "lft", "kft", "lipid", "thyroid", "hba1c", "vitd", "vitb12"]);

/** What of a rate card can be compared: packages and common tests; where it has none, its first ten. */
export function comparable(card: readonly RateCardEntry[]) {
  const picked = card.filter(
    ({ category, testId }) => category === "package" || COMMON.has(testId.toLowerCase()),
  );
  return picked.length ? picked : card.slice(0, 10);
}

/** A lab that was found, and whether it was recommended to the person. */
export interface Candidate extends Lab {
  isAiRecommended: boolean;
}

/** A lab with what the test costs there. */
export interface Offer extends Candidate {
  totalPrice: number;
}

/** The same test at another lab, under its id or its name. */
export const sameTest = (card: readonly RateCardEntry[], { testId, testName }: RateCardEntry) =>
  card.find((entry) => entry.testId === testId || entry.testName.toLowerCase() === testName.toLowerCase());

/** The cheapest first; labs without the test are left out. */
export const offersOf = (
  labs: readonly { lab: Candidate; rateCard: readonly RateCardEntry[] }[],
  test: RateCardEntry,
): Offer[] =>
  labs
    .flatMap(({ lab, rateCard }) => {
      const entry = sameTest(rateCard, test);
      return entry ? { ...lab, totalPrice: chargedPrice(entry) } : [];
    })
    .sort((a, b) => a.totalPrice - b.totalPrice);

/** The lowest and the highest price. */
export const priceRange = (offers: readonly Offer[]) => {
  const prices = offers.map(({ totalPrice }) => totalPrice);
  return { low: Math.min(...prices), high: Math.max(...prices) };
};

/** Hours until a report, as far as longer ones count as worse. */
const LONGEST_REPORT = 72;
export const USUAL_REPORT = 48;

/** Out of 100: the price counts most, then the rating, the accreditation and how soon the report comes. */
function scoreOf(
  { totalPrice, rating, nablAccredited, reportTatHours }: Offer,
  { low, high }: ReturnType<typeof priceRange>,
) {
  const price = 1 - (totalPrice - low) / (high - low || 1);
  const report = 1 - Math.min(reportTatHours || USUAL_REPORT, LONGEST_REPORT) / LONGEST_REPORT;
  return 40 * price + 30 * ((rating || 4) / 5) + 20 * (nablAccredited ? 1 : 0.5) + 10 * report;
}

/** Of equal ones the first, which is the cheaper. */
export function bestValue(offers: readonly Offer[]): Offer | undefined {
  const range = priceRange(offers);
  const score = (offer: Offer) => scoreOf(offer, range);
  return offers.reduce<Offer | undefined>(
    (best, offer) => (best && score(best) >= score(offer) ? best : offer),
    undefined,
  );
}
