/**
 * Holds the fixed texts about operations and symptoms: a list of procedures, longer texts for some
 * of them, a list of symptom topics and a few example surgeons. A procedure's id links the first
 * two: surgeryDetail looks it up in SURGERY_DETAILS and falls back to DEFAULT_SURGERY_DETAIL, so a
 * caller gets a full set of fields for an unknown id or none. Topics and surgeons take no part in
 * that lookup. The tables are built once, when the module loads, and readonly is checked by the
 * compiler only, so importers share the same unfrozen objects.
 */
export interface ElectiveProcedure {
  id: string;
  name: string;
  icon: string;
  category: string;
  specialist: string;
}

/**
 * Rows are read by position, and all five places are strings, so the compiler refuses a missing
 * value but not two that are swapped. The specialist cannot be worked out from the category:
 * "spinal-surgery" is Orthopedics like "acl-tear", yet names a Spine Surgeon. An id that also has
 * an entry in SURGERY_DETAILS must change in both places, or the procedure silently gets the
 * default text.
 */
const procedures: [id: string, name: string, icon: string, category: string, specialist: string][] = [
  ["piles", "Piles", "🩹", "Proctology", "Proctologist"],
  ["fissure", "Fissure", "💢", "Proctology", "Proctologist"],
  ["fistula", "Fistula", "🔴", "Proctology", "Proctologist"],
  ["kidney-stones", "Kidney Stones", "💎", "Urology", "Urologist"],
  ["circumcision", "Circumcision", "✂️", "Urology", "Urologist"],
  ["hydrocele", "Hydrocele", "💧", "Urology", "Urologist"],
  ["ovarian-cyst", "Ovarian Cyst", "🔵", "Gynecology", "Gynecologist"],
  ["fibroids", "Fibroids", "⭕", "Gynecology", "Gynecologist"],
  ["hysteroscopy", "Hysteroscopy", "🔬", "Gynecology", "Gynecologist"],
  ["uterus-removal", "Uterus Removal", "🏥", "Gynecology", "Gynecologist"],
  ["hernia", "Hernia", "🩺", "General Surgery", "General Surgeon"],
  ["gallstones", "Gallstones", "🪨", "General Surgery", "General Surgeon"],
  ["appendicitis", "Appendicitis", "⚠️", "General Surgery", "General Surgeon"],
  ["lipoma", "Lipoma", "🫧", "General Surgery", "General Surgeon"],
  ["liposuction", "Liposuction", "✨", "Cosmetic Surgery", "Plastic Surgeon"],
  ["gynecomastia", "Gynecomastia", "👤", "Cosmetic Surgery", "Plastic Surgeon"],
  ["breast-lump", "Breast Lump", "🔍", "Cosmetic Surgery", "Plastic Surgeon"],
  ["weight-loss", "Weight Loss Surgery", "⚖️", "Bariatric Surgery", "Bariatric Surgeon"],
  ["acl-tear", "ACL Tear", "🦵", "Orthopedics", "Orthopedic Surgeon"],
  ["knee-replacement", "Knee Replacement", "🦿", "Orthopedics", "Orthopedic Surgeon"],
  ["hip-replacement", "Hip Replacement", "🦴", "Orthopedics", "Orthopedic Surgeon"],
  ["spinal-surgery", "Spinal Surgery", "🔧", "Orthopedics", "Spine Surgeon"],
  ["septoplasty", "Septoplasty", "👃", "ENT", "ENT Specialist"],
  ["sinus", "Sinus", "🤧", "ENT", "ENT Specialist"],
  ["cataract", "Cataract", "👁️", "Ophthalmology", "Ophthalmologist"],
  ["varicose-veins", "Varicose Veins", "🩸", "Vascular Surgery", "Vascular Surgeon"],
];

/**
 * Gives each place in a row its name and keeps the order of the rows, so the first becomes id
 * "piles", name "Piles", specialist "Proctologist".
 */
export const PROCEDURES: readonly ElectiveProcedure[] = procedures.map(
  ([id, name, icon, category, specialist]) => ({ id, name, icon, category, specialist }),
);

/**
 * Leads from a complaint to a field of medicine, not to one operation. No topic shares an id with
 * a procedure, so surgeryDetail would answer a topic's id with the default.
 */
export interface SymptomTopic {
  /**
   * Cannot be made from the name: "painful-urination" belongs to "Pain while Urinating".
   */
  id: string;
  /** The symptom checker recognises a topic by this name. */
  name: string;
  /**
   * The emoji itself, ready to be shown as text, not a key into an icon set.
   */
  iconName: string;
  /**
   * Not the same set of words as a procedure's category: "Vascular" here is "Vascular Surgery"
   * there, and "Cardiology" has no procedure at all. Comparing the two for equality finds only
   * some pairs.
   */
  category: string;
}

/**
 * Rewording a name, say "Pain in Chest" to "Chest Pain", is more than a change of label, because
 * the name is also what gets recognised.
 */
