/*
 * First aid, for a doctor to read and correct. The medical guide, the chats and the questions of an emergency take
 * their words from here. One thing to do in each sentence, none longer than a frightened person can follow.
 *
 * "PHYSICIAN" marks what a physician must confirm before anybody relies on it.
 */

/** Whom it has happened to. A baby is under 1 year old, a child under 16. A mother has given birth in the last weeks. */
export type Who = "baby" | "child" | "pregnant" | "mother";

/**
 * One line, and how it is said: to everybody, or of somebody else and to who writes of themself. One of these two alone
 * is not said to the others. For a baby, a child or a mother something else may hold, or nothing.
 */
export interface Told extends Partial<Record<Who, string | Pick<Told, "them" | "you"> | null>> {
  say?: string;
  them?: string;
  you?: string;
  /** One of several things that may have happened: left out where only another one of its list is heard. */
  when?: Scene;
  /** Said only where one of these is heard. */
  only?: Scene | readonly Scene[];
  /** Left out where one of these is heard. */
  unless?: Scene | readonly Scene[];
  /** What it does, which something else may forbid. */
  does?: Deed;
}
/** A text alone is said to everybody. */
export type Line = string | Told;

/** By mouth, against pain and clots, the body flat or upright. */
export type Deed = "feed" | "aspirin" | "lay" | "sit";

