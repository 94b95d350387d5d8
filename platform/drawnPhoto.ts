import type { Photo } from "./photos";

/** As on phones: pixels of the longer side. */
const LONGEST = 1600;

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
