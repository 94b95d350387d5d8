/*
 * Holds the content of five category landing pages as plain constants: header texts and colours,
 * an optional journey of stages, sections of cards, and a closing disclaimer. Nothing runs here;
 * screens.tsx spreads each constant into the props of CategoryLanding, so a key added here arrives
 * there as a prop. A card either carries a route with an accentColor or is marked comingSoon, and
 * no card has both. Where a badge is set, a badgeColor stands beside it. Several routes are shared
 * between the constants, so renaming a page such as /main/mom-baby means changing every card that
 * names it.
 */
import type { CategoryLandingConfig } from "./CategoryLanding";

/**
 * The one config of the five without textColor, so that prop reaches CategoryLanding as undefined;
 * journey is absent as well. All seven cards, three under Bookings and four under Self-Service
 * Tools, carry a route, so none of them waits for a feature. The route to the doctors is bare
 * here, while womensHealth and pediatricCare open the same /main/find-doctors with a specialty in
 * the query. /main/medications is also opened from elderCare under another title but with the same
 * icon and accent, so a new look for it has to be entered in both places.
 */
export const generalCare: CategoryLandingConfig = {
  emoji: "🩺",
  title: "General Care",
  subtitle: "Doctors, lab tests & everyday healthcare",
  gradient: ["#DBEAFE", "#BFDBFE"],
  intro: "Quick access to the basics: book a doctor, run a test, and keep your records in one place.",
  sections: [
    {
      heading: "Bookings",
      items: [
        {
          icon: "👩‍⚕️",
          title: "Book Doctor's Appointment",
          description: "Find verified doctors near you and book in-person or video consults.",
          route: "/main/find-doctors",
          accentColor: "#2563EB",
        },
        {
          icon: "🔬",
          title: "Book Lab Test",
          description: "Blood tests, scans, diagnostics — home collection or at a center.",
          route: "/main/lab-tests",
          accentColor: "#7C3AED",
        },
        {
          icon: "🏨",
          title: "Find Hospitals",
          description: "Discover nearby hospitals with specialties and emergency capabilities.",
          route: "/main/find-hospitals",
          accentColor: "#059669",
        },
      ],
    },
    {
      heading: "Self-Service Tools",
      items: [
        {
          icon: "🤖",
          title: "Dr. AI Symptom Checker",
          description: "AI-guided symptom assessment with recommended next steps.",
          badge: "AI",
          badgeColor: "#7C3AED",
          route: "/main/ai-doctor",
          accentColor: "#7C3AED",
        },
        {
          icon: "📁",
          title: "Zidezu Records",
          description: "View and upload prescriptions, lab reports and discharge summaries.",
          route: "/main/health-records",
          accentColor: "#0891B2",
        },
        {
          icon: "💊",
          title: "My Medications",
          description: "Active medications, dosage schedule and reminders.",
          route: "/main/medications",
          accentColor: "#DB2777",
        },
        {
          icon: "📅",
          title: "My Bookings",
          description: "Upcoming and past appointments, lab tests and visits.",
          route: "/main/my-bookings",
          accentColor: "#0EA5E9",
        },
      ],
    },
  ],
  footerDisclaimer: "For medical emergencies, always call your local emergency number.",
};

/**
 * A hub above two other configs: its second and third cards repeat the emoji and title of
 * womensHealth and pediatricCare and lead to /main/womens-health and /main/pediatric-care. Those
 * words are typed twice, not derived, so a renamed page needs its card here changed too. The
 * description of the women's card names the same six stages, in the same order, as the journey of
 * womensHealth; a stage added there does not appear here by itself. Each card also holds its own
 * badge text: the one for /main/mom-baby says "Active" here and "Live" in the two other configs.
 */
