import { dateOf } from "@/domain/date";
import { counted } from "@/domain/number";
import type { Retreat } from "@/domain/wellness";

export const PROGRAM_TYPE_FILTERS = [
  { id: "all", label: "All", icon: "🎯" },
  { id: "yoga", label: "Yoga", icon: "🧘" },
  { id: "meditation", label: "Meditation", icon: "🧘‍♂️" },
  { id: "ayurveda", label: "Ayurveda", icon: "🌿" },
  { id: "detox", label: "Detox", icon: "🍃" },
  { id: "silent", label: "Silent", icon: "🤫" },
];

export const isFound = ({ title, center }: Retreat, text: string) =>
  [title, center.name, center.city].some((part) => part.toLowerCase().includes(text.toLowerCase()));

const formatDate = (day: string) =>
  dateOf(day).toLocaleDateString("en-IN", { day: "numeric", month: "short" });

export const datesOf = ({ start_date, end_date, duration_days }: Retreat) =>
  `📅 ${formatDate(start_date)} - ${formatDate(end_date)} (${counted(duration_days, "day")})`;
