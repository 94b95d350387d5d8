import { ScreenStack } from "@/widgets/frame/ScreenStack";

/** Who only asks what is offered need not be signed in. */
const isOpen = (name: string) => name === "index" || name.endsWith("-coming-soon");

/** The care that comes to the patient, in a stack of its own; each screen draws its own header. */
export default function AtHomeCareLayout() {
  return <ScreenStack isOpen={isOpen} />;
}
