import { showAlert } from "@/platform/alert";
import { pickContact } from "@/platform/contacts";
import { chooseContact } from "./contact";

jest.mock("@/platform/alert");
jest.mock("@/platform/contacts", () => ({ pickContact: jest.fn() }));
const picked = jest.mocked(pickContact);

beforeEach(() => {
  jest.mocked(showAlert).mockReset();
  jest.spyOn(console, "log").mockImplementation();
});

test.each([
  [
    [
      { label: "home", number: "011 2345678" },
      { label: "Mobile", number: "+91 98765 43210" },
    ],
    "9876543210",
  ],
  [[{ number: "09811122233" }, { label: "work", number: "1" }], "9811122233"],
  [[], ""],
])("takes the mobile number of a contact, else the first", async (phones, phone) => {
  picked.mockResolvedValue({ name: "Mira", phones });
  expect(await chooseContact()).toEqual({ name: "Mira", phone });
});

test("picking nobody changes nothing and says nothing", async () => {
  picked.mockResolvedValue(null);
  expect(await chooseContact()).toBeUndefined();
  expect(showAlert).not.toHaveBeenCalled();
});

test.each([
  [() => picked.mockResolvedValue("refused"), "Permission Required"],
  [() => picked.mockRejectedValue(new Error("Missing READ_CONTACTS permission")), "Permission Denied"],
  [() => picked.mockRejectedValue(new Error("Contacts are not available")), "Service Unavailable"],
  [() => picked.mockRejectedValue(new Error("No activity")), "Unable to Access Contacts"],
])("says why there is no contact", async (fail, title) => {
  fail();
  expect(await chooseContact()).toBeUndefined();
  expect(showAlert).toHaveBeenCalledWith(title, expect.any(String));
});