export const womenChildHealth: CategoryLandingConfig = {
  emoji: "👶",
  title: "Women & Child Zidezu",
  subtitle: "Lifelong care for mothers, women & children",
  gradient: ["#FCE4EC", "#F8BBD9"],
  textColor: "#AD1457",
  intro:
    "From puberty to menopause, and pregnancy through 18 years of childhood — guided care across every stage.",
  sections: [
    {
      heading: "Care Continuums",
      items: [
        {
          icon: "🤱",
          title: "Mom & Baby ZaveRoz",
          description: "Pregnancy journey, postpartum recovery and baby milestones up to 2 years.",
          badge: "Active",
          badgeColor: "#16A34A",
          route: "/main/mom-baby",
          accentColor: "#E91E63",
        },
        {
          icon: "🌸",
          title: "Women's Lifelong Zidezu",
          description: "Puberty → PCOS → fertility → pregnancy → postpartum → menopause.",
          badge: "New",
          badgeColor: "#9333EA",
          route: "/main/womens-health",
          accentColor: "#9333EA",
        },
        {
          icon: "🧒",
          title: "Pediatric Development",
          description: "0–18 years: vaccinations, milestones, nutrition, school health & more.",
          badge: "New",
          badgeColor: "#0891B2",
          route: "/main/pediatric-care",
          accentColor: "#0891B2",
        },
      ],
    },
  ],
  footerDisclaimer: "Information based on IAP, FOGSI, WHO & ACOG guidelines. Always consult your doctor.",
};

/**
 * The journey runs in order of life, and its entries hold just an icon and a label, with no route
 * of their own. Whether a card leads somewhere is decided by its fields and not by its section:
 * Wellness Continuum mixes three comingSoon cards with Mental Wellness, which has a route. A card
 * that becomes available swaps comingSoon for route and accentColor, as that one shows. The
 * specialty in the doctor route is a value for the page it opens, spelled "Gynecology", while the
 * title says "Gynaecologist"; matching the two spellings would change the query, not just the
 * wording.
 */
export const womensHealth: CategoryLandingConfig = {
  emoji: "🌸",
  title: "Women's Lifelong Zidezu",
  subtitle: "Care across every life stage",
  gradient: ["#FCE7F3", "#FBCFE8"],
  textColor: "#831843",
  journey: [
    { icon: "🌱", label: "Puberty" },
    { icon: "⚕️", label: "PCOS" },
    { icon: "🌷", label: "Fertility" },
    { icon: "🤰", label: "Pregnancy" },
    { icon: "🤱", label: "Postpartum" },
    { icon: "🌺", label: "Menopause" },
  ],
  intro:
    "A holistic women's health journey — track your cycles, hormones, fertility and bone health, with expert guidance at every transition.",
  sections: [
    {
      heading: "Tracking & Intelligence",
      items: [
        {
          icon: "🩺",
          title: "Hormonal Zidezu Tracking",
          description: "PCOS, thyroid, perimenopause — track symptoms and labs over time.",
          comingSoon: true,
        },
        {
          icon: "📅",
          title: "Cycle Intelligence",
          description: "AI-powered cycle predictions, ovulation windows and PMS forecasting.",
          comingSoon: true,
        },
        {
          icon: "🌷",
          title: "Fertility Planning",
          description: "Pre-conception checklists, ovulation tracking and IVF support.",
          comingSoon: true,
        },
      ],
    },
    {
      heading: "Active Now",
      items: [
        {
          icon: "🤱",
          title: "Pregnancy & Postpartum (ZaveRoz)",
          description: "Complete pregnancy journey with weekly milestones and postpartum recovery.",
          badge: "Live",
          badgeColor: "#16A34A",
          route: "/main/mom-baby",
          accentColor: "#E91E63",
        },
        {
          icon: "👩‍⚕️",
          title: "Find a Gynaecologist",
          description: "Book consultations with verified gynaecologists near you.",
          route: "/main/find-doctors?specialty=Gynecology",
          accentColor: "#9333EA",
        },
        {
          icon: "🔬",
          title: "Book Women's Zidezu Labs",
          description: "Hormone panels, PCOS screening, thyroid tests, mammograms.",
          route: "/main/lab-tests",
          accentColor: "#7C3AED",
        },
      ],
    },
    {
      heading: "Wellness Continuum",
      items: [
        {
          icon: "🥗",
          title: "Nutrition for Women",
          description: "Stage-specific nutrition plans (PCOS, pregnancy, menopause).",
          comingSoon: true,
        },
        {
          icon: "🦴",
          title: "Bone Zidezu",
          description: "DEXA scans, calcium & vitamin D tracking, osteoporosis prevention.",
          comingSoon: true,
        },
        {
          icon: "🌺",
          title: "Menopause Support",
          description: "Symptom tracker, HRT guidance, lifestyle and emotional support.",
          comingSoon: true,
        },
        {
          icon: "🧘",
          title: "Mental Wellness",
          description: "Counsellors specialising in women’s mental health.",
          route: "/main/mental-wellness",
          accentColor: "#0891B2",
        },
      ],
    },
  ],
  footerDisclaimer: "Following IAP, FOGSI, WHO and ACOG guidelines.",
};

