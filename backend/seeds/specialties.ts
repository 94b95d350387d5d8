/**
 * Lists medical specialties as plain data: what the doctors are called, what a visit costs, and
 * the beginnings of words by which a need or a doctor can be matched to a row. The order carries
 * meaning, because COMMON counts off the first nine rows, General to Ophthalmology. A title
 * belongs to one row, but a department may not: Orthopedics stands for the Orthopedic Surgeon and,
 * eleven rows later, for the Spine Surgeon. Where exactly one row is needed, go by the title.
 * Words are for what people type and keys for records of doctors and clinics, so a new term may
 * belong in just one of them.
 */
export interface Specialty {
  /** The name of the field, as on the chips of the doctor search. */
  department: string;
  /** What its doctors are called, as in the list of operations. */
  title: string;
  /** Another name that screens use for them. */
  otherTitle?: string;
  /**
   * One text, not a list: a split at ", " would cut "MBBS, MS (Ear, Nose and Throat)" inside the
   * brackets. Keys are meant for qualifications too, so the spelling counts: "ortho" fits both
   * Orthopedics and Orthopaedics, while "pediatr" fits the department Pediatrics but not the
   * "Paediatrics" in that row's qualification.
   */
  qualification: string;
  /** Rupees for a visit, before what the doctor's years add. */
  fee: number;
  /** Rupees for a video visit, the same with every doctor. */
  videoFee: number;
  /**
   * Either true or left out in the rows below, so a missing value means no surgeon. It goes with
   * an MS in the qualification; the rows without it have an MD. The department's name does not
   * tell: ENT and Ophthalmology carry the flag, Gastroenterology does not.
   */
  surgeon?: boolean;
  /**
   * Four skills in one text, parted by ", ", the form that listOf in table.ts takes apart. A skill
   * must therefore have no comma of its own. The same skill may stand in two rows, as "High blood
   * pressure" does under General and Cardiology, so it does not point to one specialty.
   */
  skills: string;
  /** How people begin the words in which they say what they need. */
  words: string;
  /** How words begin in the names, departments and qualifications of such doctors and clinics. */
  keys: readonly string[];
}

/** How many of the specialties, the first ones, have a chip of their own in the doctor search. */
export const COMMON = 9;

/**
 * Rows overlap, so a lookup has to expect more than one hit. "General Surgery" begins with the key
 * "general" of the first row and also with "general surg" of the tenth, where the longer key is
 * the more exact one. In the same way "gynecomastia" begins with "gyne" from Gynecology and is a
 * full entry under Cosmetic Surgery. A beginning catches several forms: "diabet" covers diabetes
 * and diabetic. Add a new row after the ninth, or one of the first nine slips out of the range of
 * COMMON. In every row a video visit costs less than a visit, for instance 199 against 400.
 */
