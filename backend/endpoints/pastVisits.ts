import { readDay } from "@/domain/date";
import type { PastInteraction } from "@/domain/teleconsultation";
import { dayInIndia } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { doctorById } from "../places/doctors";
import { doctorVisits } from "./appointments";
import { careAtHome, itemOf, services } from "./atHomeCare";
import { labVisits } from "./labBookings";
import { catalogueTests } from "./labTests";

/** Titles of doctors stand on the screen already. */
const withoutTitle = (name: string) => name.replace(/^Dr\.? /, "");

/** Everything that somebody was treated or tested for, to go on from. */
export const pastVisits: EndpointFamily = (answer, { bookings, cases, clock, practices }) => {
  answer("GET /api/teleconsultation/user/:userId/past-interactions", {}, async ({ user }) => {
    const today = dayInIndia(clock.now());
    /** Those whose day has come. */
    const past = (visits: PastInteraction[]) => visits.filter(({ date }) => date <= today);

    const doctors = bookings.of(user._id, ...doctorVisits).map(({ id, status, details }) => {
      const isOnline = details.consultationType === "online";
      const entry = doctorById(details.doctorId);
      const canBookFollowUp = status === "completed" && !!entry && !!practices.asSet(entry).videoFee;
      return {
        id,
        date: details.date,
        typeLabel: isOnline ? "Teleconsultation" : "Doctor Visit",
        icon: isOnline ? "videocam" : "business",
        doctorName: withoutTitle(details.doctorName),
        chiefComplaint: details.reason,
        status,
        canBookFollowUp,
        doctorId: details.doctorId,
      } satisfies PastInteraction;
    });

    const labTests = bookings.of(user._id, labVisits, catalogueTests).map((test): PastInteraction => {
      const names =
        test.kind === "lab"
          ? test.details.tests.map(({ testName }) => testName)
          : test.details.selectedTests.map(({ name }) => name);
      return {
        id: test.id,
        date: readDay(test.details.scheduledDate)!,
        typeLabel: "Lab Test",
        icon: "flask",
        chiefComplaint: names.join(", "),
        status: test.status.toLowerCase(),
        canBookFollowUp: false,
      };
    });

    const emergencies = cases.ended(user._id).map(
      (row): PastInteraction => ({
        id: row.id,
        date: dayInIndia(row.at),
        typeLabel: "Emergency",
        icon: "medkit",
        chiefComplaint: row.data.reason,
        status: cases.view(row).status.toLowerCase(),
        canBookFollowUp: false,
      }),
    );

    const atHomeCare = bookings.of(user._id, careAtHome).map(
      ({ id, status, details }): PastInteraction => ({
        id,
        date: readDay(details.preferredDate)!,
        typeLabel: services[details.serviceType],
        icon: "home",
        chiefComplaint: itemOf(details),
        status: status.toLowerCase(),
        canBookFollowUp: false,
      }),
    );

    return {
      pastInteractions: {
        teleconsultations: past(doctors.filter(({ icon }) => icon === "videocam")),
        emergencies: past(emergencies),
        labTests: past(labTests),
        opdVisits: past(doctors.filter(({ icon }) => icon === "business")),
        atHomeCare: past(atHomeCare),
      },
    };
  });
};
