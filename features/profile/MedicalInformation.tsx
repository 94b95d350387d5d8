import { router } from "expo-router";
import { BLOOD_GROUPS } from "@/domain/profile";
import { Card } from "@/widgets/kit/Card";
import { Chips } from "@/widgets/kit/Chips";
import { Row } from "@/widgets/kit/Row";
import { ProfileField } from "./ProfileField";
import type { ProfileDraft } from "./useProfileForm";

export const MedicalInformation = ({ draft }: { draft: ProfileDraft }) => (
  <Card title="Medical Information">
    <Chips
      {...draft.check.at("bloodGroup")}
      label="Blood Group"
      required
      options={BLOOD_GROUPS}
      value={draft.form.bloodGroup}
      onChange={(bloodGroup) => draft.change({ bloodGroup })}
    />
    <ProfileField name="conditions" draft={draft} />
    <ProfileField name="allergies" draft={draft} />
    <ProfileField name="medications" draft={draft} />
    <Row
      icon="💊"
      title="Manage Medications & Reminders"
      subtitle="Set smart reminders, scan prescriptions with AI"
      onPress={() => router.push("/main/medications")}
    />
    <ProfileField name="disability" draft={draft} />
  </Card>
);
