import { useCallback, useRef, useState } from "react";
import type { SymptomDiagnosis } from "@/domain/assistant";
import { emergenciesIn } from "@/domain/symptoms/firstWords";
import { newId } from "@/platform/id";
import { call } from "@/platform/request";
import { useParams } from "@/services/navigation";
import { useUserId } from "@/stores/auth";
import { ChatScreen } from "@/widgets/chat/ChatScreen";
import { ANSWERS_WITHIN, type Message, saidNow, useTalk } from "@/widgets/chat/useTalk";
import { PageHeader } from "@/widgets/frame/PageHeader";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Replies } from "@/widgets/kit/Replies";
import { DiagnosisCard } from "./DiagnosisCard";
import { openingFor, scriptedReply } from "./script";

interface Line extends Message {
  /** Answers to tap. */
  options?: readonly string[];
  diagnosis?: SymptomDiagnosis;
}

/** A few questions about a symptom or an operation, which end with whom to see. */
export function SymptomCheckerScreen() {
  const { symptomName, surgeryContext, category } = useParams(
    "symptomName",
    "surgeryContext",
    "category",
    "symptomId",
  );
  const user_id = useUserId() ?? null;
  const session_id = useRef(`symptom-${newId()}`).current;
  const [opening] = useState((): Line[] => {
    const { text, options } = openingFor(symptomName, surgeryContext);
    return [{ ...saidNow("1", text), options }];
  });

  const talk = useTalk<Line>(opening, {
    async answer(message, key, before) {
      const conversation_history = before.map(({ own, text }) => ({
        role: own ? ("user" as const) : ("assistant" as const),
        content: text,
      }));
      const said = [...before.flatMap(({ own, text }) => (own ? text : [])), message];
      const body = {
        session_id,
        user_id,
        message,
        symptom_context: symptomName ?? surgeryContext ?? null,
        category: category ?? null,
        conversation_history,
      };
      const reply = await call("POST /api/symptom-checker/analyze", {
        body,
        key,
        timeout: ANSWERS_WITHIN,
      }).catch((error) => {
        console.error("Error sending message:", error);
        return scriptedReply(said, before.length, symptomName, category);
      });
      const { message: text, options, diagnosis } = reply;
      const urgent = emergenciesIn([symptomName ?? "", ...said]).length > 0;
      return [{ ...saidNow(`${key}-answer`, text), options, diagnosis, urgent }];
    },
  });
  const { say, busy, messages } = talk;
  // Beside first aid nobody is to book a doctor for later.
  const newest = messages.at(-1)?.urgent ? undefined : messages.findLast(({ diagnosis }) => diagnosis)?.id;
  const look = useCallback(
    ({ id, options, diagnosis }: Line) => ({
      below: diagnosis && id === newest ? <DiagnosisCard diagnosis={diagnosis} /> : null,
      children: options?.length ? (
        <Replies hideLabel label="Answers" options={options} onPress={say} disabled={busy} />
      ) : undefined,
    }),
    [say, busy, newest],
  );

  return (
    <ChatScreen
      talk={talk}
      icon="🤖"
      typing="Dr. Zivanta is analyzing..."
      look={look}
      about={symptomName}
      header={<PageHeader title="AI Zidezu Information Assistant" />}
      before={
        <Card
          icon="🤖"
          title="Dr. Zivanta AI"
          subtitle="Your AI Zidezu Assistant"
          right={<Badge tone="good" text="🟢 Online" />}
        />
      }
      input={{ label: "Describe your symptoms...", manyLines: true }}
    />
  );
}
