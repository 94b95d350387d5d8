import { showAlert } from "@/platform/alert";
import { askForCamera, type PhotoOptions, pickPhoto } from "@/platform/photos";
import { base64Of } from "./documentPages";

/**
 * A photo that the backend shall read, as Base64; nothing where the person gives none. What went wrong is told, and
 * with `refused` that the camera is needed.
 */
export async function photoToRead(
  options: PhotoOptions,
  refused: readonly [title: string, sentence: string] = ["Permission needed", "Please allow camera access"],
  failed = "Failed to pick image. Please try again.",
) {
  try {
    if (options.camera && !(await askForCamera())) {
      showAlert(...refused);
      return undefined;
    }
    const photo = await pickPhoto(options);
    return photo ? base64Of(photo) : undefined;
  } catch (error) {
    console.error("Image picker error:", error);
    showAlert("Error", `${failed}\n${(error as Error).message}`);
    return undefined;
  }
}

/** Shows what it gave. */
export const asPicture = (base64: string) => `data:image/jpeg;base64,${base64}`;
