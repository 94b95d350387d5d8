import { z } from "zod";
import { dayText, readDay, timeText } from "@/domain/date";
import type { TakenVaccination, VaccinationFamilyMember } from "@/domain/vaccination";
import { VACCINE_CATALOGUE } from "@/domain/vaccines";
import { bookingKind } from "../care/bookings";
import { visitDay, visitHours, visitSlot } from "../care/visitHours";
import { day, yearsSince } from "../clock";
import type { EndpointFamily } from "../endpoint";
import { id, notFound, Refusal, sendingKey, text } from "../http/requests";
import { isSameName } from "../people/names";
import { checkServed } from "../places/served";

interface Visit {
  vaccineId: string;
  vaccineName: string;
  memberId: string | null;
  /** Of somebody of the family. */
  memberName?: string;
  scheduleDate: string;
  scheduleTime: string;
  scheduleType: "home" | "center";
  address: string;
}

const vaccinations = bookingKind({
  name: "vaccination",
  letters: "VAX",
  when: ({ scheduleDate, scheduleTime }) => [scheduleDate, scheduleTime],
  // Only the person knows whether it was given: until they say so, or for a month, it stays booked.
  steps: ({ scheduleDate, scheduleTime }: Visit) => [
    { status: "scheduled", until: visitHours(scheduleDate, scheduleTime).ends + 30 * day },
    { status: "lapsed" },
  ],
  notice: ({ vaccineName, memberName, scheduleDate, scheduleTime }) => ({
    title: "Vaccination scheduled",
    message: `${vaccineName}${memberName ? ` for ${memberName}` : ""}, ${dayText(readDay(scheduleDate))} at ${timeText(scheduleTime)}.`,
    screen: "/main/vaccination",
  }),
  line: ({ vaccineName, memberName }) => ({ what: vaccineName, whom: memberName }),
});

const visit = z
  .object({
    userId: id,
    vaccineId: id,
    vaccineName: text,
    scheduleType: z.enum(["home", "center"]),
    scheduleDate: visitDay,
    scheduleTime: visitSlot,
    address: z.string().trim().max(1000),
    forMemberId: id.nullable(),
  })
  .refine(({ scheduleType, address }) => scheduleType === "center" || address, "Please enter the address.");

const member = z.object({
  userId: id,
  memberName: z.string().trim().min(1, "Please enter a name.").max(200),
  age: z.int("An age is a whole number of years.").min(0).max(130, "Please check the age."),
  gender: z.enum(["Male", "Female", "Other"]),
  relation: z.string().trim().min(1, "Please enter the relation.").max(200),
});

const taken = z.object({
  userId: id,
  vaccineId: id,
  vaccineName: text,
  memberId: id,
  takenDate: z.iso.datetime({ offset: true }).max(100),
});

const most = 50;

const catalogue = Object.values(VACCINE_CATALOGUE).flatMap(({ vaccines }) => vaccines);

const vaccineNameOf = (vaccineId: string) => {
  const vaccine = catalogue.find((one) => one.id === vaccineId);
  if (!vaccine) throw notFound("This vaccine");
  return vaccine.name;
};

