/*
 * Loads the recovery plan of the user and shows it in tabs, or an invitation to create one. It
 * also owns what the two sheets need: the typed form, whether it is open, and the check-in. A new
 * plan is put straight into the loaded data, from which the tabs are drawn.
 */
import { useEffect, useState } from "react";
import { keyOf, logged, useLoad } from "@/services/load";
import { useUserId } from "@/stores/auth";
import { Screen } from "@/widgets/kit/Screen";
import { Failed, Loading } from "@/widgets/kit/States";
import { Tabs } from "@/widgets/kit/Tabs";
import { CheckInSheet } from "./CheckInSheet";
import { CreatePlanSheet, emptyForm } from "./CreatePlanSheet";
import { DietTab } from "./DietTab";
import { ExercisesTab } from "./ExercisesTab";
import { loadPlan } from "./loadPlan";
import { MedicationsTab } from "./MedicationsTab";
import { NoPlan } from "./NoPlan";
import { OverviewTab } from "./OverviewTab";
import { useCheckIn } from "./useCheckIn";

const TABS = [
  { id: "overview", icon: "📊", label: "Overview" },
  { id: "medications", icon: "💊", label: "Meds" },
  { id: "diet", icon: "🥗", label: "Diet" },
  { id: "exercises", icon: "🏃", label: "Rehab" },
] as const;

/** The way back to health after a hospital: a plan, and a question every day how it goes. */
export function PostDischargeCare() {
  const userId = useUserId();
  // `userId!` checks nothing at run time, so the loader must run only when there is a user id.
  const recovery = useLoad(keyOf("GET /api/post-discharge/plan/:userId", { userId }, "or surgery"), () =>
    logged("loading plan", loadPlan(userId!)),
  );
  const { plan, pending } = recovery.data ?? {};
  const [tab, setTab] = useState<(typeof TABS)[number]["id"]>("overview");
  // Kept here because the sheet is unmounted when closed and would lose the text.
  const [form, setForm] = useState(emptyForm);
  const [isWriting, setWriting] = useState(false);
  const checkIn = useCheckIn(plan, recovery.refresh);

  useEffect(() => {
    if (!pending) return;
    const { surgery_name: condition, hospital_name: hospital, surgery_type: diagnosis = "" } = pending;
    // Fills in what the pending surgery tells and leaves typed medications and instructions alone.
    // A missing surgery type becomes an empty string, as the form holds only strings.
    setForm((typed) => ({ ...typed, condition, hospital, diagnosis }));
    // Opens the form half a second later; the cleanup stops that if the screen is left or
    // `pending` changes before.
    const timer = setTimeout(() => setWriting(true), 500);
    return () => clearTimeout(timer);
  }, [pending]);

  // Stands below all the hooks, since React needs the same ones to run in each render.
  if (recovery.loading)
    return (
      <Screen title="Recovery Companion">
        <Loading text="Loading recovery plan..." />
      </Screen>
    );
  // The invitation appears only if there is neither a plan nor a failed load, so a failure is not
  // taken for having no plan.
  return (
    <>
      <Screen
        title="🏠 Recovery Companion"
        bar={plan ? <Tabs label="Recovery plan" options={TABS} value={tab} onChange={setTab} /> : null}
        part={tab}
        refresh={plan && tab === "overview" ? recovery : undefined}
      >
        <Failed load={recovery} text="Your recovery plan could not be loaded." />
        {plan && tab === "overview" ? (
          <OverviewTab plan={plan} onCheckIn={checkIn.open} onCreate={() => setWriting(true)} />
        ) : null}
        {plan && tab === "medications" ? <MedicationsTab medications={plan.medications} /> : null}
        {plan && tab === "diet" ? <DietTab diet={plan.diet_plan} /> : null}
        {plan && tab === "exercises" ? <ExercisesTab plan={plan} /> : null}
        {plan || recovery.failed ? null : <NoPlan onCreate={() => setWriting(true)} />}
      </Screen>
      {isWriting ? (
        <CreatePlanSheet
          form={form}
          onChange={setForm}
          onClose={() => setWriting(false)}
          onCreated={(plan) => {
            // The new data has no `pending`, so the effect above does not fill and open the form
            // again.
            recovery.set({ plan });
            setWriting(false);
            setForm(emptyForm);
          }}
        />
      ) : null}
      {checkIn.isOpen && plan ? <CheckInSheet plan={plan} checkIn={checkIn} /> : null}
    </>
  );
}