export const specialties: readonly Specialty[] = [
  {
    department: "General",
    title: "General Physician",
    otherTitle: "General Medicine",
    qualification: "MBBS, MD (General Medicine)",
    fee: 400,
    videoFee: 199,
    skills: "Fever and infections, Diabetes, High blood pressure, Health check-ups",
    words:
      "general, physician, fever, cold, cough, flu, sugar, diabet, weakness, tired, family, bukhar, khansi, sardi, kamzor",
    keys: ["general", "family"],
  },
  {
    department: "Cardiology",
    title: "Cardiologist",
    qualification: "MBBS, MD, DM (Cardiology)",
    fee: 900,
    videoFee: 499,
    skills: "Heart failure, Angiography, High blood pressure, Irregular heartbeat",
    words: "heart, cardi, chest, palpitation, pressure, bp, cholesterol, dil, seene, chhati, dhadkan",
    keys: ["cardi", "heart"],
  },
  {
    department: "Neurology",
    title: "Neurologist",
    qualification: "MBBS, MD, DM (Neurology)",
    fee: 900,
    videoFee: 499,
    skills: "Headache and migraine, Epilepsy, Stroke care, Parkinson's disease",
    words:
      "neuro, brain, nerve, headache, migraine, stroke, epilep, seizure, numb, memory, parkinson, sar, sir, dimag, lakwa, mirgi",
    keys: ["neuro", "brain"],
  },
  {
    department: "Orthopedics",
    title: "Orthopedic Surgeon",
    otherTitle: "Bone and Joint Specialist",
    qualification: "MBBS, MS (Orthopaedics)",
    fee: 700,
    videoFee: 399,
    surgeon: true,
    skills: "Knee replacement, Hip replacement, Ligament repair, Fractures",
    words:
      "ortho, bone, joint, knee, hip, hips, shoulder, fracture, ligament, arthritis, sprain, haddi, ghutn, jodo",
    keys: ["ortho", "bone", "joint"],
  },
  {
    department: "Pediatrics",
    title: "Pediatrician",
    qualification: "MBBS, MD (Paediatrics)",
    fee: 500,
    videoFee: 249,
    skills: "Newborn care, Vaccination, Growth and nutrition, Childhood asthma",
    words:
      "pedia, paed, pead, child, kid, kids, baby, babies, newborn, vaccin, bache, bacho, bacche, baccho, bachche, bachcho, shishu",
    keys: ["pediatr", "child"],
  },
  {
    department: "Dermatology",
    title: "Dermatologist",
    otherTitle: "Skin Specialist",
    qualification: "MBBS, MD (Dermatology)",
    fee: 600,
    videoFee: 349,
    skills: "Acne, Eczema and psoriasis, Hair loss, Fungal infections",
    words: "dermat, skin, hair, nail, rash, itch, acne, pimple, eczema, twacha, chamdi, khujli",
    keys: ["dermat", "skin"],
  },
  {
    department: "Gynecology",
    title: "Gynecologist",
    qualification: "MBBS, MS (Obstetrics and Gynaecology)",
    fee: 700,
    videoFee: 399,
    surgeon: true,
    skills: "Pregnancy care, Fibroids and cysts, Keyhole surgery, Irregular periods",
    words:
      "gyne, gyna, gyno, women, pregnan, period, menstr, uter, ovar, pcos, menopause, obstetric, mahila, aurat, aurt, stri, stree, mahwari, mahavari, garbh",
    keys: ["gynec", "women"],
  },
  {
    department: "ENT",
    title: "ENT Specialist",
    qualification: "MBBS, MS (Ear, Nose and Throat)",
    fee: 600,
    videoFee: 299,
    surgeon: true,
    skills: "Sinus surgery, Septoplasty, Tonsils, Hearing loss",
    words: "ent, ear, ears, nose, throat, sinus, tonsil, hearing, snor, voice, kaan, kan, naak, nak, gale",
    keys: ["throat"],
  },
  {
    department: "Ophthalmology",
    title: "Ophthalmologist",
    otherTitle: "Eye Specialist",
    qualification: "MBBS, MS (Ophthalmology)",
    fee: 500,
    videoFee: 299,
    surgeon: true,
    skills: "Cataract surgery, Glaucoma, Diabetic eye disease, Glasses and lenses",
    words:
      "ophthal, eye, eyes, vision, sight, cataract, glaucoma, spectacle, blur, aankh, ankh, motiyabind, netr, optic",
    keys: ["ophthal", "eye"],
  },
  {
    department: "General Surgery",
    title: "General Surgeon",
    qualification: "MBBS, MS (General Surgery)",
    fee: 700,
    videoFee: 399,
    surgeon: true,
    skills: "Hernia repair, Gallbladder surgery, Appendix surgery, Lumps and cysts",
    words: "surgeon, surgery, operation, hernia, gall, append, lipoma, lump",
    keys: ["general surg"],
  },
  {
    department: "Urology",
    title: "Urologist",
    qualification: "MBBS, MS, MCh (Urology)",
    fee: 900,
    videoFee: 449,
    surgeon: true,
    skills: "Kidney stones, Prostate treatment, Hydrocele, Circumcision",
    words:
      "urolog, nephro, urin, kidney, stone, prostate, prostrate, bladder, hydrocele, circumcis, peshab, gurda, pathri, strictur",
    keys: ["urolog", "kidney"],
  },
  {
    department: "Proctology",
    title: "Proctologist",
    qualification: "MBBS, MS, Fellowship in Colorectal Surgery",
    fee: 700,
    videoFee: 399,
    surgeon: true,
    skills: "Piles, Fissure, Fistula, Laser treatment",
    words: "proct, piles, haemorrhoid, hemorrhoid, fissure, fistula, anal, bawasir",
    keys: ["proctolog"],
  },
  {
    department: "Cosmetic Surgery",
    title: "Plastic Surgeon",
    qualification: "MBBS, MS, MCh (Plastic Surgery)",
    fee: 1000,
    videoFee: 499,
    surgeon: true,
    skills: "Burns and scars, Gynecomastia, Liposuction, Breast surgery",
    words: "plastic, cosmetic, scar, liposuction, gynecomastia, breast, burn",
    keys: ["cosmetic", "plastic"],
  },
  {
    department: "Bariatric Surgery",
    title: "Bariatric Surgeon",
    qualification: "MBBS, MS, Fellowship in Bariatric Surgery",
    fee: 1000,
    videoFee: 499,
    surgeon: true,
    skills: "Sleeve surgery, Gastric bypass, Diet planning, Follow-up for life",
    words: "bariatric, obes, weight, overweight",
    keys: ["bariatric"],
  },
  {
    department: "Orthopedics",
    title: "Spine Surgeon",
    qualification: "MBBS, MS (Orthopaedics), Fellowship in Spine Surgery",
    fee: 1000,
    videoFee: 499,
    surgeon: true,
    skills: "Slipped disc, Sciatica, Spinal fusion, Keyhole spine surgery",
    words: "spin, back, backache, disc, disk, slip, sciatica",
    keys: ["spine"],
  },
  {
    department: "Vascular Surgery",
    title: "Vascular Surgeon",
    qualification: "MBBS, MS, MCh (Vascular Surgery)",
    fee: 1000,
    videoFee: 499,
    surgeon: true,
    skills: "Varicose veins, Blocked leg arteries, Diabetic foot, Dialysis access",
    words: "vascular, vein, varicose, artery, arteries, clot",
    keys: ["vascular"],
  },
  {
    department: "Gastroenterology",
    title: "Gastroenterologist",
    qualification: "MBBS, MD, DM (Gastroenterology)",
    fee: 800,
    videoFee: 449,
    skills: "Acidity and ulcers, Liver disease, Endoscopy, Bowel trouble",
    words:
      "gastr, stomach, belly, abdom, acidi, liver, jaundice, constipat, diarrh, vomit, digest, pet, kabz",
    keys: ["gastro"],
  },
  {
    department: "Psychiatry",
    title: "Psychiatrist",
    qualification: "MBBS, MD (Psychiatry)",
    fee: 900,
    videoFee: 599,
    skills: "Depression, Anxiety, Sleep problems, Addiction",
    words:
      "psych, mental, mind, depress, anxi, panic, stress, sleep, addict, alcohol, sharab, nasha, neend, nind",
    keys: ["psychiatr"],
  },
];
