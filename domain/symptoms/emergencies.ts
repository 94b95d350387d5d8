import { AID, type Deed, type Line } from "./firstAid";

export interface Emergency {
  name: string;
  /** What to do, in this order. A chat says the first 7 that fit, as minutes count. */
  steps: readonly Line[];
  /** What must not be done, whatever else has happened. */
  never?: readonly Deed[];
  /** What else was heard, and is meant by this one: no wound bleeds after a birth. */
  insteadOf?: readonly string[];
  /** Where nobody says of whom: whether it is told by who sees it, or by whom it has happened to. */
  isSeen?: boolean;
}

/** PHYSICIAN */
const LEDGE = {
  them: "Speak calmly, from where they can see you. Keep others back. Do not grab them or argue.",
  you: "Go away from the edge or the tracks, and sit down. Stay on the phone with somebody.",
  only: "ledge",
} as const;

/** Whoever is not awake is helped all the same: see `ALWAYS` of a plan. */
const ONLY_A_LIMB = ["limb", "bone", "little"] as const;

/** Something has hurt the eye, and it is no illness. */
const HURT = ["eye", "caustic", "stuck", "burns"] as const;

/** A baby that was feared for has come to harm. */
const HARMED = ["out", "airless", "beaten", "spine", "vomits", "dropped"] as const;

const WOUNDED = ["blood", "stuck", "severed", "limb", "trunk", "blade", "bloody"] as const;
const VIOLENT = [...WOUNDED, "armed", "out"] as const;

/** What is stuck leaves room for the air. */
const BREATHES = ["gullet", "well", "nose"] as const;
/** Who is no longer awake is pushed. */
const NO_BLOWS = [...BREATHES, "out"] as const;

/** The antidotes of many poisons work only before one feels ill. */
const TOO_LATE =
  "Go to a hospital even if all seems well: many poisons harm only after a day, when the antidote is too late.";

/** Said first, unless it is the breath that is in danger. */
const SWALLOWED = {
  them: "Swallowed, and they breathe well? Go to a hospital now all the same: a battery burns within hours. Nothing to eat or drink.",
  you: "Swallowed, and you breathe well? Go to a hospital now all the same: a battery burns within hours. Nothing to eat or drink.",
  only: "small",
} as const;

const SPIT = {
  say: "Sit up, lean forward and spit the blood out: do not swallow it. Nothing to eat or drink.",
  does: "sit",
} as const;

