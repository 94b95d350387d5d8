import { memo } from "react";
import { rupees } from "@/domain/money";
import { modesOf } from "@/domain/provider";
import type { ConsultantProfile } from "@/domain/wellness";
import { Avatar } from "@/widgets/kit/Avatar";
import { Badge } from "@/widgets/kit/Badge";
import { Price } from "@/widgets/kit/Price";
import { ResultCard } from "@/widgets/kit/ResultCard";
import { Tags } from "@/widgets/kit/Tags";
import { consultantTitleOf, factsOf, getLowestFee } from "./consultants";

interface Props {
  consultant: ConsultantProfile;
  onOpen: (id: string) => void;
}

export const ConsultantCard = memo(({ consultant, onOpen }: Props) => {
  const { id, full_name, kyc_status, profile_photo, service_types = [] } = consultant;
  const { details, ratings } = factsOf(consultant);
  const others = service_types.length - 3;
  const open = () => onOpen(id);
  return (
    <ResultCard
      icon={<Avatar name={full_name} photo={profile_photo} />}
      title={full_name}
      badge={kyc_status === "approved" ? <Badge tone="good" text="✓ Verified" /> : null}
      subtitle={consultantTitleOf(consultant)}
      details={details}
      facts={ratings}
      onPress={open}
      actions={[{ title: "Book Now", label: `Book Now: ${full_name}`, onPress: open }]}
    >
      {service_types.length ? (
        <Tags words={[...service_types.slice(0, 3), ...(others > 0 ? [`+${others}`] : [])]} />
      ) : null}
      <Tags tone="good" words={modesOf(consultant).map(({ icon, label }) => `${icon} ${label}`)} />
      <Price line label="Starting from" value={rupees(getLowestFee(consultant))} note="/session" />
    </ResultCard>
  );
});
