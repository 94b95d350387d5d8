import { ageOf, type CustomerProfile } from "@/domain/profile";

/** How much of the profile is filled in, in percent. */
export function completeness({
  basicInfo,
  medicalInfo,
  emergencyContacts,
  insuranceProvider,
}: CustomerProfile): number {
  const checks = [
    basicInfo?.fullName,
    ageOf(basicInfo),
    basicInfo?.gender,
    basicInfo?.bloodGroup || medicalInfo?.bloodGroup,
    basicInfo?.city,
    basicInfo?.state,
    basicInfo?.pincode,
    medicalInfo?.conditions?.length,
    medicalInfo?.allergies?.length,
    medicalInfo?.medications?.length,
    emergencyContacts?.length,
    insuranceProvider,
  ];
  return Math.round((checks.filter(Boolean).length / checks.length) * 100);
}
