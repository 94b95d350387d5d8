import { type Person, startTestBackend } from "../testing";

const requestsOf = async ({ id, get }: Person) => {
  const { incoming, outgoing } = (await get(`/api/mom-baby/link-requests/${id}`)).body;
  return { incoming, outgoing };
};
const inboxOf = async ({ id, get }: Person) =>
  (await get(`/api/notifications/user/${id}`)).body.notifications;
const unreadOf = async ({ id, get }: Person) =>
  (await get(`/api/notifications/user/${id}/unread-count`)).body.unreadCount;

test("only the person who was asked answers a family link, and both read about it in their inbox", async () => {
  const backend = await startTestBackend();
  const person = async (phone: string, fullName: string) => {
    const session = await backend.signIn(phone);
    const { body } = await session.post("/api/customer/create-profile", { phone, fullName });
    return { ...session, patientId: body.profile.patientId as string };
  };
  const asha = await person("9811111111", "Asha Rao");
  const ravi = await person("9822222222", "Ravi Rao");
  const stranger = await person("9833333333", "Somebody Else");
  const ask = (target_patient_id: string) =>
    ravi.post("/api/mom-baby/link-patient", { target_patient_id, relationship: "spouse" });

  for (const [typed, status] of [
    ["YZNOBODY", 404],
    [ravi.patientId, 400],
    [ravi.patientId.toLowerCase(), 400],
    [` ${asha.patientId.toLowerCase()} `, 200],
    [asha.patientId, 409],
  ] as const)
    expect([typed, (await ask(typed)).status]).toEqual([typed, status]);

  const link_id = expect.any(String);
  expect(await requestsOf(ravi)).toEqual({
    incoming: [],
    outgoing: [{ link_id, relationship: "spouse", target_name: "Asha Rao" }],
  });
  const { incoming } = await requestsOf(asha);
  expect(incoming).toEqual([{ link_id, relationship: "spouse", requester_name: "Ravi Rao" }]);

  const answer = ({ id, post }: Person, decision: "approve" | "reject") =>
    post(`/api/mom-baby/link-requests/${incoming[0].link_id}/${decision}?user_id=${id}`);
  for (const other of [ravi, stranger])
    for (const decision of ["approve", "reject"] as const)
      expect((await answer(other, decision)).status).toBe(404);
  // The second one is a repeated request whose answer was lost.
  for (const _ of [1, 2]) expect((await answer(asha, "approve")).body).toEqual({ success: true });
  for (const one of [asha, ravi]) expect(await requestsOf(one)).toEqual({ incoming: [], outgoing: [] });
  expect((await ask(asha.patientId)).body.detail).toMatch(/linked already/);

  const [notice, ...others] = await inboxOf(ravi);
  expect(notice).toMatchObject({
    message: expect.stringContaining("Asha Rao"),
    data: { screen: "/main/mom-baby" },
    is_read: false,
  });
  expect(others).toEqual([]);
  expect([await unreadOf(asha), await unreadOf(ravi), await unreadOf(stranger)]).toEqual([1, 1, 0]);
  for (const attempt of [
    asha.put(`/api/notifications/${notice.id}/read`),
    asha.remove(`/api/notifications/${notice.id}`),
  ])
    expect((await attempt).status).toBe(404);
  await ravi.put(`/api/notifications/${notice.id}/read`);
  expect([await unreadOf(ravi), (await inboxOf(ravi))[0].is_read]).toEqual([0, true]);
  await ravi.remove(`/api/notifications/${notice.id}`);
  expect(await inboxOf(ravi)).toEqual([]);
  await asha.put(`/api/notifications/user/${asha.id}/read-all`);
  expect([await unreadOf(asha), (await inboxOf(asha)).length]).toEqual([0, 1]);
});
