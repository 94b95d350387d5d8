/*
 * Pins the conversions and the two body figures at the edges where rounding changes the feet, the
 * category or the last decimal.
 */
import { calculateBMI, calculateBodyFat, cmToFeetInches, feetInchesToCm } from "./bodyMetrics";

// 182 cm leave 11.65 inches after 5 feet; they round to 12 and have to carry over into 6 feet 0.
test.each([
  [150, 4, 11],
  [170, 5, 7],
  [181, 5, 11],
  [182, 6, 0],
  [152, 5, 0],
  [0, 0, 0],
])("%i cm are %i feet %i", (cm, feet, inches) => expect(cmToFeetInches(cm)).toEqual({ feet, inches }));

test("feet and inches become whole centimetres, a half upward", () => {
  expect([feetInchesToCm(5, 7), feetInchesToCm(5, 11), feetInchesToCm(6, 3)]).toEqual([170, 180, 191]);
});

// 76.5 kg at 175 cm come to 24.98, which shows as 25 and is still Normal.
test.each([
  [170, 70, 24.2, "Normal"],
  [175, 76.5, 25, "Normal"],
  [160, 47.3, 18.5, "Underweight"],
  [200, 120, 30, "Obese"],
])("the weight of %i cm and %f kg is judged before it is rounded", (height, weight, value, category) =>
  expect(calculateBMI(height, weight)).toMatchObject({ value, category }),
);

// The second row comes to about 17.97, shows as 18 and so counts as Average, not Fitness.
test.each([
  [175, 85, 38, null, "Male", 17, "Fitness"],
  [174, 86, 38, null, "Other", 18, "Average"],
  [165, 75, 33, 100, "Female", 29.7, "Average"],
])(
  "body fat of %i cm, waist %i, neck %i is judged as it is shown",
  (height, waist, neck, hip, gender, value, category) =>
    expect(calculateBodyFat(height, waist, neck, hip, gender)).toMatchObject({ value, category }),
);

test("what is missing or cannot be gives no figure", () => {
  expect(calculateBMI(0, 70)).toBeUndefined();
  expect(calculateBodyFat(165, 75, 33, null, "Female")).toBeUndefined();
  // A waist equal to the neck would put 0 into the logarithm.
  expect(calculateBodyFat(175, 38, 38, null, "Male")).toBeUndefined();
});
