import { useMemo } from "react";
import { Image, StyleSheet } from "react-native";
import { clockTime } from "@/domain/date";
import type { CaseChatMessage } from "@/domain/emergency";
import { showAlert } from "@/platform/alert";
import { pickPhoto } from "@/platform/photos";
import { urlOf } from "@/platform/request";
import { radius } from "@/platform/theme";
import { keyOf, useAnswer, useLoad } from "@/services/load";
import { useWork } from "@/services/work";
import { ChatScreen } from "@/widgets/chat/ChatScreen";
import { type Message, useTalk } from "@/widgets/chat/useTalk";
import { IconButton } from "@/widgets/kit/IconButton";
import { Empty, Failed, Loading } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { loadMessages, sendMessage } from "./calls";
import { roleOf } from "./chatRules";

const POLL = 5000;

interface Props {
  /** The support case at the hospital, not the emergency. */
  supportId: string;
  userId: string;
  title: string;
  onClose: () => void;
}

/** Patient, family and the hospital's agent in one conversation. */
export function CaseChatComponent({ supportId, userId, title, onClose }: Props) {
  const messages = useLoad(
    keyOf("GET /api/chat/:supportId/messages", { supportId }),
    () => loadMessages(supportId, userId),
    { poll: POLL },
  );
  // Counted after the first messages, which count as read once they are shown.
  const unread = useAnswer(
    "GET /api/chat/:supportId/unread-count/:userId",
    { userId, supportId: messages.data ? supportId : undefined },
    { take: "unreadCount", poll: POLL },
  );
  const held = useMemo(
    () => messages.data?.map((message) => lineOf(message, userId)) ?? [],
    [messages.data, userId],
  );
  const talk = useTalk(held, {
    name: `hospital ${supportId}`,
    atHospital: true,
    async answer(content, key) {
      await sendMessage(supportId, userId, { message_type: "text", content }, key);
      await messages.reload();
      return undefined;
    },
  });
  const { busy, send, keyFor } = useWork();

  const sendPicture = async () => {
    const photo = await pickPhoto({ edit: true }).catch((error: Error) => showAlert("Error", error.message));
    if (!photo) return;
    const picture = { message_type: "image", content: "Shared an image", file_url: photo.uri } as const;
    await send(async () => {
      await sendMessage(supportId, userId, picture, keyFor(picture));
      messages.reload();
    }, "The picture was not sent. Please try again.");
  };

  return (
    <ChatScreen
      title={title}
      onBack={onClose}
      bar={
        <>
          <Text kind="strong">Case Chat</Text>
          <Text kind="small" tone="dim">
            {held.length} messages • {unread.data ? `${unread.data} unread` : "All read"}
          </Text>
        </>
      }
      talk={talk}
      look={lookOf}
      input={{
        label: "Type a message...",
        max: 1000,
        left: (
          <IconButton icon="📎" label="Attach a picture" onPress={sendPicture} busy={busy} flush="left" />
        ),
      }}
    >
      {messages.loading ? <Loading text="Loading chat..." /> : null}
      <Failed load={messages} text="The messages could not be loaded." />
      {messages.data && !talk.messages.length ? (
        <Empty icon="💬" title="No messages yet" text="Start the conversation with your Yorva Zidezu Agent" />
      ) : null}
    </ChatScreen>
  );
}

interface Line extends Message {
  /** Not for one that is still on its way. */
  stored?: CaseChatMessage;
}

const lineOf = (stored: CaseChatMessage, userId: string): Line => ({
  id: stored._id,
  own: stored.sender_id === userId,
  text: stored.content,
  at: stored.timestamp,
  stored,
});

const lookOf = ({ own, stored, at }: Line) => {
  if (!stored) return {};
  const { message_type, content, file_url, sender_type, read_by = [] } = stored;
  const { label, tone } = roleOf(sender_type);
  return {
    ...(own
      ? { time: `${clockTime(at)} ${read_by.length > 1 ? "✓✓" : "✓"}` }
      : { icon: label[0], name: label, tone }),
    ...(message_type === "image" &&
      file_url && {
        text: undefined,
        picture: (
          <Image source={{ uri: urlOf(file_url) }} accessible aria-label={content} style={styles.picture} />
        ),
      }),
  };
};

const styles = StyleSheet.create({ picture: { width: 200, height: 150, borderRadius: radius.small } });
