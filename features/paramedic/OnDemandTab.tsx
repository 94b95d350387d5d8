import { color } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Notice } from "@/widgets/kit/Notice";
import { Text } from "@/widgets/kit/Text";

const VISITS = [
  {
    icon: "🩺",
    tint: "#FFEBEE",
    title: "Quick Paramedic Visit",
    subtitle: "One-time home visit for medical assistance, vitals check, or injection",
  },
  {
    icon: "💉",
    tint: "#E8F5E9",
    title: "Single Injection / IV",
    subtitle: "One-time injection administration or IV drip at your home",
  },
  {
    icon: "📊",
    tint: "#E3F2FD",
    title: "Vitals & Zidezu Check",
    subtitle: "BP, SpO2, temperature check and basic health assessment",
  },
] as const;

export const OnDemandTab = ({ onRequest }: { onRequest: (service: string) => void }) => (
  <>
    <Card icon="🚑" tint={color.actionTint} title="On-Demand Paramedic">
      <Text tone="dim">
        Request a paramedic for immediate or same-day assistance. Available for one-time visits, emergency
        home care, and quick medical support.
      </Text>
    </Card>
    {VISITS.map((visit) => (
      <Card key={visit.title} {...visit} onPress={() => onRequest(visit.title)} />
    ))}
    <Notice
      icon="ℹ️"
      text={
        <Text kind="small">
          For recurring needs like regular medications, wound dressing, or post-discharge care, switch to the{" "}
          <Text kind="label" tone="action">
            Subscription
          </Text>{" "}
          tab.
        </Text>
      }
    />
  </>
);