export const SYMPTOM_TOPICS: readonly SymptomTopic[] = [
  { id: "pain-anal", name: "Pain in Anal Region", iconName: "🪑", category: "Proctology" },
  { id: "irregular-periods", name: "Irregular Periods", iconName: "🗓️", category: "Gynecology" },
  { id: "hair-loss", name: "Loss of Hair", iconName: "💇", category: "Dermatology" },
  { id: "blurry-vision", name: "Blurry Vision", iconName: "👓", category: "Ophthalmology" },
  { id: "chest-pain", name: "Pain in Chest", iconName: "🫀", category: "Cardiology" },
  { id: "painful-urination", name: "Pain while Urinating", iconName: "🚽", category: "Urology" },
  { id: "genital-pain", name: "Pain in Genitals", iconName: "🩲", category: "Urology" },
  { id: "headache", name: "Headache", iconName: "🤕", category: "Neurology" },
  { id: "high-fever", name: "High Fever", iconName: "🌡️", category: "General" },
  { id: "hypertension", name: "Hypertension", iconName: "🩺", category: "Cardiology" },
  { id: "enlarged-veins", name: "Enlarged Veins", iconName: "🦵", category: "Vascular" },
  { id: "uterus-pain", name: "Pain in Uterus", iconName: "🌸", category: "Gynecology" },
];

/**
 * Times and prices are ready-made phrases for reading, not values to calculate with, since the
 * default fills the same fields with words such as "Varies".
 */
export interface SurgeryDetail {
  description: string;
  duration: string;
  recovery: string;
  hospitalStay: string;
  /**
   * Rupees with Indian grouping, so "₹1,50,000" is 150,000. Reading it with amountIn would give
   * just the lower end, 35000 for "₹35,000 - ₹65,000", and null for "Consultation required".
   */
  priceRange: string;
  benefits: readonly string[];
  /**
   * May be empty, as it is in the default, so a heading above the questions needs a check first.
   */
  faq: readonly { q: string; a: string }[];
}

/**
 * Keys are ids from the procedures list, spelled exactly alike; 7 of the 26 have an entry. The
 * Record type promises a value for every string, but a direct lookup of "fistula" yields undefined
 * at run time, which is why surgeryDetail checks first.
 */
export const SURGERY_DETAILS: Readonly<Record<string, SurgeryDetail>> = {
  piles: {
    description:
      "Piles are swollen veins in and around the back passage that can bleed, itch or hang out. When food, water and creams are not enough, a laser shrinks them from inside, with less bleeding than cutting.",
    duration: "30-45 minutes",
    recovery: "2-3 days",
    hospitalStay: "Day care / Same day discharge",
    priceRange: "₹35,000 - ₹65,000",
    benefits: ["Painless procedure", "No cuts/stitches", "Quick recovery", "Minimal bleeding"],
    faq: [
      {
        q: "Does the operation hurt?",
        a: "You feel nothing while it is done, but expect soreness for one to two weeks, most of all when you pass stool.",
      },
      {
        q: "When can I go back to work?",
        a: "Desk work is often possible after 2 to 3 days, and heavy work only when your surgeon allows it, often after two weeks.",
      },
    ],
  },
  fissure: {
    description:
      "A fissure is a small tear at the edge of the back passage that hurts sharply when you pass stool. If it has not healed after weeks of fibre, warm baths and ointment, laser treatment can help it close with only a small wound.",
    duration: "20-30 minutes",
    recovery: "1-2 days",
    hospitalStay: "Day care",
    priceRange: "₹30,000 - ₹50,000",
    benefits: ["Minimal pain", "Quick healing", "No recurrence", "Same day discharge"],
    faq: [
      {
        q: "What causes a fissure?",
        a: "Most come from passing hard stool, some from long diarrhoea or childbirth, and a new one can form after treatment if the stool gets hard again.",
      },
    ],
  },
  hernia: {
    description:
      "In a hernia, part of the bowel or fat pushes out through a weak spot in the belly wall, and the surgeon puts it back and covers the spot with a mesh, through one cut or by keyhole.",
    duration: "45-60 minutes",
    recovery: "1-2 weeks",
    hospitalStay: "1-2 days",
    priceRange: "₹55,000 - ₹1,00,000",
    benefits: ["Laparoscopic option", "Smaller incisions", "Faster recovery", "Less post-op pain"],
    faq: [
      {
        q: "Can a hernia heal without an operation?",
        a: "No, not in adults, but your doctor may only watch a small one that does not hurt, and a hard, painful lump that will not go back in needs a hospital at once.",
      },
    ],
  },
  gallstones: {
    description:
      "When stones in the gallbladder cause pain or infection, the surgeon takes out the whole gallbladder through four small cuts, helped by a thin camera.",
    duration: "45-90 minutes",
    recovery: "1-2 weeks",
    hospitalStay: "1-2 days",
    priceRange: "₹60,000 - ₹1,20,000",
    benefits: ["Keyhole surgery", "4 small incisions", "Faster recovery", "Less scarring"],
    faq: [
      {
        q: "Can I live normally without a gallbladder?",
        a: "Yes, the liver still makes the bile that you need, though fatty food can give some people loose stools for a few weeks.",
      },
    ],
  },
  "kidney-stones": {
    description:
      "Depending on its size and place, a stone is broken by shock waves from outside, by a laser on a thin tube through the urine passage, or taken out through a small cut in the back.",
    duration: "30-90 minutes",
    recovery: "3-7 days",
    hospitalStay: "1-2 days",
    priceRange: "₹45,000 - ₹1,00,000",
    benefits: ["Minimally invasive", "High success rate", "Quick recovery", "Multiple treatment options"],
    faq: [
      {
        q: "How are kidney stones removed?",
        a: "Many small stones pass by themselves with water and pain relief, and the others are broken by shock waves or laser or taken out by keyhole, sometimes in more than one sitting.",
      },
    ],
  },
  cataract: {
    description:
      "A cataract is a clouded lens in the eye, and the surgeon takes it out through a tiny cut and puts in a clear artificial lens.",
    duration: "15-30 minutes",
    recovery: "1-2 days",
    hospitalStay: "Day care",
    priceRange: "₹25,000 - ₹1,00,000",
    benefits: ["Painless procedure", "Quick vision recovery", "Premium lens options", "Same day discharge"],
    faq: [
      {
        q: "When should I have the operation?",
        a: "Have it when poor sight gets in the way of reading, walking safely, work or driving, for you need not wait until the cataract is ripe.",
      },
    ],
  },
  "knee-replacement": {
    description:
      "The surgeon replaces the worn surfaces of the knee, all of them or only one side, with implants of metal and plastic.",
    duration: "1-2 hours",
    recovery: "6-12 weeks",
    hospitalStay: "3-5 days",
    priceRange: "₹1,50,000 - ₹4,00,000",
    benefits: ["Pain relief", "Improved mobility", "Long-lasting results", "Better quality of life"],
    faq: [
      {
        q: "How long does the new knee last?",
        a: "Most last 15 to 20 years or more, but a few need a second operation earlier because of infection or loosening.",
      },
    ],
  },
};

