/*
 * Pieces for the head of the chat, shared by the open conversation and the view of an earlier one:
 * a mark with a dot at its corner, a standing disclaimer, and a small button with an icon and a
 * title. They keep no state of their own; the screen tells the button when it is busy or disabled.
 */
import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Press } from "@/widgets/kit/Press";
import { Spinner } from "@/widgets/kit/Spinner";
import { Text } from "@/widgets/kit/Text";

/** Who answers, always there. */
export const Mark = () => (
  <View aria-hidden style={styles.mark}>
    <Text kind="large" allowFontScaling={false}>
      🩺
    </Text>
    <View style={styles.online} />
  </View>
);

export const Disclaimer = () => (
  <Text kind="small" tone="dim">
    🛡️ I'm an AI assistant, not a doctor. Always consult a healthcare professional for medical advice.
  </Text>
);

interface HeaderButtonProps {
  icon: string;
  title: string;
  onPress: () => void;
  busy?: boolean;
  disabled?: boolean;
}

/**
 * A busy button is disabled as well, so a second tap cannot start the same work again. The spinner
 * replaces both icon and title, but the title is still passed on as the label, so the button keeps
 * its name meanwhile.
 */
export const HeaderButton = ({ icon, title, onPress, busy, disabled }: HeaderButtonProps) => (
  <Press label={title} onPress={onPress} disabled={disabled || busy} aria-busy={busy} style={styles.button}>
    {busy ? (
      <Spinner />
    ) : (
      <>
        <Text aria-hidden center>
          {icon}
        </Text>
        <Text kind="tiny" tone="action" center style={styles.name}>
          {title}
        </Text>
      </>
    )}
  </Press>
);

/**
 * The dot hangs 2 beyond the right and bottom edges of the 44 by 44 mark, and its border in the
 * card's colour sets it apart from the tint behind.
 */
const styles = StyleSheet.create({
  mark: {
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.small,
    backgroundColor: color.actionTint,
  },
  online: {
    position: "absolute",
    right: -2,
    bottom: -2,
    width: 12,
    height: 12,
    borderRadius: radius.round,
    borderWidth: 2,
    borderColor: color.card,
    backgroundColor: color.good,
  },
  button: { alignItems: "center", paddingHorizontal: space.xs },
  name: { fontWeight: "600" },
});
