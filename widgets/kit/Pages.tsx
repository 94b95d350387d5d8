import { Image, StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Grid } from "./Grid";
import { Press } from "./Press";
import { Text } from "./Text";

interface Props {
  pages: readonly { id: string; uri: string; isPdf?: boolean }[];
  onRemove: (id: string) => void;
  /** Without it, no more can be added. */
  onAdd?: () => void;
}

/** The pages of a document before it is sent, in their order. */
export const Pages = ({ pages, onRemove, onAdd }: Props) => (
  <Grid columns={3} least={1}>
    {pages.map(({ id, uri, isPdf }, i) => (
      <View key={id} style={styles.page}>
        <View style={styles.sheet}>
          {isPdf ? (
            <>
              <Text aria-hidden style={styles.sign}>
                📄
              </Text>
              <Text kind="tiny" center>
                PDF Document
              </Text>
            </>
          ) : (
            <Image
              source={{ uri }}
              accessible
              aria-label={`Page ${i + 1}`}
              resizeMode="cover"
              style={styles.picture}
            />
          )}
        </View>
        <Press label={`Remove page ${i + 1}`} onPress={() => onRemove(id)} style={styles.corner}>
          <View style={styles.remove}>
            <Text kind="strong" allowFontScaling={false}>
              ×
            </Text>
          </View>
        </Press>
        <Text kind="tiny" tone="dim" center>{`Page ${i + 1}`}</Text>
      </View>
    ))}
    {onAdd ? (
      <Press onPress={onAdd} style={[styles.sheet, styles.add]}>
        <Text kind="large" tone="action" center>
          +
        </Text>
        <Text kind="label" tone="action" center>
          Add More
        </Text>
      </Press>
    ) : null}
  </Grid>
);

const styles = StyleSheet.create({
  page: { gap: space.xs },
  sheet: {
    aspectRatio: 3 / 4,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: radius.small,
    borderWidth: 1,
    borderColor: color.line,
    backgroundColor: color.page,
  },
  picture: { width: "100%", height: "100%" },
  sign: { fontSize: 30, lineHeight: 40 },
  corner: { position: "absolute", top: 0, right: 0, alignItems: "flex-end", justifyContent: "flex-start" },
  remove: {
    width: 28,
    height: 28,
    alignItems: "center",
    justifyContent: "center",
    margin: space.xs,
    borderRadius: radius.round,
    borderWidth: 1,
    borderColor: color.edge,
    backgroundColor: color.card,
  },
  add: { borderStyle: "dashed", borderColor: color.action, backgroundColor: color.card },
});
