import { useReducedMotion } from "@/platform/motion";
import { Overlay } from "@/widgets/kit/Overlay";
import { Screen } from "@/widgets/kit/Screen";
import { Empty } from "@/widgets/kit/States";
import { Chat } from "./Chat";

const TITLE = "Chat with Yorva Zidezu Agent";

interface Props {
  visible: boolean;
  onClose: () => void;
  supportId?: string;
  userId?: string;
}

/** Fills the screen; the chat asks for news only while it is open. */
export const ChatSheet = ({ visible, onClose, supportId, userId }: Props) => {
  const reduced = useReducedMotion();
  return (
    <Overlay
      label="Case Chat"
      visible={visible}
      animationType={reduced ? "none" : "slide"}
      onRequestClose={onClose}
    >
      {supportId && userId ? (
        <Chat supportId={supportId} userId={userId} title={TITLE} onClose={onClose} />
      ) : (
        <Screen title={TITLE} onBack={onClose}>
          <Empty icon="💬" title="Chat will be available once you reach the hospital" />
        </Screen>
      )}
    </Overlay>
  );
};