/** What a message may tell of what has happened, in English and Hindi. */
export const SCENES = {
  hanged:
    /\b(hang(ing|ed|s)?|hung|noose|ph?an?si|fan?si|ph?anda|fanda|latak\w*|latk\w*|pankhe|rope|rassi|ceiling fan)\b/,
  swallowed:
    /\b(took|taken|swallow\w*|drank|ate|eaten|overdos\w*|consumed|(kha|pee|pi|nigal) (li|ga)y?\w*|khay\w*|piy?[ae])\b/,
  cut: /(?<!\b(to|will|could|might|gonna|of) )\b(cut|slashed|slit|stabbed|shot|ka+t (li|di)\w*|ka+ti)\b/,
  tried: /\b(tried|attempt\w*|koshish ki)\b/,
  away: /\b(goodbye|good bye|alvida|message|msg|note|letter|chitthi|status|story|posted|sent|texted|locked|missing|gayab|(darwa[zj]a|kamra) band|(not|isnt) (\w+ )?(picking|answering|opening)|phone (\w+ )?(nahi|band|off)|left (his|her) phone|ghar se (nikal|chal)\w*)\b/,
  road: /\b(accident|road|sadak|highway|truck|car|bike|bus|auto|scooter|scooty|train|gaadi|gadi|wires?|ta+r|collapsed building)\b/,
  grave:
    /\b(lots?|bowl|cups?|glass|heavy|heavily|much|bahut|bohot|again|cold|pale|dizzy|faint\w*|chakkar|weak|thand\w*|peel[ai]|gush\w*|pour\w*|mouth|muh se|ruk nahi|wont stop|twice|(vomit|throw|threw|cough)\w*( up)? ((?!stool).)*blood|blood(y)? (vomit|cough)\w*|khoo?n k[ia] ulti|ulti (\w+ )?khoo?n)\b/,
  choked: /\b(strangl\w*|chok\w*|gala? (daba|ghot)\w*|neck|throat)\b/,
  rape: /\b(rap(e|ed|ing)|forced (me|her|him)|molest\w*|balatkar|sex\w*|zabardasti)\b/,
  plaster: /\b(plaster|cast|palast[ae]r)\b/,
  eyes: /\b(eyes?|aankh\w*|ankh\w*|skin|cream)\b/,
  urine: /\b(urine|pee|peshab|catheter|swollen belly|belly|pet|motion|gas)\b/,
  blood:
    /\b(bloody?|bleed\w*|bled|khoo?n|clots?|soak\w*|gush\w*|pads?)\b(?! (pressure|sugar|test|group|thin\w*))/,
  wound:
    /\b(cut|knife|chaku|chaaku|glass|blade|accident|fell|gir\w*|kat|wound|chot|finger|hand|arm|leg|head|knee|ungli|haath|pair|sir|nose|naak)\b/,
  nose: /\b(nose|nosebleed|naak|nak|naka?s[ei]+r)\b/,
  cutOff:
    /\b(cut|cuts|chopp?ed|torn|tore|ripped|sliced|came|bitten|blown|hacked|sawed|taken|fell) (clean |right )?off\b|\b(severed|amputat\w*|detached|alag)\b|\b(finger|thumb|hand|arm|leg|foot|toe) (is |was )?gone\b/,
  /** An arm or a leg that bleeds. */
  limb: /^(?=.*\b(arms?|legs?|hands?|wrists?|thighs?|feet|foot|fingers?|thumb|ha+th|pair|paon|jaangh|kalai|ungli\w*)\b).*\b(blood\w*|bleed\w*|khoo?n|cut|chopp?ed|torn|severed|gush\w*|ka+t (gay|li)\w*)\b/,
  stuckIn:
    /\b(knife|chaku|chaaku|blade|bullet|spear|thorn|wood|rod|saria|iron|glass|stick|nail|arrow|scissors?|screwdriver)\b.*\b(in|inside|stuck|through|still|ghus\w*|phas\w*|andar)\b|\bimpaled\b/,
  spine:
    /\b(fell|fallen|falls|gir (ga|pad)\w*|head|skull|sir|sar|neck|spine|back|accident|(cant|cannot|not) (move|feel)|hil nahi|sunn)\b/,
  sun: /\b(sun|heat|hot|dhoop|dhup|loo|lu|garmi|garam|working|factory|kitchen)\b/,
  beaten:
    /\b(beat\w*|hit|hits|slap\w*|kick\w*|punch\w*|ma+r\w*|pit\w*|rap(e|ed)|attack\w*|abus\w*|threat\w*|forced|violen\w*|dahej|dowry)\b/,
  shocked: /\b(current|electric\w*|shock|wires?|bijli|ta+r|socket|plug|switch)\b/,
  drunk: /\b(drunk|alcohol|daru|sharab|whisky|vodka|rum|beer|nash[ae]\w*|piya hua)\b/,
  acid: /\b(acid|te[zj]aa?b|chemicals?|bleach|lime|chuna|caustic|cement|cleaner|harpic|phenyl)\b/,
  burns: /\b(burn\w*|burnt|scald\w*|jal\w*|blisters?)\b/,
  clothes:
    /\b((clothes|saree|sari|dupatta|kapd\w*|dress|shirt|hair) (\w+ ){0,3}(fire|burn\w*|aag|jal\w*)|(he|she|they|am|im) (is |are )?on fire)\b/,
  gas: /\b(gas|lpg|cylinder|fumes?|geyser|carbon monoxide|generator|chlorine|ammonia|mix(ed|ing)?)\b/,
  pan: /\b(pan|kadh?ai|karahi|oil|tel|stove|chulh\w*)\b/,
  snake: /\b(snakes?|sa+[mn]p|cobra|krait|viper|naag|scorpion\w*|bich+h?u\w*|bit|bitten|das (li|ga)\w*)\b/,
  vomit: /\b(vomit\w*|throw(s|ing)? up|ulti\w*|head|sir|sar)\b/,
  bone: /\b(bones?|broken|broke|fractur\w*|had+i\w*|toot\w*|tut\w*|bent|hip|(cant|cannot) (stand|walk)|khad[ae])\b/,
  strangled:
    /\b(dupatta|scarf|strap|rope|rassi|string|wire|chain|strangl\w*) (\w+ ){0,4}(neck|gal\w*|caught|chok\w*|wheel|phas\w*)\b/,
  mistake: /\b(accident\w*|mistake\w*|galti|spray\w*|wrong|thinking it was|samajh kar)\b/,
  strongMedicine:
    /\b(insulin|warfarin|acitrom|thinners?|sleep\w*|neend|digoxin|heart|bp|epilep\w*|fits|methotrexate|chemo\w*|cancer|morphine|tramadol|lithium)\b/,
  awakeAgain:
    /\b(awake|conscious|came round|hosh (me )?aa?) (now|again|ga\w*)\b|\bnow (\w+ ){0,2}(awake|conscious|ok|fine|talking)\b/,
  pole: /\b(pole|khamb[aeh]\w*|transformer|high (tension|voltage)|power line|bijli k[ai] ta+r|outdoors?|khet)\b/,
  outOfWater: /\b(pulled|fished|dragged|rescued|taken|took|got|brought|nik[ao]l\w*)\b/,
  small:
    /\b(battery|batteries|cell|magnets?|coins?|sikk\w*|pins?|needle|screw|nail|marble|ring|earring|safety pin)\b/,
  asthma: /\b(asthma\w*|dama|inhaler|pump|wheez\w*|copd|nebuli\w*)\b/,
  sting: /\b(bees?|wasps?|hornets?|sting\w*|stung|madhumakkhi\w*|tatai?ya|dank)\b/,
  pesticide:
    /\b(pesticides?|insecticides?|weed ?killer|keetnashak|kitnashak|spray\w*|organo\w*|kida maar|celphos|sulphas)\b/,
  cord: /\b(cord|naal|rope|rassi|loop)\b/,
  born: /\b(born|came out|come out|is out|delivered|paida|nikal (aay|ga)\w*|aa gay\w*|wrapped|lapet\w*|baby out|not cry\w*|ro nahi)\b/,
  coming: /\b(push\w*|head|crown\w*|coming|labou?r|contractions?|sir dikh\w*|dard uth\w*)\b/,
  fit: /\b(fits?|seiz\w*|convuls\w*|daur[ae]\w*|mirgi|jhatk\w*|jerk\w*|akad\w*|foam\w*|jha+g)\b/,
  diabetes: /\b(diabet\w*|sugar|insulin|madhumeh)\b/,
  testicle: /\b(testic\w*|balls?|scrotum|andkosh|goti\w*)\b/,
  stuckEye: /\b(stuck|lodged|splinter|sticking|in it|phas\w*|ghus\w*|metal|glass|thorn|kaanta|spark)\b/,
  sight: /\b(see|sight|vision|blind|dark|curtain|flash\w*|floating|dikh\w*|nazar|andhera)\b/,
  notBreathing:
    /\b(not|isnt|stopped|no|wont|doesnt|without) (\w+ )?breath\w*|\bbreath\w* (has |have )?stopped|\bsaa?ns? (\w+ ){0,2}(nahi|band|ruk)|\b(blue|neel[aei])\b/,
  notAwake:
    /\b(unconscious|un ?responsive|behosh|passed out|no response)\b|\b(not|isnt|wont|cant|cannot|doesnt) (\w+ ){0,2}(wak\w*|get up|awake|respond\w*|answer\w*)\b|\b(hosh|jawab|harkat|jag\w*|uth|nigal) (\w+ ){0,2}nahi\b/,
  threat:
    /\b(threat\w*|dhamki|(says?|saying) (he|she|they)(ll)?\b|shell (jump|die|kill|do it)|on the (roof|ledge|railing|bridge)|(wants?|going|about|ready) to (jump|die|kill|hang|end|cut)|marna chah\w*|(mar|khatam|kood) (ja\w* |kar\w* )?(chah|denge|dega|degi|lunga|lungi|jaunga|jaungi|jaayega|jayega|jayegi)\w*|bol rah\w*|keh rah\w*)\b/,
  overdosed: /\b(insulin|metformin|glime\w*|glicla\w*|sugar ki (goli|dawa)\w*)\b/,
  chest:
    /\b(chest|heart|sin[ae]|seen[ae]|chh?a+ti|dil|cardiac|angina|jaw|jabd[ae]|left (arm|shoulder)|ba+y[ae]n? ha+th)\b/,
  breath:
    /\b(breath\w*|breathe\w*|sa+ns|dam|asthma\w*|wheez\w*|inhaler|gasp\w*|blue|neel[aei]|oxygen|spo2|suffocat\w*|haanf\w*|choking)\b/,
  oneSide:
    /\b(face|mouth|muh|munh|chehr\w*|speech|speak\w*|slur\w*|talk\w*|bol\w*|words|arm|side|taraf|numb\w*|droop\w*|crooked|tedh\w*|lakwa|paraly\w*|stroke|haath)\b/,
  collapsed:
    /\b(unconscious|un ?responsive|behosh|hosh|collaps\w*|faint\w*|passed out|wak\w*|awake|respond\w*|response|limp|pulse|dhadkan|jawab|motionless|still|hil)\b/,
  allergic:
    /\b(allerg\w*|swell\w*|swollen|soo?j\w*|hives|rash|sting\w*|stung|lips?|tongue|jee?bh|honth|peanuts?|prawns?|injection)\b/,
  suicidal:
    /\b(suicid\w*|die|dying|kill\w*|end (it|my|his|her)|jaan de\w*|jaan dena|mar(na|ne|jau\w*)?|khudkushi|jeena|jine|goodbye|hurt (my|him|her)sel\w*|on purpose)\b/,
  fever:
    /\b(fever\w*|bukha+r|tap|temperature|shiver\w*|chills?|kapkapi|pus|infect\w*|dengue|malaria|loose|dast|motions?|vomit\w*|ulti\w*|dehydrat\w*)\b/,
  head: /\b(head\w*|sir|sar|confus\w*|neck|gardan|memory|pehch\w*|nonsense|behki\w*|ulti seedhi|drowsy|sust)\b/,
  belly: /\b(stomach|belly|tummy|abdom\w*|pet|testic\w*|hernia|groin)\b/,
  cold: /\b(cold|thand\w*|pale|grey|weak|kamzor\w*|bp|pressure|faint\w*|sweat\w*|paseen\w*)\b/,
  motherhood:
    /\b(pregnan\w*|garbh\w*|pet se|birth|deliver\w*|dil[ie]ver\w*|labou?r|prasav|weeks|baby|bac+ha|pads?|period|placenta|womb|c ?section|caesarean|janm\w*)\b/,
  fire: /\b(fire|aag|smoke|dhu[ao]n?|gas|lpg|cylinder|burning|flames?|blast|explo\w*|leak\w*)\b/,
  water:
    /\b(drown\w*|doob\w*|pool|river|nadi|well|kuan|kue|lake|talab|sea|canal|nahar|tank|tanki|tub|bucket|balti|under ?water)\b/,
  inThroat: /\b(chok\w*|throat|gal[ae]|swallow\w*|nigal\w*|stuck|phas\w*|fas\w*|atak\w*|cough)\b/,
  thinner: /\b(thinn?ers?|warfarin|acitrom|patla|clopi\w*|rivaroxaban|apixaban|dabigatran)\b/,
  highPressure: /\b(1[89]\d|2\d\d) (over |by )?1?\d\d\b/,
  lowPressure: /\b[4-8]\d (over |by )?[2-6]\d\b|\blow (bp|pressure)\b/,
  pulse: /\b(pulse|heart ?rate|heart ?beats?|dhadkan|nabz)\b/,
  child:
    /\b(child|kid|toddler|infant|newborn|son|daughter|bac+h\w*|bet[aei]|munn[aei]|boy|girl|feeds?|feeding|breast|doodh)\b/,
  splash:
    /\b(splash\w*|spray\w*|spill\w*|acid|te[zj]aa?b|chemicals?|bleach|lime|chuna|cement|cleaner|harpic|phenyl|remover|fertili\w*|sanitizer|dettol|perfume|mirch\w*|chilli|colou?r|gulal|glue|fevi\w*|superglue|paint|petrol)\b/,
  missed:
    /\b(miss(ed)?|forg[eo]t\w*|bh(oo|u)l(?! se)\w*|skip\w*|chh?(oo|u)t\w*|ran out|khatam|stopped|left it|band kar\w*|nahi (li|khayi|lagaya)\w*|(not|havent|didnt) (taken?|took))\b/,
} as const;
export type Scene = keyof typeof SCENES;

