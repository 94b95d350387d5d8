/*
 * Describes nurse visits as data with a few functions over it. The chosen catalogue entry feeds
 * the price texts, while the filled-in form goes through `asked`, which maps it onto request
 * fields and packs the other answers into one notes text. `booked` then words the confirmation
 * from the request that was sent. No state is kept here, so the caller passes everything in.
 */
import { type AtHomeService, lined } from "./service";

export const nursing: AtHomeService = {
  serviceType: "nursing",
  comingSoon: "/main/at-home-care/nursing-coming-soon",

  title: "Nursing at Home",
  hero: {
    icon: "👩‍⚕️",
    title: "Professional Nursing Care",
    text: "Trained nurses for post-surgical care, elder care, and chronic condition management",
  },
  benefits: [
    ["✓", "Verified Nurses"],
    ["📋", "Care Reports"],
    ["🔄", "Flexible Plans"],
  ],
  catalogueTitle: "Choose Service",
  options: [
    {
      id: "post-surgery",
      name: "Post-Surgical Care",
      price: 800,
      icon: "🏥",
      description: "Wound care, medication, mobility assistance",
      duration: "Per visit (4 hours)",
    },
    {
      id: "wound-dressing",
      name: "Wound Dressing",
      price: 500,
      icon: "🩹",
      description: "Professional wound cleaning and dressing",
      duration: "Per visit",
    },
    {
      id: "iv-drip",
      name: "IV Drip & Injections",
      price: 600,
      icon: "💉",
      description: "IV administration, injections, medication",
      duration: "Per visit",
    },
    {
      id: "catheter-care",
      name: "Catheter & Stoma Care",
      price: 700,
      icon: "🔧",
      description: "Catheter insertion, stoma management",
      duration: "Per visit",
    },
    {
      id: "elder-care",
      name: "Elder Care Package",
      price: 15000,
      icon: "👴",
      description: "Daily assistance, medication, companionship",
      duration: "Monthly (8 hrs/day)",
    },
    {
      id: "night-duty",
      name: "Night Duty Nurse",
      price: 1200,
      icon: "🌙",
      description: "Overnight patient monitoring and care",
      duration: "Per night (12 hours)",
    },
    {
      id: "icu-trained",
      name: "ICU-Trained Nurse",
      price: 2500,
      icon: "⚕️",
      description: "Critical care nursing for complex patients",
      duration: "Per day (12 hours)",
    },
    {
      id: "palliative",
      name: "Palliative Care",
      price: 2000,
      icon: "💚",
      description: "Comfort care, pain management, family support",
      duration: "Per day (8 hours)",
    },
  ],
  info: {
    title: "Our Nurses Are",
    lines: [
      "Diploma/BSc Nursing qualified",
      "Background verified",
      "Trained in emergency protocols",
      "Experienced in home care settings",
    ],
  },

  formTitle: "Book Nursing",
  // The type leaves `duration` optional, but each entry above sets it; one without it would print
  // "(undefined)". Wound Dressing gives "₹500 (Per visit)".
  priceLine: ({ price, duration }) => `₹${price} (${duration})`,
  genders: ["Male", "Female"],
  isAgeMarked: true,
  questions: [
    {
      field: "patientCondition",
      label: "Patient Condition",
      required: true,
      placeholder: "Describe the patient's condition (post-surgery, chronic illness, etc.)",
    },
    {
      field: "careLevel",
      label: "Care Level Required",
      options: ["Basic Care", "Moderate Care", "Intensive Care"],
    },
  ],
  place: {
    title: "Service Address",
    placeholder: "House/Flat No., Building, Street, Locality, City, PIN",
  },
  schedule: {
    title: "Schedule Service",
    date: "Start Date",
    times: ["Morning (6 AM)", "Afternoon (12 PM)", "Evening (6 PM)", "Night (10 PM)"],
    recurring: {
      text: () => "Schedule recurring service",
      frequencies: ["Daily", "Alternate Days", "Weekly", "Custom"],
      hasEnd: true,
    },
  },
  notes: {
    label: "Additional Notes",
    placeholder: "Any specific requirements, allergies, or special instructions",
  },
  // The default keeps `value` a string, as the type demands, when an option has no duration. The
  // total is the price of one unit as the catalogue states it, whatever recurrence is chosen:
  // Night Duty Nurse shows ₹1200 beside "Per night (12 hours)".
  prices: ({ name, price, duration = "" }) => ({
    lines: [
      { label: name, value: `₹${price}` },
      { label: "Duration", value: duration },
    ],
    total: { label: "Starting From", value: `₹${price}` },
  }),

  // The request's `careLevel` carries the name of the chosen service; the level picked in the form
  // travels only as a line of the notes. An end date left empty is sent as null, not as "". The
  // empty string makes a blank line between the answers and the notes, and an unanswered question
  // still leaves its label.
  asked: (form, name) => ({
    careLevel: name,
    recurringEndDate: form.recurringEndDate || null,
    notes: lined(
      `Patient Condition: ${form.patientCondition}`,
      `Care Level: ${form.careLevel}`,
      "",
      `Additional Notes: ${form.notes}`,
    ),
  }),
  // Date and time are read from the request that was sent, so the message repeats what was booked.
  booked: (name, id, { preferredDate, preferredTime }) => ({
    lines: [
      `Your ${name} service has been booked.`,
      "",
      `Booking ID: ${id}`,
      "",
      `Our nurse will arrive at your address on ${preferredDate} at ${preferredTime}.`,
    ],
  }),
};
