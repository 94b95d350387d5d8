/*
 * Shows one day's doses as a progress card, followed by a card for each part of the day that has
 * doses. The figures of the progress card arrive ready in `stats`; nothing is counted again here.
 * Each row posts its own answer and then waits for `onLogged`, so the badge that replaces its
 * buttons comes from the `status` in new props and not from state kept in the row.
 */
import { StyleSheet, View } from "react-native";
import { dayText, timeText } from "@/domain/date";
import type { DoseSchedule, ScheduledDose } from "@/domain/medication";
import { ask } from "@/platform/request";
import { color, radius, space } from "@/platform/theme";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Meter } from "@/widgets/kit/Meter";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Empty } from "@/widgets/kit/States";
import { notesOf, titleOf } from "./tables";

/**
 * The order here is the order of the cards on the page. `as const` keeps each `part` a literal,
 * which is what lets it index `schedule` with its type intact.
 */
const PARTS = [
  { part: "morning", title: "🌅 Morning" },
  { part: "afternoon", title: "☀️ Afternoon" },
  { part: "evening", title: "🌙 Evening" },
] as const;

interface Props {
  today: DoseSchedule;
  /** Ends when the new state is shown. */
  onLogged: () => Promise<unknown>;
}

/** A day's doses, to be ticked off. One that is ticked after midnight still counts for the day that stands here. */
export function ScheduleTab({ today: { date, schedule, stats }, onLogged }: Props) {
  // `adherence_today` is a percentage: 75 is printed as "75%" and divided to 0.75 for the meter.
  const { taken_doses, total_doses, adherence_today } = stats;
  // Parts without doses drop out before anything is drawn, so an empty list here is also the sign
  // for the empty state below.
  const parts = PARTS.filter(({ part }) => schedule[part].length);
  return (
    <>
      <Card title={dayText(date, { weekday: "long", year: undefined })}>
        <Meter
          label="Today's Progress"
          value={`${adherence_today}%`}
          share={adherence_today / 100}
          fill={color.good}
          subtitle={`${taken_doses}/${total_doses} doses taken`}
        />
      </Card>
      {parts.map(({ part, title }) => {
        // A medicine may be due at more than one time, so the key of a row joins its id with the
        // time; the id alone could repeat.
        const doses = schedule[part];
        return (
          <Card key={part} title={title} right={`${doses.length} ${doses.length === 1 ? "dose" : "doses"}`}>
            <Rows>
              {doses.map((dose) => (
                <DoseRow
                  key={`${dose.medication_id} ${dose.time}`}
                  date={date}
                  dose={dose}
                  onLogged={onLogged}
                />
              ))}
            </Rows>
          </Card>
        );
      })}
      {parts.length ? null : (
        <Empty icon="📅" title="No doses scheduled today" text="Add medications to see your daily schedule" />
      )}
    </>
  );
}

interface DoseProps {
  date: string;
  dose: ScheduledDose;
  onLogged: Props["onLogged"];
}

/**
 * `status` decides the right side: "taken" and "skipped" each give a badge, and whatever else
 * gives the two buttons. A dose that has an answer therefore offers no button here to change it.
 */
function DoseRow({ date, dose, onLogged }: DoseProps) {
  const { medication_id, time, name, dosage, form, status } = dose;
  const userId = useUserId();
  const { busy, send } = useWork();

  // Reloading is part of the work, so it ends only after `onLogged` has. If the post fails,
  // `onLogged` is not reached and the dose keeps its old status.
  const log = (action: "taken" | "skipped") =>
    send(async () => {
      const body = { user_id: userId!, medication_id, scheduled_time: time, action, date };
      await ask("POST /api/medications/log-dose", { body });
      await onLogged();
    }, "This dose could not be saved. Please try again.");

  // The button titles are the same in each row; the labels add medicine and time to tell them
  // apart.
  const at = `${name}, ${timeText(time)}`;
  return (
    <View style={status === "taken" && styles.taken}>
      <Row
        title={titleOf(dose)}
        subtitle={[timeText(time), dosage && [dosage, form].filter(Boolean).join(" · "), notesOf(dose)]
          .filter(Boolean)
          .join("\n")}
        right={
          status === "taken" ? (
            <Badge tone="good" text="✅ Taken" />
          ) : status === "skipped" ? (
            <Badge tone="care" text="⏭️ Skipped" />
          ) : (
            <View style={styles.buttons}>
              <Button
                small
                kind="good"
                title="✅ Take"
                label={`✅ Take: ${at}`}
                busy={busy}
                onPress={() => log("taken")}
              />
              <Button
                small
                kind="outline"
                title="Skip"
                label={`Skip: ${at}`}
                disabled={busy}
                onPress={() => log("skipped")}
              />
            </View>
          )
        }
      />
    </View>
  );
}

/**
 * The negative side margin equals the padding, so the tint reaches past the row while its text
 * stays in line with the others.
 */
const styles = StyleSheet.create({
  taken: {
    marginHorizontal: -space.s,
    padding: space.s,
    borderRadius: radius.small,
    backgroundColor: color.goodTint,
  },
  buttons: { flexDirection: "row", alignItems: "center", gap: space.s },
});
