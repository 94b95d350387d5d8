import { Stack, usePathname } from "expo-router";
import * as SplashScreen from "expo-splash-screen";
import { StatusBar } from "expo-status-bar";
import { useEffect } from "react";
import { Appearance, KeyboardAvoidingView, Platform, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useAppFont } from "@/platform/font";
import { useSpokenPages } from "@/platform/speech";
import { color } from "@/platform/theme";
import "@/platform/worker";
import { useFirstScreenStays } from "@/services/navigation";
import { initNetworkMonitoring } from "@/services/network/networkMonitoring";
import { useAuthStore } from "@/stores/auth";
import { NetworkStatusBanner } from "@/widgets/frame/NetworkStatusBanner";
import { PWAInstallBanner } from "@/widgets/frame/PWAInstallBanner";

SplashScreen.preventAutoHideAsync().catch(() => {});
// The app is drawn in light colours only; by itself a phone in dark mode would darken its alerts and bars.
if (Platform.OS !== "web") Appearance.setColorScheme("light");

export default function RootLayout() {
  const ready = useAppFont();
  const loadUser = useAuthStore((state) => state.loadUser);

  useEffect(() => {
    initNetworkMonitoring();
    loadUser();
  }, [loadUser]);
  useEffect(() => {
    if (ready) SplashScreen.hideAsync().catch(() => {});
  }, [ready]);

  return ready ? <RootLayoutContent /> : null;
}

function RootLayoutContent() {
  const { top, bottom } = useInsets();
  useFirstScreenStays();
  useSpokenPages(usePathname());
  return (
    // Once for all screens: where the keyboard begins is told from the window's edge, not from a screen's.
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={-bottom} style={{ flex: 1 }}>
      <View style={{ flex: 1, backgroundColor: color.card, paddingTop: top, paddingBottom: bottom }}>
        <StatusBar style="dark" />
        <NetworkStatusBanner />
        <PWAInstallBanner />
        <View role="main" style={{ flex: 1 }}>
          <Stack screenOptions={{ headerShown: false }}>
            <Stack.Screen name="index" />
            <Stack.Screen name="main" />
            <Stack.Screen name="install" />
          </Stack>
        </View>
      </View>
    </KeyboardAvoidingView>
  );
}

/** What every screen leaves free for the device's own bars. */
function useInsets() {
  const { top, bottom } = useSafeAreaInsets();
  return Platform.OS === "web" ? { top, bottom } : { top: top || 30, bottom: Math.max(bottom, 48) };
}
