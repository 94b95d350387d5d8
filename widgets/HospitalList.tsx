import { StyleSheet, View } from "react-native";
import type { PartnerHospital } from "@/domain/paramedic";
import { space } from "@/platform/theme";
import { Badge } from "./kit/Badge";
import { Card } from "./kit/Card";
import { Glyph } from "./kit/Row";
import { Empty, Failed, Loading } from "./kit/States";
import { Text } from "./kit/Text";

interface Props {
  /** What `useLoad` gives. */
  hospitals: {
    data?: readonly PartnerHospital[] | null;
    loading: boolean;
    failed: boolean;
    refreshing: boolean;
    reload: () => void;
  };
  onSelect: (hospital: PartnerHospital) => void;
  /** Shown when there are none. */
  emptyText: string;
  emptyAction?: { title: string; onPress: () => void };
}

/** Verified hospitals to choose from. */
export function HospitalList({ hospitals, onSelect, emptyText, emptyAction }: Props) {
  if (hospitals.loading) return <Loading text="Looking for hospitals..." />;
  if (hospitals.failed) return <Failed onRetry={hospitals.reload} busy={hospitals.refreshing} />;
  if (!hospitals.data?.length)
    return <Empty icon="🏥" title="No verified hospitals found" text={emptyText} action={emptyAction} />;
  return (
    <View style={styles.list}>
      {hospitals.data.map((hospital) => (
        <HospitalCard key={hospital.id} hospital={hospital} onPress={() => onSelect(hospital)} />
      ))}
    </View>
  );
}

const HospitalCard = ({ hospital, onPress }: { hospital: PartnerHospital; onPress: () => void }) => {
  const { name, address, city, pincode, distance_km } = hospital;
  const far = distance_km === undefined ? "" : `${distance_km} km away`;
  const town = city && !far ? `${city} ${pincode}` : "";
  return (
    <Card
      onPress={onPress}
      label={[name, "verified", address, town, far].filter(Boolean).join(", ")}
      style={styles.card}
    >
      <Glyph icon="🏥" />
      <View style={styles.words}>
        <View style={styles.name}>
          <Text kind="strong">{name}</Text>
          <Badge text="✓ Verified" tone="good" />
        </View>
        <Text kind="small" tone="dim">
          {address}
        </Text>
        {town ? (
          <Text kind="small" tone="dim">
            {town}
          </Text>
        ) : null}
        {far ? <Text kind="label">📍 {far}</Text> : null}
      </View>
      <Text tone="dim" aria-hidden>
        ›
      </Text>
    </Card>
  );
};

const styles = StyleSheet.create({
  list: { gap: space.m },
  card: { flexDirection: "row", alignItems: "center" },
  words: { flex: 1, gap: 2 },
  name: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: space.s, rowGap: 2 },
});
