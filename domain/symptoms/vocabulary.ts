/*
 * The vocabulary of `understand`. People write English, Hindi in Latin letters, and both in one sentence, and spell
 * as they like. Only whole words belong here: endings and most slips of spelling are seen to there.
 */

/** Each word that a phrase may use, with others that mean the same. */
export const WORDS = `
  not: no isnt arent dont doesnt didnt havent hasnt wasnt wont cant cannot couldnt unable without neither
    nor denies bina;
  me: mujhe; self: myself himself herself khud apna;

  head: sar; face: chehra facial; mouth: muh munh; lip: honth hoth; tongue: jeebh;
  tooth: teeth toothache daant dental cavity; gum: masuda; jaw: jabda; throat: gala; neck: gardan;
  eye: aankh eyelid; ear: kaan hearing; chest: chst chets ches chhati seena; nose: naak nasal sinus; heart: hart dil cardiac;
  stomach: belly tummy abdomen abdominal pet; back: kamar peeth spine spinal; rib: pasli;
  arm: hand shoulder haath hath kandha; finger: ungli; leg: foot feet toe thigh calf pair paav paon panv taang edi;
  joint: knee hip ankle elbow ghutna ghutne ghutno jodo; bone: haddi; hair: baal bald; vein: varicose;
  kidney: gurda renal; anus: anal rectum guda; genital: penis private guptang;
  testicle: testicular testis scrotum andkosh; uterus: womb ovary ovarian fibroid pelvic hysteroscopy garbhashay;
  body: badan sharir; side: taraf;

  pain: painful pian hurt ache cramp dard dukh dukhta peeda chubhan;
  headache: hedache headach migraine sirdard sardard;
  trouble: problem issue struggle difficult difficulty discomfort kharab taklif taklef dikkat pareshan samasya mushkil;
  uneasy: uneasiness bechain ghabrahat anxious anxiety; breath: breathng saans saas shwas dam; breathless: breathlessness haanf;
  suffocate: ghut ghutan; full: phool phul; pressure: bp dabav; low: less below kam;
  tight: squeeze jakad jakdan; heavy: bhari bharipan weight vajan; hard: kada sakht; sun: heat dhoop garmi loo;
  stone: patthar elephant; sweat: paseena pasina; fever: bukhar temperature temp; hot: garam;
  cold: sardi jukam nazla thanda; cough: khansi; phlegm: balgam mucus sputum; vomit: puke ulti; water: paani fluid;
  loose: watery patla diarrhoea diarrhea diarea dast dysentery;
  stool: poop potty motion bowel latrine tatti; constipation: constipated kabz; burn: jalan;
  gas: gastric bloat; urine: urinate urinary urinating pee peed peeing peshab; blood: bleed bled bleding khoon;
  dizzy: giddy vertigo chakkar; weak: kamzor; tired: exhaust fatigue thak thakan;
  numb: tingling sunn jhunjhuni jhanjhanahat jhanjhanahata; itch: khujli; boil: boils; rash: daane hives; spot: spots;
  swell: swollen sooj sujan; lump: gaanth; stiff: akad; yellow: peela; black: kala tarry; red: lal; blue: neela;
  vision: sight nazar; see: seen seeing visible dikh; blur: foggy cloudy dhundhla;
  sleep: asleep slept insomnia neend sona; confused: confusion disoriented; recognise: recognize pehchan;
  nonsense: gibberish behki badbada; drowsy: sleepy lethargic sust;
  severe: strong badly asahniya unbearable terrible extreme worst bahut bohot tez; sudden: achanak;
  fast: faster race racing; chill: shiver shivering; walk: chal chalti; strange: ajeeb weird; ulcer: chhala chhale; white: safed;
  piles: bawasir hemorrhoid; jaundice: piliya; plaster: plastar palastar palaster cast; surgery: operation operate opreshan apreshan; aftercare: operated;
  cataract: motiyabind motiabind; catheter: kathetar kaithetar; palm: hatheli; sole: talwa talwe talve; angry: gussa; thyroid: hypothyroid hyperthyroid hypothyroidism; fear: scared afraid frightened darr darta darti; sad: udaas udas dukhi; cry: cries cried ro rona rota; turn: mud; hungry: bhukh;
  shake: shaky kaanp; pregnant: pregnancy garbhvati garbhavastha garbhwati; sunken: dhansi dhansa dhasi; breastfeed: breastfeeding; labour: labor delivery dilivri childbirth contraction prasav; caesarean: cesarean cesarian caesarian cesarion lscs vbac sizerian;
  scanfinding: breech oligohydramnios iugr fgr nuchal nipt amniocentesis; rhesus: rhogam coombs;
  conceiving: sperm semen fertility infertility; fastday: vrat upvas roza ramzan ramadan navratri ekadashi teej;
  twin: judwa triplet; harm: nuksan nuksaan;
  period: menstrual menses mahwari; sugar: glucose; diabetes: diabetic madhumeh;

  unconscious: faint behosh behos blackout; conscious: hosh; wake: awake woke waking uth uthta jaag;
  rise: lift raise; stand: khada; respond: response reply jawab; move: movement hil halchal;
  stop: ruk band close; stuck: lodged atak phans phas fas; swallow: nigal; choke: chocking; emergency: imarjensi; coin: sikka; airway: windpipe;
  oxygen: oksijan spo2 saturation; pulse: nabz; battery: cell; anaphylaxis: anaphylactic; heartbeat: dhadkan; attack: attak atack;
  paralysis: pairalisis paralysed paralyzed lakwa; droop: latak jhuk sag; crooked: tedha terha bent twisted;
  speak: speech spoke talk word bol baat awaaz zubaan; slur: ladkhada; lost: loss gone; work: kaam;
  strength: taakat; half: aadha; seizure: convulsion epileptic mirgi daura jhatke; foam: froth frothy jhaag; spit: thook;
  cut: kat kaata; deep: gehra; off: alag; burnt: burned scalded scald jal jala; fire: aag ablaze; oil: tel; boiling: khaulta ubalta; gas: gais; acid: tezab;
  chemical: chuna; electric: bijli current karant transformer; throw: threw phenk; spill: spilt;
  fell: fall fallen gir; hit: beat beaten pitai slap kick punch maarta maara mara maar thappad takkar thok;
  car: truck bus bike scooter scooty cycle train gaadi; roof: floor terrace balcony chhat;
  wound: injury injured chot ghaav ghayal zakhmi; accident: eksident durghatna hadsa; ambulance: embulens ambulans;
  kerosene: petrol turpentine; broken: broke fracture toot phat phut; flow: pour gush beh bah; out: bahar; drown: doob;
  bite: bit sting stung dank; field: khet; insect: keeda machhar; bee: wasp madhumakkhi; allergy: allergic; lag: lg laga lagi; milk: doodh; snake: cobra viper krait saanp saap naag;
  scorpion: bichhu; dog: kutta; poison: poisoned organophosphate dhatura datura naphthalene poijan pesticide insecticide zeher zahar keetnashak celphos sulfas;
  cleaner: phenyl phinyl finail harpic detergent bleach sanitizer; eat: eating khaen khayen khaye khila khilaye khilana khilaya; took: taken ate eaten kha khaya; food: khana khane;
  drink: drank peena piya peeta peeti pita piti pite peeliya pi; doctor: daktar doktar; many: saari sari sara zyada much lot lots;
  open: khol; born: birth paida; sit: baith;
  child: son daughter girl boy kid kids beta bacha baccha bachi bacchi toddler;
  person: grandfather grandmother grandma grandpa dada dadi dadu nana nani father mother dad mom papa mummy
    brother sister sasural uncle teacher neighbour boss bhai chacha sasur;
  husband: wife partner boyfriend girlfriend pati patni; want: ichha wish wanna chahta mann man;
  die: death dead dying marna marne; life: zindagi; live: jeena jeete; meaning: reason matlab point; burden: bojh; jump: kood koodna koodne; knife: chaku chaaku; mark: nishan;
  end: finish khatam; everything: sab; suicide: susaid suicidal sucide khudkushi aatmahatya; wrist: nas kalai;
  stitch: taanka taanke tanke tanko; flash: flashes; floater: floaters floating; wild: forest jungle jungli; streak: streaks;
  thinner: warfarin warf acitrom acenocoumarol clopidogrel clopilet clopitab ecosprin eliquis apixaban rivaroxaban xarelto
    dabigatran pradaxa ticagrelor brilinta prasugrel; miss: missed chhoot chhut; chhod: chod chhodi;
  touch: chhua; wrong: galat; rape: balatkar; violence: marpeet zabardasti; dowry: dahej;
  stalk: peecha; medicine: medication meds drug dawa;
  tablet: pill pills capsule goli painkiller crocin dolo; vaccine: vaccination teeka;
  limp: floppy; needle: sui suyi; deaf: bahra behra; pus: peep; moan: grunt; chemo: chemotherapy; alcohol: sharab daru daaru liquor whisky; navel: nabhi naabhi;
  threaten: threat threatening dhamki; tea: chai; river: nadi talab pond; mistake: mistakenly galti;
`;

