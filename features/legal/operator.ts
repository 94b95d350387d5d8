import { config } from "@/platform/config";

/**
 * Whom people write to. To be filled in before the app is published: the law asks for officers with a name and an
 * address that work.
 */
export const OPERATOR = {
  company: "Yorva Zidezu Private Limited",
  street: "[Street address]",
  city: "New Delhi",
  privacyEmail: config.dataProtectionEmail,
  legalEmail: "legal@yorva-zidezu.example",
  supportEmail: "support@yorva-zidezu.example",
  dataProtectionPhone: "1800-XXX-XXXX",
  grievanceOfficer: "[Name of the officer]",
  grievanceEmail: "grievance@yorva-zidezu.example",
  deletionPage: "https://yorva-zidezu.example/delete-account",
} as const;
