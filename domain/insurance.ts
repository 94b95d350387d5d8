/** What was read from a policy. What is absent was not there, or could not be read. */
export interface InsurancePolicyAnalysis {
  /** The insurer; empty where the paper did not tell, and then asked for: without one no policy counts as known. */
  provider: string;
  policyNumber?: string;
  policyType?: string;
  /** Amounts are written as "₹5,00,000"; words stand for a sum that is on the paper and could not be read. */
  sumInsured?: string;
  premium?: string;
  /** The last day of cover, written as "31 Mar 2027". */
  validTo?: string;
  coverageDetails?: string[];
  /** From here on: for answers to questions, not shown. */
  deductible?: string;
  /** Since when the paper says that somebody is insured, at least: waiting times count from there. */
  firstDay?: string;
  helpline?: string;
  waitingPeriods?: string[];
  exclusions?: string[];
  limits?: string[];
  claimSteps?: string[];
  /** All that the paper says, line by line, each with the heading that it needs to be understood. */
  said?: string[];
}

/** Whether the last day of cover is over, where this device is. */
export function hasEnded({ validTo = "" }: Pick<InsurancePolicyAnalysis, "validTo">, now = new Date()) {
  const [day, month = "", year] = validTo.split(" ");
  const at = "JanFebMarAprMayJunJulAugSepOctNovDec".indexOf(month.slice(0, 3)) / 3;
  return new Date(Number(year), at, Number(day) + 1) <= now;
}

/** A picture, or a whole PDF, which then is the only page. */
export interface PolicyDocumentPage {
  /** Begins with "page_", or with "pdf_". */
  id: string;
  /** Without a prefix. */
  base64: string;
  /** Where the file lies: on the phone that sends it, and at the backend that gives it back. */
  uri: string;
  /** From 1. */
  pageNumber: number;
  isPdf?: true;
}

/** The policy as the profile keeps it: the fields, and the only ones, that an upload writes there. */
export interface StoredPolicy {
  insuranceProvider?: string | null;
  /** The policy's number. */
  insurancePolicy?: string | null;
  insuranceAnalysis?: InsurancePolicyAnalysis;
  policyDocumentUrl?: string;
  /** Megabytes: the backend sends them only where the request says `?documents=true`. */
  policyDocumentPages?: PolicyDocumentPage[];
}

/** The policy of a profile; nothing where none is known. What was read from the paper counts before what was typed. */
export const policyOf = ({
  insuranceProvider,
  insurancePolicy,
  insuranceAnalysis,
}: StoredPolicy): InsurancePolicyAnalysis | undefined =>
  insuranceProvider
    ? { provider: insuranceProvider, policyNumber: insurancePolicy ?? undefined, ...insuranceAnalysis }
    : undefined;

export interface PolicyPages {
  userId: string;
  pages: { base64: string; pageNumber: number; isPdf: boolean }[];
  isPdf: boolean;
}

export interface PolicyValidationResult {
  isValidInsuranceDocument: boolean;
  /** Why it is refused. */
  message?: string;
  missingPages?: boolean;
  missingPagesMessage?: string;
}

export interface InsuranceChatMessage {
  type: "user" | "ai";
  message: string;
}

export interface CoverageRecommendation {
  /** One emoji. */
  icon?: string;
  title: string;
  description: string;
  additionalPremium?: string;
  benefits?: readonly string[];
}
