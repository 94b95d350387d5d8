/*
 * Draws a reading resource in two forms, a tinted one for featured pieces and a plainer one with
 * author and counts. Both are tapped as a whole and just report it through onRead; what opens then
 * is up to the caller.
 */
import { StyleSheet, View } from "react-native";
import { capital } from "@/domain/text";
import type { WellnessResource } from "@/domain/wellness";
import { color, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Glyph } from "@/widgets/kit/Glyph";
import { Text } from "@/widgets/kit/Text";

/**
 * Partial, so that a lookup may come back empty and the compiler insists on the fallback in
 * iconOf. An unknown type is drawn like an article.
 */
const CONTENT_TYPE_ICONS: Partial<Record<string, string>> = {
  article: "📄",
  video: "🎬",
  infographic: "📊",
  podcast: "🎧",
};
const iconOf = ({ content_type }: WellnessResource) => CONTENT_TYPE_ICONS[content_type] ?? "📄";

interface Props {
  resource: WellnessResource;
  /**
   * Takes no argument, so the caller has to bind the resource to it.
   */
  onRead: () => void;
}

export const FeaturedCard = ({ resource, onRead }: Props) => (
  <Card onPress={onRead} style={styles.featured}>
    <Badge tone="action" solid text={`${iconOf(resource)} ${capital(resource.content_type)}`} />
    <Text kind="lead">{resource.title}</Text>
    <Text numberOfLines={2}>{resource.summary}</Text>
    <View style={styles.line}>
      <Text kind="small">📖 {resource.read_time_minutes} min read</Text>
      <Text kind="label" tone="action">
        Read More →
      </Text>
    </View>
  </Card>
);

/**
 * A missing author leaves an empty text in place instead of removing it: as the first of two items
 * it keeps the reading time at the far end of the line. Missing counts are shown as 0.
 */
export const ResourceCard = ({ resource, onRead }: Props) => (
  <Card onPress={onRead}>
    <View style={styles.line}>
      <Badge text={resource.category} />
      <Glyph icon={iconOf(resource)} size={32} />
    </View>
    <Text kind="strong">{resource.title}</Text>
    <Text numberOfLines={2}>{resource.summary}</Text>
    <View style={styles.line}>
      <Text kind="small" tone="dim">
        {resource.author_name ? `By ${resource.author_name}` : ""}
      </Text>
      <Text kind="small" tone="dim">
        {resource.read_time_minutes} min read
      </Text>
    </View>
    <Text kind="small" tone="dim">
      👁 {resource.view_count ?? 0} ❤️ {resource.like_count ?? 0}
    </Text>
  </Card>
);

/**
 * Used for every line with something at both ends. It wraps when the two do not fit, and columnGap
 * keeps them from touching when they barely do.
 */
const styles = StyleSheet.create({
  featured: { backgroundColor: color.actionTint },
  line: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: space.m,
  },
});
