/** A family member whom a person cares for, kept under their account. */
export interface Dependent {
  _id: string;
  /** The account they are kept under. */
  userId: string;
  /** As people say it: "Wife", "Grandparent". */
  relationship: string;
  relationshipId: string;
  fullName: string;
  age: number | null;
  gender: string;
  phone: string | null;
  bloodGroup: string;
  conditions: string[];
  allergies: string[];
  medications: string[];
  /** Covered by the account holder's policy, by one of their own, or not answered. */
  sameInsurance: boolean | null;
  insuranceProvider: string | null;
  insurancePolicy: string | null;
}

export type NewDependent = Omit<Dependent, "_id" | "userId">;
