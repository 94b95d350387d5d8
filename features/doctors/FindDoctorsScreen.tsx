import { useState } from "react";
import type { Doctor } from "@/domain/doctor";
import { useParams } from "@/services/navigation";
import { Notice } from "@/widgets/kit/Notice";
import { NearbySearch } from "@/widgets/nearby/NearbySearch";
import { BookingSheet } from "./BookingSheet";
import { DoctorCard } from "./DoctorCard";
import { doctorDirectory } from "./directory";

/** The doctors around a person. Other screens open it with a field of medicine that they recommend. */
export function FindDoctorsScreen() {
  const { specialty, taskTitle, fromSymptomChecker, diagnosedCondition } = useParams(
    "specialty",
    "taskTitle",
    "fromSymptomChecker",
    "diagnosedCondition",
  );
  const [booked, setBooked] = useState<Doctor>();
  return (
    <>
      <NearbySearch
        directory={doctorDirectory}
        field={specialty}
        banner={(field) =>
          fromSymptomChecker ? (
            <Notice
              icon="🩺"
              title="From your symptom check"
              text={[diagnosedCondition, `Suggested: ${specialty}`].filter(Boolean).join("\n")}
            />
          ) : specialty || taskTitle ? (
            <Notice
              icon="👶"
              title="From Mom & Baby ZaveRoz"
              text={[
                taskTitle || `Recommended: ${specialty} specialist`,
                specialty ? `Showing ${field} doctors near you` : "",
              ]
                .filter(Boolean)
                .join("\n")}
            />
          ) : null
        }
        draw={(doctor, chosen, onChoose) => (
          <DoctorCard doctor={doctor} chosen={chosen} onChoose={onChoose} onBook={setBooked} />
        )}
      />
      {booked ? <BookingSheet doctor={booked} onClose={() => setBooked(undefined)} /> : null}
    </>
  );
}
