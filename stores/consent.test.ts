import { waitFor } from "@testing-library/react-native";
import { useAuthStore } from "./auth";
import { type ConsentKey, useConsentStore } from "./consent";

const store = () => useConsentStore.getState();
const on = () =>
  Object.entries(store().consents)
    .filter(([, value]) => value === true)
    .map(([key]) => key as ConsentKey);
const signIn = (_id: string) => useAuthStore.setState({ user: { _id, phone: "9876543210" } });

test("the essential ones stay on; the others follow the person, and no other person's choice", async () => {
  const warn = jest.spyOn(console, "warn").mockImplementation();
  signIn("asha");
  const starting = store().consents;
  store().updateConsent("locationTracking", false);
  expect(store().consents).toBe(starting);
  expect(warn).toHaveBeenCalledWith("Cannot disable essential consent: locationTracking");

  store().acceptAllConsents();
  expect(on()).toHaveLength(12);
  store().rejectOptionalConsents();
  expect(on()).toEqual([
    "locationTracking",
    "healthDataCollection",
    "emergencyDataSharing",
    "pushNotifications",
    "emailNotifications",
    "smsNotifications",
    "shareWithHealthcareProviders",
  ]);
  store().updateConsent("smsNotifications", false);
  expect(on()).toHaveLength(6);

  useAuthStore.setState({ user: null });
  signIn("ravi");
  expect(store().consents).toEqual(starting);

  // Nothing is left in memory, as after a reload.
  signIn("asha");
  expect(store().consents).toEqual(starting);
  await waitFor(() => expect(on()).toHaveLength(6));
});
