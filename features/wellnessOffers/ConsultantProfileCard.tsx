import type { ConsultantProfile } from "@/domain/wellness";
import { Avatar } from "@/widgets/kit/Avatar";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";
import { consultantTitleOf, factsOf } from "./consultants";

/** All that an expert tells patients. */
export function ConsultantProfileCard({ consultant }: { consultant: ConsultantProfile }) {
  const { full_name, profile_photo, bio, service_types = [] } = consultant;
  const { details, ratings } = factsOf(consultant);
  return (
    <Card
      icon={<Avatar name={full_name} photo={profile_photo} />}
      title={full_name}
      badge={<Badge tone="good" text="✓ Verified" />}
      subtitle={[consultantTitleOf(consultant), ...details, ...ratings].join("\n")}
    >
      {bio ? <Text>{bio}</Text> : null}
      {service_types.length ? <Tags words={service_types} /> : null}
    </Card>
  );
}
