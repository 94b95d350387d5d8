/** What people need to know about a medicine. */
export interface MedicineFacts {
  /**
   * What the medicine is for, in words for whoever takes it. A class has to give it, a medicine
   * only where its own purpose differs: Colchicine says "Gout attacks", while Allopurinol leaves
   * it out and gets "Gout, high uric acid with attacks or stones" from its class. The medicine's
   * words replace those of the class and are not joined to them, so they must be complete by
   * themselves. `medicineCard` shows them as the purpose, and `profileOf` as the common uses,
   * where equal texts are said once and the rest are joined with "; ".
   */
  uses: string;
  /**
   * How and when to take it. A medicine's words replace those of its class as a whole, so they
   * must say again whatever still holds: the penicillin class asks to finish the course, and
   * Amoxicillin and clavulanic acid repeats that behind its "With food". `factsOf` puts `notDaily`
   * and a full stop in front, whether the text came from the medicine or the class. Tirzepatide
   * has no text of its own and reads "Once a week. Never more often than written. Eat small meals
   * and stop when full."
   */
  take: string;
  /**
   * A list in one string. `medicineCard` cuts it at each comma with a space behind it, so such a
   * comma may stand only between two effects: "sleepiness, dizziness, dry mouth" gives three.
   * Equal ones from several medicines are shown once, but only when they are the same to the
   * letter. Telmisartan with Hydrochlorothiazide shows five, because "dizziness when you stand up"
   * and "dizziness" count as two. A medicine's own list replaces that of its class, so Ticagrelor
   * shows bruising and breathlessness and nothing of the acidity that its class names.
   */
  effects: string;
  /** Those of a medicine come on top of those of its class. */
  warnings?: readonly string[];
  /**
   * Adds one sentence to the card that asks whoever may be pregnant to call the doctor today. It
   * does not say to stop, which matters for medicines against fits, where stopping harms too. Left
   * out, it means what the class says; false takes back a true of the class, as Eplerenone,
   * Levetiracetam and Lamotrigine do. One medicine with true is enough for a whole packet:
   * Levetiracetam beside Valproate still brings the sentence. Without it the card keeps its
   * general line that pregnant women ask first, so leaving it out never reads as a promise.
   */
  harmsBaby?: boolean;
  /**
   * Needed only where the usual place will not do. With nothing here and nothing in the class, the
   * card says below 30°C, dry and dark, out of reach of children. A text given here replaces that
   * line as a whole, so Dabigatran shows only that it stays in its own pack and spoils in a pill
   * box. For a packet of several medicines the different texts stand below each other without
   * names, unlike the ways to take them, so each has to make sense without saying which medicine
   * it means.
   */
  storage?: string;
  /** Sold in India without a prescription. */
  counter?: boolean;
}

/**
 * What one medicine says of itself, on top of the facts it may take over from its class. Nothing
 * in it is required: Azilsartan gives only its strengths, Propyphenazone only its use, and both
 * still get a full card through `factsOf`. A field that is left out falls back to the class, which
 * is not the same as one set to false. Where a medicine has nothing but other names, the table
 * holds a bare string in place of such a row, and an empty string where it has not even those, as
 * with Ampicillin.
 */
interface MedicineRow extends Partial<MedicineFacts> {
  /** Other names, and what stands on Indian packets. */
  also?: string;
  /** What its tablets hold, and what is taken of them at once: in mg, or as the packets have it. It is never complete. */
  strengths?: string;
  /** Nobody is asked to take more of it in a day, in the same unit. */
  mostADay?: number;
  /** What stands in place of a daily rhythm. A daily reminder would be dangerous. */
  notDaily?: string;
  /** Where this one is named too, the two are one: "Amoxicillin 500 mg, clavulanic acid 125 mg". */
  partOf?: string;
}

/**
 * One kind of medicine and the facts that its members share. It extends `MedicineFacts` itself,
 * not the partial form that a row has, so uses, take and effects cannot be left out here. That is
 * why a medicine without any of the three, like Telmisartan, never leaves a gap on the card. The
 * warnings of a class reach each of its medicines, and a row has no way to drop one. A medicine
 * that one of them does not fit therefore needs another class, or the warning has to move down to
 * the rows that it fits.
 */
interface MedicineClass extends MedicineFacts {
  /**
   * What the kind is called on the card, in a person's list of medicines, and in the sentence that
   * two medicines are of the same kind. It is text for reading and identifies nothing:
   * vitaminKBlocker and directAnticoagulant are both called "Blood thinner (anticoagulant)", and a
   * packet or list line that held one of each would show that once. Code tells classes apart by
   * their key in the table. The facts that `factsOf` returns have the name of the medicine here,
   * since the medicine is spread over the class, so the card reads this one from the table
   * directly.
   */
  name: string;
  /** By generic name, with the brands. What differs from the class stands with the medicine. */
  medicines: Record<string, string | MedicineRow>;
}

/**
 * Shared by the classes antiplatelet, vitaminKBlocker, directAnticoagulant and heparin.
 * `medicineCard` drops a warning only when its text equals an earlier one exactly, so using one
 * constant is what keeps it from showing twice. Aspirin with Clopidogrel gathers five warnings:
 * one of Aspirin's own, and twice each this one and the one about dentists and surgeons. Three are
 * left. Typed out anew in one class with a single comma changed, it would stand beside itself on
 * the card of a packet that mixes two of these classes.
 */
const BLEEDING = "Black stools, red urine, bleeding that does not stop, or a blow to the head: call 112.";

/**
 * The signs of a clot in leg or lung, for somebody who already takes the medicine. In
 * bleedingStopper and contraceptive a warning before it says who must not take it at all, such as
 * "Never after a clot in leg or lung" for Tranexamic acid; the two belong together. In
 * femaleHormone it is the only warning of the class, so it reaches all of its medicines,
 * Progesterone as well as Letrozole. There it stands behind what the medicine itself warns of:
 * Abortion pill shows heavy bleeding, then the law, then this.
 */
const CLOT = "A swollen, painful leg, chest pain or sudden breathlessness: call 112.";

/**
 * The first warning of two classes, opioid and calmer. What a medicine warns of itself still comes
 * before it, so Codeine's card starts with the children under 12, and Tramadol's with fits. The
 * same two class ids stand in the list of `doubled`, where one medicine in two packets is called
 * severe and the advice is to take only one of them. Both places speak of the same danger, too
 * much of it at once, so another class that gets this warning is worth comparing with that list
 * too.
 */
const SLOW_BREATHING = "Very sleepy, slow breathing or blue lips: call 112.";

/**
 * It tells people to stop by themselves, so it fits only medicines that can be left off until a
 * doctor has looked. The tuberculosis class names the same signs in words of its own, because they
 * send people to the TB centre as well. Antifungal, antithyroid and herbal give it to all of their
 * medicines. Among the painkillers only Nimesulide has it, in its own row, and the others do not
 * show it. Creams against fungus are in skinMedicine and so do not get it from the antifungal
 * class.
 */
const LIVER = "Yellow eyes or dark urine: stop it and see a doctor the same day.";

/**
 * For medicines that can harm somebody who loses a lot of water: aceInhibitor, arb, waterTablet,
 * potassiumSaver and metformin. It says to ask the doctor about a pause and not to stop alone,
 * since these are taken for heart, blood pressure or sugar. Many packets hold two of them.
 * Telmisartan with Hydrochlorothiazide gathers this twice and the water tablet's own warning once,
 * and shows two lines before the one for an unborn baby. The gliflozin class has a different text,
 * which also names fasting and an operation ahead.
 */
const DRYING_OUT =
  "Vomiting, loose motions or not drinking? Ask your doctor the same day whether to pause it.";

/**
 * For the two classes whose warnings speak of sugar falling too low by their own work,
 * sulfonylurea and insulin. It gives a choice of glucose or sugar, so it must not be put into
 * starchBlocker: with those medicines ordinary sugar works too slowly, and their own warning asks
 * for glucose powder. What to do comes in the order in which it is needed, first the sugar, then
 * food, and the call for help when somebody cannot swallow. Glimepiride with Metformin shows this,
 * that low sugar can come back, then the two warnings of Metformin.
 */
const LOW_SUGAR =
  "Shaky, sweaty or confused? Take 3 teaspoons of glucose or sugar in water at once, then eat. Cannot swallow: call 112.";

/**
 * Pain from the heart is easily taken for acidity, so this goes with the three classes that treat
 * acidity: acidBlocker, acidReducer and antacid. It is the only warning that any of them has, and
 * none of their medicines adds one, so losing it here would leave their cards with the general
 * lines alone. Sucralfate gets it too, as a member of the antacid class. Pantoprazole with
 * Domperidone shows this first and the one about heart rhythm second, in the order in which the
 * medicines are given.
 */
const NOT_ACIDITY = "Chest pain with sweating or breathlessness is not acidity: call 112.";

/**
 * For medicines that work slowly or only prevent: the classes preventer and airwayTablet. It
 * speaks of "your reliever" as another medicine, so it would read wrongly in the reliever class,
 * which says in its own words to go on with the puffs until help comes. The nose sprays among the
 * preventers show it as well, since a class warning cannot be left out by one medicine. Budesonide
 * with Formoterol gathers three warnings and shows two: this one, then that Formoterol needs a
 * steroid beside it in asthma.
 */
const NO_BREATH = "Too breathless to speak, or no relief from your reliever: call 112.";

/**
 * For the classes ssri and antidepressant. It sends people to a helpline and does not tell them to
 * stop the tablets, because the way to take both classes, `STEP_BY_STEP`, forbids a sudden stop.
 * The acne capsule warns of the same thoughts but says to stop it, which is why it has a text of
 * its own. The number of the helpline is written in both places, so a change has to be made in
 * both. All medicines of the two classes show this, Bupropion too, behind any warning of their
 * own.
 */
const DARK_THOUGHTS =
  "Thoughts of harming yourself, most of all in the first weeks: call Tele-MANAS 14416, day and night. In danger: 112.";

/**
 * The first warning of sleepyAllergyTablet, coughMedicine and noseMedicine. It names "Cold and
 * cough medicines" itself, because the card of an allergy tablet would otherwise not tell why a
 * cold is spoken of. Cold remedies often mix these classes: Chlorpheniramine, Phenylephrine and
 * Dextromethorphan gather six warnings, three of them this one, and four are shown. The salt-water
 * drops are a class of their own without it, since they are meant for babies too. Moved into
 * noseMedicine, they would tell parents never to use them.
 */
const SMALL_CHILD =
  "Cold and cough medicines: never for a child under 2, and under 5 only when a doctor says so.";

/**
 * The one warning of the classes macrolide and nauseaMedicine. It asks to be told before the first
 * dose and names nothing to watch for later, unlike most of the warnings around it. Being in the
 * class, it reaches each member whatever its own row says: Azithromycin gives its own way to take
 * it and still shows this, and so does Doxylamine for morning sickness. A medicine in either class
 * can add warnings before it but cannot remove it, because `factsOf` joins the two lists.
 */
const HEART_RHYTHM = "Heart rhythm trouble in you or your family? Tell your doctor first.";

/**
 * Given to the whole class immuneMedicine, but to a single antipsychotic, Clozapine, through its
 * own row. In the class antipsychotic it would send everybody with Olanzapine or Risperidone to a
 * blood count for a sore throat. On the card of Clozapine it comes before the class warning about
 * high fever with stiff muscles, which asks for an ambulance. It does not say to stop the
 * medicine. The antithyroid class does say so for nearly the same signs, and therefore keeps its
 * own words and does not use these.
 */
const WEAK_DEFENCE = "Fever, sore throat or mouth sores: see a doctor the same day for a blood count.";

/**
 * The way to take each medicine of the classes ssri and antidepressant; none of their rows has a
 * `take` of its own. Whoever adds one has to repeat that it must not be stopped suddenly, since
 * the new text would replace this one completely and not follow it. Two medicines from these
 * classes in a packet share the sentence without names. Escitalopram with Clonazepam gets two
 * lines, each with its name in front, because the calming medicines are taken at the lowest dose
 * and for a short time.
 */
const STEP_BY_STEP = "At the same time each day. Never stop it suddenly: your doctor lowers it step by step.";

/**
 * The usual way to take an antibiotic, for the classes penicillin, cephalosporin, macrolide and
 * antibiotic. Medicines that differ replace it: Azithromycin is taken once a day, so "even times
 * through the day" would be wrong there, and its text asks again to finish the course. Those given
 * as an injection, such as Ceftriaxone and Amikacin, say that instead. Ampicillin with Cloxacillin
 * shows two lines, "Ampicillin:" with this text and "Cloxacillin:" with the one for an empty
 * stomach. Quinolones and tetracyclines have texts of their own, as milk or lying down matters
 * there.
 */
const COURSE = "At even times through the day. Finish the course, even when you feel better.";

/**
 * How to use Adapalene and Tretinoin, in place of the general text of skinMedicine. That one knows
 * neither bedtime nor sunscreen, and these two gels need both. Being a full replacement, it also
 * repeats the thin layer and the clean, dry skin, but not the washing of hands. The other acne
 * medicines of the class, Clindamycin gel and Benzoyl peroxide, keep the general text. Adapalene
 * with Clindamycin gel therefore shows two lines with names, and the same two warnings and effects
 * only once, as these come from the class.
 */
const ACNE_GEL = "At bedtime, a thin layer on clean, dry skin. Use sunscreen by day.";

/**
 * What Clotrimazole and Luliconazole are for, in place of the "Skin infection, itching" of their
 * class. People look for the everyday names of a fungus, and the class text would also fit a cream
 * against germs. Somebody who has both creams in one packet reads it once and without names, since
 * the texts are equal. Ketoconazole is used for dandruff as well and has its own words. The
 * tablets against fungus are a class apart, with other uses and with warnings about the liver that
 * a cream does not need.
 */
const SKIN_FUNGUS = "Ringworm, itching between the toes, thrush";

/**
 * For Cloxacillin and Norfloxacin, which belong to different classes but are taken in the same
 * way. It replaces the text of the class, hence the second sentence: without it nothing on the
 * card would ask to finish the course. That sentence also keeps it from serving other medicines
 * that need an empty stomach. Levothyroxine is taken for good and Alendronate once a week, so both
 * have texts of their own, which add how long to wait or to stay upright. Sucralfate has the first
 * sentence alone.
 */
const EMPTY_STOMACH = "On an empty stomach. Finish the course.";

