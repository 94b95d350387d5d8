/*
 * Shows one kept record as a tinted card that folds. The record's type picks the title and
 * colours, and the details below the heading appear one by one, each only if the record has it.
 * Whether a card is open is its own state, so folding one leaves the others alone.
 */
import { useState } from "react";
import type { ConsultationEHR } from "@/domain/consultation";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Press } from "@/widgets/kit/Press";
import { Row } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";

/**
 * The keys are the values of ehr_type. A further type needs an entry here, or taking the title and
 * colours from it throws.
 */
const LOOKS = {
  patient: { title: "📋 My Consultation Notes", tint: "#EFF6FF", edge: "#3B82F6" },
  doctor: { title: "🩺 Doctor's Clinical Notes", tint: "#F0FDF4", edge: "#10B981" },
};

/** What is kept of one visit: by the patient in blue, by the doctor in green. */
export function EHRSummaryCard({ ehr }: { ehr: ConsultationEHR }) {
  // Starts open, and starts so again whenever the card is mounted anew, as the choice is stored
  // nowhere else.
  const [open, setOpen] = useState(true);
  const { title, tint, edge } = LOOKS[ehr.ehr_type];
  // The summary is asked for in two steps below, since the object may be missing or its text
  // empty. The transcription is cut to five lines on screen, and of the audio only the fact that
  // it is stored is told.
  const { consultation_date, doctor_name, ai_summary, transcription, audio_stored } = ehr;
  return (
    <Card edge={edge} style={{ backgroundColor: tint }}>
      <Press aria-expanded={open} onPress={() => setOpen(!open)}>
        <Row title={title} subtitle={consultation_date} right={open ? "▼" : "▶"} />
      </Press>
      {open ? (
        <>
          {doctor_name ? <Fact label="Doctor:" value={doctor_name} /> : null}
          {ai_summary?.summary ? (
            <>
              <Badge tone="action" text="🤖 AI Summary" />
              <Text>{ai_summary.summary}</Text>
            </>
          ) : null}
          {transcription ? (
            <>
              <Text kind="label">📝 Original Transcription</Text>
              <Text kind="small" numberOfLines={5}>
                {transcription}
              </Text>
            </>
          ) : null}
          {audio_stored ? (
            <Text kind="small" tone="dim">
              🔊 Audio recording stored
            </Text>
          ) : null}
        </>
      ) : null}
    </Card>
  );
}