/**
 * Of the nine cards, the four under Active Now have routes and the five in the later sections are
 * comingSoon, so a card that becomes available may need to change section as well as fields. Two
 * routes carry a query that narrows the page they open: specialty=Pediatrics for the doctors and
 * part=first-aid for medical help. Without it the link would still name the same page but lose
 * that choice. The journey covers newborn to teen, whereas the Mom & Baby card speaks of 0–2
 * years, which is its first part; that card shares its title with womenChildHealth but has its own
 * description.
 */
export const pediatricCare: CategoryLandingConfig = {
  emoji: "🧒",
  title: "Pediatric Development",
  subtitle: "Care from newborn to age 18",
  gradient: ["#E0F2FE", "#BAE6FD"],
  textColor: "#075985",
  journey: [
    { icon: "👶", label: "Newborn" },
    { icon: "🍼", label: "Infant" },
    { icon: "🚼", label: "Toddler" },
    { icon: "🧸", label: "Pre-School" },
    { icon: "🎒", label: "School Age" },
    { icon: "🧑‍🎓", label: "Teen" },
  ],
  intro:
    "An extension of the motherhood ecosystem — covering 0 to 18 years with vaccinations, milestones, screenings and emergency support.",
  sections: [
    {
      heading: "Active Now",
      items: [
        {
          icon: "💉",
          title: "Vaccination Schedule",
          description: "IAP-recommended immunisation timeline with reminders.",
          badge: "Live",
          badgeColor: "#16A34A",
          route: "/main/vaccination",
          accentColor: "#059669",
        },
        {
          icon: "👩‍⚕️",
          title: "Find a Pediatrician",
          description: "Book consultations with verified pediatricians near you.",
          route: "/main/find-doctors?specialty=Pediatrics",
          accentColor: "#0891B2",
        },
        {
          icon: "🤱",
          title: "Mom & Baby ZaveRoz",
          description: "Track baby milestones, growth and tasks (0–2 years).",
          badge: "Live",
          badgeColor: "#16A34A",
          route: "/main/mom-baby",
          accentColor: "#E91E63",
        },
        {
          icon: "🚨",
          title: "Pediatric Emergency",
          description: "Urgent care guidance, ambulance and nearest hospital ER.",
          route: "/main/medical-help?part=first-aid",
          accentColor: "#DC2626",
        },
      ],
    },
    {
      heading: "Growth & Development",
      items: [
        {
          icon: "📏",
          title: "Developmental Milestones",
          description: "Motor, speech, cognitive and social milestones by age.",
          comingSoon: true,
        },
        {
          icon: "🧠",
          title: "Autism & ADHD Screening",
          description: "Validated questionnaires (M-CHAT, etc.) with specialist referrals.",
          comingSoon: true,
        },
        {
          icon: "🥗",
          title: "Child Nutrition",
          description: "Age-appropriate diet plans, picky eater tips and growth tracking.",
          comingSoon: true,
        },
      ],
    },
    {
      heading: "School & Sports",
      items: [
        {
          icon: "🎒",
          title: "School Zidezu Records",
          description: "Vaccination certificates, allergies, medications for school sharing.",
          comingSoon: true,
        },
        {
          icon: "⚽",
          title: "Sports Injury Support",
          description: "Quick triage, physiotherapy and orthopaedic referrals.",
          comingSoon: true,
        },
      ],
    },
  ],
  footerDisclaimer: "Aligned with IAP, AAP and WHO pediatric guidelines.",
};

