/*
 * Presents the phases one at a time under a row of tabs, followed by sample reviews and a call to
 * open the profile. The number of the selected phase is the only state: it picks the content, and
 * its colour runs through the card's edge, the steps and the figures. Reviews and the closing part
 * stay the same for every phase.
 */
import { router } from "expo-router";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { Hero } from "@/widgets/kit/Hero";
import { legible } from "@/widgets/kit/legible";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Tabs } from "@/widgets/kit/Tabs";
import { Text } from "@/widgets/kit/Text";
import { getPhaseColor, HOW_IT_WORKS, type HowItWorksContent } from "./howItWorks";

/**
 * Fixed content, read once when the module loads; nothing here is fetched.
 */
const { phases, testimonials, cta } = HOW_IT_WORKS;

/** Walks a new patient through the app in three phases. */
export function HowItWorksScreen() {
  // The number of a phase, not its index in the list, so the content must have a phase 1 to start
  // with.
  const [selected, setSelected] = useState(1);
  // The `!` holds because later values come from the tabs, whose ids are made from these same
  // phases.
  const phase = phases.find((one) => one.phase === selected)!;
  // Has to be a colour of the form #rrggbb, because `Process` appends two more hex digits to it
  // for the opacity.
  const hue = getPhaseColor(selected);
  // Tabs work with text ids, so the number is turned into text and back: phase 2 becomes "2" and
  // `Number("2")` selects 2 again. Reviews are keyed by name, so no two may share one.
  return (
    <Screen title="How Yorva Zidezu Works">
      <Hero
        title="Your Complete Healthcare Journey"
        text="From emergency to recovery, we're with you every step"
      />
      <Tabs
        label="Phases"
        options={phases.map(({ phase, icon }) => ({
          id: `${phase}`,
          icon,
          label: `Phase ${phase}`,
          fill: getPhaseColor(phase),
        }))}
        value={`${selected}`}
        onChange={(id) => setSelected(Number(id))}
      />
      <Card edge={hue} title={phase.title}>
        <Text style={styles.said}>{phase.tagline}</Text>
      </Card>
      <Card>
        <Text>{phase.description}</Text>
      </Card>
      <Section title="The Process">
        <Process steps={phase.steps} hue={hue} />
      </Section>
      <Card>
        <Figures figures={phase.stats.map((stat) => ({ ...stat, hue }))} />
      </Card>
      <Section title="What Our Users Say" subtitle="These are examples until we have real reviews to show.">
        {testimonials.map(({ name, location, text }) => (
          <Card key={name}>
            <Text style={styles.said}>{`"${text}"`}</Text>
            <Text>
              <Text kind="strong">{name}</Text>
              <Text tone="dim">{`  ${location}`}</Text>
            </Text>
          </Card>
        ))}
      </Section>
      <View style={styles.closing}>
        <Text kind="title" center>
          {cta.title}
        </Text>
        <Button title={cta.button} onPress={() => router.push("/main/profile")} />
        <View style={styles.features}>
          {cta.features.map((feature) => (
            <Text key={feature} kind="small">{`✓ ${feature}`}</Text>
          ))}
        </View>
      </View>
    </Screen>
  );
}

interface ProcessProps {
  /**
   * The steps must be numbered from 1 without gaps: the joining line is drawn while `step` is less
   * than the length, so four steps get lines after 1, 2 and 3 and none after the last.
   */
  steps: HowItWorksContent["phases"][number]["steps"];
  /**
   * With "15" appended it fills the circle at about 8% opacity, with "4D" it draws the line at
   * about 30%. The number itself goes through `legible` instead of using the plain hue.
   */
  hue: string;
}

/** Numbered steps, joined by a line in the colour of their phase. */
const Process = ({ steps, hue }: ProcessProps) => (
  <View role="list">
    {steps.map(({ step, title, description }) => (
      <View key={step} role="listitem" style={styles.step}>
        <View style={styles.numbers}>
          <View style={[styles.number, { backgroundColor: `${hue}15` }]}>
            <Text kind="label" allowFontScaling={false} style={{ color: legible(hue) }}>
              {step}
            </Text>
          </View>
          {step < steps.length ? <View style={[styles.line, { backgroundColor: `${hue}4D` }]} /> : null}
        </View>
        <Card title={title} style={styles.about}>
          <Text kind="small" tone="dim">
            {description}
          </Text>
        </Card>
      </View>
    ))}
  </View>
);

/**
 * The column of numbers stretches to the height of its row, and `line` grows to fill what the
 * circle leaves. The space between steps is the card's bottom margin, inside the row, so the line
 * runs through it to the next number; a gap between the rows would break it. The circle has a
 * fixed size, which is why its number does not scale with the font setting.
 */
const styles = StyleSheet.create({
  said: { fontStyle: "italic" },
  closing: { gap: space.l, padding: space.l, borderRadius: radius.card, backgroundColor: color.actionTint },
  features: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "center",
    columnGap: space.l,
    rowGap: space.xs,
  },
  step: { flexDirection: "row", gap: space.m },
  numbers: { alignItems: "center" },
  number: {
    width: 36,
    height: 36,
    marginVertical: space.xs,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
  },
  line: { flexGrow: 1, width: 2 },
  about: { flex: 1, gap: space.xs, marginBottom: space.m },
});
