import { useState } from "react";
import type { InsurancePolicyAnalysis, PolicyDocumentPage } from "@/domain/insurance";
import { showAlert } from "@/platform/alert";
import { ask, call, isRefusal } from "@/platform/request";
import { addPhotoPages, base64Of, type DocumentPage, hasPdf, pickPdfPage } from "@/services/documentPages";
import { changeProfile } from "@/services/profile";
import { useWork } from "@/services/work";
import { incomplete, NO_POLICY, troubleOf } from "./texts";

type Step = "select" | "preview" | "validating" | "naming" | "success" | "error";

interface State {
  step: Step;
  /** Those that are being prepared; the stored policy has its own. */
  pages: DocumentPage[];
  /** Percent. */
  progress: number;
  message: string;
  /** What was read. */
  policy?: InsurancePolicyAnalysis;
  documentUrl?: string;
  /** The same pages will be refused again. */
  refused?: boolean;
}

const start: State = { step: "select", pages: [], progress: 0, message: "" };

const asStored = (page: DocumentPage, i: number): PolicyDocumentPage => ({
  id: page.id,
  base64: base64Of(page),
  uri: "",
  pageNumber: i + 1,
  isPdf: page.isPdf || undefined,
});

/** How far a new policy has come. It goes on while its sheet is closed, and the next opening shows what became of it. */
export function usePolicyUpload(
  userId: string,
  stored: InsurancePolicyAnalysis | undefined,
  onSaved: () => void,
) {
  const [upload, setUpload] = useState(start);
  const { pages, step, policy, documentUrl } = upload;
  const { run } = useWork();
  const change = (changes: Partial<State>) => setUpload((now) => ({ ...now, ...changes }));
  const preview = (chosen?: DocumentPage[]) => chosen && change({ pages: chosen, step: "preview" });
  const refuse = (message: string, refused = true) => change({ step: "error", message, refused });

  const verify = async () => {
    change({ step: "validating", progress: 20, message: "🔍 Analyzing document..." });
    const isPdf = hasPdf(pages);
    const sent = pages.map((page, i) => ({
      base64: base64Of(page),
      pageNumber: i + 1,
      isPdf: !!page.isPdf,
    }));
    const body = { userId, pages: sent, isPdf };
    const check = await call("POST /api/insurance/validate-document", {
      body: { ...body, totalPages: pages.length },
    });
    if (!check?.isValidInsuranceDocument) return refuse(check?.message || NO_POLICY);
    if (check.missingPages) return refuse(incomplete(check.missingPagesMessage));

    change({ progress: 85, message: "🤖 Extracting policy information..." });
    const { analysis, documentUrl } = await ask("POST /api/insurance/analyze-document", {
      body: { ...body, documentData: sent[0]!.base64, fileType: isPdf ? "pdf" : "image" },
    });
    // An insurer's name is often only drawn.
    if (analysis.provider) await save(analysis, documentUrl);
    else change({ step: "naming", policy: analysis, documentUrl });
  };

  const save = async (read: InsurancePolicyAnalysis, documentUrl?: string) => {
    change({ progress: 100 });
    // Another insurer's policy has another number.
    const known = read.provider === stored?.provider ? stored.policyNumber : undefined;
    const analysis = { ...read, policyNumber: read.policyNumber ?? known };
    await changeProfile(userId, () => ({
      insuranceProvider: analysis.provider,
      insurancePolicy: analysis.policyNumber ?? null,
      insuranceAnalysis: analysis,
      policyDocumentUrl: documentUrl,
      policyDocumentPages: pages.map(asStored),
    }));
    change({
      step: "success",
      message: "✅ Policy document verified and analyzed successfully!",
      policy: analysis,
    });
    onSaved();
  };

  const handled = (work: () => Promise<unknown>) =>
    run(async () => {
      try {
        await work();
      } catch (error) {
        console.error("Error validating document:", error);
        refuse(troubleOf(error), isRefusal(error));
      }
    });

  return {
    ...upload,
    stored,
    /** Begins anew, unless a policy is being read. */
    handleStartUpload: () => {
      if (step !== "validating" && step !== "naming") setUpload(start);
    },
    startAnew: () => setUpload(start),
    handlePickPDF: async () => preview(await pickPdfPage("Failed to pick PDF. Please try again.")),
    handlePickImage: async (camera = false) =>
      preview(
        await addPhotoPages(pages, {
          camera,
          refused: "Camera permission is required to take photos",
          trouble: "Failed to pick image. Please try again.",
        }),
      ),
    handleRemovePage: (id: string) => change({ pages: pages.filter((page) => page.id !== id) }),
    handleValidateAndUpload: () =>
      pages.length
        ? handled(verify)
        : showAlert("Error", "Please upload at least one page of your insurance document"),
    /** Tells the insurer that could not be read. */
    handleName: (provider: string) =>
      handled(() => {
        change({ step: "validating", progress: 85, message: "🤖 Extracting policy information..." });
        return save({ ...policy, provider }, documentUrl);
      }),
    /** Back to the pages: one that is missing can be added, and one that is blurred taken again. Not so with a PDF. */
    tryAgain: () => (upload.refused && hasPdf(pages) ? setUpload(start) : change({ step: "preview" })),
  };
}

export type PolicyUpload = ReturnType<typeof usePolicyUpload>;
