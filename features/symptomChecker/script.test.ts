import { dangersIn } from "@/domain/symptoms/firstWords";
import { openingFor, scriptedReply } from "./script";

test("no button of the chat is taken for an emergency", () => {
  const symptoms = [
    undefined,
    "Cough",
    "Pain in Anal Region",
    "Irregular Periods",
    "Blurry Vision",
    "Pain while Urinating",
    "Headache",
  ];
  const buttons = [
    ...symptoms.flatMap((symptom) => openingFor(symptom).options),
    ...[0, 3, 5].flatMap((count) => scriptedReply([], count).options ?? []),
  ];
  expect(buttons).toContain("It comes and goes");
  expect(buttons.filter((text) => dangersIn(text).length)).toEqual([]);
});
