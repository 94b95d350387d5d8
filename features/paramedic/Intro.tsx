import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { color, space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Glyph } from "@/widgets/kit/Row";
import { Text } from "@/widgets/kit/Text";

interface Props {
  icon: string;
  title: string;
  text: string;
  children?: ReactNode;
}

/** What a tab is for. */
export const Intro = ({ icon, title, text, children }: Props) => (
  <Card>
    <View style={styles.title}>
      <Glyph icon={icon} tint={color.actionTint} />
      <Text kind="heading" style={styles.words}>
        {title}
      </Text>
    </View>
    <Text tone="dim">{text}</Text>
    {children}
  </Card>
);

const styles = StyleSheet.create({
  title: { flexDirection: "row", alignItems: "center", gap: space.m },
  words: { flex: 1 },
});
