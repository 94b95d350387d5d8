/** From how many pixels on a stroke is no letter's, in a picture of 2500 pixels. */
const longStroke = 110;

/** Takes the lines of tables out of a grey picture. */
export function eraseRules(grey: Uint8Array, width: number, height: number) {
  const around = brightnessAround(grey, width, height);
  const isDark = grey.map((bright, at) => Number(bright < around[at]! * 0.88));
  const rules: number[] = [];
  /** Looks along one direction, in which a line may lean by a pixel. */
  const look = (lanes: number, length: number, lane: number, step: number) => {
    for (let at = 1; at < lanes - 1; at++) {
      let start = 0;
      for (let i = 0; i <= length; i++) {
        const here = at * lane + i * step;
        if (i < length && (isDark[here] || isDark[here - lane] || isDark[here + lane])) continue;
        if (i - start > longStroke)
          for (let each = start; each < i; each++) rules.push(at * lane + each * step);
        start = i + 1;
      }
    }
  };
  look(height, width, width, 1);
  look(width, height, 1, width);
  for (const at of rules) grey[at] = Math.min(255, around[at]! * 1.05);
  // Where two of them crossed, it was dark around them too.
  const paper = brightnessAround(grey, width, height);
  for (const at of rules) grey[at] = Math.min(255, paper[at]! * 1.02);
}

/** How far around a pixel its paper is looked for. */
const reach = 15;

/** How bright it is around each pixel. */
export function brightnessAround(grey: Uint8Array, width: number, height: number) {
  const around = new Uint8Array(grey.length);
  /** Of each column, the sum of the rows around the current one. */
  const columns = new Uint32Array(width);
  for (let y = -reach; y < height; y++) {
    const [enters, leaves] = [(y + reach) * width, (y - reach - 1) * width];
    for (let x = 0; x < width; x++)
      columns[x]! += (y + reach < height ? grey[enters + x]! : 0) - (leaves >= 0 ? grey[leaves + x]! : 0);
    if (y < 0) continue;
    const rows = Math.min(height - 1, y + reach) - Math.max(0, y - reach) + 1;
    let sum = 0;
    for (let x = -reach; x < width; x++) {
      sum += (x + reach < width ? columns[x + reach]! : 0) - (x > reach ? columns[x - reach - 1]! : 0);
      if (x < 0) continue;
      around[y * width + x] = sum / (rows * (Math.min(width - 1, x + reach) - Math.max(0, x - reach) + 1));
    }
  }
  return around;
}
