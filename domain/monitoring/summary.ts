import type { HealthAnomaly } from "./anomalies";
import type { DailyHealthStats } from "./dailyStats";
import type { RiskForecast } from "./forecasts";
import type { HealthAlert } from "./watchAlerts";

/** How somebody's day went, in a few words and figures. */
export interface HealthStatusSummary {
  overallStatus: "excellent" | "good" | "fair" | "needs_attention" | "critical";
  statusMessage: string;
  /** Findings that nobody has acknowledged, and the grave ones among them. */
  activeAnomalies: number;
  criticalAnomalies: number;
  /** 0 for what was not measured, as the next two. */
  todaySteps: number;
  todaySleepHours: number;
  lastHeartRate: number;
  /** As "120/80". */
  lastBP: string;
}

export interface Finding {
  /** A watch's alerts have words of their own. */
  severity: HealthAnomaly["severity"] | HealthAlert["severity"];
  acknowledged?: boolean;
}

export const isGrave = ({ severity }: { severity: string }) => severity === "critical" || severity === "high";

export const criticalIn = <Found extends Finding>(findings: readonly Found[]) =>
  findings.filter((finding) => isGrave(finding) && !finding.acknowledged);
export const highPriorityIn = (forecasts: readonly RiskForecast[]) =>
  forecasts.filter((forecast) => isGrave(forecast) || forecast.probability > 60);

function overallStatusOf(
  isMeasured: boolean,
  findings: readonly Finding[],
  forecasts: readonly RiskForecast[],
): Pick<HealthStatusSummary, "overallStatus" | "statusMessage"> {
  const grave = criticalIn(findings);
  if (grave.some(({ severity }) => severity === "critical"))
    return {
      overallStatus: "critical",
      statusMessage: "Critical health alerts detected - please review immediately",
    };
  if (grave.length)
    return { overallStatus: "needs_attention", statusMessage: "Some health metrics need your attention" };
  if (findings.length > 2)
    return { overallStatus: "fair", statusMessage: "A few areas could use improvement" };
  if (findings.length || highPriorityIn(forecasts).length)
    return { overallStatus: "good", statusMessage: "Overall good, with minor areas to watch" };
  if (!isMeasured) return { overallStatus: "fair", statusMessage: "No health data available" };
  return { overallStatus: "excellent", statusMessage: "All vitals are looking great!" };
}

/** By all that was found in a day's readings; a day without any is never called a good one. */
export function healthStatusOf(
  { steps = 0, sleepAnalysis, heartRate = 0, bloodPressure }: Partial<DailyHealthStats>,
  findings: readonly Finding[],
  forecasts: readonly RiskForecast[],
): HealthStatusSummary {
  const isMeasured = !!(steps || sleepAnalysis || heartRate || bloodPressure);
  return {
    ...overallStatusOf(isMeasured, findings, forecasts),
    activeAnomalies: findings.filter(({ acknowledged }) => !acknowledged).length,
    criticalAnomalies: criticalIn(findings).length,
    todaySteps: steps,
    todaySleepHours: Math.round((sleepAnalysis?.totalSeconds ?? 0) / 360) / 10,
    lastHeartRate: heartRate,
    lastBP: bloodPressure ? `${bloodPressure.systolic}/${bloodPressure.diastolic}` : "--/--",
  };
}
