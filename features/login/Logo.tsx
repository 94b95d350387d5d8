import { Image, StyleSheet, View } from "react-native";
import { config } from "@/platform/config";
import { color, radius, space } from "@/platform/theme";
import { Text } from "@/widgets/kit/Text";

/** The picture that the settings name, else one of plain shapes, which needs no download. */
export const Logo = () =>
  config.logoUrl ? (
    <Image
      source={{ uri: config.logoUrl }}
      accessible
      aria-label="Yorva Zidezu"
      resizeMode="contain"
      style={styles.picture}
    />
  ) : (
    <View role="img" aria-label="Yorva Zidezu" style={styles.logo}>
      <Sign />
      <Text kind="large">
        Yorva{" "}
        <Text kind="large" tone="emergency">
          Zidezu
        </Text>
      </Text>
    </View>
  );

/** A "Y" that is a person with raised arms. */
const Sign = () => (
  <View style={styles.sign}>
    <View style={styles.head} />
    <View style={[styles.limb, styles.left]} />
    <View style={[styles.limb, styles.right]} />
    <View style={[styles.limb, styles.body]} />
  </View>
);

const styles = StyleSheet.create({
  picture: { width: 180, height: 72 },
  logo: { flexDirection: "row", alignItems: "center", gap: space.m },
  sign: { width: 48, height: 48, borderRadius: radius.card, backgroundColor: color.action },
  head: {
    position: "absolute",
    left: 20,
    top: 8,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: color.onColor,
  },
  limb: { position: "absolute", width: 6, height: 18, borderRadius: 3, backgroundColor: color.onColor },
  left: { left: 14.5, top: 11, transform: [{ rotate: "-38deg" }] },
  right: { left: 27.5, top: 11, transform: [{ rotate: "38deg" }] },
  body: { left: 21, top: 23 },
});
