/*
 * Runs the wellness routes end to end against a test backend, with two patients signed in anew
 * before each test. The small readers fetch a list as one of them and unwrap the body, so that the
 * tests can compare plain data. The tests go from searching to booking a consultant's time,
 * filling a retreat, and following a consultant from signup to leaving. Within a test the order
 * counts: later expectations rest on the bookings made above them, and backend.pass moves the
 * backend's time on for all that follows.
 */
import type { ConsultantProfile, Retreat, WellnessBooking } from "@/domain/wellness";
import { day, minute } from "../clock";
import { type Person, startTestBackend, type TestBackend } from "../testing";

let backend: TestBackend;
let asha: Person;
let ravi: Person;

beforeEach(async () => {
  backend = await startTestBackend();
  asha = await backend.signIn("9812312312");
  ravi = await backend.signIn("9845645645");
});

const experts = async (query = "") =>
  (await asha.get(`/api/wellness/consultants${query}`)).body.consultants as ConsultantProfile[];
const retreats = async (query = "") =>
  (await asha.get(`/api/wellness/retreats${query}`)).body.retreats as Retreat[];
const booked = async ({ id, get }: Person) =>
  (await get(`/api/wellness/bookings/${id}`)).body.bookings as WellnessBooking[];
const statuses = (answers: { status: number }[]) => answers.map(({ status }) => status);

test("experts are found by what they are and how they can be seen, retreats by what they are called", async () => {
  const all = await experts();
  for (const type of [
    "psychologist",
    "psychiatrist",
    "counselor",
    "therapist",
    "life_coach",
    "relationship",
  ]) {
    const found = await experts(`?expert_type=${type}`);
    // The type is compared along with the two answers, so that a failure names the one that broke.
    // Fewer than all must be found, or a filter that lets everybody through would pass.
    expect([type, found.length > 1, found.length < all.length]).toEqual([type, true, true]);
  }
  expect((await experts("?mode=chat")).every((one) => one.offers_chat)).toBe(true);
  expect(await retreats("?program_type=yoga")).toHaveLength(2);
});

test("a consultant's time belongs to one patient, at the price that was shown", async () => {
  const consultant = (await experts("?mode=video"))[0]!;
  const address = `/api/wellness/consultants/${consultant.id}`;
  const free = async () => (await asha.get(address)).body.free as { date: string; times: string[] }[];
  const { date, times } = (await free())[1]!;
  const body = {
    consultation_mode: "video",
    scheduled_date: date,
    scheduled_time: times[1],
    amount: consultant.video_session_fee!,
  };
  const book = (person: Person, changes = {}, headers = {}) =>
    person.post(`${address}/book`, { ...body, ...changes }, headers);

  const key = { "idempotency-key": "k1" };
  // Each of these spoils one thing in a good request: the price, the day, the time. A day in the
  // past is a bad request, while a price or time that does not match is a conflict.
  const wrong = [{ amount: 1 }, { scheduled_date: "2020-01-01" }, { scheduled_time: "03:00" }];
  expect(statuses(await Promise.all(wrong.map((one) => book(asha, one))))).toEqual([409, 400, 409]);
  const first = await book(asha, {}, key);
  // A repeat with the same key gets the first answer back, though the time is taken by now.
  expect(await book(asha, {}, key)).toMatchObject({ status: 200, body: first.body });
  // Without the key it counts as a new booking, and is refused even to the patient who holds the
  // time.
  expect(statuses([await book(asha), await book(ravi)])).toEqual([409, 409]);
  // The whole day is compared: the booked time is gone and no other.
  expect((await free())[1]).toEqual({ date, times: times.filter((time) => time !== times[1]) });

  expect((await ravi.get(address)).body.own).toEqual([]);
  expect((await asha.get(address)).body.own).toMatchObject([{ scheduled_time: times[1] }]);
  expect(await booked(ravi)).toEqual([]);
  expect(await booked(asha)).toMatchObject([{ consultant: consultant.full_name, amount: body.amount }]);
  // No request ends the session. That its time has passed is enough for it to read as completed.
  backend.pass(3 * day);
  expect(await booked(asha)).toMatchObject([{ status: "completed" }]);
});

