/*
 * Shows the first alert in full view and opens a sheet with the whole list on demand. The alerts
 * belong to the parent: dismissing only calls back with an id, and the card goes when a shorter
 * list comes in. The banner itself keeps just two things, whether the sheet is open and which card
 * is unfolded. `LOOKS` gives icon and tone by severity, for the cards and for `InlineAlert` alike.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { dayAndTimeText } from "@/domain/date";
import type { HealthAlert } from "@/domain/monitoring/watchAlerts";
import { color, space } from "@/platform/theme";
import { goHome } from "@/services/navigation";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Fold, useOnlyOne } from "@/widgets/kit/Fold";
import { Section } from "@/widgets/kit/Section";
import { Sheet } from "@/widgets/kit/Sheet";
import { Text } from "@/widgets/kit/Text";

interface Props {
  /** The gravest first. */
  alerts?: readonly HealthAlert[];
  /** At the right end of the title. */
  badge?: ReactNode;
  /** Without these two, the alerts stay. */
  onDismiss?: (id: string) => void;
  onDismissAll?: () => void;
  /** Where one is critical, the way to the SOS on home. */
  showEmergencyButton?: boolean;
}

/** What a watch warns of: the gravest, and the others behind it. */
export function HealthAlertBanner({
  alerts = [],
  badge,
  onDismiss,
  onDismissAll,
  showEmergencyButton = true,
}: Props) {
  const [showsAll, setShowsAll] = useState(false);
  // Held here and not in the cards, so the card in the banner and its twin in the sheet share one
  // fold state.
  const only = useOnlyOne<string>();
  const [first] = alerts;
  // The hooks stand above this return because React needs them called in the same order at each
  // render, with or without alerts.
  if (!first) return null;
  // Looks through the whole list, so one critical alert changes the title and brings the emergency
  // button even if it is not the first.
  const isCritical = alerts.some(({ severity }) => severity === "critical");
  // `showsAll` would outlive an emptied list and open the sheet again with the next alerts, so it
  // is set back here.
  const dismissAllAndClose = () => {
    onDismissAll?.();
    setShowsAll(false);
  };
  // Used for the banner and the sheet. Where the parent gave no `onDismiss`, the card gets
  // undefined and leaves its button out, instead of showing one that does nothing.
  const card = (alert: HealthAlert) => (
    <AlertCard
      key={alert.id}
      alert={alert}
      onDismiss={onDismiss && (() => onDismiss(alert.id))}
      {...only(alert.id)}
    />
  );
  return (
    <Section
      title={`${isCritical ? "🚨" : "⚠️"} ${alerts.length} Alert${alerts.length > 1 ? "s" : ""}`}
      right={badge}
    >
      {card(first)}
      {isCritical && showEmergencyButton ? (
        <Button kind="emergency" title="🆘 Request Emergency Help" onPress={goHome} />
      ) : null}
      <View style={styles.buttons}>
        {alerts.length > 1 ? (
          <Button small kind="plain" title="View All" onPress={() => setShowsAll(true)} />
        ) : null}
        {onDismissAll ? <Button small kind="plain" title="Dismiss All" onPress={onDismissAll} /> : null}
      </View>
      {showsAll ? (
        <Sheet
          title="All Zidezu Alerts"
          onClose={() => setShowsAll(false)}
          footer={
            onDismissAll ? (
              <Button kind="outline" title="Dismiss All Alerts" onPress={dismissAllAndClose} />
            ) : undefined
          }
        >
          {alerts.map(card)}
        </Sheet>
      ) : null}
    </Section>
  );
}

const LOOKS = {
  critical: { icon: "🚨", tone: "emergency" },
  warning: { icon: "⚠️", tone: "care" },
  info: { icon: "ℹ️", tone: "action" },
} as const;

/**
 * Each unit brings its own leading space, so a metric that is not listed shows the bare number
 * with no gap after it.
 */
const UNITS: Partial<Record<HealthAlert["metric"], string>> = { "Heart Rate": " BPM", "Blood Oxygen": " %" };

interface CardProps {
  alert: HealthAlert;
  onDismiss?: () => void;
  open: boolean;
  onToggle: () => void;
}

/**
 * `fold` gathers what is left of the props, `open` and `onToggle`, and passes them straight on.
 */
const AlertCard = ({ alert, onDismiss, ...fold }: CardProps) => {
  const { icon, tone } = LOOKS[alert.severity];
  // Rounds to one decimal and stays a number, so 97.46 shows as 97.5 and 72.04 as 72, without a
  // trailing zero.
  const value = Math.round(alert.value * 10) / 10;
  return (
    <Fold
      {...fold}
      edge={color[tone]}
      icon={icon}
      title={alert.metric}
      right={<Text kind="lead" tone={tone}>{`${value}${UNITS[alert.metric] ?? ""}`}</Text>}
      brief={<Text>{alert.message}</Text>}
      hint={["Tap to see recommendation", ""]}
    >
      <Text kind="strong">Recommendation:</Text>
      <Text>{alert.recommendation}</Text>
      <Text kind="tiny" tone="dim">
        {dayAndTimeText(alert.triggered_at)}
      </Text>
      {onDismiss ? (
        <Button small kind="outline" title="Dismiss" label={`Dismiss: ${alert.metric}`} onPress={onDismiss} />
      ) : null}
    </Fold>
  );
};

/** An alert in one word. */
export const InlineAlert = ({ alert: { severity } }: { alert: HealthAlert }) => (
  <Badge tone={LOOKS[severity].tone} text={severity === "critical" ? "🚨 Critical" : "⚠️ Warning"} />
);

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", justifyContent: "flex-end", gap: space.s },
});
