/*
 * Loads the stored pages of a policy and shows one at a time, an image as a zoomable picture and a
 * PDF as a card with a download. An index into the loaded list drives the title, the two paging
 * buttons and the page drawn. While there is no page at that index, Loaded takes the place of the
 * page and reports on the request.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { InsurancePolicyAnalysis, PolicyDocumentPage } from "@/domain/insurance";
import { showAlert } from "@/platform/alert";
import { keepFile, saveFile, shareFile } from "@/platform/deviceFiles";
import { space } from "@/platform/theme";
import { useAnswer } from "@/services/load";
import { useWork } from "@/services/work";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Fact } from "@/widgets/kit/Fact";
import { Notice } from "@/widgets/kit/Notice";
import { Loaded } from "@/widgets/kit/States";
import { Viewer } from "@/widgets/kit/Viewer";
import { ZoomPicture } from "@/widgets/kit/ZoomPicture";

interface Props {
  userId: string;
  policy: InsurancePolicyAnalysis;
  onClose: () => void;
}

/** The stored paper, page by page. */
export function PolicyViewer({ userId, policy, onClose }: Props) {
  // Counted from zero, shown from one: with three pages, index 0 reads "(1/3)". Prev is disabled
  // at 0 and Next at 2, which keeps the index within the list.
  const [at, setAt] = useState(0);
  // The pages are asked for here with documents set, apart from the profile the screen already
  // has.
  const stored = useAnswer(
    "GET /api/customer/profile/:userId",
    { userId, query: { documents: true } },
    { take: "policyDocumentPages", doing: "loading document" },
  );
  // Before an answer, and after a failed one without data, the list is empty and page below is
  // undefined.
  const pages = stored.data ?? [];
  const page = pages[at];
  const several = pages.length > 1;
  // The key by page id gives each picture a fresh ZoomPicture, so no state inside it carries over
  // to the next page. Loaded's callback returns null because the pages are drawn outside it.
  return (
    <Viewer
      title={`📄 Policy Document${several ? ` (${at + 1}/${pages.length})` : ""}`}
      onClose={onClose}
      footer={
        <>
          {several ? (
            <>
              <Button kind="outline" title="← Prev" disabled={!at} onPress={() => setAt(at - 1)} />
              <Button
                kind="outline"
                title="Next →"
                disabled={at === pages.length - 1}
                onPress={() => setAt(at + 1)}
              />
            </>
          ) : null}
          <Button title="Close" onPress={onClose} />
        </>
      }
    >
      {page ? (
        page.isPdf || page.id.startsWith("pdf") ? (
          <PdfPage page={page} policy={policy} />
        ) : (
          <ZoomPicture
            key={page.id}
            uri={`data:image/jpeg;base64,${page.base64}`}
            alt={`Page ${at + 1} of your policy`}
          />
        )
      ) : (
        <Card>
          <Loaded
            load={stored}
            failed="Your document could not be loaded."
            empty={{ icon: "📄", title: "No document is stored" }}
          >
            {() => null}
          </Loaded>
        </Card>
      )}
    </Viewer>
  );
}

/**
 * Offers the file itself in place of a rendering, with facts from the policy to tell which paper
 * it is.
 */
function PdfPage({ page, policy }: { page: PolicyDocumentPage; policy: InsurancePolicyAnalysis }) {
  const { busy, run } = useWork();
  const download = () =>
    run(async () => {
      try {
        // The file must be written first, since sharing works on what saveFile returns. If
        // shareFile gives a falsy result, keepFile takes over the same file.
        const file = await saveFile("insurance-policy.pdf", "application/pdf", page.base64);
        if (!(await shareFile(file, "Insurance Policy Document"))) keepFile(file);
      } catch (error) {
        console.error("Download error:", error);
        showAlert("Error", "Could not download the document");
      }
    });
  return (
    <View style={styles.pdf}>
      <Card icon="📄" title="Insurance Policy Document" subtitle="PDF Document Uploaded">
        <Fact label="Provider:" value={policy.provider || "N/A"} />
        <Fact label="Policy No:" value={policy.policyNumber || "N/A"} />
        <Fact label="Type:" value={policy.policyType || "N/A"} />
        <Button kind="soft" title="⬇️ Download" busy={busy} onPress={download} />
      </Card>
      <Notice icon="💡" text="Use the AI Assistant below to ask questions about your policy" />
    </View>
  );
}

const styles = StyleSheet.create({ pdf: { gap: space.m, padding: space.l } });
