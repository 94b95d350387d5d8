/*
 * Words and rules shared by the booking lists: the line for a time, whether a report can be read,
 * how it is opened, and which lab bookings a filter lets through. The filter's type is drawn from
 * FILTERS, so the chips and the check in passes use the same ids.
 */
import { dayText } from "@/domain/date";
import type { LabBooking } from "@/domain/lab";
import { showAlert } from "@/platform/alert";
import { openLink } from "@/platform/links";
import { urlOf } from "@/platform/request";

/** When something takes place, on one line. */
export const whenText = (date: string, timeSlot: string) =>
  `📅 ${dayText(date) ?? "No date yet"}${timeSlot ? `   🕐 ${timeSlot}` : ""}`;

/** The address of a report that can be read. */
export const reportOf = ({ status, reportUrl }: LabBooking) =>
  status === "completed" ? reportUrl : undefined;

export const openReport = async (address: string) => {
  if (!(await openLink(urlOf(address)))) showAlert("Error", "The report could not be opened.");
};

export const FILTERS = [
  { id: "all", label: "All" },
  { id: "active", label: "Active" },
  { id: "completed", label: "Completed" },
] as const;

export type Filter = (typeof FILTERS)[number]["id"];

/**
 * "completed" is not among these, so no booking passes both narrower filters.
 */
const ACTIVE: LabBooking["status"][] = ["pending", "confirmed", "sample_collected", "processing"];

/** Cancelled bookings stand only among all. */
export const passes = ({ status }: LabBooking, filter: Filter) =>
  filter === "all" || (filter === "active" ? ACTIVE.includes(status) : status === "completed");
