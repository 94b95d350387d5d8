import { type ReactNode, startTransition, useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { space } from "@/platform/theme";
import { useSight } from "./Scroller";

/** Things are drawn so many at a time. */
const BLOCK = 10;
/** What stands in for a block until its height is known. */
const USUAL_HEIGHT = 100 * BLOCK;

interface Props<T> {
  items: readonly T[];
  keyOf: (item: T) => string;
  children: (item: T) => ReactNode;
}

/**
 * Hundreds of things below each other, among whatever else a page or sheet has. Only those near the part in sight are
 * drawn; the others keep their place.
 */
export function LongList<T>({ items, keyOf, children }: Props<T>) {
  const watch = useSight();
  const list = useRef<View>(null);
  const heights = useRef<number[]>([]);
  const [{ first, last }, setDrawn] = useState({ first: 0, last: 1 });
  const count = Math.ceil(items.length / BLOCK);
  const heightOf = (block: number) => heights.current[block] ?? heights.current[0] ?? USUAL_HEIGHT;

  // biome-ignore lint/correctness/useExhaustiveDependencies: heights are read as they are when the page moves
  useEffect(
    () =>
      watch(({ top, height, topOf }) => {
        if (!list.current || !height) return;
        topOf(list.current, (start) => {
          const near: number[] = [];
          let from = start - top;
          for (let block = 0; block < count; block++) {
            const to = from + heightOf(block) + space.l;
            if (to > -height && from < 2 * height) near.push(block);
            from = to;
          }
          const next = { first: near[0] ?? 0, last: near.at(-1) ?? 0 };
          startTransition(() =>
            setDrawn((now) => (now.first === next.first && now.last === next.last ? now : next)),
          );
        });
      }),
    [watch, count],
  );

  return (
    <View ref={list} style={styles.list}>
      {Array.from({ length: count }, (_, block) =>
        block < first || block > last ? (
          <View key={block} style={{ height: heightOf(block) }} />
        ) : (
          <View
            key={block}
            style={styles.list}
            onLayout={({ nativeEvent }) => {
              heights.current[block] = nativeEvent.layout.height;
            }}
          >
            {items.slice(block * BLOCK, (block + 1) * BLOCK).map((item) => (
              <View key={keyOf(item)}>{children(item)}</View>
            ))}
          </View>
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: space.l } });
