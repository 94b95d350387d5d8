import { LinearGradient } from "expo-linear-gradient";
import { router } from "expo-router";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Text } from "@/widgets/kit/Text";

interface Props {
  installed: boolean;
  installButton: ReactNode;
}

export const InstallHead = ({ installed, installButton }: Props) => (
  <LinearGradient colors={[color.good, color.goodDark]} style={styles.head}>
    <View style={styles.pill}>
      <Text kind="label" tone="onColor">
        {"🐦  EARLY BIRD ACCESS"}
      </Text>
    </View>
    <View style={styles.tile}>
      <Text aria-hidden style={styles.icon}>
        🏥
      </Text>
    </View>
    <Text kind="display" tone="onColor" center>
      Get Yorva Zidezu
    </Text>
    <Text tone="onColor" center>
      {"India's most complete healthcare companion\nInstall instantly. No App Store needed."}
    </Text>
    <View style={styles.wide}>
      {installed ? (
        <Card>
          <Text kind="strong" center>
            {"✅  App already installed"}
          </Text>
          <Button kind="good" title="Open App  →" onPress={() => router.replace("/")} />
        </Card>
      ) : (
        installButton
      )}
    </View>
    <Text kind="small" tone="onColor" center>
      Works on Android, iPhone & Desktop · No download wait
    </Text>
  </LinearGradient>
);

const styles = StyleSheet.create({
  head: { alignItems: "center", gap: space.m, padding: space.xxl, borderRadius: radius.sheet },
  pill: {
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.round,
    borderWidth: 1,
    borderColor: color.onColor,
  },
  tile: { padding: space.m, borderRadius: radius.card, backgroundColor: color.card },
  icon: { fontSize: 44, lineHeight: 56 },
  wide: { alignSelf: "stretch", marginVertical: space.s },
});
