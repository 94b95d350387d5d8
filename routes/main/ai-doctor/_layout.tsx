import { ScreenStack } from "@/widgets/frame/ScreenStack";

/** The AI doctor's screens; each draws its own header. */
export default function AIDoctorLayout() {
  return <ScreenStack />;
}
