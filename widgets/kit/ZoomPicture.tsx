import { useRef, useState } from "react";
import { Image, PanResponder, StyleSheet, View } from "react-native";
import { Press } from "./Press";

interface Props {
  uri: string;
  /** What it shows, for a screen reader. */
  alt: string;
}

const LARGEST = 3;

const between = (least: number, value: number, most: number) => Math.min(most, Math.max(least, value));

interface Touch {
  pageX: number;
  pageY: number;
}
const apart = ([a, b]: Touch[]) => Math.hypot(a!.pageX - b!.pageX, a!.pageY - b!.pageY);

/** A picture seen whole, which two fingers or a tap enlarge up to three times, and one finger moves. */
export function ZoomPicture({ uri, alt }: Props) {
  const [view, setView] = useState({ scale: 1, x: 0, y: 0 });
  const size = useRef({ width: 0, height: 0 });
  const now = useRef(view);
  now.current = view;

  /** No edge of the picture comes further in than the edge of its place. */
  const show = (scale: number, x: number, y: number) => {
    const room = (side: number) => (side * (scale - 1)) / 2;
    const { width, height } = size.current;
    setView({
      scale,
      x: between(-room(width), x, room(width)),
      y: between(-room(height), y, room(height)),
    });
  };

  const start = useRef({ ...view, gap: 0 });
  /** Where a finger came down: that place stays below it. */
  const tapped = useRef({ x: 0, y: 0 });
  const enlarge = () => {
    const { width, height } = size.current;
    show(2, width / 2 - tapped.current.x, height / 2 - tapped.current.y);
  };

  const { panHandlers } = useRef(
    PanResponder.create({
      onStartShouldSetPanResponderCapture: ({ nativeEvent: { locationX: x, locationY: y } }) => {
        tapped.current = { x, y };
        return false;
      },
      onMoveShouldSetPanResponder: ({ nativeEvent }, { dx, dy }) =>
        nativeEvent.touches.length > 1 || (now.current.scale > 1 && Math.hypot(dx, dy) > 4),
      onPanResponderGrant: () => {
        start.current = { ...now.current, gap: 0 };
      },
      onPanResponderMove: ({ nativeEvent: { touches } }, { dx, dy }) => {
        const from = start.current;
        if (touches.length < 2) return show(now.current.scale, from.x + dx, from.y + dy);
        from.gap ||= apart(touches);
        show(between(1, (from.scale * apart(touches)) / from.gap, LARGEST), from.x + dx, from.y + dy);
      },
    }),
  ).current;

  return (
    <View
      {...panHandlers}
      style={styles.place}
      onLayout={({ nativeEvent }) => {
        size.current = nativeEvent.layout;
      }}
    >
      <Press
        label={view.scale > 1 ? `${alt}, show it whole` : `${alt}, enlarge`}
        onPress={() => (view.scale > 1 ? show(1, 0, 0) : enlarge())}
        style={styles.fill}
      >
        <Image
          source={{ uri }}
          alt={alt}
          resizeMode="contain"
          style={[
            styles.fill,
            { transform: [{ translateX: view.x }, { translateY: view.y }, { scale: view.scale }] },
          ]}
        />
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, overflow: "hidden" },
  fill: { flex: 1, width: "100%", height: "100%" },
});
