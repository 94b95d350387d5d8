import { DEPARTMENTS, type Department } from "@/domain/hospital";

/** Where a hospital appointment can be made. */
export const departments: readonly Department[] = [
  ...DEPARTMENTS,
  { id: "gynecology", name: "Gynecology", icon: "🤰", waitTime: 35 },
  { id: "dermatology", name: "Dermatology", icon: "🧴", waitTime: 30 },
  { id: "ent", name: "ENT", icon: "👂", waitTime: 30 },
  { id: "ophthalmology", name: "Ophthalmology", icon: "👁️", waitTime: 35 },
  { id: "general-surgery", name: "General Surgery", icon: "🏥", waitTime: 40 },
];

export type ServiceRow = readonly [
  name: string,
  price: number,
  more?: { description?: string; always?: boolean; offer?: number },
];

const always = true;
/** What every partner hospital offers, by category. */
export const serviceRows: Record<string, readonly ServiceRow[]> = {
  emergency: [
    ["Emergency Room", 0, { always, description: "Treatment begins at once. Payment comes later." }],
    ["Ambulance", 1500, { always, description: "112 and 108 send one free of charge." }],
    ["Poisoning and Snake Bite Care", 0, { always }],
  ],
  lab_tests: [
    ["Blood Tests", 350, { always, description: "From this price for a blood count." }],
    ["X-Ray", 500, { always }],
    ["ECG", 350, { always }],
    ["Ultrasound of the Belly", 1300],
    ["Ultrasound in Pregnancy", 1600, { description: "The law forbids everyone to tell the baby's sex." }],
    ["Echo of the Heart", 2000, { offer: 1700 }],
    ["CT Scan of the Head", 3500, { always }],
    ["MRI Scan of the Brain", 7500, { offer: 6500 }],
  ],
  procedures: [
    ["Stitches for a Wound", 1500, { always }],
    ["Plaster for a Broken Bone", 3500, { always }],
    ["Dialysis, One Session", 2200],
    ["Endoscopy of the Stomach", 4000, { offer: 3400 }],
    ["Normal Delivery", 45000, { always, description: "With two days in a shared room." }],
    ["Caesarean Delivery", 80000, { always, description: "With four days in a shared room." }],
  ],
  facilities: [
    ["Pharmacy", 0, { always }],
    ["Blood Bank", 0, { always }],
    ["Shared Room, per Day", 2000],
    ["Private Room, per Day", 5500],
    ["Intensive Care (ICU), per Day", 10000, { always }],
  ],
  wellness: [
    ["Full Health Check", 3500, { offer: 2800, description: "Come without breakfast. Bring old reports." }],
    ["Vaccination Visit", 300, { description: "The vaccine costs extra." }],
    ["Physiotherapy, One Session", 600],
    ["Diet Advice", 500],
    ["Help to Quit Tobacco", 400],
  ],
};
