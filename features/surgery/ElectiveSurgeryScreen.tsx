import { router } from "expo-router";
import { useState } from "react";
import { PROCEDURES, SYMPTOM_TOPICS } from "@/domain/procedures";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Grid } from "@/widgets/kit/Grid";
import { Notice } from "@/widgets/kit/Notice";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Screen } from "@/widgets/kit/Screen";
import { SearchField } from "@/widgets/kit/SearchField";
import { Section } from "@/widgets/kit/Section";
import { Steps } from "@/widgets/kit/Steps";
import { Tabs } from "@/widgets/kit/Tabs";
import { Tile } from "@/widgets/kit/Tile";
import { CannotWait } from "@/widgets/sos/CannotWait";

const TABS = [
  { id: "surgeries", label: "Surgeries" },
  { id: "questions", label: "Wellness Q&A" },
] as const;

const HOW_IT_WORKS = [
  { title: "Select Procedure", text: "Choose your surgery type" },
  { title: "Book Consultation", text: "Video or in-person" },
  { title: "Get Surgery Done", text: "At partner hospital" },
  { title: "Post-Op Care", text: "Recovery support" },
];

const matching = <Entry extends { name: string; category: string }>(
  entries: readonly Entry[],
  search: string,
) =>
  entries.filter(({ name, category }) =>
    [name, category].some((text) => text.toLowerCase().includes(search.toLowerCase())),
  );

/** The planned operations and the complaints that lead to them. */
export function ElectiveSurgeryScreen() {
  const [search, setSearch] = useState("");
  const [tab, setTab] = useState<(typeof TABS)[number]["id"]>("surgeries");
  const topics = matching(SYMPTOM_TOPICS, search);
  return (
    <Screen title="Elective Surgery" part={tab}>
      <SearchField
        label="Search"
        placeholder="Search Surgery, Doctor or Disease"
        value={search}
        onChange={setSearch}
      />
      <CannotWait text={search} />
      <Tabs label="Surgeries or questions" options={TABS} value={tab} onChange={setTab} />
      {tab === "surgeries" ? (
        <>
          <Section title="Free Expert Advice" subtitle="Select a procedure to consult with specialist">
            <Grid columns={4}>
              {matching(PROCEDURES, search).map(({ id, name, icon, category, specialist }) => (
                <Tile
                  key={id}
                  bare
                  kind="tiny"
                  icon={icon}
                  title={name}
                  onPress={() =>
                    router.push({
                      pathname: "/main/surgery-details",
                      params: { id, name, category, specialist },
                    })
                  }
                />
              ))}
            </Grid>
          </Section>
          <Section title="How It Works">
            <Steps row steps={HOW_IT_WORKS} />
          </Section>
          <Card
            icon="🤖"
            title="Not sure what you need?"
            subtitle="Try our AI Zidezu Information Assistant powered by Dr. Zivanta"
            onPress={() => setTab("questions")}
          />
        </>
      ) : (
        <>
          <Notice
            icon="💡"
            text="Explore health topics and get wellness information to discuss with your doctor"
          />
          <Section title="Check Symptoms" subtitle="Select your symptom to start AI-powered diagnosis">
            {topics.length ? (
              <Card>
                <Rows>
                  {topics.map(({ id, name, iconName, category }) => (
                    <Row
                      key={id}
                      icon={iconName}
                      title={name}
                      onPress={() =>
                        router.push({
                          pathname: "/main/symptom-checker",
                          params: { symptomId: id, symptomName: name, category },
                        })
                      }
                    />
                  ))}
                </Rows>
              </Card>
            ) : null}
          </Section>
          <Button
            title="Describe your symptoms to Dr. Zivanta"
            onPress={() => router.push("/main/symptom-checker")}
          />
        </>
      )}
    </Screen>
  );
}
