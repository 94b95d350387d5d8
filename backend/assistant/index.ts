import type { Action } from "./action";
import { bookDoctor, listDoctors, showTimes } from "./doctors";
import { bookLab, listLabs } from "./labs";
import { saveComplaint, tellBookings, tellHospitals, tellScore } from "./own";

/** The first that a message means is done. */
const ACTIONS: readonly Action[] = [
  bookDoctor,
  showTimes,
  bookLab,
  saveComplaint,
  tellBookings,
  tellScore,
  tellHospitals,
  listDoctors,
  listLabs,
];

/** What the assistant can do for people besides answering. */
export const act: Action = (text, tools) => {
  for (const action of ACTIONS) {
    const reply = action(text, tools);
    if (reply) return reply;
  }
  return undefined;
};
