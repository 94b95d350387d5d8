import { ScreenStack } from "@/widgets/frame/ScreenStack";

/** The command center's screens; each draws its own header. */
export default function HealthCommandCenterLayout() {
  return <ScreenStack />;
}
