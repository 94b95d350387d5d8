import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Badge } from "@/widgets/kit/Badge";
import { Press } from "@/widgets/kit/Press";
import { Text } from "@/widgets/kit/Text";
import type { SideMenuItem } from "./menuItems";

interface Props {
  item: SideMenuItem;
  expanded: boolean;
  /** The path of the screen that the menu lies over. */
  here: string;
  /** Shown at the icon while above 0. */
  unread: number;
  onToggle: () => void;
  onOpen: (path: string) => void;
}

export function MenuEntry({ item, expanded, here, unread, onToggle, onOpen }: Props) {
  const { icon, label, path, badge, badgeColor = color.company, subItems } = item;
  const isActive = (target?: string) => !!target && (here === target || here.startsWith(`${target}/`));
  const active = isActive(path);
  const count = unread > 9 ? "9+" : String(unread);
  return (
    <View>
      <Press
        label={unread ? `${label}, ${count} unread` : label}
        aria-expanded={subItems ? expanded : undefined}
        aria-current={active ? "page" : undefined}
        onPress={() => (path ? onOpen(path) : onToggle())}
        style={[styles.entry, active && styles.active]}
      >
        <View>
          <Text style={styles.icon}>{icon}</Text>
          {unread ? (
            <View style={styles.unread}>
              <Text allowFontScaling={false} tone="onColor" style={styles.count}>
                {count}
              </Text>
            </View>
          ) : null}
        </View>
        <View style={styles.words}>
          <Text kind={active ? "strong" : "body"} tone={active ? "onColor" : "ink"} style={styles.label}>
            {label}
          </Text>
          {badge ? <Badge text={badge} fill={badgeColor} /> : null}
        </View>
        {subItems ? (
          <Text kind="tiny" tone="dim">
            {expanded ? "▼" : "▶"}
          </Text>
        ) : null}
      </Press>
      {subItems && expanded ? (
        <View style={styles.group}>
          {subItems.map((entry) => (
            <Press
              key={entry.id}
              onPress={() => onOpen(entry.path)}
              style={[styles.entry, isActive(entry.path) && styles.activeSub]}
            >
              <Text>{entry.icon}</Text>
              <Text kind="small" style={styles.fill} tone={isActive(entry.path) ? "company" : "ink"}>
                {entry.label}
              </Text>
            </Press>
          ))}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  entry: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-start",
    gap: space.s,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.small,
  },
  active: { backgroundColor: color.company },
  activeSub: { backgroundColor: color.companyTint },
  fill: { flex: 1 },
  // A badge that has no room beside its label stands below it.
  words: {
    flex: 1,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: space.s,
  },
  label: { flexShrink: 1 },
  icon: { fontSize: 20, lineHeight: 28 },
  group: { marginLeft: space.m, borderRadius: radius.small, backgroundColor: color.page },
  unread: {
    position: "absolute",
    top: -4,
    right: -5,
    minWidth: 18,
    paddingHorizontal: 3,
    borderRadius: radius.round,
    backgroundColor: color.emergency,
  },
  count: { fontSize: 11, fontWeight: "700", lineHeight: 18, textAlign: "center" },
});
