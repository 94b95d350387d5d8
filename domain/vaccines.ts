/** How much a vaccine matters, with the label, colour and icon that show it. */
export const CRITICALITY = {
  very_high: { label: "Very High", color: "#d32f2f", icon: "🔴" },
  high: { label: "High", color: "#f57c00", icon: "🟠" },
  medium: { label: "Medium", color: "#fbc02d", icon: "🟡" },
  emergency: { label: "Emergency", color: "#d32f2f", icon: "🚨" },
} as const;

const normal = { label: "Normal", color: "#4caf50", icon: "🟢" } as const;

export type Criticality = keyof typeof CRITICALITY;

export const getCriticalityInfo = (criticality: string) =>
  Object.hasOwn(CRITICALITY, criticality) ? CRITICALITY[criticality as Criticality] : normal;

export type VaccineCategoryKey = "infants_children" | "adolescents" | "adults" | "pregnancy" | "seniors";

/** Pregnancy is never chosen by age. */
export function getAgeGroup(age?: number | null): VaccineCategoryKey {
  if (typeof age !== "number") return "seniors";
  if (age <= 10) return "infants_children";
  if (age <= 18) return "adolescents";
  return age <= 50 ? "adults" : "seniors";
}

export interface VaccineCatalogueEntry {
  id: string;
  name: string;
  protects: string;
  age: string;
  gender: string;
  criticality: Criticality;
  frequency: string;
  doses: string;
  /** What it is, in at most three sentences. */
  description: string;
  /** When it is given in India, and how often. */
  schedule: string;
  /** What is normal in the days after it. */
  afterwards: string;
  /** Who talks to a doctor before having it. */
  askFirst: string;
}

/** After how many years a vaccine is due again, by its `frequency`. All others last for life. */
export const YEARS_PROTECTED: Record<string, number> = {
  "Every year": 1,
  "Annual booster": 1,
  "Every 3 years": 3,
  "Every 10 years": 10,
  "Each pregnancy": 0.75,
  // A bite after that needs the vaccine anew.
  "Post-exposure": 0.25,
};

export interface VaccineCategory {
  title: string;
  ageRange: string;
  icon: string;
  color: string;
  vaccines: readonly VaccineCatalogueEntry[];
}

/** Holds after every vaccine. */
export const AFTER_ANY_VACCINE =
  "For 30 minutes stay where the nurse can see you, also at home. Call 112 at once for trouble breathing, a swollen face or fainting.";

const soreArm = "A sore arm, tiredness or a little fever is normal. It passes in a day or two.";

const soreLeg =
  "A sore leg, a little fever or more crying than usual is normal for two days. Feed often and do not rub the spot. Go to a hospital at once for a fit, a very limp baby, or crying that lasts three hours.";

const fewBlisters =
  "A sore spot is normal. A few blisters may come within a month. Until they dry, keep away from pregnant women and people with weak immunity. Children and teenagers take no aspirin for six weeks.";

const allergy =
  "Anyone who had a severe allergic reaction to an earlier dose. With a high fever, wait until it is gone.";

export const live =
  "Anyone with weak immunity: from HIV, cancer treatment, steroid tablets or a transplant. It is not given in pregnancy. Wait one month after it before becoming pregnant.";

const liveChild =
  "Parents of a child with weak immunity: from HIV, cancer treatment, steroid medicine or an illness since birth. Parents of a child who was given blood in the last months.";

