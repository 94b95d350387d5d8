/*
 * Holds three disclaimers as plain data, which `LegalScreens` hands to `LegalPage` to draw. None
 * of them sets `opens`, so all their sections are shown in full, numbered by their place in the
 * list. Longer contents are template literals in which each line break counts: an opening line and
 * its "•" lines follow each other without an empty line and so form one block. Those lines must
 * start at the left margin, because a mark is recognised only as the first character of a line.
 * Section ids serve as keys within one page, so two pages may both use "questionnaires", but one
 * page may not use it twice.
 */
import { color } from "@/platform/theme";
import type { LegalText } from "./legalText";
import { OPERATOR } from "./operator";

/** White text can be read on both. */
const ORANGE = "#C2410C";
/**
 * Against white its contrast is about 7.1 to 1, and that of the orange about 5.2 to 1; both are
 * above the 4.5 to 1 that WCAG asks for normal text. A replacement has to stay dark enough, since
 * both serve as the `fill` of a hero, which carries white text. This one also colours the border
 * of the notice on the AI page, so a change shows in two places there.
 */
const VIOLET = "#6D28D9";

/**
 * The ten sections are numbered when they are drawn, from "1. Not a Medical Device" to "10.
 * Children and Minors". A section put in between shifts all later numbers, so the wording refers
 * to no section by number. Contents in plain quotes have no line breaks and come out as one
 * paragraph; those with a list need a template literal. The section on the doctor-patient
 * relationship is a template literal for another reason: it takes the company's name from
 * `OPERATOR`, so that a change of name is made in one place. Without a `box`, the footer follows
 * the last section directly.
 */
export const MEDICAL_DISCLAIMER: LegalText = {
  title: "Medical Disclaimer",
  hero: {
    icon: "⚕️",
    title: "Important Medical Information",
    text: "Please read carefully before using Yorva Zidezu",
    fill: color.emergency,
  },
  notice: {
    icon: "⚠️",
    text: "YORVA ZIDEZU IS NOT A MEDICAL DEVICE. IT IS NOT MEANT TO DIAGNOSE, TREAT, CURE OR PREVENT ANY DISEASE OR MEDICAL CONDITION.",
    color: color.emergency,
  },
  sections: [
    {
      id: "not-a-device",
      title: "Not a Medical Device",
      content:
        "The app is not a regulated medical device, unless we say so and it has been approved. It has not been evaluated, cleared or approved by the Central Drugs Standard Control Organisation (CDSCO), the FDA or any other regulator of medical devices.",
    },
    {
      id: "information-only",
      title: "Informational Purpose Only",
      content: `All health information in the app is general and for education. This includes AI-assisted wellness insights, informational questionnaires and tracking. This information:
• Is not medical advice
• Does not replace a consultation
• Is not for diagnosing yourself
• Must never delay your care
• May be inaccurate, incomplete or not right for you`,
    },
    {
      id: "ai-limits",
      title: "AI-Assisted Features Limitations",
      content: `Our AI gives informational wellness insights and non-diagnostic analytics. Its results:
• Are built on statistical models and general information
• Are not diagnoses or predictions
• May be inaccurate or incomplete
• Cannot allow for your own conditions, medicines or circumstances
• Need to be checked by a qualified professional`,
    },
    {
      id: "wearables",
      title: "Wearable Device Data",
      content: `Data from smartwatches, fitness bands and smart rings is for informational tracking. This data:
• May be inaccurate or late
• Is not real-time medical monitoring
• Is no basis for diagnosing an emergency
• Does not replace medical equipment or clinical measurements`,
    },
    {
      id: "questionnaires",
      title: "Informational Zidezu Questionnaires",
      content: `Questionnaires give you general information and help you talk to your doctor. Do not use them for:
• Diagnosing yourself
• Judging how serious your symptoms are
• Deciding whether to seek emergency care
• Replacing a consultation`,
    },
    {
      id: "professionals",
      title: "Always Consult Healthcare Professionals",
      content:
        "Before you decide about your health, consult a qualified professional, such as a licensed physician. Never ignore medical advice, or wait to seek it, because of something in the app.",
    },
    {
      id: "emergencies",
      title: "Emergency Situations",
      content:
        "IN A MEDICAL EMERGENCY, CALL YOUR LOCAL EMERGENCY NUMBER AT ONCE (112 IN INDIA), OR GO TO THE NEAREST EMERGENCY ROOM. DO NOT RELY ON THE APP ALONE.",
    },
    {
      id: "no-relationship",
      title: "No Doctor-Patient Relationship",
      content: `Using the app creates no doctor-patient relationship between you and ${OPERATOR.company} or its staff. Providers whom you reach through the app have their own relationships with their patients.`,
    },
    {
      id: "teleconsultation",
      title: "Teleconsultation Services",
      content: `Teleconsultations are given by independent licensed professionals. They work under India's Telemedicine Practice Guidelines 2020 of the Board of Governors (Medical Council of India). Teleconsultations:
• Follow the provider's own terms and judgement
• Have limits that a visit in person does not have
• Do not suit every condition, and do not suit emergencies
• Need accurate and complete information from you`,
    },
    {
      id: "minors",
      title: "Children and Minors",
      content: `Features for minors (under 18) are used under the supervision of a parent or guardian. Under the telemedicine guidelines, an adult takes part in a child's teleconsultation. Parents and guardians:
• Give accurate information about the child
• Make all healthcare decisions
• Consult pediatric professionals`,
    },
  ],
  footer:
    "By using the app, you confirm that you have read and understood this Medical Disclaimer and agree to it.",
  date: "Last Updated: May 2026",
};

