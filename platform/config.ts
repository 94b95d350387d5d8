import { Platform } from "react-native";

/** While it is developed a phone has a location too: that of the bundler, where no backend is. */
const ownOrigin = Platform.OS === "web" ? window.location.origin : undefined;
const backendUrl = process.env.EXPO_PUBLIC_BACKEND_URL || ownOrigin || "http://localhost:8080";

/** Settings that are baked in when the app is built; every one has a default that works. */
export const config = {
  /** Without a setting, a browser speaks to the server that served the page, an emulator to its computer. */
  backendUrl: (ownOrigin ? backendUrl : backendUrl.replace("//localhost", "//10.0.2.2")).replace(/\/+$/, ""),
  /** Only where reward points live on a server of their own. */
  rewardsUrl: (process.env.EXPO_PUBLIC_API_URL || "").replace(/\/+$/, ""),
  pushProjectId: process.env.EXPO_PUBLIC_PUSH_PROJECT_ID || undefined,
  /** For these phone numbers every service counts as available. */
  adminPhones: (process.env.EXPO_PUBLIC_ADMIN_PHONES || "").split(",").filter(Boolean),
  logoUrl: process.env.EXPO_PUBLIC_LOGO_URL || undefined,
  dataProtectionEmail: process.env.EXPO_PUBLIC_DATA_PROTECTION_EMAIL || "privacy@yorva-zidezu.example",
  /** Whom people call who cannot choose a service. */
  supportPhone: process.env.EXPO_PUBLIC_SUPPORT_PHONE || undefined,
  downloadUrl:
    process.env.EXPO_PUBLIC_DOWNLOAD_URL || `${ownOrigin ?? "https://yorva-zidezu.example"}/install`,
};
