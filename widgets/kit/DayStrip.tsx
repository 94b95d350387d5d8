import { StyleSheet, View } from "react-native";
import { dateOf, dayOf } from "@/domain/date";
import { useOneStop } from "@/platform/oneStop";
import { color, radius, space, type Tone } from "@/platform/theme";
import { Label } from "./Label";
import { Press } from "./Press";
import { Strip } from "./Strip";
import { Text } from "./Text";

interface Props {
  label: string;
  /** A label that is only spoken, where a heading says it. */
  hideLabel?: boolean;
  required?: boolean;
  /** The days to choose from, such as `daysFrom(new Date(), 7)` gives them. */
  days: readonly string[];
  value: string | undefined;
  onChange: (day: string) => void;
  /** The colour of the chosen one. */
  tone?: Tone;
}

/** One of the next few days, at a glance. Any other day is a DateField's. */
export function DayStrip({ label, hideLabel, required, days, value, onChange, tone = "action" }: Props) {
  const group = useOneStop();
  const today = dayOf(new Date());
  return (
    <View style={styles.field}>
      {hideLabel ? null : <Label text={label} required={required} />}
      <View {...group} role="radiogroup" aria-label={label}>
        <Strip chosen={days.indexOf(value ?? "")} gap={3} fill>
          {days.map((day) => {
            const chosen = day === value;
            const named = (part: Intl.DateTimeFormatOptions) => dateOf(day).toLocaleDateString("en-US", part);
            const quiet = chosen ? "onColor" : "dim";
            return (
              <Press
                key={day}
                role="radio"
                aria-checked={chosen}
                label={`${named({ weekday: "long", day: "numeric", month: "long" })}${day === today ? ", today" : ""}`}
                onPress={() => onChange(day)}
                style={styles.touch}
              >
                <View
                  style={[
                    styles.day,
                    day === today && { borderColor: color[tone] },
                    chosen && { borderColor: color[tone], backgroundColor: color[tone] },
                  ]}
                >
                  <Text kind="tiny" tone={quiet}>
                    {named({ weekday: "short" })}
                  </Text>
                  <Text kind="lead" tone={chosen ? "onColor" : "ink"}>
                    {dateOf(day).getDate()}
                  </Text>
                  <Text kind="tiny" tone={quiet}>
                    {named({ month: "short" })}
                  </Text>
                </View>
                {day === today ? (
                  <Text kind="tiny" tone={tone} center style={styles.today}>
                    Today
                  </Text>
                ) : null}
              </Press>
            );
          })}
        </Strip>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: space.s },
  touch: { justifyContent: "flex-start" },
  day: {
    alignItems: "center",
    paddingVertical: space.s,
    paddingHorizontal: space.xs,
    borderRadius: radius.small,
    borderWidth: 1,
    borderColor: color.edge,
    backgroundColor: color.card,
  },
  today: { fontWeight: "700" },
});
