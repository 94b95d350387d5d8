import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { dial } from "@/platform/links";
import { space } from "@/platform/theme";
import { openCase } from "@/services/navigation";
import { useActiveCase } from "@/services/sos/activeCase";
import { useUserId } from "@/stores/auth";
import { Button } from "../kit/Button";
import { SosSheet } from "./SosSheet";

/** Help in one tap, wherever somebody has spoken of danger to a life. */
export function HelpButtons() {
  const [isCalling, setCalling] = useState(false);
  const { confirmedCase } = useActiveCase(useUserId());
  const sendSos = () => {
    const running = confirmedCase();
    if (running) openCase(running._id);
    else setCalling(true);
  };
  return (
    <View role="group" aria-label="Emergency help" style={styles.line}>
      <Button kind="emergency" title="📞 Call 112" onPress={() => dial("112")} style={styles.button} />
      <Button
        kind="danger"
        title={confirmedCase() ? "🚑 View Case" : "🆘 Send SOS"}
        onPress={sendSos}
        style={styles.button}
      />
      <SosSheet visible={isCalling} onClose={() => setCalling(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", gap: space.s },
  button: { flexGrow: 1, flexBasis: 150 },
});
