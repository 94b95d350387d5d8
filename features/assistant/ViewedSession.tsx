/*
 * Shows an earlier conversation in the same chat screen as the open one, with its own lines, a
 * head made from the session and two buttons that lead back. It loads nothing: session and lines
 * come ready from HistorySheet. Taps on chips and cards go through look, which the caller has tied
 * to the open conversation.
 */
import type { ComponentProps } from "react";
import type { AssistantSession } from "@/domain/assistant";
import { ChatScreen } from "@/widgets/chat/ChatScreen";
import type { Talk } from "@/widgets/chat/useTalk";
import { Button } from "@/widgets/kit/Button";
import { Text } from "@/widgets/kit/Text";
import { Disclaimer, Mark } from "./Header";
import { sessionDate } from "./quickActions";
import type { Line } from "./useAssistant";

/**
 * What HistorySheet hands over when a conversation is opened, and what the chat keeps while it is
 * read.
 */
export interface Viewed {
  session: AssistantSession;
  lines: readonly Line[];
}

interface Props extends Viewed, Pick<ComponentProps<typeof ChatScreen<Line>>, "look"> {
  /** The open conversation: what is tapped here is said there. */
  talk: Talk<Line>;
  onBack: () => void;
}

/** An earlier conversation, to be read. */
export const ViewedSession = ({ session, lines, talk, look, onBack }: Props) => {
  const { category, category_emoji, summary, created_at, message_count } = session;
  // The open conversation's talk is passed on with two things replaced: the messages are the old
  // ones, and busy is false, so an answer under way in the open conversation does not show as
  // typing here. The lines are copied because they are readonly.
  return (
    <ChatScreen
      talk={{ ...talk, messages: [...lines], busy: false }}
      icon="🩺"
      look={look}
      onBack={onBack}
      mark={<Mark />}
      title={category}
      subtitle={`${sessionDate(created_at)} • ${message_count} messages`}
      right={<Button kind="plain" small title="Current Chat" onPress={onBack} />}
      bar={
        <>
          <Text kind="small" numberOfLines={2}>
            {category_emoji} Viewing: {summary || category}
          </Text>
          <Disclaimer />
        </>
      }
      footer={<Button kind="outline" title="← Back to Current Chat" onPress={onBack} />}
    >
      {lines.length ? null : (
        <Text tone="dim" center>
          No messages in this session
        </Text>
      )}
    </ChatScreen>
  );
};
