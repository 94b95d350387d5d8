import { StyleSheet } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Press } from "@/widgets/kit/Press";
import { Text } from "@/widgets/kit/Text";

interface Props {
  title: string;
  onConfirm: () => void;
  onCancel: () => void;
}

/** The one thing to do, too large to miss, and the way out well below it. */
export const ConfirmFooter = ({ title, onConfirm, onCancel }: Props) => (
  <>
    <Press onPress={onConfirm} style={styles.confirm}>
      <Text kind="huge" tone="onColor" center>
        {title}
      </Text>
    </Press>
    <Button kind="plain" title="Cancel" onPress={onCancel} style={styles.cancel} />
  </>
);

const styles = StyleSheet.create({
  confirm: {
    minHeight: 104,
    padding: space.l,
    borderRadius: radius.sheet - 4,
    backgroundColor: color.emergency,
  },
  cancel: { marginTop: space.m },
});
