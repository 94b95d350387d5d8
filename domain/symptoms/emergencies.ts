import { AID } from "./firstAid";

export interface Emergency {
  name: string;
  /** What to do, in this order; at most 7, as minutes count. */
  steps: readonly string[];
  /** What else was heard, and is meant by this one: no wound bleeds after a birth. */
  insteadOf?: readonly string[];
}

const emergencies = {
  fire: {
    name: "Fire, smoke or gas",
    steps: [
      AID.out,
      AID.trapped,
      AID.roll,
      AID.callBoth,
      AID.push,
      AID.cool,
      "Breathed in smoke or fumes? Fresh air, sit up, and to a hospital even if they feel well.",
    ],
  },
  electric: {
    name: "An electric shock",
    steps: [
      AID.power,
      AID.call,
      AID.push,
      AID.cool,
      "Go to a hospital even if they feel well: the heart can lose its beat later.",
    ],
  },
  rescue: {
    name: "Somebody hurt or poisoned themselves",
    steps: [
      AID.takeDown,
      AID.call,
      AID.breaths,
      AID.press,
      AID.onSide,
      AID.onPurpose,
      "Put blades, tablets and ropes out of reach. No blame now, and no questions why.",
    ],
  },
  burn: {
    name: "A large burn, or acid on the skin",
    steps: [
      AID.cool,
      AID.acid,
      AID.roll,
      AID.call,
      "Take off rings and tight clothes. Leave what sticks to the skin.",
      "A small child? Cool only the burn, and keep the rest warm.",
      "Then cover it loosely with a clean cloth. Do not burst blisters.",
    ],
  },
  eye: {
    name: "An eye in danger",
    steps: [
      "Acid, lime, cleaner or another chemical? Rinse the open eye under running water now, for 20 minutes.",
      "Then go to a hospital at once, best to one with an eye doctor. So does anybody whose eye was hit, cut or burnt.",
      "Something sticks in the eye? Do not pull, rinse or press. Cover it loosely, with a paper cup.",
      "Sight suddenly gone, a dark curtain, flashes, or great pain? Go now, day or night. Hours decide.",
      "A weak arm, a crooked face or unclear speech too? Call 112 or press SOS.",
      "Do not rub. No ghee, honey, rose water or old drops.",
    ],
  },
  choking: {
    name: "Choking",
    steps: [
      AID.cough,
      AID.blows,
      AID.call,
      AID.push,
      AID.neverBelly,
      "Swallowed a battery, a magnet or something sharp? Go to a hospital now, even if all seems well. Nothing to eat or drink.",
    ],
  },
  allergy: {
    name: "Severe allergy",
    steps: [
      AID.call,
      AID.adrenaline,
      AID.flat,
      "Stop what caused it: the food, the medicine, the sting. Allergy tablets alone are not enough.",
      AID.inhaler,
      AID.push,
    ],
  },
  venom: {
    name: "Snake or scorpion bite",
    steps: [
      AID.call,
      "Keep them calm and still. Take off rings, watch and tight clothes.",
      "Keep the arm or leg still with a stick and cloth, as for a broken bone.",
      "Carry them to a hospital with antivenom. Note the time of the bite.",
      "Do not tie, cut, suck or ice it. No healer first. Do not try to catch the snake.",
      AID.breaths,
    ],
  },
  poison: {
    name: "Poison or too much medicine",
    steps: [
      AID.call,
      "Do not make them vomit. No salt water, milk or oil.",
      "Say what was taken, how much and when. Take the packet or bottle along.",
      AID.onSide,
      AID.push,
      "They feel well? To a hospital all the same: many poisons harm only after a day.",
      AID.onPurpose,
    ],
  },
  fits: {
    name: "A fit (seizure)",
    steps: [
      AID.callForFit,
      AID.fit,
      "Look at the clock, and put something soft under the head. No shoe or onion to smell.",
      "When it stops, lay them on their side and check the breathing.",
    ],
  },
  heat: {
    name: "Heatstroke",
    steps: [
      AID.call,
      "Bring them into the shade. Take off thick clothes.",
      "Pour water over the whole body and fan hard. Go on until help comes.",
      "Fully awake? Give cool water in small sips.",
      AID.onSide,
      "Fever tablets do not help against the heat of the sun.",
    ],
  },
  drowning: {
    name: "Drowning",
    steps: [
      AID.reach,
      AID.call,
      AID.breaths,
      "Do not press the belly, and do not turn them upside down to get the water out.",
      "Breathing? Lay them on their side. Take off wet clothes and keep them warm.",
      "Everyone who was under water must go to a hospital, even if they feel well.",
    ],
  },
  injury: {
    name: "Serious injury",
    steps: [AID.safe, AID.call, AID.push, AID.press, AID.spine, AID.vomits, AID.bone],
  },
  afterBirth: {
    name: "Heavy bleeding after a birth",
    insteadOf: ["bleeding"],
    steps: [
      AID.call,
      AID.rub,
      AID.flat,
      "Let the baby drink at the breast.",
      "The afterbirth has not come? Do not pull on the cord.",
      "She does not breathe normally? Push hard and fast on the centre of her chest, 2 pushes a second.",
    ],
  },
  birth: {
    name: "The baby is coming",
    steps: [
      AID.call,
      AID.birth,
      AID.newborn,
      `The cord comes first? ${AID.kneel}`,
      "It still does not breathe? Blow 5 small breaths into its mouth and nose.",
      "Heavy bleeding after the birth? Rub her belly firmly below the navel, and let the baby drink.",
      "Do not leave her alone. Take the pregnancy card along.",
    ],
  },
  pregnancyDanger: {
    name: "Danger in pregnancy or after a birth, or a very heavy period",
    insteadOf: ["bleeding"],
    steps: [
      AID.call,
      AID.leftSide,
      AID.fit,
      AID.birth,
      "A pad soaked every hour is too much blood, pregnant or not.",
      "Take the pregnancy card along.",
    ],
  },
  labour: {
    name: "Labour has begun",
    steps: [
      "She has to push, or something comes out? Call 112 now, or press SOS. Let her lie down.",
      "Go to your hospital now with pains every 5 minutes, with any bleeding, or when the water has broken.",
      "Go with the first pains before week 37, after a caesarean, with twins, or if you live far away.",
      "No car? 102 and 108 send a free ambulance. Do not travel alone. Take the pregnancy card along.",
      "None of these? Rest, drink something, and call your hospital.",
    ],
  },
  maternity: {
    name: "A warning sign in pregnancy or after a birth",
    steps: [
      "Go to your maternity hospital now, day or night. Do not travel alone. No car? 102 and 108 send a free ambulance.",
      "Much blood, a fit, fainting, hard breathing, or a very bad headache? Call 112 now, or press SOS.",
      "Often all is well. But only a check can show it, and you disturb nobody.",
      "Say how many weeks pregnant you are, or when you gave birth. Take the pregnancy card along.",
      "Rh-negative? After any bleeding, a fall or a blow, ask for the anti-D injection.",
    ],
  },
  heart: {
    name: "Chest pain",
    steps: [
      AID.call,
      "Sit down, lean on something and stay still. Do not walk, climb stairs or drive.",
      AID.aspirin,
      "Unlock the door, and let someone stay with you. Do not wait to see if it is gas.",
      AID.push,
    ],
  },
  breathing: {
    name: "Cannot breathe",
    steps: [AID.call, AID.push, AID.sit, AID.inhaler, "Open tight clothes and a window."],
  },
  stroke: {
    name: "Signs of a stroke",
    steps: [
      AID.call,
      "Look at the clock. When were they last well? Tell the ambulance.",
      "Ask for a hospital with a CT scan. Clot treatment works only in the first hours.",
      AID.noFood,
      AID.onSide,
    ],
  },
  unresponsive: {
    name: "Not responding",
    steps: [
      AID.call,
      AID.push,
      "Gasping is not breathing. Not sure? Shake the shoulders and shout.",
      AID.onSide,
    ],
  },
  innerBleeding: {
    name: "Blood in vomit or spit, or black stool",
    insteadOf: ["bleeding"],
    steps: [
      "A lot of blood, or dizzy, pale or cold? Call 112 now, or press SOS.",
      "Only a little? Go to a hospital today all the same.",
      AID.noPainkiller,
      "Take all your medicines along, painkillers and blood thinners above all.",
    ],
  },
  bleeding: {
    name: "Heavy bleeding",
    steps: [
      AID.call,
      AID.press,
      AID.tourniquet,
      AID.flat,
      "Only the nose? Sit up, lean forward, and pinch the soft part for 15 minutes.",
      "A finger is cut off? Wrap it in a clean cloth and a plastic bag, and lay the bag on ice.",
    ],
  },
  suicide: {
    name: "Thoughts of ending your life",
    steps: [
      AID.comfort,
      AID.callIfHurt,
      "Call 14416, Tele-MANAS: free, day and night, in your language.",
      "Go to someone you trust, or ask them to come. Say: I am not safe alone.",
      "Put tablets, poison, ropes and blades out of reach. No alcohol: it makes the thoughts stronger.",
      "Is it someone else? Believe them, stay with them, and call for them.",
    ],
  },
  harmBaby: {
    name: "Afraid of harming your baby",
    steps: [
      "Lay your baby on the back in bed, and go into the next room. Crying does no harm.",
      "Let someone come and take over now. Nobody there, or you hear voices? Call 112 or press SOS.",
      "Call 14416, Tele-MANAS: free, day and night. Such thoughts frighten many parents, and they can be treated.",
      "Was your baby shaken, dropped or hurt? Call 112, even if all seems well.",
      "See a doctor today, and say it as you said it here. You are not a bad parent.",
    ],
  },
  voices: {
    name: "Voices, or strange and frightening ideas",
    steps: [
      "Call 112 now, or press SOS. Do not stay alone, above all not with a baby.",
      "Voices that others do not hear, and ideas that frighten you, are an illness. It is nobody's fault, and it heals well.",
      "Call 14416, Tele-MANAS: free, day and night. They stay with you on the phone.",
      "Is it someone else? Stay calm and near. Do not argue about what they hear.",
      "Put knives, tablets and poison out of reach.",
      "It began after a birth? She needs a hospital today, also if she seems well in between.",
    ],
  },
  violence: {
    name: "Violence or abuse",
    steps: [
      "It is not your fault. You have a right to be safe.",
      "In danger now? Call 112 or press SOS. Go where other people are.",
      "Women: call 181, free, day and night. Children: call 1098.",
      "After rape or an acid attack any hospital must treat you first and free. You need no police report.",
      "After rape, do not wash or change clothes before the doctor has seen you, if you can bear it.",
      "Do not tell the violent person that you called.",
    ],
  },
  baby: {
    name: "A small child in danger",
    steps: [
      AID.call,
      AID.breaths,
      "Cold? Hold the baby against your skin, under a cloth.",
      "Awake? Offer the breast, also on the way. No gripe water, honey or ghutti.",
      "No fever medicine for a baby under 3 months without a doctor.",
    ],
  },
  fever: {
    name: "A fever of 105 °F or more",
    steps: [
      "Go to a hospital now. Hard to wake, confused, a fit, a stiff neck or spots? Call 112 or press SOS.",
      AID.heat,
      "Paracetamol by weight: 15 mg for each kilo, at most every 6 hours. No aspirin or ibuprofen: it may be dengue.",
      "Thin clothes, small sips, and a cloth with lukewarm water. No ice.",
      "A baby under 3 months? No medicine without a doctor.",
    ],
  },
  bite: {
    name: "Bitten or scratched by an animal",
    steps: [
      "Wash the wound now with soap and running water, for 15 minutes. No chilli, oil or turmeric.",
      "Then go to a hospital today for the rabies vaccine, also after a small scratch, and also from a pet. It is safe in pregnancy.",
      "On the face, neck or hand, deep, or a child? Go at once. It bleeds a lot? Press on it, and call 112 or press SOS.",
      "Does it bleed? Then you need rabies serum as well. Ask for it.",
      "Rabies cannot be cured once it breaks out, but the vaccine prevents it. Take every dose on its day.",
    ],
  },
  medicine: {
    name: "A mistake with a medicine",
    steps: [
      "Take no more of it now, and do not vomit. Keep the packet.",
      "Very sleepy, confused, fainted, swollen or short of breath? Call 112 now, or press SOS.",
      "Insulin or a sugar tablet, a blood thinner, a heart, sleeping or fits medicine, methotrexate, or a child? Go to a hospital now, even if all seems well.",
      "Anything else? Call your doctor or chemist now. Say what it was, how much, and when.",
      "In the eye or on the skin? Rinse with clean water for 20 minutes.",
    ],
  },
  infection: {
    name: "A dangerous infection, or too little water in the body",
    steps: [
      "Go to a hospital now. Let someone take you.",
      "Confused, hard to wake, cold and pale, fast breathing, bleeding or hardly any urine? Call 112 or press SOS.",
      "Awake, and no strong belly pain? Give ORS or water in small sips, also on the way.",
      "For a fever only paracetamol. No ibuprofen or aspirin: it may be dengue.",
      "Say since when, and take all medicines and reports along.",
    ],
  },
  lowSugar: {
    name: "Very low sugar",
    steps: [
      "Below 70, or shaky and sweating? If awake, give 3 teaspoons of sugar in water, or juice, now.",
      "Measure after 15 minutes. Still low or shaky? Give it again. Then let them eat something.",
      "Drowsy, a fit, or no better after the second time? Nothing in the mouth. Call 112 or press SOS.",
      "No insulin or sugar tablet now. Ask the doctor today: the sugar can fall again.",
    ],
  },
  highSugar: {
    name: "Very high sugar",
    steps: [
      "Go to a hospital now. Vomiting, deep breathing, very sleepy or confused? Call 112 or press SOS.",
      "Fully awake? Drink plain water in small sips. No sweet drinks.",
      "Do not stop insulin because you cannot eat. Take it along, with the meter and the readings.",
    ],
  },
  shock: {
    name: "Very low blood pressure, or cold and weak",
    steps: [
      AID.call,
      AID.flat,
      "Bleeding? Press hard on the wound with a clean cloth.",
      "Nothing to eat. No pressure tablet now.",
      AID.onSide,
      "Say whether there was fever, dengue, bleeding, loose motions or a new medicine.",
    ],
  },
  brain: {
    name: "Confusion, or fever with a stiff neck",
    steps: [
      AID.call,
      AID.onSide,
      AID.sugar,
      "Tell the ambulance when it began and which medicines they take. Do not wait until morning.",
    ],
  },
  belly: {
    name: "Strong belly pain, a blocked bowel, or a painful testicle",
    steps: [
      "Go to a hospital emergency now. Call 112 or press SOS if you cannot travel.",
      "Lie as it hurts least. Nothing to eat or drink, no hot water bag, no laxative.",
      "Could you be pregnant? Say so at once.",
      "A testicle hurts? The first 6 hours decide.",
    ],
  },
  labValue: {
    name: "A test result that cannot wait",
    steps: [
      "Go to a hospital emergency now, and take the report along. Let someone take you.",
      "Chest pain, fainting, bleeding, a fit, confusion or hard breathing? Call 112 or press SOS.",
      "Take no new medicine before a doctor has seen the result.",
    ],
  },
  pressure: {
    name: "Blood pressure or pulse much too high or too low",
    steps: [
      "Chest pain, breathless, weak arm, unclear speech, blurred sight, strong headache, fainting? Call 112 or press SOS.",
      "None of these? Sit or lie quietly for 5 minutes and measure again.",
      "Still 180/120 or more? See a doctor today. No extra tablet, and none under the tongue.",
      "A pulse below 45 or above 140 while you rest? Go to a hospital now. Let someone take you.",
      "Below 90/60, and dizzy? Lie with the legs up, and let someone take you to a hospital.",
    ],
  },
  afterSurgery: {
    name: "After an operation, or with a plaster",
    steps: [
      "Go to a hospital now, best to the one that treated you. Let someone take you. Do not wait for the next visit.",
      "Bleeding a lot, bowel in the wound, very weak or breathless? Call 112 or press SOS.",
      "A wound has opened? Cover it with a clean, wet cloth. Push nothing back in.",
      "Numb, cold, blue or very painful below a plaster? It may be too tight. Keep the limb level with the heart.",
      "Trouble with an operated eye? Do not rub or press it.",
      "No urine, or a swollen belly? Nothing to eat or drink, and no laxative.",
    ],
  },
  help: {
    name: "Help is needed now",
    steps: [
      "Call 112 now, or press SOS. Well enough to travel? Let someone take you to a hospital at once.",
      "Say what happened, and since when. Take all medicines along.",
      "Tell me too: Is the person awake? Breathing? Bleeding?",
    ],
  },
} satisfies Record<string, Emergency>;

export type EmergencyId = keyof typeof emergencies;
/** When several fit, the first one leads the answer: what has happened comes before what it looks like. */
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