test("a retreat takes no more guests than it has places, and the early price while it holds", async () => {
  const all = await retreats();
  // A retreat without a deadline gives NaN here, which is greater than nothing, so it is passed
  // over.
  const early = all.find((one) => Date.parse(one.early_bird_deadline ?? "") > Date.now())!;
  const address = `/api/wellness/retreats/${early.id}`;
  const { spots_available: places, early_bird_price = 0 } = early;
  const book = (person: Person, guests_count: number, price = early_bird_price) =>
    person.post(`${address}/book`, { guests_count, amount: guests_count * price });

  // No guests at all fails the schema with 400. One guest too many, and the full price while the
  // early one holds, are conflicts.
  const refused = [await book(asha, 0), await book(asha, places + 1), await book(asha, 1, early.price)];
  expect(statuses(refused)).toEqual([400, 409, 409]);
  // The calls run one after the other. With 10 places, 2 guests leave 8, so 9 are refused and 8
  // fill it to the last place.
  expect(statuses([await book(asha, 2), await book(ravi, places - 1), await book(ravi, places - 2)])).toEqual(
    [200, 409, 200],
  );
  expect((await asha.get(address)).body.retreat.spots_available).toBe(0);
  expect(await booked(asha)).toMatchObject([{ retreat: early.title, amount: 2 * early_bird_price }]);
  expect((await book(asha, 1)).body.detail).toBe("This retreat is sold out.");

  // This goes to the start of the retreat, from which on its page is no longer found.
  backend.pass(Date.parse(early.start_date) - Date.now());
  expect((await asha.get(address)).status).toBe(404);
});

test("an approved consultant is found and sees who booked, and calls it off by leaving", async () => {
  const provider = await backend.signIn("9811122233", "provider");
  const { phone, id: account } = provider;
  const person = { full_name: "Mira Vaidehi", title: "Counsellor", bio: "", license_number: "MH-77" };
  const place = { phone, city: "Pune", state: "Maharashtra", email: "mira@calm.in" };
  // This id is another one than that of the account: patients use it to find and book her, while
  // the portal goes by the account.
  const { consultant_id: id } = (
    await provider.post("/api/wellness/self-signup/consultant", { ...person, ...place, experience_years: 6 })
  ).body;
  await provider.post("/api/wellness/kyc/upload-document", {
    provider_id: id,
    provider_type: "consultant",
    document_type: "license",
    document_name: "",
    file_data: Buffer.from("%PDF-1.7 licence").toString("base64"),
    file_type: "",
  });
  // The licence has to be uploaded first, as this request only says that it is there.
  await provider.post(`/api/wellness/kyc/consultant/${id}`, {
    license_number: "MH-77",
    license_document: "document_already_uploaded",
  });
  const fees = { video_session_fee: 900, chat_session_fee: 500, in_person_fee: 1500 };
  const offer = { ...fees, session_duration: 90, bio: "", service_types: [] };
  await provider.put(`/api/wellness/portal/consultant/${account}`, offer);
  // Sending the papers does not list her at once; two minutes later she is found.
  expect(await experts()).not.toContainEqual(expect.objectContaining({ id }));
  backend.pass(2 * minute);
  const found = await asha.get(`/api/wellness/consultants/${id}`);
  expect(found.body.consultant).toMatchObject({ full_name: "Mira Vaidehi", offers_chat: true });
  // The raw text of the reply is searched, so a private value would be noticed in whatever field
  // it stood.
  for (const hidden of [phone, account, "mira@calm.in", "MH-77"])
    expect(found.reply.body).not.toContain(hidden);

  const { date, times } = found.body.free[1];
  const session = { consultation_mode: "chat", scheduled_date: date, scheduled_time: times[0], amount: 500 };
  await asha.post(`/api/wellness/consultants/${id}/book`, session);
  expect((await provider.get(`/api/wellness/portal/consultant/${account}`)).body.bookings).toMatchObject([
    { customer_phone: asha.phone, consultation_mode: "chat", scheduled_time: times[0], amount: 500 },
  ]);

  // Shorter sessions do not begin while the longer one lasts.
  await provider.put(`/api/wellness/portal/consultant/${account}`, { ...offer, session_duration: 30 });
  const { free } = (await asha.get(`/api/wellness/consultants/${id}`)).body;
  const left = free.find((one: { date: string }) => one.date === date);
  // The booked session began at 09:00 and keeps its 90 minutes. Sessions of 30 minutes could
  // otherwise begin at 09:30 and 10:00, so the first free time is 10:30.
  expect([times[0], left.times[0]]).toEqual(["09:00", "10:30"]);

  // The same phone signs in again, now as a patient, and deletes the account under which she was a
  // provider.
  const patient = await backend.signIn(phone);
  await patient.post("/api/account/delete", { userId: account, reason: "privacy", confirmation: "DELETE" });
  expect(await booked(asha)).toMatchObject([{ status: "cancelled" }]);
  const { notifications } = (await asha.get(`/api/notifications/user/${asha.id}`)).body;
  expect(notifications[0]).toMatchObject({ title: "Booking cancelled" });
});
