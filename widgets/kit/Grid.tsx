import { Children, type ComponentProps, isValidElement, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useColumnRoom } from "@/platform/room";
import { space } from "@/platform/theme";
import { Tile, tileEdge } from "./Tile";
import { wordWidth } from "./wordWidth";

interface Props {
  columns: number;
  /** The narrowest that a column may get, for words that must fit. */
  least?: number;
  /** How wide the longest word in a column is, with the frame around it: see `wordWidth`. Tiles say it themselves. */
  word?: number;
  children: ReactNode;
}

const widthOf = (child: ReactNode) => {
  if (!isValidElement<ComponentProps<typeof Tile>>(child) || child.type !== Tile) return 0;
  const { kind = "label", title, bare } = child.props;
  return wordWidth(kind, title) + (bare ? 0 : 2 * tileEdge(kind));
};

/** Equal columns; fewer of them in a small window or with large text. */
export function Grid({ columns, least = 300 / columns, word = 0, children }: Props) {
  const room = useColumnRoom();
  const gap = least < 150 ? space.s : space.m;
  const all = Children.toArray(children);
  const withWords = (room - 2 * space.l + gap) / (Math.max(word, ...all.map(widthOf)) + gap);
  const fitting = Math.max(1, Math.floor(Math.min(columns, room / least, withWords)));
  return (
    <View style={[styles.grid, { margin: -gap / 2 }]}>
      {all.map((child, i) => (
        <View
          key={i}
          style={[
            { width: `${100 / fitting}%`, padding: gap / 2 },
            fitting === 2 && columns === 2 && styles.growing,
          ]}
        >
          {child}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap" },
  /** The last of two columns may have the row to itself; more of them keep to their places. */
  growing: { flexGrow: 1 },
});
