/*
 * Holds the content of the chronic care pages as typed data: one page to choose a condition from,
 * and a page for each of the conditions. Nothing runs here beyond building the objects; the
 * landing page component turns them into stages, cards and presses. Screens are named by path
 * alone, and several pages point to the same ones, such as the medications screen, so a path that
 * moves has to be changed in each place. To open a service that is still to come, replace its
 * comingSoon flag with a route and an accentColor, as the item type demands both.
 */
import type { CategoryLandingConfig } from "./CategoryLanding";

/**
 * The page to choose from. It has no journey, so the landing page falls back to an empty list and
 * leaves out the card with the stages; the intro comes first under the header. Its single section
 * holds five items, each with a route under "/main/chronic/". Pressing "Diabetes Care", for
 * example, finds no comingSoon flag and pushes "/main/chronic/diabetes". The arrows in the
 * descriptions are plain text and have no tie to the journey of the page behind the card, so a
 * change of stages there has to be carried over here by hand.
 */
export const chronicCare: CategoryLandingConfig = {
  emoji: "🫀",
  title: "Chronic Care",
  subtitle: "Continuum-based care for long-term conditions",
  gradient: ["#E8F5E9", "#C8E6C9"],
  textColor: "#1B5E20",
  intro:
    "Each continuum guides you from screening to lifelong management — with tracking, reminders, AI insights and connected services.",
  sections: [
    {
      heading: "Choose Your Continuum",
      items: [
        {
          icon: "🩸",
          title: "Diabetes Care",
          description: "Prediabetes → diagnosis → medication → monitoring → complications prevention.",
          route: "/main/chronic/diabetes",
          accentColor: "#DC2626",
        },
        {
          icon: "❤️",
          title: "Cardiac Care",
          description: "Risk screening → prevention → surgery → rehab → lifelong monitoring.",
          route: "/main/chronic/cardiac",
          accentColor: "#E11D48",
        },
        {
          icon: "🎗️",
          title: "Cancer Care",
          description: "Screening → diagnosis → treatment → recovery → palliative & emotional support.",
          route: "/main/chronic/cancer",
          accentColor: "#9333EA",
        },
        {
          icon: "🦵",
          title: "Surgery & Recovery",
          description: "Pre-op → admission → surgery → discharge → physiotherapy & home recovery.",
          route: "/main/chronic/surgery-recovery",
          accentColor: "#F59E0B",
        },
        {
          icon: "🏠",
          title: "Post-Hospitalization",
          description: "Discharge → medicines → nurse visits → follow-ups → complete recovery.",
          route: "/main/chronic/post-hospitalization",
          accentColor: "#0891B2",
        },
      ],
    },
  ],
  footerDisclaimer: "These continuums supplement — not replace — your treating physician's advice.",
};

/**
 * Each of the ten services here has a route, so no press on this page ends in the "Coming Soon"
 * alert. The six stages bring their own icons, which is why no numbers appear in the dots; five
 * lines join them, as the first stage has none before it. The laboratory and doctor routes carry
 * no query, so those screens are told nothing of cancer from here. Accent colours repeat, as
 * "#9333EA" does for appointments and emotional support: they only tint the card's edge and
 * identify nothing, unlike the titles, which are keys within their section.
 */
