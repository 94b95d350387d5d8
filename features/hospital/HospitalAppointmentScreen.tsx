/*
 * Leads through booking a hospital visit: type, hospital, department, then the reason with an
 * optional time. The choices collect in `draft` and `type`, while `step` decides which part is
 * drawn and which button stands in the footer. Hospitals and departments are looked up again by id
 * on each render, and the last step turns them into a request. A successful answer fills `booked`,
 * which brings up the confirmation; from there the form can be started anew.
 */
import { useState } from "react";
import type { Text } from "react-native";
import { dayOf } from "@/domain/date";
import { DEPARTMENTS, type HospitalAppointmentRequest, VISIT_FEES } from "@/domain/hospital";
import { typedTime } from "@/domain/visitTime";
import { useBackButton } from "@/platform/backButton";
import { ask } from "@/platform/request";
import { useAnswer } from "@/services/load";
import { useWork } from "@/services/work";
import { useAuthStore } from "@/stores/auth";
import { HomeButton } from "@/widgets/frame/HomeButton";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { DateField } from "@/widgets/kit/DateField";
import { Fact } from "@/widgets/kit/Fact";
import { Field } from "@/widgets/kit/Field";
import { Grid } from "@/widgets/kit/Grid";
import { Notice } from "@/widgets/kit/Notice";
import { Radios } from "@/widgets/kit/Radios";
import { Screen } from "@/widgets/kit/Screen";
import { Section } from "@/widgets/kit/Section";
import { Stages } from "@/widgets/kit/Stages";
import { Loaded, Loading } from "@/widgets/kit/States";
import { useStep } from "@/widgets/kit/useStep";
import { CannotWait } from "@/widgets/sos/CannotWait";
import { HelpNow } from "@/widgets/sos/HelpNow";
import { choiceOf, SAMPLES, STEPS, TYPES, type VisitType } from "./appointment";
import { type BookedVisit, VisitBooked } from "./VisitBooked";

/**
 * The empty draft, used at the start and again for another booking. It is never changed in place,
 * since `change` copies, so it can be shared.
 */
const nothing = { hospitalId: "", departmentId: "", reason: "", date: "", time: "" };

