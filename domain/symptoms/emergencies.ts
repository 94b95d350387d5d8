export interface Emergency {
  name: string;
  /** What people say. `understand` finds the words of a phrase in any order, in English and in Hindi. */
  said: string;
  /** What to do, in this order. */
  steps: readonly string[];
}

const CALL = "Call 112 now, or press SOS. Put the phone on speaker.";
const PUSH = "Push hard and fast on the centre of the chest, 2 pushes a second, until help takes over.";
const DROWSY =
  "Drowsy? Lay them on their side. Nothing in the mouth. No normal breathing? Push hard on the chest.";

const emergencies = {
  fire: {
    name: "Fire, gas, a large burn or an electric shock",
    said: `
      fire, gas leak, blast, burnt severe, burnt face, burnt chest, burnt arm, burnt leg, burnt body,
      burnt child, burnt oil, hot spill, hot fell, tea spill child, tea fell child, boiling spill,
      boiling fell, boiling arm, boiling leg, acid face, acid skin, acid eye, acid arm, acid fell, acid throw,
      chemical eye, burn oil, acid attack, burnt boiling, burnt milk, electrocute, heater drowsy, heater dizzy, heater unconscious, geyser dizzy, geyser unconscious, electric shock, electric lag, electric fell, electric chipak, shock lag,
      live wire
    `,
    steps: [
      "Electric shock? Switch off the power before you touch them.",
      "Fire or a smell of gas? Everyone out. Touch no switch, and do not go back. Clothes burn? Drop and roll.",
      CALL,
      `Not awake and not breathing? ${PUSH}`,
      "Cool a burn under running water for 20 minutes. No ice, toothpaste, ghee or turmeric.",
      "Acid or a chemical? Take off soaked clothes and rinse at once, the eyes too.",
    ],
  },
  choking: {
    name: "Choking, or something dangerous swallowed",
    said: `
      choke, airway, stuck throat, stuck breath, coin throat, swallow coin, swallow battery, swallow magnet, swallow pin,
      swallow needle, swallow toy, swallow object
    `,
    steps: [
      "Can they cough or speak? Let them cough. Do not search the mouth with your fingers.",
      "They cannot? Let someone call 112. Lean them forward and hit hard between the shoulders, 5 times.",
      "Still stuck? Stand behind them, a fist above the navel. Pull in and up, 5 times.",
      "Pregnant? Pull on the breastbone instead, never on the belly.",
      "Baby under 1 year? Face down on your arm, 5 slaps on the back. Then face up, 5 pushes on the breastbone.",
      `Go on in turns until it comes out. They faint? ${PUSH}`,
      "Swallowed a battery, a magnet or something sharp? Go to a hospital at once, even if they feel well.",
    ],
  },
  allergy: {
    name: "Severe allergy",
    said: `
      anaphylaxis, allergy reaction severe, bite not breath, face swell medicine, face swell allergy, bee mouth, bee throat, bee tongue, tongue swell, lip swell, throat stop, throat tight, throat swell breath, face swell sudden,
      face swell breath, face swell breathless, face swell throat, face swell took, rash breath, rash not breath, swell not breath,
      rash unconscious, bee unconscious, bee dizzy, bee many, rash dizzy, injection unconscious,
      injection dizzy
    `,
    steps: [
      CALL,
      "An adrenaline pen at hand? Use it now, in the outer thigh.",
      "Lay them down with the legs up. Short of breath? Let them sit. No standing, no walking.",
      "Stop what caused it: the food, the medicine, the sting. Allergy tablets alone are not enough.",
      `They stop responding? ${PUSH}`,
    ],
  },
  venom: {
    name: "Snake or scorpion bite",
    said: `
      snake bite, snake cut, scorpion bite, scorpion cut, field bite, field cut, bite black, cut black,
      bite drowsy, insect vomit, insect unconscious
    `,
    steps: [
      CALL,
      "Keep them calm and still. Take off rings, watch and tight clothes.",
      "Keep the arm or leg still with a stick and cloth, as for a broken bone.",
      "Carry them to a hospital with antivenom. Note the time of the bite.",
      "Do not tie, cut, suck or ice it. No healer first. Do not try to catch the snake.",
    ],
  },
  poison: {
    name: "Poison or too much medicine",
    said: `
      poison, overdose, took many tablet, took many medicine, think all tablet, want all tablet, drink many tablet, swallow mosquito, swallow kerosene, swallow acid, took all tablet, took strip, took mistake dizzy,
      child took medicine, child took tablet, chuha medicine, field medicine, gehu tablet,
      wrong medicine drowsy, drink acid, drink kerosene, drink cleaner, drink mosquito, drink drowsy,
      swallow cleaner
    `,
    steps: [
      CALL,
      "Say what was taken, how much and when. Take the packet or bottle along.",
      "Do not make them vomit. No salt water, milk or oil.",
      DROWSY,
      "On the skin or in the eyes? Take off wet clothes and rinse with running water for 20 minutes.",
      "Done on purpose? Stay with them. Tele-MANAS, 14416, helps too.",
    ],
  },
  fits: {
    name: "A fit (seizure)",
    said: "seizure, body jerk, epilepsy attack, body shake not respond, eye roll, foam mouth",
    steps: [
      "Look at the clock. Clear the space, and put something soft under the head.",
      "Do not hold them down. Nothing in the mouth: no spoon, no water, no tablet. No shoe or onion to smell.",
      "When it stops, lay them on their side and check the breathing.",
      "Call 112 or press SOS: 5 minutes long, a second fit, the first ever, pregnant, hurt, or not waking up.",
    ],
  },
  heat: {
    name: "Heatstroke, or a fever of 105 °F and more",
    said: "heatstroke, fever toohigh, sun unconscious, sun confused, sun fell, hot confused",
    steps: [
      CALL,
      "Bring them into the shade. Take off thick clothes.",
      "Pour water over the whole body and fan hard. Go on until help comes.",
      "Fully awake? Give cool water in small sips.",
      DROWSY,
      "Fever tablets do not help against the heat of the sun.",
    ],
  },
  injury: {
    name: "Serious injury",
    said: `
      accident, wall fell, tree fell, trap under, car hit, knife attack, fell car, arm broken, leg broken, head injury, head hit, head lag sleep, neck injury, back injury, fell head, fell blood, fell roof,
      fell height, fell stairs, fell not wake, fell vomit, fell drowsy, fell not stand, fell not walk, fell leg not move,
      fell leg not feel, ear blood, bone out, bone broken, stab, gunshot, crush, drown, river not breath,
      river unconscious
    `,
    steps: [
      CALL,
      "Is it safe to go near? Look out for traffic and wires first.",
      "Press on any bleeding with a clean cloth.",
      `Not awake and not breathing? ${PUSH} Out of the water? Begin with breaths.`,
      "Keep head, neck and back still. They vomit? Roll head and body together onto the side.",
      "Do not pull or straighten a broken bone. Nothing to eat or drink.",
    ],
  },
  pregnancyDanger: {
    name: "Danger in pregnancy or birth, or a very heavy period",
    said: `
      pregnant blood, pregnant spotting, pregnant seizure, pregnant fell, pregnant severe pain,
      pregnant stomach pain, pregnant severe headache, pregnant fever, pregnant headache blur, pregnant headache swell,
      pregnant vision, pregnant child not move, child move low, child kick stop, child kick low,
      stomach child not move, pregnant water out, pregnant water nikal, pregnant water leak,
      pregnant water walk, water broke, amniotic, labour pain, labour blood, uterus child not move, cord attach, placenta not out, born not cry, child head see, pregnant child stop, pregnant pressure high, miscarriage blood,
      miscarriage pain, child out, pad hour, pad soak,
      period unconscious, period blood not stop, period stomach blood, not period stomach severe
    `,
    steps: [
      CALL,
      "Lie down on your left side. Do not travel alone. Take the pregnancy card along.",
      "A pad soaked every hour is too much blood, pregnant or not.",
      "The baby is coming? Let it come. Do not pull, and do not cut the cord.",
      "Dry the baby and lay it on the mother's skin, under a cloth.",
      "A fit? Clear the space. Nothing in the mouth.",
    ],
  },
  heart: {
    name: "Chest pain",
    said: `
      chest pain, chest tight, chest heavy, chest pressure, chest trouble, chest strange, chest uneasy,
      heart strange, heart uneasy, chest feel, chest stone, chest sit, chest clutch, chest burn sweat, chest burn arm,
      heart pain, heart heavy, heart trouble, heart attack, heart seizure, heart dizzy, heartbeat dizzy,
      chest dizzy, arm pain sweat, jaw pain sweat, jaw pain arm, sweat uneasy
    `,
    steps: [
      CALL,
      "Sit down, lean on something and stay still. Do not walk, climb stairs or drive.",
      "Aspirin in the house? Ask the 112 operator whether to chew one. Not with an allergy or any bleeding.",
      "Unlock the door, and let someone stay with you. Do not wait to see if it is gas.",
      `They stop responding? ${PUSH}`,
    ],
  },
  breathing: {
    name: "Cannot breathe",
    said: `
      not breath, breath trouble, breath short, breath hard, breath fast, breath severe, breath tight,
      breath speak, breath full, wheeze severe, breathless, suffocate, blue lip, blue face, blue turn,
      oxygen toolow, oxygen low, oxygen fell, asthma attack, inhaler not help, inhaler not work, rib breath,
      rib walk, not swallow saliva, not swallow water, not complete sentence
    `,
    steps: [
      CALL,
      `Not awake, or only gasping? ${PUSH}`,
      "Awake? Help them sit up and lean forward a little. Do not lay them flat or let them walk.",
      "Open tight clothes and a window.",
      "Asthma? Use the reliever inhaler now, as the doctor showed.",
    ],
  },
  stroke: {
    name: "Signs of a stroke",
    said: `
      stroke, paralysis, slur, face droop, mouth droop, face crooked, mouth crooked, mouth side, face side, arm numb sudden, leg numb sudden, face numb,
      half face, half body, not smile, not speak, speak slur, speak stop, speak unclear, speak lost,
      speak wrong, speak trouble, side weak, side numb, side not move, side not feel, side not work,
      body not work, arm weak, arm not rise, arm not wake, arm not walk, arm not move, arm not work, arm not feel,
      arm not hold, arm not strength, leg weak sudden, leg not move, leg not work, leg not feel,
      leg not strength, vision lost sudden, vision stop, see stop, not see sudden, vision double sudden,
      balance sudden, headache sudden, headache severe life, headache severe ever, headache thunderclap,
      head pain sudden
    `,
    steps: [
      CALL,
      "Look at the clock. When were they last well? Tell the ambulance.",
      "Ask for a hospital with a CT scan. Clot treatment works only in the first hours.",
      "No food, water or tablets, no aspirin either. Do not wait for it to pass.",
      DROWSY,
    ],
  },
  unresponsive: {
    name: "Not responding",
    said: `
      unconscious, not conscious, not respond, not wake, not move, not open eye, collapse, gasp, not pulse,
      not heartbeat, not feel pulse, hard wake, heart stop, heartbeat stop, breath stop, cardiac arrest
    `,
    steps: [
      CALL,
      "Shake the shoulders and shout.",
      `No answer and no normal breathing? ${PUSH}`,
      "Gasping is not breathing.",
      "Breathing normally? Lay them on their side. Nothing in the mouth. Stay with them.",
    ],
  },
  innerBleeding: {
    name: "Blood in vomit or spit, or black stool",
    said: `
      vomit blood, vomit black, vomit red, cough blood, spit blood, mouth blood, stool black, stool blood lot, stool blood severe
    `,
    steps: [
      "A lot of blood, or dizzy, pale or cold? Call 112 now, or press SOS.",
      "Only a little? Go to a hospital today all the same.",
      "Lie on your side. Nothing to eat or drink, and no painkiller.",
      "Take all your medicines along, painkillers and blood thinners above all.",
    ],
  },
  bleeding: {
    name: "Heavy bleeding",
    said: `
      blood lot, blood severe, blood heavy, blood not stop, blood spurt, blood flow, blood out fast, blood everywhere,
      blood head, blood clot, deep cut, deep wound, cut off, artery
    `,
    steps: [
      CALL,
      "Press hard on the wound with a clean cloth. Soaked? More cloth on top, and press harder.",
      "Something is stuck in the wound? Leave it in, and press beside it. No turmeric, coffee or ash.",
      "Lay them down and keep them warm.",
      "Nose? Sit up, lean forward, and pinch the soft part for 10 minutes.",
      "A finger is cut off? Wrap it in a clean cloth and a plastic bag, and lay the bag on ice.",
    ],
  },
  suicide: {
    name: "Thoughts of ending your life",
    said: `
      suicide, kill self, harm self, hurt self, apni jaan, end life, end everything, plan end,
      tablet want end, want die, feel die, should die, life meaningless, think die, plan die, better die, live die, not want live,
      not want wake, not live anymore, not meaning live, not jeena, life not worth, life tired, life useless,
      cut wrist, blade arm, hang, jump roof, jump bridge, sleep forever, want disappear, nobody miss,
      better without me, goodbye forever, goodbye letter, stop forever
    `,
    steps: [
      "I am glad that you told me. You do not have to carry this alone.",
      "In danger right now, hurt, or taken something? Call 112 or press SOS.",
      "Call 14416, Tele-MANAS: free, day and night, in your language.",
      "Go to someone you trust, or ask them to come. Say: I am not safe alone.",
      "Put tablets, poison, ropes and blades out of reach. No alcohol: it makes the thoughts stronger.",
      "Is it someone else? Believe them, stay with them, and call for them.",
    ],
  },
  violence: {
    name: "Violence or abuse",
    said: `
      hit me, attacked me, kill me, forced me, locked me, ghar stop me, husband hit, family hit, person hit,
      child hit, touch me, touch child, touch genital, touch wrong, wrong work, violence, abuse, rape, strangle, molest,
      stalk, kidnap, dowry, threaten, forced sex, forced marriage, child marriage, acid attack, unsafe home
    `,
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
    said: `
      newborn child fever, newborn child hot, newborn child cold, newborn child yellow, baby not cry,
      baby not feed, baby not drink, baby not milk, newborn not feed, child not urine, child limp, child moan,
      child drowsy, child blue
    `,
    steps: [
      CALL,
      "Not breathing? Push the centre of the chest with two thumbs, 30 times. Then 2 small breaths. Go on.",
      "Cold? Hold the baby against your skin, under a cloth.",
      "Awake? Offer the breast, also on the way. No gripe water, honey or ghutti.",
      "No fever medicine for a baby under 3 months without a doctor.",
    ],
  },
  lowSugar: {
    name: "Very low sugar",
    said: `
      lowsugar, sugar low, sugar fell, sugar sweat, sugar shake, sugar unconscious, diabetes sweat,
      diabetes shake, diabetes unconscious, diabetes not wake, insulin sweat, insulin shake,
      insulin unconscious, hypo, hypoglycemia
    `,
    steps: [
      "Below 70, or shaky and sweating? If awake, give 3 teaspoons of sugar in water, or juice, now.",
      "Measure after 15 minutes. Still low or shaky? Give it again. Then let them eat something.",
      "Drowsy, a fit, or no better after the second time? Nothing in the mouth. Call 112 or press SOS.",
      "No insulin or sugar tablet now. Ask the doctor today: the sugar can fall again.",
    ],
  },
  highSugar: {
    name: "Very high sugar",
    said: `
      highsugar, sugar vomit, sugar high drowsy, sugar high breath, sugar high confused, diabetes vomit,
      insulin vomit, insulin stop
    `,
    steps: [
      "Go to a hospital now. Vomiting, deep breathing, very sleepy or confused? Call 112 or press SOS.",
      "Fully awake? Drink plain water in small sips. No sweet drinks.",
      "Do not stop insulin because you cannot eat. Take it along, with the meter and the readings.",
    ],
  },
  brain: {
    name: "Confusion, or fever with a stiff neck",
    said: `
      neck stiff fever, neck stiff headache, neck stiff vomit, fever nonsense, person nonsense, hot nonsense, neck not turn, speak nonsense, speak strange,
      speak confused, person confused, child confused, sudden confused, fever confused, drowsy confused,
      stiff confused, not recognise, fever drowsy, drowsy not eat, purple rash, purple spot
    `,
    steps: [
      CALL,
      DROWSY,
      "Diabetes, awake and able to swallow? Give sugar or juice.",
      "Tell the ambulance when it began and which medicines they take. Do not wait until morning.",
    ],
  },
  belly: {
    name: "Very strong belly pain, or a painful testicle",
    said: `
      stomach pain severe, stomach pain sudden, stomach pain hard, stomach pain stone, stomach pain not stand,
      appendix severe, testicle pain
    `,
    steps: [
      "Go to a hospital emergency now. Call 112 or press SOS if you cannot travel.",
      "Lie as it hurts least. Nothing to eat or drink, no hot water bag, no laxative.",
      "Could you be pregnant? Say so at once.",
      "A testicle hurts? The first 6 hours decide.",
    ],
  },
  pressure: {
    name: "Blood pressure much too high or too low",
    said: `
      pressure toohigh, pressure toolow, pressure high headache, pressure high head pain, pressure high vision, pressure high confused,
      pressure low unconscious, pressure low sweat
    `,
    steps: [
      "Chest pain, breathless, weak arm, unclear speech, blurred sight, strong headache, fainting? Call 112 or press SOS.",
      "None of these? Sit or lie quietly for 5 minutes and measure again.",
      "Still 180/120 or more? See a doctor today. No extra tablet, and none under the tongue.",
      "Still below 90/60, and dizzy? Lie with the legs up, and let someone take you to a hospital.",
    ],
  },
  help: {
    name: "Help is needed now",
    said: `
      emergency, ambulance, bachao, urgent help, jaldi help, not urine, urine stop, dengue blood, leg blue cold,
      dengue vomit, dengue drowsy, save person, save child
    `,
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
