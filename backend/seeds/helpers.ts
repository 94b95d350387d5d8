/** Invented people who come when help is called, with numbers that no Indian phone has. */
const names = `
Aarohi Deshpande
Balwinder Sandhu
Charulata Bora
Devika Menon
Farida Shaikh
Harish Solanki
Ishaan Kulkarni
Joseph Kurian
Kavitha Subramani
Lalit Negi
Manpreet Gill
Nandini Chatterjee
Omkar Jadhav
Prakash Rawat
Roshni Fernandes
Sameer Ansari
`;

export interface Helper {
  name: string;
  phone: string;
  vehicle: string;
}

const helpers: Helper[] = names
  .trim()
  .split("\n")
  .map((name, index) => ({ name, phone: `5550200${101 + index}`, vehicle: `YZ 01 ${4108 + 37 * index}` }));

/** The same case or booking always meets the same people; `nth` tells them apart. */
export const helperOf = (id: string, nth = 0): Helper =>
  helpers[(Number.parseInt(id.slice(-1), 36) + nth) % helpers.length]!;
