/** Colours by meaning, spaces by step: the one place that knows their values. */
export const color = {
  ink: "#16202A",
  dim: "#5B6875",
  line: "#E6EAEE",
  /** The border of what can be filled in or chosen: 3 to 1 on white, to be seen in the sun. */
  edge: "#8A96A3",
  page: "#F5F7F9",
  card: "#FFFFFF",
  onColor: "#FFFFFF",
  /** Emergency and the active tab, nothing else. */
  emergency: "#D32F2F",
  emergencyDark: "#B71C1C",
  emergencyTint: "#FFF1F1",
  /** Actions and links. */
  action: "#1565C0",
  actionTint: "#E8F1FB",
  good: "#2E7D32",
  goodDark: "#1B5E20",
  goodTint: "#E8F5E9",
  care: "#B45309",
  careTint: "#FEF3E2",
  /** Company area. */
  company: "#3F3D9E",
  companyTint: "#ECEBFA",
  muted: "#9AA5B1",
  backdrop: "rgba(22, 32, 42, 0.45)",
} as const;

/** Colours as text, dark enough to be read on every tint. */
export const textColor = { ...color, emergency: "#C62828", good: "#2A752E", care: "#A64B07" } as const;

/** What a colour says; a soft tint belongs to each. */
export type Tone = "action" | "good" | "care" | "emergency" | "company";

export const tintOf = (tone: Tone) => color[`${tone}Tint` as const];

export const space = { xs: 4, s: 8, m: 12, l: 16, xl: 20, xxl: 24 } as const;

/** For a browser's own elements; the toolkit's texts have it by themselves. */
export const browserFont =
  '-apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif';

export const fontSize = { tiny: 13, small: 15, body: 16, lead: 18, title: 22, display: 30 } as const;

export const radius = { small: 12, card: 16, sheet: 24, round: 999 } as const;

/** What was chosen from several: its border is thicker, and it does not grow for it. */
export const chosen = {
  borderColor: color.action,
  backgroundColor: color.actionTint,
  boxShadow: `0 0 0 1px ${color.action}`,
} as const;

/** The smallest side of anything that can be touched. */
export const touchSize = 48;

/** The one column of text and controls, which stays readable on a large window. */
export const column = { width: "100%", maxWidth: 640, alignSelf: "center" } as const;
