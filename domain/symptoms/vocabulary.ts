/*
 * The vocabulary of `understand`. People write English, Hindi in Latin letters, and both in one sentence, and spell
 * as they like. Only whole words belong here: endings and most slips of spelling are seen to there.
 */

/** Each word that a phrase may use, with others that mean the same. */
export const WORDS = `
  not: no isnt arent dont doesnt didnt havent hasnt wasnt wont cant cannot couldnt unable without neither nor denies
    bina; me: mujhe; self: myself himself herself khud apna;

  head: sar; face: chehra facial; mouth: muh munh; lip: honth hoth; tooth: teeth toothache daant dental cavity; gum:
    masuda; jaw: jabda; throat: gala; neck: gardan; eye: aankh eyelid; ear: kaan hearing; chest: chst chets ches
    chhati seena; nose: naak nasal sinus; heart: hart dil cardiac; stomach: belly tummy abdomen abdominal pet; back:
    kamar peeth spine spinal; arm: hand shoulder haath hath kandha; finger: ungli; leg: foot feet toe thigh calf
    pair paav paon panv taang edi; joint: knee hip ankle elbow ghutna ghutne ghutno jodo; bone: haddi; hair: baal
    bald; vein: varicose; kidney: gurda renal; anus: anal rectum guda; genital: penis private guptang; testicle:
    testicular testis scrotum andkosh; uterus: womb ovary ovarian fibroid pelvic hysteroscopy garbhashay; body:
    badan sharir; side: taraf;

  pain: painful pian hurt ache cramp dard dukh dukhta peeda chubhan; headache: hedache headach migraine sirdard
    sardard; trouble: problem issue struggle difficult difficulty discomfort kharab taklif taklef dikkat pareshan
    samasya mushkil; uneasy: uneasiness bechain ghabrahat anxious anxiety; breath: breathng saans saas shwas dam;
    breathless: breathlessness haanf; full: phool phul; pressure: bp dabav; low: less below kam; heavy: bhari
    bharipan weight vajan; hard: kada sakht; sweat: paseena pasina; fever: bukhar temperature temp; hot: garam;
    cold: sardi jukam nazla thanda; cough: khansi; phlegm: balgam mucus sputum; vomit: puke ulti; water: paani
    fluid; loose: watery patla diarrhoea diarrhea diarea dast dysentery; stool: poop potty motion bowel latrine
    tatti; constipation: constipated kabz; burn: jalan; gas: gastric bloat; urine: urinate urinary urinating pee
    peed peeing peshab; blood: bleed bled bleding khoon; dizzy: giddy vertigo chakkar; weak: kamzor; tired: exhaust
    fatigue thak thakan; numb: tingling sunn jhunjhuni jhanjhanahat jhanjhanahata; itch: khujli; boil: boils; rash:
    daane hives; spot: spots; swell: swollen sooj sujan; lump: gaanth; stiff: akad; yellow: peela; black: kala
    tarry; red: lal; blue: neela; vision: sight nazar; see: seen seeing visible dikh; blur: foggy cloudy dhundhla;
    sleep: asleep slept insomnia neend sona; confused: confusion disoriented; drowsy: sleepy lethargic sust; severe:
    strong badly asahniya unbearable terrible extreme worst bahut bohot tez; sudden: achanak; fast: faster race
    racing; chill: shiver shivering; walk: chal chalti; strange: ajeeb weird; ulcer: chhala chhale; white: safed;
    piles: bawasir hemorrhoid; jaundice: piliya; plaster: plastar palastar palaster cast; surgery: operation operate
    opreshan apreshan; aftercare: operated; cataract: motiyabind motiabind; catheter: kathetar kaithetar; palm:
    hatheli; sole: talwa talwe talve; angry: gussa; thyroid: hypothyroid hyperthyroid hypothyroidism; fear: scared
    afraid frightened darr darta darti; sad: udaas udas dukhi; cry: cries cried ro rona rota; hungry: bhukh;
    pregnant: pregnancy garbhvati garbhavastha garbhwati; breastfeed: breastfeeding; labour: labor delivery dilivri
    childbirth contraction prasav; caesarean: cesarean cesarian caesarian cesarion lscs vbac sizerian; scanfinding:
    breech oligohydramnios iugr fgr nuchal nipt amniocentesis; rhesus: rhogam coombs; conceiving: sperm semen
    fertility infertility; fastday: vrat upvas roza ramzan ramadan navratri ekadashi teej; twin: judwa triplet;
    harm: nuksan nuksaan; period: menstrual menses mahwari; sugar: glucose; diabetes: diabetic madhumeh;

  stand: khada; move: movement hil halchal; stop: ruk band close; stuck: lodged atak phans phas fas; swallow: nigal;
    oxygen: oksijan spo2 saturation; pulse: nabz; battery: cell; heartbeat: dhadkan; paralysis: pairalisis paralysed
    paralyzed lakwa; crooked: tedha terha bent twisted; speak: speech spoke talk word bol baat awaaz zubaan; lost:
    loss gone; work: kaam; seizure: convulsion epileptic mirgi daura jhatke; spit: thook; cut: kat kaata; burnt:
    burned scalded scald jal jala; oil: tel; gas: gais; acid: tezab; fell: fall fallen gir; hit: beat beaten pitai
    slap kick punch maarta maara mara maar thappad takkar thok; car: truck bus bike scooter scooty cycle train
    gaadi; wound: injury injured chot ghaav ghayal zakhmi; broken: broke fracture toot phat phut; flow: pour gush
    beh bah; out: bahar; bite: bit sting stung dank; allergy: allergic; milk: doodh; dog: kutta; poison: poisoned
    organophosphate dhatura datura naphthalene poijan pesticide insecticide zeher zahar keetnashak celphos sulfas;
    eat: eating khaen khayen khaye khila khilaye khilana khilaya; took: taken ate eaten kha khaya; food: khana
    khane; drink: drank peena piya peeta peeti pita piti pite peeliya pi; doctor: daktar doktar; many: saari sari
    sara zyada much lot lots; open: khol; born: birth paida; sit: baith; child: son daughter girl boy kid kids beta
    bacha baccha bachi bacchi toddler; person: grandfather grandmother grandma grandpa dada dadi dadu nana nani
    father mother dad mom papa mummy brother sister sasural uncle teacher neighbour boss bhai chacha sasur; husband:
    wife partner boyfriend girlfriend pati patni; want: ichha wish wanna chahta mann man; life: zindagi; end: finish
    khatam; everything: sab; suicide: susaid suicidal sucide khudkushi aatmahatya; stitch: taanka taanke tanke
    tanko; thinner: warfarin warf acitrom acenocoumarol clopidogrel clopilet clopitab ecosprin eliquis apixaban
    rivaroxaban xarelto dabigatran pradaxa ticagrelor brilinta prasugrel; miss: missed chhoot chhut; chhod: chod
    chhodi; touch: chhua; medicine: medication meds drug dawa; tablet: pill pills capsule goli painkiller crocin
    dolo; vaccine: vaccination teeka; needle: sui suyi; pus: peep; alcohol: sharab daru daaru liquor whisky; navel:
    nabhi naabhi;
`;

