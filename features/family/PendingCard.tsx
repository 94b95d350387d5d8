import type { IncomingLink } from "@/domain/family";
import { showAlert } from "@/platform/alert";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { Avatar } from "@/widgets/kit/Avatar";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Grid } from "@/widgets/kit/Grid";
import { Row } from "@/widgets/kit/Row";
import { answerRequest } from "./calls";

const ANSWERS = {
  approve: {
    title: "Approved!",
    text: "The account has been linked successfully",
    line: "Error approving:",
    failed: "Failed to approve request",
  },
  reject: {
    title: "Rejected",
    text: "The link request has been rejected",
    line: "Error rejecting:",
    failed: "Failed to reject request",
  },
};

/** Somebody who asks for a link: only this person decides. */
export function PendingCard({ request, onAnswered }: { request: IncomingLink; onAnswered: () => void }) {
  const userId = useUserId();
  const { busy, send } = useWork();
  const { relationship } = request;
  const name = request.requester_name || "Unknown";

  const answer = async (decision: keyof typeof ANSWERS) => {
    const { title, text, line, failed } = ANSWERS[decision];
    await send(
      async () => {
        await answerRequest(userId!, request.link_id, decision);
        showAlert(title, text);
      },
      () => failed,
      line,
    );
    // Also after a failure: it may have been answered on another device, or the asker may be gone.
    onAnswered();
  };
  const handleRejectRequest = () =>
    showAlert("Reject Request", "Are you sure you want to reject this link request?", [
      { text: "Cancel", style: "cancel" },
      { text: "Reject", style: "destructive", onPress: () => answer("reject") },
    ]);

  return (
    <Card>
      <Row
        icon={<Avatar name={request.requester_name} />}
        title={name}
        subtitle={`Wants to connect as: ${relationship}`}
      />
      <Grid columns={2}>
        <Button
          kind="outline"
          title="Decline"
          label={`Decline ${name}`}
          busy={busy}
          onPress={handleRejectRequest}
        />
        <Button
          kind="good"
          title="Accept"
          label={`Accept ${name}`}
          busy={busy}
          onPress={() => answer("approve")}
        />
      </Grid>
    </Card>
  );
}
