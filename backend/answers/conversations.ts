import type { FastifyRequest } from "fastify";
import { TOPICS } from "@/domain/symptoms/topics";
import type { Clock } from "../clock";
import { notFound, sendingKey, sentKey } from "../http/requests";
import { newId, type Records, type Row } from "../store/records";
import type { Answer } from "./index";

/** Each chat has conversations of its own. */
type ChatKind = "assistant" | "companion" | "doctor" | "intake";

interface Conversation {
  kind: ChatKind;
  /** The app's own name for it, where it has one. */
  session?: string;
  /** When something was said last. */
  used: number;
  /** What is shown of one that is over; `first` is the first message about its topic. */
  closed?: { topic: Answer["topic"]; first: string; turns: number };
}

export interface Reply extends Answer {
  /** The ids of the doctors or laboratories on the cards: two can have one name. */
  offered?: readonly string[];
}

/** What somebody said, and what was answered. */
export interface Turn {
  conversation: string;
  /** The key that it was sent with. */
  key: string;
  said: string;
  reply: Reply;
}

/** As far back as an answer looks. */
export const remembered = 8;

/** What most of a conversation is about, illness before what else was asked. */
function mostOf(turns: readonly Turn[]) {
  const all = turns.flatMap(({ reply }) => reply.topic ?? []);
  const ill = all.filter((topic) => topic === "emergency" || !TOPICS[topic].isQuestion);
  const topics = ill.length ? ill : all;
  const count = (topic: Answer["topic"]) => topics.filter((one) => one === topic).length;
  return topics.sort((a, b) => count(b) - count(a))[0];
}

/** What people and the assistant say to each other. */
export function createConversations(records: Records, clock: Clock) {
  const table = records.table<Conversation>("conversations");
  const turns = records.table<Turn>("conversation_turns", { most: 200_000 }).foundBy("conversation");

  const conversations = {
    /** Somebody's conversations of one chat, the last used first. */
    of: (userId: string, kind: ChatKind) =>
      table
        .of(userId)
        .filter(({ data }) => data.kind === kind)
        .sort((a, b) => b.data.used - a.data.used),
    begin: (userId: string, kind: ChatKind, session?: string) =>
      table.add(userId, { kind, used: clock.now(), session }),
    own(userId: string, id: string, kind: ChatKind) {
      const row = table.get(id);
      if (row?.owner !== userId || row.data.kind !== kind) throw notFound("This conversation");
      return row;
    },
    /** What was said in one lately, oldest first. */
    turns: ({ id }: Row<Conversation>) => turns.find("conversation", id, { limit: 500 }).reverse(),
    /** What was said in one first. */
    opening: ({ id }: Row<Conversation>, limit: number) =>
      turns.find("conversation", id, { oldestFirst: true, limit }),
    close(conversation: Row<Conversation>) {
      const said = conversations.turns(conversation).map(({ data }) => data);
      const topic = mostOf(said);
      const first = said.find(({ reply }) => reply.topic === topic)?.said ?? "";
      const closed = { topic, first, turns: said.length };
      table.put(conversation.id, { ...conversation.data, closed });
    },

    /**
     * Takes a message and keeps it with its answer, once: one that comes again after its answer was lost gets the same
     * answer, and what was done for the person is not done twice.
     */
    take: (
      request: FastifyRequest,
      open: () => Row<Conversation>,
      said: string,
      answer: (said: readonly string[], before: readonly Turn[]) => Reply,
    ): Row<Turn> =>
      records.together(() =>
        turns.once(request.user._id, sendingKey(request), () => {
          const { id, data } = open();
          const before = turns.find("conversation", id, { limit: remembered }).map((row) => row.data);
          before.reverse();
          const reply = answer(
            before.map((turn) => turn.said),
            before,
          );
          table.put(id, { ...data, used: clock.now() });
          return { conversation: id, key: sentKey(request) ?? newId(), said, reply };
        }),
      ),
  };
  return conversations;
}
