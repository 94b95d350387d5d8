import { z } from "zod";
import type { EndpointFamily } from "../endpoint";
import { latitude, longitude, notFound, rupees, sendingKey } from "../http/requests";
import { upload } from "../http/uploads";
import { interpretSearch } from "../places/doctorSearch";
import { doctorsNear } from "../places/doctors";

const rates = z.object({
  inPersonConsultationFee: rupees,
  videoConsultationFee: rupees,
  consultationDuration: z
    .int()
    .min(1)
    .max(24 * 60),
  acceptsInPersonConsultation: z.boolean(),
  acceptsVideoConsultation: z.boolean(),
});

/** Finding doctors, and what doctors say of themselves. */
export const doctors: EndpointFamily = (answer, { files, practices, records }) => {
  // Who looks further than the next streets narrows the list by themselves: the radius asked for does not cut it.
  answer(
    "POST /api/places/nearby-doctors",
    { body: z.object({ latitude, longitude }) },
    async ({ body }) => ({ doctors: doctorsNear(body, practices.asSet) }),
  );

  answer(
    "POST /api/places/smart-search-interpret",
    { open: true, body: z.object({ query: z.string().max(500) }) },
    async ({ body }) => interpretSearch(body.query),
  );

  answer("GET /api/doctor/:userId/consultation-rates", {}, async ({ user }) => {
    const { rates } = practices.of(user._id);
    if (!rates) throw notFound("Your consultation rates");
    return { rates };
  });

  answer("PUT /api/doctor/:userId/consultation-rates", { plain: true, body: rates }, async ({ user, body }) =>
    practices.change(user._id, { rates: body }),
  );

  const changePhoto = (user: string, photo?: string) => {
    const { photo: former } = practices.of(user);
    records.together(() => {
      practices.change(user, { photo });
      if (former && former !== photo) files.remove(former);
    });
  };

  answer("GET /api/profile/photo/doctor/:userId", { plain: true }, async ({ user }) => {
    const { photo } = practices.of(user._id);
    return { has_photo: !!photo, photo_url: photo && files.addressOf(photo) };
  });

  answer(
    "POST /api/profile/upload-photo",
    { body: z.object({ photo_data: upload("picture") }), megabytes: 10 },
    async (request) => {
      const { user, body } = request;
      // Patients see it.
      const kept = { key: sendingKey(request), readers: "everybody" } as const;
      const photo = await files.add(user._id, body.photo_data, kept);
      changePhoto(user._id, photo);
      return { photo_url: files.addressOf(photo) };
    },
  );

  answer("POST /api/profile/remove-photo", { plain: true }, async ({ user }) => changePhoto(user._id));
};
