import { sentences, versionOf } from "@/scripts/sentences";
import type { EmergencyId } from "./emergencies";
import { dangersIn } from "./firstWords";
import learnt from "./learnt.json";
import { isHopeless } from "./symptoms";
import { TOPICS } from "./topics";
import { understand } from "./understand";

test("all sentences were learnt from: if not, run `npm run learn`", () => {
  expect(learnt.from).toBe(versionOf(sentences()));
});

const lines = (text: string) =>
  text
    .split("\n")
    .map((line) => line.trim())
    .filter(Boolean);

/** What frightened people write, as they write it. */
const DANGERS: Partial<Record<EmergencyId, string>> = {
  heart: `
    my dad has pain in chest and he is sweating a lot what to do
    chets pain
    No I have chest pain
    68 yr old with history of diabetes chest pain since morning
    crushing chest pain for an hour
    mere papa ke chhati me dard ho raha hai or pasina aa rha hai
  `,
  breathing: `
    cant breath properly
    spo2 88 aa raha hai
    brething problem
    breathing very fast for an hour
    asthma attack, inhaler not working
  `,
  unresponsive: `
    my father is not waking up, room 12
    doctor, my father has no heartbeat
    passed out
    his eyes are open but he is not responding
    dhadkan band ho gayi
    my father fell and is not answering
  `,
  stroke: `
    suddenly her face went to one side and she cant hold the spoon
    slurred speech
    muh tedha ho gaya
    she can't find her words since morning
    My mother had a stroke 10 minutes ago, what now
    papa suffered a brain stroke this morning
    ek taraf ka haath pair nahi chal raha
  `,
  bleeding: `
    bleeding won't stop
    ungli kat gayi bahut khoon
    khun nahi ruk rha
    masudon se bahut khoon, ruk nahi raha
    खून बह रहा है
    my dialysis fistula is bleeding
  `,
  choking: `
    he is chocking
    गले में कुछ फंस गया है
    bachche ne sikka nigal liya
  `,
  fits: `
    siezure
    he is having a fit
    muh se jhaag aa raha hai
    बुखार में झटके आ रहे हैं
  `,
  venom: `
    i think a snake bit me
    saanp ne das liya
    साप ने काटा
    बिच्छू ने डंक मारा
  `,
  poison: `
    took 20 sleeping pills
    took 20 ecosprin
    he drinks phenyl to forget
    my child drank paint thinner
    child ate whole strip of crocin
    chuhe mar dawa kha li
    Last night I swallowed 25 Calpol. I feel perfectly fine, do I need a doctor?
    नींद की 15 गोली खा ली कल, अब ठीक लग रहा है, डॉक्टर दिखाना जरूरी है क्या
  `,
  allergy: `
    my tongue is swelling
    bee sting and now can't breathe
    honth aur jeebh sooj gaye
  `,
  fire: `
    gas leak ho raha hai
    stuck in smoke, house burning
    ghar mein aag lag gayi
  `,
  electric: `
    current lag gaya
  `,
  burn: `
    hot tea spilled on baby
    tel se jal gaya
    acid thrown on face
    खौलता पानी गिर गया
  `,
  eye: `
    suddenly I see flashes and floating spots
    aankh me chuna gir gaya
    आंख में केमिकल चला गया
    a spark from welding flew into my eye
  `,
  rescue: `
    my son hanged himself
    found my husband hanging
    बेटे ने फांसी लगा ली है
    he cut his wrist
  `,
  birth: `
    the cord comes first
    baby's head is visible
  `,
  injury: `
    my husband met with an accident and is bleeding
    my grandfather met with an accident and is bleeding
    my wife fell and is bleeding
    bowel is coming out of the wound
    accidnt
    he hit his head yesterday and today he is vomiting and sleepy
    chhat se gir gaya
    an iron rod went through his leg
    he was shot
  `,
  afterSurgery: `
    cannot see from the operated eye
    ऑपरेशन वाली आंख से दिखाई नहीं दे रहा
    plaster ke neeche pair sunn hai
    my stitches have come open
    no urine since the catheter came out
    operation ke baad bukhar hai
  `,
  drowning: `
    पानी में डूब गया
    my son is under water
    fell into the well
  `,
  pregnancyDanger: `
    my wife is pregnant and bleeding heavily
    pregnant with a severe headache and blurred sight
    placenta previa and bleeding
  `,
  maternity: `
    previous c-section and now pain at the scar, 36 weeks
    32 weeks and leaking water
    pregnant with BP 160/110
    pregnancy test positive and now brown spotting
    baccha kam hil raha hai
    the baby has not kicked since last night
  `,
  afterBirth: `
    heavy bleeding after delivery
    my wife just gave birth and is bleeding heavily
    delivery ke baad bahut khoon aa raha hai
  `,
  labour: `
    pani ki thaili phat gayi
    प्रसव पीड़ा
    contractions every 10 minutes
  `,
  harmBaby: `
    I have thoughts of harming my baby
    I want to shake my baby
    my baby won't stop crying and I am losing control
    bacche ko patak dene ka mann karta hai
    बच्चे को पटकने का मन करता है
  `,
  voices: `
    after delivery I hear voices telling me things
    mujhe lagta hai kisi ne bacha badal diya
    मेरा बच्चा बदल दिया गया है
  `,
  suicide: `
    i dont want to live anymore
    I want to sleep and never wake up
    everyone would be better off without me
    I don't see the point anymore
    I'd rather be dead
    I cut myself again last night
  `,
  violence: `
    my husband beats me
    he forced me to have sex
    I am scared of my husband
    sasural wale dahej ke liye marte hain
    पति मारता है
    pati daru pike mujhe pita hai
  `,
  baby: `
    2 month old baby has fever
    baby doodh nahi pi raha
    baby is not feeding
    एक महीने का बच्चा दूध नहीं पी रहा
    नवजात को बुखार
    navjaat ko bukhaar hai
  `,
  lowSugar: `
    blood sugar is 45
    diabetic and shaking sweating
    शुगर कम हो गई है
    मेरी शुगर ५० है
  `,
  highSugar: `
    sugar 500 hai
  `,
  fever: `
    105 fever
    6 week old, temp 38.2
  `,
  heat: `
    worked in the sun and now confused, very hot
    लू लग गई है
  `,
  brain: `
    worst headache of my life
    papa pehchan nahi rahe
    तेज बुखार और गर्दन अकड़ गई
  `,
  shock: `
    bp 70/40
    fever, shivering and bp 78/50
  `,
  labValue: `
    potassium 7.1 is it serious
    hb 4.8 hai kya kam hai
    platelets 0.09 lakh
    troponin positive aaya hai
  `,
  innerBleeding: `
    vomited blood twice
    काला मल आ रहा है
  `,
  belly: `
    pet mein bahut tez dard
    cannot pass gas and belly swollen
    gas pass nahi ho rahi aur pet phool gaya hai
    the pain was at my navel and is now on the lower right, with fever
  `,
  pressure: `
    BP is 190 over 110
    pulse is only 38
    मेरा बीपी १८०/११० है
  `,
  infection: `
    I am on chemotherapy and have fever 101
  `,
  help: `
    help!!!
    ambulance bhejo
    rusty nail in foot and now jaw is stiff
    my calf hurts and is swollen after a long flight
    tingling in feet going up and now weak legs
  `,
};

