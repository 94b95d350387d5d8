/*
 * Lets the patient pick a doctor from the list that `useDoctors` loads, with a search field above
 * it. Typing goes to `change` of that hook, which decides when to search again and delivers the
 * new `list`. The headings follow what was really looked for: the specialty, a typed text, or
 * everybody when the search failed. Tapping a card hands the whole doctor to the parent.
 */
import type { Doctor } from "@/domain/doctor";
import { Card } from "@/widgets/kit/Card";
import { LongList } from "@/widgets/kit/LongList";
import { Notice } from "@/widgets/kit/Notice";
import { Price } from "@/widgets/kit/Price";
import { Screen } from "@/widgets/kit/Screen";
import { SearchField } from "@/widgets/kit/SearchField";
import { Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import type { Doctors } from "./useDoctors";

interface Props {
  doctors: Doctors;
  specialty?: string;
  /** The search knows where the patient is. */
  isNear: boolean;
  onChoose: (doctor: Doctor) => void;
  onBack: () => void;
}

/** Whom the patient wants to see. */
export const DoctorStep = ({ doctors, specialty, isNear, onChoose, onBack }: Props) => {
  // `text` is what stands in the field, which can be one letter ahead of what is searched.
  const { list, text, change } = doctors;
  const { data } = list;
  // What is typed may find others than those of the chosen specialty.
  const chosen = text ? undefined : specialty;
  // An "s" makes the plural: "Dermatologist" gives "3 Dermatologists found". When everybody is
  // listed in place of a failed search the specialty would be untrue, so it says "doctors".
  const whom = chosen && !data?.isEverybody ? `${chosen}s` : "doctors";
  // The 5km in the heading repeats `radius_km` in `useDoctors`, so the two must change together.
  // `Loaded` gets the state of the whole load, but only the array of doctors as its data, which is
  // undefined until an answer is there.
  return (
    <Screen title="Select Doctor" onBack={onBack}>
      <Text kind="strong">{chosen ? `Finding ${chosen}s within 5km` : "Doctors who see you by video"}</Text>
      <SearchField
        label="Search"
        placeholder="Search by doctor name or hospital..."
        value={text}
        onChange={change}
      />
      {data?.isEverybody ? (
        <Notice tone="care" text="The search did not answer. These are all doctors near you." />
      ) : null}
      {data ? (
        <Text kind="small" tone="dim" role="status">
          {data.doctors.length} {whom} found {isNear && specialty ? "near you" : ""}
        </Text>
      ) : null}
      <Loaded
        load={{ ...list, data: data?.doctors }}
        failed="The doctors could not be loaded."
        empty={{ icon: "🔍", title: "No doctors found", text: "Try a different specialty or search term" }}
      >
        {(found) => (
          <LongList items={found} keyOf={({ id }) => id}>
            {(doctor) => <DoctorCard doctor={doctor} onPress={() => onChoose(doctor)} />}
          </LongList>
        )}
      </Loaded>
    </Screen>
  );
};

const DoctorCard = ({ doctor, onPress }: { doctor: Doctor; onPress: () => void }) => {
  const { name, specialty, qualification, experienceYears, rating, distance, hospitalName, onlineFee } =
    doctor;
  // Rating and distance are left out when missing or zero. With 8 years, a rating of 4.5 and no
  // distance the line reads "💼 8 yrs exp   ⭐ 4.5", without a gap for the missing fact.
  const facts = [
    `💼 ${experienceYears} yrs exp`,
    rating ? `⭐ ${rating}` : "",
    distance ? `📍 ${distance} km` : "",
  ];
  return (
    <Card icon="👨‍⚕️" title={name} subtitle={`${specialty}\n${qualification}`} onPress={onPress}>
      <Text kind="small">{facts.filter(Boolean).join("   ")}</Text>
      {hospitalName ? <Text kind="small">🏥 {hospitalName}</Text> : null}
      <Price line value={`₹${onlineFee}`} note="consultation fee" />
    </Card>
  );
};
