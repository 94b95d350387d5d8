/**
 * Converts heights between centimetres and feet with inches, and works out BMI and body fat
 * together with the band they fall in. Both calculations refuse unusable input with undefined,
 * then hand their figure to resultOf, which searches a table of bands. The labels of the scales
 * are made from the same tables, so a scale and a verdict cannot disagree about a limit.
 */
const CM_PER_INCH = 2.54;

export function cmToFeetInches(cm: number) {
  const total = cm / CM_PER_INCH;
  const feet = Math.floor(total / 12);
  // Rounding can reach 12, as with the 11.65 inches that 182 cm leave after 5 feet; the return
  // then carries them into one more foot.
  const inches = Math.round(total - 12 * feet);
  return inches === 12 ? { feet: feet + 1, inches: 0 } : { feet, inches };
}

/**
 * Whole centimetres lose a little on the way back: 181 cm show as 5 feet 11, which are 71 inches
 * or 180.34 cm and return as 180.
 */
export const feetInchesToCm = (feet: number, inches: number) =>
  Math.round((feet * 12 + inches) * CM_PER_INCH);

/**
 * A table of bands has to rise by `below` and end with Infinity, since the first band whose limit
 * lies above the number is taken. A limit itself belongs to the next band: a BMI of exactly 25 is
 * Overweight.
 */
interface Band {
  /** It holds for values below this. */
  below: number;
  category: string;
  color: string;
  bgColor: string;
  icon: string;
  message: string;
}

export interface BodyMetricResult extends Omit<Band, "below"> {
  /** To one decimal. */
  value: number;
}

const blue = { color: "#2196F3", bgColor: "#E3F2FD" };
const green = { color: "#4CAF50", bgColor: "#E8F5E9" };
const lime = { color: "#8BC34A", bgColor: "#F1F8E9" };
const orange = { color: "#FF9800", bgColor: "#FFF3E0" };
const red = { color: "#F44336", bgColor: "#FFEBEE" };

const BMI: readonly Band[] = [
  { below: 18.5, category: "Underweight", ...blue, icon: "📉", message: "Consider gaining healthy weight" },
  { below: 25, category: "Normal", ...green, icon: "✅", message: "Great! Maintain your healthy weight" },
  { below: 30, category: "Overweight", ...orange, icon: "⚠️", message: "Consider healthy diet & exercise" },
  { below: Infinity, category: "Obese", ...red, icon: "🔴", message: "Consult a healthcare provider" },
];

const bodyFatBands = (essential: number, athletic: number, fitness: number, average: number): Band[] => [
  { below: essential, category: "Essential", ...blue, icon: "💪", message: "Essential fat - very lean" },
  { below: athletic, category: "Athletic", ...green, icon: "🏆", message: "Athletic range - excellent!" },
  { below: fitness, category: "Fitness", ...lime, icon: "✅", message: "Fitness range - healthy" },
  { below: average, category: "Average", ...orange, icon: "📊", message: "Average range" },
  { below: Infinity, category: "Obese", ...red, icon: "⚠️", message: "Above average - consider exercise" },
];

/**
 * The same percentage reads differently in the two tables: 22 is Fitness in the first and Average
 * in the second.
 */
const BODY_FAT = { female: bodyFatBands(14, 21, 25, 32), others: bodyFatBands(6, 14, 18, 25) };

/** A half goes up, also where the number is stored as a little less. */
const toTenth = (number: number) => Math.round(number * 10 + 1e-9) / 10;

/**
 * `judged` chooses the band and `value` is what gets shown; they differ for BMI. The closing
 * Infinity lets the search succeed for every finite number, which the `!` relies on. `below` is
 * taken out so that it does not reach the caller.
 */
const resultOf = (value: number, bands: readonly Band[], judged: number): BodyMetricResult => {
  const { below: _, ...band } = bands.find(({ below }) => judged < below)!;
  return { value, ...band };
};

/**
 * Null, 0, negative numbers and NaN all fail, so the callers may use `!` on what has passed.
 */
const areAll = (...numbers: (number | null)[]): boolean => numbers.every((number) => number && number > 0);

/** Centimetres and kilograms. */
export function calculateBMI(height: number | null, weight: number | null) {
  if (!areAll(height, weight)) return undefined;
  // 70 kg at 170 cm give 70 / 1.7 ** 2, about 24.22.
  const index = weight! / (height! / 100) ** 2;
  return resultOf(toTenth(index), BMI, index);
}

/** The US Navy's formula, from centimetres; only women's has the hip in it. */
export function calculateBodyFat(
  height: number | null,
  waist: number | null,
  neck: number | null,
  hip: number | null,
  gender: string,
) {
  const isFemale = gender === "Female";
  // A missing hip stops only the women's formula. The waist must exceed the neck for everyone, as
  // the other formula takes the logarithm of their difference.
  if (!areAll(height, waist, neck) || (isFemale && !areAll(hip)) || waist! <= neck!) return undefined;
  // The constants below belong to measures in inches, so each length is converted first.
  const log = (cm: number) => Math.log10(cm / CM_PER_INCH);
  const percent = isFemale
    ? 163.205 * log(waist! + hip! - neck!) - 97.684 * log(height!) - 78.387
    : 86.01 * log(waist! - neck!) - 70.041 * log(height!) + 36.76;
  // Rounded before it is judged, unlike BMI, so that the figure and its category agree: 17.97
  // becomes 18 and falls in Average.
  const value = toTenth(percent);
  return resultOf(value, isFemale ? BODY_FAT.female : BODY_FAT.others, value);
}

/** What the bands of a scale are called: "<18.5", "18.5-25", ">30". */
const scaleOf = (bands: readonly Band[]) =>
  bands.map(({ below, bgColor }, i) => {
    // A band starts where the one before it ends; the first has no such neighbour and gets the "<"
    // label.
    const from = bands[i - 1]?.below;
    const label = from === undefined ? `<${below}` : below === Infinity ? `>${from}` : `${from}-${below}`;
    return { label, bgColor };
  });

export const bmiScale = scaleOf(BMI);
export const bodyFatScale = (gender: string) =>
  scaleOf(gender === "Female" ? BODY_FAT.female : BODY_FAT.others);