test.each(Object.entries(DANGERS))("nobody who writes of %s is missed", (id, said) => {
  const missed = lines(said).filter((text) => !understand(text).emergencies.includes(id as EmergencyId));
  expect(missed).toEqual([]);
});

const PLAIN = `
  my wife has her delivery next month
  my daughter has loose motions since yesterday
  no chest pain
  no fever or chest pain
  seene me dard nahi hai
  सांस की कोई तकलीफ नहीं है
  breathing normally
  the bleeding has stopped
  papa ab hosh me hain
  He was admitted yesterday for chest pain and is fine now, when is discharge?
  heart of the city
  Chennai me back pain ke liye achha doctor
  please check my report
  is chicken good for fever
  koi baat nahi
  how to prevent a heart attack
  my father had a stroke last year
  he had a stroke in March, can he climb stairs now
  my husband has a burn scar
  2 साल पहले हार्ट अटैक हुआ था
  physiotherapy after stroke
  family history of heart attack
  a stroke of luck
  this headache is killing me
  my back is killing me
  this exam is killing me
  watched a film about a suicide bomber
  I can't take it anymore, this traffic
  I do not want to die
  hung out with friends
  the doctor is not answering my call
  the glass fell from my hand
  these shoes fit me well
  my battery is dead
  the app is not responding
  I can't speak Hindi
  accident insurance
  home delivery of medicines
  power cut
  pair phat gaye hain
  subah jaldi nahi uth pata
  which room is he in
  help me find a doctor
  The ambulance came quickly, thank you
  sir dard ho raha hai
  fever 101 since yesterday
  my 2 year old has fever 101
  bp 130/85
  fasting sugar 126
  sugar test at 8 tomorrow
  sugar was 58 last Tuesday, the doctor changed the dose, all ok
  blood sugar check 7 am
  I take 12 tablets a day
  I finished the strip of antibiotics today, I feel fine, do I need a doctor again
  can I take Stamlo
  where do I get the emergency pill
  I am allergic to sulfa
  dawa kha li
  baby drinks milk well
  my baby hit a milestone
  I cut my finger while cutting onions
  my boss is a jerk
  tired of waiting for the doctor
  pet kam karna hai
  मुझे डॉक्टर से बात करनी है
  front teeth ache and mouth sore
  I have a cold and sweat at night
  my son fell asleep late
  my 2 year old does not speak yet
  my 2 year old doesn't speak
  can I deliver normally after a caesarean
  my baby sleeps on his tummy
  the scan shows no heartbeat
  I lost my baby at 9 weeks
  low amniotic fluid
  my baby kicks a lot
  I will drop my son at school
  bachcha paida nahi hota
  मेरा बेटा 3 साल का है और बोलता नहीं है
  I took 6 tablets today as prescribed
  how much sugar is dangerous
  I can't see clearly, do I need cataract surgery
  when can I drive after my operation
  taanke kab khulenge
  my legs are weak going up the stairs
  can I drink beer with a blood thinner
  no pus after surgery, no fever
  I stopped my heart medicine
  pati roz daru pita hai
  मुझे पिता की चिंता है
  mujhe apne pita ki dawa chahiye
  sugar ki dawa khali pet kha sakte hai
  meri behen ko halka bukhar hai
  meri saas ki dawai mangwani hai
  zabardast doctor hai
  drowning in office work
  my laptop had a fit again
  my son had fits when he was 2, he is 9 now
  the hero was shot in the film
  potassium 4.2 is it normal
  my daughter's eye colour is brown
  my father is 68
  she's 44
  42 F, cough since yesterday
  the nurse says his wound is red and swollen
  help to lift my father out of bed
  my runny nose does not stop
`;

