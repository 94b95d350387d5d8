import type { CustomerProfile } from "@/domain/profile";
import type { AuthUser, UserRecord } from "@/domain/user";

/** The verified number, and the id that the verification gave for it. */
export interface Verified {
  phone: string;
  userId?: string;
}

/** What each way in knows of the person. */
export type SignIn =
  | { by: "code"; user: UserRecord; profile: CustomerProfile }
  | { by: "accountType"; profile: CustomerProfile }
  | { by: "signUp"; profile: CustomerProfile & { user_id?: string } }
  | { by: "patientRole"; name?: string }
  | { by: "company"; name?: string; company_id: string; user_id?: string };

/** The record that every screen knows the signed-in user by. What is named here wins over what is copied. */
export function signedInUser(known: SignIn, { phone, userId }: Verified): AuthUser {
  const userWith = (_id: string | undefined, fields: Partial<AuthUser>): AuthUser => {
    if (!_id) throw new Error("The server did not say who signed in");
    return { ...fields, _id, phone };
  };
  switch (known.by) {
    case "code": {
      const { user, profile } = known;
      return userWith(profile.userId || userId, {
        ...user,
        ...profile,
        user_type: userTypeOf(user, profile),
      });
    }
    case "accountType":
      return userWith(known.profile.userId || userId, { ...known.profile, user_type: "individual" });
    case "signUp":
      return userWith(known.profile.userId || known.profile.user_id || userId, known.profile);
    case "patientRole":
      return userWith(userId, { name: known.name, user_type: "individual" });
    case "company": {
      const { name, company_id, user_id } = known;
      return userWith(user_id || userId, { name, company_id, user_type: "corporate_admin" });
    }
  }
}

export const userTypeOf = (user: UserRecord, profile?: CustomerProfile) =>
  user.user_type || profile?.user_type || profile?.basicInfo?.user_type;
