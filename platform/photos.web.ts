import { chooseFiles } from "./fileChooser";
import type { Photo, PhotoOptions } from "./photos";

/** As on phones: pixels of the longer side. */
const LONGEST = 1600;

/** The file chooser needs no leave. */
export const askForCamera = async () => true;

/** The same promise as on phones, by the browser's file chooser; a phone's browser opens the camera itself. */
export async function pickPhoto({ camera }: PhotoOptions = {}): Promise<Photo | null> {
  const [file] = await chooseFiles({ accept: "image/*", ...(camera && { capture: "environment" }) });
  return file ? asPhoto(file) : null;
}

export async function pickPhotos(): Promise<Photo[]> {
  const photos: Photo[] = [];
  for (const file of await chooseFiles({ accept: "image/*", multiple: true }))
    photos.push(await asPhoto(file));
  return photos;
}

async function asPhoto(file: File): Promise<Photo> {
  const picture = await createImageBitmap(file).catch(() => {
    throw new Error("This file is not a picture that can be read.");
  });
  const scale = Math.min(1, LONGEST / Math.max(picture.width, picture.height));
  const canvas = document.createElement("canvas");
  canvas.width = Math.round(picture.width * scale);
  canvas.height = Math.round(picture.height * scale);
  const page = canvas.getContext("2d")!;
  page.fillStyle = "white";
  page.fillRect(0, 0, canvas.width, canvas.height);
  page.drawImage(picture, 0, 0, canvas.width, canvas.height);
  picture.close();
  const uri = canvas.toDataURL("image/jpeg", 0.7);
  return { uri, type: "image/jpeg", size: Math.floor((uri.length - uri.indexOf(",")) * 0.75) };
}
