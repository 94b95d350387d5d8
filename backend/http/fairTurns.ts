/** A request that takes the one thread for longer than so many milliseconds is slow. */
const slow = 10;
const rests = new Map<string, Promise<unknown>>();

/**
 * One thread answers everybody. Who asks for something slow waits for the next answer until others had four times as
 * long: a hundred long lists at once, asked for by one person, hold up nobody's SOS.
 */
export async function inTurn<Answer>(person: string, work: () => Answer) {
  while (rests.has(person)) await rests.get(person);
  const start = performance.now();
  const answer = work();
  const took = performance.now() - start;
  if (took > slow) {
    const rest = new Promise((resolve) => setTimeout(resolve, took * 4));
    rests.set(
      person,
      rest.then(() => rests.delete(person)),
    );
  }
  return answer;
}
