/*
 * Draws a whole legal text from top to bottom, leaving out each optional part that the text lacks.
 * The value of `opens` decides how sections appear: with it `FoldedSections` draws cards that open
 * and close, without it each section becomes a numbered `OpenSection`. Both forms hand the content
 * to `SectionContent`, directly or through `SectionCard`. The only state is the list of open ids
 * and the views by id, both inside `FoldedSections`, so the rest of the page depends on `text`
 * alone.
 */
import { useRef, useState } from "react";
import { Platform, StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Emphasised } from "@/widgets/kit/Emphasised";
import { Grid } from "@/widgets/kit/Grid";
import { Hero } from "@/widgets/kit/Hero";
import { Row } from "@/widgets/kit/Row";
import { Screen } from "@/widgets/kit/Screen";
import { reveal } from "@/widgets/kit/Scroller";
import { Text } from "@/widgets/kit/Text";
import type { LegalSection, LegalText } from "./legalText";
import { SectionCard } from "./SectionCard";
import { SectionContent } from "./SectionContent";

/** A page of long texts: what people agree to, and what the app can and cannot do for them. */
export const LegalPage = ({ text }: { text: LegalText }) => {
  const { title, subtitle, hero, notice, glance, opens, sections, box, footer, badges, date } = text;
  return (
    <Screen title={title} subtitle={subtitle}>
      <Hero {...hero} />
      {notice ? (
        <Card style={{ borderWidth: 2, borderColor: notice.color }}>
          <Row icon={notice.icon} title={notice.text} />
        </Card>
      ) : null}
      {glance ? (
        <Card title={glance.title}>
          <Grid columns={2}>
            {glance.tiles.map(({ icon, label }) => (
              <View key={label} style={styles.tile}>
                <Text aria-hidden kind="large">
                  {icon}
                </Text>
                <Text kind="label" center>
                  {label}
                </Text>
              </View>
            ))}
          </Grid>
        </Card>
      ) : null}
      {opens ? <FoldedSections sections={sections} several={opens === "several"} /> : null}
      {opens
        ? null
        : sections.map((section, i) => <OpenSection key={section.id} {...section} number={i + 1} />)}
      {box ? <Reminder {...box} /> : null}
      <View style={styles.footer}>
        <Text kind="small" center selectable>
          {footer}
        </Text>
        {badges ? (
          <View style={styles.badges}>
            {badges.map(({ icon, label }) => (
              <Badge key={label} text={`${icon} ${label}`} />
            ))}
          </View>
        ) : null}
        {date ? (
          <Text kind="tiny" tone="dim" center>
            {date}
          </Text>
        ) : null}
      </View>
    </Screen>
  );
};

/**
 * Holds the open state for all cards together, because opening one may have to close another. The
 * cards themselves are only told whether they are open and report taps back.
 */
function FoldedSections({ sections, several }: { sections: readonly LegalSection[]; several: boolean }) {
  const ids = sections.map(({ id }) => id);
  // Starts with the first id, or with an empty list when there are no sections. React reads this
  // value on the first render only, so sections that arrive later do not reset what is open.
  const [open, setOpen] = useState(ids.slice(0, 1));
  // Kept in a ref, not in state, since storing a view must not cause another render.
  const places = useRef<Record<string, View | null>>({});
  const toggleSection = (id: string) => {
    // What stays open besides the tapped section. With "one" this is empty, so opening C while A
    // is open gives [C]; with "several" it gives [A, C].
    const others = several ? open.filter((one) => one !== id) : [];
    // A section that was open is left out and so closes; any other is added at the end. The order
    // in `open` does not matter, as the cards are drawn in the order of `sections`. The scroll
    // below waits for a frame, which gives the new state time to be rendered before the position
    // is used.
    setOpen(open.includes(id) ? others : [...others, id]);
    // One that closes further up takes what was tapped out of sight; browsers hold the page by themselves.
    if (!several && Platform.OS !== "web") requestAnimationFrame(() => reveal(places.current[id] ?? null));
  };
  const expandAll = () => setOpen(ids);
  const collapseAll = () => setOpen([]);
  return (
    <>
      {several ? (
        <View style={styles.controls}>
          <Button small kind="soft" title="Expand All" onPress={expandAll} />
          <Button small kind="soft" title="Collapse All" onPress={collapseAll} />
        </View>
      ) : null}
      {sections.map((section) => (
        <View
          key={section.id}
          ref={(view) => {
            // React passes null when the view goes away, which is why the lookup can yield null.
            // The braces keep the assignment from being returned, as a ref callback's return value
            // can be taken for a cleanup function.
            places.current[section.id] = view;
          }}
        >
          <SectionCard
            section={section}
            isExpanded={open.includes(section.id)}
            onToggle={() => toggleSection(section.id)}
          />
        </View>
      ))}
    </>
  );
}

/**
 * The number comes from the position in the list, so moving a section renumbers those after it. A
 * warning needs both halves: the tinted background here and the dark text from `SectionContent`.
 */
const OpenSection = ({ number, title, content, note, warning }: LegalSection & { number: number }) => (
  <Card title={`${number}. ${title}`}>
    <View style={warning ? styles.warning : null}>
      <SectionContent text={content} warning={warning} />
    </View>
    {note ? <Emphasised text={note} /> : null}
  </Card>
);

/**
 * `color` is renamed to `hue` so that it does not hide the theme's `color`. The border and the
 * large numbers share it. Each `number` is also a key, so it may occur once in a box.
 */
const Reminder = ({ title, text, color: hue, numbers }: NonNullable<LegalText["box"]>) => (
  <Card title={title} style={{ borderWidth: 2, borderColor: hue }}>
    <Text>{text}</Text>
    {numbers ? (
      <View style={styles.numbers}>
        {numbers.map(({ number, label }) => (
          <View key={number} style={styles.tile}>
            <Text kind="huge" style={{ color: hue }}>
              {number}
            </Text>
            <Text kind="tiny" center>
              {label}
            </Text>
          </View>
        ))}
      </View>
    ) : null}
  </Card>
);

const styles = StyleSheet.create({
  tile: { flexGrow: 1, alignItems: "center", gap: space.xs },
  controls: { flexDirection: "row", flexWrap: "wrap", justifyContent: "flex-end", gap: space.s },
  warning: { padding: space.m, borderRadius: radius.small, backgroundColor: color.emergencyTint },
  numbers: { flexDirection: "row", flexWrap: "wrap", gap: space.s },
  footer: { gap: space.m, paddingVertical: space.s },
  badges: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: space.s },
});
