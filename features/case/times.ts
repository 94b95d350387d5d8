/** Hours and minutes on the device's own clock. */
export const clockTime = (time: string | number) => {
  const date = new Date(time);
  return Number.isNaN(date.getTime())
    ? ""
    : date.toLocaleTimeString(undefined, { hour: "2-digit", minute: "2-digit" });
};

export const dateAndTime = (time?: string) => {
  const date = new Date(time ?? "");
  return Number.isNaN(date.getTime()) ? "N/A" : date.toLocaleString();
};
