import { useEffect, useState } from "react";
import { type LatLng, toLatLng } from "@/domain/geo";
import type { CreatedLabBooking, Lab } from "@/domain/lab";
import { getFastLocation } from "@/services/fastLocation";
import { useAnswer } from "@/services/load";
import { useParams } from "@/services/navigation";
import { useWork } from "@/services/work";
import { useAuthStore } from "@/stores/auth";
import { type Draft, type Method, newDraft } from "./booking";
import { useLabSearch } from "./useLabSearch";

export type Step =
  "selection_method" | Method | "lab_details" | "tests" | "patient_info" | "consent" | "confirmation";

/** A lab as far as it is known: a comparison hands over only its id. */
type Known = Pick<Lab, "id"> & Partial<Lab>;

/** What the steps of a booking share. All of it stays while one goes back and forth. */
export function useLabBooking() {
  const user = useAuthStore((state) => state.user);
  const given = useParams("preselectedLabId", "preselectedTestId");
  const [step, setStep] = useState<Step>(given.preselectedLabId ? "lab_details" : "selection_method");
  const [method, setMethod] = useState<Method>();
  const [chosen, setChosen] = useState<Known | undefined>(
    given.preselectedLabId ? { id: given.preselectedLabId } : undefined,
  );
  const [draft, setDraft] = useState(() => newDraft(user, given.preselectedTestId));
  const [here, setHere] = useState<LatLng | null>();
  const search = useLabSearch(here);
  const [booked, setBooked] = useState<CreatedLabBooking>();
  const work = useWork();
  const details = useAnswer("GET /api/labs/:labId", { labId: chosen?.id }, { doing: "loading lab details" });

  useEffect(() => void getFastLocation().then((point) => setHere(point && toLatLng(point))), []);

  const card = details.data?.rateCard ?? [];
  return {
    user,
    step,
    go: setStep,
    /** How the lab was found; nothing where a comparison led to it. */
    method,
    choose(next: Method) {
      setMethod(next);
      setStep(next);
    },
    search,
    lab: chosen && { ...chosen, ...details.data?.lab },
    select(next: Lab) {
      setChosen(next);
      setStep("lab_details");
    },
    details,
    card,
    /** What is booked: tests that another lab lacks do not come along. */
    tests: draft.testIds.flatMap((id) => card.find(({ testId }) => testId === id) ?? []),
    draft,
    change: (changes: Partial<Draft>) => setDraft((now) => ({ ...now, ...changes })),
    /** Goes on while one steps back: whoever comes again books nothing twice. */
    work,
    booked,
    confirm(next: CreatedLabBooking) {
      setBooked(next);
      setStep("confirmation");
    },
    /** The phone's position: nothing while it is being read, `null` where nobody knows it. */
    here,
  };
}

export type LabBookingState = ReturnType<typeof useLabBooking>;

export interface StepProps {
  booking: LabBookingState;
}
