import { Platform } from "react-native";
import { type GeoPoint, mapLink } from "@/domain/geo";
import { showAlert } from "./alert";
import { openLink } from "./openLink";

export { openLink, openSettings } from "./openLink";

/** What a dialler takes: digits, with the "+" of a country code. */
const cleanNumber = (number: string) => number.trim().replace(/(?!^\+)\D/g, "");

/** Opens the dialler with the number filled in; where nothing can dial, the person is told the number. */
export const dial = async (
  number: string,
  otherwise = { title: "Call", message: `Please call ${number} from a phone.` },
) => {
  const opened = await openLink(`tel:${cleanNumber(number)}`);
  if (!opened) showAlert(otherwise.title, otherwise.message);
  return opened;
};

/** Opens a text message to this number, written but not sent. */
export const sendText = async (number: string, body: string) => {
  const opened = await openLink(`sms:${cleanNumber(number)}?body=${encodeURIComponent(body)}`);
  if (!opened) showAlert("Error", "Could not open SMS app");
  return opened;
};

/** Opens WhatsApp with this text; without a number the person chooses whom to send it to. */
export const openWhatsApp = async (number: string | undefined, text: string) => {
  const digits = (number ?? "").replace(/\D/g, "");
  const receiver = digits.length === 10 ? `91${digits}` : digits;
  const opened = await openLink(`https://wa.me/${receiver}?text=${encodeURIComponent(text)}`);
  if (!opened) showAlert("Error", "Could not open WhatsApp");
  return opened;
};

/** The way to a place, in the maps app or a browser. */
export const openDirections = ({ latitude, longitude }: GeoPoint) =>
  openLink(`https://www.google.com/maps/dir/?api=1&destination=${latitude},${longitude}`);

/**
 * Shows a place in the phone's maps app, which searches there for `query`. A browser never says whether it knew such
 * a link, and gets one of its own.
 */
export const openOnMap = async (point: GeoPoint, query: string) => {
  const { latitude, longitude } = point;
  const opened =
    Platform.OS !== "web" && (await openLink(`geo:${latitude},${longitude}?q=${encodeURIComponent(query)}`));
  if (!opened) await openLink(mapLink(point));
};