const PUSH = "Push hard and fast on the centre of the chest, 2 pushes a second, until help takes over.";
const BREATHS =
  "No normal breathing? Tilt the head back and give 5 breaths, mouth to mouth. Then 30 pushes on the chest, 2 breaths, and so on.";
const BREATHS_BABY =
  "No normal breathing? Blow 5 small breaths into mouth and nose. Then 30 pushes with two thumbs on the breastbone, 2 breaths, and so on.";

/**
 * What several emergencies need. Where more than one thing has happened, what stands higher here is said first: who
 * helps must be safe, and what threatens life most comes before the rest.
 */
export const AID = {
  comfort: "I am glad that you told me. You do not have to carry this alone.",

  talk: "Call 14416, Tele-MANAS: free, day and night, in your language.",

  // Who helps must be safe.
  out: "Everyone out now. Do not go back inside. Somebody is still in there? Tell the fire brigade where.",
  power: {
    them: "Do not touch them yet. Switch off the power first, at the main switch.",
    you: "Keep away from the wire. Switch off the power at the main switch.",
  },
  reach: {
    them: "Do not jump in after them. Throw a rope or something that floats, or reach out with a stick.",
    unless: "outOfWater",
  },
  takeDown: {
    them: "Still hanging? Hold the body up, and cut or loosen the rope. Lay them on the floor.",
    when: "hanged",
    only: "hanged",
  },

  callBoth: "Call 112 now, for the fire brigade and an ambulance: SOS sends only an ambulance.",
  trapped: {
    say: "Cannot get out? Close the door, stay low, and call for help from a window.",
    unless: "gas",
  },
  call: "Call 112 now, or press SOS. Put the phone on speaker.",
  go: {
    them: "Take them to a hospital emergency now, day or night.",
    you: "Go to a hospital emergency now, day or night. Do not drive yourself.",
  },
  safe: { them: "Is it safe to go near? Look out for traffic and wires first." },

  // Air
  loosen: { say: "Something tight around the neck? Cut or loosen it now.", only: "strangled" },
  cough: {
    them: "Can they cough or speak? Let them cough. Do not search the mouth with your fingers.",
    you: "Cough as hard as you can.",
  },
  blows: {
    them: "They cannot? Hit hard between the shoulders, 5 times. Then a fist above the navel, from behind: pull in and up, 5 times. Go on in turns.",
    you: "You cannot? Let somebody hit you hard between the shoulders. Alone? Push your upper belly hard onto the back of a chair, again and again.",
    pregnant:
      "No cough comes? Hit hard between the shoulders, 5 times. Then a fist on the breastbone, from behind, never on the belly: pull in, 5 times. Go on in turns.",
    baby: "It cannot? Lay it face down on your arm: 5 firm slaps between the shoulders. Then face up: 5 pushes on the breastbone, never on the belly. Go on in turns.",
  },
  push: { them: `Not awake, and no normal breathing? ${PUSH}`, child: BREATHS, baby: BREATHS_BABY },
  // For who had no air: drowned, hanged, poisoned by a snake, or small.
  breaths: { them: BREATHS, baby: BREATHS_BABY },
  gasping: { them: "Gasping is not breathing. Not sure? Begin to push: it does no harm." },
  adrenaline:
    "An adrenaline pen at hand? Use it now, in the outer thigh. No better after 5 minutes? A second one.",
  // A finger or a toe is sewn on again within hours.
  cutOff: {
    say: "Cut off? Wrap the part in a clean cloth and a plastic bag, and lay the bag on ice. Take it along.",
    only: "cutOff",
  },
  sit: {
    them: "Awake? Help them sit up and lean forward a little. Do not lay them flat or let them walk.",
    you: "Sit up, lean forward a little, and rest your arms on something. Do not lie flat or walk.",
    baby: "Awake? Hold the baby upright against you. Nothing to drink while it breathes hard.",
    does: "sit",
  },
  inhaler: {
    them: "Asthma? Give the reliever inhaler now: one puff after the other, up to 10.",
    you: "Asthma? Take your reliever inhaler now: one puff after the other, up to 10.",
    baby: null,
  },

  // Blood
  rub: {
    them: "Rub her belly firmly below the navel until it feels hard. Go on until help takes over.",
    you: "Rub your belly firmly below the navel until it feels hard. Go on until help takes over.",
  },
  leaveIn: {
    say: "Leave in what sticks in the wound. Press beside it, with cloth around it.",
    only: "stuckIn",
  },
  press: {
    say: "It bleeds? Press hard on the wound with a cloth, and do not let go.",
    unless: "stuckIn",
  },
  tourniquet: {
    say: "An arm or leg that pressing does not stop? Tie a wide band very tight, 5 to 7 cm above the wound. Note the time. Never loosen it.",
    only: ["limb", "cutOff"],
  },
  nose: {
    say: "Sit up and lean forward. Pinch the soft part of the nose for 15 minutes without a break.",
    only: "nose",
    does: "sit",
  },
  flat: {
    them: "Lay them flat with the legs up, and keep them warm. Short of breath? Let them sit.",
    you: "Lie flat with your legs up, and keep warm. Short of breath? Sit up.",
    pregnant: {
      them: "Lay her on the left side, not on the back, and keep her warm.",
      you: "Lie on your left side, not on your back, and keep warm.",
    },
    baby: "Lay the baby flat, and keep it warm.",
    does: "lay",
  },

  // Poison, heat and sugar
  noVomit: {
    them: "Do not make them vomit. Nothing to drink: no salt water, milk or oil.",
    you: "Do not vomit. Drink nothing: no salt water, milk or oil.",
  },
  acid: {
    say: "Acid or a chemical? Take off the clothes at once, without touching it. Rinse under running water for 20 minutes.",
    only: "acid",
  },
  cool: {
    say: "Cool the burn under running water now, for 20 minutes. No ice, toothpaste, ghee or turmeric.",
    unless: "acid",
  },
  heat: "Hot and confused after heat or hard work? Pour water over the whole body and fan, now.",
  roll: { say: "Clothes burn? Drop to the ground and roll.", only: "clothes" },
  sugar: {
    them: "Diabetes, awake and able to swallow? Give sugar or juice.",
    you: "Diabetes? Take sugar or juice now.",
    only: "diabetes",
    does: "feed",
  },

  // PHYSICIAN: whether, how much, and who must not.
  aspirin: {
    them: "Awake, no allergy, no bleeding, no weak arm or crooked face, and no doctor forbade it? Let them chew one aspirin of 300 mg.",
    you: "No allergy, no bleeding, no weak arm or crooked face, and no doctor forbade it? Chew one aspirin of 300 mg.",
    baby: null,
    child: null,
    pregnant: null,
    mother: null,
    only: "chest",
    unless: ["thinner", "beaten", "road"],
    does: "aspirin",
  },
  door: { you: "Alone? Unlock the door now, and stay on the phone." },

  // Birth
  kneel: {
    them: "The cord comes first? Let her kneel with her head low and her hips high, until help takes over. Do not touch the cord.",
    you: "The cord comes first? Kneel with your head low and your hips high, until help takes over. Do not touch the cord.",
    only: "cord",
    unless: "born",
  },
  leftSide: {
    pregnant: {
      them: "Lay her on the left side, not on the back. Do not leave her alone.",
      you: "Lie on your left side, not on your back. Do not stay alone.",
    },
    mother: {
      them: "Lay her on the left side. Do not leave her alone.",
      you: "Lie on your left side. Do not stay alone.",
    },
    does: "lay",
  },
  birth: "The baby is coming? Let it come. Do not pull it, and do not cut the cord.",
  newborn: "Dry the baby. Lay it on the mother's skin, under a cloth. It does not cry? Rub its back.",

  fit: { them: "Clear the space. Do not hold them down. Nothing in the mouth: no water, spoon or shoe." },
  // All that one emergency alone needs stands here.
  onSide: {
    them: "Not fully awake, but breathing normally? Lay them on their side. Nothing in the mouth.",
  },
  spine: {
    them: "Head, neck or back hurt? Do not move them, unless there is fire or traffic.",
    you: "Head, neck or back hurt? Lie still, and do not turn your head.",
  },
  vomits: { them: "They vomit? Roll head and body together onto the side.", only: "vomit" },
  bone: { say: "Do not pull or straighten a broken bone. Keep it still as it lies.", only: "bone" },
  headUp: {
    them: "Awake? Let them lie with the head a little raised. Do not leave them alone.",
    you: "Lie down with your head a little raised. Do not walk or drive.",
    does: "lay",
  },
  noFood: "Nothing to eat or drink, and no tablets.",
  onPurpose: {
    them: "Done on purpose? Stay with them, without blame. Tele-MANAS, 14416, helps too.",
    you: "Done on purpose? You are not alone with it: call 14416, Tele-MANAS, too. Ask somebody to come.",
    baby: null,
    child: null,
    unless: "mistake",
  },
} as const satisfies Record<string, Line>;

