/**
 * Holds the wording, icons and colours for four kinds of care that are announced but not offered
 * yet. Each constant is a complete ComingService that ServiceComingSoon turns into a page, so the
 * type lists what every such page must supply. Point serves two lists, the offerings and the
 * benefits, which the page draws with different widgets. The constants are shared objects: the
 * page maps them into new ones where it needs another shape and leaves them unchanged.
 */
interface Point {
  /**
   * An emoji given as plain text. It need not be unique, because lists are keyed by title.
   */
  icon: string;
  /**
   * Also the React key of a row among the offerings, so two offerings of one service must not
   * share a title. The same title may return in another service, as "Tracheostomy Care" could.
   */
  title: string;
  /**
   * Goes to a row under this name among the offerings, but is handed on as text among the
   * benefits. Renaming it means changing both uses.
   */
  subtitle: string;
}

/** A service that is not offered yet: what it will be, and what is said to whoever asks for it. */
export interface ComingService {
  /** As the backend counts it. */
  serviceType: string;
  /**
   * A hex colour that fills the hero and the interest box. The tagline and description are written
   * on it in the onColor tone, so a new accent has to leave that tone legible.
   */
  accent: string;
  /**
   * Carries no text of its own, unlike the hero of a bookable service; the tagline and the
   * description are placed inside the hero instead.
   */
  hero: { icon: string; title: string };
  /**
   * The lead line at the top of the hero, centred above the description.
   */
  tagline: string;
  description: string;
  /**
   * Handed to the interest box together with serviceType, so it should name the same kind of care
   * that the interest is filed under.
   */
  thanks: string;
  /**
   * The points may be of any number, as the page maps over them: telemedicine has six, the others
   * eight. They share a single card, and title and subtitle head the section.
   */
  offerings: { title: string; subtitle: string; points: readonly Point[] };
  /**
   * Unlike the offerings, this section has a title but no subtitle. Each service here lists four
   * points.
   */
  benefits: { title: string; points: readonly Point[] };
  /**
   * One paragraph, shown in a card whose heading "What Makes Us Different?" is fixed by the page.
   * It should therefore read as an answer to that question.
   */
  difference: string;
  /**
   * The closing line in small, dim type, below the button that leads back.
   */
  brand: string;
}

/**
 * Filed as "pathology" and titled that way in the hero, while the thanks speak of lab tests;
 * changing the serviceType would file new interest under another name. To trace one point of each
 * list: "Lipid Profile" becomes a row with its subtitle, and the subtitle of "Zero Commute"
 * reaches the benefits widget as text.
 */
export const labTestsComing: ComingService = {
  serviceType: "pathology",
  accent: "#1565C0",
  hero: { icon: "🧪", title: "Pathology at Home" },
  tagline: "Lab Tests Without Leaving Your Bed",
  description:
    "Get accurate diagnostic tests with home sample collection by certified phlebotomists. No more early morning rushes to labs or waiting in crowded diagnostic centers.",
  thanks: "We'll notify you when lab tests at home are available!",
  offerings: {
    title: "Tests We'll Offer",
    subtitle: "Comprehensive diagnostic services at your doorstep",
    points: [
      {
        icon: "🩸",
        title: "Complete Blood Count (CBC)",
        subtitle: "Comprehensive analysis of red cells, white cells, and platelets",
      },
      {
        icon: "❤️",
        title: "Lipid Profile",
        subtitle: "Cholesterol, triglycerides, HDL, LDL analysis for heart health",
      },
      { icon: "🦋", title: "Thyroid Panel", subtitle: "T3, T4, TSH tests for thyroid function assessment" },
      {
        icon: "📊",
        title: "Diabetes Screening",
        subtitle: "Fasting glucose, HbA1c, and insulin resistance tests",
      },
      {
        icon: "🫁",
        title: "Liver Function Tests",
        subtitle: "ALT, AST, bilirubin, and albumin for liver health",
      },
      {
        icon: "🫘",
        title: "Kidney Function Tests",
        subtitle: "Creatinine, BUN, and eGFR for kidney assessment",
      },
      { icon: "💊", title: "Vitamin Panels", subtitle: "Vitamin D, B12, folate, and iron deficiency tests" },
      { icon: "🤧", title: "Allergy Testing", subtitle: "IgE panels for food and environmental allergens" },
    ],
  },
  benefits: {
    title: "Why Choose Home Collection?",
    points: [
      {
        icon: "🏠",
        title: "Zero Commute",
        subtitle: "Skip the traffic and long queues at diagnostic centers",
      },
      {
        icon: "👨‍⚕️",
        title: "Trained Phlebotomists",
        subtitle: "Certified professionals with gentle, hygienic collection techniques",
      },
      {
        icon: "⚡",
        title: "Same-Day Reports",
        subtitle: "Digital reports delivered to your app within hours",
      },
      {
        icon: "📋",
        title: "Doctor Consultation",
        subtitle: "Free consultation to understand your test results",
      },
    ],
  },
  difference:
    "Unlike traditional labs, we bring NABL-accredited testing to your home with real-time sample tracking, temperature-controlled transport, and AI-powered report analysis. Our phlebotomists are trained for pediatric and geriatric patients, making blood collection comfortable for everyone.",
  brand: "Yorva Zidezu - Bringing the Lab to You",
};

