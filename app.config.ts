import type { ExpoConfig } from "expo/config";

const config: ExpoConfig = {
  name: "Yorva Zidezu",
  slug: "yorva-zidezu",
  version: "1.0.0",
  scheme: "yorvazidezu",
  orientation: "portrait",
  userInterfaceStyle: "light",
  web: { bundler: "metro", output: "single" },
  plugins: [["expo-router", { root: "./routes", asyncRoutes: { web: true, default: "development" } }]],
};

export default config;
