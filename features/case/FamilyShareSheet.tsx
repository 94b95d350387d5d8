import { useState } from "react";
import type { CaseShare } from "@/domain/api/hospitalCase";
import type { HospitalSupportCase } from "@/domain/emergency";
import { showAlert } from "@/platform/alert";
import { openWhatsApp } from "@/platform/links";
import { useWork } from "@/services/work";
import { Button } from "@/widgets/kit/Button";
import { Field } from "@/widgets/kit/Field";
import { PhoneField } from "@/widgets/kit/PhoneField";
import { Row } from "@/widgets/kit/Row";
import { Sheet } from "@/widgets/kit/Sheet";
import { Text } from "@/widgets/kit/Text";
import type { Relative } from "./calls";
import { type Access, accessMessage, quickMessage } from "./shareTexts";

interface Props {
  visible: boolean;
  onClose: () => void;
  support?: HospitalSupportCase;
  /** The patient's name, as the messages say it. */
  patient?: string;
  onCreate: (relative: Relative) => Promise<CaseShare>;
}

const nobody: Relative = { name: "", phone: "", relationship: "" };

/** Gives family members a code to follow the patient's way through the hospital. */
export function FamilyShareSheet({ visible, onClose, support, patient, onCreate }: Props) {
  const [relative, setRelative] = useState(nobody);
  const { busy, send } = useWork();
  const set = (key: keyof Relative) => (text: string) => setRelative({ ...relative, [key]: text });
  const ready = !!relative.name.trim() && relative.phone.length >= 10;

  const tell = (access: Access, phone: string) =>
    openWhatsApp(phone, accessMessage(access, patient, support));

  const generate = () =>
    send(async () => {
      const { shareCode: code, shareLink: link } = await onCreate(relative);
      const { name, phone } = relative;
      showAlert(
        "Access Created!",
        `Share code ${code} created for ${name}.\n\nWould you like to share via WhatsApp?`,
        [
          { text: "Later", style: "cancel" },
          { text: "Share on WhatsApp", onPress: () => tell({ code, link, name }, phone) },
        ],
      );
      setRelative((now) => (now === relative ? nobody : now));
    }, "Failed to share case. Please try again.");

  return (
    <Sheet visible={visible} title="👥 Share with Family" onClose={onClose}>
      <Text tone="dim">
        Share access with a family member so they can track updates and chat with your Yorva Zidezu Agent.
      </Text>
      <Field label="Name" placeholder="e.g., Meera Sharma" value={relative.name} onChange={set("name")} />
      <PhoneField
        label="Phone Number"
        placeholder="10-digit phone number"
        value={relative.phone}
        onChange={set("phone")}
      />
      <Field
        label="Relationship"
        placeholder="e.g., Brother, Sister, Parent"
        value={relative.relationship}
        onChange={set("relationship")}
      />
      <Button title="Generate Share Code" disabled={!ready} busy={busy} onPress={generate} />

      {support?.shared_with?.length ? <Text kind="strong">Currently Shared With</Text> : null}
      {support?.shared_with?.map(({ name, relationship, phone, share_code: code }) => (
        <Row
          key={code}
          title={name}
          subtitle={`${[relationship, phone].filter(Boolean).join(" • ")}\n${code}`}
          right={
            <Button
              kind="outline"
              title="📱"
              label={`Send the code to ${name} by WhatsApp`}
              onPress={() => tell({ code, name }, phone)}
            />
          }
        />
      ))}

      <Text kind="strong">Quick Share</Text>
      <Text tone="dim">Send pre-formatted message directly to WhatsApp</Text>
      <Button
        kind="good"
        title="💬 Share on WhatsApp"
        onPress={() => openWhatsApp(undefined, quickMessage(support))}
      />
    </Sheet>
  );
}
