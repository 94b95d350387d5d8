import { router } from "expo-router";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Failed } from "@/widgets/kit/States";
import { BasicInformation } from "./BasicInformation";
import { DependentsSection } from "./DependentsSection";
import { MedicalInformation } from "./MedicalInformation";
import { ProfileField } from "./ProfileField";
import { SubscriptionSection } from "./SubscriptionSection";
import type { Info } from "./useInfo";

const LINKS = [
  {
    icon: "🏥",
    title: "My Consultations",
    subtitle: "View your complete medical history & EHR",
    route: "/main/consultations",
  },
  {
    icon: "👥",
    title: "Emergency Contacts",
    subtitle: "Manage up to 5 emergency contacts",
    route: "/main/emergency-contacts",
  },
  {
    icon: "🔗",
    title: "Family Connections",
    subtitle: "Link accounts to share Mom & Baby journeys",
    route: "/main/family-connections",
  },
];

/** The family, the plan, and the long form of the patient's own record. */
export function InfoTab({ userId, draft, dependents, subscription, saving, save }: Info) {
  const { form, profile } = draft;
  const { contactName, contactRelation, contactPhone } = form;
  return (
    <>
      <DependentsSection userId={userId} dependents={dependents} form={form} />
      <SubscriptionSection subscription={subscription} />
      {profile.failed ? (
        <Card>
          <Failed
            text="Your profile could not be loaded. What you leave empty below stays as it is stored."
            load={profile}
          />
        </Card>
      ) : null}
      <BasicInformation draft={draft} />
      <MedicalInformation draft={draft} />
      <Card title="Emergency Contact">
        <ProfileField
          name="contactName"
          draft={draft}
          error={
            !contactName && (contactRelation || contactPhone)
              ? "Without a name this contact is not saved."
              : undefined
          }
        />
        <ProfileField name="contactRelation" draft={draft} />
        <ProfileField
          name="contactPhone"
          draft={draft}
          hint={contactPhone && contactPhone.length < 10 ? "A phone number has ten digits." : undefined}
        />
      </Card>
      <Card title="Insurance & Hospital">
        <ProfileField name="preferredHospital" draft={draft} />
        <ProfileField name="insuranceProvider" draft={draft} />
        <ProfileField name="insurancePolicy" draft={draft} />
      </Card>
      {LINKS.map(({ route, ...link }) => (
        <Card key={route} {...link} onPress={() => router.push(route)} />
      ))}
      <Button title="Save Profile" onPress={() => draft.isComplete() && save()} busy={saving} />
    </>
  );
}
