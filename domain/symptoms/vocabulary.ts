/*
 * The vocabulary of `understand`. People write English, Hindi in Latin letters, and both in one sentence, and spell
 * as they like. Only whole words belong here: endings and most slips of spelling are seen to there.
 */

/** Each word that a phrase may use, with others that mean the same. `ordinary` ones only look like others. */
export const WORDS = `
  not: no isnt arent dont doesnt didnt havent hasnt wasnt wont cant cannot couldnt unable without neither
    nor denies bina;
  me: mujhe; self: myself himself herself khud apna;

  head: sar; face: chehra facial; mouth: muh munh; lip: honth hoth; tongue: jeebh;
  tooth: teeth toothache daant dental cavity; gum: masuda; jaw: jabda; throat: gala; neck: gardan;
  eye: aankh; ear: kaan hearing; chest: chst chets ches chhati seena; nose: naak nasal sinus; heart: hart dil cardiac;
  stomach: belly tummy abdomen abdominal pet; back: kamar peeth spine spinal; rib: pasli;
  arm: hand shoulder haath hath kandha; finger: ungli; leg: foot feet toe thigh calf pair taang edi;
  joint: knee hip ankle elbow ghutna ghutne ghutno jodo; bone: haddi; hair: baal bald; vein: varicose;
  kidney: gurda renal; anus: anal rectum guda; genital: penis private guptang;
  testicle: testis scrotum andkosh; uterus: womb ovary ovarian fibroid pelvic hysteroscopy garbhashay;
  body: badan sharir; side: taraf;

  pain: painful pian hurt ache cramp dard dukh dukhta peeda;
  headache: hedache headach migraine sirdard sardard;
  trouble: problem issue struggle difficult difficulty discomfort kharab taklif taklef dikkat pareshan samasya mushkil;
  uneasy: uneasiness bechain ghabrahat anxious; breath: breathng saans saas shwas dam; breathless: breathlessness haanf;
  suffocate: ghut ghutan; full: phool phul; pressure: bp dabav; low: less below kam;
  tight: squeeze jakad jakdan; heavy: bhari bharipan weight vajan; hard: kada sakht; sun: heat dhoop garmi loo;
  stone: patthar elephant; sweat: paseena pasina; fever: bukhar temperature; hot: garam;
  cold: sardi jukam nazla thanda; cough: khansi; phlegm: balgam mucus; vomit: puke ulti; water: paani fluid;
  loose: watery patla diarrhoea diarrhea diarea dast dysentery;
  stool: poop potty motion bowel latrine tatti; constipation: constipated kabz; burn: jalan;
  gas: gastric bloat; urine: urinate urinary urinating pee peshab; blood: bleed bled bleding khoon;
  dizzy: giddy vertigo chakkar; weak: kamzor; tired: exhaust fatigue thak thakan;
  numb: tingling sunn jhunjhuni; itch: khujli; boil: boils; rash: daane hives; spot: spots;
  swell: swollen sooj sujan; lump: gaanth; stiff: akad; yellow: peela; black: kala tarry; red: lal; blue: neela;
  vision: sight nazar; see: seen seeing visible dikh; blur: foggy cloudy dhundhla;
  sleep: asleep slept insomnia neend sona; confused: confusion disoriented; recognise: recognize pehchan;
  nonsense: gibberish behki; drowsy: sleepy lethargic sust;
  severe: strong badly asahniya unbearable terrible extreme worst bahut bohot tez; sudden: achanak;
  fast: race racing; walk: chal chalti; strange: ajeeb weird; ulcer: chhala chhale; white: safed;
  piles: bawasir hemorrhoid; jaundice: piliya; angry: gussa; cry: rona rota; hungry: bhukh;
  shake: shaky kaanp; pregnant: pregnancy garbhvati; labour: labor delivery dilivri childbirth contraction prasav;
  period: menstrual menses mahwari; sugar: glucose; diabetes: diabetic madhumeh;

  unconscious: faint behosh blackout; conscious: hosh; wake: awake woke waking uth uthta jaag;
  rise: lift raise; stand: khada; respond: response reply jawab; move: movement hil halchal;
  stop: ruk band close; stuck: lodged atak phans phas fas; swallow: nigal; choke: chocking; emergency: imarjensi; coin: sikka; airway: windpipe;
  oxygen: oksijan spo2 saturation; pulse: nabz; battery: cell; anaphylaxis: anaphylactic; heartbeat: dhadkan; attack: attak atack;
  paralysis: pairalisis paralysed paralyzed lakwa; droop: latak jhuk sag; crooked: tedha terha twisted;
  speak: speech spoke talk word bol baat awaaz zubaan; slur: ladkhada; lost: loss gone; work: kaam;
  strength: taakat; half: aadha; seizure: convulsion epileptic mirgi daura jhatke; foam: jhaag; spit: thook;
  cut: kat kaata; deep: gehra; off: alag; burnt: burned scalded scald jal jala; fire: aag ablaze; oil: tel; boiling: khaulta ubalta; gas: gais; acid: tezab;
  chemical: chuna; electric: bijli current karant transformer; throw: threw phenk; spill: spilt;
  fell: fall fallen gir; hit: beat beaten pitai slap kick punch maarta maara mara maar thappad takkar thok;
  car: truck bus bike scooter scooty cycle train gaadi; roof: floor terrace balcony chhat;
  wound: injury injured chot ghaav ghayal zakhmi; accident: eksident durghatna hadsa; ambulance: embulens ambulans;
  kerosene: petrol thinner turpentine; broken: broke fracture toot phat phut; flow: pour gush beh bah; out: bahar; drown: doob;
  bite: bit sting stung dank; field: khet; insect: keeda machhar; bee: wasp madhumakkhi; allergy: allergic; lag: laga lagi; milk: doodh; snake: cobra viper krait saanp saap naag;
  scorpion: bichhu; dog: kutta; poison: organophosphate dhatura datura poijan pesticide insecticide zeher zahar keetnashak celphos sulfas;
  cleaner: phenyl phinyl finail harpic detergent bleach sanitizer; took: taken ate eaten kha khaya; food: khana khane;
  drink: drank peena piya peeta peeti peeliya pi; many: saari sari sara zyada much lot lots;
  open: khol; born: paida; sit: baith;
  child: son daughter girl boy kid beta bacha baccha;
  person: grandfather grandmother grandma grandpa dada dadi dadu nana nani father mother dad mom papa mummy
    brother sister sasural uncle teacher neighbour boss bhai chacha sasur;
  husband: wife partner boyfriend girlfriend pati patni; want: ichha wish wanna chahta mann man;
  die: death dead dying marna marne; life: zindagi; live: jeena jeete; meaning: reason matlab;
  end: finish khatam; everything: sab; suicide: susaid suicidal sucide khudkushi aatmahatya; wrist: nas kalai;
  touch: chhua; wrong: galat; hang: phansi; rape: balatkar; violence: marpeet zabardasti; dowry: dahej;
  stalk: peecha; medicine: medication meds drug dawa;
  tablet: pill pills capsule goli painkiller crocin dolo; vaccine: vaccination teeka;
  threaten: threat threatening dhamki; tea: chai; river: nadi talab pond; mistake: mistakenly galti;

  ordinary: lower good bad heard shower slightly pen visited later treat thread theatre strike stroll
    succeed succeeds succeeded alter afternoon drawn modest stable
`;

/** Words that say nothing about illness. Without them the others stand closer together. */
export const SMALL = `
  i my a an the this that is am are was were be been being has have having had do does did get getting got
  we our you your he she it its his her him they them their of in on at to from with for by as so very
  really just any some there here now right left since even after started start minutes hours day days
  week weeks month months year years would could thing things come came take catch pass and able movie visit
  thirty thirteen starting share

  ka ki ke ko se ne pe par mein men mai main mera meri mere hum us uska uski usko wo woh yeh hai hain h ho hu
  hun hoon tha thi raha rahi rahe rha rhi gaya gayi gaye aa aaya aayi aata aati ja jaa jata jati pa paa kar
  karna karte karke diya liya le lene lete lena koi bhi bilkul kuch sa si hi toh theek aur ek beech wali din
  ab sakta sakte sakti kal raat subah shaam acha accha achha chahiye hota hoti hote jana jaana dena pata tum
  tarah kaun kaunsa kaunsi bada badi bade phal fal phir roti shadi shaadi baad hafte mahine saal
`;
