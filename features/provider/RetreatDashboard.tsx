/*
 * Shows a retreat centre its figures, sessions, bookings and profile, and lets it add sessions.
 * The portal answer is loaded at the top, and PortalLoaded mounts the inner Dashboard only once
 * there are data. From there one tab state picks the content inside PortalPage, and one flag opens
 * the sheet for a new session. An added session calls portal.refresh, so the lists come from the
 * portal answer and not from a copy kept here.
 */
import { useState } from "react";
import { dayText } from "@/domain/date";
import { rupees } from "@/domain/money";
import { counted } from "@/domain/number";
import type { RetreatBooking, RetreatCenterPortalData } from "@/domain/provider";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Grid } from "@/widgets/kit/Grid";
import { Section } from "@/widgets/kit/Section";
import { Empty } from "@/widgets/kit/States";
import { Tile } from "@/widgets/kit/Tile";
import { BookingList } from "./BookingList";
import { Facts } from "./Facts";
import { RETREAT_CENTER } from "./kinds";
import { PortalLoaded, PortalPage } from "./PortalPage";
import { SessionCard } from "./SessionCard";
import { SessionSheet } from "./SessionSheet";
import { type Portal, usePortal } from "./usePortal";

/**
 * The constant tuple doubles as the type of the tab state. PortalPage draws the tabs in this order
 * and makes their labels from these words.
 */
const TABS = ["dashboard", "sessions", "bookings", "profile"] as const;

/** Where a retreat centre works. */
export function RetreatDashboard() {
  // The second argument picks the centre out of the answer, the same object that later serves as
  // the record of the page.
  const portal = usePortal("GET /api/wellness/portal/retreat-center/:providerUserId", ({ center }) => center);
  return (
    <PortalLoaded kind={RETREAT_CENTER} name="Retreat Center" portal={portal}>
      {(data) => <Dashboard data={data} portal={portal} />}
    </PortalLoaded>
  );
}

/**
 * Kept apart from the loading component so that its state begins with the data and nothing below
 * has to deal with a missing answer.
 */
function Dashboard({ data, portal }: { data: RetreatCenterPortalData; portal: Portal }) {
  // Absent lists become empty ones, so the length check and the booking list below work without
  // them. Null would not be replaced.
  const { center, stats, sessions = [], bookings = [] } = data;
  // Shared by the tab bar and the quick actions: the tile for bookings sets the same value as a
  // press on that tab.
  const [tab, setTab] = useState<(typeof TABS)[number]>("dashboard");
  const [creates, setCreates] = useState(false);
  // Guards both ways to a new session, each in its own manner: the tile stays visible but
  // disabled, while the button in the sessions tab is left out. Viewing bookings and the profile
  // does not depend on it.
  const approved = center.kyc_status === "approved";
  // Both ways open the one sheet at the end of the page, which stands outside the tabs and so is
  // there whichever tab is open.
  const create = () => setCreates(true);
  // Without stats each figure reads as zero instead of staying blank, and the revenue still passes
  // through rupees, so it looks like any other amount.
  return (
    <PortalPage
      kind={RETREAT_CENTER}
      name={center.name || "Retreat Center"}
      record={center}
      figures={[
        { label: "Active Sessions", value: stats?.active_sessions ?? 0 },
        { label: "Bookings", value: stats?.confirmed_bookings ?? 0 },
        { label: "Revenue", value: rupees(stats?.total_revenue ?? 0) },
      ]}
      invitation="Upload your license to start accepting bookings"
      portal={portal}
      tabs={TABS}
      tab={tab}
      onTab={setTab}
    >
      {tab === "dashboard" ? (
        <>
          <Section title="Quick Actions">
            <Grid columns={3}>
              <Tile icon="➕" title="Add Session" disabled={!approved} onPress={create} />
              <Tile icon="📋" title="View Bookings" onPress={() => setTab("bookings")} />
              <Tile icon="⚙️" title="Edit Profile" onPress={() => setTab("profile")} />
            </Grid>
          </Section>
          <Section title="Recent Bookings">
            <Bookings bookings={bookings} short />
          </Section>
        </>
      ) : null}
      {tab === "sessions" ? (
        <Section
          title="Retreat Sessions"
          right={approved ? <Button small title="+ Add New" onPress={create} /> : undefined}
        >
          {sessions.length ? (
            sessions.map((session) => <SessionCard key={session.id} session={session} />)
          ) : (
            <Card>
              <Empty
                icon="🏕️"
                title="No sessions created yet"
                text="Create your first retreat session to start accepting bookings"
              />
            </Card>
          )}
        </Section>
      ) : null}
      {tab === "bookings" ? (
        <Section title="All Bookings">
          <Bookings bookings={bookings} />
        </Section>
      ) : null}
      {tab === "profile" ? (
        <Section title="Center Profile">
          <Facts
            facts={{
              Name: center.name,
              Phone: center.phone,
              Email: center.email,
              City: center.city,
              Address: center.address,
              Description: center.description,
            }}
          />
        </Section>
      ) : null}
      <SessionSheet
        visible={creates}
        providerUserId={portal.providerUserId}
        onClose={() => setCreates(false)}
        onAdded={portal.refresh}
      />
    </PortalPage>
  );
}

/**
 * Serves the dashboard tab and the bookings tab. The short flag goes on to BookingList and also
 * cuts the lines of a booking: one with the guests when short, otherwise one with day and retreat
 * and one with phone and guests.
 */
const Bookings = ({ bookings, short }: { bookings: readonly RetreatBooking[]; short?: boolean }) => (
  <BookingList
    bookings={bookings}
    short={short}
    guest="Guest"
    empty={{ title: "No bookings yet" }}
    linesOf={({ customer_phone, guests_count, retreat, start_date }) => {
      // Worked out before the choice, since both forms show it.
      const guests = counted(guests_count, "guest");
      return short
        ? [guests]
        : [`📅 ${dayText(start_date)} • ${retreat}`, `📱 ${customer_phone} • ${guests}`];
    }}
  />
);
