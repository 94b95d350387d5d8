import { clockTime } from "@/domain/date";
import { Card } from "@/widgets/kit/Card";
import { Timeline as Entries } from "@/widgets/kit/Timeline";

/** What has happened so far, in the order received. */
export const Timeline = ({ entries = [] }: { entries?: { description: string; timestamp: string }[] }) =>
  entries.length ? (
    <Card title="📋 Activity Timeline">
      <Entries
        entries={entries.map(({ description, timestamp }, i) => ({
          title: description,
          note: clockTime(timestamp),
          tone: i ? "emergency" : "good",
        }))}
      />
    </Card>
  ) : null;
