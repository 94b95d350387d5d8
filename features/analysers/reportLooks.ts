/*
 * Maps the statuses of single lab values and of whole reports to a label, an icon and a tone. Both
 * lookups fall back to a neutral look built from the status itself.
 */
import type { LabReportAnalysis, LabReportValue } from "@/domain/labReport";
import { capital } from "@/domain/text";
import type { Tone } from "@/platform/theme";

/**
 * The tone stays optional so that the fallback can leave it out.
 */
interface Look {
  /** Grey without it. */
  tone?: Tone;
  label: string;
  icon: string;
}

/**
 * Partial, so a status may lack an entry and the lookup has to allow for undefined.
 */
const VALUE_STATUS_STYLES: Partial<Record<LabReportValue["status"], Look>> = {
  normal: { tone: "good", label: "Normal", icon: "✅" },
  low: { tone: "emergency", label: "Low", icon: "🔻" },
  high: { tone: "emergency", label: "High", icon: "🔺" },
  borderline_low: { tone: "care", label: "Borderline Low", icon: "⚠️" },
  borderline_high: { tone: "care", label: "Borderline High", icon: "⚠️" },
  // It may be right.
  misread: { label: "Check Paper", icon: "❔" },
};

const OVERALL_STATUS_STYLES: Partial<Record<LabReportAnalysis["overall_status"], Look>> = {
  normal: { tone: "good", label: "All Normal", icon: "✅" },
  attention_needed: { tone: "care", label: "Attention Needed", icon: "⚠️" },
  concerning: { tone: "emergency", label: "Needs Review", icon: "🔴" },
};

/** What is not known is shown as it came, and never looks like good news. */
const unknown = (status: string | undefined): Look => ({
  label: status ? capital(status.replaceAll("_", " ")) : "Unknown",
  icon: "❔",
});

export const getStatusStyle = (status: LabReportValue["status"]) =>
  VALUE_STATUS_STYLES[status] ?? unknown(status);

/**
 * A status such as "not_clear" has no entry, so its underscores become spaces and the words serve
 * as the label. Without a status the label is "Unknown".
 */
export const getOverallStyle = (status: LabReportAnalysis["overall_status"]) =>
  OVERALL_STATUS_STYLES[status] ?? unknown(status);
