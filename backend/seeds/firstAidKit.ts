export interface FirstAidKitItem {
  item_name: string;
  category: "bandages" | "medications" | "equipment" | "antiseptics" | "emergency" | "other";
  quantity: number;
  min_quantity: number;
  unit: string;
}

const kit = (
  category: FirstAidKitItem["category"],
  rows: readonly [name: string, quantity: number, min: number, unit: string][],
): FirstAidKitItem[] =>
  rows.map(([item_name, quantity, min_quantity, unit]) => ({
    item_name,
    category,
    quantity,
    min_quantity,
    unit,
  }));

/**
 * A full kit for a workplace of up to 50 people. Factories and building sites have a list of their own in the rules
 * of their state.
 */
export const firstAidKit: readonly FirstAidKitItem[] = [
  ...kit("bandages", [
    ["Adhesive Plasters, Mixed Sizes", 100, 30, "pcs"],
    ["Sterile Gauze Pads, 10 × 10 cm", 30, 12, "pcs"],
    ["Large Sterile Wound Dressings", 12, 6, "pcs"],
    ["Roller Bandages, 7.5 cm", 12, 6, "rolls"],
    ["Crepe Bandages, 10 cm", 6, 3, "rolls"],
    ["Triangular Bandages", 6, 3, "pcs"],
    ["Sterile Burn Dressings", 8, 4, "pcs"],
    ["Sterile Eye Pads", 6, 3, "pcs"],
    ["Adhesive Tape, 2.5 cm", 3, 1, "rolls"],
  ]),
  ...kit("medications", [
    ["ORS Sachets", 20, 10, "sachets"],
    ["Glucose Powder", 2, 1, "packs"],
    ["Paracetamol Tablets", 20, 10, "tablets"],
    ["Aspirin Tablets, Only If 112 or a Doctor Says So", 10, 4, "tablets"],
  ]),
  ...kit("antiseptics", [
    ["Sterile Saline for Washing Wounds and Eyes, 500 ml", 4, 2, "bottles"],
    ["Povidone-Iodine Solution, 100 ml", 2, 1, "bottles"],
    ["Antiseptic Wipes", 40, 15, "pcs"],
    ["Hand Sanitiser, 500 ml", 2, 1, "bottles"],
  ]),
  ...kit("equipment", [
    ["Disposable Nitrile Gloves", 25, 10, "pairs"],
    ["Blunt-Ended Scissors", 2, 1, "pcs"],
    ["Tweezers", 2, 1, "pcs"],
    ["Digital Thermometer", 1, 1, "pcs"],
    ["Blood Pressure Monitor", 1, 1, "pcs"],
    ["Instant Cold Packs", 6, 3, "pcs"],
    ["Padded Splints", 2, 1, "pcs"],
    ["Torch with Batteries", 1, 1, "pcs"],
  ]),
  ...kit("emergency", [
    ["Defibrillator (AED) with Pads", 1, 1, "pcs"],
    ["Face Shield for Rescue Breaths", 4, 2, "pcs"],
    ["Tourniquet for Arm or Leg", 2, 1, "pcs"],
    ["Rescue Blankets", 4, 2, "pcs"],
    ["Folding Stretcher", 1, 1, "pcs"],
  ]),
  ...kit("other", [
    ["First-Aid Booklet", 1, 1, "pcs"],
    ["Card with 112, 108 and the Nearest Hospital", 4, 2, "pcs"],
    ["Accident Record Book", 1, 1, "pcs"],
    ["Safety Pins", 12, 6, "pcs"],
    ["Sanitary Pads", 20, 10, "pcs"],
    ["Yellow Waste Bags", 20, 10, "pcs"],
  ]),
];
