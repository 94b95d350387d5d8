/*
 * Draws a row for each capability already opened and, after them, one locked row for the next. It
 * keeps no state: everything shown follows from the props.
 */
import { StyleSheet, View } from "react-native";
import type { NextUnlock, UnlockedCapability } from "@/domain/healthScore";
import { color, radius, space } from "@/platform/theme";
import { Row } from "@/widgets/kit/Row";
import { Section } from "@/widgets/kit/Section";

interface Props {
  /**
   * The capability's name serves as the key, so it must be unique within the list.
   */
  capabilities: readonly UnlockedCapability[];
  /**
   * Its score goes into the title: a score of 70 reads "(at 70 pts)".
   */
  nextUnlock?: NextUnlock;
}

/** What the score has opened so far, and what comes next. */
export function UnlockedCapabilities({ capabilities, nextUnlock }: Props) {
  // With nothing unlocked the whole section is left out, even when `nextUnlock` is given.
  if (!capabilities.length) return null;
  return (
    <Section title="🔓 Unlocked AI Capabilities">
      {capabilities.map(({ icon, capability, description }) => (
        <View key={capability} style={[styles.row, styles.open]}>
          <Row icon={icon} tint={color.card} title={capability} subtitle={description} right="✅" />
        </View>
      ))}
      {nextUnlock ? (
        <View style={[styles.row, styles.locked]}>
          <Row
            icon="🔒"
            tint={color.card}
            title={`${nextUnlock.capability} (at ${nextUnlock.score} pts)`}
            subtitle={nextUnlock.description}
          />
        </View>
      ) : null}
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { padding: space.m, borderRadius: radius.card },
  open: { backgroundColor: color.goodTint },
  locked: { backgroundColor: color.line },
});
