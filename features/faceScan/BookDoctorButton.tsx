import { router } from "expo-router";
import { Button } from "@/widgets/kit/Button";

/** From a picture to somebody who can examine. */
export const BookDoctorButton = () => (
  <Button
    title="👨‍⚕️ Book Doctor Appointment"
    onPress={() => router.push("/main/at-home-care/teleconsultation")}
  />
);
