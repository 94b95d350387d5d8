import { useEffect, useRef, useState } from "react";
import { prepareCaseScreen } from "@/services/navigation";
import { usePlaceSearch } from "@/services/places";
import { sendEmergencySOS } from "@/services/sos/emergency";
import { getPendingSOSCount } from "@/services/sos/pendingSos";
import { useWork } from "@/services/work";
import { signedInId, useAuthStore } from "@/stores/auth";
import { emptyDraft, type SosDraft, sosRequest, typedPoint } from "./draft";
import { finishSos, sosBroke } from "./outcome";
import { useCallerPosition } from "./useCallerPosition";
import { useCallOnce } from "./useCallOnce";

type Step = "who" | "location_choice" | "location_input" | "locating" | "reason" | "confirm" | "sending";

/** How long the reasons wait for the position; it is looked for on while a reason is chosen. */
const SHOW_LOCATING = 2000;

/** What the SOS sheet has been told, and the work between its steps. */
export function useSos(onClose: () => void) {
  const user = useAuthStore((state) => state.user);
  const [step, setStep] = useState<Step>("who");
  const [draft, setDraft] = useState(emptyDraft);
  const position = useCallerPosition();
  // Kept here, so that the position of a chosen place still arrives when its step is left.
  const places = usePlaceSearch({
    from: 2,
    token: "issued",
    searchTrouble: "Error fetching address suggestions:",
  });
  const [waiting, setWaiting] = useState(0);
  const { run, isShown } = useWork();
  const callOnce = useCallOnce(onClose);
  /** On a poor network, the case's screen may still be on its way when the answer is here. */
  const canOpen = useRef(false);

  useEffect(() => {
    prepareCaseScreen().then(() => {
      canOpen.current = true;
    });
    getPendingSOSCount().then(setWaiting);
  }, []);

  /** Notes what a step has answered, and goes on to the next where one is named. */
  const answer = (part: Partial<SosDraft>, next?: Step) => {
    setDraft((now) => ({ ...now, ...part }));
    if (next) setStep(next);
  };

  /** Help is needed where the caller is. */
  const answerHere = async (forSomeoneElse: boolean) => {
    answer({ forSomeoneElse, elsewhere: false }, "locating");
    position.find();
    await position.within(SHOW_LOCATING);
    setStep("reason");
  };

  const send = () =>
    run(async () => {
      setStep("sending");
      try {
        const search = draft.elsewhere ? undefined : position.settle();
        const typed = draft.elsewhere ? typedPoint(draft) : null;
        const request = sosRequest(draft, user, typed);
        console.log("🚨 Sending SOS with offline support...");
        const result = await sendEmergencySOS(request, search);
        const point = (await search) ?? typed;
        const canOpenCase = isShown() && canOpen.current && signedInId() === user?._id;
        if (isShown()) onClose();
        finishSos(result, request, point, canOpenCase);
      } catch (error) {
        sosBroke(error);
        setStep("confirm");
      }
    });

  /** Another page or phone of theirs may have been quicker. */
  const confirm = () => callOnce(send);

  return { waiting, step, setStep, draft, answer, answerHere, confirm, places, position };
}
