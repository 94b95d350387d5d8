/** Colours that tell how things stand. */

const scores = [
  { from: 80, hue: "#4CAF50" },
  { from: 60, hue: "#8BC34A" },
  { from: 40, hue: "#FF9800" },
  { from: 20, hue: "#FF5722" },
];

export const colorOfScore = (score: number) => scores.find(({ from }) => score >= from)?.hue ?? "#F44336";

const statuses: Partial<Record<string, string>> = {
  active: "#F44336",
  overdue: "#F44336",
  monitoring: "#FF9800",
  resolved: "#4CAF50",
  completed: "#4CAF50",
  due: "#2196F3",
};

export const colorOfStatus = (status: string) => statuses[status.toLowerCase()] ?? "#757575";

const levels: Partial<Record<string, string>> = { high: "#F44336", medium: "#FF9800" };

export const colorOfLevel = (level: string) => levels[level] ?? "#4CAF50";
