/*
 * Holds the terms of service as data of the same type as the privacy policy, so code written for a
 * LegalText can take either document. The sections come first, and the document object at the end
 * puts a hero, a notice and a footer around them. Company, city and addresses are inserted from
 * OPERATOR once, when the module is loaded; later changes to those values would not reach strings
 * that are already built. The theme is imported for one value, the colour of the notice. The text
 * leans on the privacy policy, which it declares part of the terms.
 */
import { color } from "@/platform/theme";
import type { LegalSection, LegalText } from "./legalText";
import { OPERATOR } from "./operator";

/**
 * OPERATOR.city does more here than fill an address: it names the courts in "governing-law", so
 * with "New Delhi" the clause reads "The courts of New Delhi, India", and moving the office there
 * moves the jurisdiction too. The contact section does not name the grievance officer but points
 * to the privacy policy, whose own contact section therefore has to go on printing the name. The
 * cap in "liability" is the lower of two amounts: a user who paid INR 4,000 in the 12 months can
 * get up to 4,000, one who paid 25,000 up to 10,000.
 */
export const TERMS_SECTIONS: readonly LegalSection[] = [
  {
    id: "intro",
    title: "Introduction",
    icon: "📋",
    content: `These terms are an agreement between you and ${OPERATOR.company}. They govern how you use the Yorva Zidezu app and its services.

By downloading, installing or using the app, you accept these terms. If you do not accept them, you must not use the app.

The app gives you access to emergency healthcare, health tracking and wellness support. It connects you with healthcare providers, emergency services and health tools.`,
  },
  {
    id: "eligibility",
    title: "Eligibility",
    icon: "✅",
    content: `To use the app, you must:

• Be at least 18, or have the consent of your parent or guardian
• Give accurate details when you register
• Be able to enter into a binding agreement
• Not be barred by law from using the app

By using the app, you confirm that all of this is true. If it is not, we may suspend or end your account.`,
  },
  {
    id: "services",
    title: "Services Description",
    icon: "🏥",
    content: `**Emergency Services:**
• SOS dispatch and ambulance booking
• Sharing your live location with responders
• Notices to your emergency contacts

**Healthcare Services:**
• Teleconsultations with licensed providers
• Lab tests, nursing and physiotherapy at your home
• Appointments with doctors and specialists
• Prescriptions and medicine tracking

**Zidezu Monitoring:**
• Wellness insights made with the help of AI, for your information
• Storage of your health records
• Wearable devices
• Family health

**IMPORTANT DISCLAIMER:**
The app is not a medical device. It gives no diagnosis, no treatment and no medical advice. Its health information is for education only. Always consult a qualified professional.`,
  },
  {
    id: "user-responsibilities",
    title: "User Responsibilities",
    icon: "👤",
    content: `**Accurate Information:**
• Give true information, and keep it up to date
• Do not pretend to be someone else

**Appropriate Use:**
• Use the app only for what the law allows
• Do not misuse emergency services
• Do not interfere with how the app works
• Do not enter accounts or systems without permission

**Healthcare Decisions:**
• You make your own decisions: ask until you understand
• Take advice from licensed professionals
• Do not rely on the app alone in an emergency: call 112
• Go to your follow-up care

**Account Security:**
• Keep your sign-in details secret, above all the code (OTP)
• Tell us promptly if someone else has used your account
• You are responsible for all activity on your account`,
  },
  {
    id: "medical-disclaimer",
    title: "Medical Disclaimer",
    icon: "⚕️",
    content: `**IMPORTANT - PLEASE READ CAREFULLY:**
• The app does not replace professional medical advice, diagnosis or treatment
• The app makes no diagnosis
• We do not guarantee its AI insights
• It is not a medical device approved by regulators

**Emergency Situations:**
Call your local emergency number at once: in India, 112. Or go to the nearest emergency room. Sending for help in the app does not replace your call to emergency services.

**AI Zidezu Features:**
• Insights and questionnaires are for information and education
• They are built on statistical models
• They are not medical advice
• They may be wrong for some people, and so for you

**Healthcare Provider Information:**
Provider listings are given as they are. We do not guarantee a provider's qualifications, availability or quality. You can always ask doctors for their registration number.`,
  },
  {
    id: "privacy",
    title: "Privacy & Data",
    icon: "🔒",
    content: `Our Privacy Policy governs how we handle your personal data. It is part of these terms.

**Key Points:**
• We collect personal and health data to provide our services
• Your data is encrypted and stored securely
• We share it with providers only as needed
• We delete it when you ask, except what the law makes us keep
• We handle it under the data protection laws

Please read the Privacy Policy for the details.`,
  },
  {
    id: "payment",
    title: "Payments & Billing",
    icon: "💳",
    content: `**Service Fees:**
• Teleconsultation fees
• Charges for services at your home
• Lab booking fees
• Subscription plans, where they apply

**Payment Processing:**
• Outside payment gateways handle your payments
• You allow them to charge the payment method that you choose
• Prices are in Indian Rupees (INR), unless we say otherwise
• Taxes may apply

**Refunds & Cancellations:**
• Refunds differ from service to service
• Emergency services are not refunded once help has been sent
• A cancelled appointment may carry a fee
• Ask for a refund within 7 days

If a service was faulty or never came, your rights under the Consumer Protection Act 2019 remain.

**Note:** Payment for clinical healthcare services runs outside Google Play billing. Google Play's policies allow this for telemedicine and healthcare apps.`,
  },
  {
    id: "intellectual-property",
    title: "Intellectual Property",
    icon: "©️",
    content: `**Ownership:**
The app's content and software belong to ${OPERATOR.company}, which trades as Yorva Zidezu, or to those who license them to us.

**Limited License:**
You may use the app for yourself, but not for business. This licence is limited, non-exclusive and non-transferable: others have it too, and you cannot pass it on.

**Restrictions:**
• Do not copy, change or distribute the app
• Do not reverse engineer or decompile it
• Do not remove copyright or other notices
• Do not use our name, logo or trademarks without permission
• Do not make other works out of it`,
  },
  {
    id: "termination",
    title: "Account Termination",
    icon: "🚫",
    content: `**Termination by You:**
You can end your account at any time. Use "Delete Account" in the app's settings, or ask our support team.

**Termination by Us:**
We may end your account for:
• Breaking these terms
• Fraud or illegal acts
• Misuse of emergency services
• False information
• Services that were not paid for

**Effect of Termination:**
• Your access ends
• Your data is deleted as our retention policy says
• Services that are still to come may be cancelled
• Fees that you owe remain due

You can call 112 with or without an account.`,
  },
  {
    id: "liability",
    title: "Limitation of Liability",
    icon: "⚖️",
    content: `**Disclaimer of Warranties:**
We offer the app without any warranty. We do not promise that:
• It works without interruptions or errors
• Its health information is accurate or complete
• It fits your needs
• Every defect is corrected

**Limitation of Liability:**
We are not liable for:
• Indirect, incidental or consequential damage
• Lost data or records
• Delays in emergency response
• What outside healthcare providers do
• Technical failures

**Maximum Liability:**
The most that we pay is the lower of two amounts: what you paid us in the 12 months before your claim, or INR 10,000.

These limits hold only as far as the law allows. They do not take away your rights under the Consumer Protection Act 2019.`,
  },
  {
    id: "user-consent",
    title: "User Consent",
    icon: "✅",
    content: `By using the app, you consent to this:

**Data Collection & Processing:**
• We process your health data
• We use your location to send help and to find services near you
• We store your records and documents

**Emergency Services:**
• Responders receive your location during an SOS
• Ambulance services and hospitals receive your health information
• Your emergency contacts are notified

**AI & Analytics:**
• AI helps to analyse your data for wellness insights
• Anonymised totals help to improve the app, if you allow it

**Third-Party Sharing:**
• Providers receive your records during consultations
• Wearable platforms receive data when you switch this on

**Consent Withdrawal:**
You can withdraw your consent to non-essential processing at any time: Settings → Privacy & Consent. Some consents are essential, such as location during emergencies and storage of health data. Without them, the app can do less for you.`,
  },
  {
    id: "emergency-limitations",
    title: "Emergency Services Limitations",
    icon: "🚨",
    content: `**IMPORTANT - NO GUARANTEE OF AVAILABILITY:**
We cannot guarantee:
• An ambulance at any given time
• When help responds or arrives
• A hospital bed or admission
• A service without interruptions

**Factors Beyond Our Control:**
• Traffic and road access
• Whether outside ambulance providers are free
• Space in hospitals
• How exact network and GPS are
• Where you are, and which areas are covered

**Third-Party Providers:**
Ambulances, paramedics and hospitals are independent. The app is a technology platform. It employs no responders.

**Your Responsibility:**
• In a critical emergency, always call 112 or 108
• Do not rely on the app alone when a life is in danger
• Know your nearest hospital
• Have a backup plan`,
  },
  {
    id: "third-party-services",
    title: "Third-Party Services",
    icon: "🔗",
    content: `**Healthcare Providers:**
• Independent doctors, hospitals and clinics
• Ambulance and paramedic providers
• Diagnostic laboratories and pharmacies

**Technology Integrations:**
• Google Maps and Google Places, for location services
• Payment gateways, such as Razorpay and PhonePe
• Wearable platforms, such as Google Fit and Apple Health

**Communication Services:**
• SMS and notification providers
• Video consultation platforms

**Disclaimer:**
Third parties have their own terms and policies. We are not responsible for them. Data that is shared with them falls under their policies. Read their terms before you use them.

Hospitals, clinics and laboratories are themselves responsible for being registered, under the Clinical Establishments Act 2010 or the law of their state.`,
  },
  {
    id: "data-retention",
    title: "Data Retention Policy",
    icon: "📅",
    content: `**Active Account Data:**
• Health records and profile: as long as your account is active
• Usage logs: 12 months

**After Account Deletion:**
• Personal identifiers: deleted within 30 days
• Health records: de-identified or deleted within 30 days
• Emergency case records: anonymised, and kept for safety analysis
• Financial records: 7 years, as the law requires

**Legal & Medical Retention:**
• Data is kept where Indian healthcare law requires it
• De-identified data may be kept for research
• Encrypted backups are kept for up to 90 days

**Your Rights:**
• Export your data at any time
• Delete it through Account Settings
• Ask about it: ${OPERATOR.privacyEmail}`,
  },
  {
    id: "wearable-devices",
    title: "Wearable Device Data",
    icon: "⌚",
    content: `**Data Collection from Wearables:**
• Heart rate and activity
• Sleep patterns and duration
• Steps and exercise
• Whatever else your device measures

**Important Limitations:**
• The data may be inaccurate or late
• It is not real-time medical monitoring
• It is not for diagnosing an emergency
• It does not replace medical equipment

**Third-Party Platforms:**
• Google Fit, Apple Health and device platforms have their own terms
• Your data is synchronised only while they are available

If you feel very ill, call 112, whatever your watch shows.`,
  },
  {
    id: "children-minors",
    title: "Children & Minors",
    icon: "👶",
    content: `**Age Restrictions:**
• The main account holder must be 18 or older
• Minors use the app only under the supervision of a parent or guardian

**Minor Zidezu Data:**
Parents or guardians:
• Manage it
• Answer for its accuracy
• Give consent to its processing

**Healthcare Decisions:**
• Parents or guardians make them
• Ask a pediatric professional about a child's health
• In the app, emergency features for minors need a guardian's authorisation

A child in danger can call 112 at any time. Nobody has to allow it first.`,
  },
  {
    id: "governing-law",
    title: "Governing Law",
    icon: "🏛️",
    content: `**Applicable Law:**
The laws of India apply, without regard to conflict-of-law principles.

**Jurisdiction:**
The courts of ${OPERATOR.city}, India, have exclusive jurisdiction.

**Dispute Resolution:**
Before legal action, take these steps in this order:
1. Contact our support team directly
2. Try mediation, with a mediator on whom we both agree
3. If mediation fails, go to arbitration

**Class Action Waiver:**
Each dispute is resolved by itself, without class actions.

The Consumer Protection Act 2019 stands above these terms. Under it, you can complain to the consumer commission where you live.`,
  },
  {
    id: "changes",
    title: "Changes to Terms",
    icon: "📝",
    content: `We may change these terms at any time. When we do:

• We update the "Last Updated" date
• We announce important changes in the app or by e-mail
• If you go on using the app, you accept the changed terms

If you disagree, stop using the app and delete your account.`,
  },
  {
    id: "contact",
    title: "Contact Us",
    icon: "📧",
    content: `**${OPERATOR.company} (Yorva Zidezu)**
Email: ${OPERATOR.legalEmail}
Support: ${OPERATOR.supportEmail}

**Grievance Officer:**
Send complaints to our grievance officer, as Indian IT law provides. The Privacy Policy says who it is.

**Response Time:**
We answer within 48 hours on business days.

---
**Last Updated:** May 2026
**Version:** 1.0`,
  },
];

/**
 * The date in the hero text is a plain string and stands again at the end of the "contact"
 * section, beside the version number; the section "changes" promises users that it is updated with
 * the terms, so both places need the new date. The year in the footer is typed by hand as well and
 * does not follow either of them. Here opens is "one", where the privacy policy has "several". The
 * notice repeats what the intro says about accepting the terms, so a change to that rule has to be
 * made in both.
 */
export const TERMS_OF_SERVICE: LegalText = {
  title: "Terms of Service",
  hero: { icon: "📜", title: "Yorva Zidezu Terms of Service", text: "Last updated: May 2026" },
  notice: {
    icon: "⚠️",
    text: "By using the app, you accept these terms. Please read them carefully before you use our services.",
    color: color.care,
  },
  opens: "one",
  sections: TERMS_SECTIONS,
  footer: "© 2026 Yorva Zidezu. All rights reserved.",
};
