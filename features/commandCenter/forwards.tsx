import { Redirect } from "expo-router";
import { Loading } from "@/widgets/kit/States";

/** Pages of the command center that have a screen of their own elsewhere. The way back skips these. */

export const HealthCommandCenterRecords = () => (
  <>
    <Loading />
    <Redirect href="/main/health-records" />
  </>
);

export const VaccinationsScreen = () => <Redirect href="/main/vaccination" />;