/** Which vaccines the user and their family have had, and which are booked. */
export const vaccination: EndpointFamily = (
  answer,
  { bookings, clock, facts, journeys, people, records },
) => {
  const given = records.table<Omit<TakenVaccination, "status">>("vaccinations");
  const members = records.table<Omit<VaccinationFamilyMember, "_id">>("vaccination_family");

  const childrenOf = (userId: string): VaccinationFamilyMember[] =>
    journeys
      .of(userId)
      .filter(({ journey_type }) => journey_type === "baby_tracking")
      .map(({ id, current_month, baby_name }) => ({
        // A journey that is begun anew, because its dates were wrong, finds the vaccines that were given. Twins without
        // names yet are two.
        _id: `child ${baby_name || id}`.toLowerCase().slice(0, 64),
        memberName: baby_name || "Baby",
        age: Math.floor((current_month ?? 0) / 12),
        relation: "Child",
      }))
      .filter(({ _id }, place, all) => all.findIndex((child) => child._id === _id) === place);

  const isAmong = (people: readonly Pick<VaccinationFamilyMember, "memberName">[], name: string) =>
    people.some(({ memberName }) => isSameName(memberName, name));

  /** Who was added, and the children whose journeys are followed. */
  const familyOf = (userId: string) => {
    const added = members.of(userId, { oldestFirst: true }).map(({ id, at, data }) => ({
      _id: id,
      ...data,
      // Nobody can correct it later, and other vaccines are due at another age.
      age: data.age + yearsSince(at, clock.now()),
    }));
    return [...added, ...childrenOf(userId).filter(({ memberName }) => !isAmong(added, memberName))];
  };

  const idsOf = (userId: string) => ["self", ...familyOf(userId).map(({ _id }) => _id)];
  const checkMember = (userId: string, memberId: string | null) => {
    if (!idsOf(userId).includes(memberId || "self")) throw notFound("This family member");
  };

  /** Without those of a child whose journey has ended. */
  const recordsOf = (userId: string) => {
    const ids = idsOf(userId);
    return allOf(userId).filter(({ memberId }) => ids.includes(memberId || "self"));
  };

  const allOf = (userId: string) => {
    const had = given.of(userId);
    const isDone = ({ vaccineId, memberId }: Visit, booked: number) =>
      had.some(
        ({ at, data }) =>
          at >= booked && data.vaccineId === vaccineId && data.memberId === (memberId ?? "self"),
      );
    const booked = bookings
      .of(userId, vaccinations)
      .filter(({ status, details, at }) => status === "scheduled" && !isDone(details, at))
      .map(({ details: { address: _, ...details } }) => ({ ...details, status: "scheduled" as const }))
      .sort((a, b) => a.scheduleDate.localeCompare(b.scheduleDate));
    return [...booked, ...had.map(({ data }) => ({ ...data, status: "taken" as const }))];
  };

  facts.toldBy((userId, person) =>
    person === "self"
      ? {
          vaccines: recordsOf(userId)
            .filter(({ memberId }) => !memberId || memberId === "self")
            .map((record) => ({
              vaccineId: record.vaccineId,
              takenDate: record.status === "taken" ? record.takenDate : undefined,
            })),
        }
      : {},
  );

  answer("GET /api/vaccination/records/:userId", {}, async ({ user }) => ({ records: recordsOf(user._id) }));

  answer("GET /api/vaccination/family/:userId", {}, async ({ user }) => ({
    members: familyOf(user._id),
  }));

  answer("POST /api/vaccination/schedule", { body: visit }, async (request) => {
    const { userId: _, forMemberId, ...details } = request.body;
    checkMember(request.user._id, forMemberId);
    const vaccineName = vaccineNameOf(details.vaccineId);
    const memberId = forMemberId === "self" ? null : forMemberId;
    const memberName = familyOf(request.user._id).find(({ _id }) => _id === memberId)?.memberName;
    const check = () => {
      if (details.scheduleType === "home")
        checkServed("nursing", details.address, people.profile(request.user._id));
    };
    const visit = { ...details, vaccineName, memberId, memberName };
    const booking = bookings.book(vaccinations, request, visit, { check });
    return { booking: { bookingNumber: booking.id } };
  });

  answer("POST /api/vaccination/family/add", { body: member }, async (request) => {
    const { userId: _, ...person } = request.body;
    const owner = request.user._id;
    members.once(owner, sendingKey(request), () => {
      if (isAmong(childrenOf(owner), person.memberName))
        throw new Refusal(409, `${person.memberName} is in your family already.`);
      if (members.count(owner) < most) return person;
      throw new Refusal(409, `You can keep up to ${most} family members here.`);
    });
  });

  answer("POST /api/vaccination/mark-taken", { body: taken }, async ({ user, body }) => {
    const { vaccineId, memberId } = body;
    checkMember(user._id, memberId);
    const vaccineName = vaccineNameOf(vaccineId);
    // The phone's own clock may be ahead.
    const moment = Math.min(clock.now(), Date.parse(body.takenDate));
    const takenDate = new Date(moment).toISOString();
    // A second tap, or next year's dose, takes the place of the first.
    given.replace(
      user._id,
      { vaccineId, vaccineName, memberId, takenDate },
      { key: `${user._id} ${memberId} ${vaccineId}` },
    );
  });
};
