import type { ReactNode } from "react";
import { StyleSheet, TextInput, View } from "react-native";
import { useNarrow } from "@/platform/room";
import { grown } from "@/platform/textScale";
import { color, fontSize, radius, space, touchSize } from "@/platform/theme";
import { IconButton } from "./IconButton";

interface Props {
  /** What a screen reader says of the field; also what it shows while it is empty. */
  label: string;
  value: string;
  onChange: (text: string) => void;
  onSend: () => void;
  /** An answer is awaited: no more can be sent. */
  busy?: boolean;
  /** Nor typed. */
  waits?: boolean;
  /** Starts and ends a recording; stands in place of sending while nothing is typed. */
  onRecord?: () => void;
  recording?: boolean;
  max?: number;
  /** Where people write several lines: the return key adds one, and sends nothing. */
  manyLines?: boolean;
  /** Before the field, such as a button that adds a picture. */
  left?: ReactNode;
}

/** Where a message is written; it grows with it. */
export function ChatInput({
  label,
  value,
  onChange,
  onSend,
  busy,
  waits,
  onRecord,
  recording,
  max = 500,
  manyLines,
  left,
}: Props) {
  const narrow = useNarrow();
  const typed = !!value.trim();
  const speaks = onRecord && !typed;
  const input = (
    <TextInput
      accessibilityLabel={label}
      placeholder={recording ? "Recording..." : narrow ? "Message" : label}
      placeholderTextColor={color.dim}
      multiline
      numberOfLines={1}
      maxLength={max}
      value={value}
      onChangeText={onChange}
      readOnly={recording || (waits && busy)}
      enterKeyHint={manyLines ? "enter" : "send"}
      submitBehavior={manyLines ? "newline" : "submit"}
      blurOnSubmit={!manyLines}
      onSubmitEditing={() => !manyLines && typed && !busy && onSend()}
      style={grown([styles.input, narrow && styles.wholeLine, growing])}
    />
  );
  return (
    <View style={styles.row}>
      {narrow ? input : null}
      {left}
      {narrow ? null : input}
      {speaks ? (
        <IconButton
          quiet
          icon={recording ? "■" : "🎤"}
          label={recording ? "Stop recording" : "Record a message"}
          tone={recording ? "onColor" : "ink"}
          disabled={busy}
          onPress={onRecord}
          style={[styles.button, recording ? styles.recording : styles.record]}
        />
      ) : (
        <IconButton
          quiet
          icon="➤"
          label="Send"
          tone={typed ? "onColor" : "dim"}
          busy={busy}
          disabled={!typed}
          onPress={onSend}
          style={[styles.button, typed ? styles.send : styles.off]}
        />
      )}
    </View>
  );
}

/** A phone's field grows by itself, a browser's needs to be told. */
const growing = { fieldSizing: "content" } as object;

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "flex-end",
    justifyContent: "space-between",
    gap: space.s,
  },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: touchSize,
    maxHeight: 140,
    paddingHorizontal: space.m + 2,
    paddingVertical: space.m,
    borderWidth: 1,
    borderColor: color.edge,
    borderRadius: radius.sheet,
    backgroundColor: color.card,
    fontSize: fontSize.body,
    lineHeight: 22,
    color: color.ink,
  },
  wholeLine: { flexBasis: "100%" },
  button: { borderRadius: radius.round },
  send: { backgroundColor: color.action },
  off: { backgroundColor: color.line, opacity: 1 },
  record: { backgroundColor: color.actionTint },
  recording: { backgroundColor: color.emergency },
});
