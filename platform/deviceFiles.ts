import { File, Paths } from "expo-file-system";
import { printToFileAsync } from "expo-print";
import { isAvailableAsync, shareAsync } from "expo-sharing";
import { Image } from "react-native";
import type { Paper } from "@/domain/paper";
import { paperHtml } from "./paperHtml";
import type { Photo } from "./photos";
import { takenPhoto } from "./takenPhoto";

/** A file on this device that can be handed on. */
export interface DeviceFile {
  name: string;
  /** "application/pdf" */
  type: string;
  /** Where the platform has it. */
  place: unknown;
}

/** A file that a person has chosen, before it is read. */
export interface PickedFile {
  /** Bytes. */
  size: number;
  /** As "image/png", where the device knows it. */
  type?: string;
  base64: () => Promise<string>;
  bytes: () => Promise<Uint8Array>;
  /** A picture as it can be sent, whatever its size. */
  photo: () => Promise<Photo>;
}

async function pick(...mimeTypes: string[]): Promise<PickedFile | undefined> {
  const { result } = await File.pickFileAsync({ mimeTypes });
  return result
    ? {
        size: result.size,
        type: result.type,
        base64: () => result.base64(),
        bytes: () => result.bytes(),
        photo: async () => takenPhoto({ uri: result.uri, ...(await Image.getSize(result.uri)) }),
      }
    : undefined;
}

/** One PDF; nothing when the person changes their mind. */
export const pickPdf = () => pick("application/pdf");

/** A PDF or a picture. */
export const pickPaper = () => pick("application/pdf", "image/*");

/** The same for an .xlsx, .xls or .csv file. */
export const pickSpreadsheet = () =>
  pick(
    "application/vnd.openxmlformats-officedocument.spreadsheetml.sheet",
    "application/vnd.ms-excel",
    "text/csv",
    // What most Android phones call a .csv file.
    "text/comma-separated-values",
  );

/** Keeps a file until the phone needs the room, in the place of an earlier one of the same name. */
export async function saveFile(name: string, type: string, base64: string): Promise<DeviceFile> {
  const file = new File(Paths.cache, name);
  file.create({ overwrite: true });
  file.write(base64, { encoding: "base64" });
  return { name, type, place: file.uri };
}

/** Makes a PDF and keeps it among the app's documents, in the place of an earlier one of the same name. */
export async function makePdf(name: string, paper: Paper): Promise<DeviceFile> {
  const { uri } = await printToFileAsync({ html: paperHtml(paper) });
  const file = new File(uri);
  await file.move(new File(Paths.document, name), { overwrite: true });
  return { name, type: "application/pdf", place: file.uri };
}

/** Lets the person choose an app that takes the file; `false` where nothing can be chosen. */
export async function shareFile({ type, place }: DeviceFile, title: string): Promise<boolean> {
  if (!(await isAvailableAsync())) return false;
  const UTI = type === "application/pdf" ? "com.adobe.pdf" : "public.image";
  await shareAsync(place as string, { mimeType: type, dialogTitle: title, UTI });
  return true;
}

/** Where it cannot be shared: phones have it in its folder already. */
export function keepFile(_file: DeviceFile) {}
