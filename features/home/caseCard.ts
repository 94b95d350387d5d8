/** The number by which a person and a helper can name a case: "EMG-2027-00042". */
export function caseNumber(id: string | undefined, today = new Date()) {
  if (!id) return "EMG-0000";
  const digits = (Number.parseInt(id.slice(-5), 16) || 0) % 100_000;
  return `EMG-${today.getFullYear()}-${String(digits).padStart(5, "0")}`;
}

/** "12 min ago", "2h 5m ago". */
export function timeSince(moment: string | undefined, now = Date.now()) {
  const minutes = Math.floor((now - Date.parse(moment ?? "")) / 60_000);
  if (!(minutes >= 1)) return "Just now";
  return minutes < 60 ? `${minutes} min ago` : `${Math.floor(minutes / 60)}h ${minutes % 60}m ago`;
}
