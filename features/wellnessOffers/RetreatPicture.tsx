import { useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import type { Retreat } from "@/domain/wellness";
import { urlOf } from "@/platform/request";
import { color, radius, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Text } from "@/widgets/kit/Text";

/** A retreat at a glance: how it looks there, what it is, and whether there is room. */
export function RetreatPicture({ retreat }: { retreat: Retreat }) {
  const { photos, center, program_type, spots_available } = retreat;
  const photo = photos?.[0] ?? center.cover_photo;
  const [isLost, setLost] = useState(false);
  return (
    <View style={styles.band}>
      {photo && !isLost ? (
        <Image
          source={{ uri: urlOf(photo) }}
          onError={() => setLost(true)}
          accessibilityIgnoresInvertColors
          style={styles.photo}
        />
      ) : (
        <Text aria-hidden allowFontScaling={false} style={styles.mountain}>
          🏔️
        </Text>
      )}
      <View style={styles.badges}>
        {program_type ? <Badge solid tone="company" text={program_type.toUpperCase()} /> : <View />}
        <Badge
          solid
          tone={spots_available > 5 ? "good" : "care"}
          text={spots_available > 0 ? `${spots_available} spots left` : "Sold Out"}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    minHeight: 120,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: radius.small,
    backgroundColor: color.companyTint,
  },
  photo: { ...StyleSheet.absoluteFill },
  mountain: { fontSize: 44, lineHeight: 56 },
  badges: {
    position: "absolute",
    top: space.s,
    left: space.s,
    right: space.s,
    flexDirection: "row",
    justifyContent: "space-between",
    gap: space.s,
  },
});
