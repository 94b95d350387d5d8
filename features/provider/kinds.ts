/*
 * Describes the two kinds of provider that can work at the portal and looks one up by phone
 * number. A single table holds what is shown for each kind, the path of its dashboard and the name
 * that the papers' endpoints use, and the types and constants below are derived from it. The
 * lookup picks its endpoint by kind.
 */
import type { RetreatCenter, WellnessConsultant } from "@/domain/provider";
import { ask, RequestError } from "@/platform/request";
import type { ProviderType } from "@/stores/provider";

/** Who can work at the portal. */
export const PROVIDER_TYPES = [
  {
    id: "retreat_center",
    title: "Wellness Retreat Center",
    subtitle: "Yoga, Meditation & Healing Retreats",
    icon: "🏔️",
    gradient: ["#667eea", "#764ba2"],
    dashboard: "/provider/wellness-portal/retreat-dashboard",
    /** How the papers' endpoints call it. */
    kyc: "retreat_center",
  },
  {
    id: "mental_health_consultant",
    title: "Mental Zidezu Consultant",
    subtitle: "Therapist, Counselor or Life Coach",
    icon: "👨‍⚕️",
    gradient: ["#11998e", "#38ef7d"],
    dashboard: "/provider/wellness-portal/consultant-dashboard",
    kyc: "consultant",
  },
] as const satisfies readonly { id: ProviderType; [more: string]: unknown }[];

export type ProviderKind = (typeof PROVIDER_TYPES)[number];

/**
 * Taken by position, so the order of the table counts: swapping its entries swaps what these two
 * names stand for.
 */
export const [RETREAT_CENTER, CONSULTANT] = PROVIDER_TYPES;

export const kindOf = (type: string | undefined) => PROVIDER_TYPES.find(({ id }) => id === type);

const byPhone = {
  retreat_center: "GET /api/wellness/portal/retreat-center-by-phone/:phone",
  mental_health_consultant: "GET /api/wellness/portal/consultant-by-phone/:phone",
} as const satisfies Record<ProviderType, string>;

/** The provider of this kind who has this number; nothing only where the backend says that there is none. */
export async function findProvider(
  type: ProviderType,
  phone: string,
  signal: AbortSignal,
): Promise<RetreatCenter | WellnessConsultant | undefined> {
  try {
    return (await ask(byPhone[type], { phone, signal })).provider;
  } catch (error) {
    // Only these two kinds of failure mean that nobody has the number. Others go on to the caller,
    // because `undefined` leads to the sign-up step and a broken connection must not.
    if (error instanceof RequestError && ["missing", "unsuccessful"].includes(error.kind)) return undefined;
    throw error;
  }
}
