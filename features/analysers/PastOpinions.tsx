/*
 * Lists the user's past second opinions as cards, each with its verdict and, for the sample case,
 * an extra badge marking it as an example. The id of a tapped card goes to onOpen, and an empty
 * history points to the input through onFirst. Cards stay in the order of the answer.
 */
import { isSampleCase } from "@/domain/secondOpinion";
import { useAnswer } from "@/services/load";
import { useUserId } from "@/stores/auth";
import { Badge } from "@/widgets/kit/Badge";
import { Loaded } from "@/widgets/kit/States";
import { PastCard } from "./PastCard";
import { getVerdictStyle } from "./verdicts";

interface Props {
  onOpen: (id: string) => void;
  onFirst: () => void;
}

/**
 * Noon on 5 March reads "5 Mar", in the device's time zone and without the year. A missing moment
 * passes through as undefined, which PastCard leaves out of its notes, so no "Invalid Date"
 * appears for it.
 */
const dayAndMonth = (moment?: string) =>
  moment && new Date(moment).toLocaleDateString("en-IN", { day: "numeric", month: "short" });

/** All opinions so far, the newest first. */
export function PastOpinions({ onOpen, onFirst }: Props) {
  const history = useAnswer(
    "GET /api/second-opinion/history/:userId",
    { userId: useUserId() },
    { take: "opinions", doing: "loading opinions" },
  );
  const empty = {
    icon: "🩺",
    title: "No Past Opinions",
    text: "Your AI second opinions will appear here.",
    action: { title: "Get Your First Opinion", onPress: onFirst },
  };
  return (
    <Loaded load={history} failed="Your opinions could not be loaded." empty={empty}>
      {(opinions) =>
        opinions.map((opinion) => {
          // A missing or unlisted verdict still gets an icon and a label here, with no tone.
          const { icon, label, tone } = getVerdictStyle(opinion.verdict);
          return (
            <PastCard
              key={opinion.id}
              title={opinion.diagnosis}
              subtitle={opinion.medications.join(", ")}
              right="View Details →"
              onPress={() => onOpen(opinion.id)}
              badges={
                <>
                  <Badge tone={tone} text={`${icon} ${label}`} />
                  {isSampleCase(opinion) ? <Badge text="🧪 Example" /> : null}
                </>
              }
              notes={[dayAndMonth(opinion.created_at)]}
            />
          );
        })
      }
    </Loaded>
  );
}
