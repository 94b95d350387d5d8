/*
 * Describes therapy sessions that take place either at the patient's home or online. The mode is
 * chosen in the form, and it matters twice afterwards: `asked` writes it into the notes, and
 * `booked` tells the two cases apart by the address in the sent request. REMOTE is shared with the
 * domain code for that comparison. The rest is catalogue data and texts, with no state of its own.
 */
import { REMOTE } from "@/domain/atHome";
import { type AtHomeService, lined } from "./service";

export const therapy: AtHomeService = {
  serviceType: "therapy",
  comingSoon: "/main/at-home-care/teleconsultation-coming-soon",

  title: "Therapy & Wellness",
  hero: {
    icon: "🧠",
    title: "Mental Zidezu & Therapy",
    text: "Professional therapy sessions in the comfort of your home or online",
  },
  benefits: [
    ["🔒", "100% Confidential"],
    ["👩‍⚕️", "Licensed Therapists"],
    ["📱", "Online Option"],
  ],
  catalogueTitle: "Choose Therapy Type",
  options: [
    {
      id: "psychologist",
      name: "Psychologist Consultation",
      price: 1200,
      icon: "🧠",
      description: "Assessment, counseling, and therapy sessions",
      duration: "60 min session",
    },
    {
      id: "cbt",
      name: "Cognitive Behavioral Therapy",
      price: 1500,
      icon: "💭",
      description: "CBT for anxiety, depression, and behavior issues",
      duration: "60 min session",
    },
    {
      id: "anxiety",
      name: "Anxiety & Stress Counseling",
      price: 1000,
      icon: "😰",
      description: "Techniques for managing anxiety and stress",
      duration: "45-60 min session",
    },
    {
      id: "depression",
      name: "Depression Counseling",
      price: 1200,
      icon: "😔",
      description: "Support and therapy for depression",
      duration: "60 min session",
    },
    {
      id: "couples",
      name: "Couples Counseling",
      price: 2000,
      icon: "💑",
      description: "Relationship therapy and communication",
      duration: "90 min session",
    },
    {
      id: "occupational",
      name: "Occupational Therapy",
      price: 900,
      icon: "🎯",
      description: "Daily living skills, cognitive rehab",
      duration: "45 min session",
    },
    {
      id: "speech",
      name: "Speech Therapy",
      price: 800,
      icon: "🗣️",
      description: "Speech disorders, language development",
      duration: "45 min session",
    },
    {
      id: "child",
      name: "Child Development Therapy",
      price: 1100,
      icon: "👶",
      description: "Developmental delays, autism support",
      duration: "45-60 min session",
    },
  ],
  info: {
    title: "Why Choose At-Home Therapy?",
    lines: [
      "Comfortable, familiar environment",
      "No travel time or waiting rooms",
      "Greater privacy and discretion",
      "Flexible scheduling options",
    ],
  },

  formTitle: "Book Therapy",
  // Relies on each entry having a duration, as all of those above do: Couples Counseling gives
  // "₹2000 (90 min session)".
  priceLine: ({ price, duration }) => `₹${price} (${duration})`,
  modes: [
    { id: "in-person", icon: "🏠", label: "In-Person", subtitle: "Therapist visits you" },
    { id: "online", icon: "📱", label: "Online", subtitle: "Video call session" },
  ],
  genders: [
    { id: "Male", label: "M", spoken: "Male" },
    { id: "Female", label: "F", spoken: "Female" },
    { id: "Other", label: "O", spoken: "Other" },
  ],
  questions: [
    {
      field: "primaryConcern",
      label: "Primary Concern",
      placeholder: "Briefly describe your main concern or what you'd like to address",
    },
    {
      field: "previousTherapy",
      label: "Previous Therapy Experience",
      options: ["None", "Some Experience", "Regular Therapy"],
    },
  ],
  place: {
    title: "Session Location",
    placeholder: "House/Flat No., Building, Street, City, PIN",
    missing: "Please enter your address for in-person sessions",
  },
  schedule: {
    title: "Schedule Session",
    date: "Preferred Date",
    times: ["10:00 AM", "12:00 PM", "2:00 PM", "4:00 PM", "6:00 PM", "8:00 PM"],
    recurring: {
      text: () => "Schedule recurring sessions (recommended for best results)",
      frequencies: ["Weekly", "Bi-weekly", "Monthly"],
    },
  },
  after:
    "All sessions are strictly confidential. Your information is protected under therapist-client privilege.",
  // The total is for one session and does not depend on the mode, so online and in-person cost the
  // same: Speech Therapy shows ₹800 either way. The empty default satisfies the string that
  // `value` must be when an option has no duration.
  prices: ({ name, price, duration = "" }) => ({
    lines: [
      { label: name, value: `₹${price}` },
      { label: "Duration", value: duration },
    ],
    total: { label: "Total", value: `₹${price}` },
  }),

  // The therapy's name goes out as `conditionType`. The mode, the main concern and earlier therapy
  // are kept only as labelled lines in the notes, so changing a label changes what a reader of the
  // booking sees. `sessionMode` starts as "in-person" in EMPTY_FORM, so its line is filled even if
  // nobody touches the choice. No end date is asked for here, hence null.
  asked: (form, name) => ({
    conditionType: name,
    recurringEndDate: null,
    notes: lined(
      `Session Mode: ${form.sessionMode}`,
      `Primary Concern: ${form.primaryConcern}`,
      `Previous Therapy: ${form.previousTherapy}`,
      "",
      `Notes: ${form.notes}`,
    ),
  }),
  // The form is not passed in, so the mode has to be read from the address: an online booking must
  // have been sent with exactly REMOTE.online, or the message promises a visit. Only the in-person
  // text names the date and time; the online one speaks of a link before the session.
  booked: (name, id, { address, preferredDate, preferredTime }) => ({
    title: "Session Booked!",
    lines: [
      `Your ${name} session has been scheduled.`,
      "",
      `Booking ID: ${id}`,
      "",
      address === REMOTE.online
        ? "You will receive a video call link before the session."
        : `Our therapist will visit you on ${preferredDate} at ${preferredTime}.`,
    ],
  }),
};
