import type { Priority } from "@/domain/emergency";

/** The transports that can be booked: what each costs in rupees, and how urgent it is. */
export const transports: Readonly<Record<string, { price: number; priority: Priority }>> = {
  patient_transfer_same_city: { price: 1500, priority: "MEDIUM" },
  patient_transfer_intercity: { price: 5000, priority: "MEDIUM" },
  ambulance: { price: 2000, priority: "MEDIUM" },
  neonatal_transport: { price: 8000, priority: "HIGH" },
  wheelchair_transport: { price: 1200, priority: "LOW" },
  dead_body_small: { price: 3000, priority: "LOW" },
  dead_body_medium_no_ac: { price: 4500, priority: "LOW" },
  dead_body_big_no_ac: { price: 6000, priority: "LOW" },
  dead_body_medium_ac: { price: 7500, priority: "LOW" },
  dead_body_big_freezer: { price: 12000, priority: "LOW" },
};
