import * as Picker from "expo-image-picker";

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
  /** Let the person cut the picture first, where the device can. */
  edit?: boolean;
}

/** One picture as it can be sent: `null` when the person changes their mind. Fails with a sentence to show them. */
export async function pickPhoto({ camera, edit }: PhotoOptions = {}): Promise<Photo | null> {
  if (camera && !(await Picker.requestCameraPermissionsAsync()).granted)
    throw new Error("Please allow the camera in your phone's settings to take a picture.");
  const open = camera ? Picker.launchCameraAsync : Picker.launchImageLibraryAsync;
  const { assets } = await open({ mediaTypes: ["images"], allowsEditing: edit, quality: 0.7, base64: true });
  const picked = assets?.[0];
  if (!picked?.base64) return null;
  const type = picked.mimeType ?? "image/jpeg";
  return {
    uri: `data:${type};base64,${picked.base64}`,
    type,
    size: Math.floor(picked.base64.length * 0.75),
  };
}
