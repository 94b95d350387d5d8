/*
 * Invites a user without a recovery plan to create one, and lists what it would bring. The content
 * is fixed; the one action is the button, which calls `onCreate` and leaves opening the form to
 * the parent.
 */
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Hero } from "@/widgets/kit/Hero";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";

/**
 * Each entry is spread into a `Row`, so its keys have to be named like the props of that widget.
 * The title also serves as the React key and must stay unique in the list.
 */
const FEATURES = [
  {
    icon: "💊",
    title: "Medication Schedule",
    subtitle: "Personalized medication reminders & tracking",
  },
  { icon: "🥗", title: "Diet Plan", subtitle: "AI-designed nutrition plan for recovery" },
  { icon: "🏃", title: "Exercise Program", subtitle: "Safe exercises tailored to your condition" },
  { icon: "📊", title: "Daily Check-ins", subtitle: "Track pain, mood, mobility & get AI feedback" },
  { icon: "🎯", title: "Recovery Milestones", subtitle: "Visual progress tracking with milestones" },
  { icon: "⚠️", title: "Warning Sign Alerts", subtitle: "Know when to call your doctor immediately" },
];

/** What a recovery plan gives, for who has none. */
export const NoPlan = ({ onCreate }: { onCreate: () => void }) => (
  <>
    <Card>
      <Hero
        icon="🏥➡️🏠"
        title="Post-Discharge Care Companion"
        text="Recently discharged from hospital? Let our AI create a personalized recovery plan tailored to your condition, medications, and doctor's instructions."
      />
      <Button title="+ Create Recovery Plan" onPress={onCreate} />
    </Card>
    <Card title="What You'll Get">
      <Rows>
        {FEATURES.map((feature) => (
          <Row key={feature.title} {...feature} />
        ))}
      </Rows>
    </Card>
  </>
);
