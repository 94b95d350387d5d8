import { latinDigits } from "./number";

export const digitsOf = (text: string) => latinDigits(text).replace(/\D/g, "");

/** Of a number that somebody will call. */
export const isPhone = (text: string) => /^\d{10}$/.test(typedPhone(text));
export const WRONG_PHONE = "A phone number has exactly ten digits.";

/** What a field for ten digits keeps of a text: a pasted number comes with its country code and spaces. */
export function typedPhone(text: string) {
  const local = latinDigits(text).replace(/^\s*(?:\+|00)91\s*/, "");
  // Cut to ten digits, a number of another country would be a stranger's.
  if (local.length <= 10 || /^\s*(?:\+|00)/.test(local)) return local;
  const digits = digitsOf(local);
  return digits.replace(/^(91(?=\d{10}$)|0(?=\d{10}$))/, "").slice(0, 10);
}

/** The ten digits of a number from a list. What has more without its country code is nobody's in India, and stays whole. */
export const contactPhone = (text: string) => digitsOf(text).replace(/^(?:91|0)(?=\d{10}$)/, "");
