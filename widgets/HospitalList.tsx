import type { PartnerHospital } from "@/domain/paramedic";
import type { Load } from "@/services/load";
import { Badge } from "./kit/Badge";
import { Card } from "./kit/Card";
import { Loaded } from "./kit/States";

interface Props {
  hospitals: Load<readonly PartnerHospital[]>;
  onSelect: (hospital: PartnerHospital) => void;
  /** Shown when there are none. */
  emptyText: string;
  emptyAction?: { title: string; onPress: () => void };
}

/** Verified hospitals to choose from. */
export const HospitalList = ({ hospitals, onSelect, emptyText, emptyAction }: Props) => (
  <Loaded
    load={hospitals}
    loading="Looking for hospitals..."
    empty={{ icon: "🏥", title: "No verified hospitals found", text: emptyText, action: emptyAction }}
  >
    {(list) =>
      list.map((hospital) => (
        <HospitalCard key={hospital.id} hospital={hospital} onPress={() => onSelect(hospital)} />
      ))
    }
  </Loaded>
);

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
