/*
 * A fixed list of three invented visits, which the consultations screen shows under a notice when
 * the person's own can't be loaded. They run from newest to oldest, and that order is also the
 * order on screen, as the screen does not sort. Each needs an _id of its own, because the screen
 * uses it as the key of the card.
 */
import type { PatientConsultation } from "@/domain/consultation";

/**
 * One name for all three visits, so the totals above the examples read 3 visits, 2 doctors and 1
 * facility. Only the first visit has comorbidities; the details sheet leaves that section out for
 * the other two.
 */
const facilityName = "City Zidezu Clinic";

/** What a history looks like, where the person's own cannot be had. Shown as examples only. */
export const SAMPLE_CONSULTATIONS: PatientConsultation[] = [
  {
    _id: "1",
    date: "2025-02-01",
    doctorName: "Dr. Sunita Verma",
    facilityName,
    diagnosis: "Type 2 Diabetes - Uncontrolled",
    symptoms: ["Increased thirst", "Frequent urination", "Tiredness"],
    comorbidities: ["Hypertension"],
    treatment: "Medicines adjusted, with a diet plan and a daily walk",
    medications: ["Metformin", "Glimepiride", "Telmisartan"],
    notes: "Blood sugar is above the goal. Measure it every morning and bring the values to the next visit.",
    aiSummary: "Sugar is too high, so the medicines were changed. The next check is in two weeks.",
    followUpDate: "2025-02-15",
  },
  {
    _id: "2",
    date: "2025-01-15",
    doctorName: "Dr. Arvind Nair",
    facilityName,
    diagnosis: "Hypertensive episode",
    symptoms: ["Headache", "Dizziness", "Blurred vision"],
    treatment: "Rest, less salt, and blood pressure measured twice a day",
    medications: ["Telmisartan"],
    notes:
      "Blood pressure came down during the visit. With chest pain or weakness on one side, call 112 at once.",
    aiSummary: "Blood pressure was very high and came down. It is measured at home until the next visit.",
    followUpDate: "2025-01-30",
  },
  {
    _id: "3",
    date: "2024-12-20",
    doctorName: "Dr. Sunita Verma",
    facilityName,
    diagnosis: "Diabetes and Hypertension - Stable",
    symptoms: ["No new complaints", "Mild tiredness"],
    treatment: "Medicines unchanged",
    medications: ["Metformin", "Telmisartan"],
    notes: "Sugar and blood pressure are within the goals. Keep up the walks.",
    aiSummary: "Both conditions are stable, and nothing was changed.",
    followUpDate: "2025-01-15",
  },
];
