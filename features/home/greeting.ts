/** "Good evening, Asha!" by the hour of the device's clock. */
export function greeting(hour: number, name: string | undefined) {
  const time = hour < 12 ? "morning" : hour < 17 ? "afternoon" : "evening";
  return `Good ${time}, ${name || "there"}!`;
}
