/** What the lines of a paper are weighed with. Numbers of roles stand side by side. */
export interface Mind {
  roles: readonly string[];
  /** How much each sign speaks for each role. */
  weights: ArrayLike<number>;
  /** What a weight counts. */
  step: number;
  /** How well each role follows each other one, and, behind them, begins a paper. */
  follows: ArrayLike<number>;
}

const divided = (shares: Float64Array) => {
  const all = shares.reduce((sum, share) => sum + share, 0);
  return shares.map((share) => share / all);
};

/**
 * The chance of each role for each line, from the places of its signs. The lines are read as a whole: below a heading for
 * medicines stand some. `beside` tells the chance that a line has one role and the next one another.
 */
export function readAlong(paper: readonly (readonly number[])[], { roles, weights, step, follows }: Mind) {
  const { length } = roles;
  const own = paper.map((places) => {
    const sums = new Float64Array(length);
    for (const place of places)
      for (let role = 0, at = place * length; role < length; role++, at++) sums[role]! += weights[at]!;
    const share = step / Math.sqrt(places.length || 1);
    const most = Math.max(...sums) * share;
    return sums.map((sum) => Math.exp(sum * share - most));
  });
  const next = Float64Array.from({ length: follows.length }, (_, at) => Math.exp(follows[at]!));
  const begins = next.subarray(length * length);

  // What the lines above say of each, and then what those below do.
  const above: Float64Array[] = [];
  for (const line of own) {
    const last = above.at(-1);
    above.push(
      divided(
        line.map((score, role) => {
          if (!last) return score * begins[role]!;
          let sum = 0;
          for (let before = 0; before < length; before++)
            sum += last[before]! * next[before * length + role]!;
          return score * sum;
        }),
      ),
    );
  }
  const below = own.map(() => new Float64Array(length).fill(1));
  for (let line = own.length - 2; line >= 0; line--) {
    const said = own[line + 1]!.map((score, role) => score * below[line + 1]![role]!);
    below[line] = divided(
      below[line]!.map((_, role) => {
        let sum = 0;
        for (let after = 0; after < length; after++) sum += next[role * length + after]! * said[after]!;
        return sum;
      }),
    );
  }

  return {
    chances: above.map((line, at) => divided(line.map((score, role) => score * below[at]![role]!))),
    beside: (line: number) => {
      const said = own[line + 1]!.map((score, role) => score * below[line + 1]![role]!);
      return divided(
        next
          .subarray(0, length * length)
          .map((score, at) => score * above[line]![Math.floor(at / length)]! * said[at % length]!),
      );
    },
  };
}
