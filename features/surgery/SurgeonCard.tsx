import { memo } from "react";
import type { SurgeonProfile } from "@/domain/surgery";
import { Avatar } from "@/widgets/kit/Avatar";
import { Badge } from "@/widgets/kit/Badge";
import { Figures } from "@/widgets/kit/Figures";
import { ResultCard } from "@/widgets/kit/ResultCard";
import { Text } from "@/widgets/kit/Text";

interface Props {
  surgeon: SurgeonProfile;
  /** Nobody has checked what is only an example. */
  isExample: boolean;
  onOpen: (surgeon: SurgeonProfile) => void;
  onCallBack: (surgeon: SurgeonProfile) => void;
}

export const SurgeonCard = memo(({ surgeon, isExample, onOpen, onCallBack }: Props) => {
  const { name = "", qualification, experienceYears, rating, surgeriesPerformed } = surgeon;
  const { specialty, successRate, totalReviews } = surgeon;
  const open = () => onOpen(surgeon);
  return (
    <ResultCard
      icon={<Avatar name={name} photo={surgeon.profileImage} letters={2} />}
      online={surgeon.isOnline}
      title={name}
      badge={surgeon.is_zivanta_verified && !isExample ? <Badge tone="good" text="Verified" /> : null}
      subtitle={qualification}
      details={[surgeon.hospitalName || surgeon.address || ""].filter(Boolean)}
      onPress={open}
      facts={[
        `${experienceYears}+ yrs`,
        rating ? `⭐ ${rating.toFixed(1)}` : "",
        surgeriesPerformed ? `${surgeriesPerformed}+ surgeries` : "",
      ].filter(Boolean)}
      actions={[
        { title: "Book FREE Consult", label: `Book FREE Consult with ${name}`, onPress: open },
        {
          title: "Call Me Back",
          label: `Call Me Back, from ${name}`,
          onPress: () => onCallBack(surgeon),
        },
      ]}
    >
      {specialty ? <Badge tone="action" text={specialty} /> : null}
      <Figures
        figures={[
          { value: `${successRate || 95}%`, label: "Success Rate" },
          { value: `${totalReviews || 100}+`, label: "Happy Patients" },
          { value: "FREE", label: "Consultation", tone: "good" },
        ]}
      />
      {successRate && totalReviews ? null : (
        <Text kind="tiny" tone="dim">
          Not all of these figures are this doctor's own: where one is missing, a usual one stands.
        </Text>
      )}
    </ResultCard>
  );
});
