/*
 * Describes physiotherapy at home: a catalogue priced by the session, the questions about the
 * patient's condition, and the functions that word prices, request and confirmation. The chosen
 * entry supplies the name, price and usual number of sessions; the form supplies the answers,
 * which `asked` gathers into the notes. All functions are pure, so the same option and form give
 * the same texts.
 */
import { type AtHomeService, lined } from "./service";

export const physiotherapy: AtHomeService = {
  serviceType: "physiotherapy",
  comingSoon: "/main/at-home-care/physiotherapy-coming-soon",

  title: "Physiotherapy",
  hero: {
    icon: "💪",
    title: "Expert Physiotherapy at Home",
    text: "Professional physiotherapists for pain relief, mobility improvement & rehabilitation",
  },
  benefits: [
    ["🏋️", "Expert Therapists"],
    ["📊", "Progress Tracking"],
    ["🏠", "Home Sessions"],
  ],
  catalogueTitle: "Choose Treatment",
  options: [
    {
      id: "post-surgery",
      name: "Post-Surgery Rehab",
      price: 800,
      icon: "🏥",
      description: "Recovery after knee/hip replacement, spine surgery",
      sessions: "10-20 sessions recommended",
    },
    {
      id: "sports-injury",
      name: "Sports Injury Recovery",
      price: 700,
      icon: "⚽",
      description: "Ligament tears, muscle strains, fractures",
      sessions: "8-15 sessions recommended",
    },
    {
      id: "back-pain",
      name: "Back & Neck Pain",
      price: 600,
      icon: "🔙",
      description: "Chronic pain, sciatica, cervical issues",
      sessions: "6-12 sessions recommended",
    },
    {
      id: "stroke-rehab",
      name: "Stroke Rehabilitation",
      price: 1000,
      icon: "🧠",
      description: "Motor recovery, balance, coordination",
      sessions: "15-30 sessions recommended",
    },
    {
      id: "paralysis",
      name: "Paralysis Care",
      price: 1200,
      icon: "♿",
      description: "Movement therapy, strength building",
      sessions: "Ongoing care",
    },
    {
      id: "arthritis",
      name: "Arthritis Management",
      price: 600,
      icon: "🦴",
      description: "Joint mobility, pain relief exercises",
      sessions: "8-12 sessions recommended",
    },
    {
      id: "geriatric",
      name: "Geriatric Physio",
      price: 650,
      icon: "👴",
      description: "Balance, fall prevention, mobility for seniors",
      sessions: "Ongoing care",
    },
    {
      id: "pediatric",
      name: "Pediatric Physio",
      price: 700,
      icon: "👶",
      description: "Developmental delays, cerebral palsy",
      sessions: "As per condition",
    },
  ],

  formTitle: "Book Physiotherapy",
  // The price is for one session, so Stroke Rehabilitation reads "₹1000/session".
  priceLine: ({ price }) => `₹${price}/session`,
  genders: ["Male", "Female"],
  questions: [
    {
      field: "conditionType",
      label: "Describe Your Condition",
      placeholder: "Describe your injury/condition in detail",
    },
    { field: "painLevel", label: "Pain Level (1-10)", rating: true },
    {
      field: "mobility",
      label: "Current Mobility",
      options: ["Bedridden", "Wheelchair", "Walker/Support", "Can Walk with Difficulty", "Normal"],
    },
  ],
  place: { title: "Service Address", placeholder: "House/Flat No., Building, Street, City, PIN" },
  schedule: {
    title: "Schedule Session",
    date: "Preferred Date",
    times: ["Morning (8-10 AM)", "Late Morning (10-12 PM)", "Afternoon (2-4 PM)", "Evening (5-7 PM)"],
    recurring: {
      // Repeats the advice of the chosen entry: Back & Neck Pain gives "Schedule recurring
      // sessions (6-12 sessions recommended)". A new entry needs `sessions`, or "undefined" would
      // stand in the brackets.
      text: ({ sessions }) => `Schedule recurring sessions (${sessions})`,
      frequencies: ["Daily", "Alternate Days", "3x/Week", "2x/Week"],
    },
  },
  // Only the first session is totalled. The recommended number is not multiplied in: Sports Injury
  // Recovery shows ₹700 as its total, though 8-15 sessions are advised.
  prices: ({ name, price }) => ({
    lines: [{ label: name, value: `₹${price}/session` }],
    total: { label: "First Session", value: `₹${price}` },
  }),

  // `conditionType` means two things here: in the request it is the name of the chosen treatment,
  // in the form it is the patient's own description, which goes into the notes as "Condition". The
  // end date is null because this schedule does not set `hasEnd`. Pain level and mobility also
  // travel only in the notes.
  asked: (form, name) => ({
    conditionType: name,
    recurringEndDate: null,
    notes: lined(
      `Condition: ${form.conditionType}`,
      `Pain Level: ${form.painLevel}`,
      `Mobility: ${form.mobility}`,
      "",
      `Notes: ${form.notes}`,
    ),
  }),
  // The empty strings are blank lines that set the booking ID apart from the sentences around it.
  booked: (name, id, { preferredDate, preferredTime }) => ({
    lines: [
      `Your ${name} session has been booked.`,
      "",
      `Booking ID: ${id}`,
      "",
      `Our physiotherapist will arrive on ${preferredDate} at ${preferredTime}.`,
    ],
  }),
};
