/*
 * Words a watch's alert as a dialog with a title by severity; only a critical one offers the
 * emergency call, which starts when that button is pressed.
 */
import type { HealthAlert } from "@/domain/monitoring/watchAlerts";
import { showAlert } from "@/platform/alert";
import { triggerLocalEmergencyCall } from "@/services/sos/emergencyAlerts";

/**
 * Indexed by severity, so each severity needs its title here.
 */
const TITLES = {
  critical: "🚨 CRITICAL HEALTH ALERT",
  warning: "⚠️ Zidezu Warning",
  info: "ℹ️ Zidezu Notice",
};

/** One of a watch's alerts, over whatever is on the screen. */
export const showAlertNotification = ({ severity, message, recommendation }: HealthAlert) =>
  showAlert(TITLES[severity], `${message}\n\nRecommendation: ${recommendation}`, [
    { text: "Dismiss", style: "cancel" },
    severity === "critical"
      ? { text: "Call Emergency", style: "destructive", onPress: () => triggerLocalEmergencyCall() }
      : { text: "OK" },
  ]);
