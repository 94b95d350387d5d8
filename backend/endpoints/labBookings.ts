/*
 * Books tests at a laboratory, lists the bookings and serves an example report once a booking is
 * completed. Both booking routes price the tests through `orderAt` from the laboratory's rate
 * card, build a `LabVisit` and hand it to `bookings.book` with a check of the address. `labVisits`
 * describes how such a booking moves from pending to completed and what its notice says. The
 * report is made from the booking's details whenever it is asked for, and can be added once to the
 * health records under a key derived from the booking.
 */
import { z } from "zod";
import { dayText, readDay } from "@/domain/date";
import { chargedPrice, type Lab, type LabBooking, labPrice } from "@/domain/lab";
import { ageOf, type CustomerProfile } from "@/domain/profile";
import { type BookingOf, bookingKind } from "../care/bookings";
import { labReport } from "../care/exampleLabReport";
import { visitDay, visitHours, visitSlot } from "../care/visitHours";
import { dayInIndia, hour, minute } from "../clock";
import type { EndpointFamily } from "../endpoint";
import type { NewHealthRecord } from "../health/healthRecords";
import { onceUnderWay } from "../http/onceUnderWay";
import { id, notFound, ownKey, Refusal, rupees, text, typedNumber } from "../http/requests";
import { fasting } from "../knowledge/labTests/catalogue";
import { makePdf } from "../papers";
import { type LabVisit, labById, rateCardOf } from "../places/labs";
import { checkReach, checkServed } from "../places/served";

export const labVisits = bookingKind({
  name: "lab",
  letters: "LAB",
  when: ({ scheduledDate, scheduledTimeSlot }) => [scheduledDate, scheduledTimeSlot],
  // The steps run by the clock alone. Collection begins when the booked hours end and lasts one
  // hour, which is taken off the processing time. With `reportHours` of 24, processing lasts 23
  // hours, so the report is there 24 hours after the visit's end.
  steps: ({ scheduledDate, scheduledTimeSlot, reportHours }: LabVisit) => [
    { status: "pending", lasts: 2 * minute },
    { status: "confirmed", until: visitHours(scheduledDate, scheduledTimeSlot).ends },
    { status: "sample_collected", lasts: hour },
    { status: "processing", lasts: (reportHours - 1) * hour },
    { status: "completed" },
  ],
  // The laboratory's address is given only to those who must go there. Parts that do not apply are
  // false or empty and are filtered out before joining.
  notice: ({
    labId,
    labName,
    patientName,
    collectionType,
    scheduledDate,
    scheduledTimeSlot,
    fastingHours,
  }) => ({
    title: "Lab test booked",
    message: [
      `For ${patientName}: ${labName}, ${dayText(scheduledDate)}, ${scheduledTimeSlot}.`,
      collectionType !== "home_collection" && `Go to ${labById(labId)?.address}.`,
      fasting(fastingHours),
    ]
      .filter(Boolean)
      .join(" "),
    screen: "/main/my-bookings?tab=lab",
  }),
  line: ({ labName, patientName }) => ({ what: labName, whom: patientName }),
  // What makes two bookings the same: laboratory, patient, day, slot and tests. The tests count in
  // their order, so the same two tests the other way round give another text.
  once: ({ labId, patientName, scheduledDate, scheduledTimeSlot, tests }) =>
    JSON.stringify([labId, patientName, scheduledDate, scheduledTimeSlot, tests.map(({ testId }) => testId)]),
});

/**
 * Name and price are what the app displayed. `orderAt` takes the charged price from the rate card
 * and uses this name only to say which test is not offered.
 */
const tests = z
  .array(z.object({ testId: id, testName: text, price: rupees }))
  .min(1, "Please choose a test.")
  .max(50);
const name = z.string().trim().min(1, "Please enter patient name").max(200);
const place = z.string().trim().max(500);

/**
 * The amounts and the points discount are checked for their form, but the handler does not use
 * them: it takes the price from `orderAt` and passes on only `pointsRedeemed`. The two refinements
 * at the end tie fields together: home collection needs an address, and consent to WhatsApp needs
 * a number.
 */
