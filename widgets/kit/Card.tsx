import { StyleSheet, View, type ViewProps } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Press } from "./Press";
import { Text } from "./Text";

interface Props extends ViewProps {
  title?: string;
  /** The colour of a thick left edge, for what needs an eye. */
  edge?: string;
  /** Makes the whole card one control. */
  onPress?: () => void;
  label?: string;
}

export function Card({ title, edge, onPress, label, style, children, ...rest }: Props) {
  const look = [styles.card, edge ? { borderLeftWidth: 5, borderLeftColor: edge } : null, style];
  const content = (
    <>
      {title ? <Text kind="heading">{title}</Text> : null}
      {children}
    </>
  );
  if (onPress)
    return (
      <Press onPress={onPress} label={label} style={look}>
        {content}
      </Press>
    );
  return (
    <View {...rest} style={look}>
      {content}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: space.m,
    padding: space.l,
    backgroundColor: color.card,
    borderRadius: radius.card,
    borderWidth: 1,
    borderColor: color.line,
  },
});
