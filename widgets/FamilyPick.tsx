import { ageOf } from "@/domain/profile";
import { displayName } from "@/domain/user";
import { useDependents } from "@/services/dependents";
import { useAuthStore } from "@/stores/auth";
import { Chips } from "./kit/Chips";

interface Known {
  name: string;
  /** Digits; empty where nobody told it. */
  age: string;
  gender: string;
  /** Of whoever opens the door, where the patient has none. */
  phone: string;
}

interface Props {
  /** The name that stands in the form. */
  name: string;
  onPick: (patient: Known) => void;
}

/** Fills a patient's details with what is known of the family, so that nobody types them again. */
export function FamilyPick({ name, onPick }: Props) {
  const user = useAuthStore((state) => state.user);
  const family = useDependents(user?._id);
  if (!user) return null;
  const { phone, basicInfo } = user;
  const people = [
    {
      id: "self",
      label: "Myself",
      name: displayName(user),
      age: ageOf(basicInfo),
      gender: basicInfo?.gender,
      phone,
    },
    ...(family.data ?? []).map((one) => ({
      id: one._id,
      label: one.fullName,
      name: one.fullName,
      age: one.age,
      gender: one.gender,
      phone: one.phone || phone,
    })),
  ];
  const pick = (id: string) => {
    const { name, age, gender = "", phone } = people.find((one) => one.id === id)!;
    onPick({ name, age: `${age ?? ""}`, gender, phone });
  };
  return (
    <Chips
      label="Who is it for?"
      options={people}
      value={people.find((one) => one.name && one.name === name)?.id}
      onChange={pick}
    />
  );
}