/** Books a visit to a hospital, or the way into one, in four steps. */
export function HospitalAppointmentScreen() {
  const user = useAuthStore((state) => state.user);
  const hospitals = useAnswer("GET /api/hospital/all", {}, { doing: "loading data" });
  const found = useAnswer("GET /api/appointments/departments", {}, { doing: "loading data" });
  // Stays within 0 to 3: Continue is drawn only below 3, and going back is offered only above 0.
  // `STEPS[step]!` depends on this.
  const [step, setStep] = useState(0);
  const [type, setType] = useState<VisitType>("opd");
  const [draft, setDraft] = useState(nothing);
  const [booked, setBooked] = useState<BookedVisit>();
  const { busy, send, keyFor } = useWork();
  const heading = useStep<Text>(STEPS[step]!.title);
  // Does nothing while a booking is being sent, so the form cannot move under a running request.
  const stepBack = () => busy || setStep(step - 1);
  // On the first step no handler is passed, as there is no earlier step to return to.
  useBackButton(step ? stepBack : undefined);

  // Merges into the latest draft rather than the one of this render, so two changes in quick
  // succession do not overwrite each other.
  const change = (changes: Partial<typeof nothing>) => setDraft((now) => ({ ...now, ...changes }));
  // If the request for departments fails, the built-in list takes its place and booking can go on.
  // Without a failure and without data yet, the list is empty.
  const departments = found.failed ? DEPARTMENTS : (found.data?.departments ?? []);
  // Looked up only among the hospitals that were loaded. When that list is empty and examples are
  // shown instead, this stays undefined and the second step cannot be completed.
  const hospital = hospitals.data?.find(({ _id }) => _id === draft.hospitalId);
  const department = departments.find(({ id }) => id === draft.departmentId);
  const reason = draft.reason.trim();

  // Builds the request from the looked-up hospital and department and sends it through `send`,
  // together with the texts for a failure.
  const handleBookAppointment = () => {
    if (!user || !hospital || !department) return;
    // An emergency sends no date or time, even if the draft holds them: someone may fill them in
    // for an OPD visit, go back to the first step and switch the type.
    const isEmergency = type === "emergency";
    // The fee depends on the type alone. No points are redeemed, so the original and the final
    // amount are equal.
    const amount = VISIT_FEES[type];
    const body: HospitalAppointmentRequest = {
      customerId: user._id,
      customerPhone: user.phone,
      hospitalId: hospital._id,
      appointmentType: type,
      department: department.id,
      reason,
      preferredDate: isEmergency ? "" : draft.date,
      preferredTime: isEmergency ? "" : draft.time.trim(),
      isAutoCreated: false,
      pointsRedeemed: 0,
      pointsDiscount: 0,
      originalAmount: amount,
      finalAmount: amount,
    };
    return send(
      async () => {
        // The key is made from the same body that is sent, so both must stay the one object built
        // above.
        const answer = await ask("POST /api/appointments/create", { body, key: keyFor(body) });
        // Reached only after the request has succeeded; if it throws, `booked` stays unset and the
        // draft is kept for another try.
        setBooked({
          ...answer,
          type,
          hospital: hospital.name,
          department,
          amount,
          time: typedTime(body.preferredTime) ?? "",
        });
      },
      "Failed to book appointment. Please try again.",
      "Appointment error:",
      "Booking Error",
    );
  };

  // Clears the confirmation and the draft and returns to the first step. The type of visit stays
  // as it was.
  const startAnew = () => {
    setBooked(undefined);
    setDraft(nothing);
    setStep(0);
  };

  // Waits for both lists on the first step only, so a later reload does not replace a half-filled
  // form with the loading screen. It has to stay below the hooks, which React needs to run in the
  // same order on each render.
  if (step === 0 && (hospitals.loading || found.loading))
    return (
      <Screen title="Hospital Appointment" right={<HomeButton />}>
        <Loading />
      </Screen>
    );
  // One condition per step, picked by index: at step 2 it is `!!department`. The type always has a
  // value, hence true. A reason of spaces alone is trimmed to "" and does not count; date and time
  // are not required.
  const isComplete = [true, !!hospital, !!department, !!reason][step];
  const next =
    step < 3 ? (
      <Button title="Continue" disabled={!isComplete} onPress={() => setStep(step + 1)} />
    ) : (
      <Button title="Book Appointment" disabled={!isComplete} busy={busy} onPress={handleBookAppointment} />
    );
  return (
    <Screen
      title="Hospital Appointment"
      right={<HomeButton />}
      bar={<Stages stages={STEPS.map(({ stage }) => stage)} at={step} />}
      part={`${step}`}
      footer={
        step ? (
          <Grid columns={2}>
            <Button kind="outline" title="← Back" disabled={busy} onPress={stepBack} />
            {next}
          </Grid>
        ) : (
          next
        )
      }
    >
      <Section ref={heading} title={STEPS[step]!.title} subtitle={STEPS[step]!.subtitle}>
        {step === 0 ? (
          <>
            <Radios hideLabel label="Type of appointment" options={TYPES} value={type} onChange={setType} />
            {type === "emergency" ? (
              <HelpNow title="Danger to life?" steps={["Do not book: call 112 or send an SOS now."]} />
            ) : null}
          </>
        ) : null}
        {step === 1 ? (
          <Loaded load={hospitals} failed="The hospitals could not be loaded.">
            {(list) => (
              <>
                {list.length ? null : (
                  <Notice
                    icon="ℹ️"
                    text="No hospital takes appointments here at the moment. These are examples, and cannot be booked."
                  />
                )}
                <Radios
                  hideLabel
                  label="Hospital"
                  disabled={!list.length}
                  options={(list.length ? list : SAMPLES).map(choiceOf)}
                  value={draft.hospitalId}
                  onChange={(hospitalId) => change({ hospitalId })}
                />
              </>
            )}
          </Loaded>
        ) : null}
        {step === 2 ? (
          <Radios
            hideLabel
            label="Department"
            options={departments.map(({ id, icon, name, waitTime }) => ({
              id,
              icon,
              label: name,
              note: `~${waitTime} min avg wait`,
            }))}
            value={draft.departmentId}
            onChange={(departmentId) => change({ departmentId })}
          />
        ) : null}
        {step === 3 ? (
          <>
            <Card>
              <Fact label="Hospital" value={hospital?.name} />
              <Fact label="Department" value={`${department?.icon} ${department?.name}`} />
              <Fact label="Type">
                {type === "opd" ? (
                  <Badge tone="good" text="🩺 OPD" />
                ) : (
                  <Badge tone="emergency" text="🚨 Emergency" />
                )}
              </Fact>
            </Card>
            <Field
              multiline
              required
              label="Reason for Visit"
              placeholder="e.g., Fever, Check-up, Follow-up consultation"
              maxLength={500}
              value={draft.reason}
              onChange={(reason) => change({ reason })}
            />
            <CannotWait text={draft.reason} />
            {type === "opd" ? (
              <>
                <DateField
                  label="Preferred Date"
                  min={dayOf(new Date())}
                  value={draft.date}
                  onChange={(date) => change({ date })}
                />
                <Field
                  label="Preferred Time"
                  placeholder="HH:MM (e.g., 10:00)"
                  maxLength={20}
                  value={draft.time}
                  onChange={(time) => change({ time })}
                />
              </>
            ) : null}
          </>
        ) : null}
      </Section>
      {booked ? <VisitBooked {...booked} onAnother={startAnew} /> : null}
    </Screen>
  );
}
