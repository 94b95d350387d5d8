/*
 * Takes the details of one booking, checks them and sends them. The service object describes what
 * differs between kinds of care: which questions, modes, notes and schedule are drawn, and which
 * extra fields go into the request. The form's values belong to the caller and come back through
 * `change`, so each render works out afresh what is lacking or wrong. Submitting reads those
 * results, sends the request, and only after success reports the booking and offers the way back.
 */
import { type AtHomeBookingRequest, REMOTE } from "@/domain/atHome";
import { endDayFault, visitDayFault } from "@/domain/date";
import { wholeNumberIn } from "@/domain/number";
import { isPhone, WRONG_PHONE } from "@/domain/phone";
import { isTooLate, TIME_PASSED } from "@/domain/visitTime";
import { showAlert } from "@/platform/alert";
import { ask, withReason } from "@/platform/request";
import { goBack } from "@/services/navigation";
import { useWork } from "@/services/work";
import { useUserId } from "@/stores/auth";
import { PatientFields } from "@/widgets/booking/PatientFields";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Field } from "@/widgets/kit/Field";
import { Notice } from "@/widgets/kit/Notice";
import { PriceSummary } from "@/widgets/kit/PriceSummary";
import { Screen } from "@/widgets/kit/Screen";
import { Text } from "@/widgets/kit/Text";
import { Tiles } from "@/widgets/kit/Tiles";
import { useCheck } from "@/widgets/kit/useCheck";
import { AddressField } from "@/widgets/places/AddressField";
import { Questions } from "./Questions";
import { Schedule } from "./Schedule";
import type { AtHomeBookingForm, AtHomeService, AtHomeServiceOption, Change } from "./service";

/**
 * Pairs a fault with its heading. When there is no fault the falsy value passes through unchanged,
 * so the entry counts as fine.
 */
const titled = (title: string, fault: string | false) => fault && ([title, fault] as const);

const ALL_NEEDED = "Please fill in all required fields";

interface Props {
  service: AtHomeService;
  option: AtHomeServiceOption;
  form: AtHomeBookingForm;
  /**
   * Takes just the fields that changed; `AtHomeServiceScreen` merges them into the stored draft.
   */
  change: Change;
  /**
   * Called after the backend has accepted the booking; `AtHomeServiceScreen` uses it to forget the
   * draft.
   */
  onBooked: () => void;
  /**
   * Returns to the choice of option. The draft is not touched, so what was typed is there again
   * when another option is picked.
   */
  onBack: () => void;
}

