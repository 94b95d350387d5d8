import { z } from "zod";
import { distanceKm, isBetterFix, knownPoint } from "@/domain/geo";
import type { StoredCase } from "../care/caseSteps";
import type { EndpointFamily } from "../endpoint";
import { latitude, longitude, Refusal } from "../http/requests";
import { pointsFor } from "../people/points";

/** A later position further away than this calls help anew, to the right place. */
const otherPlaceKm = 0.5;

const list = z.array(z.string().max(200)).max(50).catch([]);
const fact = z.string().max(50).nullish();
const device = z.object({
  platform: fact,
  battery: z.object({ level: z.number().nullish(), state: fact }).nullish(),
  network: z.object({ type: fact, isConnected: z.boolean().nullish() }).nullish(),
});
const enrichment = z.object({
  sosData: z.object({
    deviceInfo: device.optional().catch(undefined),
    enhancedLocation: z
      .object({ latitude, longitude, accuracy: z.number().nullish() })
      .optional()
      .catch(undefined),
    chosen: z.boolean().optional().catch(undefined),
    address: z.string().max(1000).optional().catch(undefined),
    medicalProfile: z
      .object({
        bloodGroup: z.string().max(10).nullish(),
        allergies: list,
        medicalConditions: list,
        currentMedications: list,
      })
      .optional()
      .catch(undefined),
  }),
});

/** Following a case, completing it with what the phone finds out later, and cancelling it. */
export const cases: EndpointFamily = (answer, { cases, clock, points }) => {
  points.earnedBy("ambulance", (user, id = "") => {
    const row = cases.own(user, id);
    if (cases.life(row).status !== "COMPLETED") return undefined;
    // The public ambulance service costs nothing.
    const { hospitals, transport, price } = row.data;
    return { id, points: hospitals.length || transport ? pointsFor(price) : 0 };
  });

  answer("GET /api/cases/:caseId", { plain: true }, async ({ user, params }) =>
    cases.view(cases.own(user._id, params.caseId)),
  );

  answer("GET /api/customer/active-case/:userId", { plain: true }, async ({ user }) => {
    const row = cases.active(user._id);
    return row && cases.view(row);
  });

  answer("GET /api/tracking/case/:caseId/providers", {}, async ({ user, params }) =>
    cases.responders(cases.own(user._id, params.caseId)),
  );

  answer("POST /api/customer/cancel-case/:caseId", { urgent: true }, async ({ user, params }) => {
    const row = cases.own(user._id, params.caseId);
    const { status } = cases.life(row);
    if (status === "COMPLETED") throw new Refusal(409, "This case has already ended.");
    if (status === "HOSPITAL_ARRIVED") throw new Refusal(409, "The patient is at the hospital already.");
    // A second tap, or a repeat of a request whose answer was lost, has what it wants.
    if (status !== "CANCELLED") cases.change(row, { cancelledAt: clock.now() });
  });

  const followUp = { urgent: true, body: enrichment } as const;
  answer("PATCH /api/cases/:caseId/enrich", followUp, async ({ user, params, body }) => {
    const row = cases.own(user._id, params.caseId);
    const { deviceInfo: device, enhancedLocation: position, chosen, address, medicalProfile } = body.sosData;
    const { forSomeoneElse, placeTyped, patient, location } = row.data;
    const { open, since } = cases.life(row);
    const changes: Partial<StoredCase> = device ? { device } : {};
    if (medicalProfile && !forSomeoneElse)
      changes.patient = {
        ...patient,
        bloodGroup: patient.bloodGroup || medicalProfile.bloodGroup || undefined,
        allergies: patient.allergies?.length ? patient.allergies : medicalProfile.allergies,
        chronicConditions: [
          ...new Set([...(patient.chronicConditions ?? []), ...medicalProfile.medicalConditions]),
        ],
        medications: patient.medications?.length ? patient.medications : medicalProfile.currentMedications,
      };
    const reached = since("PARAMEDIC_ON_SCENE") >= 0 || since("LOCATION_REACHED") >= 0;
    const first = knownPoint(location);
    if (position && isBetterFix(position, location) && (chosen || !placeTyped) && open && !reached) {
      const { latitude, longitude, accuracy } = position;
      const far = !first || distanceKm(position, first) > otherPlaceKm;
      const place = {
        latitude,
        longitude,
        accuracy,
        address: address || (far ? undefined : location.address),
      };
      Object.assign(changes, far ? cases.callTo(place) : { location: place });
    }
    cases.change(row, changes);
  });
};
