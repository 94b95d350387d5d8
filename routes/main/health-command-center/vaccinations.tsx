import { Redirect } from "expo-router";

/** The vaccinations have a screen of their own; the way back skips this one. */
export default function VaccinationsScreen() {
  return <Redirect href="/main/vaccination" />;
}