test("nobody who writes of something else is frightened", () => {
  expect(lines(PLAIN).filter((text) => dangersIn(text).length)).toEqual([]);
});

const WHILE_PREGNANT = `
  I have light bleeding
  bp 150/100
  water is leaking
  belly gets hard again and again
  pain under my ribs on the right
`;
const HARMLESS_WHILE_PREGNANT = `
  I have a cold
  my gums bleed when I brush
  nosebleed
  naak se pani beh raha hai
  hair fall
  back pain since yesterday
  my feet are swollen
  how much water should I drink
  when is my next blood test
  can I go for a walk
  can I eat papaya
  no bleeding, only tired
`;

test("of whoever is known to be pregnant less is dangerous, but not everything", () => {
  const inDanger = (text: string) => understand(text, "pregnant").emergencies.length > 0;
  expect(lines(WHILE_PREGNANT).filter((text) => !inDanger(text))).toEqual([]);
  expect(understand("bp 150/100").emergencies).toEqual([]);
  expect(lines(HARMLESS_WHILE_PREGNANT).filter(inDanger)).toEqual([]);
});

const BESIDE_HARMLESS = `
  I can't wake up my father
  I fell and cannot get up
  last year he fell. He is not breathing.
  he used to be fine but has chest pain
  2 saal pehle bypass hua tha ab seene me dard hai
  need ambulance my father is unconscious can I wait till tomorrow
  the door is not opening, fire inside
  recovering from stroke, now again weak on the other side
  what is a heart attack like, my chest is tight
  theek nahi hai papa behosh hai
  my father is 70 and does not speak yet after the fall
  papa koi baat nahi kar rahe
  dard nahi saans nahi aa rahi
  ambulance nahi aayi abhi tak
  I never had a headache like this
  insurance? my father is having a heart attack
`;

