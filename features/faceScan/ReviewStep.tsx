/*
 * Lets the person send a picture for analysis or discard it. The request goes out with the user's
 * known details, and a complete answer is handed to the parent, which then replaces this step.
 * Leaving while the request runs silences it: neither its answer nor its error has an effect after
 * that.
 */
import type { FaceAnalysis } from "@/domain/screening";
import { displayName } from "@/domain/user";
import { ask, detailOf, isUnsuccessful, RequestError } from "@/platform/request";
import { useWork } from "@/services/work";
import { useAuthStore } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Hero } from "@/widgets/kit/Hero";
import { Notice } from "@/widgets/kit/Notice";
import { Screen } from "@/widgets/kit/Screen";

interface Props {
  picture: string;
  onAnalysis: (analysis: FaceAnalysis) => void;
  onRetake: () => void;
}

/** A picture is there, and can be sent or taken again. */
export function ReviewStep({ picture, onAnalysis, onRetake }: Props) {
  const user = useAuthStore((state) => state.user);
  const { busy, send, keyFor, isShown } = useWork();

  const analyzeImage = () =>
    send(
      async () => {
        // Without a loaded user nothing is sent, as the body needs the user's id.
        if (!user) return;
        // Empty names and genders become undefined, which JSON leaves out. The age uses ?? so that
        // a 0 is kept.
        const body = {
          image_base64: picture,
          user_id: user._id,
          user_name: displayName(user) || undefined,
          user_age: user.basicInfo?.age ?? undefined,
          user_gender: user.basicInfo?.gender || undefined,
          analysis_type: "comprehensive" as const,
        };
        // The key is derived from the finished body, so the body has to be complete before this.
        const key = keyFor(body);
        // Whoever has gone back to the camera wants another picture, and hears no more of this one.
        const analysis = await ask("POST /api/ai-doctor/analyze-face", { body, key }).catch((error) => {
          // An error after leaving is swallowed here, so analysis becomes undefined and the next
          // check ends the work quietly.
          if (isShown()) throw error;
        });
        // Checks isShown again for an answer that succeeded late; passing it on would replace the
        // camera with the result of a discarded picture.
        if (!analysis || !isShown()) return;
        // The result step reads fields of structured_data unchecked, so an answer without it must
        // fail here.
        if (!analysis.structured_data) throw new RequestError("unsuccessful", "There are no findings");
        onAnalysis(analysis);
      },
      (error) => detailOf(error, isUnsuccessful(error) ? "Failed to analyze image" : "Analysis failed"),
      "Error analyzing:",
    );

  return (
    <Screen title="Review Photo" onBack={onRetake}>
      <Card>
        <Hero icon="📷" title="Image Captured" text="Ready for AI Analysis" />
      </Card>
      <Notice
        icon="ℹ️"
        title="What happens next?"
        text="Our AI will analyze your facial features to identify potential health indicators including skin conditions, eye health, signs of fatigue, and more."
      />
      <Button title="🔍 Start AI Analysis" working="Analyzing..." busy={busy} onPress={analyzeImage} />
      <Button kind="outline" title="Retake Photo" onPress={onRetake} />
    </Screen>
  );
}