export const cancer: CategoryLandingConfig = {
  emoji: "🎗️",
  title: "Cancer Care Continuum",
  subtitle: "Compassionate care at every step",
  gradient: ["#F3E8FF", "#E9D5FF"],
  textColor: "#4C1D95",
  journey: [
    { icon: "🔍", label: "Screening" },
    { icon: "🩺", label: "Diagnosis" },
    { icon: "💊", label: "Treatment" },
    { icon: "🩹", label: "Surgery" },
    { icon: "🌱", label: "Recovery" },
    { icon: "🤍", label: "Palliative" },
  ],
  intro:
    "You are not alone in this journey. We help with appointments, second opinions, emotional support and financial coordination.",
  sections: [
    {
      heading: "Diagnosis & Care Coordination",
      items: [
        {
          icon: "📅",
          title: "Appointment Coordination",
          description: "Schedule oncologist, surgeon, radiologist visits in one place.",
          route: "/main/find-doctors",
          accentColor: "#9333EA",
        },
        {
          icon: "👥",
          title: "Get a Second Opinion",
          description: "Expert second opinions from top oncologists across India.",
          route: "/main/second-opinion",
          accentColor: "#0891B2",
        },
        {
          icon: "🏥",
          title: "Hospital Navigation",
          description: "Find cancer specialty hospitals and treatment centers.",
          route: "/main/find-hospitals",
          accentColor: "#059669",
        },
        {
          icon: "🔬",
          title: "Cancer Screening Tests",
          description: "Mammograms, PAP smears, PSA, colonoscopy and tumour markers.",
          route: "/main/lab-tests",
          accentColor: "#7C3AED",
        },
      ],
    },
    {
      heading: "Treatment Support",
      items: [
        {
          icon: "💊",
          title: "Medicine Management",
          description: "Chemotherapy schedules, side-effect tracking and pill reminders.",
          route: "/main/medications",
          accentColor: "#DB2777",
        },
        {
          icon: "🏠",
          title: "Home Care During Treatment",
          description: "Nursing visits, IV care and palliative support at home.",
          route: "/main/at-home-care/nursing",
          accentColor: "#F59E0B",
        },
        {
          icon: "📺",
          title: "Teleconsultation",
          description: "Avoid hospital visits with secure video consultations.",
          route: "/main/at-home-care/teleconsultation",
          accentColor: "#0EA5E9",
        },
      ],
    },
    {
      heading: "Emotional & Financial Support",
      items: [
        {
          icon: "🤗",
          title: "Emotional Support",
          description: "Counsellors and support groups for patients and caregivers.",
          route: "/main/mental-wellness",
          accentColor: "#9333EA",
        },
        {
          icon: "💰",
          title: "Financial Coordination",
          description: "Insurance claims, NGO support and treatment financing guidance.",
          route: "/main/insurance-support",
          accentColor: "#16A34A",
        },
        {
          icon: "👨‍👩‍👧",
          title: "Family Support",
          description: "Add caregivers to share updates, schedules and reports.",
          route: "/main/family-connections",
          accentColor: "#0891B2",
        },
      ],
    },
  ],
  footerDisclaimer: "We support, never substitute, your oncology team. Stay strong — we're with you.",
};

/**
 * Two routes carry a query that tells the next screen what to start from. In
 * "recommendedTest=Lipid%20Profile" the %20 is an encoded space, so the value read there is "Lipid
 * Profile"; keep the encoding when a name has spaces. "specialty=Cardiology" needs none. Of the
 * nine services only "ECG Tracking" is still to come: it has no accentColor, its card gets the
 * "Coming Soon" badge, and a press shows the alert with its title in quotes. The stages are a
 * picture of the course of care and not links, so their order and labels can change without
 * touching the services.
 */
