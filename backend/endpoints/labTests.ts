import { z } from "zod";
import { dayText, readDay } from "@/domain/date";
import type { LabTestBooking } from "@/domain/lab";
import { typedTime } from "@/domain/visitTime";
import { type BookingOf, bookingKind } from "../care/bookings";
import { TYPED_DAY, TYPED_TIME, visitDay, visitHours } from "../care/visitHours";
import { day, hour } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { brief, id, Refusal } from "../http/requests";
import { upload } from "../http/uploads";
import { labCatalogue, needsCenter, pricedPackages, singles } from "../knowledge/labTests/catalogue";
import { understand } from "../knowledge/understand";
import { readPaper } from "../papers";
import { checkServed } from "../places/served";

const booking = z.object({
  testType: z.string().max(50),
  testIds: z.array(id).min(1, "Please select at least one test").max(100),
  patientName: z.string().max(200),
  patientAge: z.int("Please enter the age in years.").min(0).max(130),
  patientGender: z.enum(["M", "F", "O"]),
  address: z.string().max(500).optional(),
  scheduledDate: brief.refine((text) => visitDay.safeParse(text).success, TYPED_DAY),
  scheduledTime: brief.refine((text) => !!typedTime(text), TYPED_TIME).transform((text) => typedTime(text)!),
});

type Tests = Omit<z.output<typeof booking>, "testIds"> & { selectedTests: { id: string; name: string }[] };

export const catalogueTests = bookingKind({
  name: "lab-tests",
  letters: "TST",
  when: ({ scheduledDate, scheduledTime }) => [scheduledDate, scheduledTime],
  steps: ({ scheduledDate, scheduledTime }: Tests) => [
    { status: "BOOKED", until: visitHours(scheduledDate, scheduledTime).ends },
    { status: "SAMPLE_COLLECTED", lasts: hour },
    { status: "PROCESSING", lasts: day },
    { status: "COMPLETED" },
  ],
  notice: ({ selectedTests, scheduledDate, scheduledTime }) => ({
    title: "Lab tests booked",
    message: `${selectedTests.map(({ name }) => name).join(", ")}: ${dayText(readDay(scheduledDate))}, ${scheduledTime}.`,
    screen: "/main/lab-tests",
  }),
  line: ({ patientName }) => ({ what: "Lab tests", whom: patientName }),
  once: ({ patientName, scheduledDate, scheduledTime, selectedTests }) =>
    JSON.stringify([patientName, readDay(scheduledDate), scheduledTime, selectedTests.map(({ id }) => id)]),
});

const viewOf = ({ id, status, price, details }: BookingOf<typeof catalogueTests>): LabTestBooking => ({
  _id: id,
  bookingNumber: id,
  status,
  selectedTests: details.selectedTests.map(({ name }) => ({ name })),
  scheduledDate: details.scheduledDate,
  totalPrice: price,
});

const countOf = (tests: number) => (tests === 1 ? "1 lab test" : `${tests} lab tests`);

/** Tests and scans that belong to no laboratory, and what a prescription asks for. */
export const labTests: EndpointFamily = (answer, { bookings, people }) => {
  answer("GET /api/lab-tests/categories", {}, async () => ({ categories: labCatalogue() }));

  answer("POST /api/lab-tests/book", { body: booking }, async (request) => {
    const { testIds, ...details } = request.body;
    const tests = [...new Set(testIds)].map((id) => {
      const test = [...singles, ...pricedPackages].find((each) => each.id === id);
      if (!test) throw new Refusal(409, "One of these tests is no longer offered. Please choose again.");
      return test;
    });
    const atHome = details.testType === "home_blood";
    const atCenter = atHome && tests.find((test) => needsCenter(test.id));
    if (atCenter) throw new Refusal(409, `${atCenter.name} is only done at a diagnostic center.`);
    if (atHome && !details.address?.trim()) throw new Refusal(400, "Address is required for home collection");
    const selectedTests = tests.map(({ id, name }) => ({ id, name }));
    const price = tests.reduce((sum, test) => sum + test.price, 0);
    const check = () => {
      if (atHome) checkServed("pathology", details.address!, people.profile(request.user._id));
    };
    return {
      booking: viewOf(
        bookings.book(catalogueTests, request, { ...details, selectedTests }, { price, check }),
      ),
    };
  });

  answer("GET /api/lab-tests/bookings/:userId", {}, async ({ user }) => ({
    bookings: bookings.of(user._id, catalogueTests).map(viewOf),
  }));

  answer(
    "POST /api/pathology/analyze-prescription",
    { body: z.object({ prescription_image: upload("picture") }), megabytes: 5 },
    async ({ user, body }) => {
      const paper = (await readPaper(body.prescription_image.bytes, user._id)).join("\n");
      const recommendedTests = await understand(user._id, "findTests", paper);
      const doctor = await understand(user._id, "doctorIn", paper.split("\n"));
      const elsewhere = recommendedTests.flatMap(({ id, name }) => (id ? [] : name));
      return {
        recommendedTests,
        message: [
          `We found ${countOf(recommendedTests.length)} on your prescription.`,
          ...(elsewhere.length
            ? [`Not offered here: ${elsewhere.join(", ")}. Ask your doctor or a hospital today.`]
            : []),
        ].join(" "),
        prescriptionAnalysis: {
          doctor_name: doctor.name,
          additional_notes:
            "Only printed words are read, no handwriting. Compare this list with your prescription before you book.",
        },
      };
    },
  );
};
