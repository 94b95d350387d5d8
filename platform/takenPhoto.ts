import { ImageManipulator, SaveFormat } from "expo-image-manipulator";
import type { Photo } from "./photos";

/** Pixels of the longer side: enough to read a prescription, and some 200 KB. */
const LONGEST = 1600;

/** A picture in a phone's file, as a photo that can be sent. */
export async function takenPhoto(file: { uri: string; width: number; height: number }): Promise<Photo> {
  const base64 = await shrink(file).catch(() => {
    throw new Error("This file is not a picture that can be read.");
  });
  return {
    uri: `data:image/jpeg;base64,${base64}`,
    type: "image/jpeg",
    size: Math.floor(base64.length * 0.75),
  };
}

async function shrink({ uri, width, height }: { uri: string; width: number; height: number }) {
  const picture = ImageManipulator.manipulate(uri);
  if (Math.max(width, height) > LONGEST)
    picture.resize(width > height ? { width: LONGEST } : { height: LONGEST });
  const drawn = await picture.renderAsync();
  const { base64 } = await drawn.saveAsync({ base64: true, compress: 0.7, format: SaveFormat.JPEG });
  // The engine sees two small objects and would leave 50 MB of pixels behind each, for many photos in a row.
  drawn.release();
  picture.release();
  return base64!;
}
