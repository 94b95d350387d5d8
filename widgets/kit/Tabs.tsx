import { StyleSheet, View } from "react-native";
import { useOneStop } from "@/platform/oneStop";
import { useNarrow } from "@/platform/room";
import { color, radius, space } from "@/platform/theme";
import { legible } from "./legible";
import type { NamedOption } from "./option";
import { Press } from "./Press";
import { Text } from "./Text";

interface Props<T extends string> {
  /** What is switched between, for a screen reader. */
  label: string;
  /** `fill` is the colour of the chosen one. */
  options: readonly (NamedOption<T> & {
    fill?: string;
    /** Marks it with a green dot; a screen reader says this word. */
    dot?: string;
  })[];
  value: T;
  onChange: (id: T) => void;
}

/** How far a text grows with the device's text size: beyond it, words would be cut. */
const LARGEST = 1.35;

/** The parts of one page, side by side; one of them is shown. */
export function Tabs<T extends string>({ label, options, value, onChange }: Props<T>) {
  const group = useOneStop();
  const narrow = useNarrow();
  return (
    <View {...group} role="tablist" aria-label={label} style={styles.tabs}>
      {options.map(({ id, label, icon, fill, dot }) => {
        const chosen = id === value;
        return (
          <Press
            key={id}
            role="tab"
            aria-selected={chosen}
            label={dot ? `${label}, ${dot}` : label}
            onPress={() => onChange(id)}
            style={[
              styles.tab,
              narrow && styles.asWide,
              chosen && { backgroundColor: fill ? legible(fill) : color.action },
            ]}
          >
            {icon ? (
              <Text kind="label" aria-hidden style={chosen && styles.onFill}>
                {icon}
              </Text>
            ) : null}
            <Text kind="label" tone={chosen ? "onColor" : "dim"} center maxFontSizeMultiplier={LARGEST}>
              {label}
            </Text>
            {dot ? <View style={styles.dot} /> : null}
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
    backgroundColor: color.line,
  },
  tab: {
    flexGrow: 1,
    alignItems: "center",
    gap: 2,
    paddingVertical: space.xs + 2,
    // Four long words fit on a small phone.
    paddingHorizontal: space.xs,
    borderRadius: radius.small,
  },
  // An emoji has colours of its own, which may be those of the tab.
  onFill: { paddingHorizontal: space.s, borderRadius: radius.round, backgroundColor: color.card },
  dot: {
    position: "absolute",
    top: space.s,
    right: space.s,
    width: 12,
    height: 12,
    borderRadius: radius.round,
    borderWidth: 2,
    borderColor: color.card,
    backgroundColor: color.good,
  },
  // As its words are: what finds no room stands below.
  asWide: { flexBasis: "auto" },
});
