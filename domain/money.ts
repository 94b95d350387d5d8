/** Whole rupees with Indian grouping: ₹1,20,000. */
export const rupees = (amount: number) => `₹${Math.round(amount).toLocaleString("en-IN")}`;
