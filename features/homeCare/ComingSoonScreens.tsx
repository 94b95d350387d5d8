/*
 * Builds the pages for care that cannot be booked yet out of one shared layout. ServiceComingSoon
 * takes a ComingService and lays out its texts from hero to brand line, with a box for leaving
 * one's interest near the top. The four exported screens differ in nothing but the object they
 * pass in, so a change to the layout reaches all of them, and a change of wording belongs in the
 * data.
 */
import { goBack } from "@/services/navigation";
import { InterestBox } from "@/widgets/InterestBox";
import { Badge } from "@/widgets/kit/Badge";
import { Benefits } from "@/widgets/kit/Benefits";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Hero } from "@/widgets/kit/Hero";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Text } from "@/widgets/kit/Text";
import {
  type ComingService,
  labTestsComing,
  nursingComing,
  physiotherapyComing,
  teleconsultationComing,
} from "./comingSoon";

/** Presents one kind of care where it is not offered yet. */
const ServiceComingSoon = ({ service }: { service: ComingService }) => {
  // The accent fills both the hero and the interest box, which keeps the two in one colour.
  // Offering points go to Row as they are, but Benefits takes its words as text, so the subtitle
  // of each benefit is renamed on the way.
  const { accent, offerings, benefits } = service;
  return (
    <Screen>
      <Hero {...service.hero} fill={accent}>
        <Text kind="lead" tone="onColor" center>
          {service.tagline}
        </Text>
        <Text tone="onColor" center>
          {service.description}
        </Text>
        <Badge text="🚀 Coming Soon to Your Area" />
      </Hero>
      <InterestBox
        serviceType={service.serviceType}
        prompt="Be the first to know when we launch!"
        thanks={service.thanks}
        fill={accent}
      />
      <Section title={offerings.title} subtitle={offerings.subtitle}>
        <Card>
          <Rows>
            {offerings.points.map((point) => (
              <Row key={point.title} {...point} />
            ))}
          </Rows>
        </Card>
      </Section>
      <Section title={benefits.title}>
        <Benefits
          benefits={benefits.points.map(({ subtitle, ...point }) => ({ ...point, text: subtitle }))}
        />
      </Section>
      <Card icon="🎯" title="What Makes Us Different?">
        <Text>{service.difference}</Text>
      </Card>
      <Button kind="outline" title="← Back to At-Home Services" onPress={goBack} />
      <Text kind="small" tone="dim" center>
        {service.brand}
      </Text>
    </Screen>
  );
};

/**
 * Interest shown here is filed under "pathology", the serviceType in the data, not under a name
 * taken from this screen.
 */
export const LabTestsComingSoon = () => <ServiceComingSoon service={labTestsComing} />;
export const NursingComingSoon = () => <ServiceComingSoon service={nursingComing} />;
export const PhysiotherapyComingSoon = () => <ServiceComingSoon service={physiotherapyComing} />;
/**
 * As with lab tests the names differ: the data says "telemedicine".
 */
export const TeleconsultationComingSoon = () => <ServiceComingSoon service={teleconsultationComing} />;
