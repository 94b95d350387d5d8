import { useRef, useState } from "react";
import { Image, ScrollView, StyleSheet, TextInput, View } from "react-native";
import type { MessageContent } from "@/domain/api/chat";
import type { CaseChatMessage } from "@/domain/emergency";
import { showAlert } from "@/platform/alert";
import { useKeyScroll } from "@/platform/keyScroll";
import { pickPhoto } from "@/platform/photos";
import { urlOf } from "@/platform/request";
import { useNarrow } from "@/platform/room";
import { grown } from "@/platform/textScale";
import { color, fontSize, radius, space, touchSize } from "@/platform/theme";
import { keyOf, useAnswer, useLoad } from "@/services/load";
import { useWork } from "@/services/work";
import { IconButton } from "@/widgets/kit/IconButton";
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
}

/** Patient, family and the hospital's agent in one conversation. */
export function Chat({ supportId, userId }: Props) {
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
  const list = useRef<ScrollView>(null);
  useKeyScroll(list);
  const narrow = useNarrow();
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

  if (messages.loading) return <Loading text="Loading chat..." />;
  const input = (
    <TextInput
      accessibilityLabel="Message"
      placeholder="Type a message..."
      placeholderTextColor={color.dim}
      multiline
      maxLength={1000}
      value={text}
      onChangeText={setText}
      style={grown([styles.input, narrow && styles.wholeLine])}
    />
  );
  return (
    <View style={styles.chat}>
      <View style={styles.top}>
        <Text kind="strong">Case Chat</Text>
        <Text kind="small" tone="dim">
          {held.length} messages • {unread.data ? `${unread.data} unread` : "All read"}
        </Text>
      </View>

      <ScrollView
        ref={list}
        aria-live="polite"
        onContentSizeChange={() => list.current?.scrollToEnd({ animated: true })}
        contentContainerStyle={styles.messages}
        style={styles.chat}
      >
        {held.length ? null : (
          <Empty
            icon="💬"
            title="No messages yet"
            text="Start the conversation with your Yorva Zidezu Agent"
          />
        )}
        {byDay(held).map(({ day, messages }) => (
          <View key={day} style={styles.day}>
            <Text kind="tiny" tone="dim" center>
              {day}
            </Text>
            {messages.map((message) => (
              <Message key={message._id} message={message} own={message.sender_id === userId} />
            ))}
          </View>
        ))}
      </ScrollView>

      {unsent ? (
        <Text role="alert" kind="small" tone="emergency" style={styles.unsent}>
          This was not sent. Please try again.
        </Text>
      ) : null}
      <View style={styles.foot}>
        {narrow ? input : null}
        <IconButton icon="📎" label="Attach a picture" onPress={sendPicture} />
        {narrow ? null : input}
        <IconButton
          quiet
          icon="➤"
          label="Send"
          busy={sending}
          disabled={!text.trim()}
          onPress={sendText}
          tone="onColor"
          style={styles.send}
        />
      </View>
    </View>
  );
}

const Message = ({ message, own }: { message: CaseChatMessage; own: boolean }) => {
  const { message_type, content, file_url, sender_type, timestamp, read_by = [] } = message;
  const role = roleOf(sender_type);
  const tone = own ? "onColor" : "ink";
  return (
    <View style={[styles.line, own && styles.ownLine]}>
      {own ? null : (
        <View aria-hidden style={[styles.avatar, { backgroundColor: role.tint }]}>
          <Text kind="label" tone="onColor">
            {role.label[0]}
          </Text>
        </View>
      )}
      <View style={[styles.bubble, own && styles.own]}>
        {own ? null : (
          <Text kind="tiny" style={{ color: role.tint, fontWeight: "700" }}>
            {role.label}
          </Text>
        )}
        {message_type === "image" && file_url ? (
          <Image source={{ uri: urlOf(file_url) }} accessibilityLabel={content} style={styles.picture} />
        ) : (
          <Text tone={tone}>{content}</Text>
        )}
        <Text kind="tiny" tone={own ? "onColor" : "dim"} style={styles.time}>
          {clockTime(timestamp)}
          {own ? (read_by.length > 1 ? " ✓✓" : " ✓") : ""}
        </Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  chat: { flex: 1 },
  top: { padding: space.m, paddingHorizontal: space.l, borderBottomWidth: 1, borderColor: color.line },
  messages: { gap: space.l, padding: space.l },
  day: { gap: space.m },
  line: { flexDirection: "row", alignItems: "flex-start", gap: space.s, maxWidth: "85%" },
  ownLine: { alignSelf: "flex-end" },
  avatar: {
    width: 32,
    height: 32,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
  },
  bubble: {
    flexShrink: 1,
    gap: 2,
    padding: space.m,
    borderRadius: radius.card,
    borderWidth: 1,
    borderColor: color.line,
    backgroundColor: color.card,
  },
  own: { borderColor: color.action, backgroundColor: color.action },
  picture: { width: 200, height: 150, borderRadius: radius.small },
  time: { textAlign: "right" },
  unsent: { paddingHorizontal: space.l, paddingVertical: space.s },
  foot: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "flex-end",
    justifyContent: "space-between",
    gap: space.s,
    padding: space.s,
    borderTopWidth: 1,
    borderColor: color.line,
    backgroundColor: color.card,
  },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: touchSize,
    maxHeight: 120,
    paddingHorizontal: space.m,
    paddingVertical: space.m,
    borderWidth: 1.5,
    borderColor: color.line,
    borderRadius: radius.card,
    fontSize: fontSize.body,
    color: color.ink,
  },
  wholeLine: { flexBasis: "100%" },
  send: { borderRadius: radius.round, backgroundColor: color.action },
});
