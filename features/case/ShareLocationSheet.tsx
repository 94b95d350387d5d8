import { useState } from "react";
import { type EmergencyCase, placeText } from "@/domain/emergency";
import { contactsOf } from "@/domain/profile";
import { showAlert } from "@/platform/alert";
import { openWhatsApp, sendText } from "@/platform/links";
import { copyText } from "@/platform/share";
import { openTab } from "@/services/navigation";
import { useProfile } from "@/services/profile";
import { useUserId } from "@/stores/auth";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Field } from "@/widgets/kit/Field";
import { Grid } from "@/widgets/kit/Grid";
import { Row } from "@/widgets/kit/Row";
import { Sheet } from "@/widgets/kit/Sheet";
import { Spinner } from "@/widgets/kit/Spinner";
import { Text } from "@/widgets/kit/Text";
import { sendToAll } from "./sendToAll";
import { getShareMessage } from "./shareTexts";
import { pointText } from "./Tracking";

interface Props {
  record: EmergencyCase;
  visible: boolean;
  onClose: () => void;
}

/** Tells family where the emergency is, by WhatsApp or text message. */
export function ShareLocationSheet({ record, visible, onClose }: Props) {
  const userId = useUserId();
  const profile = useProfile(visible ? userId : undefined, "loading emergency contacts");
  const contacts = profile.data || profile.failed ? contactsOf(profile.data) : undefined;
  const [typed, setTyped] = useState("");
  const { location } = record;
  const message = getShareMessage(record);

  const whatsApp = async (phone: string) => void (message && (await openWhatsApp(phone, message)));
  const sms = async (phone: string) => void (message && (await sendText(phone, message)));

  const toTyped = (send: typeof sms) => () =>
    typed.trim().length < 10 ? showAlert("Invalid Number", "Please enter a valid phone number") : send(typed);

  const copy = async () => {
    const place = placeText(record);
    if (!place) return;
    try {
      await copyText(place);
      showAlert("Copied!", "Location copied to clipboard");
    } catch (error) {
      console.error("Clipboard error:", error);
      showAlert("Error", `This could not be copied. The location is ${place}`);
    }
  };

  return (
    <Sheet visible={visible} title="📤 Share My Location" onClose={onClose}>
      <Text kind="strong">👨‍👩‍👧‍👦 Emergency Contacts</Text>
      {contacts ? null : <Spinner />}
      {contacts?.map(({ name, relation, phone }) => (
        <Card key={phone + name}>
          <Row title={name} subtitle={[relation, phone].filter(Boolean).join(" • ")} />
          <Ways to={name} onWhatsApp={() => whatsApp(phone)} onSms={() => sms(phone)} />
        </Card>
      ))}
      {contacts?.length ? (
        <>
          <Button
            kind="good"
            title="💬 Send to All via WhatsApp"
            onPress={() => sendToAll(contacts, whatsApp)}
          />
          <Button title="📱 Send to All via SMS" onPress={() => sendToAll(contacts, sms)} />
        </>
      ) : null}
      {contacts?.length === 0 ? (
        <>
          <Text tone="dim">No emergency contacts saved</Text>
          <Button
            kind="outline"
            title="+ Add in Profile"
            onPress={() => {
              onClose();
              openTab("/main/profile?part=info");
            }}
          />
        </>
      ) : null}

      <Text kind="strong">📞 Send to Other Number</Text>
      <Field
        label="Phone number"
        hideLabel
        placeholder="Enter phone number"
        inputMode="tel"
        value={typed}
        onChange={setTyped}
      />
      <Ways to="this number" disabled={!typed} onWhatsApp={toTyped(whatsApp)} onSms={toTyped(sms)} />

      <Text kind="strong">📍 Location Being Shared</Text>
      {location ? <Text tone="dim">{location.address || pointText(location)}</Text> : null}
      <Button kind="outline" title="📋 Copy Map Link" onPress={copy} />
    </Sheet>
  );
}

interface WaysProps {
  to: string;
  disabled?: boolean;
  onWhatsApp: () => void;
  onSms: () => void;
}

const Ways = ({ to, disabled, onWhatsApp, onSms }: WaysProps) => (
  <Grid columns={2}>
    <Button
      kind="good"
      title="💬 WhatsApp"
      label={`WhatsApp to ${to}`}
      disabled={disabled}
      onPress={onWhatsApp}
    />
    <Button title="📱 SMS" label={`SMS to ${to}`} disabled={disabled} onPress={onSms} />
  </Grid>
);
