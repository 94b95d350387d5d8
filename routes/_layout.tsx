import { Stack } from "expo-router";
import * as SplashScreen from "expo-splash-screen";
import { StatusBar } from "expo-status-bar";
import { useEffect } from "react";
import { StatusBar as NativeStatusBar, Platform, View } from "react-native";
import { SafeAreaProvider, useSafeAreaInsets } from "react-native-safe-area-context";
import { useAppFont } from "@/platform/font";
import { color } from "@/platform/theme";
import "@/platform/worker";
import { useFirstScreenStays } from "@/services/navigation";
import { initNetworkMonitoring } from "@/services/network";
import { useAuthStore } from "@/stores/auth";
import { NetworkStatusBanner } from "@/widgets/NetworkStatusBanner";
import { PWAInstallBanner } from "@/widgets/PWAInstallBanner";

SplashScreen.preventAutoHideAsync().catch(() => {});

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

  if (!ready) return null;
  return (
    <SafeAreaProvider>
      <RootLayoutContent />
    </SafeAreaProvider>
  );
}

function RootLayoutContent() {
  const insets = useSafeAreaInsets();
  useFirstScreenStays();
  const inset =
    Platform.OS === "web"
      ? { paddingTop: insets.top, paddingBottom: insets.bottom }
      : { paddingTop: NativeStatusBar.currentHeight ?? 30, paddingBottom: Math.max(insets.bottom, 48) };
  return (
    <View style={[{ flex: 1, backgroundColor: color.card }, inset]}>
      <StatusBar style="dark" />
      <NetworkStatusBanner />
      <PWAInstallBanner />
      <Stack screenOptions={{ headerShown: false }}>
        <Stack.Screen name="index" />
        <Stack.Screen name="main" />
        <Stack.Screen name="install" />
      </Stack>
    </View>
  );
}
