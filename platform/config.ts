/** Settings that are baked in when the app is built; every one has a default that works. */
const builtIn = process.env.EXPO_PUBLIC_BACKEND_URL;
const ownOrigin = typeof window !== "undefined" && window.location ? window.location.origin : undefined;

export const config = {
  /** Without a setting, a browser speaks to the server that served the page. */
  backendUrl: (builtIn || ownOrigin || "http://10.0.2.2:8080").replace(/\/+$/, ""),
  /** Only where reward points live on a server of their own. */
  rewardsUrl: (process.env.EXPO_PUBLIC_API_URL || "").replace(/\/+$/, ""),
  pushProjectId: process.env.EXPO_PUBLIC_PUSH_PROJECT_ID || undefined,
  /** For these phone numbers every service counts as available. */
  adminPhones: (process.env.EXPO_PUBLIC_ADMIN_PHONES || "").split(",").filter(Boolean),
  logoUrl: process.env.EXPO_PUBLIC_LOGO_URL || undefined,
  dataProtectionEmail: process.env.EXPO_PUBLIC_DATA_PROTECTION_EMAIL || "privacy@yorva-zidezu.example",
  downloadUrl:
    process.env.EXPO_PUBLIC_DOWNLOAD_URL || `${ownOrigin ?? "https://yorva-zidezu.example"}/install`,
};
