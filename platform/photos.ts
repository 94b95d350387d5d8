import * as Picker from "expo-image-picker";
import { takenPhoto } from "./takenPhoto";

export interface Photo {
  /** The picture itself as a data address: it can be shown, stored and sent as it is. */
  uri: string;
  /** The kind of picture, such as "image/jpeg". */
  type: string;
  /** Bytes. */
  size: number;
}

export interface PhotoOptions {
  /** Take a new picture instead of choosing one from the library. */
  camera?: boolean;
  /** Let the person cut the picture first, where the device can; "square": as a face is shown. */
  edit?: boolean | "square";
}

/** Asks the person; `false` when they refuse. */
export const askForCamera = async () => (await Picker.requestCameraPermissionsAsync()).granted;

/** One picture as it can be sent: `null` when the person changes their mind. Fails with a sentence to show them. */
export async function pickPhoto({ camera, edit }: PhotoOptions = {}): Promise<Photo | null> {
  if (camera && !(await askForCamera()))
    throw new Error("Please allow the camera in your phone's settings to take a picture.");
  const open = camera ? Picker.launchCameraAsync : Picker.launchImageLibraryAsync;
  const picked = await open({
    mediaTypes: ["images"],
    allowsEditing: !!edit,
    aspect: edit === "square" ? [1, 1] : undefined,
  });
  return (await photosOf(picked))[0] ?? null;
}

/** Several pictures from the library, in the order in which they were chosen. */
export const pickPhotos = async (): Promise<Photo[]> =>
  photosOf(
    await Picker.launchImageLibraryAsync({
      mediaTypes: ["images"],
      allowsMultipleSelection: true,
      orderedSelection: true,
    }),
  );

async function photosOf({ assets }: Picker.ImagePickerResult) {
  const photos: Photo[] = [];
  // One after the other: twenty large pictures at once are more than a small phone can hold.
  for (const picked of assets ?? []) photos.push(await takenPhoto(picked));
  return photos;
}
