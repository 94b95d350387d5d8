import { z } from "zod";
import type { CustomerProfile } from "@/domain/profile";
import type { Family } from "../family";
import { flag, looseObject, missing, ownPhone, phone } from "../wire";

const optional = z.string().max(500).nullish();
const contact = looseObject({ name: z.string().max(100), phone: z.string().max(15) });

const figure = z.number().min(0).max(1000).nullish();
const list = z.array(z.string()).max(200).optional();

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
export const customer: Family = (answer, { people }) => {
  /** People sign in with this record: it also tells what their account does, such as name and first day. */
  const forSignIn = (userId: string) => {
    const profile = people.profile(userId);
    const { _id, ...user } = people.user(userId)!;
    return profile && { ...user, ...profile };
  };

  answer(
    "GET /api/customer/profile/:userId",
    { plain: true, query: z.object({ documents: flag.optional() }) },
    async ({ user, query }) => {
      const stored = people.profile(user._id);
      if (!stored) throw missing("Your profile");
      return query.documents ? { ...stored, ...people.policyPages(user._id) } : stored;
    },
  );

  answer(
    "PUT /api/customer/profile/:userId",
    { body: profile, bodyLimit: 30 * 1024 * 1024 },
    async ({ user, body }) => ({
      profile: people.saveProfile(user._id, body as CustomerProfile),
    }),
  );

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
