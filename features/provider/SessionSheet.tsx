/*
 * Collects a new retreat session as text, checks it and posts it. AddSheet runs the form: it gets
 * the starting values, the fault check and the send function, and hands each field its props
 * through at. Texts become numbers only in send, after which the body goes to the centre named by
 * providerUserId.
 */
import { daysFrom } from "@/domain/date";
import { amountIn, wholeNumberIn } from "@/domain/number";
import { ask } from "@/platform/request";
import { AddSheet, type Opened } from "@/widgets/AddSheet";
import { DateField } from "@/widgets/kit/DateField";
import { Field } from "@/widgets/kit/Field";
import { Grid } from "@/widgets/kit/Grid";
import { takenFor } from "./texts";

/**
 * Used twice: as the text the form starts with, and as the fallback when the capacity is read as 0
 * or not at all.
 */
const USUAL_CAPACITY = 20;

/**
 * Its type is also the type of the form. Capacity and price are texts here because the fields edit
 * text.
 */
const empty = {
  title: "",
  description: "",
  program_type: "",
  start_date: "",
  end_date: "",
  capacity: String(USUAL_CAPACITY),
  price: "",
};

/**
 * Gives false for a filled field and a message for an empty one. With only the price missing,
 * three entries are false and price reads "Please enter a price". Capacity is not checked, as it
 * has a fallback.
 */
const faultsIn = ({ title, start_date, end_date, price }: typeof empty) => ({
  title: !title && "Please enter a title",
  start_date: !start_date && "Please enter the first day",
  end_date: !end_date && "Please enter the last day",
  price: !price && "Please enter a price",
});

/** The form of a new retreat. */
export function SessionSheet({ providerUserId, ...opened }: Opened & { providerUserId: string }) {
  // Two days are asked for and the second is taken. It is the earliest start, and the earliest end
  // until a start has been chosen.
  const tomorrow = daysFrom(new Date(), 2)[1];
  return (
    <AddSheet
      {...opened}
      title="Create Retreat Session"
      action="Create Session"
      empty={empty}
      faultsIn={faultsIn}
      incomplete="Please fill in all required fields"
      send={(form, key) => {
        // The two numbers come after the spread, so that they replace the texts of the same name.
        const body = {
          ...form,
          capacity: wholeNumberIn(form.capacity) || USUAL_CAPACITY,
          price: amountIn(form.price),
        };
        const path = "POST /api/wellness/portal/retreat-center/:providerUserId/sessions";
        return ask(path, { providerUserId, body, key });
      }}
      added="Retreat session created successfully!"
      trouble="Failed to create session"
    >
      {(at) => {
        // Taken once, because the field needs all of it and the hint needs its value. The hint
        // reads the text with the same amountIn as the body, so it is based on the amount that
        // will be sent.
        const price = at("price");
        return (
          <>
            <Field {...at("title")} required label="Session Title" placeholder="e.g., 7-Day Yoga Retreat" />
            <Field
              {...at("program_type")}
              label="Program Type"
              placeholder="e.g., Yoga, Meditation, Ayurveda"
            />
            <Field
              {...at("description")}
              multiline
              label="Description"
              placeholder="Describe the retreat program..."
            />
            <Grid columns={2}>
              <DateField {...at("start_date")} required label="Start Date" min={tomorrow} />
              <DateField
                {...at("end_date")}
                required
                label="End Date"
                min={at("start_date").value || tomorrow}
              />
            </Grid>
            <Grid columns={2}>
              <Field {...at("capacity")} label="Capacity" placeholder="20" inputMode="numeric" />
              <Field
                {...price}
                required
                label="Price (₹)"
                placeholder="25000"
                hint={takenFor(price.value, amountIn(price.value))}
                inputMode="numeric"
              />
            </Grid>
          </>
        );
      }}
    </AddSheet>
  );
}
