/** How bad an emergency at work is, in the colours that mark it everywhere. */
export const SEVERITIES = [
  { id: "low", label: "Low", tone: "good", solid: true },
  { id: "medium", label: "Medium", tone: "care", solid: true },
  { id: "high", label: "High", tone: "emergency", solid: true },
] as const;
