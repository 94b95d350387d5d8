import type { ExpoConfig } from "expo/config";

const config: ExpoConfig = {
  name: "Yorva Zidezu",
  slug: "yorva-zidezu",
  version: "1.0.0",
  scheme: "yorvazidezu",
  orientation: "portrait",
  userInterfaceStyle: "light",
  // For picking an emergency contact; nothing is ever written there.
  android: { permissions: ["android.permission.READ_CONTACTS"] },
  web: { bundler: "metro", output: "single" },
  plugins: [["expo-router", { root: "./routes", asyncRoutes: { web: true, default: "development" } }]],
};

export default config;