/**
 * The longest of the configs, with twelve cards in sections of three, four and five; Assisted
 * Living Coordination is the single one marked comingSoon. The At-Home Care routes form a small
 * tree: Doctor Home Visits opens /main/at-home-care itself, and nursing, physiotherapy and
 * teleconsultation are paths below it, so moving the parent means editing four strings. Accent
 * colours repeat on purpose-free terms, since nothing here ties a colour to one card: #DC2626
 * stands on chronic disease, emergency contacts and ambulances alike. There is no journey, because
 * the sections are grouped by kind of help and not by age.
 */
export const elderCare: CategoryLandingConfig = {
  emoji: "👴",
  title: "Elder Care",
  subtitle: "Compassionate care for your loved ones",
  gradient: ["#FFF3E0", "#FFE0B2"],
  textColor: "#7C2D12",
  intro:
    "Coordinated chronic disease management, at-home assistance and priority access — everything aging parents need.",
  sections: [
    {
      heading: "Chronic & Long-Term Care",
      items: [
        {
          icon: "🫀",
          title: "Chronic Disease Management",
          description: "Diabetes, hypertension, cardiac care and more — continuum tracking.",
          route: "/main/chronic-care",
          accentColor: "#DC2626",
        },
        {
          icon: "💊",
          title: "Medication Reminders",
          description: "Daily pill schedule, dosage tracking and refill alerts.",
          route: "/main/medications",
          accentColor: "#DB2777",
        },
        {
          icon: "📊",
          title: "Daily Zidezu Tracker",
          description: "BP, sugar, weight and symptom logging with trend insights.",
          route: "/main/daily-tracker",
          accentColor: "#0891B2",
        },
      ],
    },
    {
      heading: "At-Home Care",
      items: [
        {
          icon: "👩‍⚕️",
          title: "Nursing Services",
          description: "Trained nurses for home visits, injections, wound care and recovery support.",
          route: "/main/at-home-care/nursing",
          accentColor: "#059669",
        },
        {
          icon: "🦽",
          title: "Physiotherapy at Home",
          description: "Rehabilitation sessions for mobility, stroke recovery and joint pain.",
          route: "/main/at-home-care/physiotherapy",
          accentColor: "#7C3AED",
        },
        {
          icon: "🩺",
          title: "Doctor Home Visits",
          description: "General physicians and specialists for in-home consultations.",
          route: "/main/at-home-care",
          accentColor: "#2563EB",
        },
        {
          icon: "📺",
          title: "Teleconsultation",
          description: "Video consultations from the comfort of home.",
          route: "/main/at-home-care/teleconsultation",
          accentColor: "#0EA5E9",
        },
      ],
    },
    {
      heading: "Priority Support",
      items: [
        {
          icon: "🚨",
          title: "Emergency Contacts",
          description: "One-tap SOS to family, doctors and ambulance services.",
          route: "/main/emergency-contacts",
          accentColor: "#DC2626",
        },
        {
          icon: "🚑",
          title: "Ambulance Services",
          description: "Book a nearby ambulance — basic or advanced life support.",
          route: "/main/ambulance-services",
          accentColor: "#DC2626",
        },
        {
          icon: "👨‍👩‍👧",
          title: "Family Connections",
          description: "Link family members to share health updates and care plans.",
          route: "/main/family-connections",
          accentColor: "#059669",
        },
        {
          icon: "⭐",
          title: "Priority Care Plans",
          description: "Subscription plans for faster appointments and dedicated support.",
          route: "/main/subscriptions",
          accentColor: "#F59E0B",
        },
        {
          icon: "🛏️",
          title: "Assisted Living Coordination",
          description: "Care attendants and assisted living facility referrals.",
          comingSoon: true,
        },
      ],
    },
  ],
  footerDisclaimer: "Specialised geriatric services may be limited by location.",
};