/** For a doctor to read and correct. "PHYSICIAN" marks what a physician must confirm first. */
const emergencies = {
  fire: {
    name: "Fire, smoke or gas",
    never: ["enter"],
    steps: [
      AID.roll,
      // Who cannot get out must not try, unless it is gas.
      { ...AID.trapped, only: "shutIn" },
      { you: AID.trapped.say, only: "inside", unless: AID.trapped.unless },
      { say: AID.out, unless: ["shutIn", "badAir", "clothes"] },
      { say: AID.out, only: "gas", unless: ["badAir", "clothes"] },
      { say: "A smell of gas? Touch no switch, and light no flame.", only: "gas" },
      AID.callBoth,
      AID.trapped,
      { say: "A pan on fire? Turn off the gas and put a lid on. Never water.", only: "pan" },
      { ...AID.cool, only: ["burns", "clothes"] },
      "Breathed in smoke or fumes? Fresh air, sit up, and to a hospital even if all seems well.",
    ],
  },
  electric: {
    name: "An electric shock",
    isSeen: true,
    steps: [
      AID.power,
      { them: "Struck by lightning? You can touch them at once: help now.", only: "lightning" },
      AID.call,
      AID.push,
      AID.onSide,
      { ...AID.cool, only: "burns" },
      { ...AID.spine, only: "spine" },
      "Go to a hospital even if all seems well: the heart can lose its beat later.",
    ],
  },
  // PHYSICIAN: all steps, above all the breaths for somebody who was hanging.
  rescue: {
    name: "Somebody hurt or poisoned themselves",
    isSeen: true,
    insteadOf: ["unresponsive", "suicide"],
    never: ["feed"],
    steps: [
      { ...AID.reach, when: "water", only: "water", unless: ["outOfWater", "threat"] },
      AID.takeDown,
      AID.call,
      LEDGE,
      // Who bleeds and is awake needs air less.
      { ...AID.press, only: "blood", unless: [...AID.press.unless, "out", "airless"] },
      AID.pushOnly,
      { ...AID.breaths, unless: ["pesticide", "threat"] },
      { say: AID.cool.say, when: "burns", only: "burns" },
      { ...AID.away, when: "away" },
      { ...AID.press, when: "blood" },
      { ...AID.tourniquet, only: "blood" },
      { ...AID.noVomit, when: "swallowed" },
      { say: TOO_LATE, only: "swallowed", unless: ["out", "airless"] },
      { ...AID.spine, when: "spine" },
      { them: "Only threatened so far? Take it seriously, and ask openly.", when: "threat", only: "threat" },
      { ...AID.onSide, unless: "threat" },
      "Stay with them, without blame. Tele-MANAS, 14416, helps you both.",
      { say: "Put blades, tablets and ropes out of reach.", unless: "ledge" },
    ],
  },
  burn: {
    name: "A large burn, or acid on the skin",
    isSeen: true,
    steps: [
      { say: AID.roll.say, only: "clothes" },
      AID.acid,
      AID.cool,
      AID.call,
      "Take off rings and tight clothes. Leave what sticks to the skin.",
      {
        child: "Cool only the burn, and keep the rest warm.",
        baby: "Cool only the burn, and keep the rest warm.",
      },
      "Then cover it loosely with a clean cloth. Do not burst blisters.",
    ],
  },
  eye: {
    name: "An eye in danger",
    steps: [
      {
        say: "A chemical in the eye? Rinse the open eye under running water now, for 20 minutes.",
        when: "caustic",
        only: HURT,
      },
      {
        say: "Something sticks in the eye, or it was hit or burst? Do not pull, rinse or press. Cover it loosely with a paper cup.",
        when: "stuck",
        only: HURT,
      },
      "Go to a hospital now, best to one with an eye doctor, day or night. Hours decide. Do not drive.",
      { say: "A weak arm, a crooked face or unclear speech too? Call 112 or press SOS.", unless: HURT },
      "Do not rub. No ghee, honey, rose water or old drops.",
    ],
  },
  choking: {
    name: "Choking",
    isSeen: true,
    never: ["feed", "lay"],
    steps: [
      { ...SWALLOWED, unless: ["breathless", "airless", "out", "gullet", "nose"] },
      {
        them: "They breathe and speak? Let them sit up and spit. Nothing to eat or drink. Take them to a hospital emergency now.",
        you: "You breathe and speak? Sit up and spit. Nothing to eat or drink. Go to a hospital emergency now.",
        only: "gullet",
      },
      { say: "Out again? See a doctor today all the same, above all after blows or pushes.", only: "well" },
      {
        say: "Something in the nose or ear? Do not poke. Go to a hospital now: a battery burns within hours.",
        only: "nose",
      },
      { say: "Breathing gets hard? Call 112 now, or press SOS.", only: BREATHES },
      AID.loosen,
      { ...AID.cough, unless: NO_BLOWS },
      { ...AID.blows, unless: NO_BLOWS },
      { say: AID.call, unless: BREATHES },
      AID.door,
      AID.push,
      { ...SWALLOWED, unless: ["gullet", "nose"] },
    ],
  },
  allergy: {
    name: "Severe allergy",
    steps: [
      AID.call,
      AID.adrenaline,
      { ...AID.sit, only: ["breathless", "throat"], unless: "out" },
      { ...AID.flat, unless: ["breathless", "throat"] },
      AID.door,
      { say: "Scrape out the sting at once, with a nail or a card.", only: "bee" },
      "Take no more of what caused it. Allergy tablets alone are not enough.",
      { ...AID.inhaler, only: "asthma" },
      AID.push,
    ],
  },
  venom: {
    name: "Snake or scorpion bite",
    never: ["aspirin"],
    steps: [
      AID.call,
      {
        them: "Let them lie still, and do not let them walk. Take off rings, watch and tight clothes.",
        you: "Stay still and do not walk: let others carry you. Take off rings, watch and tight clothes.",
        does: "lay",
      },
      {
        say: "Do not tie, cut, suck or ice it. No healer first. Do not try to catch the snake.",
        unless: "scorpion",
      },
      // PHYSICIAN: the cold cloth.
      {
        say: "A scorpion? Do not tie, cut or suck the sting. A cold cloth eases the pain. A child can get very ill within an hour.",
        only: "scorpion",
      },
      // PHYSICIAN
      { say: "A band is tied already? Leave it, and tell the hospital: it is opened there.", only: "tied" },
      {
        say: "Keep the arm or leg still with a stick and cloth, as for a broken bone.",
        unless: "scorpion",
      },
      {
        them: "Get them to a hospital with antivenom. Note the time of the bite.",
        you: "Get to a hospital with antivenom. Note the time of the bite.",
      },
      AID.breaths,
    ],
  },
  poison: {
    name: "Poison or too much medicine",
    never: ["feed", "aspirin"],
    steps: [
      AID.air,
      AID.call,
      { say: TOO_LATE, only: "well" },
      { ...AID.noVomit, when: "swallowed", unless: "fumes" },
      {
        say: "On the skin or clothes too? Take them off and wash the skin. Do not touch it yourself.",
        when: "skin",
        only: ["skin", "pesticide"],
      },
      { say: AID.heat, only: "hot" },
      AID.onSide,
      AID.pushOnly,
      AID.push,
      AID.door,
      "Say what it was, how much and when. Take the packet or bottle along.",
      AID.onPurpose,
      TOO_LATE,
    ],
  },
  fits: {
    name: "A fit (seizure)",
    isSeen: true,
    never: ["feed", "sit", "aspirin"],
    steps: [
      AID.call,
      AID.fit,
      {
        them: "Look at the clock, and put something soft under the head.",
        you: "Lie down on your side, away from edges, water and fire. Do not drive.",
      },
      { them: "When it stops, lay them on their side and check the breathing." },
      {
        child: "Hot? Take off thick clothes. No cold bath, and no medicine by mouth now.",
        baby: "Hot? Take off thick clothes. No cold bath, and no medicine by mouth now.",
      },
      AID.door,
      AID.push,
      "A known epilepsy, and over within 5 minutes? Then see the usual doctor soon.",
    ],
  },
  heat: {
    name: "Heatstroke",
    isSeen: true,
    steps: [
      AID.call,
      {
        them: "Bring them into the shade. Pour water over the whole body and fan hard. Go on until help comes.",
        you: "Go into the shade. Pour water over your whole body, and fan. Go on until help comes.",
      },
      "Take off thick clothes. Ice or wet cloths go on neck, armpits and groin.",
      {
        them: "Fully awake? Give cool water in small sips.",
        you: "Drink cool water in small sips.",
        does: "sip",
      },
      AID.onSide,
      AID.push,
      "Fever tablets do not help against heat.",
    ],
  },
  drowning: {
    name: "Drowning",
    isSeen: true,
    steps: [
      AID.reach,
      AID.call,
      AID.breaths,
      { them: "Do not press the belly, and do not turn them upside down to get the water out." },
      AID.onSide,
      "Take off wet clothes and keep warm.",
      "Go to a hospital even if all seems well: water in the lungs harms later.",
    ],
  },
  injury: {
    name: "Serious injury",
    isSeen: true,
    never: ["feed", "aspirin", "sit"],
    steps: [
      { ...AID.safe, only: "road" },
      AID.loosen,
      AID.call,
      AID.free,
      AID.leaveIn,
      AID.ear,
      { ...AID.press, only: ["blood", "severed", "blade"] },
      { ...AID.tourniquet, only: ["blood", "severed", "blade"] },
      AID.cutOff,
      { ...AID.spine, only: "spine" },
      AID.bone,
      AID.press,
      { say: AID.bone.say, unless: ["blood", "stuck", "severed", "blade"] },
      { ...AID.push, unless: ["pesticide", ...ONLY_A_LIMB] },
      { ...AID.onSide, unless: ONLY_A_LIMB },
      AID.door,
      AID.noFood,
      { ...AID.spine, unless: ["out", "limb"] },
      { them: "Keep them warm, and go on talking to them." },
    ],
  },
  afterBirth: {
    name: "Heavy bleeding after a birth",
    isSeen: true,
    insteadOf: ["bleeding", "maternity", "pregnancyDanger"],
    never: ["aspirin"],
    steps: [
      AID.call,
      AID.rub,
      {
        them: "Lay her flat with the legs up, and keep her warm.",
        you: "Lie flat with your legs up, and keep warm.",
        does: "lay",
      },
      {
        them: "Let her pass urine if she can, and let the baby drink at the breast.",
        you: "Pass urine if you can, and let the baby drink at the breast.",
      },
      "The afterbirth has not come? Do not pull on the cord.",
      AID.door,
      {
        them: "She does not breathe normally? Push hard and fast on the centre of her chest, 2 pushes a second.",
      },
    ],
  },
  birth: {
    name: "The baby is coming",
    isSeen: true,
    steps: [
      AID.call,
      { ...AID.rub, only: "blood" },
      AID.kneel,
      { say: AID.birth, unless: ["newborn", "cord"] },
      AID.newborn,
      "It still does not breathe? Blow 5 small breaths into mouth and nose. Then 30 pushes with two thumbs on its breastbone, 2 breaths, and so on.",
      "Do not pull or cut the cord. Mother and baby stay warm, together.",
      {
        them: "Heavy bleeding after the birth? Rub her belly firmly below the navel.",
        you: "Heavy bleeding after the birth? Rub your belly firmly below the navel.",
        unless: "blood",
      },
      AID.door,
    ],
  },
  pregnancyDanger: {
    name: "Danger in pregnancy or after a birth, or a very heavy period",
    insteadOf: ["bleeding", "maternity"],
    never: ["aspirin", "feed"],
    steps: [
      AID.call,
      { ...AID.fit, only: "fit" },
      AID.leftSide,
      { ...AID.flat, pregnant: null, mother: null },
      { say: AID.birth, only: "coming" },
      AID.noFood,
      { say: "Put a pad outside only, and keep the used ones to show how much it is.", only: "womb" },
      AID.door,
      {
        pregnant: "Take the pregnancy card along.",
        mother: "Say when the baby was born. Take the pregnancy card along.",
      },
      AID.push,
    ],
  },
  labour: {
    name: "Labour has begun",
    steps: [
      { say: AID.call, only: "cord" },
      AID.kneel,
      "Go to your hospital now with pains every 5 minutes, with any bleeding, or when the water has broken.",
      {
        them: "She has to push, or something comes out? Call 112 now, or press SOS. Let her lie down.",
        you: "You have to push, or something comes out? Call 112 now, or press SOS. Lie down.",
      },
      "Before week 37, after a caesarean, with twins, or far away? Go with the first pains.",
      "No car? 102 and 108 send a free ambulance. Do not travel alone. Take the pregnancy card along.",
      "None of these? Rest, drink something, and call your hospital.",
    ],
  },
  maternity: {
    name: "A warning sign in pregnancy or after a birth",
    steps: [
      "Go to your maternity hospital now, day or night. Do not travel alone. No car? 102 and 108 send a free ambulance.",
      "Much blood, a fit, fainting, hard breathing, or a very bad headache? Call 112 now, or press SOS.",
      // PHYSICIAN
      {
        mother:
          "A fever, pain or a bad smell after a birth can turn dangerous within hours: it needs medicine today.",
      },
      "Only a check can show whether all is well, and you disturb nobody.",
      "Say how many weeks it is, or when the baby was born. Take the pregnancy card along.",
      {
        say: "Rh-negative? After any bleeding, a fall or a blow, ask for the anti-D injection.",
        only: "womb",
      },
    ],
  },
  heart: {
    name: "Chest pain",
    insteadOf: ["pressure"],
    never: ["lay"],
    steps: [
      AID.call,
      AID.rest,
      AID.aspirin,
      AID.door,
      { say: "Do not wait to see if it is gas.", only: "chest", unless: "racing" },
      AID.push,
    ],
  },
  breathing: {
    name: "Cannot breathe",
    insteadOf: ["pressure"],
    never: ["lay"],
    steps: [
      AID.call,
      { ...AID.sit, unless: "out" },
      // PHYSICIAN
      {
        say: "A swollen throat, and drooling? Do not look into it or lie down. Nothing to eat or drink.",
        only: ["drool", "jaw"],
      },
      { ...AID.inhaler, unless: ["out", "airless", "spent", "drool", "jaw"] },
      // PHYSICIAN
      {
        say: "No inhaler that works? Let somebody ask neighbours and the nearest chemist for salbutamol. Do not wait for it: the ambulance has some.",
        only: "spent",
      },
      AID.door,
      "Open a window, and loosen tight clothes.",
      AID.push,
    ],
  },
  stroke: {
    name: "Signs of a stroke",
    insteadOf: ["pressure"],
    never: ["feed", "aspirin"],
    steps: [
      AID.call,
      {
        them: "Look at the clock. When were they last well? Tell the ambulance.",
        you: "Look at the clock. Tell the ambulance when it began.",
      },
      AID.noFood,
      AID.headUp,
      AID.onSide,
      AID.door,
      "Do not wait for it to pass. Ask for a hospital with a CT scan: the first hours decide.",
    ],
  },
  unresponsive: {
    name: "Not responding",
    isSeen: true,
    never: ["feed", "aspirin", "sit"],
    steps: [
      AID.call,
      AID.pushOnly,
      AID.push,
      AID.gasping,
      AID.onSide,
      { say: AID.heat, only: "hot" },
      { you: "Lie down with your legs up. Do not get up quickly, and do not stay alone." },
      { them: "Drunk? Do not leave them alone to sleep it off.", only: "drunk" },
      {
        them: "Awake again? Let them lie with the legs up, and let a doctor look today.",
        only: "well",
      },
      { them: "No water on the face, and nothing to smell or drink.", unless: "well" },
    ],
  },
  innerBleeding: {
    name: "Blood in vomit or spit, or black stool",
    insteadOf: ["bleeding"],
    never: ["feed", "aspirin"],
    steps: [
      { say: AID.call, unless: "little" },
      { ...AID.go, only: "little" },
      {
        them: "Let them lie on the side. Weak, cold or pale? Raise the legs.",
        you: "Lie on your side. Weak, cold or pale? Raise your legs.",
        unless: "out",
        does: "lay",
      },
      AID.noFood,
      AID.door,
      { say: "More blood, dizzy, cold or pale? Call 112 now, or press SOS.", only: "little" },
      "Take all medicines along, painkillers and blood thinners above all.",
      AID.push,
    ],
  },
  bleeding: {
    name: "Heavy bleeding",
    isSeen: true,
    never: ["aspirin"],
    steps: [
      { say: AID.call, unless: "little" },
      AID.nose,
      AID.leaveIn,
      AID.ear,
      {
        say: "A tooth was pulled? Sit up, and bite hard on a rolled, clean cloth for 20 minutes. Spit the blood out.",
        only: "tooth",
        does: "sit",
      },
      { ...AID.press, unless: [...AID.press.unless, "tooth"] },
      AID.tourniquet,
      { ...SPIT, only: "inMouth", unless: "tooth" },
      { ...AID.flat, unless: ["nose", "tooth", "inMouth", "spine"] },
      AID.cutOff,
      { say: "It does not stop, or it makes faint? Call 112 now, or press SOS.", only: "little" },
      AID.door,
      AID.onPurpose,
      "Blood thinners? Say so, and take no more of them until a doctor has looked.",
    ],
  },
  suicide: {
    name: "Thoughts of ending your life",
    isSeen: false,
    steps: [
      { you: AID.comfort },
      { say: AID.call, only: ["done", "ledge"] },
      LEDGE,
      {
        say: "In danger right now, hurt, or taken something? Call 112 or press SOS.",
        unless: ["done", "ledge"],
      },
      { ...AID.press, only: "blood" },
      { ...AID.tourniquet, only: "blood" },
      { ...AID.noVomit, only: "swallowed" },
      { say: TOO_LATE, only: "swallowed" },
      { them: "Take it seriously, and stay with them. Not with you? Tell 112 where they are." },
      AID.talk,
      { you: "Go to someone you trust, or ask them to come. Say: I am not safe alone." },
      { them: "Ask openly, and listen. No blame, and no promise to keep it secret." },
      {
        say: "Put tablets, poison, ropes and blades out of reach. No alcohol: it makes the thoughts stronger.",
        unless: "ledge",
      },
    ],
  },
  harmBaby: {
    name: "Afraid of harming your baby",
    isSeen: false,
    steps: [
      { say: AID.call, only: HARMED },
      { say: AID.breaths.baby, only: HARMED },
      {
        say: "Was the baby shaken, dropped or hurt? Call 112 now, or press SOS, even if all seems well.",
        unless: HARMED,
      },
      {
        say: "Lay the baby on its back in bed, and go into the next room. Crying does no harm.",
        unless: HARMED,
      },
      "Let someone come and take over now. Nobody there, or voices that say so? Call 112 or press SOS.",
      AID.talk,
      { say: "Such thoughts frighten many parents, and they can be treated.", unless: HARMED },
      { you: "See a doctor today, and say it as you said it here. You are not a bad parent." },
      { them: "Do not leave her or him alone with the baby. See a doctor together today, without blame." },
    ],
  },
  voices: {
    name: "Voices, or strange and frightening ideas",
    isSeen: true,
    steps: [
      AID.call,
      { them: AID.weapon.them },
      {
        say: "A small child there? Bring it to somebody else now. After a birth this needs a hospital today, also if all seems well in between.",
        only: ["baby", "mother"],
      },
      { you: "Do not stay alone, and keep away from whoever you fear to harm." },
      {
        them: "Stay calm and near, but do not hold them. Do not argue about what they hear or believe.",
        unless: "armed",
      },
      AID.talk,
      "Put knives, tablets and poison out of reach.",
      "It is an illness and nobody's fault, and it heals well.",
    ],
  },
  violence: {
    name: "Violence or abuse",
    isSeen: false,
    steps: [
      { you: "It is not your fault. You have a right to be safe." },
      AID.acid,
      { say: AID.call, only: VIOLENT },
      { ...AID.press, only: WOUNDED },
      { say: "Go where other people are, or behind a door that locks.", only: "armed" },
      { say: "In danger now? Call 112 or press SOS. Go where other people are.", unless: VIOLENT },
      {
        say: "After rape, do not wash or change clothes before the doctor has looked, if you can bear it. Medicine against HIV and pregnancy works within 3 days.",
        only: "rape",
      },
      {
        say: "Choked or strangled? Go to a hospital today, even if all seems well: the throat can swell later.",
        only: "throat",
      },
      "Women: call 181, free, day and night. Children: call 1098.",
      "Any hospital must treat first and free, without a police report.",
      { you: "Do not tell the violent person that you called." },
    ],
  },
  baby: {
    name: "A small child in danger",
    isSeen: true,
    steps: [
      AID.call,
      { ...AID.blows, only: "throat", unless: "out" },
      { ...AID.fit, only: "fit" },
      AID.pushOnly,
      AID.breaths,
      { ...AID.sit, only: "breathless" },
      AID.ors,
      { say: AID.noFood, only: "blocked" },
      { baby: "Cold? Hold the baby against your skin, under a cloth.", unless: "fever" },
      { baby: "Hot? Take off thick clothes. No cold bath.", only: "fever" },
      {
        baby: "Awake? Offer the breast, also on the way. No gripe water, honey or ghutti.",
        child: "Awake? Give small sips of water or ORS, also on the way.",
        unless: ["spine", "blue", "airless", "loose", "blocked"],
        does: "sip",
      },
      AID.onSide,
      { baby: "No fever medicine for a baby under 3 months without a doctor.", only: "fever" },
      "Take the vaccination card and all medicines along.",
    ],
  },
  fever: {
    name: "A fever of 105 °F or more",
    steps: [
      AID.go,
      "Hard to wake, confused, a fit, a stiff neck or spots? Call 112 now, or press SOS.",
      { say: AID.heat, baby: null },
      {
        say: "Paracetamol as the packet says, at most every 6 hours. No aspirin or ibuprofen: it may be dengue.",
        child:
          "Paracetamol only, by weight: 15 mg for each kilo, at most every 6 hours. No aspirin or ibuprofen.",
        baby: "Under 3 months? No medicine without a doctor. Older: paracetamol only, 15 mg for each kilo.",
        does: "feed",
      },
      "Thin clothes, small sips, and a cloth with lukewarm water. No ice.",
    ],
  },
  // PHYSICIAN: all steps.
  bite: {
    name: "Bitten or scratched by an animal",
    steps: [
      "Wash the wound now with soap and running water, for 15 minutes. No chilli, oil or turmeric.",
      { say: "It bleeds a lot? Press on it, and call 112 or press SOS.", only: "blood" },
      {
        say: "Then go to a hospital today for the rabies vaccine, also after a small scratch, and also from a pet.",
        child:
          "Then go to a hospital now for the rabies vaccine, also after a small scratch, and also from a pet.",
        baby: "Then go to a hospital now for the rabies vaccine, also after a small scratch, and also from a pet.",
      },
      { say: "On the face, neck or hand, or deep? Go now, without waiting.", child: null, baby: null },
      "The skin is broken or it bled? Ask for rabies serum as well, in the wound.",
      {
        pregnant: "Vaccine and serum are safe in pregnancy.",
        mother: "Vaccine and serum are safe while you breastfeed.",
      },
      "Rabies cannot be cured once it breaks out, but the vaccine prevents it. Take every dose on its day.",
    ],
  },
  // PHYSICIAN: all steps, above all which medicines need a hospital.
  medicine: {
    name: "A mistake with a medicine",
    steps: [
      {
        say: "Missed or stopped? Call the doctor who prescribed it today. Never a double dose to make up for it.",
        only: "missed",
      },
      {
        them: "Give no more of it now, and do not make them vomit. Keep the packet.",
        you: "Take no more of it now, and do not vomit. Keep the packet.",
        unless: "missed",
      },
      {
        them: "Too much insulin or sugar medicine? Give something sweet now, if fully awake.",
        you: "Too much insulin or sugar medicine? Eat something sweet now.",
        only: "diabetes",
        unless: "missed",
        does: "feed",
      },
      // PHYSICIAN
      {
        them: "Too much pressure medicine? Let them lie with the legs up, and not walk alone.",
        you: "Too much pressure medicine? Lie with your legs up, and do not walk alone.",
        only: "pressurePill",
        unless: "missed",
      },
      { ...AID.go, only: ["strongMedicine", "diabetes", "many"] },
      { child: AID.go.them, baby: AID.go.them, pregnant: AID.go },
      "Very sleepy, confused, fainted, swollen or short of breath? Call 112 now, or press SOS.",
      {
        say: "For sugar, blood, heart, sleep, fits or cancer? Go to a hospital now, even if all seems well.",
        unless: ["strongMedicine", "diabetes", "many"],
        child: null,
        baby: null,
        pregnant: null,
      },
      "Call a doctor or chemist. Say what it was, how much, and when.",
      { say: "In the eye or on the skin? Rinse with clean water for 20 minutes.", only: ["eye", "skin"] },
    ],
  },
  // PHYSICIAN: all steps.
  infection: {
    name: "A dangerous infection, or too little water in the body",
    steps: [
      AID.go,
      "Confused, hard to wake, cold and pale, fast breathing, bleeding or hardly any urine? Call 112 now, or press SOS.",
      AID.ors,
      {
        say: "Loose motions? A glass of ORS after each, in sips, also on the way.",
        baby: null,
        child: null,
        only: "loose",
        does: "sip",
      },
      {
        say: "Awake, and no strong belly pain? Small sips of ORS or water, also on the way.",
        unless: ["loose", "blocked"],
        baby: "Awake? Offer the breast and small sips of ORS, also on the way.",
        does: "sip",
      },
      { say: "For a fever only paracetamol. No ibuprofen or aspirin: it may be dengue.", only: "fever" },
      "Say since when, and take all medicines and reports along.",
    ],
  },
  lowSugar: {
    name: "Very low sugar",
    insteadOf: ["brain"],
    steps: [
      {
        them: "Awake and able to swallow? Give 3 teaspoons of sugar in water, or juice, now.",
        you: "Take 3 teaspoons of sugar in water, or juice, now.",
        unless: "well",
        does: "feed",
      },
      {
        say: AID.call,
        only: ["dazed", "out", "chest"],
      },
      {
        say: "Measure after 15 minutes. Still low or shaky? The same again. Then eat something.",
        does: "feed",
      },
      {
        say: "Drowsy, a fit, or no better after the second time? Nothing in the mouth. Call 112 or press SOS.",
        unless: "drowsyDiabetic",
      },
      {
        say: "Too much insulin or sugar medicine? To a hospital now, even if all seems well.",
        only: "overdosed",
      },
      AID.onSide,
      AID.door,
      "No insulin or sugar tablet now. Ask the doctor today: the sugar can fall again.",
    ],
  },
  highSugar: {
    name: "Very high sugar",
    steps: [
      AID.go,
      "Vomiting, deep breathing, very sleepy or confused? Call 112 now, or press SOS.",
      { say: "Fully awake? Plain water in small sips. No sweet drinks.", does: "sip" },
      "Go on with insulin as the doctor told, also without food. Take it along, with the meter and the readings.",
    ],
  },
  shock: {
    name: "Very low blood pressure, or cold and weak",
    never: ["sit", "aspirin"],
    steps: [
      AID.call,
      { ...AID.press, only: "blood" },
      AID.flat,
      AID.door,
      { say: AID.noFood, unless: ["steroid", "loose"] },
      // PHYSICIAN
      {
        say: "Loose motions, and wide awake? ORS in small sips, also on the way.",
        only: "loose",
        does: "sip",
      },
      AID.onSide,
      {
        say: "A steroid was missed or stopped? Tell 112 and the hospital at once: the body needs it now.",
        only: "steroid",
      },
      "Say whether there was fever, dengue, bleeding, loose motions or a new medicine.",
    ],
  },
  brain: {
    name: "Confusion, a sudden terrible headache, or fever with a stiff neck",
    insteadOf: ["pressure"],
    never: ["aspirin"],
    steps: [
      AID.call,
      AID.sugar,
      AID.onSide,
      AID.headUp,
      AID.door,
      AID.noFood,
      "Tell the ambulance when it began and which medicines were taken. Do not wait until morning.",
    ],
  },
  belly: {
    name: "Strong belly pain, a blocked bowel, or a painful testicle",
    never: ["feed", "aspirin"],
    steps: [
      { say: AID.call, only: ["rigid", "faints"] },
      AID.go,
      { say: "A testicle hurts? The first 6 hours decide.", only: "testicle" },
      "Nothing to eat or drink, no hot water bag, no laxative.",
      {
        say: "Could there be a pregnancy? Say so at once.",
        child: null,
        baby: null,
        pregnant: null,
        unless: ["testicle", "man"],
      },
      "Fainting, cold and pale, or a belly as hard as wood? Call 112 now, or press SOS.",
    ],
  },
  labValue: {
    name: "A test result that cannot wait",
    steps: [
      AID.go,
      "Take the report along.",
      "Chest pain, fainting, bleeding, a fit, confusion or hard breathing? Call 112 now, or press SOS.",
      "No new medicine before a doctor has seen the result.",
    ],
  },
  pressure: {
    name: "Blood pressure or pulse much too high or too low",
    steps: [
      "Chest pain, breathless, weak arm, unclear speech, blurred sight, strong headache, fainting? Call 112 now, or press SOS.",
      {
        say: "Sit quietly for 5 minutes and measure again. Still 180/120 or more? See a doctor today.",
        when: "highPressure",
      },
      { say: "No extra tablet, and none under the tongue.", when: "highPressure" },
      {
        say: "A pulse below 45 or above 140 at rest? Go to a hospital now. Let someone drive.",
        when: "pulse",
      },
      { say: "Below 90/60, and dizzy? Lie with the legs up, and go to a hospital.", when: "lowPressure" },
      "Take all medicines and the readings along.",
    ],
  },
  afterSurgery: {
    name: "After an operation, or with a plaster",
    steps: [
      { say: AID.call, only: "mouth" },
      { ...SPIT, only: "mouth" },
      "Go to a hospital now, best to the one that operated. Do not wait for the next visit, and do not drive.",
      {
        say: "It bleeds? Press on it with a clean cloth, without a break.",
        unless: ["mouth", "plaster", "eye", "urine"],
      },
      "Bleeding a lot, bowel in the wound, very weak or breathless? Call 112 now, or press SOS.",
      {
        say: "A wound has opened? Cover it with a clean, wet cloth. Push nothing back in.",
        unless: ["mouth", "plaster", "eye", "urine"],
      },
      {
        say: "Numb, cold, blue or very painful below a plaster? It may be too tight. Keep the limb level with the heart.",
        only: "plaster",
      },
      { say: "Trouble with an operated eye? Do not rub or press it.", only: "eye" },
      { say: "No urine, or a swollen belly? Nothing to eat or drink, and no laxative.", only: "urine" },
      "Take the discharge paper and all medicines along.",
    ],
  },
  help: {
    name: "Help is needed now",
    steps: [
      AID.call,
      // PHYSICIAN
      {
        say: "Afraid of water after an animal's bite, also months ago? Tell 112 and the hospital. Force no drink, and keep the spit off your skin.",
        only: "rabid",
      },
      // PHYSICIAN
      {
        say: "A stiff jaw or body after a wound? Keep it dark and quiet, and touch little. Nothing in the mouth.",
        only: "lockjaw",
      },
      "Well enough to travel? Let someone drive to a hospital at once.",
      AID.push,
      AID.door,
      "Say what happened, and since when. Take all medicines along.",
      "Tell me too: is everybody awake? Breathing? Bleeding?",
    ],
  },
} satisfies Record<string, Emergency>;

export type EmergencyId = keyof typeof emergencies;
export const EMERGENCIES: Record<EmergencyId, Emergency> = emergencies;

/** Whom to call where somebody to talk to helps as much as an ambulance. */
export const TALK_TO: Partial<Record<EmergencyId, readonly { name: string; phone: string }[]>> = {
  suicide: [{ name: "Tele-MANAS", phone: "14416" }],
  harmBaby: [{ name: "Tele-MANAS", phone: "14416" }],
  voices: [{ name: "Tele-MANAS", phone: "14416" }],
  violence: [
    { name: "Women Helpline", phone: "181" },
    { name: "Child Helpline", phone: "1098" },
  ],
};
