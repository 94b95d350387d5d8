/*
 * Asks whether the issue is new or follows a past visit, and passes the answer on. It holds no
 * state and loads nothing; the parent turns each tap into the next step.
 */
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { Hero } from "@/widgets/kit/Hero";
import { Screen } from "@/widgets/kit/Screen";
import { Text } from "@/widgets/kit/Text";

interface Props {
  /**
   * Nothing comes before this step, so the parent leaves the screen here.
   */
  onBack: () => void;
  onNew: () => void;
  /**
   * Leads to the list of past visits first; the consultation begins anew only when one is chosen
   * there.
   */
  onFollowUp: () => void;
}

/** Something new, or what follows a past visit. */
export const TriageStep = ({ onBack, onNew, onFollowUp }: Props) => (
  <Screen title="Teleconsultation" onBack={onBack}>
    <Hero
      icon="🩺"
      title="AI-Powered Consultation"
      text="Get personalized care with our intelligent health assistant"
    />
    <Text kind="strong" center>
      Is this a new or existing health issue?
    </Text>
    <Card
      icon="➕"
      tint="#E8F5E9"
      title="New Zidezu Issue"
      subtitle="Describe your symptoms to our AI assistant via text or voice"
      onPress={onNew}
    />
    <Card
      icon="🕐"
      tint="#E8F1FB"
      title="Follow-up Visit"
      subtitle="Continue care for a previous consultation or treatment"
      onPress={onFollowUp}
    />
    <Figures
      figures={[
        { value: "🎤", label: "Voice Notes" },
        { value: "🛡️", label: "AI Analysis" },
        { value: "👨‍⚕️", label: "Expert Doctors" },
      ]}
    />
  </Screen>
);
