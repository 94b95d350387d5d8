import { useEffect, useRef, useState } from "react";
import { isListening } from "@/domain/symptoms/danger";
import { emergenciesIn } from "@/domain/symptoms/firstWords";
import type { PastInteraction, TriageChatTurn } from "@/domain/teleconsultation";
import { showAlert } from "@/platform/alert";
import { playSound, stopSound } from "@/platform/player";
import type { Recorded } from "@/platform/recorder";
import { ask, detailOf } from "@/platform/request";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { ANSWERS_WITHIN, type Message, saidNow, useTalk } from "@/widgets/chat/useTalk";

export interface Line extends Message {
  /** It was spoken, or answers what was. */
  isVoice?: boolean;
  /** The address of its sound, where there is one. */
  sound?: string;
}

/** How a chat begins. */
export interface Opening {
  greeting: string;
  replies: readonly string[];
  isFollowUp: boolean;
  /** Who is seen again: they can be booked without a chat. */
  doctorId?: string;
}

const GREETING = `Hello! I'm your AI Zidezu Assistant. I'll ask you a few quick questions to understand your symptoms before connecting you with the right doctor.

What health issue are you experiencing today?`;

/** For something new, or for what follows a past visit. */
export const openingFor = (visit?: PastInteraction): Opening =>
  visit
    ? {
        greeting: `I see you're following up on a previous ${visit.typeLabel}. Could you tell me what's changed or what new symptoms you're experiencing?`,
        replies: [],
        isFollowUp: true,
        doctorId: visit.canBookFollowUp ? visit.doctorId : undefined,
      }
    : {
        greeting: GREETING,
        replies: ["Headache", "Fever", "Stomach pain", "Back pain", "Skin problem", "Other"],
        isFollowUp: false,
      };

const play = (sound: string) =>
  playSound(sound).catch((error) => console.error("Error playing audio:", error));

/** The talk with the assistant, typed and spoken, and what it has found out so far. */
export function useIntake(sessionId: string, opening = openingFor()) {
  const userId = useUserId();
  const [held] = useState<Line[]>(() => [saidNow("1", opening.greeting)]);
  const [known, setKnown] = useState<Partial<TriageChatTurn["answer"]>>({
    quickReplies: [...opening.replies],
  });
  const speaking = useWork();
  const { isShown } = speaking;
  /** Played again at a tap, for as long as the chat stands. */
  const recordings = useRef<Recorded[]>([]);
  useEffect(
    () => () => {
      stopSound();
      for (const recording of recordings.current) recording.forget();
    },
    [],
  );

  const fail = (sentence: string, error: unknown) => {
    const reason = detailOf(error, "");
    if (isShown()) showAlert("Error", [sentence, reason].filter(Boolean).join("\n"));
  };

  /** An answer without its sound can still be read. */
  const speechOf = async (text: string) => {
    try {
      const body = { text, sessionId, voice: "nova" } as const;
      const { audioBase64 } = await ask("POST /api/teleconsultation/voice/generate", { body });
      return `data:audio/mp3;base64,${audioBase64}`;
    } catch (error) {
      console.log("No speech for this answer:", error);
      return undefined;
    }
  };

  const talk = useTalk<Line>(held, {
    async answer(message, key, _, { isVoice }) {
      setKnown(({ quickReplies, ...rest }) => rest);
      const messageType = isVoice ? "voice" : "text";
      const symptoms = known.symptomsExtracted ?? [];
      try {
        const { response, ...found } = await ask("POST /api/teleconsultation/ai-chat", {
          body: { sessionId, userId, message, messageType, symptoms },
          key,
          timeout: ANSWERS_WITHIN,
        });
        const sound = isVoice ? await speechOf(response) : undefined;
        if (sound && isShown()) play(sound);
        setKnown((now) => ({ ...found, questionNumber: found.questionNumber ?? now.questionNumber }));
        return [{ ...saidNow(`${key}-answer`, response), isVoice, sound }];
      } catch (error) {
        // Where somebody is or may be in danger the chat says what to do: nothing may lie over that.
        if (isListening() && !emergenciesIn([message]).length)
          fail(
            isVoice ? "Failed to process voice note." : "Failed to send message. Please try again.",
            error,
          );
        throw error;
      }
    },
  });

  /** Sends a voice note, once `stop` has given it. */
  const hear = (stop: () => Promise<Recorded | undefined>) =>
    speaking.run(async () => {
      const recorded = await stop();
      if (!recorded) return;
      recordings.current.push(recorded);
      try {
        const { transcribedText } = await ask("POST /api/teleconsultation/voice/transcribe", {
          body: { sessionId, userId: userId ?? "", audio: recorded.file },
          asForm: true,
        });
        if (isShown()) talk.say(transcribedText, { isVoice: true, sound: recorded.address });
      } catch (error) {
        console.error("Error processing voice:", error);
        fail("Failed to process voice note.", error);
      }
    });

  return {
    talk: { ...talk, busy: talk.busy || speaking.busy },
    known,
    hear,
    play,
  };
}

export type Intake = ReturnType<typeof useIntake>;
