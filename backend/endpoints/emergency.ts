import { z } from "zod";
import { type CasePatientDetails, isEmergencyType, placeText, SOS_REASONS } from "@/domain/emergency";
import { distanceKm, type GeoPoint, knownPoint } from "@/domain/geo";
import { contactPhone } from "@/domain/phone";
import { ageOf, contactsOf, fullNameOf, medicalOf } from "@/domain/profile";
import { transportOf } from "@/domain/transport";
import type { StoredCase } from "../care/caseSteps";
import { dayInIndia, hour } from "../clock";
import type { Context } from "../context";
import type { EndpointFamily } from "../endpoint";
import { id, latitude, longitude, Refusal, sendingKey, textUpTo } from "../http/requests";
import { isSameName } from "../people/names";
import { plainWords } from "../people/outbox";
import type { User } from "../people/people";
import { hospitalsNear, type Place, placeAt, placeIn } from "../places/localities";
import { pincodeIn } from "../places/served";
import { newId } from "../store/records";

/** Rupees for an emergency that a partner hospital took care of. */
const emergencyPrice = 1500;
/** No ambulance comes from a hospital farther away. */
const farthestKm = 50;

const optional = (length: number) => textUpTo(length).nullish();
const point = z.object({ latitude, longitude });

const emergencyRequest = z.object({
  type: z.string().max(50),
  location: point.extend({
    known: z.boolean().optional(),
    accuracy: z.number().nullish().catch(undefined),
    seenAt: z.iso.datetime().max(100).optional().catch(undefined),
  }),
  priority: z.enum(["CRITICAL", "HIGH", "MEDIUM", "LOW"]).catch("HIGH"),
  reason: textUpTo(1000),
  reasonId: z
    .enum(SOS_REASONS.map(({ id }) => id))
    .optional()
    .catch(undefined),
  patientInfo: z
    .object({ patientName: optional(200), customAddress: optional(500), landmark: optional(200) })
    .nullish(),
  originalTimestamp: optional(100),
  dropoffLocation: point.nullish(),
  recipientInfo: z.object({ name: optional(200), phone: optional(20), address: optional(500) }).nullish(),
  pickupAddress: optional(500),
  dropoffAddress: optional(500),
  notes: optional(2000),
});

type EmergencyRequest = z.output<typeof emergencyRequest>;

/** Phones send "Unknown" for a name that nobody has given. Relatives must not read it in a message. */
const nameIn = (said: string | null | undefined) => (said && said !== "Unknown" ? said : undefined);

/**
 * The patient when the caller asks for help for somebody else. Age, illnesses and medicines are known if the caller
 * keeps this person among their family members.
 */
const otherOf = (
  said: string | null | undefined,
  user: User,
  { dependents, medicines }: Context,
): CasePatientDetails => {
  const name = nameIn(said);
  const [known, ...others] = dependents.of(user._id).filter(({ fullName }) => isSameName(fullName, name));
  // Another person's allergies would be worse than none.
  if (!known || others.length) return { name };
  return {
    name,
    age: known.age ?? undefined,
    gender: known.gender || undefined,
    bloodGroup: known.bloodGroup || undefined,
    phone: known.phone || undefined,
    allergies: known.allergies,
    chronicConditions: known.conditions,
    medications: [...new Set([...medicines.takenBy(user._id, known._id), ...known.medications])],
  };
};

const patientOf = (
  { patientInfo, recipientInfo }: EmergencyRequest,
  user: User,
  context: Context,
): CasePatientDetails => {
  if (patientInfo) return otherOf(patientInfo.patientName, user, context);
  if (recipientInfo) {
    const other = otherOf(recipientInfo.name, user, context);
    return { ...other, phone: recipientInfo.phone || other.phone };
  }
  const { clock, people, medicines, journeys } = context;
  const profile = people.profile(user._id);
  const { bloodGroup, allergies, conditions } = medicalOf(profile);
  return {
    name: fullNameOf(profile) || undefined,
    age: ageOf(profile?.basicInfo, dayInIndia(clock.now())),
    gender: profile?.basicInfo?.gender,
    bloodGroup,
    phone: user.phone,
    allergies,
    chronicConditions: [...journeys.forHelpers(user._id), ...conditions],
    medications: medicines.named(user._id),
    emergencyContacts: contactsOf(profile).map(({ name, relation, phone }) => ({
      name,
      relationship: relation,
      phone,
    })),
  };
};

const typedAddress = ({ patientInfo, pickupAddress }: EmergencyRequest) =>
  patientInfo?.customAddress || pickupAddress;

/** Whether somebody at this position is there, as far as the middle of a locality can tell. */
const isAt = (place: Place, point: GeoPoint) =>
  distanceKm(place, point) < 3 || place.id === placeAt(point)?.id;

