export const second = 1000;
export const minute = 60 * second;
export const hour = 60 * minute;
export const day = 24 * hour;

/** The backend's clock. What happens by itself, as an ambulance that comes, goes `pace` times faster. */
export function createClock(pace = 1, now: () => number = Date.now) {
  return {
    now,
    /** Milliseconds since a stored moment, times `pace`. */
    elapsed: (since: number) => (now() - since) * pace,
    /** The real moment at which `elapsed(since)` reaches this length. */
    after: (since: number, length: number) => since + length / pace,
    /** Real milliseconds until `elapsed(since)` reaches this length. */
    until: (since: number, length: number) => Math.max(0, since + length / pace - now()),
  };
}

export type Clock = ReturnType<typeof createClock>;

/** Whole years since a stored moment: by them an age that was told then has grown. */
export const yearsSince = (moment: number, now: number) => Math.floor((now - moment) / (365.25 * day));

const indianDay = new Intl.DateTimeFormat("en-CA", { timeZone: "Asia/Kolkata" });

/** The calendar day of a moment where the people are: YYYY-MM-DD. */
export const dayInIndia = (moment: number) => indianDay.format(moment);

/** The same as a number, which is quicker for many: India never changes its clocks. */
export const dayCount = (moment: number) => Math.floor((moment + 5.5 * hour) / day);

/** A day and a time there. */
export const momentOf = (day: string, time = "00:00") => Date.parse(`${day}T${time}+05:30`);
