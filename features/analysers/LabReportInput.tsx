import { useState } from "react";
import { LONGEST_REPORT, SAMPLE_REPORTS } from "@/domain/labReport";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Field } from "@/widgets/kit/Field";
import { Grid } from "@/widgets/kit/Grid";
import { Hero } from "@/widgets/kit/Hero";
import { Section } from "@/widgets/kit/Section";
import { Tile } from "@/widgets/kit/Tile";

const EXAMPLE = `Paste your lab report here or type values like:

Hemoglobin: 14.5 g/dL
WBC: 6,500 /µL
RBC: 4.8 million/µL
Platelets: 250,000 /µL
Fasting Glucose: 110 mg/dL
Total Cholesterol: 220 mg/dL
Creatinine: 1.1 mg/dL`;

export interface TypedReport {
  name: string;
  text: string;
}

interface Props {
  report: TypedReport;
  onChange: (changes: Partial<TypedReport>) => void;
  onPhoto: (camera: boolean) => void;
  onAnalyze: () => void;
}

/** A lab report is photographed, or its values are typed. */
export function LabReportInput({ report, onChange, onPhoto, onAnalyze }: Props) {
  const [isTyping, setTyping] = useState(!!report.text);
  const cancel = () => {
    onChange({ text: "" });
    setTyping(false);
  };
  return (
    <>
      <Hero
        icon="🔬"
        title="Lab Report Analyzer"
        text="Upload or type your lab report and our AI will analyze every value, flag abnormalities, and explain results in simple terms."
      />
      <Field
        label="Report Name (optional)"
        placeholder="e.g., Annual Blood Work, CBC Test"
        maxLength={200}
        value={report.name}
        onChange={(name) => onChange({ name })}
      />
      {isTyping ? (
        <>
          <Field
            label="Paste or Type Lab Report"
            maxLength={LONGEST_REPORT}
            placeholder={EXAMPLE}
            multiline
            numberOfLines={12}
            value={report.text}
            onChange={(text) => onChange({ text })}
          />
          <Grid columns={2}>
            <Button kind="outline" title="Cancel" onPress={cancel} />
            <Button title="🔬 Analyze Report" disabled={!report.text.trim()} onPress={onAnalyze} />
          </Grid>
        </>
      ) : (
        <>
          <Grid columns={2}>
            <Tile
              icon="📷"
              title="Take Photo"
              subtitle="Snap a picture of your lab report"
              onPress={() => onPhoto(true)}
            />
            <Tile
              icon="🖼️"
              title="From Gallery"
              subtitle="Pick an existing photo"
              onPress={() => onPhoto(false)}
            />
          </Grid>
          <Card
            icon="📝"
            title="Type or Paste Values"
            subtitle="Enter your lab report text manually"
            onPress={() => setTyping(true)}
          />
        </>
      )}
      <Section title="📋 Try a Sample Report">
        {SAMPLE_REPORTS.map(({ icon, title, description, name, text }) => (
          <Card
            key={title}
            icon={icon}
            title={title}
            subtitle={description}
            onPress={() => {
              setTyping(true);
              onChange({ name, text });
            }}
          />
        ))}
      </Section>
    </>
  );
}
