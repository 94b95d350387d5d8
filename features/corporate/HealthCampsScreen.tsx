/*
 * Shows the company's health camps under two tabs, those to come and those past. One load brings
 * them all, and they are split here by date, so changing the tab asks the backend for nothing.
 * `CompanyList` is given the list, its texts and `CampSheet` for adding a camp.
 */
import { useState } from "react";
import { dayOf } from "@/domain/date";
import { Empty } from "@/widgets/kit/States";
import { Tabs } from "@/widgets/kit/Tabs";
import { CampCard } from "./CampCard";
import { CampSheet } from "./CampSheet";
import { CompanyList } from "./CompanyList";
import { useOfCompany } from "./company";

/** The company's health camps, to come and past. */
export function HealthCampsScreen() {
  const camps = useOfCompany("GET /api/corporate/company/:companyId/health-camps", "camps");
  const [tab, setTab] = useState<"upcoming" | "past">("upcoming");

  return (
    <CompanyList
      title="Zidezu Camps"
      list={camps}
      loading="Loading health camps..."
      failed="Your health camps could not be loaded."
      add="+ New"
      empty={{ icon: "🏕️", title: "No upcoming health camps", add: "Schedule a Camp" }}
      sheet={CampSheet}
    >
      {(all, nothing) => {
        // A camp of today is upcoming all day.
        const isUpcoming = ({ scheduled_date }: (typeof all)[number]) => scheduled_date >= dayOf(new Date());
        const upcoming = all.filter(isUpcoming);
        // The same test turned round, so a camp stands under one tab or the other and the two
        // counts add up to the whole list.
        const past = all.filter((camp) => !isUpcoming(camp));
        // The `empty` title given above speaks of upcoming camps, so an empty tab of past ones
        // needs a sentence of its own.
        const shown = tab === "upcoming" ? upcoming : past;
        return (
          <>
            <Tabs
              label="Camps"
              options={[
                { id: "upcoming", label: `Upcoming (${upcoming.length})` },
                { id: "past", label: `Past (${past.length})` },
              ]}
              value={tab}
              onChange={setTab}
            />
            {shown.map((camp) => (
              <CampCard key={camp.id} camp={camp} />
            ))}
            {shown.length ? null : tab === "upcoming" ? (
              nothing
            ) : (
              <Empty icon="🏕️" title="No past health camps" />
            )}
          </>
        );
      }}
    </CompanyList>
  );
}
