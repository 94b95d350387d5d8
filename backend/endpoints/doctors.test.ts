import { findDoctors } from "../places/doctors";
import { type Person, startTestBackend } from "../testing";

const png = (content: string) =>
  `data:image/png;base64,${Buffer.from(`\x89PNG\r\n\x1a\n ${content}`, "latin1").toString("base64")}`;

test("what a registered doctor sets is what patients see and pay; anybody else's rates stay with them", async () => {
  const backend = await startTestBackend();
  const asha = await backend.signIn("9800000001");
  const entry = findDoctors({ search: "Kabir Malhan" })[0]!;
  const doctor = await backend.signIn("5550001001");
  const save = ({ id, put }: Person, changes = {}) =>
    put(`/api/doctor/${id}/consultation-rates`, {
      inPersonConsultationFee: 450.5,
      videoConsultationFee: 300,
      consultationDuration: 20,
      acceptsInPersonConsultation: true,
      acceptsVideoConsultation: false,
      ...changes,
    });
  const seen = async () => {
    const { latitude, longitude } = entry;
    const { doctors } = (await asha.post("/api/places/nearby-doctors", { latitude, longitude })).body;
    return doctors.find(({ id }: { id: string }) => id === entry.id);
  };
  const before = await seen();
  expect((await doctor.get(`/api/doctor/${doctor.id}/consultation-rates`)).status).toBe(404);
  expect((await save(asha)).status).toBe(204);
  expect(await seen()).toEqual(before);
  expect((await save(doctor, { inPersonConsultationFee: -1 })).status).toBe(400);
  expect((await save(doctor)).status).toBe(204);
  expect(await seen()).toMatchObject({ consultation_fee: 450.5, is_available: entry.isOnline });
  expect((await seen()).video_consultation_fee).toBeUndefined();

  const photoOf = async ({ id, get }: Person) => (await get(`/api/profile/photo/doctor/${id}`)).body;
  const owner = { user_id: doctor.id, user_type: "doctor" };
  const upload = (photo: string) => doctor.post("/api/profile/upload-photo", { ...owner, photo_data: photo });
  const { photo_url: first } = (await upload(png("a face"))).body;
  const { photo_url } = (await upload(png("another face"))).body;
  expect(await photoOf(doctor)).toEqual({ has_photo: true, photo_url });
  expect([(await asha.get(photo_url)).status, (await asha.get(first)).status]).toEqual([200, 404]);
  expect((await upload("data:image/png;base64,aGVsbG8=")).status).toBe(422);
  expect((await asha.post("/api/profile/remove-photo", owner)).status).toBe(403);
  await doctor.post("/api/profile/remove-photo", owner);
  expect(await photoOf(doctor)).toEqual({ has_photo: false });
});
