/*
 * Describes advanced care as data plus a few functions that word prices, build the request and
 * confirm it. The questions name form fields, among them diagnosis, hospitalName, doctorName and
 * recurringEndDate, and asked reads those same fields back, so a field renamed in one place must
 * be renamed in the other. The needed entry must likewise name a question's field, here diagnosis,
 * which is also marked as required.
 */
import { TO_BE_SCHEDULED } from "@/domain/atHome";
import { type AtHomeService, lined } from "./service";

/** A request rather than a visit: somebody calls, looks at the home, and settles the rest. */
export const advancedCare: AtHomeService = {
  serviceType: "advanced-care",
  comingSoon: "/main/at-home-care/nursing-coming-soon",

  title: "Advanced Care",
  hero: {
    icon: "🏥",
    title: "Hospital-Level Care at Home",
    text: "ICU setup, ventilator support, and critical care with 24/7 medical supervision",
  },
  benefits: [
    ["⚕️", "ICU Equipment"],
    ["👩‍⚕️", "24/7 Nurses"],
    ["📞", "Doctor on Call"],
  ],
  catalogueTitle: "Choose Service",
  options: [
    {
      id: "icu-home",
      name: "ICU at Home",
      price: 25000,
      icon: "🏥",
      description: "Complete ICU setup with monitoring at home",
      duration: "Per day (24x7)",
    },
    {
      id: "ventilator",
      name: "Ventilator Support",
      price: 15000,
      icon: "🫁",
      description: "Ventilator setup and trained nurse support",
      duration: "Per day (24x7)",
    },
    {
      id: "bipap-cpap",
      name: "BiPAP/CPAP Support",
      price: 8000,
      icon: "😮‍💨",
      description: "Sleep apnea and respiratory support",
      duration: "Per day",
    },
    {
      id: "post-icu",
      name: "Post-ICU Step Down",
      price: 12000,
      icon: "📉",
      description: "Recovery care after ICU discharge",
      duration: "Per day",
    },
    {
      id: "cancer-care",
      name: "Cancer Care at Home",
      price: 10000,
      icon: "🎗️",
      description: "Chemotherapy support, pain management",
      duration: "Per day",
    },
    {
      id: "dialysis",
      name: "Home Dialysis",
      price: 5000,
      icon: "🔄",
      description: "Peritoneal dialysis support at home",
      duration: "Per session",
    },
    {
      id: "wound-vac",
      name: "Wound VAC Therapy",
      price: 3000,
      icon: "🩹",
      description: "Negative pressure wound therapy",
      duration: "Per day",
    },
    {
      id: "tracheostomy",
      name: "Tracheostomy Care",
      price: 6000,
      icon: "🔧",
      description: "Trach care, suctioning, tube change",
      duration: "Per day",
    },
  ],
  // The plus marks the price as a lower bound: 25000 becomes "₹25000+". The note and the texts of
  // the form say the same, that the final price follows a home assessment.
  badge: (price) => `₹${price}+`,
  cardFooter: "Request →",
  info: {
    title: "What's Included",
    lines: [
      "Hospital-grade medical equipment",
      "ICU/Critical care trained nurses",
      "Remote monitoring by intensivists",
      "Emergency response protocol",
      "Regular doctor visits",
    ],
  },

  formTitle: "Request Advanced Care",
  // The duration goes in as written, brackets included: ICU at Home reads "Starting ₹25000 (Per
  // day (24x7))".
  priceLine: ({ price, duration }) => `Starting ₹${price} (${duration})`,
  before:
    "Our care coordinator will conduct a home assessment before finalizing the setup. Final pricing depends on specific equipment and care requirements.",
  genders: ["Male", "Female"],
  isAgeMarked: true,
  more: {
    title: "Medical Information",
    questions: [
      {
        field: "diagnosis",
        label: "Diagnosis / Condition",
        required: true,
        placeholder: "Enter primary diagnosis and current condition",
      },
      {
        field: "hospitalName",
        label: "Treating Hospital",
        line: true,
        placeholder: "Name of hospital where patient was treated",
      },
      {
        field: "doctorName",
        label: "Treating Doctor Name",
        line: true,
        placeholder: "Doctor's name and specialty",
      },
    ],
  },
  place: {
    title: "Service Location",
    placeholder: "House/Flat No., Floor, Building, Street, Locality, City, PIN",
  },
  schedule: {
    title: "Schedule",
    date: "Preferred Start Date",
    questions: [
      {
        field: "recurringEndDate",
        label: "Expected Duration",
        options: ["1-2 Weeks", "2-4 Weeks", "1-3 Months", "Ongoing"],
      },
    ],
  },
  notes: {
    label: "Additional Notes",
    placeholder: "Current medications, special requirements, any other information",
  },
  // The duration may be missing from an option, and the default keeps the word "undefined" out of
  // the summary. For Home Dialysis the lines read "From ₹5000" and "Per session".
  prices: ({ name, price, duration = "" }) => ({
    lines: [
      { label: name, value: `From ₹${price}` },
      { label: "Duration", value: duration },
    ],
    note: "* Final pricing after home assessment",
  }),
  confirm: "Submit Request",
  needed: "diagnosis",

  // Fills in what this form never asks. The schedule has no times and no repeat tick, so the time
  // is a fixed placeholder and every request counts as recurring daily, whichever option was
  // chosen. recurringEndDate carries the expected duration here, such as "2-4 Weeks", and not a
  // date; left blank it is sent as null. Diagnosis, hospital and doctor travel inside the notes,
  // each behind its label.
  asked: (form, name) => ({
    careLevel: name,
    preferredTime: TO_BE_SCHEDULED,
    isRecurring: true,
    recurringFrequency: "daily",
    recurringEndDate: form.recurringEndDate || null,
    notes: lined(
      `Diagnosis: ${form.diagnosis}`,
      `Hospital: ${form.hospitalName}`,
      `Doctor: ${form.doctorName}`,
      "",
      `Notes: ${form.notes}`,
    ),
  }),
  // Speaks of a request and not of a booking, since a coordinator still has to settle the setup.
  // The empty strings set the booking ID apart from the sentences around it.
  booked: (name, id) => ({
    title: "Request Received!",
    lines: [
      `Your ${name} request has been received.`,
      "",
      `Booking ID: ${id}`,
      "",
      "Our care coordinator will contact you within 2 hours to discuss the setup and requirements.",
    ],
  }),
};
