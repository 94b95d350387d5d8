/*
 * Draws the first tab of a plan: progress, today's check-in, notes, warning signs, restrictions,
 * milestones and links to other screens. Parts for which the plan has nothing are left out. It
 * keeps no state: checking in and writing a new plan are passed up through callbacks, while the
 * links navigate by themselves.
 */
import { router } from "expo-router";
import { StyleSheet, View } from "react-native";
import type { RecoveryPlan } from "@/domain/recovery";
import { color, radius, space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Grid } from "@/widgets/kit/Grid";
import { Notice } from "@/widgets/kit/Notice";
import { Paragraphs, Point } from "@/widgets/kit/Paragraphs";
import { Progress } from "@/widgets/kit/Progress";
import { Text } from "@/widgets/kit/Text";
import { Tile } from "@/widgets/kit/Tile";
import { Milestones } from "./Milestones";
import { progressOf } from "./rules";

interface Props {
  plan: RecoveryPlan;
  /**
   * Offered only until today's check-in is done; after that a notice that cannot be pressed takes
   * the place of the card.
   */
  onCheckIn: () => void;
  /**
   * Called from the button at the end of the tab, so another plan can be asked for while this one
   * is still shown.
   */
  onCreate: () => void;
}

/**
 * The line breaks split each label in two, to suit three tiles in a row. `path` is taken out for
 * the key and the router, and the rest is spread into the tile, so the other keys must be props of
 * `Tile`.
 */
const ACTIONS = [
  { icon: "🤖", title: "Ask\nDr. Zivanta", path: "/main/dr-zivanta" },
  { icon: "📋", title: "Zidezu\nRecords", path: "/main/health-records" },
  { icon: "👨‍⚕️", title: "Find\nDoctor", path: "/main/find-doctors" },
] as const;

/** How far the recovery is, and what matters most today. */
export function OverviewTab({ plan, onCheckIn, onCreate }: Props) {
  // With these defaults a plan may lack any of the four: empty lists hide their cards and the
  // count reads 0. A missing hospital name is likewise filtered out of the subtitle before
  // joining, which leaves no empty second line.
  const { warning_signs = [], restrictions = [], milestones = [], checkin_count = 0 } = plan;
  // A percentage for the label, while the bar takes a share of one: 45 is shown as "45% Complete"
  // and drawn as 0.45.
  const percent = progressOf(plan.overall_progress);
  return (
    <>
      <Card
        title={plan.plan_name}
        subtitle={[plan.condition, plan.hospital_name && `🏥 ${plan.hospital_name}`]
          .filter(Boolean)
          .join("\n")}
        right={
          <View style={styles.day}>
            <Text kind="large" tone="action">
              {plan.current_day}
            </Text>
            <Text kind="tiny">Day</Text>
          </View>
        }
      >
        <Progress label="Recovery" value={percent / 100} fill={color.good} />
        <Text kind="label" tone="good">{`${percent}% Complete`}</Text>
        <Text kind="small" tone="dim">
          {`Day ${plan.current_day} of ${plan.expected_recovery_days} • ${checkin_count} check-ins completed`}
        </Text>
      </Card>
      {plan.checked_in_today ? (
        <Notice tone="good" icon="✅" text="Today's check-in completed!" />
      ) : (
        <Card
          icon="📝"
          title="Today's Check-in"
          subtitle="Log how you're feeling today to track your recovery"
          onPress={onCheckIn}
        />
      )}
      {plan.ai_analysis ? (
        <Card title="🤖 Dr. Zivanta's Recovery Notes">
          <Paragraphs text={plan.ai_analysis} />
        </Card>
      ) : null}
      {warning_signs.length ? (
        <Card edge={color.emergency} title="⚠️ Warning Signs - Call Doctor If">
          {warning_signs.map((sign) => (
            <Point key={sign} text={sign} />
          ))}
        </Card>
      ) : null}
      {restrictions.length ? (
        <Card title="🚫 Activity Restrictions">
          {restrictions.map((restriction) => (
            <Point key={restriction} text={restriction} />
          ))}
        </Card>
      ) : null}
      {milestones.length ? <Milestones milestones={milestones} today={plan.current_day} /> : null}
      <Grid columns={3}>
        {ACTIONS.map(({ path, ...action }) => (
          <Tile key={path} {...action} onPress={() => router.push(path)} />
        ))}
      </Grid>
      <Button kind="plain" title="Write a New Plan" onPress={onCreate} />
    </>
  );
}

const styles = StyleSheet.create({
  day: {
    alignItems: "center",
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderRadius: radius.small,
    backgroundColor: color.actionTint,
  },
});
