/*
 * Shows the medical disclaimer as a sheet of fixed texts, in which the list of guideline bodies is
 * drawn by GuidelineSources and so follows the SOURCES list that the badges share.
 */
import { Button } from "@/widgets/kit/Button";
import { Section } from "@/widgets/kit/Section";
import { Sheet } from "@/widgets/kit/Sheet";
import { Text } from "@/widgets/kit/Text";
import { GuidelineSources } from "./GuidelineBadge";

/**
 * Pressing the button stores no consent; it calls the same onClose that the sheet itself is given.
 * The parent decides whether the sheet is there at all, and MomBabyZaveRoz removes it by setting
 * its flag back. The sources here include AAP, which the card on that screen leaves out because it
 * takes the first four.
 */
export const DisclaimerSheet = ({ onClose }: { onClose: () => void }) => (
  <Sheet
    title="⚕️ Medical Disclaimer"
    onClose={onClose}
    footer={<Button title="I Understand" onPress={onClose} />}
  >
    <Section title="Educational Purpose Only">
      <Text>
        The information provided in the Mom & Baby ZaveRoz is for general educational and informational
        purposes only. It is not intended to be a substitute for professional medical advice, diagnosis, or
        treatment.
      </Text>
    </Section>
    <Section title="Consult Your Doctor">
      <Text>
        Always seek the advice of your physician, obstetrician, pediatrician, or other qualified health
        provider with any questions you may have regarding a medical condition. Never disregard professional
        medical advice or delay in seeking it because of information you have read in this app.
      </Text>
    </Section>
    <Section title="Guidelines Sources">
      <Text>Our recommendations are based on guidelines from:</Text>
      <GuidelineSources />
    </Section>
    <Section title="Emergency Situations">
      <Text>
        If you think you may have a medical emergency, call your doctor or emergency services immediately.
        Reliance on any information provided by this app is solely at your own risk.
      </Text>
    </Section>
    <Section title="No Doctor-Patient Relationship">
      <Text>
        Use of this app does not create a doctor-patient relationship between you and any healthcare provider
        mentioned or associated with this app.
      </Text>
    </Section>
  </Sheet>
);
