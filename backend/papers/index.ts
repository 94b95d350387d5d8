import { join } from "node:path";
import type { Paper } from "@/domain/paper";
import { Refusal } from "../http/requests";
import type { FaceTrouble } from "./face";
import type { Jobs } from "./process";
import type { Trouble } from "./read";
import { createWorker } from "./worker";

const sentences: Record<Trouble | FaceTrouble, string> = {
  password: "This file is locked with a password. Please save it without one and send it again.",
  noPaper: "This is no picture or PDF that can be opened here. Please send a JPEG, a PNG or a PDF.",
  unreadable:
    "This could not be read. Please take a picture in good light from straight above, or type it in.",
  noFace: "No face could be found in this picture. Please take one of your whole face, in good light.",
  severalFaces: "There are several faces in this picture. Please take one of yours alone.",
  tooFar: "Your face is too small in this picture. Please come closer to the camera.",
  turned: "Please look straight into the camera, with open eyes and nothing in front of them.",
  badLight: "Your face is too dark or too bright. Please turn it to a window or a lamp.",
  blurred: "This picture is blurred. Please hold the phone still and take it again.",
};

/** A paper that was not read, or a face that could not be seen. Uncaught, it answers the request with its sentence. */
export class NotRead extends Refusal {
  constructor(readonly trouble: Trouble | FaceTrouble) {
    super(422, sentences[trouble]);
  }
}

const work = createWorker<Jobs>(join(__dirname, "process.ts"));

/**
 * The printed English and Hindi text of a photo, or of each page of a PDF, with each word where it stood on the page; a page that
 * could not be read, or not `until` a moment, is empty. Each `person` has their turn.
 * Numbers can come back wrong: have the person confirm them.
 */
export async function readPaper(bytes: Buffer, person: string, until = Infinity): Promise<string[]> {
  const texts: string[] = [];
  let left: number;
  do {
    const { output: read = "unreadable" } = (await work(person, "read", { bytes, from: texts.length })) ?? {};
    if (typeof read === "string") throw new NotRead(read);
    texts.push(...read.texts);
    left = read.left;
  } while (left && Date.now() < until);
  if (!texts.some((text) => text.trim())) throw new NotRead("unreadable");
  return [...texts, ...Array<string>(left).fill("")];
}

/** A page of a PDF as a JPEG, counted from 1, and how many there are; nothing where it cannot be drawn. */
export async function drawPage(bytes: Buffer, page: number, person: string) {
  return (await work(person, "draw", { bytes, page }))?.output;
}

/** A PDF with a title, text and tables. */
export async function makePdf(paper: Paper, person: string): Promise<Buffer> {
  const made = await work(person, "write", paper);
  if (!made) throw new Error("The process that makes papers ended.");
  return Buffer.from(made.output);
}

/** What a photo shows of somebody's face. It measures, and finds no illness. */
export async function lookAtFace(bytes: Buffer, person: string) {
  const { output: look = "noFace" } = (await work(person, "lookAtFace", bytes)) ?? {};
  if (typeof look === "string") throw new NotRead(look);
  return look;
}