export const cardiac: CategoryLandingConfig = {
  emoji: "❤️",
  title: "Cardiac Care Continuum",
  subtitle: "Heart health from prevention to lifelong monitoring",
  gradient: ["#FEE2E2", "#FCA5A5"],
  textColor: "#7F1D1D",
  journey: [
    { icon: "🔍", label: "Risk Screening" },
    { icon: "🛡️", label: "Prevention" },
    { icon: "⚡", label: "Event" },
    { icon: "🩺", label: "Surgery" },
    { icon: "🧘", label: "Rehab" },
    { icon: "💓", label: "Lifelong" },
  ],
  intro:
    "Comprehensive heart care with wearable integration, ECG tracking, BP monitoring and 24/7 emergency response.",
  sections: [
    {
      heading: "Daily Monitoring",
      items: [
        {
          icon: "🩺",
          title: "BP Monitoring",
          description: "Log blood pressure readings, track trends and identify warning signs.",
          route: "/main/daily-tracker",
          accentColor: "#DC2626",
        },
        {
          icon: "⏱️",
          title: "ECG Tracking",
          description: "Capture ECG via wearable, share with cardiologist in one tap.",
          comingSoon: true,
        },
        {
          icon: "⌚",
          title: "Wearable Integration",
          description: "Connect smartwatch to track heart rate, HRV and activity.",
          route: "/main/smartwatch-connect",
          accentColor: "#7C3AED",
        },
        {
          icon: "💊",
          title: "Medication Adherence",
          description: "Reminders for BP, statin, blood thinner medications.",
          route: "/main/medications",
          accentColor: "#DB2777",
        },
      ],
    },
    {
      heading: "Lab Tests & Doctor Visits",
      items: [
        {
          icon: "🔬",
          title: "Lipid Profile & Cardiac Markers",
          description: "Cholesterol, troponin, BNP — home collection available.",
          route: "/main/lab-tests?recommendedTest=Lipid%20Profile",
          accentColor: "#7C3AED",
        },
        {
          icon: "👩‍⚕️",
          title: "Consult a Cardiologist",
          description: "Book with verified cardiologists for in-person or video consults.",
          route: "/main/find-doctors?specialty=Cardiology",
          accentColor: "#2563EB",
        },
      ],
    },
    {
      heading: "Recovery & Emergency",
      items: [
        {
          icon: "🧘",
          title: "Cardiac Rehab Tracking",
          description: "Post-surgery exercise plans, physiotherapy and milestone tracking.",
          route: "/main/at-home-care/physiotherapy",
          accentColor: "#F59E0B",
        },
        {
          icon: "🚑",
          title: "Ambulance Priority",
          description: "Pre-registered emergency profile for fastest dispatch.",
          route: "/main/ambulance-services",
          accentColor: "#DC2626",
        },
        {
          icon: "🚨",
          title: "Emergency Response",
          description: "One-tap SOS to your cardiologist, family and ambulance.",
          route: "/main/medical-help?part=first-aid",
          accentColor: "#DC2626",
        },
      ],
    },
  ],
  footerDisclaimer: "Cardiac symptoms can be life-threatening. Call emergency services for chest pain.",
};

/**
 * Four of the nine services are still to come, three of them under "Complication Prevention",
 * where only the emergency card leads to another screen. "AI Risk Prediction" shows how the two
 * badges meet: "AI" in its own violet comes first, then "Coming Soon". Were its comingSoon flag
 * replaced by a route and an accent colour, the "AI" badge would stay. The laboratory route passes
 * "HbA1c" and the doctor route "General", both as query values and so case and spelling matter to
 * whatever compares them. The emergency route, with "part=first-aid", is the same text as on the
 * cardiac and post-hospital pages.
 */
export const diabetes: CategoryLandingConfig = {
  emoji: "🩸",
  title: "Diabetes Care Continuum",
  subtitle: "From prediabetes to lifelong management",
  gradient: ["#FEE2E2", "#FECACA"],
  textColor: "#7F1D1D",
  journey: [
    { icon: "🔍", label: "Risk Screening" },
    { icon: "⚠️", label: "Prediabetes" },
    { icon: "🩺", label: "Diagnosis" },
    { icon: "💊", label: "Medication" },
    { icon: "📊", label: "Monitoring" },
    { icon: "🛡️", label: "Prevention" },
  ],
  intro:
    "Stay ahead of diabetes complications with daily glucose tracking, lifestyle plans, smart reminders and AI risk scoring.",
  sections: [
    {
      heading: "Daily Management",
      items: [
        {
          icon: "🩸",
          title: "Glucose Tracking",
          description: "Log blood sugar readings, view trends and share with your doctor.",
          route: "/main/daily-tracker",
          accentColor: "#DC2626",
        },
        {
          icon: "💊",
          title: "Medicine Adherence",
          description: "Pill reminders, dosage tracking and refill alerts.",
          route: "/main/medications",
          accentColor: "#DB2777",
        },
        {
          icon: "🥗",
          title: "Personalized Diet Plans",
          description: "Low-GI meal plans crafted for diabetics with calorie tracking.",
          comingSoon: true,
        },
      ],
    },
    {
      heading: "Lab Tests & Doctor Visits",
      items: [
        {
          icon: "🔬",
          title: "HbA1c & Diabetic Panel",
          description: "Schedule quarterly HbA1c, lipid profile and kidney function tests.",
          route: "/main/lab-tests?recommendedTest=HbA1c",
          accentColor: "#7C3AED",
        },
        {
          icon: "👩‍⚕️",
          title: "Consult an Endocrinologist",
          description: "Book with diabetes specialists and general physicians.",
          route: "/main/find-doctors?specialty=General",
          accentColor: "#2563EB",
        },
      ],
    },
    {
      heading: "Complication Prevention",
      items: [
        {
          icon: "👣",
          title: "Foot Care Alerts",
          description: "Daily foot inspection reminders and ulcer prevention tips.",
          comingSoon: true,
        },
        {
          icon: "👁️",
          title: "Retina Check Reminders",
          description: "Annual eye exam reminders and ophthalmologist booking.",
          comingSoon: true,
        },
        {
          icon: "🤖",
          title: "AI Risk Prediction",
          description: "Personalised risk scores for complications based on your data.",
          badge: "AI",
          badgeColor: "#7C3AED",
          comingSoon: true,
        },
        {
          icon: "🚨",
          title: "Hypoglycemia Emergency",
          description: "Quick guidance for low-sugar emergencies and ambulance access.",
          route: "/main/medical-help?part=first-aid",
          accentColor: "#DC2626",
        },
      ],
    },
  ],
  footerDisclaimer: "This continuum supports — but does not replace — your diabetologist's plan.",
};

