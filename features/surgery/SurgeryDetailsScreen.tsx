import { router } from "expo-router";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { surgeryDetail } from "@/domain/procedures";
import { SURGERY_ADVICE } from "@/domain/surgeryAdvice";
import { useParams } from "@/services/navigation";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { CARD_EDGE, Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Grid } from "@/widgets/kit/Grid";
import { Hero } from "@/widgets/kit/Hero";
import { Notice } from "@/widgets/kit/Notice";
import { Point } from "@/widgets/kit/Paragraphs";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Steps } from "@/widgets/kit/Steps";
import { Text } from "@/widgets/kit/Text";
import { wordWidth } from "@/widgets/kit/wordWidth";
import { HelpNow } from "@/widgets/sos/HelpNow";

/** What one planned operation involves, and the two ways on: a talk about it, and a surgeon. */
export function SurgeryDetailsScreen() {
  const {
    id = "",
    name = "",
    category = "",
    specialist = "",
  } = useParams("id", "name", "category", "specialist");
  const [opened, setOpened] = useState<string>();
  const { duration, recovery, hospitalStay, priceRange, description, benefits, faq } = surgeryDetail(id);
  const { helps = "", urgent, today } = SURGERY_ADVICE[id] ?? {};
  return (
    <Screen
      title={name || "Surgery Details"}
      footer={
        <Button
          title="Book Free Consultation"
          onPress={() =>
            router.push({
              pathname: "/main/doctor-listing",
              params: { specialty: specialist, surgeryType: name },
            })
          }
        />
      }
    >
      <Hero icon="🏥" title={name} text={`Specialist: ${specialist}`}>
        {category ? <Badge tone="action" text={category} /> : null}
      </Hero>
      {urgent && today ? <HelpNow title="This cannot wait" steps={[helps, urgent]} /> : null}
      {urgent && !today ? <Notice tone="care" icon="🚨" title="What cannot wait" text={urgent} /> : null}
      <Grid columns={3} word={wordWidth("label", duration, recovery, hospitalStay) + 2 * CARD_EDGE}>
        {[
          ["Duration", duration],
          ["Recovery", recovery],
          ["Hospital Stay", hospitalStay],
        ].map(([label, value]) => (
          <Card key={label} style={styles.fact}>
            <Fact below label={label!} value={value} />
          </Card>
        ))}
      </Grid>
      <Card>
        <Text kind="small" tone="dim">
          Estimated Cost
        </Text>
        <Text kind="large">{priceRange}</Text>
        <Text kind="tiny" tone="dim">
          * Final cost depends on diagnosis and hospital
        </Text>
      </Card>
      <Section title="About the Procedure">
        <Text>{description}</Text>
      </Section>
      <Section title="Key Benefits">
        {benefits.map((benefit) => (
          <Point key={benefit} mark="✓" text={benefit} />
        ))}
      </Section>
      {faq.length ? (
        <Section title="Frequently Asked Questions">
          <Card>
            <Rows>
              {faq.map(({ q, a }) => (
                <Row
                  key={q}
                  title={q}
                  subtitle={q === opened ? a : undefined}
                  expanded={q === opened}
                  onPress={() => setOpened(q === opened ? undefined : q)}
                />
              ))}
            </Rows>
          </Card>
        </Section>
      ) : null}
      <Card
        icon="🤖"
        title="Talk to Dr. Zivanta AI"
        subtitle="Get personalized advice about your condition"
        onPress={() =>
          router.push({ pathname: "/main/symptom-checker", params: { surgeryContext: name, category } })
        }
      />
      <Section title="How to Book">
        <Steps
          steps={[
            { title: "Book Consultation", text: `Video or in-person with ${specialist}` },
            { title: "Get Diagnosis", text: "Doctor reviews your case and confirms surgery" },
            { title: "Schedule Surgery", text: "Choose date and hospital" },
            { title: "Post-Op Care", text: "Recovery tracking & follow-ups" },
          ]}
        />
      </Section>
    </Screen>
  );
}

const styles = StyleSheet.create({ fact: { flexGrow: 1 } });
