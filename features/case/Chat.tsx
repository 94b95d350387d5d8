import { Fragment, useState } from "react";
import { Image, StyleSheet } from "react-native";
import type { MessageContent } from "@/domain/api/chat";
import type { CaseChatMessage } from "@/domain/emergency";
import { showAlert } from "@/platform/alert";
import { pickPhoto } from "@/platform/photos";
import { urlOf } from "@/platform/request";
import { radius } from "@/platform/theme";
import { keyOf, useAnswer, useLoad } from "@/services/load";
import { useWork } from "@/services/work";
import { Bubble, Day } from "@/widgets/kit/Bubble";
import { ChatInput } from "@/widgets/kit/ChatInput";
import { IconButton } from "@/widgets/kit/IconButton";
import { Screen } from "@/widgets/kit/Screen";
import { Empty, Loading } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { loadMessages, sendMessage } from "./calls";
import { byDay, roleOf } from "./chatRules";
import { clockTime } from "./times";

const POLL = 5000;

interface Props {
  /** The support case at the hospital, not the emergency. */
  supportId: string;
  userId: string;
  title: string;
  onClose: () => void;
}

/** Patient, family and the hospital's agent in one conversation. */
export function Chat({ supportId, userId, title, onClose }: Props) {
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
  const [text, setText] = useState("");
  const [sending, setSending] = useState(false);
  const [unsent, setUnsent] = useState(false);
  const { keyFor } = useWork();
  const held = messages.data ?? [];

  const send = async (message: MessageContent) => {
    setSending(true);
    setUnsent(false);
    try {
      // Sent again after its answer was lost, a message stands there once; the same words may well be said twice.
      await sendMessage(supportId, userId, message, keyFor({ message, after: held.length }));
      messages.reload();
      return true;
    } catch (error) {
      console.error("Error sending message:", error);
      setUnsent(true);
      return false;
    } finally {
      setSending(false);
    }
  };

  const sendText = async () => {
    const sent = await send({ message_type: "text", content: text.trim() });
    // What was typed while it was on its way stays.
    if (sent) setText((now) => (now === text ? "" : now));
  };

  const sendPicture = async () => {
    try {
      const photo = await pickPhoto({ edit: true });
      if (photo) await send({ message_type: "image", content: "Shared an image", file_url: photo.uri });
    } catch (error) {
      showAlert("Error", (error as Error).message);
    }
  };

  return (
    <Screen
      live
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
      footer={
        <>
          {unsent ? (
            <Text role="alert" kind="small" tone="emergency">
              This was not sent. Please try again.
            </Text>
          ) : null}
          <ChatInput
            label="Type a message..."
            max={1000}
            value={text}
            onChange={setText}
            onSend={sendText}
            busy={sending}
            left={<IconButton icon="📎" label="Attach a picture" onPress={sendPicture} flush="left" />}
          />
        </>
      }
    >
      {messages.loading ? <Loading text="Loading chat..." /> : null}
      {messages.data?.length === 0 ? (
        <Empty icon="💬" title="No messages yet" text="Start the conversation with your Yorva Zidezu Agent" />
      ) : null}
      {byDay(held).map(({ day, messages }) => (
        <Fragment key={day}>
          <Day text={day} />
          {messages.map((message) => (
            <Message key={message._id} message={message} own={message.sender_id === userId} />
          ))}
        </Fragment>
      ))}
    </Screen>
  );
}

const Message = ({ message, own }: { message: CaseChatMessage; own: boolean }) => {
  const { message_type, content, file_url, sender_type, timestamp, read_by = [] } = message;
  const { label, tone } = roleOf(sender_type);
  const picture = message_type === "image" && file_url;
  const read = read_by.length > 1 ? " ✓✓" : " ✓";
  return (
    <Bubble
      own={own}
      icon={own ? undefined : label[0]}
      name={own ? undefined : label}
      tone={tone}
      picture={
        picture ? (
          <Image source={{ uri: urlOf(picture) }} accessible aria-label={content} style={styles.picture} />
        ) : null
      }
      text={picture ? undefined : content}
      time={`${clockTime(timestamp)}${own ? read : ""}`}
    />
  );
};

const styles = StyleSheet.create({ picture: { width: 200, height: 150, borderRadius: radius.small } });
