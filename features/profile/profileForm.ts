import {
  ageOf,
  type CustomerProfile,
  contactsOf,
  type EmergencyContact,
  fullNameOf,
  medicalOf,
} from "@/domain/profile";
import { merge } from "@/services/mergeLists";
import { commaList, commaText } from "./commaList";

/** The profile as its form shows it: everything is text. */
export function profileFormOf(profile: CustomerProfile = {}) {
  const { basicInfo = {}, medicalInfo = {} } = profile;
  const [contact] = contactsOf(profile);
  return {
    fullName: fullNameOf(profile),
    age: ageOf(basicInfo)?.toString() ?? "",
    gender: basicInfo.gender || "Male",
    address: basicInfo.address ?? "",
    city: basicInfo.city ?? "",
    state: basicInfo.state ?? "",
    pincode: basicInfo.pincode ?? "",
    bloodGroup: medicalOf(profile).bloodGroup ?? "",
    conditions: commaText(medicalInfo.conditions),
    allergies: commaText(medicalInfo.allergies),
    medications: commaText(medicalInfo.medications),
    disability: medicalInfo.disability ?? "",
    contactName: contact?.name ?? "",
    contactRelation: contact?.relation ?? "",
    contactPhone: contact?.phone ?? "",
    preferredHospital: profile.preferredHospital ?? "",
    insuranceProvider: profile.insuranceProvider ?? "",
    insurancePolicy: profile.insurancePolicy ?? "",
  };
}

export type ProfileForm = ReturnType<typeof profileFormOf>;

/** One person: edited as a whole, also when somebody else heads the list by then. */
export const contactIn = ({ contactName, contactRelation, contactPhone }: ProfileForm) => ({
  contactName,
  contactRelation,
  contactPhone,
});

/** Only what the patient has touched. */
export type Edits = Partial<ProfileForm>;
/** The record that stood on the screen when each field was first touched. */
export type Shown = Partial<Record<keyof ProfileForm, CustomerProfile | null>>;

const given = <T extends object>(record: T) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined)) as Partial<T>;

/**
 * The keys that this form owns, made from the record as it is stored now. What the patient did not touch goes
 * back as it is, whatever the form was able to show of it; lists also keep what another device has added since.
 */
export const withEdits =
  (edits: Edits, shown: Shown = {}) =>
  (now: CustomerProfile): Partial<CustomerProfile> => {
    const { fullName, age, gender, address, city, state, pincode } = edits;
    const { bloodGroup: _, ...basicInfo } = now.basicInfo ?? {};
    const stored = profileFormOf(now);
    const list = (key: "conditions" | "allergies" | "medications") => {
      const kept = now.medicalInfo?.[key] ?? [];
      if (edits[key] === undefined) return kept;
      return merge(shown[key]?.medicalInfo?.[key] ?? [], commaList(edits[key]), kept);
    };
    const text = (edit: string | undefined, kept: string | null | undefined) => (edit ?? kept) || null;
    return {
      basicInfo: {
        ...basicInfo,
        ...given({ address, city, state, pincode }),
        // Without an age of its own the record goes on telling it from the date of birth.
        ...(age === undefined ? {} : { age: age ? Number(age) : null }),
        fullName: fullName ?? stored.fullName,
        gender: gender ?? stored.gender,
      },
      medicalInfo: {
        ...now.medicalInfo,
        bloodGroup: edits.bloodGroup ?? stored.bloodGroup,
        conditions: list("conditions"),
        allergies: list("allergies"),
        medications: list("medications"),
        disability: text(edits.disability, now.medicalInfo?.disability),
      },
      emergencyContacts: withContact(edits, contactsOf(shown.contactName ?? {}), contactsOf(now)),
      preferredHospital: text(edits.preferredHospital, now.preferredHospital),
      insuranceProvider: text(edits.insuranceProvider, now.insuranceProvider),
      insurancePolicy: text(edits.insurancePolicy, now.insurancePolicy),
    };
  };

/** The form's contact is the first that was shown. Without a name there is none, and the list stays. */
function withContact(
  { contactName: name, contactRelation: relation = "", contactPhone: phone = "" }: Edits,
  shown: EmergencyContact[],
  stored: EmergencyContact[],
) {
  if (!name) return stored;
  const [first, ...others] = shown;
  return merge(shown, [{ ...first, name, relation, phone }, ...others], stored, (entry) => entry.phone);
}

export type Errors = Partial<Record<keyof ProfileForm, string>>;

/** What keeps the form from being saved, in the order of the page. */
export function errorsOf({ fullName, age, bloodGroup, city, state, pincode }: ProfileForm): Errors {
  return given({
    fullName: fullName ? undefined : "Please enter your name",
    age: age ? undefined : "Please enter your age",
    city: city.trim() ? undefined : "Please enter your city",
    state: state.trim() ? undefined : "Please enter your state",
    pincode: /^\d{6}$/.test(pincode) ? undefined : "Please enter a valid 6-digit pincode",
    bloodGroup: bloodGroup ? undefined : "Please choose your blood group",
  });
}

/** All of them in one sentence. */
export const refusalOf = (errors: Errors) =>
  errors.fullName || errors.age || errors.bloodGroup
    ? "Please fill in required fields: Name, Age, Blood Group"
    : (errors.city ?? errors.state ?? errors.pincode);

/** Enough is known of the patient to keep others in their care. */
export const isProfileComplete = ({ fullName, age, bloodGroup, gender }: ProfileForm) =>
  !!(fullName && age && bloodGroup && gender);
