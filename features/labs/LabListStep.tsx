/*
 * Serves two steps with one list: labs recommended for the person, or labs nearby. The current
 * step decides which loader runs, along with the title, the error text and the badges. Tapping a
 * card passes that lab to select, which belongs to the shared booking.
 */
import type { Lab } from "@/domain/lab";
import { keyOf, logged, useLoad } from "@/services/load";
import { Card } from "@/widgets/kit/Card";
import { Notice } from "@/widgets/kit/Notice";
import { Screen } from "@/widgets/kit/Screen";
import { Empty, Loaded } from "@/widgets/kit/States";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";
import { loadLabsNear, loadRecommendedLabs } from "./calls";
import { LabBadges } from "./LabBadges";
import { factsLine, kilometres, labNameOf, starsOf } from "./shownLab";
import type { StepProps } from "./useLabBooking";

/** The labs that were found for the person, or around them. */
export function LabListStep({ booking: { user, step, go, select } }: StepProps) {
  const recommended = step === "ai_recommended";
  // Used here only to build the key, not to send the request. The different names keep the answers
  // of the two lists apart.
  const name = recommended ? "GET /api/labs/ai-recommended/:userId" : "GET /api/patient/labs/browse";
  // The user id is part of the key, so one person's list is not taken for another's. The
  // recommended list relies on a signed-in user, as the assertion says, while the nearby one loads
  // without any id.
  const found = useLoad(keyOf(name, { userId: user?._id }), () =>
    recommended
      ? logged("loading AI recommended labs", loadRecommendedLabs(user!._id))
      : logged("loading nearby labs", loadLabsNear()),
  );
  // The notice about an unknown position is kept to the nearby list, whose places it explains. An
  // empty answer still goes through the same branch and ends in the "No labs found" message.
  return (
    <Screen
      title={recommended ? "AI Recommended Labs" : "Labs Near You"}
      onBack={() => go("selection_method")}
      refresh={found}
    >
      <Loaded
        load={found}
        loading="Finding best labs for you..."
        failed={recommended ? "Failed to load recommended labs" : "Failed to load nearby labs"}
      >
        {({ labs, isLost }) => (
          <>
            {isLost && !recommended ? (
              <Notice
                icon="📍"
                text="Your position is not known. These are around the middle of New Delhi."
              />
            ) : null}
            {labs.map((lab) => (
              <LabCard key={lab.id} lab={lab} recommended={recommended} onPress={() => select(lab)} />
            ))}
            {labs.length ? null : <Empty icon="🔍" title="No labs found in your area" />}
          </>
        )}
      </Loaded>
    </Screen>
  );
}

interface CardProps {
  lab: Lab;
  /**
   * Passed on to LabBadges, which shows the score as a percentage only when this is set and the
   * score is not zero.
   */
  recommended: boolean;
  onPress: () => void;
}

const LabCard = ({ lab, recommended, onPress }: CardProps) => {
  // The default lets a lab without reasons pass the length test below, which then draws no tags.
  // Of five reasons the first three are shown.
  const { address, totalReviews, homeCollectionAvailable, reasons = [] } = lab;
  return (
    <Card
      title={labNameOf(lab)}
      badge={<LabBadges lab={lab} recommended={recommended} />}
      subtitle={address}
      lines={2}
      onPress={onPress}
    >
      <Text kind="small">
        {factsLine(
          `${starsOf(lab)} (${totalReviews})`,
          kilometres(lab),
          homeCollectionAvailable ? "🏠 Home Collection" : "",
        )}
      </Text>
      {reasons.length ? <Tags words={reasons.slice(0, 3)} /> : null}
    </Card>
  );
};
