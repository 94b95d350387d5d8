import type { CustomerProfile, UserType } from "./profile";

/** The signed-in user: the server's user record, joined by the fields of the customer profile. */
export interface AuthUser extends Partial<Omit<CustomerProfile, "phone">> {
  _id: string;
  phone: string;
  user_type?: UserType;
  company_id?: string;
  name?: string;
  /** The home address on one line. */
  address?: string;
  createdAt?: string;
}

/** The user as a sign-in answers them. */
export type UserRecord = Partial<AuthUser> & { id?: string };

/** Whether a phone number belongs to the administrator of a registered company. */
export interface CorporateAdminStatus {
  is_corporate_admin?: boolean;
  company_id?: string;
  admin_name?: string;
  company_name?: string;
}

export const displayName = (user?: Pick<AuthUser, "name" | "fullName"> | null) =>
  user?.name || user?.fullName || "";
