/*
 * Answers searches for wellness experts and retreats, shows one of them with what the patient has
 * booked of it, and takes bookings. Both booking routes go the same way: they find the offer, work
 * out price and details from its own data, and hand bookings.book a check that may refuse and a
 * step that tells the provider. The amount a patient sends is only compared with that price and is
 * not what gets booked. Nothing is kept here between requests: offers and bookings live in the
 * services passed in, and the time comes from their clock.
 */
import { z } from "zod";
import { dayText, timeText } from "@/domain/date";
import { rupees } from "@/domain/money";
import { CONSULTATION_MODES, modesOf } from "@/domain/provider";
import { type ConsultantProfile, earlyPriceOf, type Retreat } from "@/domain/wellness";
import { consultations, freeTimes, ownOf, stays } from "../care/wellnessBookings";
import type { EndpointFamily } from "../endpoint";
import { rupees as amount, notFound, Refusal } from "../http/requests";
import { plainWords } from "../people/outbox";

/** What experts call themselves or their services. */
const experts = new Map<string, { of: "title" | "services"; named: RegExp }>([
  ["psychologist", { of: "title", named: /psycholog/i }],
  ["psychiatrist", { of: "title", named: /psychiatr/i }],
  ["counselor", { of: "title", named: /counsel/i }],
  ["therapist", { of: "title", named: /therap/i }],
  ["life_coach", { of: "title", named: /coach/i }],
  ["relationship", { of: "services", named: /relationship|couple|marriage|marital/i }],
]);

/** A type that nobody knows leaves nobody out. */
const isOne = ({ title, service_types = [] }: ConsultantProfile, type = "") => {
  // Somebody can be found under several types: a "Counselling Psychologist" matches both counselor
  // and psychologist. Only "relationship" looks at the services even where there is a title.
  const expert = experts.get(type);
  if (!expert) return true;
  // Who has no title is known by what they offer.
  return expert.named.test(expert.of === "title" && title ? title : [title, ...service_types].join());
};

/**
 * Built from the shared list of modes, so search and booking accept the same ones. The search
 * reads the profile's field "offers_" plus the mode, which each mode therefore needs.
 */
const mode = z.enum(CONSULTATION_MODES.map(({ id }) => id));
/**
 * Day and time are only limited in length here. The check below looks them up among the free
 * times, where a malformed one matches nothing.
 */
const session = z.object({
  consultation_mode: mode,
  scheduled_date: z.string().max(10),
  scheduled_time: z.string().max(5),
  amount,
});
/**
 * The minimum matters beyond its message: the check for places only asks whether there are too
 * many guests, and would let zero or a negative number through.
 */
const stay = z.object({ guests_count: z.int().min(1, "Please choose at least one guest."), amount });

/** Nobody pays more than they were shown. */
const checkPrice = (shown: number, price: number) => {
  // A price that has fallen is refused as well, so the patient always confirms the amount that is
  // booked.
  if (shown !== price)
    throw new Refusal(409, `The price is ${rupees(price)} by now. Please look at it again.`);
};