/**
 * Marks the two herbs in the table that are named for it, Ashwagandha and Giloy. It says only what
 * has happened; what to look for and what to do is in `LIVER`, the last warning of the whole
 * herbal class. The card of Giloy therefore reads: it has harmed livers, tell your doctor and stop
 * it before an operation, then yellow eyes or dark urine. Both herbs in one packet gather six
 * warnings and show three, with the line for an unborn baby behind them because of Ashwagandha.
 */
const HERB_LIVER = "It has harmed livers.";

/**
 * For Tacrolimus and Ciclosporin, where the amount in the blood has to stay even. It replaces the
 * "Exactly as written" of immuneMedicine and repeats the part about blood tests, which would be
 * lost otherwise. The other medicines of that class used after a transplant, such as
 * Mycophenolate, keep the class text. Twelve hours apart means two doses a day, so it must not be
 * given to a medicine taken once a day, and least of all to Methotrexate, which stands in the same
 * class and is taken once a week.
 */
const TRANSPLANT = "Exactly 12 hours apart. Never change the brand by yourself. Keep every blood test date.";

/**
 * How to keep the injections of the classes insulin and slimInjection, in place of the card's
 * usual line, which allows up to 30°C. Insulin is a bare string of names in the table and takes
 * this, like all its other facts, from the class. Semaglutide tablet belongs to slimInjection but
 * is no injection, so its row replaces this with its own strip; without that the card would send a
 * strip of tablets to the fridge. Any other tablet added to that class needs a storage text too.
 */
const FRIDGE = "In the fridge door, never in the freezer. The one in use may stay in a cool room.";

/** Antibiotics for severe infections that are hard on kidneys and ears. */
const DRIP = {
  uses: "Severe infections",
  take: "Given as an injection, with kidney tests.",
  harmsBaby: true,
  warnings: ["Ringing ears, bad hearing or less urine: tell the doctor the same day."],
};

/**
 * The table that all facts about medicines come from, by class and then by generic name.
 * `satisfies` checks each row against `MedicineClass` while `as const` keeps the exact keys, from
 * which `ClassId` and `MedicineName` are made; a plain annotation would widen both to string. A
 * new medicine goes under one class, with a name that no other class uses, because `check.ts`
 * tells medicines apart by name. Give only what differs: warnings are added to those of the class,
 * other facts replace them, and false takes back a true.
 */
