import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Press } from "./Press";
import { Text } from "./Text";

interface Props<T extends string> {
  /** What is switched between, for a screen reader. */
  label: string;
  tabs: readonly { id: T; title: string; icon?: string; fill?: string }[];
  value: T;
  onChange: (id: T) => void;
}

/** How far a title grows with the device's text size: beyond it, words would be cut. */
const LARGEST = 1.35;

/** The parts of one page, side by side; one of them is shown. */
export const Tabs = <T extends string>({ label, tabs, value, onChange }: Props<T>) => (
  <View role="tablist" aria-label={label} style={styles.tabs}>
    {tabs.map(({ id, title, icon, fill = color.action }) => {
      const chosen = id === value;
      return (
        <Press
          key={id}
          role="tab"
          aria-selected={chosen}
          label={title}
          onPress={() => onChange(id)}
          style={[styles.tab, chosen && { backgroundColor: fill }]}
        >
          {icon ? (
            <Text kind="label" aria-hidden>
              {icon}
            </Text>
          ) : null}
          <Text kind="label" tone={chosen ? "onColor" : "dim"} center maxFontSizeMultiplier={LARGEST}>
            {title}
          </Text>
        </Press>
      );
    })}
  </View>
);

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
    borderRadius: radius.small + 2,
  },
});
