/** What is done in a test, for whoever has to go there. PHYSICIAN: all of it. */
export const PROCEDURES: readonly (readonly [said: RegExp, about: string])[] = [
  [
    /\bmri\b/i,
    "MRI: pictures of the inside with a strong magnet, and no rays. You lie still in a loud, narrow tube for 20 to 45 minutes. It does not hurt. Metal in your body, or afraid of narrow rooms? Say so before.",
  ],
  [
    /\bct\b|\bcat scan\b/i,
    "CT scan: many X-ray pictures in a few minutes, without pain. Pregnant, weak kidneys, or an allergy to the dye? Say so before.",
  ],
  [
    /\b(ultrasound|sonography|usg)\b/i,
    "Ultrasound: pictures with sound, and no rays. A doctor moves a small head with gel over the skin. It does not hurt.",
  ],
  [
    /\bcolonoscop\w*/i,
    "Colonoscopy: a doctor looks into the large bowel with a thin, soft tube, mostly while you sleep. The day before you drink a medicine that empties the bowel. Let somebody take you home.",
  ],
  [
    /\bendoscop\w*/i,
    "Endoscopy: a doctor looks into the stomach with a thin, soft tube through the mouth. It takes 5 to 10 minutes. A spray or an injection makes it easier. Eat nothing for 8 hours before.",
  ],
  [
    /\bbiops\w*/i,
    "Biopsy: a tiny piece is taken with a needle, and looked at under a microscope. The place is made numb first. A biopsy does not spread an illness.",
  ],
  [
    /\bangiogra\w*/i,
    "Angiography: a thin tube goes from the wrist or the groin to the heart, and dye shows whether a vessel is narrow. You are awake, and the place is numb. Mostly you go home the same or the next day.",
  ],
  [/\bx-?ray\b/i, "X-ray: one picture in a second, without pain. Pregnant? Say so before."],
];
