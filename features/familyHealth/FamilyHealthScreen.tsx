import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { openTab } from "@/services/navigation";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { IconButton } from "@/widgets/kit/IconButton";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Failed, Loaded } from "@/widgets/kit/States";
import { HelpButtons } from "@/widgets/sos/HelpButtons";
import { Helpline } from "@/widgets/sos/Helpline";
import { ActiveAlert } from "./AlertCard";
import { AlertsSheet } from "./AlertsSheet";
import { Comparison } from "./Comparison";
import { MemberCard } from "./MemberCard";
import { MemberSheet } from "./MemberSheet";
import type { FamilyHealthMember } from "./rules";
import { useFamilyHealth } from "./useFamilyHealth";
import { useHealthAlerts } from "./useHealthAlerts";

/** How I and mine are doing, what we have in common, and what to look at. */
export function FamilyHealthScreen() {
  const { family, assessments } = useFamilyHealth();
  const health = useHealthAlerts();
  const [comparing, setComparing] = useState(false);
  const [selected, setSelected] = useState<string>();
  const [alertsOpen, setAlertsOpen] = useState(false);

  const { alerts: list = [], unreadCount = 0 } = health.alerts.data ?? {};
  const unread = list.filter(({ isRead }) => !isRead);
  const critical = unread.filter(({ severity }) => severity === "critical");
  const member = family.data?.find(({ id }) => id === selected);

  return (
    <Screen
      title="Family Zidezu Command Centre"
      right={
        <View style={styles.controls}>
          <IconButton
            icon="🔔"
            label={unreadCount ? `Alerts, ${unreadCount} unread` : "Alerts"}
            count={unreadCount}
            onPress={() => setAlertsOpen(true)}
          />
          <IconButton
            icon={comparing ? "📊" : "👥"}
            label={comparing ? "Show the members" : "Compare the family"}
            onPress={() => setComparing(!comparing)}
            flush="right"
          />
        </View>
      }
      refresh={{
        refreshing: family.refreshing,
        reload: () => Promise.all([family.reload(), health.alerts.reload()]),
      }}
    >
      <Loaded
        load={family}
        loading="Loading family health data..."
        failed="The health of your family could not be loaded."
      >
        {(members) => (
          <>
            <Overview members={members} />
            <Failed load={health.alerts} text="The alerts of your family could not be loaded." />
            {unread.length ? (
              <Section
                title="🔔 Active Alerts"
                right={<Button small kind="plain" title="See All →" onPress={() => setAlertsOpen(true)} />}
              >
                {critical.length ? <HelpButtons /> : null}
                <Helpline texts={critical.map(({ message = "" }) => message)} />
                {unread.slice(0, 3).map((alert) => (
                  <ActiveAlert
                    key={alert.id}
                    alert={alert}
                    // It leaves this list, which shows only its beginning.
                    onRead={() => {
                      setAlertsOpen(true);
                      health.markAlertRead(alert.id);
                    }}
                    onDismiss={() => health.dismissAlert(alert.id)}
                  />
                ))}
              </Section>
            ) : null}
            {comparing ? (
              <Comparison members={members} />
            ) : (
              <Section title="Family Members">
                <Failed load={assessments} text="The assessments of your family could not be loaded." />
                {members.map((one) => (
                  <MemberCard
                    key={one.id}
                    member={one}
                    assessed={!!assessments.data}
                    onPress={() => setSelected(one.id)}
                  />
                ))}
              </Section>
            )}
          </>
        )}
      </Loaded>
      <Button
        kind="outline"
        title="➕ Add Family Member"
        onPress={() => openTab("/main/profile?part=info")}
      />
      {member ? <MemberSheet member={member} onClose={() => setSelected(undefined)} /> : null}
      {alertsOpen ? <AlertsSheet {...health} onClose={() => setAlertsOpen(false)} /> : null}
    </Screen>
  );
}

function Overview({ members }: { members: readonly FamilyHealthMember[] }) {
  const healthy = members.filter((one) => (one.healthSummary?.overallHealthScore?.score ?? 0) >= 70);
  const needy = members.filter((one) => one.healthSummary?.currentIssues?.critical?.length);
  return (
    <Card
      title="👨‍👩‍👧‍👦 Family Overview"
      subtitle={`${members.length} family member${members.length === 1 ? "" : "s"} tracked`}
    >
      <Figures
        figures={[
          { label: "Total Records", value: members.reduce((sum, one) => sum + one.recordCount, 0) },
          { label: "Healthy", value: healthy.length, tone: "good" },
          { label: "Need Attention", value: needy.length, tone: needy.length ? "emergency" : undefined },
        ]}
      />
    </Card>
  );
}

const styles = StyleSheet.create({ controls: { flexDirection: "row" } });
