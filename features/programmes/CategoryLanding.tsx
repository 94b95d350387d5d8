/*
 * Draws a care programme's page from a plain configuration, so that programmes differ in data and
 * share the layout. The configuration is split in two: the stages, intro, sections and disclaimer
 * fill the scrolling body's place, and what remains goes to the coloured header. Each service
 * becomes a card, and a press on it either opens a route or tells that the service is still to
 * come. One flag on the item decides that, and also how the card looks.
 */
import { LinearGradient } from "expo-linear-gradient";
import { type Href, router } from "expo-router";
import { StyleSheet, View } from "react-native";
import { showAlert } from "@/platform/alert";
import { color, column, radius, space } from "@/platform/theme";
import { goBack } from "@/services/navigation";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Press } from "@/widgets/kit/Press";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Strip } from "@/widgets/kit/Strip";
import { Text } from "@/widgets/kit/Text";

interface Service {
  icon: string;
  title: string;
  description: string;
  badge?: string;
  /**
   * Read only beside a badge text; without a colour of its own the badge is blue, "#3B82F6".
   */
  badgeColor?: string;
}

interface OpenService extends Service {
  /** The screen behind it, with what it is told. */
  route: string;
  accentColor: string;
  /**
   * Declared so that the flag can be read on either kind of item; once it is found unset, the
   * compiler knows that route and accentColor are there.
   */
  comingSoon?: undefined;
}

interface ComingService extends Service {
  comingSoon: true;
}

/**
 * An item with neither a route nor comingSoon: true does not compile, so there is no card without
 * an answer to a press.
 */
type LandingItem = OpenService | ComingService;

/** All that sets one care programme's page apart. */
export interface CategoryLandingConfig {
  emoji: string;
  title: string;
  subtitle?: string;
  /** The header's colours, from the top down. */
  gradient: readonly [string, string];
  textColor?: string;
  /** The stages of the care, in their order. */
  journey?: readonly { icon?: string; label: string }[];
  intro?: string;
  /**
   * Headings serve as React keys among the sections, and titles among the items of one section, so
   * neither may repeat there. The same title in two sections does no harm.
   */
  sections: readonly { heading: string; items: readonly LandingItem[] }[];
  /**
   * The page puts "⚕️ " before this text, so it is written without the sign.
   */
  footerDisclaimer?: string;
}

/**
 * The cast to Href lets any string through: a mistyped route compiles and shows itself only when
 * the card is pressed.
 */
const open = (item: LandingItem) =>
  item.comingSoon
    ? showAlert("🚧 Coming Soon", `"${item.title}" is on our roadmap. We'll notify you when it's ready.`, [
        { text: "Got it" },
      ])
    : router.push(item.route as Href);

/** The page of a care programme: its stages, and the services that belong to it. */
export const CategoryLanding = ({
  journey = [],
  intro,
  sections,
  footerDisclaimer,
  ...head
}: CategoryLandingConfig) => (
  <Screen header={<Header {...head} />}>
    {journey.length ? (
      <Card title="Your Care Journey">
        <Strip gap={space.xs}>
          {journey.map(({ icon, label }, i) => (
            <View key={label} style={styles.stage}>
              {i ? <View style={styles.line} /> : null}
              <View aria-hidden style={styles.dot}>
                <Text allowFontScaling={false}>{icon ?? i + 1}</Text>
              </View>
              <Text kind="tiny" numberOfLines={2} style={styles.label}>
                {label}
              </Text>
            </View>
          ))}
        </Strip>
      </Card>
    ) : null}
    {intro ? <Text>{intro}</Text> : null}
    {sections.map(({ heading, items }) => (
      <Section key={heading} title={heading}>
        {items.map((item) => (
          <ServiceCard key={item.title} {...item} />
        ))}
      </Section>
    ))}
    {footerDisclaimer ? (
      <Text kind="small" tone="dim" center>
        {`⚕️ ${footerDisclaimer}`}
      </Text>
    ) : null}
  </Screen>
);

type HeaderProps = Pick<CategoryLandingConfig, "emoji" | "title" | "subtitle" | "gradient" | "textColor">;

/**
 * A const that stands below its user: this works because it is read when the page renders, after
 * the module has run to its end. The same goes for the styles.
 */
const Header = ({ emoji, title, subtitle, gradient, textColor = "#1e293b" }: HeaderProps) => (
  <LinearGradient colors={gradient} style={styles.band}>
    <View style={styles.header}>
      <Press label="Back" onPress={goBack} style={styles.back}>
        <Text kind="large" center style={{ color: textColor }}>
          ←
        </Text>
      </Press>
      <Text aria-hidden allowFontScaling={false} style={styles.emoji}>
        {emoji}
      </Text>
      <Text kind="title" aria-level={1} center style={{ color: textColor }}>
        {title}
      </Text>
      {subtitle ? (
        <Text kind="small" center style={{ color: textColor }}>
          {subtitle}
        </Text>
      ) : null}
    </View>
  </LinearGradient>
);

/**
 * accentColor is read from the item after the flag is tested, since the type of a coming service
 * has no such field to destructure. A coming service may carry its own badge too, which then
 * stands before "Coming Soon".
 */
function ServiceCard(item: LandingItem) {
  const { icon, title, description, badge, badgeColor = "#3B82F6", comingSoon } = item;
  return (
    <Card
      icon={icon}
      title={title}
      subtitle={description}
      edge={comingSoon ? undefined : item.accentColor}
      badge={
        <>
          {badge ? <Badge hue={badgeColor} text={badge} /> : null}
          {comingSoon ? <Badge text="Coming Soon" /> : null}
        </>
      }
      right={comingSoon ? null : undefined}
      onPress={() => open(item)}
      style={comingSoon && styles.coming}
    />
  );
}

/**
 * The back button is placed absolutely, out of the column's flow, so that it takes no room from
 * the centred emoji and titles; its zIndex keeps it above them for presses.
 */
const styles = StyleSheet.create({
  band: { paddingHorizontal: space.l, paddingVertical: space.m },
  header: { ...column, alignItems: "center", gap: 2 },
  back: {
    position: "absolute",
    left: 0,
    top: 0,
    zIndex: 1,
    borderRadius: radius.round,
    backgroundColor: "rgba(255, 255, 255, 0.6)",
  },
  emoji: { fontSize: 36, lineHeight: 48 },
  stage: { flexDirection: "row", alignItems: "center", gap: space.s },
  line: { width: space.m, height: 2, backgroundColor: color.edge },
  dot: {
    width: 36,
    height: 36,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
    backgroundColor: color.actionTint,
  },
  label: { maxWidth: 96 },
  // Still to be read, unlike something faded.
  coming: { backgroundColor: color.page },
});
