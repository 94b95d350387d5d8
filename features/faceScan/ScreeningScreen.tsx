/*
 * Shows one screening from the history, either to read or to share. Both routes render the same
 * component; the sharing one puts the share button on top and opens the share dialog as soon as
 * the screening has loaded. The screening is looked up by the id from the route.
 */
import { useEffect, useRef } from "react";
import type { ScreeningHistoryItem } from "@/domain/screening";
import { shareText } from "@/platform/share";
import { useAnswer } from "@/services/load";
import { useParams } from "@/services/navigation";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Screen } from "@/widgets/kit/Screen";
import { Loaded } from "@/widgets/kit/States";
import { BookDoctorButton } from "./BookDoctorButton";
import { Findings } from "./Findings";
import { MOST_SHOWN, screeningTimeText } from "./history";
import { ScreeningFoot } from "./ScreeningFoot";

/** What a former scan found. */
export const ScreeningScreen = () => <Screening />;

/** The same, with what takes its text to a doctor opened at once. */
export const ShareScreeningScreen = () => <Screening isSharing />;

function Screening({ isSharing }: { isSharing?: boolean }) {
  const { id } = useParams("id");
  // Asks for the same records as the history list, so each card there can be found here by its id.
  const history = useAnswer(
    "GET /api/ai-doctor/history/:userId",
    { userId: useUserId(), query: { limit: MOST_SHOWN } },
    { take: "screenings", doing: "fetching history" },
  );
  // Swaps the list for the one match but keeps the rest of the load state. An id beyond the latest
  // 50 gives undefined, which is meant to show "Not Found".
  const found = { ...history, data: history.data?.find(({ screening_id }) => screening_id === id) };
  return (
    <Screen title={isSharing ? "Share Results" : "Zidezu Analysis"}>
      <Loaded
        load={found}
        failed="This screening could not be loaded."
        empty={{ icon: "📋", title: "Not Found", text: "This screening is not among your latest ones." }}
      >
        {(screening) => (
          <>
            {isSharing ? <ShareButton screening={screening} isAtOnce /> : null}
            <Findings findings={screening.structured_data} disclaimer={screening.disclaimer} />
            <BookDoctorButton />
            {isSharing ? null : <ShareButton screening={screening} />}
            <ScreeningFoot id={screening.screening_id} moment={screening.created_at} />
          </>
        )}
      </Loaded>
    </Screen>
  );
}

interface ShareProps {
  screening: ScreeningHistoryItem;
  isAtOnce?: boolean;
}

/**
 * Shares the plain text only, with the heading, the analysis and the disclaimer separated by blank
 * lines. A failed share is logged and not shown.
 */
function ShareButton({ screening, isAtOnce }: ShareProps) {
  const { created_at, analysis_result, disclaimer } = screening;
  const share = () =>
    shareText(
      [`Face scan of ${screeningTimeText(created_at)}`, analysis_result, disclaimer].join("\n\n"),
      "Face Zidezu Scan",
    ).catch((error) => console.error("Share error:", error));
  // Starts as true for the ordinary button, so the effect shares nothing there and only a press
  // does.
  const isOpened = useRef(!isAtOnce);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the text is there
  useEffect(() => {
    // The ref outlives a repeated run of the effect, as React's strict mode does in development,
    // so the dialog is not opened twice.
    if (!isOpened.current) share();
    isOpened.current = true;
  }, []);
  return <Button kind={isAtOnce ? "primary" : "outline"} title="📤 Share Results" onPress={share} />;
}