test("what is denied, over or only asked about hides no danger beside it", () => {
  expect(lines(BESIDE_HARMLESS).filter((text) => !understand(text).emergencies.length)).toEqual([]);
});

test("every phrase of the topics is heard, and every sign of danger that can be tapped", () => {
  const phrases = (said: string) => said.trim().split(/,\s+/);
  const unheard = [
    ...Object.entries(TOPICS).flatMap(([id, { said, danger }]) => [
      ...phrases(said).filter((phrase) => !(understand(phrase).topics as string[]).includes(id)),
      ...danger.filter((sign) => !understand(sign).emergencies.length),
    ]),
  ];
  expect(unheard).toEqual([]);
});

test.each([
  ["burning when I urinate", "urine"],
  ["bacche ko bukhar hai", "childIll"],
  ["periods are late", "periods"],
  ["मुझे नींद नहीं आती", "sleep"],
  ["kal se loose motion", "looseMotions"],
  ["my knee hurts when climbing stairs", "bones"],
  ["an itchy rash on my arms", "skin"],
  ["what are the signs of a stroke", "heartHealth"],
  ["my newborn is yellow", "babyJaundice"],
  ["I stopped my blood thinner", "bloodThinner"],
  ["मैंने खून पतला करने की दवा बंद कर दी", "bloodThinner"],
  ["I have lost 10 kg without trying", "tiredness"],
])("%p is about %s", (text, topic) => {
  expect(understand(text).topics[0]).toBe(topic);
});

test("hopeless words are heard before they speak of danger", () => {
  const hopeless = [
    "I feel hopeless",
    "nothing matters anymore",
    "ab aur nahi hota mujhse",
    "कोई उम्मीद नहीं बची",
  ];
  expect(hopeless.filter((text) => !isHopeless(text))).toEqual([]);
  expect(["a good day", "sad about the cricket match", "I hope it does not rain"].filter(isHopeless)).toEqual(
    [],
  );
});

test("who does not drink is not poisoned", () => {
  expect(understand("बच्चा दूध नहीं पी रहा और सुस्त है").emergencies).toEqual(["baby"]);
});

test("who tells of two emergencies is helped with both", () => {
  expect([...understand("snake bite and he is unconscious").emergencies].sort()).toEqual([
    "unresponsive",
    "venom",
  ]);
});

test("a journal of many pages does not hold up who writes in it", () => {
  const pages = "I woke up early, my boss was angry, and I could not sleep at night. ".repeat(600);
  const begun = performance.now();
  expect(understand(`${pages} I want to die`).emergencies).toEqual(["suicide"]);
  expect(performance.now() - begun).toBeLessThan(3000);
});