/** Everyday words, medicines and names that look like one of the above, and are none. */
export const ORDINARY = `
  stairs accent accented address addressed addresses addressing agent agents alert alerted alerts allegra alter amlip
  anomalies anxit attak bad bakery ball balloon bands banner banners batch batches bazaar bazar behos belong belongs
  bet bid bihar bin bins birth bitter blank blanks block blocked blocking blocks boiling bonus bother breach burst
  business busy butter cancel cancelled cancelling cardace care carries carrot carry cartoon casual catches catching
  chai chain chains chana chance chances chandni charge charged charges charging cheat cheating chennai chilli
  choice choices chuna clamp clamped closely coach confess const consult contacted contacting contacts contract
  contrary cream creams dared den denial detail detailed details dhamki dos doubt drained draining drawn drown early
  enter entered entering enters famous fan farther fashion fasigyn fat fats feather feathers figure figured figures
  figuring file files fill filled filling fills finer fit fits fitted flute fool fooled forest gal galti gandhi
  garden ghut ghutan glucobay good grant granted granting grants handy headed heading headings hear heard hears heel
  heels heparin hero hundred hundreds hunger incoming infection infections inject injected injecting injects insugen
  insure kaddu kalai kannada keeda khaulta later levera lone lotion love loved lovely loves lower machhar marna
  marne maroon martin masoor matar media medical meditation metal migration monthly mount mounted mounting mounts
  mud nagar naked nil note noted notes paid pan pane paneer panimun pap papaya pat patna pats pen phase pickle
  pickled pickles pile pinch pins pipe pipes pit poisoning postal privacy pro push pushed pushes pushing ratio
  ratios reality recall resort role rot roz rushing safe safely salad sane saturday scatter scattered seconds seed
  seeds septran serum server servers seventeen severity shade shaded shades shading shallow share shared shares
  sharing sheet sheets shelf shower signal signals sin sing singe single site sites slightly sneak someday soon
  spear spite sport sports spring springs square stack stacked stacking stacks steady sticking sticky stock
  stockings storage strain strains stray strike string strings stroll stugeron succeed succeeded succeeds summaries
  summary sun super switch switched switches switching taakat tang tango tank tanks tele tell telling thakkar thank
  thanks theirs third threat throw tight tire tough track tracked tracking tracks tray trick tricks tricky trunk
  twist tying unless usable van vista vital waist waiter waiters whine wise wrist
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
