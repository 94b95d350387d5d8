/*
 * Asks a new provider for their details and registers them. The kind chosen earlier decides
 * between two sets of fields: description, address and website for a centre, or title, bio,
 * experience and license number for a consultant; name, email, city and state are common to both.
 * Values live in the form of the shared entry, so going back to the code step does not lose them
 * through this component being unmounted.
 */
import { Button } from "@/widgets/kit/Button";
import { Field } from "@/widgets/kit/Field";
import { Grid } from "@/widgets/kit/Grid";
import { Notice } from "@/widgets/kit/Notice";
import { useCheck } from "@/widgets/kit/useCheck";
import { StepCard } from "@/widgets/signIn/StepCard";
import type { ProviderSignupForm } from "./signUp";
import type { Entry } from "./useEntry";

/** The form of a provider whom nobody knows yet. */
export function SignupStep({ entry: { type, form, busy, change, show, register } }: { entry: Entry }) {
  // Decides the wording as well as the fields. A type other than this one gets the consultant
  // form.
  const isCenter = type === "retreat_center";
  // The name is the only field checked here. The button is enabled as soon as there is a character
  // in it, so a name of spaces can be pressed through to this check, which then holds back
  // register and gives the message.
  const check = useCheck({ name: !form.name.trim() && "Please enter your name" });
  // Ties a field to one key of the form, and the key type turns a misspelt name into a type error.
  // For "city" the value is form.city, and typing "Pune" calls change({ city: "Pune" }).
  const entry = (name: keyof ProviderSignupForm) => ({
    value: form[name],
    // The brackets use the content of name as the key; without them each field would write to a
    // key called "name".
    onChange: (text: string) => change({ [name]: text }),
  });
  return (
    <StepCard
      title={isCenter ? "Register Retreat Center" : "Register as Consultant"}
      subtitle="Fill in your details to get started"
      onBack={() => show("otp")}
    >
      <Field
        {...check.at("name")}
        label={isCenter ? "Center Name" : "Full Name"}
        required
        placeholder={isCenter ? "e.g., Nirmalika Yoga Retreat" : "e.g., Dr. Asha Rao"}
        {...entry("name")}
        autoComplete={isCenter ? "organization" : "name"}
        autoCapitalize="words"
      />
      <Field
        label="Email"
        placeholder="name@example.com"
        {...entry("email")}
        inputMode="email"
        autoComplete="email"
        autoCapitalize="none"
      />
      <Grid columns={2}>
        <Field label="City" placeholder="Mumbai" {...entry("city")} />
        <Field label="State" placeholder="Maharashtra" {...entry("state")} />
      </Grid>
      {isCenter ? (
        <>
          <Field
            label="Description"
            placeholder="Tell us about your retreat center..."
            multiline
            {...entry("description")}
          />
          <Field label="Address" placeholder="Full address" {...entry("address")} />
          <Field
            label="Website"
            placeholder="www.example.com"
            {...entry("website")}
            inputMode="url"
            autoCapitalize="none"
          />
        </>
      ) : (
        <>
          <Field
            label="Professional Title"
            placeholder="e.g., Clinical Psychologist"
            hint="Patients find you by it."
            {...entry("title")}
            autoCapitalize="words"
          />
          <Field
            label="Bio"
            placeholder="Tell us about your expertise and approach..."
            multiline
            {...entry("bio")}
          />
          <Grid columns={2}>
            <Field
              label="Experience (years)"
              placeholder="5"
              {...entry("experienceYears")}
              inputMode="numeric"
            />
            <Field
              label="License Number"
              placeholder="RCI/XXXX"
              {...entry("licenseNumber")}
              autoCapitalize="characters"
            />
          </Grid>
        </>
      )}
      <Notice
        icon="📋"
        text="After registration, you'll need to complete KYC verification (upload license) to start accepting bookings."
      />
      <Button
        title="Register"
        onPress={() => check.passes() && register()}
        busy={busy}
        disabled={!form.name}
      />
    </StepCard>
  );
}
