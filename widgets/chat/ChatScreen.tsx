import {
  type ComponentProps,
  Fragment,
  memo,
  type ReactNode,
  type Ref,
  startTransition,
  useEffect,
  useMemo,
  useRef,
  useState,
} from "react";
import type { View } from "react-native";
import { clockTime, dayName } from "@/domain/date";
import { DANGERS, emergenciesIn, IN_DANGER } from "@/domain/symptoms/firstWords";
import { useNarrow } from "@/platform/room";
import { Bubble, Day, Typing } from "@/widgets/kit/Bubble";
import { ChatInput } from "@/widgets/kit/ChatInput";
import { Replies } from "@/widgets/kit/Replies";
import { Screen } from "@/widgets/kit/Screen";
import { useSight } from "@/widgets/kit/Scroller";
import { HelpButtons } from "@/widgets/sos/HelpButtons";
import { useListening } from "@/widgets/sos/useListening";
import type { Message, Talk } from "./useTalk";

/** So many messages are drawn at first, and twice as many each time that somebody has scrolled up through them. */
const PAGE = 30;

interface Look extends Partial<ComponentProps<typeof Bubble>> {
  /** What came with the message, as wide as the page. */
  below?: ReactNode;
}

interface ListProps<Said extends Message> {
  /** An emoji for who answers. */
  icon?: string;
  /** What a message has besides its text. The same function each time, so that only new messages are drawn. */
  look?: (message: Said) => Look;
}

interface Props<Said extends Message>
  extends Omit<ComponentProps<typeof Screen>, "live" | "footer" | "scroll">,
    ListProps<Said> {
  talk: Talk<Said>;
  /** Says that an answer is on its way, to the ear; with dots at its end also to the eye. Without it nothing does. */
  typing?: string;
  /** What the person came with, if that may be an emergency already. */
  about?: string;
  /** Before the first message. */
  before?: ReactNode;
  /** After the last one, such as answers to tap. */
  children?: ReactNode;
  /** Above the field. */
  above?: ReactNode;
  input?: Pick<
    ComponentProps<typeof ChatInput>,
    "label" | "max" | "left" | "manyLines" | "waits" | "onRecord" | "recording"
  >;
  /** Below the field. */
  note?: ReactNode;
  /** In place of the field, where a conversation is only read. */
  footer?: ReactNode;
}

/** Every conversation of the app: its messages, what is being answered, and where one writes. */
export function ChatScreen<Said extends Message>({
  talk,
  icon,
  look,
  typing,
  about = "",
  before,
  children,
  above,
  input,
  note,
  footer,
  ...screen
}: Props<Said>) {
  const { messages, busy, text } = talk;
  // What is typed while an answer is awaited cannot be sent yet, and may not wait.
  const unsent = busy ? text : "";
  const isListening = useListening();
  const wasInDanger = useMemo(
    () => !!messages.at(-1)?.urgent || (isListening && speaksOfDanger(messages, about)),
    [isListening, messages, about],
  );
  const inDanger = (wasInDanger || emergenciesIn([unsent]).length > 0) && !talk.atHospital;
  // Also where a conversation shows nothing else to tap
  const asks = !!messages.at(-1)?.text.includes(IN_DANGER);
  const newest = useRef<View>(null);
  const narrow = useNarrow();
  const dangers =
    asks && !busy ? (
      <Replies hideLabel label="Danger now" options={Object.keys(DANGERS)} onPress={talk.say} />
    ) : null;
  return (
    <Screen
      {...screen}
      newest={newest}
      live={`${messages.at(-1)?.id} ${busy}`}
      footer={
        input ? (
          <>
            {narrow ? null : dangers}
            {inDanger || asks ? <HelpButtons /> : null}
            {above}
            <ChatInput
              {...input}
              value={text}
              onChange={talk.setText}
              onSend={() => talk.say(text.trim())}
              busy={busy}
            />
            {note}
          </>
        ) : (
          footer
        )
      }
    >
      {before}
      <Messages messages={messages} icon={icon} look={look} onRetry={talk.again} newest={newest} />
      {/* Magnified, they would push 112 out of sight. */}
      {narrow ? dangers : null}
      {busy && typing && icon ? <Typing icon={icon} label={typing} shown={typing.endsWith("...")} /> : null}
      {children}
    </Screen>
  );
}

const hour = 3_600_000;

/** Help stands beside the field with or without an answer, also where there is no network. */
const speaksOfDanger = (messages: readonly Message[], about: string) => {
  const lately = messages.filter(({ own, at }) => own && Date.now() - Date.parse(at) < hour);
  return emergenciesIn([about, ...lately.map(({ text }) => text)]).length > 0;
};

interface MessagesProps<Said extends Message> extends ListProps<Said> {
  messages: readonly Said[];
  onRetry: (message: Said) => void;
  /** Is given what was answered last. */
  newest: Ref<View>;
}

function AllMessages<Said extends Message>({ messages, newest, ...line }: MessagesProps<Said>): ReactNode {
  const watch = useSight();
  const [count, setCount] = useState(PAGE);
  const hidden = Math.max(0, messages.length - count);
  useEffect(
    () =>
      watch(({ top, height }) => {
        if (hidden && height && top < 2 * height) startTransition(() => setCount((now) => 2 * now));
      }),
    [watch, hidden],
  );
  const answer = messages.findLastIndex(({ own }) => own) + 1 - hidden;
  return messages.slice(hidden).map((message, at) => {
    const day = dayName(message.at);
    return (
      <Fragment key={message.id}>
        {!day || day === dayName(messages[hidden + at - 1]?.at) ? null : <Day text={day} />}
        <Line ref={at === answer ? newest : undefined} message={message} {...line} />
      </Fragment>
    );
  });
}
const Messages = memo(AllMessages) as typeof AllMessages;

interface LineProps<Said extends Message> extends ListProps<Said>, Pick<MessagesProps<Said>, "onRetry"> {
  message: Said;
  ref?: Ref<View>;
}

function OneLine<Said extends Message>({ message, icon, look, onRetry, ref }: LineProps<Said>): ReactNode {
  const { own, text, at, urgent, failed } = message;
  const { below, ...bubble } = look?.(message) ?? {};
  return (
    <>
      <Bubble
        ref={ref}
        own={own}
        icon={own ? undefined : icon}
        text={text}
        time={clockTime(at)}
        urgent={urgent}
        onRetry={failed ? () => onRetry(message) : undefined}
        {...bubble}
      />
      {below}
    </>
  );
}
const Line = memo(OneLine) as typeof OneLine;
