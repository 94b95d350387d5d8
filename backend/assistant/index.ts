import { Refusal } from "../http/requests";
import { type Action, MY_BOOKINGS } from "./action";
import { bookDoctor, listDoctors, showTimes } from "./doctors";
import { bookLab, listLabs } from "./labs";
import { explainReport, saveComplaint, tellBookings, tellHospitals, tellPaper } from "./own";

/** The first that a message means is done. */
const ACTIONS: readonly Action[] = [
  bookDoctor,
  showTimes,
  bookLab,
  saveComplaint,
  explainReport,
  tellPaper,
  tellBookings,
  tellHospitals,
  listDoctors,
  listLabs,
];

/** What the assistant can do for people besides answering. What cannot be booked is said in words. */
export const act: Action = (text, tools) => {
  try {
    for (const action of ACTIONS) {
      const reply = action(text, tools);
      if (reply) return reply;
    }
    return undefined;
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return { text: error.detail, urgency: "normal", ways: [MY_BOOKINGS] };
  }
};
