/*
 * Leads one health issue from the first question to the booking and holds what the steps share:
 * the talk, the summary, the specialty and the doctor. One step is rendered at a time, and moving
 * between them only changes `step`, so this state survives going back. The chat ends in a summary
 * that proposes a specialty, the specialty starts the search for doctors, and the chosen doctor
 * opens the booking. The form and the session come from outside, and `begin` asks the parent for a
 * new start.
 */
import { useEffect, useState } from "react";
import type { Doctor } from "@/domain/doctor";
import type { GeoPoint } from "@/domain/geo";
import type { PastInteraction, TriageSummary } from "@/domain/teleconsultation";
import { displayName } from "@/domain/user";
import { showAlert } from "@/platform/alert";
import { findPosition } from "@/platform/position";
import { ask } from "@/platform/request";
import { goBack } from "@/services/navigation";
import { useWork } from "@/services/work";
import { useAuthStore } from "@/stores/auth";
import { BookingStep } from "./BookingStep";
import { ChatStep } from "./ChatStep";
import { DoctorStep } from "./DoctorStep";
import type { TeleconsultationBookingForm } from "./form";
import { PastVisitsStep } from "./PastVisitsStep";
import { type Step, stepBefore } from "./rules";
import { SpecialtyStep } from "./SpecialtyStep";
import { TriageStep } from "./TriageStep";
import { useDoctors } from "./useDoctors";
import { type Opening, useIntake } from "./useIntake";

interface Props {
  sessionId: string;
  /** How the chat begins; without it the patient chooses first. */
  opening?: Opening;
  form: TeleconsultationBookingForm;
  change: (changes: Partial<TeleconsultationBookingForm>) => void;
  /** Begins anew, with a past visit where one is given. */
  begin: (visit?: PastInteraction) => void;
}