/**
 * The constant and the serviceType agree here, both saying nursing. "ICU Care at Home" and
 * "Tracheostomy Care" are announced on this page, while advanced care has options of its own for
 * ICU and tracheostomy; a change of wording in one does not reach the other.
 */
export const nursingComing: ComingService = {
  serviceType: "nursing",
  accent: "#AD1457",
  hero: { icon: "👩‍⚕️", title: "Home Nursing Care" },
  tagline: "Hospital-Grade Care, Home Comfort",
  description:
    "Professional nursing services delivered to your doorstep. From post-operative care to elderly assistance, our trained nurses provide compassionate, quality healthcare at home.",
  thanks: "We'll notify you when home nursing is available!",
  offerings: {
    title: "Services We'll Offer",
    subtitle: "Comprehensive nursing care for every need",
    points: [
      {
        icon: "🩹",
        title: "Post-Surgery Care",
        subtitle: "Wound dressing, medication management, and recovery monitoring",
      },
      {
        icon: "👴",
        title: "Elderly Care",
        subtitle: "Daily assistance, medication reminders, and companionship for seniors",
      },
      {
        icon: "🏥",
        title: "ICU Care at Home",
        subtitle: "Ventilator support, critical monitoring, and intensive nursing",
      },
      {
        icon: "👶",
        title: "Mother & Baby Care",
        subtitle: "Postnatal care, breastfeeding support, and newborn care",
      },
      {
        icon: "💉",
        title: "Chronic Disease Management",
        subtitle: "Diabetes care, dialysis support, and long-term condition monitoring",
      },
      { icon: "🤝", title: "Palliative Care", subtitle: "Compassionate end-of-life care and family support" },
      {
        icon: "🫁",
        title: "Tracheostomy Care",
        subtitle: "Specialized care for patients with breathing tubes",
      },
      {
        icon: "🩺",
        title: "Catheter Management",
        subtitle: "Urinary catheter care, replacement, and infection prevention",
      },
    ],
  },
  benefits: {
    title: "Why Home Nursing?",
    points: [
      {
        icon: "✅",
        title: "Verified Nurses",
        subtitle: "Background-checked RNs and GNMs with hospital experience",
      },
      {
        icon: "🌙",
        title: "24/7 Availability",
        subtitle: "Round-the-clock nursing support when you need it",
      },
      { icon: "📊", title: "Daily Reports", subtitle: "Digital health logs shared with your family daily" },
      { icon: "📞", title: "Doctor Connect", subtitle: "Direct line to doctors for emergencies" },
    ],
  },
  difference:
    "Our nurses are not just caregivers – they're healthcare partners. Each nurse undergoes rigorous training in infection control, emergency response, and patient communication. We provide real-time vitals monitoring via smart devices, instant alerts to family members, and seamless coordination with your doctor. Our matching algorithm pairs you with nurses specialized in your specific care needs.",
  brand: "Yorva Zidezu - Caring Hands at Your Home",
};

/**
 * The texts are shown exactly as written, with no values filled in, so figures such as "5+ years
 * experience" have to be kept up to date by hand. The same goes for the other three services.
 */
