/*
 * Offers the form by which a single employee is added by hand. `AddSheet` is given the blank form,
 * the check and the sending, and hands back `at`, which ties a field to its key. On sending, the
 * company is found first, then the trimmed values are posted with the `key` that `AddSheet` passes
 * in.
 */
import { ask } from "@/platform/request";
import { AddSheet, type Opened } from "@/widgets/AddSheet";
import { Field } from "@/widgets/kit/Field";
import { Grid } from "@/widgets/kit/Grid";
import { Text } from "@/widgets/kit/Text";
import { ownCompanyId } from "./company";
import { TemplateOffer } from "./TemplateOffer";

/**
 * These keys are the shape of the form, the names given to `at` and the names in the request body,
 * so a new part has to be added in all three places.
 */
const empty = { name: "", phone: "", email: "", employee_id: "", department: "", designation: "" };

/**
 * A filled part yields `false`, a blank one the sentence: "Asha" with a phone of two spaces gives
 * a fault for the phone alone.
 */
const faultsIn = ({ name, phone }: typeof empty) => {
  const sentence = "Name and phone number are required";
  return { name: !name.trim() && sentence, phone: !phone.trim() && sentence };
};

export const EmployeeSheet = (opened: Opened) => (
  <AddSheet
    {...opened}
    title="Add Employee"
    action="Add Employee"
    empty={empty}
    faultsIn={faultsIn}
    send={async (form, key) => {
      // Throws where the person has no company, so nothing is posted then.
      const companyId = await ownCompanyId();
      // Optional parts left blank go as `null`, not as an empty string.
      const body = {
        name: form.name.trim(),
        phone: form.phone.trim(),
        email: form.email.trim() || null,
        employee_id: form.employee_id.trim() || null,
        department: form.department.trim() || null,
        designation: form.designation.trim() || null,
      };
      return ask("POST /api/corporate/company/:companyId/employees", { companyId, key, body });
    }}
    added="Employee added successfully"
    trouble="Failed to add employee"
  >
    {(at) => (
      <>
        <Field
          {...at("name")}
          required
          label="Name"
          placeholder="Employee full name"
          autoCapitalize="words"
          autoComplete="off"
        />
        <Field
          {...at("phone")}
          required
          label="Phone"
          placeholder="10-digit phone number"
          inputMode="tel"
          autoComplete="off"
        />
        <Field
          {...at("email")}
          label="Email"
          placeholder="name@company.com"
          inputMode="email"
          autoCapitalize="none"
          autoComplete="off"
        />
        <Field {...at("employee_id")} label="Employee ID" placeholder="EMP001" />
        <Grid columns={2}>
          <Field {...at("department")} label="Department" placeholder="Engineering" />
          <Field {...at("designation")} label="Designation" placeholder="Manager" />
        </Grid>
        <Text kind="small" tone="dim" center>
          Many to add? Fill in a spreadsheet and open it with 📊 Bulk.
        </Text>
        <TemplateOffer />
      </>
    )}
  </AddSheet>
);