export interface Guide {
  id: string;
  title: string;
  icon: string;
  /** What comes before everything else, where minutes count. */
  first?: readonly string[];
  /** Six, each short enough to be followed with the other hand busy. */
  steps: readonly string[];
  /** What helps further. */
  more: readonly string[];
  /** What is done otherwise for the smallest. */
  child?: readonly string[];
  never: readonly string[];
}

export const GUIDES: readonly Guide[] = [
  {
    id: "cpr",
    title: "CPR Steps",
    icon: "❤️",
    steps: [
      "No response, no normal breathing? Call\u00a0112",
      "Hands on centre of chest, one on top",
      "Push hard and fast, 100-120 a minute",
      "Do 30 compressions, 5-6 cm deep",
      "Give 2 rescue breaths, if trained",
      "Continue until help arrives",
    ],
    more: [
      "Put the phone on speaker.",
      "Send someone for a defibrillator (AED).",
      "Take turns every 2 minutes.",
      "Drowned? Begin with 5 breaths.",
    ],
    child: [`A baby: ${AID.breaths.baby}`, `A child: ${AID.breaths.them}`],
    never: [
      "Do not wait because they gasp: that is not breathing.",
      "Do not push on a soft bed: lay them on the floor. You cannot lift them? Push harder where they lie.",
      "An adult, and you are not trained? Do not stop pushing for breaths.",
      "Do not push on someone who breathes normally: lay them on their side.",
    ],
  },
  {
    id: "choking",
    title: "Choking Relief",
    icon: "🫁",
    steps: [
      'Ask: "Are you choking?"',
      "Stand behind them, lean them forward",
      "Hit hard between the shoulders 5 times",
      "Still stuck? Fist above navel, grasp it",
      "Pull in and up: 5 quick thrusts",
      "Repeat until the object comes out",
    ],
    more: ["Let someone call 112 at once.", "They faint? Start CPR.", "After thrusts, see a doctor."],
    child: ["A baby under 1 year that cannot cough or cry:", AID.blows.baby],
    never: [
      "Do not hit someone who can cough: let them cough.",
      "Do not search the mouth blindly.",
      "Do not press the belly of a pregnant woman: press on the breastbone.",
    ],
  },
  {
    id: "bleeding",
    title: "Stop Bleeding",
    icon: "🩸",
    first: ["Blood pours or spurts? Call 112 first, with the phone on speaker. Then press."],
    steps: [
      "Press hard, directly on the wound",
      "Use a clean cloth or bandage",
      "Keep pressing for 10-15 minutes",
      "Raise the limb, if no bone is broken",
      "Still bleeding? More cloth, press harder",
      "It does not stop? Call 112",
    ],
    more: [AID.tourniquet.say, "Lay them down and keep them warm."],
    never: [
      "Do not lift the cloth to look.",
      "Do not pull out what is stuck in the wound: press beside it.",
      "No string or wire as a tourniquet, and never one for a snake bite.",
      "No turmeric, coffee or ash on the wound.",
    ],
  },
  {
    id: "burn",
    title: "Burn Treatment",
    icon: "🔥",
    first: [AID.roll.say, AID.acid.say],
    steps: [
      "Move away from the heat",
      "Cool under running water, 10-20 min",
      "Take off jewellery and tight clothes",
      "Cover loosely with a sterile bandage",
      "No ice: it harms the skin",
      "Severe? Call 112 while the water runs",
    ],
    more: [
      "Severe is a burn that is larger than the person's hand, deep, or on face, hands or private parts.",
      "Severe is also one from electricity or a chemical, after smoke, or on a small child.",
    ],
    child: ["Cool only the burn, and keep the rest of the child warm."],
    never: [
      "No toothpaste, ghee, oil or turmeric.",
      "Do not burst blisters or pull off cloth that sticks.",
      "Do not touch someone who got a shock before the power is off.",
    ],
  },
];

