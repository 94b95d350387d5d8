/*
 * Fetches the uploaded file one page at a time and shows it, a picture in a zoomable view and a
 * PDF as a button that starts the download. The page number drives everything: a change starts a
 * request, and a loaded file counts only while its page is the current one. Until then a spinner
 * stands in its place. A failed request is told and closes the viewer.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { HealthRecord, RecordFileReply } from "@/domain/healthRecord";
import { showAlert } from "@/platform/alert";
import { ask, detailOf, isUnsuccessful } from "@/platform/request";
import { space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { IconButton } from "@/widgets/kit/IconButton";
import { Spinner } from "@/widgets/kit/Spinner";
import { Text } from "@/widgets/kit/Text";
import { Viewer } from "@/widgets/kit/Viewer";
import { ZoomPicture } from "@/widgets/kit/ZoomPicture";
import type { ReportActions } from "./useReport";

interface Props {
  userId: string;
  record: HealthRecord;
  report: ReportActions;
  onClose: () => void;
}

/** The paper as it was uploaded, page by page on the whole screen. */
export function FileViewer({ userId, record, report, onClose }: Props) {
  // Counted from 1, both in the request and in the footer.
  const [page, setPage] = useState(1);
  // The file is kept with the page it was asked for, so it can't be shown under another number.
  const [loaded, setLoaded] = useState<{ page: number; file: RecordFileReply }>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: only another page is loaded anew
  useEffect(() => {
    // Each run of the effect has its own flag, which the cleanup turns off on a change of page or
    // when the viewer goes. Whoever steps from page 1 to 2 before page 1 has arrived gets page 2,
    // and the late answer is dropped.
    let isWanted = true;
    ask("GET /api/health/records/:recordId/file", {
      recordId: record._id,
      query: { user_id: userId, page },
    }).then(
      (file) => isWanted && setLoaded({ page, file }),
      (error) => {
        // Without this, a late failure of a page already left would close the viewer over the page
        // now shown.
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

  // Right after the step from page 1 to 2, `loaded` still holds page 1. The numbers differ, so
  // there is no file and the spinner shows.
  const file = loaded?.page === page ? loaded.file : undefined;
  const type = file?.file_type ?? "image/jpeg";
  // Cuts off the head of a data URL: "data:image/png;base64,AAAA" becomes "AAAA". Without a comma
  // `indexOf` gives -1, so the slice starts at 0 and keeps everything. An empty result is shown as
  // "File not available".
  const data = file?.file_data.slice(file.file_data.indexOf(",") + 1);
  // Taken from the last loaded page even when that is not the current one, so the footer stays
  // while the next page loads. Before the first answer it is 1, which hides the footer.
  const pages = loaded?.file.pages ?? 1;
  const save = () => report.handleDownloadOriginal(record, page);
  // `report` also does other work; only saving the original makes these buttons busy.
  const saving = report.busy === "original";
  return (
    <Viewer
      firm
      title="Original Document"
      onClose={onClose}
      right={
        file ? <IconButton icon="💾" label="Save" tone="onColor" busy={saving} onPress={save} /> : undefined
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
        <View style={styles.middle}>
          <Text style={styles.sign}>📄</Text>
          <Text kind="lead" tone="onColor">
            PDF Document
          </Text>
          <Button title="Download & View" busy={saving} onPress={save} />
        </View>
      ) : (
        <ZoomPicture key={page} uri={`data:${type};base64,${data}`} alt={`Page ${page}`} />
      )}
    </Viewer>
  );
}

const styles = StyleSheet.create({
  middle: { alignItems: "center", gap: space.m, padding: space.l },
  sign: { fontSize: 64, lineHeight: 80 },
});
