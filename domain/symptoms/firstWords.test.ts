import { EMERGENCIES, type EmergencyId } from "./emergencies";
import { AID } from "./firstAid";
import { dangersIn, firstAidFor } from "./firstWords";

const planFor = (text: string) => firstAidFor(dangersIn(text), [text]).split("\n\n");

test.each<[said: string, first: readonly string[], never: readonly string[]]>([
  ["my 2 month old baby is not breathing", [AID.call, AID.breathsBaby], [AID.push, AID.inhaler]],
  ["my 6 month old is choking", [AID.cough, AID.blowsBaby], [AID.blows]],
  ["my wife gave birth and is bleeding heavily", [AID.call, AID.rub], [AID.press, AID.tourniquet]],
  ["pregnant and having a fit", [AID.call, AID.leftSide, AID.fit], [AID.callForFit]],
  ["snake bite, he is not breathing", [AID.call, AID.breaths], [AID.push]],
  ["my son hanged himself", [AID.takeDown, AID.call, AID.breaths], [AID.comfort]],
  ["he cut his wrist", [AID.takeDown, AID.call], [AID.comfort]],
  ["I cut my wrist", [AID.comfort, AID.callIfHurt], [AID.takeDown]],
  ["chest pain and his mouth is crooked", [AID.call], [AID.aspirin]],
  ["chest pain and he vomits blood", [AID.call], [AID.aspirin]],
  ["can't breathe after the injection", [AID.call, AID.adrenaline], []],
])("first aid for %p", (said, first, never) => {
  const plan = planFor(said);
  expect(plan.slice(0, first.length)).toEqual(first);
  expect(plan.filter((line) => never.includes(line))).toEqual([]);
});

test("whatever happens together, there is one short plan, which calls 112 once", () => {
  const ids = Object.keys(EMERGENCIES) as EmergencyId[];
  const wrong = ids
    .flatMap((one) => ids.map((other) => [one, other] as const))
    .filter((pair) => {
      const plan = firstAidFor(pair, ["my father"]).split("\n\n");
      const calls = plan.filter((line) => line === AID.call || line === AID.callBoth);
      return plan.length > 7 || new Set(plan).size < plan.length || calls.length > 1;
    });
  expect(wrong).toEqual([]);
});
