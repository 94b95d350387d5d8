import { router, useIsFocused } from "expo-router";
import { memo, useCallback, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useNarrow } from "@/platform/room";
import { color, column, space } from "@/platform/theme";
import { openCase } from "@/services/navigation";
import { useWaitingSos } from "@/services/sos/pendingSos";
import { BottomTabBar } from "@/widgets/frame/BottomTabBar";
import { useArrival } from "@/widgets/kit/arrival";
import { MedicalDisclaimer } from "@/widgets/MedicalDisclaimer";
import { SmartNudgeBanner } from "@/widgets/score/SmartNudgeBanner";
import { SosSheet } from "@/widgets/sos/SosSheet";
import { ActiveCaseCard } from "./ActiveCaseCard";
import { BookServices } from "./BookServices";
import { CheckinPrompt } from "./CheckinPrompt";
import { EmergencyServices } from "./EmergencyServices";
import { HomeHeader } from "./HomeHeader";
import { PatientSideMenu } from "./PatientSideMenu";
import { RecentsStrip } from "./RecentsStrip";
import { SosButton } from "./SosButton";
import { SubscriptionBanner } from "./SubscriptionBanner";
import { TreatmentCard } from "./TreatmentCard";
import { useHome } from "./useHome";
import { useLogoutOnBack } from "./useLogoutOnBack";
import { useRecents } from "./useRecents";
import { WaitingSosCards } from "./WaitingSosCards";
import { WellnessCards } from "./WellnessCards";

/** Most of the page stays as it is while help is called: nothing of that is drawn again before the case opens. */
const Header = memo(HomeHeader);
const Emergency = memo(EmergencyServices);
const Services = memo(BookServices);
const Wellness = memo(WellnessCards);
const Recents = memo(RecentsStrip);
const Disclaimer = memo(MedicalDisclaimer);
const TabBar = memo(BottomTabBar);

/** Where a signed-in patient lands: the SOS button, what is going on now, and the way to everything else. */
export function CustomerHomeScreen() {
  const home = useHome();
  const { userId, profile, confirmedCase, activeCase, treatment } = home;
  const { recents, navigateAndTrack } = useRecents();
  const [sosOpen, setSosOpen] = useState(false);
  /** Nobody who has just reached for help is asked how they feel this morning. */
  const [alarmed, setAlarmed] = useState(false);
  const isHelpAwaited = useWaitingSos(({ waiting }) => waiting.length > 0);
  const [menuOpen, setMenuOpen] = useState(false);
  const openMenu = useCallback(() => setMenuOpen(true), []);
  const inFront = useIsFocused();
  const narrow = useNarrow();
  useLogoutOnBack();
  useArrival();

  const handleEmergencySOS = () => {
    console.log("SOS button clicked");
    const running = confirmedCase();
    console.log(running ? "Redirecting to active case" : "Showing SOS modal - WHO step");
    if (running) return openCase(running._id);
    setSosOpen(true);
    setAlarmed(true);
  };

  const confirmed = !!confirmedCase();
  const sosButton = <SosButton active={confirmed} onPress={handleEmergencySOS} />;
  return (
    <View style={styles.screen}>
      <PatientSideMenu
        visible={menuOpen}
        onClose={() => setMenuOpen(false)}
        unreadCount={home.unreadCount}
        profile={profile}
      />
      <ScrollView showsVerticalScrollIndicator={false}>
        {/* Below the header it would be out of sight where the page is magnified. */}
        {narrow ? <View style={styles.first}>{sosButton}</View> : null}
        <Header profile={profile} health={home.health} onMenu={openMenu} />
        <View style={styles.column}>
          {narrow ? null : sosButton}
          <WaitingSosCards />
          {activeCase ? (
            <ActiveCaseCard
              active={activeCase}
              confirmed={confirmed}
              onPress={() => openCase(activeCase._id)}
            />
          ) : null}
          {treatment ? (
            <TreatmentCard stay={treatment} onPress={() => router.push("/main/ongoing-treatment")} />
          ) : null}
          <Emergency />
          <SmartNudgeBanner
            nudges={home.nudges}
            waiting={home.awaitingNudges}
            onDismiss={home.dismissNudge}
          />
          <SubscriptionBanner subscription={home.subscription} />
          <Services onOpen={navigateAndTrack} />
          <Wellness onOpen={navigateAndTrack} />
          <Recents recents={recents} onOpen={navigateAndTrack} />
          <Disclaimer />
        </View>
      </ScrollView>
      <CheckinPrompt
        userId={userId}
        wait={!inFront || alarmed || isHelpAwaited || menuOpen || !!activeCase}
      />
      <TabBar />
      <SosSheet visible={sosOpen} onClose={() => setSosOpen(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.page },
  first: { padding: space.l, backgroundColor: color.card },
  column: {
    ...column,
    gap: space.l,
    padding: space.l,
    paddingBottom: space.xxl * 2,
  },
});