/** The experts and retreats of the wellness area, and what patients book of them. */
export const wellnessOffers: EndpointFamily = (answer, { providers, bookings, people, clock }) => {
  // Whoever is not in the current list of consultants answers as not found, for the page and for
  // booking alike.
  const consultantWith = (id: string) => {
    const consultant = providers.consultants().find((one) => one.id === id);
    if (!consultant) throw notFound("This expert");
    return consultant;
  };
  const retreatWith = (id: string): Retreat => {
    const retreat = providers.retreats().find((one) => one.id === id);
    if (!retreat) throw notFound("This retreat");
    return retreat;
  };
  const freeAt = ({ id, session_duration }: ConsultantProfile) =>
    freeTimes(clock.now(), session_duration, bookings.queued(consultations, { consultantId: id }));
  /** What a patient has booked of one expert or retreat, and is still to come. */
  const ownOfOne = ({ _id }: { _id: string }, id: string) =>
    bookings
      .of(_id, consultations, stays)
      .filter(({ status, details }) => {
        // Sessions and stays come in one list and are told apart by which id their details hold.
        const offer = "consultantId" in details ? details.consultantId : details.retreatId;
        return offer === id && (status === "pending" || status === "confirmed");
      })
      .map(ownOf);
  const customerOf = ({ _id, phone }: { _id: string; phone: string }) => ({
    customer_name: people.user(_id)?.name,
    customer_phone: phone,
  });

  // Empty parts are dropped before joining, so that they leave no stray commas in the message.
  const told = (
    offer: string,
    { customer_name = "" }: { customer_name?: string },
    ...what: (string | undefined)[]
  ) =>
    providers.tell(
      offer,
      `New booking: ${[plainWords(customer_name), ...what].filter(Boolean).join(", ")}. It stands in the provider portal.`,
    );

  answer(
    "GET /api/wellness/consultants",
    { plain: true, query: z.object({ mode: mode.optional(), expert_type: z.string().max(50).optional() }) },
    async ({ query }) => ({
      consultants: providers
        .consultants()
        .filter((one) => isOne(one, query.expert_type) && (!query.mode || one[`offers_${query.mode}`])),
    }),
  );
  answer("GET /api/wellness/consultants/:consultantId", {}, async ({ user, params }) => {
    const consultant = consultantWith(params.consultantId);
    return { consultant, free: freeAt(consultant), own: ownOfOne(user, consultant.id) };
  });

  answer("POST /api/wellness/consultants/:consultantId/book", { body: session }, async (request) => {
    const { amount: shown, ...wanted } = request.body;
    const consultant = consultantWith(request.params.consultantId);
    // A mode that is not offered comes out as 0, which the check below turns into a refusal.
    const price = modesOf(consultant).find(({ id }) => id === wanted.consultation_mode)?.price ?? 0;
    const details = {
      ...wanted,
      ...customerOf(request.user),
      consultantId: consultant.id,
      consultant: consultant.full_name,
      minutes: consultant.session_duration,
    };
    // The refusals are handed over instead of thrown here. A repeat with the same idempotency key
    // must get its first answer back, though its own booking has made the time no longer free.
    const check = () => {
      if (!price) throw new Refusal(409, `${consultant.full_name} no longer offers this kind of session.`);
      checkPrice(shown, price);
      // The free times are worked out again at this moment, as those on the patient's page may
      // have been taken since.
      const day = freeAt(consultant).find(({ date }) => date === wanted.scheduled_date);
      if (!day?.times.includes(wanted.scheduled_time))
        throw new Refusal(409, "This time is no longer free. Please choose another.");
    };
    const then = () =>
      told(
        consultant.id,
        details,
        `${wanted.consultation_mode.replace("_", "-")} session`,
        dayText(wanted.scheduled_date),
        timeText(wanted.scheduled_time),
      );
    return { booking_id: bookings.book(consultations, request, details, { price, check, then }).id };
  });

  // Without a program type the search text is empty, which every text contains, so all retreats
  // are listed. A word from the title finds a retreat too.
  answer(
    "GET /api/wellness/retreats",
    { plain: true, query: z.object({ program_type: z.string().max(50).optional() }) },
    async ({ query: { program_type = "" } }) => ({
      retreats: providers
        .retreats()
        .filter((one) =>
          `${one.program_type} ${one.title}`.toLowerCase().includes(program_type.toLowerCase()),
        ),
    }),
  );
  answer("GET /api/wellness/retreats/:retreatId", {}, async ({ user, params }) => ({
    retreat: retreatWith(params.retreatId),
    own: ownOfOne(user, params.retreatId),
  }));

  answer("POST /api/wellness/retreats/:retreatId/book", { body: stay }, async (request) => {
    const { amount: shown, guests_count } = request.body;
    const retreat = retreatWith(request.params.retreatId);
    // The places are read here and compared in the check. Nothing may be awaited in between, or
    // another request could take them in the meantime.
    const { id, title, center, start_date, end_date, spots_available: left } = retreat;
    // The price is for all guests together: 2 guests at an early price of 8000 make 16000,
    // whatever the usual price is.
    const price = (earlyPriceOf(retreat, clock.now()) ?? retreat.price) * guests_count;
    const details = {
      ...customerOf(request.user),
      retreatId: id,
      retreat: title,
      center: center.name,
      city: center.city,
      start_date,
      end_date,
      guests_count,
    };
    // Sold out comes first, or the next message would speak of 0 places left. The price is
    // compared last, once the guests fit in.
    const check = () => {
      if (left <= 0) throw new Refusal(409, "This retreat is sold out.");
      if (guests_count > left)
        throw new Refusal(409, `Only ${left} ${left > 1 ? "places are" : "place is"} left.`);
      checkPrice(shown, price);
    };
    const guests = `${guests_count} ${guests_count > 1 ? "guests" : "guest"}`;
    const then = () => told(id, details, title, dayText(start_date), guests);
    return { booking_id: bookings.book(stays, request, details, { price, check, then }).id };
  });

  // The id in the path is not read: the list is that of the user the request came from.
  answer("GET /api/wellness/bookings/:userId", {}, async ({ user }) => ({
    bookings: bookings.of(user._id, consultations, stays).map(ownOf),
  }));
};
