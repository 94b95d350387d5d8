import { StyleSheet, View } from "react-native";
import { dateOf, dayOf } from "@/domain/date";
import { color, radius, space, type Tone } from "@/platform/theme";
import { Choice, type ChoiceProps } from "./Choice";
import { Press } from "./Press";
import { Strip } from "./Strip";
import { Text } from "./Text";

interface Props extends ChoiceProps {
  /** The days to choose from, such as `daysFrom(new Date(), 7)` gives them. */
  options: readonly string[];
  /** Whether a day cannot be chosen. */
  isOff?: (day: string) => boolean;
  value: string | undefined;
  onChange: (day: string) => void;
  /** The colour of the chosen one. */
  tone?: Tone;
}

/** One of the next few days, at a glance. Any other day is a DateField's. */
export function DayStrip({ options, isOff, value, onChange, tone = "action", ...choice }: Props) {
  const today = dayOf(new Date());
  return (
    <Choice {...choice}>
      <Strip chosen={options.indexOf(value ?? "")} gap={3} fill>
        {options.map((day) => {
          const chosen = day === value;
          const named = (part: Intl.DateTimeFormatOptions) => dateOf(day).toLocaleDateString("en-US", part);
          const quiet = chosen ? "onColor" : "dim";
          return (
            <Press
              key={day}
              role="radio"
              aria-checked={chosen}
              disabled={isOff?.(day)}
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
    </Choice>
  );
}

const styles = StyleSheet.create({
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
