import { z } from "zod";
import type { CustomerProfile } from "@/domain/profile";
import type { EndpointFamily } from "../endpoint";
import { flag, id, looseObject, notFound, ownPhone, phone, sendingKey } from "../http/requests";
import { upload } from "../http/uploads";

const optional = z.string().max(500).nullish();
const contact = looseObject({ name: z.string().max(200), phone: z.string().max(15) });

const figure = z.number().min(0).max(1000).nullish();
const list = z.array(z.string().max(2000)).max(200).optional();

const profile = looseObject({
  fullName: optional,
  basicInfo: looseObject({
    fullName: optional,
    address: optional,
    city: optional,
    state: optional,
    pincode: optional,
    gender: optional,
    dateOfBirth: optional,
    age: figure,
    height: figure,
    weight: figure,
  }).optional(),
  medicalInfo: looseObject({ conditions: list, allergies: list, medications: list }).optional(),
  emergencyContacts: z.array(contact).max(20).optional(),
});

const policyPage = z.object({
  id,
  pageNumber: z.int().default(1),
  isPdf: z.literal(true).optional(),
  base64: upload("picture", "PDF"),
});
/** A page as it is kept: its content is a file. */
type StoredPage = Omit<z.output<typeof policyPage>, "base64"> & { file: string };

const profileWithPages = profile.extend({ policyDocumentPages: z.array(policyPage).max(30).optional() });

const creation = profile.extend({
  phone,
  fullName: z.string().trim().min(1, "Please enter your full name").max(200),
  dateOfBirth: optional,
  gender: optional,
  bloodGroup: optional,
});

const given = <T extends object>(record: T) =>
  Object.fromEntries(
    Object.entries(record).filter(([, value]) => value !== null && value !== undefined && value !== ""),
  );

/** The customer profile: created at sign-up, read by nearly every screen, written key by key. */
export const customer: EndpointFamily = (answer, { people, files, records }) => {
  /** People sign in with this record: it also tells what their account does, such as name and first day. */
  const forSignIn = (userId: string) => {
    const profile = people.profile(userId);
    const { _id, ...user } = people.user(userId)!;
    return profile && { ...user, ...profile };
  };

  /** Scanned pages are megabytes that only the insurance screen wants: nobody else's reading waits for them. */
  const policies = records.table<{ pages: StoredPage[] }>("policy_pages");
  const pagesOf = (userId: string) => policies.get(userId)?.data.pages;
  const savePages = (userId: string, pages: StoredPage[]) => {
    const earlier = pagesOf(userId) ?? [];
    policies.replace(userId, { pages }, { id: userId });
    const dropped = earlier.filter(({ file }) => !pages.some((page) => page.file === file));
    files.remove(...dropped.map(({ file }) => file));
  };

  answer(
    "GET /api/customer/profile/:userId",
    { plain: true, query: z.object({ documents: flag.optional() }) },
    async ({ user, query }, reply) => {
      const stored = people.profile(user._id);
      if (!stored) throw notFound("Your profile");
      const pages = query.documents ? pagesOf(user._id) : undefined;
      if (!pages) return stored;
      const policyDocumentPages = pages.map(({ file, ...page }) => ({
        ...page,
        uri: files.addressOf(file),
        base64: files.base64(reply, file),
      }));
      return { ...stored, policyDocumentPages };
    },
  );

  answer("PUT /api/customer/profile/:userId", { body: profileWithPages, megabytes: 30 }, async (request) => {
    const { policyDocumentPages, ...changes } = request.body;
    const userId = request.user._id;
    const pages: StoredPage[] = [];
    for (const { base64, ...page } of policyDocumentPages ?? [])
      pages.push({ ...page, file: await files.add(userId, base64, { key: sendingKey(request) }) });
    return records.together(() => {
      if (policyDocumentPages) savePages(userId, pages);
      return { profile: people.saveProfile(userId, changes as CustomerProfile) };
    });
  });

  answer("GET /api/customer/profile-by-phone/:phone", { plain: true }, async ({ user }) => ({
    profile: forSignIn(user._id),
  }));

  const signUp = { body: creation, preHandler: ownPhone };
  answer("POST /api/customer/create-profile", signUp, async ({ user, body }) => {
    const { dateOfBirth, gender, bloodGroup, fullName, emergencyContacts, basicInfo, ...rest } = body;
    const stored = people.profile(user._id);
    people.saveProfile(user._id, {
      ...rest,
      fullName,
      // A second sign-up with the same number fills in what was given and wipes nothing.
      basicInfo: {
        ...stored?.basicInfo,
        ...given({ ...basicInfo, fullName, dateOfBirth, gender, bloodGroup }),
      },
      emergencyContacts: emergencyContacts?.length ? emergencyContacts : (stored?.emergencyContacts ?? []),
    } as CustomerProfile);
    return { profile: forSignIn(user._id) };
  });

  answer(
    "POST /api/customer/update-user-type",
    {
      body: z.object({ phone, user_type: z.literal("individual") }),
      preHandler: ownPhone,
    },
    async ({ user }) => {
      people.chooseIndividual(user._id);
    },
  );
};
