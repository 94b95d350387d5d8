import { inTurn } from "./fairTurns";

test("whoever asks for much at once leaves time for others", async () => {
  const order: string[] = [];
  const ask = (person: string) =>
    inTurn(person, () => {
      for (const start = performance.now(); performance.now() - start < 20; );
      order.push(person);
    });
  await Promise.all([...Array.from({ length: 7 }, () => ask("greedy")), ask("other")]);
  expect(order.indexOf("other")).toBeLessThan(6);
  expect(order).toHaveLength(8);
});
