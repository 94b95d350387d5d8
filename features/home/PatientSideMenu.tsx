import { router, usePathname } from "expo-router";
import { useEffect, useRef, useState } from "react";
import { Animated, type Text as NativeText, Pressable, ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { CustomerProfile } from "@/domain/profile";
import { useEntrance } from "@/platform/motion";
import { useWindow } from "@/platform/room";
import { say } from "@/platform/speech";
import { color, space } from "@/platform/theme";
import { goHome, HOME } from "@/services/navigation";
import { IconButton } from "@/widgets/kit/IconButton";
import { Overlay } from "@/widgets/kit/Overlay";
import { Text } from "@/widgets/kit/Text";
import { MenuEntry } from "./MenuEntry";
import { MenuFooter } from "./MenuFooter";
import { SIDE_MENU_ITEMS } from "./menuItems";

interface Props {
  visible: boolean;
  onClose: () => void;
  unreadCount?: number;
  profile?: CustomerProfile;
}

/** The drawer that leads to every area; what was unfolded stays so until home is left for good. */
export function PatientSideMenu({ visible, onClose, unreadCount = 0, profile }: Props) {
  const [expanded, setExpanded] = useState<readonly string[]>([]);
  const here = usePathname();
  const insets = useSafeAreaInsets();
  const window = useWindow();
  const width = Math.min(300 * window.fontScale, window.width * 0.85);
  /** On a low window, or with large text, the entries would have no room left above the foot. */
  const low = window.height / window.fontScale < 720;
  const slide = useEntrance(visible, 250);
  const heading = useRef<NativeText>(null);

  useEffect(() => {
    if (visible) return say(heading.current);
  }, [visible]);

  const open = (path: string) => {
    if (path === HOME) goHome();
    else router.push(path);
    onClose();
  };
  const toggle = (id: string) =>
    setExpanded((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]));

  const footer = <MenuFooter profile={profile} onOpen={open} onClose={onClose} />;
  return (
    <Overlay label="Menu" visible={visible} transparent animationType="none" onRequestClose={onClose}>
      <View style={styles.backdrop}>
        <Pressable aria-hidden tabIndex={-1} style={StyleSheet.absoluteFill} onPress={onClose} />
        <Animated.View
          style={[
            styles.panel,
            { width, paddingTop: insets.top, paddingBottom: insets.bottom },
            {
              transform: [
                { translateX: slide.interpolate({ inputRange: [0, 1], outputRange: [-width, 0] }) },
              ],
            },
          ]}
        >
          <View style={styles.top}>
            <Text aria-hidden style={styles.logo}>
              🏥
            </Text>
            <View style={styles.fill}>
              <Text ref={heading} kind="heading">
                Yorva Zidezu
              </Text>
              <Text kind="tiny" tone="dim">
                Your Zidezu Partner
              </Text>
            </View>
            <IconButton quiet icon="✕" label="Close menu" onPress={onClose} />
          </View>
          <ScrollView style={styles.fill} contentContainerStyle={styles.entries}>
            {SIDE_MENU_ITEMS.map((item) => (
              <MenuEntry
                key={item.id}
                item={item}
                expanded={expanded.includes(item.id)}
                here={here}
                unread={item.id === "notifications" ? unreadCount : 0}
                onToggle={() => toggle(item.id)}
                onOpen={open}
              />
            ))}
            {low ? footer : null}
          </ScrollView>
          {low ? null : footer}
        </Animated.View>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: color.backdrop },
  panel: { flex: 1, backgroundColor: color.card },
  fill: { flex: 1 },
  top: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    padding: space.m,
    borderBottomWidth: 1,
    borderColor: color.line,
  },
  logo: { fontSize: 28, lineHeight: 38 },
  entries: { padding: space.s },
});
