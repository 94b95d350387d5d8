import { showAlert } from "@/platform/alert";
import { pickPaper } from "@/platform/deviceFiles";
import { base64Of } from "@/services/documentPages";
import { photoToRead } from "@/services/photoToRead";

/** A paper as it goes out. */
export interface Paper {
  /** The content as Base64. */
  data: string;
  type: string;
}

/** What the backend takes. */
const MOST_MEGABYTES = 5;

/** A photo of a paper; nothing where the person gives none. Trouble is told. */
export async function takePaper(): Promise<Paper | undefined> {
  const refused = "Please allow access to your photos to upload documents.";
  const data = await photoToRead({ camera: true }, ["Permission Denied", refused], "Failed to pick image");
  return data ? { data, type: "image/jpeg" } : undefined;
}

/** The same for a file. */
export async function choosePaper(): Promise<Paper | undefined> {
  try {
    const file = await pickPaper();
    if (!file) return undefined;
    if (file.size > MOST_MEGABYTES * 1024 * 1024) {
      // Phones take photos of 12 MB.
      if (file.type?.startsWith("image/")) return { data: base64Of(await file.photo()), type: "image/jpeg" };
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
