/*
 * Loads the company's dashboard and lays it out as a header, counts, quick actions and lists. The
 * header and the quick actions do not wait for the load, so an emergency can be reported while it
 * runs or after it fails. Counts appear once data is no longer undefined, and the lists need an
 * actual dashboard. One load object feeds the refresh of the page, the refresh in the header and
 * the failure message.
 */
import { router } from "expo-router";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { CorporateCompany, CorporateDashboard } from "@/domain/corporate";
import { dayAndTimeText, dayText } from "@/domain/date";
import { capital } from "@/domain/text";
import { useNarrow } from "@/platform/room";
import { color } from "@/platform/theme";
import { logged, useLoad } from "@/services/load";
import { Badge } from "@/widgets/kit/Badge";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Figures } from "@/widgets/kit/Figures";
import { Grid } from "@/widgets/kit/Grid";
import { Rows } from "@/widgets/kit/Rows";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Failed, Loading } from "@/widgets/kit/States";
import { Tile } from "@/widgets/kit/Tile";
import { CountCard } from "./CountCard";
import { DashboardHeader } from "./DashboardHeader";
import { loadDashboard } from "./dashboard";
import { SEVERITIES } from "./severities";

/**
 * The path serves both as the React key and as the target of the press, so it must be unique; the
 * rest of an entry is spread onto its Tile. An entry without accent keeps the Tile's own look.
 */
const ACTIONS = [
  { icon: "🆘", title: "Trigger SOS", path: "/main/corporate/emergency", accent: color.emergency },
  { icon: "👥", title: "Employees", path: "/main/corporate/employees" },
  { icon: "🏥", title: "Zidezu Camps", path: "/main/corporate/health-camps" },
  { icon: "🩹", title: "First Aid Kit", path: "/main/corporate/first-aid" },
] as const;

/** Where a company's administrator lands: how the company stands, and the way to all that it looks after. */
export function CorporateDashboardScreen() {
  // A company that loadDashboard reports through setFound, kept apart from the loaded data so that
  // the header can name it while there is no data.
  const [found, setFound] = useState<CorporateCompany>();
  const dashboard = useLoad(["company", "dashboard"], () =>
    logged("fetching dashboard", loadDashboard(setFound)),
  );
  // Undefined and null differ below: undefined draws no counts, whereas null draws them without
  // stats, which CountCard shows as 0, and leaves the lists out.
  const { data } = dashboard;
  const narrow = useNarrow();
  // The company in the loaded data wins over the one found on the way. The element is built once
  // and placed either as the fixed header or as the first thing in the scrolling page, never in
  // both.
  const top = <DashboardHeader company={data?.company ?? found} refresh={dashboard} />;
  return (
    // Where the page is magnified, a head that stays would leave no room to what is below.
    <Screen header={narrow ? undefined : top} refresh={dashboard}>
      {narrow ? top : null}
      <View style={styles.counts}>
        {dashboard.loading ? <Loading text="Loading dashboard..." /> : null}
        <Failed load={dashboard} text="The company's figures could not be loaded." />
        {data === undefined ? null : <Counts stats={data?.stats} />}
      </View>
      {/* An emergency waits for no figures. */}
      <Section title="Quick Actions">
        <Grid columns={2}>
          {ACTIONS.map(({ path, ...action }) => (
            <Tile key={path} {...action} onPress={() => router.push(path)} />
          ))}
        </Grid>
      </Section>
      {data ? <Lists {...data} /> : null}
    </Screen>
  );
}

/**
 * Stats may be missing as a whole; each value is then undefined and its card shows 0. The SOS card
 * turns to the emergency tone from 1 upwards, since 0 counts as false and leaves it plain.
 */
const Counts = ({ stats }: { stats?: CorporateDashboard["stats"] }) => (
  <Grid columns={2}>
    <CountCard icon="👥" label="Employees" value={stats?.total_employees} tone="company" />
    <CountCard icon="🏕️" label="Camps Done" value={stats?.health_camps_completed} />
    <CountCard icon="🩺" label="Checkups" value={stats?.total_checkups} />
    <CountCard
      icon="🚨"
      label="Active SOS"
      value={stats?.active_emergencies}
      tone={stats?.active_emergencies ? "emergency" : undefined}
    />
  </Grid>
);

/**
 * A list that is missing or empty drops its whole section, heading included. A camp date that
 * dayText cannot put into words is shown as it came. In recent emergencies, a status other than
 * "resolved" gets the emergency tone. A stock of 3 with a minimum of 5 reads "3 / 5 min".
 */
const Lists = ({ upcoming_camps, recent_emergencies, low_stock_items }: CorporateDashboard) => (
  <>
    {upcoming_camps?.length ? (
      <Section title="Upcoming Zidezu Camps">
        {upcoming_camps.map(({ id, title, scheduled_date, registered_count }) => (
          <Card
            key={id}
            title={title}
            subtitle={`📅 ${dayText(scheduled_date) ?? scheduled_date}`}
            right={<Figures figures={[{ label: "Registered", value: registered_count }]} />}
          />
        ))}
      </Section>
    ) : null}
    {recent_emergencies?.length ? (
      <Section title="Recent Emergencies">
        {recent_emergencies.map(({ id, emergency_type, severity, status, created_at }) => (
          <Card
            key={id}
            edge={color[SEVERITIES.find((known) => known.id === severity)?.tone ?? "good"]}
            title={capital(emergency_type)}
            subtitle={created_at && dayAndTimeText(created_at)}
            right={
              <Badge solid tone={status === "resolved" ? "good" : "emergency"} text={status.toUpperCase()} />
            }
          />
        ))}
      </Section>
    ) : null}
    {low_stock_items?.length ? (
      <Section title="⚠️ Low Stock Alerts">
        <Card>
          <Rows>
            {low_stock_items.map(({ id, item_name, quantity, min_quantity }) => (
              <Fact key={id} label={item_name} value={`${quantity} / ${min_quantity} min`} />
            ))}
          </Rows>
        </Card>
      </Section>
    ) : null}
  </>
);

/**
 * The height is a minimum, so taller cards still stretch the box, and a lone loading or failure
 * text sits in its middle.
 */
const styles = StyleSheet.create({
  // What is below keeps its place while they are awaited.
  counts: { minHeight: 240, justifyContent: "center" },
});
