import type { PartnerHospital } from "@/domain/paramedic";
import { Badge } from "./kit/Badge";
import { Card } from "./kit/Card";
import { Empty, Failed, type Load, Loading } from "./kit/States";

interface Props {
  /** What `useLoad` gives. */
  hospitals: Load & { data?: readonly PartnerHospital[] | null; loading: boolean };
  onSelect: (hospital: PartnerHospital) => void;
  /** Shown when there are none. */
  emptyText: string;
  emptyAction?: { title: string; onPress: () => void };
}

/** Verified hospitals to choose from. */
export function HospitalList({ hospitals, onSelect, emptyText, emptyAction }: Props) {
  if (hospitals.loading) return <Loading text="Looking for hospitals..." />;
  if (hospitals.failed) return <Failed load={hospitals} />;
  if (!hospitals.data?.length)
    return <Empty icon="🏥" title="No verified hospitals found" text={emptyText} action={emptyAction} />;
  return hospitals.data.map((hospital) => (
    <HospitalCard key={hospital.id} hospital={hospital} onPress={() => onSelect(hospital)} />
  ));
}

const HospitalCard = ({ hospital, onPress }: { hospital: PartnerHospital; onPress: () => void }) => {
  const { name, address, city, pincode, distance_km } = hospital;
  const far = distance_km === undefined ? "" : `${distance_km} km away`;
  const town = city && !far ? `${city} ${pincode}` : "";
  return (
    <Card
      icon="🏥"
      title={name}
      badge={<Badge text="✓ Verified" tone="good" />}
      subtitle={[address, town, far && `📍 ${far}`].filter(Boolean).join("\n")}
      onPress={onPress}
    />
  );
};
