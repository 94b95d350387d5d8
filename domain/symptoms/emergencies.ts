import { AID } from "./firstAid";

export interface Emergency {
  name: string;
  /** What to do, in this order. */
  steps: readonly string[];
}

const emergencies = {
  fire: {
    name: "Fire, gas or an electric shock",
    steps: [
      "Fire or a smell of gas? Everyone out. Touch no switch. Do not go back inside.",
      AID.roll,
      "Electric shock? Switch off the power before you touch them.",
      AID.call,
      "Fire? Call 101 or 112 for the fire brigade too: SOS sends only an ambulance.",
      `Not awake, and no normal breathing? ${AID.push}`,
      AID.cool,
      "Breathed in smoke? See a doctor today, even if they feel well.",
    ],
  },
  burn: {
    name: "A large burn, or acid on the skin",
    steps: [
      AID.roll,
      AID.acid,
      AID.cool,
      "Call 112 or press SOS while the water runs. Put the phone on speaker.",
      "Take off rings and tight clothes. Leave what sticks to the skin.",
      "A small child? Cool only the burn, and keep the rest warm.",
      "Then cover it loosely with a clean cloth. Do not burst blisters.",
    ],
  },
  choking: {
    name: "Choking, or something dangerous swallowed",
    steps: [
      "Can they cough or speak? Let them cough. Do not search the mouth with your fingers.",
      "They cannot? Let someone call 112. Lean them forward and hit hard between the shoulders, 5 times.",
      "Still stuck? Stand behind them, a fist above the navel. Pull in and up, 5 times.",
      "Pregnant? Pull on the breastbone instead, never on the belly.",
      "Baby under 1 year? Face down on your arm, 5 slaps on the back. Then face up, 5 pushes on the breastbone.",
      "Go on in turns until it comes out.",
      `They faint? ${AID.push}`,
      "Swallowed a battery, a magnet or something sharp? Go to a hospital at once, even if they feel well.",
    ],
  },
  allergy: {
    name: "Severe allergy",
    steps: [
      AID.call,
      AID.adrenaline,
      "No better after 5 minutes? Use a second one.",
      "Lay them down with the legs up. Short of breath? Let them sit. No standing, no walking.",
      "Stop what caused it: the food, the medicine, the sting. Allergy tablets alone are not enough.",
      `They stop responding? ${AID.push}`,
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
    ],
  },
  poison: {
    name: "Poison or too much medicine",
    steps: [
      AID.call,
      "Say what was taken, how much and when. Take the packet or bottle along.",
      "Do not make them vomit. No salt water, milk or oil.",
      AID.drowsy,
      "On the skin or in the eyes? Take off the clothes at once. Rinse for 20 minutes.",
      "Done on purpose? Stay with them. Tele-MANAS, 14416, helps too.",
    ],
  },
  fits: {
    name: "A fit (seizure)",
    steps: [
      "Look at the clock. Clear the space, and put something soft under the head.",
      "Do not hold them down. Nothing in the mouth: no spoon, no water, no tablet. No shoe or onion to smell.",
      "When it stops, lay them on their side and check the breathing.",
      "Call 112 or press SOS: 5 minutes long, a second fit, the first ever, pregnant, hurt, or not waking up.",
    ],
  },
  heat: {
    name: "Heatstroke, or a fever of 105 °F and more",
    steps: [
      AID.call,
      "Bring them into the shade. Take off thick clothes.",
      "Pour water over the whole body and fan hard. Go on until help comes.",
      "Fully awake? Give cool water in small sips.",
      AID.drowsy,
      "Fever tablets do not help against the heat of the sun.",
    ],
  },
  drowning: {
    name: "Drowning",
    steps: [
      "Do not go in yourself if you cannot swim. Throw a rope, or reach out with a stick.",
      AID.call,
      `Out of the water, and no normal breathing? Give 5 breaths, mouth to mouth. Then 30 pushes, 2 breaths, and so on.`,
      `You cannot give breaths? ${AID.push}`,
      "Do not press the belly, and do not turn them upside down to get the water out.",
      "Breathing? Lay them on their side. Take off wet clothes and keep them warm.",
      "Everyone who was under water must go to a hospital, even if they feel well.",
    ],
  },
  openBelly: {
    name: "Bowel comes out of a wound",
    steps: [
      AID.call,
      "Lay them on the back, with the knees bent. Keep them warm.",
      "Cover what has come out with a clean, wet cloth. Push nothing back in, and do not press on it.",
      "Nothing to eat or drink.",
    ],
  },
  injury: {
    name: "Serious injury",
    steps: [
      "Is it safe to go near? Look out for traffic and wires first.",
      AID.call,
      `Heavy bleeding? ${AID.press}`,
      `Not awake, and no normal breathing? ${AID.push}`,
      AID.spine,
      AID.vomits,
      `${AID.bone} Nothing to eat or drink.`,
    ],
  },
  afterBirth: {
    name: "Heavy bleeding after a birth",
    steps: [
      AID.call,
      "Rub her belly firmly below the navel until it feels hard. Go on until help takes over.",
      "Lay her flat, raise her legs, and keep her warm.",
      "Let the baby drink at the breast.",
      "The afterbirth has not come? Do not pull on the cord.",
      `Not awake, and no normal breathing? ${AID.push}`,
    ],
  },
  birth: {
    name: "The baby is coming",
    steps: [
      AID.call,
      "Let it come. Do not pull it, and do not cut the cord.",
      AID.newborn,
      "Not breathing after that? Blow 5 gentle breaths into its mouth and nose.",
      "Only a cord comes out? Let her kneel with her head low and her hips high. Do not touch the cord.",
      "The afterbirth comes by itself. Do not pull on the cord.",
      "Heavy bleeding after the birth? Rub her belly firmly below the navel, and let the baby drink.",
      "Do not leave her alone. Take the pregnancy card along.",
    ],
  },
  pregnancyDanger: {
    name: "Danger in pregnancy or after a birth, or a very heavy period",
    steps: [
      AID.call,
      "Lie down on your left side. Do not travel alone. Take the pregnancy card along.",
      "A pad soaked every hour is too much blood, pregnant or not.",
      AID.fit,
      AID.birth,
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
      "Aspirin in the house? Ask the 112 operator whether to chew one. Not with an allergy or any bleeding.",
      "Unlock the door, and let someone stay with you. Do not wait to see if it is gas.",
      `They collapse, and do not breathe normally? ${AID.push}`,
    ],
  },
  breathing: {
    name: "Cannot breathe",
    steps: [
      AID.call,
      `Not awake, or only gasping? ${AID.push}`,
      "Awake? Help them sit up and lean forward a little. Do not lay them flat or let them walk.",
      "Open tight clothes and a window.",
      AID.inhaler,
    ],
  },
  stroke: {
    name: "Signs of a stroke",
    steps: [
      AID.call,
      "Look at the clock. When were they last well? Tell the ambulance.",
      "Ask for a hospital with a CT scan. Clot treatment works only in the first hours.",
      "No food, water or tablets, no aspirin either. Do not wait for it to pass.",
      AID.drowsy,
    ],
  },
  unresponsive: {
    name: "Not responding",
    steps: [
      AID.call,
      "Shake the shoulders and shout.",
      `No answer and no normal breathing? ${AID.push}`,
      "Gasping is not breathing.",
      AID.onSide,
    ],
  },
  innerBleeding: {
    name: "Blood in vomit or spit, or black stool",
    steps: [
      "A lot of blood, or dizzy, pale or cold? Call 112 now, or press SOS.",
      "Only a little? Go to a hospital today all the same.",
      "Lie on your side. Nothing to eat or drink, and no painkiller.",
      "Take all your medicines along, painkillers and blood thinners above all.",
    ],
  },
  bleeding: {
    name: "Heavy bleeding",
    steps: [
      AID.call,
      AID.press,
      AID.tourniquet,
      AID.stuck,
      "Lay them down and keep them warm. No turmeric, coffee or ash on the wound.",
      "Nose? Sit up, lean forward, and pinch the soft part for 10 minutes.",
      "A finger is cut off? Wrap it in a clean cloth and a plastic bag, and lay the bag on ice.",
    ],
  },
  suicide: {
    name: "Thoughts of ending your life",
    steps: [
      "I am glad that you told me. You do not have to carry this alone.",
      "In danger right now, hurt, or taken something? Call 112 or press SOS.",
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
      "Not breathing? Push the centre of the chest with two thumbs, 30 times. Then 2 small breaths. Go on.",
      "Cold? Hold the baby against your skin, under a cloth.",
      "Awake? Offer the breast, also on the way. No gripe water, honey or ghutti.",
      "No fever medicine for a baby under 3 months without a doctor.",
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
  brain: {
    name: "Confusion, or fever with a stiff neck",
    steps: [
      AID.call,
      AID.drowsy,
      AID.sugar,
      "Tell the ambulance when it began and which medicines they take. Do not wait until morning.",
    ],
  },
  belly: {
    name: "Very strong belly pain, or a painful testicle",
    steps: [
      "Go to a hospital emergency now. Call 112 or press SOS if you cannot travel.",
      "Lie as it hurts least. Nothing to eat or drink, no hot water bag, no laxative.",
      "Could you be pregnant? Say so at once.",
      "A testicle hurts? The first 6 hours decide.",
    ],
  },
  pressure: {
    name: "Blood pressure much too high or too low",
    steps: [
      "Chest pain, breathless, weak arm, unclear speech, blurred sight, strong headache, fainting? Call 112 or press SOS.",
      "None of these? Sit or lie quietly for 5 minutes and measure again.",
      "Still 180/120 or more? See a doctor today. No extra tablet, and none under the tongue.",
      "Still below 90/60, and dizzy? Lie with the legs up, and let someone take you to a hospital.",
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
