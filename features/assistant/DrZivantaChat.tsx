/*
 * Draws the conversation with the assistant behind a capability gate, and shows either the open
 * conversation or an earlier one opened for reading, with a sheet for choosing among the earlier
 * ones. Messages come from useAssistant; look turns what came with a message into chips and cards,
 * and a tap on them goes back through say as if it had been typed. A text that arrives in the
 * route's parameters takes the same path after a short wait, once the user is known and the
 * history is no longer loading.
 */
import { router } from "expo-router";
import { type ReactNode, useCallback, useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { call } from "@/platform/request";
import { space } from "@/platform/theme";
import { openFromOutside, useParams } from "@/services/navigation";
import { useWork } from "@/services/work";
import { ChatScreen } from "@/widgets/chat/ChatScreen";
import { Replies } from "@/widgets/kit/Replies";
import { Failed, Loading } from "@/widgets/kit/States";
import { CapabilityGate } from "@/widgets/score/CapabilityGate";
import { cardOf } from "./Cards";
import { Disclaimer, HeaderButton, Mark } from "./Header";
import { HistorySheet } from "./HistorySheet";
import { QUICK_ACTIONS } from "./quickActions";
import { type Line, useAssistant } from "./useAssistant";
import { type Viewed, ViewedSession } from "./ViewedSession";
import { Welcome } from "./Welcome";

/** How long a sentence waits that another screen has handed over: the person sees where they are first. */
const HANDED_OVER_AFTER = 1500;

/** The assistant that answers, finds and books. */
export const DrZivantaChat = () => (
  <CapabilityGate requiredScore={40} featureName="Dr. Zivanta AI">
    <Conversation />
  </CapabilityGate>
);

function Conversation() {
  const { user, history, talk } = useAssistant();
  const { messages, busy, say } = talk;
  const [choosing, setChoosing] = useState(false);
  // The earlier conversation being read, or undefined while the open one is on screen.
  const [viewed, setViewed] = useState<Viewed>();
  const { busy: starting, send } = useWork();
  // The user must be there first because the request for an answer reads user!._id. Waiting until
  // the history has stopped loading lets the sentence come after the earlier messages.
  useHandedOver(talk.handOver, !!user && !history.loading);

  const look = useCallback(
    (message: Line) => {
      // What is tapped in an earlier conversation is said in the open one, where the answer comes.
      const sayInSight = (text: string) => {
        // Leaving the earlier conversation comes with the saying, so the person sees the answer
        // arrive. In the open conversation viewed is already undefined and this changes nothing.
        setViewed(undefined);
        say(text);
      };
      return { children: partsOf(message, sayInSight) };
    },
    [say],
  );
  // The backend is told first. If that call fails, neither the history nor the talk is emptied,
  // and the conversation stays on screen as it was.
  const startNew = () =>
    send(
      async () => {
        await call("POST /api/dr-zivanta/new-chat", { body: { user_id: user!._id } });
        // An empty list, not undefined: useAssistant takes missing data to mean that the history
        // has not come yet, and would then fetch it again at the next answer.
        history.set([]);
        talk.clear();
      },
      () => "Could not start a new chat. Please try again.",
      "Error creating new chat:",
    );

  // This return must stay below the hooks, so that React meets the same hooks in the same order
  // whether or not an earlier conversation is open.
  if (viewed)
    return (
      <ViewedSession
        {...viewed}
        talk={talk}
        look={look}
        onBack={() => {
          setViewed(undefined);
          history.refresh();
        }}
      />
    );

  const last = messages.at(-1);
  // Only the last message offers replies, and only if it is not the person's own and no answer is
  // under way. With no messages, last is undefined and the result is an empty list, so the length
  // can be read below without a check.
  const replies = (!busy && !last?.own && last?.quick_replies) || [];
  return (
    <>
      <ChatScreen
        talk={talk}
        icon="🩺"
        typing="Dr. Zivanta is writing"
        look={look}
        mark={<Mark />}
        title="Dr. Zivanta"
        subtitle="AI Zidezu Assistant • Always online"
        right={
          <View style={styles.buttons}>
            <HeaderButton icon="📋" title="History" onPress={() => setChoosing(true)} />
            <HeaderButton
              icon="✨"
              title="New"
              onPress={startNew}
              busy={starting}
              disabled={busy || !messages.length}
            />
          </View>
        }
        bar={<Disclaimer />}
        input={{ label: "Ask Dr. Zivanta anything..." }}
        above={
          messages.length && !busy && !replies.length ? (
            <Replies
              strip
              hideLabel
              label="Quick actions"
              options={QUICK_ACTIONS.slice(0, 4).map(({ label }) => label)}
              onPress={(label) => say(queryOf(label))}
            />
          ) : null
        }
      >
        {history.loading && !messages.length ? <Loading text="Loading conversations..." /> : null}
        <Failed load={history} text="Your earlier messages could not be loaded." />
        {messages.length || history.loading ? null : <Welcome onAsk={(label) => say(queryOf(label))} />}
        {replies.length ? <Replies label="Tap to reply:" options={replies} onPress={say} /> : null}
      </ChatScreen>
      {choosing ? (
        <HistorySheet
          userId={user?._id}
          onClose={() => setChoosing(false)}
          onOpen={(opened) => {
            setChoosing(false);
            setViewed(opened);
          }}
        />
      ) : null}
    </>
  );
}

/**
 * The chip shows the label, but the query is what gets said: "💊 Drug Check" says "Check my
 * medication interactions". The label must come from QUICK_ACTIONS, as it does for both callers;
 * any other would throw here.
 */
const queryOf = (label: string) => QUICK_ACTIONS.find((action) => action.label === label)!.query;

/** Says what another screen has handed over, once for each opening, and not before the earlier messages are there. */
function useHandedOver(say: (text: string) => void, ready: boolean) {
  const { initialMessage } = useParams("initialMessage");
  // Keeps the time of the first render, since later renders leave the ref's value alone.
  const opened = useRef(Date.now());
  useEffect(() => {
    if (!ready || !initialMessage) return;
    // The wait counts from the opening, not from the moment all is ready. Ready after 400 ms, 1100
    // ms remain; ready after 2000 ms, the sum is negative and becomes 0, so the sentence is said
    // without further delay.
    const wait = Math.max(0, opened.current + HANDED_OVER_AFTER - Date.now());
    const timer = setTimeout(() => {
      say(initialMessage);
      // A page that is loaded anew must not say it again.
      router.setParams({ initialMessage: undefined });
    }, wait);
    // When say or another dependency changes before the time is up, the old timer goes and a new
    // one is set, so the sentence is not said twice. The new wait is shorter by the time already
    // gone. Leaving the screen cancels it too.
    return () => clearTimeout(timer);
  }, [ready, initialMessage, say]);
}

/** What stands below the words of an answer: ways on, and what was found or done. */
function partsOf(
  { suggested_actions = [], action_data = [] }: Line,
  say: (text: string) => void,
): ReactNode[] {
  // Replies hands back only the text that was tapped, so the route is found again by that text.
  // Two actions with the same icon and label become one chip, and the later route wins.
  const routes = new Map(suggested_actions.map(({ icon, label, route }) => [`${icon} ${label}`, route]));
  return [
    routes.size ? (
      <Replies
        key="ways"
        hideLabel
        label="Suggested"
        options={[...routes.keys()]}
        onPress={(label) => openFromOutside(routes.get(label))}
      />
    ) : null,
    ...action_data.map((card) => cardOf(card, say)),
  ];
}

const styles = StyleSheet.create({ buttons: { flexDirection: "row", gap: space.xs } });
