/*
 * Loads the user's health data and lays out the day, with what is urgent at the top.
 * `HealthMonitorScreen` owns the loading and refreshing; once there is data, `Day` derives its
 * lists from it at each render and shows a section only where there is something to put in it. The
 * one piece of state in `Day` is the ids of dismissed alerts, which hide alerts on this page
 * without changing the data. Example data runs through the same layout as real readings, marked
 * with a badge on the sections.
 */
import { router } from "expo-router";
import { type ReactNode, useState } from "react";
import { clockTime } from "@/domain/date";
import { criticalIn, highPriorityIn } from "@/domain/monitoring/summary";
import { useUserId } from "@/stores/auth";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Grid } from "@/widgets/kit/Grid";
import { IconButton } from "@/widgets/kit/IconButton";
import { Notice } from "@/widgets/kit/Notice";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { Tile } from "@/widgets/kit/Tile";
import { HelpNow } from "@/widgets/sos/HelpNow";
import { ActivityCard, MoreMetrics, SleepCard, VitalCard } from "./DayCards";
import { AnomalyCard, ForecastCard } from "./Findings";
import { HealthAlertBanner } from "./HealthAlertBanner";
import { moreMetricsOf, othersIn, vitalsOf } from "./readings";
import { getSummary, type HealthDay, useHealthData } from "./useHealthData";

const openCompanion = () => router.push("/main/health-companion");

/**
 * A sign carries its own trailing space, because it is joined directly to the message; an empty
 * one leaves no gap.
 */
const LOOKS = {
  excellent: { tone: "good", sign: "✨ " },
  good: { tone: "good", sign: "" },
  fair: { tone: "care", sign: "" },
  needs_attention: { tone: "care", sign: "" },
  critical: { tone: "emergency", sign: "🚨 " },
} as const;

/** Today's readings, and what follows from them. */
export function HealthMonitorScreen() {
  // One load serves the pull to refresh, the waiting state and, through `answeredAt`, the time of
  // the last sync.
  const load = useHealthData(useUserId());
  return (
    <Screen
      title="Zidezu Monitor"
      refresh={load}
      right={<IconButton icon="🤖" label="AI Companion" onPress={openCompanion} flush="right" />}
    >
      <Loaded load={load} loading={"Syncing health data...\nUsing simulated data for preview"}>
        {(day) => <Day day={day} loadedAt={load.answeredAt} />}
      </Loaded>
      <Grid columns={3}>
        <Tile icon="🤖" title="AI Companion" onPress={openCompanion} />
        <Tile icon="📁" title="Records" onPress={() => router.push("/main/health-records")} />
        <Tile icon="📝" title="Daily Log" onPress={() => router.push("/main/daily-tracker")} />
      </Grid>
    </Screen>
  );
}

function Day({ day, loadedAt }: { day: HealthDay; loadedAt: number }) {
  const { isExample, device, readings, anomalies, forecasts } = day;
  // Kept in memory only, so dismissed alerts are back once this component is mounted anew.
  // Dismissing goes by id: an alert that arrives later under another id is shown.
  const [dismissed, setDismissed] = useState<readonly string[]>([]);
  // Filtered before `dangers` is built, so a dismissed critical alert also leaves the help steps.
  // Anomalies do not pass through this filter and cannot be dismissed.
  const alerts = day.alerts.filter(({ id }) => !dismissed.includes(id));
  const critical = criticalIn(anomalies);
  const others = othersIn(anomalies);
  const risks = highPriorityIn(forecasts);
  // Takes the whole day and not the filtered alerts, so dismissing one does not improve the status
  // shown.
  const { overallStatus, statusMessage } = getSummary(day);
  const { tone, sign } = LOOKS[overallStatus];
  const more = moreMetricsOf(readings);
  // Without this check an empty day would still draw the activity card, with 0 steps as if they
  // had been measured.
  const hasReadings = Object.keys(readings).length > 0;
  // Joins two types that have `severity` and `message` in common. Only an alert has a single
  // `recommendation`, which becomes a step of its own: one critical alert and one critical anomaly
  // make three steps.
  const dangers = [...alerts, ...critical].filter(({ severity }) => severity === "critical");

  // Undefined for real readings, so the same sections then stand without a mark.
  const badge = isExample ? <Badge tone="care" text="Example" /> : undefined;
  // A plain function that is called, not a component. A component declared inside `Day` would be a
  // new type at each render, and React would mount its content afresh each time, losing any state
  // within.
  const part = (title: string, content: ReactNode) => (
    <Section title={title} right={badge}>
      {content}
    </Section>
  );
  // Anomalies may lack an id, so their keys fall back to the title. Notes and risks are cut to the
  // first three, while critical anomalies are all shown.
  return (
    <>
      {dangers.length ? (
        <HelpNow
          title="Get help now"
          // What to do about the others stands open on their cards.
          steps={dangers.flatMap((danger) =>
            "recommendation" in danger ? [danger.message, danger.recommendation] : danger.message,
          )}
        />
      ) : null}
      {isExample ? (
        <Notice
          icon="ℹ️"
          tone="care"
          title="These readings are not yours"
          text="No watch is connected, so this page shows an example. Nothing of it counts for your score or your risks."
        />
      ) : null}
      <Notice
        tone={tone}
        title={`${sign}${statusMessage}`}
        text={
          critical.length ? `${critical.length} alert${critical.length > 1 ? "s" : ""} need attention` : ""
        }
        right={badge}
      />
      <Text kind="small" tone="dim">
        {`${device ? "⌚" : "📱"} Data: ${isExample ? "SIMULATED (Mock)" : device ? "SMARTWATCH" : "YOUR DEVICES"} • Last sync: ${clockTime(loadedAt)}`}
      </Text>
      {device ? (
        <Card
          icon="⌚"
          title={isExample ? `${device} (example)` : device}
          subtitle="Tap to view detailed smartwatch metrics"
          onPress={() => router.push("/main/smartwatch-dashboard")}
        />
      ) : null}
      <HealthAlertBanner
        alerts={alerts}
        badge={badge}
        onDismiss={(id) => setDismissed([...dismissed, id])}
        onDismissAll={() => setDismissed(day.alerts.map(({ id }) => id))}
      />
      {critical.length
        ? part(
            "🚨 Critical Alerts",
            critical.map((anomaly) => <AnomalyCard key={anomaly.id ?? anomaly.title} {...anomaly} />),
          )
        : null}
      {hasReadings ? (
        <>
          {part(
            "💓 Today's Vitals",
            <Grid columns={2}>
              {vitalsOf(readings).map((vital) => (
                <VitalCard key={vital.title} {...vital} />
              ))}
            </Grid>,
          )}
          {part("🏃 Activity", <ActivityCard {...readings} />)}
          {readings.sleepAnalysis
            ? part("😴 Sleep Analysis", <SleepCard sleep={readings.sleepAnalysis} />)
            : null}
        </>
      ) : null}
      {others.length
        ? part(
            "📋 Other Zidezu Notes",
            others
              .slice(0, 3)
              .map((anomaly) => <AnomalyCard key={anomaly.id ?? anomaly.title} {...anomaly} />),
          )
        : null}
      {risks.length
        ? part(
            "📈 Zidezu Risk Forecast",
            risks.slice(0, 3).map((risk) => <ForecastCard key={risk.riskType} {...risk} />),
          )
        : null}
      {more.length ? part("📊 Additional Metrics", <MoreMetrics metrics={more} />) : null}
    </>
  );
}
