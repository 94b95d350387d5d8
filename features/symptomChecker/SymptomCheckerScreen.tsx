import { useCallback, useRef, useState } from "react";
import type { SymptomDiagnosis } from "@/domain/assistant";
import { newId } from "@/platform/id";
import { call } from "@/platform/request";
import { useParams } from "@/services/navigation";
import { useUserId } from "@/stores/auth";
import { ChatScreen } from "@/widgets/chat/ChatScreen";
import { ANSWERS_WITHIN, type Message, saidNow, useTalk } from "@/widgets/chat/useTalk";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Replies } from "@/widgets/kit/Replies";
import { PageHeader } from "@/widgets/PageHeader";
import { DiagnosisCard } from "./DiagnosisCard";
import { openingFor, scriptedReply } from "./script";

interface Line extends Message {
  /** Answers to tap. */
  options?: readonly string[];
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
  const [diagnosis, setDiagnosis] = useState<SymptomDiagnosis>();

  const talk = useTalk<Line>(opening, {
    async answer(message, key, before) {
      const conversation_history = before.map(({ own, text }) => ({
        role: own ? ("user" as const) : ("assistant" as const),
        content: text,
      }));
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
        const said = before.flatMap(({ own, text }) => (own ? text : []));
        return scriptedReply([...said, message], before.length, symptomName, category);
      });
      if (reply.diagnosis) setDiagnosis(reply.diagnosis);
      return [{ ...saidNow(`${key}-answer`, reply.message), options: reply.options }];
    },
  });
  const { say, busy } = talk;
  const look = useCallback(
    ({ options }: Line) => ({
      children: options?.length ? (
        <Replies hideLabel label="Answers" options={options} onPress={say} disabled={busy} />
      ) : undefined,
    }),
    [say, busy],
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
    >
      {diagnosis ? <DiagnosisCard diagnosis={diagnosis} /> : null}
    </ChatScreen>
  );
}
