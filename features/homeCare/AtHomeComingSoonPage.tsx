/*
 * Tells the person that care at home has yet to reach their area and offers ways onward. The
 * pincode, when given, goes both into the opening text and to the interest box, which also gets
 * the service type. If the pincode check finds an area that is served, the route is replaced by
 * the at-home care index, so going back does not land on this page again. The rest is fixed text
 * drawn from two tables.
 */
import { router } from "expo-router";
import { View } from "react-native";
import { goBack } from "@/services/navigation";
import { InterestBox } from "@/widgets/InterestBox";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Hero } from "@/widgets/kit/Hero";
import { Notice } from "@/widgets/kit/Notice";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Text } from "@/widgets/kit/Text";
import { PincodeCheck } from "@/widgets/PincodeCheck";

/**
 * `name` and `description` are picked out as the row's title and subtitle, and whatever is left is
 * spread onto `Row`. Today that is the icon and the tint; a field added here would reach `Row` as
 * a prop too. The name is also the React key, so it must be unique.
 */
const PROMISED = [
  {
    name: "Pathology at Home",
    description: "Book lab tests with home sample collection and digital reports",
    icon: "🧪",
    tint: "#E3F2FD",
  },
  {
    name: "Telemedicine",
    description: "Video consultations with verified doctors from the comfort of your home",
    icon: "📱",
    tint: "#E8F5E9",
  },
  {
    name: "Home Nursing",
    description: "Professional nursing care at your doorstep for recovery and elderly care",
    icon: "👩‍⚕️",
    tint: "#FCE4EC",
  },
  {
    name: "Physiotherapy",
    description: "Expert physiotherapists for home-based rehabilitation and therapy",
    icon: "💪",
    tint: "#FFF3E0",
  },
  {
    name: "Medicine Delivery",
    description: "Quick delivery of prescribed medicines right to your doorstep",
    icon: "💊",
    tint: "#F3E5F5",
  },
];

/**
 * Unlike the table above, these entries already use the prop names of `Row` and are spread whole.
 * A renamed field would therefore no longer reach the row, and `title` doubles as the React key.
 */
const BENEFITS = [
  { icon: "🏡", title: "Comfort of Home", subtitle: "Get medical care without leaving your home" },
  { icon: "⏰", title: "Save Time", subtitle: "No travel, no waiting rooms, no hassle" },
  {
    icon: "👨‍👩‍👧‍👦",
    title: "Family Care",
    subtitle: "Perfect for elderly, children, and those with mobility issues",
  },
  {
    icon: "🔒",
    title: "Safe & Hygienic",
    subtitle: "Verified professionals following strict safety protocols",
  },
];

/**
 * Every prop may be left out. The service type then counts as "at_home", and the opening text says
 * "in your area" when the pincode is undefined or empty; with 411001 it says "in pincode 411001".
 */
interface Props {
  /** What the person wants, as the backend counts it. */
  serviceType?: string;
  /** Where it was looked for. */
  pincode?: string;
  /**
   * What the button at the foot does. When left out it is the shared `goBack`; defaults step in
   * for undefined only, so a null would not be replaced.
   */
  onGoBack?: () => void;
}

/** Stands in for care at home where it is not offered yet; another pincode can be tried. */
export const AtHomeComingSoonPage = ({ serviceType = "at_home", pincode, onGoBack = goBack }: Props) => (
  <Screen>
    <Hero
      icon="🏠"
      title="At-Home Services Coming Soon"
      text={`We're working hard to bring healthcare services to your doorstep ${pincode ? `in pincode ${pincode}` : "in your area"}.`}
    >
      <Badge tone="action" text="🚀 Launching Soon!" />
    </Hero>
    <InterestBox
      serviceType={serviceType}
      pincode={pincode}
      prompt="Want at-home services in your area?"
      note="Let us know you're interested and we'll prioritize launching in your area"
      thanks="We'll notify you when at-home services are available!"
    />
    <PincodeCheck onOffered={() => router.replace("/main/at-home-care")} />
    <Section
      title="What's Coming to Your Doorstep"
      subtitle="Once we launch, you'll have access to these services at home:"
    >
      <Card>
        <Rows>
          {PROMISED.map(({ name, description, ...look }) => (
            <Row key={name} title={name} subtitle={description} {...look} />
          ))}
        </Rows>
      </Card>
    </Section>
    <Section title="Why Choose At-Home Services?">
      <Card>
        <Rows>
          {BENEFITS.map((benefit) => (
            <Row key={benefit.title} {...benefit} />
          ))}
        </Rows>
      </Card>
    </Section>
    <Notice
      icon="🔔"
      title="Stay Updated"
      text="We'll notify you as soon as at-home services become available in your area. Keep the app installed to be the first to know!"
    />
    <Button kind="outline" title="← Go Back" onPress={onGoBack} />
    <View>
      <Text kind="small" tone="dim" center>
        Thank you for your patience. Quality healthcare is worth the wait!
      </Text>
      <Text kind="small" tone="dim" center>
        Yorva Zidezu - Healthcare at Your Doorstep
      </Text>
    </View>
  </Screen>
);
