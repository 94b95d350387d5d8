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
    trouble: "Error approving:",
    failed: "Failed to approve request",
  },
  reject: {
    title: "Rejected",
    text: "The link request has been rejected",
    trouble: "Error rejecting:",
    failed: "Failed to reject request",
  },
};

/** Somebody who asks for a link: only this person decides. */
export function PendingCard({ request, onAnswered }: { request: IncomingLink; onAnswered: () => void }) {
  const userId = useUserId();
  const { busy, run } = useWork();
  const { relationship } = request;
  const name = request.requester_name || "Unknown";

  const answer = (decision: keyof typeof ANSWERS) =>
    run(async () => {
      const { title, text, trouble, failed } = ANSWERS[decision];
      try {
        await answerRequest(userId!, request.link_id, decision);
        showAlert(title, text);
      } catch (error) {
        console.error(trouble, error);
        showAlert("Error", failed);
      }
      // Also after a failure: it may have been answered on another device, or the asker may be gone.
      onAnswered();
    });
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
