/*
 * Supplies AddSheet with what is needed to schedule a camp: the empty form, the checks, the fields
 * and the sending. The form holds typed text, and send turns it into the body of the request just
 * before the call.
 */
import { HEALTH_CAMP_TYPES, type NewHealthCamp } from "@/domain/corporate";
import { wholeNumberIn } from "@/domain/number";
import { call } from "@/platform/request";
import { AddSheet, type Opened } from "@/widgets/AddSheet";
import { Chips } from "@/widgets/kit/Chips";
import { DateField } from "@/widgets/kit/DateField";
import { Field } from "@/widgets/kit/Field";
import { ownCompanyId } from "./company";

/**
 * The capacity is a string because it is bound to a text field. The cast on camp_type keeps the
 * type from widening to string, which the request body could not take.
 */
const newCamp = {
  title: "",
  camp_type: "general" as NewHealthCamp["camp_type"],
  scheduled_date: "",
  venue: "",
  max_capacity: "50",
  description: "",
};

/**
 * Camp type and capacity are not checked here: the first starts with a choice, the second has a
 * fallback when sent. A title of blanks counts as missing.
 */
const faultsIn = ({ title, scheduled_date, venue }: typeof newCamp) => ({
  title: !title.trim() && "Please enter camp title",
  scheduled_date: !scheduled_date && "Please enter scheduled date",
  venue: !venue.trim() && "Please enter venue",
});

export const CampSheet = (opened: Opened) => (
  <AddSheet
    {...opened}
    title="Schedule Zidezu Camp"
    action="Schedule Camp"
    empty={newCamp}
    faultsIn={faultsIn}
    send={async (form, key) => {
      const companyId = await ownCompanyId();
      // The whole form is spread first so that the cleaned values below replace the typed ones. A
      // capacity that reads as 0 or as no number becomes 50, while "120" is sent as 120; a
      // description of blanks becomes null.
      const body = {
        ...form,
        title: form.title.trim(),
        venue: form.venue.trim(),
        max_capacity: wholeNumberIn(form.max_capacity) || 50,
        description: form.description.trim() || null,
      };
      return call("POST /api/corporate/company/:companyId/health-camps", { companyId, key, body });
    }}
    added="Zidezu camp scheduled successfully"
    trouble="Failed to create camp"
  >
    {(at) => (
      <>
        <Field {...at("title")} required label="Camp Title" placeholder="e.g., Annual Zidezu Checkup 2026" />
        <Chips {...at("camp_type")} label="Camp Type" options={HEALTH_CAMP_TYPES} />
        <DateField {...at("scheduled_date")} required label="Scheduled Date" />
        <Field {...at("venue")} required label="Venue" placeholder="Conference Hall, Building A" />
        <Field {...at("max_capacity")} label="Max Capacity" placeholder="50" inputMode="numeric" />
        <Field
          {...at("description")}
          multiline
          label="Description (Optional)"
          placeholder="Additional details about the camp..."
        />
      </>
    )}
  </AddSheet>
);
