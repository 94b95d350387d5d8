/*
 * Finds the foods that a text names and says, illness by illness, which foods are good, which to
 * eat little of and which to avoid. One table of word patterns serves both foodsNamed, which reads
 * what somebody wrote, and withoutFoods, which strikes foods from finished lines. The diets refer
 * to foods by the keys of that table and bring a pattern of their own, by which a text is matched
 * to an illness. Those patterns are lower case without the i flag, so the text must be in lower
 * case first. Some overlap: "kidney stone" fits both the stone and the weak kidneys, and the stone
 * stands first.
 */
import { plainly } from "@/domain/symptoms/person";
import { TOPICS } from "@/domain/symptoms/topics";
import type { SignId } from "./person/signs";

/** Foods that people ask about, with their names in English and Hindi. */
const FOODS = {
  "Papaya leaf juice": "papaya lea\\w+|papit[ae] k[aei] patt\\w*",
  "Coconut water": "coconut water|na+riyal (?:ka )?pani",
  "Sweet drinks": "cola|coke|pepsi|cold drinks?|soft drinks?|juices?|sharbat|soda",
  Vegetables: "vegetables?|sab[zj]i\\w*|salads?|lauki",
  "Green leaves": "spinach|palak|methi|saag|leafy",
  Potato: "potato\\w*|aalu|aloo|alu",
  Tomato: "tomato\\w*|tamatar",
  "Dal and beans": "da+ls?|lentils?|pulses|rajma|soya\\w*|tofu|chan[ae]|chh?ole|beans|moong",
  Rice: "rice|chawal|bhaat|khichdi|idli|dosa|poha",
  Roti: "rotis?|chapatis?|bread|wheat|dali?ya|oats",
  Egg: "eggs?|and[ae]",
  Fish: "fish|machh?li",
  Chicken: "chicken(?! pox)|murg\\w*",
  "Red meat": "mutton|meat|beef|pork|gosht|keema",
  Milk: "milk|doodh|dudh",
  Curd: "curd|dahi|yogh?urt|buttermilk|chh?a+chh?|lassi",
  Paneer: "paneer|cheese",
  "Ghee and butter": "ghee|ghi|butter|makkhan|malai|cream",
  Nuts: "nuts|almonds?|badam|walnuts?|akhrot|cashews?|kaju|peanuts?|mungfali",
  "Apple and pear": "apples?|seb|pears?|nashpati",
  "Guava and papaya": "guavas?|amroo?d|amrud|papayas?|papita",
  Banana: "bananas?|kel[ae]",
  Mango: "mango\\w*|aam",
  Orange: "oranges?|santr[ae]|mosambi|lemons?|nimbu",
  "Grapes and melon": "grapes|angoo?r|watermelon|tarboo?[jz]|melon",
  "Dates and raisins": "dates|khajoo?r|raisins|kishmish",
  "Tea and coffee": "tea|chai|coffee",
  "Jaggery and honey": "jaggery|gu[dr]|honey|shaha?d",
  Sweets:
    "(?:with|wal[ai]) sugar|ch(?:i|ee)ni|sugar wal[ai]|sweets|mithai|chocolates?|cakes?|ice ?cream|biscuits?|mee?tha",
  "Fried food": "fried|pakor[ae]|samos[ae]|chips|poori|puri|parath[ae]|burgers?|pizza|junk",
  "Pickle and papad": "pickles?|acha+r|papad|namkeen|bhujia",
  Chilli: "chill?i\\w*|mirchi?|spicy|masal\\w*",
  Alcohol: "alcohol|beer|wine|whisk\\w+|rum|da+ru|shara+b",
  Fasting:
    "vrat|roz[ae] (?:rakh\\w*)|up[vw]a+s|navratri|ram[az]+[dz]?an|(?:can|should|may) \\w+ fast|(?:keep|keeping|do|on) (?:a )?fast",
} as const;

/**
 * Taken from the keys of the table, so a new food can be used in the diets as soon as it has a
 * pattern. A misspelled or renamed one stops the build wherever a diet still lists it or says how
 * much of it to eat.
 */
export type Food = keyof typeof FOODS;

