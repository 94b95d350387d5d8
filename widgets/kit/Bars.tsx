import { StyleSheet, View } from "react-native";
import { useColumnRoom } from "@/platform/room";
import { color, space } from "@/platform/theme";
import { Text } from "./Text";

interface Bar {
  /** The day. Bars of the same day stand side by side and share its label. */
  label: string;
  value: number;
}

interface Props {
  /** What is drawn, for a screen reader. */
  label: string;
  bars: readonly Bar[];
  fill?: string;
  /** The values at the lower and the upper line; without them, the least and the greatest of the bars. */
  low?: number;
  high?: number;
}

const HEIGHT = 150;
/** The least value is a bar too. */
const FOOT = 20;

const shown = (value: number) => `${Math.round(value)}`;

/** What the longest of some short texts takes, with a little air. */
const widthOf = (texts: string[]) => Math.max(...texts.map((text) => text.length)) * 7 + 3;

/** How something went, day by day. */
export function Bars({ label, bars, fill = color.action, low, high }: Props) {
  const room = useColumnRoom() - 4 * space.l;
  if (!bars.length) return null;
  const values = bars.map(({ value }) => value);
  const bottom = low ?? Math.min(...values);
  const top = high ?? Math.max(...values);
  const heightOf = (value: number) => FOOT + ((value - bottom) / (top - bottom || 1)) * (HEIGHT - FOOT);

  const axis = widthOf([top, bottom].map(shown)) + space.s;
  const named = namedOf(bars, room - axis);
  const allValued = bars.length * widthOf(values.map(shown)) <= room - axis;
  return (
    <View
      accessible
      role="img"
      aria-label={`${label}. ${bars.map(({ label, value }) => `${label}: ${shown(value)}`).join(", ")}`}
      style={[styles.chart, { paddingLeft: axis }]}
    >
      {[top, (top + bottom) / 2, bottom].map((value, i) => (
        <View key={i} style={[styles.line, { top: space.s + HEIGHT - heightOf(value) }]}>
          <Text kind="tiny" tone="dim" maxFontSizeMultiplier={1} style={{ width: axis - space.s }}>
            {shown(value)}
          </Text>
          <View style={styles.rule} />
        </View>
      ))}
      {bars.map(({ label, value }, i) => (
        <View key={i} style={styles.column}>
          <View style={[styles.bar, { height: heightOf(value), backgroundColor: fill }]} />
          <Text kind="tiny" center maxFontSizeMultiplier={1.2} style={[styles.word, styles.value]}>
            {allValued || named.has(i) ? shown(value) : " "}
          </Text>
          <Text kind="tiny" tone="dim" center maxFontSizeMultiplier={1.2} style={styles.word}>
            {named.has(i) ? label : " "}
          </Text>
        </View>
      ))}
    </View>
  );
}

/** Which bars have their label below them: the first of each day, the newest before others, as far as there is room. */
function namedOf(bars: readonly Bar[], room: number) {
  const width = widthOf(bars.map(({ label }) => label));
  const apart = bars.length * width <= room ? 1 : Math.ceil((bars.length * (width + space.s)) / room);
  const named = new Set<number>();
  let next = Number.POSITIVE_INFINITY;
  for (let i = bars.length - 1; i >= 0; i--) {
    if (bars[i]!.label === bars[i - 1]?.label || next - i < apart) continue;
    named.add(i);
    next = i;
  }
  return named;
}

const styles = StyleSheet.create({
  chart: { flexDirection: "row", paddingTop: space.s },
  line: {
    position: "absolute",
    left: 0,
    right: 0,
    height: 0,
    flexDirection: "row",
    alignItems: "center",
    gap: space.s,
  },
  rule: { flex: 1, height: 1, backgroundColor: color.line },
  column: { flex: 1, alignItems: "center", justifyContent: "flex-end", minHeight: HEIGHT + 38 },
  bar: { width: "70%", maxWidth: 40, borderTopLeftRadius: 4, borderTopRightRadius: 4 },
  // As wide as they need, whatever the width of the bar.
  word: { width: 48 },
  value: { fontWeight: "700", marginTop: 2 },
});
