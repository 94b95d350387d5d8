import { router } from "expo-router";
import { color } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Hero } from "@/widgets/kit/Hero";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Text } from "@/widgets/kit/Text";
import { OFFERS } from "./careHub";

/** For who is not in a hospital: what the Care Hub would do there. */
export const WellView = () => (
  <>
    <Card>
      <Hero
        icon="🌿"
        title="All is Well!"
        text="Great to see you're not in the hospital. We hope you stay healthy!"
      >
        <Text kind="small" tone="dim" center>
          In case of a hospital admission, Yorva Zidezu Care Hub will be right here to support you.
        </Text>
      </Hero>
    </Card>
    <Card title="🏥 What Yorva Zidezu Care Hub Offers" subtitle="During Hospital Admission">
      <Rows>
        {OFFERS.map((offer) => (
          <Row key={offer.title} {...offer} />
        ))}
      </Rows>
    </Card>
    <Card
      icon="🏥"
      tint={color.actionTint}
      title="Plan Elective Surgery"
      subtitle="Book consultations with top surgeons. FREE consultation, same-day admission available."
      onPress={() => router.push("/main/elective-surgery")}
    />
  </>
);
