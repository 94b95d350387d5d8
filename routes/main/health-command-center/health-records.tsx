import { Redirect } from "expo-router";

/** The records have a screen of their own; the way back skips this one. */
export default function HealthCommandCenterRecords() {
  return <Redirect href="/main/health-records" />;
}
