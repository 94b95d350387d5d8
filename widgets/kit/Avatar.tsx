import { useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import { urlOf } from "@/platform/request";
import { color, radius } from "@/platform/theme";
import { Text } from "./Text";

interface Props {
  name?: string;
  /** The address of a photo. */
  photo?: string;
  /** How many of the name's words it stands for. */
  letters?: number;
}

/** What a name begins with, for as many of its words, in capitals. */
export const initialsOf = (name: string, letters: number) =>
  name
    .split(" ")
    .map((word) => [...word][0] ?? "")
    .filter(Boolean)
    .slice(0, letters)
    .join("")
    .toUpperCase() || "?";

/** A person by their photo, else by what their name begins with. */
export function Avatar({ name = "", photo, letters = 1 }: Props) {
  const [isLost, setLost] = useState(false);
  return (
    <View aria-hidden style={styles.avatar}>
      {photo && !isLost ? (
        <Image
          source={{ uri: urlOf(photo) }}
          onError={() => setLost(true)}
          accessibilityIgnoresInvertColors
          style={styles.photo}
        />
      ) : (
        <Text kind="lead" tone="action" allowFontScaling={false}>
          {initialsOf(name, letters)}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  avatar: {
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: radius.round,
    backgroundColor: color.actionTint,
  },
  photo: { width: "100%", height: "100%" },
});
