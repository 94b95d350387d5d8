/*
 * Home screen of the mother and baby part: it loads the user's journeys and sorts them onto the
 * stage cards, into a section for further ones of their own, and into one for those shared by
 * others. A stage that has a journey opens it, and one without leads to creating it. The sorting
 * happens anew from the loaded list at each render, so a refresh is enough to move a journey to
 * its place.
 */
import { router } from "expo-router";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { JourneySummary } from "@/domain/motherBaby";
import { color, space } from "@/platform/theme";
import { useAnswer } from "@/services/load";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Loaded } from "@/widgets/kit/States";
import { Text } from "@/widgets/kit/Text";
import { CARE_STAGES } from "./careStages";
import { DisclaimerSheet } from "./DisclaimerSheet";
import { GuidelineBadge, SOURCES } from "./GuidelineBadge";
import { JourneyStatus, StageCard } from "./StageCard";

/**
 * The summary calls its id journey_id, while the route expects id. JourneyDetail looks for the
 * journey under that value.
 */
const openJourney = ({ journey_id }: JourneySummary) =>
  router.push({ pathname: "/main/mom-baby/journey/[id]", params: { id: journey_id } });

/** The stages of care for mother and baby, and the journeys that have begun. */
export function MomBabyZaveRoz() {
  const userId = useUserId();
  const [isReading, setReading] = useState(false);
  const journeys = useAnswer(
    "GET /api/mom-baby/dashboard/:userId",
    { userId },
    { take: "journeys", doing: "fetching dashboard" },
  );

  return (
    <>
      <Screen
        mark={<Text kind="large">🤱</Text>}
        title="Mom & Baby ZaveRoz"
        subtitle="Your complete maternal & child health companion"
        tint="#FCE4EC"
        refresh={journeys}
      >
        <Loaded
          load={journeys}
          loading="Loading your care journey..."
          failed="Your care journey could not be loaded."
        >
          {(all) => {
            const own = all.filter(({ shared_by }) => !shared_by);
            // Runs parallel to CARE_STAGES: the entry at an index is the journey for the stage at
            // that index, or undefined if none has begun. The first match wins. With two
            // baby_tracking journeys, B before C, B takes the card and C is left for the section
            // of other journeys.
            const onCards = CARE_STAGES.map(({ type }) =>
              own.find(({ journey_type }) => journey_type === type),
            );
            // The test with includes compares objects by identity, which works because onCards
            // holds the very objects of own; copies would make the journeys appear twice. The keys
            // are the titles drawn, and their order is the order of the sections. Shared journeys
            // never take a stage card, even if the user has none of that type.
            const besides = {
              "Your Other Journeys": own.filter((journey) => !onCards.includes(journey)),
              "Shared With You": all.filter(({ shared_by }) => shared_by),
            };
            // The first four sources are the ones named in the closing text, so a change to the
            // order of SOURCES would make the badges and that text disagree. Sections without
            // journeys are left out, whereas the stages are drawn in any case.
            return (
              <>
                <Card
                  icon="ℹ️"
                  title="Medical Information Disclaimer"
                  subtitle="For educational purposes only. Tap to read more."
                  onPress={() => setReading(true)}
                />
                <Card title="Based on Trusted Guidelines">
                  <View style={styles.sources}>
                    {SOURCES.slice(0, 4).map((source) => (
                      <GuidelineBadge key={source} source={source} />
                    ))}
                  </View>
                </Card>
                {Object.entries(besides).map(([title, journeys]) =>
                  journeys.length ? (
                    <Section key={title} title={title}>
                      {journeys.map((journey) => (
                        <JourneyCard key={journey.journey_id} journey={journey} />
                      ))}
                    </Section>
                  ) : null,
                )}
                <Section
                  title="Your Care Journey"
                  subtitle="Follow each stage for comprehensive maternal and child health care"
                >
                  {CARE_STAGES.map((stage, i) => {
                    const { type } = stage;
                    // Found by position, so the list drawn here must keep the length and order of
                    // the one onCards was made from.
                    const journey = onCards[i];
                    // The type goes along to the creating screen, which then opens at the form.
                    // The button for another journey sends none, so the user chooses there first.
                    return (
                      <StageCard
                        key={type}
                        stage={stage}
                        position={i + 1}
                        journey={journey}
                        onPress={() =>
                          journey
                            ? openJourney(journey)
                            : router.push({ pathname: "/main/mom-baby/create-journey", params: { type } })
                        }
                      />
                    );
                  })}
                  {own.length ? (
                    <Button
                      kind="soft"
                      title="Start Another Journey"
                      onPress={() => router.push("/main/mom-baby/create-journey")}
                    />
                  ) : null}
                </Section>
                <Text kind="small" tone="dim" center>
                  ⚕️ Always consult your healthcare provider for personalized medical advice. The information
                  provided is based on IAP, FOGSI, WHO & ACOG guidelines and is intended for educational
                  purposes only.
                </Text>
              </>
            );
          }}
        </Loaded>
      </Screen>
      {isReading ? <DisclaimerSheet onClose={() => setReading(false)} /> : null}
    </>
  );
}

/** One that is no stage's own card: of an older child, or of somebody else. */
function JourneyCard({ journey }: { journey: JourneySummary }) {
  // Every journey type that can arrive here needs an entry in CARE_STAGES, because the result is
  // taken apart without a check and a missing one would throw.
  const { icon, tint, title } = CARE_STAGES.find(({ type }) => type === journey.journey_type)!;
  // The stage's tint colours the whole card, and the icon gets the plain card colour to stand out
  // from it. The subtitle names who shares the journey and is absent for the user's own.
  return (
    <Card
      icon={icon}
      tint={color.card}
      title={title}
      subtitle={journey.shared_by}
      onPress={() => openJourney(journey)}
      style={{ backgroundColor: tint }}
    >
      <JourneyStatus journey={journey} />
    </Card>
  );
}

const styles = StyleSheet.create({
  sources: { flexDirection: "row", flexWrap: "wrap", gap: space.s },
});
