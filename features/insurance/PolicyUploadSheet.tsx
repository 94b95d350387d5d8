/*
 * Draws the stages of a policy upload, from choosing pages to the facts that were read. The step
 * held by usePolicyUpload selects both the body and the footer, and the buttons call back into
 * that hook, which moves the step on. Only the insurer's name being typed is kept here, so closing
 * the sheet loses that text but not the upload.
 */
import { useState } from "react";
import { hasPdf } from "@/services/documentPages";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Field } from "@/widgets/kit/Field";
import { Hero } from "@/widgets/kit/Hero";
import { Notice } from "@/widgets/kit/Notice";
import { Pages } from "@/widgets/kit/Pages";
import { Paragraphs } from "@/widgets/kit/Paragraphs";
import { Sheet } from "@/widgets/kit/Sheet";
import { Text } from "@/widgets/kit/Text";
import { Working } from "@/widgets/kit/Working";
import { UploadWays } from "@/widgets/UploadWays";
import { PolicyFacts } from "./PolicyFacts";
import type { PolicyUpload } from "./usePolicyUpload";

interface Props {
  upload: PolicyUpload;
  onClose: () => void;
}

/** From the paper of a policy to what was read from it. */
export function PolicyUploadSheet({ upload, onClose }: Props) {
  const { step, pages, progress, message, policy } = upload;
  // The stored insurer is only the starting value. If it is confirmed unchanged, the hook's save
  // sees the same provider and can fall back on the stored policy number when none was read.
  const [insurer, setInsurer] = useState(upload.stored?.provider ?? "");
  // A lookup by step: each step needs an entry, and null leaves the footer empty where there is
  // nothing to confirm. The name is trimmed before it is handed on, because save compares it
  // exactly with the stored one: " Acme " would not equal "Acme".
  const footer = {
    select: null,
    preview: (
      <>
        <Button title="Verify & Upload" onPress={upload.handleValidateAndUpload} />
        <Button kind="plain" title="Cancel" onPress={upload.startAnew} />
      </>
    ),
    validating: null,
    naming: (
      <Button title="Continue" disabled={!insurer.trim()} onPress={() => upload.handleName(insurer.trim())} />
    ),
    success: <Button title="Done" onPress={onClose} />,
    error: <Button title="Try Again" onPress={upload.tryAgain} />,
  }[step];
  // The arrows around handlePickImage keep a callback's argument from being taken for its camera
  // flag. Adding pages is not offered once a PDF is among them. Progress is held in percent and
  // passed on as a fraction, so 85 becomes 0.85.
  return (
    <Sheet firm title="📤 Upload Policy Document" step={step} onClose={onClose} footer={footer}>
      {step === "select" ? (
        <>
          <Text tone="dim">Choose how you want to upload your insurance policy document</Text>
          <UploadWays
            photos="Choose multiple pages from gallery"
            onPdf={upload.handlePickPDF}
            onPhotos={() => upload.handlePickImage()}
            onCamera={() => upload.handlePickImage(true)}
          />
          <Notice
            tone="care"
            icon="⚠️"
            text="Only valid insurance policy documents will be accepted. Please ensure:"
            lines={["Clear and readable images", "All pages are included", "Document shows policy details"]}
          />
        </>
      ) : null}
      {step === "preview" ? (
        <>
          <Text kind="lead">{`📋 Review Uploaded Pages (${pages.length})`}</Text>
          <Text tone="dim">Make sure all pages are clear and readable</Text>
          <Pages
            pages={pages}
            onRemove={upload.handleRemovePage}
            onAdd={hasPdf(pages) ? undefined : () => upload.handlePickImage()}
          />
        </>
      ) : null}
      {step === "validating" ? <Working text={message} value={progress / 100} /> : null}
      {step === "naming" ? (
        <>
          <Text>The name of the insurer could not be read. Please give it as it stands on this policy.</Text>
          <Field label="Insurance Provider" maxLength={200} value={insurer} onChange={setInsurer} />
        </>
      ) : null}
      {step === "success" && policy ? (
        <>
          <Hero icon="✅" title="Document Verified!" text={message} />
          <Card title={policy.provider}>
            <PolicyFacts policy={policy} />
          </Card>
          <Notice
            tone="care"
            icon="👀"
            text="Please compare this with your paper: a number can be read wrong. If something is, upload a clearer picture."
          />
        </>
      ) : null}
      {step === "error" ? (
        <>
          <Hero icon="❌" title="Verification Failed" />
          <Paragraphs text={message} />
        </>
      ) : null}
    </Sheet>
  );
}
