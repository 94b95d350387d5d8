/*
 * Describes video consultations with doctors: the specialists and their fees, one question about
 * symptoms, and the functions that word the price, the request and the confirmation. Unlike the
 * kinds of care where somebody comes to the patient, it sets no `place`, so it has no address
 * title or placeholder to offer. The chosen specialist's name runs through all of it: price line,
 * request field and final message.
 */
import { type AtHomeService, lined } from "./service";

export const teleconsultation: AtHomeService = {
  serviceType: "teleconsultation",
  comingSoon: "/main/at-home-care/teleconsultation-coming-soon",

  title: "Teleconsultation",
  hero: {
    icon: "📱",
    title: "Video Consult with Doctors",
    text: "Connect with verified specialists via video call from anywhere",
  },
  benefits: [
    ["⚡", "15 Min Connect"],
    ["💊", "E-Prescription"],
    ["🔒", "100% Private"],
  ],
  catalogueTitle: "Choose Specialist",
  options: [
    {
      id: "general",
      name: "General Physician",
      price: 199,
      icon: "👨‍⚕️",
      description: "Common illnesses, fever, cold, general health",
    },
    {
      id: "pediatric",
      name: "Pediatrician",
      price: 249,
      icon: "👶",
      description: "Child health, vaccinations, growth concerns",
    },
    {
      id: "derma",
      name: "Dermatologist",
      price: 349,
      icon: "🧴",
      description: "Skin, hair, and nail conditions",
    },
    {
      id: "ortho",
      name: "Orthopedic",
      price: 399,
      icon: "🦴",
      description: "Bone, joint, and muscle issues",
    },
    {
      id: "cardio",
      name: "Cardiologist",
      price: 499,
      icon: "❤️",
      description: "Heart health, blood pressure, chest pain",
    },
    {
      id: "neuro",
      name: "Neurologist",
      price: 499,
      icon: "🧠",
      description: "Headaches, migraines, nerve disorders",
    },
    {
      id: "gynec",
      name: "Gynecologist",
      price: 399,
      icon: "👩",
      description: "Women health, pregnancy, menstrual issues",
    },
    {
      id: "mental",
      name: "Mental Zidezu",
      price: 599,
      icon: "🧘",
      description: "Anxiety, depression, stress counseling",
    },
  ],
  info: {
    title: "How it Works",
    steps: [
      "Select specialist and book a slot",
      "Receive video call link via SMS",
      "Connect with doctor via video call",
      "Get e-prescription and follow-up advice",
    ],
  },

  formTitle: "Book Consultation",
  // The fee alone, since no entry in this catalogue has a duration or a number of sessions.
  priceLine: ({ price }) => `₹${price}`,
  genders: ["Male", "Female"],
  questions: [
    {
      field: "symptoms",
      label: "Describe Your Symptoms",
      required: true,
      placeholder: "Briefly describe your symptoms or health concerns",
    },
  ],
  schedule: {
    title: "Schedule Consultation",
    date: "Preferred Date",
    placeholder: "DD/MM/YYYY (e.g., 15/12/2025)",
    times: [
      "9:00 AM - 11:00 AM",
      "11:00 AM - 1:00 PM",
      "3:00 PM - 5:00 PM",
      "5:00 PM - 7:00 PM",
      "7:00 PM - 9:00 PM",
    ],
    recurring: {
      // Takes no account of the chosen specialist, though the type passes the option in.
      text: () => "Schedule recurring consultations",
      frequencies: ["Weekly", "Bi-weekly", "Monthly"],
    },
  },
  // The label is built from the specialist's name: Dermatologist gives "Dermatologist
  // Consultation" at ₹349, and the total is the same ₹349, as there are no further charges.
  prices: ({ name, price }) => ({
    lines: [{ label: `${name} Consultation`, value: `₹${price}` }],
    total: { label: "Total", value: `₹${price}` },
  }),

  // The specialist's name has a request field of its own, `consultationType`; the symptoms have
  // none here and are put at the head of the notes. With "fever" typed and no further notes, the
  // text is "Symptoms: fever", a blank line, then the bare label "Additional Notes: ".
  asked: (form, name) => ({
    consultationType: name,
    notes: lined(`Symptoms: ${form.symptoms}`, "", `Additional Notes: ${form.notes}`),
  }),
  // This one gives its own `title`, which the type leaves optional. Date and time come from the
  // request that was sent, in the form in which they stand there.
  booked: (name, id, { preferredDate, preferredTime }) => ({
    title: "Consultation Scheduled!",
    lines: [
      `Your ${name} consultation has been booked.`,
      "",
      `Booking ID: ${id}`,
      "",
      `A doctor will call you on ${preferredDate} at ${preferredTime}.`,
    ],
  }),
};
