import { type BookingRecipient, recipientFaults } from "./booking";

const mira: BookingRecipient = {
  bookingFor: "other",
  recipientName: "Mira Shah",
  recipientPhone: "9820012345",
  address: "Bandra, Mumbai",
  formattedAddress: "Bandra, Mumbai",
  latitude: 19.05,
  longitude: 72.84,
};

test.each<[Partial<BookingRecipient>, string | undefined]>([
  [{}, undefined],
  [{ bookingFor: "self", recipientName: "", recipientPhone: "", latitude: null }, undefined],
  [{ recipientName: "  ", recipientPhone: "" }, "Please enter recipient name"],
  [{ recipientPhone: "982001234", latitude: null }, "Please enter valid phone number"],
  [{ recipientPhone: "98200 1234" }, "Please enter valid phone number"],
  [{ latitude: null, longitude: null }, "Where to?"],
])("a recipient with %j: %s", (changes, trouble) => {
  const faults = Object.values(recipientFaults({ ...mira, ...changes }, "Where to?"));
  expect(faults.find(Boolean)).toBe(trouble);
});
