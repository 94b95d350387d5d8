/*
 * Answers wishes for laboratory tests and questions about their price, and books a test for the
 * next morning. listLabs narrows the message down step by step: a test that can be booked, one
 * that has only a price, a kind of scan, or no test at all, and each has its own reply. bookLab
 * then takes a test and a laboratory by name and looks among the ids of earlier replies, the
 * newest first, before it searches. The imported `offered` holds the tests that can be booked,
 * while `offered` of a reply holds ids that were shown.
 */
import { dateOf } from "@/domain/date";
import { FALLBACK_POINT } from "@/domain/geo";
import { chargedPrice, type Lab } from "@/domain/lab";
import { fullNameOf } from "@/domain/profile";
import { aboutExactly } from "../answers";
import { complaintIn } from "../answers/complaints";
import type { Reply } from "../answers/conversations";
import { day, dayInIndia } from "../clock";
import { labVisits, orderAt } from "../endpoints/labBookings";
import { pricedPackages, singles } from "../knowledge/labTests/catalogue";
import { findTests } from "../knowledge/labTests/find";
import { offered } from "../knowledge/labTests/offered";
import { findLabs, labById, labsNear, rateCardOf } from "../places/labs";
import { homeOf } from "../places/localities";
import { type Action, MY_BOOKINGS, type Tools } from "./action";

/** Laboratories that one card holds. */
const shown = 5;
/** Kilometres that people go to one. */
const reach = 25;
/** Most tests want an empty stomach. */
const hour = "8:00 AM - 9:00 AM";

const LAB_TESTS = { icon: "🔬", label: "All Lab Tests", route: "/main/lab-tests" };

const RAYS =
  "You are pregnant: ask your doctor first whether it can wait, and say so to whoever takes the picture.";

const isWanted =
  /\b(book|need|want|get|do|find|where|near\w*|kar(wa)?na|karwao|chahiye)\b.*\b(tests?|profile|check ?up|cbc|hba1c|x-?ray|mri|ultrasound|ecg|scan|vitamin)\b|\b(tests?|cbc|hba1c|profile|ja+n?ch) (\w+ )?(kar(wa)?n[ai]|chahiye|book|near)\b/i;

/** How much somebody is to be given is no price, and neither is for how long. */
const isDose =
  /\bhow much\b.*\b(baby|child|newborn|give|take|need|eat|drink|daily|a day|per day)\b|\bkitn[aei] (din|haft\w*|mahin\w*|sa+l|ba+r|goli\w*)\b/i;

/**
 * They become replies such as "Book a CBC". Without "at" and a laboratory, bookLab passes them by
 * and listLabs answers with laboratories.
 */
const USUAL = ["CBC", "HbA1c", "lipid profile", "thyroid profile", "vitamin D test"];

/**
 * Needs at least one price, as the least of none is Infinity; both callers check first. Prices of
 * 300, 450 and 300 give "₹300 to ₹450", and two of 300 give "₹300".
 */
const priceRange = (prices: readonly number[]) => {
  const [least, most] = [Math.min(...prices), Math.max(...prices)];
  return least === most ? `₹${least}` : `₹${least} to ₹${most}`;
};

/**
 * The same name is shown on the card and compared when it comes back, so both have to use this
 * function.
 */
const labNameOf = ({ displayName, name }: Lab) => displayName || name;
/**
 * The laboratory must have the test on its rate card: callers read the entry at once, and the mark
 * at the end only quiets the type check.
 */
const entryOf = (lab: Lab, testId: string) => rateCardOf(lab).find((entry) => entry.testId === testId)!;
const patientsHome = ({ people, user }: Tools) => homeOf(people.profile(user._id));

