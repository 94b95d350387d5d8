import { useEffect, useRef } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { momentText } from "@/domain/date";
import { useNativeDriver, useReducedMotion } from "@/platform/motion";
import { color, column, space } from "@/platform/theme";
import { useNetworkStatus } from "@/services/network/networkStatus";
import { useShownSince } from "@/services/shownSince";
import { Press } from "../kit/Press";
import { Spinner } from "../kit/Spinner";
import { Text } from "../kit/Text";

interface Props {
  /** False: a slow connection alone is not worth a banner. */
  showSlowConnectionWarning?: boolean;
}

/** Above every screen: that there is no network, a slow one, or something left to send. */
export function NetworkStatusBanner({ showSlowConnectionWarning = true }: Props) {
  const { isOnline, isSlowConnection, queueStatus, isSyncing, syncNow } = useNetworkStatus();
  const { pending } = queueStatus;
  const slow = isSlowConnection && (showSlowConnectionWarning || pending > 0);
  if (isOnline && !slow && !pending) return null;

  const { fill, bars, title, text } = !isOnline
    ? {
        fill: color.emergency,
        bars: 0,
        title: "No internet connection",
        text: pending ? `${pending} action(s) pending sync` : "Some features may be limited",
      }
    : slow
      ? { fill: color.care, bars: 1, title: "Slow connection detected", text: "Using data-saving mode" }
      : { fill: color.action, bars: 3, title: `${pending} pending sync`, text: "Tap to sync now" };
  const canSync = isOnline && pending > 0;

  const row = (
    <View style={styles.row}>
      {isSyncing ? <Spinner tone="onColor" /> : <SignalBars full={bars} />}
      <View style={styles.words}>
        <Text kind="label" tone="onColor">
          {isSyncing ? "Syncing..." : title}
        </Text>
        <Text kind="tiny" tone="onColor">
          {text}
        </Text>
      </View>
      {isOnline ? null : <ShownSince />}
      {canSync && !isSyncing ? (
        <Text kind="title" tone="onColor" aria-hidden>
          ↻
        </Text>
      ) : null}
    </View>
  );
  return (
    <Arriving fill={fill}>
      {canSync ? (
        <Press onPress={syncNow} aria-busy={isSyncing}>
          {row}
        </Press>
      ) : (
        row
      )}
    </Arriving>
  );
}

/** How old the page is that is shown without a network. */
function ShownSince() {
  const { moment } = useShownSince();
  if (!Number.isFinite(moment)) return null;
  return (
    <Text kind="tiny" tone="onColor" style={styles.since}>
      {`This page is from\n${momentText(moment)}`}
    </Text>
  );
}

/** Slides in from the top edge, and is read out when it comes or changes. */
function Arriving({ fill, children }: { fill: string; children: React.ReactNode }) {
  const reduced = useReducedMotion();
  const offset = useRef(new Animated.Value(-60)).current;
  useEffect(() => {
    if (reduced) offset.setValue(0);
    else
      Animated.spring(offset, {
        toValue: 0,
        tension: 50,
        friction: 8,
        useNativeDriver,
      }).start();
  }, [offset, reduced]);
  return (
    <Animated.View
      role="status"
      aria-live="polite"
      style={[styles.banner, { backgroundColor: fill, transform: [{ translateY: offset }] }]}
    >
      {children}
    </Animated.View>
  );
}

/** Drawn, because an icon font would have to be downloaded before the login. */
const SignalBars = ({ full }: { full: number }) => (
  <View aria-hidden style={styles.bars}>
    {[8, 13, 18].map((height, i) => (
      <View key={height} style={[styles.bar, { height, opacity: i < full ? 1 : 0.35 }]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  banner: { zIndex: 1, boxShadow: "0 2px 6px rgba(22, 32, 42, 0.2)" },
  row: {
    ...column,
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    minHeight: 48,
    paddingHorizontal: space.l,
    paddingVertical: space.xs,
  },
  words: { flex: 1 },
  since: { textAlign: "right" },
  bars: { flexDirection: "row", alignItems: "flex-end", gap: 3, width: 24 },
  bar: { width: 5, borderRadius: 1.5, backgroundColor: color.onColor },
});
