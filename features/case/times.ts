import { dayAndTimeText } from "@/domain/date";
export const dateAndTime = (time?: string) => {
  return time && !Number.isNaN(Date.parse(time)) ? dayAndTimeText(time) : "N/A";
};
