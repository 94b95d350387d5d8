import type { ServerNotification } from "@/domain/notification";

const MINUTE = 60_000;

/** How long ago something was: "5m ago", "3h ago", "6d ago", then the date. */
export function formatTime(created: string, now = Date.now()): string {
  const minutes = Math.floor((now - Date.parse(created)) / MINUTE);
  if (minutes < 1) return "Just now";
  if (minutes < 60) return `${minutes}m ago`;
  const hours = Math.floor(minutes / 60);
  if (hours < 24) return `${hours}h ago`;
  const days = Math.floor(hours / 24);
  return days < 7 ? `${days}d ago` : new Date(created).toLocaleDateString();
}

/** The path that a tap on an item opens, if any. */
export function targetOf({ notification_type, data }: ServerNotification): string | undefined {
  if (data?.screen) return data.screen;
  if (notification_type === "ehr_shared" || data?.action === "view_ehr") return "/main/health-records";
  return data?.type === "zone_risk_alert" ? "/main/health-center" : undefined;
}

const ICONS: Readonly<Record<string, [icon: string, tint: string]>> = {
  critical: ["🚨", "#D32F2F15"],
  warning: ["⚠️", "#F57C0015"],
  info: ["ℹ️", "#1976D215"],
  ehr_shared: ["📄", "#4CAF5015"],
};

export const getIcon = (type: string) => ICONS[type] ?? ["🔔", "#66666615"];