const booking = z
  .object({
    labId: id,
    labSelectionMethod: z.string().max(50),
    collectionType: z.enum(["home_collection", "lab_visit"]),
    patientName: name,
    patientAge: z.int().min(0).max(130).nullable(),
    patientGender: z.string().max(50),
    patientPhone: typedNumber,
    patientType: z.string().max(50),
    dependentId: id.optional(),
    collectionAddress: place.nullable(),
    collectionLatitude: z.number().min(-90).max(90).optional(),
    collectionLongitude: z.number().min(-180).max(180).optional(),
    scheduledDate: visitDay,
    scheduledTimeSlot: visitSlot,
    tests,
    whatsappConsent: z.boolean(),
    whatsappNumber: typedNumber.nullable(),
    digitalReportConsent: z.boolean().refine(Boolean, "Please consent to receive digital reports"),
    termsAccepted: z.boolean().refine(Boolean, "Please accept the terms and conditions"),
    pointsRedeemed: z.int().min(0),
    pointsDiscount: rupees,
    originalAmount: rupees,
    finalAmount: rupees,
  })
  .refine(
    ({ collectionType, collectionAddress }) => collectionType === "lab_visit" || collectionAddress,
    "Please enter collection address",
  )
  .refine(
    ({ whatsappConsent, whatsappNumber }) => !whatsappConsent || whatsappNumber,
    "Please enter WhatsApp number",
  );

/**
 * The shorter form for the person's own booking. It says "center_visit" where the other says
 * "lab_visit". The address is optional here, so the handler itself asks for it when the sample is
 * collected at home.
 */
const bookingOfOne = z.object({
  patientName: name,
  patientPhone: typedNumber.optional(),
  labId: id,
  labName: text,
  tests,
  collectionType: z.enum(["home_collection", "center_visit"]),
  scheduledDate: visitDay,
  scheduledTimeSlot: visitSlot,
  totalAmount: rupees,
  address: place.optional(),
});

/** What is booked, at the prices of the laboratory's own rate card. */
export function orderAt(
  labId: string,
  wanted: readonly { testId: string; testName: string }[],
  collectionType: LabBooking["collectionType"],
) {
  const lab = labById(labId);
  // An unknown laboratory and one that is not verified get the same refusal.
  if (!lab?.isVerified) throw new Refusal(409, "This laboratory takes no bookings here.");
  const card = rateCardOf(lab);
  // The set drops repeats, so a test that is sent twice is booked and charged once. The order of
  // first mention stays.
  const entries = [...new Set(wanted.map(({ testId }) => testId))].map((testId) => {
    const entry = card.find((each) => each.testId === testId);
    const { testName } = wanted.find((each) => each.testId === testId)!;
    if (!entry) throw new Refusal(409, `${lab.name} does not offer this test: ${testName}.`);
    return entry;
  });
  // False for a visit to the laboratory, where this limit does not matter. Otherwise it is the
  // first test that cannot be done at home, and one such test refuses the whole order.
  const atLab = collectionType === "home_collection" && entries.find((each) => !each.homeCollectionAvailable);
  if (atLab) throw new Refusal(409, `${lab.name} does this test only at the laboratory: ${atLab.testName}.`);
  // The strictest test decides for all: fasting of 0 and 12 hours gives 12, reports after 24 and
  // 72 hours give 72. Missing values count as 0 and 24. `wanted` must not be empty, because
  // `Math.max` of nothing is minus infinity. The schemas ensure this with their minimum of one
  // test.
  return {
    price: labPrice(entries, lab, collectionType).total,
    details: {
      labId,
      labName: labNameOf(lab),
      collectionType,
      tests: entries.map((entry) => ({
        testId: entry.testId,
        testName: entry.testName,
        price: chargedPrice(entry),
      })),
      fastingHours: Math.max(...entries.map(({ fastingHours = 0 }) => fastingHours)),
      reportHours: Math.max(...entries.map(({ reportTatHours = 24 }) => reportTatHours)),
    },
  };
}

