/*
 * Cuts a face out of a picture on disk and sends it to the backend for two scans, so that there is
 * an earlier one beside the last.
 */
import { readFileSync } from "node:fs";
import { dirname, join } from "node:path";
import type { Page } from "@playwright/test";
import type { Backend } from "./backend";
import { post } from "./people";

/** A portrait that comes with the package that finds faces. */
async function portrait(page: Page) {
  // The package's entry file is looked up first, and the picture is found relative to its folder.
  const file = join(dirname(require.resolve("@vladmandic/human")), "../assets/screenshot-facedetect.jpg");
  const album = await page.context().newPage();
  // The offsets move the face into the top left corner, where the clip of 150 by 150 pixels cuts
  // it out.
  await album.setContent(
    `<img src="data:image/jpeg;base64,${readFileSync(file, "base64")}" style="position: absolute; left: -164px; top: -347px">`,
  );
  const picture = await album.screenshot({ clip: { x: 0, y: 0, width: 150, height: 150 } });
  await album.close();
  return picture.toString("base64");
}

/** Two face scans; gives the address of the last one. */
export async function scanFace(page: Page, { url }: Backend) {
  const scan = { image_base64: await portrait(page), analysis_type: "comprehensive" };
  await post(page, `${url}/api/ai-doctor/analyze-face`, scan);
  const { screening_id } = await post(page, `${url}/api/ai-doctor/analyze-face`, scan);
  return `?id=${screening_id}`;
}
