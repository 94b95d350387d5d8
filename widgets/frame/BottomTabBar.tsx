import { router, useNavigation, usePathname } from "expo-router";
import { StyleSheet, View } from "react-native";
import { color, column, radius } from "@/platform/theme";
import { Press } from "../kit/Press";
import { Text } from "../kit/Text";

const TABS = [
  { name: "home", label: "Home", icon: "🏠", route: "/main/home" },
  { name: "care-hub", label: "Care Hub", icon: "🏥", route: "/main/care-hub" },
  { name: "dr-zivanta", label: "Dr. AI", icon: "🩺", route: "/main/dr-zivanta" },
  { name: "profile", label: "My Profile", icon: "👤", route: "/main/profile" },
] as const;

/** The four tabs at the foot of home, Care Hub and profile. */
export function BottomTabBar() {
  const path = usePathname();
  const navigation = useNavigation();

  /** A tab that lies open underneath is gone back to, so that there is only ever one of each. */
  const open = ({ name, route }: (typeof TABS)[number]) => {
    if (isActive(path, name)) return;
    const beneath = navigation.getState()?.routes.some((entry) => entry.name === name);
    if (!beneath && name === "home") closeBundle();
    if (beneath || name === "home") router.dismissTo(route);
    else router.push(route);
  };

  /** A tab that another screen has opened over itself is a bundle of its own; the one home lies below that screen. */
  const closeBundle = () => {
    const outer = navigation.getParent();
    const { routes = [], index = 0 } = outer?.getState() ?? {};
    const first = routes.findIndex((entry) => entry.name === "(tabs)");
    if (first < index) outer?.dispatch({ type: "POP", payload: { count: index - first } });
  };

  return (
    <View role="tablist" style={styles.bar}>
      <View style={styles.tabs}>
        {TABS.map((tab) => {
          const active = isActive(path, tab.name);
          return (
            <Press
              key={tab.name}
              role="tab"
              label={tab.label}
              aria-selected={active}
              onPress={() => open(tab)}
              style={styles.tab}
            >
              {active ? <View style={styles.mark} /> : null}
              <Text aria-hidden allowFontScaling={false} style={active ? styles.activeIcon : styles.icon}>
                {tab.icon}
              </Text>
              <Text
                kind="tiny"
                center
                tone={active ? "emergency" : "dim"}
                // The bar leaves the room to the page, above all to the SOS button.
                maxFontSizeMultiplier={1.3}
                style={active ? styles.bold : styles.medium}
              >
                {tab.label}
              </Text>
            </Press>
          );
        })}
      </View>
    </View>
  );
}

const isActive = (path: string, name: string) =>
  path.split("/")[2] === name || (name === "home" && path === "/main");

const styles = StyleSheet.create({
  bar: {
    backgroundColor: color.card,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: color.line,
    boxShadow: "0 -2px 8px rgba(22, 32, 42, 0.06)",
  },
  tabs: { ...column, flexDirection: "row" },
  tab: { flex: 1, alignItems: "center", paddingVertical: 8 },
  mark: {
    position: "absolute",
    top: 0,
    width: 32,
    height: 3,
    borderRadius: radius.round,
    backgroundColor: color.emergency,
  },
  icon: { fontSize: 22, lineHeight: 30, opacity: 0.5 },
  activeIcon: { fontSize: 24, lineHeight: 30 },
  bold: { fontWeight: "700" },
  medium: { fontWeight: "500" },
});