/** Somebody comes to the address, wherever the one who books lives. */
const checkPlace = ({ labId, collectionType, address }: LabVisit, profile?: CustomerProfile) => {
  // Both words for going to the laboratory pass here, as only a home address has to be within
  // reach.
  if (collectionType !== "home_collection") return;
  checkServed("pathology", address ?? "", profile);
  checkReach(labById(labId)!, address ?? "", profile);
};

/**
 * An empty display name also falls back to `name`, which `??` would not do.
 */
const labNameOf = ({ displayName, name }: Lab) => displayName || name;

/** Booking tests at a laboratory, the list of such bookings, and the report of a finished one. */
export const labBookings: EndpointFamily = (answer, context) => {
  const { bookings, clock, dependents, files, healthRecords, passes, people, points } = context;
  points.earnedBy("lab", bookings.worth(labVisits));

  const reportOf = async (user: string, id: string) => {
    // Looked up under the given user, so a report is made only from that user's booking. Before
    // completion it is answered as not found.
    const { status, details } = bookings.own(labVisits, user, id);
    if (status !== "completed") throw notFound("This report");
    return makePdf(labReport(id, details), user);
  };

  /** One booking's report stands among the records once. */
  const recordKey = (user: string, id: string) => ownKey(user, `report of ${id}`);
  // `addToRecords` waits for the PDF between its check and its write. Without this, two quick taps
  // could both find nothing and add the report twice.
  const once = onceUnderWay<unknown>();

  const addToRecords = async (user: string, id: string) => {
    const key = recordKey(user, id);
    const { tests, labName, patientName, scheduledDate } = bookings.own(labVisits, user, id).details;
    // A report added earlier ends the work here, so asking again does no harm and makes no second
    // file.
    if (healthRecords.sentWith(key)) return;
    const page = await files.add(user, { bytes: await reportOf(user, id), type: "application/pdf" });
    // The title and the summary both call it an example, so that nobody takes its numbers for
    // measured ones. The day is that of the visit, not the day of adding.
    const record: NewHealthRecord = {
      documentName: `Example Report: ${tests.map(({ testName }) => testName).join(", ")}`,
      documentType: "lab_report",
      day: scheduledDate,
      aiAnalysis: {
        documentCategory: "lab report",
        documentTypeName: "Example Report",
        summary: `An example of the report of your tests at ${labName}: no laboratory has measured anything for it.`,
      },
      ...healthRecords.patientNamed(user, patientName),
      pages: [page],
    };
    // The key is what `sentWith` looks for, both in the check above and for `isInRecords` in the
    // view.
    healthRecords.add(user, record, key);
  };

  // The fee and the discount are not stored but worked out. With a price of 1100, tests of 400 and
  // 600 and an amount paid of 1050, the fee is 1100 - 400 - 600 = 100 and the discount 1100 - 1050
  // = 50. A completed booking gets a fresh pass in its report link with every view.
  const viewOf = (
    user: string,
    { id, status, price, amount, details }: BookingOf<typeof labVisits>,
  ): LabBooking => ({
    id,
    bookingNumber: id,
    status,
    labName: details.labName,
    patientName: details.patientName,
    collectionType: details.collectionType,
    scheduledDate: details.scheduledDate,
    scheduledTimeSlot: details.scheduledTimeSlot,
    tests: details.tests.map(({ testName, price }) => ({ testName, price })),
    totalAmount: amount,
    homeCollectionFee: details.tests.reduce((left, test) => left - test.price, price),
    pointsDiscount: price - amount,
    reportUrl:
      status === "completed" ? `/api/labs/booking/${id}/report?pass=${passes.issue(user, id)}` : undefined,
    isInRecords: status === "completed" && !!healthRecords.sentWith(recordKey(user, id)),
  });

  answer("POST /api/labs/booking/create", { body: booking }, async (request) => {
    const { user, body } = request;
    // Checked before anything is priced or booked. The id itself does not go into the visit, which
    // knows the patient by name.
    if (body.dependentId && !dependents.get(user._id, body.dependentId)) throw notFound("This family member");
    const { price, details } = orderAt(body.labId, body.tests, body.collectionType);
    const visit: LabVisit = {
      ...details,
      patientName: body.patientName,
      patientAge: body.patientAge,
      patientGender: body.patientGender,
      // The lab calls to confirm.
      patientPhone: body.patientPhone || user.phone,
      address: body.collectionAddress,
      latitude: body.collectionLatitude,
      longitude: body.collectionLongitude,
      scheduledDate: readDay(body.scheduledDate)!,
      scheduledTimeSlot: body.scheduledTimeSlot,
      whatsappNumber: body.whatsappConsent ? body.whatsappNumber : null,
    };
    // The price is the one from the rate card, whatever amounts the app sent.
    const made = bookings.book(labVisits, request, visit, {
      price,
      points: body.pointsRedeemed,
      // Handed over as a function, so the profile is read when `bookings.book` runs the check, not
      // before.
      check: () => checkPlace(visit, people.profile(user._id)),
    });
    // The status is taken out of this answer, and the id is given a second time as `bookingId`.
    const { status, ...view } = viewOf(user._id, made);
    return { booking: { ...view, bookingId: made.id, whatsappConsent: body.whatsappConsent } };
  });

  answer("POST /api/labs/book-test", { body: bookingOfOne }, async (request) => {
    const { user, body } = request;
    const { price, details } = orderAt(body.labId, body.tests, body.collectionType);
    if (body.collectionType === "home_collection" && !body.address)
      throw new Refusal(400, "Please enter collection address");
    // A user without a profile can book too: age and gender are then worked out from nothing
    // instead of failing here.
    const { basicInfo } = people.profile(user._id) ?? {};
    const visit: LabVisit = {
      ...details,
      patientName: body.patientName,
      // It is always for the person who books.
      patientAge: ageOf(basicInfo, dayInIndia(clock.now())),
      patientGender: basicInfo?.gender,
      patientPhone: body.patientPhone || user.phone,
      address: body.address,
      scheduledDate: readDay(body.scheduledDate)!,
      scheduledTimeSlot: body.scheduledTimeSlot,
    };
    const check = () => checkPlace(visit, people.profile(user._id));
    return { booking: viewOf(user._id, bookings.book(labVisits, request, visit, { price, check })) };
  });

  // The user id in the path is not read. The list is that of whoever is signed in.
  answer("GET /api/labs/booking/user/:userId", {}, async ({ user }) => ({
    bookings: bookings.of(user._id, labVisits).map((booking) => viewOf(user._id, booking)),
  }));

  answer("POST /api/labs/booking/:bookingId/add-to-records", {}, async ({ user, params: { bookingId } }) => {
    await once(recordKey(user._id, bookingId), () => addToRecords(user._id, bookingId));
    // Read again after adding, so that `isInRecords` is already true in the answer.
    return { booking: viewOf(user._id, bookings.own(labVisits, user._id, bookingId)) };
  });

  answer(
    "GET /api/labs/booking/:bookingId/report",
    { plain: true, open: true, query: z.object({ pass: z.string().max(200) }) },
    async ({ user, params: { bookingId }, query }, reply) => {
      // A pass for this booking comes first, because a link opened in a browser may carry no
      // session. Without a valid pass the signed-in user counts, and `reportOf` still looks only
      // among that user's bookings.
      const owner = passes.ownerOf(query.pass, bookingId) ?? user?._id;
      if (!owner) throw new Refusal(403, "This link has run out. Please open the report from your bookings.");
      const report = await reportOf(owner, bookingId);
      reply.type("application/pdf").headers({
        "Content-Disposition": `inline; filename="example-report-${bookingId}.pdf"`,
        // The browser's own viewer of papers is a page with content.
        "Content-Security-Policy": "default-src 'self' 'unsafe-inline'",
      });
      return report;
    },
  );
};
