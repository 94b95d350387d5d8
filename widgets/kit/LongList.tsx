import type { ReactElement, ReactNode } from "react";
import { FlatList, RefreshControl, StyleSheet, View } from "react-native";
import { column, space } from "@/platform/theme";
import type { Load } from "@/services/load";
import { Empty, type EmptyProps } from "./States";

interface Props<Item> {
  items: readonly Item[];
  keyOf: (item: Item) => string;
  draw: (item: Item) => ReactElement;
  /** Stands in place of an empty list. */
  empty?: EmptyProps;
  /** What is loaded again when the list is pulled down. */
  refresh?: Pick<Load, "refreshing" | "reload">;
  /** Above them, and scrolled along. */
  children?: ReactNode;
}

/**
 * Hundreds of things of one kind, drawn as they are scrolled to. It is the content of a screen:
 *
 *     <Screen title="Labs" scroll="wide">
 *       <LongList items={labs} keyOf={(lab) => lab.id} draw={(lab) => <LabCard lab={lab} />}>
 */
export const LongList = <Item,>({ items, keyOf, draw, empty, refresh, children }: Props<Item>) => (
  <FlatList
    data={items}
    keyExtractor={keyOf}
    renderItem={({ item }) => <View style={styles.item}>{draw(item)}</View>}
    ListHeaderComponent={<View style={styles.above}>{children}</View>}
    ListEmptyComponent={empty ? <Empty {...empty} /> : null}
    refreshControl={refresh && <RefreshControl refreshing={refresh.refreshing} onRefresh={refresh.reload} />}
    keyboardShouldPersistTaps="handled"
    windowSize={5}
    contentContainerStyle={styles.content}
  />
);

const styles = StyleSheet.create({
  content: { ...column, padding: space.l, paddingBottom: space.xxl * 2 },
  above: { gap: space.l, paddingBottom: space.m },
  item: { paddingBottom: space.m },
});
