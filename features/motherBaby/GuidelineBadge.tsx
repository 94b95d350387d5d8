import { StyleSheet, View } from "react-native";
import { GUIDELINE_INFO } from "@/domain/journey";
import { space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Text } from "@/widgets/kit/Text";

/** Others are put together from these. */
export const SOURCES = ["IAP", "FOGSI", "WHO", "ACOG", "AAP"] as const;

/** A source that nobody knows counts as good practice. */
export const getGuidelineInfo = (source: string) =>
  Object.entries(GUIDELINE_INFO).find(([key]) => key === source)?.[1] ?? GUIDELINE_INFO.General;

/** Whose advice something follows. */
export function GuidelineBadge({ source }: { source: string }) {
  const { icon, color } = getGuidelineInfo(source);
  return <Badge hue={color} text={`${icon} ${source}`} />;
}

/** All of them by their full names. */
export const GuidelineSources = () =>
  SOURCES.map((source) => (
    <View key={source} style={styles.source}>
      <GuidelineBadge source={source} />
      <Text kind="small" numberOfLines={2} style={styles.name}>
        {GUIDELINE_INFO[source].name}
      </Text>
    </View>
  ));

const styles = StyleSheet.create({
  source: { flexDirection: "row", alignItems: "center", gap: space.m },
  name: { flex: 1 },
});
