/*
 * Runs a lab booking as a series of steps on one screen. A single hook holds the shared state, and
 * its current step picks the component that is drawn with it.
 */
import { useUserId } from "@/stores/auth";
import { ConfirmedStep } from "./ConfirmedStep";
import { ConsentStep } from "./ConsentStep";
import { LabDetailsStep } from "./LabDetailsStep";
import { LabListStep } from "./LabListStep";
import { LabSearchStep } from "./LabSearchStep";
import { MethodStep } from "./MethodStep";
import { PatientStep } from "./PatientStep";
import { TestsStep } from "./TestsStep";
import { type Step, type StepProps, useLabBooking } from "./useLabBooking";

/**
 * The Record type makes the compiler ask for a component whenever a step is added. LabListStep
 * serves two steps and tells them apart by booking.step.
 */
const STEPS: Record<Step, (props: StepProps) => React.ReactNode> = {
  selection_method: MethodStep,
  ai_recommended: LabListStep,
  labs_near_me: LabListStep,
  lab_search: LabSearchStep,
  lab_details: LabDetailsStep,
  tests: TestsStep,
  patient_info: PatientStep,
  consent: ConsentStep,
  confirmation: ConfirmedStep,
};

/** From finding a lab to a booked test, one step at a time. Whoever signs in meanwhile begins anew. */
export const LabBookingScreen = () => <Booking key={useUserId()} />;

/**
 * Kept apart from the screen so that the user key above remounts it, and the hook's state with it.
 */
function Booking() {
  const booking = useLabBooking();
  // The key gives a step fresh local state, even between the two that share a component.
  const Shown = STEPS[booking.step];
  return <Shown key={booking.step} booking={booking} />;
}
