import { lazy, type ReactNode, Suspense } from "react";
import { useReducedMotion } from "@/platform/motion";
import { Overlay } from "@/widgets/kit/Overlay";
import { Screen } from "@/widgets/kit/Screen";
import { Empty, Loading } from "@/widgets/kit/States";

/** Nobody waits for it on the way to a case: there is no chat before the hospital. */
const CaseChatComponent = lazy(async () => ({
  default: (await import("./CaseChatComponent")).CaseChatComponent,
}));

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
  const page = (content: ReactNode) => (
    <Screen title={TITLE} onBack={onClose}>
      {content}
    </Screen>
  );
  return (
    <Overlay
      label="Case Chat"
      visible={visible}
      animationType={reduced ? "none" : "slide"}
      onRequestClose={onClose}
    >
      {supportId && userId ? (
        <Suspense fallback={page(<Loading text="Loading chat..." />)}>
          <CaseChatComponent supportId={supportId} userId={userId} title={TITLE} onClose={onClose} />
        </Suspense>
      ) : (
        page(<Empty icon="💬" title="Chat will be available once you reach the hospital" />)
      )}
    </Overlay>
  );
};
