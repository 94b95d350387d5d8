/*
 * Fetches a user's earlier chat sessions when the sheet opens and shows each as a card of
 * messages. The answer goes to Loaded with the texts for failure and for an empty history, and the
 * callback draws the list.
 */
import { useAnswer } from "@/services/load";
import { Card } from "@/widgets/kit/Card";
import { Sheet } from "@/widgets/kit/Sheet";
import { Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";

/** What was asked on earlier visits. */
export function HistorySheet({ userId, onClose }: { userId: string; onClose: () => void }) {
  const sessions = useAnswer(
    "GET /api/insurance/chat-history/:userId",
    { userId },
    { take: "sessions", doing: "loading history" },
  );
  // Sessions keep the order of the answer and are numbered from one, so index 0 becomes "Session
  // 1". Anything not of type "user" counts as the assistant.
  return (
    <Sheet firm title="📜 Chat History" onClose={onClose}>
      <Loaded
        load={sessions}
        failed="Your questions could not be loaded."
        empty={{ icon: "📭", title: "No chat history yet" }}
      >
        {(list) =>
          list.map((messages, i) => (
            <Card key={i} title={`Session ${i + 1}`}>
              {messages.map(({ type, message }, line) => (
                <Text key={line} kind="small" tone={type === "user" ? "ink" : "dim"} numberOfLines={2}>
                  {type === "user" ? "👤" : "🤖"} {message}
                </Text>
              ))}
            </Card>
          ))
        }
      </Loaded>
    </Sheet>
  );
}
