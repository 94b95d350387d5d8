import { signsIn } from "./unread";

test("the point of a number is found where the reading lost it", () => {
  const bar = "##";
  const high = `  ${bar}  ${bar}      ${bar}  `;
  const low = `  ${bar}  ${bar}  ${bar}  ${bar}  `;
  const rows = [...Array(10).fill(high), low, low];
  const grey = Uint8Array.from(rows.join(""), (sign) => (sign === "#" ? 30 : 240));
  expect(signsIn(grey, high.length)).toEqual({ all: 3, before: 2 });
});
