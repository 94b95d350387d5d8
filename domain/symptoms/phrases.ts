import type { EmergencyId } from "./emergencies";

/**
 * What people say in an emergency. `understand` finds the words of a phrase in any order, in English and in Hindi,
 * and in any of the spellings that the vocabulary knows.
 */
export const PHRASES: Record<EmergencyId, string> = {
  fire: `
    fire, gas leak, blast, electrocute, heater drowsy, heater dizzy, heater unconscious, geyser dizzy,
    geyser unconscious, electric shock, electric lag, electric fell, electric chipak, shock lag, live wire,
    carbon monoxide
  `,
  burn: `
    burnt severe, burnt face, burnt chest, burnt arm, burnt leg, burnt body, burnt child, burnt oil,
    hot spill, hot fell, tea spill child, tea fell child, boiling spill, boiling fell, boiling arm,
    boiling leg, acid face, acid skin, acid eye, acid arm, acid fell, acid throw, chemical eye, burn oil,
    acid attack, burnt boiling, burnt milk,
    chemical mouth burnt
  `,
  choking: `
    choke, airway, stuck throat, stuck breath, coin throat, swallow coin, swallow battery, swallow magnet, took coin, took battery, took magnet,
    swallow pin, swallow needle, swallow toy, swallow object, not swallow voice
  `,
  allergy: `
    anaphylaxis, allergy reaction severe, bite not breath, face swell medicine, face swell allergy,
    bee mouth, bee throat, bee tongue, tongue swell, lip swell, throat stop, throat tight,
    throat swell breath, face swell sudden, face swell breath, face swell breathless, face swell throat,
    face swell took, rash breath, rash not breath, swell not breath, rash unconscious, bee unconscious,
    bee dizzy, bee many, rash dizzy, injection unconscious, injection dizzy, throat swell allergy
  `,
  venom: `
    snake bite, snake cut, scorpion bite, scorpion cut, field bite, field cut, bite black, cut black,
    bite drowsy, insect vomit, insect unconscious, tooth mark, bite mark
  `,
  poison: `
    poison, overdose, took many tablet, took many medicine, think all tablet, want all tablet,
    drink many tablet, swallow mosquito, swallow kerosene, swallow acid, took all tablet, took strip,
    took mistake dizzy, child took medicine, child took tablet, child took iron, chuha medicine, field medicine, gehu tablet,
    wrong medicine drowsy, drink acid, drink kerosene, drink cleaner, drink mosquito, drink drowsy,
    swallow cleaner, took cleaner, wild mushroom, mushroom vomit, mushroom loose, double dose dizzy,
    double dose drowsy, drink syrup bottle, drink syrup strip,
    mushroom wild sick, mosquito coil mouth
  `,
  fits: `
    seizure, body jerk, epilepsy attack, body shake not respond, eye roll, foam mouth, arm leg ainth
  `,
  heat: `
    heatstroke, fever toohigh, sun unconscious, sun confused, sun fell, hot confused
  `,
  drowning: `
    drown, river not breath, river unconscious,
    child water fell cough
  `,
  openBelly: `
    evisceration
  `,
  injury: `
    accident, wall fell, tree fell, trap under, car hit, knife attack, fell car, arm broken, leg broken,
    head injury, head hit, head lag sleep, neck injury, back injury, fell head, fell blood, fell roof,
    fell height, fell stairs, fell not wake, fell vomit, fell drowsy, fell not stand, fell not walk,
    fell leg not move, fell leg not feel, ear blood, bone out, bone broken, stab, gunshot, crush,
    finger chop, arm chop, glass stuck, knife stuck, rod stuck, knife stomach, knife chest, knife neck,
    knife back, baby fell, leg short fell, eye metal, eye hit, eye injury, eye pierce,
    amputate, joint broken,
    fell not weight leg
  `,
  afterBirth: `
    postpartum blood severe, postpartum blood heavy, postpartum blood lot, postpartum blood clot, postpartum blood not stop,
    postpartum blood flow, postpartum blood everywhere, postpartum clot, labour blood severe, labour blood heavy, labour blood lot, postpartum pad hour, postpartum pad soak
  `,
  birth: `
    cord attach, placenta not out, born not cry, child head see, child out, cord out, labour push
  `,
  pregnancyDanger: `
    pregnant blood severe, pregnant blood heavy, pregnant blood lot, pregnant blood clot, pregnant blood pain,
    pregnant blood dizzy, pregnant blood shoulder, pregnant seizure, pregnant stomach pain severe, pregnant severe headache,
    pregnant headache blur, pregnant headache vision, pregnant headache swell, pregnant headache spot,
    pregnant headache vomit, pregnant headache dizzy,
    pregnant head pain severe, pregnant head pain blur, pregnant head pain dizzy, pregnant head pain swell,
    postpartum head pain severe, postpartum head pain blur, postpartum head pain dizzy, pregnant stomach hard pain,
    pregnant pressure toohigh, pregnant pressure mildhigh headache, pregnant unconscious, pregnant arm pain dizzy,
    miscarriage pain severe, miscarriage blood severe, pad hour, pad soak, period unconscious, period blood not stop,
    period stomach blood, not period stomach severe, period blood dizzy, period miss pain severe, period miss pain side, ectopic, placenta blood,
    postpartum severe headache, postpartum headache blur, postpartum headache vision, postpartum headache swell,
    postpartum pressure mildhigh headache,
    postpartum seizure
  `,
  labour: `
    water broke, amniotic leak, amniotic broke, amniotic out, amniotic flow, labour pain, pregnant stomach hard, pregnant stomach tight
  `,
  maternity: `
    pregnant blood, pregnant spotting, pregnant fell, pregnant stomach hit, pregnant accident, pregnant pain severe, pregnant stomach pain side, pregnant stomach pain fever,
    pregnant fever severe, pregnant fever high, pregnant fever chill, pregnant fever leak, pregnant fever rash, pregnant fever pain,
    pregnant side pain, pregnant rib pain, pregnant child not move, child move low, child kick stop, child kick low,
    child not kick, not feel child, stomach child not move, pregnant water out, pregnant water leak,
    pregnant blur, pregnant vision trouble, pregnant flash, pregnant underwear wet, uterus child not move, pregnant child stop,
    pregnant pressure mildhigh, pregnant pressure high, pregnant vomit everything, pregnant face swell,
    pregnant yellow eye, pregnant scar pain, pregnant stitch pain, labour blood, labour fever,
    miscarriage blood, miscarriage pain, miscarriage fever, babyloss fever,
    postpartum fever, postpartum blood smell, postpartum flow smell, postpartum discharge smell, postpartum blur, postpartum vision trouble, postpartum flash,
    postpartum pressure mildhigh, postpartum pressure high,
    postpartum stomach pain severe, postpartum pus
  `,
  heart: `
    chest pain, chest tight, chest heavy, chest pressure, chest trouble, chest strange, chest uneasy,
    heart strange, heart uneasy, chest feel, chest stone, chest sit, chest clutch, chest burn sweat,
    chest burn arm, pain sweat, heart pain, heart heavy, heart trouble, heart attack, heart seizure, heart dizzy,
    heartbeat dizzy, chest dizzy, arm pain sweat, jaw pain sweat, jaw pain arm, sweat uneasy,
    heartburn sweat, heartburn arm, heartburn jaw, acidity sweat, acidity arm, stomach pain sweat,
    back pain tear sudden, pacemaker shock, leg cold sweat
  `,
  breathing: `
    not breath, breath trouble, breath short, breath hard, breath fast, breath severe, breath tight,
    breath speak, breath full, wheeze severe, breathless, suffocate, blue lip, blue face, blue turn,
    oxygen toolow, oxygen low, oxygen fell, asthma attack, inhaler not help, inhaler not work, rib breath,
    rib walk, not swallow saliva, not swallow water, not complete sentence, breath ukhad, phlegm foam,
    phlegm pink, child breath noisy, stridor, drool not swallow, child not swallow,
    throat swell not swallow,
    tracheostomy out, tracheostomy blocked,
    oxygen cylinder end, oxygen cylinder empty
  `,
  stroke: `
    stroke, paralysis, slur, face droop, mouth droop, face crooked, mouth crooked, mouth side, face side,
    arm numb sudden, leg numb sudden, face numb, half face, half body, not smile, not speak, speak slur,
    speak stop, speak unclear, speak lost, speak wrong, speak trouble, side weak, side numb, side not move,
    side not feel, side not work, body not work, arm weak, arm not rise, arm not wake, arm not walk,
    arm not move, arm not work, arm not feel, arm not hold, arm not strength, leg weak sudden, leg not move,
    leg not work, leg not feel, leg not strength, vision lost sudden, vision stop, see stop, not see sudden,
    vision double sudden, balance sudden, headache sudden, headache severe life, headache severe ever,
    headache thunderclap, head pain sudden, eye droop, arm droop, sudden not understand, not find word,
    not walk straight sudden, not walk sudden, sudden forget, tia
  `,
  unresponsive: `
    unconscious, not conscious, not respond, not wake, not move, not open eye, collapse, gasp, not pulse,
    not heartbeat, not feel pulse, hard wake, heart stop, heartbeat stop, breath stop, cardiac arrest
  `,
  innerBleeding: `
    vomit blood, vomit black, vomit red, cough blood, spit blood, mouth blood, stool black, stool blood lot,
    stool blood severe, stool blood weak, stool blood dizzy
  `,
  bleeding: `
    blood lot, blood severe, blood heavy, blood not stop, littleblood not stop, littleblood severe, littleblood heavy, littleblood lot, blood spurt, blood flow, blood out fast,
    blood everywhere, blood head, blood clot, deep cut, deep wound, cut off, artery,
    accessarm blood
  `,
  suicide: `
    suicide, kill self, harm self, hurt self, apni jaan, end life, end everything, plan end,
    tablet want end, want die, feel die, should die, life meaningless, think die, plan die, better die,
    live die, not want live, not meaning life, not want wake, not live anymore, not meaning live, not jeena, life not worth,
    life tired, life useless, cut wrist, blade arm, jump roof, jump bridge, sleep forever, want disappear,
    nobody miss, better without me, goodbye forever, goodbye letter, stop forever, hang self, think hang,
    burden everyone, burden family, cut arm sad, cut self sad, locked self tablet
  `,
  voices: `
    hear voice, voice tell, voice say, postpartum confused, postpartum speak strange, postpartum nonsense
  `,
  harmBaby: `
    harmbaby
  `,
  violence: `
    hit me, attacked me, kill me, forced me, locked me, ghar stop me, husband hit, family hit, person hit,
    child hit, touch me, touch child, touch genital, touch wrong, wrong work, violence, abuse, rape,
    strangle, molest, stalk, kidnap, dowry, threaten, forced sex, person sex me, forced marriage, child marriage,
    acid attack, unsafe home
  `,
  baby: `
    newborn child fever, newborn child hot, newborn child cold, baby not cry,
    baby not feed, baby not drink, baby not milk, newborn not feed, newborn not drink, newborn not milk, child not urine, child limp, child moan,
    child drowsy, child blue, child vomit green, child spot bulge, fontanelle, umbilical red, umbilical pus,
    umbilical smell, navel child pus, navel child red, child stool jelly, baby eye sunken, child eye sunken,
    child not tear, newborn loose, newborn vomit, child yellow palm, child yellow sole, child yellow leg,
    child yellow drowsy, child yellow not wake, newborn yellow firstday, child jaundice firstday,
    newborn not stool postpartum, child spot sunken, child head sunken
  `,
  lowSugar: `
    lowsugar, sugar low, sugar fell, sugar sweat, sugar shake, sugar unconscious, diabetes sweat,
    diabetes shake, diabetes unconscious, diabetes not wake, insulin sweat, insulin shake,
    insulin unconscious, hypo, hypoglycemia, insulin mistake
  `,
  highSugar: `
    highsugar, sugar vomit, sugar high drowsy, sugar high breath, sugar high confused, diabetes vomit,
    insulin vomit, insulin stop,
    insulin end
  `,
  brain: `
    neck stiff fever, neck stiff headache, neck stiff vomit, fever nonsense, person nonsense, hot nonsense,
    neck not turn, speak nonsense, speak strange, speak confused, person confused, child confused,
    sudden confused, fever confused, drowsy confused, stiff confused, not recognise, fever drowsy,
    drowsy not eat, purple rash, purple spot, jaundice drowsy, yellow drowsy, jaundice confused,
    rash not fade
  `,
  belly: `
    stomach pain severe, stomach pain sudden, stomach pain hard, stomach pain stone, stomach pain not stand,
    appendix severe, testicle pain, stomach hard stone, hernia vomit, hernia pain severe, hernia pain sudden,
    hernia pain hard, hernia stuck
  `,
  pressure: `
    pressure toohigh, pressure toolow, pressure high headache, pressure high head pain,
    pressure high vision, pressure high confused, pressure low unconscious, pressure low sweat,
    pressure high dizzy
  `,
  afterSurgery: `
    stitch burst, plaster numb, plaster cold, plaster blue, plaster black, plaster pain severe, 
    aftercare eye not see, aftercare eye pain, aftercare fever, aftercare pus, aftercare blood,
    gas stop stomach swell, gas stop stomach full, aftercare eye blur, aftercare not see, aftercare cataract pain,
    catheter not urine, aftercare not urine, not gas stomach swell, not gas stomach full, not gas stomach hard,
    not gas vomit, not gas not stool,
    plaster tight, plaster swell, catheter blocked, feed tube out, drain tube out, urine tube out, stoma black, stoma blue, stoma stop, anaesthesia headache,
    epidural headache, epidural head pain, aftercare leg swell, replacement leg swell,
    aftercare leg cold, aftercare groin swell, pacemaker pus
  `,
  help: `
    emergency, ambulance, bachao, urgent help, jaldi help, not urine, urine stop, dengue blood, dengue littleblood, fever littleblood, platelet littleblood,
    leg blue cold, dengue vomit, dengue drowsy, save person, save child, jaw stiff, lockjaw,
    leg black smell, leg black fever, leg black diabetes, wound black, leg turn black, finger turn black,
    back urine control, back stool control, back numb genital, eye pain not see, eye red vomit, eye curtain,
    vision curtain, dark curtain, alcohol shake, alcohol stop sweat, cholera stool,
    cholera loose, cholera vomit, pain severe life, sudden deaf, ear lost sudden, not hear sudden,
    chemo fever, cancer patient fever, cancer treatment fever, transplant fever, haemophilia swell,
    haemophilia injury, fever pressure low,  kidney pain severe, leg clot, dvt, embolism,
    dehydration severe, not keep water, finger blue, eye pain severe, eye pain sudden, eye vision lost,
    dizzy fell,
    accessarm stop, accessarm not buzz, accessarm swell, accessarm red, dialysis miss, flash spot, flash floater, flash eye,
    red line arm, red line leg, red streak arm, red streak leg, red streak wound, battery nose, battery ear, bead nose, leg swell flight, leg pain flight,
    steroid stop weak, steroid stop vomit, steroid stop dizzy,
    dialysis drowsy, dialysis confused, stop alprazolam shake, stop clonazepam shake, urine bag empty, leg weak ascend,
    leg numb ascend, pupil different
  `,
};