/** What is often done, and harms. */
export const NEVER: readonly { icon: string; when: string; what: readonly string[] }[] = [
  {
    icon: "😵",
    when: "Unconscious or drowsy",
    what: ["Nothing in the mouth: no water, no food, no tablet."],
  },
  {
    icon: "🫨",
    when: "A fit",
    what: [
      "Do not hold them down. Nothing in the mouth.",
      "Afterwards check the breathing. Normal? Onto the side. Not normal? CPR.",
      "Call 112 if it lasts 5 minutes, comes again, or is the first.",
    ],
  },
  {
    icon: "🐍",
    when: "A snake bite",
    what: [
      "Do not tie, cut, suck or ice it.",
      "Take off rings. Keep the arm or leg still.",
      "Carry them to a hospital with antivenom.",
    ],
  },
  {
    icon: "☠️",
    when: "Poison or acid swallowed",
    what: ["Do not make them vomit. No salt water.", "Call 112. Take the container along."],
  },
  { icon: "🦴", when: "A broken bone", what: ["Do not pull or straighten it."] },
  {
    icon: "🥵",
    when: "Hot and confused, after heat or hard work",
    what: ["Do not wait. Pour water over the whole body and fan, now.", "Call 112."],
  },
];

/** Any of them may be a stroke, a heart attack or another danger to life, also where it looks harmless. */
export const CALL_AT_ONCE: readonly string[] = [
  "A drooping face, or unclear speech",
  "A weak arm or leg",
  "A sudden headache, the worst ever",
  "Pressure in the chest, or cold sweat",
  "A fit, confusion, or hard to wake",
  "Fever with a stiff neck",
  "Strong belly pain in pregnancy",
  "Blood in vomit, or black stool",
];