/** Everyday words, medicines and names that look like one of the above, and are none. */
export const ORDINARY = `
  accent accented address addressed addresses addressing afternoon agent agents alert alerted alerts alter ancient
  anomalies bad bakery ball balloon bands banner banners batch batches bazaar bazar belong belongs bet bid bihar bin
  bins birth bitter blank blanks block blocked blocking blocks bonus bother branch breach bring bringing brings burst
  business busy butter cancel cancelled cancelling care carries carrot carry cartoon casual catches catching chain
  chains chana chance chances chandni charge charged charges charging chat cheat cheating check checked checkin
  checking checks chennai chicken chilli choice choices chowk clamp clamped clock clocks closely   coach complain complains completed complex complying confess connection connections const consult contact contacted
  contacting contacts contract contrary cream creams cure cured cures currency currently dared dealt debated den denial depth depths
  detail detailed details doing dos doubt drained draining drawn dubious early elegant enter entered entering enters
  every famous fan farther fashion fat fats feather feathers figure figured figures figuring file files fill filled
  filling fills final finally finer fit fits fitted flute fool fooled forth front gal gandhi garden good grant granted granting
  grants handy headed header headers heading headings healer hear heard hears heel heels hero hundred hundreds hunger
  incoming infected infection infections inject injected injecting injects insert inserted inspect inspected
  inspecting inspection inspects insure kaddu kannada kilo laser later layers lone lotion love loved lovely loves
  lower maroon martin masoor matar measles media medical meditation metal migration modest monthly mount mounted mounting
  mounts nagar naked nastiness nasty nil note noted notes paid pan pane paneer pap papaya pat patna pats peach pen
  phase pickle pickled pickles pile pinch pins pipe pipes pit poisoning postal privacy pro push pushed pushes pushing ratio ratios reality recall resort ribbon role
  rose rot roz rushing safe safely sake salad sane saturday saved saves savings saw scatter scattered scrape scraping second
  seconds seed seeds seek seeking seeks server serum servers seventeen severity shade shaded shades shading shallow shape
  shaped shapes shaping share shared shares sharing shaved sheet sheets shelf shower signal signals sin sing singe
  single site sites slightly sneak sock socks solid someday soon sort sorted sorting sorts sound sounds spear spite split
  splits splitting sport sports spring springs square stable stack stacked stacking stacks starts steady steal stick
  sticking sticky stock stockings storage strain strains straps stray street stride strike string strings stroll
  succeed succeeded succeeds summaries super summary surat switch switched switches switching tang tango tank tanks teach tele tell telling thakkar thank thanks theatre
  theirs thick thickness third thread tie tire tough track tracked tracking tracks tray treat treated treating treats
  trick tricks tricky tried tries trunk twist tying undergo unless usable uselessly valley value values van virus
  visit visited visiting visits vista vital waist waiter waiters wall whine winner wise
  allegra ambuj amlip anxit cardace fasigyn glucobay heparin insugen levera manreet panimun septran stamlo stugeron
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
  karna karte karke diya liya le lene lete lena koi bhi bilkul kuch sa si hi toh theek aur ek beech wali din itna itni hua hui kabhi ghante ghanta gya gye gyi
  ab sakta sakte sakti kal raat subah shaam acha accha achha chahiye hota hoti hote jana jaana dena pata tum
  tarah kaun kaunsa kaunsi bada badi bade phal fal phir roti shadi shaadi baad hafte mahine saal
`;
