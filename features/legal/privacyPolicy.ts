/*
 * Holds the whole text of the privacy policy as data: a list of sections, and a document object
 * that wraps this list in headings, tiles, a footer and badges. Nothing here is worked out again
 * later: the template strings are built once, when the module is first loaded, and take the
 * company, phone, officer and addresses from OPERATOR at that moment. OPERATOR in turn reads the
 * privacy address from config, so config has to be complete before this module is imported. A
 * changed contact detail belongs in OPERATOR, from where it reaches the strings that insert it,
 * those in the terms of service too.
 */
import type { LegalSection, LegalText } from "./legalText";
import { OPERATOR } from "./operator";

/**
 * In the content, ** encloses headings, • opens list entries and an empty line parts two blocks. A
 * template literal keeps line breaks and leading spaces, so the text starts at the left margin:
 * indenting it like code would put the spaces into the policy. An id occurs once in this list, but
 * intro, data-retention, changes and contact occur in the terms too, so an id alone does not tell
 * the documents apart. The 30 days for personal identifiers and the 7 years for payment records
 * stand both in data-retention and in account-deletion, and have to change together.
 */
export const PRIVACY_SECTIONS: readonly LegalSection[] = [
  {
    id: "intro",
    title: "Introduction",
    icon: "📋",
    content: `Yorva Zidezu is a product of ${OPERATOR.company}. This policy explains how we collect, use, share and protect your personal health information.

The app is there for emergency healthcare, health monitoring and wellness support. It follows the guidelines of HIPAA (Health Insurance Portability and Accountability Act) and DISHA (Digital Information Security in Healthcare Act). In India, two laws protect your data: the Information Technology Act 2000 with its rules, and the Digital Personal Data Protection Act 2023, as its parts come into force.

By using the app, you consent to what this policy describes. You can change your mind later: "Your Rights & Choices" says how.`,
  },
  {
    id: "data-collection",
    title: "Information We Collect",
    icon: "📊",
    content: `When you use the app, we collect:

**Personal Information:**
• Your name, date of birth and gender
• Your phone number and e-mail address
• Your home address and emergency contacts
• A government ID, to check who you are

**Zidezu Information (Protected Zidezu Information - PHI):**
• Your medical history and conditions
• Your allergies and medicines
• Your lab results and health records
• Vital signs and smartwatch data, such as heart rate, steps and sleep
• Emergency cases and ambulance bookings
• Consultation notes and prescriptions

**Device & Technical Information:**
• Device type, operating system and unique identifiers
• Your GPS location, for emergency services
• How the app is used, and crash reports
• IP address and browser information

**Biometric Data (with explicit consent):**
• Measurements from wearables that you connect
• Voice recordings of emergency calls, where there are any

Indian law treats health records and biometric data as sensitive personal data.`,
  },
  {
    id: "data-use",
    title: "How We Use Your Information",
    icon: "🎯",
    content: `We use your information for:

**Emergency Services:**
• Sending an ambulance to exactly where you are
• Giving paramedics and hospitals the health facts that matter
• Following help on its way, and staying in touch with you

**Healthcare Delivery:**
• Teleconsultations
• Nursing, lab tests and physiotherapy at your home
• Health insights and risk assessments made by AI
• Vaccination records and appointments

**Zidezu Monitoring:**
• Noticing unusual smartwatch readings
• Recommendations that fit you
• Alerts about health risks
• Helping you to take your medicines on time

**Service Improvement:**
• Making the app work better
• Research and analytics, on anonymised data only
• New features

**Legal & Safety:**
• Our duties under the law
• Preventing fraud and keeping users safe
• Legal requests from authorities

An alert can come late, or not at all. If you feel very ill, do not wait for one. Call 112.`,
  },
  {
    id: "data-sharing",
    title: "Information Sharing & Disclosure",
    icon: "🤝",
    content: `We share your information with:

**Healthcare Providers:**
• Hospitals, clinics and diagnostic centres
• Ambulance services and paramedics
• Doctors and specialists
• Pharmacies, for your prescriptions

**Service Partners:**
• Payment processors
• Cloud storage providers
• SMS and notification services
• Insurance companies, only with your explicit consent

**Legal Requirements:**
• Government health authorities, when a disease must be reported
• The police and other law enforcement, when the law requires it
• Courts and regulators

**Important Safeguards:**
• Providers receive only what your care needs
• Partners are bound by confidentiality agreements
• We never sell your personal health information
• Marketing partners receive only anonymised totals, never data about you alone`,
  },
  {
    id: "data-security",
    title: "Data Security Measures",
    icon: "🔒",
    content: `Indian law asks for reasonable security for sensitive data. This protects yours:

**Encryption:**
• TLS 1.3 while data travels
• AES-256 for sensitive data in storage
• End-to-end encryption for chat and voice

**Access Controls:**
• Providers see only what their role allows
• Our staff prove who they are in more than one way (multi-factor authentication)
• Access is audited regularly
• Sessions time out by themselves

**Infrastructure Security:**
• Cloud hosting with reserves, in case a part fails
• Security assessments and penetration tests
• Systems that detect and prevent break-ins
• Monitoring 24/7

**Incident Response:**
• A dedicated response team
• Notice of a data breach within 72 hours
• Drills for backup and disaster recovery

You can help: never tell anyone your sign-in code (OTP).`,
  },
  {
    id: "your-rights",
    title: "Your Rights & Choices",
    icon: "⚖️",
    content: `You have the right to decide about your data.

**Access & Portability:**
• Get a copy of your health records
• Download it in a portable format
• Take it to another provider

**Correction & Deletion:**
• Correct your data
• Delete your account and its data
• Some data must be kept for legal or medical reasons

**Consent Management:**
• Say no to data collection that is not essential
• Choose your notifications
• Choose which partners receive your data
• Withdraw your consent to the smartwatch link

**Communication Preferences:**
• Choose how we contact you
• Unsubscribe from marketing
• Choose your emergency notifications

The Digital Personal Data Protection Act 2023 adds two rights as it comes into force. You can name a person who acts for you if you die or become unable to. If we do not settle your complaint, you can take it to the Data Protection Board of India.

To use any right, write to ${OPERATOR.privacyEmail} or open Account Settings in the app. "Manage My Data" there gives you your copy.`,
  },
  {
    id: "data-retention",
    title: "Data Retention",
    icon: "📅",
    content: `How long we keep your data depends on what it is.

**Active Users:**
• Personal and health data: as long as your account is active
• Emergency case records: 7 years, as the law requires
• Consultation records: at least 7 years
• Payment records: 7 years, under financial regulations

**Inactive Accounts:**
• An account that is not used for 3 years or more may be archived
• We tell you beforehand
• Log in, and it is restored

**Deleted Accounts:**
• Personal identifiers are removed within 30 days
• Medical records are kept as the law requires
• Anonymised data may be kept for research

**Legal Holds:**
• Data may be kept longer for legal proceedings, such as a court case`,
  },
  {
    id: "children",
    title: "Children's Privacy",
    icon: "👶",
    content: `In Indian data protection law, everyone under 18 is a child.

• Users under 18 need the consent of a parent or guardian
• The parent or guardian creates and manages the account
• We collect less data about minors, and give it extra protection
• Parents can review and delete their children's data
• If we find data that was collected from a child without proper consent, we delete it promptly`,
  },
  {
    id: "cookies",
    title: "Cookies & Tracking",
    icon: "🍪",
    content: `Cookies are small files that stay on your device. Our app and our website use them.

**Essential Cookies:**
• Signing you in and keeping you signed in
• Security
• Sharing the work between our servers

**Analytics:**
• Anonymised usage patterns
• Crash reports
• How well the app runs

**Preferences:**
• Your language
• Your display settings
• Your notification settings

You manage cookies in your device settings. Without the essential ones, the app may not work properly.`,
  },
  {
    id: "international",
    title: "International Data Transfers",
    icon: "🌍",
    content: `Your data is processed in India, where our primary data centre is. It is also processed on cloud servers in other countries.

**Safeguards for International Transfers:**
• Standard Contractual Clauses: contracts that bind our providers to protect your data
• Adequacy decisions, where they apply: official findings that a country protects data well
• Extra measures for sensitive data

Every transfer keeps the level of protection that Indian law requires.`,
  },
  {
    id: "changes",
    title: "Policy Updates",
    icon: "📝",
    content: `• We announce important changes in the app or by e-mail
• If you go on using the app, you accept the changed policy
• You can ask us for earlier versions
• Last updated: February 2026
• Please read this policy again from time to time`,
  },
  {
    id: "account-deletion",
    title: "Account Deletion & Data Erasure",
    icon: "🗑️",
    content: `You can delete your account at any time. Save a copy of your health records first.

**How to Delete Your Account:**
• In the app: Menu → Account Settings → Delete Account
• On the web: ${OPERATOR.deletionPage}
• By e-mail: ${OPERATOR.privacyEmail}

**What Happens When You Delete:**
• Personal identifiers are removed within 30 days
• Health records are de-identified, as the law requires
• Emergency case records are anonymised and kept for safety
• Payment records are kept under financial regulations

**Data We Must Retain:**
• Anonymised emergency-response data
• Financial records, for 7 years
• Medical records, as the law mandates

**Confirmation:**
• An e-mail confirms your request
• Your access ends at once
• The deletion is complete within 30 days

Questions? Write to ${OPERATOR.privacyEmail}.`,
  },
  {
    id: "contact",
    title: "Contact Us",
    icon: "📞",
    content: `In a medical emergency, do not write to us. Call 112.

**Data Protection Officer:**
Email: ${OPERATOR.privacyEmail}
Phone: ${OPERATOR.dataProtectionPhone} (toll-free)

**Privacy Support:**
Email: ${OPERATOR.privacyEmail}
In-App: Menu → Account Settings → Manage My Data

**Grievance Officer:**
Name: ${OPERATOR.grievanceOfficer}
Email: ${OPERATOR.grievanceEmail}
Address: ${OPERATOR.company}
${OPERATOR.street}
${OPERATOR.city}, India

We answer every query within 48 hours.`,
  },
];

