import { type ComponentProps, type CSSProperties, useEffect, useImperativeHandle, useRef } from "react";
import { StyleSheet } from "react-native";
import { drawnPhoto } from "./drawnPhoto";
import type { LiveCamera as PhoneCamera } from "./LiveCamera";

type Facing = ComponentProps<typeof PhoneCamera>["facing"];

const open = (facing: Facing) =>
  navigator.mediaDevices.getUserMedia({
    video: { facingMode: facing === "front" ? "user" : "environment", width: { ideal: 1280 } },
  });

const release = (stream: MediaStream) => {
  for (const track of stream.getTracks()) track.stop();
};

/** The browser asks the person; over plain http to another machine it has no camera at all. */
export const askForLiveCamera = async () => {
  try {
    release(await open("front"));
    return true;
  } catch {
    return false;
  }
};

/** The same promise as on phones. */
export function LiveCamera({
  shutter,
  facing,
  onReady,
  onFailed,
  style,
}: ComponentProps<typeof PhoneCamera>) {
  const video = useRef<HTMLVideoElement>(null);
  const failed = useRef(onFailed);
  failed.current = onFailed;

  useEffect(() => {
    let isOver = false;
    let stream: MediaStream | undefined;
    open(facing).then(
      (opened) => {
        if (isOver) return release(opened);
        stream = opened;
        video.current!.srcObject = opened;
      },
      () => isOver || failed.current(),
    );
    return () => {
      isOver = true;
      if (stream) release(stream);
    };
  }, [facing]);

  useImperativeHandle(shutter, () => ({
    async takePicture() {
      const seen = video.current!;
      return drawnPhoto(seen, seen.videoWidth, seen.videoHeight);
    },
  }));

  return (
    <video
      ref={video}
      autoPlay
      muted
      playsInline
      onPlaying={onReady}
      style={{
        objectFit: "cover",
        // People know their own face from mirrors.
        ...(facing === "front" && { transform: "scaleX(-1)" }),
        ...(StyleSheet.flatten(style) as CSSProperties),
      }}
    />
  );
}
