/*
 * Lists the user's analysed lab reports as cards, loaded by user id and drawn through Loaded.
 * Tapping a card hands its id to onOpen, which the analyser screen turns into the result view, and
 * an empty history offers a button that calls onFirst to lead back to the input. Cards keep the
 * order of the answer, as nothing is sorted here.
 */
import { dayText } from "@/domain/date";
import { useAnswer } from "@/services/load";
import { useUserId } from "@/stores/auth";
import { Badge } from "@/widgets/kit/Badge";
import { Loaded } from "@/widgets/kit/States";
import { PastCard } from "./PastCard";
import { getOverallStyle } from "./reportLooks";

interface Props {
  onOpen: (id: string) => void;
  onFirst: () => void;
}

/** All reports that were analysed, the newest first. */
export function PastLabReports({ onOpen, onFirst }: Props) {
  const history = useAnswer(
    "GET /api/lab-report/history/:userId",
    { userId: useUserId() },
    { take: "reports", doing: "loading lab reports" },
  );
  // Handed to Loaded along with the load, for a history without reports.
  const empty = {
    icon: "📋",
    title: "No Past Reports",
    text: "Your analyzed lab reports will appear here.",
    action: { title: "Analyze Your First Report", onPress: onFirst },
  };
  return (
    <Loaded
      load={history}
      loading="Loading past reports..."
      failed="Your reports could not be loaded."
      empty={empty}
    >
      {(reports) =>
        reports.map((report) => {
          // A status without an entry in the table still gets a look, so the badge needs no check
          // here.
          const { icon, tone } = getOverallStyle(report.overall_status);
          return (
            <PastCard
              key={report.id}
              title={report.report_name}
              subtitle={report.summary}
              lines={2}
              right="View →"
              onPress={() => onOpen(report.id)}
              badges={<Badge tone={tone} text={`${icon} ${report.report_type}`} />}
              notes={[
                `${report.values_count} values • ${report.abnormal_count} flagged`,
                dayText(report.created_at),
              ]}
            />
          );
        })
      }
    </Loaded>
  );
}
