/*
 * Puts a call to 112 beside a second button that opens the running case or, where there is none,
 * the sheet for a new SOS. Both the label and the tap ask for the confirmed case, so no second
 * request is begun while one is known.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { dial } from "@/platform/links";
import { useNarrow } from "@/platform/room";
import { space } from "@/platform/theme";
import { openCase } from "@/services/navigation";
import { useActiveCase } from "@/services/sos/activeCase";
import { useUserId } from "@/stores/auth";
import { Button } from "../kit/Button";
import { SosSheet } from "./SosSheet";

/** Help in one tap, wherever somebody has spoken of danger to a life. */
export function HelpButtons() {
  // Whether the SOS sheet is open; the sheet's own `onClose` sets it back.
  const [isCalling, setCalling] = useState(false);
  // Where the page is magnified both stand in one line, to leave room to the first aid above them.
  const narrow = useNarrow();
  const button = narrow ? styles.short : styles.button;
  const { confirmedCase } = useActiveCase(useUserId());
  // Asks again at the moment of the tap instead of relying on the answer from the last render.
  const sendSos = () => {
    const running = confirmedCase();
    if (running) openCase(running._id);
    else setCalling(true);
  };
  // Decides the wording alone. On narrow layouts the title shrinks to "Case" or "SOS", while
  // `label` keeps the full text.
  const isRunning = !!confirmedCase();
  const sos = isRunning ? "🚑 View Case" : "🆘 Send SOS";
  return (
    <View role="group" aria-label="Emergency help" style={styles.line}>
      <Button
        kind="emergency"
        title={narrow ? "112" : "📞 Call 112"}
        label="📞 Call 112"
        onPress={() => dial("112")}
        style={button}
      />
      <Button
        kind="danger"
        title={narrow ? (isRunning ? "Case" : "SOS") : sos}
        label={sos}
        onPress={sendSos}
        style={button}
      />
      <SosSheet visible={isCalling} onClose={() => setCalling(false)} />
    </View>
  );
}

/**
 * The basis decides when the buttons wrap: two of 150 need 300 plus the gap to share a line, two
 * of 60 only 120 plus the gap.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", gap: space.s },
  button: { flexGrow: 1, flexBasis: 150 },
  short: { flexGrow: 1, flexBasis: 60, paddingHorizontal: space.s },
});
