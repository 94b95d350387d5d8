import { Image, StyleSheet, View } from "react-native";
import { type CustomerProfile, fullNameOf } from "@/domain/profile";
import { config } from "@/platform/config";
import { useNarrow } from "@/platform/room";
import { color, column, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { IconButton } from "@/widgets/kit/IconButton";
import { Text } from "@/widgets/kit/Text";
import { AQIWidget } from "@/widgets/places/AirQuality";
import { LocationLine } from "./LocationLine";
import { ProfileBar, type Score } from "./ProfileBar";

interface Props {
  profile?: CustomerProfile;
  health?: Score | null;
  onMenu: () => void;
}

/** Who am I, where am I, and how am I doing. */
export function HomeHeader({ profile, health, onMenu }: Props) {
  const narrow = useNarrow();
  const corner = narrow ? styles.smallCorner : styles.corner;
  return (
    <View style={styles.header}>
      <View style={styles.column}>
        <View style={styles.top}>
          <View style={corner}>
            <IconButton icon="☰" label="Menu" onPress={onMenu} style={styles.menu} />
          </View>
          <Logo />
          <View style={[corner, styles.right]}>
            <AQIWidget />
          </View>
        </View>
        <View style={styles.name}>
          <Badge tone="action" text="PATIENT" />
          {narrow ? null : <View style={styles.divider} />}
          <Text
            kind="title"
            aria-level={1}
            numberOfLines={narrow ? 2 : 1}
            style={[styles.fill, narrow && styles.below]}
          >
            {fullNameOf(profile) || "Welcome"}
          </Text>
        </View>
        <LocationLine />
        <ProfileBar profile={profile} health={health} />
      </View>
    </View>
  );
}

const Logo = () =>
  config.logoUrl ? (
    <Image
      source={{ uri: config.logoUrl }}
      accessible
      aria-label="Yorva Zidezu"
      resizeMode="contain"
      style={[styles.fill, styles.logo]}
    />
  ) : (
    <Text kind="lead" center style={styles.fill}>
      Yorva <Text style={styles.second}>Zidezu</Text>
    </Text>
  );

const styles = StyleSheet.create({
  header: { backgroundColor: color.card, borderBottomWidth: 1, borderColor: color.line },
  column: {
    ...column,
    gap: space.xs,
    paddingHorizontal: space.l,
    paddingBottom: space.s,
  },
  top: { flexDirection: "row", alignItems: "center", minHeight: 56 },
  corner: { width: 88, alignItems: "flex-start" },
  smallCorner: { width: 48, alignItems: "flex-start" },
  menu: { alignItems: "flex-start" },
  right: { alignItems: "flex-end" },
  fill: { flex: 1 },
  below: { flexBasis: "100%" },
  logo: { height: 36 },
  second: { fontSize: 18, fontWeight: "700", color: color.emergency },
  name: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: space.m },
  divider: { width: 1, height: 20, backgroundColor: color.line },
});
