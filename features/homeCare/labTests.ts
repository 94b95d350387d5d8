/*
 * Describes lab tests at home as one AtHomeService value: texts, time slots and a few small
 * functions that turn the chosen package into prices and messages. The packages come from
 * AT_HOME_PACKAGES, so their names and prices are changed there. Nothing here holds state; each
 * function works from its arguments alone.
 */
import { AT_HOME_PACKAGES } from "@/domain/labPackages";
import type { AtHomeService } from "./service";

export const labTests: AtHomeService = {
  serviceType: "lab-tests",
  comingSoon: "/main/at-home-care/lab-tests-coming-soon",

  title: "Lab Tests at Home",
  hero: {
    icon: "🧪",
    title: "Lab Tests at Your Doorstep",
    text: "Get blood tests and health checkups done at home by certified phlebotomists",
  },
  benefits: [
    ["🏠", "Home Collection"],
    ["⚡", "Within 2 Hours"],
    ["📱", "Digital Reports"],
  ],
  catalogueTitle: "Choose a Test Package",
  options: AT_HOME_PACKAGES,
  info: {
    title: "How it Works",
    steps: [
      "Select your test and book a slot",
      "Our phlebotomist visits your home",
      "Sample collected hygienically",
      "Get digital reports within 24-48 hours",
    ],
  },

  formTitle: "Book Lab Test",
  icon: "🧪",
  priceLine: ({ price }) => `₹${price}`,
  genders: ["Male", "Female", "Other"],
  place: {
    title: "Sample Collection Address",
    placeholder: "House/Flat No., Building, Street, Locality, City, PIN",
  },
  schedule: {
    title: "Schedule Collection",
    date: "Preferred Date",
    placeholder: "DD/MM/YYYY (e.g., 15/12/2025)",
    times: ["6:00 AM - 8:00 AM", "8:00 AM - 10:00 AM", "10:00 AM - 12:00 PM", "4:00 PM - 6:00 PM"],
    recurring: {
      text: () => "Schedule recurring tests",
      frequencies: ["Weekly", "Bi-weekly", "Monthly", "Quarterly"],
    },
  },
  notes: { label: "Special Instructions", placeholder: "Any specific requirements or health conditions" },
  // Collection is shown as FREE and adds nothing, so the total repeats the package price: 499
  // gives ₹499 in the first line and again in the total.
  prices: ({ name, price }) => ({
    lines: [
      { label: name, value: `₹${price}` },
      { label: "Home Collection Charges", value: "FREE" },
    ],
    total: { label: "Total", value: `₹${price}` },
  }),

  // The notes go out as typed, without labels, because this form has no questions of its own to
  // fold in.
  asked: ({ notes }, name) => ({ testPackage: name, notes }),
  booked: (name, id, { preferredDate, preferredTime }) => ({
    lines: [
      `Your ${name} test has been booked. Booking ID: ${id}`,
      "",
      `Our phlebotomist will arrive at your address on ${preferredDate} at ${preferredTime}.`,
    ],
  }),
};
