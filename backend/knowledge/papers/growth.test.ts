/*
 * Checks the verdict of isStarving on sample pages, setting real signs of hunger against
 * look-alikes such as a name, a colour key or a bone scan.
 */
import { isStarving } from "./growth";

// No age is passed, so the default of 2 applies, within the 0.5 to 6 years where arm width counts;
// 108 mm is read as 10.8 cm, below 11.5.
test.each([
  [true, "Date          Weight     MUAC\n05/10/2026    7.4 kg     12.1 cm\n02/01/2027    6.6 kg     11.1 cm"],
  [true, "Growth:  02/01/2027  Wt 5.9 kg  MUAC 108 mm  red"],
  [true, "Child Rani 2 yrs   Weight 7.5 kg   WFH < -3SD"],
  [true, "Weight 7.1 kg\nImp: SAM with diarrhoea"],
  [true, "O/E wasted, both feet swollen"],
  // The newest row counts.
  [
    false,
    "Date          Weight     MUAC\n05/10/2026    6.6 kg     11.1 cm\n02/01/2027    8.1 kg     12.9 cm",
  ],
  [false, "MUAC 14.5 cm\nMUAC below 11.5 cm: red, send to NRC. 11.5 - 12.5 yellow"],
  [false, "Name: SAM THOMAS   4 yrs   Weight 15 kg"],
  [false, "DEXA spine: Z score -3.4. Weight 40 kg"],
])("%s: a child in danger from hunger in %j", (isSo, page) => {
  expect(isStarving(page)).toBe(isSo);
});