/**
 * Five stages here, so the strip draws four joining lines; the number follows from the list and is
 * set nowhere else. Seven of the nine services have a route. The other two stand together in
 * "Safety Net": "Complications Alerts" with an "AI" badge before its "Coming Soon", and "Follow-up
 * Reminders" with the latter alone. The home care routes name the kind of care as the last part of
 * the path, "nursing", "physiotherapy" or "teleconsultation", and not as a query, so another kind
 * is reached by changing that part.
 */
export const postHospitalization: CategoryLandingConfig = {
  emoji: "🏠",
  title: "Post-Hospitalization",
  subtitle: "Bridging the gap after discharge",
  gradient: ["#CFFAFE", "#A5F3FC"],
  textColor: "#164E63",
  journey: [
    { icon: "📤", label: "Discharge" },
    { icon: "💊", label: "Medicines" },
    { icon: "🧘", label: "Rehab" },
    { icon: "📅", label: "Follow-up" },
    { icon: "✨", label: "Recovery" },
  ],
  intro:
    "Most hospitals abandon patients after discharge — we don’t. Coordinated medicines, nurse visits, follow-ups and complication alerts.",
  sections: [
    {
      heading: "Immediate Discharge Care",
      items: [
        {
          icon: "📄",
          title: "Discharge Plan & Records",
          description: "Upload discharge summary and get a structured care plan.",
          route: "/main/health-records",
          accentColor: "#0891B2",
        },
        {
          icon: "💊",
          title: "Medicine Tracking",
          description: "Daily reminders for every prescribed medication.",
          route: "/main/medications",
          accentColor: "#DB2777",
        },
        {
          icon: "👩‍⚕️",
          title: "Nurse Visits",
          description: "IV, wound dressing, vitals monitoring at home.",
          route: "/main/at-home-care/nursing",
          accentColor: "#059669",
        },
      ],
    },
    {
      heading: "Recovery & Rehab",
      items: [
        {
          icon: "🧘",
          title: "Physiotherapy",
          description: "Home physio for mobility recovery and pain management.",
          route: "/main/at-home-care/physiotherapy",
          accentColor: "#7C3AED",
        },
        {
          icon: "📺",
          title: "Teleconsultation Follow-ups",
          description: "Video consults to avoid unnecessary hospital revisits.",
          route: "/main/at-home-care/teleconsultation",
          accentColor: "#0EA5E9",
        },
        {
          icon: "🔬",
          title: "Home Diagnostics",
          description: "Routine blood tests at home to track recovery progress.",
          route: "/main/lab-tests",
          accentColor: "#7C3AED",
        },
      ],
    },
    {
      heading: "Safety Net",
      items: [
        {
          icon: "⚠️",
          title: "Complications Alerts",
          description: "Symptom tracking with red-flag alerts to your care team.",
          badge: "AI",
          badgeColor: "#7C3AED",
          comingSoon: true,
        },
        {
          icon: "📅",
          title: "Follow-up Reminders",
          description: "Automated reminders for follow-up appointments.",
          comingSoon: true,
        },
        {
          icon: "🚨",
          title: "Emergency Quick Access",
          description: "One-tap ambulance and SOS to your discharge team.",
          route: "/main/medical-help?part=first-aid",
          accentColor: "#DC2626",
        },
      ],
    },
  ],
  footerDisclaimer: "Coordination with your treating hospital is recommended for complex cases.",
};

