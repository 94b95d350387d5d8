import { readFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { pathToFileURL } from "node:url";
import type { FaceResult, Human, Point } from "@vladmandic/human";
import sharp, { type Sharp } from "sharp";

/** Why a face could not be looked at; "papers.ts" has the sentence that a person is shown. */
export type FaceTrouble = "noFace" | "severalFaces" | "tooFar" | "turned" | "badLight" | "blurred";

/** What a picture shows of a face. Parts of the one face are compared, since the same light falls on them. */
export interface FaceLook {
  /** How much darker it is below the eyes than on the cheeks, of 100 steps from black to white. */
  shade: number;
  /** Nothing where the light itself is coloured, or the picture black and white. */
  redness?: {
    /** How much redder the cheeks are than the forehead. */
    flush: number;
    /** The share of the cheeks that is clearly redder than what is around it. */
    spots: number;
    /** How much redder the white of one eye is than that of the other. */
    eyes: number;
  };
}

/** Pixels of the longer side. */
const SIDE = 600;

const off = { enabled: false };
let finder: Promise<Human> | undefined;

/** Finds the points of a face, by models that come with the package. */
async function startFinder(): Promise<Human> {
  const home = dirname(require.resolve("@vladmandic/human"));
  const { fetch } = globalThis;
  // Its build for Node wants another 150 MB. That for browsers needs nothing more, and looks for these two.
  Object.assign(globalThis, {
    WorkerGlobalScope: Object,
    fetch: async (address: string) => new Response(readFileSync(new URL(address))),
  });
  try {
    const { Human } = require(join(home, "human.esm.js")) as typeof import("@vladmandic/human");
    const human = new Human({
      backend: "cpu",
      modelBasePath: pathToFileURL(join(home, "../models/")).href,
      cacheModels: false,
      validateModels: false,
      // Each picture is somebody else's: what was found in the last one says nothing of this one.
      cacheSensitivity: 0,
      face: {
        detector: { skipFrames: 0, skipTime: 0, maxDetected: 3, minConfidence: 0.3, rotation: true },
        emotion: off,
        description: off,
        antispoof: off,
        liveness: off,
      },
      ...{ filter: off, body: off, hand: off, object: off, gesture: off, segmentation: off },
    });
    await human.load();
    return human;
  } finally {
    Object.assign(globalThis, { WorkerGlobalScope: undefined, fetch });
  }
}

/** Points of the face that go around a part of it. */
const PARTS = {
  belowEyes: [
    [24, 23, 22, 26, 232, 231, 230, 229],
    [254, 253, 252, 256, 452, 451, 450, 449],
  ],
  cheeks: [
    [117, 118, 119, 101, 36, 205, 50],
    [346, 347, 348, 330, 266, 425, 280],
  ],
  forehead: [[109, 10, 338, 337, 9, 108]],
  eyes: [
    [33, 246, 161, 160, 159, 158, 157, 173, 133, 155, 154, 153, 145, 144, 163, 7],
    [263, 466, 388, 387, 386, 385, 384, 398, 362, 382, 381, 380, 374, 373, 390, 249],
  ],
} as const;

interface Pixel {
  /** From 0, black, to 100, white, as eyes see it. */
  light: number;
  /** How much red there is beside green; 0 is grey. */
  red: number;
}

const linear = (byte: number) => {
  const part = byte / 255;
  return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
};

function pixelOf([r, g, b]: readonly [number, number, number]): Pixel {
  const light = 0.2126 * linear(r) + 0.7152 * linear(g) + 0.0722 * linear(b);
  return {
    light: light > 0.009 ? 116 * Math.cbrt(light) - 16 : 903 * light,
    red: Math.log((linear(r) + 0.003) / (linear(g) + 0.003)),
  };
}

const middle = (numbers: readonly number[]) => [...numbers].sort((a, b) => a - b)[numbers.length >> 1] ?? 0;
const mean = (numbers: readonly number[]) => numbers.reduce((sum, one) => sum + one, 0) / numbers.length;

const lightOf = (pixels: readonly Pixel[]) => middle(pixels.map(({ light }) => light));
const redOf = (pixels: readonly Pixel[]) => middle(pixels.map(({ red }) => red));
const spotsOn = (skin: readonly Pixel[]) => {
  const usual = redOf(skin);
  return skin.filter(({ red }) => red > usual + 0.15).length / skin.length;
};

const isWithin = (around: readonly Point[], x: number, y: number) =>
  around.reduce((inside, [ax = 0, ay = 0], i) => {
    const [bx = 0, by = 0] = around.at(i - 1)!;
    return ay > y !== by > y && x < ((bx - ax) * (y - ay)) / (by - ay) + ax ? !inside : inside;
  }, false);

/** What the picture has within some points of the face. */
function pixelsWithin(picture: Uint8Array, width: number, { mesh }: FaceResult, points: readonly number[]) {
  const around = points.map((point) => mesh[point]!);
  const [xs, ys] = [around.map(([x]) => x), around.map(([, y]) => y)];
  const pixels: Pixel[] = [];
  for (let y = Math.ceil(Math.min(...ys)); y < Math.max(...ys); y++)
    for (let x = Math.ceil(Math.min(...xs)); x < Math.max(...xs); x++) {
      const at = 3 * (y * width + x);
      if (isWithin(around, x, y)) pixels.push(pixelOf([picture[at]!, picture[at + 1]!, picture[at + 2]!]));
    }
  return pixels;
}

/** How much is to be seen of edges, as lashes and lips have them. */
async function sharpnessOf(picture: Sharp, { box: [x, y, width, height] }: FaceResult) {
  // A face may reach beyond the picture; its middle does not.
  const [left = 0, top = 0, across = 0, down = 0] = [
    x + width / 4,
    y + height / 4,
    width / 2,
    height / 2,
  ].map(Math.round);
  const edges = await picture
    .extract({ left, top, width: across, height: down })
    .resize(128, 128, { fit: "fill" })
    .greyscale()
    .convolve({ width: 3, height: 3, kernel: [0, 1, 0, 1, -4, 1, 0, 1, 0], offset: 128 })
    .png()
    .toBuffer();
  return (await sharp(edges).stats()).channels[0]!.stdev;
}

/** A mirror or a poster behind somebody does no harm; a second person beside them does. */
const isBeside = (other: FaceResult, { box }: FaceResult) => other.box[2] > box[2] / 2 && other.score > 0.5;

const LIDS = [
  { across: [159, 145], along: [33, 133] },
  { across: [386, 374], along: [362, 263] },
] as const;

const isOpen = ({ mesh }: FaceResult) =>
  LIDS.every(({ across, along }) => {
    const length = ([from, to]: readonly [number, number]) => {
      const [[ax, ay], [bx, by]] = [mesh[from]!, mesh[to]!];
      return Math.hypot(ax - bx, ay - by);
    };
    return length(across) > 0.22 * length(along);
  });

/** What a picture shows of the face in it, or why that cannot be told. */
export async function lookAtFace(bytes: Uint8Array): Promise<FaceLook | FaceTrouble> {
  const decoded = await sharp(bytes, { limitInputPixels: 60e6 })
    .rotate()
    .resize(SIDE, SIDE, { fit: "inside" })
    .removeAlpha()
    .toColourspace("srgb")
    .raw()
    .toBuffer({ resolveWithObject: true })
    .catch(() => undefined);
  if (!decoded) return "noFace";
  const { data, info } = decoded;
  finder ??= startFinder();
  const human = await finder;
  const { width, height } = info;
  const tensor = human.tf.tensor3d(new Uint8Array(data), [height, width, 3], "int32");
  const { face: faces } = await human.detect(tensor);
  tensor.dispose();
  const [face, other] = faces;
  if (!face) return "noFace";
  if (other && isBeside(other, face)) return "severalFaces";
  if (face.box[2] < SIDE / 4) return "tooFar";
  const { yaw, pitch } = face.rotation!.angle;
  if (Math.abs(yaw) > 0.35 || Math.abs(pitch) > 0.45 || !isOpen(face)) return "turned";

  const within = (part: keyof typeof PARTS) =>
    PARTS[part].map((points) => pixelsWithin(data, width, face, points));
  const cheeks = within("cheeks");
  // The white of an eye is what is brightest in it. It tells how light the picture is, whatever the skin.
  const whites = within("eyes").map((pixels) =>
    [...pixels].sort((a, b) => b.light - a.light).slice(0, pixels.length / 4),
  );
  if (mean(whites.map(lightOf)) < 28 || mean(cheeks.map(lightOf)) > 95) return "badLight";
  const picture = sharp(data, { raw: { width, height, channels: 3 } });
  if ((await sharpnessOf(picture, face)) < 3) return "blurred";

  const below = within("belowEyes");
  const eyes = whites.map(redOf);
  return {
    shade: mean(cheeks.map((cheek, side) => lightOf(cheek) - lightOf(below[side]!))),
    redness:
      eyes.every((red) => red > -0.2 && red < 0.4) && mean(cheeks.map(redOf)) > 0.05
        ? {
            flush: mean(cheeks.map(redOf)) - redOf(within("forehead")[0]!),
            spots: mean(cheeks.map(spotsOn)),
            eyes: Math.abs(eyes[0]! - eyes[1]!),
          }
        : undefined,
  };
}
