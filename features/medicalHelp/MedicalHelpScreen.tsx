import { useState } from "react";
import { StyleSheet } from "react-native";
import { GUIDES } from "@/domain/symptoms/firstAid";
import { showAlert } from "@/platform/alert";
import { dial } from "@/platform/links";
import { findPosition } from "@/platform/position";
import { color, radius, space } from "@/platform/theme";
import { goBack, goHome } from "@/services/navigation";
import { sendEmergencySOS } from "@/services/sos/emergency";
import { tellToCall } from "@/services/sos/emergencyAlerts";
import { useWork } from "@/services/work";
import { useAuthStore } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { IconButton } from "@/widgets/kit/IconButton";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { DispatchingView } from "@/widgets/sos/DispatchingView";
import { finishSos } from "@/widgets/sos/outcome";
import { SosFrame } from "@/widgets/sos/SosFrame";
import { useCallOnce } from "@/widgets/sos/useCallOnce";
import { CallAtOnce } from "./CallAtOnce";
import { EmergencyNumbers } from "./EmergencyNumbers";
import { FirstAidCard } from "./FirstAidCard";
import { NeverCard } from "./NeverCard";
import { SymptomGrid } from "./SymptomGrid";
import { type HelpType, helpRequest, isCritical, type Symptom } from "./symptoms";

const FIND_WITHIN = 8000;
const TROUBLE = { title: "Error", text: "Failed to create emergency request" };

const ADVICE = `Your symptoms suggest non-critical issues. Consider:

• Rest and hydration
• Monitor your condition
• Consult a doctor if symptoms persist
• Call paramedic for immediate help`;

/** What to do about symptoms, and first aid until help comes. */
export function MedicalHelpScreen() {
  const user = useAuthStore((state) => state.user);
  const [chosen, setChosen] = useState<Symptom[]>([]);
  const { busy, run, keyFor, isShown } = useWork();
  const callOnce = useCallOnce();

  const toggle = (symptom: Symptom) =>
    setChosen((now) =>
      now.includes(symptom) ? now.filter((other) => other !== symptom) : [...now, symptom],
    );

  const createEmergency = (type: HelpType) =>
    run(async () => {
      const point = await findPosition({ timeout: FIND_WITHIN }).catch((error) => {
        // Help is called all the same, and hears of the place as soon as the phone finds it.
        console.log("Error getting location:", error);
        return undefined;
      });
      if (point === null) return tellToCall("Permission Denied", "Location permission is required");
      const request = helpRequest(type, chosen, user, point);
      // Another reading of the position does not make it another emergency.
      const key = keyFor({ ...request, location: undefined });
      const result = await sendEmergencySOS(request, undefined, key);
      if (!result.caseId || !point) return finishSos(result, request, point ?? null, isShown(), TROUBLE);
      showAlert("Success", "Emergency request created!");
      if (isShown()) goHome();
    });

  const analyze = () =>
    isCritical(chosen)
      ? showAlert(
          "Critical Symptoms Detected",
          "These symptoms require immediate medical attention. Would you like to call emergency services?",
          [
            { text: "Cancel", style: "cancel" },
            {
              text: "Call Emergency Ambulance",
              style: "destructive",
              onPress: () => callOnce(() => createEmergency("emergency_ambulance")),
            },
          ],
        )
      : showAlert("Medical Advice", ADVICE, [
          { text: "OK" },
          { text: "Call Paramedic", onPress: () => callOnce(() => createEmergency("on_demand_paramedic")) },
        ]);

  return (
    <Screen
      title="Medical Help & Guidance"
      subtitle="Get immediate guidance"
      right={
        <IconButton
          quiet
          icon="112"
          label="Call 112"
          onPress={() => dial("112")}
          tone="onColor"
          style={styles.call}
        />
      }
    >
      <Section title="Zidezu Information Q&A" subtitle="Select your symptoms for quick assessment">
        <CallAtOnce />
        <SymptomGrid chosen={chosen} onToggle={toggle} />
        {chosen.length ? <Button title="Analyze Symptoms" onPress={analyze} busy={busy} /> : null}
      </Section>
      <Section title="First Aid Guide" subtitle="Quick reference for emergencies">
        {GUIDES.map((guide) => (
          <FirstAidCard key={guide.id} guide={guide} />
        ))}
        <NeverCard />
      </Section>
      <EmergencyNumbers />
      {busy ? (
        <SosFrame busy title="Dispatching Help..." onCancel={goBack}>
          <DispatchingView />
        </SosFrame>
      ) : null}
    </Screen>
  );
}

const styles = StyleSheet.create({
  call: { paddingHorizontal: space.s, borderRadius: radius.small, backgroundColor: color.emergency },
});
