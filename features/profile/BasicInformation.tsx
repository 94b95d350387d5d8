import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import type { AddressSelection } from "@/domain/geo";
import { GENDERS } from "@/domain/profile";
import { color, radius, space } from "@/platform/theme";
import { Card } from "@/widgets/kit/Card";
import { Chips } from "@/widgets/kit/Chips";
import { reveal } from "@/widgets/kit/Scroller";
import { Text } from "@/widgets/kit/Text";
import { AddressAutocomplete } from "@/widgets/places/AddressAutocomplete";
import { UseCurrentLocationButton } from "@/widgets/places/UseCurrentLocationButton";
import { ProfileField } from "./ProfileField";
import type { ProfileDraft } from "./useProfileForm";

/** What a place tells; what it does not tell leaves its field alone. */
const partsOf = ({ address, city, state, pincode }: AddressSelection) =>
  Object.fromEntries(Object.entries({ address, city, state, pincode }).filter(([, text]) => text));

export function BasicInformation({ draft }: { draft: ProfileDraft }) {
  const details = useRef<View>(null);

  const fillAddress = (address: string) => {
    draft.change({ address });
    // It stands further up, out of sight on a phone.
    reveal(details.current);
  };

  return (
    <Card title="Basic Information">
      {draft.profile.data?.patientId ? <PatientId id={draft.profile.data.patientId} /> : null}
      <ProfileField name="fullName" draft={draft} />
      <ProfileField name="age" draft={draft} />
      <Chips
        label="Gender"
        options={GENDERS}
        value={draft.form.gender}
        onChange={(gender) => draft.change({ gender })}
      />
      <AddressAutocomplete
        label="Search Address"
        required
        placeholder="Search for your address, area, or landmark..."
        initialAddress={draft.form.address}
        onAddressSelect={(place) => draft.change(partsOf(place))}
      />
      <View ref={details}>
        <ProfileField name="address" draft={draft} />
      </View>
      <ProfileField name="city" draft={draft} showsFilled />
      <ProfileField name="state" draft={draft} showsFilled />
      <ProfileField name="pincode" draft={draft} showsFilled />
      <UseCurrentLocationButton compact onLocationFetched={fillAddress} />
    </Card>
  );
}

const PatientId = ({ id }: { id: string }) => (
  <View style={styles.id}>
    <Text kind="small" tone="dim">
      Your Unique Patient ID
    </Text>
    <Text kind="large" tone="action" selectable>
      {id}
    </Text>
    <Text kind="tiny" tone="dim">
      This ID is used across all medical facilities to access your health records
    </Text>
  </View>
);

const styles = StyleSheet.create({
  id: { gap: 2, padding: space.m, borderRadius: radius.small, backgroundColor: color.actionTint },
});
