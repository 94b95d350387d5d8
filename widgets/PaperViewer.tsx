/*
 * Fetches one page of a record's file at a time and shows it as a zoomable picture, a sign for a
 * PDF, or a message. The page number drives the rest: changing it starts a request, the reply is
 * stored with the page it belongs to, and the view compares the two to decide what to show. A
 * failed request raises an alert and closes the viewer. `PdfPaper` is a card that mounts the
 * viewer when pressed and drops it on close.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { RecordFileReply } from "@/domain/healthRecord";
import { showAlert } from "@/platform/alert";
import { ask, detailOf, isUnsuccessful } from "@/platform/request";
import { space } from "@/platform/theme";
import { useUserId } from "@/stores/auth";
import { Button } from "./kit/Button";
import { Card } from "./kit/Card";
import { IconButton } from "./kit/IconButton";
import { Spinner } from "./kit/Spinner";
import { Text } from "./kit/Text";
import { Viewer } from "./kit/Viewer";
import { ZoomPicture } from "./kit/ZoomPicture";

interface Props {
  recordId: string;
  /** Gives the file itself to the person. */
  save?: { busy: boolean; onPress: (page: number) => void };
  onClose: () => void;
}

/** The paper of a health record as it was uploaded, page by page on the whole screen. */
export function PaperViewer({ recordId, save, onClose }: Props) {
  // The `!` is a precondition: somebody must be signed in, as the request carries this id.
  const userId = useUserId()!;
  const [page, setPage] = useState(1);
  // Keeps the page beside its file, so that a file is not shown under another page's number.
  const [loaded, setLoaded] = useState<{ page: number; file: RecordFileReply }>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: only another page is loaded anew
  useEffect(() => {
    // Belongs to this one run of the effect. The cleanup clears it when the page changes or the
    // viewer goes, so a late reply can neither replace a newer page nor close the viewer.
    let isWanted = true;
    ask("GET /api/health/records/:recordId/file", {
      recordId,
      query: { user_id: userId, page, drawn: true },
    }).then(
      (file) => isWanted && setLoaded({ page, file }),
      (error) => {
        if (!isWanted) return;
        if (isUnsuccessful(error))
          showAlert("Not Available", detailOf(error, "Original file not stored for this record"));
        else showAlert("Error", "Failed to load original file");
        onClose();
      },
    );
    return () => {
      isWanted = false;
    };
  }, [page]);

  // With page 1 loaded and page 2 asked for, the pages differ, `file` is undefined and the spinner
  // shows until the reply is in.
  const file = loaded?.page === page ? loaded.file : undefined;
  const type = file?.file_type ?? "image/jpeg";
  // Drops a data-URL head: `data:image/png;base64,AAAA` becomes `AAAA`. Without a comma `indexOf`
  // gives -1, the slice starts at 0 and the text stays whole.
  const data = file?.file_data.slice(file.file_data.indexOf(",") + 1);
  // Read from the last file loaded, whichever page that was, so the page buttons stay in place
  // while another page loads.
  const pages = loaded?.file.pages ?? 1;
  return (
    <Viewer
      title="Original Document"
      onClose={onClose}
      right={
        file && save ? (
          <IconButton
            icon="💾"
            label="Save"
            tone="onColor"
            busy={save.busy}
            onPress={() => save.onPress(page)}
          />
        ) : undefined
      }
      footer={
        pages > 1 ? (
          <>
            <IconButton
              icon="‹"
              label="Previous page"
              tone="onColor"
              disabled={page === 1}
              onPress={() => setPage(page - 1)}
            />
            <Text tone="onColor">{`Page ${page} of ${pages}`}</Text>
            <IconButton
              icon="›"
              label="Next page"
              tone="onColor"
              disabled={page === pages}
              onPress={() => setPage(page + 1)}
            />
          </>
        ) : null
      }
    >
      {!file ? (
        <View style={styles.middle}>
          <Spinner large tone="onColor" />
          <Text tone="onColor">Loading file...</Text>
        </View>
      ) : !data ? (
        <View style={styles.middle}>
          <Text tone="onColor">File not available</Text>
        </View>
      ) : type.includes("pdf") ? (
        // One that cannot be drawn
        <View style={styles.middle}>
          <Text style={styles.sign}>📄</Text>
          <Text kind="lead" tone="onColor">
            PDF Document
          </Text>
          {save ? (
            <Button title="Download & View" busy={save.busy} onPress={() => save.onPress(page)} />
          ) : null}
        </View>
      ) : (
        <ZoomPicture key={page} uri={`data:${type};base64,${data}`} alt={`Page ${page}`} />
      )}
    </Viewer>
  );
}

/** Stands for a PDF above what was read of it, as a `PaperPicture` does for a photo. */
export function PdfPaper({ title, ...viewer }: Omit<Props, "onClose"> & { title: string }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Card icon="📄" title={title} subtitle="Open it large" onPress={() => setOpen(true)} />
      {isOpen ? <PaperViewer {...viewer} onClose={() => setOpen(false)} /> : null}
    </>
  );
}

const styles = StyleSheet.create({
  middle: { alignItems: "center", gap: space.m, padding: space.l },
  sign: { fontSize: 64, lineHeight: 80 },
});
