/** What the assistant tells someone who asks whether a procedure is right for them. */
export interface SurgeryAdvice {
  /** Who is helped by it. */
  helps: string;
  /** What can be tried first, or in its place. */
  instead: string;
  risks: string;
  /** Stay and recovery. */
  after: string;
  /** What cannot wait for a booked consultation. */
  urgent: string;
  /** It can never wait for one. */
  today?: boolean;
}

/** One entry for each procedure, by its id. */
export const SURGERY_ADVICE: Readonly<Record<string, SurgeryAdvice>> = {
  piles: {
    helps: "An operation helps when piles keep bleeding, hurt often or stay outside.",
    instead:
      "Most piles get better with fibre, water, warm baths and creams. A doctor can also tie them off with a small rubber band in the clinic.",
    risks:
      "Soreness for one to two weeks, some bleeding, and trouble passing urine on the first day. Piles can come back.",
    after: "You usually go home the same day. Soft stool is half of the healing.",
    urgent:
      "Go to a hospital now if you lose a lot of blood, pass black stool or feel faint. Bleeding that keeps coming back needs a check of the bowel, even if you know that you have piles.",
  },
  fissure: {
    helps: "An operation helps when a tear has not healed after six to eight weeks of treatment.",
    instead: "Fibre, water, warm baths and an ointment from your doctor heal most fissures.",
    risks: "Bleeding, infection and, for a few people, trouble holding gas or stool.",
    after: "You usually go home the same day. The sharp pain often eases within days.",
    urgent: "See a doctor today if you have fever, a painful swelling or pus near the back passage.",
  },
  fistula: {
    helps: "A fistula is a small tunnel beside the back passage. It rarely closes without an operation.",
    instead:
      "There are several kinds of operation. Ask which one protects the muscle that holds your stool, and whether you need an MRI first.",
    risks: "It can come back, and a few people have trouble holding gas or stool.",
    after: "You go home the same day or the next. The wound can need four to eight weeks of dressings.",
    urgent: "See a doctor today if you have fever or a hot, painful swelling. It may need to be drained.",
  },
  "kidney-stones": {
    helps: "An operation helps when a stone is too big to pass, blocks the kidney or keeps hurting.",
    instead: "Many small stones pass within a few weeks with water and pain relief.",
    risks: "Blood in the urine, infection, and sometimes a second treatment for pieces left behind.",
    after:
      "You go home after 1 to 2 days. If a thin tube (stent) was left inside, it must be taken out: ask for the date.",
    urgent:
      "Go to a hospital now if the pain comes with fever or shivering, if you pass no urine, or if you have only one kidney.",
  },
  circumcision: {
    helps: "It helps when the foreskin is too tight, tears or gets infected again and again.",
    instead:
      "A cream from your doctor often loosens a tight foreskin. In small boys a tight foreskin is normal: never force it back. In men, infections that return can mean diabetes: have your sugar checked.",
    risks: "Bleeding, infection and swelling.",
    after: "You go home the same day. Healing takes two to three weeks.",
    urgent:
      "Go to a hospital now if the foreskin is stuck behind the tip and swells, or if no urine comes out.",
  },
  hydrocele: {
    helps: "It helps when fluid around the testicle grows, feels heavy or gets in the way.",
    instead:
      "A small one that does not bother you can be left alone. In babies it mostly goes away by the second birthday.",
    risks: "Swelling, a collection of blood, infection. The fluid can come back.",
    after: "You go home the same day or the next. Swelling can last for some weeks.",
    urgent:
      "Sudden strong pain in a testicle: go to a hospital now. Every hour counts. A hard lump in the testicle needs a doctor this week.",
  },
  "ovarian-cyst": {
    helps: "It helps when a cyst is large, keeps hurting, does not go away or looks unusual on the scan.",
    instead: "Before menopause, most cysts go away in two or three months. A second scan shows it.",
    risks: "Bleeding, harm to organs nearby and, sometimes, loss of the ovary.",
    after: "After a keyhole operation you go home in 1 to 2 days and need about two weeks of rest.",
    urgent:
      "Go to a hospital now if you have sudden strong pain low in the belly, vomit or feel faint, above all if you could be pregnant.",
  },
  fibroids: {
    helps: "It helps when fibroids cause heavy bleeding, pain or pressure, or trouble with pregnancy.",
    instead:
      "Fibroids that do not bother you need no treatment. Medicines, a hormone coil, or closing the blood supply are other ways. Tell the doctor if you want children.",
    risks: "Bleeding that may need a transfusion, infection, scars. New fibroids can grow.",
    after: "You stay 1 to 3 days and need two to six weeks, depending on the way in.",
    urgent: "Go to a hospital now if you soak a pad every hour or feel faint.",
  },
  hysteroscopy: {
    helps:
      "A thin camera looks into the womb. It finds, and often treats, the cause of heavy bleeding or trouble getting pregnant.",
    instead: "An ultrasound scan comes first and is sometimes enough.",
    risks: "Cramps, light bleeding, infection and, rarely, a small hole in the womb.",
    after: "You go home the same day. Cramps last a day or two.",
    urgent: "Afterwards, go to a hospital if you have fever, strong belly pain or heavy bleeding.",
  },
  "uterus-removal": {
    helps:
      "It helps when heavy bleeding, large fibroids, a womb that has dropped or cancer cannot be treated otherwise.",
    instead:
      "Medicines, a hormone coil or removing only the fibroids often help. Ask for a second opinion before you agree. Ask too whether healthy ovaries can stay. White discharge or back pain alone is no reason for this operation.",
    risks:
      "Bleeding, infection, harm to the bladder or bowel. You cannot become pregnant. Without ovaries, menopause begins at once.",
    after: "You stay 1 to 4 days and need four to six weeks.",
    urgent:
      "Go to a hospital now if you soak a pad every hour or feel faint. Any bleeding after menopause needs a doctor this week.",
  },
  hernia: {
    helps: "It helps when a hernia hurts, grows or gets in the way.",
    instead:
      "In men, a small one that does not hurt may be watched. In women, a hernia in the groin should be repaired soon. A belt does not heal it.",
    risks: "Swelling, infection, pain that lasts for months in a few people. It can come back.",
    after: "You go home after 1 to 2 days. Lift nothing heavy until your surgeon allows it.",
    urgent:
      "Go to a hospital now if the lump turns hard or painful and will not go back, or if you vomit. The bowel may be trapped.",
  },
  gallstones: {
    helps: "It helps when stones have caused pain, infection or jaundice.",
    instead:
      "Stones that have never hurt mostly need no operation. No medicine, oil or juice reliably melts them.",
    risks:
      "Bleeding, infection and, rarely, harm to the bile duct. Sometimes the surgeon must change to a larger cut.",
    after: "You go home after 1 to 2 days and need one to two weeks.",
    urgent:
      "Go to a hospital now if you have belly pain with fever, yellow eyes, or pain that lasts for hours.",
  },
  appendicitis: {
    helps: "An inflamed appendix must be treated today. Do not wait for a booked consultation.",
    instead: "Antibiotics alone can help some people. Only the hospital can tell, mostly with a scan.",
    risks: "Infection and bleeding. Waiting is worse: the appendix can burst.",
    after: "You stay 1 to 3 days, longer if it has burst, and need one to three weeks.",
    urgent:
      "Pain that moves to the lower right of the belly, with fever or vomiting: go to a hospital now. Do not eat or drink on the way.",
    today: true,
  },
  lipoma: {
    helps: "It helps when a soft fat lump hurts, grows or bothers you.",
    instead: "A lipoma is harmless. You can leave it alone.",
    risks: "A scar, some fluid under the skin. It can come back.",
    after: "You go home the same day.",
    urgent: "See a doctor this week if a lump is hard, grows fast or is larger than a lemon.",
  },
  liposuction: {
    helps: "It changes the shape of one part of the body. It does not treat overweight.",
    instead: "Food and movement do more for your health. Fat can come back when you gain weight.",
    risks:
      "Bleeding, uneven skin, infection, blood clots and, rarely, death. Choose a trained plastic surgeon in a real hospital.",
    after: "You go home the same day or the next and wear a tight garment for some weeks.",
    urgent: "Afterwards, call 112 if you have chest pain or trouble breathing, or are confused.",
  },
  gynecomastia: {
    helps: "It helps when breast tissue in a man stays for a long time and troubles him.",
    instead:
      "In teenagers it mostly goes away within two years. Some medicines and alcohol cause it: ask your doctor.",
    risks: "Bleeding, a scar, uneven shape, a numb nipple.",
    after: "You go home the same day or the next and wear a tight vest for some weeks.",
    urgent: "See a doctor this week if the lump is hard, only on one side, or the nipple bleeds.",
  },
  "breast-lump": {
    helps:
      "Most lumps are not cancer, but every new one must be checked: by hand, by a scan and often by a needle test. Let a breast surgeon or general surgeon do this first.",
    instead: "A harmless lump can often stay, with another scan later.",
    risks: "A scar, bleeding, infection, a change in shape.",
    after: "For a small lump you go home the same day.",
    urgent:
      "See a doctor this week if you find a new lump, dimpled skin, or blood from the nipple. While breastfeeding, a hot, red breast with fever needs a doctor today.",
  },
  "weight-loss": {
    helps:
      "It helps people with severe obesity, or with obesity and diabetes, when food, movement and medicines were not enough.",
    instead: "A doctor-led plan with food, movement and, for some, medicines comes first.",
    risks:
      "Leaks, bleeding, blood clots. Vitamins and check-ups are needed for life. Some weight can come back.",
    after: "You stay 2 to 4 days and begin with liquids only.",
    urgent:
      "Afterwards, go to a hospital now if you have fever, strong belly pain or a fast pulse. Call 112 if you have chest pain or trouble breathing.",
  },
  "acl-tear": {
    helps: "It helps when the knee keeps giving way, or when you want to play sports with quick turns.",
    instead: "Good exercises for three months are enough for many people.",
    risks: "Stiffness, infection, blood clots. The new band can tear again.",
    after: "You go home after 1 to 2 days. Sports must wait for nine months or more.",
    urgent: "Go to a hospital now if the foot is cold, pale or numb, or the knee is bent out of shape.",
  },
  "knee-replacement": {
    helps: "It helps when pain from a worn knee keeps you from walking or sleeping.",
    instead: "Losing weight, exercises, a stick, pain relief and injections come first.",
    risks: "Infection, blood clots, stiffness. One or two in ten people stay unhappy with the knee.",
    after: "You stay 3 to 5 days. Daily exercises for three months decide how well it bends.",
    urgent: "Go to a hospital today if a knee is hot, red and swollen and you have fever.",
  },
  "hip-replacement": {
    helps: "It helps when pain from a worn or broken hip keeps you from walking or sleeping.",
    instead: "Losing weight, exercises, a stick and pain relief come first, unless the bone is broken.",
    risks: "Infection, blood clots, a small difference in leg length. The new hip can slip out.",
    after:
      "You stay 3 to 5 days and walk with help from the first days on. Full recovery takes three months.",
    urgent: "After a fall, if you cannot stand or the leg looks short or turned, call 112.",
  },
  "spinal-surgery": {
    helps: "It helps when a nerve is pressed and the leg or arm gets weak, or strong pain does not ease.",
    instead: "Most back pain gets better in six to twelve weeks with movement and physiotherapy.",
    risks: "Infection, bleeding, harm to a nerve. The pain does not always go. Ask for a second opinion.",
    after: "You stay 1 to 5 days and need six weeks to six months.",
    urgent:
      "Go to a hospital now if you cannot pass urine, are numb between the legs, or a leg gets weak quickly.",
  },
  septoplasty: {
    helps: "It helps when a bent wall inside the nose blocks your breathing.",
    instead: "A nose spray from your doctor and salt-water rinses come first.",
    risks: "Bleeding, infection, a hole in the wall. The nose can stay partly blocked.",
    after: "You go home the same day or the next. The nose feels blocked for one to two weeks.",
    urgent: "A nosebleed that does not stop after 20 minutes of pressing needs a hospital now.",
  },
  sinus: {
    helps: "It helps when the sinuses stay blocked or infected for months in spite of treatment.",
    instead: "Salt-water rinses and a nose spray from your doctor help most people.",
    risks: "Bleeding, infection and, rarely, harm to the eye or the lining of the brain.",
    after: "You go home the same day or the next. Rinses go on for weeks.",
    urgent:
      "A swollen eye, double vision, or a bad headache with fever or a stiff neck: go to a hospital now.",
  },
  cataract: {
    helps: "It helps when cloudy sight gets in the way of your day.",
    instead:
      "New glasses and brighter light help for a while. No drops clear a cataract. A simple lens restores sight well: a costly one mainly saves you glasses.",
    risks: "Infection inside the eye is rare but serious. The sight can cloud again and is cleared by laser.",
    after: "You go home the same day. Drops are needed for some weeks.",
    urgent: "Sudden loss of sight, or a red, painful eye: go to an eye hospital now.",
  },
  "varicose-veins": {
    helps: "It helps when the veins ache, bleed, swell the leg or cause sores.",
    instead: "Walking, raising the legs and stockings that a doctor has fitted often ease them.",
    risks: "Bruises, numb skin, blood clots. New veins can form.",
    after: "You go home the same day and walk at once.",
    urgent:
      "If a vein bleeds, lie down, raise the leg, press hard and call 112. One swollen, painful calf needs a doctor today.",
  },
};