/**
 * Built once, in the order of the table, and that order decides which food claims a word first:
 * papaya leaves must come before the papaya fruit. The group around the alternatives makes both
 * word boundaries hold for each of them, so "rum" is not found in "drum" nor "tea" in "steak". The
 * g flag lets one replace take out every mention. It does no harm that the patterns are shared
 * between calls, because replace starts from the beginning each time; test or exec would carry
 * lastIndex on and could skip a match.
 */
const named = Object.entries(FOODS).map(
  ([food, said]) => [food as Food, new RegExp(`\\b(?:${said})\\b`, "g")] as const,
);

/** The foods that a text names, each word counted once: papaya leaves are no fruit. */
export function foodsNamed(text: string): Food[] {
  // What no food has claimed yet; it shrinks from one pattern to the next, so the steps below
  // depend on each other and must run in order. The patterns know only lower case, and a capital
  // letter left in here would go unmatched.
  let rest = plainly(text);
  return named.flatMap(([food, said]) => {
    // Kept to see afterwards whether the pattern changed anything, which spares a separate search.
    const before = rest;
    // No pattern contains this mark, and it is no word character, so a claimed word cannot count
    // again for a later food. From "papaya leaves" only "#" is left, and the pattern of the fruit
    // then finds nothing.
    rest = rest.replace(said, "#");
    // An empty list vanishes in flatMap, so only foods that were found remain, each once however
    // often it was named. They come in the order of the table, not of the text: "eggs, rice and
    // egg" gives Rice, then Egg. A text without any food gives an empty list.
    return rest === before ? [] : food;
  });
}

/** Lines without some foods: one of several is left out, and a line that speaks of it alone is none. */
export const withoutFoods = (lines: readonly string[], foods: readonly Food[]) =>
  foods.reduce<readonly string[]>((all, food) => {
    // The same words as in foodsNamed, but for lines that are shown to people: these keep their
    // spelling, so the patterns built from this ignore case instead of changing the line. Each
    // food works on what the one before has left: "Rice, dal and curd" without dal and curd
    // becomes "Rice and curd", then "Rice". With no foods to leave out, the caller's own array
    // comes back, not a copy.
    const said = `\\b(?:${FOODS[food]})\\b`;
    // Takes one separator along with the food, so that the rest still reads as a list. The one in
    // front is tried first, the one behind serves a food at the start: from "Rice, dal and curd",
    // leaving out dal gives "Rice and curd", curd gives "Rice, dal", and rice gives "dal and
    // curd". Without the g flag only the first such place in a line goes. The filter afterwards
    // drops a line that still names the food, unless it holds a word such as "no" or "without":
    // "Drink milk" goes, "No milk" stays, since it advises against it anyway.
    const among = new RegExp(`(?:,| or| and) ${said}|${said}(?:,| or| and) `, "i");
    return all
      .map((line) => line.replace(among, ""))
      .filter((line) => !new RegExp(said, "i").test(line) || /\b(?:no|not|without|leave out)\b/i.test(line));
  }, lines);

/** What to eat with an illness. */
export interface Diet {
  /** Goes on after "with". */
  name: string;
  /** How people speak of it. */
  said: RegExp;
  /** What shows it in somebody's records. */
  signs?: readonly SignId[];
  /**
   * Signs of danger that go with the illness. Only weak kidneys and high uric acid write out their
   * own; the other diets take the list of a topic, so a change in TOPICS reaches them too. Topic
   * and diet need not bear the same name: weak blood and too few vitamins both use the one for
   * tiredness, and fever the one for dengue.
   */
  danger: readonly string[];
  /**
   * Within one diet a food stands in at most one of the three lists. The types do not check this,
   * so look through all three before you add one. A food may also be in none, as mango is under
   * high blood pressure: then the diet says nothing about it, which is neither a yes nor a no.
   */
  good: readonly Food[];
  /**
   * Missing where there is nothing to cut down on, as with a cold, a healing wound or too few
   * vitamins. Read a missing list as an empty one.
   */
  little?: readonly Food[];
  /**
   * To be read together with the remark on the same food, which can narrow it: in a pregnancy,
   * fasting is ruled out "before you have asked your doctor", and with uric acid the one on red
   * meat points to liver and kidney above all. Shown without that remark, the advice is stricter
   * than it is meant. Weak blood, too few vitamins and a thyroid illness have no such list.
   */
  never?: readonly Food[];
  /** How much, or why. */
  how?: Partial<Record<Food, string>>;
  /**
   * Advice for the illness as a whole, such as how much to drink or when to eat; what concerns a
   * single food mostly stands in the remarks above. A diet that starts from EVERYDAY has to set
   * its own, or it inherits the one about the halves and quarters of the plate.
   */
  note: string;
}

