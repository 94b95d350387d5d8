import { StyleSheet, View } from "react-native";
import { color, radius, space, type Tone, tintOf } from "@/platform/theme";
import { legible } from "./legible";
import { Press } from "./Press";
import { Spinner } from "./Spinner";
import { type Kind, Text } from "./Text";

interface Props {
  icon?: string;
  title: string;
  subtitle?: string;
  onPress: () => void;
  kind?: Kind;
  /** Without a box, where four in a row have long words. */
  bare?: boolean;
  /** The colour of the border. */
  accent?: string;
  /** Where it is one of several to choose from, as in Tiles: whether one or more can be, and whether this one is. */
  role?: "radio" | "checkbox";
  value?: boolean;
  /** The colour of being chosen. */
  tone?: Tone;
  /** The same in a colour of its own, where a table of data names it. */
  hue?: string;
  /** Filled with the colour of being chosen, under white words. */
  solid?: boolean;
  testID?: string;
  /** Shows a spinner in place of icon and words, and ignores presses. */
  busy?: boolean;
  disabled?: boolean;
}

const BORDER = 1.5;
/** Between the side of a tile and its words: small ones stand in narrow tiles. */
export const tileEdge = (kind: Kind) => (kind === "tiny" ? 3 : space.s) + BORDER;

/** An icon above a word or two, to be tapped; stands in a Grid. */
export const Tile = ({
  icon,
  title,
  subtitle,
  onPress,
  kind = "label",
  bare,
  accent,
  role,
  value,
  tone = "action",
  hue,
  solid,
  testID,
  busy,
  disabled = busy,
}: Props) => (
  <Press
    testID={testID}
    role={role}
    aria-checked={value}
    label={busy ? title : undefined}
    aria-busy={busy}
    disabled={disabled}
    onPress={onPress}
    style={[
      styles.tile,
      { paddingHorizontal: tileEdge(kind) - BORDER },
      bare && styles.bare,
      accent ? { borderColor: accent } : null,
      value && { borderColor: hue ?? color[tone], backgroundColor: hue ? `${hue}15` : tintOf(tone) },
      value && solid && { backgroundColor: color[tone] },
    ]}
  >
    {busy ? <Spinner /> : null}
    {icon && !busy ? (
      <Text aria-hidden allowFontScaling={false} style={[styles.icon, bare && styles.boxed]}>
        {icon}
      </Text>
    ) : null}
    {busy ? null : (
      <Text
        kind={kind}
        tone={value ? (solid ? "onColor" : tone) : "ink"}
        center
        style={value && hue ? { color: legible(hue) } : null}
      >
        {title}
      </Text>
    )}
    {subtitle && !busy ? (
      <Text kind="tiny" tone="dim" center>
        {subtitle}
      </Text>
    ) : null}
    {/* A border alone may also mean that something is severe. */}
    {value ? (
      <View
        aria-hidden
        style={[styles.tick, !icon && styles.onEdge, { backgroundColor: hue ? legible(hue) : color[tone] }]}
      >
        <Text kind="tiny" tone="onColor" allowFontScaling={false} style={styles.sign}>
          ✓
        </Text>
      </View>
    ) : null}
  </Press>
);

const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "flex-start",
    gap: space.xs,
    paddingVertical: space.m,
    borderRadius: radius.card,
    borderWidth: BORDER,
    borderColor: color.line,
    backgroundColor: color.card,
  },
  bare: { borderWidth: 0, paddingVertical: space.xs, paddingHorizontal: 0, backgroundColor: "transparent" },
  boxed: {
    width: 60,
    lineHeight: 60,
    borderRadius: radius.card,
    backgroundColor: color.card,
    textAlign: "center",
  },
  icon: { fontSize: 30, lineHeight: 40 },
  tick: {
    position: "absolute",
    top: 6,
    right: 6,
    width: 20,
    height: 20,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
  },
  // Words alone fill the tile to its corners.
  onEdge: { top: -8, right: -8 },
  sign: { fontWeight: "700" },
});
