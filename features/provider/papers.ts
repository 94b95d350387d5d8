import { showAlert } from "@/platform/alert";
import { pickPaper } from "@/platform/deviceFiles";
import { askForCamera, type Photo, pickPhoto } from "@/platform/photos";

/** A paper as it goes out. */
export interface Paper {
  /** The content as Base64. */
  data: string;
  type: string;
}

/** What the backend takes. */
const MOST_MEGABYTES = 5;

const paperIn = ({ uri, type }: Photo): Paper => ({ data: uri.slice(uri.indexOf(",") + 1), type });

/** A photo of a paper; nothing where the person gives none. Trouble is told. */
export async function takePaper(): Promise<Paper | undefined> {
  try {
    if (!(await askForCamera())) {
      showAlert("Permission Denied", "Please allow access to your photos to upload documents.");
      return undefined;
    }
    const photo = await pickPhoto({ camera: true });
    return photo ? paperIn(photo) : undefined;
  } catch (error) {
    console.error("Image picker error:", error);
    showAlert("Error", "Failed to pick image");
    return undefined;
  }
}

/** The same for a file. */
export async function choosePaper(): Promise<Paper | undefined> {
  try {
    const file = await pickPaper();
    if (!file) return undefined;
    if (file.size > MOST_MEGABYTES * 1024 * 1024) {
      // Phones take photos of 12 MB.
      if (file.type?.startsWith("image/")) return paperIn(await file.photo());
      showAlert("Error", `This file is too large. Please choose one below ${MOST_MEGABYTES} MB.`);
      return undefined;
    }
    return { data: await file.base64(), type: file.type || "application/pdf" };
  } catch (error) {
    console.error("Document picker error:", error);
    showAlert("Error", "Failed to pick document");
    return undefined;
  }
}