/**
 * Has to hold for whatever procedure lacks its own entry, so it names no times or prices. Each
 * fallback returns this same object, and a caller that changed a field would change it for all
 * later ones.
 */
export const DEFAULT_SURGERY_DETAIL: SurgeryDetail = {
  description:
    "Ask the specialist whether this procedure is right for you, and go to a hospital at once if you have strong pain, heavy bleeding or high fever.",
  duration: "Varies",
  recovery: "Depends on procedure",
  hospitalStay: "Depends on procedure",
  priceRange: "Consultation required",
  benefits: ["Expert surgeons", "Modern facilities", "Post-op care", "Insurance support"],
  faq: [],
};

/**
 * Undefined and the empty string go straight to the default. The own-key check matters because a
 * plain object also inherits names: "constructor" would otherwise return a function instead of a
 * detail. It does not narrow the type of the lookup, hence the exclamation mark. "hernia" gets its
 * own text, while "fistula" and "Hernia" with a capital get the default.
 */
export const surgeryDetail = (id: string | undefined): SurgeryDetail =>
  id && Object.hasOwn(SURGERY_DETAILS, id) ? SURGERY_DETAILS[id]! : DEFAULT_SURGERY_DETAIL;

/**
 * There is no id, so a list needs another key: the six names differ, while the city does not, with
 * Delhi there three times.
 */
export interface SampleSurgeon {
  /**
   * Already begins with "Dr.", so a title put before it would appear twice.
   */
  name: string;
  hospitalName: string;
  city: string;
}

/** Shown, marked as examples, when the list cannot be loaded. */
export const SAMPLE_SURGEONS: readonly SampleSurgeon[] = [
  { name: "Dr. Anirudh Tamhane", hospitalName: "Amaltara Hospital", city: "Delhi" },
  { name: "Dr. Revati Kelshikar", hospitalName: "Konkanika Hospital", city: "Mumbai" },
  { name: "Dr. Harjas Dhindsa", hospitalName: "Aravalika Hospital", city: "Gurgaon" },
  { name: "Dr. Nafisa Quadri", hospitalName: "Kesarvan Hospital", city: "Delhi" },
  { name: "Dr. Subroto Lahiri", hospitalName: "Meghavan Hospital", city: "Delhi" },
  { name: "Dr. Yamuna Hegde", hospitalName: "Sampigevan Hospital", city: "Bangalore" },
];

/**
 * Equal to the first sample's hospital but written out again, so a change to one does not reach
 * the other.
 */
export const EXAMPLE_HOSPITAL = "Amaltara Hospital";
