import type { Photo } from "./photos";

/** As on phones: pixels of the longer side. */
const LONGEST = 1600;

/** A file of any size; fails with a sentence to show to people. */
export async function photoIn(file: File): Promise<Photo> {
  const picture = await createImageBitmap(file).catch(() => {
    throw new Error("This file is not a picture that can be read.");
  });
  const photo = drawnPhoto(picture, picture.width, picture.height);
  picture.close();
  return photo;
}

/** What a browser can draw, as a photo that can be sent. */
export function drawnPhoto(source: CanvasImageSource, width: number, height: number): Photo {
  const scale = Math.min(1, LONGEST / Math.max(width, height));
  const canvas = document.createElement("canvas");
  canvas.width = Math.round(width * scale);
  canvas.height = Math.round(height * scale);
  const page = canvas.getContext("2d")!;
  page.fillStyle = "white";
  page.fillRect(0, 0, canvas.width, canvas.height);
  page.drawImage(source, 0, 0, canvas.width, canvas.height);
  const uri = canvas.toDataURL("image/jpeg", 0.7);
  return { uri, type: "image/jpeg", size: Math.floor((uri.length - uri.indexOf(",")) * 0.75) };
}
