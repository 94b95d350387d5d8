import { Button } from "@/widgets/kit/Button";
import { Notice } from "@/widgets/kit/Notice";
import { Row } from "@/widgets/kit/Row";
import { Sheet } from "@/widgets/kit/Sheet";

const steps = [
  {
    icon: "📄",
    tint: "#E3F2FD",
    title: "1. Upload Your Document",
    subtitle:
      "Take a photo or upload a PDF of your prescription, lab report, imaging scan, or any medical document.",
  },
  {
    icon: "🤖",
    tint: "#FFF3E0",
    title: "2. AI Reads & Analyzes",
    subtitle:
      "Our AI reads the document, identifies the type, extracts patient info, medications, test results, and diagnoses.",
  },
  {
    icon: "🔍",
    tint: "#FCE4EC",
    title: "3. Key Findings & Flags",
    subtitle:
      "Abnormal values are flagged with severity levels. Key findings are highlighted so you and your doctor can review them quickly.",
  },
  {
    icon: "💡",
    tint: "#E8F5E9",
    title: "4. Personalized Recommendations",
    subtitle:
      "Get actionable recommendations based on your results — lifestyle changes, follow-up tests, specialist consultations.",
  },
];

/** What becomes of a paper, for who has none here yet. */
export const HowSheet = ({ onClose }: { onClose: () => void }) => (
  <Sheet
    firm
    title="How AI Analysis Works"
    onClose={onClose}
    footer={<Button title="Got it!" onPress={onClose} />}
  >
    {steps.map((step) => (
      <Row key={step.title} {...step} />
    ))}
    <Notice
      tone="care"
      icon="⚕️"
      text="AI analysis is for informational purposes only and does not replace professional medical advice. Always consult your doctor."
    />
    <Notice
      icon="🔒"
      text="Your documents are encrypted and securely stored. Only you and your authorized providers can access them."
    />
  </Sheet>
);