export const physiotherapyComing: ComingService = {
  serviceType: "physiotherapy",
  accent: "#B45309",
  hero: { icon: "💪", title: "Physiotherapy at Home" },
  tagline: "Recover Faster, Move Better",
  description:
    "Expert physiotherapists at your doorstep. Whether you're recovering from surgery, managing chronic pain, or rehabilitating from an injury – we bring professional physiotherapy to the comfort of your home.",
  thanks: "We'll notify you when physiotherapy is available!",
  offerings: {
    title: "Treatments We'll Offer",
    subtitle: "Comprehensive rehabilitation at your home",
    points: [
      {
        icon: "🏥",
        title: "Post-Surgery Rehabilitation",
        subtitle: "Recovery exercises for joint replacements, fractures, and surgeries",
      },
      {
        icon: "⚽",
        title: "Sports Injury Recovery",
        subtitle: "Treatment for sprains, strains, and athletic injuries",
      },
      {
        icon: "🧠",
        title: "Stroke Rehabilitation",
        subtitle: "Mobility training and neurological recovery exercises",
      },
      {
        icon: "🦴",
        title: "Back & Spine Care",
        subtitle: "Relief from chronic back pain, sciatica, and disc problems",
      },
      {
        icon: "🖐️",
        title: "Arthritis Management",
        subtitle: "Joint mobility exercises and pain management techniques",
      },
      {
        icon: "👴",
        title: "Geriatric Physiotherapy",
        subtitle: "Balance training and fall prevention for elderly",
      },
      {
        icon: "👶",
        title: "Pediatric Physiotherapy",
        subtitle: "Developmental exercises for children with motor delays",
      },
      {
        icon: "🫁",
        title: "Respiratory Physiotherapy",
        subtitle: "Breathing exercises for post-COVID and lung conditions",
      },
    ],
  },
  benefits: {
    title: "Why Home Physiotherapy?",
    points: [
      {
        icon: "👨‍⚕️",
        title: "Expert Therapists",
        subtitle: "Licensed physiotherapists with 5+ years experience",
      },
      {
        icon: "📋",
        title: "Personalized Plans",
        subtitle: "Treatment customized to your specific condition",
      },
      { icon: "🏋️", title: "Equipment Included", subtitle: "Therapists bring all necessary equipment" },
      { icon: "📈", title: "Progress Tracking", subtitle: "Digital reports showing your recovery journey" },
    ],
  },
  difference:
    "Our physiotherapists don't just treat symptoms – they address root causes. Using AI-powered movement analysis via your phone camera, we create precise treatment plans. Each session includes video-guided exercises you can practice between visits. We coordinate with your orthopedic surgeon or neurologist for holistic care. Plus, our therapists are trained in the latest techniques like dry needling, cupping, and electrotherapy.",
  brand: "Yorva Zidezu - Movement is Medicine",
};

/**
 * Filed as "telemedicine", although the constant speaks of teleconsultation; the page takes the
 * serviceType from here and never derives it from a name. Its offerings are kinds of doctors
 * rather than treatments, which is why the section has a heading of its own, "Specialists
 * Available".
 */
export const teleconsultationComing: ComingService = {
  serviceType: "telemedicine",
  accent: "#2E7D32",
  hero: { icon: "📱", title: "Telemedicine" },
  tagline: "Expert Doctors, One Tap Away",
  description:
    "Skip the waiting room. Consult with verified specialists via HD video calls from the comfort of your home. Get prescriptions, lab orders, and medical advice instantly.",
  thanks: "We'll notify you when telemedicine is available!",
  offerings: {
    title: "Specialists Available",
    subtitle: "Access to 20+ medical specialties",
    points: [
      {
        icon: "👨‍⚕️",
        title: "General Physician",
        subtitle: "Consult for fever, cold, infections, and general health concerns",
      },
      {
        icon: "🏥",
        title: "Specialist Doctors",
        subtitle: "Cardiologists, dermatologists, orthopedics, and more specialists",
      },
      {
        icon: "🧠",
        title: "Mental Zidezu",
        subtitle: "Psychiatrists and psychologists for counseling and therapy",
      },
      {
        icon: "👶",
        title: "Pediatric Care",
        subtitle: "Child specialists for your little one's health concerns",
      },
      {
        icon: "👩",
        title: "Women's Zidezu",
        subtitle: "Gynecologists and obstetricians for women-specific care",
      },
      {
        icon: "🔍",
        title: "Second Opinion",
        subtitle: "Get expert opinions on diagnoses and treatment plans",
      },
    ],
  },
  benefits: {
    title: "Why Choose Telemedicine?",
    points: [
      { icon: "⚡", title: "Instant Access", subtitle: "Connect with doctors within minutes, not days" },
      { icon: "📹", title: "HD Video Calls", subtitle: "Crystal clear video consultations from anywhere" },
      { icon: "📝", title: "Digital Prescriptions", subtitle: "E-prescriptions sent directly to your app" },
      { icon: "🔄", title: "Follow-up Care", subtitle: "Free follow-ups within 7 days of consultation" },
    ],
  },
  difference:
    "Our telemedicine platform features AI-powered symptom assessment before your consultation, ensuring doctors have complete context. We offer multi-language support, integration with your health records, and direct coordination with local pharmacies for medicine delivery. Every doctor is verified with 5+ years of experience.",
  brand: "Yorva Zidezu - Healthcare Without Boundaries",
};
