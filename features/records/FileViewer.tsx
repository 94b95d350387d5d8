import { useEffect, useState } from "react";
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import type { HealthRecord, RecordFileReply } from "@/domain/healthRecord";
import { showAlert } from "@/platform/alert";
import { ask, detailOf, isUnsuccessful } from "@/platform/request";
import { space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { IconButton } from "@/widgets/kit/IconButton";
import { Overlay } from "@/widgets/kit/Overlay";
import { Spinner } from "@/widgets/kit/Spinner";
import { Text } from "@/widgets/kit/Text";
import type { ReportActions } from "./useReport";

interface Props {
  userId: string;
  record: HealthRecord;
  report: ReportActions;
  onClose: () => void;
}

/** The paper as it was uploaded, page by page on the whole screen. */
export function FileViewer({ userId, record, report, onClose }: Props) {
  const [page, setPage] = useState(1);
  const [loaded, setLoaded] = useState<{ page: number; file: RecordFileReply }>();
  const { width, height } = useWindowDimensions();

  // biome-ignore lint/correctness/useExhaustiveDependencies: only another page is loaded anew
  useEffect(() => {
    let isWanted = true;
    ask("GET /api/health/records/:recordId/file", {
      recordId: record._id,
      query: { user_id: userId, page },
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

  const file = loaded?.page === page ? loaded.file : undefined;
  const type = file?.file_type ?? "image/jpeg";
  const data = file?.file_data.slice(file.file_data.indexOf(",") + 1);
  const pages = loaded?.file.pages ?? 1;
  const save = () => report.handleDownloadOriginal(record, page);
  const saving = report.busy === "original";
  return (
    <Overlay visible label="Original Document" animationType="fade" onRequestClose={() => {}}>
      <View style={styles.viewer}>
        <View style={styles.bar}>
          <IconButton icon="✕" label="Close" tone="onColor" onPress={onClose} />
          <Text kind="lead" tone="onColor" center style={styles.title}>
            Original Document
          </Text>
          {file ? (
            <IconButton icon="💾" label="Save" tone="onColor" busy={saving} onPress={save} />
          ) : (
            <View style={styles.noButton} />
          )}
        </View>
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
          <ScrollView
            minimumZoomScale={1}
            maximumZoomScale={3}
            style={styles.fill}
            contentContainerStyle={styles.middle}
          >
            <Image
              source={{ uri: `data:${type};base64,${data}` }}
              alt={`Page ${page}`}
              resizeMode="contain"
              style={{ width: width - 32, height: height * 0.7 }}
            />
          </ScrollView>
        )}
        {pages > 1 ? (
          <View style={styles.bar}>
            <IconButton
              icon="‹"
              label="Previous page"
              tone="onColor"
              disabled={page === 1}
              onPress={() => setPage(page - 1)}
            />
            <Text tone="onColor" center style={styles.title}>{`Page ${page} of ${pages}`}</Text>
            <IconButton
              icon="›"
              label="Next page"
              tone="onColor"
              disabled={page === pages}
              onPress={() => setPage(page + 1)}
            />
          </View>
        ) : null}
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  viewer: { flex: 1, backgroundColor: "black" },
  bar: { flexDirection: "row", alignItems: "center", padding: space.s },
  title: { flex: 1 },
  noButton: { width: 48 },
  fill: { flex: 1 },
  middle: { flexGrow: 1, alignItems: "center", justifyContent: "center", gap: space.m, padding: space.l },
  sign: { fontSize: 64, lineHeight: 80 },
});
