import { router } from "expo-router";
import { useCallback, useMemo, useState } from "react";
import type { SurgeonProfile } from "@/domain/surgery";
import { showAlert } from "@/platform/alert";
import { useAnswer } from "@/services/load";
import { useParams } from "@/services/navigation";
import { Benefits } from "@/widgets/kit/Benefits";
import { Button } from "@/widgets/kit/Button";
import { Chips } from "@/widgets/kit/Chips";
import { IconButton } from "@/widgets/kit/IconButton";
import { LongList } from "@/widgets/kit/LongList";
import { Notice } from "@/widgets/kit/Notice";
import { Radios } from "@/widgets/kit/Radios";
import { Screen } from "@/widgets/kit/Screen";
import { SearchField } from "@/widgets/kit/SearchField";
import { Section } from "@/widgets/kit/Section";
import { Sheet } from "@/widgets/kit/Sheet";
import { Empty, Loading } from "@/widgets/kit/States";
import { Tabs } from "@/widgets/kit/Tabs";
import { Banner } from "./Banner";
import { ConsultationForm } from "./ConsultationForm";
import { ProfileSheet } from "./ProfileSheet";
import { SurgeonCard } from "./SurgeonCard";
import { FILTERS, fitting, generateMockDoctors, SORTS, VISITS, type Wanted } from "./surgeons";
import { useConsultation } from "./useConsultation";

const BENEFITS = [
  { icon: "🏆", title: "Expert Surgeons", text: "10+ yrs experience" },
  { icon: "💰", title: "Free Consultation", text: "No hidden charges" },
  { icon: "🏥", title: "Day Care", text: "Same day discharge" },
  { icon: "🛡️", title: "Post-Op Care", text: "Free follow-ups" },
];

/** The surgeons for a procedure, one of whom is asked for a free consultation. */
export function DoctorListingScreen() {
  const subject = useParams("specialty", "surgeryType", "diagnosedCondition");
  const { specialty, surgeryType, diagnosedCondition } = subject;
  const found = useAnswer(
    "GET /api/doctors/search",
    { query: { specialty, limit: 50 } },
    { take: "doctors", doing: "fetching doctors" },
  );
  const { reload } = found;
  const [wanted, setWanted] = useState<Wanted>({
    text: "",
    filter: "all",
    sort: "relevance",
    visit: "clinic",
  });
  const change = (changes: Partial<Wanted>) => setWanted((now) => ({ ...now, ...changes }));
  const [isSorting, setSorting] = useState(false);
  const [opened, setOpened] = useState<SurgeonProfile>();
  const close = () => setOpened(undefined);
  const { submitBooking, ...consultation } = useConsultation(subject, close);

  const isExample = !found.loading && !found.data?.length;
  const surgeons = useMemo(
    () => (isExample ? generateMockDoctors(specialty) : (found.data ?? [])),
    [isExample, specialty, found.data],
  );
  const shown = useMemo(() => fitting(surgeons, wanted), [surgeons, wanted]);

  /** Nobody can be booked who does not exist. */
  const isReal = useCallback(() => {
    if (isExample)
      showAlert("This is an example", "The list of doctors must be loaded first.", [
        { text: "Close", style: "cancel" },
        { text: "Try Again", onPress: reload },
      ]);
    return !isExample;
  }, [isExample, reload]);
  const handleRequestCallback = useCallback(
    ({ id: doctorId }: SurgeonProfile) =>
      isReal() && router.push({ pathname: "/main/book-appointment", params: { doctorId, type: "callback" } }),
    [isReal],
  );

  return (
    <>
      <Screen
        title={surgeryType || diagnosedCondition || specialty || "Find Doctors"}
        subtitle={`${shown.length} doctors available`}
        right={<IconButton icon="⇅" label="Sort" flush="right" onPress={() => setSorting(true)} />}
      >
        <SearchField
          label="Search"
          placeholder="Search doctors, hospitals..."
          value={wanted.text}
          onChange={(text) => change({ text })}
        />
        <Chips
          strip
          label="Narrow to"
          options={FILTERS}
          value={wanted.filter}
          onChange={(filter) => change({ filter })}
        />
        {found.loading ? (
          <Loading text="Finding best doctors for you..." />
        ) : (
          <>
            {isExample ? (
              <Notice
                tone="care"
                icon="⚠️"
                title="These are examples"
                text={
                  found.failed ? "The list of doctors could not be loaded." : "We know no such doctor yet."
                }
                right={
                  <Button small kind="outline" title="Try Again" onPress={reload} busy={found.refreshing} />
                }
              />
            ) : null}
            <Banner />
            <Tabs
              label="Kind of visit"
              options={VISITS}
              value={wanted.visit}
              onChange={(visit) => change({ visit })}
            />
            {shown.length ? (
              <LongList items={shown} keyOf={({ id }) => id}>
                {(surgeon) => (
                  <SurgeonCard
                    surgeon={surgeon}
                    isExample={isExample}
                    onOpen={setOpened}
                    onCallBack={handleRequestCallback}
                  />
                )}
              </LongList>
            ) : (
              <Empty title="No doctors found" text="Try adjusting your filters" />
            )}
            <Section title="Why Choose Yorva Zidezu?">
              <Benefits benefits={BENEFITS} />
            </Section>
          </>
        )}
      </Screen>
      {isSorting ? (
        <Sheet title="Sort By" onClose={() => setSorting(false)}>
          <Radios
            hideLabel
            label="Sort By"
            options={SORTS}
            value={wanted.sort}
            onChange={(sort) => {
              change({ sort });
              setSorting(false);
            }}
          />
        </Sheet>
      ) : null}
      {opened ? (
        <ProfileSheet surgeon={opened} isExample={isExample} onClose={close}>
          <ConsultationForm {...consultation} isReal={isReal} onBook={() => submitBooking(opened)} />
        </ProfileSheet>
      ) : null}
    </>
  );
}
