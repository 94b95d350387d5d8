/*
 * Takes a license number and papers from a provider and hands them in for review. The loaded
 * answer is the base for everything shown: the number falls back to it, and hold writes each
 * upload into it, so that the check and the cards see new papers without another load. Submitting
 * comes last and sends the number with a fixed document text, as the cards have reported the
 * papers before.
 */
import { useState } from "react";
import type { KycDocumentType, KycProviderType } from "@/domain/provider";
import { showAlert } from "@/platform/alert";
import { ask } from "@/platform/request";
import { useAnswer } from "@/services/load";
import { useWork } from "@/services/work";
import { Button } from "@/widgets/kit/Button";
import { Field } from "@/widgets/kit/Field";
import { Notice } from "@/widgets/kit/Notice";
import { Section } from "@/widgets/kit/Section";
import { Sheet } from "@/widgets/kit/Sheet";
import { Loaded } from "@/widgets/kit/States";
import { useCheck } from "@/widgets/kit/useCheck";
import { DocumentCard } from "./DocumentCard";
import { KYC_DOCUMENT_TYPES, KYC_NUMBERS, SUBMISSIONS } from "./kycDocuments";

interface Props {
  visible: boolean;
  onClose: () => void;
  /** The record's own id, not its account's. */
  providerId: string;
  providerType: KycProviderType;
  /** The papers were handed in. */
  onSuccess: () => void;
  /** The provider for whom the sheet loads its answers. */
  owner: string;
}

/** Where providers show who they are: a number, some papers, and their submission for review. */
export function KYCUploadModal({ visible, onClose, providerId, providerType, onSuccess, owner }: Props) {
  // The id is passed only while the sheet is visible and is null otherwise, so the parameters
  // change whenever it opens or closes.
  const documents = useAnswer(
    "GET /api/wellness/kyc/documents/:providerType/:providerId",
    { providerType, providerId: visible ? providerId : null },
    { doing: "fetching existing docs", owner },
  );
  // Undefined until the provider types something, which tells an untouched field from a cleared
  // one.
  const [typed, setTyped] = useState<string>();
  const [previews, setPreviews] = useState<Partial<Record<KycDocumentType, string>>>({});
  const { busy, send, isShown } = useWork();
  // Only null and undefined fall through, so a field cleared to "" stays empty instead of jumping
  // back to the stored number.
  const number = typed ?? documents.data?.license_number ?? "";
  const documentStatusOf = (wanted: KycDocumentType) =>
    documents.data?.documents.find(({ type }) => type === wanted)?.status;
  // An entry is false when there is nothing to say, otherwise the message to show. Spaces alone
  // are no number; the license counts as soon as it has a status, which hold gives it.
  const check = useCheck({
    number: !number.trim() && "Please enter your license/registration number",
    license: !documentStatusOf("license") && "Please upload your license document",
  });

  /** What was uploaded counts at once. */
  const hold = (type: KycDocumentType, preview: string | undefined) => {
    setPreviews((now) => ({ ...now, [type]: preview }));
    // The older entry of the same type is dropped before the new one is added, so uploading a
    // license again leaves one license, now pending. With nothing held yet, the list starts empty.
    documents.set((held) => ({
      ...held,
      documents: [
        ...(held?.documents ?? []).filter((document) => document.type !== type),
        { type, status: "pending" },
      ],
    }));
  };

  const submit = () =>
    check.passes() &&
    send(
      async () => {
        const body = { license_number: number, license_document: "document_already_uploaded" } as const;
        // If this request rejects, nothing below runs: no success alert, no reset and no
        // onSuccess, and the typed number stays for another try.
        await ask(SUBMISSIONS[providerType], { providerId, body });
        showAlert("Success", "KYC submitted successfully! Your documents are under review.");
        setPreviews({});
        // Back to undefined, not to "", so that the field follows the loaded number again.
        setTyped(undefined);
        onSuccess();
        // The request takes time, so whether to close is asked only now.
        if (isShown()) onClose();
      },
      "Failed to submit KYC",
      "KYC submission error:",
    );

  return (
    <Sheet
      visible={visible}
      title="KYC Verification"
      onClose={onClose}
      firm
      footer={
        <Button
          title="Submit for Verification"
          onPress={submit}
          busy={busy}
          // Until then nobody knows what was uploaded before.
          disabled={!documents.data}
        />
      }
    >
      <Field
        {...check.at("number")}
        {...KYC_NUMBERS[providerType]}
        required
        value={number}
        onChange={setTyped}
        autoCapitalize="characters"
      />
      <Section title="Upload Documents" subtitle="Supported formats: JPEG, PNG, PDF (Max 5MB)">
        <Loaded load={documents} failed="Your documents could not be loaded.">
          {() =>
            KYC_DOCUMENT_TYPES[providerType].map((document) => (
              <DocumentCard
                key={document.id}
                {...(document.required && check.at("license"))}
                document={document}
                provider={{ provider_id: providerId, provider_type: providerType }}
                status={documentStatusOf(document.id)}
                preview={previews[document.id]}
                onUploaded={(preview) => hold(document.id, preview)}
              />
            ))
          }
        </Loaded>
      </Section>
      <Notice
        icon="ℹ️"
        text="Your documents will be reviewed within 24-48 hours. You'll be notified once verification is complete."
      />
    </Sheet>
  );
}
