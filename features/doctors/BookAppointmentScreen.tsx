/*
 * Finds the doctor named in the route and hands them to the booking form. The cases are sorted out
 * in order: no id, a doctor who takes no visits, a list that is not there yet, and at last the
 * form. An id that the loaded list lacks still gets the form, with example details and a notice.
 */
import { router } from "expo-router";
import { type Doctor, feeOf } from "@/domain/doctor";
import { useAnswer } from "@/services/load";
import { useParams } from "@/services/navigation";
import { Screen } from "@/widgets/kit/Screen";
import { Empty, Loaded } from "@/widgets/kit/States";
import { AppointmentForm } from "./AppointmentForm";

const TITLE = "Book In-Person Appointment";

/** Stands in for a doctor who is in no list. */
const unlisted = (
  id: string,
): Pick<Doctor, "id" | "name" | "specialty" | "qualification" | "hospitalName"> => ({
  id,
  name: "Dr. Specialist",
  specialty: "General Medicine",
  qualification: "MBBS, MD",
  hospitalName: "City Hospital",
});

/** Books a visit to one doctor. */
export function BookAppointmentScreen() {
  const { doctorId } = useParams("doctorId");
  const doctors = useAnswer(
    "GET /api/teleconsultation/doctors/available",
    { query: { doctorId } },
    { take: "doctors", doing: "loading doctor" },
  );
  // Stands after the hooks, which React needs to run in the same order on each render.
  if (!doctorId)
    return <NoVisit title="Which doctor?" text="Choose a doctor first, then a day and a time." />;
  const doctor = doctors.data?.find(({ id }) => id === doctorId);
  // Only an explicit false stops the booking; a doctor without this field can be booked.
  if (doctor?.takesVisits === false)
    return <NoVisit title={`${doctor.name} sees nobody in person at the moment.`} />;
  // Covers loading as well as failure, so a doctor is called unlisted only once the list has come.
  if (!doctors.data)
    return (
      <Screen title={TITLE}>
        <Loaded load={doctors} loading="Loading doctor details..." failed="This doctor could not be loaded.">
          {() => null}
        </Loaded>
      </Screen>
    );
  return (
    <AppointmentForm
      title={TITLE}
      doctor={doctor ?? unlisted(doctorId)}
      fee={feeOf(doctor)}
      isExample={!doctor}
    />
  );
}

const NoVisit = (why: { title: string; text?: string }) => (
  <Screen title={TITLE}>
    <Empty
      icon="👨‍⚕️"
      {...why}
      action={{ title: "Find a Doctor", onPress: () => router.replace("/main/find-doctors") }}
    />
  </Screen>
);
