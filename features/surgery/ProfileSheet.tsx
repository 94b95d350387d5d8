import type { ReactNode } from "react";
import type { SurgeonProfile } from "@/domain/surgery";
import { openDirections } from "@/platform/links";
import { shareText } from "@/platform/share";
import { Avatar } from "@/widgets/kit/Avatar";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Figures } from "@/widgets/kit/Figures";
import { IconButton } from "@/widgets/kit/IconButton";
import { Price } from "@/widgets/kit/Price";
import { Row } from "@/widgets/kit/Row";
import { Section } from "@/widgets/kit/Section";
import { Sheet } from "@/widgets/kit/Sheet";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";

interface Props {
  surgeon: SurgeonProfile;
  isExample: boolean;
  onClose: () => void;
  /** Stands below who the surgeon is: the form. */
  children: ReactNode;
}

/** All about one surgeon. */
export function ProfileSheet({ surgeon, isExample, onClose, children }: Props) {
  const { name = "", specialty = "", hospitalName = "", address, experienceYears, rating } = surgeon;
  const { latitude, longitude, skills = [] } = surgeon;
  const place = latitude && longitude ? { latitude, longitude } : undefined;
  const share = () =>
    shareText([name, specialty, hospitalName, address].filter(Boolean).join("\n")).catch((error) =>
      console.error("Share error:", error),
    );
  return (
    <Sheet
      title="Doctor Profile"
      onClose={onClose}
      right={<IconButton quiet icon="📤" label={`Share ${name}`} onPress={share} />}
    >
      <Card>
        <Row
          icon={<Avatar name={name} photo={surgeon.profileImage} letters={2} />}
          title={name}
          badge={surgeon.is_zivanta_verified && !isExample ? <Badge tone="good" text="✓ Verified" /> : null}
          subtitle={surgeon.qualification}
        >
          {specialty ? <Badge tone="action" text={specialty} /> : null}
        </Row>
        <Figures
          figures={[
            { value: `${experienceYears}+`, label: "Years Exp" },
            { value: rating?.toFixed(1) ?? "", label: "Rating" },
            { value: `${surgeon.surgeriesPerformed || 500}+`, label: "Surgeries" },
          ]}
        />
        <Fact label="Consultation Fee">
          <Price line was={`₹${surgeon.originalFee || 500}`} value="FREE" note="Limited Time Offer" />
        </Fact>
      </Card>
      {children}
      <Section title={`About ${name}`}>
        <Text>
          {surgeon.about ||
            `${name} is a renowned ${specialty} specialist with over ${experienceYears} years of experience. Known for expertise in advanced surgical procedures and patient-centric care.`}
        </Text>
      </Section>
      {skills.length ? (
        <Section title="Area of Expertise">
          <Tags tone="good" words={skills.map((skill) => `✓ ${skill}`)} />
        </Section>
      ) : null}
      <Section title="Clinic/Hospital">
        <Card
          icon="🏥"
          title={hospitalName}
          subtitle={address}
          right={
            <Button
              small
              kind="outline"
              title="Directions"
              disabled={!place}
              onPress={() => place && openDirections(place)}
            />
          }
        />
      </Section>
    </Sheet>
  );
}