export const VACCINE_CATALOGUE: Record<VaccineCategoryKey, VaccineCategory> = {
  infants_children: {
    title: "Infants & Children",
    ageRange: "0-10 Years",
    icon: "👶",
    color: "#e3f2fd",
    vaccines: [
      {
        id: "bcg",
        name: "BCG",
        protects: "Tuberculosis",
        age: "At birth",
        gender: "All",
        criticality: "very_high",
        frequency: "Once in lifetime",
        doses: "1 dose",
        description:
          "Tuberculosis (TB) is a serious infection that mostly attacks the lungs. This vaccine guards babies from its worst forms and is among the most widely used in the world. It matters most where TB is common, as in India.",
        schedule: "One dose at birth. If it was missed, as soon as possible in the first year.",
        afterwards:
          "After two to six weeks a small lump comes. It may ooze, and it heals into a scar. Keep it clean and dry, and put nothing on it.",
        askFirst:
          "Parents of a baby with HIV or weak immunity, or a baby who was born very small. Tell the doctor if someone at home has TB.",
      },
      {
        id: "hep_b",
        name: "Hepatitis B",
        protects: "Hep B, liver disease",
        age: "Birth + doses",
        gender: "All",
        criticality: "very_high",
        frequency: "Once in lifetime",
        doses: "3 doses",
        description:
          "Hepatitis B is a virus that attacks the liver. It can stay for life and lead to a scarred liver (cirrhosis) or liver cancer. The full series of three doses protects for life.",
        schedule:
          "The first dose comes within 24 hours of birth. The others are part of the combined vaccine at 6, 10 and 14 weeks. That makes four doses in all, and that is fine.",
        afterwards: soreLeg,
        askFirst: allergy,
      },
      {
        id: "opv_ipv",
        name: "OPV / IPV",
        protects: "Polio",
        age: "0-5 yrs",
        gender: "All",
        criticality: "very_high",
        frequency: "Once in lifetime",
        doses: "5 doses",
        description:
          "Polio spreads very easily and can paralyse a child for life. Drops in the mouth and an injection work together. They are how the world gets rid of polio.",
        schedule:
          "Drops at birth, at 6, 10 and 14 weeks, and at 16 to 24 months. Injections at 6 and 14 weeks and at 9 months. The drops on polio days are extra: take them every time until the age of 5.",
        afterwards: soreLeg,
        askFirst:
          "Parents of a child with weak immunity, or with such a person at home. They use the injection in place of the drops.",
      },
      {
        id: "dtp",
        name: "DTP / DTaP",
        protects: "Diphtheria, Tetanus, Pertussis",
        age: "6 wks-5 yrs",
        gender: "All",
        criticality: "very_high",
        frequency: "Once in lifetime",
        doses: "5 doses",
        description:
          "One vaccine against three illnesses: diphtheria, a dangerous throat infection; tetanus (lockjaw), which enters through wounds; and whooping cough. No small child should go without it.",
        schedule: "At 6, 10 and 14 weeks. Boosters follow at 16 to 24 months and at 5 to 6 years.",
        afterwards: soreLeg,
        askFirst:
          "Parents of a child who had a fit, went very limp or cried for three hours after an earlier dose, or who has epilepsy that is not under control.",
      },
      {
        id: "hib",
        name: "Hib",
        protects: "Meningitis, pneumonia",
        age: "6 wks-15 mo",
        gender: "All",
        criticality: "very_high",
        frequency: "Once in lifetime",
        doses: "3-4 doses",
        description:
          "Hib is short for Haemophilus influenzae type b, a germ that strikes young children. It causes meningitis (an infection around the brain), pneumonia and other infections that threaten life.",
        schedule:
          "Part of the combined vaccine at 6, 10 and 14 weeks. Children's doctors add a booster at 16 to 18 months.",
        afterwards: soreLeg,
        askFirst: allergy,
      },
      {
        id: "rotavirus",
        name: "Rotavirus",
        protects: "Severe diarrhea",
        age: "6 wks-8 mo",
        gender: "All",
        criticality: "very_high",
        frequency: "Once in lifetime",
        doses: "2-3 doses",
        description:
          "Rotavirus is the main cause of severe diarrhoea in babies and small children all over the world. It dries them out within hours. The vaccine prevents the severe form and is given by mouth.",
        schedule:
          "At 6, 10 and 14 weeks. Some makes need only two doses. Start on time: older babies can no longer begin it.",
        afterwards:
          "Loose stools or a little vomiting may come. Go to a hospital at once for blood in the stool, a swollen belly, or fits of crying with the legs pulled up.",
        askFirst:
          "Parents of a baby who had a blocked bowel or a bowel operation, or who has weak immunity. With bad diarrhoea or vomiting, wait until it is over.",
      },
      {
        id: "pcv",
        name: "PCV",
        protects: "Pneumonia",
        age: "6 wks-5 yrs",
        gender: "All",
        criticality: "very_high",
        frequency: "Once in lifetime",
        doses: "3-4 doses",
        description:
          "Guards from pneumococcus, the germ behind pneumonia, meningitis and infections of the blood. These are among the main reasons why small children fall badly ill and die.",
        schedule:
          "The national schedule gives it at 6 and 14 weeks and at 9 months. Children's doctors often give it at 6, 10 and 14 weeks and at 12 to 15 months.",
        afterwards: soreLeg,
        askFirst: allergy,
      },
      {
        id: "mmr",
        name: "MMR",
        protects: "Measles, Mumps, Rubella",
        age: "9-15 mo",
        gender: "All",
        criticality: "very_high",
        frequency: "Once in lifetime",
        doses: "2 doses",
        description:
          "Protects from measles (a rash with high fever), mumps (swollen glands at the jaw) and rubella, which is dangerous in pregnancy because it harms the unborn baby. Two doses protect for life.",
        schedule:
          "The national schedule gives measles and rubella at 9 to 12 months and at 16 to 24 months. Children's doctors give all three at 9 and 15 months, and once more at 4 to 6 years.",
        afterwards:
          "Fever or a faint rash may come one to two weeks later. It passes in a few days and nobody can catch it.",
        askFirst: liveChild,
      },
      {
        id: "varicella_child",
        name: "Varicella",
        protects: "Chickenpox",
        age: "1-5 yrs",
        gender: "All",
        criticality: "medium",
        frequency: "Once in lifetime",
        doses: "2 doses",
        description:
          "Chickenpox spreads very easily and brings itchy blisters and fever. The vaccine also lowers the risk of shingles later in life.",
        schedule:
          "It is not in the national schedule. Children's doctors give it at 15 months and again at least three months later.",
        afterwards: fewBlisters,
        askFirst: liveChild,
      },
      {
        id: "typhoid_child",
        name: "Typhoid (TCV)",
        protects: "Typhoid",
        age: "9 mo+",
        gender: "All",
        criticality: "medium",
        frequency: "Every 3 years",
        doses: "1 dose per cycle",
        description:
          "Typhoid is a long, high fever that spreads through unclean food and water. The vaccine matters most where toilets and drinking water are not safe. A booster is needed every three years.",
        schedule:
          "It is not in the national schedule everywhere. Children's doctors give one dose from 6 to 9 months on. The newer vaccine may last longer, so ask before each booster.",
        afterwards: soreLeg,
        askFirst: allergy,
      },
    ],
  },
  adolescents: {
    title: "Adolescents",
    ageRange: "11-18 Years",
    icon: "🧒",
    color: "#f3e5f5",
    vaccines: [
      {
        id: "tdap_booster",
        name: "Tdap Booster",
        protects: "Tetanus, Diphtheria",
        age: "10-16 yrs",
        gender: "All",
        criticality: "high",
        frequency: "Every 10 years",
        doses: "1 booster dose",
        description:
          "The childhood protection from tetanus, diphtheria and whooping cough fades with time. This booster renews it and is repeated every ten years. After a deep or dirty wound it may be needed sooner.",
        schedule:
          "The national schedule gives Td at 10 and at 16 years. Children's doctors advise Tdap once at 10 to 12 years.",
        afterwards: soreArm,
        askFirst: allergy,
      },
      {
        id: "hpv",
        name: "HPV",
        protects: "Cervical / other cancers",
        age: "9-26 yrs",
        gender: "Female (Male optional)",
        criticality: "high",
        frequency: "Once in lifetime",
        doses: "2-3 doses",
        description:
          "Prevents the infections behind cervical cancer, genital warts and several other cancers. It works best when it is given before sexual activity begins.",
        schedule:
          "Government health centres offer girls one free dose at 14 years. Doctors advise two doses from 9 to 14 years and three doses from 15 years on. Boys can have it too.",
        afterwards:
          "A sore arm or a headache is normal. Some teenagers feel faint: sit or lie down for 15 minutes.",
        askFirst:
          "Anyone who is pregnant: it waits until after the birth. Anyone with weak immunity needs three doses.",
      },
      {
        id: "typhoid_teen",
        name: "Typhoid Booster",
        protects: "Typhoid",
        age: "10+ yrs",
        gender: "All",
        criticality: "medium",
        frequency: "Every 3 years",
        doses: "1 dose per cycle",
        description:
          "Keeps up the protection from typhoid, a long, high fever from unclean food and water. It helps most before the monsoon and before travel to places where typhoid is common.",
        schedule: "Every three years. The newer vaccine may last longer, so ask before each booster.",
        afterwards: soreArm,
        askFirst: allergy,
      },
      {
        id: "varicella_teen",
        name: "Varicella Booster",
        protects: "Chickenpox",
        age: "Teen yrs",
        gender: "All",
        criticality: "medium",
        frequency: "Once in lifetime",
        doses: "1 catch-up dose",
        description:
          "For teenagers who missed the chickenpox vaccine as children or had only one dose. Chickenpox is harder on teenagers and adults than on small children.",
        schedule:
          "One dose for those who had one before. Those who had none need two, at least four weeks apart. Nobody who had chickenpox needs it.",
        afterwards: fewBlisters,
        askFirst: live,
      },
      {
        id: "influenza_teen",
        name: "Influenza",
        protects: "Flu",
        age: "Annual",
        gender: "All",
        criticality: "medium",
        frequency: "Every year",
        doses: "1 dose annually",
        description:
          "Protects from the kinds of flu that are common this season. The virus keeps changing, so the vaccine is needed every year.",
        schedule:
          "One dose a year, best before the monsoon. It matters most with asthma, diabetes or a heart problem.",
        afterwards: soreArm,
        askFirst: allergy,
      },
    ],
  },
  adults: {
    title: "Adults",
    ageRange: "19-50 Years",
    icon: "🧑",
    color: "#e8f5e9",
    vaccines: [
      {
        id: "tdap_adult",
        name: "Tdap (10-year)",
        protects: "Tetanus",
        age: "Every 10 yrs",
        gender: "All",
        criticality: "high",
        frequency: "Every 10 years",
        doses: "1 booster dose",
        description:
          "Keeps up the protection from tetanus, diphtheria and whooping cough. It matters most after a deep wound, an animal bite or a cut from rusty metal.",
        schedule:
          "One booster every ten years. After a dirty wound go to a doctor the same day: a booster may be needed sooner.",
        afterwards: soreArm,
        askFirst: allergy,
      },
      {
        id: "hep_b_adult",
        name: "Hepatitis B",
        protects: "Liver disease",
        age: "Any adult",
        gender: "All",
        criticality: "high",
        frequency: "Once in lifetime",
        doses: "3 doses",
        description:
          "For adults who did not have it as children. The virus inflames the liver and can lead to a scarred liver (cirrhosis) and cancer. Health-care workers need it most.",
        schedule:
          "Three doses: now, after one month and after six months. People with diabetes, kidney disease or a family member who carries the virus should not wait.",
        afterwards: soreArm,
        askFirst: allergy,
      },
      {
        id: "hep_a",
        name: "Hepatitis A",
        protects: "Liver infection",
        age: "Any adult",
        gender: "All",
        criticality: "medium",
        frequency: "Once in lifetime",
        doses: "2 doses",
        description:
          "Hepatitis A is a liver infection from unclean food and water. Two doses six months apart protect for many years. Doctors advise it for travellers and people who work with food.",
        schedule:
          "Two doses, six months apart. Many adults in India had the illness as children: a blood test can show whether you still need it.",
        afterwards: soreArm,
        askFirst: allergy,
      },
      {
        id: "influenza_adult",
        name: "Influenza",
        protects: "Flu",
        age: "Annual",
        gender: "All",
        criticality: "medium",
        frequency: "Every year",
        doses: "1 dose annually",
        description:
          "A yearly dose against the season's flu. It makes severe illness, hospital stays and complications less likely, above all for people with a long-term illness.",
        schedule: "One dose a year, best before the monsoon.",
        afterwards: soreArm,
        askFirst: allergy,
      },
      {
        id: "covid",
        name: "COVID-19",
        protects: "COVID-19",
        age: "As advised",
        gender: "All",
        criticality: "high",
        frequency: "Annual booster",
        doses: "1 booster annually",
        description:
          "Protects from severe COVID-19, hospital stays and death. The virus changes, so a yearly booster renews the protection, as with flu.",
        schedule:
          "As your doctor or the health department advises. It matters most with a long-term illness or weak immunity.",
        afterwards: soreArm,
        askFirst:
          "Anyone who had a severe allergic reaction, or chest pain with a heart inflammation, after an earlier dose.",
      },
      {
        id: "rabies",
        name: "Rabies",
        protects: "Animal bites",
        age: "Exposure",
        gender: "All",
        criticality: "emergency",
        frequency: "Post-exposure",
        doses: "3-5 doses",
        description:
          "Rabies kills almost everyone once signs show, but the vaccine after a bite saves lives. After any bite, scratch or lick on broken skin, wash the wound with soap under running water for 15 minutes and go to a hospital the same day. Vets, animal handlers and travellers to risky places have it beforehand.",
        schedule:
          "The first dose is on the day of the bite. The hospital gives you the dates of the others: keep every one, even if the animal looks well. Deep bites also need antibodies injected into the wound.",
        afterwards: soreArm,
        askFirst:
          "Nobody waits after a bite: babies, pregnant women and ill people get it too. Tell the hospital if you had rabies vaccine before.",
      },
    ],
  },
  pregnancy: {
    title: "Women (Pregnancy)",
    ageRange: "Pregnancy-Specific",
    icon: "🤰",
    color: "#fce4ec",
    vaccines: [
      {
        id: "tt_tdap",
        name: "TT / Tdap",
        protects: "Tetanus, Neonatal tetanus",
        age: "2nd-3rd trimester",
        gender: "Female",
        criticality: "very_high",
        frequency: "Each pregnancy",
        doses: "1-2 doses",
        description:
          "Protects mother and newborn from tetanus. It is given in every pregnancy. The mother's antibodies pass to the baby and guard it in its first weeks, before it can be vaccinated.",
        schedule:
          "The national schedule gives Td early in pregnancy and again four weeks later. One booster is enough after two doses in a pregnancy of the last three years. Doctors advise Tdap at 27 to 36 weeks, which also guards the baby from whooping cough.",
        afterwards: soreArm,
        askFirst: allergy,
      },
      {
        id: "influenza_preg",
        name: "Influenza",
        protects: "Severe flu",
        age: "Any trimester",
        gender: "Female",
        criticality: "medium",
        frequency: "Each pregnancy",
        doses: "1 dose",
        description:
          "Flu can be severe in pregnancy. The vaccine is safe in any trimester. It also protects the baby in its first months.",
        schedule: "One dose in each pregnancy, as soon as it is available.",
        afterwards: soreArm,
        askFirst: allergy,
      },
      {
        id: "covid_preg",
        name: "COVID-19",
        protects: "COVID complications",
        age: "As advised",
        gender: "Female",
        criticality: "high",
        frequency: "As per health advisory",
        doses: "As advised",
        description:
          "COVID-19 in pregnancy makes an early birth and severe illness of the mother more likely. The World Health Organization and most health authorities recommend the vaccine in pregnancy.",
        schedule: "As your doctor advises. It can be given at any time in pregnancy.",
        afterwards:
          "A sore arm or tiredness is normal. Tell your doctor about a fever: it should be brought down in pregnancy.",
        askFirst: allergy,
      },
    ],
  },
  seniors: {
    title: "Seniors",
    ageRange: "50+ Years",
    icon: "👴",
    color: "#fff3e0",
    vaccines: [
      {
        id: "influenza_senior",
        name: "Influenza",
        protects: "Flu, pneumonia",
        age: "Annual",
        gender: "All",
        criticality: "high",
        frequency: "Every year",
        doses: "1 dose annually",
        description:
          "Older people are most at risk when flu turns into pneumonia or another serious illness. The yearly vaccine clearly lowers hospital stays and deaths.",
        schedule: "One dose a year, best before the monsoon.",
        afterwards: soreArm,
        askFirst: allergy,
      },
      {
        id: "pneumococcal",
        name: "Pneumococcal (PCV/PPSV)",
        protects: "Pneumonia",
        age: "50+",
        gender: "All",
        criticality: "very_high",
        frequency: "Once after 50",
        doses: "1-2 doses",
        description:
          "Protects from the germ behind pneumonia, meningitis and infections of the blood. Older people and those with a long-term illness are most at risk. Most people need it only once after 50.",
        schedule:
          "One dose, or two of different kinds. Your doctor chooses. People with a long-term illness can have it before 50.",
        afterwards: soreArm,
        askFirst: allergy,
      },
      {
        id: "shingles",
        name: "Shingles (Zoster)",
        protects: "Herpes zoster",
        age: "50+",
        gender: "All",
        criticality: "high",
        frequency: "Once after 50",
        doses: "2 doses",
        description:
          "Shingles is the chickenpox virus waking up again. It brings a rash with blisters and nerve pain that can last for months, and it grows more common with age. Two doses of the vaccine give over 90 % protection.",
        schedule: "Two doses, two to six months apart. You can have it even if you had shingles before.",
        afterwards:
          "A sore arm, tiredness, shivering or muscle pain is common. It passes in two or three days. Plan a quiet day.",
        askFirst: "Anyone who has shingles now, or had a severe allergic reaction to an earlier dose.",
      },
      {
        id: "covid_senior",
        name: "COVID Booster",
        protects: "COVID",
        age: "50+",
        gender: "All",
        criticality: "high",
        frequency: "Annual booster",
        doses: "1 booster annually",
        description:
          "Severe COVID-19 strikes older people most. A yearly booster keeps the protection up against new forms of the virus. It lowers hospital stays and deaths.",
        schedule: "As your doctor or the health department advises, usually once a year.",
        afterwards: soreArm,
        askFirst:
          "Anyone who had a severe allergic reaction, or chest pain with a heart inflammation, after an earlier dose.",
      },
      {
        id: "tdap_senior",
        name: "Tdap Booster",
        protects: "Tetanus",
        age: "Every 10 yrs",
        gender: "All",
        criticality: "high",
        frequency: "Every 10 years",
        doses: "1 booster dose",
        description:
          "Continues the tetanus booster that is due every ten years. It matters most for those who garden or are active outdoors. It also keeps whooping cough away from small grandchildren.",
        schedule:
          "One booster every ten years. After a dirty wound go to a doctor the same day: a booster may be needed sooner.",
        afterwards: soreArm,
        askFirst: allergy,
      },
    ],
  },
};
