import { storage } from "@/platform/storage";

export interface RecentlyVisitedEntry {
  path: string;
  label: string;
  icon: string;
  count: number;
  /** Epoch milliseconds. */
  lastVisited: number;
}

const KEY = "recentlyVisited";
const KEPT = 20;
const SHOWN = 4;

/** The screens that home remembers; others are opened without a trace. */
const SCREENS: Readonly<Record<string, [label: string, icon: string]>> = {
  "/main/health-records": ["Medical Records", "🔬"],
  "/main/medications": ["Medications", "💊"],
  "/main/profile": ["Profile", "👤"],
  "/main/health-center": ["Zidezu Center", "🏥"],
  "/main/find-hospitals": ["Find Hospital", "🔍"],
  "/main/find-doctors": ["Find Doctor", "👨‍⚕️"],
  "/main/book-doctor": ["Book Doctor", "🩺"],
  "/main/find-labs": ["Find Labs", "🔬"],
  "/main/consultations": ["Consultations", "🩺"],
  "/main/health-command-center": ["Command Center", "📊"],
  "/main/dr-zivanta": ["Dr. Zivanta", "🤖"],
  "/main/second-opinion": ["Second Opinion", "🩺"],
  "/main/drug-interaction": ["Drug Checker", "💊"],
  "/main/vaccination": ["Vaccination", "💉"],
  "/main/notifications": ["Notifications", "🔔"],
  "/main/insurance-support": ["Insurance", "🛡️"],
  "/main/lab-booking": ["Lab Booking", "🔬"],
  "/main/my-bookings": ["My Bookings", "📋"],
  "/main/daily-tracker": ["Daily Tracker", "📅"],
  "/main/smartwatch-dashboard": ["Smartwatch", "⌚"],
};

/** The list with one more visit, newest first; the screen left alone longest falls out of a full one. */
export function withVisit(list: RecentlyVisitedEntry[], path: string, now: number): RecentlyVisitedEntry[] {
  const [label, icon] = SCREENS[path]!;
  const entry = list.find((known) => known.path === path) ?? { path, label, icon, count: 0 };
  const others = list.filter((known) => known.path !== path).sort((a, b) => b.lastVisited - a.lastVisited);
  return [{ ...entry, count: entry.count + 1, lastVisited: now }, ...others].slice(0, KEPT);
}

/** A visit weighs as much as 23 days, so that habits win over the screen opened last. */
const score = ({ count, lastVisited }: RecentlyVisitedEntry) => 2 * count + lastVisited / 1e9;

export const best = (list: RecentlyVisitedEntry[]) =>
  [...list].sort((a, b) => score(b) - score(a)).slice(0, SHOWN);

const read = async (): Promise<RecentlyVisitedEntry[]> => JSON.parse((await storage.get(KEY)) ?? "[]");

/** Two quick taps wait for each other, or the second would write over the first. */
let writing = Promise.resolve();

/** Records one visit; never fails. */
export function trackVisit(path: string): Promise<void> {
  if (!Object.hasOwn(SCREENS, path)) return writing;
  writing = writing
    .then(async () => storage.set(KEY, JSON.stringify(withVisit(await read(), path, Date.now()))))
    .catch((error) => console.error("Track visit error:", error));
  return writing;
}

/** The screens to offer, best first; nothing when none were recorded or the list cannot be read. */
export async function loadRecentItems(): Promise<RecentlyVisitedEntry[] | undefined> {
  try {
    return best(await read());
  } catch (error) {
    console.error("Load recent error:", error);
    return undefined;
  }
}
