/*
 * Shows one KYC document of a provider and lets it be uploaded or replaced, by camera or from a
 * file. Both buttons run the same upload with a different picker; the paper is sent first, and
 * then the parent is told through onUploaded. Status and preview come in as props, so the card
 * changes its badge and picture when the parent passes new ones.
 */
import { Image, StyleSheet, View } from "react-native";
import type { KycDocument, KycUpload } from "@/domain/provider";
import { showAlert } from "@/platform/alert";
import { ask } from "@/platform/request";
import { color, radius, space } from "@/platform/theme";
import { useWork } from "@/services/work";
import { Badge } from "@/widgets/kit/Badge";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Glyph } from "@/widgets/kit/Glyph";
import { Grid } from "@/widgets/kit/Grid";
import { Hint } from "@/widgets/kit/Hint";
import { Label } from "@/widgets/kit/Label";
import type { Check } from "@/widgets/kit/useCheck";
import type { KycDocumentKind } from "./kycDocuments";
import { choosePaper, type Paper, takePaper } from "./papers";

/**
 * Partial makes ref and error optional, so the card also works where no check is attached.
 */
interface Props extends Partial<ReturnType<Check<string>["at"]>> {
  document: KycDocumentKind;
  provider: Pick<KycUpload, "provider_id" | "provider_type">;
  /** None while nothing was uploaded. */
  status: KycDocument["status"] | undefined;
  /** The picture that was uploaded just now, as a data address. */
  preview: string | undefined;
  onUploaded: (preview: string | undefined) => void;
}

/** One paper of a provider: whether it is there, and the two ways in which it comes. */
export function DocumentCard({ ref, error, document, provider, status, preview, onUploaded }: Props) {
  const { id, label, icon, required } = document;
  const { busy, send } = useWork();

  // The picker is awaited before send begins, so send covers the request alone. No paper ends it
  // quietly, with nothing sent and the parent not told.
  const upload = async (pick: () => Promise<Paper | undefined>) => {
    const paper = await pick();
    if (!paper) return;
    const body = {
      ...provider,
      document_type: id,
      document_name: label,
      file_data: paper.data,
      file_type: paper.type,
    };
    await send(
      async () => {
        // Has to come first: if the request throws, neither the callback nor the success message
        // runs, and the earlier preview stays.
        await ask("POST /api/wellness/kyc/upload-document", { body });
        // An image of type image/png with data "AAAA" becomes "data:image/png;base64,AAAA". Other
        // types, such as a PDF, report undefined, which still tells the parent of the upload but
        // gives it no picture to show.
        onUploaded(paper.type.startsWith("image/") ? `data:${paper.type};base64,${paper.data}` : undefined);
        showAlert("Success", `${label} uploaded successfully!`);
      },
      "Failed to upload document",
      "Upload error:",
    );
  };

  // Any status at all brings the dashed border and the "Replace" titles, even one that has no
  // badge below.
  const look = [styles.button, status && styles.uploaded];
  return (
    <View ref={ref}>
      <Card>
        <View style={styles.head}>
          <Glyph icon={icon} />
          <View style={styles.words}>
            <Label text={label} required={required} />
            {status === "pending" ? <Badge text="⏳ Uploaded" tone="care" /> : null}
            {status === "verified" ? <Badge text="✓ Verified" tone="good" /> : null}
          </View>
        </View>
        {preview ? (
          <Image
            source={{ uri: preview }}
            accessible
            aria-label={label}
            resizeMode="contain"
            style={styles.preview}
          />
        ) : null}
        <Grid columns={2}>
          <Button
            kind="outline"
            busy={busy}
            style={look}
            title={status ? "📷 Replace Image" : "📷 Take Photo"}
            onPress={() => upload(takePaper)}
          />
          <Button
            kind="outline"
            busy={busy}
            style={look}
            title={status ? "📄 Replace File" : "📄 Upload File"}
            onPress={() => upload(choosePaper)}
          />
        </Grid>
        <Hint error={error} />
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "center", gap: space.m },
  words: { flex: 1, gap: space.xs },
  preview: { width: "100%", height: 120, borderRadius: radius.small },
  // As high as the other one, whose words may need two lines.
  button: { flexGrow: 1 },
  uploaded: { borderStyle: "dashed", borderColor: color.good },
});
