/** How many screenings the history asks for. */
export const MOST_SHOWN = 50;

/** "1/1/2027 at 09:05", as this device writes days and times. */
export const screeningTimeText = (moment: string) => {
  const date = new Date(moment);
  const time = date.toLocaleTimeString(undefined, { hour: "2-digit", minute: "2-digit" });
  return `${date.toLocaleDateString()} at ${time}`;
};