/**
 * Three colours set the parts of this page apart: orange for the hero, `color.care` for the notice
 * and `color.emergency` for the closing box. Of the three disclaimers, only this one lists
 * `numbers` in its box, which `LegalPage` draws as large tiles below the box's text. They are
 * strings, because they are shown as they stand and also serve as keys. The number 112 is written
 * out in the notice and in the box, and again in the medical and AI disclaimers, so a change has
 * to be made in each of them. A `note` stands outside the list, as a paragraph of its own below
 * the content.
 */
export const EMERGENCY_DISCLAIMER: LegalText = {
  title: "Emergency Services Disclaimer",
  hero: {
    icon: "🚨",
    title: "Emergency Services Limitations",
    text: "Important information about our emergency features",
    fill: ORANGE,
  },
  notice: {
    icon: "📞",
    text: "In a medical emergency, always call 112 (India) or your local emergency number first. Do not rely on the app alone.",
    color: color.care,
  },
  sections: [
    {
      id: "availability",
      title: "No Guarantee of Service Availability",
      content: `We cannot guarantee:
• An ambulance at any given time
• When help responds or arrives
• Specific equipment or personnel
• A hospital bed or admission
• A service without interruptions`,
    },
    {
      id: "factors",
      title: "Factors Beyond Our Control",
      content: `Help can be delayed or prevented by:
• Traffic and road access
• Weather
• Outside ambulance providers that are not available
• Full hospitals
• Weak network or inexact GPS
• Where you are, and which areas are covered
• Time of day and demand
• Natural disasters or civil emergencies`,
    },
    {
      id: "providers",
      title: "Third-Party Service Providers",
      content: `Ambulances, paramedics and hospital coordination come from independent vendors and institutions. The app:
• Is a technology platform that connects you with them
• Owns and runs no ambulances
• Employs no paramedics or emergency medical technicians directly
• Does not answer for what a provider does
• Cannot guarantee a provider's qualifications or conduct`,
    },
    {
      id: "location",
      title: "Location and GPS Limitations",
      content: `Your location on the map:
• May be inaccurate indoors or in crowded parts of a city
• May lag behind where you are now
• May fail because of device settings, an empty battery or technical faults
• May be missing where coverage is poor`,
      note: "Check your location, and tell responders exactly where you are. You are responsible for this. A landmark helps them.",
    },
    {
      id: "contacts",
      title: "Emergency Contact Notifications",
      content: `When you send an SOS, the app tries to notify your emergency contacts. But:
• Delivery is not guaranteed
• SMS and calls can fail
• Your contacts may not answer
• You should keep other ways to reach them`,
    },
    {
      id: "sharing",
      title: "Data Sharing During Emergencies",
      content: `By using the emergency features, you allow us to share your data with:
• Ambulance providers and paramedics
• Hospitals and emergency departments
• Your emergency contacts
• Healthcare coordinators and dispatchers`,
      note: "We may share your location, a summary of your health profile, the details of your emergency contacts and the medical history that you gave us.",
    },
    {
      id: "misuse",
      title: "Misuse of Emergency Services",
      content: `If you honestly believe that someone needs help, call for it. That is no misuse. False, fraudulent or abusive use is forbidden, and may bring:
• The immediate end of your account
• A report to the police
• A claim for the costs of false alerts
• Legal action under Indian law
• A permanent ban`,
    },
    {
      id: "liability",
      title: "Limitation of Liability",
      content: `As far as the law allows, ${OPERATOR.company} and its affiliates are not liable for:
• Help that responds or arrives late
• Ambulances or services that are not available
• Acts or negligence of outside providers
• Wrong location data or GPS failures
• Network outages or technical failures
• Any injury, loss or damage from using the emergency services`,
    },
    {
      id: "responsibilities",
      title: "Your Responsibilities",
      content: `Be ready before you need help:
• Keep your health profile and emergency contacts up to date
• Keep location services on and accurate
• Tell the truth about the emergency
• Have a backup plan: the nearest hospital, and other people to call
• Do not rely on the app alone when a life is in danger`,
    },
  ],
  box: {
    title: "🆘 Remember",
    text: "For life-threatening emergencies, ALWAYS call:",
    color: color.emergency,
    numbers: [
      { number: "112", label: "All Emergencies" },
      { number: "102", label: "Ambulance" },
      { number: "108", label: "Medical Emergency" },
    ],
  },
  footer:
    "By using the app's emergency features, you confirm that you have read and understood this Emergency Services Disclaimer and agree to it.",
  date: "Last Updated: May 2026",
};

