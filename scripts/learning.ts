/** From 0 to 1, and the same numbers each time for the same start. */
export function dice(start = 2) {
  let state = start;
  return () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
}

/** Numbers that are learnt: steps get smaller where much was learnt already. */
export function learning(values: Float32Array, before = 1e-6) {
  const moved = new Float32Array(values.length).fill(before);
  const move = (at: number, slope: number, pace: number) => {
    moved[at]! += slope * slope;
    values[at]! -= (pace * slope) / Math.sqrt(moved[at]!);
  };
  return { values, move };
}

/** Which of all signs are known, six in a letter. */
export const inLetters = (isKnown: (sign: number) => boolean, signs: number) =>
  Array.from({ length: Math.ceil(signs / 6) }, (_, at) =>
    String.fromCharCode(
      48 + [0, 1, 2, 3, 4, 5].reduce((sum, bit) => sum + (Number(isKnown(6 * at + bit)) << bit), 0),
    ),
  ).join("");

/** Few whole steps need little room. */
export function inSteps(weights: Float32Array) {
  const size = Math.sqrt(weights.reduce((sum, weight) => sum + weight * weight, 0) / weights.length);
  const step = Number((1.5 * size).toPrecision(3));
  return {
    step,
    weights: Int8Array.from(weights, (weight) => Math.max(-40, Math.min(40, Math.round(weight / step)))),
  };
}

/** A letter for each weight, which `weightsOf` reads. */
export const lettersOf = (weights: Int8Array) =>
  Array.from(weights, (weight) => String.fromCharCode(80 + weight)).join("");

export const short = (values: ArrayLike<number>) => Array.from(values, (value) => Number(value.toFixed(2)));

export const percent = (share: number) => `${(100 * share).toFixed(1)} %`.padStart(7);
