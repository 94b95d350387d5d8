/*
 * Lists a person's past visits under three totals and opens one of them in a sheet when it is
 * pressed. Data takes one of three ways: a loading screen, the person's own visits, or, when
 * loading fails, the examples under a notice that says so and offers another try. Totals and cards
 * are drawn from the same list, so the figures always fit what is shown below them.
 */
import { useState } from "react";
import type { PatientConsultation } from "@/domain/consultation";
import { useAnswer } from "@/services/load";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { Notice } from "@/widgets/kit/Notice";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Empty, Loading } from "@/widgets/kit/States";
import { ConsultationCard } from "./ConsultationCard";
import { ConsultationSheet } from "./ConsultationSheet";
import { SAMPLE_CONSULTATIONS } from "./samples";

/** The visits to doctors that a person has behind them. */
export function ConsultationsScreen() {
  const consultations = useAnswer(
    "GET /api/patient/consultations/:userId",
    { userId: useUserId() },
    { take: "consultations", doing: "fetching consultations" },
  );
  // Holds the visit itself and not its id, so the open sheet does not depend on the list still
  // containing it after another load.
  const [opened, setOpened] = useState<PatientConsultation>();
  // Returns only after all hooks have run, as React needs the same hooks in the same order on each
  // render.
  if (consultations.loading)
    return (
      <Screen title="My Consultations">
        <Loading text="Loading consultations..." />
      </Screen>
    );
  // Examples replace the list only on failure. A successful answer without visits stays empty and
  // leads to the "No Consultations Yet" text, so a new patient is not shown someone else's
  // history.
  const list = consultations.failed ? SAMPLE_CONSULTATIONS : (consultations.data ?? []);
  // Counts each text once and skips empty ones. The three examples give 2 doctors and 1 facility,
  // since one doctor appears twice and the facility is the same throughout. Names are compared
  // letter by letter, so two spellings count as two.
  const different = (texts: string[]) => new Set(texts.filter(Boolean)).size;
  // The button shows the renewed try through refreshing, while the notice and the examples stay in
  // place until loading has succeeded.
  return (
    <Screen title="My Consultations">
      {consultations.failed ? (
        <Notice
          tone="care"
          icon="⚠️"
          title="These are examples"
          text="Your own consultations could not be loaded."
          right={
            <Button
              small
              kind="outline"
              title="Try Again"
              onPress={consultations.reload}
              busy={consultations.refreshing}
            />
          }
        />
      ) : null}
      <Card>
        <Figures
          figures={[
            { value: list.length, label: "Total Visits" },
            { value: different(list.map(({ doctorName }) => doctorName)), label: "Doctors" },
            { value: different(list.map(({ facilityName }) => facilityName)), label: "Facilities" },
          ]}
        />
      </Card>
      <Section title="📋 Medical History">
        {list.length ? (
          list.map((consultation) => (
            <ConsultationCard
              key={consultation._id}
              consultation={consultation}
              onPress={() => setOpened(consultation)}
            />
          ))
        ) : (
          <Empty
            icon="📋"
            title="No Consultations Yet"
            text="Your medical consultation history will appear here after your first doctor visit."
          />
        )}
      </Section>
      {opened ? <ConsultationSheet consultation={opened} onClose={() => setOpened(undefined)} /> : null}
    </Screen>
  );
}
