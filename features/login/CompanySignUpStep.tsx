/*
 * Shows the form that registers a company together with its administrator. What is typed lives in
 * the shared login object, not in this component, so the step holds no copy that could differ from
 * what is sent. The faults are worked out anew from the form at each render, and the main button
 * hands the login to signUpCompany once the check passes.
 */
import { Button } from "@/widgets/kit/Button";
import { Field } from "@/widgets/kit/Field";
import { Grid } from "@/widgets/kit/Grid";
import { useCheck } from "@/widgets/kit/useCheck";
import type { CompanyForm } from "./forms";
import { StepCard } from "./StepCard";
import { companyFaults, signUpCompany } from "./signUp";
import type { Login } from "./useLogin";

/** The form of a new company and its administrator. */
export function CompanySignUpStep({ login }: { login: Login }) {
  const { newCompany: form, setNewCompany, busy } = login;
  // Two fields, adminName and companyName, spread check.at and so can show their fault. A new rule
  // in companyFaults for another field, such as gstin, needs check.at on that field as well, or
  // the user is not told there what is wrong.
  const check = useCheck(companyFaults(form));
  const back = () => login.show("userType");
  // The && stops at a failed check, so signUpCompany is not called with a form that has faults.
  const create = () => check.passes() && signUpCompany(login);
  // Ties an input to one key of the form, for reading and for writing. keyof CompanyForm lets the
  // compiler reject a name that the form does not have.
  const entry = (name: keyof CompanyForm) => ({
    value: form[name],
    // The brackets make the value of name the key: typing "Pune" into the city field sends { city:
    // "Pune" } and nothing about the other fields. The value is text in every field, employeeCount
    // included; its numeric inputMode chooses a keyboard and converts nothing.
    onChange: (text: string) => setNewCompany({ [name]: text }),
  });

  return (
    <StepCard
      title="Corporate Registration"
      subtitle="Set up your company account"
      onBack={back}
      main={{ title: "Create Corporate Account", onPress: create, busy, kind: "company" }}
    >
      <Field
        {...check.at("adminName")}
        label="Your Name"
        required
        placeholder="Enter your full name"
        {...entry("adminName")}
        autoComplete="name"
        autoCapitalize="words"
      />
      <Field
        {...check.at("companyName")}
        label="Company Name"
        required
        placeholder="Enter company name"
        {...entry("companyName")}
        autoComplete="organization"
        autoCapitalize="words"
      />
      <Field
        label="Company Email"
        placeholder="hr@example.com"
        {...entry("companyEmail")}
        inputMode="email"
        autoComplete="email"
        autoCapitalize="none"
      />
      <Field
        label="GSTIN (Optional)"
        placeholder="Enter GSTIN number"
        {...entry("gstin")}
        autoCapitalize="characters"
      />
      <Grid columns={2}>
        <Field label="City" placeholder="City" {...entry("city")} />
        <Field label="State" placeholder="State" {...entry("state")} />
      </Grid>
      <Field label="Industry" placeholder="e.g., IT, Healthcare" {...entry("industry")} />
      <Field label="Employees" placeholder="Count" {...entry("employeeCount")} inputMode="numeric" />
      <Button kind="plain" title="← Back to Account Type" onPress={back} />
    </StepCard>
  );
}
