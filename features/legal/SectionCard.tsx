/*
 * Puts a section's content into a fold whose state belongs to the caller: a tap only calls
 * `onToggle`, and the card changes once a new `isExpanded` comes back. It passes on icon, title
 * and content, not `note` or `warning`.
 */
import { StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Fold } from "@/widgets/kit/Fold";
import type { LegalSection } from "./legalText";
import { SectionContent } from "./SectionContent";

interface Props {
  section: LegalSection;
  isExpanded: boolean;
  onToggle: () => void;
}

/** A section that a tap on its title opens and closes. */
export const SectionCard = ({ section: { icon, title, content }, isExpanded, onToggle }: Props) => (
  <Fold icon={icon} title={title} open={isExpanded} onToggle={onToggle}>
    <View style={styles.content}>
      <SectionContent text={content} />
    </View>
  </Fold>
);

const styles = StyleSheet.create({
  content: { paddingTop: space.m, borderTopWidth: 1, borderColor: color.line },
});
