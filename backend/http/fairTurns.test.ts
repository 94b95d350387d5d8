import { inTurn } from "./fairTurns";

test("between two slow answers for one person there is time for others", async () => {
  const order: string[] = [];
  const ask = (person: string) =>
    inTurn(person, () => {
      for (const start = performance.now(); performance.now() - start < 15; );
      order.push(person);
    });
  await Promise.all([ask("greedy"), ask("greedy"), ask("greedy"), ask("other")]);
  expect(order).toEqual(["greedy", "other", "greedy", "greedy"]);
});
