import { Modal, ScrollView, StyleSheet, View } from "react-native";
import { dial } from "@/platform/links";
import { useReducedMotion } from "@/platform/motion";
import { color, radius, space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Notice } from "@/widgets/kit/Notice";
import { Text } from "@/widgets/kit/Text";

interface Props {
  visible: boolean;
  onClose: () => void;
}

/** Lies over everything: nobody should wait for a hospital that is not there. */
export const NoHospitalNotice = ({ visible, onClose }: Props) => {
  const reduced = useReducedMotion();
  return (
    <Modal visible={visible} transparent animationType={reduced ? "none" : "fade"} onRequestClose={onClose}>
      <View style={styles.backdrop}>
        <ScrollView
          role="alertdialog"
          aria-label="No Registered Hospital Nearby"
          style={styles.card}
          contentContainerStyle={styles.content}
        >
          <View aria-hidden style={styles.sign}>
            <Text style={styles.icon}>⚠️</Text>
          </View>
          <Text kind="title" tone="care" center>
            No Registered Hospital Nearby
          </Text>
          <Text center>There is no registered hospital available within 10km of your location.</Text>
          <Notice
            tone="care"
            icon="📋"
            text="Our admin team has been notified and will manually assign help to you as soon as possible."
          />
          <Text kind="strong">In the meantime:</Text>
          <Button kind="emergency" title="📞 Call Emergency 112" onPress={() => dial("112")} />
          <Button kind="outline" title="I Understand" onPress={onClose} />
        </ScrollView>
      </View>
    </Modal>
  );
};

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    padding: space.xxl,
    backgroundColor: color.backdrop,
  },
  card: {
    flexGrow: 0,
    width: "100%",
    maxWidth: 400,
    borderRadius: radius.sheet,
    backgroundColor: color.card,
  },
  content: { gap: space.m, padding: space.xxl },
  sign: {
    width: 64,
    height: 64,
    alignItems: "center",
    justifyContent: "center",
    alignSelf: "center",
    borderRadius: radius.round,
    backgroundColor: color.careTint,
  },
  icon: { fontSize: 30, lineHeight: 40 },
});
