import { type CustomerProfile, fullNameOf } from "@/domain/profile";
import { call, RequestError } from "@/platform/request";
import { signedInId, useAuthStore } from "@/stores/auth";
import { holdAnswer, keyOf, logged, useLoad } from "./load";
import { signInAgainAfter } from "./signOut";
import { preCacheEmergencyData } from "./sos/emergencyContacts";

const RECORD = "GET /api/customer/profile/:userId";

/** The signed-in person's own record, for the screens that show it. `doing` names the load on the console. */
export const useProfile = (userId: string | undefined, doing = "loading profile") =>
  useLoad(keyOf(RECORD, { userId }), () => {
    const record = latestProfile(userId!);
    record.then(
      (profile) => tellStore(userId!, profile),
      (error) => signInAgainAfter(error, userId!),
    );
    return logged(doing, record);
  });

/** The record as it stands now; an empty one for a person who has none yet. */
export const readProfile = async (userId: string): Promise<CustomerProfile> => {
  try {
    return (await call(RECORD, { userId })) ?? {};
  } catch (error) {
    if (error instanceof RequestError && error.kind === "missing") return {};
    throw error;
  }
};

let saves = 0;

/** An answer from before a save comes too late: it would take back, in the app, what the person has just changed. */
const latestProfile = async (userId: string): Promise<CustomerProfile> => {
  const before = saves;
  const profile = await readProfile(userId);
  return before === saves ? profile : latestProfile(userId);
};

/**
 * The one way to write a part of the profile: reads the record afresh, and sends only the top-level keys that
 * `change` makes other than they are. Everything else stays as others have saved it meanwhile.
 *
 *     await changeProfile(userId, ({ basicInfo }) => ({ basicInfo: { ...basicInfo, city } }));
 */
export async function changeProfile(
  userId: string,
  change: (now: CustomerProfile) => Partial<CustomerProfile>,
): Promise<CustomerProfile> {
  const now = await readProfile(userId);
  const changes = differing(change(now), now);
  const reply = await call("PUT /api/customer/profile/:userId", { userId, body: changes });
  saves++;
  const saved = reply?.profile ?? { ...now, ...changes };
  await showSaved(userId, saved);
  return saved;
}

const differing = (changes: Partial<CustomerProfile>, now: CustomerProfile): Partial<CustomerProfile> =>
  Object.fromEntries(
    Object.entries(changes).filter(
      ([key, value]) => JSON.stringify(value) !== JSON.stringify(now[key as keyof CustomerProfile]),
    ),
  );

/** What the app holds of this person elsewhere must not go on saying what it said before. */
async function showSaved(userId: string, saved: CustomerProfile) {
  if (signedInId() !== userId) return;
  holdAnswer(RECORD, { userId }, saved);
  // An emergency without a network reads the phone's own copy.
  preCacheEmergencyData(userId);
  await tellStore(userId, saved);
}

/**
 * Forms fill themselves in from the signed-in user. What the sign-in told of them may be less than the record has, as
 * with a company's administrator, and another device may have changed it since.
 */
async function tellStore(userId: string, profile: CustomerProfile) {
  const { user, keepLoggedIn, setUser } = useAuthStore.getState();
  if (user?._id !== userId) return;
  // Known from the sign-in, whatever the profile says: its own _id is not the user's.
  const { _id, phone, user_type } = user;
  const held = Object.entries(profile).filter(([key]) => key === "basicInfo" || key in user);
  const name = fullNameOf(profile) || user.name;
  const address = profile.basicInfo?.address || user.address;
  const told = { ...user, ...Object.fromEntries(held), _id, phone, user_type, name, address };
  if (JSON.stringify(told) !== JSON.stringify(user)) await setUser(told, keepLoggedIn);
}
