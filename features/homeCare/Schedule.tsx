/*
 * Asks for the day, the time and the repetition of a visit, as far as the service's schedule calls
 * for them. It holds no state: values come from form, edits go out through change, and faults
 * arrive through check. The date is asked for in every case, while time, repetition and extra
 * questions depend on the schedule.
 */
import { Card } from "@/widgets/kit/Card";
import { Chips } from "@/widgets/kit/Chips";
import { Field } from "@/widgets/kit/Field";
import { Tick } from "@/widgets/kit/Tick";
import type { Check } from "@/widgets/kit/useCheck";
import { Questions } from "./Questions";
import type { AtHomeBookingForm, AtHomeService, AtHomeServiceOption, Change } from "./service";

interface Props {
  schedule: AtHomeService["schedule"];
  /**
   * Needed for the wording of the repeat tick alone, which may differ from option to option.
   */
  option: AtHomeServiceOption;
  form: AtHomeBookingForm;
  change: Change;
  check: Check<"date" | "time" | "end">;
}

/** When somebody should come, and how often. */
export const Schedule = ({ schedule, option, form, change, check }: Props) => {
  // A schedule without times, such as that of advanced care, shows no time chips. Frequency and
  // end date wait until the repeat tick is set, and the end date needs hasEnd as well. A frequency
  // is shown as written but stored in lower case, so a label "Daily" gives "daily", the form that
  // advanced care also sends.
  const { title, date, placeholder = "DD/MM/YYYY", times, recurring, questions } = schedule;
  return (
    <Card title={title}>
      <Field
        {...check.at("date")}
        required
        label={date}
        placeholder={placeholder}
        value={form.preferredDate}
        onChange={(preferredDate) => change({ preferredDate })}
      />
      {times ? (
        <Chips
          {...check.at("time")}
          required
          label="Preferred Time"
          options={times}
          value={form.preferredTime}
          onChange={(preferredTime) => change({ preferredTime })}
        />
      ) : null}
      {recurring ? (
        <Tick
          label={recurring.text(option)}
          value={form.isRecurring}
          onChange={(isRecurring) => change({ isRecurring })}
        />
      ) : null}
      {recurring && form.isRecurring ? (
        <Chips
          label="Frequency"
          options={recurring.frequencies.map((label) => ({ id: label.toLowerCase(), label }))}
          value={form.recurringFrequency}
          onChange={(recurringFrequency) => change({ recurringFrequency })}
        />
      ) : null}
      {recurring?.hasEnd && form.isRecurring ? (
        <Field
          {...check.at("end")}
          label="End Date"
          placeholder="DD/MM/YYYY (Leave blank for ongoing)"
          value={form.recurringEndDate}
          onChange={(recurringEndDate) => change({ recurringEndDate })}
        />
      ) : null}
      <Questions questions={questions} form={form} change={change} />
    </Card>
  );
};
