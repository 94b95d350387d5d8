/*
 * Fetches the services and the specialists of one hospital and lists them under two tabs. Both
 * requests are joined into a single load, so changing the tab only changes which half of the same
 * answer is drawn. Each half is a record from a group name to a list, which becomes one card per
 * group, or an empty state when there are no groups. Calling and directions sit in the footer,
 * outside the load, and so do not depend on its outcome.
 */
import { useState } from "react";
import type { HospitalService, HospitalSpecialist } from "@/domain/hospital";
import { dial, openDirections } from "@/platform/links";
import { allOf, useAnswer } from "@/services/load";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Grid } from "@/widgets/kit/Grid";
import { Price } from "@/widgets/kit/Price";
import { Row } from "@/widgets/kit/Row";
import { Rows } from "@/widgets/kit/Rows";
import { Sheet } from "@/widgets/kit/Sheet";
import { Empty, Loaded } from "@/widgets/kit/States";
import { Tabs } from "@/widgets/kit/Tabs";
import { Text } from "@/widgets/kit/Text";
import type { FoundHospital } from "./hospitalDirectory";
import { wordsOf } from "./stay";

interface Props {
  hospital: FoundHospital;
  onClose: () => void;
}

/**
 * Icons for the known category keys. `Partial` makes the lookup of any other key possibly
 * undefined, which the card heading has to allow for.
 */
const CATEGORIES: Partial<Record<string, string>> = {
  lab_tests: "🔬",
  specialties: "⚕️",
  facilities: "🏥",
  procedures: "💉",
  emergency: "🚨",
  wellness: "💚",
};

/**
 * `as const` keeps the ids as literals, and the type of the `tab` state is derived from them. A
 * third tab added here would also need its own branch in the sheet, where whatever is not
 * "services" is drawn as specialists.
 */
const TABS = [
  { id: "services", label: "🔬 Services" },
  { id: "specialists", label: "👨‍⚕️ Specialists" },
] as const;

/** What a registered hospital offers, with its prices, and who works there. */
export function HospitalSheet({ hospital, onClose }: Props) {
  const { id: hospitalId, name, address, phone } = hospital;
  const [tab, setTab] = useState<(typeof TABS)[number]["id"]>("services");
  const doing = "fetching hospital details";
  // Both hooks run on every render and in the same order, whichever tab is open, as React
  // requires. Neither may be moved behind the choice of tab.
  const details = allOf({
    services: useAnswer(
      "GET /api/patient/hospitals/:hospitalId/services",
      { hospitalId },
      { take: "services_by_category", doing },
    ),
    specialists: useAnswer(
      "GET /api/patient/hospitals/:hospitalId/specialists",
      { hospitalId },
      { take: "specialists_by_specialty", doing },
    ),
  });
  // The column count follows the buttons: without a phone the call button is dropped and
  // directions get the single column to themselves.
  return (
    <Sheet
      firm
      title={name}
      onClose={onClose}
      footer={
        <Grid columns={phone ? 2 : 1}>
          {phone ? <Button title="📞 Call Hospital" onPress={() => dial(phone)} /> : null}
          <Button kind="outline" title="🧭 Get Directions" onPress={() => openDirections(hospital)} />
        </Grid>
      }
    >
      {address ? <Text tone="dim">📍 {address}</Text> : null}
      <Tabs label="What the hospital has" options={TABS} value={tab} onChange={setTab} />
      <Loaded load={details} failed="What this hospital offers could not be loaded.">
        {({ services, specialists }) =>
          tab === "services" ? <Services groups={services} /> : <Specialists groups={specialists} />
        }
      </Loaded>
    </Sheet>
  );
}

/**
 * The default turns undefined groups into an empty record, which ends in the same empty state as
 * an answer without categories. A category with an empty list still counts and gets a card without
 * rows.
 */
const Services = ({ groups = {} }: { groups?: Record<string, HospitalService[]> }) => {
  const categories = Object.entries(groups);
  if (!categories.length)
    return (
      <Empty icon="🔬" title="No services listed" text="This hospital hasn't added their services yet" />
    );
  // A category without an icon is headed by its words alone, since the filter drops the undefined
  // icon before joining. A price of 500 with a discounted price of 400 shows ₹400 and passes ₹500
  // as the former price; without a discount it shows ₹500 and no former price. A missing or zero
  // price leaves the right side empty.
  return categories.map(([category, services]) => (
    <Card key={category} title={[CATEGORIES[category], wordsOf(category)].filter(Boolean).join(" ")}>
      <Rows>
        {services.map(({ id, name, description, is_available_24x7, price, discounted_price }) => (
          <Row
            key={id}
            title={name}
            subtitle={description}
            badge={is_available_24x7 ? <Badge tone="action" text="24x7" /> : null}
            right={
              price ? (
                <Price
                  value={`₹${discounted_price || price}`}
                  was={discounted_price ? `₹${price}` : undefined}
                />
              ) : null
            }
          />
        ))}
      </Rows>
    </Card>
  ));
};

const Specialists = ({ groups = {} }: { groups?: Record<string, HospitalSpecialist[]> }) => {
  const specialties = Object.entries(groups);
  if (!specialties.length)
    return (
      <Empty
        icon="👨‍⚕️"
        title="No specialists listed"
        text="This hospital hasn't added their specialists yet"
      />
    );
  // The specialty is shown as it comes, without `wordsOf`. The subtitle gives each known part its
  // own line: "MD", 12 years and the days Mon and Wed become "MD", "12 years experience" and "📅
  // Mon, Wed". Zero years or an empty list of days adds no line.
  return specialties.map(([specialty, specialists]) => (
    <Card key={specialty} title={`⚕️ ${specialty}`}>
      <Rows>
        {specialists.map((person) => (
          <Row
            key={person.id}
            icon="👨‍⚕️"
            title={person.name}
            subtitle={[
              person.qualification,
              person.experience_years ? `${person.experience_years} years experience` : "",
              person.available_days?.length ? `📅 ${person.available_days.join(", ")}` : "",
            ]
              .filter(Boolean)
              .join("\n")}
            right={
              person.consultation_fee ? (
                <Price value={`₹${person.consultation_fee}`} note="Consultation" />
              ) : null
            }
          />
        ))}
      </Rows>
    </Card>
  ));
};
