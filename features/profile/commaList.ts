/** Conditions, allergies and medicines are typed as one text: "Diabetes, Asthma". */
export const commaList = (text: string) =>
  text
    .split(/[,\n]/)
    .map((item) => item.trim())
    .filter(Boolean);

export const commaText = (items: readonly string[] | null | undefined) => (items ?? []).join(", ");
