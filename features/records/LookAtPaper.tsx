import { HelpNow } from "@/widgets/sos/HelpNow";
import { ListPart } from "./Analysis";

/** Asks about values that may be grave, before what is surely normal. */
export function LookAtPaper({ questions }: { questions: readonly string[] }) {
  const isForNow = questions.some((question) => question.includes("Go to a hospital now"));
  return isForNow ? (
    <HelpNow title="Check this now" steps={questions} />
  ) : (
    <ListPart title="❓ Check this today" items={questions} />
  );
}
