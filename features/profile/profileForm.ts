import { ageOf, type CustomerProfile, contactsOf, medicalOf, nameOf } from "@/domain/profile";
import { commaList, commaText } from "./commaList";

/** The profile as its form shows it: everything is text. */
export function formOf(profile: CustomerProfile = {}) {
  const { basicInfo = {}, medicalInfo = {} } = profile;
  const [contact] = contactsOf(profile);
  return {
    fullName: nameOf(profile),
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

export type ProfileForm = ReturnType<typeof formOf>;
/** Only what the patient has touched. */
export type Edits = Partial<ProfileForm>;

const given = <T extends object>(record: T) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined)) as Partial<T>;

/**
 * The keys that this form owns, made from the record as it is stored now. What the patient did not touch goes
 * back as it is, whatever the form was able to show of it.
 */
export const withEdits =
  (edits: Edits) =>
  (now: CustomerProfile): Partial<CustomerProfile> => {
    const { fullName, age, gender, address, city, state, pincode } = edits;
    const { bloodGroup: _, ...basicInfo } = now.basicInfo ?? {};
    const stored = formOf(now);
    const list = (key: "conditions" | "allergies" | "medications") =>
      edits[key] === undefined ? (now.medicalInfo?.[key] ?? []) : commaList(edits[key]);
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
      emergencyContacts: withContact(edits, contactsOf(now)),
      preferredHospital: text(edits.preferredHospital, now.preferredHospital),
      insuranceProvider: text(edits.insuranceProvider, now.insuranceProvider),
      insurancePolicy: text(edits.insurancePolicy, now.insurancePolicy),
    };
  };

/** The form's contact is the first of the list; without a name there is none, and the list stays. */
function withContact(
  { contactName: name, contactRelation: relation, contactPhone: phone }: Edits,
  stored: ReturnType<typeof contactsOf>,
) {
  const [first = { name: "", relation: "", phone: "" }, ...others] = stored;
  const contact = { ...first, ...given({ name, relation, phone }) };
  return contact.name ? [contact, ...others] : stored;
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
