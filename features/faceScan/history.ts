import { dayText } from "@/domain/date";
/** How many screenings the history asks for. */
export const MOST_SHOWN = 50;

/** "1 Jan 2027 at 09:05", the time as this device writes it. */
export const momentOf = (moment: string) => {
  const date = new Date(moment);
  const time = date.toLocaleTimeString(undefined, { hour: "2-digit", minute: "2-digit" });
  return `${dayText(moment)} at ${time}`;
};
