/*
 * Holds, for each kind of provider, the papers that are asked for, the label of the number that
 * goes with them and the endpoint that takes them. The tables share the keys `retreat_center` and
 * `consultant`. These are the `kyc` values of the provider kinds, not their ids:
 * `mental_health_consultant` would find nothing here.
 */
import type { KycDocumentType, KycProviderType } from "@/domain/provider";

export interface KycDocumentKind {
  id: KycDocumentType;
  label: string;
  icon: string;
  /**
   * Left out, it means optional: for either kind only the license is marked.
   */
  required?: boolean;
}

/** The papers of each kind of provider, in the order in which they are asked for. */
export const KYC_DOCUMENT_TYPES: Record<KycProviderType, readonly KycDocumentKind[]> = {
  retreat_center: [
    { id: "license", label: "Business License / Registration", icon: "📋", required: true },
    { id: "gst", label: "GST Registration Certificate", icon: "📑" },
    { id: "id_proof", label: "Owner ID Proof (Aadhaar/PAN)", icon: "🪪" },
  ],
  consultant: [
    { id: "license", label: "Professional License (RCI/State)", icon: "📋", required: true },
    { id: "degree", label: "Degree Certificate", icon: "🎓" },
    { id: "id_proof", label: "ID Proof (Aadhaar/PAN)", icon: "🪪" },
  ],
};

export const KYC_NUMBERS = {
  retreat_center: { label: "Business Registration Number", placeholder: "e.g., UDYAM-XX-00-0000000" },
  consultant: { label: "Professional License Number", placeholder: "e.g., RCI/XXXX/XXXX" },
};

export const SUBMISSIONS = {
  retreat_center: "POST /api/wellness/kyc/retreat-center/:providerId",
  consultant: "POST /api/wellness/kyc/consultant/:providerId",
} as const;
