import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from "react-native";
import type { Fix, GeoPoint } from "@/domain/geo";
import { showAlert } from "@/platform/alert";
import { addressOnDevice, findPosition } from "@/platform/position";
import { color, radius, space } from "@/platform/theme";
import { addressAt } from "@/services/places";
import { useWork } from "@/services/work";
import { Press } from "../kit/Press";
import { Spinner } from "../kit/Spinner";
import { Text } from "../kit/Text";

interface Props {
  /** Receives the address on one line, and the position. */
  onLocationFetched?: (address: string, point: Fix) => void;
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  compact?: boolean;
}

/** Reads where the phone is, once, and hands over an address that a person can read. */
export function UseCurrentLocationButton({ onLocationFetched, buttonStyle, textStyle, compact }: Props) {
  const { busy, run, isShown } = useWork();

  const tell = (title: string, message: string) => isShown() && showAlert(title, message);

  const locate = () =>
    run(async () => {
      try {
        const fix = await findPosition({ accuracy: "high" });
        if (fix) {
          const { latitude, longitude, accuracy } = fix;
          const point = { latitude, longitude, accuracy };
          const address = await describe(point);
          if (isShown()) onLocationFetched?.(address, point);
        } else
          tell(
            "Permission Denied",
            "Please enable location permissions in your device settings to use this feature.",
          );
      } catch (error) {
        console.log("Error getting location:", error);
        tell(
          "Location Error",
          "Unable to get your current location. Please try again or enter the address manually.",
        );
      }
    });

  const title = compact ? "Use Current" : "Use Current Location";
  return (
    <Press
      label={title}
      onPress={locate}
      disabled={busy}
      aria-busy={busy}
      style={[styles.button, compact && styles.compact, buttonStyle]}
    >
      {busy ? <Spinner /> : null}
      {busy && compact ? null : (
        <Text kind={compact ? "label" : "strong"} tone="action" style={textStyle}>
          {busy ? "Getting Location..." : `📍 ${title}`}
        </Text>
      )}
    </Press>
  );
}

/** The backend's address, else the device's, else the plain coordinates. */
async function describe(point: GeoPoint): Promise<string> {
  try {
    const address = await addressAt(point);
    if (address) return address;
  } catch (error) {
    console.log("Address lookup failed, asking the device:", error);
  }
  try {
    const found = await addressOnDevice(point);
    const { name, street, district, city, region, postalCode, country } = found ?? {};
    const text = [name, street, district, city, region, postalCode, country].filter(Boolean).join(", ");
    if (text) return text;
  } catch (error) {
    console.log("The device's address lookup failed:", error);
  }
  return `${point.latitude.toFixed(6)}, ${point.longitude.toFixed(6)}`;
}

const styles = StyleSheet.create({
  button: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: space.s,
    minHeight: 52,
    paddingHorizontal: space.l,
    borderRadius: radius.small,
    borderWidth: 1.5,
    borderColor: color.action,
    backgroundColor: color.actionTint,
  },
  compact: { alignSelf: "flex-start", minHeight: 48, paddingHorizontal: space.m, borderWidth: 0 },
});
