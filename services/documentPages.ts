import { showAlert } from "@/platform/alert";
import { pickPdf } from "@/platform/deviceFiles";
import { askForCamera, type Photo, pickPhoto, pickPhotos } from "@/platform/photos";

/** One page of a document before it is sent; a whole PDF is one. */
export interface DocumentPage {
  id: string;
  /** The content as a data address. */
  uri: string;
  isPdf?: boolean;
}

/** What the backend takes at a time. */
export const MOST_MEGABYTES = 30;
export const MOST_PAGES = 30;

export const base64Of = ({ uri }: { uri: string }) => uri.slice(uri.indexOf(",") + 1);

export const hasPdf = (pages: readonly DocumentPage[]) => pages.some(({ isPdf }) => isPdf);

/** A PDF in place of all pages; nothing where the person gives none. Trouble is told. */
export async function pickPdfPage(trouble: string): Promise<DocumentPage[] | undefined> {
  try {
    const file = await pickPdf();
    if (!file) return undefined;
    if (file.size > MOST_MEGABYTES * 1024 * 1024) {
      showAlert("Error", `This file is too large. Please choose one below ${MOST_MEGABYTES} MB.`);
      return undefined;
    }
    const base64 = await file.base64();
    if (!base64) throw new Error("The file is empty.");
    return [{ id: `pdf_${Date.now()}`, uri: `data:application/pdf;base64,${base64}`, isPdf: true }];
  } catch (error) {
    console.error("Error picking PDF:", error);
    showAlert("Error", `${trouble}\n${(error as Error).message}`);
    return undefined;
  }
}

interface PhotoOptions {
  camera?: boolean;
  /** Said where the camera is refused, and where a picture cannot be had. */
  refused: string;
  trouble: string;
}

/** The pages with photos behind them; nothing where the person gives none. Trouble is told. */
export async function addPhotoPages(
  pages: readonly DocumentPage[],
  { camera, refused, trouble }: PhotoOptions,
): Promise<DocumentPage[] | undefined> {
  try {
    if (camera && !(await askForCamera())) {
      showAlert("Permission Denied", refused);
      return undefined;
    }
    const photo = camera && (await pickPhoto({ camera }));
    const photos: Photo[] = camera ? (photo ? [photo] : []) : await pickPhotos();
    if (!photos.length) return undefined;
    const now = Date.now();
    const all = [...pages, ...photos.map(({ uri }, i) => ({ id: `page_${now}_${i}`, uri }))];
    if (all.length > MOST_PAGES)
      showAlert("Error", `Please send at most ${MOST_PAGES} pages at a time. The others were left out.`);
    return all.slice(0, MOST_PAGES);
  } catch (error) {
    console.error("Error picking image:", error);
    showAlert("Error", `${trouble}\n${(error as Error).message}`);
    return undefined;
  }
}
