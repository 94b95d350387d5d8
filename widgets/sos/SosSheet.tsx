/*
 * Draws an emergency request one step at a time: the hook holds the current step and the draft,
 * and a switch turns that step into a framed view. Taps go back to the hook as parts of the draft,
 * mostly with the step that follows, so no answer is kept here. Asking for oneself leads from
 * "who" over "locating" to "reason", "confirm" and "sending"; for somebody elsewhere, a typed
 * place stands in for "locating". Once `visible` is false all of it is unmounted, so the next
 * opening starts over with an empty draft.
 */
import { color } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Field } from "@/widgets/kit/Field";
import { Notice } from "@/widgets/kit/Notice";
import { Loading } from "@/widgets/kit/States";
import { ConfirmFooter } from "./ConfirmFooter";
import { ConfirmView } from "./ConfirmView";
import { DispatchingView } from "./DispatchingView";
import { PlaceStep } from "./PlaceStep";
import { ReasonGrid } from "./ReasonGrid";
import { SosFrame } from "./SosFrame";
import { useSos } from "./useSos";

interface Props {
  visible: boolean;
  onClose: () => void;
}

/** From "who needs help?" to a case that is on its way, in four taps. */
export const SosSheet = ({ visible, onClose }: Props) => (visible ? <SosSteps onClose={onClose} /> : null);

function SosSteps({ onClose }: Omit<Props, "visible">) {
  const { waiting, step, setStep, draft, answer, answerHere, confirm, places, position } = useSos(onClose);
  // Shared by "who" and "reason"; the two location steps offer a way back instead.
  const cancel = <Button kind="outline" title="Cancel" onPress={onClose} />;

  switch (step) {
    // `waiting` is 0 until the saved requests are counted, so the notice can appear a moment after
    // the step. "Myself" also sets `elsewhere` to false, which takes a place typed earlier out of
    // the request.
    case "who":
      return (
        <SosFrame onCancel={onClose} title="Emergency SOS" text="Who needs emergency help?" footer={cancel}>
          {waiting ? (
            <Notice
              tone="care"
              title="Your last request is saved"
              text="It will be sent when you're back online. Each new one asks for help once more."
            />
          ) : null}
          <Choice icon="🙋" title="Myself" subtitle="I need help" onPress={() => answerHere(false)} />
          <Choice
            icon="👥"
            title="Someone Else"
            subtitle="Help another person"
            onPress={() => answer({ forSomeoneElse: true }, "location_choice")}
          />
        </SosFrame>
      );
    // Typing a name passes no next step, so the person stays here. Left blank, it reads "Someone
    // else" on the confirm step and "Unknown" in the request.
    case "location_choice":
      return (
        <SosFrame
          onCancel={onClose}
          title="Patient Location"
          text="Where is the person who needs help?"
          footer={<Button kind="outline" title="← Back" onPress={() => setStep("who")} />}
        >
          <Field
            label="Patient Name (Optional)"
            placeholder="Enter patient's name"
            value={draft.patientName}
            onChange={(patientName) => answer({ patientName })}
          />
          <Choice
            icon="📍"
            title="Same Location"
            subtitle="They're with me"
            onPress={() => answerHere(true)}
          />
          <Choice
            icon="🗺️"
            title="Different Location"
            subtitle="I'll provide address"
            onPress={() => answer({ elsewhere: true }, "location_input")}
          />
        </SosFrame>
      );
    // An address of spaces trims to nothing and keeps "Continue" disabled: the request would
    // otherwise carry no address.
    case "location_input":
      return (
        <SosFrame
          onCancel={onClose}
          title="Enter Location"
          text="Use your current location or type an address"
          footer={
            <>
              <Button title="Continue" disabled={!draft.address.trim()} onPress={() => setStep("reason")} />
              <Button kind="outline" title="← Back" onPress={() => setStep("location_choice")} />
            </>
          }
        >
          <PlaceStep draft={draft} onChange={answer} places={places} />
        </SosFrame>
      );
    // Needs no button to go on: `answerHere` moves to "reason" when the position is there or two
    // seconds have passed, whichever comes first.
    case "locating":
      return (
        <SosFrame onCancel={onClose} busy title="Activating SOS...">
          <Loading text="Getting location..." />
        </SosFrame>
      );
    case "reason":
      return (
        <SosFrame
          onCancel={onClose}
          title="What happened?"
          text="Select the emergency reason to dispatch help"
          footer={cancel}
        >
          <ReasonGrid onChoose={(reason) => answer({ reason }, "confirm")} />
        </SosFrame>
      );
    // `position.text` may still change while this is read, as the search goes on. The landmark and
    // the doubt exclude each other: one belongs to a typed place, the other to the caller's
    // position.
    case "confirm":
      return (
        <SosFrame
          onCancel={onClose}
          title="Confirm Emergency"
          footer={<ConfirmFooter title="Confirm SOS" onConfirm={confirm} onCancel={onClose} />}
        >
          <ConfirmView
            badges={draft.reason ? [`${draft.reason.icon} ${draft.reason.label}`] : []}
            who={draft.forSomeoneElse ? `For: ${draft.patientName.trim() || "Someone else"}` : "For yourself"}
            place={draft.elsewhere ? draft.address : position.text}
            near={draft.elsewhere && draft.landmark ? `Near: ${draft.landmark}` : undefined}
            unsure={!draft.elsewhere && position.unsure}
          />
        </SosFrame>
      );
    // If sending throws, the hook returns to "confirm" with the draft intact.
    case "sending":
      return (
        <SosFrame onCancel={onClose} busy title="Dispatching Help...">
          <DispatchingView />
        </SosFrame>
      );
  }
}

const Choice = (props: { icon: string; title: string; subtitle: string; onPress: () => void }) => (
  <Card tint={color.emergencyTint} {...props} />
);
