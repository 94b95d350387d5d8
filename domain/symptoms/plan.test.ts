import { listen } from "./danger";
import { EMERGENCIES, type EmergencyId } from "./emergencies";
import { AID } from "./firstAid";
import { DANGERS, dangersIn } from "./firstWords";
import { planFor } from "./plan";

const { call, push, breaths, press, aspirin, flat, sit, noVomit, blows, rub } = AID;

beforeAll(listen);

test.each<[heard: EmergencyId[], said: string, first: readonly string[], never: readonly string[]]>([
  // Who it is
  [["baby"], "my 2 month old baby is not breathing", [call, breaths.baby], [push.them]],
  [["choking"], "my 6 month old is choking", [AID.cough.them, blows.baby], [blows.them]],
  [["choking"], "my 3 year old is choking", [AID.cough.them, blows.them], [blows.baby]],
  [["choking"], "meri patni pet se hai, gale me khana phas gaya", [AID.cough.them, blows.pregnant], []],
  [["choking"], "he is choking", [AID.cough.them, blows.them], [AID.weapon.them]],
  [["choking"], "I am choking", [AID.cough.you, blows.you, call], [blows.them, push.them]],
  [["breathing"], "meri 4 saal ki beti saans nahi le rahi", [call, breaths.them], [push.them]],
  [["heart"], "my chest feels crushed, my wife is at work", [call], [push.them, flat.you]],
  [["heart"], "meri 10 saal ki beti ke seene me dard", [call], [aspirin.them, aspirin.you]],
  [["bleeding"], "my wife gave birth today and bleeds heavily", [call, rub.them], [press.say]],
  [["bleeding"], "I am pregnant and bleeding", [call, AID.leftSide.pregnant.you], [press.say]],
  [["bleeding"], "she is pregnant and cut her hand", [call, press.say], []],
  [["fits"], "she is pregnant and has a fit", [call, AID.fit.them, AID.leftSide.pregnant.them], []],
  [["afterBirth"], "पत्नी को डिलीवरी के बाद बहुत खून आ रहा है", [call, rub.them], []],
  [["breathing"], "bhai mujhe saans nahi aa rahi", [call, sit.you], [push.them]],
  // What has happened
  [["rescue"], "my son hanged himself", [AID.takeDown.them, call, breaths.them], [noVomit.them]],
  [
    ["rescue"],
    "she swallowed harpic to die",
    [call, push.them, noVomit.them],
    [AID.takeDown.them, breaths.them],
  ],
  [["rescue"], "bhai ne celphos kha liya", [call, push.them, noVomit.them], [breaths.them]],
  [["heart"], "dadi gir gayi, kulha me dard", [call], [aspirin.them]],
  [["suicide"], "I took all my tablets, I want to die", [AID.comfort, call, noVomit.you], []],
  [["suicide"], "I want to die", [AID.comfort], [noVomit.you, press.say]],
  [["choking"], "I swallowed a button battery", ["Swallowed, and you breathe well?"], []],
  [["injury"], "there is a knife in his belly", [call, AID.leaveIn.say], [press.say]],
  [["drowning"], "we pulled him out of the river", [call, breaths.them], [AID.reach.them]],
  [["fire"], "his clothes are on fire", [AID.roll.say, AID.callBoth, AID.cool.say], [AID.out]],
  [["fire"], "gas geyser on, my wife lies on the floor", ["Open doors and windows"], [AID.out]],
  [["burn"], "acid on her face", [AID.acid.say, call], [AID.cool.say]],
  [
    ["injury"],
    "his hand was chopped off by the machine",
    [call, press.say, AID.tourniquet.say, AID.cutOff.say],
    [],
  ],
  [
    ["medicine"],
    "I missed my insulin yesterday",
    ["Missed or stopped?"],
    ["Too much insulin", "Take no more"],
  ],
  // What happens together
  [["venom", "unresponsive"], "snake bite, he is not breathing", [call, breaths.them], [push.them]],
  [["heart", "stroke"], "chest pain and his mouth is crooked", [call], [aspirin.them]],
  [["heart", "innerBleeding"], "chest pain and he vomits blood", [call], [aspirin.them]],
  [["heart"], "chest pain and he vomits blood", [call], [aspirin.them]],
  [["lowSugar", "fits"], "my diabetic mother is shaking, sugar 48", ["Awake and able to swallow?"], []],
  [
    ["lowSugar"],
    "my diabetic mother has a fit, sugar 48",
    [call, AID.fit.them],
    ["Awake and able to swallow?"],
  ],
  [
    ["lowSugar"],
    "diabetic papa behosh hai, sugar 35",
    [call, AID.noSugar.them, push.them],
    ["Awake and able to swallow?"],
  ],
  [["breathing", "shock"], "he is breathless, cold and weak", [call], [flat.them]],
  [
    ["allergy", "breathing"],
    "her face swells, she cannot breathe",
    [call, AID.adrenaline, sit.them],
    [flat.them],
  ],
  [["fever", "birth"], "fever 105, my son is hot", [AID.go.them], [call]],
  // The verb alone tells that it is somebody else, and who is unconscious writes nothing.
  [["heart"], "chhati pakad ke baithe hain, paseena aa raha hai", [call, "Let them sit"], [AID.door.you]],
  [["unresponsive"], "बेहोश हो गए हैं, जवाब नहीं दे रहे", [call, push.them], [AID.door.you]],
  [
    ["bleeding"],
    "bhabhi ka 8 mahina chal raha hai, khoon aa raha hai",
    [call, AID.leftSide.pregnant.them],
    [],
  ],
  // What saves is said without the word for it.
  [["heart"], "heavy arm and cold sweat", [call, "Sit down", aspirin.you], []],
  [["voices"], "he hears voices and has taken out a knife", [AID.weapon.them, call], ["Stay calm and near"]],
  [["violence"], "mom is locked in the bathroom and not replying", [call, AID.getIn.them, push.them], []],
  [["harmBaby"], "I shook my baby and now he is limp", [call, breaths.baby], ["Lay the baby on its back"]],
  [
    ["choking"],
    "meat is stuck, I can breathe but cannot swallow my saliva",
    ["You breathe and speak?"],
    [blows.you],
  ],
  [["breathing"], "saans nahi aa rahi, dama hai", [call, sit.you, AID.inhaler.you], []],
  // Who holds a tool threatens nobody, and who tells of a friend is not spoken to as the friend.
  [["injury"], "he cut his foot with an axe", [call, press.say, AID.tourniquet.say], [AID.weapon.them]],
  [
    ["lowSugar"],
    "dad is diabetic, cold sweat, can't be woken",
    [call, AID.noSugar.them, push.them],
    ["Awake and able to"],
  ],
  [["violence"], "they threw acid on her", [AID.acid.say], []],
  [["fire"], "two men lie in the well, gas", [AID.pit.say, call], [AID.airOut.say]],
  [["electric"], "the machine gave her a shock, she can't let go", [AID.power.them, call], []],
  [["pregnancyDanger"], "she's 7 months, the cord hangs out", [call, AID.kneel.them], []],
  [["suicide"], "my friend told me that she wants to die", ["In danger right now"], [AID.comfort]],
  // What only one emergency needs is not given for another.
  [
    ["highSugar"],
    "stopped my steroid tablets, now vomiting and weak",
    [call, flat.you],
    ["Go on with insulin"],
  ],
  [
    ["afterSurgery", "bleeding"],
    "blood in the throat, tonsils out 5 days ago",
    [call, "Sit up, lean"],
    [press.say],
  ],
  [["baby"], "baby just born at home, not crying", [call, AID.newborn], [push.them]],
  [["poison"], "she drank toilet cleaner and is not breathing", [call, push.them], [breaths.them]],
  [["heart"], "khana kha raha tha, achanak seene me dabav", [call, AID.rest.you], []],
  // What sounds like something else.
  [
    ["allergy"],
    "swollen below the jaw, I cannot swallow my saliva",
    [call, sit.you],
    [AID.adrenaline, flat.you],
  ],
  [["allergy", "choking"], "her throat closes after peanuts", [call], [flat.them]],
  [["venom"], "stung in the grass, his eyelids droop", [call, "Let them lie still"], [AID.adrenaline]],
  [["breathing"], "my mother is not getting breath", [call, sit.them], []],
  [["medicine"], "bhool ke bp ki 4 goli kha li", ["Take no more"], ["Missed or stopped?"]],
  [["injury", "unresponsive"], "ped se gir gaya, dono pair sunn hain", [call, AID.spine.them], []],
  [["injury"], "a bike hit his belly yesterday", [call], [AID.safe.them]],
  [["bleeding"], "dad cut his leg, blood everywhere", [call, press.say], ["A tooth was pulled?"]],
  [["bleeding"], "he bit through his tongue, mouth full of blood", [call], [flat.them]],
  [["baby"], "my 5 month old vomits green, tummy swollen", [call], ["Awake? Offer the breast"]],
  // What would harm is said before all else, or left out.
  [
    ["lowSugar"],
    "diabetic dad mumbles, half asleep, mum gives him juice",
    [call, AID.noSugar.them],
    ["Awake and"],
  ],
  [["heart"], "she vomited all day, is cold, thin pulse, no urine", [call, flat.them], [AID.rest.them]],
  [["eye"], "a rocket burst in his eye, it bleeds", ["Something sticks in the eye"], ["A chemical"]],
  [["eye"], "a packet of lime burst in his eye", ["A chemical in the eye?"], []],
  [["injury"], "a live wire lies on his car after the crash", [AID.wired.them], []],
  [
    ["bite"],
    "a dog bit him in spring, now he is afraid of water",
    [call, "Afraid of water"],
    ["Wash the wound"],
  ],
  [["injury"], "his legs are under the fallen wall for an hour", [call, AID.free.them], []],
  // Where one is.
  [["fire"], "smoke on the stairs, my wife and I cannot get out", [AID.trapped.say, AID.callBoth], [AID.out]],
  [["fire"], "my mother is trapped in the burning house, I got out", [AID.trapped.say, AID.out], []],
  [["fire"], "smell of gas behind the neighbour's locked door", [AID.out], [AID.getIn.them]],
  [
    ["violence"],
    "I am hiding, my husband has a knife",
    ["It is not your fault", AID.callQuietly.say],
    [call],
  ],
])("%j in %j", (heard, said, first, never) => {
  const plan = planFor(heard, [said]);
  expect(plan.slice(0, first.length)).toEqual(first.map((line) => expect.stringContaining(line)));
  expect(plan.filter((line) => never.some((text) => line.startsWith(text)))).toEqual([]);
});

