import { useEffect } from "react";
import { holdInstallOffer } from "@/platform/installation";

/** Draws nothing: it keeps the browser's own install banner away until the install page asks for it. */
export function PWAInstallBanner() {
  useEffect(holdInstallOffer, []);
  return null;
}
