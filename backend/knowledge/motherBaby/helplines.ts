/**
 * Whole sentences with their phone numbers, which the milestones set into their tips.
 */
export const HELPLINES = {
  quit: "Free help: 1800 11 2356 for tobacco, 14446 for alcohol.",
  talk: "To talk to someone at any hour, call Tele-MANAS on 14416. It is free.",
  violence: "Does anyone hurt or threaten you? Call 181, the women's helpline, at any hour.",
};
