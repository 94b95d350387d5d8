import { Hero } from "@/widgets/kit/Hero";
import { Replies } from "@/widgets/kit/Replies";
import { Text } from "@/widgets/kit/Text";
import { QUICK_ACTIONS } from "./quickActions";

/** Before the first message. */
export const Welcome = ({ onAsk }: { onAsk: (label: string) => void }) => (
  <>
    <Hero
      icon="🩺"
      title="Hi! I'm Dr. Zivanta"
      text="Your personal AI health assistant. I can help with health questions, find hospitals & doctors, book appointments, and provide wellness guidance."
    />
    <Text center>I remember our conversations and follow up on your health concerns 💚</Text>
    <Replies
      hideLabel
      label="Quick actions"
      options={QUICK_ACTIONS.map(({ label }) => label)}
      onPress={onAsk}
    />
  </>
);