/** "I need a thyroid test": the laboratories near the person's home that do it. */
export const listLabs: Action = (text, tools) => {
  // "How much water should a baby drink?" has the words of a price question, but isDose takes it
  // out.
  const asksPrice =
    !isDose.test(text) && /\b(how much|cost|costs|price|charges?|fees?|kitn[ae]|kharcha)\b/i.test(text);
  if (!isWanted.test(text) && !asksPrice) return undefined;
  // "How much" is also asked of a value that was measured.
  if (aboutExactly(text, tools.patient)) return undefined;
  const tests = findTests(text);
  // The first test found that can be booked wins, even if another one stands before it.
  const test = tests.find(({ id = "" }) => id in offered);
  // Looks up the price of the first test found, which is used only when none of them can be
  // booked.
  const elsewhere = [...singles, ...pricedPackages].find(({ id }) => id === tests[0]?.id);
  const isPregnant = tools.patient.known().has("pregnant");
  // Goes before the two answers below that give only a price. An ultrasound or MRI alone does not
  // bring it.
  const first = isPregnant && /\b(x-?ray|ct|mammogra\w+|pet)\b/i.test(text) ? `${RAYS} ` : "";
  if (!test && elsewhere)
    return {
      text: `${first}${elsewhere.name} costs about ₹${elsewhere.price}. You can book it in the list of tests.`,
      urgency: "normal",
      topic: "reports",
      ways: [LAB_TESTS],
    };
  const [kind] = /\b(mri|ct|x-?ray|ultrasound)\b/i.exec(text) ?? [];
  // Without a kind in the text this stays empty, so the next answer is skipped. For "MRI" it holds
  // each single test with "mri" in its name, and their prices make the range.
  const ofKind = singles.filter(({ name }) => kind && name.toLowerCase().includes(kind.toLowerCase()));
  if (!test && ofKind.length)
    return {
      text: `${first}That costs ${priceRange(ofKind.map(({ price }) => price))}. Choose the part of the body in the list of tests.`,
      urgency: "normal",
      topic: "reports",
      ways: [LAB_TESTS],
    };
  // Who tells of a complaint, and names no test, hears of that first.
  if (!test && (asksPrice || complaintIn(text))) return undefined;
  // Only a wish without test, price or complaint is left here, so asking back is all that can be
  // done.
  if (!test?.id)
    return {
      text: "Which test? I can book one at a laboratory near you.",
      urgency: "normal",
      topic: "reports",
      replies: USUAL.map((name) => `Book a ${name}`.replace("a Hb", "an Hb")),
      ways: [LAB_TESTS],
    };
  const home = patientsHome(tools);
  const labs = labsNear(home ?? FALLBACK_POINT, reach)
    // A tap sends nothing but the name.
    .filter(
      (lab, at, all) => lab.isVerified && all.findIndex((one) => labNameOf(one) === labNameOf(lab)) === at,
    )
    .slice(0, shown);
  // Taken from the laboratories on the card alone, so the range in the text covers just what the
  // person sees.
  const prices = labs.map((lab) => chargedPrice(entryOf(lab, test.id!)));
  return {
    text: labs.length
      ? `${test.name} costs ${priceRange(prices)} ${home ? `near ${home.name}` : "in New Delhi, as your profile names no address yet"}. A tap books it for tomorrow morning.`
      : "I know no laboratory near you that takes bookings.",
    urgency: "normal",
    topic: "reports",
    ways: [LAB_TESTS],
    offered: labs.map(({ id }) => id),
    cards: labs.length
      ? [
          {
            type: "lab_list",
            test_name: test.name,
            data: {
              labs: labs.map((lab) => ({ name: labNameOf(lab), address: lab.address, city: lab.city })),
            },
          },
        ]
      : [],
  };
};

/** "Book HbA1c at Raktasakha Pathology" */
export const bookLab: Action = (text, tools): Reply | undefined => {
  // The last " at " divides the two: "Book HbA1c at Raktasakha Pathology" gives "HbA1c" and
  // "Raktasakha Pathology".
  const [, wanted = "", at = ""] = /^book (.+) at (.+?)\W*$/i.exec(text) ?? [];
  const { before, bookings, clock, people, points, request, user } = tools;
  const test = findTests(wanted).find(({ id = "" }) => id in offered);
  if (!test?.id) return undefined;
  const isMeant = (lab: Lab | undefined) => lab && labNameOf(lab).toLowerCase() === at.toLowerCase();
  // A laboratory from the cards needs its full name, whatever the capitals. Only if none fits does
  // the search near home decide, and there the first verified one is taken.
  const lab =
    [...before]
      .reverse()
      .flatMap(({ reply }) => reply.offered ?? [])
      .map(labById)
      .find(isMeant) ??
    findLabs(at, patientsHome(tools) ?? FALLBACK_POINT).find(({ isVerified }) => isVerified);
  if (!lab) return undefined;
  // The price that is booked and the one told below are both this one; none is taken from the
  // message or an earlier card.
  const { price, details } = orderAt(lab.id, [{ testId: test.id, testName: test.name }], "center_visit");
  // The day after today by the Indian calendar: a message of 1 January books for 2 January.
  const date = dayInIndia(clock.now() + day);
  const { id } = bookings.book(
    labVisits,
    request,
    {
      ...details,
      patientName: fullNameOf(people.profile(user._id)),
      patientPhone: user.phone,
      scheduledDate: date,
      scheduledTimeSlot: hour,
    },
    { price },
  );
  const { message } = points.award(user._id, "lab", id, `Earned from lab test booking at ${labNameOf(lab)}`);
  // The 8 hours stand in only where the rate card gives no number, and they are told only if
  // fasting is required: an entry with 12 says "Eat nothing for 12 hours before."
  const { fastingRequired, fastingHours = 8 } = entryOf(lab, test.id);
  return {
    text: [
      `Booked at ${labNameOf(lab)}, ${lab.address}. You pay ₹${price} there.`,
      fastingRequired
        ? `Eat nothing for ${fastingHours} hours before. Water is fine.`
        : "You can eat as usual before.",
      message,
    ].join(" "),
    urgency: "normal",
    topic: "reports",
    ways: [MY_BOOKINGS],
    cards: [
      {
        type: "lab_booked",
        data: {
          success: true,
          test_name: test.name,
          date: dateOf(date).toLocaleDateString("en-IN", { weekday: "long", day: "numeric", month: "short" }),
          time: hour,
        },
      },
    ],
  };
};