export const MEDICINE_CLASSES = {
  // Pain and fever
  paracetamol: {
    name: "Pain and fever reliever",
    uses: "Fever, headache, body pain, toothache",
    take: "With water, with or without food. Wait at least 4 hours between doses. Never more than 4 doses in a day.",
    effects: "rare at the right dose",
    warnings: [
      "Many cold and pain tablets also hold paracetamol. Read the strip, and never take two of them together.",
      "Took too much? Go to a hospital now, even if you feel well: it destroys the liver.",
      "For a child, the dose goes by weight. Ask a doctor or chemist.",
    ],
    counter: true,
    medicines: {
      "Paracetamol (Acetaminophen)": {
        also: "Paracetamol, Acetaminophen, PCM, Dolo, Crocin, Calpol, Pacimol, Pyrigesic, Metacin, Febrex, Macfast, Sumo L, P 250, P 500, P 650, T 98 drops, T 98 syrup, Paracip, Fepanil, Tylenol, Panadol, Malidens",
        strengths: "80, 100, 120, 125, 150, 170, 250, 325, 500, 650, 1000",
        mostADay: 4000,
      },
    },
  },
  painkiller: {
    name: "Anti-inflammatory painkiller (NSAID)",
    uses: "Joint pain, back pain, sprains, period pain, toothache",
    take: "After food, with a full glass of water. Take it for as few days as you can.",
    effects: "acidity, stomach pain, swollen feet, higher blood pressure",
    harmsBaby: true,
    warnings: [
      "Fever that could be dengue? Take only paracetamol.",
      "Ulcer, asthma, weak kidneys, heart disease or a blood thinner? Ask your doctor first.",
      "Black stools, or vomit like coffee grounds: call 112.",
    ],
    medicines: {
      Piroxicam: { also: "Dolonex, Pirox", strengths: "10, 20" },
      Indomethacin: { also: "Indometacin, Indocap, Microcid", strengths: "25, 50, 75" },
      Lornoxicam: { also: "Lornit, Lorsaid", strengths: "4, 8, 16" },
      Meloxicam: { also: "Muvera, Melflam", strengths: "7.5, 15" },
      Ibuprofen: { also: "Brufen, Ibugesic, Advil", strengths: "100, 200, 400, 600, 800" },
      Diclofenac: {
        also: "Voveran, Dicloran, Dynapar AQ, Reactin, Diclonac, Voltaren",
        strengths: "25, 50, 75, 100, 150",
      },
      Aceclofenac: { also: "Zerodol, Hifenac, Aceclo, Acemiz, Dolokind, Movon", strengths: "100, 200" },
      Naproxen: { also: "Naprosyn, Xenobid", strengths: "250, 275, 375, 500, 550, 750, 1000" },
      "Mefenamic acid": {
        also: "Meftal, Ponstan",
        strengths: "50, 100, 250, 500",
        uses: "Period pain, fever in children",
      },
      Etoricoxib: { also: "Nucoxia, Etoshine, Etody, Retoz, Torcoxia, Kretos", strengths: "30, 60, 90, 120" },
      Ketorolac: { also: "Ketorol, Ketanov", strengths: "10", warnings: ["For 5 days at most."] },
      Propyphenazone: { uses: "Headache" },
      Nimesulide: {
        also: "Nise, Nimulid, Nicip",
        strengths: "50, 100, 200",
        warnings: ["Never for children under 12.", LIVER],
      },
    },
  },
  opioid: {
    name: "Strong painkiller (opioid)",
    uses: "Strong pain after surgery, injury or in cancer",
    take: "Exactly as written, for the shortest time. After weeks of use, do not stop suddenly.",
    effects: "sleepiness, constipation, nausea, dizziness",
    warnings: [SLOW_BREATHING, "It can become a habit. Never give it to anyone else."],
    medicines: {
      Tramadol: {
        also: "Contramal, Tramazac, Urgendol, Domadol",
        strengths: "37.5, 50, 75, 100, 150, 200",
        mostADay: 400,
        warnings: ["It can bring on fits."],
      },
      Tapentadol: { also: "Tydol, Tapal", strengths: "25, 50, 75, 100, 150, 200" },
      Morphine: "Morcontin",
      Codeine: {
        also: "Corex, Corex T, Phensedyl",
        uses: "Strong pain, dry cough",
        warnings: ["Never for children under 12, nor while you breastfeed: it can stop a child's breathing."],
      },
    },
  },
  muscleRelaxant: {
    name: "Muscle relaxant",
    uses: "Muscle spasm, back and neck pain",
    take: "After food, for a few days only. After longer use, do not stop suddenly.",
    effects: "sleepiness, dizziness, dry mouth",
    medicines: {
      Methocarbamol: { also: "Robinax", strengths: "500, 750, 1500" },
      Tolperisone: { also: "Tolpidol, Myotop", strengths: "50, 150, 450" },
      Thiocolchicoside: { also: "Myoril", strengths: "4, 8, 16", harmsBaby: true },
      Chlorzoxazone: { also: "Parafon", strengths: "250, 500" },
      Tizanidine: { also: "Sirdalud, Tizan", strengths: "1, 2, 4, 6" },
      Baclofen: { also: "Liofen, Lioresal, Baclof", strengths: "5, 10, 15, 20, 25, 30, 40" },
    },
  },
  triptan: {
    name: "Migraine reliever",
    uses: "Migraine attacks",
    take: "As soon as the headache begins, on no more than 2 days in a week. It does not prevent the next one.",
    effects: "tingling, warm feeling, tight feeling in the chest, nausea",
    warnings: [
      "Never with heart disease, a past stroke or high blood pressure that is not under control.",
      "Chest pain after a dose: call 112.",
    ],
    medicines: {
      Sumatriptan: { also: "Suminat, Imigran", strengths: "25, 50, 85, 100" },
      Rizatriptan: { also: "Rizact, Rizora", strengths: "5, 10" },
      Ergotamine: {
        also: "Dihydroergotamine, Migranil",
        harmsBaby: true,
        warnings: ["Cold, numb or blue fingers or toes: go to a hospital now."],
      },
    },
  },
  gout: {
    name: "Uric acid medicine",
    uses: "Gout, high uric acid with attacks or stones",
    take: "Every day, after food, with plenty of water. Keep taking it when you feel well.",
    effects: "nausea, gout attacks in the first months",
    warnings: ["A rash, fever or sores in the mouth: stop it and see a doctor the same day."],
    medicines: {
      Allopurinol: { also: "Zyloric, Zyloprim, Ciploric", strengths: "100, 200, 300" },
      Febuxostat: {
        also: "Febutaz, Febuget, Feburic, Zurig, Febustat",
        strengths: "20, 40, 80, 120",
        warnings: ["Heart disease? Tell your doctor first."],
      },
      Colchicine: {
        also: "Goutnil, Zycolchin",
        strengths: "0.5, 0.6, 1",
        uses: "Gout attacks",
        take: "Exactly as written. A few tablets too many can kill.",
        effects: "loose motions, vomiting, belly pain",
        warnings: ["Loose motions or vomiting: stop it and call your doctor."],
      },
    },
  },

  // Heart and blood
  antiplatelet: {
    name: "Blood thinner (antiplatelet)",
    uses: "After a heart attack, stent or stroke",
    take: "Once a day, at the same time, after food. Never stop it by yourself, least of all after a stent.",
    effects: "easy bruising, bleeding gums or nose, acidity",
    warnings: [BLEEDING, "Tell every dentist and surgeon that you take it."],
    medicines: {
      Cilostazol: { also: "Pletoz, Stiloz, Cilodoc", strengths: "50, 100" },
      Aspirin: {
        also: "Acetylsalicylic acid, Ecosprin, Disprin, Loprin, Delisprin",
        strengths: "50, 75, 80, 81, 100, 150, 162, 162.5, 300, 325, 350, 500, 600, 650",
        warnings: ["Not for children under 16 with fever, and not for pain or fever that could be dengue."],
      },
      Clopidogrel: {
        also: "Clopilet, Plavix, Clavix, Deplatt, Clopitab, Clopivas, Ceruvin",
        strengths: "75, 150, 300, 600",
      },
      Ticagrelor: { also: "Brilinta, Axcer", strengths: "60, 90, 180", effects: "bruising, breathlessness" },
      Prasugrel: { also: "Prasita", strengths: "5, 10, 60" },
    },
  },
  vitaminKBlocker: {
    name: "Blood thinner (anticoagulant)",
    uses: "Metal heart valve, irregular heartbeat, clots in leg or lung",
    take: "At the same time each evening. Have the INR blood test on the day you are told.",
    effects: "easy bruising, bleeding gums or nose",
    harmsBaby: true,
    warnings: [BLEEDING, "Many medicines change how it works. Ask before any new one, herbal ones too."],
    medicines: {
      Warfarin: { also: "Warf, Uniwarfin, Coumadin", strengths: "1, 2, 2.5, 3, 4, 5, 6, 7.5" },
      Acenocoumarol: { also: "Nicoumalone, Acitrom", strengths: "0.5, 1, 2, 3, 4" },
    },
  },
  directAnticoagulant: {
    name: "Blood thinner (anticoagulant)",
    uses: "Irregular heartbeat, clots in leg or lung",
    take: "At the same times each day. Do not miss a dose: the protection is gone within a day.",
    effects: "easy bruising, bleeding gums or nose",
    harmsBaby: true,
    warnings: [BLEEDING, "Not for people with a metal heart valve."],
    medicines: {
      Dabigatran: {
        also: "Pradaxa",
        strengths: "75, 110, 150",
        storage: "In its own pack. It spoils in a pill box.",
        warnings: ["Never open the capsule."],
      },
      Rivaroxaban: {
        also: "Xarelto, Rivaflo",
        strengths: "2.5, 10, 15, 20",
        mostADay: 30,
        take: "With food, at the same time each day. Do not miss a dose: the protection is gone within a day.",
      },
      Apixaban: { also: "Eliquis, Apigat, Apixabid", strengths: "2.5, 5, 10", mostADay: 20 },
    },
  },
  heparin: {
    name: "Blood thinner (injection)",
    uses: "Clots in leg or lung, heart attack, after surgery, in pregnancy",
    take: "As an injection under the skin, in a new place each time. Do not rub the place.",
    effects: "bruises where it goes in, bleeding",
    warnings: [BLEEDING],
    medicines: { Heparin: "", Enoxaparin: "Clexane, Lonopin, Lovenox, Lmwx, LMWH, Cutenox" },
  },
  bleedingStopper: {
    name: "Medicine against bleeding",
    uses: "Heavy periods, bleeding after an operation",
    take: "Only on the days of bleeding, as written.",
    effects: "nausea, loose motions",
    warnings: ["Never after a clot in leg or lung, a heart attack or a stroke.", CLOT],
    medicines: {
      "Tranexamic acid": { also: "Tranexa, Trapic, Pause 500, Texakind", strengths: "250, 500, 650, 1000" },
    },
  },
  nitrate: {
    name: "Angina medicine (nitrate)",
    uses: "Angina (chest pain from the heart)",
    take: "Swallow the daily tablets as written. Only the tablet or spray for sudden pain goes under the tongue: sit down first.",
    effects: "headache, dizziness when you stand up, warm face",
    warnings: [
      "Chest pain not gone 5 minutes after the first dose under the tongue: call 112.",
      "Never with sildenafil, tadalafil or similar tablets for erections: blood pressure can crash.",
    ],
    medicines: {
      "Isosorbide dinitrate": { also: "Sorbitrate, Isordil, ISDN", strengths: "5, 10, 20, 30, 40" },
      "Isosorbide mononitrate": { also: "Monotrate, Ismo, Imdur", strengths: "10, 20, 30, 40, 50, 60" },
      Nitroglycerin: {
        also: "Glyceryl trinitrate, GTN, Nitrocontin, Angised, NTG",
        strengths: "0.3, 0.4, 0.5, 0.6, 2.5, 2.6, 5, 6.4",
      },
      Nicorandil: { also: "Nikoran, Korandil", strengths: "5, 10, 20", effects: "headache, mouth sores" },
    },
  },
  betaBlocker: {
    name: "Beta blocker",
    uses: "High blood pressure, angina, heart failure, irregular heartbeat",
    take: "At the same time each day. Never stop it suddenly: that can bring on a heart attack.",
    effects: "tiredness, cold hands and feet, slow pulse, dizziness",
    warnings: [
      "Asthma? Tell your doctor before the first tablet.",
      "With diabetes, it can hide the racing heart that warns of low sugar.",
    ],
    medicines: {
      Atenolol: { also: "Aten, Tenormin, Betacard", strengths: "12.5, 25, 50, 100" },
      Metoprolol: {
        also: "Metolar, Met XL, Betaloc, Prolomet, Seloken, Metocard, Revelol, Starpress",
        strengths: "12.5, 25, 50, 100, 200",
      },
      Bisoprolol: { also: "Concor, Corbis, Biselect", strengths: "1.25, 2.5, 5, 7.5, 10", mostADay: 20 },
      Carvedilol: {
        also: "Cardivas, Carca, Carvil, Carloc",
        strengths: "3.125, 3.12, 6.25, 10, 12.5, 20, 25, 40, 50",
      },
      Nebivolol: { also: "Nebicard, Nebistar, Nodon, Nebilong", strengths: "1.25, 2.5, 5, 10" },
      Propranolol: {
        also: "Ciplar, Inderal, Betacap, Provanol",
        strengths: "10, 20, 40, 60, 80, 120, 160",
        uses: "Migraine prevention, shaking, fast heartbeat",
        warnings: ["Never with asthma."],
      },
      Labetalol: {
        also: "Lobet, Labebet",
        strengths: "50, 100, 200, 300, 400",
        uses: "High blood pressure in pregnancy",
      },
    },
  },
  calciumBlocker: {
    name: "Calcium channel blocker",
    uses: "High blood pressure, angina",
    take: "At the same time each day, with or without food.",
    effects: "swollen ankles, headache, warm face, swollen gums",
    medicines: {
      Amlodipine: {
        also: "S-amlodipine, Amlong, Amlopres, Amlokind, Stamlo, Amlovas, Amlip, Asomex, Amlodac, Amlogard, Amlopin, Amlosafe, Amtas, Eslo, Numlo, Amdepin, Amlo",
        strengths: "1.25, 2.5, 5, 7.5, 10",
        mostADay: 20,
      },
      Cilnidipine: { also: "Cilacar, Nexovas, Cilaheart, Cinod", strengths: "5, 10, 20" },
      Nifedipine: { also: "Depin, Nicardia, Calcigard", strengths: "5, 10, 20, 30, 40, 60" },
    },
  },
  rateCalciumBlocker: {
    name: "Calcium channel blocker that slows the heart",
    uses: "Irregular heartbeat, angina, high blood pressure",
    take: "At the same time each day. Swallow slow-release tablets whole.",
    effects: "constipation, slow pulse, headache, swollen ankles",
    warnings: ["Fainting or a very slow pulse: call 112."],
    medicines: {
      Diltiazem: { also: "Dilzem, Angizem", strengths: "30, 60, 90, 120, 180, 240, 300" },
      Verapamil: { also: "Calaptin", strengths: "40, 80, 120, 180, 240" },
    },
  },
  aceInhibitor: {
    name: "ACE inhibitor",
    uses: "High blood pressure, heart failure, after a heart attack, kidney protection in diabetes",
    take: "At the same time each day. Have kidneys and potassium tested when your doctor asks.",
    effects: "dry cough, dizziness when you stand up, high potassium",
    harmsBaby: true,
    warnings: ["Swollen lips, tongue or face: call 112, and never take it again.", DRYING_OUT],
    medicines: {
      Enalapril: { also: "Envas, Enam, Dilvas, Nuril", strengths: "2.5, 5, 10, 20" },
      Ramipril: {
        also: "Cardace, Ramistar, Hopace, Ramcor, Ramipres",
        strengths: "1.25, 2.5, 5, 10",
        mostADay: 20,
      },
      Lisinopril: { also: "Listril, Cipril, Lipril, Zestril, Hipril", strengths: "2.5, 5, 10, 20" },
      Perindopril: { also: "Coversyl", strengths: "2, 2.5, 4, 5, 8, 10" },
    },
  },
  arb: {
    name: "Angiotensin blocker (ARB)",
    uses: "High blood pressure, heart failure, kidney protection in diabetes",
    take: "At the same time each day. Have kidneys and potassium tested when your doctor asks.",
    effects: "dizziness when you stand up, high potassium",
    harmsBaby: true,
    warnings: [DRYING_OUT],
    medicines: {
      Telmisartan: {
        also: "Telma, Telmikind, Telsartan, Telvas, Cresar, Telday, Telista, Tazloc, Sartel, Telsar, Inditel, Eritel, Cortel, Arbitel, Tigatel, Teleact",
        strengths: "20, 40, 80",
        mostADay: 160,
      },
      Losartan: {
        also: "Losartan potassium, Losar, Losacar, Repace, Covance, Zaart, Tozaar, Losakind, Cozaar",
        strengths: "25, 50, 100",
        mostADay: 200,
      },
      Olmesartan: {
        also: "Olmezest, Olsar, Olmat, Olmy, Olmesar, Olmin, Pinom, Olmecip, Olkem, Olvance, Benitec",
        strengths: "10, 20, 40",
        mostADay: 80,
      },
      Azilsartan: { strengths: "20, 40, 80" },
      Irbesartan: { also: "Irovel", strengths: "75, 150, 300" },
      Candesartan: { also: "Candesar", strengths: "4, 8, 16, 32" },
      Valsartan: {
        also: "Diovan, Valzaar, Valent",
        strengths: "40, 80, 160, 320",
        partOf: "Sacubitril and valsartan",
      },
      "Sacubitril and valsartan": {
        also: "Sacubitril, Vymada, Entresto, Azmarda, Cidmus, Sacurise",
        strengths: "24, 25, 49, 50, 97, 100, 200",
        uses: "Heart failure",
        warnings: ["Never within 36 hours of an ACE inhibitor such as ramipril: throat and face can swell."],
      },
    },
  },
  waterTablet: {
    name: "Water tablet (diuretic)",
    uses: "High blood pressure, swelling, heart failure",
    take: "In the morning, so that you need not get up at night.",
    effects: "passing more urine, dizziness, cramps",
    warnings: [DRYING_OUT, "Confused, very weak or with a strange heartbeat: see a doctor the same day."],
    medicines: {
      Hydrochlorothiazide: { also: "HCTZ, Aquazide", strengths: "12.5, 25, 50" },
      Chlorthalidone: {
        also: "Chlortalidone, CTD 6, CTD 12, CTD 6.25, CTD 12.5",
        strengths: "6.25, 12.5, 25, 50",
      },
      Indapamide: { also: "Lorvas, Natrilix", strengths: "0.625, 1.25, 1.5, 2.5" },
      Furosemide: { also: "Frusemide, Lasix, Frusenex", strengths: "20, 40, 60, 80, 100, 120, 160, 500" },
      Torsemide: {
        also: "Torasemide, Dytor, Tide, Torsinex, Torsid",
        strengths: "2.5, 5, 10, 20, 30, 40, 50, 60, 80, 100",
      },
    },
  },
  potassiumSaver: {
    name: "Water tablet that keeps potassium",
    uses: "Heart failure, liver disease with a swollen belly, high blood pressure",
    take: "After food, in the morning. Have kidneys and potassium tested when your doctor asks.",
    effects: "high potassium, sore breasts, stomach upset",
    harmsBaby: true,
    warnings: [DRYING_OUT],
    medicines: {
      Spironolactone: { also: "Aldactone, Spilactone", strengths: "12.5, 25, 50, 75, 100, 150, 200" },
      Eplerenone: { also: "Eptus, Planep", strengths: "25, 50", harmsBaby: false },
    },
  },
  pressureTablet: {
    name: "Blood pressure medicine",
    uses: "High blood pressure",
    take: "At the same times each day, the first dose at bedtime. Never stop it suddenly.",
    effects: "dizziness when you stand up, sleepiness, dry mouth",
    medicines: {
      Prazosin: { also: "Minipress, Prazopress", strengths: "0.5, 1, 2, 2.5, 5, 10" },
      Clonidine: { also: "Arkamin", strengths: "0.1, 0.15, 75, 100, 150, 200" },
      Methyldopa: {
        also: "Alphadopa",
        strengths: "250, 500, 750, 1000",
        uses: "High blood pressure in pregnancy",
      },
    },
  },
  statin: {
    name: "Cholesterol medicine (statin)",
    uses: "High cholesterol, diabetes, after a heart attack or stroke",
    take: "Once a day. Keep taking it when your cholesterol is normal: it is normal because of the tablet.",
    effects: "muscle aches, stomach upset",
    harmsBaby: true,
    warnings: ["Strong muscle pain or dark urine: stop it and see a doctor the same day."],
    medicines: {
      Atorvastatin: {
        also: "Atorvastatin calcium, Atorva, Atorlip, Lipitor, Storvas, Tonact, Aztor, Lipicure, Atocor, Lipikind, Atorfit, Modlip, Lipvas, Xtor, Atchol",
        strengths: "5, 10, 20, 40, 60, 80",
        mostADay: 80,
      },
      Rosuvastatin: {
        also: "Rosuvastatin calcium, Rosuvas, Crestor, Rozavel, Rosulip, Roseday, Rozucor, Novastat, Turbovas, Rostar, Jupiros, Zyrova, Arvast",
        strengths: "5, 10, 20, 40",
        mostADay: 40,
      },
      Simvastatin: { also: "Simvotin", strengths: "5, 10, 20, 40", mostADay: 80 },
    },
  },
  fatMedicine: {
    name: "Cholesterol and fat medicine",
    uses: "High triglycerides, high cholesterol",
    take: "Once a day, with food.",
    effects: "stomach upset, muscle aches",
    warnings: ["Strong muscle pain or dark urine: see a doctor the same day."],
    medicines: {
      Fenofibrate: {
        also: "Lipicard, Stanlip, Fenolip, Lipanthyl",
        strengths: "54, 67, 130, 134, 135, 145, 160, 200",
      },
      Gemfibrozil: { also: "Lopid", strengths: "300, 600, 900" },
      Ezetimibe: { also: "Ezedoc, Ezentia", strengths: "10", mostADay: 20 },
    },
  },
  heartMedicine: {
    name: "Heart medicine",
    uses: "Irregular heartbeat, heart failure",
    take: "At the same time each day. Never take a double dose. Keep every blood test and ECG date.",
    effects: "nausea, slow pulse, dizziness",
    warnings: ["Fainting or a very slow pulse: call 112.", "Ask before you take any new medicine with it."],
    medicines: {
      Digoxin: {
        also: "Lanoxin",
        strengths: "0.0625, 0.125, 0.25, 0.5, 62.5, 125, 250",
        mostADay: 0.5,
        warnings: ["Vomiting, yellow sight or confusion: the dose may be too high. Go to a hospital."],
      },
      Amiodarone: {
        also: "Cordarone, Tachyra",
        strengths: "100, 200, 400, 600",
        harmsBaby: true,
        effects: "skin burns fast in the sun, thyroid trouble, slow pulse",
        warnings: ["New cough or breathlessness: see a doctor the same day."],
      },
      Ivabradine: {
        also: "Ivabrad, Coralan",
        strengths: "2.5, 5, 7.5",
        uses: "Heart failure, angina",
        harmsBaby: true,
      },
      Ranolazine: {
        also: "Ranozex, Ranolaz, Ranexa, Cartinex, Rancad",
        strengths: "375, 500, 750, 1000",
        uses: "Angina",
      },
      Trimetazidine: {
        also: "Flavedon, Metagard, Vastarel, Carvidon, Trivedon, Cardimax",
        strengths: "20, 35, 60, 80",
        uses: "Angina",
      },
    },
  },

  // Diabetes, thyroid, hormones
  metformin: {
    name: "Diabetes medicine (biguanide)",
    uses: "Type 2 diabetes, PCOS",
    take: "With or just after food. Swallow slow-release tablets whole.",
    effects: "loose motions, nausea, metal taste, low vitamin B12 after years",
    warnings: [DRYING_OUT, "Before a scan with dye or an operation, say that you take it."],
    medicines: {
      Metformin: {
        also: "Glycomet, Glyciphage, Obimet, Cetapin, Okamet, Gluformin, Walaphage, Glucophage, Exermet, Bigomet, Melmet, Carbophage, Metsmall, Zoformin",
        strengths: "250, 500, 750, 850, 1000, 1500, 2000",
        mostADay: 3000,
      },
    },
  },
  sulfonylurea: {
    name: "Diabetes medicine (sulfonylurea)",
    uses: "Type 2 diabetes",
    take: "Just before or with a main meal. No meal, no tablet.",
    effects: "low sugar, weight gain",
    warnings: [LOW_SUGAR, "Low sugar from it can come back for a whole day. Keep checking."],
    medicines: {
      Glimepiride: {
        also: "Amaryl, Glimestar, Azulix, Zoryl, Glimisave, Glimy, Glimer, Glypride, Glimpid, Euglim, Glador, Glimulin",
        strengths: "0.5, 1, 2, 3, 4, 6, 8",
        mostADay: 8,
      },
      Gliclazide: {
        also: "Diamicron, Glizid, Reclide, Glycinorm, Lycazid",
        strengths: "30, 40, 60, 80, 120, 160",
        mostADay: 320,
      },
      Glipizide: { also: "Glynase", strengths: "2.5, 5, 7.5, 10" },
      Glibenclamide: {
        also: "Glyburide, Daonil, Euglucon",
        strengths: "1.25, 2.5, 5, 10",
        warnings: ["Over 60 or with weak kidneys? Ask for a milder one: its low sugars last long."],
      },
    },
  },
  gliptin: {
    name: "Diabetes medicine (gliptin)",
    uses: "Type 2 diabetes",
    take: "Once or twice a day as written, with or without food.",
    effects: "blocked nose, headache, joint pain",
    warnings: ["Strong belly pain that goes through to the back: go to a hospital."],
    medicines: {
      Sitagliptin: { also: "Januvia, Istavel, Sitazit", strengths: "25, 50, 100" },
      Vildagliptin: { also: "Galvus, Jalra, Zomelis, Vysov", strengths: "50, 100" },
      Teneligliptin: {
        also: "Tenepride, Ziten, Tenglyn, Dynaglipt, Teneza, Tendia, Teniva, Eternex, Afoglip, Olymprix, Zita 20, Zita Plus",
        strengths: "20, 40",
      },
      Linagliptin: { also: "Trajenta, Ondero, Linapride", strengths: "5" },
    },
  },
  gliflozin: {
    name: "Diabetes medicine (gliflozin)",
    uses: "Type 2 diabetes, heart failure, kidney disease",
    take: "In the morning. Drink enough water.",
    effects: "passing more urine, itching or infection of the private parts, thirst",
    harmsBaby: true,
    warnings: [
      "Ill, fasting or an operation ahead? Ask your doctor the same day whether to pause it.",
      "Nausea, belly pain and fast breathing: go to a hospital, even if your sugar is normal.",
    ],
    medicines: {
      Dapagliflozin: {
        also: "Forxiga, Oxra, Udapa, Dapanorm, Dapavel, Daparyl, Dapamac",
        strengths: "5, 10",
        mostADay: 20,
      },
      Empagliflozin: { also: "Jardiance, Gibtulio", strengths: "10, 12.5, 25" },
    },
  },
  glitazone: {
    name: "Diabetes medicine (glitazone)",
    uses: "Type 2 diabetes",
    take: "Once a day, with or without food.",
    effects: "weight gain, swollen feet, weaker bones",
    warnings: ["Never with heart failure or bladder cancer. Breathless: see a doctor the same day."],
    medicines: { Pioglitazone: { also: "Pioz, Pioglit, Piopar", strengths: "7.5, 15, 30, 45" } },
  },
  starchBlocker: {
    name: "Diabetes medicine (starch blocker)",
    uses: "Type 2 diabetes",
    take: "With the first bite of a meal.",
    effects: "gas, loose motions",
    warnings: ["Low sugar while on it: take glucose powder. Ordinary sugar works too slowly."],
    medicines: {
      Voglibose: { also: "Volix, Volibo, Voglistar, Vobose", strengths: "0.2, 0.3" },
      Acarbose: { also: "Glucobay", strengths: "25, 50, 100" },
    },
  },
  insulin: {
    name: "Insulin",
    uses: "Type 1 diabetes, type 2 diabetes, diabetes in pregnancy",
    take: "Under the skin, in a new place each time. Check the name and the dose before each injection.",
    effects: "low sugar, weight gain, lumps where it goes in",
    warnings: [LOW_SUGAR, "With type 1 diabetes, never stop it, even when you cannot eat. Call your doctor."],
    storage: FRIDGE,
    medicines: {
      Insulin:
        "Huminsulin, Actrapid, Mixtard, Insugen, Lantus, Basalog, Toujeo, Tresiba, Ryzodeg, Novorapid, Novomix, Humalog, Apidra, Insulatard, Fiasp, Levemir, Basaglar, Basugine, Glaritus, Wosulin, Insuman, Glargine, Degludec, Detemir, Lispro, Aspart",
    },
  },
  slimInjection: {
    name: "Diabetes and weight medicine (GLP-1)",
    uses: "Type 2 diabetes, obesity",
    take: "Never more often than written. Eat small meals and stop when full.",
    effects: "nausea, vomiting, loose motions or constipation",
    harmsBaby: true,
    warnings: ["Strong belly pain that goes through to the back: go to a hospital."],
    storage: FRIDGE,
    medicines: {
      Semaglutide: { also: "Ozempic, Wegovy", notDaily: "Once a week" },
      "Semaglutide tablet": {
        also: "Rybelsus",
        strengths: "3, 7, 14",
        take: "On an empty stomach with one small sip of water. Wait half an hour before food, drink or other tablets.",
        storage: "In its own strip until you take it.",
      },
      Liraglutide: "Victoza, Saxenda",
      Tirzepatide: { also: "Mounjaro", notDaily: "Once a week" },
      Dulaglutide: { also: "Trulicity", notDaily: "Once a week" },
    },
  },
  thyroidHormone: {
    name: "Thyroid hormone",
    uses: "Underactive thyroid",
    take: "On an empty stomach in the morning, with water only. Wait half an hour before tea or food.",
    effects: "fast heartbeat or sweating when the dose is too high",
    warnings: ["Pregnant? Do not stop it. Have your TSH tested now: the dose often has to go up."],
    medicines: {
      Levothyroxine: {
        also: "Thyroxine, Thyronorm, Eltroxin, Thyrox, Lethyrox, Euthyrox, Thyrofit, Thyroup",
        strengths: "12.5, 25, 37.5, 50, 62.5, 75, 88, 100, 112, 112.5, 125, 137, 150, 175, 200",
      },
    },
  },
  antithyroid: {
    name: "Antithyroid medicine",
    uses: "Overactive thyroid",
    take: "At the same time each day. Keep every blood test date.",
    effects: "rash, joint pain, nausea",
    harmsBaby: true,
    warnings: ["Fever or sore throat: stop it and have a blood count the same day.", LIVER],
    medicines: {
      Carbimazole: {
        also: "Neo-Mercazole, Anti Thyrox, Neomercazole, Thyrocab",
        strengths: "5, 10, 15, 20, 30, 40",
      },
      Methimazole: { also: "Thiamazole", strengths: "5, 10, 20, 30" },
    },
  },
  steroid: {
    name: "Steroid",
    uses: "Asthma attacks, allergy, arthritis, skin and kidney diseases",
    take: "In the morning, after food. After more than two weeks, never stop it suddenly.",
    effects: "more hunger, high sugar, poor sleep, acidity, weak bones after months",
    warnings: ["Infections come more easily. Fever: see a doctor the same day."],
    medicines: {
      Prednisolone: {
        also: "Prednisone, Wysolone, Omnacortil, Kidpred, Emsolone",
        strengths:
          "1, 2, 2.5, 3, 4, 5, 6, 7.5, 10, 12.5, 15, 20, 25, 30, 35, 40, 45, 50, 55, 60, 70, 80, 100",
      },
      Methylprednisolone: {
        also: "Medrol",
        strengths: "2, 4, 6, 8, 12, 16, 20, 24, 32, 40, 48, 60, 80, 120, 125",
      },
      Dexamethasone: {
        also: "Dexona, Decadron, Dexa",
        strengths: "0.5, 0.75, 1, 1.5, 2, 3, 4, 6, 8, 10, 12, 16, 20, 40",
      },
      Betamethasone: "Betnesol",
      Deflazacort: { also: "Defcort, Defza, Defnalone, Dezacor", strengths: "3, 6, 9, 12, 18, 24, 30, 36" },
    },
  },
  boneMedicine: {
    name: "Bone strengthener",
    uses: "Weak bones (osteoporosis)",
    take: "On an empty stomach in the morning, with a full glass of plain water. Then stay upright for half an hour.",
    effects: "heartburn, joint or muscle pain",
    warnings: ["Pain on swallowing: stop it and see a doctor.", "Tell your dentist that you take it."],
    medicines: {
      Alendronate: {
        also: "Alendronic acid, Osteofos, Fosamax",
        strengths: "5, 10, 35, 70",
        notDaily: "Once a week",
      },
    },
  },
  contraceptive: {
    name: "Birth control pill",
    uses: "Preventing pregnancy, painful or irregular periods",
    take: "One a day, at the same time. Missed one, or vomited? Follow the leaflet and use condoms for 7 days.",
    effects: "nausea, sore breasts, spotting between periods",
    warnings: [
      "Never for smokers over 35, nor with migraine with flashing lights, high blood pressure or a past clot.",
      CLOT,
    ],
    medicines: {
      "Combined birth control pill":
        "Birth control pill, Contraceptive pill, Oral contraceptive, OCP, Ethinylestradiol, Ethinyl estradiol, Ethinyloestradiol, Mala D, Mala N, Ovral, Novelon, Yasmin, Femilon, Loette, Diane 35, Krimson 35, Yaz, Crisanta, Dronis, Ginette 35",
    },
  },
  weeklyPill: {
    name: "Birth control pill without hormones",
    uses: "Preventing pregnancy",
    take: "Two days a week for 3 months, then one day a week, as the pack shows.",
    effects: "later periods",
    warnings: [
      "Not with PCOS, liver or kidney disease.",
      "Period more than 2 weeks late: take a pregnancy test.",
    ],
    counter: true,
    medicines: {
      Centchroman: { also: "Ormeloxifene, Saheli, Chhaya", notDaily: "On fixed days" },
    },
  },
  emergencyPill: {
    name: "Emergency contraceptive pill",
    uses: "After sex without protection",
    take: "As soon as you can, within 3 days. Vomited within 3 hours? You need another dose.",
    effects: "nausea, early or late period, sore breasts",
    warnings: ["Period more than a week late: take a pregnancy test.", "It is no regular birth control."],
    counter: true,
    medicines: {
      "Levonorgestrel (emergency pill)": {
        also: "Levonorgestrel, i-pill, iPill, Unwanted 72, Plan B, Emergency pill, Morning after pill",
        partOf: "Combined birth control pill",
      },
    },
  },
  femaleHormone: {
    name: "Hormone medicine for women",
    uses: "Irregular or heavy periods",
    take: "On exactly the days written.",
    effects: "spotting, sore breasts, headache, mood changes",
    warnings: [CLOT],
    medicines: {
      "Abortion pill": {
        also: "Abortion pills, Abortion tablet, Mifepristone, Misoprostol, MTP kit, Unwanted Kit",
        uses: "Ending an early pregnancy, bleeding after birth",
        take: "Only with a registered doctor, after a check that the pregnancy is in the womb.",
        effects: "cramps, heavy bleeding, nausea, shivering",
        harmsBaby: true,
        warnings: [
          "Two full pads an hour for two hours, fainting, or fever: call 112.",
          "Abortion by a registered doctor is legal in India up to 20 weeks, in some cases later. It stays private.",
        ],
      },
      Norethisterone: { also: "Primolut N, Regestrone", strengths: "5, 10, 15", harmsBaby: true },
      Medroxyprogesterone: { also: "Deviry, Meprate", strengths: "2.5, 5, 10, 20", harmsBaby: true },
      Progesterone: {
        also: "Susten, Naturogest, Gestone, Proluton, Hydroxyprogesterone, Crinone, Dubagest, Strone, Endogest",
        strengths: "100, 200, 300, 400",
        uses: "Early pregnancy, periods",
      },
      Dydrogesterone: { also: "Duphaston", strengths: "10, 20, 30, 40", uses: "Early pregnancy, periods" },
      "Contraceptive injection": {
        also: "Antara, Depo Provera, DMPA",
        uses: "Preventing pregnancy",
        take: "One injection every 3 months.",
        notDaily: "Every 3 months",
        effects: "irregular bleeding, later none",
      },
      Clomiphene: { also: "Siphene, Fertomid", strengths: "25, 50, 100, 150", uses: "Trying for a baby" },
      Tamoxifen: {
        also: "Tamodex, Caditam",
        strengths: "10, 20, 40",
        uses: "Breast cancer",
        harmsBaby: true,
      },
      Letrozole: {
        also: "Letroz, Femara, Fempro",
        strengths: "2.5, 5, 7.5",
        uses: "Trying for a baby, breast cancer",
      },
    },
  },
  birthMedicine: {
    name: "Medicine around a birth",
    uses: "Bleeding after a birth",
    take: "Exactly as written, and no day longer.",
    effects: "nausea, headache, dizziness when you stand up",
    medicines: {
      Methylergometrine: {
        also: "Methylergonovine, Methergin, Methergine",
        strengths: "0.125, 0.2",
        harmsBaby: true,
        warnings: ["Not with high blood pressure."],
      },
      Isoxsuprine: {
        also: "Duvadilan",
        strengths: "10, 20, 40",
        uses: "Pains that come too early in pregnancy",
        effects: "fast heartbeat, dizziness",
        warnings: ["Pains, water or blood all the same: go to a hospital now."],
      },
      Cabergoline: {
        also: "Cabgolin, Caberlin, Cabotrim, Dostinex",
        strengths: "0.25, 0.5, 1",
        uses: "Too much prolactin, stopping breast milk",
      },
      Bromocriptine: {
        also: "Sicriptin",
        strengths: "0.8, 1.25, 1.6, 2.5, 5",
        uses: "Too much prolactin, stopping breast milk",
        warnings: ["A strong headache or high blood pressure: take no more, and go to a hospital now."],
      },
    },
  },
  protection: {
    name: "Vaccine or antibodies",
    uses: "Protection from tetanus",
    take: "One injection, on the day written.",
    effects: "a sore place for a day or two, mild fever",
    medicines: {
      "Anti-D injection": {
        also: "Anti D, Anti D immunoglobulin, Rhoclone, Rhogam",
        uses: "Rh-negative mothers, to protect this baby and the next",
        notDaily: "Once",
      },
      "Tetanus vaccine": {
        also: "TT injection, Inj TT, Tetanus toxoid, Td vaccine, Tdap, Boostrix",
        notDaily: "Once",
      },
      "Flu vaccine": { also: "Influvac, Vaxigrip, Fluarix", uses: "Protection from flu", notDaily: "Once" },
    },
  },

  // Infections
  penicillin: {
    name: "Antibiotic (penicillin)",
    uses: "Throat, ear, chest, tooth and skin infections",
    take: COURSE,
    effects: "loose motions, nausea, rash",
    warnings: ["Never if penicillin gave you a rash, swelling or trouble breathing. Tell every doctor."],
    medicines: {
      Amoxicillin: {
        also: "Amoxycillin, Mox, Novamox, Amoxil, Amoxy, Wymox, Almox",
        strengths: "125, 250, 500, 750, 875, 1000",
        partOf: "Amoxicillin and clavulanic acid",
      },
      "Amoxicillin and clavulanic acid": {
        also: "Clavulanic acid, Potassium clavulanate, Augmentin, Clavam, Moxclav, Moxikind CV, Novamox CV, Mox CV, Advent 625, Amoxyclav, Amoxiclav, Amoxy clav, Co amoxiclav, Clamp 625, Almox CV, Augpen, Mega CV, Bactoclav, Cledomox",
        strengths: "375, 625, 1000",
        take: "With food, at even times through the day. Finish the course.",
      },
      Penicillin: { also: "Penidure, Pentids, Benzathine penicillin", uses: "Sore throat, rheumatic fever" },
      Ampicillin: "",
      Cloxacillin: { also: "Dicloxacillin, Klox", take: EMPTY_STOMACH },
    },
  },
  cephalosporin: {
    name: "Antibiotic (cephalosporin)",
    uses: "Chest, throat, urine and skin infections, typhoid",
    take: COURSE,
    effects: "loose motions, nausea, rash",
    warnings: ["Tell your doctor if penicillin ever gave you a rash, swelling or trouble breathing."],
    medicines: {
      Cefadroxil: { also: "Droxyl, Odoxil", strengths: "250, 500, 1000" },
      Cefdinir: { also: "Sefdin, Adcef", strengths: "125, 300, 600" },
      Cefixime: {
        also: "Taxim O, Zifi, Mahacef, Ceftas, Cefolac, Topcef, Milixim, Omnix, Gramocef O",
        strengths: "50, 100, 200, 400",
      },
      Cefuroxime: {
        also: "Ceftum, Zocef, Altacef, Cefakind, Stafcure, Supacef, Cefasyn, Pulmocef, Cetil",
        strengths: "125, 250, 500",
      },
      Cefpodoxime: {
        also: "Cepodem, Monocef O, Gudcef, Cefoprox, Macpod, Doxcef, Monotax O",
        strengths: "50, 100, 200, 400",
      },
      Ceftriaxone: { also: "Monocef, Monotax, Oframax, Intacef", take: "Given as an injection." },
      Cefalexin: { also: "Cephalexin, Phexin, Sporidex, Keflex", strengths: "125, 250, 500, 750, 1000" },
    },
  },
  macrolide: {
    name: "Antibiotic (macrolide)",
    uses: "Chest, throat and skin infections, typhoid",
    take: COURSE,
    effects: "nausea, loose motions, belly pain",
    warnings: [HEART_RHYTHM],
    medicines: {
      Roxithromycin: { also: "Roxid", strengths: "50, 150, 300" },
      Azithromycin: {
        also: "Azithral, Azee, Azax, Zithromax, Aziwok, Azimax, Atm 500",
        strengths: "100, 200, 250, 500, 1000",
        take: "Once a day. Finish the course.",
      },
      Clarithromycin: { also: "Claribid", strengths: "125, 250, 500, 1000" },
      Erythromycin: "Althrocin, Erythrocin",
    },
  },
  quinolone: {
    name: "Antibiotic (quinolone)",
    uses: "Urine, bowel and chest infections, when milder antibiotics do not fit",
    take: "With plenty of water. Take milk, calcium, iron and antacids at least 2 hours later. Finish the course.",
    effects: "nausea, loose motions, dizziness, skin burns fast in the sun",
    harmsBaby: true,
    warnings: ["Pain in a tendon, such as above the heel: stop it, rest, and call your doctor."],
    medicines: {
      Ciprofloxacin: { also: "Ciplox, Cifran", strengths: "100, 250, 500, 750, 1000" },
      Ofloxacin: { also: "Oflox, Zanocin, Zenflox", strengths: "100, 200, 400" },
      Levofloxacin: { also: "Levoflox, Levomac, Loxof, Glevo, Levoday, L Cin", strengths: "250, 500, 750" },
      Norfloxacin: { also: "Norflox", strengths: "100, 200, 400, 800", take: EMPTY_STOMACH },
      Moxifloxacin: { also: "Moxicip", strengths: "400" },
    },
  },
  tetracycline: {
    name: "Antibiotic (tetracycline)",
    uses: "Acne, scrub typhus, chest and sexual infections",
    take: "After food, with a full glass of water. Do not lie down for half an hour. Finish the course.",
    effects: "nausea, heartburn, skin burns fast in the sun",
    harmsBaby: true,
    warnings: ["For children under 8 only when the doctor has a strong reason: it can stain growing teeth."],
    medicines: {
      Doxycycline: { also: "Doxy, Doxt SL, Microdox, Doxicip", strengths: "50, 100, 200" },
      Minocycline: { also: "Minoz", strengths: "50, 65, 100" },
    },
  },
  nitroimidazole: {
    name: "Antibiotic for bowel and gum germs",
    uses: "Amoebic dysentery, giardia, tooth and vaginal infections",
    take: "After food. Finish the course.",
    effects: "metal taste, nausea, dark urine",
    medicines: {
      Metronidazole: { also: "Flagyl, Metrogyl", strengths: "100, 200, 400, 500, 600, 800" },
      Tinidazole: { also: "Tiniba, Fasigyn", strengths: "300, 500, 1000, 2000" },
      Ornidazole: { also: "Dazolic, Ornida", strengths: "500, 1000" },
    },
  },
  antibiotic: {
    name: "Antibiotic",
    uses: "Infections that milder antibiotics do not clear",
    take: COURSE,
    effects: "nausea, loose motions, rash",
    warnings: ["Watery or bloody loose motions: call your doctor the same day."],
    medicines: {
      Nitrofurantoin: {
        also: "Niftran, Martifur",
        strengths: "50, 100",
        uses: "Urine infection",
        take: "With food. Urine may turn dark yellow. Finish the course.",
        warnings: ["Not in the last month of pregnancy."],
      },
      Fosfomycin: {
        also: "Fosirol, Monurol",
        uses: "Urine infection",
        take: "Stir into water, drink at bedtime.",
      },
      "Co-trimoxazole": {
        also: "Cotrimoxazole, Trimethoprim, Sulfamethoxazole, Bactrim, Septran",
        uses: "Urine infection, some chest infections",
        harmsBaby: true,
        warnings: [
          "Never if a sulfa medicine gave you a rash.",
          "Rash, fever or sores in the mouth: stop it and go to a hospital.",
        ],
      },
      Linezolid: {
        also: "Lizolid, Linospan, Linox, Linid",
        strengths: "300, 600",
        warnings: [
          "Blurred sight or numb feet: call your doctor.",
          "No cold tablets, aged cheese or soy sauce with it.",
        ],
      },
      Clindamycin: "Dalacin C",
      Gentamicin: { also: "Genticyn", ...DRIP },
      Amikacin: DRIP,
      Vancomycin: DRIP,
      Rifaximin: {
        also: "Rifagut, Rixmin",
        strengths: "200, 400, 550",
        uses: "Loose motions, liver disease",
      },
    },
  },
  tuberculosis: {
    name: "Tuberculosis medicine",
    uses: "Tuberculosis (TB)",
    take: "Every day, all together, as your TB centre says. Never stop early, even when you feel well.",
    effects: "nausea, joint pain, tiredness",
    warnings: [
      "Yellow eyes, dark urine or vomiting that goes on: stop, and go to your TB centre or doctor the same day.",
      "It is free at every government TB centre. Helpline: 1800 11 6666.",
    ],
    medicines: {
      Rifampicin: {
        also: "Rifampin, R-Cin",
        effects: "orange urine, sweat and tears: this is harmless",
        warnings: ["It makes birth control pills and many other medicines weak. Ask before you take any."],
      },
      Isoniazid: {
        also: "INH, Isokin, Solonex",
        warnings: ["Numb or burning hands and feet: ask for vitamin B6."],
      },
      Pyrazinamide: { also: "Pyzina, PZA", strengths: "250, 500, 750, 1000, 1500" },
      Ethambutol: {
        also: "Combutol",
        strengths: "200, 400, 600, 800, 1000, 1200",
        warnings: ["Blurred sight, or red and green look alike: stop it and see a doctor the same day."],
      },
    },
  },
  hiv: {
    name: "HIV medicine",
    uses: "HIV, protection after contact with HIV, hepatitis B",
    take: "Every day, at the same time. Never run out: collect the next pack early from your ART centre.",
    effects: "headache, nausea, weight gain",
    warnings: ["Many medicines do not go with it. Ask your ART centre before any new one."],
    medicines: {
      Tenofovir: "Tenvir, Ricovir",
      Emtricitabine: "",
      Lamivudine: "Lamivir",
      Dolutegravir: "Tivicay, Instgra",
      Efavirenz: { also: "Efavir", take: "At bedtime, on an empty stomach." },
      "HIV medicine with ritonavir": "Ritonavir, Lopinavir, Atazanavir, Darunavir, Atazor R",
    },
  },
  antiviral: {
    name: "Antiviral medicine",
    uses: "Herpes, shingles, chickenpox",
    take: "Start as early as you can. Drink plenty of water. Finish the course.",
    effects: "nausea, headache",
    medicines: {
      Aciclovir: { also: "Acyclovir, Zovirax, Acivir, Herpex", strengths: "200, 400, 800" },
      Valaciclovir: { also: "Valacyclovir, Valcivir", strengths: "500, 1000" },
      Oseltamivir: { also: "Tamiflu, Fluvir, Antiflu", strengths: "30, 45, 60, 75", uses: "Flu (influenza)" },
    },
  },
  antifungal: {
    name: "Antifungal medicine",
    uses: "Ringworm, nail infection",
    take: "As written, until the last day. Keep the skin dry.",
    effects: "nausea, headache, rash",
    warnings: [LIVER, "No steroid creams on ringworm: they make it spread."],
    medicines: {
      Fluconazole: { also: "Forcan, Zocon", strengths: "50, 100, 150, 200, 300, 400", harmsBaby: true },
      Itraconazole: {
        also: "Canditral, Candiforce, Sporanox, Itaspor",
        strengths: "50, 65, 100, 130, 200, 400",
        take: "Right after a full meal, without acid reducers. Finish the course.",
        harmsBaby: true,
        warnings: ["Never with heart failure."],
      },
      Terbinafine: { also: "Lamisil, Sebifin, Terbicip", strengths: "125, 250, 500" },
    },
  },
  antimalarial: {
    name: "Malaria medicine",
    uses: "Malaria",
    take: "With food. Finish every tablet, even when the fever is gone. Vomited within half an hour? Call your doctor.",
    effects: "nausea, dizziness, headache",
    warnings: ["Confused, very sleepy, yellow or with fits: call 112."],
    medicines: {
      Chloroquine: { also: "Lariago, Resochin", strengths: "250, 300, 500, 600" },
      "Artemether and lumefantrine": "Artemether, Lumefantrine, Lumerax, ACT AL, Coartem, Lumartem",
      Artesunate: "Falcigo, Larinate",
      Primaquine: {
        also: "Malirid",
        strengths: "2.5, 5, 7.5, 15, 30, 45",
        uses: "Keeps vivax malaria from coming back",
        harmsBaby: true,
        warnings: ["Have the G6PD blood test first. Dark urine or pale skin: stop it and go to a hospital."],
      },
    },
  },
  dewormer: {
    name: "Worm medicine",
    uses: "Worms in the bowel",
    take: "With food. Small children: crush the tablet.",
    effects: "belly pain, nausea",
    warnings: ["Not in the first 3 months of pregnancy."],
    medicines: {
      Albendazole: { also: "Zentel, Bandy, Noworm", strengths: "200, 400" },
      Ivermectin: {
        also: "Ivermectol, Ivecop, Scavista",
        strengths: "3, 6, 12, 18",
        uses: "Scabies, lice, worms",
      },
    },
  },

  // Stomach and bowel
  acidBlocker: {
    name: "Acid reducer (PPI)",
    uses: "Acidity, ulcers, stomach protection with painkillers",
    take: "Half an hour before breakfast. Ask after 4 weeks whether you still need it.",
    effects: "headache, loose motions or constipation, low vitamin B12 after years",
    warnings: [NOT_ACIDITY],
    medicines: {
      Lansoprazole: { also: "Lanzol, Junior Lanzol", strengths: "15, 30" },
      Omeprazole: { also: "Omeprazole magnesium, Omez, Ocid, Lomac, Omecip", strengths: "10, 20, 40" },
      Pantoprazole: {
        also: "Pan 40, Pan 20, Pantocid, Pantop, Pantodac, Pantosec, Pantakind, Zipant, Nupenta",
        strengths: "20, 40, 80",
      },
      Rabeprazole: {
        also: "Razo, Rabicip, Rabium, Rablet, Veloz, Rabekind, Rabeloc, Rabifast, Rabi",
        strengths: "10, 20, 40",
      },
      Esomeprazole: {
        also: "Esomeprazole magnesium, Nexium, Nexpro, Raciper, Neksium, Sompraz, Esomac, Esoz",
        strengths: "10, 20, 40, 80",
      },
    },
  },
  acidReducer: {
    name: "Acid reducer (H2 blocker)",
    uses: "Acidity, heartburn",
    take: "Before food or at bedtime.",
    effects: "headache, dizziness, constipation",
    warnings: [NOT_ACIDITY],
    medicines: {
      Ranitidine: { also: "Rantac, Zinetac, Aciloc, Histac", strengths: "75, 150, 300" },
      Famotidine: { also: "Famocid, Topcid", strengths: "10, 20, 40" },
    },
  },
  antacid: {
    name: "Antacid",
    uses: "Acidity, gas, heartburn",
    take: "After meals or when it burns. Keep 2 hours between it and any other medicine.",
    effects: "constipation or loose motions",
    warnings: [NOT_ACIDITY],
    counter: true,
    medicines: {
      Antacid:
        "Aluminium hydroxide, Magnesium hydroxide, Magaldrate, Simethicone, Digene, Colicaid, Gelusil, Mucaine, Eno, Gaviscon, Polycrol, Ulgel, Tricaine, Acigene",
      Sucralfate: {
        also: "Sucrafil, Sucral, Sparacid",
        uses: "Stomach ulcer",
        take: "On an empty stomach.",
        counter: false,
      },
    },
  },
  nauseaMedicine: {
    name: "Medicine against vomiting",
    uses: "Nausea, vomiting",
    take: "Before food, for a few days only.",
    effects: "headache, constipation or loose motions",
    warnings: [HEART_RHYTHM],
    medicines: {
      Domperidone: { also: "Domstal, Motilium, Vomistop, Domperon, Vomidon", strengths: "5, 10, 20, 30" },
      Ondansetron: {
        also: "Emeset, Ondem, Vomikind, Emset, Zofer, Periset, Vomiof, Zofran",
        strengths: "2, 4, 8, 16",
      },
      Doxylamine: { also: "Doxinate", uses: "Morning sickness", take: "At bedtime, or as written." },
    },
  },
  movementBlocker: {
    name: "Medicine against vomiting and dizziness",
    uses: "Vomiting, full feeling after meals, spinning dizziness",
    take: "For a few days only.",
    effects: "sleepiness, stiffness or shaking",
    warnings: [
      "Twisted neck, rolling eyes or restless legs: stop it and go to a hospital. It is easy to treat.",
    ],
    medicines: {
      Itopride: { also: "Ganaton", strengths: "50, 150" },
      Metoclopramide: { also: "Perinorm, Reglan", strengths: "5, 10" },
      Levosulpiride: { strengths: "12.5, 25, 50, 75, 100" },
      Prochlorperazine: { also: "Stemetil", strengths: "3, 5, 10, 25" },
    },
  },
  crampMedicine: {
    name: "Cramp reliever (antispasmodic)",
    uses: "Belly cramps, period pain, pain from kidney stones",
    take: "When the cramp comes, as written.",
    effects: "dry mouth, blurred sight, constipation",
    warnings: [
      "Belly pain that stays, with fever or a hard belly: go to a hospital.",
      "Never for babies under 6 months. Not with glaucoma or trouble passing urine.",
    ],
    medicines: {
      Dicyclomine: "Dicycloverine",
      Drotaverine: { also: "Drotin, Doverin, Drotikind", strengths: "40, 80" },
      Hyoscine: { also: "Buscopan, Buscogast", strengths: "10, 20" },
      Mebeverine: { also: "Colospa, Mebaspa, Morease", strengths: "135, 200", uses: "Irritable bowel" },
    },
  },
  digestion: {
    name: "Medicine for bowel and liver",
    uses: "Loose motions after antibiotics",
    take: "With or after food, as written.",
    effects: "gas, loose motions",
    medicines: {
      "Trypsin and chymotrypsin": {
        also: "Chymotrypsin, Chymoral, Serratiopeptidase, Chymocip, Disperzyme, Bidanzen",
        uses: "Swelling after injury. It is not well tested",
      },
      Probiotic: {
        also: "Lactobacillus, Saccharomyces, Sporlac, Econorm, Vizylac, Bifilac, Enterogermina, Vibact, Darolac, VSL 3, Nutrolin B, Providac, Velgut, Cyfolac",
        counter: true,
      },
      "Ursodeoxycholic acid": {
        also: "Udiliv, Ursocol, Udihep, Actibile, Ursetor",
        strengths: "150, 250, 300, 450, 500, 600",
        uses: "Gallstones, liver diseases",
      },
    },
  },
  laxative: {
    name: "Laxative",
    uses: "Constipation",
    take: "With plenty of water, for a few days.",
    effects: "gas, cramps",
    warnings: ["Vomiting, a swollen belly and no gas passing: go to a hospital, and take no laxative."],
    counter: true,
    medicines: {
      "Polyethylene glycol": {
        also: "Macrogol, Peglec, Laxopeg, Pegmove, Movicol",
        uses: "Constipation, an empty bowel before a scope",
      },
      Lactulose: "Duphalac, Looz, Lactihep, Livoluk, Evict",
      Isabgol: {
        also: "Ispaghula, Psyllium, Sat Isabgol, Naturolax, Softovac, Isabgol husk, Isab gol, Fybogel",
        take: "Stir it into a full glass of water and drink at once. Then drink one more glass.",
      },
      Bisacodyl: "Dulcolax",
      "Sodium picosulfate": "Cremalax",
      "Milk of magnesia": "Cremaffin, Smuth",
    },
  },
  motionStopper: {
    name: "Medicine against loose motions",
    uses: "Loose motions",
    take: "Together with ORS, which matters more. For 2 days at most.",
    effects: "constipation, belly pain",
    warnings: ["Blood in the stool or fever: do not take it. See a doctor."],
    medicines: {
      Diphenoxylate: { also: "Lomotil", warnings: ["Never for children under 12."] },
      Loperamide: {
        also: "Imodium, Lopamide, Eldoper",
        strengths: "2, 4",
        warnings: ["Never for children under 12."],
      },
      Racecadotril: "Redotril, Redotil, Zedott, Enuff",
    },
  },
  rehydration: {
    name: "Salt and sugar drink",
    uses: "Loose motions, vomiting, heat",
    take: "Mix one big packet in 1 litre of clean water. Take small sips all day.",
    effects: "none at the right mix",
    warnings: [
      "The pack must say WHO formula. Sweet drinks with a similar name make loose motions worse.",
      "No urine for 8 hours, sunken eyes or very sleepy: go to a hospital.",
    ],
    storage: "Throw the mixed drink away after 24 hours.",
    counter: true,
    medicines: { ORS: "Oral rehydration salts, Electral, Walyte, Electrobion, Electrokind, O R S" },
  },

  // Mind and nerves
  ssri: {
    name: "Antidepressant (SSRI)",
    uses: "Depression, anxiety, panic. It needs 2 to 6 weeks to work",
    take: STEP_BY_STEP,
    effects: "nausea, headache, poor sleep or sleepiness, less interest in sex",
    warnings: [DARK_THOUGHTS],
    medicines: {
      Escitalopram: {
        also: "Nexito, Cipralex, Feliz S, Stalopam, Rexipra, Szetalo, Censpram, Lexapro",
        strengths: "2.5, 5, 10, 15, 20",
      },
      Sertraline: {
        also: "Serta, Daxid, Serlift, Zosert, Zoloft, Sertima, Inosert, Serenata",
        strengths: "25, 50, 75, 100, 150, 200",
      },
      Fluoxetine: { also: "Fludac, Prodep, Flunil, Prozac, Flutop", strengths: "10, 20, 40, 60, 80" },
      Paroxetine: {
        also: "Paxidep, Pexep",
        strengths: "10, 12.5, 20, 25, 30, 37.5, 40, 50",
        harmsBaby: true,
      },
      Citalopram: { also: "Celica", strengths: "10, 20, 40" },
      Fluvoxamine: { also: "Fluvoxin, Uvox", strengths: "25, 50, 100, 150, 200, 300" },
    },
  },
  antidepressant: {
    name: "Antidepressant",
    uses: "Depression, anxiety, nerve pain, migraine prevention",
    take: STEP_BY_STEP,
    effects: "sleepiness, dry mouth, constipation, dizziness",
    warnings: [DARK_THOUGHTS, "Too many at once can kill: call 112 at once. Keep them locked away."],
    medicines: {
      Imipramine: { also: "Depsonil, Antidep", strengths: "10, 25, 50, 75, 100" },
      Clomipramine: { also: "Anafranil, Clofranil", strengths: "10, 25, 50, 75, 100" },
      Dosulepin: { also: "Dothiepin, Prothiaden", strengths: "25, 50, 75, 100, 150" },
      Venlafaxine: { also: "Veniz, Venlor, Venlift", strengths: "37.5, 75, 150, 225" },
      Desvenlafaxine: { also: "MDD XR, D Veniz, Pristiq", strengths: "25, 50, 100" },
      Duloxetine: { also: "Duzela, Duvanta, Dulane, Symbal, Cymbalta", strengths: "20, 30, 40, 60" },
      Amitriptyline: {
        also: "Tryptomer, Amitone, Amitryn, Sarotena, Eliwel",
        strengths: "5, 10, 12.5, 25, 50, 75, 100",
      },
      Nortriptyline: { also: "Sensival", strengths: "10, 25, 50, 75, 100" },
      Mirtazapine: { also: "Mirtaz, Mirnite", strengths: "3.75, 7.5, 15, 30, 45" },
      Bupropion: {
        also: "Bupron, Zyban",
        strengths: "100, 150, 300",
        uses: "Depression, stopping tobacco",
        effects: "dry mouth, poor sleep, headache",
        warnings: ["Never with epilepsy: it can bring on fits."],
      },
      "MAO inhibitor": {
        also: "MAOI, Moclobemide, Phenelzine, Tranylcypromine",
        warnings: ["No aged cheese, soy sauce or cold tablets with it: blood pressure can shoot up."],
      },
    },
  },
  calmer: {
    name: "Calming or sleeping medicine",
    uses: "Strong anxiety, sleep trouble, fits",
    take: "At the lowest dose, for a few days or weeks. After longer use, never stop it suddenly: that can cause fits.",
    effects: "sleepiness, poor memory, falls, habit",
    warnings: [SLOW_BREATHING, "Over 60? It often causes falls and confusion. Ask for another way."],
    medicines: {
      Alprazolam: {
        also: "Alprax, Restyl, Trika, Anxit, Zolax, Alzolam",
        strengths: "0.125, 0.25, 0.5, 0.75, 1, 1.5, 2",
      },
      Clonazepam: {
        also: "Clonotril, Lonazep, Petril, Zapiz, Rivotril, Epitril, Melzap",
        strengths: "0.125, 0.25, 0.5, 0.75, 1, 1.5, 2",
      },
      Diazepam: { also: "Valium, Calmpose", strengths: "2, 2.5, 5, 10" },
      Lorazepam: { also: "Ativan, Larpose, Trapex", strengths: "0.5, 1, 1.5, 2, 3, 4" },
      Chlordiazepoxide: { also: "Librium, Librax", strengths: "5, 10, 20, 25, 50, 75, 100" },
      Etizolam: { also: "Etilaam, Etizola", strengths: "0.25, 0.5, 1" },
      Zolpidem: {
        also: "Zolfresh, Nitrest",
        strengths: "5, 6.25, 10, 12.5",
        take: "Right before bed, for a few nights only.",
      },
    },
  },
  antipsychotic: {
    name: "Antipsychotic",
    uses: "Schizophrenia, bipolar disorder, severe agitation",
    take: "Every day, also when you feel well. Never stop it by yourself.",
    effects: "sleepiness, weight gain, high sugar, stiffness or restlessness",
    warnings: ["High fever with stiff muscles and confusion: call 112."],
    medicines: {
      Amisulpride: { also: "Sulpitac, Amazeo", strengths: "50, 100, 200, 300, 400" },
      Fluphenazine: "Prolinate, Fludecan",
      Olanzapine: {
        also: "Oleanz, Oliza, Olimelt, Joyzol, Zyprexa",
        strengths: "1.25, 2.5, 5, 7.5, 10, 12.5, 15, 20, 30",
      },
      Risperidone: {
        also: "Sizodon, Risdone, Risperdal, Respidon",
        strengths: "0.25, 0.5, 1, 1.5, 2, 3, 4, 6, 8",
      },
      Quetiapine: {
        also: "Qutipin, Qutan, Seroquin, Socalm, Seroquel",
        strengths: "12.5, 25, 50, 75, 100, 150, 200, 250, 300, 400, 500, 600, 800",
      },
      Aripiprazole: {
        also: "Arip MT, Asprito, Arpizol, Abilify",
        strengths: "2, 2.5, 5, 7.5, 10, 15, 20, 30",
      },
      Haloperidol: { also: "Serenace, Haldol, Senorm", strengths: "0.25, 0.5, 1, 1.5, 2, 2.5, 3, 5, 10, 20" },
      Clozapine: {
        also: "Sizopin",
        strengths: "12.5, 25, 50, 75, 100, 125, 150, 175, 200, 250, 300, 350, 400, 500, 600",
        warnings: [WEAK_DEFENCE],
      },
    },
  },
  lithium: {
    name: "Mood stabiliser",
    uses: "Bipolar disorder",
    take: "After food, at the same times. Drink enough water, and keep salt the same. Keep every blood test date.",
    effects: "shaky hands, thirst, passing more urine, weight gain",
    harmsBaby: true,
    warnings: ["Strong shaking, vomiting, loose motions or slurred speech: stop it and go to a hospital."],
    medicines: {
      Lithium: {
        also: "Lithium carbonate, Lithosun, Licab, Intalith",
        strengths: "150, 300, 400, 450, 600, 800, 900",
      },
    },
  },
  antiepileptic: {
    name: "Medicine against fits",
    uses: "Epilepsy",
    take: "At the same times each day. Never miss a dose, and never stop suddenly: that can bring on fits.",
    effects: "sleepiness, dizziness, nausea, double sight",
    harmsBaby: true,
    warnings: [
      "A fit longer than 5 minutes, or one after another: call 112.",
      "Rash, fever or sores in the mouth: go to a hospital the same day.",
      "May be pregnant? Do not stop by yourself: fits harm mother and baby.",
    ],
    medicines: {
      Lacosamide: { also: "Lacoset, Vimpat, Lacosam", strengths: "50, 75, 100, 150, 200" },
      Brivaracetam: { also: "Briviact, Brevipil", strengths: "25, 50, 75, 100" },
      Valproate: {
        also: "Sodium valproate, Valproic acid, Divalproex, Valparin, Encorate, Dicorate, Epilex, Valprol, Depakote, Torvate, Divaa",
        strengths: "100, 125, 200, 250, 300, 400, 500, 600, 750, 800, 1000, 1250, 1500, 2000",
        warnings: [
          "It harms many unborn babies. Women who can become pregnant need another medicine or safe birth control.",
        ],
      },
      Carbamazepine: {
        also: "Tegrital, Tegretol, Mazetol, Zen Retard, Zeptol, Carbatol, Versitol",
        strengths: "100, 200, 300, 400, 600, 800, 1000",
      },
      Oxcarbazepine: { also: "Oxetol, Trioptal, Oleptal, Vinlep", strengths: "150, 300, 450, 600, 900" },
      Phenytoin: { also: "Eptoin, Dilantin, Epsolin", strengths: "50, 100, 150, 200, 300, 1000" },
      Phenobarbital: { also: "Phenobarbitone, Gardenal", strengths: "15, 20, 30, 60, 90, 100" },
      Levetiracetam: {
        also: "Levipil, Levera, Torleva, Keppra, Levroxa, Levesam, Epictal, Levepsy",
        strengths: "100, 125, 150, 200, 250, 300, 500, 750, 1000, 1250, 1500, 2000",
        harmsBaby: false,
      },
      Lamotrigine: {
        also: "Lamitor, Lametec, Lamez, Lamosyn, Lamictal",
        strengths: "5, 12.5, 25, 50, 75, 100, 125, 150, 200, 250",
        harmsBaby: false,
      },
      Clobazam: { also: "Frisium, Lobazam, Cloba, Clobakem", strengths: "2.5, 5, 10, 15, 20, 30" },
      Topiramate: {
        also: "Topamac, Topirol, Nextop, Topamax",
        strengths: "12.5, 15, 25, 50, 75, 100, 125, 150, 200",
        uses: "Epilepsy, migraine prevention",
      },
    },
  },
  nervePain: {
    name: "Nerve pain medicine",
    uses: "Nerve pain in diabetes, after shingles, from the back",
    take: "Often at bedtime. Never stop it suddenly.",
    effects: "sleepiness, dizziness, weight gain, swollen feet",
    medicines: {
      Pregabalin: {
        also: "Lyrica, Pregalin, Pregeb, Maxgalin, Pregabid, Neugaba, Pregastar",
        strengths: "25, 50, 75, 100, 150, 200, 225, 300",
      },
      Gabapentin: {
        also: "Gabapin, Gabantin, Neurontin, Gabaneuron",
        strengths: "100, 200, 300, 400, 600, 800, 900, 1000, 1200",
      },
    },
  },
  brainMedicine: {
    name: "Brain and nerve medicine",
    uses: "Memory loss",
    take: "At the same time each day. Never stop it suddenly.",
    effects: "nausea, dizziness, headache",
    medicines: {
      "Levodopa and carbidopa": {
        also: "Levodopa, Carbidopa, Syndopa, Tidomet",
        uses: "Parkinson's disease",
        take: "Half an hour before food, exactly on time. Never stop it suddenly.",
      },
      Rasagiline: { also: "Rasalect", strengths: "0.5, 1", uses: "Parkinson's disease" },
      Selegiline: { also: "Selgin", strengths: "5, 10", uses: "Parkinson's disease" },
      Pyridostigmine: {
        also: "Gravitor, Distinon",
        strengths: "30, 60, 120, 180",
        uses: "Weak muscles (myasthenia)",
        take: "Exactly on time, with a little food. Never stop it suddenly.",
      },
      Trihexyphenidyl: { also: "Pacitane", strengths: "1, 2, 4, 5", uses: "Stiffness and shaking" },
      Donepezil: { also: "Donep, Aricept", strengths: "2.5, 5, 10, 23" },
      Memantine: { also: "Admenta", strengths: "5, 10, 15, 20" },
      Betahistine: {
        also: "Vertin, Vertiford",
        strengths: "8, 16, 24, 32, 48",
        uses: "Vertigo",
        take: "After food.",
      },
      Cinnarizine: { also: "Stugeron", strengths: "20, 25, 50, 75", uses: "Vertigo", take: "After food." },
      Flunarizine: {
        also: "Sibelium, Flunarin",
        strengths: "5, 10, 20",
        uses: "Migraine prevention",
        take: "At bedtime.",
      },
      Melatonin: { also: "Meloset", uses: "Sleep trouble", take: "An hour before bed." },
      Disulfiram: {
        also: "Esperal, Antabuse",
        strengths: "125, 200, 250, 500",
        uses: "Staying off alcohol: whoever drinks becomes very sick",
        take: "Only when you have had no alcohol for a day. Someone close should know that you take it.",
      },
    },
  },

  // Allergy and breathing
  allergyTablet: {
    name: "Allergy medicine (antihistamine)",
    uses: "Sneezing, hives, itching, insect bites",
    take: "Once a day, best in the evening.",
    effects: "sleepiness in some people, dry mouth, headache",
    warnings: ["Swollen face or trouble breathing: this tablet is too slow. Call 112."],
    medicines: {
      Ebastine: { also: "Ebast", strengths: "10, 20" },
      Rupatadine: { also: "Rupahist", strengths: "10, 20" },
      Cetirizine: { also: "Cetzine, Okacet, Alerid, Zyrtec", strengths: "5, 10, 20" },
      Levocetirizine: {
        also: "Levocet, Teczine, Xyzal, 1 AL, Okacet L, Levorid, Vozet, Levosiz, Lezyncet",
        strengths: "2.5, 5, 10",
      },
      Fexofenadine: {
        also: "Allegra, Fexova, Fexidine, Histafree, Altiva",
        strengths: "30, 60, 120, 180",
        take: "With water, not with fruit juice.",
      },
      Loratadine: { also: "Lorfast", strengths: "5, 10" },
      Desloratadine: { also: "Deslor", strengths: "2.5, 5, 10" },
      Bilastine: {
        also: "Bilaxten, Bilashine, Bilazest, Bilagra, Bilasure, Bilafav",
        strengths: "10, 20",
        take: "On an empty stomach, once a day.",
      },
    },
  },
  sleepyAllergyTablet: {
    name: "Allergy medicine that makes sleepy",
    uses: "Itching, cold, hives, travel sickness",
    take: "At bedtime, where possible.",
    effects: "sleepiness, dry mouth, blurred sight",
    warnings: [SMALL_CHILD, "Over 60? It can cause confusion and falls. Ask for another one."],
    medicines: {
      Chlorpheniramine: "Chlorphenamine, Cadistin, Piriton",
      Pheniramine: "Avil",
      Hydroxyzine: { also: "Atarax, Hicope", strengths: "10, 25, 50" },
      Promethazine: "Phenergan, Avomine",
      Diphenhydramine: "Benadryl",
    },
  },
  reliever: {
    name: "Reliever (opens the airways)",
    uses: "Asthma, COPD, wheezing",
    take: "Inhaler: breathe out, breathe in slowly while you press, hold for 10 seconds. A spacer helps everyone.",
    effects: "shaky hands, fast heartbeat",
    warnings: [
      "No relief, or too breathless to speak: call 112. Keep taking puffs through a spacer until help comes.",
      "Asthma? The reliever alone does not protect you. Ask for an inhaler with a steroid.",
    ],
    medicines: {
      Salbutamol: "Albuterol, Asthalin, Ventolin",
      Levosalbutamol: "Levalbuterol, Levolin",
      Terbutaline: "Bricanyl",
      Ipratropium: "Ipravent",
    },
  },
  preventer: {
    name: "Preventer inhaler or spray",
    uses: "Asthma, COPD",
    take: "Every day, also when you feel well. Rinse your mouth and spit after each use.",
    effects: "hoarse voice, white patches in the mouth",
    warnings: [NO_BREATH],
    medicines: {
      Tiotropium: { also: "Tiova, Tiate, Spiriva", uses: "COPD" },
      Budesonide: "Budecort, Pulmicort, Budenase, Rhinocort",
      Formoterol: { also: "Foradil", warnings: ["In asthma only together with a steroid."] },
      Salmeterol: { also: "Serobid", warnings: ["In asthma only together with a steroid."] },
      Fluticasone: {
        also: "Flohale, Flomist, Avamys, Furamist, Flixonase",
        uses: "Asthma, allergy of the nose",
      },
      Mometasone: { also: "Metaspray, Nasonex", uses: "Allergy of the nose" },
      Beclometasone: "Beclomethasone, Beclate",
    },
  },
  airwayTablet: {
    name: "Asthma tablet",
    uses: "Asthma, COPD",
    take: "At the same time each day. It does not stop an attack.",
    effects: "headache, nausea, fast heartbeat, poor sleep",
    warnings: [NO_BREATH],
    medicines: {
      Montelukast: {
        also: "Montair, Montek, Romilast, Telekast, Odimont, Singulair",
        strengths: "4, 5, 10",
        mostADay: 20,
        uses: "Asthma, allergy of the nose",
        take: "Once a day, in the evening. It does not stop an attack.",
        warnings: ["Bad dreams, anger or low mood, in children too: stop it and call your doctor."],
      },
      Theophylline: {
        also: "Etofylline, Deriphyllin, Unicontin",
        warnings: ["Vomiting, a racing heart or fits: the dose may be too high. Call 112."],
      },
      Doxofylline: { also: "Doxolin, Synasma", strengths: "200, 400, 650, 800" },
      Acebrophylline: { also: "AB Phylline", strengths: "100, 200" },
    },
  },
  coughMedicine: {
    name: "Cough medicine",
    uses: "Cough",
    take: "After food, with plenty of warm drinks. Use the measuring cup.",
    effects: "nausea, dizziness",
    warnings: [SMALL_CHILD, "Cough for more than 2 weeks, or blood in it: have a TB test. It is free."],
    medicines: {
      Dextromethorphan: { also: "Benadryl DR", uses: "Dry cough" },
      Ambroxol: "Mucolite, Ambrodil, Ambrolite",
      Bromhexine: "",
      Guaifenesin: "",
      Acetylcysteine: "Mucinac, Mucomix",
    },
  },
  noseMedicine: {
    name: "Medicine for a blocked nose",
    uses: "Cold, blocked nose",
    take: "For 3 to 5 days at most. After that it makes the nose more blocked.",
    effects: "dry nose, fast heartbeat, poor sleep",
    warnings: [SMALL_CHILD, "High blood pressure or heart disease? Ask your doctor first."],
    counter: true,
    medicines: {
      Phenylephrine: "",
      Pseudoephedrine: "Sudafed",
      Xylometazoline: "Otrivin, Otrinoz",
      Oxymetazoline: "Nasivion",
    },
  },
  saltWater: {
    name: "Salt-water drops",
    uses: "Blocked nose, also of babies",
    take: "Two drops into each nostril, before a feed and before sleep.",
    effects: "rare",
    counter: true,
    medicines: {
      "Salt-water nose drops":
        "Saline nasal drops, Saline drops, Nasoclear, Solspre, Nasomist, Nasivion S, Nasowash, NeilMed, Nasal saline, Saline nasal spray, Nasal wash, Sinus rinse",
    },
  },

  // Defence system, vitamins, herbs
  immuneMedicine: {
    name: "Medicine that calms the defence system",
    uses: "Arthritis, lupus, psoriasis, after a transplant",
    take: "Exactly as written. Keep every blood test date.",
    effects: "nausea, infections, hair loss",
    warnings: [WEAK_DEFENCE, "Ask before any vaccine: some are not for you now."],
    medicines: {
      Methotrexate: {
        also: "Folitrax, Imutrex, Methocip, MTX, Mext",
        strengths: "2.5, 5, 7.5, 10, 12.5, 15, 17.5, 20, 22.5, 25",
        uses: "Arthritis, psoriasis",
        take: "Always on the same day. TAKEN EVERY DAY IT CAN KILL. Take folic acid on another day, as written.",
        harmsBaby: true,
        warnings: ["Took it on two days in a row? Go to a hospital now, even if you feel well."],
        notDaily: "Once a week",
      },
      Azathioprine: { also: "Azoran, Imuran, Azimune", strengths: "25, 50, 75, 100, 125, 150" },
      Mercaptopurine: { also: "6 MP", uses: "Leukaemia, swollen bowel (colitis)", harmsBaby: true },
      Hydroxychloroquine: {
        also: "HCQ, HCQS, HQTOR, Plaquenil",
        strengths: "100, 200, 300, 400",
        take: "After food. Have your eyes checked when you start and later every year.",
        effects: "nausea, headache",
      },
      Sulfasalazine: {
        also: "Saaz, Salazopyrin, Sazo",
        strengths: "500, 1000, 1500",
        warnings: ["Never if a sulfa medicine gave you a rash."],
      },
      Mesalamine: { also: "Mesalazine, Mesacol, Pentasa, Asacol, Vegaz", uses: "Swollen bowel (colitis)" },
      Leflunomide: { also: "Lefno, Lefra", strengths: "10, 20, 100", uses: "Arthritis", harmsBaby: true },
      Mycophenolate: {
        also: "Cellcept, Mofilet, Mycept, Mofetyl, Renodapt, Myfortic",
        strengths: "180, 250, 360, 500, 720, 750, 1000, 1500",
        harmsBaby: true,
      },
      Tacrolimus: {
        also: "Pangraf, Prograf, Tacrograf",
        strengths: "0.25, 0.5, 0.75, 1, 1.5, 2, 2.5, 3, 3.5, 4, 4.5, 5",
        take: TRANSPLANT,
      },
      Ciclosporin: {
        also: "Cyclosporine, Cyclosporin, Sandimmun, Panimun",
        strengths: "25, 50, 75, 100, 125, 150, 175, 200",
        take: TRANSPLANT,
      },
    },
  },
  vitamin: {
    name: "Vitamin",
    uses: "Vitamin deficiency",
    take: "After food.",
    effects: "rare at the right dose",
    counter: true,
    medicines: {
      Calcitriol: {
        also: "Rocaltrol",
        strengths: "0.25, 0.5",
        uses: "Weak bones, kidney disease, low calcium",
        counter: false,
      },
      "Vitamin D3": {
        also: "Vitamin D, Vit D3, Vit D, D3 Drops, D3 Sachet, D3 Tablet, D3 Capsule, D3 400 IU, D3 800 IU, D3 1000 IU, D3 2000 IU, D3 60K, Cholecalciferol, Depura, Arbivit, Ultra D3, Calcirol, D Rise, Uprise D3, Arachitol, Tayo 60K, D3 Must, D Shine, D3 Shine, D Sol, Lumia 60K, D3 400, D3 800",
        uses: "Low vitamin D, weak bones",
        take: "With a meal or milk. Packs of 60,000 units are for ONCE A WEEK, for as many weeks as written, never daily.",
        warnings: ["Thirst, vomiting or confusion: it may be too much. See a doctor."],
      },
      "Folic acid": { also: "Folate, Folvite, Folinal", uses: "Pregnancy, anaemia, with methotrexate" },
      "Vitamin B12": {
        also: "Vit B12, Methylcobalamin, Mecobalamin, Cyanocobalamin, Nurokind, Mecobal, Methycobal, Meconerv",
        uses: "Low B12, vegetarian food, long use of metformin",
      },
      "Vitamin B complex":
        "B complex, B. Complex, Vit B complex, Pyridoxine, Vitamin B6, Becosules, Polybion, Neurobion, Cobadex, BCT, Becozinc, Beplex, Optineuron, Benadon, Thiamine, Thiamin, Vitamin B1, Benalgis",
      "Vitamin A": {
        also: "Retinol, Aquasol A, Vit A",
        harmsBaby: true,
        warnings: ["Too much harms the liver. Never beside acne capsules."],
      },
      "Vitamin C": "Ascorbic acid, Limcee, Celin, Vit C",
      "Vitamin E": "Tocopherol, Evion, Vit E",
      Multivitamin:
        "Multivitamins, Revital, Supradyn, Zincovit, Becadexamin, A to Z, Bevon, Pregnacare, Trimacare, Surbex, Maxirich, Neogadine, Riconia",
      "Omega 3": "Fish oil, Cod liver oil, DHA, Maxepa, Seven Seas",
    },
  },
  mineral: {
    name: "Mineral supplement",
    uses: "Mineral deficiency",
    take: "After food. Keep 4 hours between it and thyroid tablets, and take antibiotics 2 hours before it.",
    effects: "constipation, stomach upset",
    counter: true,
    medicines: {
      Calcium: { also: "Calcium carbonate, Calcium citrate", uses: "Weak bones, pregnancy, low calcium" },
      Iron: {
        also: "Ferrous sulphate, Ferrous sulfate, Ferrous ascorbate, Ferrous fumarate, Ferric carboxymaltose, FCM, Iron drops, Iron syrup",
        uses: "Weak blood (anaemia), pregnancy",
        take: "On an empty stomach with lemon water, or after food if it upsets you. No tea, coffee or milk for 2 hours.",
        effects: "dark stools: harmless, unless they stick like tar",
        warnings: ["Lock it away from children: a few tablets can kill a small child."],
      },
      Zinc: {
        also: "Zinc sulphate, Zinc sulfate, Zinconia, Z&D, Zinc syrup, Zinc tablet",
        uses: "Loose motions in children",
        take: "For 14 days with ORS, also when the loose motions have stopped.",
      },
      "Citrate syrup": {
        also: "Disodium hydrogen citrate, Cital, Alkasol, Citralka, Alkacitral, Oricitral, Alkacip",
        uses: "Burning urine, beside the treatment of its cause",
        take: "In a glass of water, after food.",
      },
      "Sodium bicarbonate": {
        also: "Sodamint, Nodosis, Sobisis",
        uses: "Acid blood in kidney disease",
        counter: false,
      },
      Sevelamer: {
        also: "Renvela, Sevcar, Foseal",
        strengths: "400, 800, 1600",
        uses: "Too much phosphorus in kidney disease",
        take: "In the middle of each meal, swallowed whole.",
        counter: false,
      },
      Magnesium: "Magnesium oxide, Magnesium glycinate",
      Potassium: {
        also: "Potassium chloride, Potassium citrate, Potklor, KCl, Potrate, Kesol",
        uses: "Low potassium, kidney stones",
        take: "After food, with plenty of water, exactly as written. Never more.",
        warnings: ["Weak muscles or a strange heartbeat: call 112."],
        counter: false,
      },
    },
  },
  herbal: {
    name: "Herbal medicine",
    uses: "Traditional treatment. How well it works is not well tested",
    take: "Only beside the medicines from your doctor, never in their place.",
    effects: "stomach upset",
    warnings: ["Tell your doctor that you take it. Stop it 2 weeks before an operation.", LIVER],
    counter: true,
    medicines: {
      Ashwagandha: { also: "Withania", harmsBaby: true, warnings: [HERB_LIVER] },
      Giloy: { also: "Guduchi, Tinospora", warnings: [HERB_LIVER] },
      "Turmeric capsules": "Curcumin, Turmeric",
      "Garlic capsules": "Garlic pearls, Lasuna",
      Ginkgo: "Ginkgo biloba",
      "St. John's wort": "St John's wort, St Johns wort, Hypericum",
      Liquorice: "Licorice, Mulethi, Yashtimadhu",
      "Bitter gourd": "Karela, Karela juice",
      "Herbs for more milk": "Lactare, Galact, Lactonic, Shatavari",
      "Gripe water": {
        also: "Woodwards, Bonnisan",
        uses: "Babies with gas. No baby needs it",
        take: "Under six months give nothing but breast milk.",
      },
    },
  },

  // Men, bladder, skin, eyes
  prostate: {
    name: "Prostate medicine",
    uses: "Weak flow or frequent urine in older men",
    take: "At the same time each day, best after the evening meal.",
    effects: "dizziness when you stand up, less semen",
    warnings: ["No urine at all, with pain: go to a hospital.", "Eye operation ahead? Tell the surgeon."],
    medicines: {
      Tamsulosin: { also: "Urimax, Veltam, Contiflo, Dynapres, Tamflo", strengths: "0.4, 0.8" },
      Silodosin: { also: "Silodal, Rapilif, Silofast", strengths: "4, 8" },
      Alfuzosin: { also: "Alfoo, Alfusin, Flotral, Xatral", strengths: "10" },
    },
  },
  prostateShrinker: {
    name: "Prostate medicine that blocks a hormone",
    uses: "Large prostate, hair loss in men",
    take: "Once a day, for months, as written.",
    effects: "less interest in sex, sore breasts",
    harmsBaby: true,
    warnings: ["Women who are or may be pregnant must not touch broken tablets or capsules."],
    medicines: {
      Finasteride: { also: "Finast, Fincar, Finpecia", strengths: "1, 5" },
      Dutasteride: { also: "Dutas", strengths: "0.5" },
    },
  },
  bladderMedicine: {
    name: "Bladder medicine",
    uses: "Sudden or frequent need to pass urine",
    take: "At the same time each day.",
    effects: "dry mouth, constipation, blurred sight",
    warnings: ["No urine at all, with pain: go to a hospital."],
    medicines: {
      Oxybutynin: { also: "Tropan, Oxyspas", strengths: "2.5, 5, 10" },
      Solifenacin: { also: "Soliten, Solicept, Soliact, Bispec, Vesicare", strengths: "5, 10" },
      Tolterodine: { also: "Roliten, Detrusitol, Terol LA", strengths: "1, 2, 4" },
      Flavoxate: {
        also: "Urispas, Flavospas",
        strengths: "200, 400",
        uses: "Burning and cramps when you pass urine",
      },
      Mirabegron: { also: "Mirago, Betmiga", strengths: "25, 50", effects: "higher blood pressure" },
    },
  },
  erection: {
    name: "Medicine for erections",
    uses: "Erection problems, high pressure in the lungs",
    take: "As written, not more than once a day for erections.",
    effects: "headache, warm face, blocked nose, blurred or blue sight",
    warnings: [
      "Never with nitrates for the heart, such as Sorbitrate: blood pressure can crash.",
      "Chest pain after a dose: call 112 and say that you took it.",
      "An erection longer than 4 hours: go to a hospital.",
    ],
    medicines: {
      Sildenafil: { also: "Viagra, Manforce, Penegra, Caverta, Suhagra", strengths: "20, 25, 50, 100" },
      Tadalafil: { also: "Megalis, Tadacip, Cialis, Modula", strengths: "2.5, 5, 10, 20, 40" },
    },
  },
  skinMedicine: {
    name: "Skin medicine",
    uses: "Skin infection, itching",
    take: "On clean, dry skin, in a thin layer. Wash your hands after it.",
    effects: "burning, redness, dry skin",
    warnings: ["Only on the skin. Keep it out of eyes and mouth."],
    medicines: {
      "Silver sulfadiazine": { also: "Silver sulphadiazine, Silverex, Burnheal", uses: "Burns" },
      Framycetin: { also: "Soframycin", uses: "Infected cuts, boils" },
      "Clindamycin gel": { also: "Clindac A", uses: "Acne" },
      "Diclofenac gel": {
        also: "Diclofenac diethylamine, Volini, Omnigel, Voveran Emulgel, Diclo gel, Voveran gel",
        uses: "Sprains, back pain, sore joints",
        counter: true,
      },
      Ketoconazole: {
        also: "Nizral, Ketomac, KZ soap, KZ cream, KZ shampoo, Ketostar, Phytoral",
        uses: "Dandruff, fungus of the skin",
      },
      Clotrimazole: { also: "Candid, Canesten", uses: SKIN_FUNGUS, counter: true },
      Luliconazole: { also: "Lulifin, Luliz, Lulican", uses: SKIN_FUNGUS },
      Adapalene: { also: "Adaferin, Deriva", uses: "Acne", take: ACNE_GEL, harmsBaby: true },
      Tretinoin: { also: "Retino A, Supatret", uses: "Acne", take: ACNE_GEL, harmsBaby: true },
      "Benzoyl peroxide": { also: "Benzac AC, Persol AC", uses: "Acne", counter: true },
      Mupirocin: { also: "T Bact, Mupiderm, Bactroban", uses: "Infected cuts, boils" },
      "Fusidic acid": { also: "Fucidin, Fusiderm, Fusigen", uses: "Infected cuts, boils" },
      Minoxidil: { also: "Mintop, Tugain", uses: "Hair loss", counter: true },
      Permethrin: {
        also: "Permite, Perlice, Scabigon",
        uses: "Scabies",
        take: "From the neck down at night, wash off in the morning, repeat after a week. Treat the whole family on one day.",
      },
      "Povidone iodine": { also: "Betadine, Wokadine", uses: "Cuts, grazes", counter: true },
      Calamine: { also: "Lacto Calamine, Caladryl, Calosoft", counter: true },
      "Steroid cream": {
        also: "Clobetasol, Betamethasone valerate, Tenovate, Lobate, Panderm, Fourderm, Betnovate, Quadriderm, Halobetasol, Elocon, Momate, Flutivate, Halovate, Eumosone, Cosvate, Dermovate, Desowen, Propysalic, Daivobet",
        uses: "Eczema, psoriasis, strong itching",
        take: "In a thin layer, only where and as long as the doctor says. Not on the face, unless the doctor says so.",
        effects: "thin skin, stretch marks, pimples",
        warnings: [
          "Never on ringworm or other fungus: it spreads and becomes hard to treat. It is no fairness cream.",
        ],
      },
    },
  },
  acneCapsule: {
    name: "Acne capsule (retinoid)",
    uses: "Severe acne",
    take: "With a meal. Keep every blood test date.",
    effects: "very dry lips and skin, nosebleeds, low mood",
    harmsBaby: true,
    warnings: [
      "Women need a pregnancy test first, and safe birth control until a month after the last capsule.",
      "Low mood or thoughts of harming yourself: stop it and call Tele-MANAS 14416. In danger: 112.",
    ],
    medicines: {
      Isotretinoin: { also: "Sotret, Isotroin, Accufine, Tretiva, Acutret", strengths: "5, 10, 20, 30, 40" },
    },
  },
  eyeDrops: {
    name: "Eye drops",
    uses: "Raised eye pressure (glaucoma)",
    take: "One drop, then close the eye for a minute. Never stop it by yourself: you do not feel the pressure.",
    effects: "burning, red eyes, blurred sight for a while",
    warnings: ["Strong eye pain or sudden loss of sight: go to an eye hospital now."],
    storage: "Throw the bottle away 4 weeks after opening.",
    medicines: {
      Timolol: { also: "Glucomol, Iotim, Brimolol, Combigan, Ganfort", warnings: ["Never with asthma."] },
      Latanoprost: "Xalatan",
      Bimatoprost: "Lumigan, Careprost",
      Travoprost: "Travatan",
      "Antibiotic eye drops": {
        also: "Moxifloxacin eye drops, Ciprofloxacin eye drops, Ofloxacin eye drops, Ciplox eye drops, Moxicip eye drops, Tobramycin, Vigamox, Milflox, Toba, Tobrex, Zigat, Zymar, Gatifloxacin",
        uses: "Red, sticky eyes",
        take: "As often as written, with clean hands. Do not touch the eye with the bottle. Use your own towel.",
      },
      "Eye drops for dry eyes": {
        also: "Carboxymethylcellulose, Refresh Tears, Tear drops, Systane, Refresh Liquigel, Tear Plus, Tears Plus, Ecotears, Genteal, Lubrex, Add Tears, Optive, Just Tears",
        uses: "Dry, burning eyes",
        counter: true,
      },
    },
  },
} as const satisfies Record<string, MedicineClass>;

