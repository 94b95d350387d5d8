export const dateAndTime = (time?: string) => {
  const date = new Date(time ?? "");
  return Number.isNaN(date.getTime()) ? "N/A" : date.toLocaleString();
};
