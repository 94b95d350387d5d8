/** A whole number from `least` to `most`, each as likely as the others. */
export const whole = (least: number, most: number) => least + Math.floor(Math.random() * (most - least + 1));

export const daysBefore = (date: Date, days: number) => {
  const earlier = new Date(date);
  earlier.setDate(date.getDate() - days);
  return earlier;
};