export type ClassId = keyof typeof MEDICINE_CLASSES;

/**
 * Every generic name in the table, as one union. The mapped type first makes the names of each
 * class by itself, and the `[ClassId]` at the end gathers them. A shorter `keyof` over the
 * medicines of all classes at once would not do: for a union of objects it gives only the keys
 * that all of them share, and here they share none. Other names and brands are not in it, since
 * they stand inside the `also` strings: "Vitamin D3" is a `MedicineName`, "Cholecalciferol" is
 * not.
 */
export type MedicineName = { [Id in ClassId]: keyof (typeof MEDICINE_CLASSES)[Id]["medicines"] }[ClassId];

/**
 * A row of the table made to stand alone: it knows its name and its class. The facts of the class
 * are not copied into it, so `uses`, `take`, `effects` and the rest may be undefined even though
 * the class has them. Code that shows them goes through `factsOf`, or falls back by itself as
 * `profileOf` does with `medicine.uses ?? kinds[at]!.uses`. Reading `warnings` or `harmsBaby`
 * straight from here misses what the class says: Warfarin has neither in its row, and its class
 * has both.
 */
export interface Medicine extends MedicineRow {
  /**
   * The key of the medicine in the table, and what tells it from all others. `between` compares
   * names to find the same medicine in two packets, `allergyTo` compares them too, and the effects
   * of a pair are remembered under both names, so two medicines with one name would be taken for
   * each other. What stands in brackets is cut off in sentences about interactions: "Paracetamol
   * (Acetaminophen)" becomes "Paracetamol". The card shows the whole name. It is typed as any
   * string, so the compiler does not compare it with `MedicineName`.
   */
  name: string;
  /**
   * The key of its class in the table, and more than a way to look up the facts. For an allergy
   * one class counts as one kind: somebody allergic to Amoxicillin is warned of Ampicillin, since
   * both are of the class penicillin. `effectOf` also compares it to say that two of a kind are
   * usually one too many, for the classes listed in `ONE_IS_ENOUGH`. Moving a medicine to another
   * class for the sake of its texts therefore also changes whom it is forbidden to and what it is
   * said to double.
   */
  class: ClassId;
  /**
   * The other names in one string, parted by a comma and a space, not a list. A row may leave it
   * out, but here it is always there, so readers need no check for undefined: Azilsartan, whose
   * row has only strengths, gets an empty string. Whoever splits it has to expect that empty
   * string, which yields one empty name and not none. The generic name itself is not repeated in
   * it as a rule, so a search by name has to look at `name` as well.
   */
  also: string;
}

/**
 * The table as one flat list, in the order of the table, built once when the module loads. The
 * order of the spreads matters: `also` starts empty, the row may fill it, and name and class come
 * last so that nothing in a row can change them. Morphine, whose row is only a string, becomes an
 * entry with that string as `also`, the name "Morphine" and the class "opioid". The type argument
 * lets each row be read as a string or a `MedicineRow`; the cast is needed because
 * `Object.entries` gives its keys as plain strings.
 */
export const MEDICINES: readonly Medicine[] = Object.entries<MedicineClass>(MEDICINE_CLASSES).flatMap(
  ([id, { medicines }]) =>
    Object.entries(medicines).map(([name, row]) => ({
      also: "",
      ...(typeof row === "string" ? { also: row } : row),
      name,
      class: id as ClassId,
    })),
);
