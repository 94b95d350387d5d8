/*
 * Shows a task with its facts and the ways to finish it. The completion is created here and used
 * twice: by the button that finishes without a report, and by `ReportSheet`, which takes over the
 * view while `isReporting` is set. Because the hook lives in this component, its state outlasts
 * the switch between the two. Buttons to finish appear only for an open task on the user's own
 * journey.
 */
import { router } from "expo-router";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { dayText } from "@/domain/date";
import type { JourneyTask, MomBabyJourney } from "@/domain/motherBaby";
import { space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Fact } from "@/widgets/kit/Fact";
import { Notice } from "@/widgets/kit/Notice";
import { Section } from "@/widgets/kit/Section";
import { Sheet } from "@/widgets/kit/Sheet";
import { Text } from "@/widgets/kit/Text";
import { GuidelineBadge, getGuidelineInfo } from "./GuidelineBadge";
import { ReportSheet } from "./ReportSheet";
import { iconOf, priorityColor, TASK_ACTIONS } from "./tasks";
import { useCompletion } from "./useCompletion";

interface Props {
  task: JourneyTask;
  journey: MomBabyJourney;
  onClose: () => void;
  onCompleted: () => void;
}

/** A task with all that is known of it, the service that does it, and how it is ticked off. */
export function TaskSheet({ task, journey, onClose, onCompleted }: Props) {
  const { title, description, guideline_source, recommended_week, is_completed } = task;
  // Going back sets it to false and unmounts the report sheet, so pages chosen there but not sent
  // are dropped.
  const [isReporting, setReporting] = useState(false);
  // Has to stay above the early return for the report, as hooks must run in the same order on
  // every render.
  const completion = useCompletion(task, journey, { onClose, onCompleted });
  // Takes the pages of a report as an optional argument. The button below calls it through an
  // arrow function, so nothing that a press hands over can be mistaken for pages.
  const { busy, handleCompleteTask } = completion;
  // Undefined for a category without an entry. The service button is then left out, and "Mark as
  // Complete" moves up from an outline to the main style.
  const action = TASK_ACTIONS[task.category];

  // Only leads to another screen: opening a service does not complete the task.
  const open = (pathname: string, params?: Record<string, string>) => {
    onClose();
    router.push({ pathname, params });
  };

  // The facts appear in the order written here, and those without a value are filtered out. A task
  // with nothing but a `test_name` gets the single row "Test:", and one with none of the four
  // loses the whole section.
  const details = Object.entries({
    Test: task.test_name,
    Vaccine: task.vaccine_name,
    Specialist: task.doctor_specialty,
    Medication: task.medication_name,
  }).filter(([, value]) => value);

  // Back returns to the task, while closing uses the task's own `onClose` and so ends both views.
  if (isReporting)
    return (
      <ReportSheet task={task} completion={completion} onBack={() => setReporting(false)} onClose={onClose} />
    );
  // The order of the cases counts. A completed task shows its completion even on a shared journey;
  // an open one on a shared journey shows only who will mark it; the buttons come last. A
  // `recommended_week` of 0 or null gives no badge.
  return (
    <Sheet
      title={`${iconOf(task)} ${title}`}
      onClose={onClose}
      footer={
        <Text kind="tiny" tone="dim" center>
          ⚕️ Always consult your healthcare provider before making medical decisions.
        </Text>
      }
    >
      {description ? <Text>{description}</Text> : null}
      <View style={styles.badges}>
        <Badge hue={priorityColor(task)} text={`${task.priority.toUpperCase()} PRIORITY`} />
        {recommended_week ? <Badge text={`Week ${recommended_week}`} /> : null}
      </View>
      {guideline_source ? (
        <Section title="📚 Guideline Source">
          <GuidelineBadge source={guideline_source} />
          <Text kind="small">{getGuidelineInfo(guideline_source).name}</Text>
        </Section>
      ) : null}
      {details.length ? (
        <Section title="📋 Details">
          {details.map(([label, value]) => (
            <Fact key={label} label={`${label}:`} value={value} />
          ))}
        </Section>
      ) : null}
      {is_completed ? (
        <Completed task={task} onOpen={() => open("/main/health-records")} />
      ) : journey.shared_by ? (
        <Notice text={`${journey.shared_by} marks it here when it is done.`} />
      ) : (
        <>
          {action ? (
            <Button
              title={`${action.icon} ${action.label}`}
              onPress={() => open(action.route, action.params?.(task, journey))}
            />
          ) : null}
          <Button
            kind="outline"
            title="📄 Complete & Upload Report"
            disabled={busy}
            onPress={() => setReporting(true)}
          />
          <Button
            kind={action ? "outline" : "good"}
            title="✓ Mark as Complete"
            busy={busy}
            onPress={() => handleCompleteTask()}
          />
        </>
      )}
    </Sheet>
  );
}

/**
 * Without a completion date the title stands alone. The button appears only if a document was
 * uploaded, and it opens the records as a whole, not that one document.
 */
const Completed = ({ task, onOpen }: { task: JourneyTask; onOpen: () => void }) => (
  <>
    <Notice
      tone="good"
      title="✅ Task Completed"
      text={task.completion_date ? `Completed on ${dayText(task.completion_date)}` : undefined}
    />
    {task.document_uploaded ? (
      <Button kind="outline" title="📁 View Uploaded Document" onPress={onOpen} />
    ) : null}
  </>
);

const styles = StyleSheet.create({ badges: { flexDirection: "row", flexWrap: "wrap", gap: space.s } });
