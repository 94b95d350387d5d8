import { router } from "expo-router";
import { Card } from "./kit/Card";
import { Row } from "./kit/Row";
import { Rows } from "./kit/Rows";
import { Section } from "./kit/Section";

const LISTS = [
  { icon: "🩺", title: "Doctors, Labs and Wellness", path: "/main/my-bookings" },
  { icon: "🏠", title: "Care at Home", path: "/main/at-home-care/my-bookings" },
  { icon: "🧪", title: "Lab Tests and Scans", path: "/main/lab-tests" },
  { icon: "💉", title: "Vaccinations", path: "/main/vaccination" },
] as const;

/** What a person has booked stands in several lists: whoever looks into one of them finds the others below it. */
export const OtherBookings = ({ here }: { here: (typeof LISTS)[number]["path"] }) => (
  <Section title="More Bookings">
    <Card>
      <Rows>
        {LISTS.filter(({ path }) => path !== here).map(({ icon, title, path }) => (
          <Row key={path} icon={icon} title={title} onPress={() => router.push(path)} />
        ))}
      </Rows>
    </Card>
  </Section>
);