/**
 * The date in the subtitle is typed by hand and stands a second time in the section "changes"; if
 * just one is edited, the policy shows two different dates. The sections are the very array
 * exported above, not a copy, so an edit there is enough. This document has a subtitle, a glance
 * block and badges but no notice, while the terms have a notice and none of the other three, so
 * LegalText has to keep all four optional. The footer takes its address from OPERATOR, as the
 * contact section does, which keeps the two the same.
 */
export const PRIVACY_POLICY: LegalText = {
  title: "Privacy Policy",
  subtitle: "Last updated: February 2026",
  hero: {
    icon: "🔐",
    title: "Your Privacy Matters",
    text: "At Yorva Zidezu, we're committed to protecting your health data with the highest security standards",
  },
  glance: {
    title: "Privacy at a Glance",
    tiles: [
      { icon: "🔒", label: "End-to-End Encryption" },
      { icon: "🚫", label: "We Never Sell Your Data" },
      { icon: "✅", label: "HIPAA & DISHA Compliant" },
      { icon: "👤", label: "You Control Your Data" },
    ],
  },
  opens: "several",
  sections: PRIVACY_SECTIONS,
  footer: `By using Yorva Zidezu, you agree to this Privacy Policy; if you have questions, write to ${OPERATOR.privacyEmail}.`,
  badges: [
    { icon: "🏥", label: "HIPAA" },
    { icon: "🇮🇳", label: "DISHA" },
    { icon: "🔒", label: "ISO 27001" },
  ],
};
