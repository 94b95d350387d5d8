/*
 * Shows one of two cards for the recorder it is given: a request for microphone access while that
 * is not allowed, otherwise a clock with a button that starts or stops. It holds no state of its
 * own: what is on screen follows from the recorder's values, and presses go straight back to the
 * recorder's methods. The length formatter is exported so that a finished recording can be
 * described outside the card too.
 */
import { StyleSheet, View } from "react-native";
import { color, radius, space } from "@/platform/theme";
import { Button } from "@/widgets/kit/Button";
import { Card } from "@/widgets/kit/Card";
import { Text } from "@/widgets/kit/Text";
import type { Recorder } from "./useTalkRecorder";

/**
 * Pads but does not cut: 5 gives "05", while 125 stays "125".
 */
const twoDigits = (number: number) => String(number).padStart(2, "0");

/** Minutes and seconds: "2:05". */
export const lengthText = (seconds: number) => `${Math.floor(seconds / 60)}:${twoDigits(seconds % 60)}`;

/** Records the talk with the doctor. */
export const AudioRecorder = ({ recorder }: { recorder: Recorder }) => {
  // The clock has no hours, so the minutes run on: 3725 seconds show as 62:05. Unlike lengthText
  // it pads the minutes as well, so 65 seconds show as 01:05.
  const { allowed, recording, seconds } = recorder;
  if (!allowed)
    return (
      <Card>
        <Text center>Microphone permission required</Text>
        <Button kind="outline" title="Grant Permission" onPress={recorder.ask} />
      </Card>
    );
  // The rings and the status line are laid out in both states, and only their colours or opacity
  // change. They take the same room, so nothing jumps when recording starts.
  return (
    <Card>
      <View style={styles.stage}>
        <View style={[styles.ring, recording && styles.wide]}>
          <View style={[styles.ring, recording && styles.near]}>
            <View style={[styles.sign, recording && styles.live]}>
              <Text aria-hidden allowFontScaling={false} style={styles.icon}>
                {recording ? "🔴" : "🎤"}
              </Text>
            </View>
          </View>
        </View>
        <Text kind="huge" role="timer">
          {twoDigits(Math.floor(seconds / 60))}:{twoDigits(seconds % 60)}
        </Text>
      </View>
      {recording ? (
        <Button kind="emergency" title="⏹️ Stop Recording" onPress={recorder.stop} />
      ) : (
        <Button title="🎙️ Start Recording" onPress={recorder.start} />
      )}
      <Text kind="small" tone="dim" center role="status" style={recording ? null : styles.silent}>
        Recording your consultation...
      </Text>
    </Card>
  );
};

/**
 * The icon's line of 40 fits the circle of 72 because its text is kept from scaling with the
 * system's font size.
 */
const styles = StyleSheet.create({
  stage: { alignItems: "center", gap: space.s },
  ring: { padding: space.m, borderRadius: radius.round },
  wide: { backgroundColor: color.emergencyTint },
  near: { backgroundColor: "#FAD4D4" },
  sign: {
    width: 72,
    height: 72,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.round,
    backgroundColor: color.actionTint,
  },
  live: { backgroundColor: color.card },
  icon: { fontSize: 30, lineHeight: 40 },
  silent: { opacity: 0 },
});
