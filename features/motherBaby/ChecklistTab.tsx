/*
 * Draws a journey's tasks as one card per group, with a guideline notice above them. The tasks
 * arrive as a load, so Loaded stands between them and the cards and has its own texts for failure
 * and for an empty list. The groups bring their own test, limit and colour from GROUPS, and a
 * press on a row hands the whole task back through onOpen.
 */
import type { JourneyTask } from "@/domain/motherBaby";
import type { Load } from "@/services/load";
import { ListCard } from "@/widgets/kit/ListCard";
import { legible } from "@/widgets/kit/legible";
import { Notice } from "@/widgets/kit/Notice";
import { Loaded } from "@/widgets/kit/States";
import { TaskRow } from "@/widgets/kit/TaskRow";
import { Text } from "@/widgets/kit/Text";
import { GuidelineBadge } from "./GuidelineBadge";
import { GROUPS, iconOf, priorityColor, timeOf } from "./tasks";

interface Props {
  tasks: Load<JourneyTask[]>;
  onOpen: (task: JourneyTask) => void;
}

/** What is to be done, the most pressing first. */
export const ChecklistTab = ({ tasks, onOpen }: Props) => (
  <>
    <Notice
      title="📋 Evidence-Based Checklist"
      text="Tasks are based on IAP, FOGSI, WHO & ACOG guidelines. Each task shows its source. Consult your doctor before skipping any recommended checkup."
    />
    <Loaded
      load={tasks}
      failed="Your tasks could not be loaded."
      empty={{ icon: "📋", title: "No tasks yet", text: "Tasks will appear as your journey progresses" }}
    >
      {(all) =>
        GROUPS.map((group) => {
          // Each group filters the full list by itself, so a task that passes the tests of two
          // groups is drawn in both.
          const held = all.filter(group.holds);
          if (!held.length) return null;
          // The title counts what the group holds, not what is drawn. With 8 held and a limit of
          // 5, it says (8), five rows follow, and a group that tells the rest adds "+3 more
          // tasks". A limit left undefined cuts nothing off.
          const shown = held.slice(0, group.most);
          return (
            <ListCard key={group.title} tone={group.tone} title={`${group.title} (${held.length})`}>
              {shown.map((task) => (
                <Task key={task.id} task={task} onPress={() => onOpen(task)} />
              ))}
              {group.tellsRest && held.length > shown.length ? (
                <Text tone="dim" center>{`+${held.length - shown.length} more tasks`}</Text>
              ) : null}
            </ListCard>
          );
        })
      }
    </Loaded>
  </>
);

/**
 * The time texts serve as their own keys, so those of one task have to differ.
 */
const Task = ({ task, onPress }: { task: JourneyTask; onPress: () => void }) => (
  <TaskRow
    icon={iconOf(task)}
    title={task.title}
    subtitle={task.description}
    done={task.is_completed}
    onPress={onPress}
  >
    {timeOf(task).map((time) => (
      <Text key={time} kind="tiny" tone="dim">
        {time}
      </Text>
    ))}
    <Text kind="tiny" style={{ color: legible(priorityColor(task)), fontWeight: "700" }}>
      {task.priority.toUpperCase()}
    </Text>
    {task.guideline_source ? <GuidelineBadge source={task.guideline_source} /> : null}
  </TaskRow>
);
