import { StyleSheet, View } from "react-native";
import { color, radius } from "@/platform/theme";
import { Text } from "./Text";

interface Props {
  icon: string;
  tint?: string;
  size?: number;
}

/** An emoji on its tint. */
export const Glyph = ({ icon, tint = color.page, size = 44 }: Props) => (
  <View aria-hidden style={[styles.glyph, { width: size, height: size, backgroundColor: tint }]}>
    <Text style={{ fontSize: size * 0.5, lineHeight: size * 0.66 }} allowFontScaling={false}>
      {icon}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  glyph: { alignItems: "center", justifyContent: "center", borderRadius: radius.small },
});
