import { StyleSheet, View } from "react-native";
import { useNarrow } from "@/platform/room";
import { color, radius, space } from "@/platform/theme";
import type { NamedOption } from "./option";
import { Press } from "./Press";
import { Text } from "./Text";

interface Props<T extends string> {
  /** What is switched between, for a screen reader. */
  label: string;
  /** `fill` is the colour of the chosen one. */
  options: readonly (NamedOption<T> & { fill?: string })[];
  value: T;
  onChange: (id: T) => void;
}

/** How far a text grows with the device's text size: beyond it, words would be cut. */
const LARGEST = 1.35;

/** The parts of one page, side by side; one of them is shown. */
export function Tabs<T extends string>({ label, options, value, onChange }: Props<T>) {
  const narrow = useNarrow();
  return (
    <View role="tablist" aria-label={label} style={styles.tabs}>
      {options.map(({ id, label, icon, fill = color.action }) => {
        const chosen = id === value;
        return (
          <Press
            key={id}
            role="tab"
            aria-selected={chosen}
            label={label}
            onPress={() => onChange(id)}
            style={[styles.tab, narrow && styles.asWide, chosen && { backgroundColor: fill }]}
          >
            {icon ? (
              <Text kind="label" aria-hidden>
                {icon}
              </Text>
            ) : null}
            <Text kind="label" tone={chosen ? "onColor" : "dim"} center maxFontSizeMultiplier={LARGEST}>
              {label}
            </Text>
          </Press>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: {
    flexDirection: "row",
    flexWrap: "wrap",
    gap: space.xs,
    padding: space.xs,
    borderRadius: radius.card,
    backgroundColor: color.page,
  },
  tab: {
    flex: 1,
    alignItems: "center",
    paddingVertical: space.xs + 2,
    borderRadius: radius.small,
  },
  // As its words are: what finds no room stands below.
  asWide: { flexBasis: "auto" },
});
