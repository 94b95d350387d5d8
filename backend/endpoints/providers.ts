import { z } from "zod";
import type { EndpointFamily } from "../endpoint";
import { notFound, ownPhone, phone, rupees, sendingKey } from "../http/requests";
import { serviceTypes } from "../knowledge/wellness";

/** Maybe left blank. */
const line = z.string().trim().max(200);
const lines = z.string().trim().max(5000);
/** Nobody asks for paise, and every screen must show the same price. */
const whole = Math.round;
const name = line.regex(/\S/, "Please enter your name.");
const common = { phone, city: line, state: line, email: line };

const center = z.object({
  ...common,
  name,
  description: lines,
  address: lines,
  pincode: line,
  website: line,
});
const consultant = z.object({
  ...common,
  full_name: name,
  title: line,
  bio: lines,
  license_number: line,
  experience_years: z.int().min(0, "Your experience cannot be below 0 years.").max(80),
});
const offer = z.object({
  video_session_fee: rupees.transform(whole),
  chat_session_fee: rupees.transform(whole),
  in_person_fee: rupees.transform(whole),
  session_duration: z
    .int()
    .min(1, "A session takes a minute at least.")
    .max(24 * 60),
  bio: lines,
  service_types: z.array(line).max(serviceTypes.length).readonly(),
});
const retreat = z.object({
  title: line.regex(/\S/, "Please enter a title for the session."),
  description: lines,
  program_type: line,
  start_date: line,
  end_date: line,
  capacity: z.int().min(1, "A session needs room for one guest at least.").max(10_000),
  price: z.number().transform(whole).nullable(),
});

/** The portal speaks for who signed in there, not for the patient beside them. */
const session = "provider";

/** What wellness providers do at their portal, but for their papers. */
export const providers: EndpointFamily = (answer, { providers, sessions }) => {
  answer("POST /api/wellness/portal/logout", { open: true, urgent: true, session }, async (request) => {
    sessions.end(request, session);
  });

  answer("GET /api/wellness/portal/retreat-center-by-phone/:phone", { session }, async ({ user }) => ({
    provider: providers.retreat_center.of(user._id),
  }));
  answer("GET /api/wellness/portal/consultant-by-phone/:phone", { session }, async ({ user }) => ({
    provider: providers.consultant.of(user._id),
  }));

  const signingUp = { session, preHandler: ownPhone } as const;
  answer(
    "POST /api/wellness/self-signup/retreat-center",
    { ...signingUp, body: center },
    async ({ user, body }) => {
      const { id, user_id } = providers.retreat_center.signUp(user._id, body);
      const message = `${body.name} is registered. Upload your license to start accepting bookings.`;
      return { center_id: id, user_id, message };
    },
  );
  answer(
    "POST /api/wellness/self-signup/consultant",
    { ...signingUp, body: consultant },
    async ({ user, body }) => {
      const { id, user_id } = providers.consultant.signUp(user._id, body);
      const message = `Welcome, ${body.full_name}! Upload your license to start accepting clients.`;
      return { consultant_id: id, user_id, message };
    },
  );

  answer(
    "GET /api/wellness/portal/consultant/:providerUserId",
    { session, plain: true },
    async ({ user }) => {
      const consultant = providers.consultant.of(user._id);
      if (!consultant) throw notFound("This consultant");
      const bookings = providers.consultant.bookingsOf(user._id);
      const upcoming = bookings.filter(({ status }) => status !== "completed");
      const stats = { total_sessions: bookings.length, upcoming_sessions: upcoming.length };
      return { consultant, stats, bookings };
    },
  );
  answer(
    "PUT /api/wellness/portal/consultant/:providerUserId",
    { session, body: offer },
    async ({ user, body }) => providers.consultant.change(user._id, body),
  );

  answer(
    "GET /api/wellness/portal/retreat-center/:providerUserId",
    { session, plain: true },
    async ({ user }) => {
      const center = providers.retreat_center.of(user._id);
      if (!center) throw notFound("This retreat center");
      const sessions = providers.sessionsOf(user._id);
      const bookings = providers.retreat_center.bookingsOf(user._id);
      const paid = bookings.filter(({ payment_status }) => payment_status === "paid");
      const stats = {
        active_sessions: sessions.filter(({ is_active }) => is_active).length,
        confirmed_bookings: bookings.filter(({ status }) => status !== "pending").length,
        total_revenue: paid.reduce((sum, { amount }) => sum + amount, 0),
      };
      return { center, stats, sessions, bookings };
    },
  );
  answer(
    "POST /api/wellness/portal/retreat-center/:providerUserId/sessions",
    { session, body: retreat },
    async (request) => {
      providers.addSession(request.user._id, request.body, sendingKey(request));
    },
  );

  answer(
    "GET /api/wellness/service-types",
    { session, plain: true, query: z.object({ q: line }) },
    async ({ query }) => {
      const wanted = query.q.trim().toLowerCase();
      return { services: serviceTypes.filter((name) => name.toLowerCase().includes(wanted)) };
    },
  );
};
