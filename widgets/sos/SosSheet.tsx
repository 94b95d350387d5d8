import { useEffect, useRef, useState } from "react";
import type { SOSReason } from "@/domain/emergency";
import { color } from "@/platform/theme";
import { sendEmergencySOS } from "@/services/emergency";
import { prepareCaseScreen } from "@/services/navigation";
import { useAuthStore } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Field } from "@/widgets/kit/Field";
import { Row } from "@/widgets/kit/Row";
import { Loading } from "@/widgets/kit/States";
import { ConfirmView } from "./ConfirmView";
import { DispatchingView } from "./DispatchingView";
import { emptyDraft, type SosDraft, sosRequest } from "./draft";
import { finishSos, sosBroke } from "./outcome";
import { PlaceStep, useSosPlaces } from "./PlaceStep";
import { ReasonGrid } from "./ReasonGrid";
import { SosFrame } from "./SosFrame";
import { useCallerPosition } from "./useCallerPosition";

interface Props {
  visible: boolean;
  onClose: () => void;
}

/** From "who needs help?" to a case that is on its way, in four taps. */
export const SosSheet = ({ visible, onClose }: Props) => (visible ? <SosSteps onClose={onClose} /> : null);

type Step = "who" | "location_choice" | "location_input" | "locating" | "reason" | "confirm" | "sending";

/** How long the reasons wait for the position; it is looked for on while a reason is chosen. */
const SHOW_LOCATING = 2000;

function SosSteps({ onClose }: Omit<Props, "visible">) {
  const user = useAuthStore((state) => state.user);
  const [step, setStep] = useState<Step>("who");
  const [draft, setDraft] = useState(emptyDraft);
  const position = useCallerPosition();
  const places = useSosPlaces();
  const shown = useRef(true);

  useEffect(() => {
    shown.current = true;
    prepareCaseScreen();
    return () => {
      shown.current = false;
    };
  }, []);

  const change = (part: Partial<SosDraft>) => setDraft((now) => ({ ...now, ...part }));

  const withCaller = async (forSomeoneElse: boolean) => {
    change({ forSomeoneElse, elsewhere: false });
    setStep("locating");
    position.find();
    await position.within(SHOW_LOCATING);
    setStep("reason");
  };
  const choose = (reason: SOSReason) => {
    change({ reason });
    setStep("confirm");
  };
  const confirm = async () => {
    setStep("sending");
    try {
      const point = draft.elsewhere ? draft.point : await position.settle();
      const request = sosRequest(draft, user, point);
      const result = await sendEmergencySOS(request);
      if (shown.current) onClose();
      finishSos(result, request, point, shown.current);
    } catch (error) {
      sosBroke(error);
      setStep("confirm");
    }
  };

  const cancel = <Button kind="outline" title="Cancel" onPress={onClose} />;
  const frame = { onCancel: onClose };

  switch (step) {
    case "who":
      return (
        <SosFrame {...frame} title="Emergency SOS" text="Who needs emergency help?" footer={cancel}>
          <Choice icon="🙋" title="Myself" text="I need help" onPress={() => withCaller(false)} />
          <Choice
            icon="👥"
            title="Someone Else"
            text="Help another person"
            onPress={() => {
              change({ forSomeoneElse: true });
              setStep("location_choice");
            }}
          />
        </SosFrame>
      );
    case "location_choice":
      return (
        <SosFrame
          {...frame}
          title="Patient Location"
          text="Where is the person who needs help?"
          footer={<Button kind="outline" title="← Back" onPress={() => setStep("who")} />}
        >
          <Field
            label="Patient Name (Optional)"
            placeholder="Enter patient's name"
            value={draft.patientName}
            onChangeText={(patientName) => change({ patientName })}
          />
          <Choice icon="📍" title="Same Location" text="They're with me" onPress={() => withCaller(true)} />
          <Choice
            icon="🗺️"
            title="Different Location"
            text="I'll provide address"
            onPress={() => {
              change({ elsewhere: true });
              setStep("location_input");
            }}
          />
        </SosFrame>
      );
    case "location_input":
      return (
        <SosFrame
          {...frame}
          title="Enter Location"
          text="Use your current location or type an address"
          footer={
            <>
              <Button title="Continue" disabled={!draft.address.trim()} onPress={() => setStep("reason")} />
              <Button kind="outline" title="← Back" onPress={() => setStep("location_choice")} />
            </>
          }
        >
          <PlaceStep draft={draft} onChange={change} places={places} />
        </SosFrame>
      );
    case "locating":
      return (
        <SosFrame {...frame} busy title="Activating SOS...">
          <Loading text="Getting location..." />
        </SosFrame>
      );
    case "reason":
      return (
        <SosFrame
          {...frame}
          title="What happened?"
          text="Select the emergency reason to dispatch help"
          footer={cancel}
        >
          <ReasonGrid onChoose={choose} />
        </SosFrame>
      );
    case "confirm":
      return (
        <SosFrame
          {...frame}
          title="Confirm Emergency"
          footer={
            <>
              <Button kind="emergency" title="Confirm SOS" onPress={confirm} />
              {cancel}
            </>
          }
        >
          <ConfirmView
            badges={draft.reason ? [`${draft.reason.icon} ${draft.reason.label}`] : []}
            who={draft.forSomeoneElse ? `For: ${draft.patientName.trim() || "Someone else"}` : "For yourself"}
            place={draft.elsewhere ? draft.address : position.text}
            near={draft.elsewhere && draft.landmark ? `Near: ${draft.landmark}` : undefined}
          />
        </SosFrame>
      );
    case "sending":
      return (
        <SosFrame {...frame} busy title="Dispatching Help...">
          <DispatchingView />
        </SosFrame>
      );
  }
}

const Choice = (props: { icon: string; title: string; text: string; onPress: () => void }) => (
  <Card label={`${props.title}, ${props.text}`} onPress={props.onPress}>
    <Row icon={props.icon} tint={color.emergencyTint} title={props.title} subtitle={props.text} />
  </Card>
);
