/*
 * Shows a live camera preview with an oval to aim at, and hands a captured picture to its parent
 * as bare Base64. The camera fills the shutter ref and reports when it is ready; until then, and
 * while a capture is running, the round button is disabled. Picking from the gallery and a camera
 * that fails are passed up, since the parent decides which step is shown.
 */
import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { showAlert } from "@/platform/alert";
import { LiveCamera, type Shutter } from "@/platform/LiveCamera";
import { color, radius, space } from "@/platform/theme";
import { useWork } from "@/services/work";
import { IconButton } from "@/widgets/kit/IconButton";
import { Notice } from "@/widgets/kit/Notice";
import { Press } from "@/widgets/kit/Press";
import { Screen } from "@/widgets/kit/Screen";
import { Text } from "@/widgets/kit/Text";

const TIPS = [
  "Good lighting on your face",
  "Remove glasses if possible",
  "Face the camera directly",
  "Keep a neutral expression",
];

interface Props {
  /** Hears the picture as Base64. */
  onPicture: (picture: string) => void;
  /**
   * Leads to the parent's own picker, whose picture does not come back through onPicture.
   */
  onGallery: () => void;
  /** The camera shows nothing. */
  onFailed: () => void;
}

/** The person sees themselves, and takes a picture. */
export function CameraStep({ onPicture, onGallery, onFailed }: Props) {
  // Given to LiveCamera below; takePicture is called through it, so it must be set before the
  // first capture.
  const shutter = useRef<Shutter>(null);
  const [facing, setFacing] = useState<"front" | "back">("front");
  // Keeps the capture button disabled until the camera has called onReady, which is what makes the
  // unchecked shutter.current below acceptable.
  const [isReady, setReady] = useState(false);
  const { busy, run } = useWork();

  // Runs through useWork so that busy covers the whole capture and a second press cannot start
  // another one meanwhile.
  const takePicture = () =>
    run(async () => {
      try {
        const { uri } = await shutter.current!.takePicture();
        // Drops a data URI's prefix: "data:image/jpeg;base64,AAAA" becomes "AAAA". Without a comma
        // indexOf gives -1, the cut starts at 0 and the whole string is passed on.
        onPicture(uri.slice(uri.indexOf(",") + 1));
      } catch (error) {
        console.error("Error taking picture:", error);
        showAlert("Error", "Failed to capture image");
      }
    });

  // The empty view in the footer is as wide as the gallery button, which keeps the capture button
  // in the middle. The guide lies over the camera and lets touches through.
  return (
    <Screen
      title="Face Zidezu Scan"
      right={
        <IconButton
          icon="🔄"
          label="Switch camera"
          onPress={() => setFacing(facing === "front" ? "back" : "front")}
          flush="right"
        />
      }
      footer={
        <View style={styles.controls}>
          <View style={styles.side} />
          <Press
            label="Take picture"
            disabled={!isReady || busy}
            aria-busy={busy}
            onPress={takePicture}
            style={styles.capture}
          >
            <View style={styles.button} />
          </Press>
          <Press onPress={onGallery} style={styles.side}>
            <Text center aria-hidden>
              🖼️
            </Text>
            <Text kind="label" tone="action" center>
              Gallery
            </Text>
          </Press>
        </View>
      }
    >
      <View style={styles.preview}>
        <LiveCamera
          shutter={shutter}
          facing={facing}
          onReady={() => setReady(true)}
          onFailed={onFailed}
          style={styles.camera}
        />
        <View pointerEvents="none" style={styles.guide}>
          <View style={styles.oval} />
          <Text tone="onColor" center style={styles.words}>
            Position your face within the oval
          </Text>
        </View>
      </View>
      <Notice title="Tips for best results:" lines={TIPS} />
    </Screen>
  );
}

/**
 * The border of 3 and the padding of 4 on each side leave a disk of 58 inside the 72 wide capture
 * button. The preview clips its content, so the camera picture follows the rounded corners.
 */
const styles = StyleSheet.create({
  preview: {
    width: "100%",
    aspectRatio: 3 / 4,
    maxHeight: 560,
    overflow: "hidden",
    borderRadius: radius.card,
    backgroundColor: color.ink,
  },
  camera: { width: "100%", height: "100%" },
  guide: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
  oval: {
    height: "76%",
    aspectRatio: 7 / 9,
    borderRadius: "50%",
    borderWidth: 3,
    borderStyle: "dashed",
    borderColor: color.card,
  },
  words: {
    position: "absolute",
    bottom: space.m,
    maxWidth: "90%",
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.small,
    backgroundColor: color.backdrop,
  },
  controls: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  side: { width: 80 },
  capture: {
    width: 72,
    height: 72,
    padding: 4,
    borderRadius: radius.round,
    borderWidth: 3,
    borderColor: color.action,
  },
  button: { flex: 1, borderRadius: radius.round, backgroundColor: color.action },
});
