import sharp from "sharp";

const fontfile = require.resolve("@expo-google-fonts/noto-sans/400Regular/NotoSans_400Regular.ttf");

/** A photo of a printed paper or packet, for tests: the same wherever they run, whatever fonts are installed there. */
export const photoOf = (lines: string[]) => {
  const text = { text: lines.join("\n"), font: "Noto Sans 44", fontfile, dpi: 72, spacing: 30, rgba: true };
  const height = 140 + lines.length * 90;
  return sharp({ create: { width: 1200, height, channels: 3, background: "#fbf8f0" } })
    .composite(lines.length ? [{ input: { text }, left: 80, top: 80 }] : [])
    .jpeg()
    .toBuffer() as Promise<Buffer<ArrayBuffer>>;
};
