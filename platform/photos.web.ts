import { photoIn } from "./drawnPhoto";
import { chooseFiles } from "./fileChooser";
import type { Photo, PhotoOptions } from "./photos";

/** The file chooser needs no leave. */
export const askForCamera = async () => true;

/** The same promise as on phones, by the browser's file chooser; a phone's browser opens the camera itself. */
export async function pickPhoto({ camera }: PhotoOptions = {}): Promise<Photo | null> {
  const [file] = await chooseFiles({ accept: "image/*", ...(camera && { capture: "environment" }) });
  return file ? photoIn(file) : null;
}

export async function pickPhotos(): Promise<Photo[]> {
  const photos: Photo[] = [];
  for (const file of await chooseFiles({ accept: "image/*", multiple: true }))
    photos.push(await photoIn(file));
  return photos;
}
