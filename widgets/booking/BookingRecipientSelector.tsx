import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { BookingRecipient } from "@/domain/booking";
import type { LatLng } from "@/domain/geo";
import { space } from "@/platform/theme";
import { Field } from "../kit/Field";
import { Notice } from "../kit/Notice";
import { PhoneField } from "../kit/PhoneField";
import { Text } from "../kit/Text";
import { Tiles } from "../kit/Tiles";
import type { Check } from "../kit/useCheck";
import { LocationInput } from "../places/LocationInput";

interface Props {
  /** Hears the recipient as soon as the selector is shown, and again after every change. */
  onRecipientChange: (recipient: BookingRecipient) => void;
  /** What was said before, where the selector is shown once more. */
  before?: BookingRecipient;
  /** What is known of the person who books. */
  userLocation?: LatLng | null;
  userName?: string;
  userPhone?: string;
  userAddress?: string;
  showAddressField?: boolean;
  title?: string;
  /** Where the page has the same title already. */
  hideTitle?: boolean;
  subtitle?: string;
  /** Marks what still lacks of somebody else: `useCheck(recipientFaults(…))`. */
  check?: Check<"name" | "phone" | "place">;
}

const CHOICES = [
  { id: "self", icon: "👤", label: "For Myself" },
  { id: "other", icon: "👥", label: "For Someone Else" },
] as const;

/** Asks whom a booking is for. Whether the answer is enough to go on is for the host to say. */
export function BookingRecipientSelector({
  onRecipientChange,
  before,
  userLocation = null,
  userName = "",
  userPhone = "",
  userAddress = "",
  showAddressField = true,
  title = "Who is this booking for?",
  hideTitle,
  subtitle = "Select the person receiving this service",
  check,
}: Props) {
  const [bookingFor, setBookingFor] = useState(before?.bookingFor ?? "self");
  const other = before?.bookingFor === "other" ? before : undefined;
  const [name, setName] = useState(other?.recipientName ?? "");
  const [phone, setPhone] = useState(other?.recipientPhone ?? "");
  const [place, setPlace] = useState(other?.address ?? "");
  const [point, setPoint] = useState<LatLng | null>(
    other?.latitude && other.longitude ? { lat: other.latitude, lng: other.longitude } : null,
  );

  const forSelf = bookingFor === "self";
  const address = forSelf ? userAddress : place;
  const where = forSelf ? userLocation : point;
  const recipient: BookingRecipient = {
    bookingFor,
    recipientName: forSelf ? userName : name,
    recipientPhone: forSelf ? userPhone : phone,
    address,
    formattedAddress: address,
    latitude: where?.lat ?? null,
    longitude: where?.lng ?? null,
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: what the recipient says counts, not the object
  useEffect(() => onRecipientChange(recipient), [JSON.stringify(recipient)]);

  return (
    <View style={styles.outer}>
      <View>
        {hideTitle ? null : <Text kind="strong">{title}</Text>}
        <Text kind="small" tone="dim">
          {subtitle}
        </Text>
      </View>
      <Tiles hideLabel label={title} options={CHOICES} value={bookingFor} onChange={setBookingFor} />
      {forSelf ? (
        <Notice
          tone="good"
          icon="✓"
          title={userName || "Your Name"}
          text={[userPhone || "Your Phone", userAddress].filter(Boolean).join("\n")}
        />
      ) : null}
      {/* Stays, so that what was typed is there again after a look at the other choice. */}
      <View style={[styles.outer, forSelf && styles.hidden]}>
        <Field
          {...check?.at("name")}
          required
          label="Recipient's Name"
          placeholder="Enter full name"
          value={name}
          onChange={setName}
          autoCapitalize="words"
          autoComplete="off"
        />
        <PhoneField
          {...check?.at("phone")}
          required
          label="Recipient's Phone"
          value={phone}
          onChange={setPhone}
        />
        {showAddressField ? (
          <LocationInput
            {...check?.at("place")}
            chosenOnly
            label="Service Location"
            hint="Enter the address where the service should be provided"
            value={other?.address ?? ""}
            onValueChange={setPlace}
            onLocationSelect={setPoint}
            userLocation={userLocation}
          />
        ) : null}
        <Notice
          icon="ℹ️"
          text="Service providers will be shown based on 10km radius from the selected location"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  outer: { gap: space.l },
  hidden: { display: "none" },
});