/** For whoever has no illness that we know of. PHYSICIAN: both. */
export const EVERYDAY: Diet = {
  name: "a healthy diet",
  said: /\bhealthy diet\b/,
  danger: TOPICS.food.danger,
  good: [
    "Vegetables",
    "Dal and beans",
    "Curd",
    "Milk",
    "Egg",
    "Fish",
    "Green leaves",
    "Nuts",
    "Roti",
    "Rice",
    "Chicken",
    "Paneer",
    "Banana",
    "Mango",
    "Orange",
    "Apple and pear",
    "Guava and papaya",
    "Grapes and melon",
    "Tomato",
    "Potato",
    "Coconut water",
    "Dates and raisins",
  ],
  little: [
    "Sweets",
    "Fried food",
    "Pickle and papad",
    "Ghee and butter",
    "Red meat",
    "Tea and coffee",
    "Jaggery and honey",
    "Chilli",
    "Fasting",
  ],
  never: ["Alcohol", "Sweet drinks"],
  how: {
    Fasting: "and end it when you feel weak or dizzy",
    Egg: "one or two a day",
    "Tea and coffee": "up to three cups a day",
    Nuts: "a handful a day",
  },
  note: "Half the plate vegetables, a quarter dal, egg, fish or paneer, a quarter roti or rice.",
};

/**
 * The spread comes first, so what follows replaces the everyday values. Only the good foods and
 * the pattern are inherited: a change to either in EVERYDAY reaches children as well, and the
 * pattern cannot tell the two diets apart, so the choice between them has to rest on something
 * other than the text. The remarks are replaced as a whole, not merged, so the everyday advice on
 * eggs does not carry over, and nuts get the warning about choking in place of "a handful a day".
 * Ghee and butter and red meat, little in EVERYDAY, are in no list here.
 */
export const A_CHILDS: Diet = {
  ...EVERYDAY,
  name: "a child's diet",
  danger: TOPICS.childIll.danger,
  little: ["Sweets", "Fried food", "Pickle and papad", "Jaggery and honey", "Chilli"],
  never: ["Tea and coffee", "Sweet drinks", "Alcohol", "Fasting"],
  how: { Milk: "two glasses a day", Nuts: "ground up to 5 years: whole ones can choke" },
  note: "Three meals and two small ones, at fixed times. Offer new food often, and never force it.",
};