/**
 * The sections follow the order of time, before, during and after the operation, and are drawn in
 * the order of the array, as are the cards within them. Three of the eleven services are still to
 * come: two before surgery and "Wound Monitoring" after it, the only one here with an "AI" badge.
 * Icons may repeat, as 🏥 does for admission and for the elective programmes, because the cards are
 * keyed by title. "Surgery" and "Discharge" are separate stages in the journey but share one
 * section: nothing links stages to sections, so their numbers need not agree.
 */
export const surgeryRecovery: CategoryLandingConfig = {
  emoji: "🦵",
  title: "Surgery & Recovery",
  subtitle: "From planning to full recovery",
  gradient: ["#FEF3C7", "#FDE68A"],
  textColor: "#78350F",
  journey: [
    { icon: "🩺", label: "Diagnosis" },
    { icon: "📅", label: "Planning" },
    { icon: "🏥", label: "Admission" },
    { icon: "🩹", label: "Surgery" },
    { icon: "📤", label: "Discharge" },
    { icon: "🧘", label: "Rehab" },
  ],
  intro:
    "Designed for knee replacement, spine, bariatric, cosmetic and cardiac surgeries — coordinated pre-op to full recovery.",
  sections: [
    {
      heading: "Pre-Surgery",
      items: [
        {
          icon: "✅",
          title: "Pre-Op Checklist",
          description: "Personalised checklists: fasting, medications, paperwork, packing.",
          comingSoon: true,
        },
        {
          icon: "🔬",
          title: "Pre-Op Lab Tests",
          description: "Schedule fitness tests, anaesthesia clearance, X-rays.",
          route: "/main/lab-tests",
          accentColor: "#7C3AED",
        },
        {
          icon: "👥",
          title: "Second Opinion",
          description: "Confirm your surgery plan with another expert.",
          route: "/main/second-opinion",
          accentColor: "#0891B2",
        },
        {
          icon: "🏥",
          title: "Admission Coordination",
          description: "Hospital paperwork, room booking, insurance pre-auth.",
          comingSoon: true,
        },
      ],
    },
    {
      heading: "Surgery & Discharge",
      items: [
        {
          icon: "👩‍⚕️",
          title: "Find a Surgeon",
          description: "Book consultations with verified surgical specialists.",
          route: "/main/find-doctors",
          accentColor: "#2563EB",
        },
        {
          icon: "🏥",
          title: "Elective Surgery Programs",
          description: "Piles, hernia, cataract, knee — packaged elective surgery offerings.",
          route: "/main/elective-surgery",
          accentColor: "#F59E0B",
        },
        {
          icon: "📄",
          title: "Discharge Summary",
          description: "Save and access discharge documents anytime.",
          route: "/main/health-records",
          accentColor: "#059669",
        },
      ],
    },
    {
      heading: "Post-Op Recovery",
      items: [
        {
          icon: "🏠",
          title: "Home Recovery Care",
          description: "Nursing visits, wound care and recovery monitoring.",
          route: "/main/at-home-care/nursing",
          accentColor: "#F59E0B",
        },
        {
          icon: "🧘",
          title: "Physiotherapy at Home",
          description: "Personalised rehab for knee, spine, hip and shoulder surgeries.",
          route: "/main/at-home-care/physiotherapy",
          accentColor: "#7C3AED",
        },
        {
          icon: "🩹",
          title: "Wound Monitoring",
          description: "Photo logs and AI-assisted infection alerts.",
          badge: "AI",
          badgeColor: "#7C3AED",
          comingSoon: true,
        },
        {
          icon: "💊",
          title: "Medication Schedule",
          description: "Pain meds, antibiotics, blood thinners with reminders.",
          route: "/main/medications",
          accentColor: "#DB2777",
        },
      ],
    },
  ],
  footerDisclaimer:
    "Follow your surgeon's post-op instructions. Seek urgent care if you notice complications.",
};
