import { StyleSheet } from "react-native";
import { useNarrow } from "@/platform/room";
import { color, radius, space, touchSize } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Press } from "@/widgets/kit/Press";
import { Text } from "@/widgets/kit/Text";

interface Props {
  title: string;
  onConfirm: () => void;
  onCancel: () => void;
}

/** The one thing to do, too large to miss, and the way out well below it. */
export function ConfirmFooter({ title, onConfirm, onCancel }: Props) {
  // There, what is confirmed must be seen too.
  const narrow = useNarrow();
  return (
    <>
      <Press onPress={onConfirm} style={[styles.confirm, narrow ? styles.low : styles.high]}>
        <Text kind={narrow ? "lead" : "huge"} tone="onColor" center>
          {title}
        </Text>
      </Press>
      <Button kind="plain" title="Cancel" onPress={onCancel} style={narrow ? null : styles.cancel} />
    </>
  );
}

const styles = StyleSheet.create({
  confirm: {
    borderRadius: radius.sheet - 4,
    backgroundColor: color.emergency,
  },
  high: { minHeight: 104, padding: space.l },
  low: { minHeight: touchSize, padding: space.s },
  cancel: { marginTop: space.m },
});
