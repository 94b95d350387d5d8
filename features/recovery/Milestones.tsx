/*
 * Lists the milestones of a plan, each with a round mark that shows its stage. `stagesOf` works
 * out the stages for the whole list from today's day, and they are then matched to the milestones
 * by position.
 */
import { StyleSheet, View } from "react-native";
import type { RecoveryMilestone } from "@/domain/recovery";
import { color, radius, space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Row } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";
import { stagesOf } from "./rules";

interface Props {
  milestones: readonly RecoveryMilestone[];
  today: number;
}

/**
 * Keyed by the stages that `stagesOf` gives; a further stage would need its fill here.
 */
const FILLS = { reached: color.good, current: color.care, upcoming: color.line };

/** What is reached, what comes next, and on which day. */
export function Milestones({ milestones, today }: Props) {
  const stages = stagesOf(milestones, today);
  return (
    <Card title="🎯 Recovery Milestones">
      {milestones.map(({ day, title, description }, i) => {
        // Relies on one stage per milestone, in the same order. A reached one shows a tick, the
        // others their day, such as 14; a day of 0 or none is left blank.
        const stage = stages[i]!;
        return (
          <View key={title} style={[styles.milestone, stage === "current" && styles.current]}>
            <Row
              icon={
                <View style={[styles.mark, { backgroundColor: FILLS[stage] }]}>
                  <Text kind="label" tone={stage === "upcoming" ? "dim" : "onColor"} allowFontScaling={false}>
                    {stage === "reached" ? "✓" : day || ""}
                  </Text>
                </View>
              }
              title={title}
              tone={stage === "reached" ? "good" : undefined}
              subtitle={`${description}\nDay ${day || ""}`}
            />
          </View>
        );
      })}
    </Card>
  );
}

/**
 * The mark has a fixed size, which is why its text does not grow with the font size of the system.
 */
const styles = StyleSheet.create({
  milestone: { marginHorizontal: -space.s, padding: space.s, borderRadius: radius.small },
  current: { backgroundColor: color.careTint },
  mark: {
    width: 36,
    height: 36,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
  },
});
