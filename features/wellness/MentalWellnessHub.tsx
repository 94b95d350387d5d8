/*
 * Lays out the entry page of the wellness area: figures at the top, then retreats, experts and
 * other features, with the way to the helplines in the footer. Three independent requests feed the
 * figures, and the page is drawn without waiting for them, so a missing answer costs a dash or a
 * line of text and not the page. Tiles and rows come from the lists in hub, whose ids travel on as
 * route parameters. On mounting it also starts preparing the helplines.
 */
import { router } from "expo-router";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import type { Retreat } from "@/domain/wellness";
import { color, space } from "@/platform/theme";
import { useAnswer } from "@/services/load";
import { prepareHelplines } from "@/services/navigation";
import { useUserId } from "@/stores/auth";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Figures } from "@/widgets/kit/Figures";
import { Grid } from "@/widgets/kit/Grid";
import { Notice } from "@/widgets/kit/Notice";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Strip } from "@/widgets/kit/Strip";
import { Text } from "@/widgets/kit/Text";
import { Tile } from "@/widgets/kit/Tile";
import { EXPERT_TYPES, OTHER_FEATURES, RETREAT_TYPES } from "./hub";

/**
 * Without a type the params stay empty, so the target gets no type parameter at all instead of an
 * undefined one. Callers wrap this in an arrow function, which keeps whatever a press handler is
 * given from arriving as the type.
 */
const navigateToRetreats = (type?: string) =>
  router.push({ pathname: "/main/mental-wellness/retreats", params: type ? { type } : {} });
/**
 * Works like navigateToRetreats, with an expert id such as "counselor" as the type.
 */
const navigateToExperts = (type?: string) =>
  router.push({ pathname: "/main/mental-wellness/consultants", params: type ? { type } : {} });

/** Several retreats may take place in one house. */
const centersOf = (retreats: readonly Retreat[]) => new Set(retreats.map(({ center }) => center.name)).size;

/**
 * Shared by the three requests below as the description of what they were doing.
 */
const doing = "fetching wellness stats";

/** What is not known is not nothing. */
const countOf = (list?: readonly unknown[]) => list?.length ?? "–";

/**
 * Both buttons on the page read "View All →", so the label adds what they lead to, as in "View All
 * → Retreats", and tells them apart for somebody who hears the page.
 */
const ViewAll = ({ what, onPress }: { what: string; onPress: () => void }) => (
  <Button small kind="plain" title="View All →" label={`View All → ${what}`} onPress={onPress} />
);

/** The way to everything that helps in hard weeks. */
export function MentalWellnessHub() {
  // Help in a crisis must not hang on the next bar of the network.
  useEffect(() => void prepareHelplines(), []);
  // What can be booked is shown to who is signed in.
  const query = useUserId() ? {} : undefined;
  // The query is an empty object for somebody signed in and undefined otherwise. As long as there
  // is no data, the figure shows a dash and the line with the number of centers is left out. The
  // list itself is used twice: its length is the number of retreats, while centersOf counts
  // distinct center names, so three retreats in two houses give 3 and 2.
  const retreats = useAnswer("GET /api/wellness/retreats", { query }, { take: "retreats", doing });
  // Takes the same query as the retreats, so both depend on the sign-in in the same way. Here just
  // the length of the list is used.
  const experts = useAnswer("GET /api/wellness/consultants", { query }, { take: "consultants", doing });
  // This query does not depend on the user, so the exercises are asked for without a sign-in too.
  // It is the same request that the exercise page makes for its "all" chip.
  const exercises = useAnswer("GET /api/wellness/exercises", { query: {} }, { take: "exercises", doing });

  return (
    <Screen
      title="🧠 Mental Wellness"
      subtitle="Your journey to inner peace"
      footer={
        <Card
          icon="🆘"
          tint={color.card}
          title="Need Immediate Help?"
          tone="emergency"
          subtitle="Crisis helplines available 24/7"
          onPress={() => router.push("/main/mental-wellness/helplines")}
          style={styles.help}
        />
      }
    >
      <Card>
        <Figures
          figures={[
            { label: "Retreats", value: countOf(retreats.data) },
            { label: "Experts", value: countOf(experts.data) },
            { label: "Exercises", value: countOf(exercises.data) },
          ]}
        />
      </Card>
      <Notice
        icon="✨"
        text={'"Taking care of your mental health is just as important as your physical health"'}
      />

      <Section
        title="🏔️ Wellness Retreats"
        subtitle="Rejuvenate your mind, body & soul"
        right={<ViewAll what="Retreats" onPress={() => navigateToRetreats()} />}
      >
        <Card onPress={() => navigateToRetreats()} style={styles.featured}>
          <Badge solid tone="company" text="FEATURED" />
          <Text kind="lead">Find Your Perfect Escape</Text>
          <Text>Explore yoga ashrams, meditation centers, and wellness spas across India</Text>
          <View style={styles.facts}>
            {retreats.data ? <Text kind="small">🏛️ {centersOf(retreats.data)}+ Centers</Text> : null}
            <Text kind="small">📍 Pan India</Text>
          </View>
          <Text kind="strong" tone="company">
            Explore Retreats →
          </Text>
        </Card>
        <Strip>
          {RETREAT_TYPES.map(({ id, label, icon }) => (
            <View key={id} style={styles.type}>
              <Tile icon={icon} title={label} onPress={() => navigateToRetreats(id)} />
            </View>
          ))}
        </Strip>
      </Section>

      <Section
        title="👨‍⚕️ Mental Zidezu Experts"
        subtitle="Verified therapists & counselors"
        right={<ViewAll what="Experts" onPress={() => navigateToExperts()} />}
      >
        <Card>
          <Rows>
            {EXPERT_TYPES.map(({ id, label, ...look }) => (
              <Row key={id} {...look} title={label} onPress={() => navigateToExperts(id)} />
            ))}
          </Rows>
        </Card>
        <Card
          icon="📅"
          tint={color.actionTint}
          title="Book a 1-on-1 Consultation"
          subtitle="Video, Chat or In-Person sessions available"
          onPress={() => navigateToExperts()}
        />
      </Section>

      <Section title="🌟 More Features">
        <Grid columns={2}>
          {OTHER_FEATURES.map(({ id, route, ...tile }) => (
            <Tile key={id} {...tile} onPress={() => router.push(route)} />
          ))}
        </Grid>
      </Section>
    </Screen>
  );
}

/**
 * The types sit side by side in a strip: each starts at 132 wide and may grow when there is room
 * left. The facts wrap onto a second line when they do not fit, and columnGap parts them only
 * while they share one.
 */
const styles = StyleSheet.create({
  help: { backgroundColor: color.emergencyTint, borderColor: color.emergency },
  featured: { backgroundColor: color.companyTint },
  facts: { flexDirection: "row", flexWrap: "wrap", columnGap: space.l },
  type: { width: 132, flexGrow: 1 },
});
