/*
 * Leads from camera permission through taking or picking a picture to its review and the finished
 * analysis. Which step shows follows from three pieces of state alone, and the steps only report
 * back through callbacks.
 */
import { useEffect, useState } from "react";
import type { FaceAnalysis } from "@/domain/screening";
import { askForLiveCamera } from "@/platform/LiveCamera";
import { photoToRead } from "@/services/photoToRead";
import { Button } from "@/widgets/kit/Button";
import { Hero } from "@/widgets/kit/Hero";
import { Screen } from "@/widgets/kit/Screen";
import { Loading } from "@/widgets/kit/States";
import { CameraStep } from "./CameraStep";
import { FreshResult } from "./FreshResult";
import { ReviewStep } from "./ReviewStep";

/** A picture of one's face, taken or picked, and what it shows. */
export function FaceScanScreen() {
  // Undefined while the question is open, which shows the loading state; false offers the
  // permission button and the upload.
  const [isAllowed, setAllowed] = useState<boolean>();
  const [picture, setPicture] = useState<string>();
  const [analysis, setAnalysis] = useState<FaceAnalysis>();

  const requestPermissions = () => askForLiveCamera().then(setAllowed);
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once, when the screen opens
  useEffect(() => void requestPermissions(), []);

  // A cancelled pick gives no picture and leaves the current step as it is.
  const pickImage = async () => {
    const picked = await photoToRead({ edit: "square" });
    if (picked) setPicture(picked);
  };
  // Clears both, since a remaining analysis or picture would keep its step on screen. The
  // permission stays, so the camera returns without asking again.
  const resetScan = () => {
    setPicture(undefined);
    setAnalysis(undefined);
  };

  // The order matters: the picture is still set once its analysis arrives, so the analysis has to
  // be tested first.
  if (analysis) return <FreshResult analysis={analysis} onAgain={resetScan} />;
  if (picture) return <ReviewStep picture={picture} onAnalysis={setAnalysis} onRetake={resetScan} />;
  // A camera that fails counts as not allowed, which leads to the page where a photo can still be
  // uploaded.
  if (isAllowed)
    return <CameraStep onPicture={setPicture} onGallery={pickImage} onFailed={() => setAllowed(false)} />;
  return (
    <Screen title="Face Zidezu Scan">
      {isAllowed === undefined ? (
        <Loading />
      ) : (
        <>
          <Hero
            icon="📷"
            title="Camera Permission Required"
            text="Please grant camera permission to use the face scan feature."
          />
          <Button title="Grant Permission" onPress={requestPermissions} />
          <Button kind="plain" title="Or Upload Photo" onPress={pickImage} />
        </>
      )}
    </Screen>
  );
}
