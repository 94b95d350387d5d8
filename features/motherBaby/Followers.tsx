/*
 * Lists the people who can see the user's journeys and lets the user end that for one of them. The
 * list comes from the backend, and a confirmed stop rejects the link there and then loads the list
 * again, so no row is removed locally. CreateJourney shows it below the form as well.
 */
import { RELATIONSHIPS } from "@/domain/family";
import { showAlert } from "@/platform/alert";
import { ask } from "@/platform/request";
import { useAnswer } from "@/services/load";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { Avatar } from "@/widgets/kit/Avatar";
import { Button } from "@/widgets/kit/Button";
import { Row } from "@/widgets/kit/Row";
import { Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";

/** Who sees all journeys of this person, until they are not wanted any more. */
export function Followers() {
  const userId = useUserId();
  const followers = useAnswer("GET /api/mom-baby/link-requests/:userId", { userId }, { take: "followers" });
  // One piece of work serves the whole list, so all the Stop buttons turn busy together while one
  // link is being ended.
  const { busy, send } = useWork();

  const stop = (linkId: string) =>
    send(async () => {
      await ask("POST /api/mom-baby/link-requests/:linkId/reject", { linkId, query: { user_id: userId! } });
      // Reached after the rejection went through; if that throws, the list stays as it was and the
      // person is still shown.
      await followers.refresh();
    }, "This could not be ended. Please try again.");

  // A name left out becomes "Unknown", and a relationship without a match in RELATIONSHIPS leaves
  // the subtitle out.
  return (
    <Loaded load={followers} failed="Who follows your journeys could not be loaded.">
      {(all) =>
        all.length ? (
          all.map(({ link_id, relationship, requester_name = "Unknown" }) => (
            <Row
              key={link_id}
              icon={<Avatar name={requester_name} />}
              title={requester_name}
              subtitle={RELATIONSHIPS.find(({ id }) => id === relationship)?.label}
              right={
                <Button
                  small
                  kind="danger"
                  title="Stop"
                  label={`Stop sharing with ${requester_name}`}
                  busy={busy}
                  onPress={() =>
                    showAlert("Stop Sharing?", `${requester_name} will not see your journeys any more.`, [
                      { text: "Cancel", style: "cancel" },
                      { text: "Stop Sharing", style: "destructive", onPress: () => stop(link_id) },
                    ])
                  }
                />
              }
            />
          ))
        ) : (
          <Text tone="dim">Only you see your journeys.</Text>
        )
      }
    </Loaded>
  );
}