/** For whom the care is, where and when. */
export function BookingForm({ service, option, form, change, onBooked, onBack }: Props) {
  const userId = useUserId();
  const { busy, send, keyFor, isShown } = useWork();
  const { place, schedule, needed } = service;
  /** Somebody comes to the patient. */
  const comes = !!place && form.sessionMode === "in-person";
  // Worked out from the option alone, so nothing typed into the form changes the sum.
  const prices = service.prices(option);

  // Each entry is a message when its field is empty and falsy otherwise. Three depend on the
  // service: `needed` names one extra field that must be filled, the address matters only when
  // somebody comes, and a time is asked for only if the schedule offers times.
  const lacking = {
    name: !form.patientName && "Please enter the name",
    phone: !form.patientPhone && "Please enter the phone number",
    needed: !!needed && !form[needed] && "Please fill this in",
    address: comes && !form.address && (place.missing ?? "Please enter the address"),
    date: !form.preferredDate && "Please enter the date",
    time: !!schedule.times && !form.preferredTime && "Please choose a time",
  };
  // With both name and address empty, `trouble` is the general sentence; with the address alone
  // empty, it is the place's own sentence if there is one. With nothing empty it is falsy.
  const { address, ...others } = lacking;
  // A place that is not always asked for has words of its own, once all else is there.
  const trouble = Object.values(others).some(Boolean)
    ? ALL_NEEDED
    : address && (place?.missing ?? ALL_NEEDED);
  /** The time came and went while the form lay open. */
  const isOver = !visitDayFault(form.preferredDate) && isTooLate(form.preferredDate, form.preferredTime);
  // Two rounds: while something is empty only the gaps are reported, and the form of the phone
  // number, the date, the time and the end date are judged once all is filled. The end date counts
  // only for a recurring booking whose schedule has an end.
  const wrong = trouble
    ? lacking
    : {
        phone: !isPhone(form.patientPhone) && WRONG_PHONE,
        date: titled("Check the Date", visitDayFault(form.preferredDate)),
        time: titled("Check the Time", isOver && TIME_PASSED),
        end: titled(
          "Check the Date",
          !!schedule.recurring?.hasEnd &&
            form.isRecurring &&
            endDayFault(form.preferredDate, form.recurringEndDate),
        ),
      };
  // The keys are the lacking fields plus "end", which can be wrong but is never reported as empty.
  const check = useCheck<keyof typeof lacking | "end">(wrong);

  const handleSubmitBooking = () => {
    if (!check.passes("Missing Information", trouble || undefined)) {
      // A time that has passed is cleared even if the check failed over another field, so it
      // cannot linger as a choice. Where the schedule offers times, the next attempt then asks for
      // a new one.
      if (isOver) change({ preferredTime: "" });
      return;
    }
    // The service's own answers are spread last, so they win over a common field of the same name.
    // The address is the typed one for a visit, the online text if the service has a place but
    // another mode was chosen, and the video text if it has no place at all.
    const body: AtHomeBookingRequest = {
      userId,
      serviceType: service.serviceType,
      patientName: form.patientName,
      patientPhone: form.patientPhone,
      patientAge: wholeNumberIn(form.patientAge),
      patientGender: form.patientGender,
      address: comes ? form.address : place ? REMOTE.online : REMOTE.video,
      preferredDate: form.preferredDate,
      preferredTime: form.preferredTime,
      isRecurring: form.isRecurring,
      recurringFrequency: form.recurringFrequency || null,
      ...service.asked(form, option.name),
    };
    return send(
      async () => {
        const { booking } = await ask("POST /api/at-home-care/book", { body, key: keyFor(body) });
        // Comes straight after the answer and before the alert, so the draft is gone even if the
        // alert is never answered. A failed request throws before this point and leaves the draft
        // as it was.
        onBooked();
        const { title = "Booking Confirmed!", lines } = service.booked(option.name, booking.bookingId, body);
        // The person may have left while the alert was open, so the form is checked again on OK;
        // going back regardless would close some other screen.
        showAlert(title, lines.join("\n"), [{ text: "OK", onPress: () => isShown() && goBack() }]);
      },
      (error) => withReason("Failed to create booking. Please try again.", error),
      "Booking error:",
    );
  };

  // Parts that the service does not define are simply not drawn. The button is not disabled for
  // gaps in the form; pressing it runs the checks.
  return (
    <Screen
      title={service.formTitle}
      onBack={onBack}
      footer={
        <Button title={service.confirm ?? "Confirm Booking"} onPress={handleSubmitBooking} busy={busy} />
      }
    >
      <Card icon={option.icon ?? service.icon} title={option.name} subtitle={service.priceLine(option)} />
      {service.before ? <Notice icon="ℹ️" text={service.before} /> : null}
      {service.modes ? (
        <Card title="Session Mode">
          <Tiles
            hideLabel
            label="Session Mode"
            options={service.modes}
            value={form.sessionMode}
            onChange={(sessionMode) => change({ sessionMode })}
          />
        </Card>
      ) : null}
      <Card title="Patient Details">
        <PatientFields
          patient={form}
          change={change}
          genders={service.genders}
          isAgeMarked={service.isAgeMarked}
          namePlaceholder="Enter patient's full name"
          check={check}
        />
        <Questions questions={service.questions} form={form} change={change} />
      </Card>
      {service.more ? (
        <Card title={service.more.title}>
          <Questions
            questions={service.more.questions}
            form={form}
            change={change}
            needed={needed && { field: needed, ...check.at("needed") }}
          />
        </Card>
      ) : null}
      {comes ? (
        <Card title={place.title}>
          <AddressField
            {...check.at("address")}
            required
            label="Complete Address"
            placeholder={place.placeholder}
            value={form.address}
            onChange={(address) => change({ address })}
          />
        </Card>
      ) : null}
      <Schedule schedule={schedule} option={option} form={form} change={change} check={check} />
      {service.notes ? (
        <Card>
          <Field multiline {...service.notes} value={form.notes} onChange={(notes) => change({ notes })} />
        </Card>
      ) : null}
      {service.after ? <Notice icon="🔒" text={service.after} /> : null}
      <Card>
        <PriceSummary lines={prices.lines} total={prices.total} />
        {prices.note ? (
          <Text kind="small" tone="dim">
            {prices.note}
          </Text>
        ) : null}
      </Card>
    </Screen>
  );
}