/** PHYSICIAN: all of it. What an illness shares with others stands above what is milder. */
export const DIETS: readonly Diet[] = [
  {
    name: "a pregnancy",
    said: /\b(?:pregnan\w*|garbh\w*)\b/,
    signs: ["pregnant"],
    danger: TOPICS.pregnancy.danger,
    good: [
      "Dal and beans",
      "Egg",
      "Milk",
      "Curd",
      "Green leaves",
      "Vegetables",
      "Fish",
      "Chicken",
      "Red meat",
      "Paneer",
      "Nuts",
      "Rice",
      "Roti",
      "Banana",
      "Mango",
      "Orange",
      "Apple and pear",
      "Guava and papaya",
      "Grapes and melon",
      "Dates and raisins",
      "Coconut water",
    ],
    little: ["Tea and coffee", "Sweets", "Fried food", "Pickle and papad", "Chilli", "Ghee and butter"],
    never: ["Alcohol", "Fasting"],
    how: {
      "Tea and coffee": "two small cups a day",
      "Guava and papaya": "ripe, and no raw papaya",
      Egg: "cooked hard",
      Fasting: "before you have asked your doctor",
    },
    note: "Everything well cooked: no raw egg, meat or fish, no unboiled milk, and no raw papaya.",
  },
  {
    name: "a kidney stone",
    said: /\b(?:kidney|urine|gurd[ae]\w*) (?:\w+ )?(?:stones?|pathri)\b|^(?!.*\b(?:gall|pitt)).*\b(?:stones?|pathri)\b/,
    danger: TOPICS.urine.danger,
    good: [
      "Orange",
      "Vegetables",
      "Apple and pear",
      "Banana",
      "Milk",
      "Curd",
      "Coconut water",
      "Rice",
      "Roti",
    ],
    little: ["Green leaves", "Nuts", "Red meat", "Tea and coffee", "Tomato"],
    never: ["Pickle and papad", "Sweet drinks"],
    how: { Milk: "with meals: its calcium keeps stones away", "Green leaves": "spinach above all" },
    note: "Drink 3 litres of water a day, unless a doctor has limited it.",
  },
  {
    name: "weak kidneys",
    said: /\b(?:kidneys?|gurd[ae]|creatinine|potassium|dialysis|ckd|renal)\b/,
    signs: ["kidneyDisease", "kidneyValues"],
    danger: ["Breathless", "Very weak", "Uneven heartbeat"],
    good: ["Apple and pear", "Rice", "Vegetables", "Egg"],
    little: ["Dal and beans", "Milk", "Curd", "Chicken", "Fish", "Roti", "Paneer", "Guava and papaya"],
    never: [
      "Banana",
      "Coconut water",
      "Orange",
      "Potato",
      "Tomato",
      "Pickle and papad",
      "Green leaves",
      "Mango",
      "Nuts",
      "Dates and raisins",
      "Red meat",
      "Sweet drinks",
      "Fasting",
    ],
    how: { Vegetables: "cut small and boiled, without the water" },
    note: "How strict it must be depends on your potassium: ask your kidney doctor. No low-sodium salt.",
  },
  {
    name: "diabetes",
    said: /\b(?:diabet\w*|sugar|hba1c|pcos|pcod)\b/,
    signs: ["diabetes", "highSugar", "sugarNearLimit"],
    danger: TOPICS.diabetes.danger,
    good: [
      "Vegetables",
      "Dal and beans",
      "Egg",
      "Curd",
      "Fish",
      "Paneer",
      "Green leaves",
      "Chicken",
      "Nuts",
      "Milk",
      "Tea and coffee",
      "Apple and pear",
      "Guava and papaya",
      "Orange",
      "Tomato",
    ],
    little: [
      "Rice",
      "Roti",
      "Potato",
      "Banana",
      "Mango",
      "Grapes and melon",
      "Dates and raisins",
      "Coconut water",
      "Ghee and butter",
    ],
    never: ["Sweets", "Sweet drinks", "Jaggery and honey", "Alcohol", "Fasting"],
    how: {
      Fasting: "before you have asked your doctor: with insulin or sugar tablets it is dangerous",
      Mango: "two or three slices, in place of roti or rice",
      Banana: "half a small one",
      Milk: "without sugar",
      "Tea and coffee": "without sugar",
      "Apple and pear": "one a day, and no juice",
      "Guava and papaya": "a small bowl a day",
      Rice: "a quarter of the plate",
      Roti: "a quarter of the plate",
    },
    note: "Eat at fixed times, and walk after meals.",
  },
  {
    name: "heart trouble or high cholesterol",
    said: /\b(?:heart|dil k[aei]|cholesterol|triglycerid\w*|ldl|stents?|bypass|angioplasty|stroke|paralysis)\b/,
    signs: ["heartDisease", "highCholesterol", "stroke"],
    danger: TOPICS.heartHealth.danger,
    good: [
      "Vegetables",
      "Dal and beans",
      "Fish",
      "Curd",
      "Egg",
      "Nuts",
      "Roti",
      "Apple and pear",
      "Guava and papaya",
      "Banana",
      "Orange",
      "Chicken",
      "Tea and coffee",
      "Milk",
    ],
    little: ["Ghee and butter", "Red meat", "Paneer", "Sweets", "Rice", "Mango", "Fasting"],
    never: ["Fried food", "Pickle and papad", "Sweet drinks", "Alcohol"],
    how: {
      Fasting: "and only if your doctor agrees: the tablets go on",
      Egg: "one a day",
      "Ghee and butter": "a teaspoon or two a day",
      Nuts: "a small handful, without salt",
      Chicken: "without skin, and not fried",
      Milk: "without the cream",
    },
    note: "Less than a teaspoon of salt a day, and a brisk walk of 30 minutes.",
  },
  {
    name: "high blood pressure",
    said: /\b(?:bp|pressure|hypertension)\b/,
    signs: ["highBloodPressure"],
    danger: TOPICS.bloodPressure.danger,
    good: [
      "Vegetables",
      "Dal and beans",
      "Curd",
      "Banana",
      "Apple and pear",
      "Fish",
      "Egg",
      "Rice",
      "Roti",
      "Milk",
      "Guava and papaya",
      "Orange",
    ],
    little: ["Tea and coffee", "Ghee and butter", "Red meat", "Sweets", "Paneer"],
    never: ["Pickle and papad", "Fried food", "Alcohol"],
    note: "Less than a teaspoon of salt a day, and a brisk walk of 30 minutes. Low-sodium salt only if your doctor agrees.",
  },
  {
    name: "high uric acid",
    said: /\b(?:uric|gout)\b/,
    danger: ["Hot joint with fever"],
    good: ["Vegetables", "Milk", "Curd", "Egg", "Rice", "Roti", "Apple and pear", "Banana", "Tea and coffee"],
    little: ["Dal and beans", "Chicken", "Fish"],
    never: ["Red meat", "Alcohol", "Sweet drinks"],
    how: { "Dal and beans": "one katori a day is fine", "Red meat": "liver and kidney above all" },
    note: "Drink 8 to 10 glasses of water, unless a doctor has limited it.",
  },
  {
    name: "jaundice",
    said: /\b(?:jaundice|pi+li?ya|hepatitis)\b/,
    danger: TOPICS.jaundice.danger,
    good: [
      "Rice",
      "Dal and beans",
      "Roti",
      "Curd",
      "Vegetables",
      "Banana",
      "Apple and pear",
      "Coconut water",
    ],
    little: ["Ghee and butter", "Milk", "Egg", "Chicken"],
    never: ["Alcohol", "Fried food"],
    note: "Drink only clean, boiled water, and no juice from the street. No herbal cure.",
  },
  {
    name: "a fatty liver",
    said: /\bliver\b/,
    signs: ["weakLiver"],
    danger: TOPICS.fattyLiver.danger,
    good: ["Vegetables", "Dal and beans", "Fish", "Egg", "Curd", "Apple and pear", "Tea and coffee", "Nuts"],
    little: ["Rice", "Roti", "Potato", "Ghee and butter", "Red meat", "Paneer", "Mango", "Banana"],
    never: ["Alcohol", "Sweets", "Sweet drinks", "Fried food"],
    how: { "Tea and coffee": "without sugar" },
    note: "Losing a little weight helps most.",
  },
  {
    name: "gallbladder trouble",
    said: /\bgall ?(?:bladder|stones?)\b|\bpitt\w*/,
    danger: TOPICS.stomachPain.danger,
    good: ["Rice", "Dal and beans", "Roti", "Vegetables", "Curd", "Apple and pear", "Banana", "Fish"],
    little: ["Ghee and butter", "Egg", "Paneer", "Milk", "Nuts"],
    never: ["Fried food", "Red meat"],
    note: "After the operation begin with small, light meals. Most people eat as before some weeks later.",
  },
  {
    name: "loose motions or vomiting",
    said: /\b(?:loose|motions?|dast|diarr?h\w*|vomit\w*|ulti|food poison\w*|pet kharab)\b/,
    danger: TOPICS.looseMotions.danger,
    good: ["Rice", "Curd", "Banana", "Dal and beans", "Potato", "Coconut water", "Apple and pear"],
    little: ["Milk", "Roti", "Egg", "Tea and coffee"],
    never: ["Fried food", "Chilli", "Sweet drinks", "Alcohol"],
    how: { Milk: "small children go on with theirs" },
    note: "ORS after each motion counts most.",
  },
  {
    name: "acidity",
    said: /\b(?:acidity|gastri\w*|reflux|gerd|ulcer|heartburn|gas|indigestion|(?:pet|stomach|seen[ae]) (?:me |mein )?(?:jalan|burn\w*))\b/,
    danger: TOPICS.acidity.danger,
    good: ["Rice", "Dal and beans", "Curd", "Banana", "Vegetables", "Roti", "Apple and pear", "Egg"],
    little: ["Milk", "Tea and coffee", "Tomato", "Orange", "Ghee and butter"],
    never: ["Chilli", "Fried food", "Alcohol", "Sweet drinks"],
    note: "Small meals, and the last one 3 hours before you lie down.",
  },
  {
    name: "constipation or piles",
    said: /\b(?:constipat\w*|kab[zj]|qabz|piles|bawasi?e?r|fissure)\b/,
    danger: TOPICS.piles.danger,
    good: ["Vegetables", "Guava and papaya", "Dal and beans", "Green leaves", "Roti", "Curd", "Banana"],
    little: ["Rice", "Red meat", "Paneer", "Tea and coffee"],
    never: ["Chilli", "Fried food", "Alcohol"],
    note: "Drink 8 to 10 glasses of water, unless a doctor has limited it.",
  },
  {
    name: "weak blood",
    said: /\b(?:ha?emoglobin|hb|ana?emi\w*|iron|khoon (?:ki kami|badh\w*|kam))\b/,
    danger: TOPICS.tiredness.danger,
    good: [
      "Green leaves",
      "Dal and beans",
      "Egg",
      "Red meat",
      "Dates and raisins",
      "Jaggery and honey",
      "Orange",
      "Nuts",
      "Chicken",
      "Fish",
    ],
    little: ["Tea and coffee", "Milk"],
    how: {
      "Tea and coffee": "not within an hour of a meal",
      Orange: "or lemon with each meal",
      Milk: "not together with the iron tablet",
    },
    note: "Food alone is slow: ask a doctor whether you need iron tablets.",
  },
  {
    name: "too few vitamins",
    said: /\b(?:vitamins?|vit|b12|calcium)\b/,
    danger: TOPICS.tiredness.danger,
    good: ["Milk", "Curd", "Egg", "Fish", "Paneer", "Chicken", "Nuts"],
    note: "Food alone is mostly too little: ask for a supplement. For vitamin D, sit in the sun for 20 minutes on most days.",
  },
  {
    ...EVERYDAY,
    name: "arthritis",
    said: /\b(?:arthritis|gath?iya|joints?|jod\w*)\b/,
    danger: TOPICS.bones.danger,
    note: "No food heals the joints, and sour food does no harm. Each kilo less helps the knees. Is it gout? Then ask me what to eat with uric acid.",
  },
  {
    name: "a thyroid illness",
    said: /\b(?:thyroid|tsh)\b/,
    danger: TOPICS.thyroid.danger,
    good: ["Vegetables", "Dal and beans", "Egg", "Milk", "Curd", "Fish", "Rice", "Roti", "Nuts", "Banana"],
    little: ["Sweets", "Fried food"],
    how: { Vegetables: "cooked, cabbage too" },
    note: "Use salt with iodine. Food, tea and coffee come half an hour after the tablet, milk and calcium 4 hours.",
  },
  {
    name: "fever",
    said: /\b(?:fever|bukha+r|typhoid|dengue|malaria|covid|flu|viral|pox|platelets?)\b/,
    danger: TOPICS.dengue.danger,
    good: ["Rice", "Dal and beans", "Curd", "Egg", "Banana", "Coconut water", "Milk", "Roti", "Orange"],
    little: ["Tea and coffee", "Ghee and butter"],
    never: ["Alcohol", "Fried food", "Chilli", "Fasting", "Papaya leaf juice"],
    how: { "Papaya leaf juice": "nobody has proved that it helps, and it replaces no blood test" },
    note: "Drink something every hour. Small meals, fresh and well cooked.",
  },
  {
    name: "a cold or cough",
    said: /\b(?:cold(?! drink)|cough|kha+nsi|khasi|throat|gal[ae]|[zj]ukh?a+m)\b/,
    danger: TOPICS.cold.danger,
    good: ["Rice", "Dal and beans", "Curd", "Banana", "Orange", "Milk", "Egg", "Jaggery and honey"],
    never: ["Alcohol"],
    how: { "Jaggery and honey": "but no honey before the first birthday" },
    note: "No food makes a cold worse. Eat what you like, and drink something warm.",
  },
  {
    name: "a healing wound",
    said: /\b(?:operat\w*|surgery|stitch\w*|ta+nke|c section|caesarean|fracture)\b/,
    danger: TOPICS.afterOperation.danger,
    good: [
      "Dal and beans",
      "Egg",
      "Milk",
      "Curd",
      "Rice",
      "Vegetables",
      "Orange",
      "Chicken",
      "Fish",
      "Ghee and butter",
    ],
    never: ["Alcohol"],
    note: "What your discharge paper says counts first. Rice, curd and sour food do a wound no harm.",
  },
];
