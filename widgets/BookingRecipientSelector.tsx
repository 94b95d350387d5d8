import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { BookingRecipient } from "@/domain/booking";
import type { LatLng } from "@/domain/geo";
import { typedPhone } from "@/domain/phone";
import { color, radius, space } from "@/platform/theme";
import { Field } from "./kit/Field";
import { Notice } from "./kit/Notice";
import { Press } from "./kit/Press";
import { Text } from "./kit/Text";
import { LocationInput } from "./LocationInput";

interface Props {
  /** Hears the recipient as soon as the selector is shown, and again after every change. */
  onRecipientChange: (recipient: BookingRecipient) => void;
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
}

const CHOICES = [
  { bookingFor: "self", icon: "👤", text: "For Myself" },
  { bookingFor: "other", icon: "👥", text: "For Someone Else" },
] as const;

/** Asks whom a booking is for. Whether the answer is enough to go on is for the host to say. */
export function BookingRecipientSelector({
  onRecipientChange,
  userLocation = null,
  userName = "",
  userPhone = "",
  userAddress = "",
  showAddressField = true,
  title = "Who is this booking for?",
  hideTitle,
  subtitle = "Select the person receiving this service",
}: Props) {
  const [bookingFor, setBookingFor] = useState<BookingRecipient["bookingFor"]>("self");
  const [name, setName] = useState("");
  const [phone, setPhone] = useState("");
  const [place, setPlace] = useState("");
  const [point, setPoint] = useState<LatLng | null>(null);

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
      <View role="radiogroup" aria-label={title} style={styles.choices}>
        {CHOICES.map((choice) => {
          const chosen = choice.bookingFor === bookingFor;
          return (
            <Press
              key={choice.bookingFor}
              role="radio"
              aria-checked={chosen}
              label={choice.text}
              onPress={() => setBookingFor(choice.bookingFor)}
              style={[styles.choice, chosen && styles.chosen]}
            >
              <Text aria-hidden style={styles.icon}>
                {choice.icon}
              </Text>
              <Text kind="label" tone={chosen ? "action" : "ink"} center>
                {choice.text}
              </Text>
            </Press>
          );
        })}
      </View>
      {forSelf ? (
        <View style={styles.self}>
          <Text kind="strong" tone="good" aria-hidden>
            ✓
          </Text>
          <View style={styles.words}>
            <Text kind="strong">{userName || "Your Name"}</Text>
            <Text>{userPhone || "Your Phone"}</Text>
            {userAddress ? (
              <Text kind="small" tone="dim" numberOfLines={2}>
                {userAddress}
              </Text>
            ) : null}
          </View>
        </View>
      ) : null}
      {/* Stays, so that what was typed is there again after a look at the other choice. */}
      <View style={[styles.outer, forSelf && styles.hidden]}>
        <Field
          required
          label="Recipient's Name"
          placeholder="Enter full name"
          value={name}
          onChangeText={setName}
          autoCapitalize="words"
          autoComplete="off"
        />
        <Field
          required
          label="Recipient's Phone"
          placeholder="10-digit mobile number"
          value={phone}
          onChangeText={(text) => setPhone(typedPhone(text))}
          inputMode="tel"
          autoComplete="off"
        />
        {showAddressField ? (
          <LocationInput
            chosenOnly
            label="Service Location"
            hint="Enter the address where the service should be provided"
            value=""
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
  choices: { flexDirection: "row", gap: space.m },
  choice: {
    flex: 1,
    alignItems: "center",
    gap: space.xs,
    padding: space.m,
    borderRadius: radius.card,
    borderWidth: 1.5,
    borderColor: color.line,
    backgroundColor: color.card,
  },
  chosen: { borderColor: color.action, backgroundColor: color.actionTint },
  icon: { fontSize: 28, lineHeight: 36 },
  self: {
    flexDirection: "row",
    gap: space.m,
    padding: space.l,
    borderRadius: radius.card,
    backgroundColor: color.goodTint,
  },
  words: { flex: 1 },
});