test("who does not breathe is pushed, whatever it is called", () => {
  expect(planFor(dangersIn("not breathing"), ["not breathing"]).slice(0, 2)).toEqual([call, push.them]);
});

test("what an earlier message has told still counts", () => {
  expect(planFor(["breathing"], ["my baby is 5 months old", "it stopped breathing"])[1]).toBe(breaths.baby);
});

test("who spoke of a child before is none", () => {
  const plan = planFor(["heart"], ["my 5 year old has a cold", "now I have chest pain"]);
  expect(plan).toContain(aspirin.you);
});

test("whatever is tapped where somebody may be in danger leads to first aid", () => {
  expect(Object.keys(DANGERS).map((said) => planFor(dangersIn(said), [said])[0])).toEqual(
    Object.keys(DANGERS).map(() => call),
  );
});

const PEOPLE = ["my father", "my 3 month old baby", "my 5 year old son", "my pregnant wife", "my own chest"];

test("whatever happens together, and to whom, there is one short plan that calls 112 once", () => {
  const ids = Object.keys(EMERGENCIES) as EmergencyId[];
  const wrong = PEOPLE.flatMap((person) =>
    ids.flatMap((one) =>
      ids.flatMap((other) => {
        const plan = planFor([one, other], [person]);
        const calls = plan.filter((line) => line === call || line === AID.callBoth);
        const isOne = calls.length < 2 && (!calls.length || !plan.some((line) => /worse.*112/i.test(line)));
        const isClear = !(plan.includes(sit.them) && plan.includes(flat.them));
        return plan.length && plan.length <= 7 && new Set(plan).size === plan.length && isOne && isClear
          ? []
          : [[person, one, other]];
      }),
    ),
  );
  expect(wrong).toEqual([]);
});

test("nobody is told to lay themselves on their side, or to press on their own chest", () => {
  const wrong = (Object.keys(EMERGENCIES) as EmergencyId[]).filter((id) =>
    planFor([id], ["my own chest"]).some((line) =>
      /\b(lay|let|help|give|take|bring) (them|her)\b/i.test(line),
    ),
  );
  expect(wrong).toEqual([]);
});
