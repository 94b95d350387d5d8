/*
 * Lists a person's earlier conversations in a sheet and loads the one that is tapped. The list
 * carries only what a card shows; the messages are fetched on the tap, turned into lines by
 * asLine, and handed with their session to onOpen. The sheet does not close itself: the screen
 * that holds it does so in onClose and onOpen.
 */
import type { AssistantSession } from "@/domain/assistant";
import { ask } from "@/platform/request";
import { useAnswer } from "@/services/load";
import { useWork } from "@/services/work";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { LongList } from "@/widgets/kit/LongList";
import { Row } from "@/widgets/kit/Row";
import { Sheet } from "@/widgets/kit/Sheet";
import { Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { sessionDate } from "./quickActions";
import { asLine } from "./useAssistant";
import type { Viewed } from "./ViewedSession";

interface Props {
  userId: string | undefined;
  onClose: () => void;
  onOpen: (viewed: Viewed) => void;
}

/** The conversations that are over. */
export function HistorySheet({ userId, onClose, onOpen }: Props) {
  const sessions = useAnswer(
    "GET /api/dr-zivanta/sessions/:userId",
    { userId },
    { take: "sessions", doing: "loading sessions" },
  );
  const { send, isShown } = useWork();
  // Runs through send, so that a failed load leaves the list standing and gives the sentence below
  // instead of an empty conversation.
  const open = (session: AssistantSession) =>
    send(
      async () => {
        const { messages } = await ask("GET /api/dr-zivanta/session/:sessionId", { sessionId: session.id });
        // The sheet may be closed while the messages are still on their way. Without this check
        // the late answer would pull the person out of the open conversation into one they had
        // turned away from. The lines get the same shape as those of the open conversation, so one
        // look function can draw both.
        if (isShown()) onOpen({ session, lines: messages.map(asLine) });
      },
      "This conversation could not be opened. Please try again.",
      "Error loading session:",
    );
  return (
    <Sheet title="Chat History" onClose={onClose}>
      <Loaded
        load={sessions}
        loading="Loading past conversations..."
        empty={{
          icon: "📋",
          title: "No Past Conversations",
          text: "Your archived conversations will appear here when you start a new chat.",
        }}
      >
        {(all) => (
          <LongList items={all} keyOf={({ id }) => id}>
            {(session) => <SessionCard session={session} onPress={() => open(session)} />}
          </LongList>
        )}
      </Loaded>
    </Sheet>
  );
}

/**
 * An empty summary counts as a missing one, and the preview stands in for it. Text is cut after
 * two lines, so a long summary does not stretch the list.
 */
const SessionCard = ({ session, onPress }: { session: AssistantSession; onPress: () => void }) => (
  <Card onPress={onPress}>
    <Row
      kind="label"
      title={sessionDate(session.created_at)}
      right={<Badge tone="action" text={`${session.category_emoji} ${session.category}`} />}
    />
    <Text numberOfLines={2}>{session.summary || session.preview}</Text>
    <Row
      kind="small"
      title={`${session.message_count} messages`}
      right={
        <Text kind="label" tone="action">
          View →
        </Text>
      }
    />
  </Card>
);
