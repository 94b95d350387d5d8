/*
 * Loads a consultant's portal data and shows it as a page with four tabs and two sheets for
 * editing. ConsultantDashboard fetches, and PortalLoaded calls its child function with the data,
 * so Dashboard and its hooks can count on having it. Dashboard keeps which tab and which sheet is
 * open, and passes one shared offer to both sheets. The tabs draw on the same consultant and
 * bookings, so switching between them asks for nothing new here.
 */
import { useState } from "react";
import { decimals } from "@/domain/number";
import type { ConsultantPortalData } from "@/domain/provider";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Section } from "@/widgets/kit/Section";
import { Empty } from "@/widgets/kit/States";
import { Tags } from "@/widgets/kit/Tags";
import { Text } from "@/widgets/kit/Text";
import { Appointments, Profile, Rates } from "./ConsultantParts";
import { EditProfileSheet } from "./EditProfileSheet";
import { CONSULTANT } from "./kinds";
import { PortalLoaded, PortalPage } from "./PortalPage";
import { ServicesSheet } from "./ServicesSheet";
import { useOffer } from "./useOffer";
import { type Portal, usePortal } from "./usePortal";

/**
 * The literal types kept by "as const" are what the tab state is typed from, so a name added here
 * is accepted by setTab at once but shows an empty page until a branch for it is written below.
 */
const TABS = ["dashboard", "appointments", "services", "profile"] as const;

/** Where a mental-health consultant works. */
export function ConsultantDashboard() {
  // The second argument picks the consultant's own record out of the whole answer.
  const portal = usePortal(
    "GET /api/wellness/portal/consultant/:providerUserId",
    ({ consultant }) => consultant,
  );
  return (
    <PortalLoaded kind={CONSULTANT} name="Consultant" portal={portal}>
      {(data) => <Dashboard data={data} portal={portal} />}
    </PortalLoaded>
  );
}

function Dashboard({ data, portal }: { data: ConsultantPortalData; portal: Portal }) {
  // The default covers a missing list, because BookingList reads bookings.length straight away;
  // missing stats are caught one by one below and count as 0.
  const { consultant, stats, bookings = [] } = data;
  const [tab, setTab] = useState<(typeof TABS)[number]>("dashboard");
  // One value for both sheets, so they can't be open together; undefined means that neither is.
  const [sheet, setSheet] = useState<"profile" | "services">();
  // Called here and not in a sheet, because EditProfileSheet is unmounted on closing and would
  // take the hook's state with it.
  const offer = useOffer(consultant, portal);
  const close = () => setSheet(undefined);
  // The name and title fall back on an empty string too, since they use || and not ??.
  return (
    <PortalPage
      kind={CONSULTANT}
      name={consultant.full_name || "Consultant"}
      subtitle={consultant.title || "Mental Zidezu Professional"}
      record={consultant}
      figures={[
        { label: "Total Sessions", value: stats?.total_sessions ?? 0 },
        { label: "Upcoming", value: stats?.upcoming_sessions ?? 0 },
        { label: "Rating", value: `⭐ ${decimals(consultant.rating ?? 0, 1)}` },
      ]}
      invitation="Upload your license to start accepting clients"
      portal={portal}
      tabs={TABS}
      tab={tab}
      onTab={setTab}
    >
      {tab === "dashboard" ? (
        <>
          <Rates consultant={consultant} onEdit={() => setSheet("profile")} />
          <Section
            title="Services Offered"
            right={
              <Button
                small
                kind="plain"
                title="Edit"
                label="Edit services"
                onPress={() => setSheet("services")}
              />
            }
          >
            {consultant.service_types?.length ? (
              <Tags tone="good" words={consultant.service_types} />
            ) : (
              <Text tone="dim">No services added yet</Text>
            )}
          </Section>
          <Section title="Recent Appointments">
            <Appointments bookings={bookings} short />
          </Section>
        </>
      ) : null}
      {tab === "appointments" ? (
        <Section title="All Appointments">
          <Appointments bookings={bookings} approved={consultant.kyc_status === "approved"} />
        </Section>
      ) : null}
      {tab === "services" ? (
        <Section
          title="Services You Offer"
          subtitle="Select the mental health services you specialize in. This helps clients find you."
          right={<Button small title="+ Add Services" onPress={() => setSheet("services")} />}
        >
          {consultant.service_types?.length ? (
            <Tags tone="good" words={consultant.service_types} />
          ) : (
            <Card>
              <Empty icon="🏷️" title="No services added yet" text="Add services to appear in search results" />
            </Card>
          )}
        </Section>
      ) : null}
      {tab === "profile" ? (
        <Section title="Your Profile">
          <Profile consultant={consultant} />
          <Button kind="outline" title="✏️ Edit Profile" onPress={() => setSheet("profile")} />
        </Section>
      ) : null}
      {sheet === "profile" ? <EditProfileSheet offer={offer} onClose={close} /> : null}
      <ServicesSheet visible={sheet === "services"} offer={offer} owner={portal.owner} onClose={close} />
    </PortalPage>
  );
}
