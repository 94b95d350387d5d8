/*
 * Lays out a single visit in a sheet, from date and doctor down to the follow-up. It keeps no
 * state: the caller decides which visit is shown and takes the sheet away on onClose. Symptoms,
 * diagnosis, treatment, medications and notes keep their heading even when empty, with a dim line
 * in place of the content, while the summary, comorbidities and follow-up are left out altogether.
 */
import type { PatientConsultation } from "@/domain/consultation";
import { dayText } from "@/domain/date";
import { Notice } from "@/widgets/kit/Notice";
import { Row } from "@/widgets/kit/Row";
import { Section } from "@/widgets/kit/Section";
import { Sheet } from "@/widgets/kit/Sheet";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";
import { NO_DIAGNOSIS } from "./ConsultationCard";

interface Props {
  consultation: PatientConsultation;
  onClose: () => void;
}

/**
 * Stands in for a missing value. Diagnosis and notes pass a text of their own, the others take the
 * default.
 */
const Unknown = ({ text = "Nothing noted" }: { text?: string }) => <Text tone="dim">{text}</Text>;

/** All that is known of one visit. */
export const ConsultationSheet = ({ consultation, onClose }: Props) => {
  // Comorbidities may be absent and then count as an empty list. Symptoms and medications have no
  // such default, so a visit has to bring both as lists, even if empty.
  const {
    date,
    doctorName,
    facilityName,
    diagnosis,
    symptoms,
    comorbidities = [],
    followUpDate,
  } = consultation;
  const { treatment, medications, notes, aiSummary } = consultation;
  // The raw date is the fallback where dayText gives none. An empty facility is filtered out
  // before the join, so the subtitle is then the doctor's line alone, without a line break after
  // it.
  return (
    <Sheet title="Consultation Details" onClose={onClose}>
      <Row
        title={dayText(date) ?? date}
        subtitle={[`👨‍⚕️ ${doctorName}`, facilityName && `🏥 ${facilityName}`].filter(Boolean).join("\n")}
      />
      {aiSummary ? <Notice title="🤖 AI Summary" text={aiSummary} /> : null}
      <Section title="🩺 Symptoms">
        {symptoms.length ? <Tags tone="action" words={symptoms} /> : <Unknown />}
      </Section>
      <Section title="📋 Diagnosis">
        {diagnosis ? <Text>{diagnosis}</Text> : <Unknown text={NO_DIAGNOSIS} />}
      </Section>
      {comorbidities.length ? (
        <Section title="⚠️ Comorbidities">
          <Tags tone="care" words={comorbidities} />
        </Section>
      ) : null}
      <Section title="🩹 Treatment">{treatment ? <Text>{treatment}</Text> : <Unknown />}</Section>
      <Section title="💊 Medications">
        {medications.length ? medications.map((line) => <Text key={line}>• {line}</Text>) : <Unknown />}
      </Section>
      <Section title="📝 Doctor's Notes">
        {notes ? (
          <Text>{notes}</Text>
        ) : (
          <Unknown text="The doctor has shared none. You can ask for them in your consultation records." />
        )}
      </Section>
      {followUpDate ? (
        <Notice icon="📅" tone="good" title="Next Follow-up" text={dayText(followUpDate)} />
      ) : null}
    </Sheet>
  );
};
