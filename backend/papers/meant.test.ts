import { dayIn, figureBefore, isAnd, plain, sumAfter } from "./meant";

test.each([
  ["14,0oo", "14,000"],
  ["O.25", "0.25"],
  ["HbAlc", "HbA1c"],
  ["HbAc", "HbA1c"],
  ["Ec0sprin", "Ecosprin"],
  ["Hemalatha", "Hemalatha"],
  ["P00ja", "Pooja"],
  ["Ra0,", "Rao,"],
  ["0D", "OD"],
  ["0mez", "Omez"],
  ["0ml", "0ml"],
  ["1SO/9S", "150/95"],
  ["l2/O6/2O2S", "12/06/2025"],
  ["SoOmg", "500mg"],
  ["2S0", "250"],
  ["6ok", "60K"],
  ["S1-S2", "S1-S2"],
  ["lnterval", "Interval"],
  ["lliness", "Illness"],
  ["Hemia,", "Hernia,"],
  ["Matemity", "Maternity"],
  ["l/min", "l/min"],
  ["5m/", "5ml"],
  ["R10,00,000", "₹10,00,000"],
  ["R3.00,000", "₹3,00,000"],
  ["R7.000", "₹7,000"],
  ["Rs.8.000", "Rs.8,000"],
  ["2o%", "20%"],
  ["7,o0,000", "7,00,000"],
  ["31.12.2026", "31.12.2026"],
  ["D0L0", "DOLO"],
  ["I5", "15"],
  ["t0", "to"],
  ["t011.12.2027", "to 11.12.2027"],
  ["1cU", "ICU"],
  // A mark beside a value, and what stands before one
  ["H11,800", "H11,800"],
  [":1,50,000", ":1,50,000"],
])("%s on a photo is %s", (read, meant) => {
  expect(plain(read)).toBe(meant);
});

test.each([
  ["S", "days", "5"],
  ["IS", "days", "15"],
  ["S00", "mg", "500"],
  ["Soo", "mg", "500"],
  ["I", "tab", "1"],
  ["I", "Hs", "1"],
  ["i6", "units", "16"],
  ["g50", "mg", "…"],
  ["1y", "units", "…"],
  ["1-O-1", "", "1-0-1"],
  ["SOS", "drops", "SOS"],
  ["OS", "drops", "OS"],
  ["1/2", "tab", "1/2"],
  ["2b%", "of", "…"],
  ["b0%", "of", "…"],
  ["HbA1c%", "8.2", "HbA1c%"],
  ["SpO2%", "91", "SpO2%"],
])("%s before '%s' is %s", (read, next, meant) => {
  expect(figureBefore(read, next)).toBe(meant);
});

test.each([
  ["am", "8", true],
  ["Ear", "Nose", true],
  ["Colles", "Lt", false],
  ["Diagnosis:", "IT", false],
  [undefined, "Medicine", false],
])("whether '#' between %s and %s is an '&': %s", (before, next, expected) => {
  expect(isAnd(before, "#", next)).toBe(expected);
});

test("behind 'Rs', a point before three figures is a comma", () => {
  expect([sumAfter("Rs.", "5.236"), sumAfter("Rs.", "5.50"), sumAfter("Hb", "5.236")]).toEqual([
    "5,236",
    "5.50",
    "5.236",
  ]);
});

test.each([
  [["11/0", "3", "12027"], "11/03/2027"],
  [["21/05", "2026,"], "21/05/2026,"],
  // A part of it is lost.
  [["21/05/2", "26"], "…"],
  [["6/6", "6/9"], undefined],
  [["12.5", "120", "80"], undefined],
  [["50/500", "1-0-1"], undefined],
  [["29/06", "150/92"], undefined],
  [["04/03/26", "11"], undefined],
])("of a day that was read as %j, %s is left", (parts, day) => {
  expect(dayIn(parts)).toBe(day);
});
