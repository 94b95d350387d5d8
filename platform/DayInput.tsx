import { DateTimePickerAndroid } from "@react-native-community/datetimepicker";
import { Pressable, type StyleProp, Text, type ViewStyle } from "react-native";
import { dateOf, dayOf, dayText } from "@/domain/date";
import { color, fontSize } from "./theme";

interface Props {
  label: string;
  describedBy?: string;
  /** As it is stored, "2027-01-05"; empty where there is none. */
  value: string;
  min?: string;
  max?: string;
  /** Hears a whole day, or an empty text; `outside` tells that one was given which is not between min and max. */
  onChange: (day: string, outside: boolean) => void;
  /** In words that a browser reads too, such as paddingLeft for paddingHorizontal. */
  style: StyleProp<ViewStyle>;
}

/** Today, or the day next to it that may be chosen. */
const nearest = (min?: string, max?: string) => {
  const today = dayOf(new Date());
  if (min && today < min) return min;
  return max && today > max ? max : today;
};

/** The phone's own dialog for a day. */
export const DayInput = ({ label, value, min, max, onChange, style }: Props) => (
  <Pressable
    role="button"
    accessibilityLabel={`${label}, ${dayText(value) ?? "not chosen"}`}
    style={style}
    onPress={() =>
      DateTimePickerAndroid.open({
        value: dateOf(value || nearest(min, max)),
        minimumDate: min ? dateOf(min) : undefined,
        maximumDate: max ? dateOf(max) : undefined,
        // A day long ago, such as a birth, is found by its year.
        startOnYearSelection: !min && !value,
        onValueChange: (_event, date) => onChange(dayOf(date), false),
        neutralButton: value ? { label: "Clear" } : undefined,
        onNeutralButtonPress: () => onChange("", false),
      })
    }
  >
    <Text style={{ fontSize: fontSize.body, color: value ? color.ink : color.dim }}>
      {dayText(value) ?? "Choose a day"}
    </Text>
  </Pressable>
);
