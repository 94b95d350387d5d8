import { Image, StyleSheet, View } from "react-native";
import { config } from "@/platform/config";
import { color, radius, space } from "@/platform/theme";
import { Text } from "@/widgets/kit/Text";

/** The picture that the settings name, else a cross on a shield of plain shapes, which needs no download. */
export const Logo = () =>
  config.logoUrl ? (
    <Image source={{ uri: config.logoUrl }} alt="Yorva Zidezu" resizeMode="contain" style={styles.picture} />
  ) : (
    <View role="img" aria-label="Yorva Zidezu" style={styles.logo}>
      <View style={styles.sign}>
        <View style={[styles.bar, { width: 26, height: 9 }]} />
        <View style={[styles.bar, { width: 9, height: 26 }]} />
      </View>
      <Text kind="title" role="none">
        Yorva{" "}
        <Text kind="title" role="none" tone="emergency">
          Zidezu
        </Text>
      </Text>
    </View>
  );

const styles = StyleSheet.create({
  picture: { width: 180, height: 72 },
  logo: { flexDirection: "row", alignItems: "center", gap: space.m },
  sign: {
    width: 48,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.card,
    backgroundColor: color.emergency,
  },
  bar: { position: "absolute", borderRadius: 2, backgroundColor: color.onColor },
});