/**
 * Where help is needed. The position in an SOS is that of the address, or there is none; with a booked transport it may
 * be only where the phone was.
 */
const placeOfEmergency = (request: EmergencyRequest) => {
  const { location, patientInfo } = request;
  const typed = typedAddress(request);
  const here = knownPoint(location);
  const named = typed && !(here && patientInfo) ? placeIn(typed, here) : undefined;
  const found = named && here && isAt(named, here) ? undefined : named;
  const landmark = patientInfo?.landmark && `near ${patientInfo.landmark}`;
  const address = [typed, landmark].filter(Boolean).join(", ");
  if (!found) return { ...location, address };
  return { latitude: found.latitude, longitude: found.longitude, known: true, address };
};

/** Phones give up after an hour; another time comes from a clock that was wrong. */
const longestDelay = 2 * hour;

/** When it was raised, for an emergency that the phone could not send at once. */
const raisedAt = (text: string | null | undefined, now: number) => {
  const time = Date.parse(text ?? "");
  return time < now && now - time < longestDelay ? time : undefined;
};

/** Nobody has more people who must know at once. */
const mostRelatives = 20;

/** Calling help, and telling the people who should know. */
export const emergency: EndpointFamily = (answer, context) => {
  const { cases, clock, people, outbox } = context;
  /** Sends a message to each of the profile's contacts, and counts them. */
  const tellRelatives = (user: User, caseId: string, location: StoredCase["location"]) => {
    const profile = people.profile(user._id);
    const { address = "" } = location;
    const place = placeText({ location: { ...location, address: plainWords(address, 200) } });
    const message = [
      `🆘 EMERGENCY ALERT!\n\n${plainWords(fullNameOf(profile) || user.name || "") || "Your contact"} has requested emergency help through Yorva Zidezu.\n`,
      ...(place ? [`📍 Location: ${place}`] : []),
      `Case ID: ${caseId}\n`,
      "Please contact them immediately!",
    ].join("\n");
    const phones = new Set(
      contactsOf(profile)
        .slice(0, mostRelatives)
        .map(({ phone }) => contactPhone(phone)),
    );
    const reachable = [...phones].filter((phone) => phone.length === 10);
    for (const phone of reachable) outbox.send(phone, message, user._id);
    return { alertsSent: reachable.length, alertsFailed: phones.size - reachable.length };
  };

  answer("POST /api/customer/emergency/create", { urgent: true, body: emergencyRequest }, async (request) => {
    const { user, body } = request;
    // Price and urgency are never taken from the request.
    const service = transportOf(body.type);
    if (!service && !isEmergencyType(body.type)) throw new Refusal(400, "This service is not offered.");

    const row = cases.open(user._id, sendingKey(request), (caseId) => {
      const place = placeOfEmergency(body);
      // Help is sent out to search; a driver is not.
      if (service && !knownPoint(place) && !pincodeIn(place.address))
        throw new Refusal(
          400,
          "Nobody would find the pickup address. Please choose it from the list, or add its pincode.",
        );
      const called = cases.callTo(place);
      return {
        ...called,
        type: body.type,
        reason: body.reason,
        reasonId: body.reasonId,
        priority: service?.priority ?? body.priority,
        price: service?.price ?? emergencyPrice,
        forSomeoneElse: !!body.patientInfo,
        placeTyped: !!typedAddress(body),
        patient: patientOf(body, user, context),
        raisedAt: raisedAt(body.originalTimestamp, clock.now()),
        supportId: newId(),
        // At once, whatever becomes of the phone.
        alerts: service ? undefined : tellRelatives(user, caseId, called.location),
        transport: service && {
          to: body.dropoffLocation ?? undefined,
          toAddress: body.dropoffAddress ?? undefined,
          notes: body.notes ?? undefined,
        },
      };
    });
    return { caseId: row.id, case: cases.view(row) };
  });

  answer(
    "GET /api/emergency/nearest-hospital",
    { plain: true, query: z.object({ lat: latitude, lng: longitude }) },
    async ({ query }) => {
      const [hospital] = hospitalsNear({ latitude: query.lat, longitude: query.lng }, farthestKm);
      if (!hospital) return { success: false };
      const { distanceKm, name, phone, address } = hospital;
      return { success: true, distanceKm: Number(distanceKm.toFixed(2)), hospital: { name, phone, address } };
    },
  );

  answer("GET /api/emergency-contacts/:userId", {}, async ({ user }) => ({
    contacts: contactsOf(people.profile(user._id)),
  }));

  answer(
    "POST /api/emergency/auto-alert",
    { urgent: true, body: z.object({ caseId: id }) },
    async ({ user, body }) =>
      cases.own(user._id, body.caseId).data.alerts ?? { alertsSent: 0, alertsFailed: 0 },
  );
};