/** One issue, step by step. Going back keeps all that was said and chosen. */
export function Consultation({ sessionId, opening, form, change, begin }: Props) {
  const user = useAuthStore((state) => state.user);
  // Set only if the past visit allows a follow-up, since `openingFor` leaves the doctor out
  // otherwise.
  const visited = opening?.doctorId;
  // With a doctor to see again the chat is skipped, with any other opening it starts at once, and
  // without one the patient is asked first. The value is read at the first render only, so a new
  // `opening` moves the step only if this component is mounted anew.
  const [step, setStep] = useState<Step>(visited ? "doctor-selection" : opening ? "ai-chat" : "triage");
  const [isFollowUp, setFollowUp] = useState(!!opening?.isFollowUp);
  // Kept here and not in `ChatStep`, so that the talk is still there when the patient comes back
  // from a later step.
  const intake = useIntake(sessionId, opening);
  const { symptomsExtracted = [], urgencyLevel } = intake.known;
  const [summary, setSummary] = useState<TriageSummary | null>(null);
  const [specialty, setSpecialty] = useState<string>();
  const [doctor, setDoctor] = useState<Doctor>();
  const near = useQuietPosition();
  // Called at every step, as hooks must be, but `isWanted` holds the loading back until doctors
  // are to be shown.
  const doctors = useDoctors({ isWanted: step === "doctor-selection", specialty, visited, near });
  const summing = useWork();

  /** The doctors of a specialty come with the first of them, not before. */
  const isAwaited = step === "doctor-selection" && !!specialty && !doctors.text && doctors.list.loading;
  // While the first doctors of a specialty load, the specialty step stays on screen although
  // `step` has already moved on. Rendering and `back` both go by `shown`, so they agree on where
  // the patient is.
  const shown = isAwaited ? "specialty-selection" : step;
  // Starts from what is seen: during that wait "back" leads to the chat and not to the specialty
  // step already in view. The triage step has nothing before it, so there the whole screen is
  // left.
  const back = () => {
    const before = stepBefore(shown, isFollowUp);
    if (before) setStep(before);
    else goBack();
  };

  /** A name that was looked for among others would hide the new ones. */
  const proceedToDoctorSelection = (wanted: string) => {
    // An empty text passes the one-letter rule in `useDoctors`, so it clears both the field and
    // the search behind it.
    doctors.change("");
    setSpecialty(wanted);
    setStep("doctor-selection");
  };

  // Has the backend sum up the chat, then opens the specialties whether or not that worked: a
  // failure costs the patient only the recommendation.
  const proceedToSpecialtySelection = () =>
    summing.run(async () => {
      try {
        const body = { sessionId, userId: user?._id };
        const answer = await ask("POST /api/teleconsultation/ai-summary", { body });
        // After the wait the screen may be gone, and then neither the state nor the form is
        // touched.
        if (!summing.isShown()) return;
        setSummary(answer.summary);
        setSpecialty(answer.summary.recommendedSpecialties?.[0]);
        // Replaces what stood in the form. Without a complaint in the summary the symptoms are
        // joined, so "Fever" and "Headache" become "Fever, Headache".
        change({ chiefComplaint: answer.summary.chiefComplaint || symptomsExtracted.join(", ") });
      } catch (error) {
        console.error("Error getting summary:", error);
        if (!summing.isShown()) return;
        // The doctor reads at least what was found.
        change({ chiefComplaint: form.chiefComplaint || symptomsExtracted.join(", ") });
        showAlert("Error", "Your answers could not be summed up. Please choose a specialist yourself.");
      }
      // The step is read at the time of the update. A patient who went back during the wait is on
      // another step by now and is not pulled forward.
      setStep((now) => (now === "ai-chat" ? "specialty-selection" : now));
    });

  // What is already typed wins over the account's name and phone, so choosing a second doctor does
  // not overwrite a patient entered for the first.
  const handleDoctorSelect = (chosen: Doctor) => {
    setDoctor(chosen);
    // Who was typed for one doctor is also seen by another.
    change({
      patientName: form.patientName || displayName(user),
      patientPhone: form.patientPhone || (user?.phone ?? ""),
    });
    setStep("booking");
  };

  // `begin` is wrapped for `onNew`, so that no argument of a press can pass for a visit;
  // `onChoose` hands over the visit itself.
  if (shown === "past-interactions")
    return <PastVisitsStep onBack={back} onNew={() => begin()} onChoose={begin} />;
  if (shown === "ai-chat")
    return (
      <ChatStep
        intake={intake}
        summing={summing.busy}
        onBack={back}
        onContinue={proceedToSpecialtySelection}
      />
    );
  if (shown === "specialty-selection")
    return (
      <SpecialtyStep
        summary={summary}
        specialty={specialty}
        onChoose={setSpecialty}
        onFind={proceedToDoctorSelection}
        onBack={back}
      />
    );
  if (shown === "doctor-selection")
    return (
      <DoctorStep
        doctors={doctors}
        specialty={specialty}
        isNear={!!near}
        onChoose={handleDoctorSelect}
        onBack={back}
      />
    );
  // The booking needs a doctor. Without one this falls through to the triage step at the end,
  // which serves every case left over.
  if (shown === "booking" && doctor)
    return (
      <BookingStep
        doctor={doctor}
        sessionId={sessionId}
        summary={summary}
        isUrgent={urgencyLevel === "high"}
        form={form}
        change={change}
        onBack={back}
      />
    );
  return (
    <TriageStep
      onBack={back}
      onNew={() => begin()}
      onFollowUp={() => {
        setFollowUp(true);
        setStep("past-interactions");
      }}
    />
  );
}

/** Where the patient is, if that is allowed already: nobody is asked for a video call. */
function useQuietPosition() {
  // Null until a position is found, and it stays null when none is; the search then goes out
  // without coordinates.
  const [point, setPoint] = useState<GeoPoint | null>(null);
  useEffect(() => {
    // No permission dialog is raised, and a known position of any age will do. A failure is
    // swallowed because the position only refines the search.
    findPosition({ ask: false, knownWithin: Number.POSITIVE_INFINITY, timeout: 5000 })
      .then(setPoint)
      .catch(() => {});
  }, []);
  return point;
}
