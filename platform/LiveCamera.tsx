import { CameraView } from "expo-camera";
import { type RefObject, useImperativeHandle, useRef } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { askForCamera, type Photo } from "./photos";
import { takenPhoto } from "./takenPhoto";

export interface Shutter {
  takePicture(): Promise<Photo>;
}

interface Props {
  shutter: RefObject<Shutter | null>;
  facing: "front" | "back";
  /** Pictures can be taken from now on. */
  onReady: () => void;
  /** There is no picture to show: another app may hold the camera. */
  onFailed: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Asks the person; `false` when they refuse. */
export const askForLiveCamera = askForCamera;

/** What the camera sees just now. */
export function LiveCamera({ shutter, facing, onReady, onFailed, style }: Props) {
  const camera = useRef<CameraView>(null);
  useImperativeHandle(shutter, () => ({
    takePicture: async () => takenPhoto(await camera.current!.takePictureAsync({ quality: 0.7 })),
  }));
  return (
    <CameraView ref={camera} facing={facing} onCameraReady={onReady} onMountError={onFailed} style={style} />
  );
}
