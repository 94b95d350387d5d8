import { FALLBACK_POINT, toLatLng } from "@/domain/geo";
import type { EndpointFamily } from "../endpoint";
import { around, maybeSomewhere, notFound, pointIn, text } from "../http/requests";
import { findLabs, labById, labsNear, rateCardOf, recommendedLabs } from "../places/labs";
import { homeOf } from "../places/localities";

/** As many as people read before they type on. */
const suggestions = 20;

const known = (id: string) => {
  const lab = labById(id);
  if (!lab) throw notFound("This laboratory");
  return lab;
};

/**
 * The laboratories and their prices, which people may compare without a session. Where one goes on to book, only those
 * stand that take bookings.
 */
export const labs: EndpointFamily = (answer, { people }) => {
  answer(
    "GET /api/labs/ai-recommended/:userId",
    { open: true, query: maybeSomewhere },
    async ({ user, query }) => {
      const here = pointIn(query);
      const home = user && homeOf(people.profile(user._id));
      return { labs: recommendedLabs(here ?? home ?? FALLBACK_POINT, !!here) };
    },
  );

  answer("GET /api/patient/labs/browse", { query: around }, async ({ query }) => ({
    labs: labsNear(pointIn(query)!, query.radius_km)
      .filter(({ isVerified, nablAccredited, rating }) => isVerified && nablAccredited && rating)
      .map(({ id, name, address, city, rating, ...lab }) => ({
        id,
        name,
        address,
        city,
        location: toLatLng(lab),
        distance_km: lab.distance,
        rating,
        total_bookings: lab.totalReviews,
        offers_home_collection: lab.homeCollectionAvailable,
        home_collection_fee: lab.homeCollectionFee,
      })),
  }));

  answer("GET /api/labs/search/nearby", { open: true, query: around }, async ({ query }) => ({
    labs: labsNear(pointIn(query)!, query.radius_km).filter(({ isVerified }) => isVerified),
  }));

  answer(
    "GET /api/labs/search/autocomplete",
    { query: maybeSomewhere.extend({ query: text }) },
    async ({ query }) => ({
      labs: findLabs(query.query, pointIn(query))
        .filter(({ isVerified }) => isVerified)
        .slice(0, suggestions),
    }),
  );

  answer("GET /api/find-labs/search", {}, async ({ user }) => ({
    labs: findLabs("", homeOf(people.profile(user._id))),
  }));

  answer("GET /api/labs/:labId", { open: true }, async ({ params }) => {
    const lab = known(params.labId);
    return { lab, rateCard: rateCardOf(lab) };
  });

  answer("GET /api/labs/:labId/rate-card", {}, async ({ params }) => ({
    rateCard: rateCardOf(known(params.labId)),
  }));
};
