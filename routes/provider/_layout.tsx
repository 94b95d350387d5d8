import { ScreenStack } from "@/widgets/frame/ScreenStack";

/** Where wellness providers work: a place of its own, with a sign-in of its own. */
export default function ProviderLayout() {
  return <ScreenStack />;
}
