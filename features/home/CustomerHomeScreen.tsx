import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { color, columnWidth, space } from "@/platform/theme";
import { useAuthStore } from "@/stores/auth";
import { BottomTabBar } from "@/widgets/BottomTabBar";
import { MedicalDisclaimer } from "@/widgets/MedicalDisclaimer";
import { BookServices } from "./BookServices";
import { CheckinPrompt } from "./CheckinPrompt";
import { EmergencyServices } from "./EmergencyServices";
import { HomeHeader } from "./HomeHeader";
import { PatientSideMenu } from "./PatientSideMenu";
import { RecentsStrip } from "./RecentsStrip";
import { SosButton } from "./SosButton";
import { SubscriptionBanner } from "./SubscriptionBanner";
import { useRecents } from "./useRecents";
import { WellnessCards } from "./WellnessCards";

/** Where a signed-in patient lands. */
export function CustomerHomeScreen() {
  const user = useAuthStore((state) => state.user);
  const [, setSosOpen] = useState(false);
  const [menuOpen, setMenuOpen] = useState(false);
  const { recents, navigateAndTrack } = useRecents();
  return (
    <View style={styles.screen}>
      <PatientSideMenu visible={menuOpen} onClose={() => setMenuOpen(false)} profile={user ?? undefined} />
      <ScrollView showsVerticalScrollIndicator={false}>
        <HomeHeader profile={user ?? undefined} onMenu={() => setMenuOpen(true)} />
        <View style={styles.column}>
          <SosButton active={false} onPress={() => setSosOpen(true)} />
          <EmergencyServices />
          <SubscriptionBanner />
          <BookServices onOpen={navigateAndTrack} />
          <WellnessCards onOpen={navigateAndTrack} />
          <RecentsStrip recents={recents} onOpen={navigateAndTrack} />
          <MedicalDisclaimer />
        </View>
      </ScrollView>
      <BottomTabBar />
      <CheckinPrompt userId={user?._id} wait={false} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.page },
  column: {
    width: "100%",
    maxWidth: columnWidth,
    alignSelf: "center",
    gap: space.l,
    padding: space.l,
    paddingBottom: space.xxl * 2,
  },
});
