/** Keeps what was worked out for the last so many keys: for the same key it would be the same again. */
export function createCache<T>(most: number) {
  const answers = new Map<string, T>();
  return (key: string, work: () => T): T => {
    const known = answers.get(key);
    if (known !== undefined) return known;
    const answer = work();
    if (answers.size >= most) answers.delete(answers.keys().next().value!);
    answers.set(key, answer);
    return answer;
  };
}
