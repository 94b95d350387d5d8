/*
 * Brings together what is known of a user's insurance: the profile yields the policy, and the
 * policy decides which parts appear. With one, the card, the assistant and the recommendations are
 * shown; without one, only the upload and either a failure or an empty card. A single state value
 * says which sheet lies on top, and the upload's state is held here so that it outlives its sheet.
 */
import { useState } from "react";
import { policyOf } from "@/domain/insurance";
import { useAnswer } from "@/services/load";
import { useProfile } from "@/services/profile";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { IconButton } from "@/widgets/kit/IconButton";
import { Screen } from "@/widgets/kit/Screen";
import { Failed, Loading } from "@/widgets/kit/States";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";
import { AssistantSection } from "./AssistantSection";
import { HistorySheet } from "./HistorySheet";
import { PolicyCard } from "./PolicyCard";
import { PolicyUploadSheet } from "./PolicyUploadSheet";
import { PolicyViewer } from "./PolicyViewer";
import { Recommendations } from "./Recommendations";
import { usePolicyUpload } from "./usePolicyUpload";

/** The patient's health insurance: its paper, questions about it, and what it lacks. */
export function InsuranceSupportScreen() {
  // The layout lets nobody in without a session.
  const userId = useUserId() ?? "";
  // An empty id is turned into undefined, so the hook sees no id instead of a blank one.
  const profile = useProfile(userId || undefined, "loading data");
  // The fallback object lets this line run before the profile is there; policyOf then gets
  // everything but the URL.
  const { policyDocumentUrl: documentUrl, ...stored } = profile.data ?? {};
  const policy = policyOf(stored);
  // Without a policy the userId parameter is undefined.
  const recommendations = useAnswer(
    "GET /api/insurance/recommendations/:userId",
    { userId: policy && userId },
    { take: "recommendations", doing: "loading recommendations" },
  );
  // On a first upload policy is still undefined in this callback, so nothing is refreshed; the
  // userId parameter above changes once the profile yields a policy. When a policy is replaced
  // that parameter stays the same, hence the explicit refresh.
  const upload = usePolicyUpload(userId, policy, () => {
    if (policy) recommendations.refresh();
  });
  // One value for three sheets, so two can't be open at once; undefined means none.
  const [sheet, setSheet] = useState<"upload" | "history" | "document">();
  const close = () => setSheet(undefined);
  const startUpload = () => {
    upload.handleStartUpload();
    setSheet("upload");
  };

  // This return must stay below the hooks, since React needs them called in the same order on
  // every render.
  if (profile.loading)
    return (
      <Screen title="🛡️ Insurance Support">
        <Loading text="Loading insurance details..." />
      </Screen>
    );
  return (
    <Screen
      title="🛡️ Insurance Support"
      right={<IconButton icon="📜" label="Chat History" flush="right" onPress={() => setSheet("history")} />}
    >
      {policy ? (
        <PolicyCard policy={policy} onView={documentUrl ? () => setSheet("document") : undefined} />
      ) : profile.failed ? (
        <Failed load={profile} text="Your insurance details could not be loaded." />
      ) : (
        <Card
          icon="🛡️"
          title="No Insurance Details"
          subtitle="Upload your policy document for AI-powered analysis"
        />
      )}
      <Card
        title={documentUrl ? "📄 Update Policy Document" : "📤 Upload Policy Document"}
        subtitle="Our AI will verify, analyze, and extract all important details"
      >
        <Button title={documentUrl ? "📷 Upload New Document" : "📷 Upload Document"} onPress={startUpload} />
        <Tags words={["📄 PDF", "🖼️ Images", "📸 Camera"]} />
        <Text kind="small" tone="dim">
          💡 For multi-page policies, upload all pages for complete analysis
        </Text>
      </Card>
      {policy ? (
        <>
          <AssistantSection userId={userId} policy={policy} documentUrl={documentUrl} />
          <Recommendations load={recommendations} />
        </>
      ) : null}
      {sheet === "upload" ? <PolicyUploadSheet upload={upload} onClose={close} /> : null}
      {sheet === "history" ? <HistorySheet userId={userId} onClose={close} /> : null}
      {sheet === "document" && policy ? (
        <PolicyViewer userId={userId} policy={policy} onClose={close} />
      ) : null}
    </Screen>
  );
}
