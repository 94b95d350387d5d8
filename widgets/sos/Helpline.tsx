import { dial } from "@/platform/links";
import { Button } from "../kit/Button";

const tele = "14416";

interface Props {
  /** What is said beside it; without the number in it nobody needs the button. */
  texts?: readonly string[];
}

/** Somebody to talk to, in one tap. */
export const Helpline = ({ texts = [tele] }: Props) =>
  texts.some((text) => text.includes(tele)) ? (
    <Button kind="outline" title={`📞 Call ${tele} (Tele-MANAS)`} onPress={() => dial(tele)} />
  ) : null;
