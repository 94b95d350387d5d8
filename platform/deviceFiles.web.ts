import type { Paper } from "@/domain/paper";
import type { DeviceFile, PickedFile } from "./deviceFiles";
import { photoIn } from "./drawnPhoto";
import { chooseFiles } from "./fileChooser";
import { base64Of } from "./fileText";
import { ask } from "./request";

async function pick(accept: string): Promise<PickedFile | undefined> {
  const [file] = await chooseFiles({ accept });
  return (
    file && {
      size: file.size,
      type: file.type,
      base64: () => base64Of(file),
      bytes: async () => new Uint8Array(await file.arrayBuffer()),
      photo: () => photoIn(file),
    }
  );
}

export const pickPdf = () => pick("application/pdf");

export const pickPaper = () => pick("application/pdf,image/*");

// Not every computer knows the types of these.
export const pickSpreadsheet = () => pick(".xlsx,.xls,.csv");

/** A browser has no folder: until it is shared, the file is only held. */
export async function saveFile(name: string, type: string, base64: string): Promise<DeviceFile> {
  const bytes = Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0));
  return { name, type, place: new File([bytes], name, { type }) };
}

/** Browsers only print: the backend makes the PDF. */
export async function makePdf(name: string, paper: Paper): Promise<DeviceFile> {
  const { file_data } = await ask("POST /api/files/pdf", { body: paper });
  return saveFile(name, "application/pdf", file_data);
}

export async function shareFile({ place }: DeviceFile, title: string): Promise<boolean> {
  const files = [place as File];
  if (!navigator.canShare?.({ files })) return false;
  try {
    await navigator.share({ files, title });
    return true;
  } catch (error) {
    // The person changed their mind. Otherwise the tap was too long ago for the browser.
    return (error as Error).name === "AbortError";
  }
}

/** Puts it among the downloads. */
export function keepFile({ name, place }: DeviceFile) {
  const link = Object.assign(document.createElement("a"), {
    href: URL.createObjectURL(place as File),
    download: name,
  });
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}
