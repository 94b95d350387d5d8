import type { ExpoConfig } from "expo/config";
import { AndroidConfig, withAndroidManifest } from "expo/config-plugins";

const blue = "#1565C0";
/** A phone may speak plain http only where the backend does, as the local one does. */
const plainHttp = !process.env.EXPO_PUBLIC_BACKEND_URL?.startsWith("https:");

const config: ExpoConfig = {
  name: "Yorva Zidezu",
  slug: "yorva-zidezu",
  version: "1.0.0",
  scheme: "yorvazidezu",
  orientation: "portrait",
  icon: "./public/icon-512.png",
  android: {
    package: "com.yorvazidezu.app",
    adaptiveIcon: {
      foregroundImage: "./assets/sign.png",
      monochromeImage: "./assets/sign.png",
      backgroundColor: blue,
    },
    // A medicine is due at its time: without this, Android may remind up to an hour late. Up to Android 13 it is
    // there at once, later people can allow it in the phone's settings.
    permissions: ["android.permission.SCHEDULE_EXACT_ALARM"],
    // Libraries and templates ask for these; no contact is ever written, and nothing drawn over other apps.
    blockedPermissions: ["android.permission.WRITE_CONTACTS", "android.permission.SYSTEM_ALERT_WINDOW"],
    // Health data and the session stay on this phone.
    allowBackup: false,
  },
  web: { bundler: "metro", output: "single" },
  plugins: [
    ["expo-router", { root: "./routes", asyncRoutes: { web: true, default: "development" } }],
    ["expo-splash-screen", { image: "./public/icon-512.png", imageWidth: 120, backgroundColor: "#FFFFFF" }],
    ["expo-notifications", { icon: "./assets/sign-small.png", color: blue }],
    ["expo-build-properties", { android: { usesCleartextTraffic: plainHttp } }],
    "expo-location",
    "expo-image-picker",
    ["expo-camera", { recordAudioAndroid: false, barcodeScannerEnabled: false }],
    ["expo-audio", { enableBackgroundRecording: true, enableBackgroundPlayback: false }],
  ],
};

/** While a paper of 30 MB is read and sent, it takes several times as much, more than a small phone usually gives. */
export default withAndroidManifest(config, (android) => {
  AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults).$["android:largeHeap"] = "true";
  return android;
});
