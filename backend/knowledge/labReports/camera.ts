import { PHOTO, UNREAD } from "../../papers/layout";
import { isUnsure, type LabReading } from "./judge";
import { hasFigure, ofThePaper } from "./words";

/** Whether a camera can have missed or misread something of a report. */
export const isDoubtful = (report: string) => report.includes(PHOTO) || report.includes(UNREAD);

/** A value that may be all that a camera saw of another one: "32" beside "40.0 - 50.0", or a 1 that was a stroke. */
export function doubted(read: LabReading): LabReading {
  const { value, level, normal_range } = read;
  const isPart = /^\s*\d+\s*$/.test(value) && (/\d\.\d/.test(normal_range) || value.trim() === "1");
  if (!isPart || level === "misread") return read;
  const why = "The camera may have lost a point or a figure.";
  return { ...read, ...isUnsure(read, `does it say ${value.trim()}`, why), soon: undefined };
}

const isDetail = /^\W*(?:range|normal|ref|method|note)/i;

/** Whether a line of which nothing was understood can be the row of a test. */
export const canBeRow = (line: string) =>
  hasFigure(line) && /[a-z…]{2}/i.test(line) && !ofThePaper.test(line) && !isDetail.test(line);
