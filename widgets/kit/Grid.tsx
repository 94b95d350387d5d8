import { Children, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useColumnRoom } from "@/platform/room";
import { space } from "@/platform/theme";

interface Props {
  columns: number;
  /** The narrowest that a column may get, for words that must fit. */
  least?: number;
  /** How wide the longest word in a column is, with the frame around it: see `wordWidth`. */
  word?: number;
  children: ReactNode;
}

/** Equal columns; fewer of them in a small window or with large text. */
export function Grid({ columns, least = 300 / columns, word = 0, children }: Props) {
  const room = useColumnRoom();
  const gap = least < 150 ? space.s : space.m;
  const withWords = (room - 2 * space.l + gap) / (word + gap);
  const fitting = Math.max(1, Math.floor(Math.min(columns, room / least, withWords)));
  return (
    <View style={[styles.grid, { margin: -gap / 2 }]}>
      {Children.toArray(children).map((child, i) => (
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
