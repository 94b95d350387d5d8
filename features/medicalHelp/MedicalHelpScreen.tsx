import { router } from "expo-router";
import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { doubtOf } from "@/domain/geo";
import { GUIDES } from "@/domain/symptoms/firstAid";
import { showAlert } from "@/platform/alert";
import { dial } from "@/platform/links";
import { color, radius, space } from "@/platform/theme";
import { goBack, goHome, prepareHelplines, useParams } from "@/services/navigation";
import { sendEmergencySOS } from "@/services/sos/emergency";
import { useWork } from "@/services/work";
import { useAuthStore } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { IconButton } from "@/widgets/kit/IconButton";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { DispatchingView } from "@/widgets/sos/DispatchingView";
import { HelpButtons } from "@/widgets/sos/HelpButtons";
import { finishSos } from "@/widgets/sos/outcome";
import { SosFrame } from "@/widgets/sos/SosFrame";
import { useCallerPosition } from "@/widgets/sos/useCallerPosition";
import { useCallOnce } from "@/widgets/sos/useCallOnce";
import { CallAtOnce } from "./CallAtOnce";
import { EmergencyNumbers } from "./EmergencyNumbers";
import { FirstAidCard } from "./FirstAidCard";
import { NeverCard } from "./NeverCard";
import { SymptomGrid } from "./SymptomGrid";
import { type HelpType, helpRequest, isCritical, type Symptom } from "./symptoms";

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
  const position = useCallerPosition();

  useEffect(() => void prepareHelplines(), []);

  const toggle = (symptom: Symptom) =>
    setChosen((now) =>
      now.includes(symptom) ? now.filter((other) => other !== symptom) : [...now, symptom],
    );

  const createEmergency = (type: HelpType) =>
    run(async () => {
      position.find();
      const search = position.settle();
      const request = helpRequest(type, chosen, user);
      const result = await sendEmergencySOS(request, search, keyFor(request));
      const point = await search;
      // The case asks where the person is.
      if (!result.caseId || doubtOf(point)) return finishSos(result, request, point, isShown(), TROUBLE);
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

  /** Who stands beside the patient, with help on its way, needs no list of symptoms. */
  const isAidFirst = useParams("part").part === "first-aid";
  const guide = (
    <Section title="First Aid Guide" subtitle="Quick reference for emergencies">
      {GUIDES.map((guide) => (
        <FirstAidCard key={guide.id} guide={guide} />
      ))}
      <NeverCard />
    </Section>
  );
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
      <HelpButtons />
      <Button
        kind="outline"
        title="Helplines"
        onPress={() => router.push("/main/mental-wellness/helplines")}
      />
      {isAidFirst ? guide : null}
      <Section title="Zidezu Information Q&A" subtitle="Select your symptoms for quick assessment">
        <CallAtOnce />
        <SymptomGrid chosen={chosen} onToggle={toggle} />
        {chosen.length ? <Button title="Analyze Symptoms" onPress={analyze} busy={busy} /> : null}
      </Section>
      {isAidFirst ? null : guide}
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
