/*
 * Turns a list of question descriptions into controls that read and write the booking form. A
 * question with rating becomes a Rating, one with options becomes Chips, and the rest become text
 * fields. The form is held by the caller; answers go back through change, one field at a time.
 */
import { Fragment } from "react";
import { Chips } from "@/widgets/kit/Chips";
import { Field } from "@/widgets/kit/Field";
import { Rating } from "@/widgets/kit/Rating";
import type { Check } from "@/widgets/kit/useCheck";
import { CannotWait } from "@/widgets/sos/CannotWait";
import type { AtHomeBookingForm, Change, Question } from "./service";

interface Props {
  questions?: readonly Question[];
  form: AtHomeBookingForm;
  change: Change;
  /** The one that must be answered, and what its control needs for it. */
  needed?: { field: Question["field"] } & ReturnType<Check<"needed">["at"]>;
}

/** What one kind of care asks besides the others. */
export const Questions = ({ questions = [], form, change, needed }: Props) =>
  questions.map(({ field, label, placeholder, required, line, options, rating }) => {
    const value = form[field];
    const set = (text: string) => change({ [field]: text });
    // The form keeps answers as text, so a rating is converted both ways: "4" is shown as 4 and
    // stored as "4" again, and an empty answer counts as 0.
    if (rating)
      return (
        <Rating key={field} label={label} value={Number(value)} onChange={(number) => set(String(number))} />
      );
    if (options) return <Chips key={field} label={label} options={options} value={value} onChange={set} />;
    // Rating and option questions have returned by now, so the marks reach text fields alone.
    // Without needed, must is undefined and matches no field.
    const { field: must, ...marks } = needed ?? {};
    return (
      <Fragment key={field}>
        <Field
          {...(must === field && marks)}
          required={required}
          multiline={!line}
          label={label}
          placeholder={placeholder}
          value={value}
          onChange={set}
        />
        {line ? null : <CannotWait text={value} />}
      </Fragment>
    );
  });