/**
 * The section "does-not" sets `warning`, which gives it dark red text on a light red background.
 * Its opening line has no mark and is drawn as running text, while "❌ Make clinical decisions" is
 * split into the mark and the item. The double asterisks around the note on accuracy make it bold
 * and have to come in pairs. The box has no `numbers`, so it shows just its title and text. Some
 * sentences describe what the app does, such as withdrawing consent to AI processing in Settings,
 * so the wording and the app's behaviour have to be kept in step. The date is plain text, written
 * separately in each disclaimer, and does not follow an edit by itself.
 */
export const AI_DISCLAIMER: LegalText = {
  title: "AI Features Disclaimer",
  hero: {
    icon: "🤖",
    title: "AI-Assisted Features",
    text: "Understanding the limitations of our AI technology",
    fill: VIOLET,
  },
  notice: {
    icon: "ℹ️",
    text: "Our AI features give informational wellness insights only. They give no diagnoses, predictions or professional medical advice.",
    color: VIOLET,
  },
  sections: [
    {
      id: "does",
      title: "What Our AI Does",
      content: `Our AI features give you:
• Informational wellness insights from your health data
• Non-diagnostic analytics and trends
• General health information and education
• Wellness suggestions that fit you, but are no medical recommendations
• Summaries and charts of what you track`,
    },
    {
      id: "does-not",
      title: "What Our AI Does NOT Do",
      content: `Our AI features do not:
❌ Diagnose any disease or condition
❌ Predict outcomes, or how a disease will progress
❌ Prescribe medicines or treatments
❌ Replace a consultation
❌ Guide you in an emergency: call 112
❌ Detect or screen for specific diseases
❌ Make clinical decisions`,
      warning: true,
    },
    {
      id: "accuracy",
      title: "Accuracy Limitations",
      content: `What our AI says may:
• Be inaccurate or incomplete for you
• Rest on data about many people that does not fit you
• Be only as good as the data that you give
• Carry a bias of its algorithms
• Be out of date when medical guidelines change`,
      note: "**Always check what the AI says with a qualified professional.**",
    },
    {
      id: "score",
      title: "Zidezu Score & Insights",
      content: `The Zidezu Score and the insights:
• Are informational indicators, drawn from what you report yourself
• Are not a clinical assessment
• Are not a validated diagnostic tool
• Are general wellness indicators, not medical metrics
• Change with how good and how complete your data is`,
    },
    {
      id: "questionnaires",
      title: "Informational Zidezu Questionnaires",
      content: `Our questionnaires are sometimes called "symptom checkers". They:
• Are informational tools that help you understand general health topics
• Help you talk to your healthcare providers
• Are not diagnostic or screening tools
• Do not replace a professional evaluation`,
    },
    {
      id: "assistant",
      title: "AI Assistant (Dr. Zivanta)",
      content: `Dr. Zivanta gives you:
• General health information and education
• Guidance on using the app's features
• Wellness tips from general guidelines`,
      note: "Dr. Zivanta is a computer program, not a licensed medical professional. It gives no medical advice, diagnoses or treatment recommendations. India's telemedicine guidelines leave these to registered doctors.",
    },
    {
      id: "processing",
      title: "Data Processing",
      content: `Our AI features process your health data with:
• Machine learning
• Statistical models
• Natural language processing, which reads what people write and say`,
      note: "Your data is encrypted and processed under our Privacy Policy. You can withdraw your consent to AI processing at any time in Settings.",
    },
    {
      id: "improvement",
      title: "Continuous Improvement",
      content: `Our AI changes over time. This means:
• Results may vary
• Features may change without notice
• Earlier insights may be recalculated`,
    },
    {
      id: "regulation",
      title: "Regulatory Status",
      content: `Our AI features:
• Are not registered as medical devices
• Have not been evaluated by CDSCO, the FDA or an equivalent body
• Are not meant for clinical or diagnostic use
• Are classed as general wellness tools`,
    },
  ],
  box: {
    title: "💡 Our Recommendation",
    text: "Take AI insights as one of many ways to know your health better. For medical concerns, a diagnosis or a treatment, consult a qualified professional.",
    color: color.good,
  },
  footer:
    "By using the app's AI features, you confirm that you have read and understood this AI Disclaimer and agree to it.",
  date: "Last Updated: May 2026",
};
